#include <algorithm>

#include "characters/character_manager.h"
#include "engine/base/clock.h"
#include "events/interpreter/event_manager.h"
#include "field/map_scene.h"
#include "field/movement/map_ride_controller.h"
#include "field/objects/warp_ui_controller.h"
#include "field/widgets/map_check_btn.h"
#include "field/widgets/map_item.h"
#include "field/widgets/map_log.h"
#include "field/widgets/map_minimap.h"
#include "field/widgets/map_rock_controller.h"
#include "field/widgets/map_tag.h"
#include "frame/input/pad_controller.h"
#include "frame/layout/resolution_converter.h"
#include "menus/bounty/bounty_ctrl.h"
#include "menus/remodel/remodel_controller.h"
#include "menus/save/save_ui_ctrl.h"
#include "menus/shop/shop_ui_controller.h"
#include "menus/sort_ui_controller.h"
#include "menus/supply/supply_controller.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

// The map's own interface, and the screens that take its place.

// --- setting up

void MapScene::UI_Initialize() {
  // The layout of the scene brings those that are to be seen.
  auto take = [&]<class T>(Ref<T>& part) {
    part = object().below<T>(true);
    if (!part) part = World::first<T>();
    if (!part) part = &object().add<T>();
  };
  take(m_warp_ui);
  take(m_check_btn_ctrl);
  take(m_tag_ctrl);
  take(m_log_ctrl);
  take(m_item_ctrl);
  take(m_shop_ctrl);
  take(m_sort_ctrl);
  take(m_remodel_ctrl);
  take(m_ride_ctrl);
  take(m_bounty_ctrl);
  take(m_supply_ctrl);
  take(m_rock_sts_ctrl);
  take(m_minimap_ctrl);
  take(m_minimap_generator);
}

void MapScene::UI_Ctrl_Initialize() {
  MenuBtn_Initialize();
  m_check_btn_ctrl->Initialize();
  m_tag_ctrl->Initialize();
  m_shop_ctrl->Initialize(UI_Switch(), [self = Ref(this)] {
    if (!self) return;
    self->Tag_Register(UserCacheManager::Instance()->m_map_data_p, false, true, true);
    self->Tag_Proc();
  });
  m_sort_ctrl->SetEnable(false, SortUIController::eSort::None, {});
  m_log_ctrl->Initialize();
  m_item_ctrl->Initialize();
  m_remodel_ctrl->Initialize(UI_Switch());
  m_warp_ui->Initialize(
      nullptr,
      [](int p) {
        if (MapScene* map = Live()) map->Warp_Choose(p);
      },
      [list = m_warp_ui] { list->SetEnable(false); }, UI_Switch());
  auto varnek_buttons = [self = Ref(this)] {
    if (self) self->Rider_Varnek_Layout(0);
  };
  m_ride_ctrl->Initialize(UI_Switch(), varnek_buttons);
  m_bounty_ctrl->Initialize(
      UI_Switch(),
      [self = Ref(this)] {
        if (self) self->m_ui_show_cancel = false;
      },
      [self = Ref(this)] {
        if (self) self->Resolution_Switch(SaveDataManager::Instance()->Sys_IsLowMode());
      });
  m_supply_ctrl->Initialize([varnek_buttons](bool) { varnek_buttons(); });
  m_rock_sts_ctrl->Initialize(UI_Switch());
}

// While such a screen is open, no message box that closes in it brings the interface back.
std::function<void(bool)> MapScene::UI_Switch() {
  return [self = Ref(this)](bool show) {
    if (!self) return;
    self->m_ui_show_cancel = !show;
    if (show) {
      self->UI_ShowProc(false, false);
    } else {
      self->UI_HideProc(false, false);
    }
  };
}

void MapScene::UI_Ctrl_Stop() {
  Minimap_Stop();
  Tag_KillCoroutine();
  Log_Stop();
}

void MapScene::UI_Ctrl_Destroy() {
  Minimap_Release();
  Tag_KillCoroutine();
  Log_Release();
}

void MapScene::UI_Ctrl_SaveLoadReset() {
  Tag_SaveLoadReset();
}

// --- hiding and showing

namespace {
bool IsUIKept(bool input_active_skip) {
  const EventManager* evt_m = EventManager::Instance();
  return evt_m &&
         (evt_m->m_chr_event_now_proc || (input_active_skip && !evt_m->m_chr_input_enable));
}
}  // namespace

void MapScene::UI_HideProc(bool fade_skip, bool input_active_skip) {
  if (IsUIKept(input_active_skip) || m_ui_hide || !m_map_ui_group) return;
  UI_StopShow(true);
  UI_SetInputActive(false);
  m_ui_hide = start(UI_Hide_Async(this, Time::now() + (fade_skip ? 0 : UI_HIDE_TIME)));
}

