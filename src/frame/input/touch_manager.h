#pragma once
#include <array>

#include "core/singleton_component.h"
#include "engine/device/input.h"

struct eTouch {
  enum Value : int {
    None = 0,
    Began = 1,
    Touch_Move = 2,
    Touch_Stop = 4,
    Ended = 8,
    Click = 16,
    Cancel = 32,    // comes with every end
    Touch = 64,     // asked for only: held, moving or still
    Release = 128,  // asked for only: lifted or taken away
  };
};

// What the first finger does in this frame. Others count for the interface, and read on while the
// first one rests. Places are pixels of the window.
class TouchManager final : public SingletonComponent<TouchManager> {
 public:
  static constexpr int kStepOrder = -90;  // before everyone who asks
  static constexpr int MULTI_MAX_LENGTH = 1;
  static constexpr float CLICK_TIME = 0.5f, CLICK_DISTANCE = 25;
  static constexpr double NOT_DOWN = -1;

  // Whether that happened, for the finger `id` and inside `rect`; a beginning counts where the
  // touch began, all else where it is now. With ui_touch_cancel not for touches of the interface.
  bool CheckTouch(int e, bool ui_touch_cancel);
  bool CheckTouch(int e, int id, bool ui_touch_cancel);
  bool CheckTouch(int e, Rect rect, bool ui_touch_cancel);
  bool CheckTouch(int e, Rect rect, int id, bool ui_touch_cancel) const;

  Vec2 GetPositon(int id) const { return Record(id).m_pos; }
  Vec2 GetInitPositon(int id) const { return Record(id).m_init_pos; }
  // Whether another finger comes down beside all buttons: the one that walked may still rest.
  static bool IsOtherFingerDown();
  static bool IsOnButton(Vec2 place);

  void SetInitPosition(int id, Vec2 pos);
  void ForgetInterface(int id);  // what lay under the finger has gone, though it hasn't moved
  // When it came down, or NOT_DOWN. This tells one finger from the next.
  double GetInitTime(int id) const { return Record(id).m_init_timer; }
  Vec2 GetVectorToInitPosition(int id) const { return GetPositon(id) - GetInitPositon(id); }
  float CalcDistanceToInitPosition(int id) const { return GetVectorToInitPosition(id).length(); }
  bool CheckTouchIDActive(int id) const { return Record(id).m_active; }
  int GetUseTouchID() const { return m_use_touch_id; }  // of the last test that succeeded
  Vec2 GetNowTouchPosition() const { return m_now_touch.position; }
  static bool MouseEnabledCheck() { return false; }
  static bool RightMouseButtonUp() { return false; }

  void onFrame() override;

 private:
  struct sTouchTemp {
    int m_state = eTouch::None;
    Vec2 m_pos, m_init_pos;
    double m_init_timer = NOT_DOWN;
    bool m_active = false;
    bool m_ui_touch = false;       // from an interface element on, until it moves off them
    bool m_ui_touch_temp = false;  // it is on one in this frame
  };
  const sTouchTemp& Record(int id) const;  // an idle one when there is no such finger
  static Rect DefaultArea();
  static void Follow(sTouchTemp& record, const Input::Touch& touch);

  std::array<sTouchTemp, MULTI_MAX_LENGTH> m_touch_temps;
  Input::Touch m_now_touch;
  int m_use_touch_id = 0;
};
