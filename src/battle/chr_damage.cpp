/*
 * Resolves hits, healing, revival, summoning and death for both sides. Calc_Dmg_Val rolls and
 * computes a hit and notes the events that passives ask about, while Calc_Dmg takes the result off
 * the HP. A character at zero HP either dies at once through Die or, with over-kill, stays alive
 * until Check_Dead settles it. The heal functions are split the same way between computing a value
 * and applying it. Changes to be shown are queued in btl.m_records.
 */
#include <algorithm>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "data/battle_rules.h"

using namespace BattleTools;
using Util_Game::eBuf;
using Util_Game::eElem;
using Util_Game::eItemEff;
using Util_Game::eSkl_Eff;
using Util_Game::eSkl_Eff_FlgSts;

namespace {

float F(int value) {
  return static_cast<float>(value);
}

int AtkTypeOf(const Chr_Root::sHit& hit) {
  return (hit.is_atk_skl ? BattleScene::ATK_TYPE_SKL : 0) |
         (hit.is_atk_normal ? BattleScene::ATK_TYPE_NORMAL : 0);
}

// Weapon kind and special attack are separate bits that can be combined; a weapon outside the
// three listed adds nothing.
int WeaponTypeOf(const Chr_Root::sHit& hit) {
  int type = hit.is_atk_sp ? BattleScene::ATK_TYPE_SPECIAL : 0;
  switch (hit.atk_wpn) {
    case eEqp_Category::Canon:
      return type | BattleScene::ATK_TYPE_CANON;
    case eEqp_Category::Machinegun:
      return type | BattleScene::ATK_TYPE_MACHINEGUN;
    case eEqp_Category::Gun_G:
      return type | BattleScene::ATK_TYPE_GUN;
    default:
      return type;
  }
}

// The damage before anything softens it.
float BaseDmg(const BattleScene& btl, const Chr_Root& user, const Chr_Root& tgt,
              const Chr_Root::sHit& hit, bool& is_cr) {
  const LoadDataManager& data = Data();
  // A piercing hit counts defence as 0, which removes both the divisor and the subtraction below.
  const float def = F(hit.is_pent ? 0 : tgt.Sts_Df_Get(btl));
  const float c2 = data.Const_Get_Value(LoadDataManager::CONST_DEF_CONST);
  const float c3 = data.Const_Get_Value(LoadDataManager::CONST_DEF_DIVIDE);
  const float atk = F(user.Sts_Atk_Get(btl, hit.down_disable, hit.up_disable, hit.atk_add));
  const float sts = F(user.Sts_GetSklVal(btl, hit.sts_pow, user.IsAly(), true, true));
  const float pow = F(hit.pow);
  const float spread = F(Random::shared().range(90, 101));

  // The extra stat is scaled by the skill's power as well. With pow 150, atk 200, sts_power_val 50
  // and sts 100 this is 300 + 75 = 375.
  float attack = pow * atk / 100.0f + F(hit.sts_power_val) * sts / 100.0f * pow / 100.0f;
  // Defence works twice, as a ratio and as a deduction. With c2 1000, def 1000, c3 10, attack 500
  // and spread 95: half of (500 - 100) is 200, and 95 percent of that is 190.
  float dmg = (c2 / (def + c2) * 1000.0f) * (attack - def / c3) / 1000.0f * spread / 100.0f;
  // Written as a negated comparison so that NaN, as from 0 / 0, becomes 0 along with negative
  // results.
  if (!(dmg > 0)) dmg = 0;

  is_cr = Draw(std::clamp(hit.add_cr + user.Sts_CR_Get(btl), 0, 100));
  return is_cr ? Raise(dmg, F(user.Sts_CrAt_Get(btl))) : dmg;
}

}  // namespace

