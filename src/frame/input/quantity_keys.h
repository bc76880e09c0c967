#pragma once
#include "engine/scene/object.h"

// Steps a quantity while Left or Right is held: once at once, then at a steady pace.
class QuantityKeys {
 public:
  // Once a frame: clicks the button of the held key when a step is due. Returns whether one of the
  // two is held; meanwhile a screen keeps its row cursor still.
  bool KeyProc(Object* minus, Object* plus);

  // Shows or hides such a button. A press that it still holds ends first.
  static void ShowButton(Object& button, bool show);

 private:
  static constexpr double m_press_interval = 0.125;  // seconds of game time
  double m_press_end = 0;                            // when the next step is due
  bool m_press_proc = false;
};
