/*
 * Offers the single call that registers the menu components.
 */
#pragma once

void registerMenus();
