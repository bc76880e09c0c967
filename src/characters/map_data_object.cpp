/*
 * Binds the records of a map to named fields, then works out the rest from what was bound: a tile
 * set to fall back on, and whether the two events and the `m_esc` values are in use.
 */
#include "characters/map_data_object.h"

namespace {
using Dir = Chara_GraphicInterface::ePlayDir;

void directionField(Fields& f, const char* name, int& dir) {
  f.oneOf(name, dir,
          {{"down", Dir::Down},
           {"down-right", Dir::Down_Right},
           {"right", Dir::Right},
           {"up-right", Dir::Up_Right},
           {"up", Dir::Up},
           {"up-left", Dir::Up_Left},
           {"left", Dir::Left},
           {"down-left", Dir::Down_Left}});
}
}  // namespace

void MapDataLocation::fields(Fields& f) {
  f("id", m_self_number)("x", m_pos_x)("y", m_pos_y);
  directionField(f, "dir", m_direction);
}

void MapDataWarp::fields(Fields& f) {
  f("x", m_coll_rect_x)("y", m_coll_rect_y)("w", m_coll_rect_w)("h", m_coll_rect_h);
  f.in("map file")("to", m_goto_map_name);
  // The map's name is handed over along with the number, so `to` has to be bound before this.
  f.in("location", m_goto_map_name)("location", m_goto_locat_number);
  f.in("flag")("flag", m_enable_flag).in("minimap icon")("icon", m_icn_id);
  f("icon_x", m_icn_add_x)("icon_y", m_icn_add_y).in("flag")("icon_flag", m_icn_flg);
}

void MapDataObject::fields(Fields& f) {
  f("tile_map", m_tile_map)("tile_set", m_tile_set);
  // Has to follow both bindings: the tile map's own set stands in where no other was given.
  if (!m_tile_set && m_tile_map) m_tile_set = m_tile_map->tileSet;
  f("init", m_init_evt)("start", m_start_evt);
  // An event without a file name counts as unused, so this comes after the events are bound.
  m_init_evt_use = !m_init_evt.m_file_name.empty();
  m_start_evt_use = !m_start_evt.m_file_name.empty();
  f.in("map file")("esc_map", m_esc_map_name);
  f.in("location", m_esc_map_name)("esc_location", m_esc_locat_index);
  m_esc_use = !m_esc_map_name.empty();
  f("location", m_locat_datas)("warp", m_warp_datas)("npc", m_npc_datas)("event", m_evt_datas);
}
