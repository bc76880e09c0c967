/*
 * Lets the party find, claim, ride, swap or store a Varnek parked on the map. Register ties the
 * component to an id and places it from the save data, Coll_IsSearch tells the character manager
 * when the leader is at it, and GetVarnek decides what to offer. The questions end in callbacks
 * that call Mount or Store, or hand over to the map stage. Both helpers change the save before
 * TakeAway removes the unit, and the component itself keeps only the id.
 */
#include "characters/varnek_controller.h"

#include "characters/character_manager.h"
#include "characters/emotion_controller.h"
#include "characters/leader_view.h"
#include "characters/map_stage.h"
#include "core/scene_names.h"
#include "core/story_flags.h"
#include "data/audio/audio_manager.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "data/minimap_marks.h"
#include "frame/windows/sys_mes_controller.h"
#include "frame/windows/ui_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

namespace {
using LocaleTextNames::Format;
constexpr int SE_RIDE = 66;
constexpr int ROCK = 3;  // who can store a Varnek on the way

std::string ChrName(int id) {
  return LoadDataManager::Instance()->Chr_GetName(id);
}
std::string VnkName(int id) {
  return LoadDataManager::Instance()->Vnk_GetName(id);
}

// Answer callback for boxes opened after UI_HideProc. The stage is looked up when the answer
// comes, as the map may be gone by then.
void ShowWidgets() {
  if (MapStage* map = MapStage::Live()) map->UI_ShowProc(false, false);
}

// The unit leaves the map: somebody took it or it was stored.
void TakeAway(int id) {
  CharacterManager::Instance()->Varnek_RemoveAtID(id);
  AudioManager::Instance()->SE_Play(SE_RIDE);
  if (MapStage* map = MapStage::Live()) map->Rider_Varnek_Layout();
}

// The garage is written as the new place first, so the save no longer puts the Varnek on this map
// when its unit goes.
void Store(int id) {
  SaveDataManager::Instance()->Vnk_SetMapID(id, ConstantName::VNK_GARRAGE_ID);
  TakeAway(id);
}

// With leader_climbs_in the leader moves to the parking place, which is read before Vnk_Ride
// touches the record. CheckStartContain follows both steps because it has to judge the new place
// and the new size.
void Mount(int id, int server, bool leader_climbs_in) {
  CharacterManager& characters = *CharacterManager::Instance();
  SaveDataManager& save = *SaveDataManager::Instance();
  if (leader_climbs_in) characters.m_main_ctrl->Move_SetPosition(save.Vnk_GetPos(id));
  save.Vnk_Ride(id, server, false, false);
  characters.m_main_ctrl->CheckStartContain();  // he takes more room now
  TakeAway(id);
}
}  // namespace

void VarnekController::onCreate() {
  if (auto* characters = CharacterManager::Instance()) characters->Varnek_Entry(*this);
}

void VarnekController::onDestroy() {
  if (auto* characters = CharacterManager::Instance()) characters->Varnek_Remove(*this);
  if (auto* layers = CharaLayerManager::Instance()) layers->RemoveList(object());
}

void VarnekController::Register(int id, Qv_XmlAnim_Data* xml, std::span<const Ref<Sprite>> emo_sps,
                                bool new_entry, bool icon_create) {
  m_self_id = id;
  // -1 leaves the component inert: Coll_IsSearch, Coll_IsMove and GetVarnek give up on that id.
  if (id == -1) return;
  if (new_entry) CharacterManager::Instance()->Varnek_Entry(*this);
  const SaveDataManager& save = *SaveDataManager::Instance();
  Setup(save.Vnk_GetPos(id), xml, Chara_Xml::ePlayDir::Down, SortingLyaerIDs::Default);
  m_anim_ctrl->SetScale(save.Vnk_GetMapID(id) == ConstantName::MAP_WORLD_MAP_ID ? 0.75f : 1);
  // Whoever has just got off stands in front of it.
  if (auto* layers = CharaLayerManager::Instance())
    layers->EntryList(object(), {.m_priority = -1}, m_anim_ctrl->GetMeshRenderer());
  Emo_Setup(emo_sps);
  if (MapStage* map = MapStage::Live(); map && icon_create) Minmap_Upd(*map);
}

