/*
 * Runs the list and the input of the ride screen. Initialize has to come first: it sets the state,
 * which decides what rows CreateList offers and how Menu_Back leaves, and settles the chosen
 * member. SetList then builds his rows from the save, chooses the first and lets SetDelta bring
 * panel and button in line; it runs again whenever the member or the save changes. MainProc gives
 * each frame's input to one taker: a message box, a popup, or else the members or the list.
 */
#include "menus/ride/menu_ride_ctrl.h"

#include "data/constant_name.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "field/map_scene.h"
#include "field/riding/map_riding.h"
#include "field/riding/ride_hud.h"
#include "frame/input/game_pad_controller.h"
#include "frame/input/game_pad_manager.h"
#include "menus/common/member_strip.h"
#include "menus/common/menu_input.h"
#include "menus/ride/menu_ride_chara_data.h"
#include "menus/ride/ride_scroll.h"
#include "progress/save_data_manager.h"

using namespace LocaleTextNames;
using namespace RideRow;

namespace {
constexpr int RIDDEN = -1;  // in place of a Varnek's map

// Away from a terminal, it takes the robot to put a Varnek away.
bool CanStoreAnywhere() {
  return StoryFlags::Current()->CheckFlg(ConstantName::FLG_GAME_CLEAR) ||
         std::ranges::any_of(PartyWalk::Fighters(), &PartyWalk::sMember::is_rock);
}
}  // namespace

void MenuRideCtrl::fields(Fields& f) {
  needed(f)("filter", m_back_filter)("title", m_top_text)("members", m_chr_btns)("list", m_scroll);
  needed(f)("listCursor", m_list_cursor)("panel", m_chr_data)("action", m_ride_btn);
  needed(f)("actionText", m_ride_text)("refillTitle", m_check_top)("refillGold", m_check_have_text);
  needed(f)("refillPrice", m_check_use_text)("refillButtons", m_check_layout);
  needed(f)("rideOnly", m_check_btn_ride_only)("switchText", m_check_map_text);
  f("refill", m_check.m_connector)("switch", m_check_map.m_connector);
}

void MenuRideCtrl::Initialize() {
  Initialize(eState::Menu, BackToTop, -1);
}

void MenuRideCtrl::Initialize(int prev_state, const Action& func_release, int next_varnek_id) {
  m_state = prev_state;
  m_func_release = func_release;
  m_map_varnek_id = next_varnek_id;
  m_back_filter->setActive(m_state != eState::Menu);
  m_top_text->setNumber(m_state == eState::Supply ? RIDE_TOP_SUPPLY_ID : RIDE_TOP_ID);

  // Nobody who is away from the party may be given a Varnek.
  const std::vector<PartyWalk::sMember> humans = PartyWalk::Humans();
  // An order of -1 means that he isn't in the party. Without any humans the old choice stays, as
  // there is no first one to take.
  if (PartyWalk::Member(m_chr_list_p).order == -1 && !humans.empty())
    m_chr_list_p = humans[0].chr_id;
  if (m_state == eState::Map) {
    // Prefers the first member on foot, who can board without giving up a Varnek. If all of them
    // ride, the choice stays as it was.
    auto on_foot = std::ranges::find_if(humans, [](const PartyWalk::sMember& member) {
      return !SaveDataManager::Instance()->Chr_IsRideVarnek(member.chr_id);
    });
    if (on_foot != humans.end()) m_chr_list_p = on_foot->chr_id;
  }
  // The strip is given the chosen member, so this waits until the choice above is final.
  m_chr_btns->Setup(humans, m_chr_list_p);
  SetList();
  SetFocus(true);
}

int MenuRideCtrl::Mine() const {
  return SaveDataManager::Instance()->Chr_GetVarnekID(m_chr_list_p);
}

void MenuRideCtrl::CreateList() {
  const SaveDataManager& save = *SaveDataManager::Instance();
  const int mine = Mine();
  const bool at_terminal = m_state == eState::Supply;
  m_scroll->Register();
  // His own Varnek goes in ahead of those he could change to, and the loop below skips it so that
  // it isn't listed twice.
  if (mine != -1) m_scroll->AddIndexes(mine);
  if (m_state == eState::Map) {
    m_scroll->AddIndexes(m_map_varnek_id);
    // Adding LIST_STORE lets one number hold both action and Varnek: 203 stores Varnek 3.
    if (CanStoreAnywhere()) m_scroll->AddIndexes(LIST_STORE + m_map_varnek_id);
    return;
  }
  for (int id = 0; id < ConstantName::VNK_ROCK_ID; ++id) {
    const int place = save.Vnk_GetMapID(id);
    // Offers a Varnek that somebody rides, and at a terminal also one in the garage. One left
    // standing on a map is in neither case and has to be boarded there.
    const bool at_hand = place == RIDDEN || (at_terminal && place == ConstantName::VNK_GARRAGE_ID);
    if (save.Vnk_IsEntry(id) && id != mine && at_hand) m_scroll->AddIndexes(id);
  }
  // On foot there is nothing to leave or store.
  if (mine == -1) return;
  if (!at_terminal && !MapScene::Live()->Riding().IsOnVehicle())
    m_scroll->AddIndexes(LIST_RIDE_OFF + mine);
  if (at_terminal || CanStoreAnywhere()) m_scroll->AddIndexes(LIST_STORE + mine);
}

