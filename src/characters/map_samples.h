#pragma once
#include "engine/draw/tile_map.h"

// How a rectangle lies on the tiles of the map.
namespace MapSamples {
// Whether `test` holds for one of the 6 by 6 points spread over it, without so many columns and
// rows on each side.
template <class Test>
bool any(Rect rect, int sub_w, int sub_h, const Test& test) {
  constexpr int LAST = 5;
  for (int i = sub_w; i <= LAST - sub_w; ++i)
    for (int j = sub_h; j <= LAST - sub_h; ++j)
      if (test(rect.min() +
               Vec2{rect.w * static_cast<float>(i) / LAST, rect.h * static_cast<float>(j) / LAST}))
        return true;
  return false;
}

inline bool isInside(const TileMap& map, Rect rect) {
  const Rect area = map.area();
  return rect.x >= area.x && rect.y >= area.y && rect.max().x <= area.max().x &&
         rect.max().y <= area.max().y;
}

// Whether the ground is about as high on both ends of each edge.
inline bool isLevel(const TileMap& map, Rect rect, bool sea) {
  const Vec2 lb = rect.min(), rt = rect.max(), rb{rt.x, lb.y}, lt{lb.x, rt.y};
  return map.canStep(lb, rb, sea, true) && map.canStep(lt, rt, sea, true) &&
         map.canStep(lb, lt, sea, true) && map.canStep(rb, rt, sea, true);
}
}  // namespace MapSamples
