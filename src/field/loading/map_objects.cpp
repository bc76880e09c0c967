/*
 * Places a map's objects from three sources: the map record, the data tables and the save. Warps,
 * chests, encounter areas and triggers share one pattern: list what is wanted, collect the old
 * objects with Reuse, clear the manager's list, then register one object per entry through Next.
 * Varnek, vehicles and overlays are destroyed and made anew, and people are kept only where their
 * look fits. The steps rely on the cache already naming the new map and on the figures having been
 * loaded.
 */
#include "characters/character_manager.h"
#include "characters/encount_controller.h"
#include "characters/event_controller.h"
#include "characters/i_img_eff_controller.h"
#include "characters/rider_controller.h"
#include "characters/treasure_controller.h"
#include "characters/varnek_controller.h"
#include "characters/warp_contlloer.h"
#include "core/scene_names.h"
#include "core/story_flags.h"
#include "data/asset_loader.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/map_rules.h"
#include "data/table_enums.h"
#include "field/loading/map_load.h"
#include "field/map_scene.h"
#include "field/riding/map_riding.h"
#include "field/riding/parking.h"
#include "field/riding/ride_hud.h"
#include "frame/effects/effect_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

// What a load places on the map. Objects of most kinds are kept for the next map and used again.

namespace {
using Save = SaveDataManager;

// Children of `root` with a T, in their order; what there is too much of is destroyed.
template <class T>
std::vector<T*> Reuse(Object& root, size_t count) {
  // With 5 old ones and 3 wanted, the last 2 are destroyed and the first 3 returned. With fewer
  // than wanted all are returned, and Next makes the rest.
  std::vector<T*> found = root.allBelow<T>(true);
  for (; found.size() > count; found.pop_back()) found.back()->object().destroy();
  return found;
}

// The i-th object of a kind: an old one, or one made anew, which enters its list by itself.
template <class T>
T& Next(const std::vector<T*>& old, size_t i, Template* made_from, Object& root) {
  if (i < old.size()) return *old[i];
  // Without a template, an object named after the type is created. A template's copy may already
  // carry a T, so one is added only if none is found.
  Object& object = made_from ? made_from->copy(&root) : Object::create(typeName<T>(), &root);
  if (T* ready = object.get<T>()) return *ready;
  return object.add<T>();
}

template <class T>
void ReleaseAll(const char* tag) {
  // A missing root means that there is nothing to release. The objects go at once, since the
  // callers make new ones straight after.
  if (Object* root = World::tagged(tag))
    for (T* thing : root->allBelow<T>(true)) thing->object().destroyNow();
}

// Two pairs of maps are the same place at different times.
int FirstOfPair(int map_id) {
  // 96 gives 94 and 97 gives 95; other ids come back unchanged.
  return map_id == 96 || map_id == 97 ? map_id - 2 : map_id;
}

int MapID() {
  // Found by the resource name in the cache, so MakeCurrent must have run.
  return LoadDataManager::Instance()->Map_GetIDFromRes(UserCacheManager::Instance()->m_map_name);
}
}  // namespace

// --- Varnek and vehicles

void MapLoad::Load_Varnek() {
  const Save& save = *Save::Instance();
  // All are made anew at each load, after a battle too, so Next gets an empty list below and never
  // reuses one.
  ReleaseAll<VarnekController>(TagName::MapVarnekData);
  Object* root = World::tagged(TagName::MapVarnekData);
  const int map_id = FirstOfPair(MapID());
  for (int id = 0; id < LoadDataManager::Instance()->m_vnk.len(); ++id) {
    // Both sides are folded, so a varnek whose saved map is 96 also appears on 94, and the other
    // way round.
    if (FirstOfPair(save.Vnk_GetMapID(id)) != map_id) continue;
    Next<VarnekController>({}, 0, m_chr_m.GetSelfData().m_obj_vnk, *root)
        .Register(id, UserCacheManager::Instance()->VarnekXmls_Get(id),
                  m_scene.SelfData->m_emotionSprites, true, true);
  }
}

void MapLoad::Load_MapRider() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const int p = UserCacheManager::Instance()->m_map_data_p;
  // Each vehicle is moved to the place and direction in this map's row, before the riding display
  // is laid out.
  Parking::MoveSeaVehicle(data.Map_GetRiderPos_Sea(p), data.Map_GetRiderDir_Sea(p));
  Parking::MoveSkyVehicle(data.Map_GetRiderPos_Sky(p), data.Map_GetRiderDir_Sky(p));
  m_scene.Riding().Hud().Rider_Varnek_Layout();
}

