/*
 * Declares the call that registers the battle's component type.
 */
#pragma once

void registerBattle();
