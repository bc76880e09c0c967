#pragma once
#include "engine/scene/object.h"
#include "engine/ui/canvas.h"

// Scales the canvas on its object so that all of 1920 x 1080 is visible.
class CanvasScalerCustom final : public Component {
 public:
  void onCreate() override;
};

// The opposite: the canvas fills its screen, and loses what doesn't fit.
class CanvasScalerCustom_Reverse final : public Component {
 public:
  void onCreate() override { onResize(); }
  void onResize() override;
};