void MapLoad::Load_Rider() {
  // Done before the map is checked, so that vehicles also disappear when the player leaves the
  // world map.
  ReleaseAll<RiderController>(TagName::MapRiderData);
  if (UserCacheManager::Instance()->m_map_id != ConstantName::MAP_WORLD_MAP_ID)
    return;  // they stand in the open only
  m_chr_m.Rider_Create(eRider::Umi, 0, 0, 0, false);
  m_chr_m.Rider_Create(eRider::Sora, 0, 0, 0, false);
}

// --- warps, chests, overlays, encounter areas, event triggers

void MapLoad::Load_Warp() {
  Object& root = *World::tagged(TagName::MapWarpData);
  const std::vector<MapDataWarp>& records = m_map.m_warp_datas;
  // Collected before the manager's list is cleared. The i-th record then takes the i-th old
  // object, and a new one is made once the old ones run out.
  const std::vector<WarpContlloer*> old = Reuse<WarpContlloer>(root, records.size());
  m_chr_m.Warp_Clear();
  for (size_t i = 0; i < records.size(); ++i)
    Next(old, i, m_chr_m.GetSelfData().m_obj_warp, root).Register(records[i], true);
}

void MapLoad::Load_Map_Trsr() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const Save& save = *Save::Instance();
  struct Chest {
    int id, rogue_id, varnek;
  };
  std::vector<Chest> chests;
  // While this flag is set the list stays empty, so Reuse below destroys all the old chests.
  if (!StoryFlags::Current()->CheckFlg(ConstantName::FLG_EDIT_CANCEL)) {
    if (save.Rogue_IsEnable()) {
      // The call gives the next row to create, counted from the one passed in, or -1 at the end.
      // If it gives 0, then 3, the calls are made with 0, 1 and 4.
      for (int row = 0; (row = save.Rogue_TrsrGetCreateID(row)) != -1; ++row)
        chests.push_back({-1, row, -1});
    } else {
      // Only the present map's id is folded: on map 97 the rows of map 95 are used, so both times
      // share their chests.
      const int map_id = FirstOfPair(MapID());
      for (int row = 0; row < data.m_trsr.len(); ++row) {
        if (data.Trsr_GetMapID(row) != map_id || data.Trsr_GetItemID(row) == -1) continue;
        const bool varnek = data.Trsr_GetItemType(row) == eTrsr::Varnek;
        // A varnek that the save already has an entry for gets no chest, while an ordinary chest
        // is listed whatever the save says.
        if (varnek && save.Vnk_IsEntry(data.Trsr_GetItemID(row))) continue;
        chests.push_back({data.Trsr_GetID(row), -1, varnek ? data.Trsr_GetItemID(row) : -1});
      }
    }
  }
  Object& root = *World::tagged(TagName::MapTreasureData);
  const std::vector<TreasureController*> old = Reuse<TreasureController>(root, chests.size());
  m_chr_m.Trsr_Clear();
  for (size_t i = 0; i < chests.size(); ++i) {
    // Exactly one of the two ids is set: a table chest has -1 as its rogue id, a rogue chest -1 as
    // its table id. A varnek's chest is drawn with that varnek's own animation, the others with
    // the shared one.
    const Chest& chest = chests[i];
    const bool varnek = chest.varnek != -1;
    Next(old, i, m_chr_m.GetSelfData().m_obj_trsr, root)
        .Register(chest.id, chest.rogue_id,
                  varnek ? UserCacheManager::Instance()->VarnekXmls_Get(chest.varnek)
                         : m_figures.GetXml(MapFigures::XML_TRSR),
                  m_scene.SelfData->m_emotionSprites, i < old.size(), varnek ? 0 : 1);
  }
}

void MapLoad::Load_ImgEff() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  Object& root = *m_chr_m.GetImgEffRoot();
  // Overlays are not reused, because the controller each one gets depends on the shader type of
  // its row. The old ones go even if the flag below stops new ones from being made.
  for (Object* old : root.children()) old->destroyNow();
  m_chr_m.ImgEff_Clear();
  if (StoryFlags::Current()->CheckFlg(ConstantName::FLG_EDIT_CANCEL)) return;
  // Not folded as for chests: maps 94 and 96 each have their own overlays.
  const int map_id = MapID();
  for (int k = 0; k < data.ImgEff_GetCreateLength(map_id); ++k) {
    const int row = data.ImgEff_GetCreateID(map_id, k);
    if (row == -1) continue;
    Template* made_from = m_chr_m.GetSelfData().m_obj_img_eff;
    Object& overlay = made_from ? made_from->copy(&root) : Object::create("overlay", &root);
    if (auto* ctrl = IImgEffController::AddComponent(overlay, data.ImgEff_GetShaderType(row)))
      ctrl->Register(row);
  }
}

