#include "field/rogue/auto_mapping_controller.h"

#include <algorithm>

#include "core/scene_names.h"
#include "data/load_data_manager.h"
#include "engine/base/random.h"
#include "field/rogue/floor_patterns.h"
#include "progress/user_cache_manager.h"

namespace {
constexpr int TILE_GROUND = 16, TILE_PATTERN = 17, TILE_CEILING = 24, TILE_FIX_OBJ = 528,
              TILE_WALL = 645, TILE_ANIM_OBJ = 1024, TILESET_WIDTH = 8;

int draw(int from, int to) {
  return Random::shared().range(from, to);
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
  m_AreaDatas = {};
  m_Tile_IDs = m_Object_IDs = {};
  m_map = m_obj_map = m_tile_map = {};
}

void AutoMappingController::LoadData() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  m_map = FloorGrid(data.Rogue_GetWidth(m_floor_p), data.Rogue_GetHeight(m_floor_p));
  // Two rows that are numbered column by column.
  auto paired = [](int first, int step, int i) {
    return first + i / 2 * step + i % 2 * TILESET_WIDTH;
  };
  m_Tile_IDs.clear();
  m_Object_IDs.clear();
  for (int i = 0; i < data.AM_Tile_GetTileLength(m_tile_p); ++i)
    m_Tile_IDs.push_back(paired(TILE_PATTERN, 1, i));
  for (int i = 0; i < data.AM_Tile_GetFixObjectLength(m_tile_p); ++i)
    m_Object_IDs.push_back(TILE_FIX_OBJ + i);
  for (int i = 0; i < data.AM_Tile_GetAnimObjectLength(m_tile_p); ++i)
    m_Object_IDs.push_back(paired(TILE_ANIM_OBJ, 2, i));
}

// --- areas and rooms

// The upper row from left to right, then the lower one back, which holds one more of an odd number:
// areas that follow each other are neighbours.
std::vector<AutoMappingController::AreaData> AutoMappingController::CreateArea() const {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const int count = draw(data.Rogue_GetMinRoom(m_floor_p), data.Rogue_GetMaxRoom(m_floor_p) + 1);
  const int upper = count / 2, lower = count - upper, half = m_map.height() / 2;
  std::vector<AreaData> areas;
  auto add = [&](int column, int columns, int top, int bottom) {
    const int w = m_map.width() / columns;
    AreaData area;
    area.area_min = {std::max(column * w - 1, 0), top};
    area.area_max = {(column + 1) * w - 1, bottom};
    areas.push_back(area);
  };
  for (int column = 0; column < upper; ++column) add(column, upper, 0, half - 1);
  const int bottom = count % 2 == 0 ? half * 2 - 1 : m_map.height() - 1;
  for (int column = lower - 1; column >= 0; --column)
    add(column, lower, std::max(half - 1, 0), bottom);
  return areas;
}

void AutoMappingController::CreateRoom(AreaData& data) {
  const int dx = data.area_max.x - data.area_min.x, dy = data.area_max.y - data.area_min.y;
  const int w = draw(dx / 3, dx - 3), h = draw(dy / 3, dy - 2);
  const int x = draw(3, dx - 3 - w), y = draw(3, dy - 2 - h);
  data.room_min = {data.area_min.x + x, data.area_min.y + y};
  data.room_max = {data.room_min.x + w, data.room_min.y + h};
  for (int row = 0; row < h; ++row) {
    int cell = T_G_ROOM;
    if (row < 3) cell = T_W_CENTER_UP + 3 * row;
    if (row == h - 1) cell = T_W_HALF_HIDE;
    for (int column = 0; column < w; ++column)
      m_map.set(data.room_min.x + column, data.room_min.y + row, cell);
  }
}

// --- corridors

void AutoMappingController::CreateRoad() {
  for (size_t i = 1; i < m_AreaDatas.size(); ++i) {
    const FloorCell from = DigOut(m_AreaDatas[i - 1], m_AreaDatas[i]);
    DigJoin(from, DigOut(m_AreaDatas[i], m_AreaDatas[i - 1]));
  }
}

void AutoMappingController::DigStrip(int x, int y, bool along_x) {
  for (int k = -(ROAD_WIDTH / 2); k <= ROAD_WIDTH / 2; ++k)
    m_map.set(x + (along_x ? k : 0), y + (along_x ? 0 : k), T_G_ROAD);
}

