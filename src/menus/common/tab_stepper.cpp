/*
 * Steps through tabs by pressing them. An arrow only presses the neighbouring tab; m_now moves
 * when that tab's own report comes in through Proc or Change.
 */
#include "menus/common/tab_stepper.h"

#include "core/util_math.h"
#include "engine/scene/fields.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/ui_manager.h"

void TabStepper::fields(Fields& f) {
  f("tabs", m_tab_btns)("left", m_tab_left)("right", m_tab_right);
}

void TabStepper::Initialize(int tab) {
  // Set before the press, so that Change finds the tab's report equal to m_now and returns false.
  m_now = tab;
  TabSwitching(0);
}

void TabStepper::KeyProc() const {
  if (GamePadController::PUSH_L1_ONE()) UIManager::RequestBtnClick(m_tab_left);
  if (GamePadController::PUSH_R1_ONE()) UIManager::RequestBtnClick(m_tab_right);
}

bool TabStepper::Proc(int unique) {
  if (unique == eButtonUniqueType::Menu_Common_Next) TabSwitching(1);
  if (unique == eButtonUniqueType::Menu_Common_Prev) TabSwitching(-1);
  return Change(unique - eButtonUniqueType::Menu_Common_Tab_0);
}

bool TabStepper::Change(int tab) {
  // Also turns away codes that belong to other buttons, as Proc passes on every code it gets.
  if (tab < 0 || tab >= std::ssize(m_tab_btns)) return false;
  return std::exchange(m_now, tab) != tab;
}

// The tab reports like one that was tapped, and the change follows from that.
void TabStepper::TabSwitching(int add) {
  if (m_tab_btns.empty()) return;
  const int last = static_cast<int>(m_tab_btns.size()) - 1;
  // The sum can be -1 or one past the last tab, so it is brought back within 0 to last.
  if (Btn_Tab* tab = m_tab_btns[Util::Clamp_Loop(m_now + add, 0, last)]) tab->BtnProcCancelSE();
}
