#pragma once
#include "frame/locale/jpn_hyphenation.h"
#include "menus/common/menu_figure.h"
#include "menus/common/menu_gauge.h"
#include "menus/passive/menu_psv_node.h"
#include "menus/remodel/remodel_ctrl.h"

// The workshop's first page: one of the party's Varnek as it is now.
class RemodelChoicePage final : public Component {
 public:
  void fields(Fields& f) override;
  void Update_Select_Varnek(const RemodelPlan& plan);

  // The window with its three passives.
  void ViewPsvHelp(bool show, int vnk_id);
  bool IsPsvHelp() const { return m_psv_help->isActive(); }

 private:
  Ref<MenuFigure> m_figure;
  Ref<Text> m_name, m_bp;
  Ref<JpnHyphenation> m_flavor;
  Ref<MenuGauge> m_endurance;
  Ref<Remodel_Ctrl> m_Select_Varnek_ctrl;
  Ref<Remodel_Idea> m_idea;
  Ref<Remodel_Pass> m_pass;
  Ref<Object> m_psv_help;
  std::vector<Ref<MenuPsvNode>> m_psv_nodes;
};
