/*
 * Lets characters join and leave, changes what they wear and works out their stats. Everything
 * rests on the character's row in m_chr_sh, where an equipment slot holds an item row or -1 for
 * empty, and slot 3 means something else for a rock than for a human. Stats are computed afresh
 * from level, materials and equipment on each request, and the HP limit comes from them. Level and
 * slots therefore have to be written before HP is set or clamped.
 */
#include <algorithm>

#include "data/battle_rules.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "progress/save_data_manager.h"

// Joining and leaving, equipment and stats of the characters.

using Util_Game::eItemEff;
using Util_Game::eItemEff_Ex;

// Does nothing for an id out of range or a character who has already joined, so starting items
// aren't handed out twice.
void SaveDataManager::Chr_SetEntry(int id, bool rogue_like) {
  if (id < 0 || id >= CHR_LEN || m_chr_sh(id, CHR_SH_ENTRY) != 0) return;
  LoadDataManager& data = Data();
  int16_t* slots = &m_chr_sh(id, CHR_SH_EQUIP_SLOT_1);
  auto equip = [&](int slot, int type, int item) {
    // The slot takes the row that Item_Add returns; -1 in the data means there is no such item,
    // and the slot stays as it is.
    if (item != -1) slots[slot] = Item_Add(type, item, 1);
  };

  if (rogue_like) {
    // Ids 0 and 1 begin at level 1, and whoever joins later takes the present level of id 0.
    m_chr_sh(id, CHR_SH_LV) = id <= 1 ? 1 : Chr_GetLv(0);
    if (id <= 1) {
      equip(0, eItem_Type::Wpn, id == 0 ? 74 : 75);
      equip(1, eItem_Type::Armr, id == 0 ? 120 : 121);
    }
  } else {
    // Somebody who comes back with a kept level doesn't fall behind: kept 12 and initial 8 give
    // 12, kept 0 gives 8.
    m_chr_sh(id, CHR_SH_LV) = std::max(Chr_GetLv(id), data.Chr_GetInitLv(id));
    if (data.Chr_IsRock(id)) {
      const int row = ConstantName::VNK_ROCK_ID;
      int parts[] = {data.Vnk_GetInitMainWpn(row), data.Vnk_GetInitSubWpn(row),
                     data.Vnk_GetInitCore(row), data.Vnk_GetInitCPU(row)};
      // Only empty slots are filled, so equipment kept through a release with is_transfor survives
      // the return.
      for (int slot = 0; slot < 4; ++slot)
        if (slots[slot] == -1) equip(slot, Chr_Eqp_ConvSaveToData(slot, true), parts[slot]);
      for (int idea = 0; idea < VNK_SH_IDEA_LEN; ++idea) {
        if (slots[4 + idea] == -1) {
          m_chr_sh(id, CHR_SH_IDEA_RELEASE_1 + idea) = data.Vnk_GetReleaseIdea(row, idea);
          equip(4 + idea, eItem_Type::Idea, data.Vnk_GetInitIdea(row, idea));
        }
        m_chr_sh(id, CHR_SH_IDEA_CT_1 + idea) = 0;
      }
    } else {
      if (slots[0] == -1) equip(0, eItem_Type::Wpn, data.Chr_GetInitEquipSlot(id, 0));
      if (slots[1] == -1) equip(1, eItem_Type::Armr, data.Chr_GetInitEquipSlot(id, 1));
      equip(2, eItem_Type::Ring, data.Chr_GetInitEquipSlot(id, 2));
      slots[CHR_SLOT_VARNEK] = -1;
    }
    // Has to follow the level and the equipment, since both feed the maximum.
    m_chr_i(id, CHR_I_HP) = Chr_GetMaxHP(id);
  }

  m_chr_sh(id, CHR_SH_ENTRY) = 1;
  m_chr_sh(id, CHR_SH_ACTIVE) = 1;
  m_chr_sh(id, CHR_SH_PARTY_LOCK) = 0;
}

