/*
 * Looks up and ages the lasting effects that skills and passives have left in m_psv_flg_list. An
 * entry is known by its source, which is the user, slot and effect row, and apart from that says
 * whom it covers. The battle finds an entry by source to strengthen or remove it, and asks by
 * target what a combatant gains or loses. Positions in the list hold only until the next removal.
 */
#include <algorithm>

#include "battle/battle_scene.h"

using Util_Game::eSkl_Eff;
using Util_Game::eSkl_Eff_FlgSts;

int BattleScene::PsvFlg_ExistsIfArrayP(bool is_psv, bool user_aly, int user_p, int slot_p,
                                       int eff_p) const {
  auto found = std::find_if(m_psv_flg_list.begin(), m_psv_flg_list.end(), [&](const sPsvFlg& flg) {
    return flg.m_is_psv == is_psv && flg.m_user_aly == user_aly && flg.m_user_p == user_p &&
           flg.m_slot_p == slot_p && flg.m_eff_p == eff_p;
  });
  return found == m_psv_flg_list.end() ? -1 : static_cast<int>(found - m_psv_flg_list.begin());
}

// val_p picks the one value that grows: 1 adds val_2 and ignores the others. p has to be a valid
// position, since at() throws on the -1 of a failed search.
void BattleScene::PsvFlg_Dup(int p, int val_1, int val_2, int val_3, int val_p) {
  sPsvFlg& flg = m_psv_flg_list.at(p);
  if (val_p == 0) flg.m_val_1 += val_1;
  if (val_p == 1) flg.m_val_2 += val_2;
  if (val_p == 2) flg.m_val_3 += val_3;
}

void BattleScene::PsvFlg_SklTurnProc(bool user_aly, int user_p) {
  // Runs backwards, so that removing entry p doesn't shift those still to be visited.
  for (int p = static_cast<int>(m_psv_flg_list.size()) - 1; p >= 0; --p) {
    sPsvFlg& flg = m_psv_flg_list[p];
    bool counts = !flg.m_is_psv || flg.m_psv_calc_turn;
    if (!counts || flg.m_user_aly != user_aly || flg.m_user_p != user_p) continue;
    // Less than one turn never runs out, PSV_FLG_SKL_TURN_INFINIT among it.
    if (flg.m_skl_turn >= 1 && --flg.m_skl_turn < 1) PsvFlg_Remove(p);
  }
}

bool BattleScene::PsvFlg_Exists(int e, int val, bool tgt_aly, int tgt_p) const {
  return std::any_of(m_psv_flg_list.begin(), m_psv_flg_list.end(), [&](const sPsvFlg& flg) {
    // An entry for all covers its whole target side, its own user included;
    // m_tgt_all_including_self counts only in PsvFlg_ExistsFlgSts.
    return flg.m_eff == e && flg.m_val_1 == val && flg.m_tgt_aly == tgt_aly &&
           (flg.m_tgt_all || flg.m_tgt_p == tgt_p);
  });
}

int BattleScene::PsvFlg_ExistsFlgSts(int sts, const Chr_Root& chr, int dead_cnt, bool minus_disable,
                                     bool plus_disable) const {
  auto covers = [&](const sPsvFlg& flg) {
    if (flg.m_tgt_aly != chr.IsAly()) return false;
    if (!flg.m_tgt_all) return flg.m_tgt_p == chr.GetChrP();
    bool source = flg.m_user_aly == chr.IsAly() && flg.m_user_p == chr.GetChrP();
    return !source || flg.m_tgt_all_including_self;
  };
  const bool limit = sts == eSkl_Eff_FlgSts::Dmg_Limit;
  // Limits don't add up, the lowest one wins: 50 and 30 give 30, and none exceeds 100. Other
  // values are summed, so 20 and -5 give 15.
  int sum = limit ? 100 : 0;
  bool any = false;
  for (const sPsvFlg& flg : m_psv_flg_list) {
    if (flg.m_val_1 != sts || !covers(flg)) continue;
    int val = 0;
    switch (flg.m_eff) {
      case eSkl_Eff::C_Sts:
        val = flg.m_val_2;
        break;
      case eSkl_Eff::C_Sts_RateUp:
        val = flg.m_val_2 * chr.Sts_HP_GetRate_RateUpValue();
        break;
      case eSkl_Eff::C_Sts_DeadCnt:
        val = flg.m_val_2 * dead_cnt;
        break;
      case eSkl_Eff::C_Sts_Disable:
        // One such entry cancels the whole status, whatever was summed before it.
        return 0;
    }
    // Despite their names, the two parameters let values through when true: minus_disable the
    // negative ones, plus_disable the positive ones.
    if (val == 0 || !(val < 0 ? minus_disable : plus_disable)) continue;
    // m_val_3 bounds each entry by itself, on the side of its sign: 40 with 25 becomes 25, -40
    // with -25 becomes -25, and 0 sets no bound.
    if (flg.m_val_3 > 0) val = std::min(val, flg.m_val_3);
    if (flg.m_val_3 < 0) val = std::max(val, flg.m_val_3);
    sum = limit ? std::min(sum, val) : sum + val;
    any = true;
  }
  // Without a matching entry the result is 0 for limits too, not the 100 they start from.
  return any ? sum : 0;
}
