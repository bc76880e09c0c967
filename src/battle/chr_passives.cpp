/*
 * Keeps the passive slots and the notes on what happened to a character, against which passive
 * conditions are checked. Setters write an event through Psv_Record; getters and clearers work on
 * the single record chosen by row and col, so one can be used up without touching the others.
 * Status effects are stored as bit masks, one bit per effect, and a condition may ask for a whole
 * group. Psv_Turn_Initialize wipes the notes but leaves the slots alone.
 */
#include <algorithm>

#include "battle/battle_tools.h"
#include "battle/chr_root.h"
#include "data/battle_rules.h"

using namespace BattleTools;
using Util_Game::eBuf;
using Util_Game::eElem;

namespace {

// Values outside the real effects, eBuf::None among them, give no bit, which also avoids an
// invalid shift. The mask has 32 bits, so eBuf::None must not exceed 32.
constexpr uint32_t BitOf(int buf) {
  return buf >= 0 && buf < eBuf::None ? 1u << buf : 0;
}

// The bits of a group of status effects; of a single one only where those are asked for.
uint32_t GroupOf(int val, bool single) {
  // Values below Plus_Buf name one effect, those from it on a group. Without single, one effect
  // gives an empty mask: queries then answer false and clearing changes nothing.
  if (val < Util_Game::eBuf_Ext::Plus_Buf) return single ? BitOf(val) : 0;
  uint32_t bits = 0;
  for (int buf = 0; buf < eBuf::None; ++buf)
    if (eBuf_Ext_Ext::IsEnable(val, buf)) bits |= BitOf(buf);
  return bits;
}

}  // namespace

// --- the slots

void Chr_Root::Psv_Initialize() {
  m_psvs.fill({});
  m_psv_tim_dead = false;
  Psv_Turn_Initialize();
}

void Chr_Root::Psv_Turn_Initialize() {
  Psv_Record([](sPsvTemp& temp) { temp = {}; });
}

void Chr_Root::Psv_ResetNowTurnUse() {
  for (sPsvSlot& psv : m_psvs) psv.m_now_turn_use = {};
}

int Chr_Root::Psv_GetAchvID(int id) const {
  // With the same passive in several slots, the first one answers; -1 means that it is not there.
  auto found = std::find_if(m_psvs.begin(), m_psvs.end(),
                            [&](const sPsvSlot& psv) { return psv.m_id == id; });
  return found == m_psvs.end() ? -1 : found->m_acieve;
}

int Chr_Root::Psv_GetCnt(int slot) const {
  const auto& cnts = m_psvs.at(slot).m_cnts;
  // A slot has several counters; the highest one counts.
  return *std::max_element(cnts.begin(), cnts.end());
}

void Chr_Root::Psv_ResetCoolTime(int slot) {
  // The negative test must come first, since at() throws on an index out of range. Empty slots
  // have no cool time to look up.
  if (slot < 0 || m_psvs.at(slot).m_id == -1) return;
  m_psvs[slot].m_ct = Data().Psv_GetCoolTime(m_psvs[slot].m_id);
}

// SetupAtDead uses this to mark a dying character whose passives act on death.
bool Chr_Root::Psv_NeedTimDead() const {
  return std::any_of(m_psvs.begin(), m_psvs.end(), [](const sPsvSlot& psv) {
    return psv.m_id != -1 && Data().Psv_GetTim(psv.m_id) == ePsv_Tim::Dead;
  });
}

// --- what happens

void Chr_Root::Psv_Act_Set() {
  Psv_Record([](sPsvTemp& temp) { temp.m_act = true; });
}
void Chr_Root::Psv_Set_Guard() {
  Psv_Record([](sPsvTemp& temp) { temp.m_is_guard = true; });
}
void Chr_Root::Psv_Set_ATSet(int type) {
  Psv_Record([&](sPsvTemp& temp) { temp.m_at_set.Set(type); });
}
void Chr_Root::Psv_Set_ATGet(int type) {
  Psv_Record([&](sPsvTemp& temp) { temp.m_at_get.Set(type); });
}
void Chr_Root::Psv_Set_CRSet(int type) {
  Psv_Record([&](sPsvTemp& temp) { temp.m_cr_set.Set(type); });
}
void Chr_Root::Psv_Set_CRGet(int type) {
  Psv_Record([&](sPsvTemp& temp) { temp.m_cr_get.Set(type); });
}
void Chr_Root::Psv_Set_DodgeSet(int type) {
  Psv_Record([&](sPsvTemp& temp) { temp.m_dodge_set.Set(type); });
}
void Chr_Root::Psv_Set_DodgeGet(int type) {
  Psv_Record([&](sPsvTemp& temp) { temp.m_dodge_get.Set(type); });
}
void Chr_Root::Psv_Set_SklElem(int elem) {
  Psv_Record([&](sPsvTemp& temp) { temp.m_skl_elem = elem; });
}
void Chr_Root::Psv_Set_ElemGet(int elem) {
  Psv_Record([&](sPsvTemp& temp) {
    temp.m_elem_get = true;
    temp.m_elem_get_type = elem;
  });
}
void Chr_Root::Psv_Set_ATGetBuffs(const Bufs& bufs) {
  // Effects add up over several hits, since the mask is merged into each record instead of
  // replacing it.
  uint32_t bits = 0;
  for (const auto& row : bufs)
    for (const sBuf& buf : row) bits |= BitOf(buf.m_type);
  Psv_Record([&](sPsvTemp& temp) { temp.m_at_get_buffs |= bits; });
}
void Chr_Root::Psv_Set_KillTgt(int p, int type) {
  Psv_Record([&](sPsvTemp& temp) {
    temp.m_kill_tgt.Set(type);
    temp.m_kill_p = p;
  });
}
void Chr_Root::Psv_Set_KillCnt() {
  Psv_Record([](sPsvTemp& temp) { ++temp.m_kill_cnt; });
}
void Chr_Root::Psv_Dead_Set(int e, int elem) {
  // The latest call wins: Check_Dead replaces an earlier cause with None.
  Psv_Record([&](sPsvTemp& temp) {
    temp.m_is_dead = true;
    temp.m_dead_type = e;
    temp.m_dead_elem = elem;
  });
}
void Chr_Root::Psv_Set_HpHeal() {
  Psv_Record([](sPsvTemp& temp) { temp.m_hp_heal = true; });
}
void Chr_Root::Psv_Set_SpHeal() {
  Psv_Record([](sPsvTemp& temp) { temp.m_sp_heal = true; });
}
void Chr_Root::Psv_Set_Revival() {
  Psv_Record([](sPsvTemp& temp) { temp.m_is_revival = true; });
}
void Chr_Root::Psv_BufSet_Set(int buf, bool success) {
  Psv_Record([&](sPsvTemp& temp) {
    // One mask holds the attempts, the other those that succeeded; a bit in the first but not in
    // the second is a failed attempt.
    temp.m_buf_set |= BitOf(buf);
    if (success) temp.m_buf_set_ret |= BitOf(buf);
  });
}
void Chr_Root::Psv_BufRst_Set(bool success) {
  // Bit 1 notes a success and bit 2 a failure, so both can be present at once.
  Psv_Record([&](sPsvTemp& temp) { temp.m_buf_rst |= success ? 1 : 2; });
}
void Chr_Root::Psv_BufRelease_Set(int buf) {
  Psv_Record([&](sPsvTemp& temp) { temp.m_buf_release |= BitOf(buf); });
}

