/*
 * Gives access to master data and story flags, which must already exist.
 */
#include "progress/save_data_manager.h"

#include "core/story_flags.h"
#include "data/load_data_manager.h"

LoadDataManager& SaveDataManager::Data() {
  return *LoadDataManager::Instance();
}

StoryFlags& SaveDataManager::Flags() {
  return *StoryFlags::Current();
}
