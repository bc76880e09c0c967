/*
 * Builds a map as one long routine, which yields while it waits and reports finished steps to the
 * loading manager. Load_Build requests the resources, loads the tiles, places the figures and
 * objects, releases the resources again and only then clears m_load_proc. Work that must come last
 * is queued in m_load_last_proc. Load_AfterEventSetting arms the map's set-up and start scripts
 * during the build, and Load_AfterEventPlaying, called repeatedly, plays them and fades the
 * picture in.
 */
#include "characters/character_manager.h"
#include "core/scene_names.h"
#include "core/story_flags.h"
#include "core/util_game.h"
#include "data/asset_loader.h"
#include "data/asset_names.h"
#include "data/audio/audio_manager.h"
#include "data/load_data_manager.h"
#include "data/map_rules.h"
#include "engine/base/log.h"
#include "events/interpreter/event_manager.h"
#include "field/map_scene.h"
#include "field/widgets/map_minimap.h"
#include "field/widgets/map_tag.h"
#include "frame/effects/post_effect_light.h"
#include "frame/effects/post_effect_util.h"
#include "frame/effects/shader_binder_manager.h"
#include "frame/publisher/admob_manager.h"
#include "frame/scenes/fade_manager.h"
#include "frame/scenes/loading_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

// Building a map. A load always runs to its end: nothing destroys the scene meanwhile.

namespace {
constexpr float NO_PROGRESS = -1;  // within the present step

// Moves the loading display on by one and returns the value to yield, so a step can be reported
// and waited on in one expression. Load_Build itself reports 13 steps on a full load and 6 on the
// return from a battle.
float StepDone() {
  if (auto* loading = Util_Game::GetSingletonObjectComponent<LoadingManager>())
    loading->AddProgress();
  return NO_PROGRESS;
}
}  // namespace

Routine MapScene::Load_MapData(std::string map_name, int locat_number, bool come_back_btl,
                               bool use_save_data, Ref<MapDataObject> s_map, bool rider_off) {
  co_yield Load_Build(map_name, locat_number, come_back_btl, use_save_data, s_map, rider_off,
                      false);
  AdmobManager* adverts = AdmobManager::Instance();
  // Load_Build leaves m_load_proc false at both its exits, so true here means that another load
  // has begun and the advert is skipped.
  if (m_load_proc || !adverts) co_return;
  adverts->Admob_View_Warp_View();
  co_yield NO_PROGRESS;
  while (adverts->Check_Admob_ViewFlag()) co_yield 0.0f;
}

Routine MapScene::Load_MapData_OP_Skip(std::string map_name, int locat_number, bool come_back_btl,
                                       bool use_save_data, Ref<MapDataObject> s_map,
                                       bool rider_off) {
  // Hands back the build routine itself, so no advert follows it.
  return Load_Build(std::move(map_name), locat_number, come_back_btl, use_save_data, s_map,
                    rider_off, true);
}

