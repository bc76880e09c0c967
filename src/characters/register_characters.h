/*
 * Declares the one free function through which a caller registers the characters.
 */
#pragma once

void registerCharacters();
