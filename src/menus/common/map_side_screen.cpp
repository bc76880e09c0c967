/*
 * Keeps the open state of a map screen and its canvas in step.
 */
#include "menus/common/map_side_screen.h"

#include "characters/character_manager.h"
#include "frame/windows/ui_manager.h"
#include "menus/common/menu_screen.h"

void MapSideScreen::SetOpen(bool open) {
  // Repeating the current state stops here, so the buttons' data is reset only on a real change.
  if (std::exchange(m_enable, open) == open) return;
  object().setActive(open);
  UIManager::Instance()->ResetBtnData();
}

Object* MapSideScreen::GetBackBtn() const {
  return object().find(MenuScreen::BACK_BTN);
}

void MapSideScreen::StopParty() {
  if (CharacterManager* characters = CharacterManager::Instance()) characters->Player_Stop();
}
