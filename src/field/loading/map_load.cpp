/*
 * Runs a map load as a routine, spread over frames. Run quiets the old map, requests the figures
 * and waits for them, makes the new map current in the cache, loads the tiles, places the objects,
 * and ends with music, recalculation and the autosave. The order matters: later steps read the
 * map's id and row from the cache, and placing needs figures that have arrived. A return from
 * battle skips several placing steps.
 */
#include "field/loading/map_load.h"

#include "characters/character_manager.h"
#include "characters/map_routes.h"
#include "core/story_flags.h"
#include "core/util_game.h"
#include "data/asset_names.h"
#include "data/audio/audio_manager.h"
#include "data/load_data_manager.h"
#include "data/map_rules.h"
#include "engine/assets/picture_reading.h"
#include "events/commands/script_families.h"
#include "field/loading/map_lights.h"
#include "field/loading/map_party.h"
#include "field/map_scene.h"
#include "field/movement/map_move.h"
#include "field/movement/tap_to_move.h"
#include "field/widgets/map_minimap.h"
#include "field/widgets/map_tag.h"
#include "frame/effects/post_effect_util.h"
#include "frame/effects/shader_binder_manager.h"
#include "frame/scenes/fade_manager.h"
#include "frame/scenes/loading_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "script/event_manager.h"

namespace {
constexpr float NO_PROGRESS = -1;  // within the present step

float StepDone() {
  // Without a loading screen the step simply goes uncounted.
  if (auto* loading = Util_Game::GetSingletonObjectComponent<LoadingManager>())
    loading->AddProgress();
  return NO_PROGRESS;
}
}  // namespace

// The record is reached through the member m_request, since the parameter has been moved from by
// then. So m_request must stay declared before m_map.
MapLoad::MapLoad(MapScene& scene, MapRequest request)
    : m_scene(scene),
      m_chr_m(*CharacterManager::Instance()),
      m_request(std::move(request)),
      m_map(*m_request.record) {}

Routine MapLoad::Run() {
  UserCacheManager& cache = *UserCacheManager::Instance();
  FadeManager::Instance()->FadeOut(0, {}, Color{0, 0, 0, 1});
  AudioManager::Instance()->SE_AllStop(true);
  m_scene.Move().Move_PadReset();
  m_scene.Move().Move_LeaveMap();
  m_scene.Move().Tap().Move_SetGuideSpriteDisable();
  m_scene.Widgets().UI_Ctrl_Stop();
  m_scene.Widgets().Minimap().Minimap_Generate_Before();

  m_figures.Load_RequiredResource(m_map);
  // Not awaited together with the figures: it may go on loading while the objects are placed, and
  // Run waits for it after them.
  if (cache.EncntEff_IsNeedLoad()) cache.EncntEff_Load();
  if (cache.PartySaveXmls_IsNeedLoad()) cache.PartySaveXmls_Load();
  while (m_figures.Load_WaitResource()) co_yield NO_PROGRESS;
  // Only after the wait, since the results are read without asking again whether they are done.
  m_figures.HandToCache();

  MakeCurrent();
  Load_MapData_MapData();
  // A map change reports 13 steps: this one and 12 from Load_Objects. After a battle Load_Objects
  // alone reports, 6 times.
  if (!IsComeBack()) co_yield StepDone();
  co_yield Load_Objects();
  while (cache.EncntEff_IsNeedLoad()) co_yield NO_PROGRESS;
  // The minimap draws all of the map at once, and would wait for its pictures in one frame.
  const uint64_t pictures = PictureReading::asked();
  while (!PictureReading::isRead(pictures)) co_yield NO_PROGRESS;
  Load_Finish();
}

void MapLoad::MakeCurrent() {
  UserCacheManager& cache = *UserCacheManager::Instance();
  // Comes first, because the light check below and the later steps take the map's id, row and type
  // from the cache.
  cache.SetMapData(m_request.map_name, m_map.m_esc_use, m_map.m_esc_map_name,
                   m_map.m_esc_locat_index);
  cache.m_light_enable = LoadDataManager::Instance()->Light_CheckEnable(cache.m_map_id);
  // The skipped opening's camera work is ended here. Its routine is stopped first, so that it
  // cannot go on over what is destroyed next.
  if (m_request.from == MapRequest::eFrom::OpeningSkip) {
    EventManager& evt_m = *EventManager::Instance();
    ScriptFamilies::Of(evt_m).camera.Cam_StopCoroutine();
    if (auto* effect = m_scene.m_cam_main->object().get<PostEffectUtil>()) effect->destroy();
    ScriptFamilies::Of(evt_m).camera.DestorShaderCamera();
    m_scene.Resolution_Destroy();
  }
  m_scene.LowMode_Apply();
  m_scene.Widgets().Tags().Register(cache.m_map_data_p, true, IsComeBack(), false);
  m_scene.Move().m_move_step_se_enable = eMap_Type_Ext::IsStepSeEnable(cache.m_map_type);
}

