/*
 * Carries a skill from its data to its results. CalcSkl_MainProc packs the data into an sSklStep,
 * hands it to the damage, healing or revival step and records the reached target under 0.
 * CalcSkl_CheckEff then tests the condition of each further effect, gathers its targets and lets
 * CalcSkl_SubProc play a script or run the effect by its group; these targets are recorded under r
 * + 1. The results of the current action live in the scene, so they have to be reset before they
 * are used for another one.
 */
#include <algorithm>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "data/battle_rules.h"
#include "data/psv_flg_ext.h"
#include "engine/base/log.h"
#include "script/event_manager.h"

// What a skill does: its main effect on the chosen targets, then two more effects that find their
// own.

using namespace BattleTools;
using Util_Game::eSkl_Eff;
using Util_Game::eSkl_Eff_Group;

// --- records of the current action

void BattleScene::Skl_Reset_PrevCalc() {
  // What stays here would leak into the next action: old entries in the two lists, for instance,
  // would raise the power of B_Dmg_SameTgt.
  m_skl_kill_cnt = 0;
  m_skl_same_tgt_hit_aly.clear();
  m_skl_same_tgt_hit_eny.clear();
  ForAll([](Chr_Root& chr) { chr.Buf_ResetSklAddTemp(); });
}

void BattleScene::Skl_Reset_Eff1Ret() {
  m_skl_eff1_ret = false;
  m_skl_eff1_aly_rets = {};
  m_skl_eff1_eny_rets = {};
}

void BattleScene::Skl_Set_Eff1Ret(bool aly, int p, bool enable) {
  // Says that a result exists, even if enable is false. Skl_Check_Eff1Ret alone can't tell a
  // failure from no result.
  m_skl_eff1_ret = true;
  (aly ? m_skl_eff1_aly_rets.at(p) : m_skl_eff1_eny_rets.at(p)) = enable;
}

bool BattleScene::Skl_Check_Eff1Ret(const Chr_Root& chr) const {
  int p = chr.GetChrP();
  return chr.IsAly() ? m_skl_eff1_aly_rets.at(p) : m_skl_eff1_eny_rets.at(p);
}

void BattleScene::Skl_Add_SameTgtHit(const Chr_Root& chr) {
  auto& hits = chr.IsAly() ? m_skl_same_tgt_hit_aly : m_skl_same_tgt_hit_eny;
  // All slots of a side share this limit, and entries beyond it are dropped, which also caps the
  // bonus built on them.
  if (hits.size() < SKL_SAME_TGT_HIT_LEN) hits.push_back(chr.GetChrP());
}

int BattleScene::Skl_Get_SameTgtHit(const Chr_Root& chr) const {
  const auto& hits = chr.IsAly() ? m_skl_same_tgt_hit_aly : m_skl_same_tgt_hit_eny;
  // A list of 2, 0, 2 gives 2 for slot 2 and 0 for slot 1.
  return static_cast<int>(std::count(hits.begin(), hits.end(), chr.GetChrP()));
}

void BattleScene::CalcSkl_AddVal(int val, bool is_cr) {
  // Values beyond the limit are only lost to the display; the callers keep their sum apart from
  // this list.
  if (m_calc_vals.size() < CALC_VAL_LEN) m_calc_vals.push_back({val, is_cr});
}

// Fills in the target itself, so callers set only the flags. Passives are filed as Buf, all else
// as Attack, heals by skills included.
void BattleScene::CalcSkl_TempRegister(bool is_psv, const Chr_Root& user, sTgtCalcTemp ret,
                                       const Chr_Root& tgt) {
  ret.m_tgt_aly = tgt.IsAly();
  ret.m_tgt_p = tgt.GetChrP();
  m_calc_temp.TgtAdd(user.IsAly(), user.GetChrP(), is_psv ? eAct::Buf : eAct::Attack, ret);
}

// --- the main effect