// The name and the map reference are taken by value because they must last across the yields, long
// after the caller's arguments may be gone.
Routine MapScene::Load_Build(std::string map_name, int locat_number, bool come_back_btl,
                             bool use_save_data, Ref<MapDataObject> map, bool rider_off,
                             bool op_skip) {
  UserCacheManager& cache = *UserCacheManager::Instance();
  SaveDataManager& save = *SaveDataManager::Instance();
  m_load_proc = true;
  m_load_last_proc.clear();
  while (m_fade_complate_waiting) co_yield NO_PROGRESS;

  // Armed here and used up by Load_AfterEventPlaying, which makes the fade-in happen once for each
  // load.
  m_load_after_fade_out = true;
  if (!op_skip) FadeManager::Instance()->FadeOut(0, {}, Color{0, 0, 0, 1});
  AudioManager::Instance()->SE_AllStop(true);
  Move_PadReset();
  Widgets().UI_Ctrl_Stop();
  // A map passed in is used as it is; the cache is asked only when there is none.
  if (!map) map = cache.GetMapData(map_name, m_rogue_like_next, use_save_data || come_back_btl);
  if (!map || map->failed() || !map->m_tile_map) {
    Log::error("There is no way to the map {}", map_name);
    m_load_proc = false;
    // Tells whether tiles of an earlier map are still there to go back to. The scene has not been
    // rebuilt at this point.
    m_load_no_map = !TileMap::current() || !TileMap::current()->data();
    co_return;
  }
  Widgets().Minimap().Minimap_Generate_Before();
  // Only starts the requests; the loop after it yields until the xmls have arrived.
  Load_RequiredResource(*map);
  while (Load_WaitResource()) co_yield NO_PROGRESS;
  if (cache.EncntEff_IsNeedLoad()) cache.EncntEff_Load();
  cache.SetMapData(map_name, map->m_esc_use, map->m_esc_map_name, map->m_esc_locat_index);
  if (op_skip) {
    EventManager::Instance()->Cam_StopCoroutine();
    if (auto* effect = m_cam_main->object().get<PostEffectUtil>()) effect->destroy();
    EventManager::Instance()->DestorShaderCamera();
    Resolution_Destroy();
  }
  if (Resolution_CanRegister()) {
    Resolution_Register();
    if (op_skip) Resolution_Switch(true);
  } else {
    Resolution_Destroy();
  }
  Widgets().Tags().Register(cache.m_map_data_p, true, come_back_btl, false);
  // Must come before Load_Light and the release of the shader materials, which both read the flag
  // it sets.
  SetLightEnable();
  Load_AfterEventSetting(*map);

  while (!Load_MapData_MapData(*map)) co_yield NO_PROGRESS;
  if (!come_back_btl) co_yield StepDone();
  m_chr_m->AllCreateRootObject(false);
  TileMap::current()->clearPassable();
  if (save.Rogue_IsEnable()) {
    // The layout is created only on demand, but its objects are placed on every build in rogue
    // mode.
    if (cache.m_rogue_like_create) save.Rogue_Create(*map->m_tile_map);
    save.Rogue_CreateObject(*map);
  }
  if (cache.PartySaveXmls_IsNeedLoad()) {
    cache.PartySaveXmls_Load();
    co_yield NO_PROGRESS;
  }

  co_yield Load_Player(map, locat_number, come_back_btl, use_save_data, rider_off);
  co_yield StepDone();
  co_yield Load_Varnek();
  co_yield StepDone();
  Load_MapRider();
  co_yield Load_Rider();
  co_yield StepDone();
  // A set-up script may still change what the minimap shows.
  m_load_last_proc.push_back([this] {
    // With a set-up script pending, Load_AfterEventPlaying does this instead, once the script has
    // ended or failed to start.
    if (!m_load_after_event_init) Widgets().Minimap().Minimap_Setup();
  });
  Load_Light(come_back_btl);
  co_yield StepDone();
  // Warps, treasures, encounters and event data are built only on a full load; after a battle the
  // character manager just restores its effects.
  if (come_back_btl) {
    m_chr_m->ImgEff_Comeback_Btl();
    m_chr_m->Eff_BtlComeback();
  } else {
    co_yield Load_Warp(map);
    co_yield StepDone();
    co_yield Load_Map_Trsr();
    co_yield StepDone();
    co_yield Load_ImgEff();
    co_yield StepDone();
    co_yield Load_Encnt();
    co_yield StepDone();
    co_yield Load_MapEff(cache.m_map_id);
    co_yield StepDone();
    co_yield Load_MapData_EventData(map);
    co_yield StepDone();
  }
  co_yield Load_NPC(map);
  co_yield StepDone();
  m_chr_m->NPC_SetEnable(-1, false, false);  // scripts show them
  if (save.Rogue_IsEnable()) m_chr_m->NPC_SetRogueLikeActiveON();
  co_yield StepDone();

  const LoadDataManager& data = *LoadDataManager::Instance();
  if (!come_back_btl) Root_CahceCreate();
  ShaderBinderManager& shaders = *ShaderBinderManager::Instance();
  // Materials are dropped only when the map has neither image effects nor light that could use
  // them.
  if (data.ImgEff_GetCreateLength(cache.m_map_id) < 1 && !cache.m_light_enable)
    shaders.AllMaterialDestroy(true);
  save.Qst_Upd();
  cache.AllRelease();
  while (!Load_ReleaseResource(true)) co_yield NO_PROGRESS;
  m_move_step_se_enable = eMap_Type_Ext::IsStepSeEnable(cache.m_map_type);
  Load_Music();
  // The exchange empties the queue before anything runs, so an entry that queues more work doesn't
  // disturb this loop.
  for (const Done& last : std::exchange(m_load_last_proc, {})) last();
  m_chr_m->ResetEmoHideKeep();
  if (!save.User_IsRiderEnable()) Rider_SetEnable(false, false);
  shaders.GetMaterial(ShaderBinderID::NoiseBlur_Vertical);
  while (cache.EncntEff_IsNeedLoad()) co_yield NO_PROGRESS;

  m_chr_m->Encnt_SetOneStepEnccnt();
  // Nothing yields from here on, so the remaining lines run in one go after the load is marked as
  // done.
  m_load_proc = false;
  Load_Recalc();
  if (!op_skip) {
    EventManager& evt_m = *EventManager::Instance();
    if (m_menu_op_skip_cvs)
      m_menu_op_skip_cvs->setEnabled(evt_m.CheckFlg(ConstantName::FLG_OPENING));
    if (evt_m.CheckFlg(ConstantName::FLG_DARKSPIDER_CLEAR)) {
      evt_m.ms_EV_EF_OFF(ConstantName::FLG_SPIDER_APPEARANCE);
      evt_m.ms_EV_EF_ON(ConstantName::FLG_SPIDER_CLEAR);
    }
  }
  if (!use_save_data) save.Auto_All(true, true);
}

