/*
 * Carries out orders on the people of the map: showing, moving, turning, blocking, creating and
 * removing them. An id is looked up in the list of people and the order goes to the controller
 * found; an unknown id does nothing or gives a neutral answer, so scripts needn't check first.
 * Orders that go through ForNPC also accept a negative id for everyone. Creation runs over several
 * frames while the graphics load, and removal after an event can be waited for through a second
 * list of those who are leaving.
 */
#include "characters/chara_graphics.h"
#include "characters/character_manager.h"
#include "characters/registry.h"
#include "core/scene_names.h"
#include "core/story_flags.h"
#include "core/util_extension.h"
#include "core/util_game.h"
#include "data/asset_loader.h"
#include "data/load_data_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "script/event_manager.h"

// People, as scripts address them. Of two with the same id the first one counts.

template <class Call>
void CharacterManager::ForNPC(int id, const Call& call) const {
  // A negative id means everyone. That holds just for the methods that come through here; those
  // that call NPC_GetCtrl themselves look for a person with exactly that id.
  if (id < 0) return Registry::each(m_npcs, call);
  if (NPCController* npc = NPC_GetCtrl(id)) call(*npc);
}

// Every type but Xml gets the effect template. Both templates have to be set and carry an
// NPCController, as neither is tested.
NPCController& CharacterManager::NPC_Make(int view_type, Object& root) const {
  Template* made_from =
      view_type == eNPC_AnimType::Xml ? SelfData->m_obj_npc_xml : SelfData->m_obj_npc_eff;
  return *made_from->copy(&root).get<NPCController>();
}

void CharacterManager::NPC_Entry(NPCController& npc) {
  Registry::entry(m_npcs, npc);
}
void CharacterManager::NPC_Remove(NPCController& npc) {
  Registry::remove(m_npcs, npc);
}

// Gives the place in the list, not the person, so it holds only until somebody is entered or
// removed. -1 means nobody has the id.
int CharacterManager::NPC_SerachID(int id) const {
  return Registry::find(m_npcs, [&](const NPCController& npc) { return npc.GetID() == id; });
}
NPCController* CharacterManager::NPC_GetCtrl(int id) const {
  return Registry::at(m_npcs, NPC_SerachID(id));
}
Chara_GraphicInterface* CharacterManager::NPC_GetAnimCtrl(int id) const {
  const NPCController* npc = NPC_GetCtrl(id);
  return npc ? npc->Anim_GetCtrl() : nullptr;
}
Object* CharacterManager::NPC_GetTransform(int id) const {
  const NPCController* npc = NPC_GetCtrl(id);
  return npc ? &npc->object() : nullptr;
}
void CharacterManager::NPC_GetRawImageData(int id, Texture*& tex, Rect& rect, int n) const {
  // Both outputs are cleared first, so an unknown id yields no texture and an empty rect instead
  // of what the caller had in them.
  tex = nullptr;
  rect = {};
  if (const auto* anim = NPC_GetAnimCtrl(id)) anim->GetRawImageData(tex, rect, n);
}
Rect CharacterManager::NPC_GetCollRect(int id) const {
  const NPCController* npc = NPC_GetCtrl(id);
  // Nobody found gives a real rect all the same, so callers can test against it without a special
  // case.
  return npc ? npc->Coll_GetRect() : Crowd::NOWHERE;
}

// --- shown

void CharacterManager::NPC_SetEnable(int id, bool enable, bool emo_set) {
  ForNPC(id, [&](NPCController& npc) { npc.SetActive(enable, emo_set); });
}
void CharacterManager::NPC_SetEnableTemp() {
  Registry::each(m_npcs, [](NPCController& npc) { npc.SetActiveTemp(); });
}
void CharacterManager::NPC_EnableTempReverse() {
  Registry::each(m_npcs, [](NPCController& npc) { npc.ActiveTempReverse(); });
}
void CharacterManager::NPC_SetImgEnable(int id, bool enable) {
  ForNPC(id, [&](NPCController& npc) { npc.Anim_SetViewEnable(enable); });
}
void CharacterManager::NPC_SetMinimapLayer(int id, bool enable) {
  if (NPCController* npc = NPC_GetCtrl(id)) npc->SetMinimapLayer(enable);
}

// --- where they are and go

void CharacterManager::NPC_Stop(int id) {
  ForNPC(id, [](NPCController& npc) { npc.Move_Stop(false, true); });
}

void CharacterManager::NPC_SetPos(int id, int x, int y) {
  if (NPCController* npc = NPC_GetCtrl(id))
    npc->Move_SetPosition(Util_Game::ConvertGridToMapCoordinate(x, y, false));
}

