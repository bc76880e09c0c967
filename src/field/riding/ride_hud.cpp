/*
 * Runs two groups of buttons that take each other's place: one button for the vehicle, and a row
 * for the party members. Laying out the row fills m_members, whose positions match those of the
 * buttons; the hard-key cursor and the handling of presses both go by that list. Upd has to run
 * each frame for the fade and the cursor to show, and the row has to be laid out again when it has
 * become outdated.
 */
#include "field/riding/ride_hud.h"

#include <algorithm>

#include "characters/character_manager.h"
#include "core/story_flags.h"
#include "data/audio/audio_manager.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "frame/buttons/button_dark_state.h"
#include "frame/input/game_pad_manager.h"
#include "frame/layout/directional_layout_group_custom.h"
#include "frame/windows/ui_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

namespace {
bool Rides(int chr_id) {
  return SaveDataManager::Instance()->Chr_IsRideVarnek(chr_id);
}

// Those of the party who can ride. Where the buttons aren't enough for all, riders come first.
std::vector<int> ChooseMembers(size_t buttons) {
  std::vector<int> members;
  if (!StoryFlags::Current()->CheckFlg(ConstantName::FLG_SUPPLY_ENABLE)) return members;
  for (int p = 0; p < SaveDataManager::PARTY_LEN; ++p)
    if (const int id = SaveDataManager::Instance()->Party_GetChrIDSpecPos(p);
        id != -1 && LoadDataManager::Instance()->Chr_IsHuman(id))
      members.push_back(id);
  // Riders move to the front so that the cut keeps them, and the last sort brings the rest into
  // order of id. With two buttons and humans 7, 2 and 5, of whom only 5 rides, the list goes 5, 7,
  // 2, then 5, 7.
  std::ranges::stable_partition(members, Rides);
  members.resize(std::min(members.size(), buttons));
  std::ranges::sort(members);
  return members;
}

void Show(Group& group, bool show) {
  group.opacity = show;
  group.interactable = group.blocksTouches = show;
}
}  // namespace

void RideHud::fields(Fields& f) {
  f("off", m_rdr_off_cvs_gp)("offButton", m_rdr_off_btn)("varnek", m_rdr_varnek_cvs_gp);
  f("layout", m_rdr_varnek_layout)("buttons", m_rdr_varnek_btns)("cursor", m_rdr_varnek_cursor);
}

void RideHud::onCreate() {
  Rdr_OFF_SetEnable(false, false);
  m_rdr_varnek_cursor->setEnabled(false);
}

void RideHud::Upd() {
  if (m_rdr_off_fad.Kind() != OpacityFade::eFad::None)
    m_rdr_off_cvs_gp->opacity = m_rdr_off_fad.Step();
  const bool cursor = GamePadManager::m_hardkey_enable && m_hk_varnek_p != -1;
  m_rdr_varnek_cursor->setEnabled(cursor);
  if (cursor)
    m_rdr_varnek_cursor->object().setWorldPosition(
        m_rdr_varnek_btns[m_hk_varnek_p]->object().worldPosition());
}

// --- the vehicle's button

void RideHud::Rdr_OFF_SetEnable(bool enable, bool need_ui_fad) {
  // Read before Show overwrites it, so that a fade starts from what is on screen, even halfway
  // through an earlier one. The members' row switches at once in either case.
  const float before = m_rdr_off_cvs_gp->opacity;
  Show(*m_rdr_off_cvs_gp, enable);
  Show(*m_rdr_varnek_cvs_gp, !enable);
  m_rdr_off_fad.Stop();
  if (!need_ui_fad) return;
  m_rdr_off_cvs_gp->opacity = before;
  m_rdr_off_fad.Start(enable ? OpacityFade::eFad::In : OpacityFade::eFad::Out, before);
}

void RideHud::Rdr_OFF_SetInteractable(bool enable) {
  m_rdr_off_cvs_gp->interactable = m_rdr_off_cvs_gp->blocksTouches = enable;
}