Routine MapScene::UI_Hide_Async(Ref<MapScene> map, double end) {
  for (;; co_yield Wait::frame()) {
    const float rest = std::clamp(static_cast<float>(end - Time::now()) / UI_HIDE_TIME, 0.0f, 1.0f);
    map->m_map_ui_group->opacity = std::min(map->m_map_ui_group->opacity, rest);
    if (rest <= 0) break;
  }
  map->UI_Ctrl_Stop();
  if (map->m_pad) map->m_pad->FadeProc(false, false);
}

void MapScene::UI_ShowProc(bool fade_skip, bool input_active_skip) {
  if (m_ui_show_cancel || IsUIKept(input_active_skip) || m_ui_show || !m_map_ui_group) return;
  UI_StopHide();
  m_ui_show = start(UI_Show_Async(this, Time::now() + (fade_skip ? 0 : UI_SHOW_TIME)));
}

Routine MapScene::UI_Show_Async(Ref<MapScene> map, double end) {
  for (;; co_yield Wait::frame()) {
    const float rest = std::clamp(static_cast<float>(end - Time::now()) / UI_SHOW_TIME, 0.0f, 1.0f);
    map->m_map_ui_group->opacity = std::max(map->m_map_ui_group->opacity, 1 - rest);
    if (rest <= 0) break;
  }
  map->UI_SetInputActive(true);
}

void MapScene::UI_StopHide() {
  m_ui_hide.stop();
}

void MapScene::UI_StopShow(bool from_hide) {
  if (!m_ui_show) return;
  m_ui_show.stop();
  if (!from_hide) UI_SetInputActive(true);
}

void MapScene::MapUISetActive(bool active) {
  if (active) {
    UI_SetActive(true);
    return UI_SetInputActive(true);
  }
  UI_StopHide();
  UI_StopShow(false);
  UI_SetActive(false);
}

void MapScene::UI_SetActive(bool active) {
  if (m_map_ui_group) m_map_ui_group->object().setActive(active);
  if (!active) UI_Ctrl_Stop();
}

void MapScene::UI_SetInputActive(bool enable) {
  if (!m_map_ui_group) return;
  m_map_ui_group->interactable = m_map_ui_group->blocksTouches = enable;
  if (!enable) return;
  m_map_ui_group->opacity = 1;
  m_map_ui_group->object().setActive(true);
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
void MapScene::RockSts_ProcStart() {
  object().setActive(true);
  m_rock_sts_ctrl->ProcStart();
}
bool MapScene::RockSts_IsEnable() const {
  return m_rock_sts_ctrl->IsEnable();
}

// --- the save screen

Template* MapScene::Save_GetPrefab() {
  return UserCacheManager::Instance()->UICanvas_Get(UserCacheManager::eUICanvas::Save);
}

void MapScene::Save_SetEnable(int backbtn) {
  m_save_proc = true;
  m_save_title_bacl = false;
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
                                self->m_save_title_bacl = true;
                                self->RequestChangeTitleScene();
                              } else {
                                self->m_save_proc = false;
                              }
                            },
                            {}, {}, {});
  }
  if (made_anew) UI_HideProc(false, false);
}

bool MapScene::Save_Proc() {
  if (m_save_ctrl && !m_save_title_bacl) m_save_ctrl->InputProc();
  return m_save_proc;
}

void MapScene::Save_Destroy() {
  if (m_save_ctrl) m_save_ctrl->Release();
  if (m_save_obj) m_save_obj->destroyNow();
  m_save_obj = nullptr;
  m_save_ctrl = nullptr;
  m_save_proc = m_save_title_bacl = false;
  UI_ShowProc(false, false);
}

void MapScene::Save_SetFilterAlhpa(float alpha) {
  if (m_save_ctrl) m_save_ctrl->SetFilterAlpha(alpha);
}

// --- the sort dialog

void MapScene::Sort_Reset(const std::function<void()>& func_sort,
                          const std::function<void()>& func_cancel) {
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
  if (m_resoluiton_ctrl || !m_cam_main) return;
  Object& camera = m_cam_main->object();
  if (auto* old = camera.get<ResolutionConverter>()) old->destroy();
  m_resoluiton_ctrl = &camera.add<ResolutionConverter>();
}

void MapScene::Resolution_Destroy() {
  if (m_resoluiton_ctrl) m_resoluiton_ctrl->Remove();
  m_resoluiton_ctrl = nullptr;
}

void MapScene::Resolution_Switch(bool enable) {
  if (!m_resoluiton_ctrl) return;
  if (enable) {
    m_resoluiton_ctrl->Show();
  } else {
    m_resoluiton_ctrl->Hide();
  }
}
