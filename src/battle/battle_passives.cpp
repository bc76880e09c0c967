/*
 * Finds the passives that a moment of battle sets off and carries out their effects.
 * Calc_PsvTimSetup queues checks that end in Psv_Check, which walks the user's slots and hands the
 * ready ones with the right timing to Psv_Answer. That tests the conditions with Psv_IsFlg, draws
 * for each effect row and passes those that succeed to Psv_Proc. When an answer has to be shown,
 * the check returns false and keeps its place in the m_psv_temp_arr_p members, so the same check
 * must be called again before another one starts.
 */
#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "data/battle_rules.h"

// Passives answer what happens in battle.

using namespace BattleTools;
using Util_Game::eSkl_Eff;
using Util_Game::eSkl_Eff_Group;

namespace {
// These are the data's codes for how the two conditions of a passive combine, so their order
// matters: 0 wants both, 1 either of them, 2 looks at the first alone.
struct eMultiple {
  enum : int { And, Or, Only };
};
}  // namespace

// The checks run after this call, so they copy tim and val but hold user by reference; he has to
// outlive the queue. They are queued as Action, then Guard or Atk if one fits, then Always for
// everybody, then Flg.
void BattleScene::Calc_PsvTimSetup(int tim_val, Chr_Root& user, int act) {
  auto add = [&](int tim, int val) {
    Psv_Add_ProcList(
        [this, tim, val, &user] { return Psv_Check(tim, val, user, m_act_order.m_is_aly, false); });
  };
  add(ePsv_Tim::Action, tim_val);
  const int skl_id = user.Act_GetSklID();
  if (act == eAct::Guard) {
    add(ePsv_Tim::Guard, tim_val);
  } else if (act != eAct::Item &&
             (user.Act_IsAtkNormal() ||
              (skl_id != -1 && Data().Skl_GetType(skl_id) == Util_Game::eSkl_Type::ATK))) {
    add(ePsv_Tim::Atk, tim_val);
  }
  // Always has codes of its own, one higher: PSV_TIM_ACT_PREV, 0, becomes Act_Before, 1, and
  // PSV_TIM_ACT_NEXT, 1, becomes Act_After, 2.
  const int when =
      tim_val == PSV_TIM_ACT_PREV ? ePsv_Tim_Always::Act_Before : ePsv_Tim_Always::Act_After;
  Psv_Add_ProcList([this, when] { return Psv_Check_All(ePsv_Tim::Always, when); });
  add(ePsv_Tim::Flg, 0);
}

bool BattleScene::Psv_Check_All(int tim, int tim_val) {
  // p refers to the member itself, so after a stop the next call goes on with the same combatant,
  // and Psv_Check with his next slot. Both members return to 0 only when both sides are through.
  auto check = [&](bool aly, int& p) {
    for (; p < GetChrCnt(aly); ++p)
      if (!Psv_Check(tim, tim_val, GetChr(aly, p), m_act_order.m_is_aly, false)) return false;
    return true;
  };
  if (!check(true, m_psv_temp_arr_p_aly) || !check(false, m_psv_temp_arr_p_eny)) return false;
  m_psv_temp_arr_p_aly = m_psv_temp_arr_p_eny = 0;
  return true;
}

bool BattleScene::Psv_Check(int tim, int tim_val, Chr_Root& user, bool acter_aly, bool move_skip) {
  // On foot only the loss of the machine counts.
  const bool passes = !user.IsMachine() && tim != ePsv_Tim::Break;
  // Starting at PSV_LEN skips the loop, yet the place is still reset below.
  for (int slot = passes ? Chr_Root::PSV_LEN : m_psv_temp_arr_p; slot < Chr_Root::PSV_LEN; ++slot) {
    const int id = user.Psv_GetID(slot);
    // Psv_IsReady comes first because it weeds out empty slots, whose id is -1, before the timing
    // is looked up.
    if (!Psv_IsReady(user, slot) ||
        !Data().Psv_IsTim(*this, tim, tim_val, id, slot, user, acter_aly))
      continue;
    Psv_Answer(user, {.id = id, .slot = slot, .flg_p = 0, .move_skip = move_skip});
    // An answer in slot 2 that wants to be shown stores 3 and returns false, and the repeated call
    // begins at 3. At Btl_Start the walk doesn't stop, so all slots have their turn in one call.
    if (m_psv_view_request && tim != ePsv_Tim::Btl_Start) {
      TurnCalc_ViewProc();
      m_psv_temp_arr_p = slot + 1;
      RequestTurnChange(TURN_PSV_PROC, true);
      return false;
    }
  }
  m_psv_temp_arr_p = 0;
  return true;
}

