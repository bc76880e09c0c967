/*
 * Plays scripts on whole maps and checks what the player would notice: who talks, whether the
 * party can move, where people, camera and ship end up. Each test enters its map with town()
 * first, because that fills the references the other helpers use. run() only starts a script, for
 * tests that look into the middle of it, while runAll() steps until nothing plays any more.
 * Balloons are read through reads(), which presses a key for each page.
 */
#include "characters/move_camera.h"
#include "characters/talk/hukidashi_manager.h"
#include "core/util_game.h"
#include "events/commands/script_families.h"
#include "events/script_runner.h"
#include "frame/windows/ui_manager.h"
#include "script/event_manager.h"
#include "support/field_test.h"

// Events on the maps of the sample game.
namespace {

class MapEventsTest : public FieldTest {
 protected:
  void town() {
    map = &enter("T00_A_オルナ");
    events = EventManager::Instance();
    characters->NPC_SetEnable(-1, true, false);
  }
  bool waits() const { return HukidashiManager::Instance()->CheckNowWaiting(); }
  void reads() {
    stepUntil([&] { return waits(); });
    press("Return");
    // Waits until the page has gone; otherwise the next call could take the same page for a new
    // one.
    stepUntil([&] { return !waits(); });
  }
  void run(const std::string& commands) { runScript(*events, commands); }
  void runAll(const std::string& commands) {
    run(commands);
    step(2);
    // A script that waits for a key would not end here; such scripts go through run() and reads().
    stepUntil([&] { return !events->IsPlaying(); });
  }
  static Vec2 cell(int x, int y) { return Util_Game::ConvertGridToMapCoordinate(x, y, false); }

