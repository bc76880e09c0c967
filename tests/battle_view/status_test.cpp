/*
 * Shows the status windows over a halted fight and checks their texts, movements and keys in both
 * languages. The constructor plays up to the first command and then holds the battle there, while
 * the tests lay out the windows or fetch those already on the screen. Since the battle doesn't
 * drive them, a test has to call their per-frame methods itself between steps. The tutorial is the
 * exception: its test puts the battle into the tutorial state and lets it run on from there.
 */
#include "battle_view/played_battle.h"
#include "battle_view/status/btl_detail.h"
#include "battle_view/status/btl_status.h"
#include "battle_view/status/btl_tutorial.h"
#include "battle_view/status/ui_situation.h"
#include "core/util_extension.h"
#include "data/battle_rules.h"
#include "data/locale_text_names.h"

namespace {
using Util_Game::eBuf;

// The windows that nothing in a battle opens. The battle stands still meanwhile.
class StatusWindows : public PlayedBattle, public testing::WithParamInterface<int> {
 protected:
  StatusWindows() {
    speak(GetParam());
    meet({{SNAIL}});
    until(B::TURN_CMD);
    // Written straight into the field, so none of the work of a regular turn change takes place.
    btl->m_turn_state = B::TURN_FIRST_PROC;
  }
  void look(const std::string& name) {
    expectFit(name);
    screenshot(fmt::format("status_{}_{}", GetParam(), name));
  }
};

TEST_P(StatusWindows, TheDetailStepsThroughAlliesAndTheirStatuses) {
  auto& detail = *layout(R"(<include template="Prefabs/battle/detail"/>)").get<Btl_Detail>();
  // Gives the window one MainProc for each frame during that time. With a plain wait() its buttons
  // and changing texts would stand still.
  auto run = [&](double seconds) {
    for (const double end = Time::now() + seconds; Time::now() < end; step())
      detail.MainProc(*view);
  };
  Chr_Aly& ember = btl->GetAly(EMBER);
  // Two statuses are needed, because the window shows one name at a time and must change to the
  // other within the next 1.5 seconds.
  for (int buf : {eBuf::Fire, eBuf::Oil}) ember.Buf_Add(*btl, buf, 3 + Chr_Root::BUF_RST_SKIP, {});
  view->Commands().SetBackBtnEnable(true);
  detail.Set_Chr(ember);
  detail.ProcStart(*view);
  run(0.5);
  look("detail");
  EXPECT_EQ(text("values/varnek/name"), ember.GetVarnekName());
  const std::string first = text("values/status/name");
  run(1.5);
  EXPECT_NE(text("values/status/name"), first);

  // Going back from Ember, who is 1, leads to Ebb at 0 and then round the end to Bolla at 3.
  // Neither has a status, so that part must disappear.
  for (int ally : {EBB, BOLLA}) {
    tap(object("ally_detail/buttons/prev"));
    run(0.2);
    EXPECT_EQ(text("values/human/name"), data->Chr_GetName(ally));
    EXPECT_FALSE(shown("values/status"));
  }
  // The key is held over many frames, so the window sees it in its own MainProc, and it has closed
  // by the time the key is let go.
  hold("Backspace");
  run(0.5);
  letGo("Backspace");
  EXPECT_FALSE(detail.CheckEnable());
  // Bolla was shown last, but after the closing the portrait is that of Ember, for whom the window
  // was opened.
  EXPECT_EQ(component<Image>("mask/place/portrait").sprite.get(), cache->GetChrBig(EMBER));

  const Object &window = object("picture/mask"), &portrait = object("mask/place/portrait");
  EXPECT_EQ(window.size(), (Vec2{700, 700}));
  // Closing takes 0.2 seconds, and the opening asked for meanwhile is dropped. The picture's
  // window therefore shrinks from 700 to nothing and stays so.
  detail.StartFullClose(0.2f, false);
  detail.StartFullOpen(0.2f, false);
  wait(0.3);
  EXPECT_EQ(window.size(), Vec2{}) << "the first move goes on";
  EXPECT_EQ(portrait.position(), (Vec2{-50, 400}));
  detail.StartFullOpen(0.2f, false);
  detail.StartOpen(0.2f, true);
  wait(0.3);
  EXPECT_EQ(portrait.position(), (Vec2{-100, -40}));
  detail.SetActiveWindow(false);
  EXPECT_FALSE(shown("ally_detail/picture"));
}

TEST_P(StatusWindows, TheStatusButtonSlidesToItsPlace) {
  auto& status = component<Btl_Status>();
  const Object& frame = *status.GetBtnObject();
  status.StartMove(0.4f, {100, 0}, false);
  status.StartMove(0.4f, {0, 80}, false);
  wait(0.2);
  // Half of the 0.4 seconds have passed, so the frame is about halfway to x = 100.
  EXPECT_NEAR(frame.position().x, 50, 10);
  wait(0.3);
  // A y of 0 shows that the second move, towards (0, 80), was ignored and not queued.
  EXPECT_EQ(frame.position(), (Vec2{100, 0}));
}

TEST_P(StatusWindows, TheSituationListsNothingButItsRowsGrowWithTheirTexts) {
  auto& window = *layout(R"(<include template="Prefabs/battle/situation"/>)").get<UI_Situation>();
  using eProc = UI_Situation::eProc;
  using namespace LocaleTextNames;
  window.Setup(eProc::Psv, btl->GetEny(0), false, true);
  EXPECT_EQ(text("situation/window/empty"), GetLocaleText(BTL_SITUATION_PSV_EMPTY_ID));
  for (Chr_Root* chr : {&btl->GetChr(true, EMBER), &btl->GetChr(false, 0)}) {
    window.Setup(eProc::Skl, *chr, false, true);
    EXPECT_EQ(text("situation/window/empty"), GetLocaleText(BTL_SITUATION_SKL_EMPTY_ID));
    EXPECT_TRUE(shown("situation/window/empty"));
  }
  look("situation");

  // Setup has filled no rows, so the template's own are switched on by hand and the note about
  // emptiness is switched off.
  for (const char* part : {"situation/window/page", "skill0", "skill1", "passive0"})
    object(part).setActive(true);
  object("situation/window/empty").setActive(false);
  const int skill = btl->GetAly(EMBER).Skl_GetID(0);
  component<UI_SituationSkl>("skill0").Setup(true, skill, -1, false);
  // The third argument is a weapon, or -1 for none. With weapon 0 the row is headed by the
  // weapon's name and not by the skill's.
  component<UI_SituationSkl>("skill1").Setup(true, skill, 0, false);
  EXPECT_EQ(text("skill0/head/name"), data->Skl_GetName(skill));
  EXPECT_EQ(text("skill1/head/name"), data->Eqp_GetName(EquipmentRow::Wpn, 0));
  component<UI_SituationPsv>("passive0").Setup(0, false);
  component<DirectionalLayoutGroupCustom>("situation/window/page").RunLayout();
  // Row heights are only right after RunLayout. Each row has to be taller than its text, as it
  // also holds the heading.
  EXPECT_GT(object("skill0").size().y, object("skill0/text").size().y);
  look("situation_rows");

  const Object& content = *component<ScrollRectCustom>("situation/window/page").content;
  // A row 900 high makes the page longer than its window, since otherwise there would be nothing
  // to scroll.
  Util_Extension::SetSizeDeltaH(object("skill0"), 900);
  component<DirectionalLayoutGroupCustom>("situation/window/page").RunLayout();
  component<ScrollRectCustom>("situation/window/page").SetVerticalScrollBarActive();
  hold("Down");
  step();
  window.ScrollHardKey();
  // One call with the key down moves the page by 20.
  EXPECT_EQ(content.position().y, 20);
  letGo("Down");
  window.ScrollReset();
  EXPECT_EQ(content.position().y, 0);

  hold("X");
  int pressed = -1;
  // The press is reported some frames after the key goes down, so PushBtn is called frame by frame
  // until an event arrives. After 20 frames pressed is still -1 and the comparison fails.
  for (int frame = 0; frame < 20 && pressed == -1; ++frame) {
    step();
    window.PushBtn();
    pressed = UIManager::Instance()->GetBtnEvt(eButtonActionType::Unique);
  }
  letGo("X");
  EXPECT_EQ(pressed, component<Btn_Default>("window/change").UniqueType);
  window.SetEnable(false);
  EXPECT_FALSE(shown("situation"));
}

TEST_P(StatusWindows, TheTutorialWaitsForItsButtonAndLetsTheBattleGoOn) {
  btl->m_turn_state = B::TURN_TUTORIAL;
  wait(0.3);
  view->Commands().Tutorial().Create(*view, Btl_Tutorial::eTgt::SP);
  stepUntil([&] { return shown("tutorial/window"); });
  keys({"Return"});
  // For a short while after it appears the tutorial takes no key, so that a press meant for the
  // battle can't close it unread.
  EXPECT_TRUE(shown("tutorial/window")) << "too early";
  wait(1);
  look("tutorial");
  keys({"Return"});
  // Closing the tutorial has to release the battle, which then moves on by itself from the
  // tutorial state.
  until(B::TURN_CALC_PROC_ACT_COUNT);
  EXPECT_FALSE(shown("tutorial"));
  // What was put under copies for the display must be removed again.
  EXPECT_EQ(object("tutorial/copies").childCount(), 0);
}
INSTANTIATE_TEST_SUITE_P(Languages, StatusWindows,
                         testing::Values(eLocaleLanguage::JP, eLocaleLanguage::EN));

}  // namespace
