/*
 * Gives a canvas a fixed reference size and a match value and refits it, once at creation or after
 * a resize that changes the value.
 */
#include "frame/layout/canvas_scaler_custom.h"

#include "core/util_screen.h"
#include "engine/engine.h"

namespace {
void scale(Object& object, float match) {
  Canvas* canvas = object.get<Canvas>();
  if (!canvas) return;
  canvas->reference = {Util::DEF_SCREEN_SIZE_W, Util::DEF_SCREEN_SIZE_H};
  canvas->match = match;
  canvas->fit();
}
}  // namespace

void CanvasScalerCustom::onCreate() {
  scale(object(), -1);
}

void CanvasScalerCustom_Reverse::onResize() {
  const Vec2 screen = Screen::size();
  // A 4:3 screen gets 1, a 2:1 screen 0.
  const float match = screen.x / screen.y < 1.7777778f ? 1 : 0;
  const Canvas* canvas = object().get<Canvas>();
  if (canvas && canvas->match != match) scale(object(), match);
}
