#include "battle/battle_scene.h"

// Who acts next: the counter of everybody fills by his speed, and the fullest one over the mark has
// the turn.

void BattleScene::Calc_Turn_Act_Count() {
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
  if (Btl_Order* order = Order_GetCtrl()) order->Node_MoveAll(*this, Chr_Root::ACT_PERMIT_VALUE);
  if (!acter) return;

  const bool aly = acter->IsAly();
  const int p = acter->GetChrP();
  m_act_order.Initialize();
  m_act_order.m_chr_p = p;
  m_act_order.m_is_aly = aly;
  acter->SetReact(false);

  const float spd = GetBtlSpd();
  View_Add(eView::OrderNode_MoveToEnd, false, true).OrderNodeUI_MoveToEnd(aly, p, 0.5f / spd);
  View_Add(eView::Camera_Move, false, true)
      .Camera_Move(p, aly ? eCamTurn::Cam_Aly : eCamTurn::Cam_Eny, aly);
  View_Add(eView::Wait, false, true).Wait(0.5f / spd);
  View_Add(eView::Camera_Move_Tgt, false, true).Camera_Move_Tgt(aly, p, 1 / spd);
  View_Add(eView::Wait, false, true).Wait(0.5f / spd);
  TurnCalc_ViewProc();
  RequestTurnChange(TURN_CALC_PROC_GET_TURN);
}

void BattleScene::Calc_Turn_Counter() {
  ForAll([&](Chr_Root& chr) { chr.Sts_Acter_Spd_Set(chr.Sts_Spd_Get(*this)); });
}
