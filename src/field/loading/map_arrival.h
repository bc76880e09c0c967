#pragma once
#include <optional>

#include "characters/map_data_object.h"

class EventManager;
class MapScene;

// The first frames on a map that has been loaded: its set-up script runs in the dark, then the
// picture comes and its start script begins.
class MapArrival {
 public:
  void Load_AfterEventSetting(const MapDataObject& map);
  bool Load_AfterEventPlaying(MapScene& scene, EventManager& evt_m);  // true while it is dark
  bool CheckMapFirstEventEnd() const { return !m_load_after_event_start; }

 private:
  static void Settle(MapScene& scene);

  bool m_load_after_fade_out = false;  // the picture is still owed
  bool m_load_after_event_init_playing = false;
  std::optional<MapData_Event_Res> m_load_after_event_init, m_load_after_event_start;  // not begun
};
