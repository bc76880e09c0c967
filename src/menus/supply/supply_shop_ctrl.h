#pragma once
#include "battle_view/details/ui_equip_data.h"
#include "frame/input/quantity_keys.h"
#include "menus/shop/shop_scroll.h"

// How many of one kind of special ammunition the player wants to hold.
class Supply_Shop_TopNode final : public Component {
 public:
  void fields(Fields& f) override;
  void Setup(const Ware& ware);  // with the count held; hidden for none

  const Ware& Item() const { return m_ware; }
  int Change() const { return m_cnt - m_default_cnt; }
  bool CanLower() const { return m_cnt > 0; }
  bool CanRaise() const { return m_ware && m_cnt < m_ware.Limit(); }
  void Add(int value);
  int CalcMoney() const;  // what the player gets back; a cost is negative
  void Buy();             // the wanted count becomes the one held

 private:
  void SetText();

  Ref<TextureImage> m_icon;
  Ref<Text> m_cnt_text;
  Ware m_ware;
  int m_cnt = 0, m_default_cnt = 0;
};

// The terminal's counter for special ammunition. The player sets the count of every kind, then
// settles the difference, at the same price in both directions.
class Supply_Shop_Ctrl final : public Component {
 public:
  void fields(Fields& f) override;
  void Initialize(Action func_release);
  void MainProc();

 private:
  void Menu_Back();
  void KeyProc();
  void Select(int id);
  void Add(int value);
  void SetCntText();
  void Settle();
  void Buy();

  Supply_Shop_TopNode* Selected() const;
  bool IsChanged() const;
  int CalcMoney() const;

  Ref<ShopScroll> m_scroll;
  std::vector<Ref<Supply_Shop_TopNode>> m_top_nodes;  // one for each row of the list
  Ref<DirectionalLayoutGroupCustom> m_layout;
  Ref<UI_EquipData> m_delta;
  Ref<Text> m_cnt_text, m_use_text, m_have_text;
  Ref<Object> m_btn_back, m_btn_minus, m_btn_plus, m_btn_buy;

  Action m_func_release;
  QuantityKeys m_keys;
  int m_list_p = -1;
};
