// The caption: a text over the screen that a tap or the time takes away.
#include "core/util_extension.h"
#include "core/util_screen.h"
#include "core/util_text.h"
#include "engine/base/clock.h"
#include "engine/engine.h"
#include "frame/input/game_pad_controller.h"
#include "frame/input/touch_manager.h"
#include "frame/windows/ui_manager.h"

// Seen from the caption's lower right corner.
static constexpr Vec2 TELOP_TAP_IMG_POS{-54, 42};

// Shows one caption at a time and fades it in and out. Telop_Show fills and places it and starts
// the fade-in; after that Telop_Proc is polled until it returns true, which means that Telop_Close
// has begun the fade-out. Telop_Proc_Active is the coroutine behind both fades and switches the
// canvas off at the end of the second. Telop_SetHideTime has to follow Telop_Show, which clears
// the timed mode. In a layout without the window nothing is shown and Telop_Proc returns false.
void UIManager::Telop_Initialize() {
  m_telop_window = object().find(TELOP_WINDOW);
  m_telop_canvas = m_telop_window ? m_telop_window->parent()->get<Canvas>() : nullptr;
  Telop_SetEnable(false);
  Object* tap = object().find(TELOP_TAP_IMG);
  m_telop_tap_img = tap ? tap->get<Graphic>() : nullptr;
  Telop_SetTapAlpha(0);
}

void UIManager::Telop_SetEnable(bool enable) {
  if (!m_telop_canvas) return;
  m_telop_canvas->setEnabled(enable);
  m_telop_canvas->object().setActive(enable);
}

// Still true during the fade-out, because the canvas goes off after the last step of the fade.
bool UIManager::Telop_IsShown() const {
  return m_telop_canvas && m_telop_canvas->isEnabled();
}

void UIManager::Telop_SetTapAlpha(float alpha) {
  if (!m_telop_tap_img) return;
  m_telop_tap_img->setOpacity(alpha);
  m_telop_tap_img->object().setActive(alpha > 0);
}

void UIManager::Telop_SetColor(Color color) {
  if (auto* window = m_telop_window->get<Graphic>()) window->setColor(color);
}

void UIManager::Telop_KillRoutine() {
  m_telop_fade.stop();
  Telop_SetTapAlpha(0);
}

void UIManager::Telop_Show(const std::string& text, float x, float y, float w, float h,
                           std::optional<Color> color, bool evt, int horizontal_align) {
  if (!m_telop_window) return;
  m_telop_now_evt = evt;
  // A fade-out of the previous caption may still be running; left alone, it would switch off the
  // canvas under the new text.
  Telop_KillRoutine();
  Telop_SetEnable(true);
  if (color) Telop_SetColor(*color);
  std::string lines = text;
  Util::ReplaceAll(lines, "%r", "\n");
  if (auto* shown = m_telop_window->below<Text>(true)) {
    shown->setText(lines);
    shown->setAlign(horizontal_align == 0   ? Align::MiddleLeft
                    : horizontal_align == 2 ? Align::MiddleCenter
                                            : Align::MiddleRight);
    Util_Extension::UpdatePreferredSize(*shown, true, true);
  }

  // On a display of another shape the reference screen grows along one side.
  const Vec2 whole = Screen::size() / Util::GetCanvasScalerScreenRate();
  // x, y, w and h are fractions: if `whole` is 1920 x 1080, an x of 0.25 gives 480.
  m_telop_window->setPosition(Vec2{x, y} * whole);
  m_telop_window->setSizeDelta(Vec2{w, h} * whole);
  if (m_telop_tap_img)
    m_telop_tap_img->object().parent()->setPosition(Vec2{x + w, y} * whole + TELOP_TAP_IMG_POS);

  // Input counts from 0.3 seconds on, the fade of 0.1 plus a wait of 0.2, so the tap that led here
  // doesn't close the caption at once.
  m_telop_waitTime = Time::now() + TELOP_FADE_TIME + TELOP_WAIT_TIME;
  m_telop_auto_hide = false;
  m_telop_tap_fade_sign = true;
  m_telop_fade = start(Telop_Proc_Active(true, TELOP_FADE_TIME));
}

bool UIManager::Telop_Proc() {
  if (!m_telop_window || Time::now() < m_telop_waitTime) return false;
  // In the timed mode a tap doesn't close the caption, and the tap image stays hidden because its
  // flashing comes further down.
  if (m_telop_auto_hide) {
    if (Time::now() < m_telop_auto_hide_time) return false;
    Telop_Close();
    return true;
  }
  TouchManager* touch = TouchManager::Instance();
  if ((touch && touch->CheckTouch(eTouch::Click, true)) || TouchManager::IsOtherFingerDown() ||
      GamePadController::PUSH_CIRCLE_ONE()) {
    Telop_Close();
    return true;
  }
  if (m_telop_tap_img) {
    const float step = TELOP_TAP_IMG_FLASH_SPD * Time::delta();
    float alpha = m_telop_tap_img->color.a + (m_telop_tap_fade_sign ? step : -step);
    if (alpha > 1 || alpha < 0) {
      // Reflects the overshoot at either end and turns round: 1.03 becomes 0.97, and -0.02 becomes
      // 0.02. The clamp is for a very long frame, whose step can be greater than the whole range.
      alpha = std::clamp(alpha > 1 ? 2 - alpha : -alpha, 0.0f, 1.0f);
      m_telop_tap_fade_sign = !m_telop_tap_fade_sign;
    }
    m_telop_tap_img->object().setActive(true);
    m_telop_tap_img->setOpacity(alpha);
  }
  return false;
}

void UIManager::Telop_Close() {
  Telop_KillRoutine();
  m_telop_fade = start(Telop_Proc_Active(false, TELOP_FADE_TIME));
}

// The time runs from this call, but Telop_Proc tests the input wait first: 0.1 set right after
// Telop_Show still closes after about 0.3 seconds.
void UIManager::Telop_SetHideTime(float time) {
  m_telop_auto_hide = true;
  m_telop_auto_hide_time = Time::now() + time;
}

void UIManager::Telop_SetAlpha(float alpha) {
  if (auto* group = m_telop_window ? m_telop_window->get<Group>() : nullptr) group->opacity = alpha;
}

Routine UIManager::Telop_Proc_Active(bool active, float time) {
  for (const double end = Time::now() + time; Time::now() < end; co_yield Wait::frame()) {
    const float left = static_cast<float>(end - Time::now()) / time;
    Telop_SetAlpha(active ? 1 - left : left);
  }
  // The loop ends between two frames, short of the final value, so that is set here.
  Telop_SetAlpha(active ? 1 : 0);
  if (!active) Telop_SetEnable(false);
}
