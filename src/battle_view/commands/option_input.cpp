/*
 * Lets the player change battle speed, switch automatic battle and pin an enemy while turns run.
 * Cmd_ProcOpt is the entry: it stops when IsLocked refuses, turns pad keys into requested button
 * clicks, then reads one button code and acts on it. Whether automatic battle is on is kept by the
 * bar and the speed count by the battle scene, so this code changes them there and then redraws
 * what depends on them.
 */
#include "battle_view/commands/option_input.h"

#include "battle_view/battle_view.h"
#include "battle_view/commands/back_key.h"
#include "battle_view/commands/panel/auto_label.h"
#include "battle_view/commands/panel/btl_option.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/ui_manager.h"

namespace {
using B = BattleScene;

bool Cmd_IsTurnTurn(int turn) {
  return turn == B::TURN_CALC_PROC_BUF || turn == B::TURN_CALC_PROC_PREV ||
         turn == B::TURN_CALC_PROC_MAIN || turn == B::TURN_CALC_PROC_AFTER ||
         turn == B::TURN_CALC_ORDER;
}
}  // namespace

// TURN_ENY_ESC to TURN_GAMEOVER are refused as one range, so the order of these enum values
// matters. TURN_TGT_SEL is refused because TargetSelection reads the same enemy codes then.
bool OptionInput::IsLocked(bool call_upd) const {
  const BattleScene& btl = m_view.Battle();
  const int turn = btl.m_turn_state;
  return m_cmd_skip_opt_proc || m_view.Boss().IsRunning() || m_view.Change().IsChanging() ||
         turn == B::TURN_FINISH || turn == B::TURN_TGT_SEL ||
         (turn >= B::TURN_ENY_ESC && turn <= B::TURN_GAMEOVER) ||
         (turn == B::TURN_VIEW && btl.m_turn_prev_state == B::TURN_LOSE) ||
         (turn == B::TURN_CMD && call_upd);
}

// One match among the current, the previous and the m_psv_next_turn state is enough, but without
// automatic battle nothing can be pinned.
bool OptionInput::CanPin() const {
  const BattleScene& btl = m_view.Battle();
  return m_bar.IsAutoON() &&
         (Cmd_IsTurnTurn(btl.m_turn_state) || Cmd_IsTurnTurn(btl.m_turn_prev_state) ||
          Cmd_IsTurnTurn(btl.m_psv_next_turn) || btl.m_psv_next_turn == B::TURN_CMD_INIT);
}

void OptionInput::Cmd_ProcOpt(bool call_upd) {
  if (IsLocked(call_upd)) return;
  if (m_bar.IsAutoON()) m_back_key.PushAndroidBackKey_Toast(true);
  if (GamePadController::PUSH_L2_ONE()) UIManager::RequestBtnClick(m_bar.GetAutoBtn());
  if (GamePadController::PUSH_L1_ONE()) UIManager::RequestBtnClick(m_bar.GetSpdBtn());
  if (CanPin()) m_pin.KeyProc();

  using Code = eButtonUniqueType;
  constexpr int PIN_SLOTS = 10;
  UIManager& ui = *UIManager::Instance();
  const int uniq = ui.GetBtnEvt(eButtonActionType::Unique, true);
  if (uniq == Code::Battle_Option_Speed) {
    CMD_PushSpdBtn();
  } else if (uniq == Code::Battle_Option_Auto) {
    PushAutoBtn();
  } else if (uniq >= Code::Battle_Enemy_Min && uniq < Code::Battle_Enemy_Min + PIN_SLOTS) {
    if (CanPin()) m_pin.Touch(uniq - Code::Battle_Enemy_Min);
  } else {
    // Returning here skips ResetBtnData, so a code that isn't handled above isn't cleared by this
    // call.
    return;
  }
  // Reached even when CanPin refused the touch, so a refused pin isn't tried again later.
  ui.ResetBtnData();
}

void OptionInput::PushAutoBtn() {
  m_bar.PushAutoBtn(false);
  m_label.AutoLabel_SetEnable(true, m_bar.GetAutoLabelText());
  m_pin.Reset(m_bar.IsAutoON());
}

void OptionInput::CMD_PushSpdBtn() {
  m_view.Battle().CMD_SetBtlSpd(m_view.Battle().m_btl_spd_cnt + 1);
  CMD_SetSpdSprite();
}

void OptionInput::CMD_SetSpdSprite() {
  m_bar.SetSpdSprite(m_view.Battle().m_btl_spd_cnt);
  m_view.Figures().Eny_SetPlayScale();
  m_view.Figures().Aly_SetPlayScale();
}

void OptionInput::CMD_SetOptionEnable(bool enable, bool initialize) {
  m_bar.SetOptEnable(enable);
  if (!enable || !initialize) return;
  m_bar.SetAutoSprite();
  CMD_SetSpdSprite();
}
