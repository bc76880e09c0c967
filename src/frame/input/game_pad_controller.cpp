/*
 * Keeps a state and a holding time for each slot and answers questions about keys from them.
 * KeyStateUpdate reads the devices, the game then asks, and KeyStateProcLast ends the frame by
 * aging the states; skipping it would leave presses and releases standing. keyConfigList leads
 * from the key asked for to the slot that is read, while the state and timer arrays go by slot.
 */
#include "frame/input/game_pad_controller.h"

#include <algorithm>
#include <cstdlib>
#include <initializer_list>
#include <string_view>

#include "engine/device/input.h"

namespace {
using Key = GamePadController::Key;
using eCode = GamePadController::eCode;

// What is read for each key, and the keyboard's keys for it.
struct Binding {
  const char* name;
  int code;
  std::initializer_list<std::string_view> keys;
};
// The rows are found by slot number, so they must stand in the order of Key. Each group of
// directions runs down, right, up, left, which the combined codes rely on.
const Binding kBindings[] = {
    {"Cross", eCode::Btn_1, {"C", "Backspace", "Escape", "Delete"}},
    {"Circle", eCode::Btn_0, {"V", "Return", "Keypad Enter", "Space"}},
    {"Square", eCode::Btn_2, {"Z", "Left Alt", "Right Alt"}},
    {"Triangle", eCode::Btn_3, {"X", "Left Ctrl", "Right Ctrl"}},
    {"L1", eCode::Btn_4, {"Q", "F1"}},
    {"R1", eCode::Btn_5, {"E", "F3"}},
    {"L2", eCode::Axis_7_p, {"1", "F2"}},
    {"R2", eCode::Axis_8_p, {"3", "F4"}},
    {"Down", eCode::Axis_l_d, {"S", "Down"}},
    {"Right", eCode::Axis_l_r, {"D", "Right"}},
    {"Up", eCode::Axis_l_u, {"W", "Up"}},
    {"Left", eCode::Axis_l_l, {"A", "Left"}},
    {"DpadDown", eCode::Axis_6_p, {"S", "Down"}},
    {"DpadRight", eCode::Axis_5_p, {"D", "Right"}},
    {"DpadUp", eCode::Axis_6_m, {"W", "Up"}},
    {"DpadLeft", eCode::Axis_5_m, {"A", "Left"}},
    {"StickLDown", eCode::Axis_y_p, {}},
    {"StickLRight", eCode::Axis_x_p, {}},
    {"StickLUp", eCode::Axis_y_m, {}},
    {"StickLLeft", eCode::Axis_x_m, {}},
    {"StickRDown", eCode::Axis_4_p, {}},
    {"StickRRight", eCode::Axis_3_p, {}},
    {"StickRUp", eCode::Axis_4_m, {}},
    {"StickRLeft", eCode::Axis_3_m, {}},
};
// Catches a missing or surplus row, but not two rows that have changed places.
static_assert(std::size(kBindings) == Key::Max);

// These codes stand for the direction pad and the left stick together and have no axis of their
// own.
bool isCombined(int code) {
  return code >= eCode::Axis_l_d && code <= eCode::Axis_l_l;
}
}  // namespace

const GamePadController::Config GamePadController::defKeyConfigList = [] {
  Config list{};
  for (int i = 0; i < Key::Max; ++i) list[i] = i;
  return list;
}();
// Has to stay below defKeyConfigList: within a source file such objects are set up in order, and
// this one copies the other.
GamePadController::Config GamePadController::keyConfigList = defKeyConfigList;
GamePadController::Config GamePadController::keyStateArray{};

void GamePadController::CreateInitialize() {
  keyConfigList = defKeyConfigList;
  keyStateArray.fill(0);
  keyPressTimerArray.fill(0);
}

// PRESSED and RELEASED last a single frame, and a slot is ready for a new press only when its
// state is back at 0.
void GamePadController::KeyStateProcLast() {
  for (int slot = 0; slot < Key::Max; ++slot) {
    int& state = keyStateArray[slot];
    float& held = keyPressTimerArray[slot];
    if (state & PRESSED) {
      state &= ~PRESSED;
    } else if (state & HELD) {
      // Sets the time back by one interval, so that GetKeyRepeat fires once and then waits. If
      // RENDA_CNT were 0.5 and RENDA_KANKAKU 0.1, it would go back to 0.4.
      if (held >= RENDA_CNT) held = RENDA_CNT - RENDA_KANKAKU;
    } else if (state & RELEASED) {
      state = 0;
      held = 0;
    }
  }
}

