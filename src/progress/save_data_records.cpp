/*
 * Keeps achievement records, clears the bestiary and fills the current prize box. Totals per enemy
 * or skill go through count(), which depends on Achv_Initialize having set the identifier of each
 * row to -1. Gacha_SetListData settles which box is current before it stores that box's prizes and
 * their amounts.
 */
#include <algorithm>

#include "data/load_data_manager.h"
#include "progress/save_data_manager.h"

// Achievements, the bestiary and the prizes of the current box.

namespace {

constexpr int ACHV_MAX_CNT = 99999999, ACHV_VALUE_MAX_CNT = 9999;

// Counts for an identifier in its row, or in the first free one.
void count(PlayerState::Counters& counters, int id, int value) {
  int row = -1;
  for (int i = 0; i < counters.kSizes[0]; ++i) {
    // The search goes on past a free row, since the identifier may still follow further down.
    if (counters(i, 0) == id) {
      row = i;
      break;
    }
    if (row == -1 && counters(i, 0) == -1) row = i;
  }
  // A newly taken row starts from 0. The sum stays in range: 9998 plus 5 stops at 9999.
  int before = counters(row, 0) == id ? counters(row, 1) : 0;
  counters(row, 0) = id;
  counters(row, 1) = std::clamp(before + value, 0, ACHV_VALUE_MAX_CNT);
}

}  // namespace

void SaveDataManager::Achv_Initialize() {
  m_achv_i.clear();
  m_achv_bit.clear();
  for (Counters* counters : {&m_achv_eny, &m_achv_skl}) {
    counters->clear();
    for (int i = 0; i < counters->kSizes[0]; ++i) (*counters)(i, 0) = -1;
  }
}

void SaveDataManager::Achv_UpdEnyKill(int value) {
  int32_t& kills = m_achv_i[ACHV_KIND_I_ENY_KILL];
  kills = AddClamped(kills, value, ACHV_MAX_CNT);
}

void SaveDataManager::Achv_UpdateMaxDmg(int value) {
  int32_t& most = m_achv_i[ACHV_KIND_I_MAX_DMG];
  if (value > most) most = std::clamp(value, 0, ACHV_MAX_CNT);
}

void SaveDataManager::Achv_UpdEny(int id, int value) {
  count(m_achv_eny, id, value);
}

void SaveDataManager::Achv_UpdateSkl(int id, int value) {
  count(m_achv_skl, id, value);
}

bool SaveDataManager::Achv_UpdateBitOn(int kind, int id) {
  auto bits = m_achv_bit.row(kind);
  // True comes back only when the bit was off, so a caller can tell a new entry from a known one.
  if (Util::BitCheck(bits, id)) return false;
  Util::BitOn(bits, id);
  return true;
}

void SaveDataManager::Mnstr_Initialize(bool is_transfor) {
  if (!is_transfor) m_mnstr_i.clear();
}

void SaveDataManager::Gacha_SetListData() {
  LoadDataManager& data = Data();
  const int boxes = data.m_gacha_tbl.len();
  if (boxes == 0) {
    m_Gacha_type = 0;
    m_Gacha_sh.clear();
    return;
  }
  if (m_Gacha_type >= boxes) {
    m_Gacha_type = 0;
    m_Gacha_initflag = true;
  }
  // Once all boxes have been gone through, only those that may appear again follow each other.
  if (m_Gacha_initflag) {
    // With three boxes, box 1 current and only box 0 allowed to return, this steps 1, 2, 0.
    // Counting the steps ends the search when no box may return.
    int passed = 0;
    for (; passed < boxes && !data.GachaTbl_CanReAppearance(m_Gacha_type); ++passed)
      m_Gacha_type = (m_Gacha_type + 1) % boxes;
    if (passed == boxes) m_Gacha_type = 0;
  }

  // The length and the prizes read below belong to the copied table, so the copy comes first.
  data.Init_CopyListTable(m_Gacha_type);
  for (int i = 0; i < data.m_copy_gacha_len; ++i) {
    int prize = data.gacha_table_id(i);
    m_Gacha_sh(i, SAVE_GACHA_I_INDEX) = prize;
    m_Gacha_sh(i, SAVE_GACHA_I_NUM) = data.gacha_max(prize);
  }
}
