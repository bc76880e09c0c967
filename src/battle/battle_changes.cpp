#include <algorithm>

#include "battle/battle_scene.h"

// Enemies that turn into others, and those that come and go with them.

void BattleScene::EnyChange_Initialize() {
  m_eny_change_afts.clear();
}

void BattleScene::EnyChange_SetAft(int e, int id) {
  m_eny_change_afts.resize(m_eny_cnt);
  auto free = std::find_if(m_eny_change_afts.begin(), m_eny_change_afts.end(),
                           [](const sEnyChangeAft& aft) { return aft.e == eEnyChange_Aft::None; });
  if (free != m_eny_change_afts.end()) *free = {e, id};
}

bool BattleScene::EnyChange_IsAft(int e) const {
  return std::any_of(m_eny_change_afts.begin(), m_eny_change_afts.end(),
                     [&](const sEnyChangeAft& aft) { return aft.e == e && aft.id != -1; });
}

void BattleScene::EnyChange_AftReset(int e) {
  for (sEnyChangeAft& aft : m_eny_change_afts)
    if (aft.e == e) aft = {};
}

// The enemies that the entries of a kind are about. Each entry takes one that `does` it.
template <class Func>
std::vector<int> BattleScene::EnyChange_Each(int e, Func does) {
  std::vector<int> found;
  for (const sEnyChangeAft& aft : m_eny_change_afts) {
    if (aft.e != e || aft.id == -1) continue;
    for (const auto& eny : m_enys)
      if (eny->GetID() == aft.id && does(*eny)) {
        found.push_back(eny->GetChrP());
        break;
      }
  }
  EnyChange_AftReset(e);
  return found;
}

void BattleScene::EnyChange_SetSts(int p, int id, bool hp_reset) {
  Chr_Eny& eny = GetEny(p);
  eny.EnyChangeID(id, hp_reset);
  eny.SetTurnCnt(0);
}

std::vector<int> BattleScene::EnyChange_Kill() {
  return EnyChange_Each(eEnyChange_Aft::Kill, [](Chr_Eny& eny) {
    if (!eny.IsAlive()) return false;
    eny.Vanish();
    return true;
  });
}

std::vector<int> BattleScene::EnyChange_Summon() {
  return EnyChange_Each(eEnyChange_Aft::Summon,
                        [&](Chr_Eny& eny) { return eny.Calc_Summon(*this, 100, true) > 0; });
}

// The turn that set it off has no end, where its actor's counter would be set going again.
void BattleScene::LastBoss_Finish() {
  m_last_boss = true;
  Calc_Turn_Counter();
  RequestTurnChange(TURN_CMD_INIT_PREV);
}
