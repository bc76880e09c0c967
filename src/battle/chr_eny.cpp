/*
 * Builds an enemy from the master data and manages its skill cool times. The constructor loads
 * stats, skills and passives by m_self_id, then derives the display name from the whole encounter.
 * EnyChangeID repeats the loading under a new id during battle. Skills and their cool times share
 * one packed index, which Calc_CoolTime and Reset_AllCoolTime also use.
 */
#include "battle/chr_eny.h"

#include <algorithm>

#include "battle/battle_tools.h"
#include "core/language.h"

using namespace BattleTools;

Chr_Eny::Chr_Eny(bool user_aly, int user_p, int chr_id, const Encounter& all_ids, int encnt_p,
                 int grp_p, int platoon)
    : Chr_Root(user_aly, user_p, chr_id), m_encnt_p(encnt_p), m_grp_p(grp_p) {
  Sts_Initialize();
  Skl_Initialize();
  Psv_Initialize();
  Buf_Initialize();
  m_self_name = NameInEncounter(all_ids);
  m_is_boss = Data().Eny_IsBoss(chr_id);
  m_platoon = platoon;
}

// Several of one kind are told apart by letters.
std::string Chr_Eny::NameInEncounter(const Encounter& all_ids) const {
  // Counts places in encounter order. If the same enemy stands at group 0 places 1 and 3 and group
  // 1 place 0, the one at place 3 has one before it and becomes B. A single one keeps its plain
  // name.
  std::string name = Data().Eny_GetName(m_self_id);
  int before = 0, all = 0;
  for (int group = 0; group < 5; ++group)
    for (int place = 0; place < 5; ++place) {
      if (all_ids(group, place, 0) != m_self_id) continue;
      ++all;
      if (group * 5 + place < m_encnt_p * 5 + m_grp_p) ++before;
    }
  if (all < 2) return name;
  if (Language::current() == eLocaleLanguage::EN) name += ' ';
  return name + static_cast<char>('A' + before);
}

void Chr_Eny::Sts_Initialize() {
  const LoadDataManager& data = Data();
  const bool rogue = Save().Rogue_IsEnable();
  m_level = data.Eny_GetLv(m_self_id, rogue);
  auto sts = [&](int kind) { return data.Eny_GetSts(m_self_id, kind, rogue, m_level); };
  using eSts = SaveDataManager::eChr_Sts;
  m_hp = m_hp_max = m_hp_prev = sts(eSts::HP);
  m_at_def = sts(eSts::AT);
  m_df_def = sts(eSts::DF);
  m_spd_def = sts(eSts::Spd);
  m_split_def = sts(eSts::Split);
  m_dodge_def = sts(eSts::Dodge);
  m_cr_def = sts(eSts::CR);
  m_cr_at_def = sts(eSts::CR_AT);
  // Enemies have no SP: with a maximum of 0, Calc_SpHeal clamps any gain back to 0.
  m_hp_break = m_sp = m_sp_max = m_sp_prev = m_stamina_def = 0;
  m_elem = data.Eny_GetElem(m_self_id);
  Sts_Acter_Init();
  Sts_Acter_Spd_Set(m_spd_def);
}

void Chr_Eny::Skl_Initialize() {
  const LoadDataManager& data = Data();
  m_skls.assign(ConstantName::SKL_USE_LEN, {});
  m_skl_cts.fill({});
  m_skl_temp_len = ConstantName::SKL_USE_LEN + 1;
  m_skl_id_normal = data.Eny_GetDefSkl(m_self_id);
  int slot = 0;
  for (int p = 0; p < ConstantName::SKL_USE_LEN; ++p) {
    int id = data.Eny_GetSklID(m_self_id, p);
    // Gaps in the data are closed, but the cool time is still read by the data position p. Entries
    // 12, -1, 15 fill slots 0 and 1, and skill 15 takes the cool time of position 2. The current
    // wait stays 0, so skills are ready at the start.
    if (id == -1) continue;
    m_skls[slot].m_id = id;
    m_skl_cts[slot++].max = data.Eny_GetSkl_CT(m_self_id, p);
  }
  for (size_t i = 0; i < m_act_skl_cts.size(); ++i)
    m_act_skl_cts[i] = data.Eny_GetActCT(m_self_id, static_cast<int>(i));
}

void Chr_Eny::Psv_Initialize() {
  Chr_Root::Psv_Initialize();
  int slot = 0;
  for (int p = 0; p < PSV_LEN; ++p) {
    int id = Data().Eny_GetPsvID(m_self_id, p);
    if (id != -1) m_psvs[slot++].m_id = id;
  }
}

// Puts the enemy into the state that Calc_Summon expects: not alive, but marked as a summon.
void Chr_Eny::SummonSetup() {
  m_is_alive = false;
  m_is_summon = m_is_summon_first = true;
  m_hp = 0;
}

bool Chr_Eny::IsSkipDeadStaging() const {
  const auto& ids = ConstantName::ENY_ID_DEAD_SKIP;
  return std::find(ids.begin(), ids.end(), m_self_id) != ids.end();
}

void Chr_Eny::EnyChangeID(int id, bool hp_reset) {
  m_self_id = id;
  // Sts_Initialize overwrites the HP with the new enemy's full value, so the old value is saved
  // first.
  int hp = m_hp;
  Sts_Initialize();
  if (!hp_reset) m_hp = hp;
  m_self_name = Data().Eny_GetName(id);
  Skl_Initialize();
  Psv_Initialize();
  Act_Initialize();
  Buf_Initialize();
}

void Chr_Eny::Reset_AllCoolTime() {
  // Sets each wait to its full length, which blocks skills with a cool time rather than freeing
  // them.
  for (CoolTime& ct : m_skl_cts) ct.now = ct.max;
  Chr_Root::Reset_AllCoolTime();
}

void Chr_Eny::Calc_CoolTime(int val, int use_slot) {
  // A negative val shortens the waits, within 0 and the maximum: 3 of 5 with -1 becomes 2. The
  // skill in use_slot is passed over so that its wait stays as it is; -1 passes over none.
  for (int p = 0; p < ConstantName::SKL_USE_LEN; ++p)
    if (p != use_slot) m_skl_cts[p].now = std::clamp(m_skl_cts[p].now + val, 0, m_skl_cts[p].max);
  Chr_Root::Calc_CoolTime(val);
}
