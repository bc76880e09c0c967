/*
 * Leads a walker along the points of AStar::ROOTS_POS, with m_tgt_analyz_p as the next one. Start
 * comes first, then one Step per frame until it returns nothing or IsEnable turns false. The
 * points are shared, so another search changes the route under a running walk.
 */
#include "characters/route_walk.h"

#include "characters/a_star.h"
#include "characters/map_routes.h"
#include "core/util_extension.h"
#include "engine/base/clock.h"

void RouteWalk::Start() {
  *this = {};
  m_tgt_enable = true;
}

void RouteWalk::Stop() {
  m_tgt_enable = false;
  m_tgt_analyz_p = 0;
}

bool RouteWalk::IsOver() const {
  return m_tgt_analyz_p >= AStar::ROOT_POS_INDEX;
}

// What is only a rounding error away counts as reached: nobody can walk so little.
Vec2 RouteWalk::Direction(Vec2 from) {
  for (; !IsOver(); ++m_tgt_analyz_p) {
    const Vec2 way = AStar::ROOTS_POS[static_cast<size_t>(m_tgt_analyz_p)] - from;
    if (!Util_Extension::ApproximatelyZero(way)) return way;
  }
  return {};
}

std::optional<Vec2> RouteWalk::Step(Vec2 from, float length) {
  if (!Watch(from) || IsOver()) {
    Stop();
    return std::nullopt;
  }
  Vec2 to = from;
  const Vec2 point = AStar::ROOTS_POS[static_cast<size_t>(m_tgt_analyz_p)];
  if (Util_Extension::StepToward(to, point, length)) ++m_tgt_analyz_p;
  // Stop sets the index back to 0, so from here on IsEnable tells that the walk has ended, not
  // IsOver.
  if (IsOver()) Stop();
  return to;
}

bool RouteWalk::Watch(Vec2 from) {
  constexpr float LOOK_EVERY = 0.1f, GIVE_UP = 0.5f, STEP = 0.03f;
  if ((from - m_stop_place).length() >= STEP) {
    m_stop_place = from;
    m_stop_time = 0;
  }
  const float before = std::exchange(m_stop_time, m_stop_time + Time::delta());
  if (m_stop_time >= GIVE_UP) return false;
  // True once per tenth of a second: from 0.09 to 0.11 the whole tenths go from 0 to 1. A way
  // around is a new route, so it starts at point 0.
  const bool looks = TruncToInt(before / LOOK_EVERY) < TruncToInt(m_stop_time / LOOK_EVERY);
  if (looks && MapRoutes::Root_GoAround()) m_tgt_analyz_p = 0;
  return true;
}
