/*
 * Works out a combatant's current stats from base values, passives and status effects, and keeps
 * HP, SP and the action counter within their limits. Attack, defence and speed run through the
 * rates one after another as floats and are cut to an integer once at the end, so no fraction is
 * lost between the steps. The results feed skill strength and the order of acting, and the split
 * value is what resists a loss on the action counter.
 */
#include <algorithm>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"

using namespace BattleTools;
using Util_Game::eBuf;
using Util_Game::eSkl_Eff_FlgSts;

int Chr_Root::PsvFlg(const BattleScene& btl, int sts, bool minus_disable, bool plus_disable) const {
  return btl.PsvFlg_ExistsFlgSts(sts, *this, btl.GetChrDeadCnt(*this, false), minus_disable,
                                 plus_disable);
}

// --- HP and SP

float Chr_Root::Sts_HP_GetRate() const {
  return static_cast<float>(m_hp) / static_cast<float>(Sts_HP_GetMax());
}

// Gives the rate that an HP of val would mean and leaves m_hp alone. A val below zero or above the
// maximum is held within 0 to 1, which Sts_HP_GetRate doesn't do.
float Chr_Root::Sts_HP_GetRate_Virtual(int val) const {
  return std::clamp(static_cast<float>(val) / static_cast<float>(Sts_HP_GetMax()), 0.0f, 1.0f);
}

// The missing share of HP in percent: at a quarter of the maximum this is 75.
int Chr_Root::Sts_HP_GetRate_RateUpValue() const {
  return TruncToInt((1.0f - Sts_HP_GetRate()) * 100.0f);
}

void Chr_Root::Sts_HP_SetBreak(int val) {
  constexpr int MAX_PERCENT = 70;
  // At most 70 percent can be broken: with m_hp_max 200, a val of 180 is stored as 140.
  int limit = TruncToInt(static_cast<float>(m_hp_max) * MAX_PERCENT / 100.0f);
  m_hp_break = std::clamp(val, 0, std::max(limit, 0));
  // The maximum is read after the new break is stored. HP can only go down here; a smaller break
  // gives nothing back.
  m_hp = std::min(m_hp, Sts_HP_GetMax());
}

// Has no upper limit but pushes the maximum up: 8 of 10 plus 5 becomes 13 of 13.
void Chr_Root::Sts_SP_Add(int val) {
  m_sp += val;
  m_sp_max = std::max(m_sp_max, m_sp);
}

void Chr_Root::Sts_SP_Lost(int val) {
  // Keeps the value from before the loss, so it has to be taken before m_sp changes.
  m_sp_prev = m_sp;
  m_sp = std::clamp(m_sp - val, 0, m_sp_max);
}

bool Chr_Root::Sts_SP_UseSklLost(int skl_id) {
  int cost = Data().Skl_GetSP(skl_id);
  // Checked first because Sts_SP_Lost would stop at zero and so hide that the SP didn't suffice.
  // On false nothing is taken.
  if (m_sp < cost) return false;
  Sts_SP_Lost(cost);
  return true;
}

// --- stats with all that changes them

int Chr_Root::Sts_Atk_Get(const BattleScene& btl, bool down_disable, bool up_disable,
                          int add) const {
  const LoadDataManager& data = Data();
  // The extra value joins the base before the rates, so they act on it as well.
  auto x = static_cast<float>(add + Sts_Atk_GetDef());
  for (int sts : {eSkl_Eff_FlgSts::AT, eSkl_Eff_FlgSts::AT_DF})
    x = Raise(x, static_cast<float>(PsvFlg(btl, sts, down_disable, up_disable)));
  // Go by the condition, not by the name: true lets Atk_Buf count, and true for down_disable lets
  // Fire count. Jamming asks neither flag but works on machines alone.
  if (up_disable && Buf_Enable(eBuf::Atk_Buf))
    x = Raise(x, data.Const_Get_Value(LoadDataManager::CONST_ATK_BUF_RATE));
  if (down_disable && Buf_Enable(eBuf::Fire))
    x = Lower(x, data.Const_Get_Value(LoadDataManager::CONST_FIRE_RATE));
  if (Buf_Enable(eBuf::Jamming) && IsMachine())
    x = Lower(x, data.Const_Get_Value(LoadDataManager::CONST_JAMMING_RATE));
  return TruncToInt(x);
}

