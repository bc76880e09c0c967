#pragma once
#include "battle_view/commands/lists/choice_window.h"
#include "frame/lists/id_scroll.h"
#include "frame/locale/jpn_hyphenation.h"

// A row of the item window.
class ItemBtlNode final : public ChoiceRow {
 public:
  void SetUp(int id, int cnt, bool can_use);
};

// The materials that the party has for use in battle.
class ItemBtlScroll final : public IdScroll {
 public:
  void SetList(BattleScene& btl);
  void SetNodeUnique(int index, Object& node) override;

 private:
  Ref<BattleScene> m_btl;
};

// The list, and beside it what the focused item does and how many uses the battle has left.
class ItemUIController final : public Component {
 public:
  void fields(Fields& f) override;
  void SetList(BattleScene& btl);
  eChoice MainProc(const BattleScene& btl, Object* back_btn);
  int GetListP() const { return m_list_p; }  // the focused material

 private:
  static constexpr int BTN_GP_LIST = 10;

  void SetDelta(const BattleScene& btl);

  Ref<ItemBtlScroll> m_scroll;
  Ref<TextureImage> m_icon;
  Ref<Text> m_type, m_name, m_cnt;
  Ref<Object> m_cnt_root;
  Ref<JpnHyphenation> m_text;
  int m_list_p = -1;
};

// The window of the item command. It lets through only an item that can be used.
class Btl_Item final : public ChoiceWindow {
 public:
  void fields(Fields& f) override;
  void SetList(BattleScene& btl, Chr_Aly&) override { m_item_ui->SetList(btl); }
  eChoice MainProc(BattleScene& btl, Chr_Aly& aly, Object* back_btn) override;

 private:
  Ref<ItemUIController> m_item_ui;
};
