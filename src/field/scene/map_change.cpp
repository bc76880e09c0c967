/*
 * Carries a request for another map from its acceptance to the advert after arrival.
 * Load_RequestMapChange takes one request at a time and hands Load_MapData to the loading manager;
 * that routine waits for the fade, fetches the record, clears the old map's resources and lets
 * MapLoad build the new one. m_load_proc marks the time in between. A record that can't be had
 * ends in Load_GiveUp before anything is cleared.
 */
#include "characters/character_manager.h"
#include "characters/move_camera.h"
#include "core/util_game.h"
#include "data/load_data_manager.h"
#include "engine/base/log.h"
#include "events/commands/script_families.h"
#include "field/loading/map_load.h"
#include "field/map_scene.h"
#include "field/objects/warp_ui_controller.h"
#include "field/riding/parking.h"
#include "frame/effects/effect_manager.h"
#include "frame/publisher/admob_manager.h"
#include "frame/scenes/fade_manager.h"
#include "frame/scenes/loading_manager.h"
#include "progress/user_cache_manager.h"
#include "script/event_manager.h"

// From one map to another.

namespace {
using eFrom = MapRequest::eFrom;
constexpr const char* MAP_AFTER_OPENING = "T00_A_オルナ";
constexpr float MAP_CHANGE_FADE_TIME = 0.5f;
constexpr Color BLACK{0, 0, 0, 1};

// Gives the request its record; false when there is none to be had.
bool FetchRecord(MapRequest& request) {
  // The record goes into the request, where the later steps read it. A record that failed to load
  // returns without a second message; a missing one, or one lacking tiles or tile set, is logged
  // here.
  request.record =
      UserCacheManager::Instance()->GetMapData(request.map_name, request.rogue_like_next);
  const MapDataObject* map = request.record;
  if (map && map->failed()) return false;  // the assets have said so
  if (map && map->m_tile_map && map->m_tile_set) return true;
  Log::error("There is no way to the map {}", request.map_name);
  return false;
}

Routine ShowAdvert() {
  AdmobManager* adverts = AdmobManager::Instance();
  if (!adverts) co_return;
  adverts->Admob_View_Warp_View();
  co_yield -1.0f;
  while (adverts->Check_Admob_ViewFlag()) co_yield 0.0f;
}
}  // namespace

void MapScene::Load_RequestMapChange(MapRequest request) {
  auto& loading = *Util_Game::GetSingletonObjectComponent<LoadingManager>();
  // A request made during a load is dropped, not queued.
  if (m_load_proc || loading.IsCanvasExist()) return;
  // Set now and not only in the routine, so a second request is refused even before the routine
  // first runs.
  m_load_proc = true;
  m_turn_state = TURN_INIT;
  if (request.use_fade) FadeManager::Instance()->FadeOut(MAP_CHANGE_FADE_TIME, {}, BLACK);
  // The request is captured by copy, since the routine goes on after this call has returned.
  loading.Run([this, request] { return Load_MapData(request); }, MapLoad::LOAD_CNT_MAP_CHANGE);
}

Routine MapScene::Load_MapData(MapRequest request) {
  m_load_proc = true;
  m_turn_state = TURN_INIT;
  while (request.use_fade && FadeManager::Instance()->IsFading()) co_yield -1.0f;
  // Must come before Load_MapChangeSetup, which releases what the present map still uses.
  if (!FetchRecord(request)) {
    Load_GiveUp(request);
    co_return;
  }
  m_load_failed_map.reset();
  if (request.from != eFrom::Battle) Load_MapChangeSetup();
  // Lives in the routine's own frame, so it stays valid while load.Run() is waited for.
  MapLoad load(*this, request);
  co_yield load.Run();
  m_arrival.Load_AfterEventSetting(*request.record);
  // Cleared before the advert, so the map no longer counts as loading while the advert is up.
  m_load_proc = false;
  if (request.from != eFrom::OpeningSkip) co_yield ShowAdvert();
}

// Nothing has been torn down: the party stays where it is, if it is anywhere.
void MapScene::Load_GiveUp(const MapRequest& request) {
  m_load_proc = false;
  m_load_failed_map = request.map_name;
  // Only a plain map change with a main character present leaves a map to go back to. A failed
  // return from a battle gives true, and the screen then isn't faded in.
  m_load_no_map = request.from != eFrom::MapChange || !m_chr_m->m_main_ctrl;
  ScriptFamilies::Of(*EventManager::Instance()).map.Map_ResetWarpFixed();
  if (!m_load_no_map) FadeManager::Instance()->FadeIn(SelfData->InitEventFadeOutTime);
}

void MapScene::Load_MapChangeSetup() {
  ScriptFamilies::Of(*EventManager::Instance()).effects.Map_Effect_Destroy(false);
  EffectManager::Instance()->DataClear(eCtrl::Map);
  m_chr_m->Eff_Clear();
  LoadDataManager::Instance()->Release();
}

void MapScene::Load_RequestMapChange_OP_Skip() {
  Load_RequestMapChange({.map_name = MAP_AFTER_OPENING, .from = eFrom::OpeningSkip});
  CameraCommands::Camera_SetTraking(true);
  m_cam_main->object().get<MoveCamera>()->SetTrakingTarget(m_chr_m->MainPlayer_GetTransform());
}

// What the player chose in the list of warps.
void MapScene::Warp_Choose(int p) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  FadeManager::Instance()->FadeOut(0, {}, BLACK);
  // The vehicles are moved before the load is requested, to the places that belong to the chosen
  // warp p.
  Parking::MoveSeaVehicle(data.Warp_GetPos_Sea(p), data.Warp_GetDir_Sea(p));
  Parking::MoveSkyVehicle(data.Warp_GetPos_Sky(p), data.Warp_GetDir_Sky(p));
  Load_RequestMapChange({.map_name = data.Map_GetResNameFromID(data.Warp_GetMap(p)),
                         .locat_number = data.Warp_GetLocale(p)});
  if (AdmobManager* adverts = AdmobManager::Instance()) adverts->Admob_View_Warp_Check();
  Widgets().WarpList().SetEnable(false);
}
