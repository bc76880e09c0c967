/*
 * Checks the screen cover, whose range runs from 0 for open to 1 for covered, and the actions that
 * run when a fade ends. Each test starts fades, lets time pass, and compares the range with the
 * letters that the end actions left behind.
 */
#include "core/scene_names.h"
#include "core/settings_asset_list.h"
#include "frame/scenes/fade_manager.h"
#include "game.h"
#include "support/game_test.h"

namespace {
struct FadeTest : GameTest {
  FadeTest() {
    registerGame();
    Object& settings = Object::create("settings");
    settings.tag = TagName::SettingsAssetList;
    // The settings are tagged and loaded before the fade manager is added, and one frame runs
    // before a test begins.
    settings.add<SettingsAssetList>().RequestLoad();
    fade = &Object::create("managers").add<FadeManager>();
    step();
  }
  float range() { return World::all<FadeSettingInterface>(true).at(0)->Range(); }
  Action note(char name) {
    return [this, name] { ran += name; };
  }
  FadeManager* fade;
  std::string ran;
};

TEST_F(FadeTest, AnInstantFadeIsOverWithinTheCall) {
  fade->FadeOut(0, note('a'));
  EXPECT_EQ(ran, "a");
  EXPECT_FALSE(fade->IsFading());
  EXPECT_EQ(range(), 1);
  fade->FadeIn(0);
  EXPECT_EQ(range(), 0);
}

TEST_F(FadeTest, ASecondRequestJoinsTheRunningFade) {
  fade->FadeOut(1, note('a'));
  // The shorter time is ignored, but the action is kept and runs after the first.
  fade->FadeOut(0.1f, note('b'));
  wait(0.5);
  EXPECT_EQ(ran, "");
  EXPECT_NEAR(range(), 0.5, 0.05);
  wait(0.6);
  EXPECT_EQ(ran, "ab");
  EXPECT_EQ(range(), 1);
}

TEST_F(FadeTest, TheOtherWayGoesOnFromWhereTheCoverIs) {
  fade->FadeOut(1, note('a'));
  wait(0.5);
  fade->FadeIn(1);
  // The new curve starts at 1 and has only reached 0.8, so the cover stays at 0.5.
  wait(0.2);
  EXPECT_NEAR(range(), 0.5, 0.05) << "it waits until the curve has come down";
  wait(0.9);
  EXPECT_EQ(range(), 0);
  EXPECT_EQ(ran, "") << "whoever waited for the cover is not told";
}

TEST_F(FadeTest, EndActionsMayFadeAgain) {
  // The screen is already covered, so the inner fade needs none of its second.
  fade->FadeOut(0.1f, [&] { fade->FadeOut(1, note('b')); });
  wait(0.2);
  EXPECT_EQ(ran, "b") << "more of the same is over at once";
  EXPECT_FALSE(fade->IsFading());

  fade->FadeIn(0);
  fade->FadeOut(0.1f, [&] { fade->FadeIn(0); });
  wait(0.2);
  EXPECT_EQ(range(), 0) << "the screen must not stay covered";

  fade->FadeOut(0, [&] { fade->FadeIn(1, note('c')); });
  EXPECT_EQ(range(), 1);
  EXPECT_EQ(ran, "b");
  wait(1.1);
  EXPECT_EQ(ran, "bc");
  EXPECT_EQ(range(), 0);
}
}  // namespace
