/*
 * Registers the components of the shop, supply, remodel and bounty screens by name, one block for
 * each. Five screen headers bring in the whole set, so the parts of a screen, such as ShopNode,
 * have no include of their own here.
 */
#include "menus/register_shops.h"

#include "engine/scene/template.h"
#include "menus/bounty/bounty_ctrl.h"
#include "menus/remodel/kaizou_ui_manager.h"
#include "menus/remodel/remodel_controller.h"
#include "menus/shop/shop_ui_controller.h"
#include "menus/supply/supply_controller.h"

void registerShops() {
  ComponentTypes::add<ShopUIController>("ShopUIController");
  ComponentTypes::add<ShopScroll>("ShopScroll");
  ComponentTypes::add<ShopNode>("ShopNode");
  ComponentTypes::add<Shop_ChrNode>("Shop_ChrNode");
  ComponentTypes::add<ShopComparePages>("ShopComparePages");
  ComponentTypes::add<ShopPricePanel>("ShopPricePanel");
  ComponentTypes::add<ShopCheckWindow>("ShopCheckWindow");

  // As in the other blocks, the string is written out by hand next to the type, so a class and its
  // name have to be kept in step by whoever edits them.
  ComponentTypes::add<SupplyController>("SupplyController");
  ComponentTypes::add<Supply_chr>("Supply_chr");
  ComponentTypes::add<Supply_Shop_Ctrl>("Supply_Shop_Ctrl");
  ComponentTypes::add<Supply_Shop_TopNode>("Supply_Shop_TopNode");

  ComponentTypes::add<Remodel_Controller>("Remodel_Controller");
  ComponentTypes::add<RemodelChoicePage>("RemodelChoicePage");
  ComponentTypes::add<RemodelPlanPage>("RemodelPlanPage");
  ComponentTypes::add<RemodelLevelPanel>("RemodelLevelPanel");
  ComponentTypes::add<RemodelSlotPanel>("RemodelSlotPanel");
  ComponentTypes::add<Remodel_Ctrl>("Remodel_Ctrl");
  ComponentTypes::add<Remodel_Idea>("Remodel_Idea");
  ComponentTypes::add<Remodel_Pass>("Remodel_Pass");
  // The related Kaizou_List and Kaizou_SysMesController are added by registerMenus, not here.
  ComponentTypes::add<Kaizou_UIManager>("Kaizou_UIManager");

  ComponentTypes::add<BountyCtrl>("BountyCtrl");
  ComponentTypes::add<BountyScroll>("BountyScroll");
  ComponentTypes::add<BountyNode>("BountyNode");
  ComponentTypes::add<BountyRewardCtrl>("BountyRewardCtrl");
  ComponentTypes::add<Bounty_RewardScroll>("Bounty_RewardScroll");
  ComponentTypes::add<MonsterPreview>("MonsterPreview");
}
