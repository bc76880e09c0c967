/*
 * Builds a random floor as numbers in grids and then turns it into a tile map to draw. Create runs
 * the steps in a fixed order, spread over several frames: m_map gets rooms, corridors and walls in
 * turn, and m_AreaDatas carries the bounds of areas and rooms from step to step. Decoration fills
 * two more grids with floor tiles and objects, and InitAutoTileMap makes layers and step values
 * out of all three. The draws come from one shared generator, so changing their number or order
 * changes the floors.
 */
#include "field/rogue/auto_mapping_controller.h"

#include <algorithm>

#include "core/scene_names.h"
#include "data/load_data_manager.h"
#include "engine/base/random.h"
#include "field/rogue/floor_patterns.h"
#include "progress/user_cache_manager.h"

namespace {
constexpr int TILE_GROUND_ID = 16, TILE_GROUND_BASE_ID = 17, TILE_CEILING_ID = 24, TILE_PIT_ID = 64,
              TILE_ID_FIX_OBJ_BASE_ID = 528, TILE_ID_COL_FIX_OBJ_BASE_ID = 552,
              TILE_ID_WALL_BASE = 645, TILE_ID_ANIM_OBJ_BASE_ID = 1024,
              TILE_ID_COL_ANIM_OBJ_BASE_ID = 1048, TILESET_WIDTH = 8;

int draw(int from, int to) {
  // The upper bound itself is not drawn: the overload below passes the size of a list and uses the
  // result as an index. That list must not be empty.
  return Random::shared().range(from, to);
}

int draw(const std::vector<int>& tiles) {
  return tiles[static_cast<size_t>(draw(0, static_cast<int>(tiles.size())))];
}

bool contains(const std::vector<int>& tiles, int tile) {
  return std::ranges::find(tiles, tile) != tiles.end();
}

// Two rows that are numbered column by column.
int paired(int first, int step, int i) {
  // From 1024 with a step of 2 this gives 1024, 1032, 1026, 1034; from 17 with a step of 1 it
  // gives 17, 25, 18, 26.
  return first + i / 2 * step + i % 2 * TILESET_WIDTH;
}

std::vector<int> objects(int fix_base, int fix_length, int anim_base, int anim_length) {
  std::vector<int> tiles;
  for (int i = 0; i < fix_length; ++i) tiles.push_back(fix_base + i);
  for (int i = 0; i < anim_length; ++i) tiles.push_back(paired(anim_base, 2, i));
  return tiles;
}
}  // namespace

Routine AutoMappingController::Create(int floor_id, int tile_id) {
  m_floor_p = floor_id;
  m_tile_p = tile_id;
  LoadData();
  co_yield Wait::frame();
  m_AreaDatas = CreateArea();
  co_yield Wait::frame();
  for (AreaData& data : m_AreaDatas) {
    CreateRoom(data);
    co_yield Wait::frame();
  }
  CreateRoad();
  co_yield Wait::frame();
  CleanUpRoomWall();
  CreateRoadWall();
  co_yield Wait::frame();
  Decoration();
  co_yield Wait::frame();
  InitAutoTileMap();
}

TileSet* AutoMappingController::GetTileSet(int p) const {
  return &Assets::resource<TileSet>(LoadDataManager::Instance()->AM_Tile_GetName(p));
}

void AutoMappingController::Dispose() {
  // The lists and grids are emptied, while the row numbers stay. LoadData and the steps after it
  // fill them again, so another Create can follow.
  m_AreaDatas = {};
  m_Tile_IDs = m_Object_IDs = m_Col_Obj_IDs = {};
  m_map = m_obj_map = m_tile_map = {};
}

void AutoMappingController::LoadData() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  // A new grid holds 0 everywhere, which is T_W_NORMAL: the floor starts as solid rock, and the
  // later steps cut into it.
  m_map = FloorGrid(data.Rogue_GetWidth(m_floor_p), data.Rogue_GetHeight(m_floor_p));
  m_Tile_IDs.clear();
  for (int i = 0; i < data.AM_Tile_GetTileLength(m_tile_p); ++i)
    m_Tile_IDs.push_back(paired(TILE_GROUND_BASE_ID, 1, i));
  m_Object_IDs = objects(TILE_ID_FIX_OBJ_BASE_ID, data.AM_Tile_GetFixObjectLength(m_tile_p),
                         TILE_ID_ANIM_OBJ_BASE_ID, data.AM_Tile_GetAnimObjectLength(m_tile_p));
  m_Perm_Col_Object = LoadDataManager::Get_Tileset_Permission_Collision_Object(m_tile_p);
  m_Col_Obj_IDs = objects(
      TILE_ID_COL_FIX_OBJ_BASE_ID, LoadDataManager::Get_Tileset_Collision_Fix_Object(m_tile_p),
      TILE_ID_COL_ANIM_OBJ_BASE_ID, LoadDataManager::Get_Tileset_Collision_Anim_Object(m_tile_p));
}

