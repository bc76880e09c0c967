/*
 * Checks the map data of the sample game without playing it. A TileMap of the fixture's own takes
 * the tiles of one map at a time, isFree() tells whether a cell has room, and reach() spreads from
 * a cell over all that can be got to from there. The tests hold the result against the map's
 * places, warps, people and chests and against the encounter areas. Both helpers answer for the
 * map that show() loaded last, so show() has to come first.
 */
#include <set>

#include "characters/map_data_object.h"
#include "core/util_game.h"
#include "script/event_manager.h"
#include "support/field_test.h"

// The maps of the sample game hold together.
namespace {
using Cell = std::pair<int, int>;
using Cells = std::set<Cell>;
constexpr int kRider = 2;  // cells across
constexpr const char* kWorld = "MapData/W00_A_低い国";

class Maps : public FieldTest {
 protected:
  Maps() : tiles(Object::create("tiles").add<TileMap>()) {}
  void show(const MapDataObject& map) { tiles.load(*map.m_tile_map, *map.m_tile_set); }
  // Whether somebody can stand in that cell.
  bool isFree(int x, int y) {
    // The coordinate is the bottom middle of the cell. The four corners lie 0.1 to either side and
    // 0.02 to 0.22 up, which keeps each 0.02 inside a cell of 0.24, so the neighbours' tiles do
    // not count.
    const Vec2 feet = Util_Game::ConvertGridToMapCoordinate(x, y, false);
    for (Vec2 corner : {Vec2{-0.1f, 0.02f}, {0.1f, 0.02f}, {-0.1f, 0.22f}, {0.1f, 0.22f}})
      if (!tiles.isFree(feet + corner)) return false;
    return true;
  }
  // The cells that a body of so many cells across can touch, coming from that one.
  Cells reach(Cell from, int across, bool sea = false) {
    // Steps are looked up at the middle of a cell, because the feet lie on its lower border.
    auto middle = [](Cell c) {
      return Util_Game::ConvertGridToMapCoordinate(c.first, c.second, false) + Vec2{0, 0.12f};
    };
    // A position is the body's cell with the smallest x and y. With across = 2, position (5, 5)
    // covers (5, 5), (6, 5), (5, 6) and (6, 6); stood gets the first, touched all four.
    Cells stood, touched;
    std::vector<Cell> open;
    auto enter = [&](int x, int y) {
      Cells body;
      for (int i = 0; i < across * across; ++i) body.insert({x + i % across, y + i / across});
      // One bad cell turns the whole body down. On land each cell must allow a step from the
      // starting cell, not from the neighbour, so the search cannot climb from level to level on
      // its way.
      for (Cell c : body)
        if (c.first < 0 || c.second < 0 || !isFree(c.first, c.second) ||
            (sea ? tiles.stepAt(middle(c)) < TileMap::kShore
                 : !tiles.canStep(middle(c), middle(from), false, false)))
          return;
      // Only a position that is new is opened, which is what brings the loop to an end.
      if (stood.insert({x, y}).second) open.push_back({x, y});
      touched.merge(body);
    };
    // The starting cell may be any part of the body. For (5, 5) and across = 2 the positions (5,
    // 5), (4, 5), (5, 4) and (4, 4) are tried, so a wall on one side does not stop the search.
    for (int i = 0; i < across * across; ++i)
      enter(from.first - i % across, from.second - i / across);
    while (!open.empty()) {
      const auto [x, y] = open.back();
      open.pop_back();
      for (auto [dx, dy] : {Cell{1, 0}, {-1, 0}, {0, 1}, {0, -1}}) enter(x + dx, y + dy);
    }
    return touched;
  }
  // The far edge does not belong to the warp: with x = 10 and a width of 2 it takes columns 10 and
  // 11. Without width or height it is never touched.
  static bool touches(const Cells& cells, const MapDataWarp& warp) {
    return std::ranges::any_of(cells, [&](Cell c) {
      const int x = c.first - warp.m_coll_rect_x, y = c.second - warp.m_coll_rect_y;
      return x >= 0 && x < warp.m_coll_rect_w && y >= 0 && y < warp.m_coll_rect_h;
    });
  }
  // Finds out by loading the script, for which a negative slot means failure. The slots are
  // emptied at once, so that scripts do not pile up from map to map.
  static bool hasScript(const MapData_Event_Res& script) {
    EventManager& events = *EventManager::Instance();
    const int slot = events.SetEventer(script.m_res_name, script.m_file_name);
    events.DeleteAllEventer();
    return slot >= 0;
  }
  TileMap& tiles;
};

TEST_F(Maps, LeadToPlacesWhereOneCanStand) {
  const std::vector<std::string> names = Assets::resourcesIn("MapData");
  // With an empty list the loop below would pass without having checked anything.
  ASSERT_GE(names.size(), 3u);
  for (const std::string& name : names) {
    SCOPED_TRACE(name);
    const MapDataObject& map = Assets::resource<MapDataObject>(name);
    ASSERT_TRUE(map.m_tile_map && map.m_tile_set);
    EXPECT_GE(data->Map_GetIndexFromRes(map.name()), 0) << "no table names it";
    show(map);
    ASSERT_FALSE(map.m_locat_datas.empty());
    std::vector<Rect> ways;
    for (const MapDataWarp& warp : map.m_warp_datas) {
      const MapDataObject& next =
          Assets::resource<MapDataObject>("MapData/" + warp.m_goto_map_name);
      EXPECT_TRUE(std::any_of(next.m_locat_datas.begin(), next.m_locat_datas.end(),
                              [&](auto& l) { return l.m_self_number == warp.m_goto_locat_number; }))
          << warp.m_goto_map_name << " has no place " << warp.m_goto_locat_number;
      ways.push_back(
          {static_cast<float>(warp.m_coll_rect_x), static_cast<float>(warp.m_coll_rect_y),
           static_cast<float>(warp.m_coll_rect_w), static_cast<float>(warp.m_coll_rect_h)});
    }
    for (const MapDataLocation& l : map.m_locat_datas) {
      EXPECT_TRUE(isFree(l.m_pos_x, l.m_pos_y)) << "place " << l.m_self_number;
      for (const Rect& way : ways)
        EXPECT_FALSE(way.contains({static_cast<float>(l.m_pos_x), static_cast<float>(l.m_pos_y)}))
            << "place " << l.m_self_number << " leads on at once";
    }
    std::set<int> people;
    for (const MapDataNPC& npc : map.m_npc_datas) {
      // Somebody whose rectangle has no width takes up no room, so the cell may be blocked.
      const bool has_body = npc.m_coll_rect_w > 0;
      EXPECT_TRUE(!has_body || isFree(npc.m_pos_x, npc.m_pos_y)) << "person " << npc.m_self_id;
      EXPECT_TRUE(people.insert(npc.m_self_id).second) << "person " << npc.m_self_id << " twice";
      EXPECT_TRUE(!npc.m_use_event || hasScript(npc.m_event_data.m_res_data))
          << "person " << npc.m_self_id;
    }
    for (const MapDataEvent& event : map.m_evt_datas)
      EXPECT_TRUE(hasScript(event.m_res_data)) << "event " << event.m_self_id;
    EXPECT_TRUE(!map.m_init_evt_use || hasScript(map.m_init_evt));
    EXPECT_TRUE(!map.m_start_evt_use || hasScript(map.m_start_evt));
  }
}

// Where a rider gets, a walker does.
TEST_F(Maps, KeepEverythingWithinARidersReach) {
  for (const std::string& name : Assets::resourcesIn("MapData")) {
    const MapDataObject& map = Assets::resource<MapDataObject>(name);
    // The regions of the world must not all be joined, which the next test checks, so it is left
    // out here.
    if (name == kWorld || !map.m_tile_map) continue;
    SCOPED_TRACE(name);
    show(map);
    const MapDataLocation& first = map.m_locat_datas.at(0);
    // One search from the first place is enough: whatever it touches is joined to that place and
    // so to the rest.
    const Cells cells = reach({first.m_pos_x, first.m_pos_y}, kRider);
    for (const MapDataLocation& l : map.m_locat_datas)
      EXPECT_TRUE(cells.contains({l.m_pos_x, l.m_pos_y})) << "place " << l.m_self_number;
    for (const MapDataWarp& warp : map.m_warp_datas)
      EXPECT_TRUE(touches(cells, warp)) << "the way to " << warp.m_goto_map_name;
    for (const MapDataNPC& npc : map.m_npc_datas)
      EXPECT_TRUE(!npc.m_use_event || cells.contains({npc.m_pos_x, npc.m_pos_y}))
          << "person " << npc.m_self_id;
    for (int row = 0; row < data->m_trsr.len(); ++row) {
      if (data->Map_GetResNameFromID(data->Trsr_GetMapID(row)) != map.name()) continue;
      const int x = data->Trsr_GetX(row), y = data->Trsr_GetY(row);
      // Grid rows count downwards, so y + 1 is the cell just below the chest on the screen.
      EXPECT_TRUE(cells.contains({x, y}) && cells.contains({x, y + 1})) << "chest " << row;
    }
  }
}

TEST_F(Maps, TheWorldKeepsItsRegionsApart) {
  const MapDataObject& world = Assets::resource<MapDataObject>(kWorld);
  show(world);
  // Each entry holds, in the order of the world's warps, the first three letters of the maps that
  // can be reached from the place of that number. A missing, extra or reordered warp changes the
  // string.
  const std::string home = "D00 D01 ", bed = "D01 D02 T01 ";
  const std::string ways[] = {home, home, bed, bed, bed, "D03 ", "D04 "};
  ASSERT_EQ(world.m_locat_datas.size(), std::size(ways));
  for (const MapDataLocation& l : world.m_locat_datas)
    for (int across : {1, kRider}) {
      // Walker and rider must find the same warps. A gap of one cell between two regions would let
      // only the walker through and show up here.
      const Cells cells = reach({l.m_pos_x, l.m_pos_y}, across);
      std::string found;
      for (const MapDataWarp& warp : world.m_warp_datas)
        if (touches(cells, warp)) found += warp.m_goto_map_name.substr(0, 3) + " ";
      EXPECT_EQ(found, ways[l.m_self_number]) << "from place " << l.m_self_number;
    }
  // With sea set, only cells from kShore up count, so this asks for a way by boat between two
  // beaches of different regions.
  const Cell ferryBeach{16, 29}, isleBeach{28, 40};
  EXPECT_TRUE(reach(ferryBeach, 1, true).contains(isleBeach));
}

TEST_F(Maps, EveryRegionOfTheWorldHasEnemiesOfItsOwn) {
  // The values are the IDs of encounter tables, with Ring following as 6, and groups is indexed by
  // the number of a place.
  enum { Home = 1, Bed = 3, Isle = 5, Ring };
  const int groups[] = {Home, Home, Bed, Bed, Bed, Isle, Ring};
  const MapDataObject& world = Assets::resource<MapDataObject>(kWorld);
  show(world);
  const int map = data->Map_GetIDFromRes(world.name());
  // The shallows before a beach belong to it.
  std::vector<std::pair<Cell, int>> places{{{16, 29}, Bed}, {{28, 40}, Isle}};
  for (const MapDataLocation& l : world.m_locat_datas)
    places.push_back({{l.m_pos_x, l.m_pos_y}, groups[l.m_self_number]});
  for (const auto& [place, group] : places)
    for (const auto& [x, y] : reach(place, 1)) {
      const Vec2 feet = Util_Game::ConvertGridToMapCoordinate(x, y, false);
      std::vector<int> found;
      for (int k = 0; k < data->Encnt_List_GetCreateLength(map); ++k)
        if (const int area = data->Encnt_List_GetCtrlID(map, k);
            data->Encnt_List_IsAllCollision(area) || data->Encnt_List_GetRect(area).contains(feet))
          found.push_back(data->Encnt_List_GetTblID(area));
      // Every area that holds the point was gathered, so a cell without any area and one where two
      // overlap fail just like a wrong table.
      ASSERT_EQ(found, std::vector{group}) << "at " << x << ", " << y;
    }
}
}  // namespace
