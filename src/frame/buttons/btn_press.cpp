/*
 * Turns a held finger into repeated events. A press sets a deadline, and the frame step raises the
 * event whenever that has passed. Lifting the finger, hiding the button or, with `clicks`, leaving
 * it ends the hold.
 */
#include "frame/buttons/btn_press.h"

#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "engine/ui/listeners.h"
#include "frame/windows/ui_manager.h"

void Btn_Press::fields(Fields& f) {
  Button::fields(f);
  f("wait", m_press_wait)("interval", m_interval)("clicks", m_clicks);
}

void Btn_Press::onPointerDown(PointerEvent& event) {
  if (m_is_keep_press) return;
  Button::onPointerDown(event);
  m_is_keep_press = true;
  m_clicked = false;
  m_end = Time::now() + m_press_wait;
}

void Btn_Press::onFrame() {
  if (!m_is_keep_press || !reacts() || Time::now() <= m_end) return;
  // Counted from now instead of from the old deadline, so a long frame gives one event and no
  // burst.
  m_end = Time::now() + m_interval;
  raise("Btn_Press", onLongPress);
  if (!m_clicks) return;
  m_clicked = true;
  click();
}

void Btn_Press::onPointerUp(PointerEvent& event) {
  // Comes before the hold check because leaving the button ends the hold but keeps m_clicked.
  if (std::exchange(m_clicked, false)) event.clickable = false;
  if (!m_is_keep_press) return;
  Button::onPointerUp(event);
  ResetSetting();
}

void Btn_Press::onPointerExit(PointerEvent&) {
  if (m_clicks && m_is_keep_press) ResetSetting();
}

// Nobody tells a hidden button that the finger has gone.
void Btn_Press::onDisable() {
  if (m_is_keep_press) ResetSetting();
}

// The system may have taken the finger away meanwhile.
void Btn_Press::onPause(bool) {
  UIManager::RequestBtnUp(&object());
}

void Btn_Press::ResetSetting() {
  m_is_keep_press = false;
  raise("Btn_Press", onPoiterUp);
}
