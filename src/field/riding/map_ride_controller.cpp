/*
 * Lays a copy of the ride layout over the map and drives its menu until that calls Release.
 * Initialize has to come first, as both functions are called unchecked.
 */
#include "field/riding/map_ride_controller.h"

#include "menus/ride/menu_ride_ctrl.h"
#include "progress/user_cache_manager.h"

void MapRideController::Initialize(std::function<void(bool)> map_ui_enable,
                                   std::function<void()> ride_ui_enable) {
  m_func_map_ui_enable = std::move(map_ui_enable);
  m_func_ride_ui_enable = std::move(ride_ui_enable);
}

void MapRideController::ProcStart(int next_varnek_id) {
  const Template* layout = UserCacheManager::Instance()->UICanvas_Get("ride");
  // A second start while the screen is open is ignored.
  if (m_isEnable || !layout) return;
  m_func_map_ui_enable(false);
  m_isEnable = true;
  m_ctrl = layout->copy().get<MenuRideCtrl>();
  m_ctrl->Initialize(
      MenuRideCtrl::eState::Map, [this] { Release(); }, next_varnek_id);
}

void MapRideController::MainProc() {
  // Release leaves m_ctrl set, so the flag is what stops the menu.
  if (m_ctrl && m_isEnable) m_ctrl->MainProc();
}

void MapRideController::Release() {
  m_isEnable = false;
  m_func_map_ui_enable(true);
  m_func_ride_ui_enable();
}
