/*
 * Draws a RemodelPlan and keeps two positions: where the focus is, and the last row that had it,
 * whose panel stays shown. SelectParam_Init sets both to the first row and draws everything. After
 * that KeyProc moves the focus, FollowFocus notices the move and reports that a redraw is due, and
 * UpdateYaji_Gra_Var does the redraw. The numbers come from the plan and the player's gold on each
 * redraw, so none of them is stored here.
 */
#include "menus/remodel/remodel_plan_page.h"

#include <fmt/format.h>

#include "core/util_extension.h"
#include "engine/scene/needed.h"
#include "menus/common/menu_text.h"
#include "menus/remodel/remodel_util.h"
#include "progress/save_data_manager.h"

using namespace Remodel_Util;

void RemodelPlanPage::fields(Fields& f) {
  needed(f)("focus", m_btn_connector)("caution", m_tyuui_img)("level", m_level)("ideas", m_idea);
  needed(f)("passives", m_pass)("passive", m_psv_node)("graph", m_Select_Param_ctrl);
  needed(f)("figure", m_figure)("bp", m_bp_now)("bpAfter", m_bp_max)("endurance", m_endurance);
  needed(f)("enduranceText", m_endurance_text)("cost", m_gold_use)("gold", m_gold_have);
  f("rows", m_btns_transform)("changes", m_btn_var)("cautions", m_tyuui_array_img);
}

// The figure is set here and not in UpdateYaji_Gra_Var, so a plan for another Varnek has to come
// in through this method.
void RemodelPlanPage::SelectParam_Init(const RemodelPlan& plan) {
  m_idea->Open(0);
  m_pass->Open(0);
  btnUpdate_sel(0);
  m_btn_connector->Initialize(0);
  m_figure->ShowVarnek(plan.VarnekID());
  UpdateYaji_Gra_Var(plan);
}

// --- the focus

void RemodelPlanPage::KeyProc() {
  m_btn_connector->KeyProc();
  // On the decide button m_btn_sel still names the last row, so Slots() alone isn't enough:
  // without the comparison the panel would go on taking keys that belong to the button.
  if (Slots() && m_btn_connector->GetCursorP() == m_btn_sel) Slots()->KeyProc();
}

bool RemodelPlanPage::FollowFocus() {
  // Asked before btnUpdate_sel, which can change m_btn_sel and with it the panel that Slots()
  // returns.
  const bool slot_moved = Slots() && Slots()->FollowFocus();
  const int cursor = m_btn_connector->GetCursorP();
  if (cursor == old_m_btn_sel) return slot_moved;
  btnUpdate_sel(cursor);
  return true;
}

void RemodelPlanPage::btnUpdate_sel(int cursor) {
  old_m_btn_sel = cursor;
  // With six rows, cursor 6 is the decide button: m_btn_sel keeps its row, so the panel stays, and
  // the loop below finds no row to shift.
  if (cursor < ROWS) m_btn_sel = cursor;
  for (int row = 0; row < ROWS; ++row)
    Util_Extension::SetAnchoredPositionX(*m_btns_transform[row], row == cursor ? ROW_SHIFT : 0);
  Updatere_model_act();
}

void RemodelPlanPage::Updatere_model_act() {
  m_level->object().setActive(m_btn_sel < LEVELS);
  m_idea->object().setActive(m_btn_sel == RemodelPlan::KAIZOU_ST_IDEA);
  m_pass->object().setActive(m_btn_sel == RemodelPlan::KAIZOU_ST_PSV);
  // Hands the panel its own current slot, so coming back to a row doesn't reset the choice to slot
  // 0.
  if (Slots()) Slots()->Open(Slots()->Slot());
}

RemodelSlotPanel* RemodelPlanPage::Slots() const {
  if (m_btn_sel < LEVELS) return nullptr;
  return m_btn_sel == RemodelPlan::KAIZOU_ST_IDEA ? m_idea : m_pass;
}

// --- the numbers

void RemodelPlanPage::UpdateYaji_Gra_Var(const RemodelPlan& plan) {
  ShowRows(plan);
  if (Slots())
    Slots()->Show(plan.Slots(m_btn_sel));
  else
    m_level->Show(plan, m_btn_sel);
  // The node shows the passive of one slot, so it has to follow each move within the passive panel
  // too.
  if (Slots() == m_pass) m_psv_node->Initalize(plan.VarnekID(), m_pass->Slot());
  m_Select_Param_ctrl->Show(plan);
  const int bp = plan.MaxBP(plan.Saved());
  m_bp_now->setText(std::to_string(bp));
  ShowAfter(*m_bp_max, bp, plan.MaxBP(plan.Planned()));
  ShowEndurance(plan);
  ShowCost(plan);
}

void RemodelPlanPage::ShowRows(const RemodelPlan& plan) {
  for (int kind = 0; kind < LEVELS; ++kind) {
    // A saved 10 and a planned 13 give "+3" in the colour HIGHER; no change gives "+0" in the
    // default colour.
    const int change = plan.Value(kind, plan.Planned()) - plan.Value(kind, plan.Saved());
    m_btn_var[kind]->setText(fmt::format("{:+}", change));
    m_btn_var[kind]->setColor(GetColorText(0, change));
    m_tyuui_array_img[kind]->setActive(plan.IsAtLimit(kind));
  }
}

void RemodelPlanPage::ShowEndurance(const RemodelPlan& plan) {
  // One flag drives both the text colour and the caution, so the two can't disagree.
  const bool spent = !plan.Check_taikyuu_Up_OK();
  m_endurance->SetFill(plan.EnduranceShare());
  m_endurance_text->setText(MenuText::LeftMax(plan.Endurance(), plan.Ceiling()));
  m_endurance_text->setColor(GetColorYellor(spent));
  m_tyuui_img->setActive(spent);
}

void RemodelPlanPage::ShowCost(const RemodelPlan& plan) {
  constexpr Color TOO_DEAR{1, 0.25f, 0.25f, 1};
  m_gold_use->setText(MenuText::Gold(plan.Cost()));
  m_gold_have->setText(MenuText::Gold(SaveDataManager::Instance()->User_GetGold()));
  for (Text* text : {m_gold_use, m_gold_have})
    text->setColor(plan.NotOverMoney_Check() ? Color{} : TOO_DEAR);
}