// --- areas and rooms

// The upper row from left to right, then the lower one back, which holds one more of an odd number:
// areas that follow each other are neighbours.
std::vector<AutoMappingController::AreaData> AutoMappingController::CreateArea() const {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const int count = draw(data.Rogue_GetMinRoom(m_floor_p), data.Rogue_GetMaxRoom(m_floor_p) + 1);
  // With five rooms, two areas lie above and three below. With one room, upper is 0 and the only
  // area lies in the lower half.
  const int upper = count / 2, lower = count - upper, half = m_map.height() / 2;
  std::vector<AreaData> areas;
  auto add = [&](int column, int columns, int top, int bottom) {
    const int w = m_map.width() / columns;
    // The minimum is moved back by one so that it falls on the last column of the area before. A
    // width of 60 in three columns gives 0 to 19, 19 to 39 and 39 to 59.
    AreaData area;
    area.s_AreaMin = {std::max(column * w - 1, 0), top};
    area.s_AreaMax = {(column + 1) * w - 1, bottom};
    areas.push_back(area);
  };
  for (int column = 0; column < upper; ++column) add(column, upper, 0, half - 1);
  // An even count gives both rows of areas the same height, so with an odd map height the last row
  // of cells stays rock. An odd count lets the lower areas reach the bottom.
  const int bottom = count % 2 == 0 ? half * 2 - 1 : m_map.height() - 1;
  for (int column = lower - 1; column >= 0; --column)
    add(column, lower, std::max(half - 1, 0), bottom);
  return areas;
}

void AutoMappingController::CreateRoom(AreaData& data) {
  const int dx = data.s_AreaMax.x - data.s_AreaMin.x, dy = data.s_AreaMax.y - data.s_AreaMin.y;
  const int w = draw(dx / 3, dx - 3), h = draw(dy / 3, dy - 2);
  const int x = draw(3, dx - 3 - w), y = draw(3, dy - 2 - h);
  data.s_RoomMin = {data.s_AreaMin.x + x, data.s_AreaMin.y + y};
  data.s_RoomMax = {data.s_RoomMin.x + w, data.s_RoomMin.y + h};
  for (int row = 0; row < h; ++row) {
    // The first three rows become the upper, middle and lower part of the back wall: 3, 6 and 9.
    // The last row is T_W_HALF_HIDE, so a room 10 high has floor in its rows 3 to 8 only.
    int cell = T_G_ROOM;
    if (row < 3) cell = T_W_CENTER_UP + 3 * row;
    if (row == h - 1) cell = T_W_HALF_HIDE;
    for (int column = 0; column < w; ++column)
      m_map.set(data.s_RoomMin.x + column, data.s_RoomMin.y + row, cell);
  }
}

// --- corridors

void AutoMappingController::CreateRoad() {
  for (size_t i = 1; i < m_AreaDatas.size(); ++i) {
    // Both corridors end next to the shared border, each at a place of its own, and DigJoin links
    // the two ends. The last room gets no way back to the first.
    const FloorCell from = DigOut(m_AreaDatas[i - 1], m_AreaDatas[i]);
    DigJoin(from, DigOut(m_AreaDatas[i], m_AreaDatas[i - 1]));
  }
}

void AutoMappingController::DigStrip(int x, int y, bool along_x) {
  // Covers the centre and one cell on either side of it. The strip lies across the direction of
  // digging, and it replaces walls that are in its way.
  for (int k = -(ROAD_WIDTH / 2); k <= ROAD_WIDTH / 2; ++k)
    m_map.set(x + (along_x ? k : 0), y + (along_x ? 0 : k), T_G_ROAD);
}

// From the room to the border of its area; gives the last cell.
FloorCell AutoMappingController::DigOut(const AreaData& from, const AreaData& to) {
  // Areas of the same row have the same upper edge, so a difference there means that the way leads
  // from one row to the other.
  const bool vertical = from.s_AreaMin.y != to.s_AreaMin.y;
  if (!vertical && from.s_AreaMin.x == to.s_AreaMin.x) return {};
  const bool onward =
      vertical ? to.s_AreaMin.y > from.s_AreaMin.y : to.s_AreaMin.x > from.s_AreaMin.x;
  FloorCell at;
  int length;
  if (vertical) {
    at.x = draw(from.s_RoomMin.x + ROAD_WIDTH, from.s_RoomMax.x - ROAD_WIDTH);
    // A room's maximum lies one past its last cell, hence the - 1. Going onward the corridor
    // therefore ends one cell before the border, going back right on it, so that the two ends of a
    // pair are neighbours.
    at.y = onward ? from.s_RoomMax.y - 1 : from.s_RoomMin.y;
    length = onward ? from.s_AreaMax.y - from.s_RoomMax.y : from.s_RoomMin.y - from.s_AreaMin.y;
  } else {
    at.y = draw(from.s_RoomMin.y + ROAD_WIDTH, from.s_RoomMax.y - 3 - ROAD_WIDTH);
    at.x = onward ? from.s_RoomMax.x - 1 : from.s_RoomMin.x;
    length = onward ? from.s_AreaMax.x - from.s_RoomMax.x : from.s_RoomMin.x - from.s_AreaMin.x;
  }
  length = std::abs(length);
  for (int i = 0;; ++i) {
    DigStrip(at.x, at.y, vertical);
    if (i == length) return at;
    (vertical ? at.y : at.x) += onward ? 1 : -1;
  }
}