// Does not touch HP, but it is no pure calculation: it uses up the target's shield, sets its combo
// and records events, so calling it twice for one hit counts these twice. Combo hits skip the hit
// and dodge rolls and return before the later events are recorded.
Chr_Root::sHitRet Chr_Root::Calc_Dmg_Val(BattleScene& btl, Chr_Root& user, Chr_Root& tgt,
                                         const sHit& hit) {
  sHitRet ret;
  const int type = AtkTypeOf(hit);
  if (!hit.combo) {
    // Recorded before the hit roll, so a skill that misses still counts as used with its element.
    if (hit.is_atk_skl) user.Psv_Set_SklElem(hit.elem_at);
    // A rate of 0 misses and one of 100 or more hits without drawing. A miss returns the default
    // result, with is_dodge not set here, which keeps it apart from a dodge.
    if (hit.hit_rate == 0 || (hit.hit_rate < 100 && !Draw(hit.hit_rate))) return ret;
    // Set before the dodge roll, so a dodged attack still registers its attacker.
    tgt.SetSelfAtkTgt(user);
    int dodge = tgt.Sts_Dodge_Get(btl);
    if (!hit.skip_dodge && Draw(dodge)) {
      ret.is_dodge = true;
      tgt.Psv_Set_DodgeSet(type);
      user.Psv_Set_DodgeGet(type);
      return ret;
    }
  }

  // For a fixed hit the power is the HP to be left: 500 HP and pow 1 give 499 damage. It bypasses
  // every modifier below, the shield included.
  const bool fixed = hit.skl_eff == eSkl_Eff::B_Dmg_Fix_HP;
  const bool rate = hit.skl_eff == eSkl_Eff::B_Dmg_Rate || hit.skl_eff == eSkl_Eff::B_Dmg_Rate_Now;
  float dmg = hit.skl_eff == eSkl_Eff::B_Dmg_Rate_Now ? PercentOf(tgt.Sts_Body_Get(), hit.pow)
              : hit.skl_eff == eSkl_Eff::B_Dmg_Rate   ? PercentOf(tgt.Sts_Body_GetMax(), hit.pow)
              : fixed                                 ? F(tgt.m_hp - hit.pow)
                                                      : BaseDmg(btl, user, tgt, hit, ret.is_cr);

  // Rate damage skips resistance, boss bonus, guard and damage cut, but is still raised by Dmg_Add
  // and absorbed by a shield.
  if (!fixed && !rate) {
    // Negative resistance is treated as 0, so it cannot increase the damage.
    if (hit.elem_at != eElem::None)
      dmg = Lower(dmg, F(std::max(tgt.Sts_GetItemVal(eItemEff::Elem_Rst, hit.elem_at), 0)));
    if (!tgt.IsAly() && Data().Eny_IsBoss(tgt.GetID()))
      dmg = Raise(dmg, F(std::max(user.Sts_GetItemVal(eItemEff::Boss_Dmg), 0)));
    if (tgt.IsGuard()) dmg /= 2.0f;
    if (tgt.Buf_Enable(eBuf::Shut_Down)) dmg = 0;
    dmg = Lower(dmg, F(std::clamp(tgt.PsvFlg(btl, eSkl_Eff_FlgSts::Dmg_Cut), 0, 100)));
  }
  if (!fixed) dmg = Raise(dmg, F(std::clamp(user.PsvFlg(btl, eSkl_Eff_FlgSts::Dmg_Add), 0, 999)));
  if (!fixed && !rate) {
    // The limit is a percentage of the target's maximum HP: 30 with 1000 HP caps a hit at 300. It
    // comes after the bonuses so that they cannot exceed it.
    int limit = tgt.PsvFlg(btl, eSkl_Eff_FlgSts::Dmg_Limit);
    if (limit > 0)
      dmg = std::clamp(dmg, 0.0f, std::max(F(limit) / 100.0f * F(tgt.Sts_HP_GetMax()), 0.0f));
  }
  if (!fixed) {
    // The fraction is cut off first, because the shield is counted in whole points.
    dmg = F(tgt.CalcDmgBuf(TruncToInt(dmg)));
    tgt.FindCombo(hit.elem_at);
  }
  ret.dmg = TruncToInt(dmg);
  if (hit.combo) return ret;

  // The flag governs just the attack events; critical, status effect and element events are
  // recorded without it.
  if (hit.psv_atk_flg) {
    user.Psv_Set_ATSet(type | WeaponTypeOf(hit));
    tgt.Psv_Set_ATGet(type | WeaponTypeOf(hit));
  }
  if (ret.is_cr) {
    user.Psv_Set_CRSet(type);
    tgt.Psv_Set_CRGet(type);
    user.SetCR(true);
  }
  tgt.Psv_Set_ATGetBuffs(user.Buf_Get());
  if (hit.elem_at != eElem::None) tgt.Psv_Set_ElemGet(hit.elem_at);
  return ret;
}

// Lets the shield absorb damage and returns what gets through. A shield of 100 hit for 60 keeps 40
// and lets 0 through; hit for 150 it is released and 50 gets through.
int Chr_Root::CalcDmgBuf(int dmg) {
  if (Buf_Enable(eBuf::Shut_Down)) return 0;
  if (!Buf_Enable(eBuf::Shield)) return dmg;
  if (dmg <= m_buf_val_shield) {
    m_buf_val_shield -= dmg;
    return 0;
  }
  int rest = dmg - m_buf_val_shield;
  m_buf_val_shield = 0;
  Buf_Release(eBuf::Shield);
  return rest;
}

