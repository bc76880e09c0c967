/*
 * Shows the two rows of command buttons, of which one is in use at a time. SwapBtnConnector
 * chooses the row and resets its looks, ShowFocus then follows the cursor of that row's connector,
 * and the grey of a button is set from what the ally can use. Both rows are reset together, while
 * m_atk_row decides which connector and buttons the focus works on.
 */
#include "battle_view/commands/panel/btl_cmd.h"

#include "battle/chr_aly.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"

void Btl_Cmd::fields(Fields& f) {
  needed(f)("group", m_cmd_cvs_gp)("space", m_cmd_space)("keys", m_cmd_hk)("atkKeys", m_atk_hk);
  needed(f)("cross", m_atk_main_cross)("readiness", m_atk_main_ct_space)("left", m_atk_main_left);
  needed(f)("ready", m_atk_main_ready)("turn", m_atk_main_turn);
  f("cmds", m_cmds)("atkCmds", m_atk_cmds);
}

void Btl_Cmd::Initialize() {
  SetCmdEnable(false);
  m_cmd_hk->Initialize();
  m_atk_hk->Initialize();
}

void Btl_Cmd::SetInteractable(bool enable) {
  object().setActive(enable);
  SetCmdEnable(enable);
  ForAll([&](UI_BtlCmd& cmd) {
    cmd.Reset(true);
    cmd.SetInteractable(enable);
  });
}

// SetInteractable(true) turns the buttons of both rows white, so ShowUsable has to come after it
// or its grey would be lost.
void Btl_Cmd::SwapBtnConnector(Chr_Aly& aly, bool isNextAtk) {
  ResetButton();
  SetInteractable(true);
  ShowUsable(aly);
  m_atk_row = isNextAtk;
  m_cmd_hk->object().setActive(!isNextAtk);
  m_atk_hk->object().setActive(isNextAtk);
  // GetBtnConnector picks by m_atk_row, which must therefore be set before this.
  GetBtnConnector().Initialize(isNextAtk ? -1 : CMD_ATK);
}

void Btl_Cmd::ShowFocus(Chr_Aly& aly) {
  const Row& row = m_atk_row ? m_atk_cmds : m_cmds;
  const int p = GetBtnConnector().GetCursorP();
  if (p < 0 || p >= std::ssize(row)) return;
  // A reset clears IsSelected, so the same button is highlighted anew after one.
  if (m_sel_cmd.get() == row[p].get() && m_sel_cmd->IsSelected()) return;
  if (m_sel_cmd) m_sel_cmd->EndSelctedAnim();
  m_sel_cmd = row[p];
  m_sel_cmd->BeginSelectedAnim();
  SetAtkMain(aly, m_atk_row && p == CMD_ATK_MAIN);
}

void Btl_Cmd::ResetButton() {
  ForAll([](UI_BtlCmd& cmd) { cmd.GetButton().ResetSetting(); });
  m_atk_main_ct_space->setActive(false);
}

void Btl_Cmd::SetCmdDarkState(bool lit, int p) {
  // p is counted from the attack command's code, not from the start of a row. Codes above
  // Battle_Command_Ride belong to the attack row.
  const int code = eButtonUniqueType::Battle_Command_Attack + p;
  for (const auto& cmd : code > eButtonUniqueType::Battle_Command_Ride ? m_atk_cmds : m_cmds)
    if (cmd->GetBtnUniq() != code) cmd->SetInteractable(lit);
}

void Btl_Cmd::SetCmdDarkAllOff() {
  ForAll([](UI_BtlCmd& cmd) { cmd.SetInteractable(true); });
}

void Btl_Cmd::ShowUsable(Chr_Aly& aly) {
  const bool main = aly.Get_MainWeapon().CanUse();
  m_cmds[CMD_RIDE]->SetInteractable(aly.CanRide());
  m_atk_cmds[CMD_ATK_MAIN]->SetInteractable(main);
  m_atk_cmds[CMD_ATK_SUB]->SetInteractable(aly.Get_SubWeapon().CanUse());
  m_atk_main_cross->setEnabled(!main);
  SetAtkMain(aly, false);
}

void Btl_Cmd::SetAtkMain(Chr_Aly& aly, bool enable) {
  m_atk_main_ct_space->setActive(enable);
  if (!enable) return;
  const Chr_Aly::Wpn& wpn = aly.Get_MainWeapon();
  const bool can_use = wpn.CanUse();
  m_atk_main_ready->setEnabled(can_use);
  m_atk_main_left->setEnabled(!can_use);
  // A usable weapon shows its full cooling time, any other the present value of Get_CoolTime.
  m_atk_main_turn->setText(std::to_string(can_use ? wpn.Get_MaxCoolTime() : wpn.Get_CoolTime()));
}
