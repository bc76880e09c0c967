#include "engine/device/input_feed.h"
#include "engine/ui/canvas.h"
#include "frame/input/game_pad_controller.h"
#include "frame/input/game_pad_manager.h"
#include "frame/input/touch_manager.h"
#include "support/game_test.h"

namespace {
using Pad = GamePadController;

struct TouchTest : GameTest {
  TouchManager& touches = Object::create("managers").add<TouchManager>();
  // The events of this frame, by their bits.
  int events(bool ui_touch_cancel = true) {
    int bits = 0;
    for (int e = eTouch::Began; e <= eTouch::Release; e *= 2)
      if (touches.CheckTouch(e, ui_touch_cancel)) bits |= e;
    return bits;
  }
};

TEST_F(TouchTest, AClickIsShortAndStaysInPlace) {
  constexpr int kEnd = eTouch::Ended | eTouch::Cancel | eTouch::Release;
  struct Case {
    float way;
    double seconds;
    int end;
  };
  for (const Case& c : {Case{20, 0.4, kEnd | eTouch::Click}, {20, 0.6, kEnd}, {30, 0.4, kEnd}}) {
    touch({100, 100});
    EXPECT_EQ(events(), eTouch::Began);
    move({100 + c.way, 100});
    EXPECT_EQ(events(), eTouch::Touch_Move | eTouch::Touch);
    EXPECT_EQ(touches.GetVectorToInitPosition(0), (Vec2{c.way, 0}));
    wait(c.seconds - 0.05);
    EXPECT_EQ(events(), eTouch::Touch_Stop | eTouch::Touch);
    release();
    EXPECT_EQ(events(), c.end) << c.way << " pixels, " << c.seconds << " s";
    step();
    EXPECT_EQ(events(), 0);
    EXPECT_FALSE(touches.CheckTouchIDActive(0));
  }
  touch({100, 100});
  step(2);
  InputFeed::touchCancel(0);
  step();
  EXPECT_EQ(events(), kEnd);
}

TEST_F(TouchTest, TouchesOfTheInterfaceAreLeftToIt) {
  layout(R"(<object><Canvas/><object name="button" size="400 400"><Image/></object></object>)");
  step();
  tap(object("button"));
  touch(Screen::size() / 2);
  EXPECT_EQ(events(), 0);
  EXPECT_EQ(events(false), eTouch::Began);
  step();
  EXPECT_EQ(events(false), eTouch::Touch_Stop | eTouch::Touch);
  move({5, 5});
  EXPECT_EQ(events(), eTouch::Touch_Move | eTouch::Touch) << "it has left the button";
}

TEST_F(TouchTest, AreasCountFromWhereTheTouchIs) {
  const Rect left{0, 0, 100, 100}, right{100, 0, 100, 100};
  touch({50, 50});
  EXPECT_TRUE(touches.CheckTouch(eTouch::Began, left, true));
  move({100, 50});
  step(2);
  release();
  EXPECT_FALSE(touches.CheckTouch(eTouch::Release, left, true));
  EXPECT_TRUE(touches.CheckTouch(eTouch::Release, right, true));
  EXPECT_FALSE(touches.CheckTouch(eTouch::Release, 1, true)) << "there is no such finger";
}

struct PadTest : GameTest {
  PadTest() { Object::create("managers").add<GamePadManager>(); }
};

TEST_F(PadTest, AHeldKeyRepeats) {
  std::vector<int> frames;
  hold("Down");
  for (int frame = 1; frame <= 35; ++frame) {
    step();
    EXPECT_EQ(Pad::PUSH_DOWN_ONE(), frame == 1);
    EXPECT_TRUE(Pad::PRESS_DOWN());
    if (Pad::PUSH_DOWN()) frames.push_back(frame);
  }
  EXPECT_EQ(frames, (std::vector{1, 24, 29, 34}));
  letGo("Down");
  step();
  EXPECT_FALSE(Pad::PRESS_DOWN());
  EXPECT_TRUE(Pad::GetKeyUp(Pad::Key::Down));
  step();
  EXPECT_FALSE(Pad::GetKeyUp(Pad::Key::Down));
}

TEST_F(PadTest, SticksHaveToLeanAndTheirWayIsMeasured) {
  struct Case {
    const char* axis;
    float value;
    bool left;
  };
  for (const Case& c : {Case{"Xaxis", -0.25f, false},
                        {"Xaxis", -0.35f, true},
                        {"5thAxis", -0.01f, true},
                        {"5thAxis", 0.5f, false}}) {
    axis(c.axis, c.value);
    step();
    EXPECT_EQ(Pad::PRESS_LEFT(), c.left) << c.axis << " " << c.value;
    EXPECT_FLOAT_EQ(Pad::AXIS_LEFT(), std::abs(c.value));
    EXPECT_EQ(Pad::AXIS_LEFT(), Pad::AXIS_RIGHT());
    axis(c.axis, 0);
    step(2);
  }
}

TEST_F(PadTest, ReadersShareAPress) {
  InputFeed::joystickButton(0, true);
  step();
  EXPECT_TRUE(Pad::PUSH_ANY_ONE());
  EXPECT_TRUE(Pad::PUSH_CIRCLE_ONE_CLEAR());
  EXPECT_FALSE(Pad::PUSH_CIRCLE_ONE());
  EXPECT_TRUE(Pad::PRESS_CIRCLE());

  hold("Escape");
  step();
  EXPECT_TRUE(Pad::PUSH_CROSS_ONE());
  step();
  EXPECT_FALSE(Pad::PUSH_CROSS_ONE());
  EXPECT_TRUE(Pad::GetNowKey_Android_Back());

  Pad::SetConfig(Pad::Key::Square, Pad::Key::Circle);
  EXPECT_TRUE(Pad::GetKey(Pad::Key::Square));
  Pad::SetConfig(Pad::Key::Square, 24);  // no such key
  EXPECT_TRUE(Pad::GetKey(Pad::Key::Square));
}
}  // namespace
