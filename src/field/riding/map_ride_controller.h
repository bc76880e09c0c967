#pragma once
#include <functional>

#include "engine/scene/component.h"

class MenuRideCtrl;

// Opens the ride screen for a Varnek that was found on the map.
class MapRideController final : public Component {
 public:
  void Initialize(std::function<void(bool)> map_ui_enable, std::function<void()> ride_ui_enable);
  void ProcStart(int next_varnek_id);
  void MainProc();
  bool IsEnable() const { return m_isEnable; }

 private:
  void Release();

  Ref<MenuRideCtrl> m_ctrl;
  bool m_isEnable = false;
  std::function<void(bool)> m_func_map_ui_enable;
  std::function<void()> m_func_ride_ui_enable;
};
