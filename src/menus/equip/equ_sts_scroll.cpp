/*
 * Lists what can go into one equipment slot. Register_Status adds the row for taking off, then
 * pieces worn by others, then those nobody wears. The group number of a worn piece holds its
 * wearer, which SetNodeUnique decodes to show his face instead of a count.
 */
#include "menus/equip/equ_sts_scroll.h"

#include "data/load_data_manager.h"
#include "frame/windows/item_ui_data_view.h"
#include "menus/common/item_row.h"
#include "menus/common/menu_text.h"
#include "progress/save_data_manager.h"

using eItem = PlayerState::eItem_Type;

void EquStsScroll::Register_Status(const EquipSlot& slot) {
  // Stored first, because both list builders read the slot from here.
  m_slot = slot;
  const int type = slot.Type();
  Register();
  if (type == eItem::Armr || type == eItem::Ring || type == eItem::Idea)
    AddIndexes(ItemUIDataView::EQP_RELEASE_ID);
  SetEquipedList();
  SetList_Eqp();
}

void EquStsScroll::SetEquipedList() {
  const int type = m_slot.Type();
  for (const EquipSlot& other : EquipSlot::Filled(type)) {
    // Other pieces count only from the same slot number, while ideas may come from any slot of
    // another wearer.
    if (other.wearer == m_slot.wearer || (type != eItem::Idea && other.slot != m_slot.slot))
      continue;
    // The robot's mind and his own ideas stay with him.
    if (other.IsRock() &&
        (type == eItem::CPU || (type == eItem::Idea && !m_slot.Takes(other.Get()))))
      continue;
    // The 1 added keeps wearer 0 apart from pieces nobody wears, whose group is below GROUP_STEP.
    // Wearer 2 with machine slot 3 gives 3 * GROUP_STEP + 3.
    AddIndexes(other.Get(), (other.wearer + 1) * GROUP_STEP + (other.is_machine ? other.slot : 0));
  }
}

void EquStsScroll::SetList_Eqp() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const int type = m_slot.Type();
  std::vector<int> rows;
  for (int row = 0; row < data.Eqp_GetArrayLength(type); ++row)
    if (SaveDataManager::Instance()->Item_GetLeft(type, row) > 0 && m_slot.Takes(row))
      rows.push_back(row);
  // Sorted by album number, not by table row.
  AddSorted(std::move(rows), [&](int row) { return data.Eqp_GetAlbum(type, row); });
}

std::optional<EquipSlot> EquStsScroll::GetEquiper(int group) const {
  if (group < GROUP_STEP) return {};
  // Undoes the sum made in SetEquipedList: 3 * GROUP_STEP + 3 gives back wearer 2 and slot 3.
  // Without a machine the slot isn't in the number, so the one being filled is used.
  return EquipSlot{m_slot.is_machine, group / GROUP_STEP - 1,
                   m_slot.is_machine ? group % GROUP_STEP : m_slot.slot};
}

void EquStsScroll::SetNodeUnique(int index, Object& node) {
  ItemRow* row = Bind<ItemRow>(index, node);
  if (!row) return;
  const int id = GetID(index);
  row->GroupIndex = GetGroup(index);
  row->Show(m_slot.Type(), id);
  row->SetGray(id == EMPTY);
  // Show has emptied the right end, so the empty and the unequip rows stay blank there.
  if (const auto other = GetEquiper(GetGroup(index)))
    row->SetFace(other->WearerFace());
  else if (id != EMPTY && id != ItemUIDataView::EQP_RELEASE_ID)
    row->SetValue(MenuText::Count(SaveDataManager::Instance()->Item_GetLeft(m_slot.Type(), id)));
}