bool VarnekController::Coll_IsSearch(Rect front, Rect search, CharacterManager& manager, bool check,
                                     int position, bool near, bool riding) {
  if (m_self_id == -1 || !object().activeInTree()) return false;
  SetRectCenter();
  const bool in_front = !near && (IsAhead(front) || LeaderView::Faces(manager, m_rect));
  // Or-ed in, so a Varnek that is not ahead cannot clear what another one set. Nothing here resets
  // the flag.
  manager.m_varnek_around_alive |= in_front;
  if (!AnswerSearch(manager, in_front, !near && m_rect.overlaps(search), check, riding))
    return false;
  // A hit that is not in front still returns true, but is not passed to Varnek_Get.
  if (in_front) manager.Varnek_Get(position);
  return true;
}

// --- taking it

int VarnekController::VarnekGetProc(int id) {
  // The entry repeats the map and coordinates already saved, so claiming a Varnek does not move
  // it. The -1 lets GetVarnek tell a later visit from a first find.
  SaveDataManager& save = *SaveDataManager::Instance();
  if (save.Vnk_IsEntry(id)) return -1;
  save.Vnk_SetEntry(id, save.Vnk_GetMapID(id), save.Vnk_GetMapXY(id, true),
                    save.Vnk_GetMapXY(id, false));
  return id;
}

int VarnekController::VarnekStore(int id, bool) {
  SaveDataManager::Instance()->Vnk_Store(id);
  return id;
}

// Whether whoever it belongs to stands where a Varnek fits.
bool VarnekController::HasRoomFor(int chr_id) const {
  const int p = SaveDataManager::Instance()->Party_GetChrPosFromID(chr_id);
  BaseCharacterController* figure = CharacterManager::Instance()->Party_GetFigure(p);
  // No figure means nothing that could collide, which counts as room.
  return !figure || !figure->Coll_IsCollision(figure->object().worldPosition(),
                                              object().worldPosition(), 0, 0, false, true, true);
}

// The first matching case wins: no room for its server gives a message, a new find or one without
// a server asks to ride, a server already riding asks to switch, and one outside the party asks to
// store. Otherwise he mounts without a question. A server at party position 2 does so without
// moving the leader; position 0 is the leader himself, who is moved.
void VarnekController::GetVarnek() {
  if (m_self_id == -1) return;
  const SaveDataManager& save = *SaveDataManager::Instance();
  // Entered before anything is asked, so cancelling or lacking room does not undo it, and the next
  // attempt finds is_new false.
  const bool is_new = VarnekGetProc(m_self_id) != -1;
  const int server = save.Vnk_GetServer(m_self_id);
  MapStage* map = MapStage::Live();

  if (server != -1 && !HasRoomFor(server)) {
    if (map) map->UI_HideProc(false, false);
    UIManager::Instance()->SysMes_Register({.text = Format(LocaleTextNames::MAP_VARNEK_NO_SPACE_ID,
                                                           {{"【キャラ名】", ChrName(server)}}),
                                            .type = SysMesController::eSceneType::Other,
                                            .text_yes = LocaleTextNames::UTIL_OK_ID,
                                            .func_yes = ShowWidgets,
                                            .use_back_filter = false});
    return;
  }
  if (is_new || server == -1) return AskToRide();
  if (const int ridden = save.Chr_GetVarnekID(server); ridden != -1)
    return AskToSwitch(server, ridden);
  const int p = save.Party_GetChrPosFromID(server);
  if (p == -1) return AskToStore(server);
  Mount(m_self_id, server, p == 0);
}

