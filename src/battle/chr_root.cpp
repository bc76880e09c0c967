/*
 * Keeps a combatant's per-turn marks, chosen action, script-fixed action and passive cool times.
 * An action is set up first and its targets are added after; fixed targets gather as bits until
 * they are reset.
 */
#include "battle/chr_root.h"

#include <algorithm>

#include "battle/battle_tools.h"

using namespace BattleTools;

Chr_Root::Chr_Root(bool user_aly, int user_p, int chr_id)
    : m_is_aly(user_aly), m_chr_p(user_p), m_self_id(chr_id) {}

// Enemy ids are a separate numbering, so the side is tested before the character lookup.
bool Chr_Root::IsRock() const {
  return m_is_aly && Data().Chr_IsRock(m_self_id);
}

void Chr_Root::TurnInitialize() {
  m_is_guard = m_is_cr = false;
  Psv_Turn_Initialize();
}

void Chr_Root::SetSelfAtkTgt(const Chr_Root& tgt) {
  m_self_atk_tgt_enable = true;
  m_self_atk_tgt_aly = tgt.m_is_aly;
  m_self_atk_tgt_p = tgt.m_chr_p;
}

void Chr_Root::Act_Setup(int act, int skl_id, bool atk_normal, bool is_psv, bool tgt_aly,
                         int skl_val, int skl_eff, bool can_dead_sel) {
  // Replaces the whole record: members not named here, the targets among them, fall back to their
  // defaults.
  m_act_data = {.m_act = act,
                .m_skl_id = skl_id,
                .m_atk_normal = atk_normal,
                .m_is_psv = is_psv,
                .m_tgt_aly = tgt_aly,
                .m_skl_val = skl_val,
                .m_skl_eff = skl_eff,
                .m_can_dead_sel = can_dead_sel};
}

void Chr_Root::Act_AddTgt(int p, bool need_clear) {
  if (need_clear) m_act_data.Initialize();
  m_act_data.AddTgt(p);
}

void Chr_Root::SetActFix(int type, int id) {
  m_act_fix = true;
  m_act_fix_type = type;
  m_act_fix_id = id;
}

void Chr_Root::SetActFixTgt(int p, bool tgt_aly, int tgt_p) {
  sActFixTgt& fix = m_act_fix_tgts.at(p);
  // The old bits are read before the assignment, so repeated calls add slots; the side is simply
  // overwritten.
  fix = {true, tgt_aly, Util::BitOn(fix.m_p, tgt_p)};
}

void Chr_Root::ResetActFixTgt(int p) {
  m_act_fix_tgts.at(p).m_enable = false;
  // Without this, the next SetActFixTgt would add to the old slots.
  m_act_fix_tgts.at(p).m_p = 0;
}

bool Chr_Root::IsActReCnt() {
  // From a count of 2, successive calls return false, false, true.
  m_act_re_proc = m_act_re_cnt >= 1;
  if (m_act_re_proc) --m_act_re_cnt;
  return !m_act_re_proc;
}

void Chr_Root::Reset_AllCoolTime() {
  for (int slot = 0; slot < PSV_LEN; ++slot) Psv_ResetCoolTime(slot);
}

void Chr_Root::Calc_CoolTime(int val) {
  for (sPsvSlot& psv : m_psvs)
    if (psv.m_id != -1) psv.m_ct = std::clamp(psv.m_ct + val, 0, Data().Psv_GetCoolTime(psv.m_id));
}
