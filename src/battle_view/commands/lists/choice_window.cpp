/*
 * Draws what the rows of the item, skill and ammunition windows share: icon, name, count and a
 * text color that tells whether the row can be used.
 */
#include "battle_view/commands/lists/choice_window.h"

#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "frame/windows/optional_ui.h"

using namespace OptionalUI;

namespace {
std::string NameOf(int type, int id) {
  // An empty row gets the localized text for empty, and -1 is not looked up as a name.
  if (id == -1) return LocaleTextNames::GetLocaleText(LocaleTextNames::UTIL_EMPTY_ID);
  const LoadDataManager& data = *LoadDataManager::Instance();
  return type == ItemUIDataView::eItemType::Skl ? data.Skl_GetName(id) : data.Matl_GetName(id);
}
}  // namespace

void ChoiceRow::fields(Fields& f) {
  Btn_Scroll::fields(f);
  f("icon", m_icon)("title", m_name)("count", m_cnt);
}

Color ChoiceRow::TextColor(bool can_use) {
  return can_use ? ConstantName::GetTextColor_Default() : ConstantName::GetTextColor_Gray();
}

void ChoiceRow::Show(int type, int id, bool can_use, const std::string& count) {
  // The icon's flag is the reverse of can_use, while the text colors below take it directly.
  SetIcon(m_icon, type, id, !can_use);
  SetText(m_name, NameOf(type, id));
  // Callers may format a count for an empty row as well; it is dropped here.
  SetText(m_cnt, id == -1 ? "" : count);
  SetColor(m_name, TextColor(can_use));
  SetColor(m_cnt, TextColor(can_use));
}
