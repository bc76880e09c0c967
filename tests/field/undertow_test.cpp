/*
 * Plays the generated floors through the same prompts, keys and taps that a player uses. A test
 * climbs down the well, and arrive() waits for the floor and closes its messages. From there
 * walkToTheWayDown() brings up the question that answer() replies to, or the next floor is
 * requested directly. The tests cover saving and loading on the way, tapping the whirl and the
 * order of the floors.
 */
#include "characters/map_routes.h"
#include "core/story_flags.h"
#include "core/util_game.h"
#include "field/scene/map_menu.h"
#include "frame/windows/ui_manager.h"
#include "support/field_test.h"

// A run through generated floors, as it is played.
namespace {
constexpr int WAY_DOWN = 1000, WARDEN = 1050;

struct Undertow : FieldTest {
  Undertow() { events().ms_EV_EF_OFF(ConstantName::FLG_OPENING); }
  static EventManager& events() { return *EventManager::Instance(); }
  static bool asks() { return UIManager::Instance()->Select_IsEnabled(); }

  // The choice is the number of presses of Down before Return, so 0 takes the first entry.
  // Returning only after the prompt has closed keeps the next stepUntil(asks) from seeing the old
  // one.
  void answer(int choice) {
    stepUntil(asks, 5);
    wait(0.5);
    for (int i = 0; i < choice; ++i) press("Down"), wait(0.2);
    press("Return");
    stepUntil([] { return !asks(); }, 2);
    step(5);
  }
  void arrive() {
    ready();
    while (UIManager::Instance()->SysMes_IsEnabled()) wait(0.5), press("Return");
    // Set at each arrival and not just once, so that it holds whatever a floor change or a load
    // did to the flags.
    events().ms_EV_EF_ON(ConstantName::FLG_ENCNT_DISABLE);
    wait(0.3);
  }
  void climbDown() {
    enter("T00_A_オルナ", 4);
    events().SetEventer("orna", "well");
    answer(0);
    arrive();
    ASSERT_TRUE(save->Rogue_IsEnable());
  }
  // Routes know nothing of chests, so those in the way are put aside.
  void walkToTheWayDown() {
    characters->Trsr_Clear();
    characters->m_main_ctrl->Tgt_Register(characters->NPC_GetTransform(WAY_DOWN)->worldPosition() +
                                          Vec2{0, 0.12f});
    stepUntil(asks, 60);
  }
  // Returns a copy, which can still be compared after the floor has been replaced.
  std::vector<uint16_t> tiles() { return TileMap::current()->data()->layers.at(2).tiles; }
};

TEST_F(Undertow, IsSavedAndLoadedOnTheWayAndLeftForTheParkedGame) {
  save->User_SetGold(777);
  climbDown();
  EXPECT_EQ(save->User_GetGold(), 0);
  screenshot("undertow_1");
  walkToTheWayDown();
  // The third entry stays on this floor, the first goes one deeper and the second, taken at the
  // end, leads back to town.
  answer(2);
  press("Down", 12);
  wait(0.5);
  screenshot("undertow_way_down");
  EXPECT_FALSE(asks());
  characters->m_main_ctrl->Move_SetPosition(save->Rogue_GetStartPos());
  walkToTheWayDown();
  answer(0);
  arrive();
  ASSERT_EQ(save->Rogue_GetLevel(), 2);
  screenshot("undertow_2");

  const std::vector<uint16_t> floor = tiles();
  const Vec2 place = leader();
  // Counted before the next walk, which clears the chests, so the later comparison shows that
  // loading brings them back.
  const size_t chests = characters->m_trsr.size();
  MapScene& map = *MapScene::Live();
  map.SaveDataCreate();
  ASSERT_TRUE(save->SaveLoadProc(true, 2));
  walkToTheWayDown();
  answer(0);
  arrive();
  ASSERT_EQ(save->Rogue_GetLevel(), 3);
  // Without this difference the equality after loading would prove nothing.
  EXPECT_NE(tiles(), floor);

  press("X");
  stepUntil([&] { return map.Menu().Menu_GetCtrl(); }, 2);
  map.Menu().Load_Register({.file_index = 2});
  map.Menu().Menu_RequestFinish();
  wait(1);
  arrive();
  EXPECT_EQ(save->Rogue_GetLevel(), 2);
  EXPECT_EQ(tiles(), floor);
  EXPECT_LT((leader() - place).length(), 0.001f);
  EXPECT_EQ(characters->m_trsr.size(), chests);

  walkToTheWayDown();
  answer(1);
  ready();
  EXPECT_EQ(cache->m_map_name, "T00_A_オルナ");
  EXPECT_FALSE(save->Rogue_IsEnable());
  EXPECT_EQ(save->User_GetGold(), 777);
  EXPECT_FALSE(characters->Player_CheckPartyExist());
  EXPECT_FALSE(events().IsInputStop());
}

TEST_F(Undertow, ATapAnywhereOnTheWhirlLeadsDown) {
  climbDown();
  characters->Trsr_Clear();
  save->Sys_SetMoveType(SaveDataManager::eSys_Move::Touch);
  save->Sys_SetTouchType(SaveDataManager::eSys_Touch::Click);
  const Vec2 whirl = characters->NPC_GetTransform(WAY_DOWN)->worldPosition() + Vec2{0.01f, 0.08f};
  for (const Vec2 side : {Vec2{}, {-0.1f, 0}, {0.1f, 0}, {0, -0.1f}, {0, 0.1f}}) {
    characters->m_main_ctrl->Move_SetPosition(whirl + Vec2{0.72f, -0.08f});
    wait(1);
    // Worked out after the wait, from the camera as it stands then.
    tap(MapScene::Live()->m_cam_main->worldToScreen(whirl + side));
    stepUntil(asks, 5);
    EXPECT_TRUE(asks()) << side.x << " " << side.y;
    answer(2);
  }
}

TEST_F(Undertow, EveryAreaLeadsOnAndAWardenBarsEachFifthFloor) {
  climbDown();
  for (int level = 2; level <= 21; ++level) {
    MapScene::Live()->Load_RequestMapChange(
        {.map_name = UserCacheManager::MAP_ROGUE_NAME, .rogue_like_next = true});
    arrive();
    ASSERT_EQ(save->Rogue_GetLevel(), level);
    const NPCController* warden = characters->NPC_GetCtrl(WARDEN);
    // Floors 5, 10, 15 and 20 have an active warden and no active way down; on the others it is
    // the reverse. The warden may be missing altogether, the way down may not.
    EXPECT_EQ(warden && warden->IsActive(), level % 5 == 0);
    EXPECT_NE(characters->NPC_GetCtrl(WAY_DOWN)->IsActive(), level % 5 == 0);
    if (level % 5 == 1) screenshot("undertow_" + std::to_string(level));
  }
}
}  // namespace
