/*
 * Fills a map with what a load brings: the party, Varnek, vehicles, warps, chests, overlays,
 * encounter areas, triggers, effects and people. Several loaders first gather their records, then
 * match them by index with the objects under a tagged root, clear the character manager's list and
 * register each object with its new data. The routines yield -1 while they wait for something.
 * Final positions are put off as callbacks in m_load_last_proc. Load_Player has to choose the
 * leader's place before Load_MapEff runs, because effects placed at the player are reckoned from
 * it.
 */
#include <algorithm>

#include "characters/character_manager.h"
#include "characters/event_controller.h"
#include "characters/move_camera.h"
#include "characters/rider_controller.h"
#include "characters/rider_ui_controller.h"
#include "characters/varnek_controller.h"
#include "core/scene_names.h"
#include "core/story_flags.h"
#include "core/util_game.h"
#include "data/asset_loader.h"
#include "data/load_data_manager.h"
#include "data/map_rules.h"
#include "data/table_enums.h"
#include "events/interpreter/event_manager.h"
#include "field/map_scene.h"
#include "field/objects/encount_controller.h"
#include "field/objects/i_img_eff_controller.h"
#include "field/objects/treasure_controller.h"
#include "field/objects/warp_contlloer.h"
#include "frame/effects/effect_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

// What a load places on the map. Objects of most kinds are kept for the next map and used again.

namespace {
using Save = SaveDataManager;
// These are the party orders 1 to 11; order 0 is the leader.
constexpr int FOLLOWERS = 11;

// Children of `root` with a T, in their order; what there is too much of is destroyed.
template <class T>
std::vector<T*> Reuse(Object& root, size_t count) {
  std::vector<T*> found = root.allBelow<T>(true);
  // Cuts from the end, so the indices that stay still match the records: with 5 found and 3
  // wanted, the fifth and the fourth go. With too few nothing is destroyed, and Next makes the
  // rest.
  for (; found.size() > count; found.pop_back()) found.back()->object().destroy();
  return found;
}

// The i-th object of a kind: an old one, or one made anew, which enters its list by itself.
template <class T>
T& Next(const std::vector<T*>& old, size_t i, Template* made_from, Object& root) {
  if (i < old.size()) return *old[i];
  // Without a template a bare object is made, named after the type.
  Object& object = made_from ? made_from->copy(&root) : Object::create(typeName<T>(), &root);
  // A template may carry the component already; a second one must not be added.
  if (T* ready = object.get<T>()) return *ready;
  return object.add<T>();
}

template <class T>
void ReleaseAll(const char* tag) {
  if (Object* root = World::tagged(tag))
    for (T* thing : root->allBelow<T>(true)) thing->Release();
}

// Two pairs of maps are the same place at different times.
int FirstOfPair(int map_id) {
  // 96 becomes 94 and 97 becomes 95, while other ids stay as they are. Varnek and chests are
  // looked up this way, so both maps of a pair show the same ones.
  return map_id == 96 || map_id == 97 ? map_id - 2 : map_id;
}

int MapID() {
  // Goes by the name in the cache, so m_map_name must already be that of the map being loaded.
  return LoadDataManager::Instance()->Map_GetIDFromRes(UserCacheManager::Instance()->m_map_name);
}
}  // namespace

// --- the party

void MapScene::Player_Create() {
  UserCacheManager& cache = *UserCacheManager::Instance();
  const Save& save = *Save::Instance();
  m_main_player = m_main_player_prefab ? &m_main_player_prefab->copy() : &Object::create("leader");
  auto* ctrl = m_main_player->get<MainPlayerController>();
  if (!ctrl) ctrl = &m_main_player->add<MainPlayerController>();
  m_chr_m->m_main_ctrl = ctrl;
  ctrl->RequestAllCache();
  // Order 0 is the leader. One who rides a Varnek is drawn from the Varnek's xml instead of their
  // own, and Load_Player has waited for both kinds before it calls this.
  const int id = save.Party_GetChrIDSpecOrder(0, false);
  ctrl->Anim_SetXml(save.Chr_IsRideVarnek(id) ? cache.VarnekXmls_Get(save.Chr_GetVarnekID(id))
                                              : cache.PartyXmls_Get(id));
}

