#pragma once

// The reader's side of a talk. A tap goes on; a held one reads fast, and rests a moment at every
// wait. A finger that came down to walk or to fight does neither until it is lifted.
class TalkInput {
 public:
  bool Talk_MainProc(bool touch_cancel);  // a frame of it; true when nobody talks

 private:
  void Finger_Upd();

  static constexpr float MES_TOUCH_HOLD_TIME = 0.5f, MES_TOUCH_HOLD_END_WAIT_TIME = 0.3f;
  float m_mes_touch_hold_time = 0, m_mes_touch_end_wait_time = 0;
  double m_finger = 0;  // since when it is down
  bool m_finger_reads = false;
};
