/*
 * Drives a battle frame by frame as a state machine. onFrame serves the view first and then, if
 * nothing holds it up, runs the one handler that belongs to m_turn_state. A change of state goes
 * through RequestTurnChange, which either parks the request while the view waits, detours through
 * TURN_VIEW until the view is through, or enters the new state at once. Turn_Enter is the common
 * end of the last two ways.
 */
#include "battle/battle_scene.h"
#include "engine/base/clock.h"
#include "engine/base/log.h"
#include "frame/publisher/admob_manager.h"
#include "frame/windows/ui_manager.h"

// Without a view, one static object shared by all scenes stands in, so callers can use the result
// without a check for null.
BattlePresentation& BattleScene::View() const {
  static BattlePresentation none;
  return m_view ? *m_view : none;
}

void BattleScene::onFrame() {
  BattlePresentation& view = View();
  view.Camera_Update();
  if (IsNowSceneChange()) return;
  view.Option_Proc();
  // While a change is parked, neither the messages nor the current state run. RequestTurnChange
  // asks about the wait again and clears the flag itself.
  if (m_act_entry_wait) {
    if (!view.ViewCtrl_IsNowWait()) RequestTurnChange(m_act_entry_wait_after_turn);
    return;
  }
  view.ViewDataProc();
  // The order is a priority: the first that is busy keeps those after it, and the state, from
  // running in this frame.
  if (view.Staging_Proc() || LearnMes_Proc() || Talk_Upd()) return;
  State_Proc();
}

bool BattleScene::LearnMes_Proc() {
  UIManager* ui = UIManager::Instance();
  if (!m_learn_sys_mes || !ui) return false;
  if (View().IsAutoON()) {
    m_learn_sys_mes_wait_time += Time::delta();
    // The limit shrinks with the battle speed: at speed 2 the message closes after half of
    // LEARN_SYS_WAIT_TIME.
    if (m_learn_sys_mes_wait_time >= LEARN_SYS_WAIT_TIME / GetBtlSpd()) {
      ui->SysMes_Finish(true, false);
      m_learn_sys_mes = false;
      return true;
    }
  }
  if (ui->SysMes_IsEnabled()) {
    ui->SysMes_InputProcess();
    return true;
  }
  // The message is gone, so this clears the flag and returns false, which lets the state run in
  // the same frame.
  return m_learn_sys_mes = false;
}

void BattleScene::State_Proc() {
  switch (m_turn_state) {
    case TURN_CREATE_UI:
      return TurnCreateUI();
    case TURN_ALY_EFF_LOAD_WAIT:
      return Turn_AlyEffLoadWait();
    case TURN_ENY_EFF_LOAD_WAIT:
      return Turn_EnyEffLoadWait();
    case TURN_INIT:
      return TurnInitialize();
    case TURN_FINISH:
      return Turn_Finish();
    case TURN_CMD_INIT_ALY:
      return Cmd_Init_AlyTurn();
    case TURN_CMD_INIT_ENY:
      return Cmd_Init_EnyTurn();
    case TURN_CMD_STACK:
      return Cmd_Stack_Turn();
    case TURN_CALC_PROC_ACT_COUNT:
      return Calc_Turn_Act_Count();
    case TURN_CALC_PROC_GET_TURN:
      return Calc_Turn_Get_Turn();
    case TURN_CALC_PROC_BUF_PREV:
      return Buf_RequestStart(true, 0, TURN_CALC_PROC_BUF);
    case TURN_CALC_PROC_BUF:
      return Buf_Proc();
    case TURN_CALC_PROC_PREV:
      return Calc_Turn_Prev();
    // The PREV states for main, chase and turn-after share one handler and differ only in the
    // state they pass to it.
    case TURN_CALC_PROC_MAIN_PREV:
      return Calc_Turn_Act_Prev(TURN_CALC_PROC_MAIN);
    case TURN_CALC_PROC_MAIN:
      return Calc_Turn_Act();
    case TURN_CALC_PROC_COMBO:
      return Calc_Turn_Combo();
    case TURN_CALC_PROC_DEAD:
      return Calc_Turn_Dead(TURN_CALC_PROC_COOL_TIME);
    case TURN_CALC_PROC_COOL_TIME:
      return Calc_Turn_Cool_Time();
    case TURN_CALC_PROC_AFTER:
      return Calc_Turn_After();
    case TURN_CALC_PROC_CHASE_PREV:
      return Calc_Turn_Act_Prev(TURN_CALC_PROC_CHASE);
    case TURN_CALC_PROC_CHASE:
      return Calc_Turn_Chase();
    case TURN_CALC_PROC_BUF_TURN_AFTER_PREV:
      return Calc_Turn_Act_Prev(TURN_CALC_PROC_BUF_TURN_AFTER);
    case TURN_CALC_PROC_BUF_TURN_AFTER:
      return Buf_Proc_Turn_After();
    case TURN_CALC_PROC_REACT:
      return Calc_Turn_React();
    case TURN_CALC_PROC_TURN_END:
      return Calc_Turn_End();
    case TURN_VIEW:
      return TurnView();
    case TURN_PSV_PROC:
      return Psv_Run_ProcList();
    // A state without a case above lands in the view, so a new state that the scene itself handles
    // needs its own case.
    default:
      return View().Screen_Proc(m_turn_state);
  }
}

