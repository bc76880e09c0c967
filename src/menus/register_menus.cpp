#include "menus/register_menus.h"

#include "engine/scene/template.h"
#include "menus/button_item_list_non_list.h"
#include "menus/config_controller.h"
#include "menus/kaizou_list.h"
#include "menus/list_controller.h"

void registerMenus() {
  ComponentTypes::add<ButtonItemList_NonList>("ButtonItemList_NonList");
  ComponentTypes::add<ConfigController>("ConfigController");
  ComponentTypes::add<Kaizou_List>("Kaizou_List");
  ComponentTypes::add<ListBtn>("ListBtn");
  ComponentTypes::add<ListController>("ListController");
  ComponentTypes::add<ListScroll>("ListScroll");
  ComponentTypes::add<Parent_BtnScroll>("Parent_BtnScroll");
}
