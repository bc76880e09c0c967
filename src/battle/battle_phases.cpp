/*
 * Carries the combatant in m_act_order through his turn, one method for each state.
 * Calc_Turn_Get_Turn clears what the last turn left, Buf_Proc settles status effects and may take
 * the action away, Calc_Turn_Prev fixes the action, and the later steps deal with combos, deaths,
 * cool times and the turn's end. A step queues its passive checks first and then names the next
 * state through Psv_Start_ProcList. Several steps leave without asking for a state when
 * TurnCalc_DeadCheck reports true.
 */
#include "battle/battle_scene.h"
#include "battle/battle_tools.h"

// A turn, state by state. Each asks for the next one; what was written down is shown in between,
// and passives react.

using namespace BattleTools;

void BattleScene::Calc_Turn_Get_Turn() {
  m_turn_proc_order = 0;
  Calc_Initialize();
  m_calc_temp.Initialize();
  ForAll([](Chr_Root& chr) {
    chr.Psv_CmdPrev_Initialize();
    chr.Psv_Turn_Initialize();
    chr.ComboReset();
  });
  m_tgt_is_single_plat = true;
  int plat = -1;
  for (const auto& eny : m_enys) {
    if (!eny->IsAlive()) continue;
    // Each living enemy is compared with the one before, which is enough to find any difference:
    // platoons 0, 0, 1 give false at the third. With no enemy or one alive it stays true.
    if (plat != -1 && eny->GetPlatoon() != plat) m_tgt_is_single_plat = false;
    plat = eny->GetPlatoon();
  }

  Chr_Root& acter = GetActer();
  const int turn = acter.TurnCntAdd(1);
  for (int tim : {ePsv_Tim::Turn_Get, ePsv_Tim::Turn_When})
    Psv_Add_ProcList(
        [this, &acter, tim, turn] { return Psv_Check(tim, turn, acter, acter.IsAly(), false); });
  Psv_Start_ProcList(TURN_CALC_PROC_BUF_PREV);
}

void BattleScene::Buf_Proc() {
  Chr_Root& acter = GetActer();
  Buf_Proc(acter.IsAly(), acter.GetChrP());
  // An enemy that is dead after its status effects ends its turn here. An ally goes on, so that
  // Calc_Turn_Dead can still deal with his death.
  if (!acter.IsAly() && !acter.IsAlive()) return RequestTurnChange(TURN_CALC_PROC_TURN_END);

  int next = acter.IsAly() ? TURN_CMD_INIT : TURN_CALC_PROC_PREV;
  if (acter.IsAly() && (acter.Check_Dead(*this) || !acter.IsAlive())) {
    next = TURN_CALC_PROC_TURN_END;
  } else {
    // Stun is read before the update of the turns, so a stun that ends in this update still costs
    // the action. A stunned ally skips the command states and goes on with Buf_Stop.
    m_act_order.m_stun_stop = acter.Buf_Enable(Util_Game::eBuf::Stun);
    acter.Buf_TurnUpdate(true);
    if (acter.IsAly() && m_act_order.m_stun_stop) {
      m_act_order.m_act = eAct::Buf_Stop;
      next = TURN_CALC_PROC_PREV;
    }
  }
  TurnCalc_ViewProc();
  Calc_Turn_Dead(next);
}

void BattleScene::Calc_Turn_Prev() {
  m_turn_proc_order = 0;
  m_cmd_sel = -1;
  Chr_Root& acter = GetActer();
  // Auto has to become a real action first, since the attack type and the passives below depend on
  // it.
  if (m_act_order.m_act == eAct::Auto) {
    Auto_Calc(true, true, true);
    m_act_order.m_act = m_auto_act;
    Calc_Act_FromAuto(acter);
  }
  const int act = m_act_order.m_act;
  if (ActIsAttack(act)) {
    int type = ActIsNormal(act)              ? ATK_TYPE_NORMAL
               : act == eAct::Skl            ? ATK_TYPE_SKL
               : act == eAct::Attack_Special ? ATK_TYPE_SPECIAL
                                             : 0;
    // The weapon is one more bit on top of the kind: if ActIsNormal covers this action, 1 | 16
    // makes 17, and conditions can ask for either.
    if (act == eAct::Attack_Main) type |= ATK_TYPE_CANON;
    // The cast below relies on Attack_Sub being given to allies only.
    if (act == eAct::Attack_Sub)
      type |= static_cast<Chr_Aly&>(acter).Get_SubWeapon().GetCategory() == eEqp_Category::Gun_G
                  ? ATK_TYPE_GUN
                  : ATK_TYPE_MACHINEGUN;
    acter.Psv_Set_ATSet(type);
  }
  Calc_PsvTimSetup(PSV_TIM_ACT_PREV, acter, act);
  Psv_Start_ProcList(TURN_CALC_PROC_MAIN_PREV);
}

