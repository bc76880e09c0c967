/*
 * Tests how touches, keys, sticks and pads reach the game, and how vibration goes back to the pad.
 * Input comes from the fixture's helpers, from InputFeed or, in one test, from a virtual SDL
 * device. Many states last a single frame, such as the beginning of a touch or the push of a key,
 * so the place of each step() matters as much as the expectation after it. Pad state is read
 * through static functions, which need a GamePadManager in the scene.
 */
#include <SDL.h>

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
    // Events are single bits, so doubling visits them one after another, and the sum shows an
    // unwanted event as well as a missing one.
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
  // The limits for a click lie between 20 and 30 pixels and between 0.4 and 0.6 seconds. The
  // second case is too slow and the third too far; they end without the click bit.
  for (const Case& c : {Case{20, 0.4, kEnd | eTouch::Click}, {20, 0.6, kEnd}, {30, 0.4, kEnd}}) {
    touch({100, 100});
    EXPECT_EQ(events(), eTouch::Began);
    move({100 + c.way, 100});
    EXPECT_EQ(events(), eTouch::Touch_Move | eTouch::Touch);
    EXPECT_EQ(touches.GetVectorToInitPosition(0), (Vec2{c.way, 0}));
    // The frames of moving and releasing take time too, so the wait is 0.05 s shorter than the
    // case says.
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
  // This touch is short and has not moved, yet being cancelled by the system it must not count as
  // a click.
  InputFeed::touchCancel(0);
  step();
  EXPECT_EQ(events(), kEnd);
}

TEST_F(TouchTest, TouchesOfTheInterfaceAreLeftToIt) {
  layout(R"(<object><Canvas/><object name="button" size="400 400"><Image/></object></object>)");
  step();
  tap(object("button"));
  touch(Screen::size() / 2);
  // The button covers the middle of the screen, so the touch is kept from the game unless the
  // caller passes false.
  EXPECT_EQ(events(), 0);
  EXPECT_EQ(events(false), eTouch::Began);
  step();
  EXPECT_EQ(events(false), eTouch::Touch_Stop | eTouch::Touch);
  move({5, 5});
  EXPECT_EQ(events(), eTouch::Touch_Move | eTouch::Touch) << "it has left the button";
}

TEST_F(TouchTest, AreasCountFromWhereTheTouchIs) {
  // The areas meet at x = 100. The touch began in the left one but ends exactly on the border,
  // which belongs to the right one: an area includes its left edge and not its right.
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
    EXPECT_EQ(GamePadManager::GetPushKey(),
              Pad::PUSH_DOWN() ? GamePadManager::eKey::Down : GamePadManager::eKey::None);
  }
  // The first repeat comes 23 frames after the push and the next ones every 5 frames. The _ONE
  // form reports frame 1 alone, while GetPushKey() follows the repeats.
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
  // Xaxis needs a lean somewhere between 0.25 and 0.35 to count as pressed, while 5thAxis counts
  // from 0.01 on. The measured amount ignores both this limit and the direction: 0.5 to the right
  // also reads as 0.5 for left.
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
  axis("4thAxis", -0.5f);
  step();
  EXPECT_EQ(Pad::GetAxisVertical(Pad::Axis::StickRight), -0.5f);
  EXPECT_EQ(Pad::GetAxisHorizontal(Pad::Axis::StickRight), 0);
  EXPECT_EQ(Pad::GetAxisVertical(4), 0) << "there is no such axis";
}

TEST_F(PadTest, ReadersShareAPress) {
  InputFeed::joystickButton(0, true);
  step();
  EXPECT_TRUE(Pad::PUSH_ANY_ONE());
  EXPECT_EQ(Pad::KeyStateLog(), "Circle/");
  // Taking the push with _CLEAR uses it up for later readers in the same frame; the button still
  // counts as held.
  EXPECT_TRUE(Pad::PUSH_CIRCLE_ONE_CLEAR());
  EXPECT_FALSE(Pad::PUSH_CIRCLE_ONE());
  EXPECT_TRUE(Pad::PRESS_CIRCLE());

  hold("Escape");
  step();
  // Escape stands for Cross and for the back key of Android. The push is over after a frame, but
  // the back key is read as long as it is down.
  EXPECT_TRUE(Pad::PUSH_CROSS_ONE());
  step();
  EXPECT_FALSE(Pad::PUSH_CROSS_ONE());
  EXPECT_TRUE(Pad::GetNowKey_Android_Back());

  // Button 0 is still held, so Square reads as pressed once it is pointed at Circle. A key number
  // out of range leaves that setting as it was.
  Pad::SetConfig(Pad::Key::Square, Pad::Key::Circle);
  EXPECT_TRUE(Pad::GetKey(Pad::Key::Square));
  Pad::SetConfig(Pad::Key::Square, 24);  // no such key
  EXPECT_TRUE(Pad::GetKey(Pad::Key::Square));
  // This is a copy, taken before the reset, so giving it back restores the changed key.
  const Pad::Config list = Pad::GetConfigList();
  Pad::ResetConfig(Pad::Key::Square);
  EXPECT_FALSE(Pad::GetKey(Pad::Key::Square));
  Pad::SetConfigList(list);
  EXPECT_TRUE(Pad::GetKey(Pad::Key::Square));
}

