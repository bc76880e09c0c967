#pragma once

// The windows through which the player takes part in a battle.
void registerBattleCommands();
