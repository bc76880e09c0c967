/*
 * Follows fingers that stay down while a script or a map change takes the input away and gives it
 * back. The tests touch, hold, move and release at chosen moments, then look at the leader's
 * place, the balloon or the script's flag. The rule behind them: a finger belongs to what was
 * there when it came down, so one from the map doesn't read a scene and one from a talk doesn't
 * steer. A map change is the exception, as the finger goes on steering behind it.
 */
#include "characters/talk/hukidashi_controller.h"
#include "characters/talk/hukidashi_manager.h"
#include "core/story_flags.h"
#include "core/util_game.h"
#include "data/constant_name.h"
#include "engine/device/input_feed.h"
#include "events/script_runner.h"
#include "support/field_test.h"

// What a finger that is down already does when the map gets the input back.
namespace {
using eMove = SaveDataManager::eSys_Move;
using eTouch = SaveDataManager::eSys_Touch;

struct Fingers : FieldTest {
  Fingers() {
    EventManager::Instance()->ms_EV_EF_OFF(ConstantName::FLG_OPENING);
    // Keeps encounters from breaking into the walks.
    EventManager::Instance()->ms_EV_EF_ON(ConstantName::FLG_ENCNT_DISABLE);
  }
  void steerBy(int move, int touch_type) {
    save->Sys_SetMoveType(move);
    save->Sys_SetTouchType(touch_type);
  }
  // Brings the followers along and lets everybody settle, so that later movement comes from the
  // finger alone.
  void stand(int x, int y) {
    characters->Player_SetPosition(x, y);
    characters->Player_PartyFollowInitialize();
    wait(0.6);
  }
  // Under the middle of the screen, so a finger here sends the leader down.
  const Vec2 below = Screen::size() * Vec2{0.5f, 0.3f};
};

TEST_F(Fingers, WhatBeganInATalkEndsThere) {
  enter("T00_A_オルナ", 0);
  listen();
  for (const auto& [move_type, touch_type] : {std::pair{+eMove::Pad, +eTouch::Click},
                                              {+eMove::Touch, +eTouch::Click},
                                              {+eMove::Touch, +eTouch::Hold}}) {
    SCOPED_TRACE(testing::Message() << move_type << " " << touch_type);
    steerBy(move_type, touch_type);
    stand(30, 18);
    // It is down on the map when somebody begins to talk.
    touch(below);
    step(2);
    // Taken before the talk. All that the two fingers do until the check must leave him within 0.1
    // of it.
    const Vec2 place = leader();
    runScript(*EventManager::Instance(), "talk_leader 0 1 \"潮\" | \"Ebb\" \"うん。\" | \"Hm.\"");
    wait(0.5);
    release();
    wait(0.5);
    press("Return");
    // The next one comes while the balloon goes.
    touch(below);
    stepUntil([] { return !HukidashiManager::Instance()->IsRegistered(); }, 2);
    wait(0.2);
    // This finger came down while the balloon was still going, so even moving it on the free map
    // must not steer.
    move(below + Vec2{60, 0});
    wait(0.2);
    release();
    wait(0.6);
    EXPECT_LT((leader() - place).length(), 0.1f);

    // A new finger, put down on the free map. Its way down the screen has to move him again.
    touch(below + Vec2{0, 120});
    step(2);
    move(below);
    wait(0.3);
    release();
    wait(0.5);
    EXPECT_GT((leader() - place).length(), 0.2f) << "the next one steers again";
  }
}

// Whoever walks into a scene doesn't read it away; whoever holds a finger for it reads all of it.
TEST_F(Fingers, ReadOnlyWhatWasThereWhenTheyCameDown) {
  enter("T00_A_オルナ", 0);
  listen();
  steerBy(eMove::Pad, eTouch::Click);
  EventManager& events = *EventManager::Instance();
  HukidashiManager& balloons = *HukidashiManager::Instance();
  auto scene = [&] {
    // The flag marks the end of the scene and is still set from the round before.
    events.ms_EV_EF_OFF(20);
    runScript(events, R"(
      control_off
      talk_leader 0 1 "A" "1%w%c2"
      wait 1
      talk_leader 0 1 "A" "3"
      control_on
      flag_on 20)");
  };
  auto waits = [&] { return balloons.CheckNowWaiting(); };
  auto said = [&] { return component<HukidashiController>().GetMessage()->text(); };

  touch(below);
  scene();
  stepUntil(waits, 0.45);
  release();  // as soon as a tap
  wait(0.3);
  tap(below);
  wait(0.3);
  // Had the release counted as a tap, it would have turned the first page, and the tap after it
  // would have closed the talk.
  EXPECT_TRUE(waits()) << "on the second page";
  tap(below);
  stepUntil([&] { return !balloons.IsRegistered(); }, 2);
  // Comes down during the script's pause of one second, thus within the scene. Held, it reads the
  // next talk to its end without another tap.
  touch(below);  // between two talks
  stepUntil([&] { return events.CheckFlg(20); }, 4);
  release();
  wait(0.6);

  touch(below);
  step(2);
  scene();
  wait(3);
  EXPECT_TRUE(waits()) << "however long it is held";
  // A copy of the first page's text, to tell later whether the page has turned.
  const std::string first = said();
  // Uses finger 1 while the first one stays down.
  auto tapWithOther = [&] {
    InputFeed::touchDown(1, {600, 200});
    wait(0.2);
    InputFeed::touchUp(1, {600, 200});
    wait(0.5);
  };
  tapWithOther();
  EXPECT_NE(said(), first) << "the other thumb reads on";
  EXPECT_TRUE(waits());
  release();
  // Put down afresh within the scene, so holding it is enough for the second page and the last
  // talk.
  touch(below);
  stepUntil([&] { return events.CheckFlg(20); }, 6);
  release();

  wait(0.6);
  touch(below);
  step(2);
  events.ms_EV_EF_OFF(20);
  runScript(events, R"(
    message 1 "A"
    message_wait
    caption 1 "B" 0 0.3 1 0.1
    caption_wait
    flag_on 20)");
  // The held finger leaves both the message and the caption standing for 1.5 seconds. Each tap of
  // the other one ends one of them.
  for (int i = 0; i < 2; ++i) {
    wait(1.5);
    EXPECT_FALSE(events.CheckFlg(20));
    tapWithOther();
  }
  EXPECT_TRUE(events.CheckFlg(20)) << "boxes and captions go on, too";
  release();
}

// Out of the kiln into town, and on.
TEST_F(Fingers, GoOnBehindAMapChange) {
  for (const int move_type : {+eMove::Pad, +eMove::Touch}) {
    SCOPED_TRACE(move_type);
    steerBy(move_type, eTouch::Hold);
    enter("T00_B_大窯", 0);
    listen();
    // Copied, since the cache's name changes with the map.
    const std::string inside = cache->m_map_name;
    touch(Screen::size() * Vec2{0.5f, 0.3f});
    step(2);
    move(Screen::size() * Vec2{0.5f, 0.05f});
    stepUntil([&] { return cache->m_map_name != inside; }, 10);
    ready();
    const Vec2 arrived = leader();
    // No move is sent after the change, so all of this way comes from the finger that is still
    // down.
    wait(1);
    EXPECT_LT(leader().y, arrived.y - 0.3f) << "though it held still";
    release();
    wait(0.3);
    const Vec2 there = leader();
    wait(0.5);
    // Without the finger he stands still, and he hasn't walked back in.
    EXPECT_EQ(leader(), there);
    EXPECT_NE(cache->m_map_name, inside);
  }
}
}  // namespace
