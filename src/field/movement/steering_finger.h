#pragma once
#include "frame/input/touch_manager.h"

// Tells whether the finger on the screen may steer the leader. One that was down in a talk or a
// window doesn't until it is lifted; one that led out of a map goes on in the next one.
class SteeringFinger {
 public:
  void InputReturns(bool from_map_change) {
    const double finger = Since();
    m_resumes = from_map_change && finger != NONE && finger == m_steered;
    m_foreign = m_resumes ? NONE : finger;
  }
  bool IsForeign() const { return m_foreign != NONE && m_foreign == Since(); }
  bool TakeResume() { return std::exchange(m_resumes, false); }
  void SetSteers(bool steers) { m_steered = steers ? Since() : NONE; }

 private:
  static constexpr double NONE = TouchManager::NOT_DOWN;
  static double Since() {
    const TouchManager* touch_m = TouchManager::Instance();
    return touch_m ? touch_m->GetInitTime(0) : NONE;
  }

  double m_steered = NONE, m_foreign = NONE;
  bool m_resumes = false;
};
