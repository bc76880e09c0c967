#pragma once
#include <functional>

#include "engine/scene/component.h"

// The board of bounties, and the screen that pays them. So far both are closed.
class BountyCtrl final : public Component {
 public:
  void Initialize(std::function<void(bool)>, std::function<void()>, std::function<void()>) {}
  void ProcStart(bool) {}
  void MainProc() {}
  void Reward_ProcStart() {}
  void Reward_MainProc() {}
  bool m_enable = false, m_reward_enable = false;
};