// With is_transfor the level, experience and idea data stay for a later return, and so does the
// equipment unless remove_eqp is set. HP drops to 0 in either case. With init the party is left
// alone.
void SaveDataManager::Chr_Release(int p, bool init, bool remove_eqp, bool is_transfor) {
  if (remove_eqp) {
    bool is_rock = Data().Chr_IsRock(p);
    // Others may wear the same item: only the copy worn here goes.
    for (int slot = 0; slot < CHR_EQUIP_LEN; ++slot) {
      int16_t& worn = m_chr_sh(p, CHR_SH_EQUIP_SLOT_1 + slot);
      if (worn == -1) continue;
      // For a human this slot holds a Varnek's id, not an inventory row, so it is stored away
      // instead of being released as an item.
      if (slot == CHR_SLOT_VARNEK && !is_rock) {
        Vnk_Store(worn);
      } else {
        Item_Release(Chr_Eqp_ConvSaveToData(slot, is_rock), worn, 1);
      }
      worn = -1;
    }
  }
  for (int column : {CHR_SH_ENTRY, CHR_SH_ACTIVE, CHR_SH_PARTY_LOCK}) m_chr_sh(p, column) = 0;
  if (!is_transfor) {
    m_chr_sh(p, CHR_SH_LV) = 0;
    m_chr_i(p, CHR_I_EXP) = 0;
    for (int slot = 0; slot < CHR_EQUIP_LEN; ++slot) m_chr_sh(p, CHR_SH_EQUIP_SLOT_1 + slot) = -1;
    // These columns lie side by side, 11 to 20: cool times, idea releases and the four rock
    // values. A column inserted between them would be cleared too.
    for (int column = CHR_SH_IDEA_CT_1; column <= CHR_SH_ROCK_MAG; ++column)
      m_chr_sh(p, column) = 0;
  }
  m_chr_i(p, CHR_I_HP) = 0;
  if (!init) Party_Release(Party_GetChrPosFromID(p), true);
}

void SaveDataManager::Chr_SetEnable(int id, bool enable) {
  m_chr_sh(id, CHR_SH_ACTIVE) = enable;
  // Enabling changes the flag alone; it doesn't bring the character back into the party.
  if (enable) return;
  m_chr_sh(id, CHR_SH_PARTY_LOCK) = 0;
  Party_SpecChrIfRelease(id);
}

void SaveDataManager::Chr_AllPartyLockOFF() {
  for (int id = 0; id < CHR_LEN; ++id) m_chr_sh(id, CHR_SH_PARTY_LOCK) = 0;
}

void SaveDataManager::ChrSkl_Initialize() {
  m_chr_skl_i.clear();
  m_chr_skl_learn.clear();
}

// --- equipment

int SaveDataManager::Chr_Eqp_GetID(int p, int type, bool) const {
  // A slot or character out of range reads as -1, just like an empty slot.
  bool exists = p >= 0 && p < CHR_LEN && type >= 0 && type < CHR_EQUIP_LEN;
  return exists ? m_chr_sh(p, CHR_SH_EQUIP_SLOT_1 + type) : -1;
}

// Turns an equipment slot into the item kind to look up. A rock's slots 0 and 1 both give Wpn_G, 2
// Core, 3 CPU and 4 to 6 Idea. A human's slot 3 falls through to 0, the kind of weapons, so
// callers must deal with the Varnek before they ask.
int SaveDataManager::Chr_Eqp_ConvSaveToData(int slot, bool is_rock) {
  if (!is_rock) return slot == eItem_Type::Armr || slot == eItem_Type::Ring ? slot : 0;
  constexpr int types[] = {eItem_Type::Wpn_G, eItem_Type::Wpn_G, eItem_Type::Core, eItem_Type::CPU,
                           eItem_Type::Idea,  eItem_Type::Idea,  eItem_Type::Idea};
  return slot >= 0 && slot < CHR_EQUIP_LEN ? types[slot] : 0;
}

