#pragma once
#include <vector>

#include "battle_view/commands/panel/ui_btl_cmd.h"
#include "frame/buttons/btn_connector.h"

class Chr_Aly;

// The command panel: the base row, and the attack row that takes its place for a machine. It
// decides nothing; its buttons report their codes to the turn.
class Btl_Cmd final : public Component {
 public:
  enum : int { CMD_ATK, CMD_GRD, CMD_ITEM, CMD_RIDE };                       // in the base row
  enum : int { CMD_ATK_MAIN, CMD_ATK_SUB, CMD_ATK_SKILL, CMD_ATK_SPECIAL };  // in the attack row
  enum class eCmd_Reset { Hide, Pos_X, Pos_Y, Pos_Origin };

  void fields(Fields& f) override;
  void Initialize();

  // --- showing and hiding
  void SetInteractable(bool enable);
  void SetCmdEnable(bool enable) { m_cmd_space->setActive(enable); }
  void ResetCmd(int, eCmd_Reset e) { SetCmdAlpha(e == eCmd_Reset::Hide ? 0 : 1); }
  void SetCmdAlpha(float alpha) { m_cmd_cvs_gp->opacity = alpha; }
  float GetCmdAlpha() const { return m_cmd_cvs_gp->opacity; }
  int GetCmdLength() const { return static_cast<int>(m_cmds.size()); }

  // --- the row in use
  void SwapBtnConnector(Chr_Aly& aly, bool isNextAtk);
  bool IsAtkRow() const { return m_atk_row; }
  BtnConnector& GetBtnConnector() const { return m_atk_row ? *m_atk_hk : *m_cmd_hk; }
  void ShowFocus(Chr_Aly& aly);  // highlights the button that the keys are on
  void ResetButton();            // lets go of all

  // --- what can be used
  // The other buttons in the row of command p: grey with false, as usual with true.
  void SetCmdDarkState(bool lit, int p);
  void SetCmdDarkAllOff();
  void ShowUsable(Chr_Aly& aly);  // greys what he can't use

 private:
  using Row = std::vector<Ref<UI_BtlCmd>>;

  void SetAtkMain(Chr_Aly& aly, bool enable);  // the readiness line of his main weapon
  template <class Func>
  void ForAll(Func func) const {
    for (const Row* row : {&m_cmds, &m_atk_cmds})
      for (const Ref<UI_BtlCmd>& cmd : *row) func(*cmd);
  }

  Ref<Group> m_cmd_cvs_gp;
  Ref<Object> m_cmd_space;  // holds both rows
  Row m_cmds, m_atk_cmds;
  Ref<BtnConnector> m_cmd_hk, m_atk_hk;  // each on the object that holds its row
  Ref<Image> m_atk_main_cross;
  Ref<Object> m_atk_main_ct_space;
  Ref<Text> m_atk_main_left, m_atk_main_ready, m_atk_main_turn;
  Ref<UI_BtlCmd> m_sel_cmd;
  bool m_atk_row = false;
};
