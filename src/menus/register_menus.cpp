#include "menus/register_menus.h"

#include "engine/scene/template.h"
#include "menus/menu_message_boxes.h"
#include "menus/options/config_controller.h"
#include "menus/remodel/kaizou_list.h"
#include "menus/save/save_slot.h"
#include "menus/save/save_ui_ctrl.h"

void registerMenus() {
  ComponentTypes::add<ConfigController>("ConfigController");
  ComponentTypes::add<Kaizou_List>("Kaizou_List");
  ComponentTypes::add<Kaizou_SysMesController>("Kaizou_SysMesController");
  ComponentTypes::add<Menu_SysMesController>("Menu_SysMesController");
  ComponentTypes::add<SaveUICtrl>("SaveUICtrl");
  ComponentTypes::add<Save_Chr>("Save_Chr");
  ComponentTypes::add<Save_Slot>("Save_Slot");
}
