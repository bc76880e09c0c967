/*
 * Fills an ally for battle from the saved progress and the master data: stats first, then skills,
 * passives and status effects. A character fights either with human stats, optionally riding a
 * machine, or as a rock whose own stats come from the machine tables. The stat step must run
 * before the others, because it fills the weapons, machine id and idea slots from which the skill
 * and passive lists are built. Sts_GetSklVal later answers stat queries from those fields and
 * chooses between the body and the ridden machine.
 */
#include <algorithm>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "data/locale_text_names.h"

// An ally as the player's progress has it.

using namespace BattleTools;
using Util_Game::eItemEff;
using eChr_Sts = PlayerState::eChr_Sts;
using eVnk_Sts = PlayerState::eVnk_Sts;

Chr_Aly::Chr_Aly(bool user_aly, int user_p, int chr_id) : Chr_Root(user_aly, user_p, chr_id) {
  m_self_name = Data().Chr_GetName(chr_id);
  Sts_Initialize();
  Skl_Initialize();
  Psv_Initialize();
  Buf_Initialize();
}

void Chr_Aly::Sts_Initialize() {
  SaveDataManager& save = Save();
  m_level = save.Chr_GetLv(m_self_id);
  m_elem = Data().Chr_GetElem(m_self_id);
  if (IsRock()) {
    Sts_Initialize_Rock(save);
  } else {
    Sts_Initialize_Human(save);
  }
  // HP carries over from the save, so an ally may enter battle already hurt; both fields start
  // equal so that no change is pending.
  m_hp = m_hp_prev = save.Chr_GetLeftHP(m_self_id);
  m_hp_break = 0;
  // Runs for rocks too. Without a machine id it returns early and leaves the weapons and idea
  // slots set by Sts_Initialize_Rock untouched.
  Sts_Initialize_Varnek(save);
  Sts_Acter_Init();
  Sts_Acter_Spd_Set(Sts_Spd_GetDef());
}

void Chr_Aly::Sts_Initialize_Human(SaveDataManager& save) {
  auto sts = [&](int e) { return save.Chr_Sts_GetVal(m_self_id, e, true); };
  m_hp_max = sts(eChr_Sts::HP);
  m_at_def = sts(eChr_Sts::AT);
  m_df_def = sts(eChr_Sts::DF);
  m_intel_def = sts(eChr_Sts::Inteli);
  m_spd_def = sts(eChr_Sts::Spd);
  m_split_def = sts(eChr_Sts::Split);
  m_dodge_def = sts(eChr_Sts::Dodge);
  m_cr_def = sts(eChr_Sts::CR);
  m_cr_at_def = sts(eChr_Sts::CR_AT);
  Sts_SetItemVal(save);
  m_wpn = Wpn(save.Chr_Eqp_GetID(m_self_id, 0), EquipmentRow::Wpn, Data());
}

// His own stats are those of his machine.
void Chr_Aly::Sts_Initialize_Rock(SaveDataManager& save) {
  const LoadDataManager& data = Data();
  m_g_main_wpn = Wpn(save.Chr_Eqp_GetID(m_self_id, 0), EquipmentRow::Wpn_G, data);
  m_g_sub_wpn = Wpn(save.Chr_Eqp_GetID(m_self_id, 1), EquipmentRow::Wpn_G, data);
  m_hp_max = save.Rock_Sts_GetVal(eVnk_Sts::BP);
  // The saved attack includes the main weapon, so its share is taken out to leave the bare value:
  // 300 with a weapon of 120 gives 180. The weapon must therefore be loaded before this line.
  m_at_def = save.Rock_Sts_GetVal(eVnk_Sts::ATK) - m_g_main_wpn.GetAttack();
  m_df_def = save.Rock_Sts_GetVal(eVnk_Sts::DEF);
  m_spd_def = save.Rock_Sts_GetVal(eVnk_Sts::SPD);
  m_split_def = save.Rock_Sts_GetVal(eVnk_Sts::Resist);
  m_dodge_def = save.Rock_Sts_GetVal(eVnk_Sts::Dodge);
  m_cr_def = save.Rock_Sts_GetVal(eVnk_Sts::CR);
  m_cr_at_def = save.Rock_Sts_GetVal(eVnk_Sts::CR_AT);
  // Inteli has no counterpart among the machine stats read here, so it comes from the character.
  m_intel_def = save.Chr_Sts_GetVal(m_self_id, eChr_Sts::Inteli, true);
  m_g_magazine_max = save.Rock_Sts_GetVal(eVnk_Sts::Magagine);
  m_g_idea_slot.clear();
  constexpr int FIRST_IDEA = 4;
  // Ideas sit in the character's equipment from index 4 on, after the weapons at 0 and 1. The
  // saved cool time goes in one lower, so a saved 3 starts as 2.
  for (int slot = 0; slot < ConstantName::VNK_IDEA_SLOT; ++slot)
    m_g_idea_slot.emplace_back(data, save.Chr_Eqp_GetID(m_self_id, FIRST_IDEA + slot),
                               save.Chr_GetIdea_CoolTime(m_self_id, slot) - 1);
}

