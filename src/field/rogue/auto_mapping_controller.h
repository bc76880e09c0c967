#pragma once
#include <vector>

#include "engine/base/routine.h"
#include "engine/draw/tile_map.h"
#include "field/rogue/floor_grid.h"

// Generates the floors of the rogue-like mode: cuts the floor into areas with a room each, digs
// corridors between rooms that follow each other, raises walls, and lays tiles and things. The
// shared random numbers decide all of it.
class AutoMappingController {
 public:
  // The floor goes to the tile map for generated floors, in UserCacheManager. Rows of the tables of
  // sizes and of tile sets.
  Routine Create(int floor_id, int tile_id);
  TileSet* GetTileSet(int p) const;
  void Dispose();  // lets go of what only the generation needs

  // What a cell is. Walls are three rows high, so a part is 3 more than the one above it.
  enum : int {
    T_W_NORMAL = 0,
    T_W_HALF_HIDE = 1,
    T_W_LEFT_UP = 2,
    T_W_CENTER_UP = 3,
    T_W_RIGHT_UP = 4,
    T_W_LEFT_CENTER = 5,
    T_W_CENTER_CENTER = 6,
    T_W_RIGHT_CENTER = 7,
    T_W_LEFT_DOWN = 8,
    T_W_CENTER_DOWN = 9,
    T_W_RIGHT_DOWN = 10,
    T_G_ROAD = 20,
    T_G_ROOM = 21
  };

 private:
  friend class AutoMappingTest;

  struct AreaData {
    FloorCell s_AreaMin, s_AreaMax;  // neighbours share their border
    FloorCell s_RoomMin, s_RoomMax;  // the last row and column lie before the maximum
  };
  static constexpr int ROAD_WIDTH = 3;
  static constexpr int STEP_ROAD = 3, STEP_ROOM = 4;

  void LoadData();
  std::vector<AreaData> CreateArea() const;
  void CreateRoom(AreaData& data);
  void CreateRoad();
  FloorCell DigOut(const AreaData& from, const AreaData& to);
  void DigJoin(FloorCell from, FloorCell to);
  void DigStrip(int x, int y, bool along_x);

  // --- walls
  void CleanUpRoomWall();
  void CreateRoadWall();
  void CreateRoadWallStep1();
  void CreateRoadWallStep2();
  void CreateRoadWallStep3();
  void Step3_Ceiling(int x, int y, bool floor_left);
  void Step3_Upper(int x, int y);
  void Step3_Lower(int x, int y);
  bool IsRoad(int x, int y) const { return m_map(x, y) >= T_G_ROAD; }
  bool IsCeiling(int x, int y) const { return m_map(x, y) <= T_W_HALF_HIDE; }
  bool IsDownWall(int x, int y) const {
    return m_map(x, y) >= T_W_LEFT_DOWN && m_map(x, y) <= T_W_RIGHT_DOWN;
  }
  bool IsCenterHeightWall(int x, int y) const {
    return m_map(x, y) >= T_W_LEFT_CENTER && m_map(x, y) <= T_W_RIGHT_CENTER;
  }
  bool IsWall(int x, int y, int column) const;  // a part of that kind of column
  void Wall(int column, int x, int top);        // all three rows of it
  void WallTo(int column, int x, int bottom) { Wall(column, x, bottom - 2); }
  void Dig(int x, int top, int rows);

  void Decoration();
  void Decorate(const AreaData& data);
  void InitAutoTileMap();
  void WearEdges(TileMapData& map) const;
  int GetColStep(int before, int tile_ID) const;

  int m_floor_p = 0, m_tile_p = 0;
  FloorGrid m_map, m_obj_map, m_tile_map;
  std::vector<int> m_Tile_IDs, m_Object_IDs;
  bool m_Perm_Col_Object = false;  // there are also objects that nobody can walk over
  std::vector<int> m_Col_Obj_IDs;
  std::vector<AreaData> m_AreaDatas;
};
