#pragma once
#include "core/util_game.h"
#include "data/load_data_manager.h"
#include "progress/save_data_manager.h"

// The party's vehicles follow it to places that have a spot for them, as the tables give it.
namespace Parking {
inline bool IsSpot(GridCell cell, int dir) {
  return cell.x != -1 && cell.y != -1 && dir != -1;
}

inline void MoveSeaVehicle(GridCell cell, int dir) {
  SaveDataManager& save = *SaveDataManager::Instance();
  if (save.User_IsUmiRelease() && IsSpot(cell, dir))
    save.User_SetUmiData(true, Util_Game::ConvertGridToMapCoordinate(cell.x, cell.y, false), dir);
}

inline void MoveSkyVehicle(GridCell cell, int dir) {
  SaveDataManager& save = *SaveDataManager::Instance();
  if (save.User_IsSoraRelease() && IsSpot(cell, dir))
    save.User_SetSoraData(true, Util_Game::ConvertGridToMapCoordinate(cell.x, cell.y, false), dir);
}
}  // namespace Parking
