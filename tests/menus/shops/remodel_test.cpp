/*
 * Covers the workshop where a varnek's levels and idea slots are planned and then paid for
 * together. RemodelPlan is tested directly for its limits, and the screen by keys, clicks and a
 * drag. Planned changes touch neither gold nor save until carryOut() confirms them, whereas
 * raising the ceiling takes effect at once and leaves the plan alone. The fixture gives the varnek
 * small round costs, so the limits can be worked out by hand.
 */
#include "menus/remodel/kaizou_ui_manager.h"
#include "menus/remodel/remodel_plan.h"
#include "support/town_test.h"

using namespace LocaleTextNames;

namespace {
// The first four double as indices into the remodel table, and the values match the screen's rows,
// so "rows/4" is IDEAS.
enum { ATK, DEF, SPD, MAG, IDEAS, PASSIVES };
constexpr int BOLLA = 3;

// Old Bell with a ceiling of 95, so that 27 have to stay; a level takes 10, 20, 4 and 1.
class Workshop : public TownTest {
 protected:
  Workshop() {
    constexpr int16_t STRESS[] = {10, 20, 4, 1};
    for (int kind : {ATK, DEF, SPD, MAG}) edit(data->m_vnk[0].remodel[kind]).stress = STRESS[kind];
    // The highest the ceiling can be raised to, 7 above the 95 set below.
    edit(data->m_vnk[0].sts[PlayerState::eVnk_Sts::Remodel_max - 1]) = 102;
    for (int slot : {0, 1}) edit(data->m_vnk[0].idea[slot]).open = false;
    mount(0, 0);
    // The call adds to the ceiling, so the difference to 95 is passed, whatever the starting value
    // is.
    save->Vnk_AddRemodelMaxEndurance(0, 95 - save->Vnk_GetRemodelMaxEndurance(0));
  }
  void plan() {
    play("remodel", "canvas_remodel");
    keys({"Return"});
  }
  int level(int kind) { return save->Vnk_GetRemodelLevel(0, kind); }
  bool asked() { return Kaizou_UIManager::Instance()->SysMes_IsEnabled(); }
  // Expects a plan that can be paid: the question must appear, is accepted, and the success
  // message is closed, so the screen is ready for more input.
  void carryOut() {
    click("plan/done");
    ASSERT_TRUE(asked()) << message();
    reply();
    EXPECT_EQ(message(), wording(KAIZOU_GO_OK_ID));
    reply();
  }
};
}  // namespace

TEST_F(Workshop, StopsDependOnTheOtherPlannedLevels) {
  RemodelPlan plan(0);
  // 95 - 27 leaves 68 to spend, and at 10 a level that gives 6.
  EXPECT_EQ(plan.LevelStop(ATK), 6);
  // At 1 a level the endurance would allow 68, so here the magazine limit minus the base value
  // decides.
  EXPECT_EQ(plan.LevelStop(MAG), data->Vnk_GetMagazineLimit(0) -
                                     data->Vnk_GetSts(0, PlayerState::eVnk_Sts::Magagine, false));
  // Level 0 can't go lower, so nothing is planned.
  plan.Lower(ATK);
  EXPECT_FALSE(plan.HasChange());

  plan.SetChange(DEF, 2);
  // Two DEF levels take 40 of the 68, and the remaining 28 pay for 2 ATK levels. LevelMax doesn't
  // look at the other plans and stays 6.
  EXPECT_EQ(std::pair(plan.LevelStop(ATK), plan.LevelMax(ATK)), std::pair(2, 6));
  // Nine tries each, far past the stop: ATK halts at 2 (20), and SPD gets 2 (8) from what is left.
  // 95 - 40 - 20 - 8 is exactly the 27 that must stay, so the plan is valid but can't grow.
  for (int kind : {ATK, SPD})
    for (int i = 0; i < 9; ++i) plan.Raise(kind);
  EXPECT_EQ(plan.Planned(), (RemodelPlan::Levels{2, 2, 2, 0}));
  EXPECT_EQ(plan.Endurance(), 27);
  EXPECT_TRUE(plan.Check_taikyuu_OK());
  EXPECT_FALSE(plan.Check_taikyuu_Up_OK());
}

TEST_F(Workshop, RaisingAndLoweringBothCostGold) {
  const int price = data->Vnk_GetRemodelGold(0, ATK, 0, 3);
  save->User_SetGold(price - 1);
  plan();
  // Up from the first row wraps to the done button, where an empty plan is refused.
  keys({"Up", "Return"});
  EXPECT_EQ(message(), wording(KAIZOU_GO_NULL_ID));
  reply();
  // Back to ATK, three levels up, then to the button again; the gold is 1 short.
  keys({"Down", "Right", "Right", "Right", "Up", "Return"});
  EXPECT_EQ(message(), wording(KAIZOU_GO_NO_ID));
  reply();

  const int back = data->Vnk_GetRemodelGold(0, ATK, 1, 3);
  save->User_SetGold(price + back);
  keys({"Return"});
  // Escape declines the question, so the level stays 0 while the plan is kept for carryOut().
  reply("Escape");
  EXPECT_EQ(level(ATK), 0);
  carryOut();
  EXPECT_EQ(std::pair(level(ATK), gold()), std::pair(3, back));
  EXPECT_EQ(save->Vnk_GetLeftBP(0), save->Vnk_Sts_GetVal(0, PlayerState::eVnk_Sts::BP));

  click("rows/0");
  const Object& slider = at("track/slider");
  const Vec2 knob = placeOf(at("slider/knob"));
  // The track covers 6 levels. Its size is in layout units for a width of 1920, so it is scaled to
  // the real screen before dragging.
  const float a_level = slider.size().x / 6 * Screen::size().x / 1920;
  // Two levels to the left takes ATK from 3 to 1, which costs the rest of the gold.
  drag(knob, knob - Vec2{2 * a_level, 0});
  carryOut();
  EXPECT_EQ(std::pair(level(ATK), gold()), std::pair(1, 0));
}

