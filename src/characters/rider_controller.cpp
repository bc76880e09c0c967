/*
 * Puts a vehicle on the world map, keeps its entry with the CharacterManager and its mark on the
 * minimap, and lets the leader get on. Register sets it up, Coll_IsSearch answers the leader's
 * search for something to use, and Ride does the boarding, which takes the mark away. The type in
 * m_rider_type decides on the shadow, the icon and whether the object outlives the ride.
 */
#include "characters/rider_controller.h"

#include "characters/character_manager.h"
#include "characters/emotion_controller.h"
#include "characters/leader_view.h"
#include "characters/map_stage.h"
#include "core/scene_names.h"
#include "data/map_rules.h"
#include "data/minimap_marks.h"
#include "progress/user_cache_manager.h"

void RiderController::onCreate() {
  if (auto* characters = CharacterManager::Instance()) characters->Rider_Entry(*this);
}

void RiderController::onDestroy() {
  if (auto* characters = CharacterManager::Instance()) characters->Rider_Remove(*this);
  if (auto* layers = CharaLayerManager::Instance()) layers->RemoveList(object());
}

void RiderController::Register(int rider, int dir, Vec2 pos, std::span<const Ref<Sprite>> emo_sps,
                               bool new_entry) {
  m_rider_type = rider;
  if (new_entry) CharacterManager::Instance()->Rider_Entry(*this);
  if (Object* shadow = object().find("shadow")) shadow->setActive(rider != eRider::Umi);
  Setup(pos, UserCacheManager::Instance()->Rider_GetXml(rider), dir, SortingLyaerIDs::MapRider);
  Emo_Setup(emo_sps);
  if (MapStage* map = MapStage::Live()) Minmap_Create(*map);
}

bool RiderController::Coll_IsSearch(Rect front, Rect search, CharacterManager& manager, bool check,
                                    int position, bool riding) {
  if (!object().activeInTree()) return false;
  SetRectCenter();
  const bool in_front = IsAhead(front) || LeaderView::Faces(manager, m_rect);
  // Only ever adds to the flag, so a vehicle out of reach doesn't clear what another one has set.
  manager.m_trsr_around_alive |= in_front;
  if (!AnswerSearch(manager, in_front, m_rect.overlaps(search), check, riding) || !in_front)
    return false;
  manager.Rider_Ride(position);
  return true;
}

// The Umi vehicle is only hidden and keeps its entry in the manager; the others leave the list and
// are destroyed. Without a live map nothing happens at all.
void RiderController::Ride() {
  MapStage* map = MapStage::Live();
  if (!map) return;
  map->Rider_SetupUI(m_rider_type);
  map->Marks().IconDelete(Minmap_GetIconID());
  CharacterManager& characters = *CharacterManager::Instance();
  if (m_rider_type == eRider::Umi) {
    object().setActive(false);
  } else {
    characters.Rider_Remove(*this);
    object().destroy();
  }
  characters.HideEmotion(false);
}

// --- minimap

int RiderController::Minmap_GetIconID() const {
  if (m_rider_type == eRider::Umi) return MinimapMarks::ICON_ID_RIDER_SEA;
  return m_rider_type == eRider::Sora ? MinimapMarks::ICON_ID_RIDER_SKY : 0;
}

int RiderController::GetIconType() const {
  return m_rider_type == eRider::Umi ? ICON_SEA_ID : m_rider_type == eRider::Sora ? ICON_SKY_ID : 0;
}

void RiderController::Minmap_Create(MapStage& map) const {
  // The ID depends on the type alone, so an icon from an earlier Register goes before the new one
  // comes.
  map.Marks().IconDelete(Minmap_GetIconID());
  map.Marks().IconCreate(Minmap_GetIconID(), object().worldPosition(), {}, GetIconType());
}

void RiderController::Minmap_Upd(MapStage& map) const {
  map.Marks().IconShow(Minmap_GetIconID(), object().worldPosition(), {}, GetIconType());
}
