/*
 * Keeps the ridden type in m_rider_type and switches the canvas group m_rdr_off_cvs_gp.
 * StartupWhenActivateInProcess stores the type, Rider_MapChangeRideOff sets it back to none, and
 * Rider_SetEnable hands its switch on to Rdr_OFF_SetEnable.
 */
#include "field/map_scene.h"

// Getting on and off vehicles and Varnek. So far the party stays on foot.

void MapScene::Rider_SetupUI(int, bool) {}
void MapScene::Rider_SetupVarnekUI(int, bool) {}
bool MapScene::Rider_EffProc() {
  return false;
}
bool MapScene::Rider_InputProc(int) {
  return false;
}
bool MapScene::Rider_CheckCancel(bool) {
  return false;
}
bool MapScene::Rider_CheckUmiProc(bool, MainPlayerController*) {
  return false;
}
void MapScene::Rider_Varnek_Layout(int) {}
int MapScene::Rider_Varnek_GetNextP(int, int, bool) {
  return -1;
}
void MapScene::Rider_MapChangeRideOff(int) {
  m_rider_type = eRider::None;
}
void MapScene::Rider_SetEnable(bool enable, bool need_ui_fad) {
  m_rider_enable = true;
  Rdr_OFF_SetEnable(enable, need_ui_fad);
}
void MapScene::Rdr_OFF_SetEnable(bool enable, bool) {
  if (!m_rdr_off_cvs_gp) return;
  // The flag becomes an opacity of 1 or 0. Touches have to go with it, or the unseen group would
  // still catch those meant for the map.
  m_rdr_off_cvs_gp->opacity = enable;
  m_rdr_off_cvs_gp->interactable = m_rdr_off_cvs_gp->blocksTouches = enable;
}
void MapScene::Rdr_Varnek_SetInteractable(bool enable) {
  if (m_rdr_varnek_cvs_gp) m_rdr_varnek_cvs_gp->interactable = enable;
}
void MapScene::Rdr_OFF_Upd() {}
void MapScene::Rdr_Varnek_Upd() {}
void MapScene::StartupWhenActivateInProcess(int type, Chara_GraphicInterface*, bool) {
  m_rider_enable = true;
  m_rider_type = type;
}
