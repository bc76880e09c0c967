#pragma once
#include "battle_view/details/menu_skill_detail.h"
#include "battle_view/details/ui_equip_data.h"
#include "menus/common/map_side_screen.h"
#include "menus/common/menu_input.h"
#include "menus/common/tab_stepper.h"
#include "menus/shop/shop_compare.h"
#include "menus/shop/shop_panels.h"
#include "menus/shop/shop_scroll.h"

// The shops of all three kinds. The player chooses to buy or to sell, picks an item from a list
// and confirms. Leaving after a trade autosaves.
class ShopUIController final : public MapSideScreen {
 public:
  struct eShopKind {
    enum Value : int { Human, Varnek, Item, Max };
  };

  void fields(Fields& f) override;
  // `achv_update` lets the map announce quests that a trade has opened.
  void Initialize(UISwitch map_ui_enable, Action achv_update);
  void ProcStart(int shop_p, int kind);  // shop_p is a column of the shop table
  bool InputProc();                      // false while it is closed
  void Release();

 private:
  enum class eProc { None = -1, Select, List, Check };
  static constexpr float HEAD_MIN_W = 800, HEAD_ADD_W = 200;
  static constexpr int SELECT_BUY = 1;

  void SetHeader();
  void ChangeProc(eProc proc);
  void Select_Proc();

  void List_Init(bool is_buy);
  void List_Proc();
  void List_Button(int unique);
  void List_Row(int id);
  void List_SetList(int keep_id = IdScroll::EMPTY);
  void List_SetDelta(int id);
  void List_GotoCheckProc();

  void Check_Proc();
  void Trade();

  TabStepper& Tabs() const { return *m_tabs[m_kind]; }

  Ref<Text> m_head_text;
  Ref<Object> m_head, m_list_panel, m_list_cursor;
  Ref<BtnConnector> m_select;
  Ref<Text> m_select_gold;
  std::array<Ref<TabStepper>, eShopKind::Max> m_tabs;
  Ref<ShopScroll> m_scroll;
  Ref<UI_EquipData> m_delta;
  Ref<Object> m_idea_btn;
  Ref<ShopComparePages> m_pages;
  Ref<ShopPricePanel> m_price;
  Ref<ShopCheckWindow> m_check;
  Ref<MenuSkillDetail> m_skl_detail;

  UISwitch m_func_map_ui_enable;
  Action m_func_achv_update;
  int m_kind = eShopKind::Human;
  eProc m_proc = eProc::None;
  ShopTrade m_trade;
  bool m_using_buy_sell = false, m_update_achv = false;  // since it was opened
};
