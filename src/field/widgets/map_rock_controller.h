#pragma once
#include <functional>

#include "engine/scene/component.h"

// The robot's values, shown on the map. So far it never opens.
class Map_RockController final : public Component {
 public:
  void Initialize(std::function<void(bool)> ui_hide) { m_ui_hide = std::move(ui_hide); }
  void ProcStart() {}
  void MainProc() {}
  bool IsEnable() const { return false; }

 private:
  std::function<void(bool)> m_ui_hide;
};
