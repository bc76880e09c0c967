/*
 * Turns story flags into lasting marks in m_qst_by and pays out finished quests. Qst_Upd walks the
 * story entries and then the quests, marks those whose flag is on and keeps the first new one of
 * each kind for an announcement. Qst_IsPayable decides from flags alone; Qst_GetReward adds up
 * what is payable for its caller and marks it as paid.
 */
#include <algorithm>

#include "core/story_flags.h"
#include "data/load_data_manager.h"
#include "progress/save_data_manager.h"

// Which quests and story entries have been reached, paid and looked at.

int SaveDataManager::Qst_GetLen() const {
  return std::min(Data().m_qst.len(), QST_LENGTH);
}

int SaveDataManager::Story_GetLen() const {
  // Story marks share the rows of m_qst_by with the quests, hence the same limit.
  return std::min(Data().m_story.len(), QST_LENGTH);
}

void SaveDataManager::Qst_Upd() {
  Story_Upd();
  LoadDataManager& data = Data();
  for (int id = 0; id < Qst_GetLen(); ++id) {
    if (data.Qst_GetName(id, false).empty()) continue;  // an unused row
    Qst_Reach(id, QST_BY_RELEASE, data.Qst_GetReleaseFlg(id), m_qst_new_release_p);
    Qst_Reach(id, QST_BY_CLEAR, data.Qst_GetClearFlg(id), m_qet_new_clear_p);
  }
}

void SaveDataManager::Story_Upd() {
  for (int p = 0; p < Story_GetLen(); ++p)
    Qst_Reach(p, QST_BY_STROY_NEW, Data().Story_GetFlg(p), m_story_new_release_p);
}

// Marks an entry whose flag is on. The map's tags announce the first one.
void SaveDataManager::Qst_Reach(int p, int column, int flag, int& announced) {
  uint8_t& mark = m_qst_by(p, column);
  // A mark stays even when its flag goes off later.
  if (mark != 0 || !Flags().CheckFlg(flag)) return;
  mark = 1;
  // If 4 and 7 are reached in one pass with nothing waiting, both are marked and 4 is announced.
  if (announced == -1) announced = p;
}

bool SaveDataManager::Qst_IsPayable(int id) const {
  LoadDataManager& data = Data();
  int disable = data.Qst_GetDisableFlg(id);
  return (disable == 0 || !Flags().CheckFlg(disable)) &&
         !Flags().CheckFlg(data.Qst_GetRewardFlg(id)) && Flags().CheckFlg(data.Qst_GetClearFlg(id));
}

void SaveDataManager::Qst_GetReward(int& gold, std::vector<int>& items) {
  gold = 0;
  items.clear();
  for (int id = 0; id < Qst_GetLen(); ++id) {
    if (!Qst_IsPayable(id)) continue;
    gold += Data().Qst_GetGold(id);
    if (int item = Data().Qst_GetItem(id); item != -1) items.push_back(item);
    // Where the quest has a reward flag, turning it on keeps Qst_IsPayable from choosing the quest
    // again.
    Quest_SetRewardActive(id, true);
  }
}

bool SaveDataManager::Qst_CheckNewReward() const {
  for (int id = 0; id < Qst_GetLen(); ++id)
    if (Qst_IsPayable(id)) return true;
  return false;
}

void SaveDataManager::Quest_SetRewardActive(int id, bool enable) {
  m_qst_by(id, QST_BY_REWARD) = enable;
  if (int flag = Data().Qst_GetRewardFlg(id)) Flags().ms_EV_EF_SET(flag, enable);
  if (enable && m_qst_by(id, QST_BY_NEW) == 0) m_qst_by(id, QST_BY_NEW) = 1;
}

void SaveDataManager::Qst_Release(int p) {
  // This clears the story mark of the same number too. The flags stay as they are, so the next
  // Qst_Upd can mark the entry again.
  for (uint8_t& mark : m_qst_by.row(p)) mark = 0;
}
