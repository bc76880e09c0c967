/*
 * Builds floors from fixed seeds and checks that they can be walked, that they stay the same from
 * one build to the next, and where walls and obstacles end up. A test fills the tables, seeds the
 * shared random source and runs the generator, which leaves the finished map in the cache. Two
 * tests fold all tiles into one sum, so a change in a single cell or in the order of random draws
 * shows. The others look at the steps of each cell, where 0 is a wall.
 */
#include "field/rogue/auto_mapping_controller.h"

#include <fstream>
#include <queue>
#include <set>

#include "engine/base/random.h"
#include "progress/progress_test.h"
#include "progress/rogue_cells.h"

// Reaches into the generator for what no tile set has yet.
class AutoMappingTest : public ProgressTest {
 protected:
  // Works on the floor the generator still holds, so it must come after Create and before Dispose.
  // InitAutoTileMap then writes the decorated floor to the cache.
  void addObstacles(int tile) {
    generator.m_Perm_Col_Object = true;
    generator.m_Col_Obj_IDs = {tile};
    generator.Decoration();
    generator.InitAutoTileMap();
  }
  // Room walls are cleaned before road walls are made; the sums below depend on this order. The
  // result refers to the generator's own grid, which the next call overwrites.
  const FloorGrid& raiseWalls(const FloorGrid& cells) {
    generator.m_map = cells;
    generator.CleanUpRoomWall();
    generator.CreateRoadWall();
    return generator.m_map;
  }
  AutoMappingController generator;
};

