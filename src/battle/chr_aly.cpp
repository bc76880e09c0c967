/*
 * Holds the rules of a party member whose machine can take hits and healing in his place. Calc_Dmg
 * and Calc_HpHeal decide between the machine's points and his own health. A deadly hit on the
 * machine may only mark it, and Check_OverBreak must be called afterwards to settle whether it
 * breaks or a ring restores it. The rest keeps cool times, adds up the effects of equipment and
 * picks skills for automatic play.
 */
#include "battle/chr_aly.h"

#include <algorithm>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "data/battle_rules.h"

using namespace BattleTools;
using Util_Game::eBuf;
using Util_Game::eItemEff;

// --- ideas and weapons

Chr_Aly::Idea::Idea(const LoadDataManager& data, int id, int ct) : m_id(id) {
  // An empty slot keeps the defaults: no skills, no passive, and cool times of 0.
  if (id == -1) return;
  m_cool_time = std::max(0, ct);
  m_cool_time_max = data.Idea_GetCoolTime(id);
  m_psv_id = data.Idea_GetPsv(id);
  // An idea with a passive gives no skills; their identifiers stay -1.
  if (m_psv_id != -1) return;
  for (int i = 0; i < SKL_LEN; ++i)
    m_skls[i] = {data.Idea_GetSklID(id, i), data.Idea_GetSklConsume(id, i),
                 data.Idea_GetSklWpn(id, i)};
}

int Chr_Aly::Idea::Get_Idea_Index_FromSklID(int id) const {
  for (int i = 0; i < SKL_LEN; ++i)
    if (m_skls[i].m_id == id) return i;
  // 0 is also the index of the first skill, so callers that must know whether the skill was found
  // compare the identifier again, as the two methods below do.
  return 0;
}

int Chr_Aly::Idea::Get_Idea_Eqp_FromSklID(int id) const {
  const Skl& skl = m_skls[Get_Idea_Index_FromSklID(id)];
  return skl.m_id == id ? skl.m_category : 0;
}

int Chr_Aly::Idea::Get_Idea_Consume_FromSklID(int id) const {
  const Skl& skl = m_skls[Get_Idea_Index_FromSklID(id)];
  return skl.m_id == id ? skl.m_consume : 0;
}

void Chr_Aly::Idea::Calc_CoolTime(int val) {
  // A negative value cools down. The range is kept at both ends: 2 with -99 added gives 0.
  m_cool_time = std::clamp(m_cool_time + val, 0, m_cool_time_max);
}

void Chr_Aly::Idea::Reset_CoolTime() {
  // Reset means the full waiting time and not zero: an idea with a maximum above 0 can't be used
  // right after this.
  m_cool_time = m_cool_time_max;
  m_ct_wait_reset = false;
}

Chr_Aly::Wpn::Wpn(int id, int type, const LoadDataManager& data) {
  // The identifier stays -1, which makes CanUse refuse the weapon.
  if (id < 0) return;
  m_id = id;
  m_name = data.Eqp_GetName(type, id);
  m_category = data.Eqp_GetCategory(type, id);
  m_atk = data.Eqp_GetVal(type, id);
  m_skl_id = data.Wpn_GetSkl(type, id);
  m_chase_skl_id = data.Wpn_GetSklChase(type, id);
  m_chase_rate = data.Wpn_GetChaseRate(type, id);
  m_chase_dmg = data.Wpn_GetChaseDmg(type, id);
  m_chase_max_cnt = data.Wpn_GetChaseSklMax(type, id);
  m_chase_rate_minus = data.Wpn_GetAttenuation(type, id);
  // Other kinds of weapon keep the default maximum of 1.
  if (type == EquipmentRow::Wpn_G) m_cool_time_max = data.WpnG_GetCT(id);
}

void Chr_Aly::Wpn::CalcCoolTime(int add) {
  m_cool_time = std::clamp(m_cool_time + add, 0, m_cool_time_max);
}

// --- the machine

int Chr_Aly::Sts_BP_GetDownRate() const {
  return TruncToInt(static_cast<float>(Sts_BP_GetDown()) / static_cast<float>(m_g_bp_max) * 100.0f);
}

float Chr_Aly::Sts_BP_GetRate() const {
  // Without a machine the maximum is 0, and the division below must not happen.
  if (m_g_bp_max <= 0) return 0;
  return static_cast<float>(m_g_bp_def) / static_cast<float>(m_g_bp_max);
}

