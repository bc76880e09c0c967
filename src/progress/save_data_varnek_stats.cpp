/*
 * Works out attack, defence, speed, BP and the other values from table data, equipped parts,
 * remodel levels and Inteli. For a Varnek, Vnk_Sts_GetBaseVal does the main work and
 * Vnk_Sts_GetVal adds the weapon's attack; for the robot, both Rock getters build on Rock_CalcSts.
 * An sVnkPreview can replace single parts or levels, and its empty fields fall back to the saved
 * ones, so a planned change can be calculated without touching the save. The resulting BP maximum
 * also sets the price of a refill.
 */
#include <algorithm>

#include "data/battle_enums.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/table_enums.h"
#include "progress/save_data_manager.h"

// The fighting values of the Varnek and of the robot, who is one himself. They are never stored.
// Integers and single precision alternate on purpose: the steps are part of the values.

using Util_Game::eItemEff;
using Remodel = eVnk_Remodel_Type;
using Influence = eEqp_CPU_Sts;
using Sts = PlayerState::eVnk_Sts;
using Type = PlayerState::eItem_Type;

namespace {

// A negative weapon id means an empty slot, which adds no attack and, in costOf, no cost.
int attackOf(const LoadDataManager& data, int wpn) {
  return wpn < 0 ? 0 : data.Eqp_GetVal(Type::Wpn_G, wpn);
}
int costOf(const LoadDataManager& data, int wpn) {
  return wpn < 0 ? 0 : data.WpnG_GetCost(wpn);
}

// What the core has left for the machine after its own cost and that of the weapons.
float bpOf(const LoadDataManager& data, int core, int cost, int main, int sub, int inteli) {
  // With a core of 500, a cost of 100 and weapons costing 50 and 30, 320 is left. At Inteli 20
  // that makes 320 * 20 * 10 = 64000 before the division. The product is formed in 64 bits so that
  // it does not overflow. Costs above the core's capacity give a negative result, which the
  // callers limit.
  int64_t capacity = (core < 0 ? 0 : data.Eqp_GetVal(Type::Core, core)) - cost;
  capacity -= costOf(data, main) + costOf(data, sub);
  return static_cast<float>(capacity * inteli * 10) /
         data.Const_Get_Value(ConstantIndex::CONST_INTELI_DIVIDE);
}

}  // namespace

int SaveDataManager::Vnk_Sts_GetVal(int id, int e, int rider, const sVnkPreview& set) {
  int val = Vnk_Sts_GetBaseVal(id, e, rider, set);
  // Without a rider the weapons do not count either, and the base value is returned as it is.
  if (id == -1 || (rider == -1 && Vnk_GetServer(id) == -1)) return val;
  if (e == Sts::ATK) val += attackOf(Data(), set.main.value_or(Vnk_GetMainWpn(id)));
  if (e == Sts::Atk_Sub) val += attackOf(Data(), set.sub.value_or(Vnk_GetSubWpn(id)));
  return val;
}

