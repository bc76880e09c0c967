/*
 * Drives the item list of the menu with keys and clicks, then compares the save data, the detail
 * panel and the rows on show. A test first fills the save with give() or join() and then calls
 * openItems(), so the screen opens on that state. Expected names come from the game data by row,
 * so the tests hold no item names.
 */
#include "frame/lists/id_scroll.h"
#include "support/menu_test.h"

namespace {
constexpr int KELP_ROLL = 700, FISH_PIE = 701, BIG_POT = 702, TIN_PATCH = 710, POLISH = 766;

class MenuItemsTest : public MenuTest {
 protected:
  MenuItemsTest() { join({1}); }
  void openItems() {
    open();
    choose("entries/items");
  }
  Object& list() { return part("stock/list"); }
  // The save counts materials by array position, so the id is translated first.
  int count(int id) { return save->Item_GetCnt(eItem::Matl, LoadDataManager::Matl_GetArrP(id)); }
  std::string shown() { return textOf("detail_window/item_panel/matl/head/name"); }
};

TEST_F(MenuItemsTest, WornCopiesComeFirstAndTabsWrap) {
  give(0);  // a second one of the first member's weapon
  openItems();
  // The spare weapon has no place on the first tab, which therefore holds the single EMPTY row.
  EXPECT_EQ(rows(list()), std::vector{IdScroll::EMPTY});
  keys({"Return", "Q"});
  EXPECT_TRUE(part("detail_window/item_panel/idea").isActive());
  choose("tabs/row/human");
  const IdScroll& scroll = *list().get<IdScroll>();
  std::vector<int> groups;
  for (int p = 0; p < scroll.GetListLength(); ++p) groups.push_back(scroll.GetGroup(p));
  // Six rows: worn pieces in groups 110 to 211, then the loose weapon as group 10. Row 4 (group
  // 211) is armour 1, and one Down reaches weapon 0.
  EXPECT_EQ(groups, (std::vector{110, 111, 112, 210, 211, 10}));
  chooseRow(list(), 4);
  EXPECT_EQ(textOf("detail_window/item_panel/armr/head/name"), data->Eqp_GetName(eItem::Armr, 1));
  keys({"Down"});
  EXPECT_EQ(textOf("detail_window/item_panel/wpn/head/name"), data->Eqp_GetName(eItem::Wpn, 0));
}

TEST_F(MenuItemsTest, OneTargetIsChosenThenTreatedAndTheFullCostNothing) {
  give(KELP_ROLL);
  give(FISH_PIE);
  give(TIN_PATCH);
  save->Chr_SetLeftHP(1, 1);
  openItems();
  chooseRow(list(), 1);
  choose("detail_window/item_panel/matl/use");
  choose("targets/window/grid/target_0");
  // Clicking target_0, whose HP was not lowered, and target_1 once leaves the pie count at 1; the
  // second click on target_1 spends it.
  choose("targets/window/grid/target_1");
  EXPECT_EQ(count(FISH_PIE), 1);
  choose("targets/window/grid/target_1");
  EXPECT_EQ(count(FISH_PIE), 0);
  EXPECT_GT(save->Chr_GetLeftHP(1), 1);
  EXPECT_FALSE(part("targets").isActive());
  EXPECT_EQ(shown(), data->Matl_GetName(0));

  // The used-up pie has left the list, so one Down from material 0 reaches TIN_PATCH.
  keys({"Down", "Return"});
  EXPECT_EQ(message(), "No target can use this item.");
}

TEST_F(MenuItemsTest, AnItemForAllIsSpentOnceAndNotByMovingTheCursor) {
  give(KELP_ROLL);
  give(BIG_POT, 3);
  // One point below the maximum leaves both members something to heal.
  for (int id : {0, 1}) save->Chr_SetLeftHP(id, save->Chr_GetMaxHP(id) - 1);
  openItems();
  keys({"Down", "Return", "Right", "Down"});
  EXPECT_EQ(count(BIG_POT), 3);
  keys({"Return", "Return", "Escape"});
  EXPECT_EQ(count(BIG_POT), 2);
  EXPECT_EQ(save->Chr_GetLeftHP(1), save->Chr_GetMaxHP(1));
  EXPECT_EQ(shown(), data->Matl_GetName(2));
}

TEST_F(MenuItemsTest, PolishIsOnlyOfUseWhileTheRobotIsThere) {
  give(POLISH);
  openItems();
  EXPECT_FALSE(part("detail_window/item_panel/matl/use").isActive());
  close();
  // Member 3 is the robot. The menu is closed and opened again, so the use button is judged with
  // him in the party.
  join({3});
  openItems();
  keys({"Return"});
  EXPECT_TRUE(object("canvas_item/rock_status").below<Button>());
  close();
  EXPECT_EQ(count(POLISH), 1);
}

TEST_F(MenuItemsTest, AnIdeaListsItsSkills) {
  give(600);
  openItems();
  keys({"Q", "Return"});
  EXPECT_TRUE(object("canvas_item/skill_details").isActive());
  expectFit();
  keys({"Escape"});
  EXPECT_EQ(screen(), eMenu::Item);
}
}  // namespace
