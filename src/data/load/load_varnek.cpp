/*
 * Reads the fighting values of a Varnek, counted from eVnk_Sts::ATK with Atk_Sub folded into it,
 * and adds up remodel gold over a span of levels through LevelsGold.
 */
#include <algorithm>

#include "data/load_data_manager.h"
#include "progress/player_state.h"

namespace {
using eVnk_Sts = PlayerState::eVnk_Sts;

// What the remodel levels from first on cost together, each rounded down from the one before.
int LevelsGold(const VarnekRow::Remodel& remodel, int first, int count) {
  float growth = remodel.gold_rate / 100.0f + 1;
  int gold = remodel.gold;
  double sum = 0;
  // Starts at level 0 even when first is higher, since each price comes from the rounded one
  // before. With gold 100 and gold_rate 50 the levels cost 100, 150, 225 and 337, so first 1 and
  // count 2 give 150 + 225 = 375.
  for (int level = 0; level < first + count; ++level) {
    if (level >= first) sum += gold;
    gold = TruncToInt(growth * static_cast<float>(gold));
  }
  return TruncToInt(sum);
}
}  // namespace

int LoadDataManager::Vnk_GetSts(int id, int e, bool sub) const {
  if (e == eVnk_Sts::Atk_Sub) e = eVnk_Sts::ATK;
  int value = m_vnk[id].sts[e - eVnk_Sts::ATK];
  return sub ? value + Vnk_Get_StsSub(id, e) : value;
}

int LoadDataManager::Vnk_Get_StsSub(int id, int e) const {
  if (e == eVnk_Sts::Atk_Sub) e = eVnk_Sts::ATK;
  return m_vnk[id].sub[e - eVnk_Sts::ATK];
}

int LoadDataManager::Vnk_GetRemodelGold(int id, int kind, int now_level, int tgt_level) const {
  int from = std::max(0, std::min(now_level, tgt_level));
  return LevelsGold(m_vnk[id].remodel[kind], from, std::max(now_level, tgt_level) - from);
}