void MenuRideCtrl::SetList() {
  CreateList();
  m_scroll->Rebuild();
  // The old row may be gone from the new list, so the choice starts over, and SetDelta follows
  // because it reads it.
  m_vnk_list_p = m_scroll->GetFirstIndex();
  SetDelta();
}

bool MenuRideCtrl::CanConfirm() const {
  // With Varnek 3 as his own, row 3 is refused, but 103 and 203 differ from 3 and so can still be
  // confirmed.
  return m_vnk_list_p != IdScroll::EMPTY && m_vnk_list_p != Mine();
}

void MenuRideCtrl::SetDelta() {
  const int row = m_vnk_list_p;
  // Rows for leaving and storing aren't a Varnek to board, so the panel gets -1 and shows him on
  // foot.
  m_chr_data->Setup(m_chr_list_p, IsVarnek(row) ? row : -1);
  m_ride_btn->setActive(CanConfirm());
  m_ride_text->setNumber(IsVarnek(row)  ? RIDE_BTN_YES_ID
                         : IsStore(row) ? RIDE_BTN_STORE_ID
                                        : RIDE_BTN_RIDE_OFF_ID);
}

void MenuRideCtrl::SetFocus(bool on_members) {
  m_is_sel_chara = on_members;
  // Hidden only while hardware keys are in use and on the members. MainProc reads this opacity to
  // tell whether the player can see the chosen row.
  m_list_cursor->opacity = on_members && GamePadManager::m_hardkey_enable ? 0 : 1;
}

// Confirm leads from the members to the list, and cancel back. True when one of them did.
bool MenuRideCtrl::FocusKeys() {
  // Only circle on the members and cross on the list are taken here. Cross on the members and
  // circle on the list return false and go on to the rest of MainProc.
  if (!(m_is_sel_chara ? GamePadController::PUSH_CIRCLE_ONE()
                       : GamePadController::PUSH_CROSS_ONE()))
    return false;
  MenuInput::PlaySE(m_is_sel_chara ? ConstantName::SE_CURSOR_CONFIRM : ConstantName::SE_CANCEL);
  SetFocus(!m_is_sel_chara);
  if (m_is_sel_chara) SetList();  // or its button would do what nothing marks any more
  return true;
}

void MenuRideCtrl::MainProc() {
  if (MenuInput::BoxProc()) return;
  // Asked only while both popups are closed, or their keys would move the focus behind them. A
  // move ends the frame, so the same press doesn't also act on the list.
  if (!m_check.IsEnable() && !m_check_map.IsEnable() && FocusKeys()) return;
  MenuInput::CancelClicks(GetBackBtn());
  if (m_check.IsEnable()) return Check_Supply_Proc(BtnEvent::Take());
  if (m_check_map.IsEnable()) return Check_Map_Ride_Proc(BtnEvent::Take());
  m_is_sel_chara ? m_chr_btns->KeyProc() : m_scroll->KeyProc();

  const BtnEvent event = BtnEvent::Take();
  if (event.IsBack()) return Menu_Back();
  if (event.uniq == eButtonUniqueType::Menu_Common_Yes) return Confirm();
  if (event.sel < 0) return;
  // Read before SetFocus, which can make the cursor visible and so change the answer.
  const bool marked = m_list_cursor->opacity > 0;  // or nobody could know what a tap takes
  // Without keys it stays on the members, so that a phone's back key leaves at once.
  SetFocus(event.group != BTN_GP_VARNEK || (m_is_sel_chara && !GamePadManager::m_hardkey_enable));
  if (event.group != BTN_GP_VARNEK) {
    // The strip puts the member into the button group: CHR_LIST_GRP + 4 is member 4.
    m_chr_list_p = event.group - MemberStrip::CHR_LIST_GRP;
    return SetList();
  }
  // exchange stores the tapped row and returns the former one. With row 3 chosen, a tap on 5 only
  // chooses it and updates the panel; a second tap on 5 gets 5 back and confirms, provided that
  // the row was marked.
  if (std::exchange(m_vnk_list_p, event.sel) == event.sel && marked) return Confirm();
  m_scroll->Follow(event.sel);
  SetDelta();
}

void MenuRideCtrl::Menu_Back() {
  if (MapScene* map = MapScene::Live()) map->Riding().Hud().Rider_Varnek_Layout();
  // As a screen of the menu it stays alive and can be initialized again.
  if (m_state != eState::Menu) object().destroy();
  // Runs from a local copy, so the call itself doesn't rest on the field. An empty action is
  // skipped.
  if (const Action release = m_func_release) release();
}
