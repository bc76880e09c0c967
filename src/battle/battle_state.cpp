/*
 * Finds combatants by side and slot, counts the living and the dead, and keeps the list of beaten
 * enemies.
 */
#include "battle/battle_state.h"

#include <algorithm>

#include "progress/user_scene_manager.h"

BattleState::BattleState() : BaseScene(eUserSceneKind::Battle) {
  constexpr int PSV_FLG_LEN = 540;  // more than a battle fills
  m_psv_flg_list.reserve(PSV_FLG_LEN);
}

Chr_Root& BattleState::GetChr(bool is_aly, int p) const {
  if (is_aly) return GetAly(p);
  return GetEny(p);
}

int BattleState::GetAlyAliveCnt() const {
  return static_cast<int>(
      std::count_if(m_alys.begin(), m_alys.end(), [](const auto& aly) { return aly->IsAlive(); }));
}

int BattleState::GetEnyAliveCnt() const {
  return static_cast<int>(
      std::count_if(m_enys.begin(), m_enys.end(), [](const auto& eny) { return eny->IsAlive(); }));
}

int BattleState::GetEnyDeadCnt(bool skip_summon) const {
  // Not simply the total less the living: enemies for whom IsAliveCntContain is false are left
  // out.
  return static_cast<int>(std::count_if(m_enys.begin(), m_enys.end(), [&](const auto& eny) {
    return !eny->IsAlive() && eny->IsAliveCntContain() && !(skip_summon && eny->IsSummon());
  }));
}

void BattleState::RemoveEnyDeadCnt(int id) {
  // Takes out the first match only: 7, 3, 7 without 7 leaves 3, 7. An unknown id changes nothing.
  auto found = std::find(m_dead_eny_ids.begin(), m_dead_eny_ids.end(), id);
  if (found != m_dead_eny_ids.end()) m_dead_eny_ids.erase(found);
}
