#include "battle/register_battle.h"

#include "battle/battle_scene.h"
#include "engine/scene/template.h"

void registerBattle() {
  ComponentTypes::add<BattleScene>("BattleScene");
  ComponentTypes::add<PlayerUIController>("PlayerUIController");
  ComponentTypes::add<EnemyUIController>("EnemyUIController");
  ComponentTypes::add<Btl_Option>("Btl_Option");
  ComponentTypes::add<Btl_Order>("Btl_Order");
  ComponentTypes::add<Btl_Lose>("Btl_Lose");
  ComponentTypes::add<ResultUIController>("ResultUIController");
}
