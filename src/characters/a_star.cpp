/*
 * Searches a grid with A* and turns the result into points to walk to. CacheCreate sizes the
 * arrays for a map and has to come before a search; SetObjectColl then adds things that stand in
 * the way. RootSearch opens neighbours into a heap, takes the best one until it is the goal, and
 * follows the parents back into ROOTS. CreateRootsPos makes ROOTS_POS from that. Both lists are
 * static, so another instance's search overwrites them.
 */
#include "characters/a_star.h"

#include <algorithm>
#include <limits>

void AStar::CacheCreate(Grid grid, std::vector<bool> map_colls,
                        std::span<const int16_t> map_steps) {
  m_grid = grid;
  m_map_colls = std::move(map_colls);
  m_map_steps.assign(map_steps.begin(), map_steps.end());
  const size_t length = m_map_colls.size();
  m_obj_colls.assign(length, false);
  m_node_list.assign(length, {});
  for (size_t i = 0; i < length; ++i) {
    m_node_list[i].x = static_cast<int16_t>(static_cast<int>(i) % grid.w);
    m_node_list[i].y = static_cast<int16_t>(static_cast<int>(i) / grid.w);
  }
  // A place is opened at most once per search, so even the longest way fits into this many
  // entries.
  ROOTS.assign(length, {});
  ROOTS_POS.reserve(length + 2);
  ROOT_INDEX = -1;
  Reset();
}

// --- places

Vec2 AStar::FeetAt(sPoint place) const {
  // Rows count downward while the world's y grows upward, hence the minus. With pitch and body 1,
  // place (2, 3) has its feet at (2.5, -4).
  return {static_cast<float>(place.m_x) * m_grid.pitch + m_grid.body / 2,
          -static_cast<float>(place.m_y) * m_grid.pitch - m_grid.body};
}

bool AStar::IsBlocked(int x, int y) const {
  if (x < 0 || y < 0 || x >= m_grid.w || y >= m_grid.h) return true;
  const auto at = static_cast<size_t>(x + y * m_grid.w);
  // Skipping collisions lifts the walls alone; a place marked by SetObjectColl still blocks.
  return (m_map_colls[at] && !m_coll_skip) || m_obj_colls[at];
}

AStar::Around AStar::PlacesAround(Vec2 a, Vec2 b) const {
  constexpr float TOLERANCE = 0.1f;  // of a pitch: whoever stands beside a wall may lean on it
  auto first = [](float place) { return TruncToInt(std::floor(place + TOLERANCE)); };
  auto last = [](float place) { return TruncToInt(std::ceil(place - TOLERANCE)); };
  // These undo FeetAt, and the results are rounded outward. With pitch and body 1, feet at x 2.8
  // are at column 2.3 and touch columns 2 to 3, but at x 2.55 the tolerance leaves column 2 alone.
  auto column = [&](float x) { return (x - m_grid.body / 2) / m_grid.pitch; };
  auto row = [&](float y) { return (-y - m_grid.body) / m_grid.pitch; };
  return {first(column(std::min(a.x, b.x))), first(row(std::max(a.y, b.y))),
          last(column(std::max(a.x, b.x))), last(row(std::min(a.y, b.y)))};
}

AStar::sPoint AStar::PlaceNear(Vec2 feet) const {
  const Around around = PlacesAround(feet, feet);
  sPoint best;
  float best_rank = std::numeric_limits<float>::max();
  for (int row = around.top; row <= around.bottom; ++row)
    for (int column = around.left; column <= around.right; ++column) {
      const int x = std::clamp(column, 0, m_grid.w - 1), y = std::clamp(row, 0, m_grid.h - 1);
      // Inside the map, the places around the feet are less than two pitches away, so this detour
      // puts a free one ahead of a blocked one.
      const float detour = IsBlocked(x, y) ? 2 * m_grid.pitch : 0;
      const float rank = (FeetAt({x, y}) - feet).length() + detour;
      if (rank >= best_rank) continue;
      best_rank = rank;
      best = {x, y};
    }
  return best;
}

