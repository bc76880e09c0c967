/*
 * Puts numbers into the bracketed placeholders of interface texts. Only gold gets separators: 1200
 * becomes 1,200 there, but stays 1200 in a count or a gauge.
 */
#include "menus/common/menu_text.h"

#include "core/util_text.h"
#include "data/locale_text_names.h"

using namespace LocaleTextNames;

std::string MenuText::Empty() {
  return GetLocaleText(UTIL_EMPTY_ID);
}

std::string MenuText::Gold(int gold) {
  return Format(UTIL_GOLD_ID, {{"【金額】", Util::ConvSeparator_1000(gold)}});
}

std::string MenuText::Count(int count) {
  return Format(ITEM_COUNT_ID, {{"【個数】", std::to_string(count)}});
}

std::string MenuText::LeftMax(int left, int max) {
  return Format(STS_LEFT_MAX_ID,
                {{"【現在】", std::to_string(left)}, {"【最大】", std::to_string(max)}});
}