int Chr_Aly::Check_OverBreak(BattleScene& btl) {
  if (!m_g_is_over_break || m_g_is_break) return -1;
  // Lowered first, so one destruction is settled once; a further call returns -1.
  m_g_is_over_break = false;
  const int sacrifice = Sts_GetItemVal(eItemEff::Vnk_Sacrifice);
  // The ring works a single time: m_item_ring_lost, set below when it saves the machine, makes the
  // next destruction final.
  if (m_item_ring_lost || sacrifice <= 0) {
    m_g_is_break = true;
    m_g_is_ride = false;
    return 0;
  }

  m_item_ring_lost = m_g_is_ride = true;
  // A reference to the scene's counter: each record takes the next number, so effect, figure,
  // healing and cool times keep this order, and later records continue behind them.
  int& order = btl.m_turn_proc_order;
  btl.m_records.ViewCtrl_Eff_Register(m_is_aly, m_chr_p, ConstantName::EFF_BUF_AUTO_RECOVERY,
                                      {.proc_order = order++});
  // Equipment worth 50 brings back 150 of 300 points.
  int heal = TruncToInt(static_cast<float>(sacrifice) / 100.0f * static_cast<float>(m_g_bp_max));
  btl.m_records.ViewCtrl_Num_Register(m_is_aly, m_chr_p, heal, BattleScene::eViewCtrl_Num::HP_Heal,
                                      {.proc_order = order++});
  Calc_BPHeal(btl, heal, order++);
  if (m_item_sacrifice_ct_heal) {
    constexpr int ALL = -99;
    Calc_CoolTime(ALL);
    btl.m_records.TurnView_Add_ActView(m_is_aly, m_chr_p, BattleScene::eActView::Cool_Time,
                                       {.id = ALL, .proc_order = order++});
  }
  return 1;
}

bool Chr_Aly::CanUseSpecial() const {
  return !Buf_Enable(eBuf::Oil) && m_g_magazine_use < m_g_magazine_max;
}

void Chr_Aly::Magazine_Clear(bool used) {
  // Charged before the list is emptied, since the number of shots is its length.
  if (used) Magazine_AddUseCnt(Magazine_GetLength());
  m_use_specialList.clear();
}

// --- damage and healing

int Chr_Aly::Calc_Dmg(BattleScene& btl, Chr_Root* user, int dmg, bool is_over_kill,
                      const sDmgView& view) {
  // On foot, or with a broken machine, the hit goes to the member himself.
  if (!IsRideVarnek()) return Chr_Root::Calc_Dmg(btl, user, dmg, is_over_kill, view);
  m_recive_dmg = dmg;
  if (user) user->AddSklMainDmg(dmg);
  m_g_bp_prev = m_g_bp_def;
  // What exceeds the machine's points is lost and doesn't reach the rider: 200 damage on 120
  // points leaves 0.
  m_g_bp_def = std::clamp(m_g_bp_def - dmg, 0, m_g_bp_max);
  // With is_over_kill the break is only marked, so IsRideVarnek stays true until Check_OverBreak
  // settles it. Otherwise the machine breaks at once.
  if (m_g_bp_def == 0) (is_over_kill ? m_g_is_over_break : m_g_is_break) = true;
  btl.m_records.ViewCtrl_Add_ChrDmg(m_is_aly, m_chr_p, view.skip_wait, view.proc_order);
  btl.m_records.ViewCtrl_Add_BpUI(m_is_aly, m_chr_p, view.proc_order);
  return m_g_is_over_break ? 2 : 0;
}

void Chr_Aly::Calc_HpHeal(BattleScene& btl, int val, int eff, int proc_order) {
  const bool bp = eSklEff_Ext::IsBPHeal(eff), body = eSklEff_Ext::IsDependHeal(eff);
  // The robot takes machine healing and the dependent kind on his own health. For a human, the
  // dependent kind follows where he is, while machine healing reaches an unbroken machine even
  // when he isn't riding.
  if (IsRock() ? bp || body : eSklEff_Ext::IsHPHeal(eff) || (body && !IsRideVarnek())) {
    Chr_Root::Calc_HpHeal(btl, val, eff, proc_order);
  } else if (!IsRock() && (body || (bp && CanRide()))) {
    Calc_BPHeal(btl, val, proc_order);
  }
}

