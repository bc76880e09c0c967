/*
 * Gives the colour for a number of Util::eColorList. The rows of kColors stand in the order of
 * that enum, and a number outside it gives a default Color.
 */
#include "core/util_color.h"

Color eColorListExtension::GetColor(int e) {
  constexpr Color kColors[] = {
      {0, 0, 0},
      {1, 1, 1},
      {1, 0, 0},
      {0, 0, 1},
      {1, 1, 0},
      {1, 0.6471f, 0},
      {0.5f, 0, 0.5f},
      {0, 0.5f, 0},
      {1, 0.7529f, 0.7961f},
      {0.5294f, 0.8078f, 0.9216f},
      {0.6784f, 1, 0.1843f},
      {0.5f, 0.5f, 0.5f},
      {0.6471f, 0.1647f, 0.1647f},
  };
  // Stops the build if the table and the enum differ in length. It relies on Brown being the last
  // entry and doesn't notice swapped rows.
  static_assert(std::size(kColors) == Util::eColorList::Brown + 1);
  return e >= 0 && e < static_cast<int>(std::size(kColors)) ? kColors[e] : Color{};
}
