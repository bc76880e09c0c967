/*
 * A click first makes the other members of the group shrink through m_func_pull, then enlarges
 * this button, asks the list to move to it, and reports once the full size is reached.
 * RequestStatePush does the same at once and without sound or report. A button without SelfEvent
 * takes part in none of this.
 */
#include "frame/buttons/btn_extend_hold.h"

#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "frame/lists/parent_btn_scroll.h"
#include "frame/windows/ui_manager.h"

void Btn_ExtendHold::fields(Fields& f) {
  Btn_Default::fields(f);
  f("left", m_tgt_left)("down", m_tgt_down);
}

void Btn_ExtendHold::onCreate() {
  Btn_Default::onCreate();
  m_init_scale = object().scale();
  if (Object* parent = object().parent()) m_ctrl = parent->above<Parent_BtnScroll>();
}

void Btn_ExtendHold::onDestroy() {
  Btn_Default::onDestroy();
  m_func_pull = {};
}

void Btn_ExtendHold::ButtonProc() {
  UIManager::ClearSelectedObject();
  if (!SelfEvent) return;
  m_anim.stop();
  if (m_func_pull) m_func_pull();
  PlaySE();
  m_anim = start(Scale_Async(EXTEND_SCALE, EXTEND_TIME, true));
  if (m_ctrl) m_ctrl->RequestMove(object(), false);
}

void Btn_ExtendHold::RunPullAnim() {
  if (!SelfEvent) return;
  m_anim.stop();
  if (live()) m_anim = start(Scale_Async(m_init_scale, REDUCE_TIME, false));
}

void Btn_ExtendHold::RequestStatePush(bool skip_anim) {
  if (!SelfEvent) return;
  m_anim.stop();
  if (m_func_pull) m_func_pull();
  object().setScale(EXTEND_SCALE);
  if (m_ctrl) m_ctrl->RequestMove(object(), skip_anim);
}

// The part of the way that is already covered takes no time.
Routine Btn_ExtendHold::Scale_Async(Vec2 to, float time, bool report) {
  const Vec2 from = object().scale();
  const float way = EXTEND_SCALE.x - m_init_scale.x;
  // With an initial scale of 1 and a present one of 1.075, half of the way is left, so growing
  // takes 0.025 instead of 0.05 seconds. Shrinking has a negative distance, which -way makes
  // positive again.
  const float duration = way == 0 ? 0 : time * (to.x - from.x) / (report ? way : -way);
  for (const double begin = Time::now(); Time::now() < begin + duration; co_yield Wait::frame())
    object().setScale(lerp(from, to, static_cast<float>(Time::now() - begin) / duration));
  object().setScale(to);
  PlayEvt(report);
}

void Btn_ExtendHold::FindPos() {
  // Measured only once, so later moves don't change the answers.
  if (m_is_get_pos) return;
  m_is_get_pos = true;
  m_init_pos = m_tgt_x = m_tgt_y = object().worldPosition();
  if (m_tgt_left) m_tgt_x.x = m_tgt_left->worldPosition().x;
  if (m_tgt_down) m_tgt_y.y = m_tgt_down->worldPosition().y;
}

Vec2 Btn_ExtendHold::GetInitPos() {
  FindPos();
  return m_init_pos;
}

Vec2 Btn_ExtendHold::GetTgtX() {
  FindPos();
  return m_tgt_x;
}

Vec2 Btn_ExtendHold::GetTgtY() {
  FindPos();
  return m_tgt_y;
}

void Btn_ExtendHold::SetPos(Vec2 position) {
  // Records the initial place before the first move would overwrite it.
  FindPos();
  object().setWorldPosition(position);
}
