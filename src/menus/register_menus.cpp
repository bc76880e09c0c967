/*
 * Makes the component classes of the menus known to the scene system under fixed names.
 * registerMenus is the one entry point; it runs four local helpers grouped by subject and then
 * adds the remaining types itself. A new component needs its header included above and one line in
 * the fitting group.
 */
#include "menus/register_menus.h"

#include "engine/scene/template.h"
#include "menus/common/item_row.h"
#include "menus/common/member_panel.h"
#include "menus/common/member_strip.h"
#include "menus/common/tab_stepper.h"
#include "menus/equip/equ_sts_scroll.h"
#include "menus/equip/menu_equip_ctrl.h"
#include "menus/help/help_pages.h"
#include "menus/help/menu_help_controller.h"
#include "menus/items/cure_targets.h"
#include "menus/items/item_scroll.h"
#include "menus/items/menu_item_ctrl.h"
#include "menus/journal/menu_monster_controller.h"
#include "menus/journal/menu_story_controller.h"
#include "menus/menu_message_boxes.h"
#include "menus/menu_ui_manager.h"
#include "menus/options/config_controller.h"
#include "menus/passive/menu_psv_ctrl.h"
#include "menus/passive/menu_psv_node.h"
#include "menus/remodel/kaizou_list.h"
#include "menus/ride/menu_ride_chara_data.h"
#include "menus/ride/menu_ride_ctrl.h"
#include "menus/ride/ride_scroll.h"
#include "menus/save/save_slot.h"
#include "menus/save/save_ui_ctrl.h"
#include "menus/sort_ui_controller.h"
#include "menus/stats/chara_delta.h"
#include "menus/stats/item_deltas.h"
#include "menus/status/equip_delta.h"
#include "menus/status/menu_status_controller.h"
#include "menus/top/menu_top_ctrl.h"
#include "menus/top/top_parts.h"

namespace {
// Parts that screens build on, such as the MenuFigure and MenuGauge used by MenuPsvCtrl and the
// TabStepper used by ConfigController. Some of these classes arrive through another header, so the
// include list does not name a header for each of them.
void registerCommon() {
  ComponentTypes::add<SortUIController>("SortUIController");
  ComponentTypes::add<ItemRow>("ItemRow");
  ComponentTypes::add<MemberStrip>("MemberStrip");
  ComponentTypes::add<MenuFigure>("MenuFigure");
  ComponentTypes::add<MenuGauge>("MenuGauge");
  ComponentTypes::add<Menu_Chr>("Menu_Chr");
  ComponentTypes::add<TabStepper>("TabStepper");
}

// The entries are sorted by character code, with capitals before small letters, which is why
// CPU_Delta stands before Chara_Delta. The string repeats the class name but is not derived from
// it, so renaming a class does not change the name it is registered under.
void registerStats() {
  ComponentTypes::add<Amr_Delta>("Amr_Delta");
  ComponentTypes::add<CPU_Delta>("CPU_Delta");
  ComponentTypes::add<Chara_Delta>("Chara_Delta");
  ComponentTypes::add<Chara_StatusList>("Chara_StatusList");
  ComponentTypes::add<Core_Delta>("Core_Delta");
  ComponentTypes::add<Idea_Delta>("Idea_Delta");
  ComponentTypes::add<Matl_Delta>("Matl_Delta");
  ComponentTypes::add<Ring_Delta>("Ring_Delta");
  ComponentTypes::add<TextNode>("TextNode");
  ComponentTypes::add<Varnek_Delta>("Varnek_Delta");
  ComponentTypes::add<Wpn_Delta>("Wpn_Delta");
  ComponentTypes::add<Wpn_G_Delta>("Wpn_G_Delta");
}

// Screens and the parts they hold are added together. MenuPsvCtrl, for one, reaches its slots as
// MenuPsvNode components, so it needs both entries.
void registerPartyScreens() {
  ComponentTypes::add<CureTargets>("CureTargets");
  ComponentTypes::add<EquStsScroll>("EquStsScroll");
  ComponentTypes::add<Equip_Delta>("Equip_Delta");
  ComponentTypes::add<ItemScroll>("ItemScroll");
  ComponentTypes::add<MenuCureScroll>("MenuCureScroll");
  ComponentTypes::add<MenuEquipCtrl>("MenuEquipCtrl");
  ComponentTypes::add<MenuItemCtrl>("MenuItemCtrl");
  ComponentTypes::add<MenuPsvCtrl>("MenuPsvCtrl");
  ComponentTypes::add<MenuPsvNode>("MenuPsvNode");
  ComponentTypes::add<MenuRideCtrl>("MenuRideCtrl");
  ComponentTypes::add<MenuRide_CharaData>("MenuRide_CharaData");
  ComponentTypes::add<MenuStatusController>("MenuStatusController");
  ComponentTypes::add<MenuTopCtrl>("MenuTopCtrl");
  ComponentTypes::add<MenuTop_BtnCtrl>("MenuTop_BtnCtrl");
  ComponentTypes::add<Menu_ItemChrNode>("Menu_ItemChrNode");
  ComponentTypes::add<PartyPanels>("PartyPanels");
  ComponentTypes::add<RideNode>("RideNode");
  ComponentTypes::add<RideScroll>("RideScroll");
  ComponentTypes::add<TipsTicker>("TipsTicker");
}

// The help, monster and story screens with their nodes and scroll lists. Names from the four
// helpers end up in the same registry as those added below, so a new one has to differ from the
// names in the other groups too.
void registerBooks() {
  ComponentTypes::add<Help_Btl_1>("Help_Btl_1");
  ComponentTypes::add<Help_Buff>("Help_Buff");
  ComponentTypes::add<Help_Buff_Parts>("Help_Buff_Parts");
  ComponentTypes::add<Help_Combo>("Help_Combo");
  ComponentTypes::add<Help_DeltaBase>("Help_DeltaBase");
  ComponentTypes::add<Help_Field>("Help_Field");
  ComponentTypes::add<Help_Menu>("Help_Menu");
  ComponentTypes::add<MenuHelpController>("MenuHelpController");
  ComponentTypes::add<MenuMonsterController>("MenuMonsterController");
  ComponentTypes::add<MenuStoryController>("MenuStoryController");
  ComponentTypes::add<MonsterNode>("MonsterNode");
  ComponentTypes::add<MonsterScroll>("MonsterScroll");
  ComponentTypes::add<StoryNode>("StoryNode");
  ComponentTypes::add<StoryScroll>("StoryScroll");
}
}  // namespace

void registerMenus() {
  registerCommon();
  registerStats();
  registerPartyScreens();
  registerBooks();
  // The page, slider and button rows of the options need no entries: they are plain structs that
  // ConfigController fills through its own fields, not components.
  ComponentTypes::add<ConfigController>("ConfigController");
  ComponentTypes::add<Kaizou_List>("Kaizou_List");
  ComponentTypes::add<Kaizou_SysMesController>("Kaizou_SysMesController");
  // Menu_UIManager is a box manager built over Menu_SysMesController, so the two belong together
  // and both are needed for the menu's own message box.
  ComponentTypes::add<Menu_UIManager>("Menu_UIManager");
  ComponentTypes::add<Menu_SysMesController>("Menu_SysMesController");
  ComponentTypes::add<SaveUICtrl>("SaveUICtrl");
  ComponentTypes::add<Save_Chr>("Save_Chr");
  ComponentTypes::add<Save_Slot>("Save_Slot");
}
