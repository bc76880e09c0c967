/*
 * Books a prize into the save data: gold as an amount, an item as a row of the inventory.
 */
#include "data/load_data_manager.h"
#include "field/objects/treasure_controller.h"
#include "progress/save_data_manager.h"

// So far no chest turns into a Varnek.
int TreasureController::ItemGetProc(int type, int id, int value, int, int, int, Object*) {
  SaveDataManager& save_m = *SaveDataManager::Instance();
  // For gold, id is the amount. The result is still -1, as no row belongs to it.
  if (type == eTrsr::Gold) save_m.User_AddGold(id);
  if (type != eTrsr::Item) return -1;
  const int kind = save_m.Item_GetItemTypeAtID(id);
  const bool matl = LoadDataManager::Matl_IsID(id);
  return save_m.Item_Add(kind, matl ? LoadDataManager::Matl_GetArrP(id) : id, value);
}
