#pragma once
#include <array>
#include <string>

// The hard keys of the game: a pad's, a keyboard's, and the phone's back key. Circle confirms,
// Cross cancels.
class GamePadController {
 public:
  struct Key {
    enum Value : int {
      Cross,
      Circle,
      Square,
      Triangle,
      L1,
      R1,
      L2,
      R2,
      Down,  // any of the pad's two ways to say so
      Right,
      Up,
      Left,
      DpadDown,
      DpadRight,
      DpadUp,
      DpadLeft,
      StickLDown,
      StickLRight,
      StickLUp,
      StickLLeft,
      StickRDown,
      StickRRight,
      StickRUp,
      StickRLeft,
      Max
    };
  };
  // Buttons and axis directions of a pad.
  struct eCode {
    enum Value : int {
      Btn_0,
      Btn_1,
      Btn_2,
      Btn_3,
      Btn_4,
      Btn_5,
      Btn_6,
      Btn_7,
      Btn_8,
      Btn_9,
      Axis_x_p = 100,
      Axis_x_m,
      Axis_y_p,
      Axis_y_m,
      Axis_3_p,
      Axis_3_m,
      Axis_4_p,
      Axis_4_m,
      Axis_5_p,
      Axis_5_m,
      Axis_6_p,
      Axis_6_m,
      Axis_7_p,
      Axis_7_m,
      Axis_8_p,
      Axis_8_m,
      Axis_l_d = 200,
      Axis_l_r,
      Axis_l_u,
      Axis_l_l
    };
  };
  struct Axis {
    enum Value : int { L2, R2, StickLeft, StickRight };
  };
  using Config = std::array<int, Key::Max>;

  static constexpr float STICK_L_LINE = 0.3f, STICK_R_LINE = 0.3f;  // how far a stick has to lean
  static constexpr float RENDA_CNT = 0.4f;           // seconds until a held key repeats
  static constexpr float RENDA_KANKAKU = 1 / 12.0f;  // and from then on

  // --- once a frame, for the manager
  static void CreateInitialize();
  static void KeyStateProcLast();
  static void KeyStateUpdate(float delta);
  static void VibrationProc(float delta);

  // --- the state of a key in this frame
  static bool GetKeyDown(int key) { return State(key) & PRESSED; }
  static bool GetKey(int key) { return State(key) & HELD; }
  static bool GetKeyRepeat(int key);  // pressed, or repeating now

  // held
  static bool PRESS_KEY(int key) { return GetKey(key); }
  static bool PRESS_LEFT() { return GetKey(Key::Left); }
  static bool PRESS_RIGHT() { return GetKey(Key::Right); }
  static bool PRESS_UP() { return GetKey(Key::Up); }
  static bool PRESS_DOWN() { return GetKey(Key::Down); }
  static bool PRESS_DPadLEFT() { return GetKey(Key::DpadLeft); }
  static bool PRESS_DPadRIGHT() { return GetKey(Key::DpadRight); }
  static bool PRESS_DPadUP() { return GetKey(Key::DpadUp); }
  static bool PRESS_DPadDOWN() { return GetKey(Key::DpadDown); }
  static bool PRESS_StickR_LEFT() { return GetKey(Key::StickRLeft); }
  static bool PRESS_StickR_RIGHT() { return GetKey(Key::StickRRight); }
  static bool PRESS_StickR_UP() { return GetKey(Key::StickRUp); }
  static bool PRESS_StickR_DOWN() { return GetKey(Key::StickRDown); }
  static bool PRESS_CIRCLE() { return GetKey(Key::Circle); }
  static bool PRESS_TRIANGLE() { return GetKey(Key::Triangle); }
  static bool PRESS_SQUARE() { return GetKey(Key::Square); }
  static bool PRESS_L1() { return GetKey(Key::L1); }
  static bool PRESS_L2() { return GetKey(Key::L2); }
  static bool PRESS_R1() { return GetKey(Key::R1); }
  static bool PRESS_R2() { return GetKey(Key::R2); }
  // pressed or repeating
  static bool PUSH_LEFT() { return GetKeyRepeat(Key::Left); }
  static bool PUSH_RIGHT() { return GetKeyRepeat(Key::Right); }
  static bool PUSH_UP() { return GetKeyRepeat(Key::Up); }
  static bool PUSH_DOWN() { return GetKeyRepeat(Key::Down); }
  static bool PUSH_CIRCLE() { return GetKeyRepeat(Key::Circle); }
  static bool PUSH_CROSS() { return GetKeyRepeat(Key::Cross); }
  static bool PUSH_SQUARE() { return GetKeyRepeat(Key::Square); }
  static bool PUSH_TRIANGLE() { return GetKeyRepeat(Key::Triangle); }
  static bool PUSH_R1() { return GetKeyRepeat(Key::R1); }
  static bool PUSH_R2() { return GetKeyRepeat(Key::R2); }
  static bool PUSH_L1() { return GetKeyRepeat(Key::L1); }
  static bool PUSH_L2() { return GetKeyRepeat(Key::L2); }
  // pressed
  static bool PUSH_LEFT_ONE() { return GetKeyDown(Key::Left); }
  static bool PUSH_RIGHT_ONE() { return GetKeyDown(Key::Right); }
  static bool PUSH_UP_ONE() { return GetKeyDown(Key::Up); }
  static bool PUSH_DOWN_ONE() { return GetKeyDown(Key::Down); }
  static bool PUSH_CIRCLE_ONE() { return GetKeyDown(Key::Circle); }
  static bool PUSH_CROSS_ONE() { return GetKeyDown(Key::Cross); }
  static bool PUSH_SQUARE_ONE() { return GetKeyDown(Key::Square); }
  static bool PUSH_TRIANGLE_ONE() { return GetKeyDown(Key::Triangle); }
  static bool PUSH_R1_ONE() { return GetKeyDown(Key::R1); }
  static bool PUSH_R2_ONE() { return GetKeyDown(Key::R2); }
  static bool PUSH_L1_ONE() { return GetKeyDown(Key::L1); }
  static bool PUSH_L2_ONE() { return GetKeyDown(Key::L2); }
  static bool PUSH_RSTICK_LEFT_ONE() { return GetKeyDown(Key::StickRLeft); }
  static bool PUSH_RSTICK_RIGHT_ONE() { return GetKeyDown(Key::StickRRight); }
  // The phone's back key. It counts as Cross too.
  static bool PUSH_BACK_ONE() { return PUSH_CROSS_ONE() && GetNowKey_Android_Back(); }