void MapScene::SubPlayers_Create() {
  Object* root = World::tagged(TagName::MapSubPlayer);
  // Without a root or a prefab the list stays empty, so the next Load_Player tries again.
  if (!root || !m_sub_player_prefab) return;
  UserCacheManager& cache = *UserCacheManager::Instance();
  const Save& save = *Save::Instance();
  // Eleven are made whatever the size of the party, so later loads can use them again as it grows.
  for (int k = 0; k < FOLLOWERS; ++k) {
    Object& follower = m_sub_player_prefab->copy(root);
    m_sub_players.push_back(&follower);
    auto* ctrl = follower.get<SubPlayerController>();
    ctrl->RequestAllCache();
    const int order = k + 1;
    // An order without an xml borrows the one at order 0, so the follower isn't left without any.
    // The party is not asked for a character there.
    if (cache.PartyXml_IsGetXmlNull_AtOrder(order)) {
      ctrl->Anim_SetXml(cache.PartyXmls_Get_AtOrder(0));
      continue;
    }
    const int id = save.Party_GetChrIDSpecOrder(order, false);
    ctrl->Anim_SetXml(save.Chr_IsRideVarnek(id)
                          ? cache.VarnekXmls_Get(save.Chr_GetVarnekID(id))
                          : cache.PartyXmls_Get_AtOrder(save.Party_GetChrPosFromID(id)));
  }
}

