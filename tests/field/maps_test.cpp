#include <set>

#include "core/util_game.h"
#include "events/interpreter/event_manager.h"
#include "field/map_data_object.h"
#include "support/field_test.h"

// The maps of the sample game hold together.
namespace {
class Maps : public FieldTest {
 protected:
  Maps() : tiles(Object::create("tiles").add<TileMap>()) {}
  void show(const MapDataObject& map) { tiles.load(*map.m_tile_map, *map.m_tile_set); }
  // Whether somebody can stand in that cell.
  bool isFree(int x, int y) {
    const Vec2 feet = Util_Game::ConvertGridToMapCoordinate(x, y, false);
    for (Vec2 corner : {Vec2{-0.1f, 0.02f}, {0.1f, 0.02f}, {-0.1f, 0.22f}, {0.1f, 0.22f}})
      if (!tiles.isFree(feet + corner)) return false;
    return true;
  }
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
      EXPECT_TRUE(isFree(npc.m_pos_x, npc.m_pos_y)) << "person " << npc.m_self_id;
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

TEST_F(Maps, KeepTheirChestsWithinReach) {
  for (int row = 0; row < data->m_trsr.len(); ++row) {
    const std::string name = data->Map_GetResNameFromID(data->Trsr_GetMapID(row));
    if (!Assets::hasResource("MapData/" + name, "xml")) continue;
    show(Assets::resource<MapDataObject>("MapData/" + name));
    const int x = data->Trsr_GetX(row), y = data->Trsr_GetY(row);
    EXPECT_TRUE(isFree(x, y) && isFree(x, y + 1)) << name << ", chest " << row;
  }
}
}  // namespace