bool AStar::IsOpen(Vec2 from, Vec2 to) const {
  const Around around = PlacesAround(from, to);
  // Heights are compared with the upper left place of the area, not from neighbour to neighbour:
  // heights 0, 1, 2 in a row aren't open, though each step could be walked.
  const int first = around.left + around.top * m_grid.w;
  for (int y = around.top; y <= around.bottom; ++y)
    for (int x = around.left; x <= around.right; ++x)
      if (IsBlocked(x, y) || !IsLevel(first, x + y * m_grid.w)) return false;
  return true;
}

void AStar::ResetObjectColls() {
  m_obj_colls.assign(m_map_colls.size(), false);
}

// Marks the places where a body would overlap the thing, not just those it lies on. With pitch and
// body 1, a thing from x 2 to 3.5 blocks columns 2 and 3; with a larger body, column 1 as well.
void AStar::SetObjectColl(Rect thing) {
  constexpr float TOUCH = 0.01f;  // less than this isn't in the way
  auto first = [&](float edge) {
    return std::max(TruncToInt(std::floor((edge + TOUCH - m_grid.body) / m_grid.pitch)) + 1, 0);
  };
  auto last = [&](float edge, int count) {
    return std::min(TruncToInt(std::ceil((edge - TOUCH) / m_grid.pitch)) - 1, count - 1);
  };
  for (int y = first(-thing.max().y); y <= last(-thing.y, m_grid.h); ++y)
    for (int x = first(thing.x); x <= last(thing.max().x, m_grid.w); ++x)
      m_obj_colls[static_cast<size_t>(x + y * m_grid.w)] = true;
}

// --- the search

void AStar::RootSearch(int sx, int sy, int gx, int gy, bool coll_skip, bool step_skip) {
  Reset();
  // A start below the last row is turned down by OpenNode. A goal beyond the right or lower edge
  // passes, and the search then ends at the nearest place.
  if (sx < 0 || sx >= m_grid.w || sy < 0 || gx < 0 || gy < 0) return;
  for (Node& node : m_node_list) node.opened = false;
  m_node_opens.clear();
  m_node_order.clear();
  m_picks.clear();
  m_goal_x = gx;
  m_goal_y = gy;
  SetSkip(coll_skip, step_skip);

  const int start = sx + sy * m_grid.w;
  if (OpenNode(start, start, -1) < 0) return;
  // The start is expanded directly, so it leaves the heap again. m_node_order keeps its entry, as
  // heap items refer to that list by position.
  m_node_opens.clear();
  int now = start;
  while (now != -1 && m_node_list[static_cast<size_t>(now)].rest > 0) {
    OpenAround(now);
    now = TakeBest();
  }
  // Running out of places still counts as success. ROOTS may then hold the start alone, with
  // ROOT_INDEX 0.
  if (now == -1) now = Nearest(start);

  ROOT_INDEX = -1;
  for (; now != -1; now = m_node_list[static_cast<size_t>(now)].parent) {
    const Node& node = m_node_list[static_cast<size_t>(now)];
    ROOTS[static_cast<size_t>(++ROOT_INDEX)] = {node.x, node.y};
  }
  m_root_success = true;
}

bool AStar::IsLevel(int a, int b) const {
  if (m_step_skip || m_map_steps.empty()) return true;
  return std::abs(m_map_steps[static_cast<size_t>(a)] - m_map_steps[static_cast<size_t>(b)]) <= 1;
}

