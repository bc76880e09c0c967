/*
 * Runs one frame of the map for the party and what surrounds it, and finds, hides and tears down
 * the root objects that map things live under. DoUpdate moves the leader, then the people, then
 * tests triggers, chests and rides, and after those warps, effects and encounters, so the tests
 * work with positions already updated in this frame. The leader's direction and dash wish come
 * from outside through SetMainPlayerMoveDirection and are used up here. Things on the map sit in
 * one list a kind, and searches through Registry answer with a place in the list or -1.
 */
#include "characters/character_manager.h"

#include "characters/a_star.h"
#include "characters/event_controller.h"
#include "characters/map_stage.h"
#include "characters/registry.h"
#include "characters/treasure_controller.h"
#include "characters/warp_contlloer.h"
#include "core/scene_names.h"
#include "core/util_game.h"
#include "core/util_screen.h"
#include "data/load_data_manager.h"
#include "data/map_rules.h"
#include "data/map_winds.h"
#include "engine/scene/fields.h"
#include "events/commands/script_families.h"
#include "frame/effects/effect_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "script/event_manager.h"

namespace {
// On a vehicle they are hidden and stay so.
bool FollowersWalk() {
  const int rider = SaveDataManager::Instance()->User_GetRiderType();
  return rider == eRider::None || rider == eRider::Varnek;
}
}  // namespace

void CharacterManagerObject::fields(Fields& f) {
  f("m_is_move_dir_eight", m_is_move_dir_eight)("m_dash_speed_rate", m_dash_speed_rate);
  f("m_def_anim_speed", m_def_anim_speed)("m_dash_anim_speed", m_dash_anim_speed);
  f("m_obj_npc_xml", m_obj_npc_xml)("m_obj_npc_eff", m_obj_npc_eff)("m_obj_evt", m_obj_evt);
  f("m_obj_trsr", m_obj_trsr)("m_obj_warp", m_obj_warp)("m_obj_encnt", m_obj_encnt);
  f("m_obj_img_eff", m_obj_img_eff)("m_obj_vnk", m_obj_vnk)("m_obj_rider", m_obj_rider);
}

void CharacterManager::onCreate() {
  if (!CheckInstance()) return;
  SelfData = Util_Game::GetSettings<CharacterManagerObject>();
  Player_Initialize();
}

void CharacterManager::Player_Initialize() {
  // Only lets go of the figures; nothing is destroyed here.
  m_main_ctrl = nullptr;
  m_sub_ctrls.clear();
  m_player_move_vector = {};
  m_player_dash_enable = m_player_can_check = m_player_moving = false;
}

MapStage* CharacterManager::GetMapScene() {
  if (!m_map) m_map = MapStage::Live();
  return m_map;
}

// --- the frame

void CharacterManager::DoUpdate(MapStage& map, bool stop_player, bool stop_npc, bool stop_encnt,
                                bool skip_wind) {
  // Read once, so boarding something in Check_Around doesn't change which encounter check this
  // same frame makes.
  const int rider = SaveDataManager::Instance()->User_GetRiderType();
  if (!stop_player) MainPlayer_MovePorc(rider, skip_wind);
  if (!stop_npc) NPC_MoveUpdate();
  bool started = false;
  // Until the map's first event is over, neither triggers nor chests and rides are tested. A
  // script that starts also rules out Check_Around and an encounter for the rest of the frame.
  if (map.CheckMapFirstEventEnd()) {
    started = Evt_MainProc();
    if (!started && rider != eRider::Umi && rider != eRider::Sora) Check_Around();
  }
  // The request holds for one frame. It is dropped after triggers and chests have had their turn,
  // and before the early return, so it can't leak into the next frame.
  m_player_front_check = false;
  if (map.Btl_IsStart()) return;  // a chest held monsters
  // While people are stopped no warp is tested. A warp still lets the effects run, but no battle
  // may begin on top of it.
  const bool warped = !stop_npc && Warp_IsCollPlayer(map);
  Eff_MainProc();
  if (!stop_encnt && !started && !warped) Encnt_CheckEncnt(map, rider);
}

