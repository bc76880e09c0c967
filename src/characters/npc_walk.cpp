/*
 * Moves a person step by step and keeps it out of walls and other characters. Register_Move turns
 * the record's cells into world units; after that Move_Update runs one of three branches: a
 * flight, a walk to a target, or idling, which waits out the rest and then picks the next goal.
 * Both moving branches set the new position first and then let Coll_DoCollision take it back if it
 * is blocked. Move_Stop ends a walk and starts the next rest, and a talk holds the whole cycle up
 * unless a script moves the person.
 */
#include "characters/chara_graphics.h"
#include "characters/character_manager.h"
#include "characters/map_samples.h"
#include "characters/npc_controller.h"
#include "core/util_extension.h"
#include "core/util_game.h"
#include "engine/base/clock.h"
#include "engine/base/random.h"
#include "engine/draw/tile_map.h"

// How a person walks: it rests, decides on a way, walks or runs away, and rests again.

namespace {
using MoveType = MapData_NPC_Move::eNPC_AutoMoveType;
using DirType = MapData_NPC_Move::eNPC_MoveDirType;
constexpr float CELL = Util_Game::MAP_CELL;

float Cells(int count) {
  return static_cast<float>(count) * CELL;
}

// Rows of the map's grid go downwards.
Rect MapRect(int x, int y, int w, int h) {
  Rect rect = Util_Game::ConvertGridToMapRect(x, y, w, h);
  // Mirrors the rect about the x axis, so its old upper bound becomes the new lower one: a rect
  // from 2 to 5 in y then spans -5 to -2.
  rect.y = -rect.max().y;
  return rect;
}
}  // namespace

// Needs m_data to be filled and the object to be in its place already, since the position decides
// where a route begins.
void NPCController::Register_Move() {
  const MapData_NPC_Move& move = m_data->m_move_ctrl;
  m_move_spd = move.m_speed;
  m_move_dis_min = Cells(move.m_can_dis_min);
  m_move_dis_max = Cells(move.m_can_dis_max);
  m_move_roots.clear();
  m_move_rects.clear();
  m_move_line_index = 0;
  const Vec2 here = object().worldPosition();
  if (move.m_enable && move.m_move_type == MoveType::Fixed) {
    // The coordinates come in parallel lists; what is left over in a longer one is ignored.
    const size_t points = std::min(move.m_fix_roots_x.size(), move.m_fix_roots_y.size());
    for (size_t i = 0; i < points; ++i)
      m_move_roots.push_back(Util_Game::ConvertGridToMapCoordinate(move.m_fix_roots_x[i],
                                                                   move.m_fix_roots_y[i], false));
    // The person counts as standing at the nearest point and sets out for the one after it.
    // Without points the index is 0, and Move_Upd_Idle returns before using it.
    auto nearest = std::min_element(m_move_roots.begin(), m_move_roots.end(), [&](Vec2 a, Vec2 b) {
      return (a - here).length() < (b - here).length();
    });
    m_move_line_index = static_cast<int>(nearest - m_move_roots.begin());
  } else if (move.m_enable) {
    const TileMap* map = TileMap::current();
    // Without a current map, a person allowed everywhere is limited to the areas in its record.
    if (move.m_map_all_move && map) {
      m_move_rects.push_back(MapRect(0, 0, map->width(), map->height()));
    } else {
      const size_t areas =
          std::min({move.m_can_move_rects_x.size(), move.m_can_move_rects_y.size(),
                    move.m_can_move_rects_w.size(), move.m_can_move_rects_h.size()});
      for (size_t i = 0; i < areas; ++i)
        m_move_rects.push_back(MapRect(move.m_can_move_rects_x[i], move.m_can_move_rects_y[i],
                                       move.m_can_move_rects_w[i], move.m_can_move_rects_h[i]));
    }
  }
  Move_Initialize();
}

void NPCController::Move_Initialize() {
  Move_ValReset();
  m_move_tgt_pos = {};
  m_move_prev_pos = object().worldPosition();
  m_move_interval = false;
  m_move_auto_cancel = m_talk_listens = false;
}

void NPCController::Move_ValReset() {
  m_move_tgt_exist = m_move_evt = m_move_esc_enable = false;
  m_move_esc_total_dis = m_move_esc_one_dis = 0;
  m_move_esc_interval = -1;
}

