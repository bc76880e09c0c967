#pragma once
#include "data/load_data_manager.h"
#include "progress/save_data_manager.h"

// The game's tables and the player's state, for code that asks them in every line.
namespace Shortcuts {
inline LoadDataManager& Data() {
  return *LoadDataManager::Instance();
}
inline SaveDataManager& Save() {
  return *SaveDataManager::Instance();
}
}  // namespace Shortcuts
