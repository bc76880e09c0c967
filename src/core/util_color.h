#pragma once

namespace Util {
// Colours that scripts name by number.
struct eColorList {
  enum Value : int {
    Black,
    White,
    Red,
    Blue,
    Yellow,
    Orange,
    Purple,
    Green,
    Pink,
    SkyBlue,
    GreenYellow,
    Gray,
    Brown
  };
};
}  // namespace Util

namespace eColorListExtension {
Color GetColor(int e);
}
