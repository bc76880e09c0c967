/*
 * Declares a menu screen that previews and sets a passive slot, working on behalf of whichever
 * state opened it.
 */
#pragma once
#include "menus/common/menu_screen.h"
#include "menus/menu_scene.h"

// Forward declarations suffice for members held by Ref; the source file includes the full types.
class BtnConnector;
class MenuFigure;
class MenuGauge;
class MenuPsvNode;
class Text;
class UI_EquipData_Delta;

// The screen that chooses which of a Varnek's passives is in use.
class MenuPsvCtrl final : public MenuScreen {
 public:
  void fields(Fields& f) override;
  void Initialize() override;
  void MainProc() override;

 private:
  static constexpr int BTN_GP_TOP = 0;

  void ShowPassive(UI_EquipData_Delta& panel, int slot) const;
  void Confirm();

  std::vector<Ref<MenuPsvNode>> m_nodes;
  Ref<Text> m_name;
  Ref<MenuGauge> m_bp_gauge;
  Ref<MenuFigure> m_anim_root;
  Ref<UI_EquipData_Delta> m_psv_prev, m_psv_next;
  Ref<BtnConnector> m_btn_connector;

  MenuScene::sErrand m_errand;
  // The cursor outlives Initialize, which reads it without resetting it.
  int m_vnk_id = -1, m_cursor_p = 0;
};
