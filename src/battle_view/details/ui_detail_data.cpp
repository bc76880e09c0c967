/*
 * Binds the parts that the skill and passive panels share and switches between them and the note
 * for an empty slot.
 */
#include "battle_view/details/ui_detail_data.h"

#include "frame/windows/optional_ui.h"

using namespace OptionalUI;

void UI_DetailData::fields(Fields& f) {
  f("empty", m_empty_text)("root", m_ui_root)("icon", m_icon)("type", m_type)("name", m_name);
  f("elem", m_elem)("sp", m_sp)("text", m_text);
}

bool UI_DetailData::SetEntry(int icon_type, int id) {
  // Stored before the test for empty, so that a subclass comparing ids recognises a repeated empty
  // slot too.
  m_id = id;
  const bool empty = id == -1 || id == ItemUIDataView::EQP_RELEASE_ID;
  Show(m_empty_text, empty);
  Show(m_icon, !empty);
  Show(m_ui_root, !empty);
  if (!empty) SetIcon(m_icon, icon_type, id);
  return !empty;
}
