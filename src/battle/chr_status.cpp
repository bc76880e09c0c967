/*
 * Holds effects in two rows of slots, good and bad, and derives counts, damage, healing and
 * countdowns from them. The type of an effect decides its row, and the power of a bomb lies in
 * m_buf_val_bomb under the index of its slot. Ordinary turn changes end in Buf_TurnAdd, which
 * releases a slot that has run out, while a bomb can also be pulled to its last turn, which raises
 * m_buf_use_bomb. Buf_Initialize gives the rows their size, so it has to come before anything is
 * added.
 */
#include <algorithm>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "data/battle_rules.h"

// Status effects that a combatant has: questions, and what happens to them as turns pass.

using namespace BattleTools;
using Util_Game::BUF_TYPE_BAD;
using Util_Game::BUF_TYPE_GOOD;
using Util_Game::eBuf;

namespace {

// Adds up what func returns instead of just testing it, so a type that met both conditions of a
// caller would count twice.
template <class Func>
int CountBufs(const Chr_Root::Bufs& bufs, Func func) {
  int count = 0;
  for (const auto& row : bufs)
    for (const Chr_Root::sBuf& buf : row)
      if (!buf.IsEmpty()) count += func(buf.m_type);
  return count;
}

// Has to be asked before m_bufs is indexed, because an effect's array index may be neither of the
// two rows.
bool IsArray(int arr) {
  return arr == BUF_TYPE_GOOD || arr == BUF_TYPE_BAD;
}

}  // namespace

void Chr_Root::Buf_Initialize() {
  Buf_ClearAddList();
  Buf_ResetSklAddTemp();
  m_buf_sts.clear();
  m_unique_buf.clear();
  // Overwrites the slots directly, so effects that were there vanish without passing through
  // Buf_Release.
  for (int arr : {BUF_TYPE_GOOD, BUF_TYPE_BAD})
    m_bufs[arr].assign(Util_Game::Buf_GetArrayLength(arr), sBuf());
  // Must be as long as the bad row, since both are read with the same index.
  m_buf_val_bomb.assign(m_bufs[BUF_TYPE_BAD].size(), 0);
}

// --- questions

int Chr_Root::Buf_GetEnableArrayIndex(int e) const {
  // Finds the first slot with the effect; -1 means that it is absent or that its type has no row.
  int arr = eBuf_Ext::GetArrayIndex(e);
  if (!IsArray(arr)) return -1;
  const auto& row = m_bufs[arr];
  auto found = std::find_if(row.begin(), row.end(), [&](const sBuf& b) { return b.m_type == e; });
  return found == row.end() ? -1 : static_cast<int>(found - row.begin());
}

// Counts each slot with the effect, which matters for those that can be there several times.
int Chr_Root::Buf_GetEnableCnt(int e) const {
  return CountBufs(m_bufs, [&](int type) { return type == e; });
}

// Looks at the first slot with the effect only, and gives 0 when there is none.
int Chr_Root::Buf_GetTurn(int e) const {
  int p = Buf_GetEnableArrayIndex(e);
  return p < 0 ? 0 : m_bufs[eBuf_Ext::GetArrayIndex(e)][p].m_turn;
}

int Chr_Root::Buf_GetCntPlus(bool only_buf, bool only_sup) const {
  return CountBufs(m_bufs, [&](int type) {
    return (only_buf && eBuf_Ext::IsPlus_OnlyBuf(type)) +
           (only_sup && eBuf_Ext::IsPlus_OnlySup(type));
  });
}

int Chr_Root::Buf_GetCntMinus(bool only_debuf, bool only_bad, bool skip_stop) const {
  return CountBufs(m_bufs, [&](int type) {
    // Stopping effects drop out before the two group tests, so they don't count even if they
    // belong to a group.
    if (skip_stop && eBuf_Ext::IsStop(type)) return 0;
    return (only_debuf && eBuf_Ext::IsMinus_OnlyDebuf(type)) +
           (only_bad && eBuf_Ext::IsMinus_OnlyBad(type));
  });
}

int Chr_Root::Buf_GetCntStop() const {
  return CountBufs(m_bufs, eBuf_Ext::IsStop);
}

int Chr_Root::Buf_GetCntSplit() const {
  return CountBufs(m_bufs, eBuf_Ext::IsSplit);
}

int Chr_Root::Buf_GetCnt(int buf, bool exc_veil) const {
  // Single effects lie below None in the enum and the group codes are sorted out by the switch. A
  // new group needs a case there, or it counts as 0.
  if (buf < eBuf::None)
    return buf == eBuf::Shut_Down && exc_veil ? Buf_GetTurn(eBuf::Shield) : Buf_GetEnableCnt(buf);
  switch (buf) {
    case Util_Game::eBuf_Ext::Plus_Buf:
      return Buf_GetCntPlus(true, false);
    case Util_Game::eBuf_Ext::Minus_DeBuf:
      return Buf_GetCntMinus(true, false, false);
    case Util_Game::eBuf_Ext::Plus_Sup:
      return Buf_GetCntPlus(false, true);
    case Util_Game::eBuf_Ext::Minus_Bad:
      return Buf_GetCntMinus(false, true, false);
    case Util_Game::eBuf_Ext::Plus:
      return Buf_GetCntPlus(true, true);
    case Util_Game::eBuf_Ext::Minus:
      return Buf_GetCntMinus(true, true, false);
    case Util_Game::eBuf_Ext::Stop:
      return Buf_GetCntStop();
    case Util_Game::eBuf_Ext::Split_Dmg:
      return Buf_GetCntSplit();
    case Util_Game::eBuf_Ext::Minus_StopSkip:
      return Buf_GetCntMinus(true, true, true);
    default:
      return 0;
  }
}

