/*
 * Leads the player through a shop in three states: choosing to buy or sell, the list, and the
 * final question. InputProc runs the current state once a frame, and ChangeProc is where the state
 * and the visible parts change together. m_trade links the list to the question: each selected row
 * makes a new one, the buttons alter its count and Trade carries it out. Initialize must supply
 * both callbacks before ProcStart, because they are called without a test. Saving and achievement
 * updates are put off until Release.
 */
#include "menus/shop/shop_ui_controller.h"

#include "core/util_extension.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/ui_manager.h"
#include "menus/common/menu_text.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

using namespace LocaleTextNames;

namespace {
using Code = eButtonUniqueType;

// By eShopKind. A shop's tabs show the kinds of items that follow its first one.
constexpr struct {
  // The tab number is added to first_tab: in the second shop, tab 1 gives Wpn_G + 1, which is
  // Core.
  int name, first_tab;
} KINDS[] = {{SHOP_KIND_HUMAN_ID, ShopScroll::eList::Wpn},
             {SHOP_KIND_VARNEK_ID, ShopScroll::eList::Wpn_G},
             {SHOP_KIND_ITEM_ID, ShopScroll::eList::Matl}};
}  // namespace

void ShopUIController::fields(Fields& f) {
  needed(f)("header", m_head)("title", m_head_text)("select", m_select);
  needed(f)("selectGold", m_select_gold)("listPanel", m_list_panel)("scroll", m_scroll);
  needed(f)("cursor", m_list_cursor)("detail", m_delta)("pages", m_pages)("price", m_price);
  needed(f)("check", m_check)("skills", m_skl_detail);
  f("tabs", m_tabs)("ideaButton", m_idea_btn);
}

void ShopUIController::Initialize(UISwitch map_ui_enable, Action achv_update) {
  SetOpen(false);
  m_func_map_ui_enable = std::move(map_ui_enable);
  m_func_achv_update = std::move(achv_update);
}

void ShopUIController::ProcStart(int shop_p, int kind) {
  m_kind = kind;
  m_scroll->m_shop_p = shop_p;
  // Both flags describe a single visit and are settled in Release.
  m_using_buy_sell = m_update_achv = false;
  StopParty();
  SetOpen(true);
  m_func_map_ui_enable(false);
  SetHeader();
  ChangeProc(eProc::Select);
}

void ShopUIController::Release() {
  SetOpen(false);
  m_func_map_ui_enable(true);
  SaveDataManager& save = *SaveDataManager::Instance();
  // Saves when something was traded during the visit. The exchange also resets the flag, so a
  // second call wouldn't save again.
  if (std::exchange(m_using_buy_sell, false)) save.Auto_All(true, true);
  // Quests and achievements are updated just when a trade set a new bought-item bit.
  if (!std::exchange(m_update_achv, false)) return;
  save.Qst_Upd();
  m_func_achv_update();
}

void ShopUIController::SetHeader() {
  const int map_p = UserCacheManager::Instance()->m_map_data_p;
  m_head_text->setText(
      Format(SHOP_TITLE_ID, {{"【マップ】", LoadDataManager::Instance()->Map_GetName(map_p)},
                             {"【種類】", GetLocaleText(KINDS[m_kind].name)}}));
  // The header grows with its title but never gets narrower than HEAD_MIN_W.
  Util_Extension::SetSizeDeltaW(*m_head,
                                std::max(m_head_text->preferredWidth() + HEAD_ADD_W, HEAD_MIN_W));
}

bool ShopUIController::InputProc() {
  // False means the shop is closed; while it is open the result is true, even in a frame that a
  // box or the skill details used up.
  if (!IsEnable()) return false;
  if (MenuInput::BoxProc() || m_skl_detail->MainProc()) return true;
  MenuInput::CancelClicks(GetBackBtn());
  if (m_proc == eProc::Select)
    Select_Proc();
  else if (m_proc == eProc::List)
    List_Proc();
  else
    Check_Proc();
  return true;
}

void ShopUIController::ChangeProc(eProc proc) {
  m_proc = proc;
  m_select->object().setActive(proc == eProc::Select);
  m_list_panel->setActive(proc != eProc::Select);
  m_list_cursor->setActive(proc == eProc::List);
  // The list panel stays visible behind the question, while its cursor is hidden.
  if (proc == eProc::Check) return m_check->Open(m_trade);
  m_check->Close();
  if (proc != eProc::Select) return;
  // The gold may have changed through trades, so it is read again on each return to this state.
  m_select_gold->setText(MenuText::Gold(SaveDataManager::Instance()->User_GetGold()));
  m_select->Initialize();
}

void ShopUIController::Select_Proc() {
  m_select->KeyProc();
  const BtnEvent event = BtnEvent::Take();
  if (event.IsBack()) return Release();
  if (event.sel != -1) List_Init(event.sel == SELECT_BUY);
}

// --- the list