// --- what conditions ask

bool Chr_Root::Psv_Get_ATGet(int val, int row, int col) const {
  const sPsvTemp::Event& hit = Psv_Temp(row, col).m_at_get;
  // Self_Guard needs a recorded hit and the character's guard state at the time of asking, not at
  // the time of the hit.
  return val == ePsv_TempAtk::Self_Guard ? hit.m_set && m_is_guard : hit.Is(val);
}

bool Chr_Root::Psv_Dead_Get(int val, int row, int col) const {
  const sPsvTemp& temp = Psv_Temp(row, col);
  // A val of 0 asks just whether there was a death, whatever its cause.
  if (!temp.m_is_dead || val == 0) return temp.m_is_dead;
  // Values in this range ask for the killing element, counted from Elem_Normal: an element of 2
  // matches Elem_Normal + 2. Other values are compared with the cause.
  if (val > ePsv_TempDead::Self && val <= ePsv_TempDead::Elem_Magnet)
    return val == temp.m_dead_elem + ePsv_TempDead::Elem_Normal;
  return val == temp.m_dead_type;
}

bool Chr_Root::Psv_Get_ElemGet(int val, int row, int col) const {
  const sPsvTemp& temp = Psv_Temp(row, col);
  return temp.m_elem_get && temp.m_elem_get_type == val;
}
bool Chr_Root::Psv_Get_ElemGetOther(int val, int row, int col) const {
  const sPsvTemp& temp = Psv_Temp(row, col);
  // Needs a recorded element too, so a character not hit by one does not count as hit by another.
  return temp.m_elem_get && temp.m_elem_get_type != val;
}
void Chr_Root::Psv_Clear_ElemGet(int row, int col) {
  Psv_Temp(row, col).m_elem_get = false;
  Psv_Temp(row, col).m_elem_get_type = eElem::None;
}

bool Chr_Root::Psv_Get_ATGetBuffs(int val, int row, int col) const {
  return Psv_Temp(row, col).m_at_get_buffs & GroupOf(val, false);
}
void Chr_Root::Psv_Clear_ATGetBuffs(int val, int row, int col) {
  Psv_Temp(row, col).m_at_get_buffs &= ~GroupOf(val, false);
}

bool Chr_Root::Psv_BufSet_Get(int val, bool success, int row, int col) const {
  const sPsvTemp& temp = Psv_Temp(row, col);
  // With attempts 0110 and successes 0010, asking for success leaves 0010 and asking for failure
  // leaves 0100; any bit left means yes.
  uint32_t tried = temp.m_buf_set & GroupOf(val, true);
  return tried & (success ? temp.m_buf_set_ret : ~temp.m_buf_set_ret);
}
void Chr_Root::Psv_BufSet_Clear(int val, int row, int col) {
  Psv_Temp(row, col).m_buf_set &= ~GroupOf(val, true);
}

bool Chr_Root::Psv_BufRelease_Get(int val, int row, int col) const {
  return Psv_Temp(row, col).m_buf_release & GroupOf(val, false);
}
void Chr_Root::Psv_BufRelease_Clear(int val, int row, int col) {
  // Removes the bits of the asked group and keeps other released effects for other conditions.
  Psv_Temp(row, col).m_buf_release &= ~GroupOf(val, false);
}

bool Chr_Root::Psv_BufRst_Get(bool success, int row, int col) const {
  return Psv_Temp(row, col).m_buf_rst & (success ? 1 : 2);
}
void Chr_Root::Psv_BufRst_Clear(bool success, int row, int col) {
  // Clears one outcome and keeps the other: from 3, clearing success leaves 2.
  Psv_Temp(row, col).m_buf_rst &= success ? ~1u : ~2u;
}
