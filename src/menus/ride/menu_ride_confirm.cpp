/*
 * Carries out what the chosen row stands for and writes it to the save. Confirm sorts the row into
 * boarding, leaving or storing. Boarding happens at once in the menu, after a question at a Varnek
 * on the map, and after an offer to refill at a terminal if BP is missing. What goes through in
 * the menu or at a terminal ends in SetList, which rebuilds the rows from the save; on the map it
 * ends in Map_Finish, which removes the standing Varnek and leaves the screen.
 */
#include "characters/character_manager.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "field/map_scene.h"
#include "field/widgets/map_minimap.h"
#include "menus/common/menu_input.h"
#include "menus/common/menu_text.h"
#include "menus/ride/menu_ride_ctrl.h"
#include "menus/ride/ride_scroll.h"
#include "progress/shortcuts.h"
#include "progress/user_cache_manager.h"

// What the rows of the ride screen do.

using namespace LocaleTextNames;
using Shortcuts::Save;

namespace {
constexpr int MINIMAP_VARNEK_ID = 2000, VNK_FIRST_ID = 0;

// Who stands for a member on the map.
BaseCharacterController& FigureOf(int chr_id) {
  // A member without a figure of his own is stood for by the main player, whose position and space
  // then count for him.
  const CharacterManager& characters = *CharacterManager::Instance();
  auto* figure = characters.Party_GetFigure(Save().Party_GetChrPosFromID(chr_id));
  return figure ? *figure : *characters.MainPlayer_GetCtrl();
}

void LeaveStanding(int vnk_id, int chr_id, bool icon_create) {
  CharacterManager::Instance()->Varnek_Create(vnk_id, UserCacheManager::Instance()->m_map_id,
                                              FigureOf(chr_id).object().worldPosition(),
                                              icon_create);
}
}  // namespace

void MenuRideCtrl::Confirm() {
  if (!CanConfirm()) return;
  // CanConfirm has already refused the empty row, so what is neither a Varnek nor a store row is
  // one for leaving. Row 203 stores Varnek 3, row 103 leaves it.
  const int vnk_id = RideRow::VarnekOf(m_vnk_list_p);
  if (RideRow::IsVarnek(m_vnk_list_p)) return Confirm_Main(vnk_id);
  RideRow::IsStore(m_vnk_list_p) ? Confirm_Store(vnk_id) : Confirm_Ride_Off(vnk_id);
}

void MenuRideCtrl::Confirm_Ride_Off(int vnk_id) {
  Save().Chr_RideOff(m_chr_list_p);
  Save().Sys_SetRideOff();
  LeaveStanding(vnk_id, m_chr_list_p, false);
  // Comes after the changes to the save, because the new rows are built from it.
  SetList();
}

void MenuRideCtrl::Confirm_Store(int vnk_id) {
  if (m_state == eState::Supply) return Store(vnk_id);
  // The answer comes later, so the action holds a Ref and does nothing if that no longer leads to
  // the screen. At a terminal nothing is asked.
  const Action store = [self = Ref(this), vnk_id] {
    if (self) self->Store(vnk_id);
  };
  MenuInput::Ask(GetLocaleText(RIDE_STORE_CHECK_ID), UTIL_OK_ID, store, UTIL_CANCEL_ID);
}

void MenuRideCtrl::Store(int vnk_id) {
  Save().Vnk_Store(vnk_id);
  // On the map the store row means the Varnek that was touched, not the member's own, so this
  // returns before he would be taken off his.
  if (m_state == eState::Map) return Map_Finish();
  Save().Chr_RideOff(m_chr_list_p);
  CharacterManager::Instance()->Player_AllAnimSetting(false, false, false);
  SetList();
}

void MenuRideCtrl::Confirm_Main(int vnk_id) {
  if (m_state == eState::Supply) return Supply_Ask(vnk_id);
  // A terminal has returned above, so the space is checked in the menu and on the map only.
  if (!FigureOf(m_chr_list_p).Coll_FitsInVarnek())
    return MenuInput::Tell(
        Format(m_state == eState::Map ? MAP_VARNEK_NO_SPACE_ID : RIDE_SPACE_NOT_ENOUGH_MSG_ID,
               {{"【キャラ名】", LoadDataManager::Instance()->Chr_GetName(m_chr_list_p)}}));
  if (m_state == eState::Menu) {
    Save().Vnk_Ride(vnk_id, m_chr_list_p, false, false);
    return SetList();
  }
  // Only the map gets here. Its list holds the member's own Varnek, which CanConfirm refuses, and
  // the touched one, so Map_Ride can use m_map_varnek_id without being told the row.
  const Action ride = [self = Ref(this)] {
    if (self) self->Map_Ride();
  };
  MenuInput::Ask(GetLocaleText(vnk_id == VNK_FIRST_ID ? RIDE_FIRST_SP_ID : RIDE_FIRST_ID),
                 RIDE_BTN_YES_ID, ride, RIDE_BTN_NO_ID);
}

