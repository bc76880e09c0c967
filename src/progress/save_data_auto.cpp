#include "core/story_flags.h"
#include "field/map_scene.h"
#include "frame/windows/ui_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_scene_manager.h"

// The autosave. When it can't be written the game goes on, and whoever has the player's ear next
// tells of it.

bool SaveDataManager::Auto_IsCanProc() {
  return !Flags().CheckFlg(ConstantName::FLG_AUTOSAVE_CANCEL);
}

void SaveDataManager::Auto_All(bool game, bool share) {
  if (!Auto_IsCanProc()) return;
  bool written = true;
  if (game) {
    UserSceneManager* scenes = UserSceneManager::Instance();
    if (MapScene* map = scenes ? scenes->GetScene<MapScene>() : nullptr) map->SaveDataCreate();
    written = SaveLoadProc(true, FILE_AUTO);
  }
  if (share && !SaveLoadProc(true, FILE_SHARE)) written = false;
  if (!written) {
    if (m_auto == AutoState::Written) m_auto = AutoState::Failed;
    return;
  }
  m_auto = AutoState::Written;
  UIManager* ui = UIManager::Instance();
  if (ui && ui->m_save_write_icon) ui->m_save_write_icon->ProcStart();
}

bool SaveDataManager::Auto_IsFailureNew() {
  if (m_auto != AutoState::Failed) return false;
  m_auto = AutoState::Told;
  return true;
}
