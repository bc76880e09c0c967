#include "progress/save_data_manager.h"

#include "core/event_manager.h"
#include "data/load_data_manager.h"

LoadDataManager& SaveDataManager::Data() {
  return *LoadDataManager::Instance();
}

EventManager& SaveDataManager::Events() {
  return *EventManager::Instance();
}
