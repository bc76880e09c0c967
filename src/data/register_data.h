#pragma once

// The types of this folder that layouts and settings name, the drawing order of the game's layers,
// and the texts that layouts name by number.
void registerData();
