/*
 * Decides what the leader's place on the map sets off: an event script, a chest, a change of map
 * or a battle. Each kind has its own list, and an index into that list is the handle which the
 * touch and open methods take, with -1 for no match. The searches for chests and Varneks leave
 * their findings in shared flags that the event check reads, so they have to run before it for the
 * flags to be current. Warps and battles stop at the first area that takes effect.
 */
#include "characters/character_manager.h"
#include "characters/encount_controller.h"
#include "characters/event_controller.h"
#include "characters/map_stage.h"
#include "characters/registry.h"
#include "characters/treasure_controller.h"
#include "characters/warp_contlloer.h"
#include "core/story_flags.h"
#include "data/battle_enums.h"
#include "data/load_data_manager.h"
#include "data/map_rules.h"
#include "data/minimap_marks.h"
#include "frame/publisher/admob_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "script/event_manager.h"

// Where the leader goes, something happens: scripts, chests, other maps, enemies.

// --- event triggers

void CharacterManager::Evt_Entry(EventController& evt) {
  Registry::entry(m_evts, evt);
}
void CharacterManager::Evt_Remove(EventController& evt) {
  Registry::remove(m_evts, evt);
}

// Gives the triggers their turn and then starts at most one event; true means that one was
// started. During the loop m_evt_face_evt_dir_p works as a letter box: when it holds the REGISTER
// value after the turn of a trigger that doesn't fire, the index of that trigger replaces it.
bool CharacterManager::Evt_MainProc() {
  EventManager& evt_m = *EventManager::Instance();
  m_evt_face_evt_dir_p = EVT_FACE_EVT_DIR_NULL;
  std::array<int, EVT_CHECK_LEN> fired;
  fired.fill(-1);
  size_t count = 0;
  // A full array ends the loop too, so triggers further down the list get no MainProc call in that
  // round.
  for (size_t i = 0; i < m_evts.size() && count < fired.size(); ++i) {
    const int p = static_cast<int>(i);
    if (!m_evts[i]) continue;
    m_evts[i]->MainProc(evt_m);
    if (m_evts[i]->IsEventer(evt_m)) {
      fired[count++] = p;
    } else if (m_evt_face_evt_dir_p == EVT_FACE_EVT_DIR_REGISTER) {
      m_evt_face_evt_dir_p = p;
    }
  }
  if (count > 0) {
    // A single hit needs no measuring. PlayEventer runs only here, after the loop, so no script
    // starts while other triggers are still being asked.
    m_evts[static_cast<size_t>(count == 1 ? fired[0] : Evt_ChooseNearest(fired))]->PlayEventer(
        evt_m);
    return true;
  }
  // What stands before the leader is checked first.
  const bool busy = m_trsr_around_alive || m_varnek_around_alive;
  // The index may still be the NULL value if nobody asked to be faced, hence the test of the
  // result.
  EventController* facing = Registry::at(m_evts, m_evt_face_evt_dir_p);
  if (facing && m_main_ctrl && !busy) facing->Emo_StartTouchProc(*m_main_ctrl, true);
  return false;
}

// The nearest one, where what lies ahead counts as a little nearer.
int CharacterManager::Evt_ChooseNearest(const std::array<int, EVT_CHECK_LEN>& fired) const {
  constexpr float PER_DEGREE = 0.00085f, NOWHERE = 1e-15f;
  float best_score = 99999;
  int best = fired[0];
  if (!m_main_ctrl) return best;
  const Vec2 ahead = m_main_ctrl->GetAnimDirection();
  for (int p : fired) {
    // Hits are filled in from the front and the rest stays -1, so the first -1 ends the list.
    if (p == -1) break;
    const Vec2 way = m_evts[static_cast<size_t>(p)]->object().worldPosition() -
                     m_main_ctrl->object().worldPosition();
    const float lengths = way.length() * ahead.length();
    // Standing right on a trigger, or having no direction, would divide by zero, so it counts as
    // straight ahead. The clamp keeps rounding from pushing the cosine past 1, where acos gives no
    // number.
    const float angle =
        lengths < NOWHERE ? 0 : std::acos(std::clamp(way.dot(ahead) / lengths, -1.0f, 1.0f));
    // Each degree off the view costs 0.00085 of distance, at most 180 * 0.00085 = 0.153. A trigger
    // 1.0 behind the leader scores 1.153 and loses to one 1.1 straight ahead.
    const float score = way.length() + angle * 180 / kPi * PER_DEGREE;
    // On a tie the one registered further up the list stays.
    if (score >= best_score) continue;
    best_score = score;
    best = p;
  }
  return best;
}

