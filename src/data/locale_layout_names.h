/*
 * Names the language-dependent fonts and rectangles of the interface and declares the lookups for
 * them. The names are plain row numbers into the tables of the .cpp file, and callers may leave
 * out the language to get the current one.
 */
#pragma once
#include "core/language.h"
#include "engine/base/math.h"

// Type sizes, colours and rectangles of the interface that depend on the language. The
// language is an eLocaleLanguage.

namespace LocaleFontNames {

// A new name needs a row at the same place in kFonts; inserting one in the middle shifts all that
// follow.
enum : int {
  UTIL_UTIL_COLOR_ID,
  UTIL_ORANGE_COLOR_ID,
  UTIL_GREEN_COLOR_ID,
  MENU_RED_COLOR_ID,
  MENU_BLUE_COLOR_ID,
  MENU_ITEM_TITLE_ID,
  MENU_ITEM_TAG_TITLE_ID,
  MENU_ITEM_TAB_ID,
  MENU_ITEM_TAG_NAME_ID,
  UTIL_COLOR_WHITE_ID,
  UTIL_COLOR_YELLOW_ID,
  UTIL_COLOR_TAB_ORANGE_ID,
  UTIL_COLOR_TAB_YELLOW_ID,
  UTIL_COLOR_EXP_ID,
  UTIL_COLOR_ORANGE_ID,
  UTIL_COLOR_LIGHT_GREEN_ID,
  UTIL_COLOR_LIGHT_YELLOW_ID,
  UTIL_COLOR_LIGHT_BLUE_ID,
  UTIL_COLOR_GRAY_ID
};

// The default argument is evaluated at each call, so a change of language shows at the next
// lookup.
int GetLocaleFont_Size(int id, int e = Language::current());
Color GetLocaleFont_Color(int id, int e = Language::current());

}  // namespace LocaleFontNames

namespace LocaleRectNames {

// These number the rows of kRects, separately from the font names.
enum : int {
  MENU_CHARA_EQU_HEADER_ID,
  UTIL_BACK_BTN_ID,
  MENU_TOP_SYS_SEL_BTN_ID,
  MENU_MONSTER_PLACE_ID,
  MENU_MONSTER_SPLIT_1_ID,
  MENU_MONSTER_PLACE_ROOT_ID,
  MENU_STR_HEADER_ID,
  MAP_RIDER_BTN_ID,
  MAP_JOB_CONFIRM_BTN_ID
};

Vec2 GetLocaleRect_Pos(int id, int e = Language::current());
Vec2 GetLocaleRect_Size(int id, int e = Language::current());
Vec2 GetLocaleRect_AnchorMin(int id, int e = Language::current());
Vec2 GetLocaleRect_AnchorMax(int id, int e = Language::current());
Vec2 GetLocaleRect_Pivot(int id, int e = Language::current());

}  // namespace LocaleRectNames
