/*
 * Keeps the party as a fixed row of positions in m_party_sh, where -1 marks an empty one and gaps
 * may stand between members. Lookups translate between a character's id, its position and its
 * order among the members. A character has to be entered and active in m_chr_sh to get in, and
 * Party_EntryByPos also refuses a position held by a locked member. Sorting, aligning and swapping
 * don't ask about locks.
 */
#include <algorithm>

#include "data/load_data_manager.h"
#include "progress/save_data_manager.h"

// The twelve positions of the party.

int SaveDataManager::Party_GetChrIDSpecPos(int p) const {
  return p >= 0 && p < PARTY_LEN ? m_party_sh[p] : -1;
}

int SaveDataManager::Party_GetChrPosFromID(int id) const {
  // Asked for -1, this finds the first empty position, which Party_Entry relies on.
  auto found = std::find(m_party_sh.begin(), m_party_sh.end(), id);
  return found == m_party_sh.end() ? -1 : static_cast<int>(found - m_party_sh.begin());
}

int SaveDataManager::Party_IsEntrySpecChr(int id, int p) const {
  if (p == -1) return Party_GetChrPosFromID(id);
  return Party_GetChrIDSpecPos(p) == id ? p : -1;
}

int SaveDataManager::Party_GetChrOrder(int id) const {
  // Empty positions don't count: with 5, -1, 8 at the front, 8 has position 2 but order 1.
  int order = 0;
  for (int member : m_party_sh) {
    if (member == -1) continue;
    if (member == id) return order;
    ++order;
  }
  return -1;
}

int SaveDataManager::Party_GetChrIDSpecOrder(int p, bool cnt_no_exist) const {
  int order = 0;
  for (int member : m_party_sh) {
    // With 5, -1, 8 and p = 1 this gives 8; when cnt_no_exist counts the gap too, p = 1 gives -1
    // and 8 answers to p = 2.
    if (member != -1 && order == p) return member;
    if (member != -1 || cnt_no_exist) ++order;
  }
  return -1;
}

int SaveDataManager::Party_GetEntryCnt() const {
  return PARTY_LEN -
         static_cast<int>(std::count(m_party_sh.begin(), m_party_sh.end(), int16_t{-1}));
}

int SaveDataManager::Party_GetBattleEntryCnt() const {
  return static_cast<int>(std::count_if(m_party_sh.begin(), m_party_sh.end(), [](int id) {
    return id != -1 && Data().Chr_IsCanEntryBattle(id);
  }));
}

bool SaveDataManager::Party_IsEntryChr(int id) const {
  return m_chr_sh(id, CHR_SH_ENTRY) != 0 && m_chr_sh(id, CHR_SH_ACTIVE) != 0;
}

bool SaveDataManager::Party_IsWritablePos(int p) const {
  int id = Party_GetChrIDSpecPos(p);
  return id == -1 || m_chr_sh(id, CHR_SH_PARTY_LOCK) != 1;
}

void SaveDataManager::Party_EntryByPos(int p, int id) {
  if (Party_IsEntryChr(id) && Party_IsWritablePos(p)) m_party_sh[p] = id;
}

void SaveDataManager::Party_Entry(int id, bool is_overwrite) {
  if (!Party_IsEntryChr(id) || Party_GetChrPosFromID(id) != -1) return;
  int free = Party_GetChrPosFromID(-1);
  if (free != -1) {
    m_party_sh[free] = id;
  } else if (is_overwrite) {
    // Only a full party gets here; the last member gives way unless locked.
    Party_EntryByPos(PARTY_LEN - 1, id);
  }
}

void SaveDataManager::Party_EntryAndSort(int id) {
  if (!Party_IsEntryChr(id)) return;
  Party_Entry(id, false);
  // Empty positions sort as 99, so they end up last as long as ids stay below that.
  auto key = [](int member) { return member == -1 ? 99 : member; };
  std::stable_sort(m_party_sh.begin(), m_party_sh.end(),
                   [&](int a, int b) { return key(a) < key(b); });
}

// The members from there on move back, unless that left one of them without a place.
void SaveDataManager::Party_EntryByInterrupt(int id, int p) {
  if (p < 0 || p >= PARTY_LEN) return;
  auto first = m_party_sh.begin() + p;
  std::vector<int16_t> members;
  std::copy_if(first, m_party_sh.end(), std::back_inserter(members), [](int m) { return m != -1; });
  // Gaps from p on are used up: if only 5, -1, 8 follow from p, the new member needs 1 + 2
  // positions, and 4 put in there gives 4, 5, 8.
  if (p + 1 + static_cast<int>(members.size()) > PARTY_LEN) return;
  // Emptying position p first also gets Party_EntryByPos past its lock check.
  std::fill(first, m_party_sh.end(), -1);
  Party_EntryByPos(p, id);
  std::copy(members.begin(), members.end(), first + 1);
}

void SaveDataManager::Party_Release(int p, bool init) {
  if (init || Party_IsWritablePos(p)) m_party_sh[p] = -1;
}

void SaveDataManager::Party_SpecChrIfRelease(int id) {
  Party_Release(Party_GetChrPosFromID(id), false);
}

void SaveDataManager::Party_Align() {
  std::stable_partition(m_party_sh.begin(), m_party_sh.end(), [](int id) { return id != -1; });
}

void SaveDataManager::Party_ReplacePos(int p1, int p2) {
  if (std::max(p1, p2) < PARTY_LEN && std::min(p1, p2) >= 0)
    std::swap(m_party_sh[p1], m_party_sh[p2]);
}

void SaveDataManager::Party_LockingAllChr() {
  for (int id : m_party_sh) m_chr_sh(id, CHR_SH_PARTY_LOCK) = 1;
}
