/*
 * Splits an item's identifier into a kind and a row once, then asks the material or the equipment
 * tables by them. An empty ware has neither, so test it before asking for anything but its name.
 */
#include "menus/common/ware.h"

#include "menus/common/menu_text.h"
#include "progress/shortcuts.h"

using namespace Shortcuts;

namespace {
constexpr int CATEGORY_AMMUNITION = 2;
}  // namespace

Ware::Ware(int item_id) {
  // A negative identifier leaves the defaults, so the ware counts as none.
  if (item_id < 0) return;
  id = item_id;
  kind = LoadDataManager::Eqp_GetArrType(id);
  row = LoadDataManager::Item_GetArrP(id);
}

bool Ware::IsAmmunition() const {
  return IsMaterial() && Data().Matl_GetCategory(row) == CATEGORY_AMMUNITION;
}

std::string Ware::Name() const {
  return *this ? Data().Item_GetName(id) : MenuText::Empty();
}

int Ware::Album() const {
  return IsMaterial() ? Data().Matl_GetAlbum(row) : Data().Eqp_GetAlbum(kind, row);
}

int Ware::BuyPrice() const {
  return IsMaterial() ? Data().Matl_GetBuy(row) : Data().Eqp_GetBuy(kind, row);
}

// The sell column of ammunition holds a story flag.
int Ware::SellPrice() const {
  // Must come first, or the flag's number would be taken for a price.
  if (IsAmmunition()) return -1;
  return IsMaterial() ? Data().Matl_GetSell(row) : Data().Eqp_GetSell(kind, row);
}

int Ware::Limit() const {
  return IsMaterial() ? Data().Matl_GetCntLimit(row) : Data().Eqp_GetLimit(kind, row);
}

int Ware::Owned() const {
  return Save().Item_GetCnt(kind, row);
}

int Ware::Unworn() const {
  return Save().Item_GetLeft(kind, row);
}

bool Ware::HasRoomFor(int count) const {
  return Save().Item_IsFreeSpace(kind, count, row);
}

void Ware::Add(int count) const {
  // Item_Add wants the row for a material but the whole identifier for equipment, unlike the calls
  // above, which take the row for both.
  Save().Item_Add(kind, IsMaterial() ? row : id, count);
}
