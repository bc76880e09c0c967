#pragma once
#include "menus/common/ware.h"

// What the player is about to buy or sell, and how many. Equipment goes one piece at a time.
class ShopTrade {
 public:
  ShopTrade() = default;
  ShopTrade(const Ware& ware, bool is_buy);

  const Ware& Item() const { return m_ware; }
  bool IsBuy() const { return m_is_buy; }
  bool IsUnsellable() const { return m_price == -1; }
  int Count() const { return m_cnt; }
  int Total() const { return m_price * m_cnt; }
  int PriceTitle() const;  // a text number

  bool CanLower() const { return m_ware.IsMaterial() && m_cnt > 1; }
  bool CanRaise() const { return m_ware.IsMaterial() && m_cnt < m_max; }
  void AddCount(int add);

  int Refusal() const;  // the number of the text that says why not; -1 when it can be done
  bool Apply() const;   // true when that sets a new bought-item bit

 private:
  Ware m_ware;
  bool m_is_buy = true;
  int m_price = 0, m_cnt = 0, m_max = 0;
};
