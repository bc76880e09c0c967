#pragma once
#include <string>

#include "engine/assets/picture.h"
#include "engine/base/math.h"

class DrawList;

// The display and what the platform shows on it.
namespace Util {
constexpr float DEF_SCREEN_SIZE_W = 1920;
constexpr float DEF_SCREEN_SIZE_H = 1080;
constexpr float INCH_CONV_MM = 25.4f;

void ShowToast(const std::string& text);
float GetDPI();
float GetDisplayWidthMM();
float GetDisplayHeightMM();
// Pixels that cover that many millimetres.
float GetDisplayPixelRequiredTargetSizeW(float mm);
float GetDisplayPixelRequiredTargetSizeH(float mm);
float GetDisplayPixelRequiredTargetSize(float mm);
Vec2 GetDisplayPixelRequiredTargetVector(float mm);
// Pixels for one unit of the reference canvas.
float GetCanvasScalerScreenRate();
inline bool CheckPlayEdit() {
  return false;
}
// A sprite over the whole texture.
Sprite& CreateSprite(Texture& tex);
// Outlines the rectangle between two points of the world: an aid for whoever builds a map.
void WorldPositionToScreenDrawGUIRect(DrawList& list, Vec2 from, Vec2 to, Color color);
}  // namespace Util
