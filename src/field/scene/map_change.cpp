#include "characters/character_manager.h"
#include "characters/move_camera.h"
#include "core/util_game.h"
#include "data/load_data_manager.h"
#include "events/interpreter/event_manager.h"
#include "field/map_scene.h"
#include "field/objects/warp_ui_controller.h"
#include "frame/effects/effect_manager.h"
#include "frame/publisher/admob_manager.h"
#include "frame/scenes/fade_manager.h"
#include "frame/scenes/loading_manager.h"
#include "progress/save_data_manager.h"

// From one map to another.

namespace {
constexpr const char* MAP_AFTER_OPENING = "T00_A_オルナ";

LoadingManager* Loading() {
  return Util_Game::GetSingletonObjectComponent<LoadingManager>();
}
}  // namespace

void MapScene::Load_RequestMapChange(const std::string& map_name, int locat_number, bool use_fade,
                                     bool rogue_like_next, bool rider_off) {
  if (m_load_proc || Loading()->IsCanvasExist()) return;
  m_rogue_like_next = rogue_like_next;
  m_fade_complate_waiting = use_fade;
  if (use_fade) {
    FadeManager::Instance()->FadeOut(
        MAP_CHANGE_FADE_TIME,
        [self = Ref(this)] {
          if (!self) return;
          self->Load_MapChangeSetup();
          self->m_fade_complate_waiting = false;
        },
        Color{0, 0, 0, 1});
  } else {
    Load_MapChangeSetup();
  }
  m_turn_state = TURN_INIT;
  m_load_map_name_temp = map_name;
  m_load_location_temp = locat_number;
  m_load_proc = true;
  m_force_rider_off = rider_off;
  SaveDataManager& save = *SaveDataManager::Instance();
  if (const int rider = save.User_GetRiderType();
      rider_off && save.User_IsRiderEnable() && rider != eRider::Dungeon) {
    Rider_MapChangeRideOff(rider);
    save.User_SetRiderEnable(false, eRider::None);
  }
  Loading()->InitFunc(true, false);
  Loading()->SetFunc([this] { return Load_MapChangeProc(); }, LOAD_CNT_MAP_CHANGE);
  Loading()->PlayFunc(-1, -1);
}

void MapScene::Load_MapChangeSetup() {
  m_load_proc = true;
  EventManager::Instance()->Map_Effect_Destroy(false);
  EffectManager::Instance()->DataClear(eCtrl::Map);
  m_chr_m->Eff_Clear();
  LoadDataManager::Instance()->Release();
  m_turn_state = TURN_INIT;
}

Routine MapScene::Load_MapChangeProc() {
  return Load_MapData(m_load_map_name_temp, m_load_location_temp, false, false, nullptr,
                      m_force_rider_off);
}

void MapScene::Load_RequestMapChange_OP_Skip() {
  if (m_load_proc || Loading()->IsCanvasExist()) return;
  Load_MapChangeSetup();
  m_load_map_name_temp = MAP_AFTER_OPENING;
  m_load_location_temp = -1;
  Loading()->InitFunc(true, false);
  Loading()->SetFunc([this] { return Load_MapChangeProc_OP_Skip(); }, LOAD_CNT_MAP_CHANGE);
  Loading()->PlayFunc(-1, -1);
  constexpr int EV_CAM_TRAKING_ON = 1101;
  EventManager::Instance()->Camera_EvtProc(EV_CAM_TRAKING_ON, false, 3);
  m_chr_m->m_main_ctrl->AnimDirectionFixed(Chara_GraphicInterface::ePlayDir::Down);
  m_cam_main->object().get<MoveCamera>()->SetTrakingTarget(m_chr_m->MainPlayer_GetTransform());
}

Routine MapScene::Load_MapChangeProc_OP_Skip() {
  return Load_MapData_OP_Skip(m_load_map_name_temp, m_load_location_temp, false, true, nullptr,
                              true);
}

// What the player chose in the list of warps.
void MapScene::Warp_Choose(int p) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  SaveDataManager& save = *SaveDataManager::Instance();
  FadeManager::Instance()->FadeOut(0, {}, Color{0, 0, 0, 1});
  auto place = [](GridCell cell) {
    return Util_Game::ConvertGridToMapCoordinate(cell.x, cell.y, false);
  };
  auto given = [](GridCell cell, int dir) { return cell.x != -1 && cell.y != -1 && dir != -1; };
  const GridCell sea = data.Warp_GetPos_Sea(p), sky = data.Warp_GetPos_Sky(p);
  const int sea_dir = data.Warp_GetDir_Sea(p), sky_dir = data.Warp_GetDir_Sky(p);
  if (save.User_IsUmiRelease() && given(sea, sea_dir))
    save.User_SetUmiData(true, place(sea), sea_dir);
  if (save.User_IsSoraRelease() && given(sky, sky_dir))
    save.User_SetSoraData(true, place(sky), sky_dir);
  Load_RequestMapChange(data.Map_GetResNameFromID(data.Warp_GetMap(p)), data.Warp_GetLocale(p),
                        false, false, true);
  if (AdmobManager* adverts = AdmobManager::Instance()) adverts->Admob_View_Warp_Check();
  Widgets().WarpList().SetEnable(false);
}
