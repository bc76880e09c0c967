/*
 * Moves a figure one step an update, by the direction in m_move_dir or along m_route, and keeps it
 * out of walls and people. Move_Update first makes room for a changed body, then takes speed times
 * frame time as the step length, sets the new position and lets Move_DoCollision accept, cut or
 * undo it. m_move_prev_pos is the last accepted place, to which a blocked step returns.
 */
#include "characters/base_character_controller.h"
#include "characters/character_manager.h"
#include "characters/map_routes.h"
#include "characters/room_search.h"
#include "core/util_extension.h"
#include "data/map_rules.h"
#include "engine/base/clock.h"
#include "progress/save_data_manager.h"

// How the leader walks.

namespace {
// Ships and balloons pass over them.
bool IsOnWayOut(Rect body) {
  const auto* save = SaveDataManager::Instance();
  const int rider = save ? save->User_GetRiderType() : eRider::None;
  return rider != eRider::Umi && rider != eRider::Sora &&
         CharacterManager::Instance()->Warp_IsOverlaped(body);
}
}  // namespace

void BaseCharacterController::Move_SetPosition(Vec2 pos) {
  object().setWorldPosition(pos);
  // Without this the next blocked step would throw him back to where he was before he was placed
  // here.
  m_move_prev_pos = pos;
}

void BaseCharacterController::Move_Stop() {
  m_move_enable = false;
  m_move_dir = {};
  Follow_UpdateStop();
  AnimStop();
}

void BaseCharacterController::Move_OverwriteSpd(bool enable, float spd) {
  m_move_overwrite_spd_enable = enable;
  m_move_overwrite_spd = spd;
}

// Starts and stops gently; false while it stands.
bool BaseCharacterController::Move_CheckEnable() {
  if (!Util_Extension::ApproximatelyZero(m_move_dir)) {
    m_move_enable = true;
    if (m_move_ctrl) m_move_ctrl->SetMoveSpd(true);
  } else if (m_move_enable) {
    // Braking can take several calls, and he counts as moving until the speed is down to its
    // minimum; without m_move_ctrl he stops at once.
    if (m_move_ctrl) m_move_ctrl->SetMoveSpd(false);
    if (!m_move_ctrl || m_move_ctrl->IsMinSpd()) {
      m_move_enable = false;
      Follow_UpdateStop();
    }
  }
  return m_move_enable;
}

float BaseCharacterController::Move_GetLength() const {
  const CharacterManager& characters = *CharacterManager::Instance();
  float speed = m_move_overwrite_spd_enable ? m_move_overwrite_spd
                : m_move_ctrl               ? m_move_ctrl->GetMoveSpd()
                                            : 0;
  if (m_self_kind == eCharacterKind::Main || m_self_kind == eCharacterKind::Sub)
    speed = characters.CalcDashMove(speed);
  if (const auto* save = SaveDataManager::Instance())
    speed *= eRiderExtension::GetSpdRate(save->User_GetRiderType());
  // A long frame can't make a step longer than CHR_MOVE_DIS_MAX, and a negative speed gives none.
  return std::clamp(speed * Time::delta(), 0.0f, CharacterManager::CHR_MOVE_DIS_MAX);
}

// Whoever has climbed into a machine takes more room, and may have too little where he is.
void BaseCharacterController::Coll_MakeRoom() {
  const float width = Coll_GetRect().w;
  if (m_self_kind != eCharacterKind::Main || width <= 0) return;
  // The exchange stores the new width, so the checks below run once for each change.
  if (std::exchange(m_coll_width, width) == width) return;
  const Vec2 pos = object().worldPosition();
  if (Coll_GetFooting(pos, pos).IsClear() && !IsOnWayOut(Coll_GetBody(pos))) return;
  // Who was put into something even on foot walks out of it by himself.
  if (Coll_GetFooting(pos, pos, true).IsClear()) Coll_GoWhereThereIsRoom();
}