void Chr_Aly::Calc_BPHeal(BattleScene& btl, int val, int proc_order) {
  // Keeps the full value, even if the maximum cuts off part of it.
  m_recive_heal = val;
  m_g_bp_prev = m_g_bp_def;
  m_g_bp_def = std::clamp(m_g_bp_def + val, 0, m_g_bp_max);
  btl.m_records.ViewCtrl_Add_BpUI(m_is_aly, m_chr_p, proc_order);
}

// --- cool times

void Chr_Aly::Reset_AllCoolTime() {
  for (Wpn* wpn : {&m_wpn, &m_g_main_wpn, &m_g_sub_wpn}) wpn->ResetCoolTime();
  for (Idea& idea : m_g_idea_slot) idea.Reset_CoolTime();
  Chr_Root::Reset_AllCoolTime();
}

void Chr_Aly::Calc_CoolTime(int val) {
  for (Wpn* wpn : {&m_wpn, &m_g_main_wpn, &m_g_sub_wpn}) wpn->CalcCoolTime(val);
  for (Idea& idea : m_g_idea_slot) idea.Calc_CoolTime(val);
  Chr_Root::Calc_CoolTime(val);
}

void Chr_Aly::Calc_CoolTime(int ct, int act, int use_idea_slot) {
  if (act != BattleScene::eAct::Attack_Main) m_g_main_wpn.CalcCoolTime(ct);
  for (int slot = 0; slot < Get_IdeaLength(); ++slot)
    if (slot != use_idea_slot) m_g_idea_slot[slot].Calc_CoolTime(ct);
}

// --- what equipment does

int& Chr_Aly::ItemVal(int e, int type) {
  // Resistances are counted per type, so these two effects need a valid type; the others ignore
  // it.
  if (e == eItemEff::Elem_Rst) return m_item_elem_rst[type];
  if (e == eItemEff::Buf_Rst) return m_item_buf_rst[type];
  // Both sacrifice effects add to the same value. What sets the second apart is the flag that
  // Status_AddItemVal raises.
  if (e == eItemEff::Vnk_Sacrifice_CT_Full) e = eItemEff::Vnk_Sacrifice;
  return m_item_vals[e - eItemEff::Heal_Plus];
}

void Chr_Aly::Status_AddItemVal(int e, int type, int val) {
  ItemVal(e, type) += val;
  if (e == eItemEff::Vnk_Sacrifice_CT_Full) m_item_sacrifice_ct_heal = true;
}

int Chr_Aly::Sts_GetItemVal(int e, int type) const {
  // Spares a second lookup for const objects; the reference is only read here.
  return const_cast<Chr_Aly*>(this)->ItemVal(e, type);
}

// --- the automatic choice

int Chr_Aly::GetAutoAI(int type) const {
  return IsRideVarnek() ? Data().Vnk_GetAI(m_g_id, type) : Data().Chr_GetAI(m_self_id, type);
}

int Chr_Aly::Skl_GetUsableSklID(BattleScene& btl, int type, bool skip_tim_def_other,
                                bool is_second) {
  const LoadDataManager& data = Data();
  std::vector<int> usable;
  for (int p = 0; p < Skl_GetLength() && static_cast<int>(usable.size()) < m_skl_temp_len; ++p) {
    int id = m_skls[p].m_id;
    if (id == -1 || data.Skl_GetType(id) != type || !data.Skl_IsAlyAutoUse(id)) continue;
    // The skill depends on the idea in the same position of m_skl_slot: if that is still cooling
    // down, the skill is out.
    if (!HasMachineSkills() || !m_g_idea_slot.at(m_skl_slot[p]).Can_UseIdea()) continue;
    // Marks the skill chosen first when a second one is being picked, for Skl_IsCanUse to take
    // into account.
    bool skip_rnd = is_second && id == m_skl_first_auto_sel;
    if (Skl_IsCanUse(btl, id, skip_tim_def_other, skip_rnd, m_skl_slot[p])) usable.push_back(p);
  }
  // The scene's command stays as it was when nothing can be used.
  if (usable.empty()) return -1;
  int count = static_cast<int>(usable.size());
  m_skl_use_temp_p = usable[count > 1 ? Random::shared().range(0, count) : 0];
  // The choice is also left in the scene, as skill and idea slot, so asking for a skill here has a
  // lasting effect.
  btl.m_cmd_skl_slot = m_skl_slot[m_skl_use_temp_p];
  return btl.m_cmd_skl_id = m_skls[m_skl_use_temp_p].m_id;
}
