/*
 * Sets up and runs the screens that cover the map's interface. UI_Initialize fills the references
 * to the controllers and has to come before UI_Ctrl_Initialize, which gives them their callbacks;
 * after that, most methods just pass a call on to one controller. The save screen is made from a
 * template when needed and taken down by Save_Destroy. The resolution converter sits on the main
 * camera and is hidden when a bounty screen starts.
 */
#include "characters/character_manager.h"
#include "field/map_scene.h"
#include "field/movement/map_ride_controller.h"
#include "field/widgets/map_tag.h"
#include "frame/layout/resolution_converter.h"
#include "menus/bounty/bounty_ctrl.h"
#include "menus/remodel/remodel_controller.h"
#include "menus/save/save_ui_ctrl.h"
#include "menus/shop/shop_ui_controller.h"
#include "menus/sort_ui_controller.h"
#include "menus/supply/supply_controller.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

// The screens that take the place of the map's own interface.

// --- setting up

void MapScene::UI_Initialize() {
  // The layout of the scene brings those that are to be seen.
  auto take = [&]<class T>(Ref<T>& part) {
    // Searches below the map's own object first, then the whole world, and at last adds a new
    // component. No reference stays null, so the methods below can use them untested.
    part = object().below<T>(true);
    if (!part) part = World::first<T>();
    if (!part) part = &object().add<T>();
  };
  take(m_shop_ctrl);
  take(m_sort_ctrl);
  take(m_remodel_ctrl);
  take(m_ride_ctrl);
  take(m_bounty_ctrl);
  take(m_supply_ctrl);
}

void MapScene::UI_Ctrl_Initialize() {
  m_widgets->Initialize([self = Ref(this)](int p) { self->Warp_Choose(p); });
  // The callback holds a Ref and tests it, so it does nothing if the map is gone by the time it is
  // called.
  m_shop_ctrl->Initialize(Widgets().UI_Switch(), [self = Ref(this)] {
    if (!self) return;
    self->Widgets().Tags().Register(UserCacheManager::Instance()->m_map_data_p, false, true, true);
    self->Widgets().Tags().Proc();
  });
  m_sort_ctrl->SetEnable(false, SortUIController::eSort::None, {});
  m_remodel_ctrl->Initialize(Widgets().UI_Switch());
  // Ride and supply screen each get a copy, so both lay out the buttons in the same way; the flag
  // from the supply screen is ignored.
  auto varnek_buttons = [self = Ref(this)] {
    if (self) self->Rider_Varnek_Layout(0);
  };
  m_ride_ctrl->Initialize(Widgets().UI_Switch(), varnek_buttons);
  m_bounty_ctrl->Initialize(
      Widgets().UI_Switch(),
      [self = Ref(this)] {
        if (self) self->Widgets().m_ui_show_cancel = false;
      },
      [self = Ref(this)] {
        if (self) self->Resolution_Switch(SaveDataManager::Instance()->Sys_IsLowMode());
      });
  m_supply_ctrl->Initialize([varnek_buttons](bool) { varnek_buttons(); });
}

// --- screens

void MapScene::Shop_ProcStart(int index, int kind) {
  m_shop_ctrl->ProcStart(*this, index, kind);
}
bool MapScene::Shop_IsEnable() const {
  return m_shop_ctrl->m_enable;
}
void MapScene::Remodel_ProcStart() {
  m_remodel_ctrl->ProcStart();
}
bool MapScene::Remodel_IsEnable() const {
  return m_remodel_ctrl->m_enable;
}
void MapScene::Ride_ProcStart(int next_varnek_id) {
  m_ride_ctrl->ProcStart(next_varnek_id);
}
bool MapScene::Ride_IsEnable() const {
  return m_ride_ctrl->IsEnable();
}
// The converter is hidden only after the screen has started. The last callback given to
// m_bounty_ctrl in UI_Ctrl_Initialize sets it back according to the low mode setting.
void MapScene::Bounty_ProcStart(bool after_ui_show) {
  m_bounty_ctrl->ProcStart(after_ui_show);
  m_chr_m->Player_Stop();
  Resolution_Switch(false);
}
bool MapScene::Bounty_IsEnable() const {
  return m_bounty_ctrl->m_enable;
}
void MapScene::Bounty_Reward_ProcStart() {
  m_bounty_ctrl->Reward_ProcStart();
  m_chr_m->Player_Stop();
  Resolution_Switch(false);
}
bool MapScene::Bounty_Reward_IsEnable() const {
  return m_bounty_ctrl->m_reward_enable;
}
void MapScene::Supply_ProcStart() {
  m_supply_ctrl->ProcStart();
}
bool MapScene::Supply_IsEnable() const {
  return m_supply_ctrl->m_enable;
}