void AutoMappingController::DigJoin(FloorCell from, FloorCell to) {
  const int dx = to.x - from.x, dy = to.y - from.y;
  // First along y to the height of the other end, then along x. From (10, 18) to (16, 19) this
  // digs one strip at y 19 and then columns 11 to 15; column 16 already belongs to the other
  // corridor.
  for (int i = 1; i <= std::abs(dy); ++i) DigStrip(from.x, from.y + (dy > 0 ? i : -i), true);
  for (int i = 1; i < std::abs(dx); ++i) DigStrip(from.x + (dx > 0 ? i : -i), from.y, false);
}

// --- what lies on the floor

void AutoMappingController::Decoration() {
  // Floor starts as 0 and everything else as -1. Neither is drawn later, since a layer takes only
  // numbers above 0.
  m_tile_map = m_obj_map = FloorGrid(m_map.width(), m_map.height());
  for (int y = 0; y < m_map.height(); ++y)
    for (int x = 0; x < m_map.width(); ++x)
      if (!IsRoad(x, y)) m_tile_map.set(x, y, -1);
  if (!m_Tile_IDs.empty())
    for (const AreaData& data : m_AreaDatas) Decorate(data);
  if (m_Object_IDs.empty()) return;
  constexpr int SET_OBJECT_PROBABILITY = 5, COL_OBJECT_FROM = 90;  // in 101
  for (int y = 0; y < m_map.height(); ++y)
    for (int x = 0; x < m_map.width(); ++x) {
      // The draw gives 0 to 100, so an object comes up 5 times in 101. The second draw, made only
      // on room floor, turns 11 in 101 of those into blocking ones.
      if (!IsRoad(x, y) || draw(0, 101) >= SET_OBJECT_PROBABILITY) continue;
      const bool blocks =  // corridors stay free
          m_Perm_Col_Object && m_map(x, y) == T_G_ROOM && draw(0, 101) >= COL_OBJECT_FROM;
      m_obj_map.set(x, y, draw(blocks && !m_Col_Obj_IDs.empty() ? m_Col_Obj_IDs : m_Object_IDs));
    }
}

// Narrow rooms get rows, wide ones columns.
void AutoMappingController::Decorate(const AreaData& data) {
  const int tile = draw(m_Tile_IDs);
  // Leaves out the three wall rows at the top and one column at each side. The maximum is the
  // first cell past the pattern's area.
  const FloorCell min{data.s_RoomMin.x + 1, data.s_RoomMin.y + 3};
  const FloorCell max{data.s_RoomMax.x - 1, data.s_RoomMax.y - 1};
  const int w = max.x - min.x, h = max.y - min.y;
  FloorPatterns floor(m_tile_map, min, max, tile);
  // A room of 10 by 24 is tall (20 < 24), one of 24 by 12 is wide (48 > 36), and one of 14 by 12
  // is neither. Tall ones draw from 100 to 102, wide ones from 101 to 103, so the two share the
  // lattice and the random blocks.
  const bool tall = 2 * w<h, wide = 2 * w> 3 * h;
  switch (tall ? draw(100, 103) : wide ? draw(101, 104) : draw(0, 4)) {
    case 0:
      return floor.SetHarlequinCheck_A(draw(3, std::min(w, h) + 1));
    case 1:
      return floor.SetPolkaDot_A();
    case 2:
      return floor.SetRandomEquidistnat_A(draw(2, 6));
    case 3:
      // This pattern also paints the column of its maximum, so the maximum is moved in by one.
      return FloorPatterns(m_tile_map, min, {max.x - 1, max.y}, tile).SetFullRandomTile(25, 2, 2);
    case 100:
      return floor.SetStripe_A(draw(2, 5), 0);
    case 101: {
      // Drawn in a statement of its own, because C++ leaves open which argument of a call is
      // worked out first, and the floor would depend on it.
      const int interval = draw(2, 5);
      return floor.SetLattice_A(interval, draw(0, 101) < 100);
    }
    case 102:
      return floor.SetRandomEquidistnat_A(draw(2, 5));
    default:
      return floor.SetStripe_A(draw(2, 5), 1);
  }
}

