#pragma once
#include <bit>
#include <cstdint>
#include <span>
#include <vector>

#include "engine/base/math.h"
#include "engine/draw/tile_map.h"
#include "engine/scene/component.h"

// Finds ways over a grid of places: all eight neighbours cost the same, walls and things block, and
// a step is never higher than one. What can't be reached is approached as far as possible.
class AStar final : public Component {
 public:
  struct sPoint {
    int m_x = 0, m_y = 0;
  };

  // The way found last, from the goal back to the start, and as points to walk to in order.
  static inline std::vector<sPoint> ROOTS;
  static inline int ROOT_INDEX = -1;  // of the start
  static inline std::vector<Vec2> ROOTS_POS;
  static inline int ROOT_POS_INDEX = -1;  // how many there are

  // A body of that size stands in the upper left corner of the map at first, and a pitch further at
  // each next place. At a pitch and size of one cell, the places are the cells.
  struct Grid {
    int w = 0, h = 0;
    float pitch = TileMap::kCell, body = TileMap::kCell;
  };
  // Places row by row. Without steps all is level.
  void CacheCreate(Grid grid, std::vector<bool> map_colls, std::span<const int16_t> map_steps);
  const Grid& GetGrid() const { return m_grid; }
  Vec2 FeetAt(sPoint place) const;
  // Of the places around these feet, the nearest one that is free, else the nearest one.
  sPoint PlaceNear(Vec2 feet) const;
  // Whether one can go straight from there to there.
  bool IsOpen(Vec2 from, Vec2 to) const;
  void Reset() { m_root_success = false; }
  void SetSkip(bool coll_skip, bool step_skip) {
    m_coll_skip = coll_skip;
    m_step_skip = step_skip;
  }
  void RootSearch(int sx, int sy, int gx, int gy, bool coll_skip, bool step_skip);
  bool CheckSuccess() const { return m_root_success; }
  void CreateRootsPos(Vec2 goal);  // without a way, the goal itself

  // What stands on the map.
  void ResetObjectColls();
  void SetObjectColl(Rect thing);

 private:
  struct Node {
    bool opened = false;
    int16_t x = 0, y = 0;
    int cost = 0, rest = 0;
    int parent = -1;
    int Score() const { return cost + rest; }
  };
  enum : int { OPEN_RES_NOT_MOVE = -2, KNOWN = -1 };

  struct Around {
    int left, top, right, bottom;
  };
  Around PlacesAround(Vec2 a, Vec2 b) const;  // of the area between two points
  int OpenNode(int index, int from, int parent);
  void OpenAround(int index);
  int TakeBest();
  int Nearest(int start) const;
  bool IsLevel(int a, int b) const;
  bool IsBlocked(int x, int y) const;

  Grid m_grid;
  std::vector<bool> m_map_colls, m_obj_colls;
  std::vector<int16_t> m_map_steps;
  std::vector<Node> m_node_list;
  // Those that are left to visit. The lowest score comes first, then the lowest cost, then who was
  // opened first: compared as one number, which is why a map can't have more than MOST_PLACES.
  struct Open {
    uint64_t order : 20, cost : 20, score : 24;
    bool operator>(Open other) const {
      return std::bit_cast<uint64_t>(*this) > std::bit_cast<uint64_t>(other);
    }
  };
  static constexpr size_t MOST_PLACES = 1 << 20;
  std::vector<Open> m_node_opens;  // a heap
  std::vector<int> m_node_order;   // as they were opened
  struct Pick {
    int index, score;
  };
  std::vector<Pick> m_picks;  // in order
  int m_goal_x = 0, m_goal_y = 0;
  bool m_coll_skip = false, m_step_skip = false, m_root_success = false;
};