void CharacterManager::NPC_SetPosAtNPCPos(int id, int tgt_id) {
  NPCController* npc = NPC_GetCtrl(id);
  const Object* target = NPC_GetTransform(tgt_id);
  // Both people have to exist. The place is copied once, and later steps of the target aren't
  // followed.
  if (npc && target) npc->Move_SetPosition(target->worldPosition());
}

void CharacterManager::NPC_SetMoveToPos(int id, int x, int y, int dir_fix, bool evt) {
  // The grid point is used as it is, without the half chip that is added for the leader.
  if (NPCController* npc = NPC_GetCtrl(id))
    npc->Move_SetTargetPosition(Util_Game::ConvertGridToMapCoordinate(x, y, false), dir_fix, evt);
}

void CharacterManager::Npc_SetMoveToDirection(int id, int dir, int len, int dir_fix, bool evt) {
  NPCController* npc = NPC_GetCtrl(id);
  if (!npc) return;
  const Vec2 way =
      eAnimDirExtension::GetVector(dir) * (static_cast<float>(len) * MAP_CHIP_SIZE_UNIT);
  // Counted from where the person stands now: a len of 3 aims three chips away, and a call in the
  // middle of a walk starts from that spot, not from the old target.
  npc->Move_SetTargetPosition(npc->object().worldPosition() + way, dir_fix, evt);
}

// False for an unknown id, so a script waiting for the end of a walk goes on instead of waiting
// for someone who isn't there.
bool CharacterManager::NPC_MoveWait(int id) const {
  const NPCController* npc = NPC_GetCtrl(id);
  return npc && npc->Move_IsMoving();
}

void CharacterManager::NPC_SetMoveSpd(int id, float spd) {
  if (NPCController* npc = NPC_GetCtrl(id)) npc->Move_SetSpd(spd);
}
void CharacterManager::Npc_SetAutoCancel(int id, bool enable) {
  ForNPC(id, [&](NPCController& npc) { npc.Move_SetAutoCancel(enable); });
}

// --- look

void CharacterManager::NPC_SetDir(int id, int dir) {
  if (NPCController* npc = NPC_GetCtrl(id))
    npc->Anim_SetDirection(eAnimDirExtension::GetVector(dir), true);
}

void CharacterManager::NPC_SetDirToChr(int id, int tgt_kind, int tgt_id) {
  NPC_SetDirTo(id, Chr_GetObject(tgt_kind, tgt_id));
}

void CharacterManager::NPC_SetDirTo(int id, const Object* target) {
  NPCController* npc = NPC_GetCtrl(id);
  // The person's own controller works out the direction from the place of the target, which is
  // read once; the view doesn't follow a target that moves on.
  if (npc && target)
    npc->Anim_SetDirection(npc->Anim_GetDirectionTo(target->worldPosition()), true);
}

void CharacterManager::NPC_SetAnimSpd(int id, float spd) {
  if (NPCController* npc = NPC_GetCtrl(id)) npc->Anim_SetPlaySpd(spd);
}
void CharacterManager::NPC_ShiftSprite(int id, float shitf_x, float shitf_y) {
  if (NPCController* npc = NPC_GetCtrl(id)) npc->Anim_DisplaceDrawPos({shitf_x, shitf_y});
}
void CharacterManager::NPC_SetEmoXml(int id, int xml_no, int anim_no) {
  if (NPCController* npc = NPC_GetCtrl(id))
    npc->Anim_SetEmoXml(UserCacheManager::Instance()->EmoXml_GetXml(xml_no), anim_no);
}
// Takes a place in the list, unlike the methods above, which take an id. NPC_SerachID turns one
// into the other.
void CharacterManager::NPC_Shadow_SetTarget(int index, float x, float y) {
  if (NPCController* npc = Registry::at(m_npcs, index)) npc->Shadow_SetTargetPos({x, y});
}
void CharacterManager::NPC_Shadow_SetSpeed(int index, float spd) {
  if (NPCController* npc = Registry::at(m_npcs, index)) npc->Shadow_SetMoveSpeed(spd);
}

// --- what they block

void CharacterManager::NPC_SetCollProc(int id, bool enable) {
  ForNPC(id, [&](NPCController& npc) { npc.Coll_SetProcActive(enable); });
}
// Not a plain switch: true brings back what was noted for each person, so somebody who didn't
// block before the call with false isn't made to block. The two calls belong in pairs.
void CharacterManager::NPC_SetAllCollProc(bool enable) {
  if (enable) return NPC_CollProcTempReverse();
  // Has to come before the switching off, or the state noted would be the one with everybody off.
  NPC_SetCollProcTemp();
  NPC_SetCollProc(-1, false);
}
void CharacterManager::NPC_SetCollProcTemp() {
  Registry::each(m_npcs, [](NPCController& npc) { npc.Coll_SetProcActiveTemp(); });
}
void CharacterManager::NPC_CollProcTempReverse() {
  Registry::each(m_npcs, [](NPCController& npc) { npc.Coll_ProcTempReverse(); });
}
void CharacterManager::NPC_AlywaysPassable_Add(TileMap& map) const {
  Registry::each(m_npcs, [&](const NPCController& npc) { npc.Coll_RegisterAlwaysPassable(map); });
}

