#pragma once
#include "battle_view/commands/auto_target.h"

class AutoLabel;
class BackKey;
class Btl_Option;

// What the player may do at nearly any moment of a battle: change its speed, switch automatic
// battle on and off, and pin an enemy for it.
class OptionInput {
 public:
  OptionInput(BattleView& view, Btl_Option& bar, AutoLabel& label, BackKey& back_key)
      : m_view(view), m_bar(bar), m_label(label), m_back_key(back_key), m_pin(view) {}

  void Start() { m_cmd_skip_opt_proc = false; }
  // Takes its own button codes and leaves the others. call_upd: the call of every frame, which
  // leaves the state of commands to call for itself.
  void Cmd_ProcOpt(bool call_upd);
  void CMD_SetOptionEnable(bool enable, bool initialize);
  AutoTarget& Pin() { return m_pin; }

 private:
  bool IsLocked(bool call_upd) const;
  bool CanPin() const;
  void CMD_PushSpdBtn();
  void CMD_SetSpdSprite();
  void PushAutoBtn();

  BattleView& m_view;
  Btl_Option& m_bar;
  AutoLabel& m_label;
  BackKey& m_back_key;
  AutoTarget m_pin;
  bool m_cmd_skip_opt_proc = true;  // until the battle has begun
};
