/*
 * Builds the inventory's list for one tab: first what is worn, then the free copies of each item
 * type. An entry is a row number plus a group code, and the code carries both the wearer and the
 * type. SetEquipedList and AddFree write these codes, and GetItemType and SetNodeUnique read them
 * back, so all four must agree on the layout.
 */
#include "menus/items/item_scroll.h"

#include <algorithm>
#include <array>

#include "data/load_data_manager.h"
#include "menus/common/item_row.h"
#include "menus/common/menu_text.h"
#include "menus/equip/equip_slot.h"
#include "progress/save_data_manager.h"

using eItem = PlayerState::eItem_Type;

namespace {
// Indexed by the tab. A tab with several types counts on from its first, so those types must have
// consecutive numbers.
constexpr std::array<int, 6> FIRST_TYPES{eItem::Matl, eItem::Wpn, eItem::Wpn_G,
                                         eItem::Core, eItem::CPU, eItem::Idea};
}

int ItemScroll::FirstType() const {
  return FIRST_TYPES[m_list_type];
}

int ItemScroll::ListOf(int type) {
  if (type <= eItem::Ring) return eList::Human;
  // The later human types are not in the table, which is why they are dealt with above. Any other
  // type has to be in it, or the result is 6, one past the last tab.
  return static_cast<int>(std::ranges::find(FIRST_TYPES, type) - FIRST_TYPES.begin());
}

int ItemScroll::GetItemType(int group) const {
  // Wearer 2 with the tab's second type is coded 3 * GROUP_STEP + BTN_GP_LIST + 1; the remainder
  // drops the wearer and leaves 1 to add. Groups below BTN_GP_LIST count as the first type.
  return FirstType() + std::max(group % GROUP_STEP - BTN_GP_LIST, 0);
}

void ItemScroll::SetList(int tab) {
  m_list_type = tab;
  Register();
  if (tab != eList::Item) SetEquipedList();
  for (int sub = 0; sub < TypeCount(); ++sub) AddFree(FirstType() + sub, BTN_GP_LIST + sub);
  Rebuild(tab);
}

void ItemScroll::SetEquipedList() {
  std::vector<EquipSlot> slots;
  for (int sub = 0; sub < TypeCount(); ++sub)
    std::ranges::copy(EquipSlot::Filled(FirstType() + sub), std::back_inserter(slots));
  // Filled goes type by type, so this brings each person's things together. Being stable, it keeps
  // them in the order of their types.
  if (m_list_type == eList::Human) std::ranges::stable_sort(slots, {}, &EquipSlot::wearer);
  for (const EquipSlot& slot : slots)
    AddIndexes(slot.Get(),
               (slot.wearer + 1) * GROUP_STEP + BTN_GP_LIST + slot.Type() - FirstType());
}

void ItemScroll::AddFree(int type, int group) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const auto album = [&](int row) {
    return type == eItem::Matl ? data.Matl_GetAlbum(row) : data.Eqp_GetAlbum(type, row);
  };
  const int len = type == eItem::Matl ? data.m_matl.len() : data.Eqp_GetArrayLength(type);
  std::vector<int> rows;
  for (int row = 0; row < len; ++row)
    if (SaveDataManager::Instance()->Item_GetLeft(type, row) > 0 && album(row) != -1)
      rows.push_back(row);
  AddSorted(std::move(rows), album, group);
}

void ItemScroll::SetNodeUnique(int index, Object& node) {
  ItemRow* row = Bind<ItemRow>(index, node);
  if (!row) return;
  const int id = GetID(index), group = GetGroup(index), type = GetItemType(group);
  row->GroupIndex = group;
  row->Show(type, id);
  // Undoes the + 1 of SetEquipedList. The slot's number can stay 0, because WearerFace looks at
  // the wearer alone.
  if (group >= GROUP_STEP)
    row->SetFace(EquipSlot{m_list_type != eList::Human, group / GROUP_STEP - 1}.WearerFace());
  else if (id != EMPTY)
    row->SetValue(MenuText::Count(SaveDataManager::Instance()->Item_GetLeft(type, id)));
}
