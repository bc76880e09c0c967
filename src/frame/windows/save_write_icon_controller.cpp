/*
 * Plays a strip of pictures once by moving a narrow view across the texture, then hides itself.
 */
#include "frame/windows/save_write_icon_controller.h"

#include "engine/scene/object.h"
#include "frame/windows/ui_manager.h"

void SaveWriteIconController::onCreate() {
  if (UIManager* ui = UIManager::Instance()) ui->m_save_write_icon = this;
  SetEnable(false);
}

void SaveWriteIconController::ProcStart() {
  // An older run left going would hide the icon in the middle of the new one.
  m_show.stop();
  SetEnable(true);
  m_show = start(Show_Async());
}

void SaveWriteIconController::SetEnable(bool enable) {
  m_cvs->setEnabled(enable);
  object().setActive(enable);
}

Routine SaveWriteIconController::Show_Async() {
  m_icon->setOpacity(1);
  for (int i = 0; i < RAW_LEN; ++i) {
    // Picture 8, the last, spans 0.875 to 0.984375 of the width.
    m_icon->setPicture(m_icon->picture, {i * RAW_W, 0, RAW_W, 1});
    co_yield Wait::seconds(SHOW_TIME);
  }
  m_icon->setOpacity(0);
  SetEnable(false);
}