int SaveDataManager::Vnk_Sts_GetBaseVal(int id, int e, int rider, const sVnkPreview& set) {
  if (id == -1) return 0;
  if (rider == -1) rider = Vnk_GetServer(id);

  LoadDataManager& data = Data();
  int base = data.Vnk_GetSts(id, e, false);
  // Remodelling adds a percentage for each level, and the bonus comes on top unscaled: 200 with 5
  // percent, level 3 and a bonus of 10 gives 200 + 30 + 10 = 240. Fractions are dropped only at
  // the end.
  auto rated = [&](float val, int type, std::optional<int> planned, int bonus) {
    int level = planned.value_or(Vnk_GetRemodelLevel(id, type));
    return TruncToInt(val + val * data.Vnk_GetRemodelAdd(id, type) / 100 * level + bonus);
  };
  switch (e) {
    case Sts::CR:
      return base + Vnk_GetRiderEff(rider, eItemEff::CR);
    case Sts::CR_AT:
      return base + Vnk_GetRiderEff(rider, eItemEff::CR_AT);
    case Sts::Resist:
    case Sts::Dodge:
    case Sts::Cost:
      return base;
    case Sts::Magagine:
      // Each magazine level adds a fixed amount, not a percentage: level 3 with 2 per level gives
      // 6 more.
      return base + set.mag.value_or(Vnk_GetRemodelLevel(id, Remodel::MAG)) *
                        data.Vnk_GetRemodelAdd(id, Remodel::MAG);
    case Sts::BP:
    case Sts::ATK:
    case Sts::Atk_Sub:
    case Sts::DEF:
    case Sts::SPD:
      break;
    default:
      return 0;
  }
  // The values that left the switch depend on the rider's Inteli, so they are 0 when nobody has
  // ridden the machine. Those returned above do not need a rider's Inteli.
  if (rider == -1) return 0;

  int inteli = Chr_Sts_GetVal(rider, eChr_Sts::Inteli, true);
  int bonus = data.Vnk_Get_StsSub(id, e);
  int cpu = set.cpu.value_or(Vnk_GetCPU(id));
  if (e == Sts::ATK || e == Sts::Atk_Sub) {
    float val = data.CPU_GetInfluenceVal(cpu, Influence::ATK) * inteli / 100.0f;
    // Both attacks start from the ATK table value, whichever was asked for. Here the bonus is also
    // part of the value that the remodel percentage scales, unlike for defence and speed.
    return rated(val + data.Vnk_GetSts(id, Sts::ATK, false) + bonus, Remodel::ATK, set.atk, bonus);
  }
  if (e == Sts::DEF) {
    float val = data.CPU_GetInfluenceVal(cpu, Influence::DEF) * inteli / 100.0f;
    return rated(val + base, Remodel::DEF, set.def, bonus);
  }
  if (e == Sts::SPD) {
    // Inteli counts in whole tens: 20 to 29 all give the factor 3. An influence of 50 at Inteli 25
    // and a base of 30 gives 31, as the half is dropped.
    int val = data.CPU_GetInfluenceVal(cpu, Influence::SPD) * (inteli / 10 + 1) / 100 + base;
    return rated(static_cast<float>(val), Remodel::SPD, set.spd, bonus);
  }

  // Remodelling wears the machine: its BP shrinks with the endurance left.
  float limit = static_cast<float>(Vnk_GetRemodelMaxEndurance(id));
  int bp = 0;
  // Without a maximum endurance there is nothing to divide by, and the machine itself contributes
  // no BP.
  if (limit > 0) {
    float full =
        bpOf(data, set.core.value_or(Vnk_GetCore(id)), data.Vnk_GetSts(id, Sts::Cost, false),
             set.main.value_or(Vnk_GetMainWpn(id)), set.sub.value_or(Vnk_GetSubWpn(id)), inteli);
    // This is the percentage of endurance left: 100 of 200 gives 50, so a full value of 400
    // shrinks to 200.
    float left = 100 / (limit / Vnk_GetRemodelEndurance(id, set));
    bp = TruncToInt(full - full * (100 - left) / 100);
  }
  int64_t rate = Vnk_GetRiderEff(rider, eItemEff::BP_Rate);
  // The rate applies to the machine's own BP and not to the fixed effect: 200 BP with a rate of 10
  // and an effect of 30 gives 30 + 200 + 20 = 250. The 64-bit sum is then limited, which also
  // lifts a negative result to 0.
  int64_t val = Vnk_GetRiderEff(rider, eItemEff::BP) + bp + bp * rate / 100;
  return static_cast<int>(std::clamp<int64_t>(val, 0, INT32_MAX));
}

// Riders bring the effects of their armour and ring along.
int SaveDataManager::Vnk_GetRiderEff(int rider, int eff) {
  return Chr_Eqp_GetEffVal(eff, 0, rider, 1) + Chr_Eqp_GetEffVal(eff, 0, rider, 2);
}

// Gives only the share that weapons or the rider's equipment add to a value. Here -1 stands for
// the weapon now equipped, while in an sVnkPreview it means an empty slot.
int SaveDataManager::Vnk_GetUpValue(int id, int rider, int e, int main, int sub, int, int) {
  if (id == -1) return 0;
  if (main == -1) main = Vnk_GetMainWpn(id);
  if (sub == -1) sub = Vnk_GetSubWpn(id);
  switch (e) {
    case Sts::ATK:
      return attackOf(Data(), main);
    case Sts::Atk_Sub:
      return attackOf(Data(), sub);
    case Sts::CR:
      return Vnk_GetRiderEff(rider, eItemEff::CR);
    case Sts::CR_AT:
      return Vnk_GetRiderEff(rider, eItemEff::CR_AT);
    case Sts::Cost:
      return costOf(Data(), main) + costOf(Data(), sub);
  }
  return 0;
}

// --- remodelling

int SaveDataManager::Vnk_GetRemodelEndurance(int id, const sVnkPreview& set) const {
  // The order must match Remodel, because the type is used as the index. Each level costs its
  // type's stress: levels 2, 1, 0 and 3 at a stress of 5 take 30 off the maximum.
  const std::optional<int> planned[] = {set.atk, set.def, set.spd, set.mag};
  int left = Vnk_GetRemodelMaxEndurance(id);
  for (int type = Remodel::ATK; type <= Remodel::MAG; ++type) {
    int level = planned[type].value_or(Vnk_GetRemodelLevel(id, type));
    left -= level * Data().Vnk_GetRemodelStress(id, type);
  }
  return left;
}