// What passives have to do about a death here waits for the next state that lets them.
void BattleScene::Calc_Turn_Act_Prev(int next_turn) {
  Calc_Turn_Dead(next_turn);
  if (TurnCalc_DeadCheck(false)) return;
  TurnCalc_ViewProc();
  RequestTurnChange(next_turn);
}

void BattleScene::Calc_Turn_Combo() {
  CalcCombo(GetActer(), GetActer().Act_GetSklID());
  RequestTurnChange(TURN_CALC_PROC_DEAD);
}

void BattleScene::Calc_Turn_Dead(int next_turn) {
  // These are the results of Check_OverBreak that matter here. Both set off the Break passives,
  // but only BROKEN is shown.
  enum { BROKEN, SAVED };
  m_turn_proc_order = 0;
  for (const auto& chr : m_alys) {
    Chr_Aly& aly = *chr;
    const int p = aly.GetChrP(), over_break = aly.Check_OverBreak(*this);
    if (over_break == BROKEN) {
      // Effect, break and pause take consecutive numbers, so two broken machines are shown one
      // after the other, as 0 to 2 and 3 to 5.
      m_records.ViewCtrl_Eff_Register(true, p, ConstantName::EFF_VARNEK_BREAK_ID,
                                      {.proc_order = m_turn_proc_order++});
      m_records.ViewCtrl_Add_VarnekBreak(p, m_turn_proc_order++);
      m_records.ViewCtrl_AddWait(0.125f, m_turn_proc_order++);
    }
    if (over_break == BROKEN || over_break == SAVED)
      Psv_Add_ProcList(
          [this, &aly] { return Psv_Check(ePsv_Tim::Break, aly.GetTurnCnt(), aly, true, true); });
    aly.Check_Dead(*this);
    View().Show_Gauge(p);
  }
  for (const auto& eny : m_enys) eny->Check_Dead(*this);
  Psv_Start_ProcList(next_turn);
  TurnCalc_ViewProc();
}

void BattleScene::Calc_Turn_Cool_Time() {
  if (TurnCalc_DeadCheck(false)) return;
  const int act = m_act_order.m_act;
  if (!m_act_order.m_is_aly) {
    // A stunned enemy's cool times stand still, as do those of an ally who guarded, used an item
    // or was stopped. Ideas that need it are reset whatever the ally did.
    if (!m_act_order.m_stun_stop) GetActer().Calc_CoolTime(-1);
  } else {
    Chr_Aly& aly = GetAly(m_act_order.m_chr_p);
    for (Chr_Aly::Idea& idea : aly.Get_IdeaArray())
      if (idea.Is_NeedReset()) idea.Reset_CoolTime();
    if (act != eAct::Guard && act != eAct::Buf_Stop && act != eAct::Item)
      aly.Calc_CoolTime(-1, act, act == eAct::Skl ? m_cmd_skl_slot : -1);
  }
  TurnCalc_ViewProc();
  RequestTurnChange(TURN_CALC_PROC_AFTER);
}

void BattleScene::Calc_Turn_After() {
  if (TurnCalc_DeadCheck(false)) return;
  // The passives after the action number their records from ORDER_HITS on, not from where the
  // action left the counter.
  m_turn_proc_order = TurnRecords::ORDER_HITS;
  Calc_PsvTimSetup(PSV_TIM_ACT_NEXT, GetActer(), m_act_order.m_act);
  Psv_Start_ProcList(TURN_CALC_PROC_CHASE_PREV);
}

void BattleScene::Buf_Proc_Turn_After() {
  GetActer().Buf_TurnUpdate(false);
  RequestTurnChange(TURN_CALC_PROC_REACT);
}

void BattleScene::Calc_Turn_React() {
  if (TurnCalc_DeadCheck(false)) return;
  for (const auto& eny : m_enys)
    if (eny->IsAlive()) View().Eny_SetIdle(eny->GetChrP());
  // Asked before SetReact clears it. A combatant who can react starts a new turn at once, without
  // waiting for his counter to fill.
  const bool again = GetActer().CanReact();
  GetActer().SetReact(false);
  RequestTurnChange(again ? TURN_CALC_PROC_GET_TURN : TURN_CALC_PROC_TURN_END);
}

void BattleScene::Calc_Turn_End() {
  if (TurnCalc_DeadCheck(false)) return;
  Chr_Root& acter = GetActer();
  Psv_Add_ProcList(
      [this, &acter] { return Psv_Check(ePsv_Tim::Turn_End, 0, acter, acter.IsAly(), false); });
  // Only the speed of the one who acted is renewed here; Calc_Turn_Counter does it for everybody.
  acter.Sts_Acter_Spd_Set(acter.Sts_Spd_Get(*this));
  View().Show_TurnEnd(acter);
  Psv_Start_ProcList(TURN_CALC_PROC_ACT_COUNT);
}
