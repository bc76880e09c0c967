/*
 * Looks up type sizes, colours and rectangles by identifier and language in two constant tables.
 * The public functions go through fontOf or rectOf, which check the identifier, so an unknown one
 * gets a default instead of reading past a table. Japanese has its own column and every other
 * language shares the second one.
 */
#include "data/locale_layout_names.h"

#include <iterator>

namespace {

constexpr Color rgb(int r, int g, int b) {
  return {r / 255.0f, g / 255.0f, b / 255.0f, 1};
}

// The defaults matter: an unknown identifier gets size 32 in either language.
struct LocaleFont {
  int jp = 32, other = 32;
  Color color;
};
// Indexed by the enum in LocaleFontNames, so rows and names must keep the same order.
// MENU_ITEM_TAG_TITLE_ID is 6 and gets the seventh row: 30 in Japanese, 28 otherwise.
constexpr LocaleFont kFonts[] = {
    {32, 32, rgb(246, 246, 223)}, {32, 32, rgb(169, 53, 14)},
    {32, 32, rgb(20, 89, 88)},    {32, 32, rgb(255, 118, 118)},
    {32, 32, rgb(125, 178, 255)}, {32, 24, rgb(255, 255, 255)},
    {30, 28, rgb(255, 255, 255)}, {42, 28, rgb(255, 255, 255)},
    {32, 28, rgb(255, 255, 255)}, {32, 32, rgb(246, 246, 223)},
    {32, 32, rgb(255, 180, 0)},   {32, 32, rgb(235, 188, 149)},
    {32, 32, rgb(176, 147, 80)},  {32, 32, rgb(123, 123, 107)},
    {32, 32, rgb(233, 179, 122)}, {32, 32, rgb(14, 169, 59)},
    {32, 32, rgb(225, 220, 130)}, {32, 32, {0.02069241f, 0.8773585f, 0.8773585f, 1}},
    {32, 32, rgb(171, 171, 171)},
};

struct LocaleRect {
  Vec2 pos, size, anchorMin, anchorMax, pivot;
};
// Indexed by the enum in LocaleRectNames, Japanese first in each pair. Fields left out of a row
// are value-initialized.
constexpr LocaleRect kRects[][2] = {
    {{{}, {}, {1, 0}, {0, -0.21f}, {0.13f, 0}}, {{}, {}, {0, 0.21f}, {-0.24f, 0}, {0, 0.31f}}},
    {{{-10, -10}, {170, 170}}, {{-10, -10}, {170, 170}}},
    {{{}, {320, 110}}, {{}, {400, 110}}},
    {{{239.1f, 0}}, {{275, 0}}},
    {{{0, 63}}, {{0, 43}}},
    {{{0, 14}}, {{0, 4}}},
    {{{}, {800, 0}}, {{}, {900, 0}}},
    {{{}, {570, 0}}, {{}, {675, 0}}},
    {{{}, {320, 0}}, {{}, {370, 0}}},
};

LocaleFont fontOf(int id) {
  return id >= 0 && id < static_cast<int>(std::size(kFonts)) ? kFonts[id] : LocaleFont{};
}
LocaleRect rectOf(int id, int e) {
  if (id < 0 || id >= static_cast<int>(std::size(kRects))) return {};
  return kRects[id][e == eLocaleLanguage::JP ? 0 : 1];
}

}  // namespace

namespace LocaleFontNames {
int GetLocaleFont_Size(int id, int e) {
  return e == eLocaleLanguage::JP ? fontOf(id).jp : fontOf(id).other;
}
// The language is ignored, as a row holds one colour for both.
Color GetLocaleFont_Color(int id, int) {
  return fontOf(id).color;
}
}  // namespace LocaleFontNames

namespace LocaleRectNames {
Vec2 GetLocaleRect_Pos(int id, int e) {
  return rectOf(id, e).pos;
}
Vec2 GetLocaleRect_Size(int id, int e) {
  return rectOf(id, e).size;
}
Vec2 GetLocaleRect_AnchorMin(int id, int e) {
  return rectOf(id, e).anchorMin;
}
Vec2 GetLocaleRect_AnchorMax(int id, int e) {
  return rectOf(id, e).anchorMax;
}
Vec2 GetLocaleRect_Pivot(int id, int e) {
  return rectOf(id, e).pivot;
}
}  // namespace LocaleRectNames
