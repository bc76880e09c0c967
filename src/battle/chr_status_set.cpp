/*
 * Runs a new effect through refusal, resistance and blocking, then claims or reuses a slot and
 * works out the strength of a shield or bomb. Removal comes down to Buf_Release on a single slot,
 * and the group removals pick their slots through Buf_ReleaseIf. Messages go into a list of
 * limited length, and waiting entries are handed out from the front of their queues one at a time.
 */
#include <algorithm>
#include <climits>
#include <utility>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "data/battle_rules.h"

// Giving status effects, taking them away, and what is told about it.

using namespace BattleTools;
using Util_Game::BUF_TYPE_BAD;
using Util_Game::BUF_TYPE_GOOD;
using Util_Game::eBuf;
using Util_Game::eSkl_Eff_FlgSts;

// --- giving

int Chr_Root::Buf_AddFreeSpace(int e) {
  int arr = eBuf_Ext::GetArrayIndex(e);
  if (arr < 0) return -1;
  auto& row = m_bufs.at(arr);
  auto free = std::find_if(row.begin(), row.end(), [](const sBuf& b) { return b.IsEmpty(); });
  if (free == row.end()) return -1;
  // Writing the type claims the slot at once; turns and mark are still missing, so the caller has
  // to follow with Set.
  free->m_type = e;
  return static_cast<int>(free - row.begin());
}

// Whether the combatant resists a bad effect. Tells what is to be said about it.
bool Chr_Root::Buf_Resists(const BattleScene& btl, int e, int& text) const {
  // All resistances are summed into one roll: 10 from split, 5 for the type and 30 of its own make
  // a chance value of 45.
  int rate = Sts_Split_Get(btl);
  if (eBuf_Ext::IsStop(e)) rate += PsvFlg(btl, eSkl_Eff_FlgSts::Rst_Stop);
  if (eBuf_Ext::IsSplit(e)) rate += PsvFlg(btl, eSkl_Eff_FlgSts::Rst_Split);
  rate += PsvFlg(btl, eBuf_Ext::GetRstType(e));
  int own = m_is_aly ? 0 : Data().Eny_GetRst_Minus(m_self_id, e);
  // Looks at the enemy's own resistance alone, and is filled in even if the roll fails. It means
  // something only when the result is true.
  text = own >= 100 ? eBuf_Text::Disable : eBuf_Text::Resist;
  return Draw(rate + own + Sts_GetItemVal(Util_Game::eItemEff::Buf_Rst, e));
}

bool Chr_Root::Buf_Add(const BattleScene& btl, int e, int turn, const sBufSet& set) {
  const int arr = eBuf_Ext::GetArrayIndex(e);
  if (!m_is_alive || arr < 0) return false;
  if (e == eBuf::Shield && !set.user) return false;  // nobody gives it points
  if (e == eBuf::Jamming && !IsMachine()) {
    Buf_AddList(e, eBuf_Text::Disable);
    return false;
  }
  // Lets the giver's passives know how it went. The refusals above come before this, so the giver
  // hears nothing of them.
  auto tellUser = [&](bool success) {
    if (set.user) set.user->Psv_BufSet_Set(e, success);
  };

  // The turn count also carries a switch: BUF_RST_SKIP + 3 means three turns without a resistance
  // roll. The offset has to come off before turn is compared or stored.
  if (turn >= BUF_RST_SKIP) {
    turn -= BUF_RST_SKIP;
  } else if (eBuf_Ext::IsMinus(e)) {
    int text = eBuf_Text::Resist;
    bool resists = Buf_Resists(btl, e, text);
    // Noted for both outcomes, so it stands before the early return.
    Psv_BufRst_Set(resists);
    if (resists) {
      tellUser(false);
      Buf_AddList(e, text);
      return false;
    }
  }
  if (eBuf_Ext::IsPlus(e) && Buf_Enable(eBuf::Plus_Block)) {
    tellUser(false);
    return false;
  }

  tellUser(true);  // also when it has the same effect for longer already
  // Effects that may pile up take a new slot each time, others renew the one they have. With 3
  // turns left, a new 2 is refused and a new 3 writes the slot again.
  int p = eBuf_Ext::IsDuplicateCnt(e) > 0 ? -1 : Buf_GetEnableArrayIndex(e);
  if (p >= 0 && turn < m_bufs[arr][p].m_turn) return false;
  if (p < 0) p = Buf_AddFreeSpace(e);
  // The row is full, and nothing is pushed out to make room.
  if (p < 0) return false;

  // A skill that gives the same effect again is told once. This has to be asked before
  // Buf_SetSklAddTemp notes the effect, or even the first time would stay silent.
  const bool told = set.unseen || (set.is_skl && Buf_IsSklAddTemp(e));
  if (!told) Buf_AddList(e, eBuf_Text::Success);
  if (set.is_skl) Buf_SetSklAddTemp(e);
  m_buf_need_upd = true;
  // What it gives itself in its own turn doesn't count down in that turn yet.
  bool own = set.user && IsSame(*set.user);
  m_bufs[arr][p].Set(e, turn, own && set.skip_turn && eBuf_Ext::SameTurnIfTurnToSkip(e));

  if (e == eBuf::Shield) {
    // The giver can't be null here, as a shield without one was refused at the start. A stat of 80
    // with sts_val 150 gives 120 points, which replace the former ones.
    int sts = set.user->Sts_GetSklVal(btl, set.sts_pow, set.user->IsAly(), true, true);
    m_buf_val_shield =
        TruncToInt(static_cast<float>(sts) * static_cast<float>(set.sts_val) / 100.0f);
  } else if (e == eBuf::Bomb) {
    // Without a giver the bearer's own attack counts. The power is fixed now, so later changes to
    // that attack don't alter this bomb.
    int atk = (set.user ? set.user : this)->Sts_Atk_Get(btl, true, true);
    m_buf_val_bomb.at(p) =
        TruncToInt(static_cast<float>(set.val) * static_cast<float>(atk) / 100.0f);
  }
  return true;
}

