#include "field/rogue/auto_mapping_controller.h"

#include <fstream>
#include <queue>

#include "engine/base/random.h"
#include "progress/progress_test.h"

namespace {
struct Floors : ProgressTest {
  Floors() {
    resource("tiles/reef", TileSet::standIn("reef"));
    fillTable(data.m_am_tile,
              {{{"name", "tiles/reef"}, {"tile", 4}, {"fix_object", 6}, {"anim_object", 4}}});
  }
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
    std::vector<int> left(map.steps.begin(), map.steps.end());
    int all = 0, reached = 0;
    std::queue<int> next;
    for (int cell = 0; cell < std::ssize(left); ++cell) {
      if (left[static_cast<size_t>(cell)] == 0) continue;
      if (all++ == 0) next.push(cell), left[static_cast<size_t>(cell)] = -1;
    }
    for (; !next.empty(); next.pop(), ++reached)
      for (int way : {1, -1, map.width, -map.width}) {
        const int cell = next.front() + way;
        if (cell < 0 || cell >= std::ssize(left) || left[static_cast<size_t>(cell)] <= 0) continue;
        left[static_cast<size_t>(cell)] = -1;
        next.push(cell);
      }
    return {reached, all};
  }
  AutoMappingController generator;
};

TEST_F(Floors, CanBeWalkedFromEndToEnd) {
  for (int seed = 1; seed <= 60; ++seed)
    for (int rooms : {1, 3, 5, 6, 9}) {
      const int size = 40 + rooms * 3;
      const TileMapData& map = floor(seed, rooms, size, size);
      auto [reached, all] = reach(map);
      ASSERT_GT(all, 0);
      ASSERT_EQ(reached, all) << "seed " << seed << ", " << rooms << " rooms";
      for (const TileMapData::Layer& layer : map.layers)
        ASSERT_EQ(std::ssize(layer.tiles), size * size);
    }
}

TEST_F(Floors, AreTheSameForTheSameSeed) {
  const std::vector<uint16_t> tiles = floor(4, 5, 50, 50).layers[2].tiles;
  EXPECT_EQ(floor(4, 5, 50, 50).layers[2].tiles, tiles);
  EXPECT_NE(floor(5, 5, 50, 50).layers[2].tiles, tiles);
}

TEST_F(Floors, OfRockAloneOrTooSmallStillEnd) {
  EXPECT_EQ(reach(floor(1, 0, 40, 40)).second, 0);
  floor(1, 9, 12, 8);
  floor(1, 2, 0, 0);
}
}  // namespace