void SaveDataManager::Chr_SetEqp(int p, int type, int eqp_p) {
  if (type < 0 || type >= CHR_EQUIP_LEN) return;
  // EQP_EMPTY is turned into -1 here, which keeps 9999 out of the saved table.
  m_chr_sh(p, CHR_SH_EQUIP_SLOT_1 + type) = eqp_p == EQP_EMPTY ? -1 : eqp_p;
  if (Data().Chr_IsRock(p)) {
    // Slots 4 to 6 are ideas 0 to 2. A new idea starts with its full cool time, an empty slot with
    // 0.
    if (type >= 4 && eqp_p != EQP_EMPTY)
      Chr_SetIdea_CoolTime(p, type - 4, eqp_p == -1 ? 0 : Data().Idea_GetCoolTime(eqp_p));
  } else if (int vnk = Chr_GetVarnekID(p); vnk >= 0) {
    // The rider's equipment counts towards the Varnek's BP limit, so the BP left is fitted to it
    // again.
    int max = Vnk_Sts_GetVal(vnk, eVnk_Sts::BP, p);
    m_vnk_i(vnk, VNK_I_BP) = std::clamp(Vnk_GetLeftBP(vnk), 0, max);
  }
  // Runs after the slot is written: if 500 HP are left and the new maximum is 430, 430 remain. A
  // higher maximum adds nothing.
  m_chr_i(p, CHR_I_HP) = std::clamp(Chr_GetLeftHP(p), 0, Chr_GetMaxHP(p));
}

int SaveDataManager::Chr_GetVarnekID(int id) const {
  // A rock's slot 3 holds a CPU, which must not be taken for a Varnek's id.
  return id == -1 || Data().Chr_IsRock(id) ? -1 : Chr_Eqp_GetID(id, CHR_SLOT_VARNEK);
}

void SaveDataManager::Chr_RideOff(int id) {
  if (!Data().Chr_IsRock(id)) m_chr_sh(id, CHR_SH_EQUIP_SLOT_1 + CHR_SLOT_VARNEK) = -1;
}

int SaveDataManager::Chr_GetIdea_CoolTime(int id, int slot) const {
  return Data().Chr_IsRock(id) ? m_chr_sh(id, CHR_SH_IDEA_CT_1 + slot) : -1;
}

void SaveDataManager::Chr_SetIdea_CoolTime(int id, int slot, int val) {
  if (Data().Chr_IsRock(id) && slot >= 0 && slot < VNK_SH_IDEA_LEN)
    m_chr_sh(id, CHR_SH_IDEA_CT_1 + slot) = val;
}

int SaveDataManager::Chr_Eqp_GetVal(int chr_id, int type, int calc_p, bool is_data_only,
                                    int data_p) {
  // Picks the row to value: data_p for a data preview, the worn item when calc_p is -1, otherwise
  // calc_p itself. EQP_EMPTY counts as nothing worn and gives 0 whichever was picked.
  int p = is_data_only ? data_p : calc_p == -1 ? Chr_Eqp_GetID(chr_id, type) : calc_p;
  if (calc_p == EQP_EMPTY || p == -1) return 0;
  return Data().Eqp_GetVal(Chr_Eqp_ConvSaveToData(type, false), p);
}

int SaveDataManager::Chr_Eqp_GetEffVal(int eff, int eff_type, int chr_id, int type, int calc_p,
                                       bool is_data_only, int data_p) {
  int p = is_data_only ? data_p : calc_p == -1 ? Chr_Eqp_GetID(chr_id, type) : calc_p;
  if (calc_p == EQP_EMPTY || p == -1) return 0;
  LoadDataManager& data = Data();
  int kind = Chr_Eqp_ConvSaveToData(type, false), sum = 0;
  for (int slot = 0; slot < 2; ++slot) {
    if (!eItemEff_Ext::IsEqual(data.Eqp_GetEff(kind, p, slot), data.Eqp_GetEff_Type(kind, p, slot),
                               eff, eff_type))
      continue;
    // This effect is a switch rather than an amount, so one match settles it and nothing is
    // summed.
    if (eff == eItemEff::Encount_One_Step) return 1;
    sum += data.Eqp_GetEff_Val(kind, p, slot);
  }
  return sum;
}

