#include "menus/common/ware.h"

#include "data/load_data_manager.h"
#include "menus/common/menu_text.h"
#include "progress/save_data_manager.h"

namespace {
constexpr int CATEGORY_AMMUNITION = 2;

const LoadDataManager& data() {
  return *LoadDataManager::Instance();
}
SaveDataManager& save() {
  return *SaveDataManager::Instance();
}
}  // namespace

Ware::Ware(int item_id) {
  if (item_id < 0) return;
  id = item_id;
  kind = LoadDataManager::Eqp_GetArrType(id);
  row = LoadDataManager::Item_GetArrP(id);
}

bool Ware::IsAmmunition() const {
  return IsMaterial() && data().Matl_GetCategory(row) == CATEGORY_AMMUNITION;
}

std::string Ware::Name() const {
  return *this ? data().Item_GetName(id) : MenuText::Empty();
}

int Ware::Album() const {
  return IsMaterial() ? data().Matl_GetAlbum(row) : data().Eqp_GetAlbum(kind, row);
}

int Ware::BuyPrice() const {
  return IsMaterial() ? data().Matl_GetBuy(row) : data().Eqp_GetBuy(kind, row);
}

// The sell column of ammunition holds a story flag.
int Ware::SellPrice() const {
  if (IsAmmunition()) return -1;
  return IsMaterial() ? data().Matl_GetSell(row) : data().Eqp_GetSell(kind, row);
}

int Ware::Limit() const {
  return IsMaterial() ? data().Matl_GetCntLimit(row) : data().Eqp_GetLimit(kind, row);
}

int Ware::Owned() const {
  return save().Item_GetCnt(kind, row);
}

int Ware::Unworn() const {
  return save().Item_GetLeft(kind, row);
}

bool Ware::HasRoomFor(int count) const {
  return save().Item_IsFreeSpace(kind, count, row);
}

void Ware::Add(int count) const {
  save().Item_Add(kind, IsMaterial() ? row : id, count);
}
