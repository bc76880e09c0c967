/*
 * Fills a list row from an item type and a table row. Show writes the icon and name and resets
 * value, face and gray, so a caller sets those three after it. If it didn't, a row bound to
 * another item would keep the old ones.
 */
#include "menus/common/item_row.h"

#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/windows/item_ui_data_view.h"
#include "menus/common/menu_text.h"

namespace {
std::string NameOf(int type, int p) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  // Both special numbers must be caught before the table lookups, because neither is a row.
  if (p == -1) return MenuText::Empty();
  if (p == ItemUIDataView::EQP_RELEASE_ID)
    return LocaleTextNames::GetLocaleText(LocaleTextNames::M_EQU_RELEASE_ID);
  return type == ItemUIDataView::eItemType::Matl ? data.Matl_GetName(p) : data.Eqp_GetName(type, p);
}
}  // namespace

void ItemRow::fields(Fields& f) {
  Btn_Scroll::fields(f);
  needed(f)("icon", m_icon)("title", m_name)("value", m_value);
  f("face", m_equiper);
}

void ItemRow::Show(int type, int p) {
  ItemUIDataView::SetIcon(*m_icon, type, p, 1, false);
  m_name->setText(NameOf(type, p));
  SetValue("");
  SetFace(nullptr);
  SetGray(false);
}

void ItemRow::SetFace(Sprite* face) {
  // The face is the one part a layout may leave out.
  if (!m_equiper) return;
  // A null face hides the image as well as emptying it.
  m_equiper->object().setActive(face);
  m_equiper->setSprite(face);
}

void ItemRow::SetGray(bool gray) {
  m_name->setColor(gray ? ConstantName::GetTextColor_Gray() : ConstantName::GetTextColor_Default());
}