// --- at a Varnek that stands on the map

void MenuRideCtrl::Map_Ride() {
  // On foot he gives nothing up and boards at once. Otherwise the popup opens, and MainProc passes
  // its answer to Check_Map_Ride_Proc.
  if (Mine() == -1) {
    Save().Vnk_Ride(m_map_varnek_id, m_chr_list_p, false, false);
    return Map_Finish();
  }
  const LoadDataManager& data = *LoadDataManager::Instance();
  m_check_map_text->setText(
      Format(RIDE_CHANGE_CHECK_ID, {{"【キャラ名】", data.Chr_GetName(m_chr_list_p)},
                                    {"【ヴァルネク名】", data.Vnk_GetName(Mine())}}));
  m_check_map.SetEnable(true);
}

// Yes stores the one that he leaves, no lets it stand here.
void MenuRideCtrl::Check_Map_Ride_Proc(const BtnEvent& event) {
  m_check_map.KeyProc();
  if (event.IsBack()) return m_check_map.SetEnable(false);
  const bool store = event.uniq == eButtonUniqueType::Menu_Common_Yes;
  if (!store && event.uniq != eButtonUniqueType::Menu_Common_No) return;
  // Read before the two calls below change the save; afterwards Mine() would no longer give the
  // Varnek that he leaves.
  const int old = Mine();
  Save().Chr_RideOff(m_chr_list_p);
  Save().Vnk_Ride(m_map_varnek_id, m_chr_list_p, false, false);
  store ? Save().Vnk_Store(old) : LeaveStanding(old, m_chr_list_p, true);
  Map_Finish();
}

void MenuRideCtrl::Map_Finish() {
  CharacterManager::Instance()->Varnek_RemoveAtID(m_map_varnek_id);
  // Varnek 3 has the minimap icon 2003.
  MapScene::Live()->Widgets().Minimap().IconDelete(MINIMAP_VARNEK_ID + m_map_varnek_id);
  StoryFlags::Current()->ms_EV_EF_ON(ConstantName::FLG_SUPPLY_ENABLE);
  // Has to be last, since outside the menu it destroys this screen's object.
  Menu_Back();
}

// --- at a terminal

void MenuRideCtrl::Supply_Ask(int vnk_id) {
  const int left = Save().Vnk_GetLeftBP(vnk_id);
  // The maximum is this member's: with 60 BP left, one whose maximum is 60 rides at once, one
  // whose maximum is 80 is asked.
  if (left >= Save().Vnk_Sts_GetVal(vnk_id, PlayerState::eVnk_Sts::BP, m_chr_list_p))
    return Supply_Ride(false);
  // Kept in a field so that the price shown, the one checked against the player's gold and the one
  // paid are the same.
  m_use_gold = Save().Vnk_GetRecovery_Gold(vnk_id, m_chr_list_p);
  m_check_top->setText(
      Format(SUPPLY_CHARGE_RIDE_TOP_ID,
             {{"【ヴァルネク名】", LoadDataManager::Instance()->Vnk_GetName(vnk_id)}}));
  m_check_have_text->setText(MenuText::Gold(Save().User_GetGold()));
  m_check_use_text->setText(MenuText::Gold(m_use_gold));
  // With 0 BP left the button to ride without refilling is hidden, which leaves refilling or going
  // back. The layout runs after this, when the visible buttons are settled.
  m_check_btn_ride_only->setActive(left > 0);
  m_check_layout->RunLayout();
  m_check.SetEnable(true);
}

// Yes refills it first, no rides it as it is.
void MenuRideCtrl::Check_Supply_Proc(const BtnEvent& event) {
  m_check.KeyProc();
  if (event.IsBack()) return m_check.SetEnable(false);
  if (event.uniq == eButtonUniqueType::Menu_Common_No) return Supply_Ride(false);
  if (event.uniq != eButtonUniqueType::Menu_Common_Yes) return;
  // Gold equal to the price is enough. With less, the popup stays open behind the message, so he
  // can still choose otherwise.
  if (Save().User_GetGold() < m_use_gold) return MenuInput::Tell(GetLocaleText(SHOP_CANT_GOLD_ID));
  Supply_Ride(true);
}

void MenuRideCtrl::Supply_Ride(bool refill) {
  // Only its place: he has to be still on it, for whoever rides the wanted one to get it instead.
  if (Mine() != -1) Save().Vnk_SetMapID(Mine(), ConstantName::VNK_GARRAGE_ID);
  // The row is still the one that was confirmed, as MainProc doesn't reach the list while the
  // popup is open.
  Save().Vnk_Ride(m_vnk_list_p, m_chr_list_p, false, !refill);
  if (refill) {
    MenuInput::PlaySE(ConstantName::SE_CURE);
    Save().Vnk_Recovery(m_vnk_list_p, 100, false);
    Save().User_AddGold(-m_use_gold);
  }
  m_check.SetEnable(false);
  SetList();
}
