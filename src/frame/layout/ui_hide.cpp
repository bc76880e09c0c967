/*
 * Hides a guide graphic at creation if the save data disables the guide.
 */
#include "frame/layout/ui_hide.h"

#include "progress/save_data_manager.h"

void UIHide_Guide::onCreate() {
  SaveDataManager* save = SaveDataManager::Instance();
  if (save && !save->Sys_IsEnableGuideShow()) Hide();
}