// Brings the party onto the new map: makes the characters that are lacking, resets those kept from
// the last map, chooses their place, then sets up scale, camera and ride. come_back_btl and
// use_save_data choose a stored place and also keep the rider the player picked from being mounted
// by itself.
Routine MapScene::Load_Player(Ref<MapDataObject> map, int locat_number, bool come_back_btl,
                              bool use_save_data, bool rider_off) {
  UserCacheManager& cache = *UserCacheManager::Instance();
  Save& save = *Save::Instance();
  EventManager& evt_m = *EventManager::Instance();
  while (cache.PartyXmls_IsNeedLoad()) co_yield -1.0f;
  while (cache.VarnekXmls_IsNeedLoad()) co_yield -1.0f;

  const int type = cache.m_map_type;
  // The Dungeon rider is kept on Dungeon and World maps alone. Elsewhere the ride ends before the
  // characters are set up.
  if (save.User_GetRiderType() == eRider::Dungeon && type != eMap_Type::Dungeon &&
      type != eMap_Type::World) {
    Rider_MapChangeRideOff(eRider::Dungeon);
    save.User_SetRiderEnable(false, eRider::None);
  }
  // Read before anything is made, because the linking and the camera's target further down depend
  // on what was lacking here.
  const bool new_leader = !m_main_player, new_followers = m_sub_players.empty();
  if (new_leader) Player_Create();
  MainPlayerController& leader = *m_main_player->get<MainPlayerController>();
  leader.m_skip_enable = leader.m_coll_rect_skip = false;
  leader.Move_Stop();
  leader.Move_ResetTotaDistance();
  // The limits depend on the type of map, so a leader kept from the last map needs them set again
  // too.
  if (auto* speed = m_main_player->get<CharacterMoveCustom>()) {
    speed->SpeedMax = eMap_Type_Ext::GetPlayerMoveSpdMax(type);
    speed->SpeedMin = eMap_Type_Ext::GetPlayerMoveSpdMin(type);
  }
  if (new_followers) SubPlayers_Create();
  for (int k = 0; k < std::ssize(m_sub_players); ++k) {
    auto& ctrl = *m_sub_players[static_cast<size_t>(k)]->get<SubPlayerController>();
    ctrl.m_party_number = k + 1;
    // Falls along the line: the first follower gets 3, the fourth 0 and the eleventh -7.
    ctrl.m_layer_priority = 3 - k;
    ctrl.m_skip_enable = false;
    ctrl.m_coll_rect_skip = true;
    ctrl.Move_Stop();
  }
  co_yield -1.0f;

  Vec2 pos;
  // Stays Down for a fixed warp position, a rogue start or a map without locations, since
  // Player_ChoosePlace sets no direction for these.
  int dir = Chara_GraphicInterface::ePlayDir::Down;
  Player_ChoosePlace(*map, locat_number, come_back_btl, use_save_data, pos, dir);
  // MapEff_Create reads this, because the leader is moved only when the callback below runs.
  m_load_main_player_pos_temp = pos;
  // Place and direction are captured by value, as the callback may run when this routine's locals
  // are gone.
  m_load_last_proc.push_back([this, pos, dir] { Player_Place(pos, dir); });
  // A new leader or new followers aren't part of the old chain, so it is linked again from the
  // front.
  if (new_leader || new_followers) Player_LinkFollowers();

  const float scale = eMap_Type_Ext::GetPlayerScale(type);
  const int rider = save.User_GetRiderType();
  // Followers show on foot or on a Varnek, and only where the type of map allows it. On another
  // ride they are switched off but kept.
  const bool followers =
      eMap_Type_Ext::IsSubPlayerShow(type) && (rider == eRider::None || rider == eRider::Varnek);
  if (leader.m_anim_ctrl) leader.m_anim_ctrl->SetScale(scale);
  for (const Ref<Object>& follower : m_sub_players) {
    follower->setActive(followers);
    if (auto* anim = follower->get<Chara_GraphicInterface>()) anim->SetScale(scale);
  }
  m_chr_m->Player_AllAnimSetting(true, eMap_Type_Ext::IsSubPlayerShow(type), false);

  // The main camera or its MoveCamera may not be there yet, so the loop looks again after each
  // yield.
  MoveCamera* camera = nullptr;
  while (!(camera = m_cam_main ? m_cam_main->object().get<MoveCamera>() : nullptr)) co_yield -1.0f;
  // A kept leader is still the target from an earlier load.
  if (new_leader) camera->SetTrakingTarget(m_main_player);
  camera->SetZoom(eMap_Type_Ext::GetCameraZoom(type));
  camera->SetTrakingPosition();

  // The riders are registered from m_res_xmls, so the resources still on their way are waited for,
  // but only if the cache needs them.
  if (cache.Rider_CheckNeedsLoad()) {
    while (Load_WaitResource()) co_yield -1.0f;
    cache.Rider_Register(m_res_xmls);
  }
  const int fixed = evt_m.Map_GetRiderFixed();
  if (fixed == eRider::Sora || fixed == eRider::Umi) save.User_SetRiderEnable(true, fixed);
  // Passed over only on a plain map change with rider_off set and no rider fixed by an event;
  // m_rider_type then keeps its value.
  if (fixed != eRider::None || use_save_data || come_back_btl || !rider_off) {
    if (save.User_IsRiderEnable()) {
      StartupWhenActivateInProcess(save.User_GetRiderType(), leader.m_anim_ctrl, rider_off);
    } else {
      m_rider_type = eRider::None;
    }
  }
  // Player_ChoosePlace has read the fixed place by now. Left standing, it would decide the place
  // on the next load too.
  evt_m.Map_ResetWarpFixed();
  constexpr int KINDS[] = {eRider::Dungeon, eRider::Riku, eRider::Sora};  // as the player chooses
  const int chosen = save.User_GetRiderSetup();
  // The player's choice is an index into KINDS, so 1 gives Riku; -1 means no choice and has to be
  // ruled out before the array is read. The ride starts by itself only on a plain map change with
  // no rider on yet.
  if (!come_back_btl && !use_save_data && chosen != -1 && !save.User_IsRiderEnable() &&
      RiderUIController::IsCanUse(KINDS[chosen])) {
    save.User_SetRiderEnable(true, KINDS[chosen]);
    StartupWhenActivateInProcess(KINDS[chosen], leader.m_anim_ctrl, true);
  }
  if (cache.EmoXml_IsNeedLoad()) cache.EmoXml_Register(m_res_xmls);
  // Read again, since the steps above may have switched a rider on.
  if (const int now = save.User_GetRiderType(); now != eRider::Umi && now != eRider::Sora)
    Rdr_Varnek_SetInteractable(true);
}

void MapScene::Player_LinkFollowers() {
  BaseCharacterController* ahead = m_main_player->get<MainPlayerController>();
  for (const Ref<Object>& follower : m_sub_players) {
    auto* ctrl = follower->get<SubPlayerController>();
    // Each one points to the one behind: the leader to the first follower, the first to the
    // second. The target of the last isn't touched here.
    ahead->Follow_GetCtrl().m_follow_target = ctrl;
    ahead = ctrl;
  }
}

