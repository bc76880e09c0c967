#pragma once
#include <cstdint>
#include <vector>

class TileMapData;

// Where something can stand on a new floor: in its rooms, and only where the party can get to from
// all other such cells. Each cell is given away once.
class RogueCells {
 public:
  explicit RogueCells(const TileMapData& map);
  bool pick(int32_t& x, int32_t& y);  // false when none is left

 private:
  bool isFree(int cell) const;
  std::vector<bool> largestPart(const TileMapData& map) const;

  int width_;
  std::vector<int> cells_;
};