void SaveDataManager::Vnk_AddRemodelMaxEndurance(int id, int add) {
  int32_t& limit = m_vnk_i(id, VNK_I_ENDURANCE_LIMIT_OVER);
  // The limit can grow up to Remodel_max from the table; a larger addition is cut off there.
  limit = std::min(limit + add, Data().Vnk_GetSts(id, Sts::Remodel_max, false));
}

bool SaveDataManager::Vnk_IsRemodelMaxEnduranceLimitMax(int id) const {
  return Vnk_GetRemodelMaxEndurance(id) >= Data().Vnk_GetSts(id, Sts::Remodel_max, false);
}

int SaveDataManager::Vnk_GetRemodelLevel(int id, int type) const {
  // The type is added to the first column, so one outside ATK to MAG would read an unrelated
  // column. It counts as level 0 instead.
  bool exists = type >= Remodel::ATK && type <= Remodel::MAG;
  return exists ? m_vnk_sh(id, VNK_SH_REMODEL_ATK + type) : 0;
}

int SaveDataManager::Vnk_SaveRemodelLevel(int id, int type, int level) {
  // An unknown type is ignored, and the return value is 0 either way.
  if (type >= Remodel::ATK && type <= Remodel::MAG) m_vnk_sh(id, VNK_SH_REMODEL_ATK + type) = level;
  return 0;
}

// --- the price of a refill

namespace {
int refillGold(int left, int max, int full_price) {
  if (max <= 0) return 0;
  // The price follows the missing share: 50 left of 200 at a full price of 80 costs 60. If more is
  // left than the maximum, the negative price becomes 0.
  return std::max(TruncToInt((1 - static_cast<float>(left) / max) * full_price), 0);
}
}  // namespace

int SaveDataManager::Vnk_GetRecovery_Gold(int id, int rider) {
  int levels = 0;
  for (int type = Remodel::ATK; type <= Remodel::MAG; ++type)
    levels += Vnk_GetRemodelLevel(id, type);
  // Six remodel levels and a cost of 100 make a full price of 5 * 6 + 50 = 80.
  return refillGold(Vnk_GetLeftBP(id), Vnk_Sts_GetVal(id, Sts::BP, rider),
                    5 * levels + Data().Vnk_GetCost(id) / 2);
}

int SaveDataManager::Rock_GetRecovery_Gold() {
  // The robot's BP left is kept as his HP, so that is what gets compared with his BP maximum.
  return refillGold(Chr_GetLeftHP(ConstantName::CHR_ROCK_ID), Rock_Sts_GetVal(Sts::BP),
                    Rock_Sts_GetVal(Sts::Cost) / 2);
}

// --- the robot

int SaveDataManager::Rock_GetSts_Level(int type) const {
  bool exists = type >= Remodel::ATK && type <= Remodel::MAG;
  return exists ? m_chr_sh(ConstantName::CHR_ROCK_ID, CHR_SH_ROCK_ATK + type) : 0;
}

void SaveDataManager::Rock_SetSts_Level(int val, int type) {
  if (type >= Remodel::ATK && type <= Remodel::MAG)
    m_chr_sh(ConstantName::CHR_ROCK_ID, CHR_SH_ROCK_ATK + type) = val;
}

// Attack, defence or speed before it becomes an integer: points and CPU count for what he can make
// of them.
float SaveDataManager::Rock_CalcSts(int type, int cpu, int points, int lv) {
  LoadDataManager& data = Data();
  // The type is an offset into the constants, the CPU influences and the table values alike, so
  // attack, defence and speed must follow each other in the same order in each of them. With a
  // constant of 2, 10 points and an influence of 30, val is 50; at Inteli 40 that adds 20 to the
  // base.
  float val = data.Const_Get_Value(ConstantIndex::CONST_ROCK_CPU_ATK + type) * points +
              data.CPU_GetInfluenceVal(cpu, type);
  int inteli = Chr_Sts_GetVal(ConstantName::CHR_ROCK_ID, eChr_Sts::Inteli, true, {.lv = lv});
  int base = data.Vnk_GetSts(ConstantName::VNK_ROCK_ID, Sts::ATK + type, false);
  // Inteli keeps its fraction here, unlike in the speed of the other Varnek: 25 gives the factor
  // 3.5, not 3.
  if (type == Remodel::SPD) return (inteli / 10.0f + 1) * val / 100 + base;
  return val * inteli / 100 + base;
}

