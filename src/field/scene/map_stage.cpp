/*
 * Passes requests made of the map on to its widgets, riding and screens, so callers needn't know
 * which part does the work. Only Warp_Go makes a decision of its own.
 */
#include "field/map_scene.h"
#include "field/riding/map_ride_controller.h"
#include "field/riding/map_riding.h"
#include "field/riding/ride_hud.h"
#include "field/widgets/map_log.h"
#include "field/widgets/map_minimap.h"

// What windows and those who stand on the map ask of it.

void MapScene::UI_HideProc(bool fade_skip, bool input_active_skip) {
  m_widgets->UI_HideProc(fade_skip, input_active_skip);
}
void MapScene::UI_ShowProc(bool fade_skip, bool input_active_skip) {
  m_widgets->UI_ShowProc(fade_skip, input_active_skip);
}

MinimapMarks& MapScene::Marks() const {
  return m_widgets->Minimap();
}
// The span owns nothing: it views the list in SelfData and must not be kept beyond it.
std::span<const Ref<Sprite>> MapScene::EmotionSprites() const {
  return SelfData->m_emotionSprites;
}
void MapScene::Log_Register(int type, int id, int count) {
  m_widgets->Log().Register(type, id, count);
}

// False means the map is marked as failed and nothing was requested. True only says that the
// change has been asked for, not that it has happened.
bool MapScene::Warp_Go(const std::string& map_name, int location) {
  if (Load_HasFailed(map_name)) return false;
  Load_RequestMapChange({.map_name = map_name, .locat_number = location, .use_fade = true});
  return true;
}

bool MapScene::IsOnSeaOrSky() const {
  return m_riding->IsOnSeaOrSky();
}
void MapScene::Rider_SetupUI(int rider) {
  m_riding->Rider_SetupUI(rider);
}
void MapScene::Rider_Varnek_Layout() {
  m_riding->Hud().Rider_Varnek_Layout();
}
void MapScene::Ride_ProcStart(int next_varnek_id) {
  m_screens->Ride().ProcStart(next_varnek_id);
}
