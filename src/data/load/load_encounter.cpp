/*
 * Finds the encounter areas of a map, draws a formation for one by weight, and fills the user
 * cache with its enemies. The cache also carries the chosen row, m_encnt_tbl_p, which the battle
 * music is read from.
 */
#include "core/story_flags.h"
#include "data/asset_names.h"
#include "data/audio/audio_manager.h"
#include "data/load_data_manager.h"
#include "data/weighted.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

// Encounters: where enemies wait, in which formations, and how many come.

namespace {
// A formation that appears in the course of the story.
constexpr int HIDDEN_ID = 201, HIDDEN_FLG = 621;
}  // namespace

Rect LoadDataManager::Encnt_List_GetRect(int p) const {
  const EncounterAreaRow& row = m_encnt_list[p];
  return AreaRect(row.x, row.y, row.w, row.h);
}

int LoadDataManager::Encnt_List_GetCreateLength(int map) const {
  int length = 0;
  for (const EncounterAreaRow& row : m_encnt_list) length += row.map == map;
  return length;
}

// Finds the map's area number k, counted from 0, so k runs up to one less than
// Encnt_List_GetCreateLength. k goes down only on rows of this map.
int LoadDataManager::Encnt_List_GetCtrlID(int map, int k) const {
  for (int p = 0; p < m_encnt_list.len(); ++p)
    if (m_encnt_list[p].map == map && k-- == 0) return p;
  return -1;
}

std::string LoadDataManager::Encnt_List_GetEvt(int p, const StoryFlags& evt_m, bool start) const {
  // The sea and generated floors have areas of their own, without a row.
  if (p < 0 || p >= m_encnt_list.len()) return {};
  // Each area has two events, the first for the start and the second for the other case. A
  // disable_flg of 0 means that nothing switches the event off.
  const EncounterAreaRow::Event& event = m_encnt_list[p].evt[start ? 0 : 1];
  bool disabled = event.disable_flg != 0 && evt_m.CheckFlg(event.disable_flg);
  return event.id == -1 || disabled ? std::string() : BtlEvt_GetEvt(event.id);
}

// m_encnt_tbl_p has to name a valid row before this is called, as it is used without a test.
void LoadDataManager::Encnt_Tbl_BtlBgmPlay() const {
  int bgm = m_encnt_tbl[UserCacheManager::Instance()->m_encnt_tbl_p].bgm;
  AudioManager::Instance()->BGM_Play(BgmNames::GetFileName(bgm), -1, -1, true);
}

int LoadDataManager::Encnt_Tbl_GetArrNumFromCtrlAndID(int ctrl, int id) const {
  for (int p = 0; p < m_encnt_tbl.len(); ++p)
    if (m_encnt_tbl[p].ctrl == ctrl && m_encnt_tbl[p].id == id) return p;
  return -1;
}

int LoadDataManager::Encnt_Tbl_GetArrNumFromCtrl(int ctrl) const {
  std::vector<int> weights;
  // Rows of other areas get the weight 0 instead of being left out, so that a place in the list is
  // still the row's number in the table.
  for (const EncounterRow& row : m_encnt_tbl) weights.push_back(row.ctrl == ctrl ? row.rate : 0);
  return DrawWeighted(weights);
}

int LoadDataManager::Encnt_Tbl_GetUseID_FromCtrID(int ctrl) const {
  const StoryFlags& events = *StoryFlags::Current();
  // A row needs its own flag set and its skip flag unset, where a skip flag of 0 means none. The
  // hidden formation waits for a flag of its own besides.
  auto usable = [&](const EncounterRow& row) {
    return row.ctrl == ctrl && events.CheckFlg(row.flg) &&
           (row.skip_flg == 0 || !events.CheckFlg(row.skip_flg)) &&
           (row.id != HIDDEN_ID || events.CheckFlg(HIDDEN_FLG));
  };
  std::vector<int> weights;
  for (const EncounterRow& row : m_encnt_tbl) weights.push_back(usable(row) ? row.rate : 0);
  return DrawWeighted(weights);
}

int LoadDataManager::Encnt_Tbl_GetEnyIDs(int p) const {
  UserCacheManager& cache = *UserCacheManager::Instance();
  const SaveDataManager& save = *SaveDataManager::Instance();
  Random& random = Random::shared();
  // A formation already in the cache is used once as it stands: the mark is cleared, and the next
  // call draws anew.
  if (cache.m_encnt_eny_id_use) {
    cache.m_encnt_eny_id_use = false;
    return cache.m_encnt_eny_len;
  }

  constexpr int kGroups = 5, kSlots = 5;
  bool limited = save.Rogue_IsEnable() && save.Rogue_GetLevel() == 1;
  int filled = 0;
  for (int g = 0; g < kGroups; ++g) {
    const EncounterRow::Group& group = m_encnt_tbl[p].eny[g];
    int id = group.rate < 1 ? -1 : group.id;
    // A rate of 100 or more needs no draw, and one below 1 has already emptied the group.
    if (group.rate >= 1 && group.rate < 100 && random.range(0, 100) >= group.rate) id = -1;
    // Nobody begins the dungeon against a crowd.
    if (limited && filled >= 2) id = -1;
    // Equal bounds give a fixed count without a draw. Counts above kSlots are cut off by the loop
    // below.
    int count = group.min == group.max ? group.min : random.range(group.min, group.max + 1);
    for (int s = 0; s < kSlots; ++s) {
      bool taken = s < count;
      // Slots beyond the count are overwritten with -1, so that no enemy of an earlier formation
      // remains.
      cache.m_encnt_eny(g, s, 0) = taken ? id : -1;
      cache.m_encnt_eny(g, s, 1) = group.plat;
      // The limit is tested only between groups. With counts of 1, 2 and 1, the second group still
      // comes whole and makes 3, and the third is left empty.
      filled += taken;
    }
  }
  // The length is that of the whole grid, 5 * 5 = 25 with the empty slots, so readers have to skip
  // ids of -1.
  return cache.m_encnt_eny_len = kGroups * kSlots;
}