void MapScene::Player_ChoosePlace(const MapDataObject& map, int locat_number, bool come_back_btl,
                                  bool use_save_data, Vec2& pos, int& dir) {
  const EventManager& evt_m = *EventManager::Instance();
  const UserCacheManager& cache = *UserCacheManager::Instance();
  const Save& save = *Save::Instance();
  // The first source that applies wins: an event's fixed place, the saved game, the way back from
  // a battle, the rogue start, then the map's own locations. If none applies, pos and dir keep
  // what the caller put in.
  if (evt_m.Map_IsWarpPosFixed()) {
    pos = evt_m.Map_GetWarpPosFixed();
  } else if (use_save_data) {
    pos = save.User_GetPlayerPos();
    dir = save.User_GetPlayerDir();
  } else if (come_back_btl) {
    pos = cache.m_playerPrevPosition;
    dir = cache.m_playerPrevDirection;
  } else if (save.Rogue_IsEnable()) {
    pos = save.Rogue_GetStartPos();
  } else if (!map.m_locat_datas.empty()) {
    auto place = std::find_if(map.m_locat_datas.begin(), map.m_locat_datas.end(),
                              [&](const MapDataLocation& l) {
                                return locat_number != -1 && l.m_self_number == locat_number;
                              });
    // -1, or a number that no location bears, leads to the first location in the list.
    if (place == map.m_locat_datas.end()) place = map.m_locat_datas.begin();
    // Locations are given in grid cells and have to be converted; the positions in the branches
    // above are used as they are.
    pos = Util_Game::ConvertGridToMapCoordinate(place->m_pos_x, place->m_pos_y, false);
    dir = place->m_direction;
  }
}

void MapScene::Player_Place(Vec2 pos, int dir) {
  auto place = [&](BaseCharacterController& ctrl) {
    ctrl.Move_SetPosition(pos);
    ctrl.AnimDirectionFixed(dir);
    ctrl.Move_Stop();
    ctrl.CheckStartContain();
  };
  place(*m_chr_m->m_main_ctrl);
  for (const Ref<Object>& follower : m_sub_players) place(*follower->get<SubPlayerController>());
  // Starts only when the whole party stands on the new spot, so that following doesn't begin from
  // places on the last map.
  m_chr_m->m_main_ctrl->Follow_Initialize();
  for (const Ref<Object>& follower : m_sub_players)
    follower->get<SubPlayerController>()->Follow_Initialize();
}

// --- Varnek and vehicles

Routine MapScene::Load_Varnek() {
  const Save& save = *Save::Instance();
  ReleaseAll<VarnekController>(TagName::MapVarnekData);
  Object* root = World::tagged(TagName::MapVarnekData);
  const int map_id = FirstOfPair(MapID());
  for (int id = 0; id < LoadDataManager::Instance()->m_vnk.len(); ++id) {
    // Both sides are reduced, so a Varnek whose saved map is 96 also shows on 94, and the other
    // way round.
    if (FirstOfPair(save.Vnk_GetMapID(id)) != map_id) continue;
    // The empty list makes Next create an object for each Varnek; the old ones have been released
    // above.
    Next<VarnekController>({}, 0, m_chr_m->GetSelfData().m_obj_vnk, *root)
        .Register(id, UserCacheManager::Instance()->VarnekXmls_Get(id), SelfData->m_emotionSprites,
                  true, true);
  }
  co_yield -1.0f;
}

void MapScene::Load_MapRider() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  Save& save = *Save::Instance();
  const int p = UserCacheManager::Instance()->m_map_data_p;
  auto place = [](GridCell cell) {
    return Util_Game::ConvertGridToMapCoordinate(cell.x, cell.y, false);
  };
  // A -1 in any of the three values means the map gives no place, and the vehicle's saved one is
  // left alone.
  auto given = [](GridCell cell, int dir) { return cell.x != -1 && cell.y != -1 && dir != -1; };
  const GridCell sea = data.Map_GetRiderPos_Sea(p), sky = data.Map_GetRiderPos_Sky(p);
  const int sea_dir = data.Map_GetRiderDir_Sea(p), sky_dir = data.Map_GetRiderDir_Sky(p);
  if (save.User_IsUmiRelease() && given(sea, sea_dir))
    save.User_SetUmiData(true, place(sea), sea_dir);
  if (save.User_IsSoraRelease() && given(sky, sky_dir))
    save.User_SetSoraData(true, place(sky), sky_dir);
  Rider_Varnek_Layout(0);
}

