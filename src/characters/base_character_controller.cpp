/*
 * Keeps what a character looks like and decides where it can stand. On creation it fetches its
 * graphics, mover and shadow, and the look methods pass directions and data on to the graphics if
 * there are some. For collisions, a rectangle is built around the feet in the size that the ride
 * asks for, and Coll_Test holds it against the map's edge, people, walls and heights.
 * CheckStartContain sets two flags that Coll_Test reads, so it belongs after placing and before
 * walking.
 */
#include "characters/base_character_controller.h"

#include "characters/chara_graphics.h"
#include "characters/character_manager.h"
#include "characters/map_samples.h"
#include "core/util_extension.h"
#include "data/load_data_manager.h"
#include "data/map_rules.h"
#include "frame/effects/qv_xml_anim_ctrl.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

// Its look and what is in its way. How it walks: base_character_walk.cpp.

namespace {
int RiderType() {
  const SaveDataManager* save = SaveDataManager::Instance();
  return save ? save->User_GetRiderType() : eRider::None;
}

// Height of the ground, or -1 where it is blocked.
int StepAt(const TileMap& map, Vec2 place) {
  if (!map.isFree(place)) return -1;
  const int step = map.stepAt(place);
  return step == -1 ? TileMap::kLevel : step;  // a map without steps is all on one level
}
}  // namespace

void BaseCharacterController::onCreate() {
  // Initialize is virtual, so the parts are fetched first and an override can already use them.
  RequestAllCache();
  Initialize();
}

void BaseCharacterController::onStart() {
  CharaLayerManager* layers = CharaLayerManager::Instance();
  if (m_layer_type == CharaLayerManager::eLayerType::None || !layers) return;
  layers->EntryList(object(), {m_layer_type, 0, m_layer_priority},
                    m_anim_ctrl ? m_anim_ctrl->GetMeshRenderer() : nullptr);
}

void BaseCharacterController::onDestroy() {
  if (auto* layers = CharaLayerManager::Instance()) layers->RemoveList(object());
}

void BaseCharacterController::Initialize() {
  m_self_active = m_self_active_temp = true;
  m_is_anim_change_skip = false;
  m_move_enable = false;
  m_route.Stop();
  m_move_prev_pos = object().worldPosition();
  m_move_dir = {};
}

void BaseCharacterController::RequestAllCache() {
  // References that are already set stay as they are, while the shadow is looked up again with
  // each call.
  if (!m_anim_ctrl) m_anim_ctrl = object().get<Chara_GraphicInterface>();
  if (!m_move_ctrl) m_move_ctrl = object().get<BaseCharacterMove>();
  if (Object* shadow = object().find("shadow")) m_shadow = shadow->get<SpriteRenderer>();
}

// --- seen and solid

void BaseCharacterController::SetActive(bool enable) {
  // The object itself isn't switched off. Besides the view, this flag makes Coll_GetRect answer
  // NOWHERE, so a hidden character has no rectangle there.
  m_self_active = enable;
  if (m_anim_ctrl) m_anim_ctrl->SetViewEnable(enable);
  if (auto* cache = UserCacheManager::Instance()) cache->Light_SetShadowEnable(object(), enable);
  // A look without a shadow must not get one just by being shown again.
  Shadow_SetEnable(enable && m_shadow_enable);
}

void BaseCharacterController::Shadow_SetEnable(bool enable) {
  if (m_shadow) m_shadow->setEnabled(enable);
}

// --- direction and look

void BaseCharacterController::UpdateDirection(Vec2 dir) {
  if (m_route.IsEnable()) {
    Tgt_CheckDirection();
  } else {
    m_move_dir = dir;
  }
  UpdateDirectionAnimation();
}

void BaseCharacterController::UpdateDirectionUseDash(Vec2 dir) {
  UpdateDirection(dir);
  const bool dash = CharacterManager::Instance()->GetNowDash();
  // Run is also the choice while m_move_enable is off. The legs go at half speed only when it
  // moves without dashing.
  SetMoveAnimationSpeed(!m_move_enable || dash ? ePlayerAnimationKind::Run
                                               : ePlayerAnimationKind::Walk);
}

void BaseCharacterController::SetMoveAnimationSpeed(int kind) {
  if (m_anim_ctrl) m_anim_ctrl->SetAnimationSpd(kind == ePlayerAnimationKind::Walk ? 0.5f : 1);
}

void BaseCharacterController::UpdateDirectionAnimation(Vec2 dir) {
  using FixAction = Chara_GraphicInterface::eFixActionType;
  UpdateDirectionAnimation(dir, dir != Vec2{} ? FixAction::Move : FixAction::Idle);
}

void BaseCharacterController::UpdateDirectionAnimation(Vec2 dir, int action) {
  // While the direction is fixed, m_move_dir still changes but doesn't reach the graphics.
  // AnimStop shows it after the release.
  if (m_anim_ctrl && m_anim_ctrl->IsPlaying && !m_is_anim_change_skip)
    m_anim_ctrl->SetAnimationFromDirection(dir, action, false);
}

