#include "progress/register_progress.h"

#include "engine/scene/template.h"
#include "progress/cache_manager_object.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "progress/user_scene_manager.h"

// Registers three manager classes as component types and CacheManagerObject as a settings type,
// each under a string equal to its class name.
void registerProgress() {
  ComponentTypes::add<SaveDataManager>("SaveDataManager");
  ComponentTypes::add<UserCacheManager>("UserCacheManager");
  ComponentTypes::add<UserSceneManager>("UserSceneManager");
  SettingsTypes::add<CacheManagerObject>("CacheManagerObject");
}