  // How far the direction's axis is moved, to whichever side.
  static float AXIS_LEFT() { return GetNowAxis(Key::Left); }
  static float AXIS_RIGHT() { return GetNowAxis(Key::Right); }
  static float AXIS_UP() { return GetNowAxis(Key::Up); }
  static float AXIS_DOWN() { return GetNowAxis(Key::Down); }

  // --- what the devices say now
  static bool GetNowKey(int slot);
  static bool GetNowKey_Android_Back();
  static bool GetNowKey_Android(int key) { return key == Key::Cross && GetNowKey_Android_Back(); }
  static bool GetNowKey_GamePad(int code, int key);
  static bool GetNowKey_GamePad_Mutil(int key_1, int key_2);
  static float GetNowAxis(int key);
  static float GetNowAxis_GamPad(int code);
  static float GetNowAxis_GamePad_Mutil(int key_1, int key_2);
  static int GetKeyCodeList(int slot);  // an eCode

  // --- vibration. The default has motors from 0 to 10, and its time in twentieths of a second.
  static void PadSetVibration();
  static void PadSetVibration(int large, int small, float time);  // from 0 to 255, and seconds

  // --- offered, not used by the game
  static bool GetKeyUp(int key) { return (State(key) & (PRESSED | RELEASED)) == RELEASED; }
  static bool GetKeyDownClear(int key);  // then nobody else in this frame sees it pressed
  static bool PUSH_ANY_ONE();
  static bool PUSH_CIRCLE_ONE_CLEAR() { return GetKeyDownClear(Key::Circle); }
  static bool UP_SQUARE() { return GetKeyUp(Key::Square); }
  static float GetAxisHorizontal(int axis);  // an Axis, with its sign
  static float GetAxisVertical(int axis);
  static bool GetNowKey_Keyborad(int key);
  // Which key answers for which.
  static const Config& GetConfigList() { return keyConfigList; }
  static void SetConfigList(const Config& list);
  static void SetConfig(int keyIndex, int setKey);
  static void ResetConfig(int key) { SetConfig(key, key); }
  static void PadSetDefaultVibrationSetting(int large, int small, int time);
  static std::string KeyStateLog();

 private:
  enum : int { PRESSED = 1, HELD = 2, RELEASED = 4 };
  static bool IsKey(int key) { return key >= 0 && key < Key::Max; }
  static int State(int key) { return IsKey(key) ? keyStateArray[keyConfigList[key]] : 0; }

  static const Config defKeyConfigList;
  static Config keyConfigList, keyStateArray;
  static inline std::array<float, Key::Max> keyPressTimerArray{};  // how long it is held
  static inline int vibrationDefaultLargeMotor = 7, vibrationDefaultSmallMotor = 6,
                    vibrationDefaultTime = 3;
  static inline float vibrationTimer = 0;
};

// Of a GamePadController::eCode.
namespace eCodeExtension {
bool GetNowKey(int code, float axis_on);
float GetAxisValue(int code);
}  // namespace eCodeExtension
