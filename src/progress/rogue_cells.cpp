/*
 * Collects the room cells of a floor and hands them out at random. The constructor finds the
 * largest connected area and lists the candidates, then pick removes one per draw until a free one
 * turns up. Both rely on isFree, which asks the current tile map.
 */
#include "progress/rogue_cells.h"

#include "engine/base/random.h"
#include "engine/draw/tile_map.h"

namespace {
constexpr int ROGUE_LIKE_STEP_FLOOR = 4;  // step height of the rooms
constexpr int STEP_ROCK = 0;
}  // namespace

RogueCells::RogueCells(const TileMapData& map) : width_(map.width) {
  const std::vector<bool> connected = largestPart(map);
  for (int cell = 0; cell < std::ssize(map.steps); ++cell)
    if (map.steps[cell] == ROGUE_LIKE_STEP_FLOOR && (connected[cell] || !isFree(cell)))
      cells_.push_back(cell);
}

// A cell that holds a stone or a plant costs its draw.
bool RogueCells::pick(int32_t& x, int32_t& y) {
  // x and y are written before the test, so after false they may hold a blocked cell.
  while (!cells_.empty()) {
    const int at = Random::shared().range(0, static_cast<int>(cells_.size()));
    const int cell = cells_[at];
    cells_.erase(cells_.begin() + at);
    x = cell % width_;
    y = cell / width_;
    if (isFree(cell)) return true;
  }
  return false;
}

bool RogueCells::isFree(int cell) const {
  const TileMap* tiles = TileMap::current();
  // Rows count downwards while y grows upwards: with width 10, cell 23 has its middle at (3.5,
  // -2.5).
  const Vec2 middle{static_cast<float>(cell % width_) + 0.5f,
                    -static_cast<float>(cell / width_) - 0.5f};
  return !tiles || tiles->isFree(middle * TileMap::kCell);
}

// Shaping the walls can cut a shallow floor in two.
std::vector<bool> RogueCells::largestPart(const TileMapData& map) const {
  const int count = std::ssize(map.steps);
  std::vector<bool> open(count);
  for (int cell = 0; cell < count; ++cell)
    open[cell] = map.steps[cell] != STEP_ROCK && isFree(cell);

  std::vector<int> largest, part;
  auto take = [&](int cell) {
    if (cell < 0 || cell >= count || !open[cell]) return;
    open[cell] = false;
    part.push_back(cell);
  };
  for (int first = 0; first < count; ++first) {
    part.clear();
    take(first);
    // The list grows while it is walked, which makes it the queue of a flood fill. The column
    // tests stop a step from wrapping into the next row.
    for (size_t i = 0; i < part.size(); ++i) {
      const int cell = part[i], column = cell % width_;
      if (column > 0) take(cell - 1);
      if (column < width_ - 1) take(cell + 1);
      take(cell - width_);
      take(cell + width_);
    }
    if (part.size() > largest.size()) largest.swap(part);
  }

  std::vector<bool> connected(count);
  for (int cell : largest) connected[cell] = true;
  return connected;
}
