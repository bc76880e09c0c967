#pragma once
#include <vector>

#include "frame/buttons/btn_tab.h"

// A row of tabs between two arrows (Prefabs/parts/tab_strip): knows which one is shown, and steps
// through them by the arrows and the shoulder keys.
class TabStepper final : public Component {
 public:
  void fields(Fields& f) override;

  void Initialize(int tab = 0);  // presses it; its report won't count as a change
  void KeyProc() const;
  // Takes the unique code of this frame. True when another tab is to be shown now.
  bool Proc(int unique);
  bool Change(int tab);  // the same for tabs that report a select index
  int Now() const { return m_now; }
  Object* GetArrowLBtn() const { return m_tab_left; }
  Object* GetArrowRBtn() const { return m_tab_right; }

 private:
  void TabSwitching(int add);

  std::vector<Ref<Btn_Tab>> m_tab_btns;
  Ref<Object> m_tab_left, m_tab_right;
  int m_now = 0;
};
