/*
 * Starts the game by way of the debug scene and draws coloured rectangles over the map for
 * characters, triggers and warps. The scene loads the system save data in one frame and starts the
 * scene change in a later one; ChangeScene then adds the DebugManager that does the drawing.
 */
#include "start/debug_scene.h"

#include <limits>

#include "characters/character_manager.h"
#include "core/scene_names.h"
#include "core/util_game.h"
#include "field/map_scene.h"
#include "frame/scenes/loading_manager.h"
#include "progress/user_scene_manager.h"
#include "start/logo_scene.h"

DebugManager::DebugManager() {
  sortingLayer = SortingLyaerIDs::MapRiderSora;
  order = std::numeric_limits<int>::max();
}

void DebugManager::draw(DrawList& list) {
  constexpr Color PERSON{0.3f, 1, 0.3f}, TRIGGER{1, 0.9f, 0.2f}, WARP{0.3f, 0.7f, 1};
  const CharacterManager* characters = CharacterManager::Instance();
  // Outside a live map there is nothing to mark.
  if (!characters || !MapScene::Live()) return;
  characters->Debug_Warp_DrawRect(list, WARP);
  characters->Debug_Evt_DrawRect(list, TRIGGER);
  for (int kind : {eCharacterKind::Main, eCharacterKind::Non})  // nobody runs into a follower
    characters->DebugDrawRect(kind, list, PERSON);
}

DebugScene::DebugScene() : BaseScene(eUserSceneKind::Debug) {}

void DebugScene::onFrame() {
  if (IsNowSceneChange() || m_turn_state == TURN_OTHER) return;
  // The state is compared before it is raised: 0 loads the data and becomes 1, 1 starts the change
  // and becomes 2, and 2 returns above.
  if (m_turn_state++ == TURN_INIT) return LogoScene::SystemSaveDataLoading();
  Util_Game::GetSingletonObjectComponent<LoadingManager>()->Run(&DebugScene::ChangeScene, 2, false,
                                                                true);
}

Routine DebugScene::ChangeScene() {
  auto* loading = Util_Game::GetSingletonObjectComponent<LoadingManager>();
  loading->object().add<DebugManager>();
  loading->AddProgress();
  co_yield -1.0f;
  co_yield UserSceneManager::Instance()->ChangeSceneAsync(eUserSceneKind::Init, false, false);
  loading->AddProgress();
}
