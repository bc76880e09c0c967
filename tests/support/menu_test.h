#pragma once
#include "field/scene/map_menu.h"
#include "menus/menu_scene.h"
#include "support/field_test.h"

// The sample game in Orna, without materials, and with the hands to work its menu.
class MenuTest : public FieldTest {
 protected:
  using eMenu = MenuScene::eMenu;
  using eItem = PlayerState::eItem_Type;

  explicit MenuTest(int language = eLocaleLanguage::EN);

  // --- the party; before the menu opens
  void join(std::initializer_list<int> characters);
  void mount(int chr_id, int vnk_id);  // a new Varnek, under him
  void give(int id, int count = 1);
  void crowd();  // twelve members, every Varnek, and some of every item

  // --- the menu
  MenuScene* menu() { return MapScene::Live()->Menu().Menu_GetCtrl(); }
  int screen() { return menu() ? menu()->GetState() : -1; }
  void open();
  void close();                           // by the cancel key, from wherever it stands
  void settle();                          // until buttons have reported and screens have slid
  Object& part(const std::string& path);  // below "root" of the current screen
  std::string textOf(const std::string& path);
  void choose(const std::string& path);  // taps that part
  void keys(std::initializer_list<const char*> names);

  // --- lists: the rows that show now, from the top
  std::vector<int> rows(Object& list);
  void chooseRow(Object& list, int index);

  // --- the message box
  std::string message();  // empty while it is closed
  void answer(bool yes);
};