// The first status effect, in storage order, that reacts with the element decides the combo; with
// no match it ends as None.
void Chr_Root::FindCombo(int elem) {
  ComboReset();
  for (const auto& row : m_bufs)
    for (const sBuf& buf : row) {
      m_combo = BattleScene::FindCombo(elem, buf.m_type);
      if (m_combo != BattleScene::eCombo::None) return;
    }
}

bool Chr_Root::IsCorrectDmg(int eff, const BattleScene& btl, bool atk_normal, bool atk_skl) const {
  // These numbers are passed on as the effect's value, so their order matters: 0 matches any
  // attack, 1 normal ones, 2 skills.
  enum { Any, Normal, Skl };
  auto exists = [&](int val) { return btl.PsvFlg_Exists(eff, val, m_is_aly, m_chr_p); };
  return exists(Any) || (atk_normal && exists(Normal)) || (atk_skl && exists(Skl));
}

int Chr_Root::Calc_Dmg(BattleScene& btl, Chr_Root* user, int dmg, bool is_over_kill,
                       const sDmgView& view) {
  // Keeps the full damage even where it exceeds the remaining HP.
  m_recive_dmg = dmg;
  if (user) user->AddSklMainDmg(dmg);
  m_hp_prev = m_hp;
  m_hp = std::clamp(m_hp - dmg, 0, Sts_HP_GetMax());
  if (m_hp == 0) {
    // With over-kill the character stays alive at 0 HP and can be hit again in the meantime;
    // Check_Dead finishes it. Die clears the flag, so the return value is false after an ordinary
    // death.
    if (is_over_kill) {
      m_is_over_kill = true;
    } else {
      Die(btl);
    }
  }
  btl.m_records.ViewCtrl_Add_ChrDmg(m_is_aly, m_chr_p, view.skip_wait, view.proc_order);
  btl.m_records.ViewCtrl_Add_HpUI(m_is_aly, m_chr_p, view.proc_order);
  return m_is_over_kill;
}

// --- healing

int Chr_Root::Calc_HpHeal_Val(const BattleScene& btl, const Chr_Root& user, Chr_Root& tgt,
                              int power, int sts_power, int sts_power_val, bool is_psv, int eff) {
  // The base is the maximum the heal refers to. Enemies use their HP whatever the effect; a rock's
  // HP are his BP, so an HP heal has base 0 for him and a BP heal uses his HP. The cast relies on
  // IsAly() meaning a Chr_Aly.
  int max = 0;
  if (!tgt.IsAly()) {
    max = tgt.Sts_HP_GetMax();
  } else if (eSklEff_Ext::IsDependHeal(eff)) {
    max = tgt.Sts_Body_GetMax();
  } else if (eSklEff_Ext::IsHPHeal(eff)) {
    max = tgt.IsRock() ? 0 : tgt.Sts_HP_GetMax();
  } else if (eSklEff_Ext::IsBPHeal(eff)) {
    max = tgt.IsRock() ? tgt.Sts_HP_GetMax() : static_cast<const Chr_Aly&>(tgt).Sts_BP_GetMax();
  }
  float sts = F(user.Sts_GetSklVal(btl, sts_power, user.IsAly(), true, true));
  // With max 1000, power 20, sts_power_val 50 and sts 80 this gives 200 + 40 = 240.
  float val = F(max) * F(power) / 100.0f + F(sts_power_val) * sts / 100.0f;
  return Calc_HpHeal_Val(tgt, val, is_psv);
}

int Chr_Root::Calc_HpHeal_Val(Chr_Root& tgt, float val, bool is_psv) {
  // Heals that come from a passive are not recorded as a heal event.
  if (!is_psv) tgt.Psv_Set_HpHeal();
  return TruncToInt(val);
}

void Chr_Root::Calc_HpHeal(BattleScene& btl, int val, int, int proc_order) {
  m_recive_heal = val;
  m_hp_prev = m_hp;
  m_hp = std::clamp(m_hp + val, 0, Sts_HP_GetMax());
  btl.m_records.ViewCtrl_Add_HpUI(m_is_aly, m_chr_p, proc_order);
}

int Chr_Root::Calc_SpHeal(int val, bool is_turn_end, bool need_psv) {
  m_sp_prev = m_sp;
  m_sp = std::clamp(m_sp + val, 0, m_sp_max);
  if (need_psv && !is_turn_end) Psv_Set_SpHeal();
  // Returns the requested amount, not what was gained after clamping.
  return val;
}

// --- coming back and leaving

