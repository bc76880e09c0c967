#pragma once
#include <functional>

#include "engine/scene/component.h"

// The terminals that refill Varnek. So far they are closed.
class SupplyController final : public Component {
 public:
  void Initialize(std::function<void(bool)>) {}
  void ProcStart() {}
  bool MainProc() { return m_enable; }
  bool m_enable = false;
};
