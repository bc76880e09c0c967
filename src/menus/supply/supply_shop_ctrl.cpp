/*
 * Lets the player choose how much special ammunition to hold and settles all the differences in
 * one payment. Each node keeps the count held and the count wanted of one ware, while the counter
 * remembers the selected id in m_list_p and finds the node by it. Keys and buttons change the
 * wanted count through Add, Settle checks the gold and asks, and Buy books the money and stores
 * the counts. A change of selection or count ends in SetCntText, which updates the buttons and the
 * sums.
 */
#include "menus/supply/supply_shop_ctrl.h"

#include "data/constant_name.h"
#include "data/locale_text_names.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/item_ui_data_view.h"
#include "frame/windows/ui_manager.h"
#include "menus/common/change_text.h"
#include "menus/common/menu_input.h"
#include "menus/common/menu_text.h"
#include "progress/save_data_manager.h"

using namespace LocaleTextNames;

// --- one kind

void Supply_Shop_TopNode::fields(Fields& f) {
  needed(f)("icon", m_icon)("count", m_cnt_text);
}

void Supply_Shop_TopNode::Setup(const Ware& ware) {
  m_ware = ware;
  // Both counts start equal, so Change() is 0 until the player asks for more or less.
  m_cnt = m_default_cnt = ware ? ware.Owned() : 0;
  object().setActive(static_cast<bool>(ware));
  ItemUIDataView::SetIcon(*m_icon, ware.kind, ware.row, 1, false);
  SetText();
}

void Supply_Shop_TopNode::Add(int value) {
  // The test looks at the count before the step, so it keeps the range from 0 to the limit for
  // steps of one, which is what the counter passes.
  if (value > 0 ? CanRaise() : CanLower()) m_cnt += value;
  SetText();
}

int Supply_Shop_TopNode::CalcMoney() const {
  // With 5 held and a price of 20, wanting 8 gives -60 and wanting 3 gives 40.
  return m_ware ? -Change() * m_ware.BuyPrice() : 0;
}

void Supply_Shop_TopNode::Buy() {
  if (!m_ware) return;
  SaveDataManager::Instance()->Item_SetCnt(m_ware.kind, m_ware.row, m_cnt);
  // Setup reads the stored count back as the new starting point, which brings Change() to 0 again.
  Setup(m_ware);
}

void Supply_Shop_TopNode::SetText() {
  m_cnt_text->setText(MenuText::Count(m_cnt));
  m_cnt_text->setColor(ChangeText::ColorOf(Change()));
}

// --- the counter

void Supply_Shop_Ctrl::fields(Fields& f) {
  needed(f)("scroll", m_scroll)("layout", m_layout)("detail", m_delta)("change", m_cnt_text);
  needed(f)("money", m_use_text)("gold", m_have_text)("minus", m_btn_minus)("plus", m_btn_plus);
  needed(f)("settle", m_btn_buy);
  f("kinds", m_top_nodes)("back", m_btn_back);
}

void Supply_Shop_Ctrl::Initialize(Action func_release) {
  m_func_release = std::move(func_release);
  m_scroll->Rebuild(ShopScroll::eList::SP);
  for (int p = 0; p < std::ssize(m_top_nodes); ++p) m_top_nodes[p]->Setup(Ware(m_scroll->GetID(p)));
  m_layout->RunLayout();
  Select(m_scroll->GetFirstIndex());
}

void Supply_Shop_Ctrl::Menu_Back() {
  object().destroy();
  m_func_release();
}

void Supply_Shop_Ctrl::MainProc() {
  if (MenuInput::BoxProc()) return;
  KeyProc();
  const BtnEvent event = BtnEvent::Take();
  switch (event.uniq) {
    case eButtonUniqueType::Menu_Back:
      return Menu_Back();
    case eButtonUniqueType::Menu_Common_Yes:
      return Settle();
    case eButtonUniqueType::Menu_Common_Next:
      Add(1);
      break;
    case eButtonUniqueType::Menu_Common_Prev:
      Add(-1);
      break;
  }
  if (event.sel == -1) return;
  m_scroll->Follow(event.sel);
  // A tap on another row only selects it, and a tap on the row already selected settles.
  if (event.sel == m_list_p) return Settle();
  Select(event.sel);
}