// --- coming and going

Routine CharacterManager::NPC_Create_Async(Ref<CharacterManager> self, int id, int list_id,
                                           int pos_x, int pos_y, int action_index,
                                           bool evt_after_destroy) {
  // Runs as a routine over several frames, so the manager comes in as a Ref that can be tested
  // again after the wait. All it needs from the tables is read by the list id, while id is the one
  // the new person will answer to.
  const LoadDataManager& data = *LoadDataManager::Instance();
  const int type = data.NPC_GetType(list_id);
  // Other types have neither a template nor a loader here and end before anything is loaded.
  if (type != eNPC_AnimType::Xml && type != eNPC_AnimType::Effect) co_return;
  MapDataNPC record;
  record.CreateNewDataDuringPlayMode(
      id, pos_x, pos_y, data.NPC_GetScale(list_id), type, data.NPC_GetRes(list_id), action_index,
      data.NPC_GetPlaySpd(list_id), CharaLayerManager::eLayerType::Default, 0);

  // Only one of the two is started. The other stays empty, and the wait below relies on an empty
  // operation counting as done.
  Operation<Qv_XmlAnim_Data> xml;
  Operation<EffectData> effect;
  if (type == eNPC_AnimType::Xml) {
    xml = AssetLoader::LoadAsset<Qv_XmlAnim_Data>(data.NPC_GetRes(list_id));
  } else {
    effect = AssetLoader::LoadAsset<EffectData>(data.NPC_GetRes(list_id));
  }
  while (!xml.done() || !effect.done()) co_yield Wait::frame();

  // Looked up after the wait, not before, since the map can be gone by the time the graphics have
  // arrived. The same goes for the manager on the next line.
  Object* root = World::tagged(TagName::MapNpcData);
  if (!self || !root) co_return;
  self->NPC_Make(type, *root)
      .Register(record, type == eNPC_AnimType::Xml ? xml.result() : nullptr,
                type == eNPC_AnimType::Xml ? nullptr : effect.result(), false, false, true,
                evt_after_destroy);
}

// Removes the people marked to vanish once an event is over; NPC_DeletedUntilWait then tells when
// they are really gone.
void CharacterManager::NPC_EvtAfter() {
  // Backwards, so that a person dropping out of the list doesn't shift those still to be visited.
  for (size_t i = m_npcs.size(); i-- > 0;) {
    NPCController* npc = m_npcs[i];
    if (!npc || !npc->GetEvtAfterDestroy()) continue;
    // Noted before the destruction, because the list of people can no longer tell who is still on
    // the way out.
    m_npc_leaving.push_back(npc);
    npc->object().destroy();
  }
}

// True means keep waiting. A Ref turns empty when its person is gone, and those are dropped here
// at each call, so the list shrinks to nothing without further care.
bool CharacterManager::NPC_DeletedUntilWait() {
  std::erase_if(m_npc_leaving, [](const Ref<NPCController>& npc) { return !npc; });
  return !m_npc_leaving.empty();
}

// --- the floors of the rogue-like mode

void CharacterManager::NPC_SetRogueLikeActiveON() {
  const SaveDataManager& save = *SaveDataManager::Instance();
  EventManager& evt_m = *EventManager::Instance();
  constexpr int EXIT = 1000, BOSS = 1050;
  const bool boss = save.Rogue_CheckBoss() && save.Rogue_AliveBoss();
  NPC_SetEnable(boss ? BOSS : EXIT, true, false);
  // The two flags are set in opposite ways, so scripts find either the exit open or the boss
  // alive.
  evt_m.ms_EV_EF_SET(ConstantName::FLG_ROGUE_EXIT, !boss);
  evt_m.ms_EV_EF_SET(ConstantName::FLG_ROGUE_BOSS_ALIVE, boss);
  // Cleared only on floors without a boss. On a boss floor with the boss beaten, the exit flag
  // goes on, the alive flag goes off and this one stays as it was.
  if (!save.Rogue_CheckBoss()) evt_m.ms_EV_EF_OFF(ConstantName::FLG_ROGUE_BOSS_DEAD);
}

void CharacterManager::NPC_SetRogueBossDeadAfter() {
  SaveDataManager& save = *SaveDataManager::Instance();
  // Both conditions make the call harmless after ordinary fights and outside this mode.
  if (save.Rogue_IsEnable() && save.Rogue_CheckBoss()) save.Rogue_SetBossDead();
}
