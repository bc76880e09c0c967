#pragma once
#include "engine/draw/tile_map.h"

// The tiles in use, and the floor generated last.
struct AutoTileMapObject {
  Ref<TileSet> m_tile_set;
  Ref<TileMapData> m_tile_map, m_auto_mapping_tile_map;
};
