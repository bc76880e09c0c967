/*
 * Keeps the Varneks and vehicles that stand on the map, lets the leader search for one to ride,
 * and creates and removes them. Both kinds follow the same path: the place goes into the save data
 * where the kind has one there, an object is made below the root of its kind, and its Register
 * call gets what it needs. Searches hand each object its current index, which the methods for
 * boarding and touching take back. Varneks report through a shared flag that the event check also
 * reads, vehicles through a return value.
 */
#include "characters/character_manager.h"
#include "characters/map_stage.h"
#include "characters/registry.h"
#include "core/scene_names.h"
#include "core/util_game.h"
#include "data/constant_name.h"
#include "data/map_rules.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

// What the party can ride, as it stands on the map.

namespace {
// An object for a T below the root of its kind.
template <class T>
T& Make(Template* made_from, const char* root_tag) {
  // Without a template an empty object named after T is created instead, so a missing template
  // doesn't stop creation.
  Object* root = World::tagged(root_tag);
  Object& object = made_from ? made_from->copy(root) : Object::create(typeName<T>(), root);
  T* ready = object.get<T>();
  // A copy normally brings its T along; the empty object, or a template without T, gets one here.
  return ready ? *ready : object.add<T>();
}

bool OnSeaOrSky() {
  const MapStage* map = MapStage::Live();
  // No live map counts as being on land.
  return map && map->IsOnSeaOrSky();
}
}  // namespace

// --- Varnek

void CharacterManager::Varnek_Entry(VarnekController& varnek) {
  Registry::entry(m_varnek, varnek);
}
void CharacterManager::Varnek_Remove(VarnekController& varnek) {
  Registry::remove(m_varnek, varnek);
}
VarnekController* CharacterManager::Varnek_GetCtrl(int id) const {
  return Registry::at(m_varnek, Registry::find(m_varnek, [&](const VarnekController& varnek) {
                        return varnek.GetID() == id;
                      }));
}

// The icon goes first, while the controller can still name it, and the entry leaves the list
// before Release, so no search meets a Varnek that is being let go. The save data isn't touched.
void CharacterManager::Varnek_RemoveAtID(int id) {
  VarnekController* varnek = Varnek_GetCtrl(id);
  if (!varnek) return;
  if (MapStage* map = MapStage::Live()) varnek->Minmap_Delete(*map);
  Varnek_Remove(*varnek);
  varnek->Release();
}

bool CharacterManager::Varnek_IsCollision(Rect rect, bool skip_disable) const {
  return Registry::find(m_varnek, [&](const VarnekController& varnek) {
           return varnek.Coll_IsMove(rect, skip_disable);
         }) != -1;
}

// The flag is cleared at the start, so the early return leaves it false too. The searches get the
// manager itself and raise the flag through it; that is where the result comes from.
bool CharacterManager::Varnek_CanRide(bool blocked) {
  m_varnek_around_alive = false;
  if (m_varnek.empty() || !m_main_ctrl) return false;
  const Vec2 pos = m_main_ctrl->object().worldPosition();
  // Start and end are the same point, so this asks whether the leader is blocked while standing
  // still. A caller that already knows saves the test.
  const bool near = blocked || m_main_ctrl->Coll_IsCollision(pos, pos, 0, 0, false, true, false);
  const Rect front = GetMainPlayerFrontCheckRect(), search = GetMainPlayerSerachAroundRect();
  const bool riding = OnSeaOrSky();
  // All of them are searched, with no stop at the first hit as for chests, so each gets its turn
  // to react to the leader.
  for (size_t i = 0; i < m_varnek.size(); ++i)
    if (m_varnek[i])
      m_varnek[i]->Coll_IsSearch(front, search, *this, m_player_front_check, static_cast<int>(i),
                                 near, riding);
  return m_varnek_around_alive;
}

