#pragma once
#include "frame/buttons/btn_connector.h"
#include "frame/input/quantity_keys.h"
#include "menus/shop/shop_trade.h"

// The counter below the item: the quantity with its buttons, the total, and the gold held.
class ShopPricePanel final : public Component {
 public:
  void fields(Fields& f) override;
  void Price_Update(const ShopTrade& trade);
  bool KeyProc() { return m_keys.KeyProc(m_minus, m_plus); }  // true while such a key is held

 private:
  Ref<Object> m_quantity, m_minus, m_plus, m_confirm;
  Ref<Text> m_count, m_price_title, m_price, m_gold, m_confirm_text;
  QuantityKeys m_keys;
};

// The window that asks once more before a trade.
class ShopCheckWindow final : public Component {
 public:
  // Of its buttons: a late click of the list's own confirm button must not answer for the player.
  static constexpr int BTN_GP_CHECK = 1;

  void fields(Fields& f) override;
  void Open(const ShopTrade& trade);
  void Close() { object().setActive(false); }
  void KeyProc() { m_connector->KeyProc(); }

 private:
  Ref<TextureImage> m_icon;
  Ref<Text> m_name, m_question, m_price_title, m_price, m_gold, m_ok_text;
  Ref<BtnConnector> m_connector;
};