// The order is a priority: chests first, then vehicles, and Varnek only if no vehicle can be
// boarded. A chest or person overlapping the leader's larger rectangle is passed on as blocking
// the Varnek.
void CharacterManager::Check_Around() {
  Trsr_IsOpen();
  if (Rider_CanRide() || !m_main_ctrl) return;
  const Rect large = m_main_ctrl->Coll_GetRect(m_main_ctrl->object().worldPosition(), true, false);
  auto overlaps = [&](const auto& thing) { return thing.IsOverlaped(large); };
  Varnek_CanRide(Registry::find(m_trsr, overlaps) != -1 || Registry::find(m_npcs, overlaps) != -1);
}

void CharacterManager::MainPlayer_MovePorc(int rider, bool skip_wind) {
  if (!m_main_ctrl) return;
  MainPlayerController& leader = *m_main_ctrl;
  // Walking to a set target turns dash on, whatever the player's input said, and must do so before
  // the direction is updated.
  if (leader.Tgt_IsEnable()) m_player_dash_enable = true;
  leader.UpdateDirectionUseDash(m_player_move_vector);
  constexpr float SKY_SPEED = 0.8f;
  leader.Move_OverwriteSpd(rider == eRider::Sora, SKY_SPEED);
  LoadDataManager& data = *LoadDataManager::Instance();
  const bool wind = !skip_wind && data.Winds().Wind_IsProc();
  leader.Move_Update(wind, wind ? data.Winds().Wind_Proc(leader.Coll_GetRect()) : Vec2{});
  // Only raised here, never lowered: one moving frame keeps it true until it is reset elsewhere,
  // as Player_Initialize does.
  m_player_moving |= leader.Move_IsEnable();
  leader.UpdateHand();
}

// All rectangles are collected before anyone walks, so each person is tested against the whole
// crowd. With 3 people there are 4 places, 0 to 2 for them and 3 for the leader. An empty entry
// keeps the block's default, which overlaps nothing.
void CharacterManager::NPC_MoveUpdate() {
  const size_t people = m_npcs.size();
  m_crowd.Reset(people + 1);
  for (size_t p = 0; p < people; ++p)
    if (m_npcs[p]) m_crowd.Set(p, m_npcs[p]->Coll_GetSolidRect());
  if (m_main_ctrl) m_crowd.Set(people, GetMainCollRect());  // followers are in nobody's way

  for (size_t p = 0; p < people; ++p) {
    NPCController* npc = m_npcs[p];
    if (!npc) continue;
    // The walker is taken out first, or he would collide with himself. Afterwards his new
    // rectangle goes back in, so those later in the list see where he went, while those before him
    // saw where he had been.
    m_crowd.Set(p, Crowd::NOWHERE);
    npc->Move_Update();
    npc->Shadow_Update();
    m_crowd.Set(p, npc->Coll_GetSolidRect());
  }
}

// --- roots

namespace {
// These index both ROOT_TAGS and m_roots, so the three must keep the same order and length. RIDER
// has to stay last: the loops that hide and destroy roots stop before it.
enum Root { WARP, TRSR, IMG_EFF, ENCNT, NPC, EVT, EFF, VARNEK, RIDER };
constexpr const char* ROOT_TAGS[] = {
    TagName::MapWarpData,    TagName::MapTreasureData, "Map/ImgEffData",
    TagName::MapEncountData, TagName::MapNpcData,      TagName::MapEventData,
    TagName::MapEffectData,  TagName::MapVarnekData,   TagName::MapRiderData};
}  // namespace

void CharacterManager::Party_SetObjectActive(bool active) {
  if (m_main_ctrl) m_main_ctrl->object().setActive(active);
  // Followers are switched through the parent of the first one; with an empty list or no parent
  // nothing happens to them.
  if (SubPlayerController* first = Registry::at(m_sub_ctrls, 0))
    if (Object* parent = first->object().parent()) parent->setActive(active);
}

void CharacterManager::AllCreateRootObject(bool player_include) {
  if (player_include) Party_SetObjectActive(true);
  // A root is taken from the kept reference, else found by its tag, else created. Setting the tag
  // again lets a new root be found the same way later.
  for (size_t i = 0; i < m_roots.size(); ++i) {
    Ref<Object>& root = m_roots[i];
    if (!root) root = World::tagged(ROOT_TAGS[i]);
    if (!root) root = &Object::create(ROOT_TAGS[i]);
    root->tag = ROOT_TAGS[i];
    root->surviveScenes();  // battles are fought in another scene
    root->setActive(true);
  }
}

