#include "progress/register_progress.h"

#include "engine/assets/settings.h"
#include "progress/save_data_manager.h"
#include "progress/save_ui_ctrl.h"
#include "progress/save_write_icon_controller.h"
#include "progress/user_cache_manager.h"
#include "progress/user_scene_manager.h"

void registerProgress() {
  ComponentTypes::add<SaveDataManager>("SaveDataManager");
  ComponentTypes::add<Save_Chr>("Save_Chr");
  ComponentTypes::add<Save_Slot>("Save_Slot");
  ComponentTypes::add<SaveUICtrl>("SaveUICtrl");
  ComponentTypes::add<SaveWriteIconController>("SaveWriteIconController");
  ComponentTypes::add<UserCacheManager>("UserCacheManager");
  ComponentTypes::add<UserSceneManager>("UserSceneManager");
  SettingsTypes::add<CacheManagerObject>("CacheManagerObject");
}
