/*
 * Turns millimetres into pixels by way of the display's density, scales the reference canvas to
 * the screen, and passes toasts, sprites and outlines on to the engine. The size functions build
 * on each other, from the density up to the average of both axes.
 */
#include "core/util_screen.h"

#include "engine/device/platform.h"
#include "engine/draw/draw_list.h"
#include "engine/engine.h"

namespace Util {

void ShowToast(const std::string& text) {
  Platform::instance().showToast(text);
}

float GetDPI() {
  return Platform::instance().dotsPerInch();
}

float GetDisplayWidthMM() {
  return Screen::size().x / GetDPI() * INCH_CONV_MM;
}

float GetDisplayHeightMM() {
  return Screen::size().y / GetDPI() * INCH_CONV_MM;
}

float GetDisplayPixelRequiredTargetSizeW(float mm) {
  // The screen size cancels out, leaving mm * DPI / 25.4: at 254 dots per inch, 5 mm are 50
  // pixels.
  return mm / GetDisplayWidthMM() * Screen::size().x;
}

float GetDisplayPixelRequiredTargetSizeH(float mm) {
  return mm / GetDisplayHeightMM() * Screen::size().y;
}

float GetDisplayPixelRequiredTargetSize(float mm) {
  Vec2 size = GetDisplayPixelRequiredTargetVector(mm);
  return (size.x + size.y) / 2;
}

Vec2 GetDisplayPixelRequiredTargetVector(float mm) {
  return {GetDisplayPixelRequiredTargetSizeW(mm), GetDisplayPixelRequiredTargetSizeH(mm)};
}

float GetCanvasScalerScreenRate() {
  Vec2 size = Screen::size();
  // The tighter side decides, so that the whole canvas fits: 1440 x 1080 gives 1440 / 1920 = 0.75,
  // while 2400 x 1080 gives 1080 / 1080 = 1.
  return size.x / size.y < 1.7777778f ? size.x / DEF_SCREEN_SIZE_W : size.y / DEF_SCREEN_SIZE_H;
}

Sprite& CreateSprite(Texture& tex) {
  return Assets::keep(Sprite::of(tex), tex.name());
}

void WorldPositionToScreenDrawGUIRect(DrawList& list, Vec2 from, Vec2 to, Color color) {
  const Vec2 size = to - from;
  if (!list.view.overlaps({from.x, from.y, size.x, size.y})) return;
  // Two pixels at any zoom. The edges lie inside the rectangle as long as `from` is its corner
  // with the smaller coordinates.
  const float line = 2 / list.pixelsPerUnit;
  for (const Rect& edge :
       {Rect{from.x, from.y, size.x, line}, Rect{from.x, to.y - line, size.x, line},
        Rect{from.x, from.y, line, size.y}, Rect{to.x - line, from.y, line, size.y}})
    list.quad(nullptr, edge, {}, color);
}

}  // namespace Util