// --- what the map's figures need

void MapScene::Load_RequiredResource(const MapDataObject& map) {
  // An entry with a null pointer means requested but not yet arrived. The entries are made at once
  // and the callbacks fill them in later.
  UserCacheManager& cache = *UserCacheManager::Instance();
  m_res_objs.clear();
  m_res_xmls.clear();
  if (cache.PartyXmls_IsNeedLoad()) cache.PartyXmls_Load();
  if (cache.VarnekXmls_IsNeedLoad()) cache.VarnekXmls_Load();
  for (const MapDataNPC& npc : map.m_npc_datas) {
    const std::string& name = npc.m_anim_ctrl.m_res_name;
    if (npc.m_anim_ctrl.m_view_type == eNPC_AnimType::Xml) {
      Load_EntryXml(name);
    } else if (m_res_objs.try_emplace(name).second) {
      AssetLoader::LoadAsset<EffectData>(name).then([self = Ref(this), name](EffectData& effect) {
        // The scene may be gone or the entries cleared by the time the asset arrives; then the
        // result is dropped, not put back into the table.
        if (self && self->m_res_objs.contains(name)) self->m_res_objs[name] = &effect;
      });
    }
  }
  Load_EntryXml(XML_TRSR);
  if (cache.Rider_CheckNeedsLoad())
    for (const std::string& name : cache.Rider_GetToLoadNames()) Load_EntryXml(name);
  if (cache.EmoXml_IsNeedLoad())
    for (const std::string& name : cache.EmoXml_GetToLoadNames()) Load_EntryXml(name);
}

