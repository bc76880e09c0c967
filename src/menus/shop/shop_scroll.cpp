/*
 * Builds the list of items a shop sells or the player can sell, and fills its rows with prices.
 * m_shop_p and m_is_buy must be set before the list is made, because Gather chooses its source by
 * them and each row its price.
 */
#include "menus/shop/shop_scroll.h"

#include "core/util_text.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "progress/save_data_manager.h"

void ShopNode::Setup(const Ware& ware, bool is_buy) {
  Show(ware.kind, ware.row);
  if (!ware) return;
  const int price = is_buy ? ware.BuyPrice() : ware.SellPrice();
  // A price of -1 marks an item that can't be sold: it gets a text for a price and a grey row.
  SetValue(price == -1 ? LocaleTextNames::GetLocaleText(LocaleTextNames::SHOP_BTN_SELL_CANT_ID)
                       : Util::ConvSeparator_1000(price));
  SetGray(price == -1);
}

void ShopScroll::SetNodeCreateLength(int type) {
  Register();
  // Human isn't a kind of its own but weapons, armour and rings together.
  if (type == eList::Human) {
    for (int kind : {eList::Wpn, eList::Armr, eList::Ring}) CreateItemList(kind);
  } else {
    CreateItemList(type);
  }
  IdScroll::SetNodeCreateLength(type);
}

void ShopScroll::SetNodeUnique(int index, Object& node) {
  if (auto* row = Bind<ShopNode>(index, node)) row->Setup(Ware(GetID(index)), m_is_buy);
}

void ShopScroll::CreateItemList(int type) {
  AddSorted(Gather(type), [](int id) { return Ware(id).Album(); });
}

std::vector<int> ShopScroll::Gather(int type) const {
  const LoadDataManager& data = *LoadDataManager::Instance();
  // This list depends neither on the shop nor on buying or selling, so it is answered first.
  if (type == eList::SP) return data.Shop_GetItemIDs_SP_Only();

  std::vector<int> ids;
  if (m_is_buy) {
    data.Shop_GetItemIDs(m_shop_p, type, ids);
    return ids;
  }
  const SaveDataManager& save = *SaveDataManager::Instance();
  // When selling, rows the player has none left of are skipped.
  for (int row = 0; row < save.Item_GetArraySize(type); ++row)
    if (save.Item_GetLeft(type, row) > 0) ids.push_back(save.Item_GetID(type, row));
  return ids;
}