bool BattleScene::CalcSkl_MainProc(Chr_Root& user, Chr_Root& tgt, const sMainEff& set) {
  const LoadDataManager& data = Data();
  // The first power comes from the caller and the other two from the skill data. The order number
  // is fixed here, before a drain can raise the counter.
  const sSklStep step{
      .skl_main = true,
      .id = set.skl_id,
      .eff = data.Skl_GetCalc(set.skl_id),
      .pow = {set.val, data.Skl_GetVal(set.skl_id, 1), data.Skl_GetVal(set.skl_id, 2)},
      .sts_pow = data.Skl_GetPowSts(set.skl_id),
      .sts_pow_val = data.Skl_GetPowStsVal(set.skl_id),
      .hit_cnt = set.hit_cnt,
      .eff_entry = set.eff_entry,
      .atk_add = set.atk_add,
      .proc_order = m_turn_proc_order};
  // These defaults serve the effects that don't deal damage: they never count as missed, and a
  // skipped calculation still records its target.
  bool all_miss = false, reached = true;
  if (eSklEff_Ext::IsDmg(step.eff)) {
    reached = CalcSkl_Dmg(user, tgt, all_miss, step);
  } else if (eSklEff_Ext::IsHeal(step.eff)) {
    reached = CalcSkl_Heal_HP(user, tgt, step);
  } else if (eSklEff_Ext::IsRevival(step.eff)) {
    reached = CalcSkl_Revival(user, tgt, step);
  } else if (eSklEff_Ext::IsCalcSkip(step.eff)) {
    CalcSkl_TempRegister(false, user, {}, tgt);
  }
  // A target that was dead, dodged every hit or wasn't revived isn't recorded.
  if (reached && !set.skip_tgt_save) CalcTgt_Skl_Add(user, tgt.IsAly(), tgt.GetChrP(), 0);
  return all_miss;
}

// --- the other two

void BattleScene::CalcSkl_CheckEff(Chr_Root& user, int skl_id, int ac_entry_id, bool all_miss,
                                   int hit_cnt) {
  const LoadDataManager& data = Data();
  // Clears the answers of an earlier run, so that conditions tested below can't take them for
  // their own.
  Skl_Reset_Eff1Ret();
  CalcTgt_Reset(eTgt_List::Skl_Flg);
  CalcTgt_Reset(eTgt_List::Skl_Proc);
  for (int r = 0; r < Chr_Root::PSV_EFF_LEN; ++r) {
    const int eff = data.Skl_Eff_GetType(skl_id, r), rate = data.Skl_Eff_GetRate(skl_id, r);
    // After a complete miss only effects marked with IsMissShot go on.
    if ((all_miss && !data.Skl_Eff_IsMissShot(skl_id, r)) || rate < 1 ||
        eSklEff_Ext::GetEffType(eff) == eSkl_Eff_Group::None)
      continue;

    // The index 0 stands for the main effect, so effect r asks for r + 1. With fixed targets both
    // lists leave the skill data aside.
    const bool fixed = user.IsActFixTgt(r + 1);
    const int flg_tgt = fixed ? eTgt::FixTgt : data.Skl_Eff_GetTgtFlg(skl_id, r);
    const int proc_tgt = fixed ? eTgt::Flg : data.Skl_Eff_GetTgtProc(skl_id, r);
    const int reached = data.Skl_Eff_GetTgtType(skl_id, r);
    const int flg = data.Skl_Eff_GetFlg(skl_id, r), flg_val = data.Skl_Eff_GetFlgVal(skl_id, r);
    // Without targets or with a failed condition the effect is skipped for all hits and uses up no
    // order number.
    if (!CalcTgt_Add(eTgt_List::Skl_Flg, r, flg_tgt, reached, user, -1) ||
        !CalcTgt_IsFlg(eTgt_List::Skl_Flg, r, flg_tgt, flg, flg_val, PsvRow(user), SKL_COLUMN,
                       user))
      continue;

    for (int hit = 0; hit < hit_cnt; ++hit) {
      // Targets and rate are gone through again for each hit, so one hit can fail while the next
      // works.
      CalcTgt_Add(eTgt_List::Skl_Proc, r, proc_tgt, reached, user, -1);
      if (!CalcTgt_ProcPrev(eTgt_List::Skl_Proc, r, rate)) continue;
      CalcSkl_SubProc(eTgt_List::Skl_Proc, r, user,
                      {.id = skl_id,
                       .psv_slot_p = SKL_COLUMN,
                       .psv_eff_p = r,
                       .eff = eff,
                       .flg = flg,
                       .flg_val = flg_val,
                       .val = {data.Skl_Eff_GetVal(skl_id, r, 0), data.Skl_Eff_GetVal(skl_id, r, 1),
                               data.Skl_Eff_GetVal(skl_id, r, 2)},
                       .sts_pow = data.Skl_Eff_GetPowerSts(skl_id, r),
                       .sts_pow_val = data.Skl_Eff_GetPowerStsVal(skl_id, r),
                       .turn = data.Skl_Eff_GetTurn(skl_id, r),
                       .eff_id = data.Skl_Eff_GetEffID(skl_id, r),
                       .eff_once = data.Skl_Eff_IsEffOneDraw(skl_id, r),
                       .eff_delay = data.Skl_Eff_GetDelay(skl_id, r),
                       .ac_entry_id = ac_entry_id,
                       .proc_order = m_turn_proc_order});
      // Runs over a copy, so the loop doesn't depend on the scene's list staying as it is.
      for (const cTgt_Temp& tgt : TgtList(m_tgt_list[eTgt_List::Skl_Proc][r]))
        CalcTgt_Skl_Add(user, tgt.m_aly, tgt.m_p, r + 1);
    }
    // Moves on once for each effect and not for each hit, even if no hit passed its rate.
    if (!m_turn_proc_order_fixed) ++m_turn_proc_order;
  }
}

