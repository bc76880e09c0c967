#include "characters/a_star.h"
#include "characters/base_character_controller.h"
#include "characters/character_manager.h"
#include "characters/map_routes.h"
#include "core/util_extension.h"
#include "data/map_rules.h"
#include "engine/base/clock.h"
#include "progress/save_data_manager.h"

// How the leader walks.

void BaseCharacterController::Move_SetPosition(Vec2 pos) {
  object().setWorldPosition(pos);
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
  return std::clamp(speed * Time::delta(), 0.0f, CharacterManager::CHR_MOVE_DIS_MAX);
}

// Whoever has climbed into a machine takes more room, and mustn't get stuck where he has too
// little.
void BaseCharacterController::Coll_MakeRoom() {
  const float width = Coll_GetRect().w;
  if (m_self_kind != eCharacterKind::Main || width <= 0) return;
  const float before = std::exchange(m_coll_width, width);
  if (before <= 0 || before >= width) return;

  const Vec2 pos = object().worldPosition();
  auto fits = [&](Vec2 place) { return !Coll_IsCollision(place, place, 0, 0, true, false, false); };
  if (fits(pos)) return;
  for (const float far : {0.06f, 0.12f, 0.18f, 0.24f})
    for (const Vec2 way :
         {Vec2{-1, 0}, {1, 0}, {0, -1}, {0, 1}, {-1, -1}, {1, -1}, {-1, 1}, {1, 1}})
      if (fits(pos + way * far)) return Move_SetPosition(pos + way * far);
  CheckStartContain();
}

void BaseCharacterController::Move_Update(bool ext_move, Vec2 ext_vec) {
  Coll_MakeRoom();
  if (!ext_move && (!m_move_ctrl || !m_move_ctrl->IsMove)) return;
  if (!Move_CheckEnable() && !ext_move) return;

  const CharacterManager& characters = *CharacterManager::Instance();
  const bool snapped = characters.IsMoveDirectionEight();
  const Vec2 dir =
      snapped ? Util_Extension::ConvertEightDirection(m_move_dir) : m_move_dir.normalized();
  const float length = Move_GetLength();
  const Vec2 from = object().worldPosition();
  Vec2 to;
  if (m_tgt_enable) {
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
  m_move_total_distance += (now - from).length();
}

// Who walks straight into the corner of something is led around it.
Vec2 BaseCharacterController::Move_EightDirMoveByDestHitCheck(Vec2 pos, Vec2 next, Vec2 dir,
                                                              float length) {
  if (!Coll_IsCollision(next, pos, 0, 0, true, false, false)) return next;
  const bool upright = std::abs(dir.y) >= COL_CORRECT_STRAIGHT;
  if (!upright && std::abs(dir.x) < COL_CORRECT_STRAIGHT)
    return pos + m_move_dir.normalized() * length;

  const Vec2 side = upright ? Vec2{1, 0} : Vec2{0, 1};
  auto bent = [&](float way) { return pos + (dir + side * way).normalized() * length; };
  const int sub_w = upright ? COL_CORRECT_CHECK_SUB : 0, sub_h = COL_CORRECT_CHECK_SUB - sub_w;
  for (float way : {COL_CORRECT_DIV_FIRST, COL_CORRECT_DIV_SECOND}) {
    auto blocked = [&](Vec2 probe) {
      return Coll_IsCollision(probe, next, sub_w, sub_h, true, false, false);
    };
    const bool ahead = blocked(next + side * way), behind = blocked(next - side * way);
    if (ahead && behind) break;
    if (ahead != behind) return bent(ahead ? -COL_CORRECT_ADD : COL_CORRECT_ADD);
  }
  // Things and cliffs are in the way of the whole body.
  for (float way : {0.06f, 0.12f, 0.18f}) {
    auto open = [&](float to) {
      return !Coll_IsCollision(pos + side * to, pos, 0, 0, true, false, false) &&
             !Coll_IsCollision(next + side * to, pos + side * to, 0, 0, true, false, false);
    };
    const bool ahead = open(way), behind = open(-way);
    if (ahead != behind) return bent(ahead ? COL_CORRECT_ADD : -COL_CORRECT_ADD);
    if (ahead) break;
  }
  return next;
}

void BaseCharacterController::Move_DoCollision() {
  const Vec2 to = object().worldPosition(), from = m_move_prev_pos;
  Vec2 end = from;
  for (Vec2 place : {to, Vec2{to.x, from.y}, Vec2{from.x, to.y}})
    if (!Coll_IsCollision(place, from, 0, 0, true, false, false)) {
      end = place;
      break;
    }
  Move_SetPosition(end);
}

bool BaseCharacterController::CheckMoveDistanceOverOneChipSize() {
  constexpr float CELL = CharacterManager::MAP_CHIP_SIZE_UNIT;
  if (m_move_total_distance < CELL) return false;
  m_move_total_distance = std::fmod(m_move_total_distance, CELL);
  return true;
}

// --- routes

void BaseCharacterController::Tgt_Register() {
  m_tgt_enable = true;
  m_tgt_analyz_p = 0;
}

void BaseCharacterController::Tgt_Register(Vec2 pos) {
  MapRoutes::Root_Search(pos, false, false);
  MapRoutes::Root_PosListCreate(pos);
  Tgt_Register();
}

void BaseCharacterController::Tgt_Stop(Vec2) {
  m_tgt_enable = false;
  m_tgt_analyz_p = 0;
}

void BaseCharacterController::Tgt_CheckDirection() {
  const Vec2 pos = object().worldPosition();
  m_move_dir = {};
  if (m_tgt_analyz_p < AStar::ROOT_POS_INDEX)
    m_move_dir = AStar::ROOTS_POS[static_cast<size_t>(m_tgt_analyz_p)] - pos;
  if (m_move_dir != Vec2{}) return;
  Tgt_Stop(pos);
  AnimStop();
}

Vec2 BaseCharacterController::Tgt_Move(float length) {
  const Vec2 from = object().worldPosition();
  const MapRoutes::eWay way = MapRoutes::Root_Watch(from);
  if (way == MapRoutes::eWay::New) m_tgt_analyz_p = 0;
  if (way == MapRoutes::eWay::None || m_tgt_analyz_p >= AStar::ROOT_POS_INDEX) {
    Tgt_Stop(from);
    m_move_dir = {};
    AnimStop();
    return from;
  }
  const Vec2 goal = AStar::ROOTS_POS[static_cast<size_t>(m_tgt_analyz_p)];
  Vec2 to = from;
  if (!Util_Extension::StepToward(to, goal, length)) return to;
  if (++m_tgt_analyz_p < AStar::ROOT_POS_INDEX) return to;
  Tgt_Stop(to);
  AnimStop();
  return to;
}
