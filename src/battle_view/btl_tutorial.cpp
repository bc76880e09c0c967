/*
 * Maps a tutorial target to its locale text, with a fallback for values outside the enum.
 */
#include "battle_view/btl_tutorial.h"

#include "data/locale_text_names.h"

std::string e_tuto_tgt::GetText(int e) {
  using namespace LocaleTextNames;
  if (e == Btl_Tutorial::eTgt::Order) return GetLocaleText(TUTO_BTL_ORDER_ID);
  return e == Btl_Tutorial::eTgt::SP ? GetLocaleText(TUTO_BTL_SP_ID) : "";
}
