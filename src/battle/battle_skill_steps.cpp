/*
 * Applies one step of a skill or passive to one target and queues the numbers that the player sees
 * for it. For damage, CalcSkl_HitOf settles what all hits share, CalcSkl_Power sets the power hit
 * by hit, and the results gather in m_calc_vals and in a sum. The sum changes the HP once; then
 * the single values are shown, a death is handled and the user drains his part. Healing takes a
 * similar course without misses. Both clear m_calc_vals first because they share it.
 */
#include <algorithm>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "data/battle_rules.h"

// Damage, healing, revival and instant death by skills and passives.

using namespace BattleTools;
using Util_Game::eElem;
using Util_Game::eItemEff;
using Util_Game::eSkl_Eff;

namespace {

// The effect that a critical hit adds to its number.
int CriticalEffOf(int elem) {
  switch (elem) {
    case eElem::Fever:
    case eElem::Magnetic:
      return ConstantName::EFF_CR_FEVER;
    case eElem::Water:
      return ConstantName::EFF_CR_WATER;
    case eElem::Iron:
      return ConstantName::EFF_CR_IRON;
    default:
      return ConstantName::EFF_CR_NORMAL;
  }
}

}  // namespace

// The order number comes from proc_order and not from step.proc_order, so CalcSkl_Death can
// register with 0 while CalcSkl_Revival passes on the step's own.
void BattleScene::CalcSkl_Num(const Chr_Root& tgt, int val, int e, const sSklStep& step,
                              int proc_order) {
  m_records.ViewCtrl_Num_Register(
      tgt.IsAly(), tgt.GetChrP(), val, e,
      {.eff_entry = step.eff_entry, .add_delay = step.delay, .proc_order = proc_order});
}

// --- damage

int BattleScene::CalcSkl_Power(const Chr_Root& user, const Chr_Root& tgt, const sSklStep& step,
                               int sum) const {
  const auto [pow, second, third] = step.pow;
  switch (step.eff) {
    case eSkl_Eff::B_Dmg_Buf:
      return pow + third * tgt.Buf_GetCnt(second, true);
    case eSkl_Eff::B_Dmg_HPLine: {
      // The line is tested against the HP left after the hits summed so far, since the HP itself
      // changes only after the loop in CalcSkl_Dmg.
      float rate = sum == 0 ? tgt.Sts_HP_GetRate() : tgt.Sts_HP_GetRate_Virtual(tgt.m_hp - sum);
      float line = static_cast<float>(second) / 100.0f;
      // The sign of second picks the side: 50 adds third from half the HP upwards, -30 adds it at
      // 30 percent or less.
      return (second >= 0 ? rate >= line : rate <= -line) ? pow + third : pow;
    }
    case eSkl_Eff::B_Dmg_SameTgt:
      // Counts the entries that earlier calls left for this target: with pow 100, second 20 and
      // two entries the power is 140.
      return step.is_psv ? pow : pow + second * Skl_Get_SameTgtHit(tgt);
    case eSkl_Eff::B_Dmg_Tgt_Cnt_Rate: {
      int tgts = user.Act_GetTgtLen();
      // Integer division, and without targets that part is 0: pow 80, second 100, third 10 and
      // three targets give 80 + 10 + 33 = 123.
      return pow + third + (tgts == 0 ? 0 : second / tgts);
    }
    default:
      return pow;
  }
}

// Call it once the damage has felled the target. Somebody who fells himself is set up as Self, yet
// the kill is still noted for him.
void BattleScene::CalcSkl_Felled(Chr_Root& user, Chr_Root& tgt, int elem, int kill_type) {
  tgt.SetupAtDead(user.IsSame(tgt) ? ePsv_TempDead::Self : ePsv_TempDead::Atk, elem, user.IsAly(),
                  user.GetChrP());
  user.Psv_Set_KillTgt(tgt.GetChrP(), kill_type);
  user.Psv_Set_KillCnt();
}