void BattleScene::RequestTurnChange(int turn, bool skip_buf) {
  m_act_entry_wait = View().ViewCtrl_IsNowWait();
  // A parked request leaves m_turn_state alone, and a second one made during the wait replaces the
  // first.
  if (m_act_entry_wait) {
    m_act_entry_wait_after_turn = turn;
    return;
  }
  // Looked up only while the flag is down; once raised, it stays up until Buf_ProcNeedUse lowers
  // it.
  if (!m_buf_need_use) Buf_IsNeedUse();
  if (!skip_buf) Buf_Upd();
  m_turn_prev_state = m_turn_state;
  m_turn_next_state = turn;
  // TURN_VIEW holds the battle here while TurnView asks each frame whether the view is through;
  // the goal waits in m_turn_next_state.
  if (!View().View_IsTurnProcessBack()) {
    m_turn_state = TURN_VIEW;
    View().View_PermitPlay();
    return;
  }
  Turn_Enter(turn);
}

void BattleScene::TurnView() {
  View().View_PermitPlay();
  if (View().View_IsTurnProcessBack()) RequestTurnChangePrev();
}

void BattleScene::RequestTurnChangePrev() {
  // A bomb that goes off records new things to show, so the same goal is requested again to let
  // them play. Buf_ProcNeedUse has lowered the flags by then, which keeps this from going round
  // forever.
  if (m_buf_need_use && Buf_ProcNeedUse()) return RequestTurnChange(m_turn_next_state);
  Turn_Enter(m_turn_next_state);
}

void BattleScene::Turn_Enter(int turn) {
  m_turn_state = turn;
  if (UIManager* ui = UIManager::Instance()) ui->ResetBtnData();
}

// An advert over the screen goes first.
void BattleScene::Turn_Finish() {
  AdmobManager* adverts = AdmobManager::Instance();
  // The state stays TURN_FINISH while the advert is up, so this is asked again each frame and the
  // battle ends in a later one, when the flag is down.
  if (!adverts || !adverts->Check_Admob_ViewFlag()) return TurnBtlEnd();
  adverts->TorvuAd_Dismiss();
}

// For whoever looks for a battle that hangs.
void BattleScene::GetTurnName(int turn) {
// Each case prints the name of the state and returns, so only a state missing from the list gets
// as far as the bare number at the end. A state listed twice doesn't compile.
#define NAME(state) \
  case state:       \
    return Log::info("{}", #state)
  switch (turn) {
    NAME(TURN_CREATE_UI);
    NAME(TURN_ALY_EFF_LOAD_WAIT);
    NAME(TURN_ENY_EFF_LOAD_WAIT);
    NAME(TURN_INIT);
    NAME(TURN_FIRST_PROC);
    NAME(TURN_FINISH);
    NAME(TURN_FINISH_AFTER);
    NAME(TURN_CMD_INIT_PREV);
    NAME(TURN_CMD_INIT_ALY);
    NAME(TURN_CMD_INIT_ENY);
    NAME(TURN_CMD_INIT);
    NAME(TURN_CMD_PREV);
    NAME(TURN_CMD_STACK);
    NAME(TURN_CMD_PSV_NEXT);
    NAME(TURN_CMD_RESET);
    NAME(TURN_CMD);
    NAME(TURN_TGT_SEL);
    NAME(TURN_CALC_ORDER);
    NAME(TURN_QUEST_EFF_INIT);
    NAME(TURN_QUEST_EFF_AFTER);
    NAME(TURN_TUTORIAL);
    NAME(TURN_ENY_ESC);
    NAME(TURN_LOSE);
    NAME(TURN_WIN);
    NAME(TURN_RESULT);
    NAME(TURN_GAMEOVER);
    NAME(TURN_WIN_LAST_BOSS);
    NAME(TURN_CALC_PROC_ACT_COUNT);
    NAME(TURN_CALC_PROC_GET_TURN);
    NAME(TURN_CALC_PROC_BUF_PREV);
    NAME(TURN_CALC_PROC_BUF);
    NAME(TURN_CALC_PROC_PREV);
    NAME(TURN_CALC_PROC_MAIN);
    NAME(TURN_CALC_PROC_COMBO);
    NAME(TURN_CALC_PROC_DEAD);
    NAME(TURN_CALC_PROC_COOL_TIME);
    NAME(TURN_CALC_PROC_AFTER);
    NAME(TURN_CALC_PROC_CHASE);
    NAME(TURN_CALC_PROC_BUF_PREV_TURN_AFTER);
    NAME(TURN_CALC_PROC_BUF_TURN_AFTER);
    NAME(TURN_CALC_PROC_REACT);
    NAME(TURN_CALC_PROC_TURN_END);
    NAME(TURN_CALC_PROC_MAIN_PREV);
    NAME(TURN_CALC_PROC_CHASE_PREV);
    NAME(TURN_CALC_PROC_BUF_TURN_AFTER_PREV);
    NAME(TURN_VIEW);
    NAME(TURN_PSV_PROC);
  }
#undef NAME
  Log::info("{}", turn);
}
