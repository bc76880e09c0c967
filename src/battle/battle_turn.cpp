/*
 * Ends the battle when a side has nobody left alive, starts the playback of recorded views and
 * sets up the step-by-step run of lasting effects.
 */
#include "battle/battle_scene.h"

bool BattleScene::TurnCalc_DeadCheck(bool turn_change_cnacel) {
  // If both sides are down at once, the battle is lost.
  const bool lost = GetAlyAliveCnt() == 0, won = !lost && GetEnyAliveCnt() == 0;
  // With the flag set it only reports the result and leaves the state alone.
  if (turn_change_cnacel || (!lost && !won)) return lost || won;
  if (won) View().Show_Victory();
  RequestTurnChange(lost ? TURN_LOSE : m_last_boss ? TURN_WIN_LAST_BOSS : TURN_WIN);
  return true;
}

void BattleScene::TurnCalc_ViewProc() {
  if (m_cmd_first_proc) return;
  View().ViewCtrl_Proc();
}

void BattleScene::Buf_RequestStart(bool prev, int cut, int next_turn) {
  m_buf_proc_cut = cut;
  m_buf_init = true;
  m_buf_proc_prev = prev;
  RequestTurnChange(next_turn);
}
