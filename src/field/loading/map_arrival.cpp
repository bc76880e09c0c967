/*
 * Takes a loaded map from black to play over repeated calls. Load_AfterEventSetting notes the
 * scripts; Load_AfterEventPlaying then runs the set-up script to its end, settles what depends on
 * it, fades in and begins the start script. From then on it returns false at once, until the next
 * setting.
 */
#include "field/loading/map_arrival.h"

#include "characters/character_manager.h"
#include "characters/map_routes.h"
#include "field/map_scene.h"
#include "field/widgets/map_minimap.h"
#include "field/widgets/map_tag.h"
#include "frame/scenes/fade_manager.h"
#include "script/event_manager.h"

namespace {
bool Begin(std::optional<MapData_Event_Res>& waiting, EventManager& evt_m) {
  // Empties the slot before the start, so a script is tried once at most, and one that is refused
  // does not hold up the arrival.
  const std::optional<MapData_Event_Res> script = std::exchange(waiting, std::nullopt);
  return script && evt_m.SetEventer(script->m_res_name, script->m_file_name) >= 0;
}
}  // namespace

void MapArrival::Load_AfterEventSetting(const MapDataObject& map) {
  *this = {};
  m_load_after_fade_out = true;
  if (map.m_init_evt_use) m_load_after_event_init = map.m_init_evt;
  if (map.m_start_evt_use) m_load_after_event_start = map.m_start_evt;
}

bool MapArrival::Load_AfterEventPlaying(MapScene& scene, EventManager& evt_m) {
  if (!m_load_after_fade_out) return false;
  // Later calls find the slot empty and get false from Begin; the or-assignment keeps the flag
  // from the first.
  m_load_after_event_init_playing |= Begin(m_load_after_event_init, evt_m);
  if (m_load_after_event_init_playing) {
    evt_m.PlayEventAll();
    if (evt_m.IsPlaying() || scene.Load_IsProc()) return true;
  }
  m_load_after_fade_out = m_load_after_event_init_playing = false;
  Settle(scene);
  FadeManager::Instance()->FadeIn(scene.SelfData->InitEventFadeOutTime);
  Begin(m_load_after_event_start, evt_m);
  scene.Widgets().Tags().Proc();
  return false;
}

// What depends on the people whom the set-up script has shown.
void MapArrival::Settle(MapScene& scene) {
  CharacterManager& characters = *CharacterManager::Instance();
  characters.NPC_AlywaysPassable_Add(*TileMap::current());
  MapRoutes::Root_CahceCreate();
  characters.m_main_ctrl->CheckStartContain();
  scene.Widgets().Minimap().Minimap_Setup();
}