namespace {
struct Floors : AutoMappingTest {
  Floors() {
    resource("tiles/reef", TileSet::standIn("reef"));
    fillTable(data.m_am_tile,
              {{{"name", "tiles/reef"}, {"tile", 4}, {"fix_object", 6}, {"anim_object", 4}}});
  }
  // Equal minimum and maximum fix the number of rooms. The seed is set right before Create, since
  // any draw in between would give another floor. What comes back is the cache's map, not a copy.
  const TileMapData& floor(int seed, int rooms, int width, int height) {
    fillTable(data.m_rogue_map_range,
              {{{"floor_min", rooms}, {"floor_max", rooms}, {"w", width}, {"h", height}}});
    Random::shared() = Random(seed);
    generator.Create(0, 0).finish();
    generator.Dispose();
    return *cache.GetAutoMappingTileMap();
  }
  // How many cells of the floor can be reached from its first one, and how many there are.
  static std::pair<int, int> reach(const TileMapData& map) {
    // A working copy of the steps: 0 is wall, above 0 is not reached yet, -1 is reached.
    std::vector<int> left(map.steps.begin(), map.steps.end());
    int all = 0, reached = 0;
    std::queue<int> next;
    for (int cell = 0; cell < std::ssize(left); ++cell) {
      if (left[static_cast<size_t>(cell)] == 0) continue;
      if (all++ == 0) next.push(cell), left[static_cast<size_t>(cell)] = -1;
    }
    // Spreads from the first open cell to its four neighbours. With a width of 4, cell 5 leads to
    // 6, 4, 9 and 1. Cells are marked when they are queued, so none is counted twice.
    for (; !next.empty(); next.pop(), ++reached)
      for (int way : {1, -1, map.width, -map.width}) {
        const int cell = next.front() + way;
        if (cell < 0 || cell >= std::ssize(left) || left[static_cast<size_t>(cell)] <= 0) continue;
        left[static_cast<size_t>(cell)] = -1;
        next.push(cell);
      }
    return {reached, all};
  }
};

TEST_F(Floors, CanBeWalkedFromEndToEnd) {
  for (int seed = 1; seed <= 60; ++seed)
    for (int rooms : {1, 3, 5, 6, 9}) {
      // More rooms get more space: one room has 43 by 43 cells, nine have 67 by 67.
      const int size = 40 + rooms * 3;
      const TileMapData& map = floor(seed, rooms, size, size);
      auto [reached, all] = reach(map);
      // An empty floor would pass the next check with 0 of 0.
      ASSERT_GT(all, 0);
      ASSERT_EQ(reached, all) << "seed " << seed << ", " << rooms << " rooms";
      for (const TileMapData::Layer& layer : map.layers)
        ASSERT_EQ(std::ssize(layer.tiles), size * size);
    }
}

// A saved run keeps only the seed of its floor.
TEST_F(Floors, StayAsTheyWereWhenARunWasSaved) {
  uint32_t sum = 0;
  // The sum depends on the order too: two different cells that change places give another result.
  auto add = [&](uint32_t value) { sum = (sum ^ value) * 16777619; };
  for (int seed = 1; seed <= 40; ++seed) {
    // Between 3 and 9 rooms, with the height changing from seed to seed. Seed 8 makes 3 + 8 % 7 =
    // 4 rooms on 60 by 30 cells.
    const TileMapData& map = floor(seed, 3 + seed % 7, 60, seed % 2 ? 50 : 30);
    for (const TileMapData::Layer& layer : map.layers) std::ranges::for_each(layer.tiles, add);
    std::ranges::for_each(map.steps, add);
  }
  // If this number changes, runs that are already saved would come back to a different floor.
  EXPECT_EQ(sum, 2284110424u);
}

// Some corners are so rare that no floor above has them.
TEST_F(Floors, KeepTheirWallsAlsoAtRareCorners) {
  uint32_t sum = 0;
  Random random(5);
  for (int round = 0; round < 500; ++round) {
    FloorGrid cells(9, 11);
    // Runs through the 9 by 11 grid row by row: cell 98 is column 98 % 9 = 8 in row 98 / 9 = 10.
    // Kinds beyond the last wall corner all become 20.
    for (int cell = 0; cell < 99; ++cell) {
      const int kind = random.range(0, 16);
      cells.set(cell % 9, cell / 9, kind > AutoMappingController::T_W_RIGHT_DOWN ? 20 : kind);
    }
    const FloorGrid& walls = raiseWalls(cells);
    for (int cell = 0; cell < 99; ++cell)
      sum = (sum ^ static_cast<uint32_t>(walls(cell % 9, cell / 9))) * 16777619;
  }
  EXPECT_EQ(sum, 2207397184u);
}

TEST_F(Floors, ObstaclesStandInRoomsAndArePartOfTheWall) {
  constexpr int BOULDER = 552, ROOM = 4;
  fillTable(data.m_rogue_map_range, {{{"floor_min", 6}, {"floor_max", 6}, {"w", 90}, {"h", 90}}});
  Random::shared() = Random(1);
  generator.Create(0, 0).finish();
  // A copy, taken before the obstacles change the map. The floor helper can't be used here because
  // it disposes of the generator.
  const std::vector<int16_t> before = cache.GetAutoMappingTileMap()->steps;
  addObstacles(BOULDER);
  const TileMapData& map = *cache.GetAutoMappingTileMap();
  const auto layer = std::ranges::find(map.layers, "Collision Object", &TileMapData::Layer::name);
  ASSERT_NE(layer, map.layers.end());
  EXPECT_GT(std::ranges::count(layer->tiles, BOULDER), 0);
  // A boulder blocks its cell and may stand only where a room was, so roads stay open. All other
  // cells keep their steps.
  for (size_t cell = 0; cell < before.size(); ++cell) {
    const bool boulder = layer->tiles[cell] == BOULDER;
    EXPECT_EQ(map.steps[cell], boulder ? 0 : before[cell]);
    EXPECT_TRUE(!boulder || before[cell] == ROOM);
  }
}

TEST_F(Floors, CutInTwoGiveAwayOnlyTheirLargerPart) {
  TileMapData map;
  map.width = 4;
  map.height = 4;
  // The parts have 4, 2 and 1 cells, as corners don't connect. The cell with 3 joins (0, 1) to (1,
  // 2) but is never given away itself, so three cells of the largest part remain.
  map.steps = {0, 0, 4, 4,  //
               4, 0, 0, 0,  //
               3, 4, 4, 0,  //
               0, 0, 0, 4};
  RogueCells cells(map);
  std::set<std::pair<int, int>> picked;
  for (int32_t x, y; cells.pick(x, y);) picked.emplace(x, y);
  EXPECT_EQ(picked, (std::set<std::pair<int, int>>{{0, 1}, {1, 2}, {2, 2}}));
}

// No rooms means no open cell. The other two sizes only have to come to an end, whatever they
// make.
TEST_F(Floors, OfRockAloneOrTooSmallStillEnd) {
  EXPECT_EQ(reach(floor(1, 0, 40, 40)).second, 0);
  floor(1, 9, 12, 8);
  floor(1, 2, 0, 0);
}
}  // namespace