// No brings the hidden widgets back, while Yes leaves the screen to Ride_ProcStart. The callback
// copies the id instead of capturing this, so it does not depend on the controller still existing.
void VarnekController::AskToRide() const {
  if (MapStage* map = MapStage::Live()) map->UI_HideProc(false, false);
  m_anim_ctrl->SetAnimationSpd(0);
  UIManager::Instance()->SysMes_Register(
      {.text = Format(LocaleTextNames::MAP_RIDE_CHECK_FIRST_ID,
                      {{"【ヴァルネク名】", VnkName(m_self_id)}}),
       .type = SysMesController::eSceneType::Other,
       .text_yes = LocaleTextNames::MAP_RIDE_BTN_FIRST_ID,
       .func_yes =
           [id = m_self_id] {
             if (MapStage* map = MapStage::Live()) map->Ride_ProcStart(id);
           },
       .text_no = LocaleTextNames::UTIL_CANCEL_ID,
       .func_no = ShowWidgets,
       .use_back_filter = false,
       .use_back_btn = true});
}

void VarnekController::AskToStore(int server) const {
  // Storing takes a ROCK in the party, at whatever position, or the game-clear flag. Without
  // either the box only informs, with a single OK and no callback.
  const bool can_store = SaveDataManager::Instance()->Party_IsEntrySpecChr(ROCK, -1) >= 0 ||
                         StoryFlags::Current()->CheckFlg(ConstantName::FLG_GAME_CLEAR);
  const std::string text =
      Format(can_store ? LocaleTextNames::MAP_VARNEK_SERVER_NOT_IN_STORE_ID
                       : LocaleTextNames::MAP_VARNEK_SERVER_NOT_IN_ID,
             {{"【キャラ名】", ChrName(server)}, {"【ヴァルネク名】", VnkName(m_self_id)}});
  sSysMes box{.text = text,
              .type = SysMesController::eSceneType::Field,
              .text_yes = LocaleTextNames::UTIL_OK_ID,
              .use_back_filter = false};
  if (can_store) {
    box.text_yes = LocaleTextNames::MAP_RIDE_BTN_STORE_ID;
    box.func_yes = [id = m_self_id] { Store(id); };
    box.text_no = LocaleTextNames::UTIL_CANCEL_ID;
  }
  UIManager::Instance()->SysMes_Register(box);
}

// No is not a cancel here: it stores the Varnek that was found and leaves server on the old one.
void VarnekController::AskToSwitch(int server, int ridden) const {
  const Action change = [id = m_self_id, server, ridden] {
    CharacterManager& characters = *CharacterManager::Instance();
    const int map_id =
        LoadDataManager::Instance()->Map_GetIDFromRes(UserCacheManager::Instance()->m_map_name);
    // The old Varnek is set down where the leader stands now. This has to precede Mount, which
    // moves him; afterwards it would land on the new one's place.
    characters.Varnek_Create(ridden, map_id, characters.m_main_ctrl->object().worldPosition(),
                             true);
    Mount(id, server, true);
  };
  UIManager::Instance()->SysMes_Register(
      {.text =
           Format(LocaleTextNames::MAP_RIDE_CHECK_ID, {{"【キャラ名】", ChrName(server)},
                                                       {"【旧ヴァルネク】", VnkName(ridden)},
                                                       {"【新ヴァルネク】", VnkName(m_self_id)}}),
       .type = SysMesController::eSceneType::Other,
       .text_yes = LocaleTextNames::MAP_RIDE_BTN_CHANGE_ID,
       .func_yes = change,
       .text_no = LocaleTextNames::MAP_RIDE_BTN_STORE_ID,
       .func_no = [id = m_self_id] { Store(id); },
       .use_back_filter = false,
       .use_back_btn = true});
}

// --- minimap

int VarnekController::Minmap_GetIconID() const {
  // An offset from a common base gives each Varnek its own icon: id 4 gets ICON_ID_VARNEK + 4.
  return MinimapMarks::ICON_ID_VARNEK + m_self_id;
}

void VarnekController::Minmap_Create(MapStage& map) const {
  // Deleted first, so that creating it again does not leave a second icon under this id.
  map.Marks().IconDelete(Minmap_GetIconID());
  map.Marks().IconCreate(Minmap_GetIconID(), object().worldPosition(), {}, ICON_ID);
}

void VarnekController::Minmap_Upd(MapStage& map) const {
  map.Marks().IconShow(Minmap_GetIconID(), object().worldPosition(), {}, ICON_ID);
}

void VarnekController::Minmap_Delete(MapStage& map) const {
  map.Marks().IconDelete(Minmap_GetIconID());
}