Vec2 BaseCharacterController::GetAnimDirection() const {
  return eAnimDirExtension::GetVector(m_anim_ctrl ? m_anim_ctrl->m_dir
                                                  : Chara_GraphicInterface::ePlayDir::Down);
}

void BaseCharacterController::AnimDirectionFixed(int dir) {
  // Goes to the graphics directly, past the check of m_is_anim_change_skip, so a second fixed
  // direction replaces the first.
  if (m_anim_ctrl) m_anim_ctrl->SetAnimationFromDirection(eAnimDirExtension::GetVector(dir), false);
  m_is_anim_change_skip = true;
}

void BaseCharacterController::AnimStop() {
  // Asked before the release below, which clears the flag. Only a character whose direction was
  // fixed releases the player's as well.
  if (m_is_anim_change_skip)
    if (auto* characters = CharacterManager::Instance())
      characters->Player_AnimDirectionFixedRelease();
  AnimDirectionFixedRelease();
  UpdateDirectionAnimation();
}

void BaseCharacterController::Anim_SetXml(Qv_XmlAnim_Data* data) {
  if (!m_anim_ctrl) return;
  m_anim_ctrl->SetAnimCtrl_ToXml(data, false);
  m_anim_ctrl->SetAnimationFromDirection(GetAnimDirection(), true);
  m_anim_ctrl->SetViewEnable(m_self_active);  // new data shows itself
  if (!data) return;
  // Stored even while the character is hidden, so that SetActive knows later whether to bring the
  // shadow back. Null data leaves the last answer in place.
  m_shadow_enable = data->GetFrameCY(0) == 0;
  Shadow_SetEnable(m_self_active && m_shadow_enable);
}

void BaseCharacterController::Anim_SetEmoXml(Qv_XmlAnim_Data* data, int number) {
  m_anim_emotion.Show(*this, m_anim_ctrl, data, number);
}
void BaseCharacterController::Anim_RevertPrevXml() {
  m_anim_emotion.Revert(*this, m_anim_ctrl);
}

// --- what is in the way

bool BaseCharacterController::IsPartyOnVarnek() {
  const SaveDataManager* save = SaveDataManager::Instance();
  const LoadDataManager* data = LoadDataManager::Instance();
  if (!save || !data) return false;
  for (int p = 0; p < SaveDataManager::PARTY_LEN; ++p) {
    // An empty place in the party gives -1. One human rider is enough to make the answer true.
    const int id = save->Party_GetChrIDSpecPos(p);
    if (id != -1 && data->Chr_IsHuman(id) && save->Chr_IsRideVarnek(id)) return true;
  }
  return false;
}

Rect BaseCharacterController::Coll_GetRect(Vec2 pos, bool check_varnek_size,
                                           bool coll_rect_skip_cancel) const {
  // The cancel flag lifts m_coll_rect_skip but not hiding: an inactive character stays nowhere.
  if (!m_self_active || (m_coll_rect_skip && !coll_rect_skip_cancel)) return Crowd::NOWHERE;
  return check_varnek_size ? Coll_GetRectOf(m_coll_rect_varnek, pos)
                           : Coll_GetRectOn(RiderType(), pos);
}

Rect BaseCharacterController::Coll_GetRectOnFoot(Vec2 pos) const {
  return Coll_GetRectOf(m_coll_rect, pos);
}

Rect BaseCharacterController::Coll_GetRectOn(int rider, Vec2 pos) const {
  // Sora takes the large size and Umi the small one, whatever the party rides; otherwise
  // IsPartyOnVarnek decides. At pos (1, 2) the sizes set in the header reach from x 0.88 to 1.12
  // on foot and from 0.82 to 1.18 when large.
  const bool large = rider == eRider::Sora || (rider != eRider::Umi && IsPartyOnVarnek());
  return Coll_GetRectOf(large ? m_coll_rect_varnek : m_coll_rect, pos);
}

bool BaseCharacterController::Coll_IsCollision(Vec2 pos, Vec2 prev_pos, int sub_w, int sub_h,
                                               bool npc_check, bool check_varnek_size,
                                               bool coll_skip_cancel) const {
  // check_varnek_size changes the rectangle alone. Which obstacles count still depends on the
  // present rider.
  const Rect body = Coll_GetRect(pos, check_varnek_size, coll_skip_cancel);
  return Coll_Test(RiderType(), body, pos, prev_pos, sub_w, sub_h, npc_check).blocked;
}

BaseCharacterController::Footing BaseCharacterController::Coll_GetFooting(Vec2 pos, Vec2 from,
                                                                          bool on_foot) const {
  const Rect body = on_foot ? Coll_GetRectOnFoot(pos) : Coll_GetRect(pos, false, false);
  return Coll_Test(RiderType(), body, pos, from, 0, 0, true);
}

