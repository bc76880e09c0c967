/*
 * Counts occasions and shows a full-screen advert when enough have passed. Admob_View_Show counts
 * and shows in one call, preferring a loaded network advert to the publisher's own; for changes of
 * map, Admob_View_Warp_Check counts and Admob_View_Warp_View shows later. Admob_view_Flag is set
 * only for own adverts, and Check_Admob_ViewFlag clears it once they are gone.
 */
#include "frame/publisher/admob_manager.h"

#include "core/story_flags.h"
#include "engine/device/platform.h"

bool AdmobManager::Admob_View_Show(int slot) {
  // How many times of each kind lead to an advert.
  constexpr int Admob_View_kaisuu_before[] = {0, 0, 4}, Admob_View_kaisuu_after[] = {0, 0, 3};
  if (slot < 0 || slot >= ADMOB_MAXLEN_GO) return false;
  Admob_view_Flag = false;
  int& count = Admob_Count_Arrya[slot];
  // Slots 0 and 1 have the threshold 0, so every call is due. Slot 2 is due on the fourth call, or
  // on the third once IsAddFlag holds.
  if (++count < (IsAddFlag() ? Admob_View_kaisuu_after : Admob_View_kaisuu_before)[slot])
    return false;
  count = 0;
  Platform& platform = Platform::instance();
  if (Check_NetAd() && platform.advertLoaded(Admob_View_ID[slot])) {
    platform.showAdvert(Admob_View_ID[slot]);
    return true;
  }
  if (platform.ownAdvertShowing(slot)) return false;
  Admob_view_Flag = true;
  platform.showOwnAdvert(slot);
  return true;
}

bool AdmobManager::Check_Admob_ViewFlag() {
  if (!Admob_view_Flag) return false;
  for (int number = 0; number <= AD_ADDMAP; ++number)
    if (Platform::instance().ownAdvertShowing(number)) return true;
  // The call that finds them gone still answers true; the next one answers false.
  Admob_view_Flag = false;
  return true;
}

void AdmobManager::TorvuAd_Dismiss() {
  for (int slot = 0; slot < ADMOB_MAXLEN_GO; ++slot)
    if (Platform::instance().ownAdvertShowing(slot)) Platform::instance().closeOwnAdvert(slot);
}

bool AdmobManager::Admob_View_Warp_Check() {
  Admob_Flag_map = Admob_view_Flag = false;
  if (++Admob_Count_map <
      (IsAddFlag() ? Admob_View_kaisuu_map_after : Admob_View_kaisuu_map_before))
    return false;
  Admob_Count_map = 0;
  return Admob_Flag_map = true;
}

bool AdmobManager::Admob_View_Warp_View() {
  // The mark is used up here, so one due advert can't be shown twice.
  if (!std::exchange(Admob_Flag_map, false)) return false;
  Admob_view_Flag = false;
  if (Platform::instance().ownAdvertShowing(AD_ADDMAP)) return false;
  Admob_view_Flag = true;
  Platform::instance().showOwnAdvert(AD_ADDMAP);
  return true;
}

bool AdmobManager::Check_NetAd() {
  return Platform::instance().networkReachable();
}

bool AdmobManager::IsAddFlag() {
  StoryFlags* events = StoryFlags::Current();
  return events && events->CheckFlg(ConstantName::FLG_ADMOB_ADD);
}