void NPCController::Move_SetPosition(Vec2 pos) {
  object().setWorldPosition(pos);
  // Moves the fallback place along; otherwise the next blocked step would throw the person back to
  // where it stood before the jump.
  m_move_prev_pos = pos;
}

void NPCController::Move_Stop(bool interval_set, bool anim_reset) {
  Move_ValReset();
  if (interval_set) Move_CalcInteval();
  if (anim_reset && TurnsWithMovement())
    m_anim_ctrl->SetAction(Chara_GraphicInterface::eFixActionType::Idle);
}

void NPCController::Move_CalcInteval() {
  // A person that doesn't move on its own gets no rest, even when Move_Stop asks for one.
  if (!m_data || !m_data->m_move_ctrl.m_enable) return;
  const MapData_NPC_Move& move = m_data->m_move_ctrl;
  m_move_interval = true;
  m_move_interval_time =
      Time::now() + Random::shared().range(move.m_interval_min, move.m_interval_max);
}

void NPCController::Move_SetAutoCancel(bool active) {
  // Only switching it on starts a rest, so repeated calls with true don't prolong it. While it is
  // on, no new goals are chosen, but a walk under way is finished.
  if (active && !m_move_auto_cancel) Move_CalcInteval();
  m_move_auto_cancel = active;
}

void NPCController::Anim_Walk(Vec2 dir) {
  if (TurnsWithMovement())
    m_anim_ctrl->SetAnimationFromDirection(dir, Chara_GraphicInterface::eFixActionType::Move,
                                           false);
}

void NPCController::Move_SetTargetPosition(Vec2 pos, int dir_fix, bool evt) {
  m_move_tgt_pos = pos;
  m_move_tgt_exist = true;
  m_move_evt = evt;
  m_move_esc_enable = false;  // or it would go on running from the leader
  m_talk_look.Keep();
  Anim_Walk(dir_fix == -1 ? (pos - object().worldPosition()).normalized()
                          : eAnimDirExtension::GetVector(dir_fix));
}

void NPCController::Move_Update() {
  if (!m_data || !m_active) return;
  if (m_talk_listens && !m_move_evt) {
    // Pushes the end of the rest back by the length of the frame, so that as much of it remains
    // after the talk as before. A script's walk isn't held up.
    m_move_interval_time += Time::delta();  // its rest is still to come
    return;
  }
  // The cap keeps a long frame from turning into a leap past obstacles, and a negative speed gives
  // no step at all.
  const float length =
      std::clamp(m_move_spd * Time::delta(), 0.0f, CharacterManager::CHR_MOVE_DIS_MAX);
  // Has to come before the target check: a flight sets m_move_tgt_exist too, but its
  // m_move_tgt_pos isn't a goal.
  if (m_move_esc_enable) return Move_Upd_Escaping(length);
  if (m_move_tgt_exist) return Move_Upd_Target(length);
  Move_Upd_Idle();
}

void NPCController::Move_Upd_Escaping(float length) {
  const MapData_NPC_Move& move = m_data->m_move_ctrl;
  m_move_esc_total_dis += length;
  m_move_esc_one_dis += length;
  object().setWorldPosition(object().worldPosition() + m_move_esc_dir * length);
  if (m_move_esc_total_dis >= Cells(move.m_esc_can_move_dis)) {
    Move_Stop(true, true);
    // Must follow Move_Stop, which sets this time back to -1.
    m_move_esc_interval = Time::now() + move.m_esc_interval;
  } else if (m_move_esc_one_dis > CELL && !Move_Upd_Escape()) {
    Move_Stop(true, true);
  }
  Coll_DoCollision(true);
}

void NPCController::Move_Upd_Target(float length) {
  Vec2 pos = object().worldPosition();
  const bool there = Util_Extension::StepToward(pos, m_move_tgt_pos, length);
  object().setWorldPosition(pos);
  if (there) {
    // Also clears m_move_evt, so after a script's walk the person is on its own again.
    Move_Stop(true, true);
    if (!m_move_roots.empty())
      m_move_line_index = (m_move_line_index + 1) % static_cast<int>(m_move_roots.size());
  }
  Coll_DoCollision(false);
}

