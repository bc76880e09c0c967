/*
 * Opens the item panel, the warp list and the robot's panel by script commands and works them by
 * touch and by keys. Panels gives the fixtures below it push and click, which wait after each
 * input so that the next one meets a settled window. Besides the result of each choice, the tests
 * check that a closing window gives the interface back and that its last key or tap does nothing
 * else.
 */
#include "data/constant_name.h"
#include "field/objects/warp_ui_controller.h"
#include "field/widgets/rock_status_controller.h"
#include "frame/windows/sys_mes_controller.h"
#include "widgets_test.h"

// The windows that events open over the map.
namespace {
using eItem_Type = PlayerState::eItem_Type;

struct Panels : WidgetsTest {
  void push(const std::string& key) {
    press(key);
    wait(1.2);
  }
  void click(const std::string& path) {
    tap(object(path));
    wait(1.2);
  }
  bool interfaceIsBack() { return widgets().UI_GetMapUIGroup().interactable; }
};

// --- the item panel

TEST_F(Panels, AnEventWaitsWhileItsGiftIsLookedAt) {
  town();
  const int had = save->Item_GetCnt(eItem_Type::Matl, 1);
  for (bool by_touch : {true, false}) {
    run("reward 1 701 2\nreward_wait");
    EXPECT_EQ(text("quick/name"), data->Matl_GetName(1));
    by_touch ? click("quick/more") : push("X");
    EXPECT_TRUE(shown("ItemPanel/details"));
    by_touch ? click("details/back") : push("Escape");
    EXPECT_TRUE(shown("ItemPanel/quick"));
    EXPECT_TRUE(events().IsPlaying());
    const Vec2 stood = leader();
    // The event goes on only after this. The tap or key must not move the leader as well.
    by_touch ? click("quick/ok") : push("Return");
    EXPECT_FALSE(shown("ItemPanel"));
    EXPECT_FALSE(events().IsPlaying());
    EXPECT_EQ(leader(), stood);
  }
  // Two rounds gave two each.
  EXPECT_EQ(save->Item_GetCnt(eItem_Type::Matl, 1), had + 4);
}

TEST_F(Panels, TheKeysReachTheSkillsOfAnIdeaAndLeadBackStepByStep) {
  town();
  run("reward 1 600 1\nreward_wait");
  // X opens the details, then Down and Return go on to a skill. Each Escape below must lead back
  // by just one of these views.
  for (const char* key : {"X", "Down", "Return"}) push(key);
  for (const char* view : {"skill_details", "details", "quick"}) {
    EXPECT_TRUE(shown(std::string("ItemPanel/") + view)) << view;
    press("Escape", 20);
    wait(0.5);
  }
  EXPECT_FALSE(shown("ItemPanel"));
  EXPECT_FALSE(ui().SysMes_IsEnabled());
}

// --- the warp list

struct WarpList : Panels {
  static constexpr int LOCKED = 905;
  // Only row 2 carries the flag that the script switches on, which takes it off the list. Row 0
  // has the highest album number and is sorted to the end, so four rows give 1, 3, 0.
  void open(int rows) {
    std::vector<TableRow> table;
    for (int p = 0; p < rows; ++p)
      table.push_back({{"text", fmt::format("place {}", p)},
                       {"album", p == 0 ? 9 : 1},
                       {"flg", p == 2 ? LOCKED : LOCKED + 1},
                       {"map", orna()},
                       {"locale", p == 3 ? 2 : 0}});
    fillTable(data->m_warp, table);
    town();
    run(fmt::format("flag_on {}\nwarp_list", LOCKED));
    wait(0.5);
  }
  std::vector<Btn_Scroll*> rows() { return component<WarpScroll>().GetAllScrollBtns(); }
};

TEST_F(WarpList, ASecondTapAsksAndTheAnswerTakesThePartyThere) {
  open(4);
  std::vector<int> order;
  for (Btn_Scroll* row : rows()) order.push_back(row->SelectIndex);
  EXPECT_EQ(order, (std::vector{1, 3, 0}));
  EXPECT_FALSE(interfaceIsBack());

  // The first tap only selects the row, the second on the same row brings the question.
  for (bool asks : {false, true}) {
    tap(rows()[1]->object());
    wait(0.5);
    EXPECT_EQ(ui().SysMes_IsEnabled(), asks);
  }
  push("Return");  // the cursor begins on Cancel
  EXPECT_TRUE(shown("WarpList/window/list/view/cursor"));
  EXPECT_FALSE(interfaceIsBack());

  const Vec2 stood = leader();
  // Asks again, moves from Cancel to the other answer and accepts it.
  push("Return");
  push("Left");
  push("Return");
  ready();
  wait(1);
  // 2 units are more than eight cells, so the leader has not just walked a little.
  EXPECT_GT((leader() - stood).length(), 2);
  EXPECT_FALSE(shown("WarpList"));
  EXPECT_TRUE(interfaceIsBack());
}

TEST_F(WarpList, TheKeysReachTheEndOfALongList) {
  open(31);
  push("Right");
  // Row 2 is left out, so 30 places stand in two columns. Right and 14 times Down lead to 14 * 2 +
  // 1 = 29, the last index, where place 0 was sorted.
  for (int line = 0; line < 14; ++line) push("Down");
  screenshot("warp_list_long");
  push("Return");
  EXPECT_NE(component<SysMesController>().object().below<Text>()->text().find("place 0"),
            std::string::npos);
}

TEST_F(WarpList, AnEmptyOneCanOnlyBeLeft) {
  open(0);
  push("Return");
  // Even an empty list has one button object, and tapping it must not ask anything.
  tap(rows().at(0)->object());
  wait(0.5);
  EXPECT_FALSE(ui().SysMes_IsEnabled());
  press("Escape", 20);
  wait(0.5);
  EXPECT_FALSE(shown("WarpList"));
  EXPECT_FALSE(ui().SysMes_IsEnabled());
  EXPECT_TRUE(interfaceIsBack());
}

// --- the robot's points

struct RockPanel : Panels {
  static constexpr int ROCK = ConstantName::CHR_ROCK_ID, REBUILDER = 66;
  // He has risen by two levels and put all into attack.
  RockPanel() {
    save->Chr_SetEntry(ROCK, false);
    save->m_chr_sh(ROCK, PlayerState::CHR_SH_LV) += 2;
    // Each level brings as many points as the constant says. All those of the two levels are
    // stored before the town is entered, so none are left to spend.
    points = 2 * data->Const_Get_Value_Int(24);
    save->Rock_SetSts_Level(points, eVnk_Remodel_Type::ATK);
    save->Item_SetCnt(eItem_Type::Matl, REBUILDER, 2);
    town();
  }
  // The order is attack, defence, speed.
  std::array<int, 3> levels() {
    return {save->Rock_GetSts_Level(0), save->Rock_GetSts_Level(1), save->Rock_GetSts_Level(2)};
  }
  int rebuilders() { return save->Item_GetCnt(eItem_Type::Matl, REBUILDER); }
  int points = 0;
};

TEST_F(RockPanel, AResetCostsAnItemOnlyWhenItChangesSomething) {
  run("rock_status");
  // Nothing was changed, so confirming must cost neither of the two items.
  click("window/confirm");
  push("Return");
  EXPECT_FALSE(shown("RockPanel"));
  EXPECT_EQ(rebuilders(), 2);

  run("rock_status");
  // Speed can't rise without a free point, and defence can't fall below nothing, so both stay at
  // +0.
  click("spd/plus");
  click("def/minus");
  EXPECT_EQ(text("spd/added") + text("def/added"), "+0+0");
  const int attack = std::stoi(text("values/0/value"));
  // This frees a point. The preview falls at once, and the button to confirm is hidden until the
  // point is spent again.
  click("atk/minus");
  EXPECT_LT(std::stoi(text("values/0/value")), attack);
  EXPECT_FALSE(shown("window/confirm"));
  click("spd/plus");
  click("window/confirm");
  // The click only asks. The levels are stored, and one item taken, after the Return that follows.
  EXPECT_EQ(levels(), (std::array{points, 0, 0}));
  push("Return");
  EXPECT_EQ(levels(), (std::array{points - 1, 0, 1}));
  EXPECT_EQ(rebuilders(), 1);
  EXPECT_TRUE(interfaceIsBack());
}

TEST_F(RockPanel, BackingOutStoresNothing) {
  run("rock_status");
  // The cursor begins on attack, so this takes a point from it, which leaving must forget.
  push("Left");
  press("Escape", 20);
  wait(0.5);
  EXPECT_EQ(levels(), (std::array{points, 0, 0}));
  EXPECT_FALSE(shown("RockPanel"));
  EXPECT_FALSE(ui().SysMes_IsEnabled());
}

TEST_F(RockPanel, NewPointsMustAllBeSpentAndCanBeByKeys) {
  run("rock_status");
  // A rise from level 5 to 7 gives points anew, as many as are already in attack.
  component<RockStatusController>("RockPanel").Initialize(5, 7, true, false, false);
  // With points still to spend, the panel must refuse to close.
  push("Escape");
  ASSERT_TRUE(shown("RockPanel"));
  EXPECT_EQ(text("atk/base"), std::to_string(points));
  push("Right");
  push("Down");
  // One point went into attack. Holding the key puts all the others into defence, which makes
  // points + 1 and points - 1.
  press("Right", 120);
  EXPECT_EQ(text("points/value"), "0");
  // Twice down passes speed and reaches the button to confirm.
  push("Down");
  push("Down");
  push("Return");
  EXPECT_FALSE(shown("RockPanel"));
  EXPECT_EQ(levels(), (std::array{points + 1, points - 1, 0}));
  EXPECT_EQ(rebuilders(), 2);
}

// --- their looks

struct PanelLooks : WidgetsInLanguage {};
INSTANTIATE_TEST_SUITE_P(, PanelLooks, LANGUAGES);

TEST_P(PanelLooks, AllFit) {
  save->Chr_SetEntry(ConstantName::CHR_ROCK_ID, false);
  data->Warp_SetAllFlg(false);
  town();
  for (const char* command : {"warp_list", "rock_status"}) {
    run(command);
    wait(0.5);
    look(command);
    press("Escape");
    wait(0.5);
  }
  for (const auto& [kind, id] : {std::pair{1, 4}, {1, 600}, {1, 701}, {2, 1}}) {
    run(fmt::format("reward {} {} 1\nreward_wait", kind, id));
    look(fmt::format("gift_{}", id));
    press("X");
    wait(0.5);
    look(fmt::format("gift_details_{}", id));
    // The first leaves the details, the second the gift itself, so that the next reward starts
    // from a closed panel.
    for (int back = 0; back < 2; ++back) press("Escape"), wait(0.5);
  }
}
}  // namespace
