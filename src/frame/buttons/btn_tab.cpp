/*
 * Selects one tab of a row and animates the change. A press passes a gate shared by the tabs, runs
 * the group's release action and starts a routine that reports, brings the tab to the front and
 * grows it. Release runs the same resize the other way. Starting one of the two routines stops the
 * other, so they don't fight over height, icon and text.
 */
#include "frame/buttons/btn_tab.h"

#include "core/util_extension.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "frame/windows/ui_manager.h"

void Btn_Tab::fields(Fields& f) {
  Btn_Default::fields(f);
  f("selected", m_first_push)("selectedSprite", m_push_sprite)("skipAlign", m_skip_align);
  f("icon", m_icon)("text", m_text);
}

void Btn_Tab::onCreate() {
  Btn_Default::onCreate();
  // Read before the selected sprite replaces it, or the release would have no picture to go back
  // to.
  if (auto* image = object().get<Image>()) m_pull_sprite = image->sprite;
  if (m_first_push) {
    SetSprite(m_push_sprite);
    SetAlign();
  } else {
    SetHeight(BTN_PULL_H);
  }
  SetExtendAction(m_first_push, 1, true);
}

void Btn_Tab::onDisable() {
  m_push.stop();
  m_pull.stop();
}

void Btn_Tab::onDestroy() {
  Btn_Default::onDestroy();
  m_func_pull = m_func_align = {};
}

// Two fingers, or a finger and a key, may not select two tabs at once.
bool Btn_Tab::Accepts() {
  if (!SelfEvent || m_push) return false;
  if (m_skip_time) return true;
  const auto now = static_cast<int64_t>(Time::frame());
  const int64_t passed = now - PUSH_PROC_FRAME;
  // With SKIP_FRAME at 3, a press in frame 100 shuts out others in frames 100 to 102, and 103 is
  // free again. Tabs without animation neither ask nor set this gate.
  if (PUSH_PROC_FRAME >= 0 && passed >= 0 && passed < SKIP_FRAME) return false;
  PUSH_PROC_FRAME = now;
  return true;
}

void Btn_Tab::ButtonProc() {
  UIManager::ClearSelectedObject();
  if (!Accepts()) return;
  if (m_func_pull) m_func_pull();
  PlaySE();
  Select(m_skip_evt);
}

void Btn_Tab::BtnProcCancelSE() {
  if (!Accepts()) return;
  if (m_func_pull) m_func_pull();
  Select(false);
}

void Btn_Tab::BtnProc_SkipEvt() {
  m_skip_evt = true;
  ButtonProc();
  // Can be cleared at once, since Select has already handed the value to the routine as an
  // argument.
  m_skip_evt = false;
}

void Btn_Tab::Select(bool skip_evt) {
  m_pull.stop();
  m_push = start(Push_Async(skip_evt));
}

void Btn_Tab::RunPullAnim() {
  if (!SelfEvent) return;
  m_push.stop();
  if (!m_pull && live()) m_pull = start(Resize_Async(false));
}

void Btn_Tab::SetAlign() {
  if (m_skip_align) return;
  if (m_func_align) m_func_align();
  object().moveLast();
}

void Btn_Tab::SetSprite(Sprite* sprite) {
  auto* image = object().get<Image>();
  if (image && m_push_sprite) image->setSprite(sprite);
}

void Btn_Tab::SetHeight(float height) {
  object().setSize({object().size().x, height});
}

Routine Btn_Tab::Push_Async(bool skip_evt) {
  PlayEvt(!skip_evt);
  SetAlign();
  co_yield Resize_Async(true);
}

Routine Btn_Tab::Resize_Async(bool push) {
  SetSprite(push ? m_push_sprite : m_pull_sprite);
  const float from = object().size().y, to = push ? BTN_PUSH_H : BTN_PULL_H;
  const float time = push ? PUSH_TIME : PULL_TIME;
  // Without animation the loop is left at once and the lines below it set the final state.
  for (const double begin = Time::now(); !m_skip_time; co_yield Wait::frame()) {
    const float rate = static_cast<float>((Time::now() - begin) / time);
    if (rate >= 1) break;
    SetHeight(lerp(from, to, rate));
    SetExtendAction(push, rate, false);
  }
  SetHeight(to);
  SetExtendAction(push, 1, false);
}

// A tab that is pressed again halfway through its release goes on from where it stands.
void Btn_Tab::SetExtendAction(bool extend, float rate, bool initialize) {
  auto value = [&](float now, float pull, float push) {
    const float next = extend ? lerp(pull, push, rate) : lerp(push, pull, rate);
    if (initialize) return next;
    // Moves only towards the goal. An icon at 72 that grows again gets 66.5 at rate 0.1 and keeps
    // 72 until the curve has passed it. Text heights fall while extending, from -15 to -30, so
    // there the smaller value wins.
    return extend == (push > pull) ? std::max(now, next) : std::min(now, next);
  };
  if (m_icon) {
    const float size = value(m_icon->size().x, ICON_PULL_SIZE, ICON_PUSH_SIZE);
    const float y = value(m_icon->position().y, ICON_PULL_Y, ICON_PUSH_Y);
    Util_Extension::SetAnchoredPositionY(*m_icon, y);
    m_icon->setSize({size, size});
  }
  if (m_text) {
    Object& text = m_text->object();
    Util_Extension::SetAnchoredPositionY(text, value(text.position().y, TEXT_PULL_Y, TEXT_PUSH_Y));
    const float size = value(static_cast<float>(m_text->size()), TEXT_PULL_SIZE, TEXT_PUSH_SIZE);
    m_text->setSize(TruncToInt(size));
  }
}
