#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/math.h"

// Touches, joysticks and keys of the current frame. The left mouse button is a finger too.
namespace Input {
enum class Phase { Began, Moved, Still, Ended, Cancelled };

// Every phase has a frame of its own, so that a quick tap is never lost.
struct Touch {
  int finger = 0;  // counted from 0 among those that touch
  Phase phase = Phase::Began;
  Vec2 position;  // pixels of the window, y upwards
};
const std::vector<Touch>& touches();

// Joystick buttons 0 to 9 and the axes "Xaxis", "Yaxis", "3rdAxis" to "8thAxis", of all joysticks
// together; exactly 0 at rest. "Yaxis", "4thAxis" and "6thAxis" grow downwards. The sticks are the
// axes 1 to 4, the direction pad 5 and 6, the triggers 7 and 8.
bool button(int number);
float axis(std::string_view name);
// Connected joysticks. The keyboard is one of them, under the name kKeyboard, and silent while a
// text is being edited.
const std::vector<std::string>& joystickNames();
inline constexpr std::string_view kKeyboard = "Keyboard";

// Shakes the joysticks that can do so, that long or until the next call. The strengths of the heavy
// motor and of the light one go from 0 to 1.
void vibrate(float heavy, float light, float seconds);

bool key(std::string_view name);  // held, by its printed name: "A", "Left", "F5"
bool back();                      // the phone's back key, or Escape

// What was typed into the text being edited since the last frame.
struct Typing {
  int deletes = 0;        // characters taken away from the end, before the new ones
  std::string text;       // finished characters
  std::string composing;  // those of the input method
  bool done = false;
};
const Typing& typing();
// While it is on, keys reach nobody else. `where` is the text's place in the window, for the input
// method's list of choices.
void setTyping(bool on, Rect where = {});

// How far the mouse wheel was turned, upwards, and where.
struct Wheel {
  float notches = 0;
  Vec2 position;
};
const Wheel& wheel();
}  // namespace Input
