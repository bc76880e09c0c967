#include "start/debug_scene.h"

#include "core/util_game.h"
#include "frame/scenes/loading_manager.h"
#include "progress/user_scene_manager.h"
#include "start/logo_scene.h"

DebugScene::DebugScene() : BaseScene(eUserSceneKind::Debug) {}

void DebugScene::onFrame() {
  if (IsNowSceneChange() || m_turn_state == TURN_OTHER) return;
  if (m_turn_state++ == TURN_INIT) return LogoScene::SystemSaveDataLoading();
  auto* loading = Util_Game::GetSingletonObjectComponent<LoadingManager>();
  loading->InitFunc(false, true);
  loading->SetFunc(&DebugScene::ChangeScene, 2);
  loading->PlayFunc(-1, -1);
}

Routine DebugScene::ChangeScene() {
  auto* loading = Util_Game::GetSingletonObjectComponent<LoadingManager>();
  loading->object().add<DebugManager>();
  loading->AddProgress();
  co_yield -1.0f;
  co_yield UserSceneManager::Instance()->ChangeSceneAsync(eUserSceneKind::Init, false, false);
  loading->AddProgress();
}
