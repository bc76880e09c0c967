/*
 * Holds one intended trade: the item, its price and a count within what is possible. The owner
 * changes the count, asks Refusal, and calls Apply after getting -1, since Apply checks nothing
 * itself.
 */
#include "menus/shop/shop_trade.h"

#include "data/locale_text_names.h"
#include "progress/save_data_manager.h"

using namespace LocaleTextNames;

ShopTrade::ShopTrade(const Ware& ware, bool is_buy) : m_ware(ware), m_is_buy(is_buy) {
  if (!ware) return;
  m_price = is_buy ? ware.BuyPrice() : ware.SellPrice();
  // With a limit of 99 and 97 owned, two can be bought; a full stock gives 0, and the count then
  // starts at 0 too.
  m_max = !ware.IsMaterial() ? 1 : is_buy ? std::max(ware.Limit() - ware.Owned(), 0) : ware.Owned();
  m_cnt = std::min(1, m_max);
}

int ShopTrade::PriceTitle() const {
  if (!m_is_buy) return SHOP_PRICE_SELL_ID;
  return m_ware.IsMaterial() ? SHOP_PRICE_SUM_ID : SHOP_PRICE_SINGLE_ID;
}

void ShopTrade::AddCount(int add) {
  if (m_ware.IsMaterial()) m_cnt = std::clamp(m_cnt + add, 0, m_max);
}

int ShopTrade::Refusal() const {
  if (!m_is_buy && m_ware.IsAmmunition()) return SHOP_CANT_SELL_MSG_SPECIAL_ID;
  if (IsUnsellable()) return SHOP_SELL_CANT_MSG_ID;
  // Asks for room for at least one, so a full stock is reported as such and not as a count of
  // zero.
  if (m_is_buy && !m_ware.HasRoomFor(std::max(1, m_cnt))) return SHOP_CANT_SPACE_ID;
  if (m_cnt == 0) return SHOP_MSG_COUNT_ID;
  if (m_is_buy && Total() > SaveDataManager::Instance()->User_GetGold()) return SHOP_CANT_GOLD_ID;
  return -1;
}

bool ShopTrade::Apply() const {
  SaveDataManager& save = *SaveDataManager::Instance();
  m_ware.Add(m_is_buy ? m_cnt : -m_cnt);
  save.User_AddGold(m_is_buy ? -Total() : Total());
  return save.Achv_UpdateBitOn(PlayerState::ACHV_KIND_BIT_BUY_ITEM, m_ware.row);
}