int Chr_Root::Sts_Df_Get(const BattleScene& btl) const {
  const LoadDataManager& data = Data();
  auto x = static_cast<float>(Sts_Df_GetDef());
  // AT_DF passives count here and in Sts_Atk_Get, on top of those for the single stat.
  for (int sts : {eSkl_Eff_FlgSts::DF, eSkl_Eff_FlgSts::AT_DF})
    x = Raise(x, static_cast<float>(PsvFlg(btl, sts)));
  if (Buf_Enable(eBuf::Def_Buf))
    x = Raise(x, data.Const_Get_Value(LoadDataManager::CONST_DEF_BUF_RATE));
  if (Buf_Enable(eBuf::Freeze))
    x = Lower(x, data.Const_Get_Value(LoadDataManager::CONST_FREEZE_RATE));
  if (Buf_Enable(eBuf::Jamming) && IsMachine())
    x = Lower(x, data.Const_Get_Value(LoadDataManager::CONST_JAMMING_RATE));
  return TruncToInt(x);
}

int Chr_Root::Sts_Spd_Get(const BattleScene& btl) const {
  const LoadDataManager& data = Data();
  auto x = static_cast<float>(Sts_Spd_GetDef());
  x = Raise(x, static_cast<float>(PsvFlg(btl, eSkl_Eff_FlgSts::Spd)));
  if (Buf_Enable(eBuf::Spd_Buf))
    x = Raise(x, data.Const_Get_Value(LoadDataManager::CONST_SPD_BUF_RATE));
  if (Buf_Enable(eBuf::Elec)) x = Lower(x, data.Const_Get_Value(LoadDataManager::CONST_ELEC_RATE));
  if (Buf_Enable(eBuf::Jamming) && IsMachine())
    x = Lower(x, data.Const_Get_Value(LoadDataManager::CONST_JAMMING_RATE));
  return TruncToInt(x);
}

// Passives are added as points here, as in the dodge and CR getters, while attack, defence and
// speed pass them through Raise.
int Chr_Root::Sts_Split_Get(const BattleScene& btl) const {
  return Sts_Split_GetDef() + PsvFlg(btl, eSkl_Eff_FlgSts::Split);
}

int Chr_Root::Sts_Dodge_Get(const BattleScene& btl) const {
  return Sts_Dodge_GetDef() + PsvFlg(btl, eSkl_Eff_FlgSts::Dodge);
}

int Chr_Root::Sts_CR_Get(const BattleScene& btl) const {
  const LoadDataManager& data = Data();
  auto rate = static_cast<float>(Sts_CR_GetDef() + PsvFlg(btl, eSkl_Eff_FlgSts::CR));
  if (Buf_Enable(eBuf::Forcus_Buf))
    rate += data.Const_Get_Value(LoadDataManager::CONST_CR_BUF_RATE);
  if (Buf_Enable(eBuf::Oil)) rate += data.Const_Get_Value(LoadDataManager::CONST_OIL_RATE);
  return TruncToInt(rate);
}

int Chr_Root::Sts_CrAt_Get(const BattleScene& btl) const {
  int base = Sts_CrAt_GetDef(), more = PsvFlg(btl, eSkl_Eff_FlgSts::CR_AT);
  return more != 0 ? base + more + base : base;
}

// Gives the number that a skill's strength is scaled from; Buf_Add uses it for shields. The two
// disable flags matter for AT alone, as HP_Down passes true for both. An unknown type gives 0.
int Chr_Root::Sts_GetSklVal(const BattleScene& btl, int type, bool user_aly, bool down_disable,
                            bool up_disable) const {
  switch (type) {
    case eStsUP::Level:
      return m_level;
    case eStsUP::HP_Max:
      return Sts_HP_GetMax();
    case eStsUP::HP:
      return m_hp;
    case eStsUP::HP_Rate:
      return TruncToInt(Sts_HP_GetRate() * 100.0f);
    case eStsUP::HP_Down: {
      // The more HP is missing, the more of the attack counts: attack 200 at 25 percent HP gives
      // 200 * 75 / 100 = 150. The clamp keeps the factor between 0 and 100.
      int rate = std::clamp(TruncToInt(Sts_HP_GetRate() * 100.0f), 0, 100);
      // Multiplied in 64 bits, since an attack above about 21 million times 100 doesn't fit into a
      // 32-bit int.
      auto product = static_cast<float>(int64_t{Sts_Atk_Get(btl, true, true)} * (100 - rate));
      return TruncToInt(product / 100.0f);
    }
    case eStsUP::AT:
      return Sts_Atk_Get(btl, down_disable, up_disable);
    case eStsUP::DF:
      return Sts_Df_Get(btl);
    case eStsUP::Spd:
      return Sts_Spd_Get(btl);
    case eStsUP::Inteli:
      return Sts_Inteli_GetDef();
    case eStsUP::Btl:
      return GetBtlPower();
    case eStsUP::PT_Death:
      // The side comes from user_aly, not from this combatant.
      return btl.GetChrDeadCnt(user_aly, false);
    default:
      return 0;
  }
}

