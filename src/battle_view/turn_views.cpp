/*
 * Writes each consequence of an action into m_turn_views as a record, in the order of the calls.
 * The public methods go through AddTurnView for the common fields and then fill the numbered ones,
 * whose meaning depends on m_proc. Effects and actor motions also get an entry number, which is
 * returned so that other records can refer to them.
 */
#include "battle_view/battle_view.h"

// So far the records are written down as they come.

sTurnViewData& BattleView::AddTurnView(int proc, bool tgt_aly, int tgt_p, int proc_order) {
  // The reference is meant to be filled at once, as adding another record may invalidate it.
  return m_turn_views.emplace_back(sTurnViewData{
      .m_proc = proc, .m_tgt_aly = tgt_aly, .m_tgt_p = tgt_p, .m_proc_order = proc_order});
}

void BattleView::TurnView_Add_ActView(bool tgt_aly, int tgt_p, int e, const sActViewSet& set) {
  sTurnViewData& view = AddTurnView(eTurnView::Show_Act, tgt_aly, tgt_p, set.proc_order);
  // The kind and the id are each stored twice, so a change has to reach both places.
  view.m_i1 = view.m_i4 = e;
  view.m_i2 = view.m_i5 = set.id;
  view.m_i6 = set.val_2;
  view.m_delay = set.add_delay;
  view.m_skip_wait = set.skip_wait;
  view.m_same_tim_play = set.sam_tim_play;
  view.m_cam_move_skip = set.cam_move_skip;
}

int BattleView::ViewCtrl_Eff_Register(bool tgt_aly, int tgt_p, int eff_id, const sEffViewSet& set) {
  if (!ViewCtrl_Eff_RegisterInLoading(eff_id)) return -1;
  // Taken before the record is added, so it equals the record's own index: with three records
  // present the entry is 3.
  int entry = static_cast<int>(m_turn_views.size());
  sTurnViewData& view = AddTurnView(eTurnView::Show_Eff, tgt_aly, tgt_p, set.proc_order);
  view.m_i1 = eff_id;
  // The centre wins if both are set: 2 for the centre, 1 for one draw, 0 for neither.
  view.m_i2 = set.center_show ? 2 : set.one_draw ? 1 : 0;
  view.m_i4 = set.ac_entry_id;
  view.m_i5 = entry;
  view.m_delay = set.add_delay;
  return entry;
}

bool BattleView::ViewCtrl_Eff_RegisterInLoading(int eff_id) {
  // Nothing is loaded here yet; -1 means no effect, and ViewCtrl_Eff_Register then adds no record.
  return eff_id != -1;
}

void BattleView::ViewCtrl_Num_Register(bool tgt_aly, int tgt_p, int val, int e,
                                       const sNumViewSet& set) {
  sTurnViewData& view = AddTurnView(eTurnView::Show_Num, tgt_aly, tgt_p, set.proc_order);
  view.m_i1 = val;
  view.m_i2 = e;
  // The effect's entry ties the number to it.
  view.m_i4 = set.eff_entry;
  view.m_i5 = set.digit;
  view.m_i6 = set.eff_id;
  view.m_delay = set.add_delay;
  view.m_skip_wait = set.skip_wait;
}

int BattleView::ViewCtrl_Add_ChrAct(bool tgt_aly, int tgt_p, int action_eff, int skl_id) {
  int entry = static_cast<int>(m_turn_views.size());
  // An actor's motion has the fixed order number 1.
  sTurnViewData& view = AddTurnView(eTurnView::Chr_Act, tgt_aly, tgt_p, 1);
  view.m_i1 = action_eff;
  view.m_i2 = entry;
  view.m_i4 = skl_id;
  return entry;
}

void BattleView::ViewCtrl_Add_ChrDmg(bool tgt_aly, int tgt_p, bool skip_wait, int proc_order) {
  AddTurnView(eTurnView::Chr_Dmg, tgt_aly, tgt_p, proc_order).m_skip_wait = skip_wait;
}
void BattleView::ViewCtrl_Add_HpUI(bool tgt_aly, int tgt_p, int proc_order) {
  AddTurnView(eTurnView::Chr_HP_UI, tgt_aly, tgt_p, proc_order);
}
void BattleView::ViewCtrl_Add_BpUI(bool tgt_aly, int tgt_p, int proc_order) {
  AddTurnView(eTurnView::Chr_BP_UI, tgt_aly, tgt_p, proc_order);
}
void BattleView::ViewCtrl_Add_Revival(bool tgt_aly, int tgt_p, int proc_order) {
  AddTurnView(eTurnView::Chr_Revival, tgt_aly, tgt_p, proc_order);
}
void BattleView::ViewCtrl_Add_Elem(bool tgt_aly, int tgt_p) {
  AddTurnView(eTurnView::Chr_Elem, tgt_aly, tgt_p, 0);
}
void BattleView::ViewCtrl_Add_VarnekBreak(int tgt_p, int proc_order) {
  AddTurnView(eTurnView::Varnek_Break, true, tgt_p, proc_order);
}
void BattleView::ViewCtrl_AddWait(float wait, int proc_order) {
  // Ally 0 only fills the fields, as a pause has no target.
  AddTurnView(eTurnView::Wait, true, 0, proc_order).m_delay = wait;
}
