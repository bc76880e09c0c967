/*
 * Turns a held Left or Right into timed clicks on a minus or plus button.
 */
#include "frame/input/quantity_keys.h"

#include "engine/base/clock.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/ui_manager.h"

bool QuantityKeys::KeyProc(Object* minus, Object* plus) {
  const bool right = GamePadController::PRESS_RIGHT();
  if (!right && !GamePadController::PRESS_LEFT()) {
    m_press_proc = false;
    return false;
  }
  // A change of direction waits out the interval too; only letting go of both makes the next step
  // immediate. Right wins over Left.
  if (m_press_proc && Time::now() < m_press_end) return true;
  m_press_proc = true;
  m_press_end = Time::now() + m_press_interval;
  UIManager::RequestBtnClick(right ? plus : minus);
  return true;
}

void QuantityKeys::ShowButton(Object& button, bool show) {
  if (!show && button.isActive()) UIManager::RequestBtnUp(&button);
  button.setActive(show);
}