void MapLoad::Load_Encnt() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const int map_id = UserCacheManager::Instance()->m_map_id;
  struct Area {
    int id, umi;
  };
  std::vector<Area> areas;
  // A rogue map has one checker in place of the areas in the table.
  if (Save::Instance()->Rogue_IsEnable()) {
    areas.push_back({EncountController::ROGUE_CHECKER, 0});
  } else {
    for (int k = 0; k < data.Encnt_List_GetCreateLength(map_id); ++k)
      areas.push_back({data.Encnt_List_GetCtrlID(map_id, k), 0});
  }
  // These two are added on all maps, so 3 areas in the table make 5 controllers, and a rogue map
  // has 3.
  for (int umi : {1, 2}) areas.push_back({EncountController::UMI_CHECKER, umi});

  Object& root = *World::tagged(TagName::MapEncountData);
  const std::vector<EncountController*> old = Reuse<EncountController>(root, areas.size());
  m_chr_m.Encnt_Clear();
  for (size_t i = 0; i < areas.size(); ++i)
    Next(old, i, m_chr_m.GetSelfData().m_obj_encnt, root).Register(areas[i].id, true, areas[i].umi);
}

void MapLoad::Load_MapData_EventData() {
  Object& root = *World::tagged(TagName::MapEventData);
  const std::vector<MapDataEvent>& records = m_map.m_evt_datas;
  // These triggers stand alone and get no person; those that belong to people are added in
  // Load_NPC.
  const std::vector<EventController*> old = Reuse<EventController>(root, records.size());
  m_chr_m.Evt_Clear();
  for (size_t i = 0; i < records.size(); ++i)
    Next(old, i, m_chr_m.GetSelfData().m_obj_evt, root)
        .Register(&records[i], nullptr, m_scene.SelfData->m_emotionSprites, true);
}

// --- map effects

Routine MapLoad::Load_MapEff() {
  const int map_id = UserCacheManager::Instance()->m_map_id;
  const LoadDataManager& data = *LoadDataManager::Instance();
  // Cleared first, as the last map may have set it; MapEff_Create sets it again for an effect with
  // a rectangle.
  m_chr_m.m_eff_rect_enable = false;
  const int count = data.MapEffList_GetLength(map_id);
  for (int i = 0; i < count; ++i) {
    const int row = data.MapEffList_GetArrP(map_id, i);
    // A missing row gives a missing effect id, so the one test below covers both.
    const int id = row == -1 ? -1 : data.MapEffList_GetEffID(row);
    if (id == -1) continue;
    auto effect =
        AssetLoader::LoadAsset<EffectData>(EffectManager::GetLoadPath(data.MapEff_GetEff(id)));
    while (!effect.done()) co_yield -1.0f;
    // Effects load one after another, and one that fails is left out without stopping the others.
    // All of them together count as one step, so the waits above report no progress.
    if (!effect.failed()) MapEff_Create(row, id, *effect.result());
  }
  if (count > 0) EffectManager::Instance()->Traking_ResetPosition();
}