int SaveDataManager::Chr_Eqp_GetEffVal(int chr_id, int eff, int eff_type, bool is_varnek,
                                       const sChrPreview& set, int data_slot) {
  // The previewed data row replaces only the slot that equals data_slot; the other slots keep
  // their worn or given items.
  auto of = [&](int slot, int row) {
    return Chr_Eqp_GetEffVal(eff, eff_type, chr_id, slot, row, set.data_p && data_slot == slot,
                             set.data_p.value_or(-1));
  };
  return of(1, set.armr) + of(2, set.ring) + (is_varnek ? 0 : of(0, set.wpn));
}

// --- stats

namespace {

// What makes up a stat of a human besides its base value.
struct StatRule {
  // Upper limit of the finished stat. Its default of 0 makes a human's stat without a rule come
  // out as 0.
  int cap = 0;
  int grow = -1;                                        // column of the growth table
  int eff = eItemEff::None, eff_rate = eItemEff::None;  // effects of equipment
  int matl = -1;                                        // effect of owned materials
  int slot = -1;                                        // the equipment that previews exchange
};

// The rows stand in the order of eChr_Sts, which indexes them, so a new stat has to be put at its
// own place in both. Values beyond the table, such as Cost, get the empty rule.
const StatRule& ruleOf(int e) {
  static const StatRule rules[] = {
      {99999, 0, eItemEff::HP, eItemEff::HP_Rate, -1, 2},
      {9999, 1, eItemEff::AT, eItemEff::AT_Rate, -1, 0},
      {9999, 2, eItemEff::DF, eItemEff::DF_Rate, -1, 1},
      {9999, 3, eItemEff::Inteli, eItemEff::Inteli_Rate},
      {9999, -1, eItemEff::SPD, eItemEff::SPD_Rate, eItemEff_Ex::VELNA_SPD},
      {100, -1, eItemEff::CR, eItemEff::None, eItemEff_Ex::VELNA_CR},
      {999, -1, eItemEff::CR_AT},
      {100, -1, eItemEff::Split, eItemEff::None, eItemEff_Ex::VELNA_RESIST},
      {100, -1, eItemEff::Dodge},
  };
  static const StatRule none;
  return e >= 0 && e < static_cast<int>(std::size(rules)) ? rules[e] : none;
}

}  // namespace

int SaveDataManager::Matl_GetStsVal(int chr_id, int e) {
  // Intelligence comes from materials alone, and for any character, where the other material
  // bonuses depend on the id being CHR_VELNA_ID.
  if (e == eChr_Sts::Inteli) return Matl_GetItemEff(eItemEff_Ex::INTELI, false);
  int val = ItemEff_GetValue(ruleOf(e).eff, -1);
  if (ruleOf(e).matl != -1)
    val += Matl_GetItemEff(ruleOf(e).matl, chr_id == ConstantName::CHR_VELNA_ID);
  return val;
}

int SaveDataManager::Matl_GetStsRate(int chr_id, int e) {
  if (e == eChr_Sts::Inteli) return 0;
  int rate = ItemEff_GetValue(ruleOf(e).eff_rate, -1);
  if (e == eChr_Sts::HP)
    rate += Matl_GetItemEff(eItemEff_Ex::VELNA_HP_Rate, chr_id == ConstantName::CHR_VELNA_ID);
  return rate;
}