void GamePadController::KeyStateUpdate(float delta) {
  for (int slot = 0; slot < Key::Max; ++slot) {
    int& state = keyStateArray[slot];
    float& held = keyPressTimerArray[slot];
    const bool now = GetNowKey(slot);
    // A slot still marked RELEASED takes no new press; KeyStateProcLast has to clear it first.
    if (state == 0) {
      if (!now) continue;
      state = PRESSED | HELD;
      held = delta;
    } else if (state & HELD) {
      if (now) {
        held += delta;
      } else {
        state = (state & ~HELD) | RELEASED;
        held = 0;
      }
    }
  }
}

// True at the press itself and then in the frames where the holding time has reached RENDA_CNT.
bool GamePadController::GetKeyRepeat(int key) {
  return GetKeyDown(key) || (IsKey(key) && keyPressTimerArray[keyConfigList[key]] >= RENDA_CNT);
}

bool GamePadController::GetKeyDownClear(int key) {
  if (!GetKeyDown(key)) return false;
  // Uses up the press for whoever asks later in the frame, including through another key set to
  // the same slot. HELD stays, so repeats still come.
  keyStateArray[keyConfigList[key]] &= ~PRESSED;
  return true;
}

// Looks at the slots directly, so the configuration plays no part.
bool GamePadController::PUSH_ANY_ONE() {
  return std::any_of(keyStateArray.begin(), keyStateArray.end(),
                     [](int state) { return state & PRESSED; });
}

// --- devices

bool GamePadController::GetNowKey(int slot) {
  return GetNowKey_Android(slot) || GetNowKey_GamePad(GetKeyCodeList(slot), slot);
}

bool GamePadController::GetNowKey_Android_Back() {
  return Input::back();
}

bool GamePadController::GetNowKey_GamePad(int code, int key) {
  if (isCombined(code)) {
    const int direction = code - eCode::Axis_l_d;
    // The offset picks the same direction in both groups: 3 gives DpadLeft and StickLLeft. Their
    // own codes aren't combined, so the call back into GetNowKey_GamePad goes no deeper.
    return GetNowKey_GamePad_Mutil(Key::DpadDown + direction, Key::StickLDown + direction);
  }
  // Sticks have to pass a threshold before they count as pressed; for the other axes, a value
  // above 0 in the code's direction is enough.
  const float line = key < Key::StickLDown   ? 0
                     : key < Key::StickRDown ? STICK_L_LINE
                                             : STICK_R_LINE;
  return eCodeExtension::GetNowKey(code, line);
}

bool GamePadController::GetNowKey_GamePad_Mutil(int key_1, int key_2) {
  return GetNowKey_GamePad(GetKeyCodeList(key_1), key_1) ||
         GetNowKey_GamePad(GetKeyCodeList(key_2), key_2);
}

float GamePadController::GetNowAxis(int key) {
  return IsKey(key) ? GetNowAxis_GamPad(GetKeyCodeList(keyConfigList[key])) : 0;
}

float GamePadController::GetNowAxis_GamPad(int code) {
  if (!isCombined(code)) return eCodeExtension::GetAxisValue(code);
  const int direction = code - eCode::Axis_l_d;
  return GetNowAxis_GamePad_Mutil(Key::DpadDown + direction, Key::StickLDown + direction);
}

float GamePadController::GetNowAxis_GamePad_Mutil(int key_1, int key_2) {
  // The stronger of the two devices wins; they aren't added up.
  return std::max(eCodeExtension::GetAxisValue(GetKeyCodeList(key_1)),
                  eCodeExtension::GetAxisValue(GetKeyCodeList(key_2)));
}

int GamePadController::GetKeyCodeList(int slot) {
  return IsKey(slot) ? kBindings[slot].code : -1;
}

