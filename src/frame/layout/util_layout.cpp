/*
 * Lines up objects in world space or puts them in a grid. Lines go through placeLine, which drops
 * null and inactive objects, picks the one to pin at the start point and lets placeFrom chain the
 * others from it. Grids work out each cell from an index alone, without looking at neighbours.
 */
#include "frame/layout/util_layout.h"

namespace {
std::vector<Object*> activeOnes(const std::vector<Object*>& rects) {
  std::vector<Object*> active;
  for (Object* rect : rects)
    if (rect && rect->isActive()) active.push_back(rect);
  return active;
}

// Places the one at `fixed` and then the others outwards from it; each is as far from its neighbour
// as that one is long.
void placeFrom(const std::vector<Object*>& rects, int fixed, Vec2 start, float space, Vec2 axis) {
  auto step = [&](const Object& rect) {
    return axis * ((axis.x != 0 ? rect.size().x : rect.size().y) + space);
  };
  rects[fixed]->setWorldPosition(start);
  for (int i = fixed + 1; i < std::ssize(rects); ++i)
    rects[i]->setWorldPosition(rects[i - 1]->worldPosition() + step(*rects[i - 1]));
  // Backwards from the pinned one, since each position is read from the neighbour placed just
  // before.
  for (int i = fixed - 1; i >= 0; --i)
    rects[i]->setWorldPosition(rects[i + 1]->worldPosition() - step(*rects[i + 1]));
}

// `anchor`: 0 the first one lies at the start, 1 the middle one, 2 the last one.
void placeLine(const std::vector<Object*>& all, int anchor, Vec2 start, float space, Vec2 axis) {
  const std::vector<Object*> rects = activeOnes(all);
  if (rects.empty() || anchor < 0 || anchor > 2) return;
  const int count = static_cast<int>(rects.size());
  const int fixed = anchor == 0 ? 0 : anchor == 2 ? count - 1 : count / 2;
  // An even number has no middle one, so the two in the middle straddle the start point. Four of
  // width 100 with space 20: the third is pinned 60 to the right, and the second lands 60 to the
  // left.
  if (anchor == 1 && count % 2 == 0) {
    const Vec2 size = rects[fixed]->size();
    start += axis * ((space + (axis.x != 0 ? size.x : size.y)) / 2);
  }
  placeFrom(rects, fixed, start, space, axis);
}
}  // namespace

void UtilLayout::DoHorizontalLayout(const std::vector<Object*>& rects, Vec2 start, float space,
                                    eHorizontalAnchaor anchor) {
  placeLine(rects, static_cast<int>(anchor), start, space, {1, 0});
}

void UtilLayout::DoVerticalLayout(const std::vector<Object*>& rects, Vec2 start, float space,
                                  eVerticalAnchaor anchor) {
  placeLine(rects, static_cast<int>(anchor), start, space, {0, -1});
}

void UtilLayout::DoGridLayout(Object& rect, int index, Vec2 start, float space_x, float space_y,
                              eAxis axis, int count) {
  count = std::max(count, 1);
  const int in = index % count, line = index / count;
  const Vec2 cell = axis == eAxis::Horizontal
                        ? Vec2{static_cast<float>(in), static_cast<float>(line)}
                        : Vec2{static_cast<float>(line), static_cast<float>(in)};
  const Vec2 size = rect.size() + Vec2{space_x, space_y};
  rect.setWorldPosition(start + Vec2{cell.x * size.x, -cell.y * size.y});
}

void UtilLayout::DoGridLayout(const std::vector<Object*>& rects, Vec2 start, float space_x,
                              float space_y, eAxis axis, int count) {
  // Counts active objects alone, so inactive ones leave no hole.
  int index = 0;
  for (Object* rect : activeOnes(rects))
    DoGridLayout(*rect, index++, start, space_x, space_y, axis, count);
}
