/*
 * Enters a scene in UserSceneManager when it is created and takes it out when it is destroyed, so
 * that Live can find it there.
 */
#include "frame/scenes/base_scene.h"

#include "core/util_game.h"
#include "frame/scenes/loading_manager.h"
#include "progress/user_scene_manager.h"

BaseScene* BaseScene::Live() {
  const UserSceneManager* scenes = UserSceneManager::Instance();
  return scenes ? scenes->GetScene<BaseScene>() : nullptr;
}

void BaseScene::onCreate() {
  if (UserSceneManager* scenes = UserSceneManager::Instance()) scenes->Register(*this, SelfKind);
}

void BaseScene::onDestroy() {
  if (UserSceneManager* scenes = UserSceneManager::Instance()) scenes->Remove(*this);
}

bool BaseScene::IsNowSceneChange() {
  if (m_check_scene_change) return false;
  UserSceneManager* scenes = UserSceneManager::Instance();
  if (scenes && scenes->IsNowSceneChange()) return true;
  if (!m_load_ctrl) m_load_ctrl = Util_Game::GetSingletonObjectComponent<LoadingManager>();
  // No LoadingManager counts as nothing loading. The flag set here lets later calls return false
  // at once, without asking the managers again.
  if (!m_load_ctrl || !m_load_ctrl->IsNowLoading()) {
    m_check_scene_change = true;
    m_load_ctrl = nullptr;
  }
  return true;
}