void MapScene::Load_EntryXml(const std::string& key) {
  // The same insertion test as for the effects; an empty key would otherwise leave an entry that
  // is waited for.
  if (key.empty() || !m_res_xmls.try_emplace(key).second) return;
  AssetLoader::LoadAsset<Qv_XmlAnim_Data>(key).then([self = Ref(this), key](Qv_XmlAnim_Data& xml) {
    if (self && self->m_res_xmls.contains(key)) self->m_res_xmls[key] = &xml;
  });
}

bool MapScene::Load_WaitResource() const {
  // Only xmls hold up the build; the entries in m_res_objs are not waited for.
  for (const auto& [name, xml] : m_res_xmls)
    if (!xml) return true;
  return false;
}

// With the check, false means that an xml is still on its way and the caller must ask again.
// Without it both tables are cleared at once, and late callbacks find no entry.
bool MapScene::Load_ReleaseResource(bool load_finish_check) {
  m_res_objs.clear();
  if (load_finish_check && Load_WaitResource()) return false;
  m_res_xmls.clear();
  return true;
}

// --- tiles, lights, music

bool MapScene::Load_MapData_MapData(MapDataObject& map) {
  TileMap* tiles = TileMap::current();
  // The caller repeats the call until a tile map exists.
  if (!tiles) return false;
  SetMapChipAnimCancel();
  AutoTileMapObject& shown = UserCacheManager::Instance()->GetMapData();
  const bool same = shown.m_tile_map == map.m_tile_map && shown.m_tile_set == map.m_tile_set;
  // The record in the cache can outlast the scene, so equal records are not enough: the current
  // TileMap must hold those tiles too. In rogue mode they are loaded even then.
  if (same && tiles->data() == map.m_tile_map && !SaveDataManager::Instance()->Rogue_IsEnable())
    return true;
  shown.m_tile_map = map.m_tile_map;
  shown.m_tile_set = map.m_tile_set;
  tiles->load(*map.m_tile_map, *map.m_tile_set);
  return true;
}

void MapScene::SetMapChipAnimCancel() {
  if (TileMap* tiles = TileMap::current())
    tiles->animated = !SaveDataManager::Instance()->Sys_IsLowMode();
}

void MapScene::SetLightEnable() {
  UserCacheManager& cache = *UserCacheManager::Instance();
  cache.m_light_enable = LoadDataManager::Instance()->Light_CheckEnable(cache.m_map_id);
}

void MapScene::Load_Light(bool come_back_btl) {
  UserCacheManager& cache = *UserCacheManager::Instance();
  if (!cache.m_light_enable) {
    // After a battle the unlit map leaves the light objects alone; on a full load they are
    // removed.
    if (!come_back_btl) Light_Destroy();
    return;
  }
  Material* material = ShaderBinderManager::Instance()->GetMaterial(ShaderBinderID::PostDarkness);
  Object& camera = m_cam_main->object();
  PostEffectUtil* effect = camera.get<PostEffectUtil>();
  // Camera effect and light are reused if present, so repeated loads don't stack up components.
  if (!effect) effect = &camera.add<PostEffectUtil>();
  effect->SetMaterial(material);

  Object& root = *Util_Game::GetSingletonObjectRoot();
  PostEffectLight* light = root.get<PostEffectLight>();
  if (!light) light = &root.add<PostEffectLight>();
  light->SetMaterial(material);
  cache.m_light_post = light;
  light->Shadow_NullDestroy();
  // Btl_ChangeScene stopped the light but left its sources, so they are only bound to their
  // targets again and set going. A full load empties the light and adds the sources of the new
  // map.
  if (come_back_btl) {
    light->Light_TrakingTargetBind();
    light->SetProcStop(false);
  } else {
    light->Light_Reset();
    LoadDataManager::Instance()->Light_Add(cache.m_map_id, *light);
    light->Light_UpdateShaderComplie();
  }
  m_chr_m->Player_ShadowRegiter(*light);
}