void Chr_Aly::Sts_Initialize_Varnek(SaveDataManager& save) {
  const LoadDataManager& data = Data();
  m_g_id = save.Chr_GetVarnekID(m_self_id);
  m_g_is_break = m_g_is_over_break = false;
  // Having a machine means starting the battle in it.
  m_g_is_ride = m_g_id != -1;
  if (m_g_id == -1) {
    m_g_name = LocaleTextNames::GetLocaleText(LocaleTextNames::UTIL_EMPTY_ID);
    return;
  }
  m_g_name = data.Vnk_GetName(m_g_id);
  m_g_main_wpn = Wpn(save.Vnk_GetMainWpn(m_g_id), EquipmentRow::Wpn_G, data);
  m_g_sub_wpn = Wpn(save.Vnk_GetSubWpn(m_g_id), EquipmentRow::Wpn_G, data);
  auto sts = [&](int e) { return save.Vnk_Sts_GetVal(m_g_id, e); };
  m_g_bp_max = sts(eVnk_Sts::BP);
  // Left BP is capped by the current maximum, which may have fallen since it was saved: 500 left
  // with a maximum of 450 gives 450.
  m_g_bp_def = m_g_bp_prev = std::min(save.Vnk_GetLeftBP(m_g_id), m_g_bp_max);
  m_g_atk_def = sts(eVnk_Sts::ATK) - m_g_main_wpn.GetAttack();
  m_g_def_def = sts(eVnk_Sts::DEF);
  m_g_spd_def = sts(eVnk_Sts::SPD);
  m_g_cr_def = sts(eVnk_Sts::CR);
  m_g_cr_dmg_def = sts(eVnk_Sts::CR_AT);
  m_g_split_def = sts(eVnk_Sts::Resist);
  m_g_dodge_def = sts(eVnk_Sts::Dodge);
  m_g_magazine_max = sts(eVnk_Sts::Magagine);
  for (int slot = 0; slot < ConstantName::VNK_IDEA_SLOT; ++slot)
    m_g_idea_slot.emplace_back(data, save.Vnk_GetIdea_Equip(m_g_id, slot),
                               save.Vnk_GetIdea_CT(m_g_id, slot) - 1);
}

// Collects item effects for the human branch. The values from the save's general query go in
// first, then ItemEff_AddEqp adds this character's equipment. A key of -1 stands for an effect
// without a subtype.
void Chr_Aly::Sts_SetItemVal(SaveDataManager& save) {
  for (int e : {eItemEff::Heal_Plus, eItemEff::Dispel, eItemEff::Blood, eItemEff::Auto_Heal,
                eItemEff::Boss_Dmg})
    Status_AddItemVal(e, -1, save.ItemEff_GetValue(e, -1));
  for (int buf = 0; buf < Util_Game::eBuf::None; ++buf)
    Status_AddItemVal(eItemEff::Buf_Rst, buf, save.ItemEff_GetValue(eItemEff::Buf_Rst, buf));
  // Magnetic is itself an element and is included, whereas eBuf::None above is an end mark and is
  // not.
  for (int elem = 0; elem <= Util_Game::eElem::Magnetic; ++elem)
    Status_AddItemVal(eItemEff::Elem_Rst, elem, save.ItemEff_GetValue(eItemEff::Elem_Rst, elem));
  save.ItemEff_AddEqp(*this, m_self_id);
}

