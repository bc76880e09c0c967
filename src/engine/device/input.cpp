/*
 * Gathers device events between frames and turns them into a picture that holds still while a
 * frame reads it. The InputFeed functions write into one shared state; beginFrame() moves touches,
 * switches, typed text and the wheel into the current frame, and the Input queries read them
 * there. It has to run once a frame, or presses and text keep waiting. Joystick axes and names
 * skip this step and change at once.
 */
#include "engine/device/input.h"

#include <array>
#include <deque>
#include <utility>

#include "engine/device/input_feed.h"
#include "engine/device/window.h"
#include "engine/device/window_input.h"

namespace {
using Input::Phase;
using Input::Touch;

// One finger's events that wait for their frame.
struct Finger {
  std::deque<Touch> waiting;
  bool down = false;     // after all that waits
  bool touches = false;  // in the current frame
  Vec2 position;
};

// Held as long as it is down, and for one frame when it was only tapped.
struct Switch {
  bool down = false, tapped = false, held = false;

  // Only the change from up to down counts as a tap; a repeated down event doesn't. The tap is
  // kept until beginFrame(), so a release that comes earlier can't hide it.
  void set(bool on) {
    tapped |= on && !down;
    down = on;
  }
  void beginFrame() {
    held = down || tapped;
    tapped = false;
  }
};

struct Key : Switch {
  std::string name;
  bool muted = false;  // was down while a text was edited; counts again once it was released
};

constexpr std::array<std::string_view, 8> kAxes = {"Xaxis",   "Yaxis",   "3rdAxis", "4thAxis",
                                                   "5thAxis", "6thAxis", "7thAxis", "8thAxis"};
// The same axes by what they are for.
constexpr std::array<std::string_view, 8> kAxisUses = {"LeftPadX",
                                                       "LeftPadY",
                                                       "RightPadX",
                                                       "RightPadY",
                                                       "DirectionKeyX",
                                                       "DirectionKeyY",
                                                       "joystick1_left_trigger",
                                                       "joystick1_right_trigger"};

// Both names of an axis share one index, so "Xaxis" and "LeftPadX" give 0; an unknown name gives
// -1.
int axisNumber(std::string_view name) {
  for (int i = 0; i < 8; ++i)
    if (name == kAxes[i] || name == kAxisUses[i]) return i;
  return -1;
}

// The keyboard as a joystick: a key stands for a button, or for one end of an axis.
struct Binding {
  std::string_view key;
  int button;
  // A binding drives either a button or an axis; -1 marks the one it doesn't use.
  int axis = -1;
  float value = 1;
};
// Axis numbers index the two name tables above: {"A", -1, 4, -1} pushes axis 4, "DirectionKeyX",
// to -1.
constexpr Binding kBindings[] = {{"V", 0},
                                 {"Return", 0},
                                 {"Keypad Enter", 0},
                                 {"Space", 0},
                                 {"C", 1},
                                 {"Backspace", 1},
                                 {"Escape", 1},
                                 {"Delete", 1},
                                 {"Z", 2},
                                 {"Left Alt", 2},
                                 {"Right Alt", 2},
                                 {"X", 3},
                                 {"Left Ctrl", 3},
                                 {"Right Ctrl", 3},
                                 {"Q", 4},
                                 {"F1", 4},
                                 {"E", 5},
                                 {"F3", 5},
                                 {"1", -1, 6},
                                 {"F2", -1, 6},
                                 {"3", -1, 7},
                                 {"F4", -1, 7},
                                 {"D", -1, 4},
                                 {"Right", -1, 4},
                                 {"A", -1, 4, -1},
                                 {"Left", -1, 4, -1},
                                 {"S", -1, 5},
                                 {"Down", -1, 5},
                                 {"W", -1, 5, -1},
                                 {"Up", -1, 5, -1}};

struct State {
  // Indexed by finger number. It grows to the highest number seen, and lifted fingers keep their
  // entries for the next touch.
  std::vector<Finger> fingers;
  std::vector<Touch> touches;
  std::vector<Key> keys;
  std::array<Switch, 10> buttons;
  std::array<float, 8> axes{};
  std::array<bool, 10> keyButtons{};
  std::array<float, 8> keyAxes{};
  std::vector<std::string> joysticks{std::string(Input::kKeyboard)};
  bool typing = false;
  // The first of each pair is what the current frame reads, the second gathers events for the next
  // one.
  Input::Typing typed, typedNext;
  Input::Wheel wheel, wheelNext;
};
// Shared by the feed and the queries without a lock, so both belong on the same thread.
State state;

void queue(int finger, Phase phase, Vec2 position) {
  if (finger < 0) return;
  if (state.fingers.size() <= static_cast<size_t>(finger)) state.fingers.resize(finger + 1);
  Finger& f = state.fingers[finger];
  // Began needs a finger that is up, the other phases one that is down. What doesn't fit is
  // dropped, so the queue keeps its order: a beginning, moves, then one end.
  if (f.down == (phase == Phase::Began)) return;  // begun twice, or never
  f.down = phase == Phase::Began || phase == Phase::Moved;
  auto& waiting = f.waiting;
  // Moves that follow each other collapse into the last: x at 10, 12 and 15 leaves only 15. A
  // waiting Began is kept, so the beginning isn't lost.
  if (phase == Phase::Moved && !waiting.empty() && waiting.back().phase == Phase::Moved)
    waiting.pop_back();
  waiting.push_back({finger, phase, position});
}

// Takes at most one event a frame. A tap that began and ended between two frames therefore shows
// as Began in one frame and Ended in the next.
void advance(Finger& f, int finger) {
  // What a resting finger reports when nothing waits; one that is up returns below without a
  // touch.
  Touch now{finger, Phase::Still, f.position};
  if (!f.waiting.empty()) {
    now = f.waiting.front();
    if (now.phase == Phase::Cancelled) now.position = f.position;
    // An end at a new place is split in two. A finger at x 10 that lifts at 14 first reports Moved
    // to 14 while the event stays queued; in the next frame the positions agree and Ended follows.
    if (now.phase == Phase::Ended && now.position != f.position) {
      now.phase = Phase::Moved;
    } else {
      f.waiting.pop_front();
    }
    if (now.phase == Phase::Moved && now.position == f.position) now.phase = Phase::Still;
  } else if (!f.touches) {
    return;
  }
  f.position = now.position;
  f.touches = now.phase != Phase::Ended && now.phase != Phase::Cancelled;
  state.touches.push_back(now);
}

// Removes a whole UTF-8 character: first the continuation bytes, which look like 10xxxxxx, then
// the byte that leads them.
void removeLastCharacter(std::string& text) {
  while (!text.empty() && (text.back() & 0xc0) == 0x80) text.pop_back();
  if (!text.empty()) text.pop_back();
}

void edit(const std::string& key) {
  auto& typed = state.typedNext;
  if (!typed.composing.empty()) return;  // the input method takes the keys
  if (key == "Backspace") {
    if (typed.text.empty()) {
      // No text of this frame is left to shorten, so the deletion is counted for the reader of
      // typing(). Typing "a" and then Backspace twice gives empty text and one delete.
      ++typed.deletes;
    } else {
      removeLastCharacter(typed.text);
    }
  }
  typed.done |= key == "Return" || key == "Keypad Enter" || key == "Escape";
}

// Rebuilds the keyboard's share from the held flags, so it must run after beginFrame() has settled
// them. Values add up: A with D gives 0, and D with Right gives 2, which axis() clamps to 1.
void bindKeys() {
  state.keyButtons.fill(false);
  state.keyAxes.fill(0);
  for (const Key& k : state.keys) {
    if (!k.held) continue;
    for (const Binding& b : kBindings) {
      if (b.key != k.name) continue;
      if (b.button >= 0) state.keyButtons[b.button] = true;
      if (b.axis >= 0) state.keyAxes[b.axis] += b.value;
    }
  }
}
}  // namespace

