#pragma once
#include "engine/scene/template.h"
#include "frame/buttons/btn_connector.h"
#include "menus/common/map_side_screen.h"
#include "menus/supply/supply_chr.h"
#include "menus/supply/supply_shop_ctrl.h"

class MenuRideCtrl;

// The supply terminal. It refills the party's machines for gold, and leads to the ride screen and
// to the counter for special ammunition.
class SupplyController final : public MapSideScreen {
 public:
  void fields(Fields& f) override;
  void Initialize(UISwitch func_ui_hide_proc);  // gets false on opening and true on closing
  void ProcStart() { SetEnable(true); }
  bool MainProc();  // false while it is closed

 private:
  // The services are also the select indexes of their buttons, less one.
  enum eTurn { TURN_TOP, TURN_SUPPLY, TURN_RIDE, TURN_SHOP = 4 };
  static constexpr float REPLACE_ADD_Y = 150;  // the party makes room for the bill

  void SetEnable(bool enable);
  void SetTurn(eTurn turn);
  Action BackToTop();

  void Top_Init();
  void Top_Proc();
  void Supply_Init();
  void Supply_Proc();
  void Supply_Confirm();
  void Ride_Init();
  void Shop_Init();

  Ref<Text> m_top_text, m_use_text, m_have_text;
  Ref<BtnConnector> m_top_connector;
  Ref<Object> m_replace_root, m_root, m_supply_btn;
  Ref<DirectionalLayoutGroupCustom> m_layout;
  std::vector<Ref<Supply_chr>> m_chr;
  Ref<Template> m_shop_prefabs;

  UISwitch m_func_ui_hide_proc;
  eTurn m_turn = TURN_TOP;
  int m_need_single = 0;  // gold for the refill
  Ref<MenuRideCtrl> m_ride_ctrl;
  Ref<Supply_Shop_Ctrl> m_shop_ctrl;
};