void AutoMappingController::InitAutoTileMap() {
  TileMapData& map = Assets::keep(std::make_unique<TileMapData>(), "floor");
  map.width = m_map.width();
  map.height = m_map.height();
  map.tileSet = GetTileSet(m_tile_p);
  // A speed of 0 leaves the frame time as it is and avoids a division by zero.
  if (const int speed = LoadDataManager::Instance()->AM_Tile_GetAnimSpd(m_tile_p))
    map.frameTime = 1.0f / static_cast<float>(speed);

  auto layer = [&](const char* name, int sorting, int order, auto&& tile_of) {
    TileMapData::Layer& made = map.layers.emplace_back();
    made.name = name;
    made.sortingLayer = sorting;
    made.order = order;
    for (int y = 0; y < map.height; ++y)
      for (int x = 0; x < map.width; ++x) {
        const int tile = tile_of(x, y);
        made.tiles.push_back(tile > 0 ? static_cast<uint16_t>(tile) : TileMapData::kNone);
      }
  };
  using namespace SortingLyaerIDs;
  layer("Ground", MapUnder, -11000,
        [&](int x, int y) { return m_map(x, y) != T_W_NORMAL ? TILE_GROUND_ID : 0; });
  layer("Wall", MapUnder, -10000, [&](int x, int y) {
    // The nine wall parts follow each other in threes, as they do in the tile set. T_W_CENTER_DOWN
    // is 9, so part is 7 and the tile 645 + 2 * 8 + 1 = 662.
    const int part = m_map(x, y) - T_W_LEFT_UP;
    return part >= 0 && part < 9 ? TILE_ID_WALL_BASE + part / 3 * TILESET_WIDTH + part % 3 : 0;
  });
  layer("Object Tile", MapUnder, -9000, [&](int x, int y) { return m_tile_map(x, y); });
  map.tileSet->fitCovers(map.layers.back().tiles, map.width);
  auto object_of = [&](const std::vector<int>& ids) {
    return [&](int x, int y) { return contains(ids, m_obj_map(x, y)) ? m_obj_map(x, y) : 0; };
  };
  layer("Object", MapUnder, -1000, object_of(m_Object_IDs));
  if (m_Perm_Col_Object) layer("Collision Object", MapUnder, -1000, object_of(m_Col_Obj_IDs));
  layer("Overlay", MapOverlay, 1000,
        [&](int x, int y) { return IsCeiling(x, y) ? TILE_CEILING_ID : 0; });
  // WearEdges finds its layers by position: ground first, wall second, overlay last. A layer added
  // before or after these would break that.
  WearEdges(map);
  for (int y = 0; y < map.height; ++y)
    for (int x = 0; x < map.width; ++x) {
      const int cell = m_map(x, y);
      const int step = cell == T_G_ROAD ? STEP_ROAD : cell == T_G_ROOM ? STEP_ROOM : 0;
      map.steps.push_back(static_cast<int16_t>(GetColStep(step, m_obj_map(x, y))));
    }
  UserCacheManager::Instance()->SetAutoMappingTileMap(&map);
}

// The dark draws back from the floor, and shows ground there; to walls it keeps close. Where it is
// but one cell wide it is a pit, which hides nobody.
void AutoMappingController::WearEdges(TileMapData& map) const {
  std::vector<bool> walls;
  for (int y = 0; y < map.height; ++y)
    for (int x = 0; x < map.width; ++x) walls.push_back(!IsRoad(x, y) && !IsCeiling(x, y));
  std::vector<uint16_t>&ground = map.layers[0].tiles, &wall = map.layers[1].tiles,
  &dark = map.layers.back().tiles;
  map.tileSet->fitCovers(dark, map.width, walls);
  for (size_t i = 0; i < dark.size(); ++i) {
    // Cells without dark and those with the plain ceiling tile need nothing. What is left are edge
    // pieces, which get ground beneath them.
    if (dark[i] == TileMapData::kNone || dark[i] == TILE_CEILING_ID) continue;
    ground[i] = TILE_GROUND_ID;
    // The pit tile goes down to the wall layer, and the overlay takes what was there, which for a
    // ceiling cell is no tile.
    if (dark[i] == TILE_PIT_ID) std::swap(wall[i], dark[i]);
  }
}

// What stands in the way is no floor.
int AutoMappingController::GetColStep(int before, int tile_ID) const {
  return contains(m_Col_Obj_IDs, tile_ID) ? 0 : before;
}