Routine MapScene::Load_Rider() {
  // Comes before the test, so vehicles from the last map are released even where no new ones are
  // made.
  ReleaseAll<RiderController>(TagName::MapRiderData);
  if (UserCacheManager::Instance()->m_map_id != 0) co_return;  // they stand in the open only
  m_chr_m->Rider_Create(eRider::Umi, 0, 0, 0, false);
  m_chr_m->Rider_Create(eRider::Sora, 0, 0, 0, false);
  co_yield -1.0f;
}

// --- warps, chests, overlays, encounter areas, event triggers

Routine MapScene::Load_Warp(Ref<MapDataObject> map) {
  Object& root = *World::tagged(TagName::MapWarpData);
  const std::vector<MapDataWarp>& records = map->m_warp_datas;
  const std::vector<WarpContlloer*> old = Reuse<WarpContlloer>(root, records.size());
  // Has to come before the loop: kept warps are registered again there, and entries from the last
  // map must not stay beside them.
  m_chr_m->Warp_Clear();
  for (size_t i = 0; i < records.size(); ++i)
    Next(old, i, m_chr_m->GetSelfData().m_obj_warp, root).Register(records[i], true);
  co_return;
}

Routine MapScene::Load_Map_Trsr() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const Save& save = *Save::Instance();
  // -1 marks what doesn't apply: a rogue chest has only rogue_id, one from the table has id, and
  // varnek is set only if it holds one.
  struct Chest {
    int id, rogue_id, varnek;
  };
  std::vector<Chest> chests;
  // With the flag set the list stays empty, and Reuse then destroys the chests left from the last
  // map.
  if (!EventManager::Instance()->CheckFlg(ConstantName::FLG_EDIT_CANCEL)) {
    if (save.Rogue_IsEnable()) {
      // row is both where the search starts and what it finds, and ++row steps past the hit. Hits
      // at 2 and 5 mean calls with 0, 3 and 6, the last of which gives -1.
      for (int row = 0; (row = save.Rogue_TrsrGetCreateID(row)) != -1; ++row)
        chests.push_back({-1, row, -1});
    } else {
      const int map_id = FirstOfPair(MapID());
      for (int row = 0; row < data.m_trsr.len(); ++row) {
        if (data.Trsr_GetMapID(row) != map_id || data.Trsr_GetItemID(row) == -1) continue;
        const bool varnek = data.Trsr_GetItemType(row) == eTrsr::Varnek;
        // A Varnek that is already entered in the save doesn't get its chest again.
        if (varnek && save.Vnk_IsEntry(data.Trsr_GetItemID(row))) continue;
        chests.push_back({data.Trsr_GetID(row), -1, varnek ? data.Trsr_GetItemID(row) : -1});
      }
    }
  }
  Object& root = *World::tagged(TagName::MapTreasureData);
  const std::vector<TreasureController*> old = Reuse<TreasureController>(root, chests.size());
  m_chr_m->Trsr_Clear();
  for (size_t i = 0; i < chests.size(); ++i) {
    const Chest& chest = chests[i];
    const bool varnek = chest.varnek != -1;
    // A chest that holds a Varnek is drawn from that Varnek's xml; the others share the one under
    // XML_TRSR.
    Next(old, i, m_chr_m->GetSelfData().m_obj_trsr, root)
        .Register(chest.id, chest.rogue_id,
                  varnek ? UserCacheManager::Instance()->VarnekXmls_Get(chest.varnek)
                         : m_res_xmls[XML_TRSR].get(),
                  SelfData->m_emotionSprites, true, varnek ? 0 : 1);
  }
  co_return;
}

Routine MapScene::Load_ImgEff() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  Object& root = *m_chr_m->GetImgEffRoot();
  // Overlays aren't used again: which controller one gets depends on the shader type of its row,
  // so an old one might not fit. They go at once, before new ones are put under the same root.
  for (Object* old : root.children()) old->destroyNow();
  m_chr_m->ImgEff_Clear();
  // Tested after the clearing, so the flag leaves the map without overlays instead of with the old
  // ones.
  if (EventManager::Instance()->CheckFlg(ConstantName::FLG_EDIT_CANCEL)) co_return;
  const int map_id = MapID();
  std::vector<Ref<Sprite>> sprites;  // overlays share their pictures
  for (int k = 0; k < data.ImgEff_GetCreateLength(map_id); ++k) {
    const int row = data.ImgEff_GetCreateID(map_id, k);
    if (row == -1) continue;
    Template* made_from = m_chr_m->GetSelfData().m_obj_img_eff;
    Object& overlay = made_from ? made_from->copy(&root) : Object::create("overlay", &root);
    if (auto* ctrl = IImgEffController::AddComponent(overlay, data.ImgEff_GetShaderType(row)))
      ctrl->Register(row, sprites);
  }
}

