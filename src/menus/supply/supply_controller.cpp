/*
 * Runs the supply terminal, where m_turn says which service is active: the choice itself, the
 * refill bill, the ride screen or the counter. MainProc passes each call to the active one, and
 * SetTurn shows or hides the terminal's own parts to match. The ride screen and the counter are
 * given the action from BackToTop, which leads to Top_Init and sets up the party again. For the
 * refill, Supply_Init marks who is paid and adds up the price, and Supply_Confirm relies on both.
 * Initialize has to run before ProcStart, since SetEnable calls the stored switch.
 */
#include "menus/supply/supply_controller.h"

#include "characters/character_manager.h"
#include "core/util_extension.h"
#include "data/constant_name.h"
#include "data/locale_text_names.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/ui_manager.h"
#include "menus/common/menu_input.h"
#include "menus/common/menu_text.h"
#include "menus/ride/menu_ride_ctrl.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

using namespace LocaleTextNames;

void SupplyController::fields(Fields& f) {
  needed(f)("title", m_top_text)("services", m_top_connector)("party", m_replace_root);
  needed(f)("layout", m_layout)("bill", m_root)("cost", m_use_text)("gold", m_have_text);
  needed(f)("counter", m_shop_prefabs);
  f("members", m_chr)("refill", m_supply_btn);
}

void SupplyController::Initialize(UISwitch func_ui_hide_proc) {
  SetOpen(false);
  m_func_ui_hide_proc = std::move(func_ui_hide_proc);
}

void SupplyController::SetEnable(bool enable) {
  SetOpen(enable);
  m_func_ui_hide_proc(!enable);
  if (!enable) return;
  StopParty();
  Top_Init();
  m_top_connector->Initialize();
}

bool SupplyController::MainProc() {
  if (!IsEnable()) return false;
  if (m_turn == TURN_TOP)
    Top_Proc();
  else if (m_turn == TURN_SUPPLY)
    Supply_Proc();
  else if (m_turn == TURN_RIDE)
    m_ride_ctrl->MainProc();
  else
    m_shop_ctrl->MainProc();
  return true;
}

// The ride screen and the counter have canvases of their own.
void SupplyController::SetTurn(eTurn turn) {
  m_turn = turn;
  const bool refill = turn == TURN_SUPPLY;
  object().setActive(refill || turn == TURN_TOP);
  m_top_text->setNumber(refill ? SUPPLY_CHARGE_ID : SUPPLY_TOP_ID);
  m_top_connector->object().setActive(!refill);
  m_root->setActive(refill);
  Util_Extension::SetAnchoredPositionY(*m_replace_root, refill ? REPLACE_ADD_Y : 0);
}

Action SupplyController::BackToTop() {
  // The action is kept by another screen, so it checks that the terminal still exists when it is
  // called.
  return [self = Ref(this)] {
    if (self) self->Top_Init();
  };
}

// --- the choice of services

void SupplyController::Top_Init() {
  SetTurn(TURN_TOP);
  const std::vector<PartyWalk::sMember> party = PartyWalk::Fighters();
  // With five entries and three fighters, the last two entries are released and hidden. Fighters
  // beyond the number of entries are neither shown nor billed.
  for (size_t p = 0; p < m_chr.size(); ++p) {
    if (p < party.size())
      m_chr[p]->Setup(party[p]);
    else
      m_chr[p]->Release();
  }
  m_layout->RunLayout();
}

void SupplyController::Top_Proc() {
  MenuInput::CancelClicks(GetBackBtn());
  m_top_connector->KeyProc();
  const BtnEvent event = BtnEvent::Take();
  if (event.IsBack()) {
    for (Supply_chr* chr : m_chr) chr->Release();
    CharacterManager::Instance()->Player_AllAnimSetting(false, false, false);
    return SetEnable(false);
  }
  // Select index 0 becomes TURN_SUPPLY, 1 TURN_RIDE and 3 TURN_SHOP. An index of -1 becomes 0,
  // which no case takes, so the choice stays open.
  switch (event.sel + 1) {
    case TURN_SUPPLY:
      return Supply_Init();
    case TURN_RIDE:
      return Ride_Init();
    case TURN_SHOP:
      return Shop_Init();
  }
}

void SupplyController::Ride_Init() {
  SetTurn(TURN_RIDE);
  Template* ride = UserCacheManager::Instance()->UICanvas_Get("ride");
  m_ride_ctrl = ride->copy().get<MenuRideCtrl>();
  m_ride_ctrl->Initialize(MenuRideCtrl::eState::Supply, BackToTop(), -1);
}

void SupplyController::Shop_Init() {
  SetTurn(TURN_SHOP);
  m_shop_ctrl = m_shop_prefabs->copy().get<Supply_Shop_Ctrl>();
  m_shop_ctrl->Initialize(BackToTop());
}

// --- the refill

// Those whom the gold doesn't cover are left out; a cheaper one after them may still be paid.
void SupplyController::Supply_Init() {
  SetTurn(TURN_SUPPLY);
  const int gold = SaveDataManager::Instance()->User_GetGold();
  m_need_single = 0;
  // Each member is offered what the ones before him left. With 100 gold and costs of 60, 50 and
  // 30, the first takes 60, the second is refused with 40 left, and the third is paid, which makes
  // 90.
  for (Supply_chr* chr : m_chr) m_need_single += chr->Pay(gold - m_need_single);
  m_use_text->setText(MenuText::Gold(m_need_single));
  m_have_text->setText(MenuText::Gold(gold));
}

void SupplyController::Supply_Proc() {
  MenuInput::CancelClicks(GetBackBtn());
  // The key requests a click on the button instead of refilling at once, so the refill itself
  // starts from a button event alone.
  if (GamePadController::PUSH_CIRCLE_ONE()) UIManager::RequestBtnClick(m_supply_btn);
  const BtnEvent event = BtnEvent::Take();
  const bool confirmed = event.uniq == eButtonUniqueType::Menu_Common_Yes;
  if (confirmed) Supply_Confirm();
  // Top_Init sets the members up again and so clears their paid marks, which is why it has to
  // follow Supply_Confirm.
  if (confirmed || event.IsBack()) Top_Init();
}

// A small refill costs less than a coin, and is given all the same.
void SupplyController::Supply_Confirm() {
  int refilled = 0;
  for (Supply_chr* chr : m_chr) refilled += chr->Recovery();
  // Nobody was refilled, so no gold is taken.
  if (refilled == 0) return MenuInput::PlaySE(ConstantName::SE_CANCEL);
  // The total from Supply_Init is charged as it was shown. Adding up the costs again here would be
  // wrong, since the refill has already changed the BP that they pay for.
  SaveDataManager::Instance()->User_AddGold(-m_need_single);
  MenuInput::PlaySE(ConstantName::SE_CURE);
}
