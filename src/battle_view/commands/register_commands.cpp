/*
 * Registers the component types of the battle's command, list, result and status windows, each
 * under a text key. It is one run of independent calls that keeps nothing itself.
 */
#include "battle_view/commands/register_commands.h"

#include "battle_view/commands/battle_commands.h"
#include "battle_view/commands/btl_escape.h"
#include "battle_view/commands/lists/btl_item.h"
#include "battle_view/commands/lists/btl_skl.h"
#include "battle_view/commands/lists/btl_special.h"
#include "battle_view/commands/panel/auto_label.h"
#include "battle_view/result/btl_lose.h"
#include "battle_view/result/result_ui_controller.h"
#include "battle_view/status/btl_detail.h"
#include "battle_view/status/btl_status.h"
#include "battle_view/status/btl_tutorial.h"
#include "battle_view/status/ui_situation.h"
#include "engine/scene/template.h"

void registerBattleCommands() {
  // Each key repeats the name of its class, but nothing ties the two together: renaming a class
  // leaves its key as it was, and a changed key registers the type under another name.
  ComponentTypes::add<BattleCommands>("BattleCommands");
  // Btl_Cmd and Btl_Option have no include of their own above. Their definitions arrive through
  // other headers, so removing one that seems unneeded can break these lines.
  ComponentTypes::add<Btl_Cmd>("Btl_Cmd");
  ComponentTypes::add<UI_BtlCmd>("UI_BtlCmd");
  ComponentTypes::add<Btl_Option>("Btl_Option");
  ComponentTypes::add<UI_BtlOpt>("UI_BtlOpt");
  ComponentTypes::add<AutoLabel>("AutoLabel");
  ComponentTypes::add<Btl_Escape>("Btl_Escape");

  // Registering a window doesn't register the types that belong to it, so each of them needs its
  // own line.
  ComponentTypes::add<Btl_Item>("Btl_Item");
  ComponentTypes::add<ItemUIController>("ItemUIController");
  ComponentTypes::add<ItemBtlScroll>("ItemBtlScroll");
  ComponentTypes::add<ItemBtlNode>("ItemBtlNode");

  ComponentTypes::add<Btl_Skl>("Btl_Skl");
  ComponentTypes::add<SkillUIController>("SkillUIController");
  ComponentTypes::add<SklScroll>("SklScroll");
  ComponentTypes::add<SklNode>("SklNode");

  ComponentTypes::add<Btl_Special>("Btl_Special");
  ComponentTypes::add<SpecialUIController>("SpecialUIController");
  ComponentTypes::add<SpecialScroll>("SpecialScroll");
  ComponentTypes::add<SpecialNode>("SpecialNode");
  // The key has the same spelling as the class, letter for letter.
  ComponentTypes::add<SpecialScrooll_Use>("SpecialScrooll_Use");
  ComponentTypes::add<SpecialNode_Use>("SpecialNode_Use");

  ComponentTypes::add<ResultUIController>("ResultUIController");
  ComponentTypes::add<Ret_Chr>("Ret_Chr");
  ComponentTypes::add<Ret_Item>("Ret_Item");
  ComponentTypes::add<Btl_Lose>("Btl_Lose");

  ComponentTypes::add<Btl_Status>("Btl_Status");
  ComponentTypes::add<Btl_Detail>("Btl_Detail");
  ComponentTypes::add<Btl_Tutorial>("Btl_Tutorial");
  ComponentTypes::add<UI_Situation>("UI_Situation");
  ComponentTypes::add<UI_SituationSkl>("UI_SituationSkl");
  ComponentTypes::add<UI_SituationPsv>("UI_SituationPsv");
}
