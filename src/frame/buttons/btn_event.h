#pragma once
#include "frame/buttons/button_types.h"

// What was clicked since the last frame; -1 for what wasn't.
struct BtnEvent {
  int sel = -1, uniq = eButtonUniqueType::None, group = -1;

  static BtnEvent Take();  // clears it: once a frame
  bool IsBack() const { return uniq == eButtonUniqueType::Menu_Back; }
};
