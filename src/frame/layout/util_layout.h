#pragma once
#include <vector>

#include "engine/scene/object.h"

// Places rectangles in the world one after the other; inactive ones are left out.
namespace UtilLayout {
enum class eAxis { Horizontal, Vertical };
enum class eHorizontalAnchaor { Left, Center, Right };
enum class eVerticalAnchaor { Top, Center, Bottom };

void DoHorizontalLayout(const std::vector<Object*>& rects, Vec2 start, float space,
                        eHorizontalAnchaor anchor);
void DoVerticalLayout(const std::vector<Object*>& rects, Vec2 start, float space,
                      eVerticalAnchaor anchor);
void DoGridLayout(Object& rect, int index, Vec2 start, float space_x, float space_y, eAxis axis,
                  int count);
void DoGridLayout(const std::vector<Object*>& rects, Vec2 start, float space_x, float space_y,
                  eAxis axis, int count);
}  // namespace UtilLayout
