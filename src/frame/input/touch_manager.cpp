/*
 * Keeps one record of the first finger, renewed in onFrame, and answers questions about it for the
 * rest of the frame. Follow turns the device's phase into eTouch bits and tracks whether the touch
 * belongs to the interface; the CheckTouch overloads all end in the one that tests those bits.
 * Asking for a finger without a record gives an idle one, so such tests simply fail.
 */
#include "frame/input/touch_manager.h"

#include "engine/base/clock.h"
#include "engine/engine.h"
#include "engine/ui/controls.h"
#include "engine/ui/pointer.h"

bool TouchManager::CheckTouch(int e, bool ui_touch_cancel) {
  return CheckTouch(e, DefaultArea(), ui_touch_cancel);
}

bool TouchManager::CheckTouch(int e, int id, bool ui_touch_cancel) {
  m_use_touch_id = id;
  return CheckTouch(e, DefaultArea(), id, ui_touch_cancel);
}

bool TouchManager::CheckTouch(int e, Rect rect, bool ui_touch_cancel) {
  const bool happened = CheckTouch(e, rect, 0, ui_touch_cancel);
  if (happened) m_use_touch_id = 0;
  return happened;
}

bool TouchManager::CheckTouch(int e, Rect rect, int id, bool ui_touch_cancel) const {
  const sTouchTemp& touch = Record(id);
  if (!touch.m_active || (ui_touch_cancel && touch.m_ui_touch)) return false;
  // Touch and Release are never stored in a record, so they are replaced by the bits that are. The
  // frame in which a touch begins doesn't count as Touch.
  if (e == eTouch::Touch) e = eTouch::Touch_Move | eTouch::Touch_Stop;
  if (e == eTouch::Release) e = eTouch::Ended | eTouch::Cancel;
  return (touch.m_state & e) != 0 &&
         rect.contains(e == eTouch::Began ? touch.m_init_pos : touch.m_pos);
}

bool TouchManager::IsOtherFingerDown() {
  return std::ranges::any_of(Input::touches(), [](const Input::Touch& touch) {
    return touch.finger != 0 && touch.phase == Input::Phase::Began && !IsOnButton(touch.position);
  });
}

bool TouchManager::IsOnButton(Vec2 place) {
  const std::vector<Object*> hits = Pointer::hitsAt(place);
  // Only the first hit decides: something else lying in front of a button hides it from this test.
  return !hits.empty() && hits.front()->above<Button>();
}

void TouchManager::SetInitPosition(int id, Vec2 pos) {
  if (CheckTouchIDActive(id)) m_touch_temps[static_cast<size_t>(id)].m_init_pos = pos;
}

void TouchManager::ForgetInterface(int id) {
  // If the finger is still over an interface element in the next frame, Follow sets the mark
  // again.
  if (CheckTouchIDActive(id)) m_touch_temps[static_cast<size_t>(id)].m_ui_touch = false;
}

void TouchManager::onFrame() {
  sTouchTemp& record = m_touch_temps[0];
  const std::vector<Input::Touch>& touches = Input::touches();
  if (touches.empty() || touches[0].finger != 0) {
    // This also ends the state of a lifted finger, so its Ended and Click bits last until the next
    // onFrame.
    record = {};
    return;
  }
  m_now_touch = touches[0];
  Follow(record, m_now_touch);
}

void TouchManager::Follow(sTouchTemp& record, const Input::Touch& touch) {
  const double now = Time::real();
  if (touch.phase == Input::Phase::Began)
    record = {.m_pos = touch.position, .m_init_pos = touch.position, .m_init_timer = now};
  record.m_active = true;
  if (Pointer::enabled()) {
    record.m_ui_touch_temp = Pointer::overInterface(touch.finger);
    // The mark sticks while the finger rests, even if the element under it disappears. A movement
    // reduces it to what lies under the finger now.
    record.m_ui_touch |= record.m_ui_touch_temp;
  }
  switch (touch.phase) {
    case Input::Phase::Began:
      record.m_state = eTouch::Began;
      break;
    case Input::Phase::Moved:
      record.m_state = eTouch::Touch_Move;
      record.m_pos = touch.position;
      record.m_ui_touch &= record.m_ui_touch_temp;
      break;
    case Input::Phase::Still:
      record.m_state = eTouch::Touch_Stop;
      break;
    case Input::Phase::Cancelled:
      record.m_state = eTouch::Ended | eTouch::Cancel;
      break;
    case Input::Phase::Ended: {
      record.m_state = eTouch::Ended | eTouch::Cancel;
      // The last moved position is compared with the origin, which SetInitPosition may have
      // shifted. Both limits are inclusive: 0.3 s and a way of (15, 20), which is 25 long, still
      // make a click.
      const float way = (record.m_pos - record.m_init_pos).length();
      if (now - record.m_init_timer <= CLICK_TIME && way <= CLICK_DISTANCE)
        record.m_state |= eTouch::Click;
      break;
    }
  }
}

const TouchManager::sTouchTemp& TouchManager::Record(int id) const {
  static const sTouchTemp kIdle;
  return id >= 0 && id < MULTI_MAX_LENGTH ? m_touch_temps[static_cast<size_t>(id)] : kIdle;
}

// A margin around the window as it is now.
Rect TouchManager::DefaultArea() {
  return {-512, -512, Screen::size().x + 512, Screen::size().y + 512};
}