// The engine turns keys into a joystick's buttons and axes; the game must read the same from them.
TEST_F(PadTest, EveryKeyStandsForTheSameOnBothRoads) {
  for (const char* name :
       {"C",     "Backspace", "Escape", "Delete", "V",         "Return",     "Keypad Enter",
        "Space", "Z",         "X",      "Q",      "Left Ctrl", "Right Ctrl", "Left Alt",
        "F1",    "F2",        "F3",     "F4",     "Right Alt", "E",          "1",
        "3",     "W",         "A",      "S",      "D",         "Up",         "Left",
        "Down",  "Right"}) {
    hold(name);
    step();
    // Counts the game keys that this key raises. Without it, a name that neither road knows would
    // pass, as both would agree on false.
    int held = 0;
    for (int key = 0; key < Pad::Key::Max; ++key) {
      EXPECT_EQ(Pad::GetNowKey_Keyborad(key), Pad::PRESS_KEY(key)) << name << " " << key;
      held += Pad::PRESS_KEY(key);
    }
    EXPECT_GT(held, 0) << name;
    letGo(name);
    step(2);
  }
}

TEST_F(PadTest, OnlyRealPadsCountAsHardKeys) {
  // The keyboard is listed as a joystick too, so it is taken away to begin with nothing connected.
  InputFeed::disconnectJoystick(std::string(Input::kKeyboard));
  EXPECT_FALSE(GamePadManager::IsHardKeyEnable());
  // Names add up, since nothing is disconnected in between. The real pad has to come last, or it
  // would make the answer true for the others.
  for (const char* name : {"", "Virtual", "uinput-fpc", "Pad"}) {
    InputFeed::connectJoystick(name);
    EXPECT_EQ(GamePadManager::IsHardKeyEnable(), std::string(name) == "Pad") << name;
  }
  auto& guide = Object::create("guide").add<HardKeyGuide>();
  EXPECT_EQ(guide.object().scale(), Vec2{});
  guide.Show();
  EXPECT_EQ(guide.object().scale(), (Vec2{1, 1}));
}

// A device that the system takes for a real pad.
TEST_F(PadTest, APadIsReadAndVibrates) {
  std::vector<std::pair<int, int>> motors;
  SDL_VirtualJoystickDesc desc{};
  desc.version = SDL_VIRTUAL_JOYSTICK_DESC_VERSION;
  desc.type = SDL_JOYSTICK_TYPE_GAMECONTROLLER;
  desc.naxes = SDL_CONTROLLER_AXIS_MAX;
  desc.nbuttons = SDL_CONTROLLER_BUTTON_MAX;
  desc.name = "Pad";
  desc.userdata = &motors;
  // SDL gives motor strengths in 16 bits; the upper byte is kept, so the log runs from 0 to 255.
  // It lives in this test, so the device must be detached before the test ends.
  desc.Rumble = [](void* log, uint16_t heavy, uint16_t light) {
    static_cast<decltype(motors)*>(log)->push_back({heavy >> 8, light >> 8});
    return 0;
  };
  SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1");  // an unseen window has no focus
  ASSERT_EQ(SDL_InitSubSystem(SDL_INIT_GAMECONTROLLER), 0);
  const int device = SDL_JoystickAttachVirtualEx(&desc);
  ASSERT_GE(device, 0) << SDL_GetError();
  step();
  EXPECT_EQ(Input::joystickNames().back(), "Pad");

  SDL_Joystick* pad = SDL_JoystickFromInstanceID(SDL_JoystickGetDeviceInstanceID(device));
  SDL_JoystickSetVirtualButton(pad, SDL_CONTROLLER_BUTTON_B, 1);
  SDL_JoystickSetVirtualButton(pad, SDL_CONTROLLER_BUTTON_DPAD_UP, 1);
  SDL_JoystickSetVirtualAxis(pad, SDL_CONTROLLER_AXIS_RIGHTX, -16384);
  // 3000 of 32767 is a lean of about 0.09, which has to read as no lean at all: no left stick in
  // the log and an amount of 0.
  SDL_JoystickSetVirtualAxis(pad, SDL_CONTROLLER_AXIS_LEFTX, 3000);  // sticks never rest exactly
  step(2);
  EXPECT_EQ(Pad::KeyStateLog(), "Cross/Up/DpadUp/StickRLeft/");
  EXPECT_EQ(Pad::AXIS_LEFT(), 0);

  Pad::PadSetVibration();
  ASSERT_FALSE(motors.empty());
  EXPECT_EQ(motors.back(), std::pair(178, 153));
  // The motors stop by themselves once the set time is over.
  wait(0.2);
  EXPECT_EQ(motors.back(), std::pair(0, 0));
  Pad::PadSetDefaultVibrationSetting(10, 0, 20);
  Pad::PadSetVibration();
  EXPECT_EQ(motors.back(), std::pair(255, 0));
  // Puts back the strengths that the first vibration showed. They are tenths of full power: 7
  // gives 178.5, cut to 178, and 6 gives 153.
  Pad::PadSetDefaultVibrationSetting(7, 6, 3);

  SDL_JoystickDetachVirtual(device);
  step(2);
  // The button was never released, so the loss of the device itself has to let it go.
  EXPECT_FALSE(Pad::PRESS_KEY(Pad::Key::Cross)) << "it was unplugged";
  EXPECT_EQ(Input::joystickNames().back(), Input::kKeyboard);
  SDL_QuitSubSystem(SDL_INIT_GAMECONTROLLER);
}
}  // namespace
