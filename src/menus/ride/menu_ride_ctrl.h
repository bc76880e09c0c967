#pragma once
#include "engine/ui/graphic.h"
#include "frame/buttons/button_types.h"
#include "frame/layout/directional_layout_group_custom.h"
#include "menus/common/menu_popup.h"
#include "menus/common/menu_screen.h"

class MemberStrip;
class MenuRide_CharaData;
class RideScroll;
struct BtnEvent;

// The screen that decides who rides which Varnek. It opens from the menu, at a Varnek that stands
// on the map, and at a supply terminal; each offers other Varnek.
//
// Sources: menu_ride_ctrl (list and input), menu_ride_confirm (boarding, leaving, storing).
class MenuRideCtrl final : public MenuScreen {
 public:
  struct eState {
    enum Value : int { Map, Menu, Supply };
  };

  void fields(Fields& f) override;
  void Initialize() override;  // as a screen of the menu
  // func_release runs when it is left; outside the menu it then destroys itself. next_varnek_id is
  // the one that was touched on the map.
  void Initialize(int prev_state, const Action& func_release, int next_varnek_id);
  void MainProc() override;

 private:
  static constexpr int BTN_GP_VARNEK = 1;

  void CreateList();
  void SetList();
  void SetDelta();
  void SetFocus(bool on_members);
  bool FocusKeys();
  bool CanConfirm() const;
  int Mine() const;  // the chosen member's Varnek, or -1
  void Menu_Back();

  void Confirm();
  void Confirm_Ride_Off(int vnk_id);
  void Confirm_Store(int vnk_id);
  void Store(int vnk_id);
  void Confirm_Main(int vnk_id);
  void Map_Ride();
  void Check_Map_Ride_Proc(const BtnEvent& event);
  void Map_Finish();
  void Supply_Ask(int vnk_id);
  void Supply_Ride(bool refill);
  void Check_Supply_Proc(const BtnEvent& event);

  Ref<Object> m_back_filter;
  Ref<Text> m_top_text;
  Ref<MemberStrip> m_chr_btns;
  Ref<RideScroll> m_scroll;
  Ref<Group> m_list_cursor;
  Ref<MenuRide_CharaData> m_chr_data;
  Ref<Object> m_ride_btn;
  Ref<Text> m_ride_text;
  MenuPopup m_check;  // refilling before a ride
  Ref<Text> m_check_top, m_check_have_text, m_check_use_text;
  Ref<DirectionalLayoutGroupCustom> m_check_layout;
  Ref<Object> m_check_btn_ride_only;
  MenuPopup m_check_map;  // what becomes of the Varnek that he leaves
  Ref<Text> m_check_map_text;

  int m_state = eState::Menu;
  Action m_func_release;
  int m_map_varnek_id = -1;
  int m_chr_list_p = 0, m_vnk_list_p = -1;  // the chosen member and row
  int m_use_gold = 0;
  bool m_is_sel_chara = true;  // the keys are on the members, not on the list
};
