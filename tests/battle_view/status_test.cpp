#include "battle_view/played_battle.h"
#include "battle_view/status/btl_detail.h"
#include "battle_view/status/btl_tutorial.h"
#include "battle_view/status/ui_situation.h"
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
    btl->m_turn_state = B::TURN_FIRST_PROC;
  }
  void look(const std::string& name) {
    expectFit(name);
    screenshot(fmt::format("status_{}_{}", GetParam(), name));
  }
};

TEST_P(StatusWindows, TheDetailStepsThroughAlliesAndTheirStatuses) {
  auto& detail = *layout(R"(<include template="Prefabs/battle/detail"/>)").get<Btl_Detail>();
  auto run = [&](double seconds) {
    for (const double end = Time::now() + seconds; Time::now() < end; step())
      detail.MainProc(*view);
  };
  Chr_Aly& ember = btl->GetAly(EMBER);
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

  for (int ally : {EBB, BOLLA}) {
    tap(object("ally_detail/buttons/prev"));
    run(0.2);
    EXPECT_EQ(text("values/human/name"), data->Chr_GetName(ally));
    EXPECT_FALSE(shown("values/status"));
  }
  hold("Backspace");
  run(0.5);
  letGo("Backspace");
  EXPECT_FALSE(detail.CheckEnable());
  EXPECT_EQ(component<Image>("mask/place/portrait").sprite.get(), cache->GetChrBig(EMBER));
}

TEST_P(StatusWindows, TheSituationListsNothingButItsRowsGrowWithTheirTexts) {
  auto& window = *layout(R"(<include template="Prefabs/battle/situation"/>)").get<UI_Situation>();
  window.Setup(UI_Situation::eProc::Skl, btl->GetEny(0), false, true);
  EXPECT_TRUE(shown("situation/window/empty"));
  look("situation");

  for (const char* part : {"situation/window/page", "skill0", "passive0"})
    object(part).setActive(true);
  object("situation/window/empty").setActive(false);
  component<UI_SituationSkl>("skill0").Setup(true, btl->GetAly(EMBER).Skl_GetID(0), -1, false);
  component<UI_SituationPsv>("passive0").Setup(0, false);
  component<DirectionalLayoutGroupCustom>("situation/window/page").RunLayout();
  EXPECT_GT(object("skill0").size().y, object("skill0/text").size().y);
  look("situation_rows");
}

TEST_P(StatusWindows, TheTutorialWaitsForItsButtonAndLetsTheBattleGoOn) {
  btl->m_turn_state = B::TURN_TUTORIAL;
  wait(0.3);
  view->Commands().Tutorial().Create(*view, Btl_Tutorial::eTgt::SP);
  stepUntil([&] { return shown("tutorial/window"); });
  keys({"Return"});
  EXPECT_TRUE(shown("tutorial/window")) << "too early";
  wait(1);
  look("tutorial");
  keys({"Return"});
  until(B::TURN_CALC_PROC_ACT_COUNT);
  EXPECT_FALSE(shown("tutorial"));
  EXPECT_EQ(object("tutorial/copies").childCount(), 0);
}
INSTANTIATE_TEST_SUITE_P(Languages, StatusWindows,
                         testing::Values(eLocaleLanguage::JP, eLocaleLanguage::EN));

}  // namespace
