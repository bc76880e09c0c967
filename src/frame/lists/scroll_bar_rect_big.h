#pragma once
#include "engine/ui/controls.h"

// A scroll bar whose handle has a larger area to be grabbed at: its child "target".
class ScrollBar_RectBig final : public ScrollBar {
 public:
  static constexpr const char* TGT_NAME = "target";
  void onPointerDown(PointerEvent& event) override;
};