void BaseCharacterController::Coll_GoWhereThereIsRoom() {
  const std::optional<Vec2> place = RoomSearch::Nearest(*this);
  if (!place) return;
  Move_SetPosition(*place);
  m_coll_start_contain_npc = m_coll_start_contain_map = false;
}

// Whether no step of that length leads anywhere.
bool BaseCharacterController::Coll_IsStuck(float length) const {
  const Vec2 pos = object().worldPosition();
  for (int x : {-1, 0, 1})
    for (int y : {-1, 0, 1})
      if ((x || y) &&
          Coll_CanStand(
              pos + Vec2{static_cast<float>(x), static_cast<float>(y)}.normalized() * length, pos))
        return false;
  return true;
}

void BaseCharacterController::Move_Update(bool ext_move, Vec2 ext_vec) {
  // Comes before the early returns, so a leader who stands still gets room as well.
  Coll_MakeRoom();
  if (!ext_move && (!m_move_ctrl || !m_move_ctrl->IsMove)) return;
  // Move_CheckEnable has to be asked first, since it also updates the speed, even when ext_move
  // moves him anyway.
  if (!Move_CheckEnable() && !ext_move) return;

  const CharacterManager& characters = *CharacterManager::Instance();
  const bool snapped = characters.IsMoveDirectionEight();
  const Vec2 dir =
      snapped ? Util_Extension::ConvertEightDirection(m_move_dir) : m_move_dir.normalized();
  const float length = Move_GetLength();
  const Vec2 from = object().worldPosition();
  Vec2 to;
  if (m_route.IsEnable()) {
    to = Tgt_Move(length);
  } else {
    to = from + dir * length;
    if (snapped && m_self_kind == eCharacterKind::Main && dir != Vec2{})
      to = Move_EightDirMoveByDestHitCheck(from, to, dir, length);
  }
  object().setWorldPosition(ext_move ? to + ext_vec : to);
  if (m_coll_enable) Move_DoCollision();

  if (m_self_kind != eCharacterKind::Main) return;
  using Kind = ePlayerAnimationKind;
  const bool idle =
      !m_anim_ctrl || m_anim_ctrl->GetAction() == Chara_GraphicInterface::eFixActionType::Idle;
  const Vec2 now = object().worldPosition();
  Follow_UpdatePosition(now, idle ? Kind::Idle : characters.GetNowDash() ? Kind::Run : Kind::Walk);
  // Measured after collision, so a step that was undone adds nothing.
  m_move_total_distance += (now - from).length();
}

// Who walks straight into the corner of something is led around it.
Vec2 BaseCharacterController::Move_EightDirMoveByDestHitCheck(Vec2 pos, Vec2 next, Vec2 dir,
                                                              float length) const {
  const Footing ahead = Coll_GetFooting(next, pos);
  if (!ahead.blocked) return next;
  const bool upright = std::abs(dir.y) >= COL_CORRECT_STRAIGHT;
  // Neither axis is straight enough, so he walks aslant: his exact direction replaces the snapped
  // one.
  if (!upright && std::abs(dir.x) < COL_CORRECT_STRAIGHT)
    return pos + m_move_dir.normalized() * length;

  const Vec2 side = upright ? Vec2{1, 0} : Vec2{0, 1};
  float way = Move_FindCorner(next, side);
  // The edges of tiles and cliffs may be slanted. Before somebody one stands still.
  if (way == 0 && !ahead.in_people) way = Move_FindSlant(pos, next, side);
  if (way == 0) return next;
  // Walking right, dir is (1, 0) and side (0, 1), so a way of 1 bends the step upwards;
  // normalizing keeps its length.
  const Vec2 bent = (dir + side * (way * COL_CORRECT_ADD)).normalized() * length;
  // Only his own steps lead him to another map.
  return IsOnWayOut(Coll_GetBody(pos + side * bent.dot(side))) ? next : pos + bent;
}

