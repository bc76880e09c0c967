#pragma once
#include "menus/common/menu_figure.h"
#include "menus/common/menu_gauge.h"
#include "menus/passive/menu_psv_node.h"
#include "menus/remodel/remodel_panels.h"

// The workshop's second page. It shows a plan: six rows, the panel of the focused one, and what
// the plan gives and costs. It keeps the focus, and changes nothing of the plan.
class RemodelPlanPage final : public Component {
 public:
  void fields(Fields& f) override;
  void SelectParam_Init(const RemodelPlan& plan);
  void UpdateYaji_Gra_Var(const RemodelPlan& plan);  // after every change

  void KeyProc();
  bool FollowFocus();  // after this frame's clicks; true when the page has to be drawn anew
  int Row() const { return m_btn_sel; }
  bool IsOnLevel() const { return old_m_btn_sel < RemodelPlan::KAIZOU_ST_4_LEN; }
  RemodelSlotPanel* Slots() const;  // of the focused row; none for a level
  RemodelLevelPanel& Level() const { return *m_level; }

 private:
  static constexpr int ROWS = RemodelPlan::KAIZOU_ST_LEN, LEVELS = RemodelPlan::KAIZOU_ST_4_LEN;
  static constexpr float ROW_SHIFT = 45;

  void btnUpdate_sel(int cursor);
  void Updatere_model_act();
  void ShowRows(const RemodelPlan& plan);
  void ShowEndurance(const RemodelPlan& plan);
  void ShowCost(const RemodelPlan& plan);

  Ref<BtnConnector> m_btn_connector;  // the rows, then the decide button
  std::array<Ref<Object>, ROWS> m_btns_transform;
  std::array<Ref<Text>, LEVELS> m_btn_var;
  std::array<Ref<Object>, LEVELS> m_tyuui_array_img;
  Ref<Object> m_tyuui_img;
  Ref<RemodelLevelPanel> m_level;
  Ref<RemodelSlotPanel> m_idea, m_pass;
  Ref<MenuPsvNode> m_psv_node;  // of the focused passive slot
  Ref<Remodel_Ctrl> m_Select_Param_ctrl;
  Ref<MenuFigure> m_figure;
  Ref<MenuGauge> m_endurance;
  Ref<Text> m_endurance_text, m_bp_now, m_bp_max, m_gold_use, m_gold_have;

  int m_btn_sel = 0;      // the row whose panel is shown
  int old_m_btn_sel = 0;  // where the focus is; it may be on the decide button
};
