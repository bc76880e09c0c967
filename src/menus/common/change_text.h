#pragma once
#include "data/locale_layout_names.h"
#include "engine/ui/graphic.h"

// How the shops show that a number rises or falls.
namespace ChangeText {
inline Color ColorOf(int change) {
  using namespace LocaleFontNames;
  return GetLocaleFont_Color(change > 0   ? MENU_RED_COLOR_ID
                             : change < 0 ? MENU_BLUE_COLOR_ID
                                          : UTIL_COLOR_WHITE_ID);
}

// "+3", "0" or "-3"
inline void Show(Text& text, int change) {
  text.setText((change > 0 ? "+" : "") + std::to_string(change));
  text.setColor(ColorOf(change));
}
}  // namespace ChangeText
