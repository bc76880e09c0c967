/*
 * Plays the map scene as somebody at the keys or the screen would: it enters a map, presses, taps
 * or touches, and lets frames pass until a state is reached. Input goes in through the fixture,
 * while results are read from the live MapScene and from what outlives a scene: characters, save,
 * cache and the event flags. Tests that walk by touch set the move and touch type in the save
 * before they enter the map. Since much takes several frames, a change is waited for before its
 * outcome is read.
 */
#include <fstream>

#include "characters/map_routes.h"
#include "characters/talk/hukidashi_manager.h"
#include "characters/warp_contlloer.h"
#include "core/story_flags.h"
#include "core/util_game.h"
#include "field/scene/map_menu.h"
#include "frame/windows/ui_manager.h"
#include "script/event_manager.h"
#include "start/debug_scene.h"
#include "support/field_test.h"

// The map of the sample game, as somebody walks there.
namespace {
class MapSceneTest : public FieldTest {
 protected:
  // Waits until the menu has its controller, since callers go on to use Menu() at once.
  void tapMenuButton() {
    EventManager::Instance()->ms_EV_EF_OFF(ConstantName::FLG_OPENING);  // its button lies on top
    step();
    tap(object("Widgets/all/menu/button"));
    stepUntil([] { return MapScene::Live()->Menu().Menu_GetCtrl(); }, 2);
  }
};

TEST_F(MapSceneTest, ANewGameLeadsFromTheLighthouseIntoTown) {
  enter("E00_B_OP用");
  listen();
  EXPECT_EQ(leader(), Util_Game::ConvertGridToMapCoordinate(14, 15, false));
  EXPECT_FALSE(EventManager::Instance()->CheckFlg(ConstantName::FLG_OPENING));
  screenshot("map_lighthouse");

  // Down the stairs and out of the map.
  hold("Down");
  // The key stays down until the cache names the next map. The name changes before the map can be
  // used, so ready() comes before the leader's place is read.
  stepUntil([&] { return cache->m_map_name == "T00_A_オルナ"; }, 20);
  letGo("Down");
  ready();
  EXPECT_EQ(leader(), Util_Game::ConvertGridToMapCoordinate(41, 14, false));
  EXPECT_TRUE(save->IsSaveDataExists(SaveDataManager::FILE_AUTO)) << "each map is saved";
}

TEST_F(MapSceneTest, ASkippedOpeningLeavesNoBalloonBehind) {
  enter("E00_B_OP用");
  HukidashiManager& balloons = *HukidashiManager::Instance();
  // At most 100 taps with a wait of 0.4 after each, so an opening that never shows a balloon ends
  // the loop instead of hanging the test.
  for (int taps = 0; taps < 100 && !balloons.IsRegistered(); ++taps) {
    tap(Screen::size() / 2);
    wait(0.4);
  }
  // The skip has to come while a balloon is up and waiting, or there would be nothing that could
  // be left behind.
  stepUntil([&] { return balloons.CheckNowWaiting(); });
  tap(object("Skip/button"));
  wait(0.6);
  tap(object("Canvas_SysMes/window/buttons/yes"));
  stepUntil([&] { return cache->m_map_name == "T00_A_オルナ"; }, 20);
  ready();
  EXPECT_FALSE(balloons.IsRegistered());
  listen();
  EXPECT_EQ(save->Party_GetChrIDSpecPos(1), 1) << "Ember has joined all the same";
}

TEST_F(MapSceneTest, TheLeaderFindsHisWayToATap) {
  enter("T00_A_オルナ", 0);
  const Vec2 goal = Util_Game::ConvertGridToMapCoordinate(17, 18, false);
  // The search gets a point 0.12 above the goal, half the height of a cell, while the list of
  // positions ends at the goal itself, where the feet come to rest.
  MapRoutes::Root_Search(goal + Vec2{0, 0.12f}, false, false);
  ASSERT_TRUE(MapRoutes::Root_IsSuccess());
  MapRoutes::Root_PosListCreate(goal);
  characters->m_main_ctrl->Tgt_Register();
  step(2);
  screenshot("map_orna");
  stepUntil([&] { return !characters->MainPlayer_CheckTgtEnable(); }, 30);
  EXPECT_LT((leader() - goal).length(), 0.01f);
}

TEST_F(MapSceneTest, ThePartyStandsInTheFrameInWhichTheNextVarnekIsChosen) {
  enter("T00_A_オルナ", 0);
  listen();
  hold("Down");
  step(2);
  const Vec2 before = leader();
  // Down stays held throughout. The equal place after one frame is therefore the work of this key,
  // and the lower y after the next frame shows that the party stands for that one frame only.
  hold("E");  // R1
  step();
  EXPECT_EQ(leader(), before);
  step();
  EXPECT_LT(leader().y, before.y);
}

TEST_F(MapSceneTest, ATapSendsTheLeader) {
  save->Sys_SetMoveType(SaveDataManager::eSys_Move::Touch);
  save->Sys_SetTouchType(SaveDataManager::eSys_Touch::Click);
  MapScene& map = enter("T00_A_オルナ", 0);
  // A cell is 0.24 wide, so cell 26 reaches from 0.36 to 0.12 left of the middle of cell 27. The
  // tap at 0.2 left is two thirds of the way across cell 26 and must still lead to 27.
  const Vec2 goal = Util_Game::ConvertGridToMapCoordinate(27, 16, false);
  // The last two fifths of a cell count for the next one.
  const Vec2 place = map.m_cam_main->worldToScreen(goal + Vec2{-0.2f, 0.12f});
  // The finger comes down 80 above the place and then slides to it, so the guide's y has to fall
  // along with it.
  touch(place + Vec2{0, 80});
  step(3);
  const Vec2 guide = object("Guides/moving").worldPosition();
  move(place);
  step(3);
  EXPECT_TRUE(object("Guides/moving").isActive());
  EXPECT_LT(object("Guides/moving").worldPosition().y, guide.y);
  // On release the moving guide gives way to the two marks at the goal, and the target has to be
  // gone again soon after he arrives.
  release();
  step(3);
  EXPECT_FALSE(object("Guides/moving").isActive());
  EXPECT_TRUE(object("Guides/target").isActive() && object("Guides/pop").isActive());
  EXPECT_NEAR(object("Guides/target").worldPosition().x, goal.x, 0.001f);
  screenshot("map_tap");
  stepUntil([&] { return !characters->MainPlayer_CheckTgtEnable(); }, 10);
  EXPECT_LT((leader() - goal).length(), 0.01f);
  step(2);
  EXPECT_FALSE(object("Guides/target").isActive());
}

// His stall is in between, and nobody can stand where he does.
TEST_F(MapSceneTest, ATapOnAShopkeeperLeadsBeforeHim) {
  constexpr int GROCER = 43;
  save->Sys_SetMoveType(SaveDataManager::eSys_Move::Touch);
  save->Sys_SetTouchType(SaveDataManager::eSys_Touch::Click);
  MapScene& map = enter("T00_A_オルナ", 0);
  listen();
  for (const Vec2 start : {Util_Game::ConvertGridToMapCoordinate(14, 18, false),
                           Util_Game::ConvertGridToMapCoordinate(17, 22, false)}) {
    characters->m_main_ctrl->Move_SetPosition(start);
    wait(1);
    const Rect grocer = characters->NPC_GetCollRect(GROCER);
    tap(map.m_cam_main->worldToScreen(grocer.center()));
    // Waits for the target to be set and then for it to go. With the second wait alone, a walk
    // that has not begun would pass for one that has ended.
    stepUntil([&] { return characters->MainPlayer_CheckTgtEnable(); }, 1);
    stepUntil([&] { return !characters->MainPlayer_CheckTgtEnable(); }, 10);
    step(3);
    EXPECT_TRUE(grocer.overlaps(characters->GetMainPlayerFrontCheckRect()))
        << leader().x << " " << leader().y;
    wait(0.5);
    // Arriving must not start the talk by itself. That takes one more tap, which follows the loop,
    // when he already stands in front.
    EXPECT_FALSE(EventManager::Instance()->IsPlaying());
  }
  const Rect grocer = characters->NPC_GetCollRect(GROCER);
  tap(map.m_cam_main->worldToScreen(grocer.center()));  // he is ready to speak
  stepUntil([] { return EventManager::Instance()->IsPlaying(); }, 1);
}

TEST_F(MapSceneTest, TheLeaderFollowsAFingerThatStaysDown) {
  save->Sys_SetMoveType(SaveDataManager::eSys_Move::Touch);
  save->Sys_SetTouchType(SaveDataManager::eSys_Touch::Hold);
  MapScene& map = enter("T00_A_オルナ", 0);
  const Vec2 start = leader();
  touch(map.m_cam_main->worldToScreen(start + Vec2{-1, 0.1f}));
  wait(0.4);
  const Vec2 there = leader();
  EXPECT_LT(there.x, start.x - 0.2f);
  release();
  // Nothing is left to walk to once the finger is up, so he may move on by less than 0.1, against
  // more than 0.2 while it was down.
  wait(0.2);
  EXPECT_LT((leader() - there).length(), 0.1f);
}

TEST_F(MapSceneTest, AfterABattleThePartyStandsWhereItWas) {
  enter("D00_A_干潟");
  // Walks away from the place of arrival first. Otherwise a map that simply put the party there
  // again would pass as well.
  press("Left", 40);
  press("Down", 10);
  const Vec2 place = leader();
  const int dir = characters->MainPlayer_GetAnimCtrl()->m_dir;
  // Held across the scene change to show that the warp's object is still there and in use
  // afterwards.
  const Ref<Object> way = &characters->m_warps.at(0)->object();

  // As on the way into a battle and back.
  cache->m_playerPrevPosition = place;
  cache->m_playerPrevDirection = dir;
  characters->RequestAllCreateSpaceDisable(false);
  loadScene("unique/Scenes/Map");
  stepUntil([] { return MapScene::Live(); });
  MapScene& map = *MapScene::Live();
  // The request names no place on the map: after a battle, position and direction come from the
  // two values put into the cache above.
  map.start(map.Load_MapData({.map_name = cache->m_map_name, .from = MapRequest::eFrom::Battle}));
  ready();
  EXPECT_EQ(leader(), place);
  EXPECT_EQ(characters->MainPlayer_GetAnimCtrl()->m_dir, dir);
  EXPECT_TRUE(way && way->activeInTree());
  // Warps made anew beside the ones that were kept would raise this count.
  EXPECT_EQ(characters->m_warps.size(), 2u);
  EXPECT_EQ(TileMap::current()->width(), 52);
}

TEST_F(MapSceneTest, EnemiesComeOnTheFlats) {
  MapScene& map = enter("D00_A_干潟");
  screenshot("map_first_flats");
  characters->m_encnt_one_step_encnt = true;
  hold("Left");
  stepUntil([&] { return map.GetTurnState() == MapScene::TURN_BTL; }, 10);
  letGo("Left");
  EXPECT_GE(cache->m_encnt_tbl_p, 0);
}

TEST_F(MapSceneTest, TouchesWorkAgainAfterTheMenu) {
  MapScene& map = enter("T00_A_オルナ");
  // The second round is the proof, because its tap on the menu button only works if touches came
  // back after the first menu closed.
  for (int round = 0; round < 2; ++round) {
    tapMenuButton();
    map.Menu().Menu_RequestFinish();
    ready();
  }
}

TEST_F(MapSceneTest, TheMenuLoadsAWholeSaveAndRefusesACutOne) {
  MapScene& map = enter("T00_A_オルナ");
  save->User_SetGold(500);
  ASSERT_TRUE(save->SaveLoadProc(true, 2));
  // File 2 is whole and holds 500 gold. File 3 becomes its first 1000 bytes, so the two differ in
  // nothing but the missing end.
  Bytes cut = *DataFolder::read("SD_PRIVATE_2.sav");
  cut.resize(1000);
  DataFolder::write("SD_PRIVATE_3.sav", cut);
  auto loadFromMenu = [&](int file_number) {
    tapMenuButton();
    // The load is only registered while the menu is open and is carried out once it closes, so the
    // gold may be read after ready() and not before.
    map.Menu().Load_Register({.file_index = file_number});
    map.Menu().Menu_RequestFinish();
    wait(1);
    ready();
  };

  // The 900 differs from the saved 500, so the gold alone tells the cases apart: 500 after a load,
  // still 900 after a refusal, which also brings up a message.
  save->User_SetGold(900);
  loadFromMenu(2);
  EXPECT_EQ(save->User_GetGold(), 500);

  save->User_SetGold(900);
  loadFromMenu(3);
  EXPECT_EQ(save->User_GetGold(), 900);
  EXPECT_TRUE(UIManager::Instance()->SysMes_IsEnabled());
}

TEST_F(MapSceneTest, TheSmallPictureOfTheLowLoadModeLeavesTapsWhereTheyAre) {
  save->Sys_SetMoveType(SaveDataManager::eSys_Move::Touch);
  save->Sys_SetTouchType(SaveDataManager::eSys_Touch::Click);
  save->Sys_SetLowMode(SaveDataManager::eSys_LowMode::ON);
  MapScene& map = enter("T00_A_オルナ", 0);
  EXPECT_FALSE(TileMap::current()->animated);
  screenshot("map_low_mode");
  auto go = [&](int x, int y) {
    const Vec2 goal = Util_Game::ConvertGridToMapCoordinate(x, y, false);
    // Viewport coordinates do not depend on how many pixels the camera draws. Times the screen
    // size, they give the right place for a tap with the low mode on or off.
    const Vec2 place = map.m_cam_main->worldToViewport(goal + Vec2{0, 0.12f});
    tap(place * Screen::size());
    stepUntil([&] { return !characters->MainPlayer_CheckTgtEnable(); }, 10);
    EXPECT_LT((leader() - goal).length(), 0.01f);
  };
  go(27, 16);
  wait(1);  // the button was away while he walked
  tapMenuButton();
  EXPECT_FALSE(map.m_cam_main->target) << "the menu needs all pixels";
  // The mode is switched while the menu is open, so the walk after it checks that taps still land
  // right when the picture is back to full size.
  save->Sys_SetLowMode(SaveDataManager::eSys_LowMode::OFF);
  map.Menu().Menu_RequestFinish();
  ready();
  EXPECT_FALSE(map.Resolution_CheckEnable());
  go(28, 17);
}

TEST_F(MapSceneTest, ADebugRunOutlinesTheWaysOut) {
  Util_Game::GetSingletonObjectRoot()->add<DebugManager>();
  const MapScene& map = enter("T00_A_オルナ", 0);
  MapDataWarp way;
  way.m_coll_rect_x = 32;  // in a house: no author puts a person there, whose outline would hide it
  way.m_coll_rect_y = 12;
  way.m_coll_rect_w = 2;
  characters->m_warps.at(0)->Register(way, false);

  const Vec2 cell = Util_Game::ConvertGridToMapCoordinate(32, 12, false);
  // The cell's left edge is 0.12 left of its middle. Going 0.005 back inwards hits the thin
  // outline itself, at half the cell's height.
  const Vec2 place = map.m_cam_main->worldToScreen(cell + Vec2{0.005f - 0.12f, 0.12f});
  std::ifstream in(screenshot("map_outlines"), std::ios::binary);
  const std::vector<uint8_t> png{std::istreambuf_iterator<char>(in), {}};
  const auto picture = Texture::decode("", png);
  // Screen y counts from the bottom and picture rows from the top: with a height of 100, y = 0 is
  // row 99.
  const int row = picture->height() - 1 - static_cast<int>(place.y);
  // Each pixel takes four bytes, red first, so at is its red and at + 2 its blue. The outline has
  // to be blue.
  const auto at = static_cast<size_t>(4 * (row * picture->width() + static_cast<int>(place.x)));
  const Bytes pixels = picture->readPixels();
  EXPECT_EQ(pixels.at(at + 2), 255);
  EXPECT_LT(pixels.at(at), 100);
}

TEST_F(MapSceneTest, TheBackKeyAsksAndSavesOnTheWayToTheTitle) {
  enter("T00_A_オルナ");
  EventManager::Instance()->ms_EV_EF_OFF(ConstantName::FLG_OPENING);
  save->User_SetGold(777);
  press("Escape");
  wait(1);
  press("Return");  // the cursor begins on Cancel
  wait(1);
  EXPECT_FALSE(UIManager::Instance()->SysMes_IsEnabled());
  press("Escape");
  wait(1);
  tap(object("Canvas_SysMes/window/buttons/yes"));
  stepUntil([] { return !MapScene::Live(); }, 20);
  // Clears the gold in memory, so that the 777 below can only come from the file saved on the way
  // out.
  save->User_SetGold(0);
  ASSERT_TRUE(save->SaveLoadProc(false, SaveDataManager::FILE_AUTO));
  EXPECT_EQ(save->User_GetGold(), 777);
}

TEST_F(MapSceneTest, TheInterfaceMakesWayAndComesBack) {
  MapScene& map = enter("T00_A_オルナ");
  Group& widgets = map.Widgets().UI_GetMapUIGroup();
  map.Widgets().UI_HideProc(false, false);
  wait(0.3);
  EXPECT_EQ(widgets.opacity, 0);
  EXPECT_FALSE(widgets.interactable);
  map.Widgets().m_ui_show_cancel = true;
  map.Widgets().UI_ShowProc(false, false);
  wait(0.3);
  EXPECT_EQ(widgets.opacity, 0) << "a screen has its place";
  map.Widgets().m_ui_show_cancel = false;
  map.Widgets().UI_ShowProc(false, false);
  // After 0.1 the widgets are still fading in and must not take touches yet. Both opacity and
  // touch are back after 0.4 in all.
  wait(0.1);
  EXPECT_FALSE(widgets.interactable);
  wait(0.3);
  EXPECT_EQ(widgets.opacity, 1);
  EXPECT_TRUE(widgets.interactable);
}
}  // namespace
