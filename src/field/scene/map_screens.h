#pragma once
#include "engine/scene/template.h"

class BountyCtrl;
class MapRideController;
class MapScene;
class Remodel_Controller;
class SaveUICtrl;
class ShopUIController;
class SortUIController;
class SupplyController;

// The screens that events open over the map: knows them, ties them to the map's interface and gives
// each its frame.
class MapScreens final : public Component {
 public:
  void Initialize(MapScene& map);
  void MainProc();
  bool IsOpen() const;  // one of them has the input

  ShopUIController& Shop() const;
  SortUIController& Sort() const;
  Remodel_Controller& Remodel() const;
  MapRideController& Ride() const;
  BountyCtrl& Bounty() const;
  SupplyController& Supply() const;

  // The party stops for these, and the picture is a full one also in the low-load mode.
  void Bounty_ProcStart(bool after_ui_show);
  void Bounty_Reward_ProcStart();

  // --- the save screen, which is made when it is needed
  static Template* Save_GetPrefab();
  void Save_SetEnable(int backbtn);  // SaveUICtrl::eBackBtn
  bool Save_Proc();                  // true until it is closed
  bool Save_IsEnable() const { return m_save_proc; }
  bool Save_Exists() const { return m_save_obj; }
  void Save_SetFilterAlhpa(float alpha);
  void Save_Destroy();

 private:
  void Save_End(int backbtn);

  Ref<MapScene> m_map;
  Ref<ShopUIController> m_shop_ctrl;
  Ref<SortUIController> m_sort_ctrl;
  Ref<Remodel_Controller> m_remodel_ctrl;
  Ref<MapRideController> m_ride_ctrl;
  Ref<BountyCtrl> m_bounty_ctrl;
  Ref<SupplyController> m_supply_ctrl;
  Ref<Object> m_save_obj;
  Ref<SaveUICtrl> m_save_ctrl;
  bool m_save_proc = false, m_save_title_bacl = false;
};
