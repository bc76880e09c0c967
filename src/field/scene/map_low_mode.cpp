/*
 * Applies the saved low-mode setting to the map: it stops or starts tile animation, and adds a
 * ResolutionConverter to the main camera or removes it, keeping a pointer so that
 * Resolution_Switch can hide it for a while.
 */
#include "field/map_scene.h"
#include "frame/layout/resolution_converter.h"
#include "progress/save_data_manager.h"

// The low-load mode: still tiles and a smaller picture.

void MapScene::LowMode_Apply() {
  TileMap::current()->animated = !Resolution_CanRegister();
  if (Resolution_CanRegister()) {
    Resolution_Register();
  } else {
    Resolution_Destroy();
  }
}

bool MapScene::Resolution_CanRegister() {
  return SaveDataManager::Instance()->Sys_IsLowMode();
}

void MapScene::Resolution_Register() {
  if (m_resoluiton_ctrl) return;
  Object& camera = m_cam_main->object();
  // A converter that this scene holds no pointer to goes first, or the new one would be added
  // beside it.
  if (auto* old = camera.get<ResolutionConverter>()) old->destroy();
  m_resoluiton_ctrl = &camera.add<ResolutionConverter>();
}

void MapScene::Resolution_Destroy() {
  if (m_resoluiton_ctrl) m_resoluiton_ctrl->Remove();
  m_resoluiton_ctrl = nullptr;
}

void MapScene::Resolution_Switch(bool enable) {
  if (!m_resoluiton_ctrl) return;
  if (enable) {
    m_resoluiton_ctrl->Show();
  } else {
    m_resoluiton_ctrl->Hide();
  }
}