// What a skill, a passive or a plain effect makes of each of its hits.
Chr_Root::sHit BattleScene::CalcSkl_HitOf(Chr_Root& user, Chr_Root& tgt, const sSklStep& step) {
  const LoadDataManager& data = Data();
  // A plain effect has the id -1 and a passive carries is_psv; only a step that is neither takes
  // its element, hit rate and attack type from the skill data.
  const bool by_skl = step.id != -1 && !step.is_psv;
  const int skl_elem = by_skl ? data.Skl_GetElem(step.id) : eElem::None;

  Chr_Root::sHit hit{.skl_eff = step.eff,
                     .is_pent = step.eff == eSkl_Eff::B_Dmg_Pent,
                     .sts_pow = step.sts_pow,
                     .sts_power_val = step.sts_pow_val,
                     .elem_at = skl_elem == eElem::None ? user.Sts_Elem_Get() : skl_elem,
                     .skip_dodge = (by_skl && data.Skl_IsDodgeDisable(step.id)) ||
                                   step.eff == eSkl_Eff::B_Dmg_Rate ||
                                   step.eff == eSkl_Eff::B_Dmg_Fix ||
                                   step.eff == eSkl_Eff::B_Dmg_Fix_HP,
                     .atk_add = step.atk_add};
  // For a main effect this replaces the is_pent that was derived from step.eff above.
  if (step.skl_main && step.id != -1) {
    hit.is_pent = data.Skl_IsPent(step.id, user, tgt, CalcTgt_Skl_GetP(user), SKL_COLUMN, *this,
                                  user.IsAly(), user.GetChrP());
    hit.add_cr = data.Skl_GetCR(step.id);
    if (by_skl) hit.hit_rate = data.Skl_GetHitRate(step.id);
  }
  if (!by_skl) return hit;
  hit.is_atk_normal = user.Act_IsAtkNormal();
  hit.is_atk_skl = user.Act_IsAtkSkl();
  hit.psv_atk_flg = data.Skl_GetType(step.id) == Util_Game::eSkl_Type::ATK;
  // The weapon category is for allies only, and the cast to Chr_Aly below relies on this return.
  if (!user.IsAly()) return hit;
  const int act = user.Act_GetAct();
  hit.is_atk_sp = act == eAct::Attack_Special;
  if (act == eAct::Attack_Main) hit.atk_wpn = eEqp_Category::Canon;
  if (act == eAct::Attack_Sub)
    hit.atk_wpn = static_cast<Chr_Aly&>(user).Get_SubWeapon().GetCategory();
  return hit;
}

bool BattleScene::CalcSkl_Dmg(Chr_Root& user, Chr_Root& tgt, bool& all_miss, const sSklStep& step) {
  // all_miss stays as the caller set it, so a dead target doesn't count as missed.
  if (!tgt.IsAlive()) return false;
  Chr_Root::sHit hit = CalcSkl_HitOf(user, tgt, step);
  const bool disabled = tgt.IsDisableDmg(*this, hit.is_atk_normal, hit.is_atk_skl);

  // Holds until one hit isn't dodged. A hit on a target that disables the damage still clears it.
  all_miss = true;
  m_calc_vals.clear();
  int sum = 0;
  bool is_cr = false, is_dodge = false;
  // Only skills whose effects come with every hit keep the extra power after the first.
  const bool every_hit = step.skl_main && step.id != -1 && Data().Skl_IsAddEffHit(step.id);
  for (int i = 0; i < (step.skl_main ? step.hit_cnt : 1); ++i) {
    // With pow 100 and a bonus of 30, three hits have the powers 130, 100 and 100, or 130 each if
    // every_hit is set and the bonus lasts.
    hit.pow = i == 0 || every_hit ? CalcSkl_Power(user, tgt, step, sum) : step.pow[0];
    const Chr_Root::sHitRet ret = Chr_Root::Calc_Dmg_Val(*this, user, tgt, hit);
    CalcSkl_AddVal(disabled ? 0 : ret.dmg, ret.is_cr);
    is_cr |= ret.is_cr;
    is_dodge |= ret.is_dodge;
    if (!ret.is_dodge) all_miss = false;
    // MISS_DMG is a marker and not an amount, so it must stay out of the sum.
    if (!disabled && ret.dmg != MISS_DMG) sum += ret.dmg;
  }
  // Comes after the loop so that the hits of this call don't raise their own B_Dmg_SameTgt bonus.
  // The call adds at most one entry, however many hits it had.
  if (!step.is_psv) Skl_Add_SameTgtHit(tgt);

  const bool absorbed = tgt.IsAbsorbDmg(*this, hit.is_atk_normal, hit.is_atk_skl);
  // A B_Dmg step with the power 0 leaves the HP alone, shows no number and returns false, but it
  // is still registered below.
  const bool none = !absorbed && step.eff == eSkl_Eff::B_Dmg && step.pow[0] == 0;
  int felled = 0;
  if (absorbed) {
    tgt.Calc_HpHeal(*this, sum, eSkl_Eff::B_Heal, m_turn_proc_order);
  } else if (!none) {
    felled = tgt.Calc_Dmg(*this, &user, sum, true, {.proc_order = m_turn_proc_order});
  }
  if (!none) CalcSkl_ShowHits(user, tgt, step, absorbed, hit.elem_at);
  // A result of 1 raises the skill's kill count; a larger one only goes through CalcSkl_Felled.
  if (felled == 1 && step.id != -1 && !step.is_psv) ++m_skl_kill_cnt;
  // One critical hit among them is enough to mark the kill with KILL_TYPE_CR, even if it wasn't
  // the last.
  if (felled >= 1) CalcSkl_Felled(user, tgt, hit.elem_at, is_cr ? KILL_TYPE_CR : 0);
  CalcSkl_TempRegister(
      step.is_psv, user,
      {.m_is_miss = is_dodge, .m_is_dmg = !absorbed && !none, .m_is_hp_heal = absorbed}, tgt);
  // The user can be his own target and may have died of this very damage.
  if (user.IsAlive() && !all_miss) CalcSkl_Drain(user, sum, step);
  return !none && !all_miss;
}

