/*
 * Enters the battle view's classes into the engine's registries under string names, data objects
 * through SettingsTypes and scene parts through ComponentTypes. The battle commands have a
 * registration of their own, which is called at the end.
 */
#include "battle_view/register_battle_view.h"

#include "battle_view/battle_view.h"
#include "battle_view/commands/register_commands.h"

// The names are plain strings, apart from the C++ types: renaming a class here leaves its
// registered name as it was, and a new class stays unregistered until it gets its own entry.
void registerBattleView() {
  SettingsTypes::add<BattleSceneObject>("BattleSceneObject");
  SettingsTypes::add<BattleNumberCreaterObject>("BattleNumberCreaterObject");
  SettingsTypes::add<Btl_OrderSO>("Btl_OrderSO");
  ComponentTypes::add<BattleView>("BattleView");
  ComponentTypes::add<BattleCamera>("BattleCamera");
  ComponentTypes::add<BattlePinchi>("BattlePinchi");
  ComponentTypes::add<BattleShake>("BattleShake");
  ComponentTypes::add<BattleEffects>("BattleEffects");
  ComponentTypes::add<Btl_BG>("Btl_BG");
  ComponentTypes::add<BattleNumberCreator>("BattleNumberCreator");
  ComponentTypes::add<BattleNumberRoot>("BattleNumberRoot");
  ComponentTypes::add<BattleWindows>("BattleWindows");
  ComponentTypes::add<PlayerUIController>("PlayerUIController");
  ComponentTypes::add<EnemyUIController>("EnemyUIController");
  ComponentTypes::add<Btl_Order>("Btl_Order");
  ComponentTypes::add<Btl_Order_node>("Btl_Order_node");
  ComponentTypes::add<ActionCaptions>("ActionCaptions");
  ComponentTypes::add<ActionViewController>("ActionViewController");
  ComponentTypes::add<HeaderMessage>("HeaderMessage");
  registerBattleCommands();
}
