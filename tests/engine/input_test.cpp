/*
 * Puts raw touches, keys and text into InputFeed and checks what Input reports once beginFrame has
 * turned them into a frame. Events wait in the feed between frames, so a test can queue several at
 * once and then read the outcome frame by frame. The feed's state outlives a single test, which is
 * why the fixture resets it in its destructor.
 */
#include "engine/device/input.h"

#include <gtest/gtest.h>

#include "engine/device/input_feed.h"

namespace {
using Input::Phase;

struct InputTest : testing::Test {
  ~InputTest() override { InputFeed::reset(); }

  // What finger 0 reports over the next frames, as "Began 10, Ended 10".
  std::string frames(int count) {
    // Indexed by the numeric value of the phase, so the order has to match the enumerators of
    // Input::Phase.
    static constexpr const char* kNames[] = {"Began", "Moved", "Still", "Ended", "Cancelled"};
    std::string all;
    for (int i = 0; i < count; ++i) {
      InputFeed::beginFrame();
      if (i > 0) all += ", ";
      for (const Input::Touch& t : Input::touches())
        all += std::string(kNames[static_cast<int>(t.phase)]) + " " +
               std::to_string(static_cast<int>(t.position.x));
    }
    return all;
  }
};

TEST_F(InputTest, TapsWithinOneFrameLoseNothing) {
  InputFeed::touchDown(0, {10, 0});
  InputFeed::touchUp(0, {10, 0});
  InputFeed::touchDown(0, {50, 0});
  InputFeed::touchMove(0, {60, 0});
  InputFeed::touchMove(0, {70, 0});
  InputFeed::touchUp(0, {80, 0});
  // The moves to 60 and 70 share a frame and the later one counts. Lifting at 80, a new place,
  // reports the move first and the end one frame later. The seventh frame has no touch, hence the
  // trailing comma.
  EXPECT_EQ(frames(7), "Began 10, Ended 10, Began 50, Moved 70, Moved 80, Ended 80, ");
}

TEST_F(InputTest, AHeldFingerReportsEveryFrame) {
  InputFeed::touchDown(0, {10, 0});
  EXPECT_EQ(frames(3), "Began 10, Still 10, Still 10");
  InputFeed::touchMove(0, {10, 0});
  EXPECT_EQ(frames(1), "Still 10");
  InputFeed::touchMove(0, {20, 0});
  InputFeed::touchCancel(0);
  // The cancel has already ended the touch at 20, so this move must not show up.
  InputFeed::touchMove(0, {30, 0});
  EXPECT_EQ(frames(3), "Moved 20, Cancelled 20, ");
}

TEST_F(InputTest, TheKeyboardIsAJoystick) {
  EXPECT_EQ(Input::joystickNames(), std::vector<std::string>{"Keyboard"});
  InputFeed::key("Space", true);
  InputFeed::key("Space", false);  // shorter than a frame
  InputFeed::key("W", true);
  InputFeed::key("F2", true);
  InputFeed::beginFrame();
  EXPECT_TRUE(Input::button(0));
  EXPECT_EQ(Input::axis("6thAxis"), -1);
  EXPECT_EQ(Input::axis("7thAxis"), 1);
  EXPECT_EQ(Input::axis("Yaxis"), 0);

  InputFeed::key("S", true);  // against W
  InputFeed::beginFrame();
  EXPECT_FALSE(Input::button(0));
  EXPECT_EQ(Input::axis("6thAxis"), 0);
}

TEST_F(InputTest, KeysOfATextReachNobodyElse) {
  Input::setTyping(true);
  InputFeed::key("V", true);
  InputFeed::type("v");
  InputFeed::type("あ");
  // Three deletions meet two characters: あ goes as a whole despite its several bytes, then v, and
  // the third is left over as deletes == 1.
  InputFeed::key("Backspace", true);
  InputFeed::key("Backspace", true);
  InputFeed::key("Backspace", true);
  InputFeed::key("Return", true);
  InputFeed::beginFrame();
  EXPECT_EQ(Input::typing().text, "");
  EXPECT_EQ(Input::typing().deletes, 1);
  EXPECT_TRUE(Input::typing().done);
  EXPECT_FALSE(Input::button(0));

  Input::setTyping(false);
  InputFeed::beginFrame();
  EXPECT_FALSE(Input::button(0)) << "the Return that ended the text is still held";
  InputFeed::key("Return", false);
  InputFeed::key("V", false);
  InputFeed::beginFrame();
  InputFeed::key("Return", true);
  InputFeed::beginFrame();
  EXPECT_TRUE(Input::button(0));
}
}  // namespace