TEST_F(Workshop, EachSlotTakesAMaterialAndGoingBackDropsThePlan) {
  const Ware socket(RemodelPlan::ITEM_IDEA_SLOT);
  socket.Add(1);
  plan();
  click("rows/4");
  click("panel/ideas/0");
  click("panel/ideas/1");
  EXPECT_EQ(message(), "") << "the first tap only selects";
  // The one socket is already taken by the planned slot 0, so slot 1 is refused with a message
  // that names the material.
  click("panel/ideas/1");
  EXPECT_NE(message().find(socket.Name()), std::string::npos);
  reply();

  // Escape gives up the plan, and with it slot 0. Planning slot 1 afterwards works with the same
  // socket, and slot 0 must still be closed at the end.
  keys({"Escape", "Return", "Up", "Up", "Up", "Right", "Return"});
  carryOut();
  EXPECT_TRUE(!save->Vnk_IsIdea_Release(0, 0) && save->Vnk_IsIdea_Release(0, 1));
  EXPECT_EQ(socket.Owned(), 0);
}

TEST_F(Workshop, TheCeilingRisesAtOnceUpToItsMaximum) {
  const Ware keel(RemodelPlan::ITEM_PURASU_KAIZOU);
  plan();
  // Right plans one ATK level first, so the later check can see whether it survives the raises.
  keys({"Right", "Z"});
  EXPECT_NE(message().find(keel.Name()), std::string::npos);
  reply();

  keel.Add(9);
  // Rounds up, since the last raise may be cut short by the maximum: with a step of 5, the 7
  // missing points would take 2 raises.
  const int raises = (7 + RemodelCeiling::Step() - 1) / RemodelCeiling::Step();
  for (int i = 0; i < raises; ++i) {
    click("strain/raise");
    reply();
    EXPECT_EQ(message(), wording(KAIZOU_TAIKYU_OK_ID));
    reply();
  }
  // The ceiling is now 102, and the planned ATK level still takes its 10.
  EXPECT_EQ(text("strain/endurance/value"), MenuText::LeftMax(92, 102)) << "the plan stays";
  keys({"X"});
  EXPECT_EQ(message(), wording(KAIZOU_TAIKYUU_MAX_ID));
  // The try at the maximum is refused without using up a keel.
  EXPECT_EQ(keel.Owned(), 9 - raises);
}

TEST_F(Workshop, APlainQuestionHidesTheRowsOfTheLastOne) {
  Kaizou_UIManager& box = *Kaizou_UIManager::Instance();
  // Fills a change row as a cost question does; the box is shared, so that row would remain
  // visible under the next plain message.
  box.SetKaizouKoumoku(0, true, "Cost", 1, 2);
  const Object& row = *box.Box().object().find("window/changes/0");
  ASSERT_TRUE(row.isActive());
  bool heard = false;
  box.SetMessage(false, "Done.", [&] { heard = true; }, {});
  EXPECT_FALSE(row.isActive());
  wait(0.6);
  tap(*box.Box().object().find("window/buttons/yes"));
  stepUntil([&] { return box.SysMes_InputProcess(); }, 1);
  EXPECT_TRUE(heard);
}

TEST_F(Workshop, OffersOnlyRiddenVarnekAndStaysClosedWithoutOne) {
  join({1, BOLLA, 5});
  mount(5, 4);
  play("remodel", "canvas_remodel");
  // Riders exist for varneks 0 and 4, so "previous" goes from 0 to 4 and wraps back to 0.
  for (int vnk_id : {0, 4, 0}) {
    EXPECT_EQ(text("portrait/name"), data->Vnk_GetName(vnk_id));
    click("stage/previous");
  }
  click("passive_button");
  EXPECT_TRUE(shown("passive_help"));
  // With the help open, this click closes it and goes no further; the choice is still on show.
  click("choice/select");
  EXPECT_TRUE(!shown("passive_help") && shown("choice"));
  keys({"Escape"});

  for (int vnk_id : {0, 4}) save->Vnk_Store(vnk_id);
  play("remodel", "canvas_remodel");
  EXPECT_FALSE(canvas->isActive());
}

using WorkshopLook = TownInBothLanguages;
INSTANTIATE_TEST_SUITE_P(, WorkshopLook, testing::Values(eLocaleLanguage::JP, eLocaleLanguage::EN));

TEST_P(WorkshopLook, EverythingFits) {
  crowd();
  save->User_SetGold(ConstantName::GOLD_MAX);
  save->Vnk_SaveRemodelLevel(0, ATK, 2);
  save->Vnk_SaveRemodelLevel(0, DEF, 4);
  play("remodel", "canvas_remodel");
  look("remodel_choice");
  click("passive_button");
  look("remodel_passives");
  keys({"Escape", "Return", "Down", "Left", "Left", "Up"});
  // Nine steps run past what is possible, so the picture shows the slider at its stop.
  for (int i = 0; i < 9; ++i) keys({"Right"});
  look("remodel_level");
  click("rows/4");
  look("remodel_ideas");
  keys({"Down", "Right", "Return"});
  look("remodel_passive");
  click("strain/raise");
  look("remodel_raise");
  reply("Escape");
  click("plan/done");
  look("remodel_question");
}
