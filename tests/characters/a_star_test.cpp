/*
 * Checks the route search on maps drawn as text. A helper turns a drawing into walls, heights and
 * people, runs the search and writes the cells found as digits, so that a test compares one string
 * with another. The search leaves its result in static arrays of AStar, which have to be read
 * before the next search overwrites them.
 */
#include "characters/a_star.h"

#include "support/game_test.h"

namespace {
struct Routes : GameTest {
  AStar& astar = Object::create("routes").add<AStar>();

  // '#' wall, '@' a person, digits heights, S start, G goal; gives the way as it was walked.
  std::string way(const std::vector<std::string>& map, bool flying = false) {
    const int w = static_cast<int>(map[0].size()), h = static_cast<int>(map.size());
    std::vector<bool> walls;
    std::vector<int16_t> steps;
    std::vector<std::pair<int, int>> people;
    int sx = 0, sy = 0, gx = 0, gy = 0;
    for (int y = 0; y < h; ++y)
      for (int x = 0; x < w; ++x) {
        const char c = map[static_cast<size_t>(y)][static_cast<size_t>(x)];
        walls.push_back(c == '#');
        steps.push_back(static_cast<int16_t>(c >= '0' && c <= '9' ? c - '0' : 4));
        if (c == '@') people.emplace_back(x, y);
        if (c == 'S') sx = x, sy = y;
        if (c == 'G') gx = x, gy = y;
      }
    astar.CacheCreate({w, h}, walls, steps);
    // People are entered after CacheCreate, which drops those of the map before: "step by step"
    // walks through 10, where a person stood two cases earlier. A rectangle starts at the cell's
    // lower edge and y falls downwards, so a person on (1, 0) gets x 0.24 and y -0.24.
    for (auto [x, y] : people)
      astar.SetObjectColl(
          {static_cast<float>(x) * 0.24f, static_cast<float>(y + 1) * -0.24f, 0.24f, 0.24f});
    astar.RootSearch(sx, sy, gx, gy, flying, flying);
    if (!astar.CheckSuccess()) return "none";
    std::string cells;
    // The route is stored from its end, so it is read backwards to begin at S.
    for (int i = AStar::ROOT_INDEX; i >= 0; --i) {
      const AStar::sPoint& cell = AStar::ROOTS[static_cast<size_t>(i)];
      cells += std::to_string(cell.m_x) + std::to_string(cell.m_y) + " ";
    }
    return cells;
  }
};

TEST_F(Routes, GoAroundWhatIsInTheWay) {
  struct Case {
    const char* what;
    std::vector<std::string> map;
    std::string way;
    bool flying = false;
  };
  // A goal that can't be reached is no failure: the way then ends at the nearest cell he can get
  // to, as "00 10 " before the wall does.
  const Case cases[] = {
      {"straight", {"S..G"}, "00 10 20 30 "},
      {"aslant", {"S..", "...", "..G"}, "00 11 22 "},
      {"no corner is cut", {"S#.", "..G"}, "00 01 11 21 "},
      {"a person stands there", {"S@G", "..."}, "00 01 11 21 20 "},
      {"too high at once", {"S6G", "..."}, "00 01 11 21 20 "},
      {"step by step", {"S56", "##G"}, "00 10 20 "},  // the goal lies two lower
      {"over it all", {"S#G"}, "00 10 20 ", true},
      {"a wall for a goal's neighbour", {"S.#G"}, "00 10 "},
  };
  for (const Case& c : cases) EXPECT_EQ(way(c.map, c.flying), c.way) << c.what;
}

TEST_F(Routes, EndAtTheStartWhenNothingIsNearer) {
  EXPECT_EQ(way({"S#G"}), "00 ");
  astar.CreateRootsPos({9, 9});
  EXPECT_EQ(AStar::ROOT_POS_INDEX, 1);
  EXPECT_EQ(AStar::ROOTS_POS[0], (Vec2{0.12f, -0.24f}));
}

TEST_F(Routes, FailFromWithinAWallOrOutsideTheMap) {
  way({"S..G", "...."});
  for (auto [gx, gy] : {std::pair{-1, 0}, {0, -1}}) {
    astar.RootSearch(0, 0, gx, gy, false, false);
    EXPECT_FALSE(astar.CheckSuccess());
    astar.CreateRootsPos({9, 9});
    EXPECT_EQ(AStar::ROOTS_POS[0], (Vec2{9, 9})) << "straight there";
  }
  // With four cells in a row, x 4 of row 0 would have the index 4, which is cell (0, 1).
  for (auto [sx, sy] : {std::pair{4, 0}, {0, 2}}) {
    astar.RootSearch(sx, sy, 3, 1, false, false);
    EXPECT_FALSE(astar.CheckSuccess()) << "a start beyond the edge isn't one in the next row";
  }
  astar.RootSearch(0, 0, 9, 9, false, false);  // beyond the edge: as near as can be
  EXPECT_EQ(AStar::ROOTS[0].m_x * 10 + AStar::ROOTS[0].m_y, 31);
  way({"#..G"});
  astar.RootSearch(0, 0, 3, 0, false, false);
  EXPECT_FALSE(astar.CheckSuccess());
  astar.SetObjectColl({-0.1f, -9, 99, 99});  // reaches past all edges
}
}  // namespace
