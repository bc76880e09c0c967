/*
 * Declares the one call that registers the core's types and name sets.
 */
#pragma once

void registerCore();
