/*
 * Collects what shops sell and the rows of one gacha table, filtering by shop, kind or story flag.
 */
#include "core/story_flags.h"
#include "data/load_data_manager.h"

void LoadDataManager::Shop_GetItemIDs(int shop, int kind, std::vector<int>& list) const {
  // A kind outside this range means no filter. Matches are appended, so the caller clears the list
  // if needed.
  bool any = kind < EquipmentRow::Wpn || kind > EquipmentRow::Idea + 1;
  for (const ShopRow& row : m_shop)
    if (row.id != -1 && row.shops[shop] && (any || Eqp_GetArrType(row.id) == kind))
      list.push_back(row.id);
}

std::vector<int> LoadDataManager::Shop_GetItemIDs_SP_Only() const {
  constexpr int kSpecialRound = 2;
  std::vector<int> list;
  for (int p = 0; p < m_matl.len(); ++p)
    if (Matl_GetCategory(p) == kSpecialRound && Matl_GetAlbum(p) != -1 &&
        StoryFlags::Current()->CheckFlg(Matl_GetSell(p)))
      list.push_back(MATL_ID_SUB + p);
  return list;
}

void LoadDataManager::Init_CopyListTable(int type) {
  // Only the first m_copy_gacha_len entries are valid; older rows may remain behind them, and
  // matches beyond the array's size are dropped.
  m_copy_gacha_len = 0;
  for (const GachaRow& row : m_gacha)
    if (row.table == type && m_copy_gacha_len < COPY_LOAD_GACHA_SIZE)
      m_copy_gacha.all[m_copy_gacha_len++] = row;
}