const std::vector<Touch>& Input::touches() {
  return state.touches;
}

bool Input::button(int number) {
  // The range check comes first because both arrays have just 10 entries.
  return number >= 0 && number < 10 && (state.buttons[number].held || state.keyButtons[number]);
}

float Input::axis(std::string_view name) {
  int number = axisNumber(name);
  if (number < 0) return 0;
  float keys = std::clamp(state.keyAxes[number], -1.0f, 1.0f);
  // Keys win over the stick, but opposite keys that cancel out let the stick's value through.
  return keys != 0 ? keys : state.axes[number];
}

const std::vector<std::string>& Input::joystickNames() {
  return state.joysticks;
}

void Input::vibrate(float heavy, float light, float seconds) {
  WindowInput::vibrate(heavy, light, seconds);
}

bool Input::key(std::string_view name) {
  // A key enters the list with its first event; until then it counts as not held.
  for (const Key& k : state.keys)
    if (k.name == name) return k.held;
  return false;
}

bool Input::back() {
  return key("Escape");
}

const Input::Typing& Input::typing() {
  return state.typed;
}

void Input::setTyping(bool on, Rect where) {
  // Text is dropped only when typing is switched on or off. A repeated call with the same mode,
  // say with another rectangle, keeps what was typed.
  if (on != state.typing) state.typed = state.typedNext = {};
  state.typing = on;
  Window::setTextInput(on, where);
}

