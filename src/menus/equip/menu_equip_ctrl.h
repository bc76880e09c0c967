#pragma once
#include "menus/common/menu_screen.h"
#include "menus/menu_scene.h"

class Chara_Delta;
class EquStsScroll;
class ItemScroll;
class MenuSkillDetail;
class UI_EquipData;

// The screen that changes what fills one slot. It shows the item that is there beside the chosen
// one, and the wearer's numbers as they would be. Taking what another wears swaps the two.
class MenuEquipCtrl final : public MenuScreen {
 public:
  void fields(Fields& f) override;
  void Initialize() override;
  void MainProc() override;
  // A second list over the first one: all that is owned of this kind, only to be looked at.
  void Item_SetEnable(bool enable);

 private:
  static constexpr int BTN_GP_PREV = 0;  // of the button that lists the skills of what is worn

  Chara_Delta& Delta() const;
  void InitDelta();
  void SetDelta();
  void Item_Proc();
  void ShowItem(int id, int group);
  void CheckCanEquip();
  void AskSwap(const EquipSlot& other);
  void SaveEqp();
  void SwapEqp(const EquipSlot& other);
  void Return();

  Ref<Chara_Delta> m_chr_delta, m_vnk_delta, m_rock_delta;
  Ref<EquStsScroll> m_sts_scroll;
  Ref<Object> m_item_space;
  Ref<ItemScroll> m_item_scroll;
  Ref<UI_EquipData> m_prev_space, m_next_space;
  Ref<Object> m_prev_btn, m_next_btn;
  Ref<MenuSkillDetail> m_skl_detail;

  MenuScene::sErrand m_errand;
  int m_list_p = -1, m_list_grp_p = 0;  // the chosen entry
};
