/*
 * Computes the distance from every reachable node to the goal once, in the constructor, and
 * directionFrom then only looks up where it is least. The constructor marks the nodes where the
 * leader can stand and collects those that meet the goal, and spread runs Dijkstra's algorithm
 * outward from them. Rider and obstacles are those of that moment, so a change needs a new finder.
 */
#include "play_through/way_finder.h"

#include <queue>

#include "characters/character_manager.h"
#include "characters/map_samples.h"
#include "data/map_rules.h"
#include "progress/save_data_manager.h"

// Nodes lie on both borders too: 10 by 8 cells give 21 by 17 nodes. The sizes must stay declared
// before the vectors that are built from them.
WayFinder::WayFinder(const Goal& goal)
    : map_(*TileMap::current()),
      rider_(SaveDataManager::Instance()->User_GetRiderType()),
      width_(2 * map_.width() + 1),
      height_(2 * map_.height() + 1),
      free_(width_ * height_),
      distance_(width_ * height_, kFar) {
  const CharacterManager& characters = *CharacterManager::Instance();
  std::vector<int> goals;
  for (int node = 0; node < width_ * height_; ++node) {
    const Rect leader = characters.m_main_ctrl->Coll_GetRect(placeOf(node), false, false);
    if (!canStand(leader.grown(-0.02f))) continue;
    const bool atDoor = rider_ != eRider::Sora && characters.Warp_IsOverlaped(leader.grown(0.08f));
    if (goal(leader)) goals.push_back(node);
    // A node at a door is shut, or the way might lead off the map. It stays open where the goal is
    // met there or close by, as when the door itself is the goal.
    free_[node] = !atDoor || goal(leader) || goal(leader.grown(0.6f));
  }
  spread(std::move(goals));
}

Vec2 WayFinder::placeOf(int node) const {
  // Rows count downwards while y grows upwards: column 2 of row 1 lies at (0.24, -0.12).
  return {static_cast<float>(node % width_) * kPitch,
          static_cast<float>(-(node / width_)) * kPitch};
}

bool WayFinder::canStand(const Rect& leader) const {
  if (!MapSamples::isInside(map_, leader)) return false;
  if (rider_ == eRider::Sora) return true;
  const bool sea = rider_ == eRider::Umi;
  auto blocks = [&](Vec2 point) {
    return !map_.isFree(point) || !map_.canStep(point, point, sea, false);
  };
  return !MapSamples::any(leader, 0, 0, blocks) && MapSamples::isLevel(map_, leader, sea) &&
         (sea || !CharacterManager::Instance()->IsColl_Solid(leader, true));
}

bool WayFinder::canPass(int from, int dx, int dy) const {
  const int x = from % width_ + dx, y = from / width_ + dy;
  if (x < 0 || x >= width_ || y < 0 || y >= height_) return false;
  const int to = y * width_ + x;
  // A diagonal step needs both straight neighbours free as well, so that no corner is cut.
  if (!free_[to] || !free_[from + dx] || !free_[from + dy * width_]) return false;
  const Vec2 middle{0, kPitch};
  // The step is tested from "to" back to "from", because spread moves away from the goal and the
  // leader walks towards it.
  return rider_ == eRider::Sora ||
         map_.canStep(placeOf(to) + middle, placeOf(from) + middle, rider_ == eRider::Umi, true);
}

bool WayFinder::isBesideWall(int node) const {
  return !canPass(node, 1, 1) || !canPass(node, 1, -1) || !canPass(node, -1, 1) ||
         !canPass(node, -1, -1);
}

void WayFinder::spread(std::vector<int> goals) {
  using Entry = std::pair<int, int>;  // distance and node
  std::priority_queue<Entry, std::vector<Entry>, std::greater<>> open;
  for (int node : goals) open.push({distance_[node] = 0, node});
  while (!open.empty()) {
    const auto [distance, node] = open.top();
    open.pop();
    // A node is pushed again when a shorter way turns up; its older entry is stale and skipped.
    if (distance > distance_[node]) continue;
    // A straight step costs 10 and a diagonal one 14, about 10 times the root of 2. Beside a wall
    // the straight one costs 25, so a detour of one extra step in the open is cheaper.
    const int toll = isBesideWall(node) ? 15 : 0;
    for (int dy = -1; dy <= 1; ++dy)
      for (int dx = -1; dx <= 1; ++dx) {
        const int next = node + dy * width_ + dx, far = distance + toll + (dx && dy ? 14 : 10);
        if (canPass(node, dx, dy) && far < distance_[next])
          open.push({distance_[next] = far, next});
      }
  }
}

std::optional<Vec2> WayFinder::directionFrom(Vec2 position, float tolerance) const {
  // The best place within a step; further off only when he stands where nobody should.
  for (const float reach : {1.5f * kPitch, 4 * kPitch}) {
    const int column = std::lround(position.x / kPitch), row = std::lround(-position.y / kPitch);
    int best = -1;
    for (int y = std::max(row - 4, 0); y <= std::min(row + 4, height_ - 1); ++y)
      for (int x = std::max(column - 4, 0); x <= std::min(column + 4, width_ - 1); ++x) {
        const int node = y * width_ + x;
        const Vec2 way = placeOf(node) - position;
        if (distance_[node] == kFar || std::max(std::abs(way.x), std::abs(way.y)) > reach) continue;
        auto rank = [&](int n) {
          return std::pair(distance_[n], (placeOf(n) - position).length());
        };
        if (best < 0 || rank(node) < rank(best)) best = node;
      }
    if (best < 0) continue;
    const Vec2 way = placeOf(best) - position;
    // An offset below the tolerance counts as none, which stops him from swaying: with 0.05, a way
    // of (0.12, -0.03) gives (1, 0).
    auto sign = [&](float part) {
      return std::abs(part) < tolerance ? 0.0f : std::copysign(1.0f, part);
    };
    return Vec2{sign(way.x), sign(way.y)};
  }
  return std::nullopt;
}
