/*
 * Runs the robot's status window as a step of its own over the map: ProcStart opens it, MainProc
 * has to be called each frame until the window reports its end, and only then does the map's
 * interface come back.
 */
#include "field/widgets/map_rock_controller.h"

#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "engine/scene/fields.h"
#include "field/widgets/rock_status_controller.h"
#include "progress/save_data_manager.h"

void Map_RockController::fields(Fields& f) {
  f("panel", m_ctrl);
}

void Map_RockController::Initialize(std::function<void(bool)> ui_hide) {
  object().setActive(false);
  m_func_ui_hide = std::move(ui_hide);
}

void Map_RockController::ProcStart() {
  constexpr int ROCK = ConstantName::CHR_ROCK_ID;
  object().setActive(true);
  m_func_ui_hide(false);
  // Counting from his first level to his present one puts all the points of those levels up for
  // sharing out again.
  m_ctrl->Initialize(LoadDataManager::Instance()->Chr_GetInitLv(ROCK),
                     SaveDataManager::Instance()->Chr_GetLv(ROCK), true, true, true);
}

void Map_RockController::MainProc() {
  if (!m_ctrl->MainProc()) return;
  m_ctrl->Release();
  m_func_ui_hide(true);
  object().setActive(false);
}

// Until its last frame, in which the window is closed already but hasn't said so.
bool Map_RockController::IsEnable() const {
  return object().isActive();
}