void CharacterManager::Evt_HideEmotion() {
  Registry::each(m_evts, [](EventController& evt) { evt.Emo_Hide(); });
}
int CharacterManager::Evt_CheckTouchEmotions(Vec2 world) const {
  return Registry::find(m_evts, [&](const EventController& evt) { return evt.Emo_IsTouch(world); });
}
void CharacterManager::Evt_StartTouchEmotion(int p) {
  EventController* evt = Registry::at(m_evts, p);
  if (evt && m_main_ctrl) evt->Emo_StartTouchProc(*m_main_ctrl, false);
}

// --- chests

void CharacterManager::Trsr_Entry(TreasureController& trsr) {
  Registry::entry(m_trsr, trsr);
}
void CharacterManager::Trsr_Remove(TreasureController& trsr) {
  Registry::remove(m_trsr, trsr);
}

// Returns nothing itself. The flag is cleared before the search, as a true left from the last one
// would go on holding back the emotion in Evt_MainProc.
void CharacterManager::Trsr_IsOpen() {
  m_trsr_around_alive = false;
  Rect front = GetMainPlayerFrontCheckRect();
  // Width and height are halved while x and y stay, so a front of 32 by 32 becomes 16 by 16, a
  // quarter of the area.
  front = {front.x, front.y, front.w / 2, front.h / 2};
  const Rect search = GetMainPlayerSerachAroundRect();
  for (size_t i = 0; i < m_trsr.size(); ++i)
    if (m_trsr[i] &&
        m_trsr[i]->Coll_IsSearch(front, search, *this, m_player_front_check, static_cast<int>(i)))
      return;
}

bool CharacterManager::Trsr_IsCollision(Rect rect, bool skip_disable) const {
  return Registry::find(m_trsr, [&](TreasureController& trsr) {
           return trsr.Coll_IsMove(rect, skip_disable);
         }) != -1;
}
void CharacterManager::Trsr_Open(int p) {
  if (TreasureController* trsr = Registry::at(m_trsr, p)) trsr->SetOpen();
}
void CharacterManager::Trsr_AllClose() {
  Registry::each(m_trsr, [](TreasureController& trsr) { trsr.SetClose(); });
}
void CharacterManager::Trsr_HideEmotion() {
  Registry::each(m_trsr, [](TreasureController& trsr) { trsr.Emo_Hide(); });
}
int CharacterManager::Trsr_CheckTouchEmotions(Vec2 world) const {
  return Registry::find(m_trsr, [&](TreasureController& trsr) { return trsr.Emo_IsTouch(world); });
}
void CharacterManager::Trsr_StartTouchEmotion(int p) {
  TreasureController* trsr = Registry::at(m_trsr, p);
  if (trsr && m_main_ctrl) trsr->Emo_TouchFuncStart(*m_main_ctrl, false);
}
void CharacterManager::Trsr_SetAllVisual(bool visual) {
  Registry::each(m_trsr, [&](TreasureController& trsr) { trsr.SetVisual(visual); });
}
void CharacterManager::Trsr_UpdMinimapIcon() {
  Registry::each(m_trsr, [](TreasureController& trsr) { trsr.Minmap_Upd(); });
}

// --- warps

void CharacterManager::Warp_Entry(WarpContlloer& warp) {
  Registry::entry(m_warps, warp);
}
void CharacterManager::Warp_Remove(WarpContlloer& warp) {
  Registry::remove(m_warps, warp);
}

bool CharacterManager::Warp_IsCollPlayer(MapStage& map) {
  const int rider = SaveDataManager::Instance()->User_GetRiderType();
  if (rider == eRider::Umi || !m_main_ctrl) return false;
  constexpr size_t SKY_WARP = 33;  // the one place that is entered from the air
  // Whoever walks along a wall leans on it, and doesn't enter the doors in it.
  const Rect leader = m_main_ctrl->Coll_GetBody(m_main_ctrl->object().worldPosition());
  for (size_t i = 0; i < m_warps.size(); ++i) {
    // The number is a place in m_warps, so the order of the list decides which warp can be entered
    // from the air.
    if (rider == eRider::Sora && i != SKY_WARP) continue;
    const WarpContlloer* warp = m_warps[i];
    if (!warp || !warp->IsCollision(leader)) continue;
    // A refused change of map isn't the end: the next warp under the leader gets its chance, and
    // the party is stopped only once a change is accepted.
    if (!map.Warp_Go(warp->GetChangeMapName(), warp->GetChangeMapLocationNumber())) continue;
    Player_Stop();
    if (auto* adverts = AdmobManager::Instance()) adverts->Admob_View_Warp_Check();
    return true;
  }
  return false;
}

