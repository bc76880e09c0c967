/*
 * Moves riders and varneks through the ride screen as it opens from the menu, from a varnek on the
 * map and at a terminal. The tests set up mounts, open one of these ways, mark a row and press the
 * action button, then read back who rides what and where the old varnek went. A row value is the
 * varnek's id to board it, the id plus 100 to get off it and plus 200 to store it, so 105 gets off
 * varnek 5. With nothing to offer, the list holds -1.
 */
#include "data/constant_name.h"
#include "field/riding/map_ride_controller.h"
#include "menus/ride/menu_ride_ctrl.h"
#include "support/menu_test.h"

namespace {
constexpr int STORED = ConstantName::VNK_GARRAGE_ID, BP = PlayerState::eVnk_Sts::BP;

class MenuRideTest : public MenuTest {
 protected:
  // A varnek needs more room than a person, so the leader is moved along row 17, from x 15 up to
  // 39, until no entry of his corner check is -1. Without that room the tests that get off or
  // board would stop at the space message.
  MenuRideTest() {
    join({1});
    const auto has_room = [&] {
      return std::ranges::count(characters->MainPlayer_GetCtrl()->Coll_GetNineCornerStep(true),
                                -1) == 0;
    };
    for (int x = 15; !has_room() && x < 40; ++x) characters->Player_SetPosition(x, 17);
    step();
  }
  Object& on(const std::string& path) { return object("canvas_ride/root/" + path); }
  Object& list() { return on("stable/list"); }
  void click(const std::string& path) {
    tap(on(path));
    settle();
  }
  // Choosing a row marks it, and the action button then acts on the marked row, so the order
  // matters.
  void take(int index) {
    chooseRow(list(), index);
    click("compare/action");
  }
  void openInMenu() {
    open();
    choose("entries/ride");
  }
  // The varnek has to exist twice: as an entry in the save for this map and as a figure near the
  // leader. ProcStart then opens the screen for that id.
  void openAtVarnek(int id) {
    save->Vnk_SetEntry(id, cache->m_map_id, 0, 0);
    characters->Varnek_Create(id, cache->m_map_id, leader() + Vec2{5, 5}, true);
    MapScene::Live()->Screens().Ride().ProcStart(id);
    settle();
  }
  // With something that gives it its frames, as a terminal does.
  void openAtTerminal() {
    // Calls MainProc once a frame, because the copied canvas does not run its own input here and
    // the map scene is disabled.
    struct Host : Component {
      void onFrame() override { object().get<MenuRideCtrl>()->MainProc(); }
    };
    MapScene::Live()->setEnabled(false);
    Object& canvas = cache->UICanvas_Get("ride")->copy();
    canvas.get<MenuRideCtrl>()->Initialize(MenuRideCtrl::eState::Supply, {}, -1);
    canvas.add<Host>();
    settle();
  }
};

TEST_F(MenuRideTest, RidersSwapAndGetOff) {
  mount(0, 2);
  mount(1, 5);
  openInMenu();
  // Varnek 2 is the leader's own, 5 belongs to member 1, and 102 lets the leader get off.
  EXPECT_EQ(rows(list()), (std::vector{2, 5, 102}));
  keys({"Return", "Return", "Down", "Return"});
  ASSERT_EQ(message(), "");
  EXPECT_EQ(save->Chr_GetVarnekID(0), 5);
  EXPECT_EQ(save->Chr_GetVarnekID(1), 2);

  // Row 2 is now the way off varnek 5, which the leader got in the swap. It stays on this map as a
  // figure, and the list keeps just the varnek that is still ridden.
  take(2);
  EXPECT_EQ(save->Chr_GetVarnekID(0), -1);
  EXPECT_EQ(save->Vnk_GetMapID(5), cache->m_map_id);
  EXPECT_TRUE(characters->Varnek_GetCtrl(5));
  EXPECT_EQ(rows(list()), std::vector{2});
}

TEST_F(MenuRideTest, AVarnekStaysWhereItsRiderStood) {
  join({5});
  mount(5, 4);
  save->Party_SpecChrIfRelease(1);  // leaves his place empty
  openInMenu();
  Object& rider = characters->Party_GetFigure(save->Party_GetChrPosFromID(5))->object();
  // Puts the rider one unit beside the leader, so a varnek left at the leader's place would fail
  // the last check.
  rider.setWorldPosition(leader() + Vec2{1, 0});
  click("members/row/human_5");
  // Row 1 gets off: without the robot the list is the varnek itself and then 104.
  take(1);
  EXPECT_EQ(characters->Varnek_GetCtrl(4)->object().worldPosition(), leader() + Vec2(1, 0));
}

TEST_F(MenuRideTest, StoringTakesTheRobotAndAQuestion) {
  join({3});
  mount(1, 5);
  openInMenu();
  click("members/row/human_1");
  // The robot in the party adds the third row, 205, which stores varnek 5.
  EXPECT_EQ(rows(list()), (std::vector{5, 105, 205}));
  take(2);
  answer(true);
  EXPECT_EQ(save->Vnk_GetMapID(5), STORED);
  EXPECT_EQ(rows(list()), std::vector{-1});
  EXPECT_FALSE(on("compare/action").isActive());
  EXPECT_TRUE(list().below<Text>()->text().starts_with("Your varneks are in the garage"));
  expectFit();
}

TEST_F(MenuRideTest, TheButtonDoesOnlyWhatIsMarked) {
  mount(0, 2);
  openInMenu();
  keys({"Return", "Down"});
  EXPECT_TRUE(on("compare/action").isActive());
  keys({"Escape"});
  EXPECT_FALSE(on("compare/action").isActive());
}

TEST_F(MenuRideTest, BoardingNeedsRoom) {
  mount(1, 5);
  openInMenu();
  // At the map's corner there is no room for a varnek, so the swap is refused and member 1 keeps
  // his.
  characters->Player_SetPosition(0, 0);
  take(0);
  EXPECT_TRUE(message().starts_with("Not enough space")) << message();
  EXPECT_EQ(save->Chr_GetVarnekID(1), 5);

  // A machine may lean on a wall with its edge, so he can climb in where it would.
  answer(true);
  wait(1);
  const auto fits = [&] { return characters->m_main_ctrl->Coll_FitsInVarnek(); };
  // First finds a place where a varnek fits, then the loop below creeps up in steps of 0.01 until
  // it no longer does. One step back gives the last position that fits, right against the wall.
  for (int x = 15; !fits() && x < 40; ++x) characters->Player_SetPosition(x, 17);
  while (fits()) characters->m_main_ctrl->Move_SetPosition(leader() + Vec2{0, 0.01f});
  characters->m_main_ctrl->Move_SetPosition(leader() - Vec2{0, 0.01f});
  // Proves that the stricter corner check fails here, so the boarding below succeeds through
  // Coll_FitsInVarnek alone.
  ASSERT_GT(std::ranges::count(characters->m_main_ctrl->Coll_GetNineCornerStep(true), -1), 0);
  click("compare/action");
  EXPECT_EQ(message(), "");
  EXPECT_EQ(save->Chr_GetVarnekID(0), 5);
}

TEST_F(MenuRideTest, AVarnekOnTheMapIsBoardedAndTheOldOneStaysOrIsStored) {
  openAtVarnek(1);
  click("compare/action");
  answer(true);
  EXPECT_EQ(save->Chr_GetVarnekID(0), 1);
  EXPECT_FALSE(characters->Varnek_GetCtrl(1));
  EXPECT_FALSE(exists("canvas_ride"));
  EXPECT_TRUE(StoryFlags::Current()->CheckFlg(ConstantName::FLG_SUPPLY_ENABLE));

  // The leader rides 1 when the first round starts: he boards 2 and stores 1. In the second he
  // boards 3 and leaves 2, so 1 ends in the garage and 2 stands on the map.
  for (const auto& [id, button] : {std::pair{2, "store"}, {3, "leave"}}) {
    openAtVarnek(id);
    EXPECT_EQ(rows(list()), std::vector{id}) << "the one on foot comes first";
    click("members/row/human_0");
    // For a rider his own varnek is row 0, so the one on the map has moved to row 1.
    take(1);
    answer(true);
    expectFit();
    click(std::string("switch/window/") + button);
    EXPECT_EQ(save->Chr_GetVarnekID(0), id);
  }
  EXPECT_EQ(save->Vnk_GetMapID(1), STORED);
  EXPECT_TRUE(characters->Varnek_GetCtrl(2));
}

TEST_F(MenuRideTest, TheRobotPutsAwayAVarnekOnTheMap) {
  join({3});
  openAtVarnek(4);
  // The robot adds 204, so varnek 4 can be stored from the map without being boarded.
  EXPECT_EQ(rows(list()), (std::vector{4, 204}));
  take(1);
  answer(true);
  EXPECT_EQ(save->Vnk_GetMapID(4), STORED);
  EXPECT_FALSE(characters->Varnek_GetCtrl(4) || exists("canvas_ride"));
}

TEST_F(MenuRideTest, AnEmptyVarnekMustBeRefilledAtTheTerminal) {
  mount(0, 1);
  save->Vnk_SetEntry(4, STORED, 0, 0);
  save->Vnk_SetBP(4, 0);
  const int price = save->Vnk_GetRecovery_Gold(4, 0);
  save->User_SetGold(price - 1);
  openAtTerminal();
  // Row 201 is there although no robot has joined: at the terminal a varnek can be stored without
  // him.
  EXPECT_EQ(rows(list()), (std::vector{1, 4, 201}));
  take(1);
  expectFit();
  // With 0 BP the varnek can't be taken as it is, so refilling is the one way to ride it.
  EXPECT_FALSE(on("refill/window/buttons/ride_only").isActive());
  click("refill/window/buttons/refill_ride");
  EXPECT_EQ(message(), "Not enough gold.");
  answer(true);

  save->User_SetGold(price + 5);
  // The refill window is still open with its button selected, so Return repeats the purchase. Of
  // price + 5 gold, 5 remain.
  keys({"Return"});
  EXPECT_EQ(save->User_GetGold(), 5);
  EXPECT_EQ(save->Chr_GetVarnekID(0), 4);
  EXPECT_EQ(save->Vnk_GetLeftBP(4), save->Vnk_Sts_GetVal(4, BP));
  // Varnek 4 came from the garage and had no rider to swap with, so the old one goes there in its
  // place.
  EXPECT_EQ(save->Vnk_GetMapID(1), STORED);
}

TEST_F(MenuRideTest, AtTheTerminalTheOtherRiderGetsTheOldVarnek) {
  mount(0, 1);
  mount(1, 2);
  // With 5 BP left it isn't empty, so ride_only is offered, and the 5 must come through the swap
  // unchanged.
  save->Vnk_SetLeftBP(2, 5);
  openAtTerminal();
  take(1);
  click("refill/window/buttons/ride_only");
  EXPECT_EQ(save->Chr_GetVarnekID(0), 2);
  EXPECT_EQ(save->Chr_GetVarnekID(1), 1);
  // A ridden varnek is on no map, which the save holds as -1.
  EXPECT_EQ(save->Vnk_GetMapID(1), -1);
  EXPECT_EQ(save->Vnk_GetLeftBP(2), 5);
}
}  // namespace