// The confirm key stays away from the list: the row would open the question at once, and the
// button's late click would answer it.
void Supply_Shop_Ctrl::KeyProc() {
  MenuInput::CancelClicks(m_btn_back);
  if (GamePadController::PUSH_CIRCLE_ONE()) return UIManager::RequestBtnClick(m_btn_buy);
  // The list gets the keys only when the quantity keys had no use for them.
  if (!m_keys.KeyProc(m_btn_minus, m_btn_plus)) m_scroll->KeyProc();
}

void Supply_Shop_Ctrl::Select(int id) {
  const Ware ware(id);
  m_list_p = id;
  m_delta->object().setActive(static_cast<bool>(ware));
  m_delta->Setup(ware.kind, ware.row, false);
  SetCntText();
}

void Supply_Shop_Ctrl::Add(int value) {
  // Without a node for the selected id nothing is added, and SetCntText then shows a change of 0
  // with both quantity buttons off.
  if (Supply_Shop_TopNode* kind = Selected()) kind->Add(value);
  SetCntText();
}

void Supply_Shop_Ctrl::SetCntText() {
  const Supply_Shop_TopNode* kind = Selected();
  ChangeText::Show(*m_cnt_text, kind ? kind->Change() : 0);
  QuantityKeys::ShowButton(*m_btn_minus, kind && kind->CanLower());
  QuantityKeys::ShowButton(*m_btn_plus, kind && kind->CanRaise());
  m_btn_buy->setActive(IsChanged());

  // The sum covers all kinds, not just the selected one. Money coming in gets a plus, while a cost
  // is shown as a bare amount.
  const int money = CalcMoney();
  m_use_text->setText((money > 0 ? "+" : "") + MenuText::Gold(std::abs(money)));
  m_have_text->setText(MenuText::Gold(SaveDataManager::Instance()->User_GetGold()));
}

void Supply_Shop_Ctrl::Settle() {
  if (!IsChanged()) return;
  // What is given back helps to pay for the rest: with 10 gold, a cost of 60 and a return of 55
  // leave 5, so the deal goes on.
  if (SaveDataManager::Instance()->User_GetGold() + CalcMoney() < 0)
    return MenuInput::Tell(GetLocaleText(SHOP_CANT_GOLD_ID));
  MenuInput::Ask(
      GetLocaleText(SUPPLY_SHOP_CHECK_ID), SUPPLY_SHOP_BUY_ID,
      [self = Ref(this)] {
        if (self) self->Buy();
      },
      UTIL_CANCEL_ID);
  UIManager::Instance()->SysMes_SetBtnSE(ConstantName::SE_BUY_SELL, ConstantName::SE_CANCEL);
}

void Supply_Shop_Ctrl::Buy() {
  // The sum has to be booked before the nodes buy, since buying resets their changes and the sum
  // would be 0.
  SaveDataManager::Instance()->User_AddGold(CalcMoney());
  for (Supply_Shop_TopNode* kind : m_top_nodes) kind->Buy();
  // Selecting the same row again refreshes the details, the buttons and the gold after the deal.
  Select(m_list_p);
}

Supply_Shop_TopNode* Supply_Shop_Ctrl::Selected() const {
  // The test of the ware itself keeps hidden nodes from being taken as the selected one, whatever
  // id they carry.
  for (Supply_Shop_TopNode* kind : m_top_nodes)
    if (kind->Item() && kind->Item().id == m_list_p) return kind;
  return nullptr;
}

bool Supply_Shop_Ctrl::IsChanged() const {
  return std::ranges::any_of(m_top_nodes, [](const auto& kind) { return kind->Change() != 0; });
}

int Supply_Shop_Ctrl::CalcMoney() const {
  int money = 0;
  for (const Supply_Shop_TopNode* kind : m_top_nodes) money += kind->CalcMoney();
  return money;
}
