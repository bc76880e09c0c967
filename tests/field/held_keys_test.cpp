/*
 * Opens each kind of window over the map, closes it with a key that stays down, and checks that
 * the key does nothing more on the map behind it. Escape would ask about the title there, and
 * Backspace would put the riders on foot. That is why both members are mounted before the map is
 * entered, and why isFree is asked before and after each key.
 */
#include "data/constant_name.h"
#include "events/script_runner.h"
#include "field/objects/warp_ui_controller.h"
#include "field/widgets/map_rock_controller.h"
#include "frame/windows/ui_manager.h"
#include "support/menu_test.h"

// Keys that are still held, or pressed once more, when a window over the map has closed.
namespace {
struct HeldKeys : MenuTest {
  HeldKeys() {
    StoryFlags::Current()->ms_EV_EF_ON(ConstantName::FLG_SUPPLY_ENABLE);
    join({1});
    mount(0, 0);
    mount(1, 1);
    enter("T00_A_オルナ", 0);
  }
  // True only when the map has its turn and neither a script nor any of these windows is in the
  // way. A new kind of window has to be added here, or the waits below would end too early.
  static bool isFree() {
    const MapScene& map = *MapScene::Live();
    return map.GetTurnState() == MapScene::TURN_MAIN && !EventManager::Instance()->IsPlaying() &&
           !map.Screens().IsOpen() && !map.Widgets().Rock().IsEnable() &&
           !map.Widgets().WarpList().IsEnable() && !UIManager::Instance()->SysMes_IsEnabled();
  }
  bool bothRide() { return save->Chr_IsRideVarnek(0) && save->Chr_IsRideVarnek(1); }
  // Without a script it opens the menu. The ASSERT leaves only this helper; the test itself goes
  // on.
  void openWindow(const std::string& script) {
    if (script.empty()) return open();
    runScript(*EventManager::Instance(), script);
    wait(1);
    ASSERT_FALSE(isFree());
  }
};

TEST_F(HeldKeys, WhatClosedAWindowDoesNothingOnTheMap) {
  const struct {
    std::string name, script;
    std::vector<const char*> keys;
  } windows[] = {
      {"the menu", "", {"Escape", "Backspace"}},
      {"a shop", "item_shop 2", {"Escape", "Backspace"}},
      {"the terminal", "supply\nsupply_wait", {"Escape", "Backspace"}},
      {"the bounties", "bounties 1\nbounties_wait", {"Escape", "Backspace"}},
      {"the warps", "warp_list", {"Escape", "Backspace"}},
      {"the robot's points", "rock_status", {"Escape", "Backspace"}},
      {"a saved game", "save_screen 0\nsave_wait", {"Escape", "Backspace"}},
      {"a message", "message 1 \"うん。\" | \"Hm.\"\nmessage_wait", {"Escape", "Return"}},
      {"the rating", "review\nreview_wait", {"Escape", "Backspace"}},
  };
  for (const auto& window : windows)
    for (const char* key : window.keys) {
      SCOPED_TRACE(window.name + " by " + key);
      openWindow(window.script);
      // Stays down until the window is gone and 1.5 seconds longer, so a key that repeats or is
      // read late would show.
      hold(key);
      stepUntil(isFree, 3);
      wait(1.5);
      EXPECT_TRUE(isFree()) << message();
      EXPECT_TRUE(bothRide());
      letGo(key);
      wait(0.1);

      // A fresh press must get through: the first Escape opens the title question, the second
      // closes it for the next round.
      press("Escape");
      wait(0.6);
      EXPECT_TRUE(UIManager::Instance()->SysMes_IsEnabled()) << "the map listens again";
      press("Escape");
      stepUntil(isFree, 2);
      wait(0.6);  // the menu button comes back
    }
}

TEST_F(HeldKeys, OnePressTooManyPutsNobodyOnFoot) {
  openWindow("item_shop 2");
  // The first press closes the shop and the rest follow 0.1 seconds apart, so they land while it
  // closes or just after. They must not reach the riders.
  for (int presses = 0; presses < 6; ++presses) {
    press("Backspace");
    wait(0.1);
  }
  ASSERT_TRUE(isFree());
  EXPECT_TRUE(bothRide());
  wait(1);
  // After a quiet second the same key works as usual and both get off.
  press("Backspace");
  wait(0.1);
  EXPECT_FALSE(bothRide());
}
}  // namespace
