#pragma once
#include "data/constant_name.h"

// Colours of values that a remodelling changes.
namespace Remodel_Util {
inline const Color m_dia_color = ConstantName::GetTextColor_Default();
constexpr Color HIGHER{1, 0.4f, 0.1f, 1}, LOWER{0.1f, 0.8f, 1, 1};

inline Color GetColorText(int now, int go) {
  return go > now ? HIGHER : go < now ? LOWER : Color{};
}
inline Color GetColorText_Koumoku(int now, int go) {
  return go == now ? m_dia_color : GetColorText(now, go);
}
inline Color GetColorYellor(bool on) {
  return on ? Color{0.9f, 1, 0.08f, 1} : Color{};
}
}  // namespace Remodel_Util