bool BattleScene::Psv_IsReady(const Chr_Root& user, int slot) {
  const LoadDataManager& data = Data();
  const int id = user.Psv_GetID(slot);
  if (id == -1 || user.Psv_GetCoolTime(slot) > 0) return false;
  if (!user.IsAlive() && user.IsAliveCntContain() && !data.Psv_IsDeadUse(id)) return false;
  const bool broken = user.IsAly() && static_cast<const Chr_Aly&>(user).IsVarnekBroken();
  if (broken && !data.Psv_IsBreakUse(id)) return false;
  if (user.Buf_StopEnable() && !data.Psv_IsStopUse(id)) return false;
  // A limit below 1 means none. With a limit of 2 the passive is ready at counts 0 and 1, and no
  // longer at 2.
  const int limit = data.Psv_GetCnt(id);
  return limit < 1 || user.Psv_GetCnt(slot) < limit;
}

void BattleScene::Psv_Answer(Chr_Root& user, sPsvCheck psv) {
  const LoadDataManager& data = Data();
  Skl_Reset_Eff1Ret();
  CalcTgt_Reset(eTgt_List::Psv_Flg);
  CalcTgt_Reset(eTgt_List::Psv_Proc);
  m_psv_view_request = m_psv_skip_show_eff = false;
  const bool holds = Psv_IsFlg(user, psv);
  if (holds) CalcTgt_Copy(eTgt_List::Psv_Flg, 1, 0);
  for (int row = 0; row < Chr_Root::PSV_EFF_LEN; ++row) {
    const int rate = data.Psv_Eff_GetRate(psv.id, row);
    // Each row finds its targets and takes effect before the next is looked at, so later rows meet
    // the changes of earlier ones. The draw comes last and only for rates from 1 to 99; 100 needs
    // none, and 0 never succeeds.
    m_psv_eff_success[row] = holds &&
                             CalcTgt_Add(eTgt_List::Psv_Proc, row, data.Psv_Eff_GetTgt(psv.id, row),
                                         data.Psv_GetTgtType(psv.id, psv.flg_p), user, -1) &&
                             rate > 0 && (rate >= 100 || Draw(rate));
    if (!m_psv_eff_success[row]) continue;
    if (data.Psv_GetCnt(psv.id) >= 1) user.Psv_AddCnt(psv.slot, row);
    Psv_Proc(user, psv, row);
    user.Psv_ResetCoolTime(psv.slot);
  }
  // A row that failed, be it by its conditions, its targets or the draw, takes back the flag it
  // left standing earlier, if its data says so.
  for (int row = 0; row < Chr_Root::PSV_EFF_LEN; ++row)
    if (!m_psv_eff_success[row] && data.Psv_Eff_IsRemove(psv.id, row))
      Psv_RemoveFlg(user, psv.slot, row);
}

bool BattleScene::Psv_IsFlg(Chr_Root& user, sPsvCheck& psv) {
  const LoadDataManager& data = Data();
  auto holds = [&](int p) {
    // This stays at the condition tested last, and Psv_Proc reads flag and value from there: And
    // leaves 1, Only leaves 0, and Or leaves 1 if the first one failed.
    psv.flg_p = p;
    int tgt = data.Psv_GetFlgTgt(psv.id, p);
    // The second condition can ask for the targets of the first, whose target code then replaces
    // its own.
    if (tgt == eTgt::Condition1_Tgt) tgt = data.Psv_GetFlgTgt(psv.id, 0);
    // Emptied before each test, so the targets of the second condition don't mix with those of the
    // first.
    m_tgt_list[eTgt_List::Psv_Flg][0].clear();
    return CalcTgt_Add(eTgt_List::Psv_Flg, 0, tgt, data.Psv_GetTgtType(psv.id, p), user, -1) &&
           CalcTgt_IsFlg(eTgt_List::Psv_Flg, 0, tgt, data.Psv_GetFlg(psv.id, p),
                         data.Psv_GetFlgVal(psv.id, p), PsvRow(user), psv.slot, user);
  };
  switch (data.Psv_GetFlgMultiple(psv.id)) {
    case eMultiple::And:
      return holds(0) && holds(1);
    case eMultiple::Or:
      return holds(0) || holds(1);
    case eMultiple::Only:
      return holds(0);
    default:
      return false;
  }
}