void CharacterManager::Varnek_Get(int p) {
  if (VarnekController* varnek = Registry::at(m_varnek, p)) varnek->GetVarnek();
}
void CharacterManager::Varnek_HideEmotion() {
  Registry::each(m_varnek, [](VarnekController& varnek) { varnek.Emo_Hide(); });
}
int CharacterManager::Varnek_CheckTouchEmotions(Vec2 world) const {
  return Registry::find(m_varnek, [&](const VarnekController& v) { return v.Emo_IsTouch(world); });
}
void CharacterManager::Varnek_StartTouchEmotion(int p) {
  VarnekController* varnek = Registry::at(m_varnek, p);
  if (varnek && m_main_ctrl) varnek->Emo_TouchFuncStart(*m_main_ctrl, false);
}
void CharacterManager::Varnek_CreateMinimapIcon(MapStage& map) {
  Registry::each(m_varnek, [&](VarnekController& varnek) { varnek.Minmap_Create(map); });
}
void CharacterManager::Varnek_UpdMinimapIcon(MapStage& map) {
  Registry::each(m_varnek, [&](VarnekController& varnek) { varnek.Minmap_Upd(map); });
}
void CharacterManager::Varnek_SetAllVisual(bool visual) {
  Registry::each(m_varnek, [&](VarnekController& varnek) { varnek.SetVisual(visual); });
}

void CharacterManager::Varnek_Create(int id, int map_id, int x, int y, bool icon_create) {
  Varnek_Create(id, map_id, Util_Game::ConvertGridToMapCoordinate(x, y, false), icon_create);
}

void CharacterManager::Varnek_Create(int id, int map_id, Vec2 pos, bool icon_create) {
  const MapStage* map = MapStage::Live();
  // Comes before the save data is written, so a call without a map changes nothing at all.
  if (!map) return;
  SaveDataManager& save = *SaveDataManager::Instance();
  save.Vnk_SetMapID(id, map_id);
  // Register below is given no place, so map and position have to be in the save data before it
  // runs.
  save.Vnk_SetPos(id, pos);
  Make<VarnekController>(SelfData->m_obj_vnk, TagName::MapVarnekData)
      .Register(id, UserCacheManager::Instance()->VarnekXmls_Get(id), map->EmotionSprites(), true,
                icon_create);
}

// --- vehicles

void CharacterManager::Rider_Entry(RiderController& rider) {
  Registry::entry(m_rider, rider);
  // Keeps the list in order of type, with emptied entries counting as 0 and equal types keeping
  // their order. An entry can therefore shift the others, and an index from before may then mean
  // another vehicle.
  std::stable_sort(m_rider.begin(), m_rider.end(),
                   [](const Ref<RiderController>& a, const Ref<RiderController>& b) {
                     return (a ? a->m_rider_type : 0) < (b ? b->m_rider_type : 0);
                   });
}
void CharacterManager::Rider_Remove(RiderController& rider) {
  Registry::remove(m_rider, rider);
}

bool CharacterManager::Rider_Collision(Rect rect, bool skip_disable) const {
  return Registry::find(m_rider, [&](const RiderController& rider) {
           return rider.Coll_IsMove(rect, skip_disable);
         }) != -1;
}

bool CharacterManager::Rider_CanRide() {
  const Rect front = GetMainPlayerFrontCheckRect(), search = GetMainPlayerSerachAroundRect();
  const bool riding = OnSeaOrSky();
  bool rode = false;
  // Whoever is boarded leaves the list.
  const std::vector<Ref<RiderController>> riders = m_rider;
  // The index is looked up in the live list for each vehicle, because boarding shifts it: once the
  // one at 0 has left, the one that was at 1 is found at 0. The |= has no short cut, so the rest
  // are still searched after a success.
  for (RiderController* rider : riders)
    if (rider)
      rode |= rider->Coll_IsSearch(
          front, search, *this, m_player_front_check,
          Registry::find(m_rider, [&](const RiderController& each) { return &each == rider; }),
          riding);
  return rode;
}

