/*
 * Shows the name and text of one passive in the shared panel, leaving the choice between content
 * and empty note to SetEntry.
 */
#include "battle_view/details/ui_psv_data.h"

#include "data/load_data_manager.h"
#include "frame/windows/optional_ui.h"

using namespace OptionalUI;

void UI_PsvData::Setup(int id, bool same_skip) {
  if (same_skip && id == m_id) return;
  // A layout may show skills in the same place.
  SetText(m_type, "");
  Show(m_elem, false);
  Show(m_sp, false);
  // The skill parts are cleared before this, so an empty slot, which returns here, does not keep
  // them.
  if (!SetEntry(ItemUIDataView::eItemType::Psv, id)) return;
  const LoadDataManager& data = *LoadDataManager::Instance();
  SetText(m_name, data.Psv_GetName(id));
  SetText(m_text, data.Psv_GetText(id));
}
