/*
 * Keeps the inventory as counts per kind and row, and works out what items do. Counts include worn
 * copies; Item_GetLeft takes those off by searching the equipment of characters and machines.
 * Materials are looked up through their own master table, which is why many methods branch on the
 * kind. Effects of equipment are read from master data on each call, through ItemEff_GetRow and
 * ItemEff_GetWorn, and those of materials follow from the counts.
 */
#include <algorithm>

#include "data/battle_enums.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "progress/save_data_manager.h"

// The inventory and the effects of items.

using Util_Game::eItemEff;

namespace {

int limitOf(const LoadDataManager& data, int type, int p) {
  return type == PlayerState::eItem_Type::Matl ? data.Matl_GetCntLimit(p)
                                               : data.Eqp_GetLimit(type, p);
}

}  // namespace

int SaveDataManager::Item_GetItemTypeAtID(int id) const {
  return Data().Eqp_GetArrType(id);
}

int SaveDataManager::Item_GetID(int type, int p) const {
  if (p == -1) return -1;
  return type == eItem_Type::Matl ? Data().Matl_GetID(p) : Data().Eqp_GetID(type, p);
}

// Filling up to the limit is allowed: with 95 owned and a limit of 99, 4 more fit but 5 don't.
bool SaveDataManager::Item_IsFreeSpace(int type, int cnt, int p) const {
  return limitOf(Data(), type, p) >= Item_GetCnt(type, p) + cnt;
}

// True as soon as the limit is reached, not only beyond it.
bool SaveDataManager::Item_IsHaveCntLimitOver(int type, int id) const {
  LoadDataManager& data = Data();
  int p = type == eItem_Type::Matl ? data.Matl_GetArrP(id) : data.Eqp_GetArrP(type, id);
  return Item_GetCnt(type, p) >=
         limitOf(data, type == eItem_Type::Matl ? type : data.Eqp_GetArrType(id), p);
}

// Kinds up to Ring are worn by humans. Those after it, up to Idea, sit in the Varnek and the
// robot, in one or more slots per kind. With 5 owned and 2 in use the result is 3.
int SaveDataManager::Item_GetLeft(int type, int p) const {
  LoadDataManager& data = Data();
  int left = Item_GetCnt(type, p);
  if (type <= eItem_Type::Ring) {
    for (int id = 0; id < PARTY_LEN; ++id)
      if (data.Chr_IsCanEntryBattle(id) && !data.Chr_IsRock(id) && Chr_Eqp_GetID(id, type) == p)
        --left;
  } else if (type <= eItem_Type::Idea) {
    for (int slot = 0; slot < CHR_EQUIP_LEN; ++slot) {
      if (Chr_Eqp_ConvSaveToData(slot, true) != type) continue;
      // The comparison counts as 1 or 0, so each slot that holds the row takes off one copy. The
      // robot is counted through his character slots below.
      for (int id = 0; id < ConstantName::VNK_ROCK_ID; ++id) left -= Vnk_Eqp_GetID(id, slot) == p;
      left -= Chr_Eqp_GetID(ConstantName::CHR_ROCK_ID, slot) == p;
    }
  }
  return left;
}

// Several characters may wear copies of one row; the one with the lowest ID is returned.
int SaveDataManager::Item_GetEqpUserID(int type, int p) const {
  if (p == -1 || type < eItem_Type::Wpn || type > eItem_Type::Ring) return -1;
  for (int id = 0; id < CHR_LEN; ++id)
    if (!Data().Chr_IsRock(id) && Chr_Eqp_GetID(id, type) == p) return id;
  return -1;
}

int SaveDataManager::Item_Add(int type, int id, int cnt, bool) {
  int p = type == eItem_Type::Matl ? id : Data().Eqp_GetArrP(type, id);
  // What exceeds the limit is lost: 95 + 10 with a limit of 99 gives 99. The inner max keeps the
  // upper bound from falling below 0, which std::clamp doesn't allow.
  m_item_sh(type, p, ITEM_SH_CNT) =
      std::clamp(Item_GetCnt(type, p) + cnt, 0, std::max(limitOf(Data(), type, p), 0));
  if (type == eItem_Type::Matl) {
    int16_t& mark = m_item_sh(type, p, ITEM_SH_NEW_FLG);
    // Only a material without a mark becomes new, so finding more of a known one doesn't announce
    // it again.
    if (mark == eMatl_Get::None) mark = eMatl_Get::New;
    m_item_eff_need_upd = true;
  }
  return p;
}

// A count of -1 removes all copies. The mark is cleared even when some are left.
void SaveDataManager::Item_Release(int type, int p, int cnt, bool) {
  int left = cnt == -1 ? 0 : Item_GetCnt(type, p) - cnt;
  m_item_sh(type, p, ITEM_SH_CNT) = std::clamp(left, 0, std::max(limitOf(Data(), type, p), 0));
  m_item_sh(type, p, ITEM_SH_NEW_FLG) = 0;
}

// Applies no upper limit, unlike Item_Add; the caller has to keep to it.
void SaveDataManager::Item_SetCnt(int type, int p, int cnt) {
  m_item_sh(type, p, ITEM_SH_CNT) = std::max(cnt, 0);
  if (cnt > 0) m_item_sh(type, p, ITEM_SH_NEW_FLG) = 1;
}

void SaveDataManager::Matl_Add(int p, int cnt) {
  if (cnt > 0) Item_Add(eItem_Type::Matl, p, cnt);
  // The sign is turned, so a change of -1 removes one copy and isn't taken for the -1 that means
  // all.
  if (cnt < 0) Item_Release(eItem_Type::Matl, p, -cnt);
}

