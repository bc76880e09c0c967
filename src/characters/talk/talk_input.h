#pragma once

// The reader's side of a talk. A tap goes on; a held one reads fast, and rests a moment at every
// wait.
class TalkInput {
 public:
  bool Talk_MainProc(bool touch_cancel);  // a frame of it; true when nobody talks

 private:
  static constexpr float MES_TOUCH_HOLD_TIME = 0.5f, MES_TOUCH_HOLD_END_WAIT_TIME = 0.3f;
  float m_mes_touch_hold_time = 0, m_mes_touch_end_wait_time = 0;
};