const Input::Wheel& Input::wheel() {
  return state.wheel;
}

void InputFeed::touchDown(int finger, Vec2 position) {
  queue(finger, Phase::Began, position);
}
void InputFeed::touchMove(int finger, Vec2 position) {
  queue(finger, Phase::Moved, position);
}
void InputFeed::touchUp(int finger, Vec2 position) {
  queue(finger, Phase::Ended, position);
}
void InputFeed::touchCancel(int finger) {
  queue(finger, Phase::Cancelled, {});  // where it was last
}

void InputFeed::wheel(float notches, Vec2 position) {
  // Notches add up between frames, while the position is that of the last event: 1 and then 2 give
  // 3 at the second place.
  state.wheelNext = {state.wheelNext.notches + notches, position};
}

void InputFeed::key(const std::string& name, bool down) {
  auto known = std::find_if(state.keys.begin(), state.keys.end(),
                            [&](const Key& k) { return k.name == name; });
  if (known == state.keys.end()) {
    // Growing the vector can move its elements, so the search result is replaced by the iterator
    // that emplace returns.
    known = state.keys.emplace(known);
    known->name = name;
  }
  known->set(down);
  // A repeated down event edits again although set() sees no new press, so repeats of Backspace go
  // on deleting.
  if (state.typing && down) edit(name);
}

void InputFeed::type(const std::string& text) {
  if (!state.typing) return;
  state.typedNext.text += text;
  // Finished text takes the place of the composition, which would otherwise keep edit() from
  // handling keys.
  state.typedNext.composing.clear();
}
void InputFeed::compose(const std::string& text) {
  if (state.typing) state.typedNext.composing = text;
}

void InputFeed::connectJoystick(const std::string& name) {
  state.joysticks.push_back(name);
}
void InputFeed::disconnectJoystick(const std::string& name) {
  // Removes one entry only, so of two joysticks with the same name the other stays listed.
  auto known = std::find(state.joysticks.begin(), state.joysticks.end(), name);
  if (known != state.joysticks.end()) state.joysticks.erase(known);
}

void InputFeed::joystickButton(int button, bool down) {
  if (button >= 0 && button < 10) state.buttons[button].set(down);
}
void InputFeed::joystickAxis(std::string_view axis, float value) {
  if (int number = axisNumber(axis); number >= 0) state.axes[number] = value;
}

void InputFeed::beginFrame() {
  state.touches.clear();
  for (size_t i = 0; i < state.fingers.size(); ++i) advance(state.fingers[i], static_cast<int>(i));

  for (Switch& b : state.buttons) b.beginFrame();
  for (Key& k : state.keys) {
    k.beginFrame();
    // At this point held still means the plain key state. A key that is down while typing becomes
    // muted and stays so after typing ends, until a frame finds it released. The Return that
    // finishes a text thus doesn't press button 0 as well.
    k.muted = k.held && (k.muted || state.typing);
    k.held &= !k.muted;
  }
  bindKeys();

  state.typed = state.typedNext;
  state.typedNext = {};
  // A composition lasts until it is changed or finished, so it is carried over, whereas text,
  // deletes and done start afresh each frame.
  state.typedNext.composing = state.typed.composing;
  state.wheel = std::exchange(state.wheelNext, {});
}

void InputFeed::reset() {
  // Also ends typing mode and brings the joystick list back to the keyboard alone.
  state = {};
}
