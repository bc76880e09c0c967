#include "battle/battle_scene.h"

// Who acts next: the counter of everybody fills by his speed, and the fullest one over the mark has
// the turn.

void BattleScene::Calc_Turn_Act_Count() {
  // Passives of the last turn's end may change counters, which happens only as it is shown.
  if (!m_records.List().empty() && m_turn_prev_state != TURN_CALC_PROC_ACT_COUNT) {
    TurnCalc_ViewProc();
    return RequestTurnChange(TURN_CALC_PROC_ACT_COUNT);
  }

  constexpr float REACT = 1000;
  Chr_Root* acter = nullptr;
  ForAll([&](Chr_Root& chr) {
    if (!chr.IsAlive()) return;
    if (chr.CanReact()) chr.Sts_Acter_Proc_Counter_Add(REACT);
    const float counter = chr.Sts_Acter_Proc_Counter_Add();
    if (counter >= Chr_Root::ACT_PERMIT_VALUE &&
        (!acter || counter > acter->Sts_Acter_Proc_Counter_Get()))
      acter = &chr;
  });
  View().Show_Counters();
  if (!acter) return;

  const bool aly = acter->IsAly();
  const int p = acter->GetChrP();
  m_act_order.Initialize();
  m_act_order.m_chr_p = p;
  m_act_order.m_is_aly = aly;
  acter->SetReact(false);

  View().Show_TurnStart(*acter);
  TurnCalc_ViewProc();
  RequestTurnChange(TURN_CALC_PROC_GET_TURN);
}

void BattleScene::Calc_Turn_Counter() {
  ForAll([&](Chr_Root& chr) { chr.Sts_Acter_Spd_Set(chr.Sts_Spd_Get(*this)); });
}
