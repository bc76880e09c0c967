#pragma once
#include <optional>

#include "battle_view/commands/target_range.h"
#include "engine/base/math.h"

class BattleView;
class Chr_Eny;

// The choice of whom a command is aimed at, with all that shows it: cursors, darkened figures, the
// camera. A first touch selects and a second one confirms; a range that leaves no choice takes the
// first.
class TargetSelection {
 public:
  static constexpr int NO_SINGLE_TGT = -1;

  explicit TargetSelection(BattleView& view) : m_view(view) {}

  void Enter(const TargetRange& range);
  void Leave();  // without a choice
  const TargetRange& Range() const { return m_range; }

  void TgtSel_HardKey_Proc();  // the keys click windows, as a finger would
  // Each gives the slot to act on, once it is confirmed.
  std::optional<int> Touch(int uniq, int sel);
  std::optional<int> TouchSelected();  // by the command's own button

 private:
  bool IsValid(int p) const;
  bool IsWithSelected(const Chr_Eny& eny) const;  // of its group or platoon, where that counts
  bool IsOnlyOne() const;
  int FirstValid() const;
  std::optional<int> TouchSlot(int p);
  bool IsMeant() const;  // the touch of the selected one
  int Confirm();
  int NextAly(int step) const;
  int NextEny(int horizontal, int vertical) const;

  void SetBtnsEnable(bool enable);
  void TgtSel_SetCursolActive(bool enable);
  void ShowEnys(bool selecting);
  void MarkEnys();
  void MoveCamera(bool entering);

  BattleView& m_view;
  TargetRange m_range;
  int m_tgt_sel_index = -1;  // on the side of the targets; -1 when nobody is one
  bool m_tapped = false;     // a tap has chosen it
};
