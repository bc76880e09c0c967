#include "characters/character_manager.h"
#include "field/map_scene.h"
#include "field/widgets/map_check_btn.h"
#include "field/widgets/map_item.h"
#include "field/widgets/map_log.h"
#include "field/widgets/map_minimap.h"
#include "field/widgets/map_tag.h"

// Hands what others ask of the map's widgets to the widgets.

// --- minimap

void MapScene::Minimap_Setup() {
  m_minimap_generator->Generate();
  m_minimap_ctrl->Initialize(*this);
  m_chr_m->Trsr_CreateMinimapIcon(*this);
  m_chr_m->Warp_CreateMinimapIcon(*this);
  m_chr_m->Varnek_CreateMinimapIcon(*this);
  m_chr_m->Rider_CreateMinimapIcon(*this);
}
void MapScene::Minimap_Generate_Before() {
  m_minimap_generated = m_minimap_need_upd = false;
}
void MapScene::Minimap_CheckUpd() {
  if (m_minimap_generated && m_minimap_need_upd) Minimap_ReGenerate(false);
}
void MapScene::Minimap_ReGenerate(bool upd_warp_icon) {
  m_minimap_generator->Generate();
  m_minimap_generated = true;
  m_minimap_need_upd = false;
  if (upd_warp_icon) m_chr_m->Warp_UpdMinimapIcon(*this);
}
void MapScene::Minimap_ChangeScale() {
  m_minimap_ctrl->CheckSystemSetupChanged(*this, false);
}
void MapScene::Minimap_CheckSystemSetupChanged() {
  m_minimap_ctrl->CheckSystemSetupChanged(*this, true);
}
void MapScene::Minimap_Replace_Min() {
  m_minimap_ctrl->Replace_Min();
}
void MapScene::Minimap_Replace_BigSetup(Image* image) {
  m_minimap_ctrl->Replace_BigSetup(image);
}
void MapScene::Minimap_IconCreate(int id, Vec2 pos, Vec2 offset, int icon_type,
                                  const std::string& name, float name_x, float name_y) {
  m_minimap_ctrl->m_icons.try_emplace(
      id, Map_Minimap::Icon{pos + offset, icon_type, name, {name_x, name_y}});
}
void MapScene::Minimap_IconUpd(int id, Vec2 pos, Vec2 offset, int icon_type, bool) {
  auto icon = m_minimap_ctrl->m_icons.find(id);
  if (icon == m_minimap_ctrl->m_icons.end()) return;
  icon->second.pos = pos + offset;
  icon->second.type = icon_type;
}
void MapScene::Minimap_IconDelete(int id) {
  m_minimap_ctrl->m_icons.erase(id);
}
int MapScene::Minimap_IconSearchP(int id) const {
  return m_minimap_ctrl->m_icons.contains(id) ? id : -1;
}
void MapScene::Minimap_Stop() {
  m_minimap_ctrl->Stop(*this);
}
void MapScene::Minimap_Release() {
  if (m_minimap_ctrl) m_minimap_ctrl->Release();
}

// --- item log

void MapScene::Log_Initialize() {
  m_log_ctrl->Initialize();
}
void MapScene::Log_Register(int trsr, int id, int cnt) {
  m_log_ctrl->Register(trsr, id, cnt);
}
bool MapScene::Log_BtnProc(int uniq) {
  return m_log_ctrl->BtnProc(*this, uniq);
}
void MapScene::Log_HardKeyProc() {
  m_log_ctrl->HardKeyProc();
}
void MapScene::Log_TimerStopOff() {
  m_log_ctrl->TimerStopOff();
}
void MapScene::Log_Stop() {
  m_log_ctrl->Stop();
}
void MapScene::Log_Release() {
  if (m_log_ctrl) m_log_ctrl->Release();
}

// --- banner and tags

void MapScene::Tag_Initialize() {
  m_tag_ctrl->Initialize();
}
void MapScene::Tag_Register(int map_p, bool is_map_load, bool come_back_btl, bool skip_map_name) {
  m_tag_ctrl->Register(map_p, is_map_load, come_back_btl, skip_map_name);
}
void MapScene::Tag_Proc() {
  m_tag_ctrl->Proc(*this);
}
void MapScene::Tag_CheckNeedProc() {
  m_tag_ctrl->CheckNeedProc(*this);
}
void MapScene::Tag_KillCoroutine() {
  if (m_tag_ctrl) m_tag_ctrl->KillCoroutine(true);
}
void MapScene::Tag_SaveLoadReset() {
  m_tag_ctrl->Tag_SaveLoadReset();
}

// --- check button, menu button

void MapScene::CheckBtn_Initialize() {
  m_check_btn_ctrl->Initialize();
}
void MapScene::CheckBtn_FadRegister(bool enable) {
  m_check_btn_ctrl->FadRegister(enable);
}
void MapScene::CheckBtn_Upd() {
  m_check_btn_ctrl->Upd();
}
void MapScene::CheckBtn_SetAlpha() {
  m_check_btn_ctrl->SetAlpha(false);
}
Object* MapScene::CheckBtn_GetObj() const {
  return m_check_btn_ctrl->GetObj();
}
void MapScene::MenuBtn_Initialize() {
  MenuBtn_SetInteractable(true);
}
// So far it stays while the party walks.
void MapScene::MenuBtn_FadRegister(bool) {}
void MapScene::MenuBtn_Upd() {}
void MapScene::MenuBtn_SetInteractable(bool enable) {
  if (m_menu_btn_root_cvs_gp)
    m_menu_btn_root_cvs_gp->interactable = m_menu_btn_root_cvs_gp->blocksTouches = enable;
}

// --- item quick panel

void MapScene::Item_Initialize() {
  m_item_ctrl->Initialize();
}
void MapScene::Item_Register(int trsr, int id, bool delta_only) {
  m_item_ctrl->Register(trsr, id, delta_only);
}
bool MapScene::Item_Proc() {
  return m_item_ctrl->Proc(*this);
}
bool MapScene::Item_IsEnable() {
  return m_item_ctrl->IsEnable();
}
