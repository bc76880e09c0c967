#pragma once
#include <deque>

#include "engine/base/math.h"
#include "engine/base/ref.h"

class BaseCharacterController;

// The trail of a figure. Whoever follows it walks there, 0.4 behind.
class FollowController {
 public:
  explicit FollowController(const BaseCharacterController& owner) : m_owner(owner) {}

  void Initialize();                        // the trail begins where the target stands
  void UpdatePosition(Vec2 pos, int kind);  // an ePlayerAnimationKind
  void StopMove();                          // stops the whole file behind the owner

  Ref<BaseCharacterController> m_follow_target;

 private:
  static constexpr float SKIP_DISTANCE = 0.00024f;  // shorter moves add no point
  static constexpr float FOLLOW_DISTANCE = 0.4f;

  const BaseCharacterController& m_owner;
  std::deque<Vec2> m_pos_list;  // the newest is the last
  float m_total_dis = 0;        // along the trail
};
