/*
 * Builds the list of what is to be shown of an action, one record for each caption, effect,
 * number, motion or other change. Most methods first scan the records already there, to drop
 * repeats or to put off those that would cover each other on one target. ViewCtrl_Add_ChrAct and
 * ViewCtrl_Eff_Register return entries that later records carry as links, so a motion is
 * registered before its effects and an effect before its numbers. Clearing the list starts the
 * entries again from 0.
 */
#include "battle/turn_records.h"

#include <algorithm>

#include "battle/battle_tools.h"

namespace {

using eActView = BattleNames::eActView;
using eNum = BattleNames::eViewCtrl_Num;
using eTurnView = BattleNames::eTurnView;

// Between those of a kind on one target.
constexpr float ACTION_VIEW_DELAY = 0.7f, EFF_VIEW_DELAY = 0.5f, NUM_VIEW_DELAY = 0.5f;
// Takes the place of the caller's add_delay when a status effect is resisted.
constexpr float ACTION_RESIST_DELAY = 0.5f;

// Kinds in the first group are told every time, those in the second once for each id, and all the
// others once on a target whatever their id.
bool SaysTheSame(const sTurnViewData& earlier, int e, int id) {
  if (earlier.m_kind != e) return false;
  switch (e) {
    case eActView::Psv:
    case eActView::Buf:
    case eActView::Buf_Resist:
    case eActView::AtkSpecial:
    case eActView::Item:
    case eActView::Chase:
    case eActView::Act_Counter:
      return false;
    case eActView::AtkNormal_Eqp:
    case eActView::AtkNormal_Skl:
    case eActView::Skl:
    case eActView::Buf_Sts_UP:
    case eActView::Combo:
    case eActView::Get_Turn:
      return earlier.m_val == id;
    default:
      return true;
  }
}

// An effect without a prefab name is treated like -1, as no effect.
bool HasPicture(int eff_id) {
  return eff_id != -1 && !BattleTools::Data().Eff_GetPrefabName(eff_id).empty();
}

}  // namespace

// The reference points into the vector and may dangle after the next Add, so a caller fills in its
// record before adding another.
sTurnViewData& TurnRecords::Add(int proc, bool tgt_aly, int tgt_p, int proc_order) {
  return m_turn_views.emplace_back(sTurnViewData{
      .m_proc = proc, .m_tgt_aly = tgt_aly, .m_tgt_p = tgt_p, .m_proc_order = proc_order});
}

// nullptr means that the target already has a record of this proc. The order is not compared, so
// the first one stays even if a later call brings another proc_order.
sTurnViewData* TurnRecords::AddOnce(int proc, bool tgt_aly, int tgt_p, int proc_order) {
  for (const sTurnViewData& view : m_turn_views)
    if (view.m_proc == proc && view.IsTgt(tgt_aly, tgt_p)) return nullptr;
  return &Add(proc, tgt_aly, tgt_p, proc_order);
}

// One above the highest entry of that proc: 0 and 1 give 2, an empty list gives 0. Records left at
// -1 don't raise it.
int TurnRecords::NextEntry(int proc) const {
  int entry = 0;
  for (const sTurnViewData& view : m_turn_views)
    if (view.m_proc == proc) entry = std::max(entry, view.m_entry + 1);
  return entry;
}

void TurnRecords::TurnView_Add_ActView(bool tgt_aly, int tgt_p, int e, const sActViewSet& set) {
  int earlier = 0;
  for (const sTurnViewData& view : m_turn_views) {
    if (view.m_proc != eTurnView::Show_Act || !view.IsTgt(tgt_aly, tgt_p)) continue;
    // Leaves before anything is added, so a repeat neither shows nor delays the captions after it.
    if (SaysTheSame(view, e, set.id)) return;
    ++earlier;
  }
  sTurnViewData& view = Add(eTurnView::Show_Act, tgt_aly, tgt_p, set.proc_order);
  view.m_kind = e;
  view.m_val = set.id;
  view.m_val_2 = set.val_2;
  // Captions on one target follow one another: the third waits 2 times 0.7, so 1.4 seconds, on top
  // of its own delay. A resisted effect after one caption waits 0.5 + 0.7 = 1.2.
  view.m_delay = (e == eActView::Buf_Resist ? ACTION_RESIST_DELAY : set.add_delay) +
                 static_cast<float>(earlier) * ACTION_VIEW_DELAY;
  view.m_skip_wait = set.skip_wait;
  view.m_same_tim_play = set.sam_tim_play;
  view.m_cam_move_skip = set.cam_move_skip;
}

