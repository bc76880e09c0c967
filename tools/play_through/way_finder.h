#pragma once
#include <functional>
#include <optional>
#include <vector>

#include "engine/base/math.h"

class TileMap;

// How far every place of the map is from a goal, for the leader as he is now: on foot, among
// riders, or in a vehicle. Places lie half a cell apart. Ways keep off walls and off other maps'
// doors.
class WayFinder {
 public:
  using Goal = std::function<bool(const Rect& leader)>;

  explicit WayFinder(const Goal& goal);
  // One of the eight directions; the zero vector at the goal, none when there is no way. He may be
  // off the way by the tolerance on either axis.
  std::optional<Vec2> directionFrom(Vec2 position, float tolerance) const;

 private:
  static constexpr float kPitch = 0.12f;
  static constexpr int kFar = 1 << 30;

  Vec2 placeOf(int node) const;
  bool canStand(const Rect& leader) const;
  bool canPass(int from, int dx, int dy) const;
  bool isBesideWall(int node) const;
  void spread(std::vector<int> goals);

  const TileMap& map_;
  int rider_, width_, height_;
  std::vector<bool> free_;
  std::vector<int> distance_;
};
