#pragma once
#include <optional>

class BattleView;

// The pin that makes everybody attack one enemy in automatic battle. The rules keep which one it
// is, and let go of it when it has fallen.
class AutoTarget {
 public:
  explicit AutoTarget(BattleView& view) : m_view(view) {}

  void Reset(bool btns_enable);   // nobody is pinned
  void Cmd_SetEnableAllEneBtn();  // so that a touch can pin
  void KeyProc();                 // every frame while it can be moved
  void Touch(int p);              // pins that enemy, or unpins it

 private:
  int& Pinned() const;
  void ShowOnly(int p);
  void MoveFocus(int step);
  void FocusProc();
  void Bob(int p);

  BattleView& m_view;
  int m_cmd_auto_tgt_sel_p = -1;  // where the keys are, before they pin
  std::optional<float> m_icon_rest_y;
};