void ShopUIController::List_Init(bool is_buy) {
  // Set before the list is built, because the scroll decides by it what to gather.
  m_scroll->m_is_buy = is_buy;
  for (int kind = 0; kind < eShopKind::Max; ++kind)
    m_tabs[kind]->object().setActive(kind == m_kind);
  ChangeProc(eProc::List);
  // The tabs start over first, since List_SetList reads the current tab.
  Tabs().Initialize();
  List_SetList();
}

void ShopUIController::List_Proc() {
  Tabs().KeyProc();
  if (GamePadController::PUSH_TRIANGLE_ONE()) UIManager::RequestBtnClick(m_pages->GetButton());
  if (GamePadController::PUSH_SQUARE_ONE()) UIManager::RequestBtnClick(m_idea_btn);
  // In the item shop a held quantity key belongs to the counter, and the list must not move with
  // it. The other shops don't ask the counter at all.
  if (m_kind != eShopKind::Item || !m_price->KeyProc()) m_scroll->KeyProc();

  const BtnEvent event = BtnEvent::Take();
  // A change of tab replaces the list, so a row event of the same frame is dropped.
  if (Tabs().Proc(event.uniq)) return List_SetList();
  if (event.sel != -1) List_Row(event.sel);
  // List_Row may just have opened the question; the button code is then no longer meant for the
  // list.
  if (m_proc == eProc::List) List_Button(event.uniq);
}

void ShopUIController::List_Button(int unique) {
  switch (unique) {
    case Code::Shop_DeltaChange:
      return m_pages->Next();
    case Code::Menu_Back:
      return ChangeProc(eProc::Select);
    case Code::Menu_Item_Detail:
      // Ideas alone have skill details to show.
      if (m_trade.Item().kind == PlayerState::eItem_Type::Idea)
        m_skl_detail->Setup(m_trade.Item().row);
      return;
    case Code::Menu_Common_Yes:
      return List_GotoCheckProc();
    case Code::Menu_Common_Minus_1:
    case Code::Menu_Common_Plus_1:
      m_trade.AddCount(unique == Code::Menu_Common_Plus_1 ? 1 : -1);
      return m_price->Price_Update(m_trade);
  }
}

void ShopUIController::List_Row(int id) {
  const Ware ware(id);
  m_scroll->Follow(id);
  // When selling, touching a row is enough to take away its new mark.
  if (!m_scroll->m_is_buy) SaveDataManager::Instance()->Item_ClearNewFlg(ware.kind, ware.row);
  // The first press selects a row and the second asks for the trade. The comparison must come
  // before List_SetDelta replaces the item.
  if (id == m_trade.Item().id) return List_GotoCheckProc();
  List_SetDelta(id);
  m_pages->Select(ware);
}

// Rebuilds the list for the current tab and selects keep_id again. If it is no longer there, the
// negative index becomes 0 and the first row is taken.
void ShopUIController::List_SetList(int keep_id) {
  m_scroll->Rebuild(KINDS[m_kind].first_tab + Tabs().Now());
  const int p = std::max(m_scroll->GetIndexP(keep_id), 0);
  m_scroll->MoveTo(p);
  List_SetDelta(m_scroll->GetID(p));
  m_pages->Reset(m_trade.Item());
}

// Makes a fresh trade, so a chosen quantity is lost and the limits are worked out from what is
// owned now.
void ShopUIController::List_SetDelta(int id) {
  const Ware ware(id);
  m_trade = ShopTrade(ware, m_scroll->m_is_buy);
  m_delta->Setup(ware.kind, ware.row, false, true, true, !m_trade.IsBuy());
  m_price->Price_Update(m_trade);
}

// A trade that can't be done is answered with its reason and stays in the list; the cursor is
// hidden until that message is closed.
void ShopUIController::List_GotoCheckProc() {
  if (!m_trade.Item()) return;
  const int refusal = m_trade.Refusal();
  if (refusal == -1) return ChangeProc(eProc::Check);
  m_list_cursor->setActive(false);
  MenuInput::Tell(GetLocaleText(refusal), [cursor = m_list_cursor] { cursor->setActive(true); });
}

// --- the trade

void ShopUIController::Check_Proc() {
  m_check->KeyProc();
  const BtnEvent event = BtnEvent::Take();
  if (event.IsBack() || event.uniq == Code::Menu_Common_No) return ChangeProc(eProc::List);
  if (event.uniq == Code::Menu_Common_Yes && event.group == ShopCheckWindow::BTN_GP_CHECK) Trade();
}

void ShopUIController::Trade() {
  // A copy, because the steps below replace m_trade.
  const Ware ware = m_trade.Item();
  m_using_buy_sell = true;
  // Adds to the flag, so a later trade that sets no new bit doesn't undo an earlier one.
  m_update_achv |= m_trade.Apply();
  ChangeProc(eProc::List);
  // With no unworn piece left the item may drop out of the list, so it is rebuilt near the old
  // place. GetPrevIndex is evaluated before the rebuild and still sees the old rows.
  if (ware.Unworn() < 1) return List_SetList(m_scroll->GetPrevIndex(ware.id));
  List_SetDelta(ware.id);
  // Starts again on page 0 with the wearers found anew.
  m_pages->Reset(ware);
}