void CharacterManager::RequestAllCreateSpaceDisable(bool player_include) {
  if (player_include) Party_SetObjectActive(false);
  for (size_t i = 0; i < RIDER; ++i)
    if (m_roots[i]) m_roots[i]->setActive(false);
}

// The vehicles' root and their list are left alone, so vehicles outlast the map's other things.
// Each slot is emptied before its object is destroyed and never refers to a dying one.
void CharacterManager::AllDestroyRootObject() {
  for (size_t i = 0; i < RIDER; ++i)
    if (m_roots[i]) std::exchange(m_roots[i], nullptr)->destroy();
  Warp_Clear();
  Trsr_Clear();
  ImgEff_Clear();
  Encnt_Clear();
  NPC_Clear();
  Evt_Clear();
  Eff_Clear();
  Varnek_Clear();
  ScriptFamilies::Of(*EventManager::Instance()).effects.Map_Effect_Destroy(false);
  if (auto* effects = EffectManager::Instance()) effects->DataClear(eCtrl::Map);
  if (auto* data = LoadDataManager::Instance()) data->Release();
}

Object* CharacterManager::GetImgEffRoot() const {
  return m_roots[IMG_EFF];
}

// --- stopping, hiding and showing

void CharacterManager::Player_Stop() {
  if (m_main_ctrl) {
    m_main_ctrl->Move_Stop();
    m_main_ctrl->Tgt_Stop(m_main_ctrl->object().worldPosition());
  }
  // Without this the next MainPlayer_MovePorc would walk on with the last direction given.
  m_player_move_vector = {};
  Registry::each(m_sub_ctrls, [](SubPlayerController& follower) { follower.Move_Stop(); });
}

void CharacterManager::Chr_AllStopMoving() {
  Player_Stop();
  NPC_Stop(-1);
}

void CharacterManager::Player_SetActive(bool active) {
  if (m_main_ctrl) m_main_ctrl->SetActive(active);
  SubPlayer_SetActive(active);
}

void CharacterManager::Player_SetActiveTemp() {
  if (m_main_ctrl) m_main_ctrl->SetActiveTemp();
  if (FollowersWalk())
    Registry::each(m_sub_ctrls, [](SubPlayerController& follower) { follower.SetActiveTemp(); });
}

void CharacterManager::Player_ActiveTempReverse() {
  if (m_main_ctrl) m_main_ctrl->ActiveTempReverse();
  if (FollowersWalk())
    Registry::each(m_sub_ctrls,
                   [](SubPlayerController& follower) { follower.ActiveTempReverse(); });
}

// Enabling isn't a plain switch-on: it goes through the Reverse calls, the counterpart of the Temp
// calls made when disabling. Those come before the hiding, so they still meet the figures as they
// were.
void CharacterManager::Chr_AllSetEnable(bool enable) {
  if (enable) {
    Player_ActiveTempReverse();
    NPC_EnableTempReverse();
    return;
  }
  Player_SetActiveTemp();
  Player_SetActive(false);
  NPC_SetEnableTemp();
  NPC_SetEnable(-1, false, false);
}

void CharacterManager::HideEmotion(bool hide_keep) {
  Evt_HideEmotion();
  Trsr_HideEmotion();
  Varnek_HideEmotion();
  Rider_HideEmotion();
  m_emo_hide_keep = hide_keep;
}

// --- queries

bool CharacterManager::IsColl_Chr(Rect rect, bool skip_disable) const {
  return Registry::find(m_npcs, [&](const NPCController& npc) {
           return npc.Coll_IsCollision(rect, skip_disable);
         }) != -1;
}

bool CharacterManager::IsColl_Solid(Rect rect, bool skip_disable) const {
  return IsColl_Chr(rect, skip_disable) || Trsr_IsCollision(rect, skip_disable) ||
         Varnek_IsCollision(rect, skip_disable) || Rider_Collision(rect, skip_disable);
}

