#pragma once
#include "menus/common/menu_screen.h"

class CureTargets;
class ItemScroll;
class MenuSkillDetail;
class RockStatusController;
class TabStepper;
class UI_EquipData;

// The screen of all that the party owns, in six tabs. Healing materials are used from here, and
// the one that hands the robot's points out anew.
class MenuItemCtrl final : public MenuScreen {
 public:
  void fields(Fields& f) override;
  void Initialize() override;
  void MainProc() override;

 private:
  void SetList();
  void SetItemType(int list_p, int list_grp);
  void SetDelta();
  void ListRevert();
  void KeyProc();
  void Use();
  bool Rock_Proc();
  bool Cure_Proc();
  bool IsUsedUp() const;

  Ref<ItemScroll> m_scroll;
  Ref<TabStepper> m_tabs;
  Ref<UI_EquipData> m_panel_delta;
  Ref<Object> m_btn_matl, m_btn_idea;
  Ref<CureTargets> m_cure_space;
  Ref<MenuSkillDetail> m_skl_detail;
  Ref<RockStatusController> m_rock_sts_ctrl;
  int m_list_p = -1, m_list_grp_p = 0;  // the chosen entry
};
