#include "battle/battle_scene.h"

// What passives have to do runs step by step, in a state of its own.

void BattleScene::Psv_Add_ProcList(std::function<bool()> step) {
  m_psv_proc_list.push_back(std::move(step));
}

void BattleScene::Psv_TempReset() {
  m_psv_temp_arr_p = m_psv_temp_arr_p_aly = m_psv_temp_arr_p_eny = 0;
}

void BattleScene::Psv_Start_ProcList(int next_turn) {
  Psv_TempReset();
  // The script of a skill may have decided the battle.
  if (m_psv_next_turn != TURN_WIN && m_psv_next_turn != TURN_LOSE) m_psv_next_turn = next_turn;
  RequestTurnChange(m_psv_proc_list.empty() ? m_psv_next_turn : TURN_PSV_PROC);
}

void BattleScene::Psv_Run_ProcList() {
  while (!m_psv_proc_list.empty()) {
    if (!m_psv_proc_list.front()()) return;
    Psv_TempReset();
    m_psv_proc_list.pop_front();
  }
  RequestTurnChange(std::exchange(m_psv_next_turn, -1));
}
