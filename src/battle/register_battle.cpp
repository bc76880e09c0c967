/*
 * Adds BattleScene to the component types under that name.
 */
#include "battle/register_battle.h"

#include "battle/battle_scene.h"
#include "engine/scene/template.h"

void registerBattle() {
  ComponentTypes::add<BattleScene>("BattleScene");
}
