#pragma once
#include "battle/battle_scene.h"

// The ways out of a battle. They run under the loading screen and outlive the scene.
namespace BattleExits {
void Leave(BattleScene& btl, BattlePresentation::eExit exit);
}
