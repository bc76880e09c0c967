/*
 * Declares the call that registers the battle view's types by name.
 */
#pragma once

void registerBattleView();