int TurnRecords::ViewCtrl_Eff_Register(bool tgt_aly, int tgt_p, int eff_id,
                                       const sEffViewSet& set) {
  if (!HasPicture(eff_id)) return -1;
  int earlier = 0, same = 0;
  for (const sTurnViewData& view : m_turn_views) {
    // A centred effect skips every comparison, so it is never refused as a repeat and gets no
    // delay from earlier ones.
    if (set.center_show || view.m_proc != eTurnView::Show_Eff) continue;
    // Tested before the target, because the same effect on anybody is enough to make this one
    // superfluous.
    if (set.one_draw && view.m_val == eff_id) return -1;
    if (!view.IsTgt(tgt_aly, tgt_p) || view.m_proc_order != set.proc_order) continue;
    ++earlier;
    // earlier counts every effect here and sets the delay; same counts only those with this
    // picture and becomes m_repeat.
    same += view.m_val == eff_id;
  }
  const int entry = set.center_show ? 0 : NextEntry(eTurnView::Show_Eff);
  sTurnViewData& view = Add(eTurnView::Show_Eff, tgt_aly, tgt_p, set.proc_order);
  view.m_val = eff_id;
  view.m_val_2 = set.center_show ? view.CENTER : set.one_draw ? view.ONE_DRAW : view.AT_TGT;
  view.m_repeat = same;
  view.m_entry = entry;
  view.m_link = set.ac_entry_id;
  view.m_delay = static_cast<float>(earlier) * EFF_VIEW_DELAY + set.add_delay;
  view.m_skip_wait = set.skip_wait;
  view.m_same_tim_play = set.same_tim_play;
  return entry;
}

void TurnRecords::ViewCtrl_Num_Register(bool tgt_aly, int tgt_p, int val, int e,
                                        const sNumViewSet& set) {
  const auto earlier = std::ranges::count_if(m_turn_views, [&](const sTurnViewData& view) {
    return view.m_proc == eTurnView::Show_Num && view.IsTgt(tgt_aly, tgt_p) &&
           view.m_proc_order == set.proc_order;
  });
  sTurnViewData& view = Add(eTurnView::Show_Num, tgt_aly, tgt_p, set.proc_order);
  // Critical and miss marks carry a negative code instead of a number, so val is ignored for them.
  view.m_val = e == eNum::CR ? NUMBER_KIND_CR : e == eNum::Miss ? NUMBER_KIND_MISS : val;
  // With is_cr set, healing turns into its big form and every other kind into big damage.
  view.m_kind = !set.is_cr ? e : e == eNum::HP_Heal ? eNum::HP_Heal_Big : eNum::Dmg_Big;
  view.m_val_2 = set.digit;
  view.m_repeat = static_cast<int>(earlier);
  view.m_link = set.eff_entry;
  view.m_eff_id = HasPicture(set.eff_id) ? set.eff_id : -1;
  view.m_delay = static_cast<float>(earlier) * NUM_VIEW_DELAY + set.add_delay;
  view.m_skip_wait = set.skip_wait;
}

int TurnRecords::ViewCtrl_Add_ChrAct(bool tgt_aly, int tgt_p, int action_eff) {
  // The entry is only used if the motion is accepted. A combatant who already has one gets -1, and
  // the number stays free for the next.
  const int entry = NextEntry(eTurnView::Chr_Act);
  sTurnViewData* view = AddOnce(eTurnView::Chr_Act, tgt_aly, tgt_p, ORDER_MOTION);
  if (!view) return -1;
  view->m_val = action_eff;
  return view->m_entry = entry;
}

void TurnRecords::ViewCtrl_Add_ChrDmg(bool tgt_aly, int tgt_p, bool skip_wait, int proc_order) {
  // A later call for the same target changes nothing, so the first skip_wait stays.
  if (sTurnViewData* view = AddOnce(eTurnView::Chr_Dmg, tgt_aly, tgt_p, proc_order))
    view->m_skip_wait = skip_wait;
}

void TurnRecords::ViewCtrl_Add_HpUI(bool tgt_aly, int tgt_p, int proc_order) {
  AddOnce(eTurnView::Chr_HP_UI, tgt_aly, tgt_p, proc_order);
}

void TurnRecords::ViewCtrl_Add_BpUI(bool tgt_aly, int tgt_p, int proc_order) {
  AddOnce(eTurnView::Chr_BP_UI, tgt_aly, tgt_p, proc_order);
}

void TurnRecords::ViewCtrl_Add_Revival(bool tgt_aly, int tgt_p, int proc_order) {
  AddOnce(eTurnView::Chr_Revival, tgt_aly, tgt_p, proc_order);
}

void TurnRecords::ViewCtrl_Add_Elem(bool tgt_aly, int tgt_p) {
  AddOnce(eTurnView::Chr_Elem, tgt_aly, tgt_p, 0);
}

void TurnRecords::ViewCtrl_Add_VarnekBreak(int tgt_p, int proc_order) {
  // The side is fixed to the allies, so tgt_p is a place among them.
  AddOnce(eTurnView::Varnek_Break, true, tgt_p, proc_order);
}

void TurnRecords::ViewCtrl_AddWait(float wait, int proc_order) {
  // Uses Add and not AddOnce, so that several waits can stand in one list. The target, ally 0,
  // merely fills the fields.
  Add(eTurnView::Wait, true, 0, proc_order).m_delay = wait;
}
