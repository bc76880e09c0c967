#pragma once
#include <functional>

#include "engine/scene/component.h"

// Where Varnek are remodelled. So far it is closed.
class Remodel_Controller final : public Component {
 public:
  void Initialize(std::function<void(bool)>) {}
  void ProcStart() {}
  void MainProc() {}
  bool m_enable = false;
};
