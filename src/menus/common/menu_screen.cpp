/*
 * Reaches the menu through the live map; without a map or an open menu, a change of screen does
 * nothing.
 */
#include "menus/common/menu_screen.h"

#include "field/map_scene.h"
#include "field/scene/map_menu.h"
#include "menus/menu_scene.h"

MenuScene* MenuScreen::Menu() {
  MapScene* map = MapScene::Live();
  return map ? map->Menu().Menu_GetCtrl() : nullptr;
}

void MenuScreen::ChangeMenu(int state) {
  if (MenuScene* menu = Menu()) menu->ChangeMenu(state);
}

void MenuScreen::BackToTop() {
  ChangeMenu(MenuScene::eMenu::Top);
}