void NPCController::Move_Upd_Idle() {
  const MapData_NPC_Move& move = m_data->m_move_ctrl;
  if (!move.m_enable || m_move_auto_cancel) return;
  // During a rest nothing is decided, so a flight doesn't start then either.
  if (m_move_interval && Time::now() <= m_move_interval_time) return;
  m_move_interval = false;
  const Vec2 from = object().worldPosition();
  if (move.m_move_type == MoveType::Fixed) {
    if (m_move_roots.empty()) return;
    // Wraps round at the end: with three points and index 2, the next is 0. The index itself moves
    // on only at arrival, so a barred point is tried again after the rest.
    const size_t next = static_cast<size_t>(m_move_line_index + 1) % m_move_roots.size();
    m_move_tgt_pos = m_move_roots[next];
    m_move_tgt_exist = true;
  } else if (move.m_move_type != MoveType::Random || !Move_Upd_Random()) {
    return;
  }
  constexpr float PROBE = 0.024f;
  const Vec2 dir = (m_move_tgt_pos - from).normalized();
  // Tries a tiny step first, so that the person doesn't start its walking look against a wall. If
  // barred, it gives up the goal and rests.
  if (IsCollisionMap(from + dir * PROBE, from)) {
    Move_ValReset();
    Move_CalcInteval();
  } else {
    Anim_Walk(dir);
  }
}

// True when it has chosen a place to walk to.
bool NPCController::Move_Upd_Random() {
  // A flight that has begun gives false as well: it has its direction, and the caller must not
  // probe or turn towards a target.
  if (Move_Upd_Escape()) return false;
  const MapData_NPC_Move& move = m_data->m_move_ctrl;
  m_move_esc_enable = false;
  m_move_esc_total_dis = m_move_esc_one_dis = 0;
  // No rest is set here, so such a person looks out for the leader again on the next update.
  if (move.m_esc_other_stop) return false;
  constexpr Vec2 DIRS[] = {{0, 1},
                           {0, -1},
                           {1, 0},
                           {-1, 0},
                           Util::UnitVector2RightUp,
                           Util::UnitVector2LeftUp,
                           Util::UnitVector2RightDown,
                           Util::UnitVector2LeftDown};
  Random& random = Random::shared();
  // The straight ways stand first in DIRS, so a draw below 4 leaves out the diagonals.
  const int dir = random.range(0, move.m_dir_type == DirType::Four ? 4 : 8);
  const Vec2 goal =
      object().worldPosition() + DIRS[dir] * random.range(m_move_dis_min, m_move_dis_max);
  // The middle of its collision box counts here, not its feet. A goal outside costs a rest before
  // the next draw.
  if (!Move_IsAllowed(Coll_GetRect(goal).center())) {
    Move_CalcInteval();
    return false;
  }
  m_move_tgt_pos = goal;
  return m_move_tgt_exist = true;
}

bool NPCController::Move_IsAllowed(Vec2 point) const {
  // Without areas nothing is allowed, so the person neither wanders nor flees.
  return std::any_of(m_move_rects.begin(), m_move_rects.end(),
                     [&](const Rect& area) { return area.contains(point); });
}

// True while it runs from the leader; decides anew where to.
bool NPCController::Move_Upd_Escape() {
  const MapData_NPC_Move& move = m_data->m_move_ctrl;
  const Object* leader = CharacterManager::Instance()->MainPlayer_GetTransform();
  if (!move.m_esc_enable || !leader || Time::now() < m_move_esc_interval) return false;
  const Vec2 away = object().worldPosition() - leader->worldPosition();
  // The limit itself still counts as near: with m_esc_start_dis at 3, a leader three cells away
  // sets it running.
  if (away.length() > Cells(move.m_esc_start_dis)) return false;
  Vec2 dir = m_move_esc_dir;
  if (move.m_dir_type == DirType::Four) dir = Util_Extension::ConvertFourDirection(away);
  if (move.m_dir_type == DirType::Eight) dir = Util_Extension::ConvertEightDirection(away);
  if (!Move_FindEscape(dir)) return false;
  // The walking look is set only at the start or on a turn, not again for each cell on the same
  // course.
  if (!m_move_esc_enable || dir != m_move_esc_dir) Anim_Walk(dir);
  m_move_esc_dir = dir;
  // Starts the count for the next cell; Move_Upd_Escaping asks again once more than one cell is
  // covered.
  m_move_esc_one_dis = 0;
  return m_move_esc_enable = m_move_tgt_exist = true;
}