void MapScene::Light_Destroy() {
  MapScene* map = Live();
  if (map && map->m_cam_main)
    if (auto* effect = map->m_cam_main->object().get<PostEffectUtil>()) effect->destroy();
  if (auto* light = Util_Game::GetSingletonObjectComponent<PostEffectLight>()) {
    light->Light_Reset();
    light->Shadow_AllDestroy();
    light->destroy();
  }
  // The cache points at the light just destroyed, so the pointer has to go with it.
  UserCacheManager::Instance()->m_light_post = nullptr;
}

// A map's music begins with its scripts; here the old one only makes way, unless it stays the same.
void MapScene::Load_Music() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const int map_p = UserCacheManager::Instance()->m_map_data_p;
  // In rogue mode the music starts right here, without waiting for a script.
  if (SaveDataManager::Instance()->Rogue_IsEnable()) return data.Map_PlayBGM(map_p);
  AudioManager& audio = *AudioManager::Instance();
  const int bgm = data.Map_GetBGM(map_p, true);
  // The names of the files are compared, so a piece shared by both maps plays on without a break;
  // -1 means no music and stops it.
  if (bgm == -1 || BgmNames::GetFileName(bgm) != audio.BGM_GetPlaingName()) audio.BGM_Stop();
}

void MapScene::Load_Recalc() {
  SaveDataManager& save = *SaveDataManager::Instance();
  // Goes through twelve places in the party order; an empty one gives -1 and is skipped, as is a
  // character who can't enter battle.
  for (int order = 0; order < 12; ++order) {
    const int id = save.Party_GetChrIDSpecOrder(order, false);
    if (id == -1 || !LoadDataManager::Instance()->Chr_IsCanEntryBattle(id)) continue;
    save.Chr_RecalcHP(id);
    if (const int varnek = save.Chr_GetVarnekID(id); varnek != -1) save.Vnk_RecalcLeftBP(varnek);
  }
}

// --- the map's own scripts

void MapScene::Load_AfterEventSetting(const MapDataObject& map) {
  // Clears what an earlier map may have left, so that its script isn't taken for one of this map.
  m_load_after_event_init_playing = false;
  m_load_after_event_init = map.m_init_evt_use;
  m_load_after_event_init_name = map.m_init_evt;
  m_load_after_event_start = map.m_start_evt_use;
  m_load_after_event_start_name = map.m_start_evt;
}

// Returns true while the set-up script runs. The call in which it ends goes on to set up the
// minimap, fade in and start the start script; without a set-up script the first call does so.
// Later calls return false at once until another load arms the flags.
bool MapScene::Load_AfterEventPlaying(EventManager& evt_m) {
  // A negative result from SetEventer counts as not started.
  auto start = [&](const MapData_Event_Res& script) {
    return evt_m.SetEventer(script.m_res_name, script.m_file_name) >= 0;
  };
  // Reading and clearing in one step makes sure the script is started once, however often this is
  // called.
  if (std::exchange(m_load_after_event_init, false)) {
    m_load_after_event_init_playing = start(m_load_after_event_init_name);
    // The queued call in Load_Build left the minimap alone because a script was pending, so a
    // script that won't start must not leave it undone.
    if (!m_load_after_event_init_playing) Widgets().Minimap().Minimap_Setup();
  }
  if (m_load_after_event_init_playing) {
    evt_m.PlayEventAll();
    // Asked only after PlayEventAll, so a script that ends within this call doesn't cost another
    // one.
    if (evt_m.IsPlaying()) return true;
    m_load_after_event_init_playing = false;
    if (m_chr_m->m_main_ctrl) m_chr_m->m_main_ctrl->CheckStartContain();
    Widgets().Minimap().Minimap_Setup();
  }
  if (!std::exchange(m_load_after_fade_out, false)) return false;
  FadeManager::Instance()->FadeIn(SelfData->InitEventFadeOutTime);
  if (std::exchange(m_load_after_event_start, false)) start(m_load_after_event_start_name);
  Widgets().Tags().Proc();
  return false;
}