// A number for each hit.
void BattleScene::CalcSkl_ShowHits(const Chr_Root& user, const Chr_Root& tgt, const sSklStep& step,
                                   bool absorbed, int elem) {
  for (int i = 0; i < static_cast<int>(m_calc_vals.size()); ++i) {
    const auto [val, is_cr] = m_calc_vals[i];
    const bool miss = val == MISS_DMG;
    m_records.ViewCtrl_Num_Register(tgt.IsAly(), tgt.GetChrP(), miss ? 0 : val,
                                    miss       ? eViewCtrl_Num::Miss
                                    : absorbed ? eViewCtrl_Num::HP_Heal
                                               : eViewCtrl_Num::Dmg,
                                    {.eff_entry = step.eff_entry,
                                     .digit = i,
                                     .is_cr = !miss && is_cr,
                                     .add_delay = step.delay,
                                     .eff_id = !absorbed && is_cr ? CriticalEffOf(elem) : -1,
                                     .proc_order = m_turn_proc_order});
    // Takes each hit by itself: hits of 300 and 200 hand over 300 and 200, not 500.
    if (!miss && !absorbed && user.IsAly()) Save().Achv_UpdateMaxDmg(val);
  }
}

// The user gets a part of the damage for himself.
void BattleScene::CalcSkl_Drain(Chr_Root& user, int dmg, const sSklStep& step) {
  // The two rates add up before the fraction is cut: 5 from Blood and 20 from pow[1] turn 250
  // damage into a heal of 62.
  const int drain =
      user.Sts_GetItemVal(eItemEff::Blood) + (step.eff == eSkl_Eff::B_Dmg_Blood ? step.pow[1] : 0);
  if (drain <= 0) return;
  // Gives the heal an order number after that of the damage. The counter belongs to the scene, so
  // whatever reads it later starts from the raised value.
  ++m_turn_proc_order;
  const int heal = TruncToInt(PercentOf(dmg, drain));
  user.Calc_HpHeal(*this, heal, eSkl_Eff::B_Heal, m_turn_proc_order);
  m_records.ViewCtrl_Num_Register(user.IsAly(), user.GetChrP(), heal, eViewCtrl_Num::HP_Heal,
                                  {.proc_order = m_turn_proc_order});
}

// --- healing

// The user gives so many percent of that for the heal.
int BattleScene::CalcSkl_PayBody(Chr_Root& user, int val, const sSklStep& step) {
  bool felled =
      user.Calc_Dmg(*this, nullptr, TruncToInt(PercentOf(val, step.pow[0])), true, {}) == 1;
  // The heal builds on what GetReciveDmg reports after Calc_Dmg, not on the percentage that was
  // asked for.
  const int paid = user.GetReciveDmg();
  CalcSkl_Num(user, paid, eViewCtrl_Num::Dmg, {.delay = step.delay}, step.proc_order);
  if (felled) user.SetupAtDead(ePsv_TempDead::Self, eElem::None, user.IsAly(), user.GetChrP());
  return paid;
}

