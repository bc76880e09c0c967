#include "core/story_flags.h"
#include "field/map_scene.h"
#include "frame/windows/ui_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_scene_manager.h"

// The autosave. What can't be written is logged, and the game goes on.

bool SaveDataManager::Auto_IsCanProc() {
  return !Flags().CheckFlg(ConstantName::FLG_AUTOSAVE_CANCEL);
}

void SaveDataManager::Auto_All(bool game, bool share) {
  if (!Auto_IsCanProc()) return;
  UIManager* ui = UIManager::Instance();
  if (ui && ui->m_save_write_icon) ui->m_save_write_icon->ProcStart();
  if (game) {
    UserSceneManager* scenes = UserSceneManager::Instance();
    if (MapScene* map = scenes ? scenes->GetScene<MapScene>() : nullptr) map->SaveDataCreate();
    SaveLoadProc(true, FILE_AUTO);
  }
  if (share) SaveLoadProc(true, FILE_SHARE);
}
