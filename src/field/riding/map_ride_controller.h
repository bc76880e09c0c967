#pragma once
#include <functional>

#include "engine/scene/component.h"

// The screen that gives a Varnek found on the map to somebody.
class MapRideController final : public Component {
 public:
  void Initialize(std::function<void(bool)> map_ui_enable, std::function<void()> ride_ui_enable) {
    m_func_map_ui_enable = std::move(map_ui_enable);
    m_func_ride_ui_enable = std::move(ride_ui_enable);
  }
  void ProcStart(int) {}
  void MainProc() {}
  bool IsEnable() const { return m_isEnable; }
  bool m_isEnable = false;

 private:
  std::function<void(bool)> m_func_map_ui_enable;
  std::function<void()> m_func_ride_ui_enable;
};