void BattleScene::CalcSkl_SubProc(int list, int p, Chr_Root& user, const sEffRow& row) {
  // A script replaces the whole effect: neither the visual effects nor the After calls below take
  // place.
  if (!row.is_psv && eSklEff_Ext::IsEvt(row.eff)) {
    if (CalcSkl_EvtSet(row.id, p, eEvt::Skl) != -1) CalcSkl_EvtPlay();
    return;
  }
  // An effect may use the lists itself.
  const TgtList tgts = m_tgt_list.at(list).at(p);
  CalcSkl_EffEntry(tgts, row);
  // Cleared for every effect, so that nothing learnt or missed in an earlier one is taken for a
  // result of this one.
  m_learn_have = m_learn_miss = m_learn_not = false;
  m_learn_skl_id = -1;
  switch (eSklEff_Ext::GetEffType(row.eff)) {
    case eSkl_Eff_Group::Buf:
      // A false result also leaves out both After calls.
      if (!CalcSkl_SubProc_Buf(tgts, user, row)) return;
      break;
    case eSkl_Eff_Group::Proc:
      if (!CalcSkl_SubProc_Act(tgts, user, row)) return;
      break;
    case eSkl_Eff_Group::Flg:
      CalcSkl_SubProc_Flg(tgts, user, row);
      break;
    default:
      return;
  }
  eSklEff_Ext::After(row.eff, *this, user, row.val[0], row.val[1], row.val[2]);
  ePsv_Flg_Ext::After(row.flg, *this, user, row.flg_val);
}

void BattleScene::CalcSkl_EffEntry(const TgtList& tgts, const sEffRow& row) {
  // Entry i belongs to target i; -1 stays where nothing is registered.
  m_skl_proc_eff_entry.fill(-1);
  if (row.eff_id == -1) return;
  for (size_t i = 0; i < std::min(tgts.size(), m_skl_proc_eff_entry.size()); ++i) {
    const auto [p, aly] = tgts[i];
    // A revival passes over the living and any other effect passes over the dead.
    if (IsChrAlive(aly, p) == eSklEff_Ext::IsRevival(row.eff)) continue;
    m_skl_proc_eff_entry[i] = m_records.ViewCtrl_Eff_Register(aly, p, row.eff_id,
                                                              {.one_draw = row.eff_once,
                                                               .ac_entry_id = row.ac_entry_id,
                                                               .add_delay = row.eff_delay,
                                                               .same_tim_play = true,
                                                               .proc_order = row.proc_order});
    // One picture serves all, so the targets after the first suitable one keep -1.
    if (row.eff_once) return;
  }
}

// --- scripts

int BattleScene::CalcSkl_EvtSet(int id, int p, int e) {
  EventManager* events = EventManager::Instance();
  if (id == -1 || !events) return -1;
  const std::string name = e == eEvt::Skl   ? Data().Skl_GetEvt(id, p)
                           : e == eEvt::Psv ? Data().Psv_GetEvt(id, p)
                           : e == eEvt::Enc ? Data().Encnt_List_GetEvt(id, *events, true)
                                            : "";
  if (name.empty() || name == "-1") return -1;
  return events->SetEventer(ConstantName::BTL_EV_NAME, name);
}

void BattleScene::CalcSkl_EvtPlay() {
  EventManager& events = *EventManager::Instance();
  // A script that waits for something else than the battle's own queue would wait for ever.
  for (int passes = 0; passes < 1000; ++passes) {
    // Plays the script to its end within this call, so the effects that follow find its changes
    // already made.
    events.PlayEventAll();
    if (!events.IsPlaying()) return;
  }
  // Gives up after the last pass and returns to the battle, with the script still marked as
  // playing.
  Log::error("An event of the battle doesn't come to its end");
}