bool GamePadController::GetNowKey_Keyborad(int key) {
  return IsKey(key) && std::any_of(kBindings[key].keys.begin(), kBindings[key].keys.end(),
                                   [](std::string_view name) { return Input::key(name); });
}

float GamePadController::GetAxisHorizontal(int axis) {
  // The names are picked by the axis number itself, so they must keep the order of Axis, from L2
  // at 0 to StickRight at 3.
  constexpr const char* kNames[] = {"joystick1_left_trigger", "joystick1_right_trigger", "LeftPadX",
                                    "RightPadX"};
  return axis >= Axis::L2 && axis <= Axis::StickRight ? Input::axis(kNames[axis]) : 0;
}

float GamePadController::GetAxisVertical(int axis) {
  constexpr const char* kNames[] = {"joystick1_left_trigger", "joystick1_right_trigger", "LeftPadY",
                                    "RightPadY"};
  return axis >= Axis::L2 && axis <= Axis::StickRight ? Input::axis(kNames[axis]) : 0;
}

// --- configuration

void GamePadController::SetConfigList(const Config& list) {
  for (int key = 0; key < Key::Max; ++key) SetConfig(key, list[key]);
}

// A number out of range leaves the old setting. Nothing is swapped, so two keys may end up on one
// slot.
void GamePadController::SetConfig(int keyIndex, int setKey) {
  if (IsKey(keyIndex) && IsKey(setKey)) keyConfigList[keyIndex] = setKey;
}

// --- vibration

void GamePadController::PadSetDefaultVibrationSetting(int large, int small, int time) {
  vibrationDefaultLargeMotor = large;
  vibrationDefaultSmallMotor = small;
  vibrationDefaultTime = time;
}

void GamePadController::PadSetVibration() {
  // The default strengths are tenths and the time is in twentieths: 10 gives the full 255, 5 gives
  // 127, and a time of 10 gives 0.5.
  PadSetVibration(vibrationDefaultLargeMotor * 255 / 10, vibrationDefaultSmallMotor * 255 / 10,
                  static_cast<float>(vibrationDefaultTime) / 20);
}

void GamePadController::PadSetVibration(int large, int small, float time) {
  vibrationTimer = time;
  Input::vibrate(static_cast<float>(large) / 255, static_cast<float>(small) / 255, time);
}

void GamePadController::VibrationProc(float delta) {
  // The timer runs down only while it is above 0, so the stop is sent once, when it gets there.
  if (vibrationTimer > 0 && (vibrationTimer -= delta) <= 0) PadSetVibration(0, 0, 0);
}

std::string GamePadController::KeyStateLog() {
  std::string log;
  for (int key = 0; key < Key::Max; ++key)
    if (State(key) != 0 || GetKeyRepeat(key)) log += std::string(kBindings[key].name) + "/";
  return log;
}

namespace eCodeExtension {
namespace {
using eCode = GamePadController::eCode;
// The value of an axis code's axis: codes come in pairs for its two directions.
float axisOf(int code) {
  constexpr const char* kAxes[] = {"Xaxis",   "Yaxis",   "3rdAxis", "4thAxis",
                                   "5thAxis", "6thAxis", "7thAxis", "8thAxis"};
  if (code < eCode::Axis_x_p || code > eCode::Axis_8_m) return 0;
  // Two neighbouring codes share an axis: offsets 0 and 1 from Axis_x_p give Xaxis, 2 and 3 give
  // Yaxis.
  return Input::axis(kAxes[(code - eCode::Axis_x_p) / 2]);
}
}  // namespace

bool GetNowKey(int code, float axis_on) {
  if (code >= eCode::Btn_0 && code <= eCode::Btn_9) return Input::button(code);
  if (code < eCode::Axis_x_p || code > eCode::Axis_8_m) return false;
  // Even codes are the positive direction, so Axis_x_p must stay even. At a threshold of 0.5, a
  // value of -0.6 switches on the odd code alone.
  return code % 2 == 0 ? axisOf(code) > axis_on : axisOf(code) < -axis_on;
}

// Drops the sign, so both codes of an axis give the same strength. Codes that aren't an axis give
// 0.
float GetAxisValue(int code) {
  return std::abs(axisOf(code));
}
}  // namespace eCodeExtension