// Adds up base and growth, then the materials' rate and amount, then the equipment. For AT with
// base 200, materials of 10% and 5, a weapon of 30 and effects of 20% and 4: 200, 220, 225, 255,
// 306, 310. The order matters, as the 20% also acts on the weapon and the materials.
int SaveDataManager::Chr_Sts_GetVal(int chr_id, int e, bool calc_eqp, const sChrPreview& set) {
  LoadDataManager& data = Data();
  const StatRule& rule = ruleOf(e);
  bool is_rock = data.Chr_IsRock(chr_id);
  // Intelligence is the one stat a rock has here; its BP comes from Rock_Sts_GetVal.
  if (is_rock && e != eChr_Sts::Inteli) return 0;
  const int lv = set.lv == -1 ? Chr_GetLv(chr_id) : set.lv;

  int base = data.Chr_GetSts(chr_id, e);
  if (rule.grow != -1) base += data.Grow_Calc(chr_id, lv, rule.grow);
  if (e == eChr_Sts::Spd) base += lv;
  float x = static_cast<float>(base);
  if (calc_eqp) {
    if (int rate = Matl_GetStsRate(chr_id, e)) x += x * rate / 100;
    x += Matl_GetStsVal(chr_id, e);
  }
  // A rock leaves before the equipment step, whose slots are read as a human's, and so skips the
  // cap as well.
  if (is_rock) return TruncToInt(x);

  if (calc_eqp) {
    auto effects = [&](int eff) {
      return Chr_Eqp_GetEffVal(chr_id, eff, -1, false, set, rule.slot);
    };
    const int data_p = set.data_p.value_or(-1);
    if (e == eChr_Sts::AT) x += Chr_Eqp_GetVal(chr_id, 0, set.wpn, set.data_p.has_value(), data_p);
    if (e == eChr_Sts::DF) x += Chr_Eqp_GetVal(chr_id, 1, set.armr, set.data_p.has_value(), data_p);
    if (rule.eff_rate != eItemEff::None) x += x * effects(rule.eff_rate) / 100;
    if (rule.eff != eItemEff::None) x += effects(rule.eff);
  }
  return std::clamp(TruncToInt(x), 0, rule.cap);
}

int SaveDataManager::Chr_Sts_GetEqp_Val(int chr_id, int sts, const sChrPreview& set) {
  const StatRule& rule = ruleOf(sts);
  int matl = Matl_GetStsVal(chr_id, sts);
  if (Data().Chr_IsRock(chr_id)) return matl;

  auto effects = [&](int eff) { return Chr_Eqp_GetEffVal(chr_id, eff, -1, false, set); };
  float y = static_cast<float>(matl);
  if (sts == eChr_Sts::AT) y += Chr_Eqp_GetVal(chr_id, 0, set.wpn);
  if (sts == eChr_Sts::DF) y += Chr_Eqp_GetVal(chr_id, 1, set.armr);
  if (rule.eff_rate != eItemEff::None) {
    // The rate is taken from the bare stat: base 200, materials 5, weapon 30 and effects of 20%
    // and 4 give 5 + 30 + 40 + 4 = 79.
    float base = static_cast<float>(Chr_Sts_GetVal(chr_id, sts, false));
    y += base * effects(rule.eff_rate) / 100;
  }
  if (rule.eff != eItemEff::None) y += effects(rule.eff);
  return TruncToInt(y);
}

int SaveDataManager::Chr_GetMaxHP(int id) {
  return Data().Chr_IsRock(id) ? Rock_Sts_GetVal(eVnk_Sts::BP)
                               : Chr_Sts_GetVal(id, eChr_Sts::HP, true);
}

void SaveDataManager::Chr_SetLeftHP(int id, int value) {
  // Limits the value from above only; callers see to it that it isn't negative.
  if (id != -1) m_chr_i(id, CHR_I_HP) = std::min(value, Chr_GetMaxHP(id));
}

void SaveDataManager::Chr_RecalcHP(int id) {
  Chr_SetLeftHP(id, Chr_GetLeftHP(id));
}

int SaveDataManager::Chr_Recovery(int id, int rate, bool data_only) {
  int max = Chr_GetMaxHP(id);
  // Whole-number division drops the fraction: with a maximum of 455 and a rate of 10, 300 HP
  // become 345. With data_only the result is returned but not stored.
  int hp = std::min(Chr_GetLeftHP(id) + max * rate / 100, max);
  if (!data_only) Chr_SetLeftHP(id, hp);
  return hp;
}
