/*
 * Asks the scene manager for the map; null without a manager.
 */
#include "characters/map_stage.h"

#include "progress/user_scene_manager.h"

MapStage* MapStage::Live() {
  const UserSceneManager* scenes = UserSceneManager::Instance();
  return scenes ? scenes->GetScene<MapStage>() : nullptr;
}