Object* CharacterManager::Chr_GetObject(int type, int id) const {
  return type == eCharacterKind::Main ? MainPlayer_GetTransform() : NPC_GetTransform(id);
}

// The leader's own rectangle, moved by PLAYER_FRONT_SIZE along his facing. With its corner at (1,
// 1) and direction (1, 0), it starts at (1.216, 1) in the same size.
Rect CharacterManager::GetMainPlayerFrontCheckRect() const {
  if (!m_main_ctrl) return {};
  const Rect rect = GetMainCollRect();
  const Vec2 corner = rect.min() + m_main_ctrl->GetAnimDirection() * PLAYER_FRONT_SIZE;
  return {corner.x, corner.y, rect.w, rect.h};
}

Rect CharacterManager::GetMainPlayerSerachAroundRect() const {
  return GetMainCollRect().grown(PLAYER_FRONT_SIZE);
}

// Each person and chest is tested against its own rectangle. That surely overlaps, so the answer
// tells whether the thing blocks at all; those that don't leave their cells free.
void CharacterManager::CreateObjColls(AStar& astar) const {
  astar.ResetObjectColls();
  Registry::each(m_npcs, [&](const NPCController& npc) {
    const Rect rect = npc.Coll_GetRect();
    if (npc.Coll_IsCollision(rect, true)) astar.SetObjectColl(rect);
  });
  Registry::each(m_trsr, [&](const TreasureController& trsr) {
    const Rect rect = trsr.Coll_GetRect();
    if (trsr.Coll_IsMove(rect, true)) astar.SetObjectColl(rect);
  });
}

// A real id changes only the look here. With -1 the member's own look returns and the save is told
// that the ride is over. A member without a figure is left as he is.
void CharacterManager::RideVarnek(int pl_id, int vnk_id) {
  SaveDataManager& save = *SaveDataManager::Instance();
  const UserCacheManager& cache = *UserCacheManager::Instance();
  const int p = save.Party_GetChrPosFromID(pl_id);
  BaseCharacterController* figure = Party_GetFigure(p);
  if (!figure) return;
  figure->Anim_SetXml(vnk_id != -1 ? cache.VarnekXmls_Get(vnk_id) : cache.PartyXmls_GetOf(pl_id));
  if (vnk_id == -1) save.Chr_RideOff(pl_id);
}

bool CharacterManager::Party_CheckRideVarnek() const {
  const SaveDataManager& save = *SaveDataManager::Instance();
  for (int order = 0; order < 12; ++order) {
    // Empty places give -1, and members who can't enter a battle don't count even if they ride.
    const int id = save.Party_GetChrIDSpecOrder(order, false);
    if (id != -1 && LoadDataManager::Instance()->Chr_IsCanEntryBattle(id) &&
        save.Chr_IsRideVarnek(id))
      return true;
  }
  return false;
}

// --- outlines

void CharacterManager::DebugDrawRect(int kind, DrawList& list, Color color) const {
  auto outline = [&](const auto& figure) {
    const Rect rect = figure.Coll_GetRect();
    Util::WorldPositionToScreenDrawGUIRect(list, rect.min(), rect.max(), color);
  };
  if (kind == eCharacterKind::Main) {
    if (m_main_ctrl) outline(*m_main_ctrl);
  } else if (kind == eCharacterKind::Sub) {
    Registry::each(m_sub_ctrls, outline);
  } else {
    Registry::each(m_npcs, outline);
  }
}

void CharacterManager::Debug_Evt_DrawRect(DrawList& list, Color color) const {
  Registry::each(m_evts, [&](const EventController& evt) {
    const MapDataEvent* record = evt.Record();
    // Triggers without a record, with collision off or hidden in the tree get no outline.
    if (!record || !record->m_coll_enable || !evt.object().activeInTree()) return;
    const Rect rect = evt.GetCollRect();
    Util::WorldPositionToScreenDrawGUIRect(list, rect.min(), rect.max(), color);
  });
}

void CharacterManager::Debug_Warp_DrawRect(DrawList& list, Color color) const {
  Registry::each(m_warps, [&](const WarpContlloer& warp) { warp.Debug_DrawRect(list, color); });
}
