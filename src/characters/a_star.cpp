#include "characters/a_star.h"

#include <algorithm>
#include <limits>

#include "core/util_game.h"

void AStar::CacheCreate(int w, int h, std::vector<bool> map_colls,
                        std::span<const int16_t> map_steps) {
  m_map_width = w;
  m_map_height = h;
  m_map_colls = std::move(map_colls);
  m_map_steps.assign(map_steps.begin(), map_steps.end());
  const size_t length = m_map_colls.size();
  m_obj_colls.assign(length, false);
  m_node_list.assign(length, {});
  for (size_t i = 0; i < length; ++i) {
    m_node_list[i].x = static_cast<int16_t>(static_cast<int>(i) % w);
    m_node_list[i].y = static_cast<int16_t>(static_cast<int>(i) / w);
  }
  ROOTS.assign(length, {});
  ROOTS_POS.assign(std::max<size_t>(length, 1), {});
  ROOT_INDEX = ROOT_POS_INDEX = -1;
  Reset();
}

void AStar::ResetObjectColls() {
  m_obj_colls.assign(m_map_colls.size(), false);
}

void AStar::SetObjectColl(Vec2 corner, int w, int h) {
  constexpr float kInside = 0.00001f;
  const float x = corner.x + kInside, y = kInside - corner.y;
  if (x < 0 || y < 0) return;
  const int left = TruncToInt(x / Util_Game::MAP_CELL), top = TruncToInt(y / Util_Game::MAP_CELL);
  for (int row = top; row < std::min(top + h, m_map_height); ++row)
    for (int column = left; column < std::min(left + w, m_map_width); ++column)
      m_obj_colls[static_cast<size_t>(row * m_map_width + column)] = true;
}

void AStar::RootSearch(int sx, int sy, int gx, int gy, bool coll_skip, bool step_skip) {
  Reset();
  if (sx < 0 || sx >= m_map_width || sy < 0 || gx < 0 || gy < 0) return;
  for (Node& node : m_node_list) node.opened = false;
  m_node_opens.clear();
  m_picks.clear();
  m_goal_x = gx;
  m_goal_y = gy;
  m_coll_skip = coll_skip;
  m_step_skip = step_skip;

  const int start = sx + sy * m_map_width;
  if (OpenNode(start, start, -1) < 0) return;
  m_node_opens.clear();
  int now = start;
  while (now != -1 && m_node_list[static_cast<size_t>(now)].rest > 0) {
    OpenAround(now);
    now = TakeBest();
  }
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
  node.rest = std::abs(m_goal_x - node.x) + std::abs(m_goal_y - node.y);
  node.parent = parent;
  m_node_opens.push_back(index);
  return index;
}

void AStar::OpenAround(int index) {
  const Node& node = m_node_list[static_cast<size_t>(index)];
  const int right = node.x < m_map_width - 1 ? index + 1 : -1, left = node.x > 0 ? index - 1 : -1;
  const int down = index + m_map_width, up = index - m_map_width;
  auto open = [&](int next) { return OpenNode(next, index, index) != OPEN_RES_NOT_MOVE; };
  const bool to_right = open(right), to_left = open(left), to_down = open(down), to_up = open(up);
  // A corner is cut only where both ways around it are free.
  auto cut = [&](bool free, int side, int row) {
    const int next = side + row - index;
    if (free && IsLevel(next, side) && IsLevel(next, row)) OpenNode(next, index, index);
  };
  cut(to_up && to_right, right, up);
  cut(to_up && to_left, left, up);
  cut(to_down && to_right, right, down);
  cut(to_down && to_left, left, down);
}

int AStar::TakeBest() {
  // By score, then by cost, then the earlier one. Long searches spend their time in this loop.
  auto best = m_node_opens.end();
  int64_t best_rank = std::numeric_limits<int64_t>::max();
  for (auto open = m_node_opens.begin(); open != m_node_opens.end(); ++open) {
    const Node& node = m_node_list[static_cast<size_t>(*open)];
    const int64_t rank = (int64_t{node.Score()} << 32) + node.cost;
    if (rank >= best_rank) continue;
    best_rank = rank;
    best = open;
  }
  if (best == m_node_opens.end()) return -1;
  const int index = *best;
  m_node_opens.erase(best);
  m_picks.push_back({index, m_node_list[static_cast<size_t>(index)].Score()});
  return index;
}

// Of what was visited before the search went too far out of its way.
int AStar::Nearest(int start) const {
  int nearest = start, rest = m_node_list[static_cast<size_t>(start)].rest;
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
  if (ROOTS_POS.empty()) ROOTS_POS.resize(1);
  auto point = [](const sPoint& cell) {
    return Util_Game::ConvertGridToMapCoordinate(cell.m_x, cell.m_y, false);
  };
  ROOT_POS_INDEX = 1;
  if (!m_root_success) {
    ROOTS_POS[0] = goal;
  } else if (ROOT_INDEX == 0) {
    ROOTS_POS[0] = point(ROOTS[0]);
  } else {
    ROOT_POS_INDEX = ROOT_INDEX;
    for (int i = 0; i < ROOT_INDEX; ++i)
      ROOTS_POS[static_cast<size_t>(i)] = point(ROOTS[static_cast<size_t>(ROOT_INDEX - 1 - i)]);
  }
}