// From the room to the border of its area; gives the last cell.
FloorCell AutoMappingController::DigOut(const AreaData& from, const AreaData& to) {
  const bool vertical = from.area_min.y != to.area_min.y;
  if (!vertical && from.area_min.x == to.area_min.x) return {};
  const bool onward = vertical ? to.area_min.y > from.area_min.y : to.area_min.x > from.area_min.x;
  FloorCell at;
  int length;
  if (vertical) {
    at.x = draw(from.room_min.x + ROAD_WIDTH, from.room_max.x - ROAD_WIDTH);
    at.y = onward ? from.room_max.y - 1 : from.room_min.y;
    length = onward ? from.area_max.y - from.room_max.y : from.room_min.y - from.area_min.y;
  } else {
    at.y = draw(from.room_min.y + ROAD_WIDTH, from.room_max.y - 3 - ROAD_WIDTH);
    at.x = onward ? from.room_max.x - 1 : from.room_min.x;
    length = onward ? from.area_max.x - from.room_max.x : from.room_min.x - from.area_min.x;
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
  for (int i = 1; i <= std::abs(dy); ++i) DigStrip(from.x, from.y + (dy > 0 ? i : -i), true);
  for (int i = 1; i < std::abs(dx); ++i) DigStrip(from.x + (dx > 0 ? i : -i), from.y, false);
}

// --- what lies on the floor

void AutoMappingController::Decoration() {
  m_tile_map = m_obj_map = FloorGrid(m_map.width(), m_map.height());
  for (int y = 0; y < m_map.height(); ++y)
    for (int x = 0; x < m_map.width(); ++x)
      if (!IsRoad(x, y)) m_tile_map.set(x, y, -1);
  if (!m_Tile_IDs.empty())
    for (const AreaData& data : m_AreaDatas) Decorate(data);
  if (m_Object_IDs.empty()) return;
  constexpr int SET_OBJECT_PROBABILITY = 5;
  for (int y = 0; y < m_map.height(); ++y)
    for (int x = 0; x < m_map.width(); ++x)
      if (IsRoad(x, y) && draw(0, 101) < SET_OBJECT_PROBABILITY)
        m_obj_map.set(
            x, y,
            m_Object_IDs[static_cast<size_t>(draw(0, static_cast<int>(m_Object_IDs.size())))]);
}

// Narrow rooms get rows, wide ones columns.
void AutoMappingController::Decorate(const AreaData& data) {
  const int tile = m_Tile_IDs[static_cast<size_t>(draw(0, static_cast<int>(m_Tile_IDs.size())))];
  const FloorCell min{data.room_min.x + 1, data.room_min.y + 3};
  const FloorCell max{data.room_max.x - 1, data.room_max.y - 1};
  const int w = max.x - min.x, h = max.y - min.y;
  FloorPatterns floor(m_tile_map, min, max, tile);
  const bool tall = 2 * w<h, wide = 2 * w> 3 * h;
  switch (tall ? draw(100, 103) : wide ? draw(101, 104) : draw(0, 4)) {
    case 0:
      return floor.SetHarlequinCheck_A(draw(3, std::min(w, h) + 1));
    case 1:
      return floor.SetPolkaDot_A();
    case 2:
      return floor.SetRandomEquidistnat_A(draw(2, 6));
    case 3:
      return FloorPatterns(m_tile_map, min, {max.x - 1, max.y}, tile).SetFullRandomTile(25, 2, 2);
    case 100:
      return floor.SetStripe_A(draw(2, 5), 0);
    case 101: {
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
        [&](int x, int y) { return m_map(x, y) != T_W_NORMAL ? TILE_GROUND : 0; });
  layer("Wall", MapUnder, -10000, [&](int x, int y) {
    const int part = m_map(x, y) - T_W_LEFT_UP;
    return part >= 0 && part < 9 ? TILE_WALL + part / 3 * TILESET_WIDTH + part % 3 : 0;
  });
  layer("Object Tile", MapUnder, -9000, [&](int x, int y) { return m_tile_map(x, y); });
  layer("Object", MapUnder, -1000, [&](int x, int y) { return m_obj_map(x, y); });
  layer("Overlay", MapOverlay, 1000,
        [&](int x, int y) { return IsCeiling(x, y) ? TILE_CEILING : 0; });
  for (int y = 0; y < map.height; ++y)
    for (int x = 0; x < map.width; ++x)
      map.steps.push_back(static_cast<int16_t>(m_map(x, y) == T_G_ROAD   ? STEP_ROAD
                                               : m_map(x, y) == T_G_ROOM ? STEP_ROOM
                                                                         : 0));
  UserCacheManager::Instance()->SetAutoMappingTileMap(&map);
}
