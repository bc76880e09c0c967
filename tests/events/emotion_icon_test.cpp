/*
 * Follows the icon's scale while it is shown, turned back halfway and switched off.
 */
#include "characters/emotion_controller.h"
#include "support/game_test.h"

namespace {
struct EmotionIcon : GameTest {
  EmotionIcon() { icon.SetPosition(0.5f, {1, 1}, false); }  // a small owner
  // The initializer runs before the constructor's body, which already uses the reference.
  EmotionController& icon = []() -> EmotionController& {
    Object& object = Object::create("icon");
    object.add<SpriteRenderer>();
    return object.add<EmotionController>();
  }();
  float scale() const { return icon.object().scale().x; }
};

TEST_F(EmotionIcon, PopsUpAndTurnsBackMidway) {
  EXPECT_EQ(scale(), 0);
  icon.RequestShowProc(0.5f);
  EXPECT_TRUE(icon.IsNowShow() && icon.IsDim());
  wait(0.1);
  EXPECT_NEAR(scale(), 1, 0.2f);
  icon.RequestShowProc(1);  // only its strength changes
  EXPECT_FALSE(icon.IsDim());
  // Hiding starts from the size reached, about 1 of 2, so something is left after 0.05 seconds and
  // nothing after 0.15.
  icon.RequestHideProc(false);
  wait(0.05);
  EXPECT_GT(scale(), 0);
  wait(0.1);
  EXPECT_EQ(scale(), 0);

  icon.RequestShowProc(1);
  wait(0.3);
  EXPECT_EQ(scale(), 2) << "as large as over a full-sized owner";
  // Switching the object off hides the icon at once, without the shrinking.
  icon.object().setActive(false);
  EXPECT_FALSE(icon.IsNowShow());
  EXPECT_EQ(scale(), 0);
}
}  // namespace
