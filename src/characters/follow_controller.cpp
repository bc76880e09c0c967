/*
 * Keeps the path a figure has walked and pulls its follower along it. UpdatePosition adds the
 * owner's new place, cuts the trail at the old end and sets the target where 0.4 of path remains.
 * A first call without a trail runs Initialize.
 */
#include "characters/follow_controller.h"

#include "characters/base_character_controller.h"
#include "core/util_extension.h"

void FollowController::Initialize() {
  if (!m_follow_target) return;
  m_pos_list = {m_follow_target->object().worldPosition()};
  m_total_dis = (m_owner.object().worldPosition() - m_pos_list.front()).length();
  if (m_total_dis > 0) m_pos_list.push_back(m_owner.object().worldPosition());
}

void FollowController::UpdatePosition(Vec2 pos, int kind) {
  if (!m_follow_target) return;
  if (m_pos_list.empty()) Initialize();
  const float way = Util_Extension::ApproximatelyEqual(pos, m_pos_list.back())
                        ? 0
                        : (pos - m_pos_list.back()).length();
  // A tiny move shifts the newest point instead, which keeps the list short.
  if (way >= SKIP_DISTANCE) m_pos_list.emplace_back();
  m_pos_list.back() = pos;
  m_total_dis += way;
  if (m_total_dis <= FOLLOW_DISTANCE) return;

  Vec2 place = pos;
  while (m_pos_list.size() > 1) {
    const Vec2 last = m_pos_list[0], next = m_pos_list[1];
    const float rest = m_total_dis - (next - last).length();
    if (rest <= FOLLOW_DISTANCE) {
      // With points at 0, 0.3 and 0.5 on a line, rest is 0.2, so the place lies 0.2 back from 0.3,
      // at 0.1.
      place = next + (last - next).normalized() * (FOLLOW_DISTANCE - rest);
      break;
    }
    m_total_dis = rest;
    m_pos_list.pop_front();
  }
  BaseCharacterController& target = *m_follow_target;
  if (Util_Extension::ApproximatelyEqual(place, target.object().worldPosition())) return;
  target.Follow_UpdateDirection(place, kind);
  target.object().setWorldPosition(place);
  target.Follow_UpdatePosition(place, kind);
}

void FollowController::StopMove() {
  if (!m_follow_target) return;
  m_follow_target->Follow_UpdateDirection({}, ePlayerAnimationKind::Idle);
  m_follow_target->Follow_UpdateStop();
}
