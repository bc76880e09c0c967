#include "battle_view/details/ui_psv_data.h"

#include "data/load_data_manager.h"
#include "frame/windows/optional_ui.h"

using namespace OptionalUI;

void UI_PsvData::fields(Fields& f) {
  f("empty", m_empty_text)("icon", m_icon)("type", m_type)("name", m_name);
  f("elem", m_elem)("sp", m_sp)("root", m_ui_root)("text", m_text);
}

void UI_PsvData::Setup(int id, bool same_skip) {
  if (same_skip && id == m_id) return;
  m_id = id;
  SetText(m_type, "");
  Show(m_elem, false);
  Show(m_sp, false);
  const bool empty = id == -1 || id == ItemUIDataView::EQP_RELEASE_ID;
  Show(m_empty_text, empty);
  Show(m_icon, !empty);
  Show(m_ui_root, !empty);
  if (empty) return;
  const LoadDataManager& data = *LoadDataManager::Instance();
  SetIcon(m_icon, ItemUIDataView::eItemType::Psv, id);
  SetText(m_name, data.Psv_GetName(id));
  SetText(m_text, data.Psv_GetText(id));
}