void MapLoad::Load_MapData_MapData() {
  SaveDataManager& save = *SaveDataManager::Instance();
  UserCacheManager& cache = *UserCacheManager::Instance();
  TileMap& tiles = *TileMap::current();
  AutoTileMapObject& shown = cache.GetMapData();
  // Compared before the assignments below overwrite the old tile set. The same map is not loaded
  // again, except in rogue mode, which loads its tiles each time.
  const bool same = tiles.data() == m_map.m_tile_map && shown.m_tile_set == m_map.m_tile_set;
  if (!same || save.Rogue_IsEnable()) tiles.load(*m_map.m_tile_map, *m_map.m_tile_set);
  shown.m_tile_map = m_map.m_tile_map;
  shown.m_tile_set = m_map.m_tile_set;
  tiles.clearPassable();
  if (!save.Rogue_IsEnable()) return;
  // Creation depends on the flag, while Rogue_CreateObject gets the record on each rogue load,
  // before Load_Objects reads it.
  if (cache.m_rogue_like_create) save.Rogue_Create(*m_map.m_tile_map);
  save.Rogue_CreateObject(m_map);
}

Routine MapLoad::Load_Objects() {
  m_chr_m.AllCreateRootObject(false);
  // The player comes before the map effects, some of which are placed relative to the player's
  // position.
  m_scene.Party().Load_Player(m_request);
  co_yield StepDone();
  Load_Varnek();
  co_yield StepDone();
  Load_MapRider();
  Load_Rider();
  co_yield StepDone();
  MapLights::Load_Light(IsComeBack());
  co_yield StepDone();
  // After a battle the warps, chests, overlays, encounter areas, effects and event triggers are
  // not placed again; overlays and effects are only told of the return.
  if (IsComeBack()) {
    m_chr_m.ImgEff_Comeback_Btl();
    m_chr_m.Eff_BtlComeback();
  } else {
    for (auto place : {&MapLoad::Load_Warp, &MapLoad::Load_Map_Trsr, &MapLoad::Load_ImgEff,
                       &MapLoad::Load_Encnt}) {
      (this->*place)();
      co_yield StepDone();
    }
    co_yield Load_MapEff();
    co_yield StepDone();
    Load_MapData_EventData();
    co_yield StepDone();
  }
  // People are set up on both ways, after a battle too.
  Load_NPC();
  co_yield StepDone();
  m_chr_m.NPC_SetEnable(-1, false, false);  // scripts show them
  if (SaveDataManager::Instance()->Rogue_IsEnable()) m_chr_m.NPC_SetRogueLikeActiveON();
  co_yield StepDone();
}

void MapLoad::Load_Finish() {
  UserCacheManager& cache = *UserCacheManager::Instance();
  SaveDataManager& save = *SaveDataManager::Instance();
  MapRoutes::Root_CahceCreate();  // the set-up script may send the leader somewhere
  ShaderBinderManager& shaders = *ShaderBinderManager::Instance();
  const bool overlays = LoadDataManager::Instance()->ImgEff_GetCreateLength(cache.m_map_id) > 0;
  // Materials stay if the map has overlays or light. The request below follows the clean-up, so
  // that its material is there afterwards.
  if (!overlays && !cache.m_light_enable) shaders.AllMaterialDestroy(true);
  shaders.GetMaterial(ShaderBinderID::NoiseBlur_Vertical);
  save.Qst_Upd();
  cache.AllRelease();
  Load_Music();
  m_chr_m.ResetEmoHideKeep();
  m_chr_m.Encnt_SetOneStepEnccnt();
  Load_Recalc();

  EventManager& evt_m = *EventManager::Instance();
  // Brings two older flags in line with the clear flag, before the autosave can record them.
  if (evt_m.CheckFlg(ConstantName::FLG_DARKSPIDER_CLEAR)) {
    evt_m.ms_EV_EF_OFF(ConstantName::FLG_SPIDER_APPEARANCE);
    evt_m.ms_EV_EF_ON(ConstantName::FLG_SPIDER_CLEAR);
  }
  // Last, so that the save comes after the recalculation and the flag changes. A request that
  // itself uses save data is not saved again.
  if (!m_request.UsesSaveData()) save.Auto_All(true, true);
}

// A map's music begins with its scripts; here the old one only makes way, unless it stays the same.
void MapLoad::Load_Music() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const int map_p = UserCacheManager::Instance()->m_map_data_p;
  if (SaveDataManager::Instance()->Rogue_IsEnable()) return data.Map_PlayBGM(map_p);
  AudioManager& audio = *AudioManager::Instance();
  const int bgm = data.Map_GetBGM(map_p, true);
  // The test for -1 comes first, so no file name is looked up for a map without music. Names are
  // compared, not numbers, so two numbers with one file let it play on.
  if (bgm == -1 || BgmNames::GetFileName(bgm) != audio.BGM_GetPlaingName()) audio.BGM_Stop();
}

void MapLoad::Load_Recalc() {
  SaveDataManager& save = *SaveDataManager::Instance();
  for (int order = 0; order < SaveDataManager::PARTY_LEN; ++order) {
    const int id = save.Party_GetChrIDSpecOrder(order, false);
    // An empty place in the party gives -1 and is passed over, as is a character who cannot enter
    // battle. Below, -1 likewise means that no varnek is held.
    if (id == -1 || !LoadDataManager::Instance()->Chr_IsCanEntryBattle(id)) continue;
    save.Chr_RecalcHP(id);
    if (const int varnek = save.Chr_GetVarnekID(id); varnek != -1) save.Vnk_RecalcLeftBP(varnek);
  }
}