Routine MapScene::Load_Encnt() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const int map_id = UserCacheManager::Instance()->m_map_id;
  struct Area {
    int id, umi;
  };
  std::vector<Area> areas;
  if (Save::Instance()->Rogue_IsEnable()) {
    // In rogue mode one checker stands in for the map's own list of areas.
    areas.push_back({EncountController::ROGUE_CHECKER, 0});
  } else {
    for (int k = 0; k < data.Encnt_List_GetCreateLength(map_id); ++k)
      areas.push_back({data.Encnt_List_GetCtrlID(map_id, k), 0});
  }
  // Two more areas are added in either mode, so a map with 3 listed areas gets 5. The others carry
  // 0 as their umi value.
  for (int umi : {1, 2}) areas.push_back({EncountController::UMI_CHECKER, umi});

  Object& root = *World::tagged(TagName::MapEncountData);
  const std::vector<EncountController*> old = Reuse<EncountController>(root, areas.size());
  m_chr_m->Encnt_Clear();
  for (size_t i = 0; i < areas.size(); ++i)
    Next(old, i, m_chr_m->GetSelfData().m_obj_encnt, root)
        .Register(areas[i].id, true, areas[i].umi);
  co_return;
}

Routine MapScene::Load_MapData_EventData(Ref<MapDataObject> map) {
  Object& root = *World::tagged(TagName::MapEventData);
  const std::vector<MapDataEvent>& records = map->m_evt_datas;
  const std::vector<EventController*> old = Reuse<EventController>(root, records.size());
  m_chr_m->Evt_Clear();
  // These triggers belong to no person, hence the null; Load_NPC passes the person for the ones it
  // adds.
  for (size_t i = 0; i < records.size(); ++i)
    Next(old, i, m_chr_m->GetSelfData().m_obj_evt, root)
        .Register(&records[i], nullptr, SelfData->m_emotionSprites, true);
  co_return;
}

// --- map effects

Routine MapScene::Load_MapEff(int map_id) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  // Cleared for the new map; MapEff_Create sets it again as soon as one effect has a rectangle.
  m_chr_m->m_eff_rect_enable = false;
  const int count = data.MapEffList_GetLength(map_id);
  for (int i = 0; i < count; ++i) {
    const int row = data.MapEffList_GetArrP(map_id, i);
    // The row is tested before it is used for the lookup, so -1 from either step skips the entry.
    const int id = row == -1 ? -1 : data.MapEffList_GetEffID(row);
    if (id == -1) continue;
    auto effect =
        AssetLoader::LoadAsset<EffectData>(EffectManager::GetLoadPath(data.MapEff_GetEff(id)));
    while (!effect.done()) co_yield -1.0f;
    // An effect that can't be loaded is left out, and the rest of the list goes on.
    if (!effect.failed()) MapEff_Create(row, id, *effect.result());
  }
  // Pushed after the loop, so it stands behind the callbacks that set the positions of these
  // effects.
  if (count > 0)
    m_load_last_proc.push_back([] { EffectManager::Instance()->Traking_ResetPosition(); });
}