int Chr_Root::Calc_Revival(BattleScene& btl, int val, int proc_order) {
  // Summoned characters come back through Calc_Summon, which in turn refuses all others.
  if (m_is_alive || m_is_summon) return 0;
  int hp = std::min(Sts_HP_GetMax(), TruncToInt(PercentOf(Sts_HP_GetMax(), val)));
  if (hp <= 0) return hp;
  m_recive_heal = hp;
  m_hp_prev = m_hp;
  m_hp = hp;
  m_is_alive = true;
  // Takes back the count made in Die. m_first_dead is false while an enemy's death is counted, so
  // each death is added and removed once.
  if (!m_is_aly && !m_first_dead) {
    m_first_dead = true;
    btl.RemoveEnyDeadCnt(m_self_id);
  }
  btl.m_records.ViewCtrl_Add_HpUI(m_is_aly, m_chr_p, 0);
  btl.m_records.ViewCtrl_Add_Revival(m_is_aly, m_chr_p, proc_order);
  Psv_Set_Revival();
  return hp;
}

int Chr_Root::Calc_Summon(BattleScene& btl, int hp_rate, bool skip_view) {
  if (!m_is_summon || m_is_alive) return 0;
  m_is_alive = true;
  m_hp_prev = m_hp;
  m_hp = std::min(Sts_HP_GetMax(), TruncToInt(PercentOf(Sts_HP_GetMax(), hp_rate)));
  m_recive_heal = m_hp;
  m_is_summon_first = false;
  if (!skip_view) {
    btl.m_records.ViewCtrl_Add_HpUI(m_is_aly, m_chr_p, 0);
    btl.m_records.ViewCtrl_Add_Revival(m_is_aly, m_chr_p, -1);
  }
  return m_hp;
}

bool Chr_Root::Calc_Death(const BattleScene& btl, const Chr_Root& user, const Chr_Root& tgt) {
  int power = user.GetBtlPower(), other = tgt.GetBtlPower();
  // Equal power gives 50 percent and double power 100. A weaker user is halved again: 50 against
  // 100 gives 25, then 12.
  int chance = TruncToInt(F(power) / F(other) * 50.0f);
  if (power < other) chance /= 2;
  if (!Draw(chance)) return false;
  int resist = tgt.PsvFlg(btl, eSkl_Eff_FlgSts::Rst_Death);
  if (!tgt.IsAly()) resist += Data().Eny_GetRst_Death(tgt.GetID());
  // Resistance is a second, separate roll, made after the first has succeeded.
  return resist <= 0 || !Draw(resist);
}

void Chr_Root::Die(BattleScene& btl) {
  m_is_alive = m_is_over_kill = false;
  if (!m_is_aly && m_first_dead) {
    m_first_dead = false;
    btl.AddEnyDeadCnt(m_self_id);
  }
  Buf_ReleaseAll();
}

bool Chr_Root::Check_Dead(BattleScene& btl) {
  if (!m_is_alive || !m_is_over_kill) return false;
  // Recorded before the passives of the dead are queued. The queued call holds this and btl by
  // address, so both must still exist when it runs.
  Psv_Dead_Set(ePsv_TempDead::None, eElem::None);
  Die(btl);
  btl.Psv_Add_ProcList(
      [&btl, this] { return btl.Psv_Check(ePsv_Tim::Dead, m_get_turn, *this, false, true); });
  btl.m_records.ViewCtrl_Add_ChrDmg(m_is_aly, m_chr_p, false, 0);
  return true;
}

void Chr_Root::SetupAtDead(int e, int elem, bool killer_aly, int killer_p) {
  Psv_Dead_Set(e, elem);
  m_killer_aly = killer_aly;
  m_killer_p = killer_p;
  if (Psv_NeedTimDead()) m_psv_tim_dead = true;
}

// Removes the character without counting a death or queueing anything to show, unlike Die.
void Chr_Root::Vanish() {
  m_hp = 0;
  m_is_alive = m_is_over_kill = false;
  Buf_ReleaseAll();
}

int Chr_Root::GetAutoTgtRatingVal() const {
  float rate = Sts_Body_GetRate();
  // The health steps add up: a rate of 0.25 passes all three and gives 1 + 3 = 4. Being provoked
  // adds 5; a stunned one at full health would be -2 and ends at 0.
  int rating = 1 + Buf_Enable(eBuf::Freeze) + Buf_Enable(eBuf::Fire) + (rate <= 0.7f) +
               (rate <= 0.5f) + (rate <= 0.3f);
  if (Buf_Enable(eBuf::Provocate)) rating += 5;
  if (Buf_Enable(eBuf::Stun)) rating -= 3;
  return std::max(rating, 0);
}