void BattleScene::Psv_Proc(Chr_Root& user, const sPsvCheck& psv, int row) {
  const LoadDataManager& data = Data();
  const bool aly = user.IsAly();
  const int p = user.GetChrP(), eff = data.Psv_Eff_GetType(psv.id, row);
  const bool event = eSklEff_Ext::IsEvt(eff);
  if (event && CalcSkl_EvtSet(psv.id, row, eEvt::Psv) == -1) return;

  const bool hidden = data.Psv_IsViewSkip(psv.id) || eff == eSkl_Eff::B_Event_NonView ||
                      (data.Psv_IsViewOnce(psv.id) && user.Psv_GetNowTurnUse(psv.slot, row));
  // Only the first row of an answer that gets this far can show the caption. The skip flag is set
  // below even if that row was hidden.
  if (!hidden && !m_psv_skip_show_eff) {
    m_psv_view_request = true;
    // With the counter at 4, the caption gets 4, the flash 5 and the effect itself 6, so they
    // follow one another. Events use 0 and leave the counter alone.
    auto order = [&] { return event ? 0 : m_turn_proc_order++; };
    m_records.TurnView_Add_ActView(
        aly, p, eActView::Psv,
        {.id = psv.id, .cam_move_skip = psv.move_skip, .proc_order = order()});
    m_records.ViewCtrl_Eff_Register(aly, p, ConstantName::EFF_PSV_ACTIVE_ID,
                                    {.proc_order = order()});
  }
  m_psv_skip_show_eff = true;
  // An event ends here, so it neither counts for the achievement nor marks the row as used this
  // turn.
  if (event) return CalcSkl_EvtPlay();

  if (int achv = user.Psv_GetAchvID(psv.id); aly && achv != -1) Save().Achv_UpdateSkl(achv, 1);
  CalcSkl_SubProc(eTgt_List::Psv_Proc, row, user,
                  {.is_psv = true,
                   .id = psv.id,
                   .psv_slot_p = psv.slot,
                   .psv_eff_p = row,
                   .eff = eff,
                   .flg = data.Psv_GetFlg(psv.id, psv.flg_p),
                   .flg_val = data.Psv_GetFlgVal(psv.id, psv.flg_p),
                   .val = {data.Psv_Eff_GetVal(psv.id, row, 0), data.Psv_Eff_GetVal(psv.id, row, 1),
                           data.Psv_Eff_GetVal(psv.id, row, 2)},
                   .sts_pow = data.Psv_Eff_GetPwrSts(psv.id, row),
                   .sts_pow_val = data.Psv_Eff_GetPwrStsVal(psv.id, row),
                   .turn = data.Psv_Eff_GetTurn(psv.id, row),
                   .eff_id = hidden ? -1 : data.Psv_Eff_GetEffID(psv.id, row),
                   .eff_once = data.Psv_Eff_IsEffOnce(psv.id, row),
                   .eff_delay = data.Psv_Eff_GetDelay(psv.id, row),
                   .proc_order = m_turn_proc_order++});
  const int group = eSklEff_Ext::GetEffType(eff);
  // This asks for a view even if the passive is hidden, so Psv_Check still stops after a buff or a
  // proc.
  if (group == eSkl_Eff_Group::Buf || group == eSkl_Eff_Group::Proc) m_psv_view_request = true;
  user.Psv_SetNowTurnUse(psv.slot, row);
}

void BattleScene::Psv_RemoveFlg(const Chr_Root& user, int slot, int row) {
  // The search gives -1 when the row has left no flag, and then there is nothing to remove.
  int found = PsvFlg_ExistsIfArrayP(true, user.IsAly(), user.GetChrP(), slot, row);
  if (found != -1) PsvFlg_Remove(found);
}

void BattleScene::Psv_ProcReset(Chr_Root& user, int id) {
  for (int slot = 0; slot < Chr_Root::PSV_LEN; ++slot) {
    // -1 marks an empty slot; without the first test, resetting the id -1 would match all of
    // those.
    if (id == -1 || user.Psv_GetID(slot) != id) continue;
    for (int row = 0; row < Chr_Root::PSV_EFF_LEN; ++row) {
      if (Data().Psv_GetCnt(id) >= 1) user.Psv_ResetCnt(slot, row);
      Psv_RemoveFlg(user, slot, row);
    }
  }
}