void MapScene::MapEff_Create(int row, int id, EffectData& effect) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  EffectManager& effects = *EffectManager::Instance();
  CharacterManager::sEffData record;
  record.m_arr_p = row;
  record.m_id = id;
  record.m_pos = data.MapEff_GePos(id);
  record.m_place = data.MapEff_GetPlace(id);
  record.m_is_traking = data.MapEff_IsTraking(id);
  // A restart counts only for an effect that doesn't loop.
  record.m_is_restart = data.MapEff_IsReStart(id) && !data.MapEff_IsLoop(id);
  // The record keeps the plain offset from the table, while pos becomes the place on the map: an
  // offset of (1, 2) with the player at (10, 5) gives (11, 7).
  Vec2 pos = record.m_pos;
  if (record.m_place == eMapEff_Place::Player) pos += m_load_main_player_pos_temp;
  if (record.m_place == eMapEff_Place::Camera) pos += m_cam_main->view().center();

  // after_hide is set only for an effect that neither loops nor restarts, as the other two kinds
  // are needed again.
  const int handle =
      effects.Create(eCtrl::Map, effect,
                     {.parent = World::tagged(TagName::MapEffectData),
                      .position = pos,
                      .scale = data.MapEff_GetScale(id).x,
                      .action = data.MapEff_GetAct(id),
                      .loop = data.MapEff_IsLoop(id),
                      .after_hide = !data.MapEff_IsLoop(id) && !record.m_is_restart});
  record.m_ctrl_p = handle;
  // In low mode the effect is made and recorded like the others but isn't started here.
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
  // An effect tied to a rectangle starts out unseen, with alpha 0 and its object switched off. The
  // flag on the manager tells that the map has at least one of them.
  if (data.MapEffList_IsRect(row)) {
    m_chr_m->m_eff_rect_enable = record.m_rect_enable = true;
    record.m_rect = data.MapEffList_GetRect(row);
    effects.SetAlpha(handle, eCtrl::Map, 0);
    if (shown) shown->setActive(false);
  }
  // handle and pos are copied, because the callback runs after this method has returned.
  m_load_last_proc.push_back(
      [handle, pos] { EffectManager::Instance()->SetPosition(handle, eCtrl::Map, pos, false); });
  // Comes last, as the record needs its handle and its rectangle first.
  m_chr_m->Eff_Entry(record);
}

// --- people

Routine MapScene::Load_NPC(Ref<MapDataObject> map) {
  Object& root = *World::tagged(TagName::MapNpcData);
  std::vector<MapDataNPC>& records = map->m_npc_datas;
  // One who stays has to be drawn in the same way.
  std::vector<NPCController*> old = root.allBelow<NPCController>(true);
  // Goes by index: the third old person is kept for the third record only if both have the same
  // view type. One who doesn't fit leaves a null in the slot, so the other indices still match.
  for (size_t i = 0; i < old.size(); ++i) {
    const bool stays =
        i < records.size() && old[i]->Anim_GetViewType() == records[i].m_anim_ctrl.m_view_type;
    if (!stays) {
      old[i]->object().destroy();
      old[i] = nullptr;
    } else if (auto* event = old[i]->object().get<EventController>()) {
      // Gone at once, because a new EventController may be added to the same object further down.
      event->destroyNow();
    }
  }
  m_chr_m->NPC_Clear();
  for (size_t i = 0; i < records.size(); ++i) {
    MapDataNPC& record = records[i];
    // Has to come before the name and the view type are read, since the template may supply them.
    if (record.m_use_template)
      UserCacheManager::Instance()->NPCTemplate_Get().CopyTemplateData(record,
                                                                       record.m_template_id);
    const std::string& name = record.m_anim_ctrl.m_res_name;
    // Decides which of the two resource lists the loop below waits on. People earlier in the list
    // are already in place by then.
    const bool xml = record.m_anim_ctrl.m_view_type == eNPC_AnimType::Xml;
    while (xml ? !m_res_xmls[name] : !m_res_objs[name]) co_yield -1.0f;
    NPCController* kept = i < old.size() ? old[i] : nullptr;
    const CharacterManagerObject& made_from = m_chr_m->GetSelfData();
    // A null slot or an index past the old ones ends here: the empty list makes Next create a
    // person, from the template that fits the view type.
    NPCController& person =
        kept ? *kept
             : Next<NPCController>({}, 0, xml ? made_from.m_obj_npc_xml : made_from.m_obj_npc_eff,
                                   root);
    // Just one of the two resources is passed, the one waited for above; the other is null.
    person.Register(record, xml ? m_res_xmls[name].get() : nullptr,
                    xml ? nullptr : m_res_objs[name].get(), true, false, true, false);
    person.ReuseSetup();
    // A kept person has lost the old trigger above, so there is one at most, and none if the new
    // record has no event.
    if (record.m_use_event)
      person.object().add<EventController>().Register(&record.m_event_data, &person,
                                                      SelfData->m_emotionSprites, true);
  }
  co_return;
}