// Gives base values without passives or status effects. AT_DF stands for two stats and has no
// case, so it ends at 0.
int Chr_Root::StsEff_ConvToSts(int eff) const {
  switch (eff) {
    case eSkl_Eff_FlgSts::AT:
      return Sts_Atk_GetDef();
    case eSkl_Eff_FlgSts::DF:
      return Sts_Df_GetDef();
    case eSkl_Eff_FlgSts::Spd:
      return Sts_Spd_GetDef();
    case eSkl_Eff_FlgSts::Split:
      return Sts_Split_GetDef();
    case eSkl_Eff_FlgSts::Dodge:
      return Sts_Dodge_GetDef();
    case eSkl_Eff_FlgSts::CR:
      return Sts_CR_GetDef();
    case eSkl_Eff_FlgSts::CR_AT:
      return Sts_CrAt_GetDef();
    case eSkl_Eff_FlgSts::Tec:
      return Sts_Tec_GetDef();
    case eSkl_Eff_FlgSts::Inteli:
      return Sts_Inteli_GetDef();
    default:
      return 0;
  }
}

// Attack, defence and speed enter with their base values, so buffs on them don't show. HP 100,
// attack 20, defence 10 and speed 5 add up to 400, each giving 100.
int Chr_Root::GetBtlPower() const {
  return Sts_HP_GetMax() + 5 * Sts_Atk_GetDef() + 10 * Sts_Df_GetDef() + 20 * Sts_Spd_GetDef();
}

// --- the action counter

void Chr_Root::Sts_Acter_Init() {
  m_acter_proc_counter = m_acter_plus_minus = m_acter_spd = 0;
}

// Changes the counter at once, with zero as the floor. The overload that takes the scene goes
// through Buf_Unique_Add instead and doesn't write the counter itself.
float Chr_Root::Sts_Acter_Proc_Counter_Add(float add) {
  return m_acter_proc_counter = std::max(m_acter_proc_counter + add, 0.0f);
}

float Chr_Root::Sts_Acter_Proc_Counter_Set(float val, const BattleScene& btl) {
  using Util_Game::eSkl_Eff;
  // Only a drop can be resisted, and the roll is made only then. A resisted one is still passed
  // on, with 0 as its change.
  if (val < m_acter_proc_counter && Draw(Sts_Split_Get(btl))) {
    Buf_Unique_Add(eSkl_Eff::B_Act_Counter_Calc, 0, true);
    return 0;
  }
  // Passes on the difference, not the target: from 80 to 50 it is -30.
  float change = val - m_acter_proc_counter;
  Buf_Unique_Add(eSkl_Eff::B_Act_Counter_Calc, TruncToInt(change), false);
  return change;
}

void Chr_Root::Sts_Acter_Proc_Counter_Add(int add, const BattleScene& btl) {
  if (add == 0) return;
  bool resist = add < 0 && Draw(Sts_Split_Get(btl));
  Buf_Unique_Add(Util_Game::eSkl_Eff::B_Act_Counter_Calc, add, resist);
}

// The sum itself may go below zero, since Sts_Acter_Plus_Minus_Check needs its sign; the floor
// applies to the proc counter.
float Chr_Root::Sts_Acter_Plus_Minus_Add(float add) {
  m_acter_plus_minus += add;
  m_acter_proc_counter = std::max(m_acter_proc_counter, 0.0f);
  return m_acter_plus_minus;
}

// Gives 0 for a plus, 1 for a minus and -1 when both cancel out.
int Chr_Root::Sts_Acter_Plus_Minus_Check() const {
  return m_acter_plus_minus > 0 ? 0 : m_acter_plus_minus < 0 ? 1 : -1;
}

// Guarding gets its own bonus, and attacks get one by the timing of their skill. The skill is
// looked up only after the act is known to be an attack; other acts go by speed alone.
int Chr_Root::GetActOrderVal(const BattleScene& btl) const {
  int speed = Sts_Spd_Get(btl);
  if (Act_GetAct() == BattleScene::eAct::Guard) return speed + ConstantName::SPD_ADD_GUARD;
  if (!BattleScene::ActIsAttack(Act_GetAct())) return speed;
  int timing = Data().Skl_GetTim(Act_GetSklID());
  return speed + (timing == eSkl_Tim::Fast   ? ConstantName::SPD_ADD_SKL_FIRST
                  : timing == eSkl_Tim::Slow ? ConstantName::SPD_ADD_SKL_LAST
                                             : 0);
}