// Where that way is barred, to one of the sides.
bool NPCController::Move_FindEscape(Vec2& dir) const {
  const Vec2 from = object().worldPosition();
  auto free = [&](Vec2 way) {
    const Vec2 to = from + way * CELL;
    return Move_IsAllowed(to) && !IsCollisionMap(to, from);
  };
  if (free(dir)) return true;
  // Chance picks the side tried first, the other follows. Straight back towards the leader is
  // never tried.
  const float side = Random::shared().range(0, 2) == 0 ? 90.0f : -90.0f;
  for (float turn : {side, -side})
    if (const Vec2 way = Util_Extension::RotateToDegree(dir, turn); free(way)) {
      dir = way;
      return true;
    }
  return false;
}

// --- listening

void NPCController::Talk_Begin(Vec2 speaker) {
  if (m_move_evt) return;
  m_talk_listens = true;
  auto* look = dynamic_cast<Chara_Xml*>(m_anim_ctrl.get());
  if (!look || !TurnsWithMovement() || m_anim_emotion.IsShown()) return;
  // Move_Update halts a listener, so its walking look has to end here; Talk_End brings it back if
  // the walk is still unfinished.
  if (m_move_tgt_exist) look->SetAction(Chara_Xml::eFixActionType::Idle);
  m_talk_look.Turn(*look, Anim_GetDirectionTo(speaker));
}

void NPCController::Talk_End() {
  m_talk_listens = false;
  m_talk_look.Revert();
  if (m_move_evt || !m_move_tgt_exist) return;
  Anim_Walk(m_move_esc_enable ? m_move_esc_dir
                              : (m_move_tgt_pos - object().worldPosition()).normalized());
}

// --- what is in its way

bool NPCController::IsCollisionMap(Vec2 pos, Vec2 prev_pos) const {
  constexpr float INSET = 0.0002f;  // whoever stands beside a wall doesn't touch it
  const Rect now = Coll_GetRect(pos).grown(-INSET);
  const TileMap* map = TileMap::current();
  // Most steps lead over open ground, and need no closer look.
  const Vec2 way = pos - prev_pos;
  // Covers the old and the new box together. A box at x 10 with width 4 that came 2 to the right
  // gives x 8 and width 6, so 8 to 14.
  const Rect swept = Rect{now.x - std::max(way.x, 0.0f), now.y - std::max(way.y, 0.0f),
                          now.w + std::abs(way.x), now.h + std::abs(way.y)}
                         .grown(INSET / 2);
  if (m_data->m_coll_map && map && !map->isOpenGround(swept)) {
    // Each sampled point must be free and allow the step between here and the previous place,
    // which is checked backwards from the new point.
    const bool blocked = MapSamples::any(now, 0, 0, [&](Vec2 point) {
      return !map->isFree(point) || !map->canStep(point, point + prev_pos - pos, false, true);
    });
    if (blocked || !MapSamples::isInside(*map, now) || !MapSamples::isLevel(*map, now, false))
      return true;
  }
  // From here on it is about other characters; a person that stops nobody isn't stopped by them
  // either.
  if (!m_data->m_coll_player) return false;
  const CharacterManager& characters = *CharacterManager::Instance();
  return characters.IsColl_Crowd(now) || characters.Trsr_IsCollision(now, true) ||
         characters.Varnek_IsCollision(now, true) || characters.Rider_Collision(now, true);
}

void NPCController::Coll_DoCollision(bool fix_anim_stop) {
  if (m_coll_enable && (m_data->m_coll_player || m_data->m_coll_map) &&
      IsCollisionMap(object().worldPosition(), m_move_prev_pos)) {
    object().setWorldPosition(m_move_prev_pos);
    // A fleeing person goes idle in any case. Otherwise one whose longest rest is 0 keeps its
    // walking look, as it may set out again at once.
    Move_Stop(true, fix_anim_stop || m_data->m_move_ctrl.m_interval_max > 0);
  }
  m_move_prev_pos = object().worldPosition();
}

// --- its shadow

void NPCController::Shadow_SetTargetPos(Vec2 pos) {
  m_shadow_target_pos = pos;
  m_shadow_tgt_exist = true;
}

void NPCController::Shadow_Update() {
  if (!m_active || !m_shadow || !m_shadow_tgt_exist) return;
  Vec2 pos = m_shadow->object().localPosition();
  // StepToward is true on arrival, which ends the shadow's walk. The position is local, so the
  // shadow also moves along with the person.
  m_shadow_tgt_exist =
      !Util_Extension::StepToward(pos, m_shadow_target_pos, m_shadow_speed * Time::delta());
  m_shadow->object().setLocalPosition(pos);
}
