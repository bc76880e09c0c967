/*
 * Moves a set of elements out and back on one shared clock. Reset records where each one rests and
 * which way it goes. Each frame then turns the time left in the phase into a rate, places the
 * elements by it and flips the phase at its end.
 */
#include "frame/buttons/link_child_anim.h"

#include <algorithm>

#include "core/util_game.h"
#include "core/util_math.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"

void LinkChildAnim::fields(Fields& f) {
  f("setting", AnimData)("useTargets", m_use_tgt)("targets", m_tgts);
}

void LinkChildAnim::onCreate() {
  if (!AnimData) AnimData = Util_Game::GetSettings<ButtonArrowSetting>();
}

std::vector<ILinkChildAnim*> LinkChildAnim::Find() const {
  if (!m_use_tgt) return object().allBelow<ILinkChildAnim>();
  std::vector<ILinkChildAnim*> found;
  for (const Ref<Object>& tgt : m_tgts)
    if (ILinkChildAnim* element = tgt ? tgt->get<ILinkChildAnim>() : nullptr)
      found.push_back(element);
  return found;
}

void LinkChildAnim::Reset() {
  // When the list is in use but empty, the targets stay as they are and only the clock starts
  // again.
  if (!m_use_tgt || !m_tgts.empty()) {
    m_targets.clear();
    for (ILinkChildAnim* element : Find()) {
      Object& rect = element->GetRectTransform();
      const Vec2 pivot = rect.pivot();
      // A pivot of (0, 0.5) gives the direction (-1, 0), and (0.5, 1) gives (0, 1).
      const bool sideways = pivot.y > 0.4f && pivot.y < 0.6f;
      const Vec2 direction = sideways ? Vec2{pivot.x < pivot.y ? -1.0f : 1.0f, 0}
                                      : Vec2{0, pivot.y < pivot.x ? -1.0f : 1.0f};
      m_targets.push_back(
          {.element = element, .rect = &rect, .init = rect.position(), .direction = direction});
    }
  }
  m_is_push = true;
  m_temp_time = Time::now() + AnimData->MoveFrontTime;
}

void LinkChildAnim::onFrame() {
  if (m_skip_proc || m_targets.empty()) return;
  const float time = m_is_push ? AnimData->MoveFrontTime : AnimData->MoveBackTime;
  const float rest = Util::RestRate(m_temp_time, Time::now(), time);
  for (Target& target : m_targets) Move(target, m_is_push ? 1 - rest : rest);
  if (rest >= 0.001f) return;
  m_is_push = !m_is_push;
  m_temp_time = Time::now() + (m_is_push ? AnimData->MoveFrontTime : AnimData->MoveBackTime);
}

void LinkChildAnim::Move(Target& target, float rate) {
  if (!target.element) return;
  if (target.element->NowAnimProc()) {
    if (!std::exchange(target.stopped, true)) target.stop_push = m_is_push;
    return;
  }
  if (target.stopped) {
    if (m_is_push != target.stop_push) return;
    // One that stopped at rate 0.6 on the way out waits for an outward phase with a rate of 0.6 or
    // more.
    if (m_is_push ? rate < target.stop_rate : rate > target.stop_rate) return;
    target.stopped = false;
  }
  target.stop_rate = rate;
  // Measured from the resting place, so errors don't add up.
  target.rect->setPosition(target.init + target.direction * (rate * AnimData->MoveDistance));
}
