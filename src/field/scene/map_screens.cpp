/*
 * Finds the screens in the layout of the map, gives them what they need of its interface and steps
 * them each frame. Initialize must run first, with the widgets already set up. IsOpen tells the
 * map to keep its hands off the input. The save screen goes its own way: Save_SetEnable copies it
 * from a template, Save_Proc drives it, Save_End closes it and Save_Destroy removes it and brings
 * the map's interface back.
 */
#include "field/scene/map_screens.h"

#include "characters/character_manager.h"
#include "field/map_scene.h"
#include "field/riding/map_ride_controller.h"
#include "field/riding/map_riding.h"
#include "field/riding/ride_hud.h"
#include "field/widgets/map_tag.h"
#include "menus/bounty/bounty_ctrl.h"
#include "menus/remodel/remodel_controller.h"
#include "menus/save/save_ui_ctrl.h"
#include "menus/shop/shop_ui_controller.h"
#include "menus/sort_ui_controller.h"
#include "menus/supply/supply_controller.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

void MapScreens::Initialize(MapScene& map) {
  m_map = &map;
  auto take = [&]<class T>(Ref<T>& screen) {
    screen = object().below<T>(true);
    // Throwing here stops a wrong layout at the start; the accessors below dereference without a
    // test.
    if (!screen) throw std::runtime_error("the layout of the map has no " + typeName<T>());
  };
  take(m_shop_ctrl);
  take(m_sort_ctrl);
  take(m_remodel_ctrl);
  take(m_ride_ctrl);
  take(m_bounty_ctrl);
  take(m_supply_ctrl);

  // The screens go with the scene, so their actions never outlive it.
  MapWidgets& widgets = map.Widgets();
  // The supply screen's lambda takes a copy of this one, because the local variable ends with
  // Initialize.
  auto varnek_buttons = [&map] { map.Riding().Hud().Rider_Varnek_Layout(); };
  m_shop_ctrl->Initialize(widgets.UI_Switch(), [&widgets] {
    widgets.Tags().Register(UserCacheManager::Instance()->m_map_data_p, false, true, true);
    widgets.Tags().Proc();
  });
  // Neither MainProc nor IsOpen covers the sort dialog, so whoever opens it has to drive it.
  m_sort_ctrl->SetEnable(false, SortUIController::eSort::None, {});
  m_remodel_ctrl->Initialize(widgets.UI_Switch());
  m_ride_ctrl->Initialize(widgets.UI_Switch(), varnek_buttons);
  m_bounty_ctrl->Initialize(
      widgets.UI_Switch(), [&widgets] { widgets.m_ui_show_cancel = false; },
      [&map] { map.Resolution_Switch(SaveDataManager::Instance()->Sys_IsLowMode()); });
  m_supply_ctrl->Initialize([varnek_buttons](bool) { varnek_buttons(); });
}

// Each of these does nothing while it is closed.
void MapScreens::MainProc() {
  m_shop_ctrl->InputProc();
  m_remodel_ctrl->MainProc();
  m_ride_ctrl->MainProc();
  m_bounty_ctrl->MainProc();
  m_bounty_ctrl->Reward_MainProc();
  m_supply_ctrl->MainProc();
}

// m_save_proc is asked rather than Save_Exists, since a closed save screen can still have its
// object until Save_Destroy.
bool MapScreens::IsOpen() const {
  return m_shop_ctrl->IsEnable() || m_save_proc || m_remodel_ctrl->IsEnable() ||
         m_ride_ctrl->IsEnable() || m_bounty_ctrl->IsEnable() || m_bounty_ctrl->Reward_IsEnable() ||
         m_supply_ctrl->IsEnable();
}

ShopUIController& MapScreens::Shop() const {
  return *m_shop_ctrl;
}
SortUIController& MapScreens::Sort() const {
  return *m_sort_ctrl;
}
Remodel_Controller& MapScreens::Remodel() const {
  return *m_remodel_ctrl;
}
MapRideController& MapScreens::Ride() const {
  return *m_ride_ctrl;
}
BountyCtrl& MapScreens::Bounty() const {
  return *m_bounty_ctrl;
}
SupplyController& MapScreens::Supply() const {
  return *m_supply_ctrl;
}

void MapScreens::Bounty_ProcStart(bool after_ui_show) {
  m_bounty_ctrl->ProcStart(after_ui_show);
  CharacterManager::Instance()->Player_Stop();
  m_map->Resolution_Switch(false);
}

void MapScreens::Bounty_Reward_ProcStart() {
  m_bounty_ctrl->Reward_ProcStart();
  CharacterManager::Instance()->Player_Stop();
  m_map->Resolution_Switch(false);
}

// --- the save screen

Template* MapScreens::Save_GetPrefab() {
  return UserCacheManager::Instance()->UICanvas_Get("save");
}

void MapScreens::Save_SetEnable(int backbtn) {
  // A second call reuses the copy and only initializes it again, so the map's interface is hidden
  // once for each copy.
  if (!m_save_obj) {
    const Template* layout = Save_GetPrefab();
    if (!layout) return;  // the script that waits for it goes on
    m_save_obj = &layout->copy();
    m_save_ctrl = m_save_obj->below<SaveUICtrl>(true);
    m_map->Widgets().UI_HideProc(false, false);
  }
  // Without a controller this becomes false, so Save_Proc doesn't keep its caller waiting for a
  // screen that can't be closed.
  m_save_proc = m_save_ctrl;
  m_save_title_bacl = false;
  if (m_save_ctrl)
    m_save_ctrl->Initialize(SaveUICtrl::eProc::Save, backbtn,
                            [this, backbtn] { Save_End(backbtn); }, {}, {}, {});
}

void MapScreens::Save_End(int backbtn) {
  m_save_title_bacl = backbtn == SaveUICtrl::eBackBtn::Dialog_GotoTitle;
  // m_save_proc stays true on the way to the title, so the map gets no input in between, while
  // m_save_title_bacl keeps Save_Proc from driving the screen any further.
  if (m_save_title_bacl) return m_map->RequestChangeTitleScene();
  m_save_proc = false;
}

bool MapScreens::Save_Proc() {
  if (m_save_ctrl && !m_save_title_bacl) m_save_ctrl->InputProc();
  return m_save_proc;
}

void MapScreens::Save_SetFilterAlhpa(float alpha) {
  if (m_save_ctrl) m_save_ctrl->SetFilterAlpha(alpha);
}

void MapScreens::Save_Destroy() {
  // The controller was found below the copied object, so it has to be released before that object
  // is destroyed.
  if (m_save_ctrl) m_save_ctrl->Release();
  if (m_save_obj) m_save_obj->destroyNow();
  m_save_proc = m_save_title_bacl = false;
  m_map->Widgets().UI_ShowProc(false, false);
}
