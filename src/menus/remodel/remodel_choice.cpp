/*
 * Draws one Varnek from a RemodelPlan: data tables give its name and flavor text, the plan gives
 * its points, endurance, values and slots. The page keeps no plan of its own, so it shows a change
 * only after the next Update_Select_Varnek.
 */
#include "menus/remodel/remodel_choice.h"

#include "data/load_data_manager.h"
#include "engine/scene/needed.h"

void RemodelChoicePage::fields(Fields& f) {
  needed(f)("figure", m_figure)("name", m_name)("flavor", m_flavor)("bp", m_bp);
  needed(f)("endurance", m_endurance)("graph", m_Select_Varnek_ctrl)("ideas", m_idea);
  needed(f)("passives", m_pass)("help", m_psv_help);
  f("helpSlots", m_psv_nodes);
}

void RemodelChoicePage::Update_Select_Varnek(const RemodelPlan& plan) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  m_figure->ShowVarnek(plan.VarnekID());
  m_name->setText(data.Vnk_GetName(plan.VarnekID()));
  m_flavor->SetText(data.Vnk_GetFlavor(plan.VarnekID()));
  m_bp->setText(std::to_string(plan.MaxBP(plan.Saved())));
  m_endurance->Set(plan.Endurance(), plan.Ceiling());
  m_Select_Varnek_ctrl->Show(plan);
  m_idea->Update_Slot(plan.Slots(RemodelPlan::KAIZOU_ST_IDEA));
  m_pass->Update_Slot(plan.Slots(RemodelPlan::KAIZOU_ST_PSV));
}

void RemodelChoicePage::ViewPsvHelp(bool show, int vnk_id) {
  m_psv_help->setActive(show);
  // With show off the loop ends before its first step, so the passives are filled only when the
  // window opens.
  for (int slot = 0; show && slot < std::ssize(m_psv_nodes); ++slot)
    m_psv_nodes[slot]->Initalize(vnk_id, slot);
}