// --- the save screen

Template* MapScene::Save_GetPrefab() {
  return UserCacheManager::Instance()->UICanvas_Get(UserCacheManager::eUICanvas::Save);
}

void MapScene::Save_SetEnable(int backbtn) {
  m_save_proc = true;
  m_save_title_bacl = false;
  // Has to be worked out before the two members are filled: asked afterwards, it would be false
  // even at the first opening, and the map's interface would stay visible. On a repeated call the
  // existing screen is reused and the interface isn't hidden again.
  const bool made_anew = !m_save_obj || !m_save_ctrl;
  if (!m_save_obj) {
    Template* layout = Save_GetPrefab();
    if (layout) m_save_obj = &layout->copy();
  }
  if (!m_save_ctrl && m_save_obj) m_save_ctrl = m_save_obj->below<SaveUICtrl>(true);
  if (m_save_ctrl) {
    m_save_ctrl->Initialize(SaveUICtrl::eProc::Save, backbtn,
                            [self = Ref(this), backbtn] {
                              if (!self) return;
                              if (backbtn == SaveUICtrl::eBackBtn::Dialog_GotoTitle) {
                                // m_save_proc is left true here, so a caller of Save_Proc goes on
                                // waiting until the title takes over, while this flag stops the
                                // input to the screen.
                                self->m_save_title_bacl = true;
                                self->RequestChangeTitleScene();
                              } else {
                                self->m_save_proc = false;
                              }
                            },
                            {}, {}, {});
  }
  if (made_anew) Widgets().UI_HideProc(false, false);
}

bool MapScene::Save_Proc() {
  if (m_save_ctrl && !m_save_title_bacl) m_save_ctrl->InputProc();
  return m_save_proc;
}

void MapScene::Save_Destroy() {
  // The controller is released while its object still exists. Clearing both references afterwards
  // makes the next Save_SetEnable build a new screen and hide the interface again.
  if (m_save_ctrl) m_save_ctrl->Release();
  if (m_save_obj) m_save_obj->destroyNow();
  m_save_obj = nullptr;
  m_save_ctrl = nullptr;
  m_save_proc = m_save_title_bacl = false;
  Widgets().UI_ShowProc(false, false);
}

void MapScene::Save_SetFilterAlhpa(float alpha) {
  if (m_save_ctrl) m_save_ctrl->SetFilterAlpha(alpha);
}

// --- the sort dialog

void MapScene::Sort_Reset(const std::function<void()>& func_sort,
                          const std::function<void()>& func_cancel) {
  // Initialize comes first, so nothing it sets up can overwrite the two callbacks.
  m_sort_ctrl->Initialize();
  m_sort_ctrl->FuncRegister(func_sort, func_cancel);
}
void MapScene::Sort_SetEnable(bool enable, int sort, const std::vector<int>& ids) {
  m_sort_ctrl->SetEnable(enable, sort, ids);
}
int MapScene::Sort_Proc() {
  return m_sort_ctrl->InputProc();
}
bool MapScene::Sort_IsEnable() const {
  return m_sort_ctrl->m_enable;
}
void MapScene::Sort_Release() {
  m_sort_ctrl->Release();
}

// --- resolution

bool MapScene::Resolution_CanRegister() {
  return SaveDataManager::Instance()->Sys_IsLowMode();
}

void MapScene::Resolution_Register() {
  // A second registration does nothing while the first one holds, and without a camera there is
  // nothing to attach to.
  if (m_resoluiton_ctrl || !m_cam_main) return;
  Object& camera = m_cam_main->object();
  // A converter that is on the camera but not known to m_resoluiton_ctrl goes first, so the camera
  // doesn't carry two.
  if (auto* old = camera.get<ResolutionConverter>()) old->destroy();
  m_resoluiton_ctrl = &camera.add<ResolutionConverter>();
}

void MapScene::Resolution_Destroy() {
  if (m_resoluiton_ctrl) m_resoluiton_ctrl->Remove();
  // Once this is null, Resolution_Switch does nothing and Resolution_Register can attach a new
  // converter.
  m_resoluiton_ctrl = nullptr;
}

void MapScene::Resolution_Switch(bool enable) {
  // Without a registered converter there is nothing to switch, so the bounty screens can call this
  // in either mode.
  if (!m_resoluiton_ctrl) return;
  if (enable) {
    m_resoluiton_ctrl->Show();
  } else {
    m_resoluiton_ctrl->Hide();
  }
}