// A cleared game that is carried over keeps all but the story's own materials.
void SaveDataManager::Item_Initialize(bool skip_matl_reset, bool is_transfor) {
  // Priv_Initialize passes the same value for both parameters: either everything is emptied, or
  // only materials of category 0 lose count and mark.
  if (!is_transfor) m_item_sh.clear();
  for (int p = 0; p < ITEM_SIZE; ++p) {
    bool story = is_transfor && Data().Matl_GetCategory(p) == 0;
    if (story) m_item_sh(eItem_Type::Matl, p, ITEM_SH_CNT) = 0;
    if (story || !skip_matl_reset) Item_ClearNewFlg(eItem_Type::Matl, p);
  }
}

void SaveDataManager::Item_MatRogueRelease() {
  for (int p = 0; p < MatlLength(); ++p)
    if (!Data().Matl_IsRogueLike(p)) Item_Release(eItem_Type::Matl, p, -1);
}

std::vector<int> SaveDataManager::Item_MatRogueRevert() const {
  std::vector<int> list;
  // Packs row and count into one number: row 12 with 34 copies gives 12034. Counts have to stay
  // below 1000, or they would run into the row.
  for (int p = 0; p < MatlLength(); ++p)
    if (Data().Matl_IsRogueLike(p) && Item_IsHave(eItem_Type::Matl, p))
      list.push_back(p * 1000 + Item_GetCnt(eItem_Type::Matl, p));
  return list;
}

int SaveDataManager::MatlLength() {
  // The master table may be longer than the inventory, whose rows end at ITEM_SIZE.
  return std::min(Data().m_matl.len(), ITEM_SIZE);
}

// --- effects

// Totals over all items: nothing adds to them, so that callers get the effects of equipment and
// materials alone.
int SaveDataManager::ItemEff_GetValue(int eff, int type) {
  // Entering or leaving a run makes the totals stale, just as a new material does.
  if (m_item_eff_need_upd || m_item_eff_prev_rogue != Rogue_IsEnable()) ItemEff_AllUpd();
  if (eff == eItemEff::Elem_Rst) return m_item_eff_elem_rst_vals[type];
  if (eff == eItemEff::Buf_Rst) {
    // Each row is a pair of type and value. Type -1 marks an empty row, so a search for -1 must
    // not begin.
    for (int row = 0; type != -1 && row < 15; ++row)
      if (m_item_eff_buf_rst_vals(row, 0) == type) return m_item_eff_buf_rst_vals(row, 1);
    return 0;
  }
  return eff <= eItemEff::Combo_Rst ? m_item_eff_vals[eff] : 0;
}

void SaveDataManager::ItemEff_AllUpd() {
  m_item_eff_need_upd = false;
  m_item_eff_prev_rogue = Rogue_IsEnable();
  m_item_eff_vals.clear();
  m_item_eff_elem_dmg_vals.clear();
  m_item_eff_elem_rst_vals.clear();
  m_item_eff_matl_stack_vals.clear();
  m_item_eff_buf_rst_vals.clear();
  for (int row = 0; row < 10; ++row) m_item_eff_matl_stack_vals(row, 0) = -1;
  // Marks the rows as empty for the search in ItemEff_GetValue.
  for (int row = 0; row < 15; ++row) m_item_eff_buf_rst_vals(row, 0) = -1;
}

// A row of equipment has two effect slots, and both are returned without a look at their content.
// Row -1, an empty slot, has none.
std::vector<SaveDataManager::sItemEff> SaveDataManager::ItemEff_GetRow(int type, int p) const {
  if (p == -1) return {};
  std::vector<sItemEff> effects;
  for (int slot = 0; slot < 2; ++slot)
    effects.push_back({Data().Eqp_GetEff(type, p, slot), Data().Eqp_GetEff_Type(type, p, slot),
                       Data().Eqp_GetEff_Val(type, p, slot)});
  return effects;
}

std::vector<SaveDataManager::sItemEff> SaveDataManager::ItemEff_GetWorn(int chr_id) const {
  std::vector<sItemEff> effects;
  // The robot wears none of the three kinds below.
  if (Data().Chr_IsRock(chr_id)) return effects;
  for (int type : {eItem_Type::Wpn, eItem_Type::Armr, eItem_Type::Ring})
    for (const sItemEff& e : ItemEff_GetRow(type, Chr_Eqp_GetID(chr_id, type)))
      effects.push_back(e);
  return effects;
}

// Adds up every match whatever its type: effects of 5 and 3 give 8.
int SaveDataManager::ItemEff_GetEqpVal(int chr_id, int eff) const {
  int sum = 0;
  for (const sItemEff& e : ItemEff_GetWorn(chr_id)) sum += e.eff == eff ? e.val : 0;
  return sum;
}

int SaveDataManager::ItemEff_GetEqpVal(int, int eqp_p, int type, int eff) const {
  int sum = 0;
  for (const sItemEff& e : ItemEff_GetRow(type, eqp_p)) sum += e.eff == eff ? e.val : 0;
  return sum;
}

// What owned materials give by themselves: the general ones, for one character also those of the
// story.
int SaveDataManager::Matl_GetItemEff(int eff, bool isVelna) const {
  LoadDataManager& data = Data();
  int sum = 0;
  for (int p = 0; p < MatlLength(); ++p) {
    int category = data.Matl_GetCategory(p);
    // Each copy counts: 3 copies with a value of 5 add 15.
    if ((category == 4 || (isVelna && category == 0)) && data.Matl_GetEff_Ex(p) == eff)
      sum += Item_GetCnt(eItem_Type::Matl, p) * data.Matl_GetVal(p);
  }
  return sum;
}