BaseCharacterController::Footing BaseCharacterController::Coll_GetFootingAshore(
    Vec2 pos, Vec2 from, bool on_foot) const {
  // Both the size and the test must use None. With Sora as the rider, Coll_Test would return
  // before it looked at people or tiles.
  const Rect body = on_foot ? Coll_GetRectOnFoot(pos) : Coll_GetRectOn(eRider::None, pos);
  return Coll_Test(eRider::None, body, pos, from, 0, 0, true);
}

bool BaseCharacterController::Coll_FitsInVarnek() const {
  const Vec2 pos = object().worldPosition();
  const Rect body = Coll_GetRectOf(m_coll_rect_varnek, pos);
  // IsClear asks for more than not being blocked: an overlap that the start flags allow still
  // means that there is no room.
  return Coll_Test(RiderType(), body, pos, pos, 0, 0, true).IsClear();
}

BaseCharacterController::Footing BaseCharacterController::Coll_Test(int rider, Rect body, Vec2 pos,
                                                                    Vec2 from, int sub_w, int sub_h,
                                                                    bool npc_check) const {
  const TileMap* map = TileMap::current();
  if (!map) return {};
  const Rect now = Coll_GetBody(body);
  // Stands before the test for Sora, so the leader is held inside the map even then. Other kinds
  // of character aren't held by this.
  if (m_self_kind == eCharacterKind::Main && !MapSamples::isInside(*map, now))
    return {.blocked = true};
  if (rider == eRider::Sora) return {};
  const bool sea = rider == eRider::Umi;

  Footing footing;
  // Kept even where the overlap is allowed, so callers can tell a free place from a tolerated one.
  // At sea people aren't asked about.
  footing.in_people = npc_check && !sea && CharacterManager::Instance()->IsColl_Solid(now, true);
  // The chain ends at the first hit: if people block, the walls aren't looked at. So in_wall can
  // be relied on only when blocked is false, which is enough for IsClear.
  footing.blocked = (footing.in_people && !m_coll_start_contain_npc) ||
                    MapSamples::any(now, sub_w, sub_h,
                                    [&](Vec2 point) {
                                      if (map->isFree(point))
                                        return !map->canStep(point, point + from - pos, sea, false);
                                      footing.in_wall = true;
                                      return !m_coll_start_contain_map;
                                    }) ||
                    !MapSamples::isLevel(*map, now, sea);
  return footing;
}

void BaseCharacterController::CheckStartContain() {
  // Cleared before the early return, so a character that isn't the leader, or has no map, gets no
  // allowance.
  m_coll_start_contain_npc = m_coll_start_contain_map = false;
  const TileMap* map = TileMap::current();
  if (m_self_kind != eCharacterKind::Main || !map) return;
  m_coll_width = 0;  // there may be too little room for his machine
  // Coll_GetRectOn is used because Coll_GetRect would give NOWHERE for a leader who is hidden
  // while he is placed.
  const Rect rect = Coll_GetBody(Coll_GetRectOn(RiderType(), object().worldPosition()));
  m_coll_start_contain_npc = CharacterManager::Instance()->IsColl_Solid(rect, false);
  m_coll_start_contain_map =
      MapSamples::any(rect, 0, 0, [&](Vec2 point) { return !map->isFree(point); });
}

void BaseCharacterController::Coll_GetFourCornerStep(Vec2 pos, int& lt, int& rt, int& lb, int& rb,
                                                     bool is_large_mode) const {
  lt = rt = lb = rb = -1;
  // Shrunk a little, so that a corner that just touches the next tile doesn't report that tile's
  // height.
  const Rect rect = Coll_GetRect(pos, is_large_mode, false).grown(-COLL_CHECK_SUB_SIZE);
  const TileMap* map = TileMap::current();
  // Standing in someone gives -1 for all four corners, the same as a wall under each of them.
  if (!map || CharacterManager::Instance()->IsColl_Solid(rect, true)) return;
  // "Top" is the edge at the feet here.
  lt = StepAt(*map, rect.min());
  rt = StepAt(*map, {rect.max().x, rect.y});
  rb = StepAt(*map, rect.max());
  lb = StepAt(*map, {rect.x, rect.max().y});
}

std::array<int, 9> BaseCharacterController::Coll_GetNineCornerStep(Vec2 pos,
                                                                   bool is_large_mode) const {
  std::array<int, 9> steps;
  steps.fill(-1);
  // Unlike the four corners, this takes the full rectangle and ignores m_coll_rect_skip.
  const Rect rect = Coll_GetRect(pos, is_large_mode, true);
  const TileMap* map = TileMap::current();
  if (!map || CharacterManager::Instance()->IsColl_Solid(rect, true)) return steps;
  // Goes row by row from the edge away from the feet, left to right; i / 3 is a whole number.
  // Index 0 is the left end of that far edge, 4 the centre and 8 the right end of the edge at the
  // feet.
  for (size_t i = 0; i < steps.size(); ++i)
    steps[i] = StepAt(*map, {rect.x + rect.w * static_cast<float>(i % 3) / 2,
                             rect.max().y - rect.h * static_cast<float>(i / 3) / 2});
  return steps;
}