void MapLoad::MapEff_Create(int row, int id, EffectData& effect) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  EffectManager& effects = *EffectManager::Instance();
  CharacterManager::sEffData record;
  record.m_arr_p = row;
  record.m_id = id;
  record.m_pos = data.MapEff_GePos(id);
  record.m_place = data.MapEff_GetPlace(id);
  record.m_is_traking = data.MapEff_IsTraking(id);
  // A looping effect never counts as restarting. Hence three cases: it loops, it restarts, or it
  // plays once and is hidden afterwards, which is what after_hide below says.
  record.m_is_restart = data.MapEff_IsReStart(id) && !data.MapEff_IsLoop(id);
  // The record keeps the position from the table; only this copy is shifted. With (10, 0) in the
  // table and a player at (200, 50), the effect is created at (210, 50).
  Vec2 pos = record.m_pos;
  if (record.m_place == eMapEff_Place::Player)
    pos += m_chr_m.MainPlayer_GetTransform()->worldPosition();
  if (record.m_place == eMapEff_Place::Camera) pos += m_scene.m_cam_main->view().center();

  const int handle =
      effects.Create(eCtrl::Map, effect,
                     {.parent = World::tagged(TagName::MapEffectData),
                      .position = pos,
                      .scale = data.MapEff_GetScale(id).x,
                      .action = data.MapEff_GetAct(id),
                      .loop = data.MapEff_IsLoop(id),
                      .after_hide = !data.MapEff_IsLoop(id) && !record.m_is_restart});
  record.m_ctrl_p = handle;
  // In low mode the effect is still created and recorded, but not started here.
  if (!Save::Instance()->Sys_IsLowMode()) effects.Play_Waiting(handle, eCtrl::Map);
  if (record.m_is_traking) effects.TrakingSet(handle, eCtrl::Map, data.MapEff_GetTraking(id), -1);
  Object* shown = effects.GetEffectObject(handle, eCtrl::Map);
  if (shown)
    shown->layer = data.MapEff_IsMinimap(id) ? LayerName::Default_Minimap : LayerName::Default;
  if (data.MapEff_IsLayerEntry(id)) {
    effects.EntryLayerManager(handle, eCtrl::Map, 0, 0, 0);
  } else {
    effects.SetLayer(handle, eCtrl::Map, data.MapEff_GetLayer(id), data.MapEff_GetOrder(id));
  }
  // An effect with a rectangle starts out transparent and inactive. One such effect is enough to
  // turn on the manager's flag for the map.
  if (data.MapEffList_IsRect(row)) {
    m_chr_m.m_eff_rect_enable = record.m_rect_enable = true;
    record.m_rect = data.MapEffList_GetRect(row);
    effects.SetAlpha(handle, eCtrl::Map, 0);
    if (shown) shown->setActive(false);
  }
  // Entered last, when the handle and the rectangle are filled in.
  m_chr_m.Eff_Entry(record);
}

// --- people

// The people of the last map who can play one of this one, by their place; the others go.
std::vector<NPCController*> MapLoad::NPC_KeepUsable(Object& root) {
  const std::vector<MapDataNPC>& records = m_map.m_npc_datas;
  std::vector<NPCController*> kept = root.allBelow<NPCController>(true);
  for (size_t i = 0; i < kept.size(); ++i) {
    // The person and the record are matched by index alone. The view type must agree, and the
    // record must name a look; otherwise the person is replaced.
    const bool stays = i < records.size() && !records[i].m_anim_ctrl.m_res_name.empty() &&
                       kept[i]->Anim_GetViewType() == records[i].m_anim_ctrl.m_view_type;
    if (!stays) {
      // The slot becomes null but is not removed, so the people after it keep their index.
      std::exchange(kept[i], nullptr)->object().destroyNow();
    } else if (auto* event = kept[i]->object().get<EventController>()) {
      // The trigger belongs to the last map's record. It goes at once, because Load_NPC may add a
      // new one to the same person.
      event->destroyNow();
    }
  }
  // Brings the list to one slot per record. Of 5 people for 3 records, the last 2 were destroyed
  // above and their slots are cut off; 2 people for 3 records get a null third slot.
  kept.resize(records.size());
  return kept;
}

void MapLoad::Load_NPC() {
  Object& root = *World::tagged(TagName::MapNpcData);
  const std::vector<NPCController*> kept = NPC_KeepUsable(root);
  m_chr_m.NPC_Clear();
  for (size_t i = 0; i < kept.size(); ++i) {
    const MapDataNPC& record = m_map.m_npc_datas[i];
    const std::string& look = record.m_anim_ctrl.m_res_name;
    // A null slot means that a new person of the record's view type is made.
    NPCController& person =
        kept[i] ? *kept[i] : m_chr_m.NPC_Make(record.m_anim_ctrl.m_view_type, root);
    // The look was requested as animation data or as an effect, so normally one of the two is
    // null.
    person.Register(record, m_figures.GetXml(look), m_figures.GetEffect(look), true, false, true,
                    false);
    person.ReuseSetup();
    // Added only where the record has an event; a kept person has lost the old trigger by now, so
    // there is no second one.
    if (record.m_use_event)
      person.object().add<EventController>().Register(&record.m_event_data, &person,
                                                      m_scene.SelfData->m_emotionSprites, true);
  }
}
