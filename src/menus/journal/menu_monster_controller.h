#pragma once
#include "battle_view/details/menu_skill_detail.h"
#include "battle_view/details/ui_equip_data.h"
#include "frame/lists/id_scroll.h"
#include "menus/common/menu_screen.h"
#include "menus/common/monster_preview.h"
#include "menus/common/ware.h"

// A row of the monster book.
class MonsterNode final : public Btn_Scroll {
 public:
  void fields(Fields& f) override;
  void Setup(int index, int p);

 private:
  Ref<Text> m_text;
};

// The monsters that have a place in the book, in its order.
class MonsterScroll final : public IdScroll {
 public:
  void SetNodeCreateLength(int type) override;
  void SetNodeUnique(int index, Object& node) override;

 private:
  void CreateMonsterList();
};

// The monster book: what those that the party has met look like, where they live and what they
// drop.
class MenuMonsterController final : public MenuScreen {
 public:
  void fields(Fields& f) override;
  void Initialize() override;
  void MainProc() override;

 private:
  static constexpr int BTN_GP_UTIL = 0, BTN_GP_LIST = 10;

  void SetDelta(int p);
  void SetDrop();
  void Set_ItemDeltaEnable(bool enable);
  void Item_Proc();

  Ref<MonsterScroll> m_scroll;
  Ref<Object> m_empty, m_delta_root;
  Ref<Text> m_name, m_place;
  Ref<JpnHyphenation> m_flavor;
  Ref<MonsterPreview> m_preview;
  Ref<Object> m_drop_item_btn_1, m_item_empty;
  Ref<TextureImage> m_icon_1;
  Ref<Text> m_name_1;

  // The window with the dropped item.
  Ref<Object> m_item_space, m_idea_btn;
  Ref<UI_EquipData> m_equip;
  Ref<MenuSkillDetail> m_skl_detail;

  int m_list_p = -1;
  Ware m_drop;
};