// Returns the index if the place is newly opened, KNOWN if it was opened before and
// OPEN_RES_NOT_MOVE if it can't be entered. A known place keeps its first parent and cost.
int AStar::OpenNode(int index, int from, int parent) {
  if (index < 0 || index >= std::ssize(m_node_list)) return OPEN_RES_NOT_MOVE;
  const auto at = static_cast<size_t>(index);
  if (!m_coll_skip && m_map_colls[at]) return OPEN_RES_NOT_MOVE;
  // Whoever stands on the start is the leader.
  if (index != from && (m_obj_colls[at] || !IsLevel(index, from))) return OPEN_RES_NOT_MOVE;
  Node& node = m_node_list[at];
  if (node.opened) return KNOWN;
  node.opened = true;
  node.cost = parent < 0 ? 0 : m_node_list[static_cast<size_t>(parent)].cost + 1;
  // Counted in straight steps. From (0, 0) to (3, 2) it is 5; after one diagonal step the score is
  // 1 + 3 = 4, so cutting across is preferred.
  node.rest = std::abs(m_goal_x - node.x) + std::abs(m_goal_y - node.y);
  node.parent = parent;
  m_node_opens.push_back({.order = m_node_order.size(),
                          .cost = static_cast<uint64_t>(node.cost),
                          .score = static_cast<uint64_t>(node.Score())});
  std::push_heap(m_node_opens.begin(), m_node_opens.end(), std::greater<>{});
  m_node_order.push_back(index);
  return index;
}

void AStar::OpenAround(int index) {
  const Node& node = m_node_list[static_cast<size_t>(index)];
  // Without the -1, a step right from the end of a row would land at the start of the next one. Up
  // and down need no test, since OpenNode turns down an index outside the list.
  const int right = node.x < m_grid.w - 1 ? index + 1 : -1, left = node.x > 0 ? index - 1 : -1;
  const int down = index + m_grid.w, up = index - m_grid.w;
  // KNOWN counts as free here, or a corner would be closed just because its side was opened
  // earlier.
  auto open = [&](int next) { return OpenNode(next, index, index) != OPEN_RES_NOT_MOVE; };
  const bool to_right = open(right), to_left = open(left), to_down = open(down), to_up = open(up);
  // A corner is cut only where both ways around it are free.
  auto cut = [&](bool free, int side, int row) {
    // With a width of 10, index 55, right 56 and up 45 give the diagonal 46.
    const int next = side + row - index;
    if (free && IsLevel(next, side) && IsLevel(next, row)) OpenNode(next, index, index);
  };
  cut(to_up && to_right, right, up);
  cut(to_up && to_left, left, up);
  cut(to_down && to_right, right, down);
  cut(to_down && to_left, left, down);
}

int AStar::TakeBest() {
  if (m_node_opens.empty()) return -1;
  std::pop_heap(m_node_opens.begin(), m_node_opens.end(), std::greater<>{});
  const int index = m_node_order[m_node_opens.back().order];
  m_node_opens.pop_back();
  m_picks.push_back({index, m_node_list[static_cast<size_t>(index)].Score()});
  return index;
}

// Of what was visited before the search went too far out of its way.
int AStar::Nearest(int start) const {
  int nearest = start, rest = m_node_list[static_cast<size_t>(start)].rest;
  // With 5 steps left at the start, the scan ends at the first pick that scores above 10. Of
  // equally near places the earlier pick stays.
  const int limit = 2 * rest;
  for (const Pick& pick : m_picks) {
    if (pick.score > limit) break;
    const int way = m_node_list[static_cast<size_t>(pick.index)].rest;
    if (way < rest) {
      nearest = pick.index;
      rest = way;
    }
  }
  return nearest;
}

void AStar::CreateRootsPos(Vec2 goal) {
  ROOTS_POS.clear();
  if (m_root_success) {
    // Leaves out the start, where the walker already is: a ROOT_INDEX of 3 gives entries 2, 1, 0.
    // If the start is also the goal, that single place is kept, so the list isn't empty.
    for (int i = std::max(ROOT_INDEX - 1, 0); i >= 0; --i)
      ROOTS_POS.push_back(FeetAt(ROOTS[static_cast<size_t>(i)]));
  } else {
    ROOTS_POS.push_back(goal);
  }
  ROOT_POS_INDEX = static_cast<int>(ROOTS_POS.size());
}