// --- taking away

void Chr_Root::Buf_Release(int e) {
  // Frees the first slot with the effect; further copies stay.
  int p = Buf_GetEnableArrayIndex(e);
  if (p < 0) return;
  Buf_Release(eBuf_Ext::GetArrayIndex(e), p);
  if (e == eBuf::Bomb) m_buf_use_bomb = false;
}

void Chr_Root::Buf_Release(int arr, int p) {
  sBuf& buf = m_bufs.at(arr).at(p);
  // Has to come before Clear, which empties the slot that the type is read from.
  Psv_BufRelease_Set(buf.m_type);
  buf.Clear();
  m_buf_need_turn = true;
}

// Takes away up to so many of those that fit, the good ones first.
template <class Func>
void Chr_Root::Buf_ReleaseIf(int cnt, Func fits) {
  // Both rows share cnt: with 2 and a single match among the good ones, one bad effect can still
  // go.
  for (int arr : {BUF_TYPE_GOOD, BUF_TYPE_BAD})
    for (size_t p = 0; p < m_bufs[arr].size() && cnt > 0; ++p) {
      const sBuf buf = m_bufs[arr][p];
      if (buf.IsEmpty() || !fits(buf)) continue;
      Buf_Release(arr, static_cast<int>(p));
      --cnt;
    }
}

void Chr_Root::Buf_ReleaseAll() {
  m_buf_use_bomb = false;
  Buf_ReleaseIf(INT_MAX, [](const sBuf&) { return true; });
}

void Chr_Root::Buf_ReleasePlus(int cnt, bool only_buf, bool only_sup) {
  // This general entry is queued even if nothing fits, and stands ahead of the entry for the
  // effect.
  Buf_AddList(eBuf::None, eBuf_Text::Dispel);
  bool told = false;
  Buf_ReleaseIf(cnt, [&](const sBuf& buf) {
    bool fits = (only_buf && eBuf_Ext::IsPlus_OnlyBuf(buf.m_type)) ||
                (only_sup && eBuf_Ext::IsPlus_OnlySup(buf.m_type));
    // Only the first match is named, since exchange gives false just once. The test runs only
    // while cnt is above zero, so what is named here is also released.
    if (fits && !std::exchange(told, true)) Buf_AddList(buf.m_type, eBuf_Text::Dispel);
    return fits;
  });
}

void Chr_Root::Buf_ReleaseMinus(int cnt, bool only_debuf, bool only_bad, bool skip_stop) {
  Buf_AddList(eBuf::None, eBuf_Text::Cure);
  Buf_ReleaseIf(cnt, [&](const sBuf& buf) {
    return !(skip_stop && eBuf_Ext::IsStop(buf.m_type)) &&
           ((only_debuf && eBuf_Ext::IsMinus_OnlyDebuf(buf.m_type)) ||
            (only_bad && eBuf_Ext::IsMinus_OnlyBad(buf.m_type)));
  });
}

void Chr_Root::Buf_ReleaseStop(int cnt) {
  Buf_ReleaseIf(cnt, [](const sBuf& buf) { return eBuf_Ext::IsStop(buf.m_type); });
}

void Chr_Root::Buf_ReleaseSplit(int cnt) {
  Buf_ReleaseIf(cnt, [](const sBuf& buf) { return eBuf_Ext::IsSplit(buf.m_type); });
}

// Copies with more than one turn left stay.
void Chr_Root::Buf_ReleaseCntDown(int e) {
  Buf_ReleaseIf(INT_MAX, [&](const sBuf& buf) { return buf.m_type == e && buf.m_turn == 1; });
}

// --- what is told about it

void Chr_Root::Buf_AddList(int buf, int text) {
  // Beyond the limit a message is dropped silently; the effect it belongs to is not touched.
  if (Buf_GetAddListLen() < BUF_ADD_LEN) m_buf_adds.push_back({buf, text});
}

void Chr_Root::Buf_SetSklAddTemp(int e) {
  if (m_buf_skl_add_temp.size() < BUF_SKL_TEMP_LEN) m_buf_skl_add_temp.push_back(e);
}

bool Chr_Root::Buf_IsSklAddTemp(int e) const {
  return std::find(m_buf_skl_add_temp.begin(), m_buf_skl_add_temp.end(), e) !=
         m_buf_skl_add_temp.end();
}

// Copies the front before the pop, which would leave a reference to it dangling. An empty queue
// gives an empty optional, so callers can loop until then.
template <class Value>
static std::optional<Value> TakeFirst(std::deque<Value>& queue) {
  if (queue.empty()) return {};
  Value first = queue.front();
  queue.pop_front();
  return first;
}

std::optional<Chr_Root::Sts_Buf> Chr_Root::Get_Sts_Buf_First() {
  return TakeFirst(m_buf_sts);
}

std::optional<Chr_Root::Unique_Buf> Chr_Root::Get_Unique_Buf_First() {
  return TakeFirst(m_unique_buf);
}