// Finds the lowest free icon id from ICON_ID_WARP on. With the first, second and fourth taken it
// returns the third. Nothing is reserved: an id counts as taken once a warp in the list holds it
// in m_icon_alloc_id.
int CharacterManager::Warp_GetAllocateID() const {
  int id = MinimapMarks::ICON_ID_WARP;
  // Takes id by reference, so each step of the loop below tests the raised number.
  auto taken = [&](const WarpContlloer& warp) { return warp.m_icon_alloc_id == id; };
  while (Registry::find(m_warps, taken) != -1) ++id;
  return id;
}
void CharacterManager::Warp_UpdMinimapIcon() {
  Registry::each(m_warps, [](WarpContlloer& warp) { warp.UpdMinimapIcon(); });
}
bool CharacterManager::Warp_IsOverlaped(Rect rect) const {
  return Registry::find(m_warps, [&](const WarpContlloer& w) { return w.IsOverlaped(rect); }) != -1;
}

// --- encounter areas

void CharacterManager::Encnt_Entry(EncountController& encnt) {
  Registry::entry(m_encnts, encnt);
}
void CharacterManager::Encnt_Remove(EncountController& encnt) {
  Registry::remove(m_encnts, encnt);
}

void CharacterManager::Encnt_CheckEncnt(MapStage& map, int rider) {
  if (EventManager::Instance()->CheckFlg(ConstantName::FLG_ENCNT_DISABLE)) return;
  if (!m_main_ctrl || !m_main_ctrl->CheckMoveDistanceOverOneChipSize()) return;
  if (rider == eRider::Sora || rider == eRider::Dungeon) return;
  SaveDataManager& save = *SaveDataManager::Instance();
  const LoadDataManager& data = *LoadDataManager::Instance();
  // With a limit of 5 the fifth encounter still happens, as the count is 4 before it, and the
  // sixth doesn't.
  if (save.Rogue_IsEnable() && save.Rogue_GetEncCnt() >= data.Rogue_GetEncntLimit()) return;
  const Rect leader = GetMainCollRect();
  for (size_t i = 0; i < m_encnts.size(); ++i) {
    EncountController* encnt = m_encnts[i];
    if (!encnt || !encnt->IsEncnt(leader, rider)) continue;
    save.Rogue_AddEncCnt();
    const int row = data.Encnt_Tbl_GetUseID_FromCtrID(encnt->GetTblNumber());
    if (row == -1) continue;
    // Area and table row have to be in the cache before the battle is started on the next line.
    UserCacheManager::Instance()->SetEncntTbl(encnt->GetCtrlP(), row, false, false, false, -1);
    map.Btl_StartProc(false, false);
    // The steps start anew in all areas, not just in the one that struck, so what was gathered
    // elsewhere doesn't carry over.
    Registry::each(m_encnts, [](EncountController& each) { each.StepReset(); });
    return;
  }
}

// Stores the answer in a flag, so it has to be called again after equipment changes. The loop ends
// at the first hit; going on would overwrite the true with the result of the next id.
void CharacterManager::Encnt_SetOneStepEnccnt() {
  constexpr int LAST_PLACE = 12, ALL_EQUIPMENT = 2;
  m_encnt_one_step_encnt = false;
  for (int id = 0; id < LAST_PLACE && !m_encnt_one_step_encnt; ++id)
    m_encnt_one_step_encnt = SaveDataManager::Instance()->Chr_Eqp_GetEffVal(
                                 Util_Game::eItemEff::Encount_One_Step, 0, id, ALL_EQUIPMENT) == 1;
}

// The first area that fits the leader and the vehicle decides. -1 is passed on for none, before
// the list is read.
int CharacterManager::Encnt_SerachBtlBG(int rider) const {
  const int p = Registry::find(m_encnts, [&](const EncountController& encnt) {
    return encnt.IsEncNeed(GetMainCollRect(), rider);
  });
  return p == -1 ? -1
                 : LoadDataManager::Instance()->Encnt_Tbl_GetArrNumFromCtrl(
                       Registry::at(m_encnts, p)->GetTblNumber());
}
