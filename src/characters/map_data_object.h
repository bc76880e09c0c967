#pragma once
#include <string>
#include <vector>

#include "characters/people_data.h"
#include "engine/assets/settings.h"
#include "engine/draw/tile_map.h"

// What a map consists of: the resource "MapData/<name>". Positions and sizes are cells of its grid,
// counted from the upper left corner. Whoever keeps a record copies it: the map lets go of its
// asset once it stands.

// A place where one arrives.
struct MapDataLocation {
  int m_pos_x = 0, m_pos_y = 0;
  int m_direction = Chara_GraphicInterface::ePlayDir::Down;
  int m_self_number = -1;
  void fields(Fields& f);
};

// A way to another map.
struct MapDataWarp {
  int m_coll_rect_x = 0, m_coll_rect_y = 0, m_coll_rect_w = 1, m_coll_rect_h = 1;
  std::string m_goto_map_name;
  int m_goto_locat_number = -1;
  int m_enable_flag = 0;  // conditions as EventManager::CheckFlg reads them
  int m_icn_id = 6;       // on the minimap; -1 none
  int m_icn_add_x = 0, m_icn_add_y = 0;
  int m_icn_flg = 0;
  void fields(Fields& f);
};

class MapDataObject final : public SettingsOf<MapDataObject> {
 public:
  Ref<TileSet> m_tile_set;
  Ref<TileMapData> m_tile_map;
  MapData_Event_Res m_init_evt, m_start_evt;  // before anything is seen, and after
  bool m_init_evt_use = false, m_start_evt_use = false;
  bool m_esc_use = false;
  std::string m_esc_map_name;
  int m_esc_locat_index = -1;
  std::vector<MapDataLocation> m_locat_datas;
  std::vector<MapDataWarp> m_warp_datas;
  std::vector<MapDataNPC> m_npc_datas;
  std::vector<MapDataEvent> m_evt_datas;
  void fields(Fields& f) override;
};