int SaveDataManager::Rock_Sts_GetVal(int e, const sVnkPreview& set) {
  const int id = ConstantName::CHR_ROCK_ID, row = ConstantName::VNK_ROCK_ID;
  LoadDataManager& data = Data();
  const int main = set.main.value_or(Chr_Eqp_GetID(id, 0));
  const int sub = set.sub.value_or(Chr_Eqp_GetID(id, 1));
  const int cpu = set.cpu.value_or(Chr_Eqp_GetID(id, 3));
  // In a preview -1 stands for the present level.
  const int lv = set.lv == -1 ? Chr_GetLv(id) : set.lv;
  auto calc = [&](int type, std::optional<int> points) {
    return TruncToInt(Rock_CalcSts(type, cpu, points.value_or(Rock_GetSts_Level(type)), lv));
  };

  switch (e) {
    case Sts::BP: {
      int inteli = Chr_Sts_GetVal(id, eChr_Sts::Inteli, true);
      int core = set.core.value_or(Chr_Eqp_GetID(id, 2));
      int bp = TruncToInt(bpOf(data, core, Rock_Sts_GetVal(Sts::Cost), main, sub, inteli));
      // With bp_limit set the result is at least 1, otherwise at least 0, even when the costs
      // exceed the core's capacity.
      return std::max(bp, set.bp_limit ? 1 : 0);
    }
    case Sts::ATK:
    case Sts::Atk_Sub:
      return calc(Remodel::ATK, set.atk) + attackOf(data, e == Sts::ATK ? main : sub);
    case Sts::DEF:
      return calc(Remodel::DEF, set.def);
    case Sts::SPD:
      return calc(Remodel::SPD, set.spd);
    case Sts::CR:
    case Sts::CR_AT:
    case Sts::Resist:
    case Sts::Dodge:
      return data.Vnk_GetSts(row, e, false);
    case Sts::Magagine: {
      int interval = data.Const_Get_Value_Int(ConstantIndex::CONST_ROCK_MAG_ADD_INTERVAL);
      // The magazine grows in steps: at level 25 with an interval of 10 the addition counts twice.
      // An interval of 0 means no growth and avoids a division by zero.
      int add = interval == 0 ? 0 : lv / interval;
      int val = data.Vnk_GetSts(row, e, false) +
                data.Const_Get_Value_Int(ConstantIndex::CONST_ROCK_MAG_ADD) * add;
      // The inner max keeps the upper bound from falling below 0, which std::clamp does not allow.
      return std::clamp(val, 0, std::max(data.Vnk_GetMagazineLimit(row), 0));
    }
    case Sts::Cost:
      return data.Vnk_GetSts(row, e, false) +
             lv * data.Const_Get_Value_Int(ConstantIndex::CONST_ROCK_COST_ADD);
  }
  return 0;
}

int SaveDataManager::Rock_Sts_GetBaseVal(int e, const sVnkPreview& set) {
  const std::optional<int> points[] = {set.atk, set.def, set.spd};
  // Maps both attacks to one type and uses the distance from ATK for the others. What falls
  // outside ATK to SPD has no separate base value and goes to Rock_Sts_GetVal.
  int type = e == Sts::Atk_Sub ? Remodel::ATK : e - Sts::ATK;
  if (type < Remodel::ATK || type > Remodel::SPD) {
    sVnkPreview own = set;
    // Magazine and cost are given for the present level, whatever level the preview plans.
    if (e == Sts::Magagine || e == Sts::Cost) own.lv = -1;
    return Rock_Sts_GetVal(e, own);
  }
  int bonus = Data().Vnk_Get_StsSub(ConstantName::VNK_ROCK_ID, Sts::ATK + type);
  float val = Rock_CalcSts(type, set.cpu.value_or(Chr_Eqp_GetID(ConstantName::CHR_ROCK_ID, 3)),
                           points[type].value_or(Rock_GetSts_Level(type)),
                           set.lv == -1 ? Chr_GetLv(ConstantName::CHR_ROCK_ID) : set.lv);
  // The bonus is applied before the fraction is dropped: 35.6 with a bonus of 5 gives 30 for
  // attack and 40 for defence or speed.
  return TruncToInt(type == Remodel::ATK ? val - bonus : val + bonus);
}

int SaveDataManager::Rock_GetUpValue(int e, const sVnkPreview& set) const {
  const int main = set.main.value_or(Chr_Eqp_GetID(ConstantName::CHR_ROCK_ID, 0));
  const int sub = set.sub.value_or(Chr_Eqp_GetID(ConstantName::CHR_ROCK_ID, 1));
  // Only the weapons add anything here, so values other than attack and cost give 0.
  if (e == Sts::ATK) return attackOf(Data(), main);
  if (e == Sts::Atk_Sub) return attackOf(Data(), sub);
  return e == Sts::Cost ? costOf(Data(), main) + costOf(Data(), sub) : 0;
}
