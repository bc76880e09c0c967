/*
 * Shows a trade in two places, the counter below the item and the window that asks for
 * confirmation. Both read everything from the ShopTrade they are given and keep no copy, so
 * Price_Update has to be called again whenever the item or the count changes. The gold is read
 * from the save data at the same moment.
 */
#include "menus/shop/shop_panels.h"

#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/windows/item_ui_data_view.h"
#include "menus/common/menu_text.h"
#include "progress/save_data_manager.h"

using namespace LocaleTextNames;

namespace {
std::string GoldHeld() {
  return MenuText::Gold(SaveDataManager::Instance()->User_GetGold());
}
int ButtonText(const ShopTrade& trade) {
  return trade.IsBuy() ? SHOP_BTN_BUY_ID : SHOP_BTN_SELL_ID;
}
}  // namespace

void ShopPricePanel::fields(Fields& f) {
  needed(f)("quantity", m_quantity)("count", m_count)("minus", m_minus)("plus", m_plus);
  needed(f)("priceTitle", m_price_title)("price", m_price)("gold", m_gold)("confirm", m_confirm);
  needed(f)("confirmText", m_confirm_text);
}

void ShopPricePanel::Price_Update(const ShopTrade& trade) {
  QuantityKeys::ShowButton(*m_minus, trade.CanLower());
  QuantityKeys::ShowButton(*m_plus, trade.CanRaise());
  // An item that can't be sold has no quantity to choose, and its price of -1 must not be shown as
  // a sum, so a text stands in for it.
  m_quantity->setActive(!trade.IsUnsellable());
  m_count->setText(MenuText::Count(trade.Count()));
  m_price_title->setNumber(trade.PriceTitle());
  m_price->setText(trade.IsUnsellable() ? GetLocaleText(SHOP_BTN_SELL_CANT_ID)
                                        : MenuText::Gold(trade.Total()));
  m_gold->setText(GoldHeld());
  // An empty list leaves no item, and then there is nothing to confirm.
  m_confirm->setActive(static_cast<bool>(trade.Item()));
  m_confirm_text->setNumber(ButtonText(trade));
}

void ShopCheckWindow::fields(Fields& f) {
  needed(f)("icon", m_icon)("name", m_name)("question", m_question)("focus", m_connector);
  needed(f)("priceTitle", m_price_title)("price", m_price)("gold", m_gold)("okText", m_ok_text);
}

void ShopCheckWindow::Open(const ShopTrade& trade) {
  const Ware& ware = trade.Item();
  object().setActive(true);
  ItemUIDataView::SetIcon(*m_icon, ware.kind, ware.row, 1, false);
  // The count is added for materials alone, as equipment is traded one at a time.
  m_name->setText(ware.Name() + (ware.IsMaterial() ? " " + MenuText::Count(trade.Count()) : ""));
  ItemUIDataView::SetIconAlign(m_icon->object(), *m_icon->object().parent(), 1);
  m_question->setNumber(trade.IsBuy() ? SHOP_CHECK_BUY_ID : SHOP_CHECK_SELL_ID);
  m_price_title->setNumber(trade.PriceTitle());
  m_price->setText(MenuText::Gold(trade.Total()));
  m_gold->setText(GoldHeld());
  m_ok_text->setNumber(ButtonText(trade));
  // The focus begins anew each time the window opens.
  m_connector->Initialize();
}
