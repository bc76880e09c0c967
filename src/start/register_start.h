/*
 * Declares the call that registers the types of the start scenes.
 */
#pragma once

void registerStart();
