/*
 * Puts the party onto a map. Load_Player makes the figures once, then settles on each map what
 * they ride, their size and speed, and where they stand. ChooseRider and ChoosePlace decide from
 * the request, the save data, the cache and what scripts have fixed; FitTo and SetDown act on the
 * figures and the camera. The cached map type has to be the new map's before Load_Player is
 * called, since both ChooseRider and FitTo go by it.
 */
#include "field/loading/map_party.h"

#include <algorithm>

#include "characters/character_manager.h"
#include "characters/move_camera.h"
#include "characters/rider_ui_controller.h"
#include "core/util_game.h"
#include "data/map_rules.h"
#include "data/table_enums.h"
#include "events/commands/script_families.h"
#include "field/riding/map_riding.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "script/event_manager.h"

using eFrom = MapRequest::eFrom;

void MapParty::fields(Fields& f) {
  f("leader", m_main_player_prefab)("follower", m_sub_player_prefab);
  f("camera", m_camera)("riding", m_riding);
}

void MapParty::Load_Player(const MapRequest& request) {
  if (!m_main_player) Create();
  m_riding->Rider_MapChangeRideOff();
  const int rider = ChooseRider(request);
  SaveDataManager::Instance()->User_SetRiderEnable(rider != eRider::None, rider);
  FitTo(UserCacheManager::Instance()->m_map_type);
  m_riding->StartupWhenActivateInProcess(rider);
  SetDown(ChoosePlace(request));
  // Comes last, because ChoosePlace has to find the fixed position first. Once cleared, it can't
  // hold for the next arrival too.
  ScriptFamilies::Of(*EventManager::Instance()).map.Map_ResetWarpFixed();
}

void MapParty::Create() {
  constexpr int LEADER_PRIORITY = 4;  // on one spot, each is drawn before those who follow
  m_main_player = m_main_player_prefab->copy().get<MainPlayerController>();
  CharacterManager::Instance()->m_main_ctrl = m_main_player;
  m_figures = {m_main_player};
  for (int p = 1; p < SaveDataManager::PARTY_LEN; ++p) {
    auto* follower = m_sub_player_prefab->copy(&object()).get<SubPlayerController>();
    follower->SetPartyNumbher(p);
    follower->m_coll_rect_skip = true;
    // The link runs from front to back: the figure ahead names the one behind it. back() is still
    // the one ahead here, so this has to come before push_back.
    m_figures.back()->Follow_GetCtrl().m_follow_target = follower;
    m_figures.push_back(follower);
  }
  // Only who has a picture joins the drawing order, so empty places borrow one.
  Qv_XmlAnim_Data* any_look = UserCacheManager::Instance()->VarnekXmls_Get(0);
  int priority = LEADER_PRIORITY;
  for (BaseCharacterController* figure : m_figures) {
    figure->m_layer_priority = priority--;
    figure->Anim_SetXml(any_look);
  }
  m_camera->SetTrakingTarget(&m_main_player->object());
}

void MapParty::FitTo(int map_type) {
  m_main_player->Move_ResetTotaDistance();
  if (auto* speed = m_main_player->object().get<CharacterMoveCustom>()) {
    speed->SpeedMax = eMap_Type_Ext::GetPlayerMoveSpdMax(map_type);
    speed->SpeedMin = eMap_Type_Ext::GetPlayerMoveSpdMin(map_type);
  }
  for (BaseCharacterController* figure : m_figures)
    figure->GetAnimCtrl()->SetScale(eMap_Type_Ext::GetPlayerScale(map_type));
  CharacterManager::Instance()->Player_AllAnimSetting(
      true, eMap_Type_Ext::IsSubPlayerShow(map_type), true);
  m_camera->SetZoom(eMap_Type_Ext::GetCameraZoom(map_type));
}

MapParty::Place MapParty::ChoosePlace(const MapRequest& request) {
  EventManager& evt_m = *EventManager::Instance();
  const UserCacheManager& cache = *UserCacheManager::Instance();
  const SaveDataManager& save = *SaveDataManager::Instance();
  // The order of these checks is the precedence. A fixed position and a rogue start bring no
  // direction, so dir stays 0.
  if (ScriptFamilies::Of(evt_m).map.Map_IsWarpPosFixed())
    return {ScriptFamilies::Of(evt_m).map.Map_GetWarpPosFixed()};
  if (request.UsesSaveData()) return {save.User_GetPlayerPos(), save.User_GetPlayerDir()};
  if (request.from == eFrom::Battle)
    return {cache.m_playerPrevPosition, cache.m_playerPrevDirection};
  if (save.Rogue_IsEnable()) return {save.Rogue_GetStartPos()};

  const std::vector<MapDataLocation>& places = request.record->m_locat_datas;
  if (places.empty()) return {};
  auto place = std::ranges::find(places, request.locat_number, &MapDataLocation::m_self_number);
  // With places 1 and 2, a request for 7 ends at the first one, just as -1 does. Without this,
  // end() would be read below.
  if (request.locat_number == -1 || place == places.end()) place = places.begin();
  return {Util_Game::ConvertGridToMapCoordinate(place->m_pos_x, place->m_pos_y, false),
          place->m_direction};
}

void MapParty::SetDown(Place place) {
  CharacterManager& characters = *CharacterManager::Instance();
  // The leader has to stand in its place before the camera is set on it.
  m_main_player->Move_SetPosition(place.pos);
  characters.Player_PartyFollowInitialize();
  characters.Player_AnimDirectionFixed(place.dir);
  characters.Player_Stop();
  m_camera->SetTrakingPosition();
  m_camera->RequestKeepInside();
}

// What the party arrives on.
int MapParty::ChooseRider(const MapRequest& request) {
  const SaveDataManager& save = *SaveDataManager::Instance();
  const int fixed = ScriptFamilies::Of(*EventManager::Instance()).map.Map_GetRiderFixed();
  if (fixed == eRider::Sora || fixed == eRider::Umi) return fixed;

  const bool map_change = request.from == eFrom::MapChange;
  const int map_type = UserCacheManager::Instance()->m_map_type;
  const int ridden = save.User_GetRiderType();
  // The Dungeon rider goes by the map type alone, whatever rider_off says. Others are left only by
  // a map change that asks for it: Sora stays after a battle, but a map change with rider_off goes
  // on to the options.
  const bool stays = ridden == eRider::Dungeon
                         ? map_type == eMap_Type::Dungeon || map_type == eMap_Type::World
                         : ridden != eRider::None && !(map_change && request.rider_off);
  if (stays) return ridden;

  constexpr int CHOICES[] = {eRider::Dungeon, eRider::Riku, eRider::Sora};  // of the options
  const int choice = save.User_GetRiderSetup();
  // Only a map change mounts from the options. Choices 0 to 2 index the table; -1 or 3 means on
  // foot.
  if (!map_change || choice < 0 || choice >= std::ssize(CHOICES)) return eRider::None;
  return RiderUIController::IsCanUse(CHOICES[choice]) ? CHOICES[choice] : eRider::None;
}