  Ref<MapScene> map;
  Ref<EventManager> events;
};

TEST_F(MapEventsTest, ThePeopleOfTheTownTalk) {
  town();
  const Vec2 fenn = characters->NPC_GetTransform(3)->worldPosition();
  // Puts the leader beside the speaker. The camera is then set to its target directly, so the
  // picture doesn't depend on how far it has followed.
  characters->m_main_ctrl->Move_SetPosition(fenn + Vec2{0.48f, 0});
  Camera::main()->object().get<MoveCamera>()->SetTrakingPosition();
  events->SetEventer("orna", "fenn");
  stepUntil([&] { return waits(); });
  wait(0.5);
  screenshot("talk_town");
  EXPECT_TRUE(events->IsPlayerStop());
  for (int page = 0; page < 4; ++page) reads();
  wait(0.5);
  EXPECT_FALSE(events->IsPlayerStop());
  EXPECT_TRUE(events->CheckFlg(20));
}

TEST_F(MapEventsTest, AMessageDoesNotStopTheOpening) {
  town();
  events->ms_EV_EF_ON(ConstantName::FLG_OPENING);
  run("message 0 \"Once.\"\nmessage_wait\nflag_on 1400");
  wait(1);
  press("Return");
  wait(1);
  EXPECT_TRUE(events->CheckFlg(1400));
}

TEST_F(MapEventsTest, AFinishedBalloonDoesNotOutliveItsScene) {
  town();
  // The long wait keeps the script running, so the control can't come back merely because the
  // script ended.
  run("talk 3 1 \"Fenn\" \"Hush.%k\"\nwait 60");
  wait(2);
  ASSERT_TRUE(events->IsPlayerStop());
  HukidashiManager::Instance()->RemoveForciblyAll();
  EXPECT_FALSE(events->IsPlayerStop());
}

// The ending leaves for the title in the middle of its scene.
TEST_F(MapEventsTest, ASceneThatIsCutOffGivesTheControlBack) {
  town();
  run("scene_begin\nscene_begin_wait\nwait 60");
  wait(1);
  ASSERT_TRUE(events->IsInputStop());
  // The script is still in its long wait and won't reach a command that ends the scene. Deleting
  // the eventers has to release the input in its place.
  events->DeleteAllEventer();
  EXPECT_FALSE(events->IsInputStop() || events->Chr_IsChrEventNowProc());
}

TEST_F(MapEventsTest, MembersBehindAGapSleepToo) {
  town();
  // Position 1 is emptied so that character 2 stands behind a gap. Taking 500 levels away stops at
  // level 1.
  runAll("enlist 1\njoin 1\nenlist 2\njoin 2\nleave_position 1\nlevel_add 2 -500");
  EXPECT_EQ(save->Chr_GetLv(2), 1);
  // Comes after the change of level, so that the night starts from 1 point.
  save->Chr_SetLeftHP(2, 1);
  runAll("inn_stay");
  EXPECT_EQ(save->Chr_GetLeftHP(2), save->Chr_GetMaxHP(2));
}

TEST_F(MapEventsTest, ANightAtTheInn) {
  town();
  save->User_SetGold(500);
  // With a single point left, any healing by the night shows.
  save->m_chr_i(save->Party_GetChrIDSpecPos(0), SaveDataManager::CHR_I_HP) = 1;
  events->SetEventer("services", "inn");
  reads();
  stepUntil([&] { return UIManager::Instance()->Select_IsEnabled(); });
  wait(0.5);
  screenshot("talk_inn");
  press("Return");
  stepUntil([&] { return waits(); });
  EXPECT_EQ(save->User_GetGold(), 500 - ScriptFamilies::Of(*events).talk.Calc_Yadoya_Price());
  EXPECT_GT(save->Chr_GetLeftHP(save->Party_GetChrIDSpecPos(0)), 1);
}

TEST_F(MapEventsTest, ActorsGoWhereTheyAreSent) {
  town();
  auto place = [&] { return characters->NPC_GetTransform(3)->worldPosition(); };
  // Two cells from column 19 lead to 21 while the row stays 33, which is where the check looks.
  runAll("put 3 19 33\n walk_speed 3 1\n walk 3 2 2\n walk_wait 3\n turn_to_leader 3");
  EXPECT_LT((place() - cell(21, 33)).length(), 0.01f);

  // Somebody who can't get there doesn't hold the story up for ever.
  run("walk_speed 3 0\n walk 3 2 2\n walk_wait 3\n flag_on 90");
  wait(14);
  EXPECT_FALSE(events->CheckFlg(90));
  wait(2);
  EXPECT_TRUE(events->CheckFlg(90));
}

TEST_F(MapEventsTest, TheCameraGlidesAndTurnsGrey) {
  town();
  const Object& camera = Camera::main()->object();
  // The glide takes one second and the flag comes after half of it, so the first position is taken
  // on the way and the second at the goal.
  run("camera_to 22 20 1\n wait 0.5\n flag_on 90");
  stepUntil([&] { return events->CheckFlg(90); });
  const Vec2 halfway = camera.worldPosition();
  wait(1);
  const Vec2 there = camera.worldPosition();
  EXPECT_GT((there - halfway).length(), 0.1f);
  wait(1);
  EXPECT_EQ(camera.worldPosition(), there) << "it stays until it is to follow again";
  // Grey adds a second camera for as long as it lasts; the count has to return to this number once
  // the colours are back.
  const size_t cameras = Camera::all().size();
  run("camera_grey\n talk_at 1 1 22 20 \"Ebb\" \"Grey.\"");
  stepUntil([&] { return waits(); });
  screenshot("talk_grey");
  EXPECT_EQ(Camera::all().size(), cameras + 1);
  reads();
  runAll("camera_coloured\n camera_back 0.2\n wait 0.3\n camera_follow");
  EXPECT_EQ(Camera::all().size(), cameras);
  screenshot("talk_coloured");
}

TEST_F(MapEventsTest, AShipWaitsWhereTheScriptPutsIt) {
  town();
  run("go_to_map_by_ship \"D00_A_干潟\" 10 6");
  // The map's name alone doesn't show that the party can be looked at, so ready() follows before
  // the checks.
  stepUntil([&] { return cache->m_map_name == "D00_A_干潟"; });
  ready();
  EXPECT_EQ(leader(), cell(10, 6));
  EXPECT_EQ(save->User_GetRiderType(), MapScene::eRider::Umi);
  // The place given by the script serves one arrival only; if it stayed fixed, a later change of
  // map could end there too.
  EXPECT_FALSE(ScriptFamilies::Of(*events).map.Map_IsWarpPosFixed());
}

}  // namespace
