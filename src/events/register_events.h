/*
 * Declares the one call that registers the event layer's types.
 */
#pragma once

void registerEvents();
