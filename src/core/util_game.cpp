/*
 * Converts between cells of the map grid and places in the world, finds the settings list by its
 * tag, and has English messages laid out by the width of their words. The conversions share
 * kHalfCell, which is half of MAP_CELL.
 */
#include "core/util_game.h"

#include <cstdlib>

#include "core/english_layout.h"
#include "core/scene_names.h"
#include "core/util_math.h"
#include "engine/ui/graphic.h"

namespace Util_Game {

namespace {
constexpr float kHalfCell = 0.12f;
}

SettingsAssetList* GetSettingsAssetList() {
  Object* holder = World::tagged(TagName::SettingsAssetList);
  return holder ? holder->get<SettingsAssetList>() : nullptr;
}

Vec2 ConvertGridToMapCoordinate(int x, int y, bool center_cancel) {
  float column = static_cast<float>(std::abs(x)), row = static_cast<float>(std::abs(y));
  // Cell 2, 3 lies at 0.12 + 0.48 = 0.60 and -(0.24 + 0.72) = -0.96; as -2, -3 it lies at 0.48 and
  // -0.84.
  Vec2 place{(center_cancel ? 0 : kHalfCell) + column * MAP_CELL,
             -((center_cancel ? 0 : MAP_CELL) + row * MAP_CELL)};
  if (x < 0) place.x -= kHalfCell;
  if (y < 0) place.y += kHalfCell;
  return place;
}

Rect ConvertGridToMapRect(int x, int y, int w, int h) {
  auto convert = [](int cells) {
    return static_cast<float>(cells) * MAP_CELL - (cells < 0 ? kHalfCell : 0);
  };
  return {convert(x), convert(y), convert(w), convert(h)};
}

Rect ConvertGridToMapRect(Rect r) {
  return {r.x * MAP_CELL, r.y * MAP_CELL, r.w * MAP_CELL, r.h * MAP_CELL};
}

void ConvertMapCoordinateToGrid(Vec2 pos, int& x, int& y, bool center_cancel, bool half_cancel) {
  auto convert = [&](float way) {
    constexpr int kCell = 2400;
    // Whole numbers, 2400 to a cell, make the comparisons below exact. A distance of 0.57 leaves a
    // rest of 900 and stays in cell 2, 0.63 leaves 1500 and gives 3, and 0.60 leaves 1200, which
    // counts as between the two.
    int fine = TruncToInt(way * 10000), cell = fine / kCell, rest = fine % kCell;
    if (rest <= 960) return cell;
    if (rest >= 1440) return cell + 1;
    return half_cancel ? cell : -cell;
  };
  float offset = center_cancel ? 0 : kHalfCell;
  x = convert(pos.x - offset);
  y = convert(-offset - pos.y);
}

std::string LFConv_EN(int type, const std::string& mes, const Text& ctrl) {
  // Blanks have a width only before something else.
  const float end = ctrl.widthOf(".");
  EnglishLayout layout([&](const std::string& text) { return ctrl.widthOf(text + ".") - end; });
  // Only type 1 passes false; the other types are laid out alike.
  return layout.run(mes, type != LF_CONV_EN_TYPE_1);
}

}  // namespace Util_Game
