/*
 * A click starts a routine that plays a push phase and then a pull phase, restores the state of
 * rest and only then reports through SelfEvent. The base class owns the timing, and the button
 * kinds supply Rest, Push and Pull for the property they animate. Each kind works from values that
 * Reset recorded, so Reset has to run while the button is at rest.
 */
#include "frame/buttons/btn_anim.h"

#include "core/util_extension.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "frame/windows/ui_manager.h"

void Btn_Anim::onCreate() {
  Btn_Default::onCreate();
  Reset();
}

void Btn_Anim::Forget() {
  m_anim.stop();
  // Clearing the flag as it is read makes a second call harmless, and a button that never moved
  // isn't set back to old values.
  if (std::exchange(m_moved, false)) Rest();
}

void Btn_Anim::ForgetBelow(const Object& screen) {
  for (Btn_Anim* button : screen.allBelow<Btn_Anim>()) button->Forget();
}

void Btn_Anim::ButtonProc() {
  UIManager::ClearSelectedObject();
  if (!SelfEvent || AnimRuns() || !CanAnim()) return;
  Rest();
  PlaySE();
  m_moved = true;
  m_anim = start(Anim_Async());
}

Routine Btn_Anim::Anim_Async() {
  for (bool push : {true, false}) {
    const double start = Time::now();
    for (;; co_yield Wait::frame()) {
      // Without ClampsRate a late frame overshoots: 0.06 seconds into a phase the rate is 1.2, and
      // Btn_Down sinks by 12 instead of 10.
      const float rate = static_cast<float>((Time::now() - start) / PHASE_TIME);
      push ? Push(ClampsRate() ? std::min(rate, 1.0f) : rate)
           : Pull(ClampsRate() ? std::min(rate, 1.0f) : rate);
      if (rate >= 1) break;
    }
  }
  Rest();
  // Cleared before the report, so that a listener that switches the button off doesn't cause a
  // second Rest.
  m_moved = false;
  PlayEvt(true);
  co_yield Wait::frame();  // a second click may not come in the same frame
}

void Btn_Down::Reset() {
  m_start_pos = object().position();
}
// A layout group may have moved it since, and tells nobody.
void Btn_Down::ButtonProc() {
  // During a press the present position is a sunken one and must not become that of rest.
  if (!AnimRuns()) Reset();
  Btn_Anim::ButtonProc();
}
void Btn_Down::Rest() {
  object().setPosition(m_start_pos);
}
void Btn_Down::Push(float rate) {
  object().setPosition(m_start_pos - Vec2{0, MOVE_DIS * rate});
}
void Btn_Down::Pull(float rate) {
  object().setPosition(m_start_pos - Vec2{0, MOVE_DIS * (1 - rate)});
}

void Btn_Extend::Reset() {
  m_start_scale = object().scale();
  m_start_pivot = object().pivot();
}
void Btn_Extend::Rest() {
  object().setScale(m_start_scale);
  Util_Extension::SetPivotFixPosition(object(), m_start_pivot);
}
void Btn_Extend::Push(float rate) {
  // The pivot moves to the middle so that the button grows evenly to all sides; Rest puts the old
  // one back.
  Util_Extension::SetPivotFixPosition(object(), {0.5f, 0.5f});
  // Kept because the push may overshoot: Pull starts from the scale that was really reached.
  m_reached = lerp(m_start_scale, {PUSH_SCALE, PUSH_SCALE}, rate);
  object().setScale(m_reached);
}
void Btn_Extend::Pull(float rate) {
  object().setScale(lerp(m_reached, m_start_scale, rate));
}

void Btn_Scaling::Reset() {
  m_scale_init = object().scale();
}
void Btn_Scaling::Rest() {
  object().setScale(m_scale_init);
}
void Btn_Scaling::Push(float rate) {
  object().setScale(lerp(m_scale_init, {SCALE_MIN, SCALE_MIN}, rate));
}
void Btn_Scaling::Pull(float rate) {
  object().setScale(lerp({SCALE_MIN, SCALE_MIN}, m_scale_init, rate));
}

void Btn_Flash::fields(Fields& f) {
  Btn_Default::fields(f);
  f("flash", m_flash_tgt);
}
void Btn_Flash::Reset() {
  if (!m_flash_tgt) return;
  m_start_size = m_flash_tgt->object().size();
  Rest();
}
void Btn_Flash::Rest() {
  if (!m_flash_tgt) return;
  m_flash_tgt->object().setActive(false);
  m_flash_tgt->object().setSize(m_start_size);
  m_flash_tgt->setColor({0, 0, 0, 1});
}
void Btn_Flash::Push(float rate) {
  const float white = std::clamp(1 - rate, 0.0f, 1.0f);
  m_flash_tgt->object().setActive(true);
  m_flash_tgt->setColor({white, white, white, 1});
}
void Btn_Flash::Pull(float rate) {
  m_flash_tgt->setOpacity(std::clamp(1 - rate, 0.0f, 1.0f));
  // The size factor is 1 - 0.8 * rate, so the image ends at a fifth of its size; max keeps it from
  // turning negative on a late frame.
  m_flash_tgt->object().setSize(m_start_size * std::max(0.0f, 1 + (SCALE_RATE - 2) * rate));
}