// To which side the way is open beside a corner: 1, -1, or 0 for none or both.
float BaseCharacterController::Move_FindCorner(Vec2 next, Vec2 side) const {
  const int sub_w = side.x > 0 ? COL_CORRECT_CHECK_SUB : 0, sub_h = COL_CORRECT_CHECK_SUB - sub_w;
  for (float far : {COL_CORRECT_DIV_FIRST, COL_CORRECT_DIV_SECOND}) {
    auto blocked = [&](Vec2 probe) {
      return Coll_IsCollision(probe, next, sub_w, sub_h, true, false, false);
    };
    // If only the positive side is blocked the way is -1, if only the negative one it is 1. Both
    // blocked ends the search with 0; both free goes on to the second distance.
    const bool ahead = blocked(next + side * far), behind = blocked(next - side * far);
    if (ahead != behind) return ahead ? -1 : 1;
    if (ahead) break;
  }
  return 0;
}

// The same, where the whole body gets past.
float BaseCharacterController::Move_FindSlant(Vec2 pos, Vec2 next, Vec2 side) const {
  for (float far : {0.06f, 0.12f, 0.18f}) {
    auto open = [&](float to) {
      const Vec2 beside = pos + side * to;
      return Coll_CanStand(beside, pos) && Coll_CanStand(next + side * to, beside);
    };
    // Here true means open, so the signs are the reverse of those in Move_FindCorner. If both
    // sides are closed at 0.06 and only the positive one opens at 0.12, the result is 1.
    const bool ahead = open(far), behind = open(-far);
    if (ahead != behind) return ahead ? 1 : -1;
    if (ahead) break;
  }
  return 0;
}

void BaseCharacterController::Move_DoCollision() {
  const Vec2 to = object().worldPosition(), from = m_move_prev_pos;
  // The whole step comes first, then its x part, then its y part, so he slides along a wall. From
  // (0, 0) to (1, 1) with everything to the right blocked he ends at (0, 1).
  for (Vec2 place : {to, Vec2{to.x, from.y}, Vec2{from.x, to.y}}) {
    const Footing footing = Coll_GetFooting(place, from);
    if (footing.blocked) continue;
    // Once he is out of what he was put into, he can't go back.
    m_coll_start_contain_npc &= footing.in_people;
    m_coll_start_contain_map &= footing.in_wall;
    return Move_SetPosition(place);
  }
  Move_SetPosition(from);
  // Only a step that was really tried can show that he is stuck; one blocked direction isn't
  // enough, all eight have to fail.
  if (to != from && Coll_IsStuck((to - from).length())) Coll_GoWhereThereIsRoom();
}

bool BaseCharacterController::CheckMoveDistanceOverOneChipSize() {
  constexpr float CELL = CharacterManager::MAP_CHIP_SIZE_UNIT;
  if (m_move_total_distance < CELL) return false;
  // Keeps the remainder for the next cell: 1.25 cells leave 0.25. Several cells at once, such as
  // 2.5, are reported once and leave 0.5.
  m_move_total_distance = std::fmod(m_move_total_distance, CELL);
  return true;
}

// --- routes

void BaseCharacterController::Tgt_Register(Vec2 pos) {
  MapRoutes::Root_Search(pos, false, false);
  MapRoutes::Root_PosListCreate(pos);
  Tgt_Register();
}

void BaseCharacterController::Tgt_CheckDirection() {
  // A zero direction ends the route, and left in m_move_dir it lets Move_CheckEnable bring him to
  // rest.
  m_move_dir = m_route.Direction(object().worldPosition());
  if (m_move_dir != Vec2{}) return;
  m_route.Stop();
  AnimStop();
}

Vec2 BaseCharacterController::Tgt_Move(float length) {
  const Vec2 from = object().worldPosition();
  // Without a step from the route he stays at from, and the direction is cleared so that he
  // doesn't walk on.
  const std::optional<Vec2> to = m_route.Step(from, length);
  if (!to) m_move_dir = {};
  if (!m_route.IsEnable()) AnimStop();
  return to.value_or(from);
}
