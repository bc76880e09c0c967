#pragma once
#include "data/map_rules.h"
#include "engine/base/math.h"

class MapScene;
class ScriptCommand;

// What scripts ask of the map scene and its screens. It remembers where a ship is to stand when a
// script has sent the party on it to another map.
class MapCommands {
 public:
  void Map_EvtProc(ScriptCommand& cmd);

  bool Map_IsWarpPosFixed() const { return m_map_warp_rider != eRider::None; }
  Vec2 Map_GetWarpPosFixed() const { return m_map_warp_pos; }
  int Map_GetRiderFixed() const { return m_map_warp_rider; }
  void Map_ResetWarpFixed() { m_map_warp_rider = eRider::None; }

 private:
  bool Map_Travel(ScriptCommand& cmd, MapScene& map);
  void Map_Warp(ScriptCommand& cmd, MapScene& map);

  int m_map_warp_rider = eRider::None;
  Vec2 m_map_warp_pos;
};