int Chr_Root::Buf_GetStopEnableType() const {
  return Buf_Enable(eBuf::Stun) ? eBuf::Stun : eBuf::None;
}

// Bombs are the only effect with a countdown here; true means that at least one is in its last
// turn.
bool Chr_Root::Buf_CheckRunCntDown(int e) const {
  if (e != eBuf::Bomb) return false;
  const auto& row = m_bufs[BUF_TYPE_BAD];
  return std::any_of(row.begin(), row.end(),
                     [](const sBuf& b) { return b.m_type == eBuf::Bomb && b.m_turn == 1; });
}

// --- what they do each turn

int Chr_Root::Buf_GetPoisonDmg(const BattleScene& btl) {
  // Takes a percentage of the current defence for each Acid slot, so more defence means more
  // damage. With a rate of 50, defence 40 and two slots, CalcDmgBuf gets 40.
  float rate = Data().Const_Get_Value(LoadDataManager::CONST_ACID_RATE) / 100.0f;
  return CalcDmgBuf(TruncToInt(rate * static_cast<float>(Sts_Df_Get(btl)) *
                               static_cast<float>(Buf_GetEnableCnt(eBuf::Acid))));
}

int Chr_Root::Buf_GetBombDmg() const {
  const auto& row = m_bufs[BUF_TYPE_BAD];
  int dmg = 0;
  // Several bombs can go off together, each with the power stored when it was set. Those with more
  // than one turn left don't count.
  for (size_t p = 0; p < row.size(); ++p)
    if (row[p].m_type == eBuf::Bomb && row[p].m_turn == 1) dmg += m_buf_val_bomb[p];
  return dmg;
}

int Chr_Root::Buf_GetAutoHealVal() const {
  auto max = static_cast<float>(Sts_Body_GetMax());
  // Both sources are percentages of the same maximum and are added: with 200, a rate of 25, one
  // effect and an item value of 10, this is 50 + 20 = 70.
  float val = Data().Const_Get_Value(LoadDataManager::CONST_AUTO_RECOVERY_RATE) / 100.0f * max *
              static_cast<float>(Buf_GetEnableCnt(eBuf::Auto_Recovery));
  int worn = Sts_GetItemVal(Util_Game::eItemEff::Auto_Heal);
  if (worn > 0) val += max * static_cast<float>(worn) / 100.0f;
  return TruncToInt(val);
}

// --- turns

void Chr_Root::Buf_TurnUpdate(bool is_turn_prev) {
  for (int arr : {BUF_TYPE_GOOD, BUF_TYPE_BAD})
    for (size_t p = 0; p < m_bufs[arr].size(); ++p) {
      sBuf& buf = m_bufs[arr][p];
      if (buf.IsEmpty()) continue;
      // A marked effect gives up its mark instead of a turn. After that it counts down in the
      // updates whose is_turn_prev suits its type.
      if (buf.m_skip_turn) {
        buf.m_skip_turn = false;
      } else if (eBuf_Ext::PrevTurnProc(buf.m_type) == is_turn_prev) {
        Buf_TurnAdd(arr, static_cast<int>(p), -1);
      }
    }
}

void Chr_Root::Buf_TurnAdd(int arr, int p, int cnt) {
  m_buf_need_turn = true;
  // Changes first and tests then: with -1, two turns become one and the effect stays, while one
  // becomes zero and the slot is released.
  if ((m_bufs.at(arr).at(p).m_turn += cnt) < 1) Buf_Release(arr, p);
}

void Chr_Root::Buf_TurnAdd(int e, int cnt) {
  int arr = eBuf_Ext::GetArrayIndex(e);
  if (!IsArray(arr)) return;
  // A release clears its slot without moving the others, so the index stays right while slots are
  // released in this loop.
  for (size_t p = 0; p < m_bufs[arr].size(); ++p)
    if (m_bufs[arr][p].m_type == e) Buf_TurnAdd(arr, static_cast<int>(p), cnt);
}

void Chr_Root::Buf_Plus_TurnAdd(int cnt) {
  for (size_t p = 0; p < m_bufs[BUF_TYPE_GOOD].size(); ++p)
    if (!m_bufs[BUF_TYPE_GOOD][p].IsEmpty()) Buf_TurnAdd(BUF_TYPE_GOOD, static_cast<int>(p), cnt);
}

// More turns of what is bad bring a bomb closer.
void Chr_Root::Buf_Minus_TurnAdd(int cnt, bool skip_stop) {
  for (size_t p = 0; p < m_bufs[BUF_TYPE_BAD].size(); ++p) {
    sBuf& buf = m_bufs[BUF_TYPE_BAD][p];
    if (buf.IsEmpty() || (skip_stop && eBuf_Ext::IsStop(buf.m_type))) continue;
    if (buf.m_type != eBuf::Bomb) {
      Buf_TurnAdd(BUF_TYPE_BAD, static_cast<int>(p), cnt);
      continue;
    }
    // The change is turned round for bombs: 5 turns with cnt 3 leave 2, and with cnt 9 they stop
    // at 1. The floor of 1 keeps the bomb in its slot, where Buf_GetBombDmg still finds it.
    buf.m_turn = std::clamp(buf.m_turn - cnt, 1, 99);
    m_buf_need_turn = true;
    if (buf.m_turn == 1) m_buf_use_bomb = true;
  }
}

void Chr_Root::Buf_TurnLost(int e) {
  if (e != eBuf::Bomb) return;
  for (sBuf& buf : m_bufs[BUF_TYPE_BAD])
    if (buf.m_type == eBuf::Bomb) {
      // Brings all bombs to their last turn whatever was left, without releasing them.
      buf.m_turn = 1;
      m_buf_need_turn = m_buf_use_bomb = true;
    }
}