bool RideHud::Rdr_OFF_Click() {
  // The click goes by interactable and not by opacity, so a button that is still fading out is
  // already refused.
  if (!m_rdr_off_cvs_gp->interactable) return false;
  UIManager::RequestBtnClick(m_rdr_off_btn);
  return true;
}

// --- those of the Varnek

void RideHud::Rider_Varnek_Layout() {
  using eState = ButtonDarkState::eState;
  // Has to come before the loop, since IsUsable looks members up in this list.
  m_members = ChooseMembers(m_rdr_varnek_btns.size());
  for (int p = 0; p < std::ssize(m_rdr_varnek_btns); ++p) {
    ButtonDarkState& button = *m_rdr_varnek_btns[p];
    const bool shown = p < std::ssize(m_members);
    button.object().setActive(shown);
    if (!shown) continue;
    button.object().get<Image>()->sprite =
        UserCacheManager::Instance()->GetChrRideFace(m_members[p]);
    button.ChangeState(IsUsable(p) ? eState::Def : eState::Dark);
  }
  m_rdr_varnek_layout->RunLayout();
  // Adding 0 leaves the cursor where it is while its button stays usable; otherwise it moves on to
  // the next usable one.
  m_hk_varnek_p = Rider_Varnek_GetNextP(m_hk_varnek_p, 0);
}

bool RideHud::IsUsable(int p) const {
  return p >= 0 && p < std::ssize(m_members) && Rides(m_members[p]);
}

// The first usable button from now + add on, round the row; -1 without one.
int RideHud::Rider_Varnek_GetNextP(int now, int add) const {
  const int count = std::ssize(m_rdr_varnek_btns);
  // Adding count keeps the sum from going below 0 when now is -1. With three buttons and the
  // cursor on 2, a step of 1 gives (2 + 1 + 0 + 3) % 3 = 0. The last round tries the starting
  // button again.
  for (int i = 0; i < count; ++i)
    if (const int p = (now + add + i + count) % count; IsUsable(p)) return p;
  return -1;
}

void RideHud::Varnek_NextKey() {
  const int before = std::exchange(m_hk_varnek_p, Rider_Varnek_GetNextP(m_hk_varnek_p, 1));
  // With a single usable button the search ends where it began, and no sound is played.
  if (m_hk_varnek_p != -1 && m_hk_varnek_p != before && m_rdr_varnek_cvs_gp->interactable)
    AudioManager::Instance()->SE_Play(ConstantName::SE_CURSOR_MOVE);
}

void RideHud::Varnek_ClickKey() {
  if (m_hk_varnek_p != -1) UIManager::RequestBtnClick(&m_rdr_varnek_btns[m_hk_varnek_p]->object());
}

bool RideHud::Varnek_InputProc(int uniq) {
  if (uniq < eButtonUniqueType::Map_Varnek_1 || uniq > eButtonUniqueType::Map_Varnek_3)
    return false;
  // A button that can't be used does nothing, but still counts as handled.
  if (const int p = uniq - eButtonUniqueType::Map_Varnek_1; IsUsable(p))
    Rider_Varnek_Change(m_members[p]);
  return true;
}

void RideHud::Rider_Varnek_Change(int chr_id) {
  CharacterManager& characters = *CharacterManager::Instance();
  const SaveDataManager& save = *SaveDataManager::Instance();
  const BaseCharacterController* figure =
      characters.Party_GetFigure(save.Party_GetChrPosFromID(chr_id));
  if (!figure) return;
  characters.Varnek_Create(save.Chr_GetVarnekID(chr_id), UserCacheManager::Instance()->m_map_id,
                           figure->object().worldPosition(), true);
  characters.RideVarnek(chr_id, -1);
  // The row still shows the state before the change, so faces, dark buttons and cursor are worked
  // out anew.
  Rider_Varnek_Layout();
}
