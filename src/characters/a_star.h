#pragma once
#include <cstdint>
#include <span>
#include <vector>

#include "engine/base/math.h"
#include "engine/scene/component.h"

// Finds ways over the grid of a map: all eight neighbours cost the same, walls and persons block,
// and a step is never higher than one. What can't be reached is approached as far as possible.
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

  // Cells row by row. Without steps all is level.
  void CacheCreate(int w, int h, std::vector<bool> map_colls, std::span<const int16_t> map_steps);
  void Reset() { m_root_success = false; }
  void RootSearch(int sx, int sy, int gx, int gy, bool coll_skip, bool step_skip);
  bool CheckSuccess() const { return m_root_success; }
  void CreateRootsPos(Vec2 goal);  // without a way, the goal itself

  // Cells that persons stand on, from the upper left corner of their rectangle.
  void ResetObjectColls();
  void SetObjectColl(Vec2 corner, int w, int h);

 private:
  struct Node {
    bool opened = false;
    int16_t x = 0, y = 0;
    int cost = 0, rest = 0;
    int parent = -1;
    int Score() const { return cost + rest; }
  };
  enum : int { OPEN_RES_NOT_MOVE = -2, KNOWN = -1 };

  int OpenNode(int index, int from, int parent);
  void OpenAround(int index);
  int TakeBest();
  int Nearest(int start) const;
  bool IsLevel(int a, int b) const;

  int m_map_width = 0, m_map_height = 0;
  std::vector<bool> m_map_colls, m_obj_colls;
  std::vector<int16_t> m_map_steps;
  std::vector<Node> m_node_list;
  std::vector<int> m_node_opens;  // in the order of their opening
  struct Pick {
    int index, score;
  };
  std::vector<Pick> m_picks;  // in order
  int m_goal_x = 0, m_goal_y = 0;
  bool m_coll_skip = false, m_step_skip = false, m_root_success = false;
};