void CharacterManager::Rider_Ride(int p) {
  RiderController* rider = Registry::at(m_rider, p);
  // Nobody changes vehicles at sea or in the air.
  if (rider && !OnSeaOrSky()) rider->Ride();
}
void CharacterManager::Rider_HideEmotion() {
  Registry::each(m_rider, [](RiderController& rider) { rider.Emo_Hide(); });
}
int CharacterManager::Rider_CheckTouchEmotions(Vec2 world) const {
  return Registry::find(m_rider, [&](const RiderController& r) { return r.Emo_IsTouch(world); });
}
void CharacterManager::Rider_StartTouchEmotion(int p) {
  RiderController* rider = Registry::at(m_rider, p);
  if (rider && m_main_ctrl) rider->Emo_TouchFuncStart(*m_main_ctrl, false);
}
void CharacterManager::Rider_CreateMinimapIcon(MapStage& map) {
  Registry::each(m_rider, [&](RiderController& rider) { rider.Minmap_Create(map); });
}
void CharacterManager::Rider_UpdMinimapIcon(MapStage& map) {
  Registry::each(m_rider, [&](RiderController& rider) { rider.Minmap_Upd(map); });
}

Object* CharacterManager::Rider_GetObject(int rider) const {
  const RiderController* found =
      Registry::at(m_rider, Registry::find(m_rider, [&](const RiderController& each) {
                     return each.m_rider_type == rider;
                   }));
  return found ? &found->object() : nullptr;
}

void CharacterManager::Rider_DestroySameRider(int rider) {
  // Destroyed at once and not later, since Rider_Create puts the new one up right afterwards and a
  // search by type should find only that.
  if (Object* object = Rider_GetObject(rider)) object->destroyNow();
}

void CharacterManager::Rider_Create(int rider, int dir, int x, int y, bool new_create) {
  // A vehicle in use is refused here whatever new_create says; the version with a position lets
  // new_create through.
  if (rider == eRider::None || rider == SaveDataManager::Instance()->User_GetRiderType()) return;
  Rider_Create(rider, dir, Util_Game::ConvertGridToMapCoordinate(x, y, false), new_create);
}

void CharacterManager::Rider_Create(int rider, int dir, Vec2 pos, bool new_create) {
  const MapStage* map = MapStage::Live();
  if (rider == eRider::None || !map) return;
  // Done before the checks below, so a vehicle that isn't released, or belongs on another map,
  // doesn't stay standing from earlier.
  Rider_DestroySameRider(rider);
  SaveDataManager& save = *SaveDataManager::Instance();
  if (rider == eRider::Sora) {
    // For Sora and Umi the arguments count only with new_create: they are saved and then read
    // back. Without it, the saved place and direction replace whatever was passed. Other types use
    // the arguments directly.
    if (new_create) save.User_SetSoraData(true, pos, dir);
    if (!save.User_IsSoraRelease()) return;
    pos = save.User_GetSoraPos();
    dir = save.User_GetSoraDir();
  } else if (rider == eRider::Umi) {
    if (new_create) save.User_SetUmiData(true, pos, dir);
    if (!save.User_IsUmiRelease()) return;
    pos = save.User_GetUmiPos();
    dir = save.User_GetUmiDir();
  }
  // Vehicles stand only on the world map. The place saved above remains, so a call from elsewhere
  // still decides where a later one puts the vehicle.
  if (UserCacheManager::Instance()->m_map_id != ConstantName::MAP_WORLD_MAP_ID) return;
  // What the party is riding doesn't also stand on the ground, unless a new one is asked for.
  if (rider == save.User_GetRiderType() && !new_create) return;
  Make<RiderController>(SelfData->m_obj_rider, TagName::MapRiderData)
      .Register(rider, dir, pos, map->EmotionSprites(), true);
}