bool BattleScene::CalcSkl_Heal_HP(Chr_Root& user, Chr_Root& tgt, const sSklStep& step) {
  if (!tgt.IsAlive()) return false;
  // While fixed is -1 the heal is calculated from power. From 0 upwards it replaces that
  // calculation, so a payment of 0 still takes the fixed way.
  int power = step.pow[0], fixed = -1;
  switch (step.eff) {
    case eSkl_Eff::B_Heal_LostHP:
    case eSkl_Eff::B_BP_Heal_LostBP:
      fixed = CalcSkl_PayBody(user, user.Sts_Body_Get(), step);
      break;
    case eSkl_Eff::B_HP_Heal_LostHP:
      fixed = CalcSkl_PayBody(user, user.Sts_HP_Get(), step);
      break;
    case eSkl_Eff::B_HP_Heal_Dmg:
    case eSkl_Eff::B_BP_Heal_Dmg: {
      int dmg = user.GetSklMainDmg();
      // With pow[1] at 1 the targets share the damage: 900 among three at 50 percent makes fixed
      // 150. A tgt_len of 0 makes it 0 instead of dividing.
      if (step.pow[1] == 1) dmg = step.tgt_len == 0 ? 0 : dmg / step.tgt_len;
      fixed = TruncToInt(PercentOf(dmg, power));
      break;
    }
    case eSkl_Eff::B_Heal_AlyDead:
    case eSkl_Eff::B_HP_Heal_AlyDead:
    case eSkl_Eff::B_BP_Heal_AlyDead:
      // Each of the fallen on the user's side adds pow[1]: 50 and twice 20 make 90. Fallen summons
      // count as well.
      power += step.pow[1] * GetChrDeadCnt(user, false);
      break;
  }

  m_calc_vals.clear();
  int sum = 0;
  for (int i = 0; i < (step.skl_main ? step.hit_cnt : 1); ++i) {
    int val;
    if (fixed >= 0) {
      val = Chr_Root::Calc_HpHeal_Val(tgt, static_cast<float>(fixed), step.is_psv);
    } else {
      val = Chr_Root::Calc_HpHeal_Val(*this, user, tgt, power, step.sts_pow, step.sts_pow_val,
                                      step.is_psv, step.eff);
      // Raises only heals calculated from power, and not those of passives: 10 percent makes 220
      // of 200.
      if (!step.is_psv) val += TruncToInt(PercentOf(val, user.Sts_GetItemVal(eItemEff::Heal_Plus)));
    }
    CalcSkl_AddVal(val, false);
    sum += val;
  }
  // The HP rises once by the whole sum; the single values serve the display.
  tgt.Calc_HpHeal(*this, sum, step.eff, step.proc_order);
  for (int i = 0; i < static_cast<int>(m_calc_vals.size()); ++i)
    m_records.ViewCtrl_Num_Register(tgt.IsAly(), tgt.GetChrP(), m_calc_vals[i].val,
                                    eViewCtrl_Num::HP_Heal,
                                    {.eff_entry = step.eff_entry,
                                     .digit = i,
                                     .add_delay = step.delay,
                                     .proc_order = step.proc_order});
  CalcSkl_TempRegister(step.is_psv, user, {.m_is_hp_heal = true}, tgt);
  return true;
}

// --- life and death

bool BattleScene::CalcSkl_Revival(Chr_Root& user, Chr_Root& tgt, const sSklStep& step) {
  // A result of 0 or less shows no number and returns false, but the attempt is still registered.
  const int hp = tgt.Calc_Revival(*this, step.pow[0], step.proc_order);
  if (hp > 0) CalcSkl_Num(tgt, hp, eViewCtrl_Num::HP_Heal, step, step.proc_order);
  CalcSkl_TempRegister(step.is_psv, user, {.m_is_hp_heal = hp > 0, .m_is_revival = hp > 0}, tgt);
  return hp > 0;
}

bool BattleScene::CalcSkl_Death(Chr_Root& user, Chr_Root& tgt, const sSklStep& step) {
  if (!tgt.IsAlive()) return false;
  tgt.SetSelfAtkTgt(user);
  const bool sure = step.pow[0] == 1;
  const bool success = sure || Chr_Root::Calc_Death(*this, user, tgt);
  // Success deals the maximum HP, however little is left. A failure goes on with 0, so that a
  // number appears for it too.
  const int dmg = success ? tgt.Sts_HP_GetMax() : 0;
  const bool felled = tgt.Calc_Dmg(*this, &user, dmg, true, {}) == 1;
  CalcSkl_Num(tgt, dmg, eViewCtrl_Num::Dmg, step, 0);
  if (felled) {
    CalcSkl_Felled(user, tgt, eElem::None, 0);
    if (step.id != -1 && !step.is_psv) ++m_skl_kill_cnt;
  }
  CalcSkl_TempRegister(step.is_psv, user, {.m_is_dmg = true}, tgt);
  // Tells whether the attempt succeeded, which is decided apart from felled.
  return success;
}
