#pragma once
#include <optional>

#include "battle_view/commands/back_key.h"
#include "battle_view/commands/option_input.h"
#include "battle_view/commands/panel/btl_cmd.h"
#include "battle_view/commands/panel/btl_option.h"
#include "battle_view/commands/target_selection.h"
#include "battle_view/status/btl_tutorial.h"

class BattleScene;
class Btl_Escape;
class Btl_Status;
class ChoiceWindow;

// The turn of an ally, from the panel's appearance until his action is set:
//
//   command --> window of items, skills or ammunition --> target --> the rules
//
// Back leads one step to the left. Touch and keys share one path: keys click the buttons.
class BattleCommands final : public Component {
 public:
  void fields(Fields& f) override;
  void Initialize(BattleView& view);

  Btl_Cmd& Panel() const { return *m_cmd_ctrl; }
  Btl_Option& Options() const { return *m_option_ctrl; }
  Btl_Tutorial& Tutorial() const { return *m_tutorial; }
  Object* GetBackBtn() const { return m_back_btn; }
  void SetBackBtnEnable(bool enable) { m_back_btn->setActive(enable); }
  void CMD_SetOptionEnable(bool enable, bool initialize) {
    m_option_input->CMD_SetOptionEnable(enable, initialize);
  }

  void Status_Hide();  // for good
  void Option_Proc();  // every frame, whatever the state

  // --- the battle's states
  void Cmd_Init_PrevTurn();  // before the first turn of all
  void Cmd_Init_Turn();
  void Cmd_Turn();
  void TgtSel_Update();

 private:
  BattleScene& Btl() const;
  Chr_Aly& Acter() const;
  void ShowActer();
  void HidePanel();

  void Cmd_KeyProc();
  void Cmd_Run(int cmd);
  void Cmd_Attack();
  void Cmd_Aim(int skl_id);
  void MenuBack();
  void MenuReset();  // to the base row

  ChoiceWindow* WindowOf(int cmd) const;  // none for a command without one
  void Window_SetEnable(bool enable, bool new_list);
  void Window_Proc(ChoiceWindow& window);
  void Escape_Proc();
  void Escape_Success();
  void Tgt_TurnStartPrevSetup();  // the camera and the windows let go of who acts

  void TgtSel_SetupUI(const std::optional<TargetRange>& range);  // none leaves
  void TurnTarget_AlyChange(int act, int tgt_p, bool auto_continue);

  Ref<Object> m_back_btn;
  Ref<Btl_Cmd> m_cmd_ctrl;
  Ref<Btl_Option> m_option_ctrl;
  Ref<AutoLabel> m_auto_label;
  Ref<Btl_Escape> m_esc_ctrl;
  Ref<ChoiceWindow> m_skl_ctrl, m_item_ctrl, m_special_ctrl;
  Ref<Btl_Status> m_status_ctrl;
  Ref<Btl_Tutorial> m_tutorial;

  Ref<BattleView> m_view;
  BackKey m_back_key;
  std::optional<OptionInput> m_option_input;
  std::optional<TargetSelection> m_targets;
};
