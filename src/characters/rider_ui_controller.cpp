/*
 * Answers from the story flags which vehicles are released, and from the map type whether they can
 * be called, which takes a map of type World. Nothing is cached here, so an answer holds for the
 * moment of the call.
 */
#include "characters/rider_ui_controller.h"

#include "characters/character_manager.h"
#include "core/story_flags.h"
#include "data/table_enums.h"
#include "field/riding/map_riding.h"
#include "progress/user_cache_manager.h"

namespace {
bool Flag(int flag) {
  return StoryFlags::Current()->CheckFlg(flag);
}
bool IsWorld() {
  return UserCacheManager::Instance()->m_map_type == eMap_Type::World;
}
}  // namespace

bool RiderUIController::IsReleaseRiku() {
  return Flag(ConstantName::FLG_RIDER_RIKU);
}
bool RiderUIController::IsReleaseUmi() {
  return Flag(ConstantName::FLG_RIDER_UMI);
}
bool RiderUIController::IsReleaseSora() {
  return Flag(ConstantName::FLG_RIDER_SORA);
}
// Umi gives false here even when its flag is set, and so it does in IsCanUse.
bool RiderUIController::IsRelease(int rider) {
  return (rider == eRider::Sora && IsReleaseSora()) || (rider == eRider::Riku && IsReleaseRiku());
}
bool RiderUIController::IsReleaseAll() {
  return IsReleaseRiku() || IsReleaseUmi() || IsReleaseSora();
}

bool RiderUIController::IsCanUseRiku() {
  return IsReleaseRiku() && IsWorld();
}
bool RiderUIController::IsCanUseUmi() {
  MainPlayerController* leader = CharacterManager::Instance()->m_main_ctrl;
  // The test for a leader has to stand before the call that dereferences him.
  return IsReleaseUmi() && leader && MapRiding::Rider_CheckUmiProc(true, *leader) && IsWorld();
}
bool RiderUIController::IsCanUseSora() {
  return IsReleaseSora() && IsWorld();
}
bool RiderUIController::IsCanUse(int rider) {
  return IsRelease(rider) && IsWorld();
}
bool RiderUIController::IsCanUseAll() {
  return IsCanUseRiku() || IsCanUseUmi() || IsCanUseSora();
}