void Chr_Aly::Skl_Initialize() {
  m_skl_id_normal = Data().Chr_GetAtkDefID(m_self_id, true);
  m_skls.clear();
  m_skl_slot.clear();
  m_skl_temp_len = 1;
  if (!HasMachineSkills()) return;
  m_skls.resize(m_g_idea_slot.size() * Idea::SKL_LEN);
  m_skl_slot.assign(m_skls.size(), -1);
  // Each mounted weapon adds one entry, and so does not being a rock: with both weapons a rider
  // gets Skl_GetLength() + 3, a rock + 2.
  m_skl_temp_len =
      Skl_GetLength() + (m_g_main_wpn.GetID() != -1) + (m_g_sub_wpn.GetID() != -1) + !IsRock();
  // Skills are packed to the front without gaps, and m_skl_slot remembers the idea each came from.
  // If idea 0 has none and idea 1 begins with skill 7, entry 0 holds skill 7 and slot 1. Unused
  // entries keep -1.
  int p = 0;
  for (int slot = 0; slot < Get_IdeaLength(); ++slot)
    for (int i = 0; i < Idea::SKL_LEN; ++i) {
      int id = m_g_idea_slot[slot].Get_Skl_ID(i);
      if (id < 0) continue;
      m_skls[p].m_id = id;
      m_skl_slot[p++] = slot;
    }
}

void Chr_Aly::Psv_Initialize() {
  // The base call empties the passive slots, so it has to come before they are filled.
  Chr_Root::Psv_Initialize();
  m_psv_slot.fill(-1);
  if (!HasMachineSkills()) return;
  int p = 0;
  auto add = [&](int id, int idea_slot) {
    if (id == -1) return;
    m_psvs[p].m_id = id;
    m_psv_slot[p++] = idea_slot;
  };
  // The machine's own passive comes before those of the ideas and is marked -1, so a -1 in
  // m_psv_slot does not by itself mean an empty entry.
  if (!IsRock()) add(Save().Vnk_GetPassive(m_g_id), -1);
  for (int slot = 0; slot < Get_IdeaLength(); ++slot) add(m_g_idea_slot[slot].Get_Psv_ID(), slot);
}

int Chr_Aly::Sts_GetSklVal(const BattleScene& btl, int type, bool user_aly, bool down_disable,
                           bool up_disable) const {
  if (!IsRideVarnek()) {
    // The robot's HP are his BP.
    if (type == eStsUP::BP_MAX) return IsRock() ? Sts_HP_GetMax() : m_g_bp_max;
    if (type == eStsUP::BP) return IsRock() ? m_hp : m_g_bp_def;
    if (type == eStsUP::BP_Rate)
      return TruncToInt((IsRock() ? Sts_HP_GetRate() : Sts_BP_GetRate()) * 100.0f);
    return Chr_Root::Sts_GetSklVal(btl, type, user_aly, down_disable, up_disable);
  }
  // While riding, questions about HP are answered with the machine's BP, so effects that scale
  // with HP follow the machine.
  switch (type) {
    case eStsUP::HP_Max:
    case eStsUP::BP_MAX:
      return m_g_bp_max;
    case eStsUP::HP:
    case eStsUP::BP:
      return m_g_bp_def;
    case eStsUP::HP_Rate:
    case eStsUP::BP_Rate:
      return Sts_BP_GetDownRate();
    case eStsUP::HP_Down:
      return Sts_BP_GetDown();
    case eStsUP::Btl:
      return 0;
    case eStsUP::PT_Death:
      return btl.GetAlyDeadCnt();
    default:
      return Chr_Root::Sts_GetSklVal(btl, type, user_aly, down_disable, up_disable);
  }
}
