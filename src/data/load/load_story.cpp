/*
 * Prepares bounty texts, story titles and menu tips for display, and lists the bounties and story
 * entries already open. Both StoreIndex methods walk their table backwards, so the highest index
 * comes first, and append to the caller's list without clearing it.
 */
#include "core/story_flags.h"
#include "core/util_text.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "data/weighted.h"
#include "progress/save_data_manager.h"

// Bounties, the story log and the tips of the menu.

std::string LoadDataManager::Qst_GetText(int id) const {
  constexpr size_t kCode = 2, kDigits = 6;
  std::string text = LineBreaks(m_qst[id].desc);
  // The first mark carries the colour of all.
  if (size_t at = text.find("%x"); at != std::string::npos) {
    // The six digits are read and cut out before the marks are replaced, so '%xff0000Boss%z' first
    // becomes '%xBoss%z'. Later marks carry no digits of their own and take the same colour.
    std::string color = text.substr(at + kCode, kDigits);
    text.erase(at + kCode, kDigits);
    Util::ReplaceAll(text, "%x", "<color=#" + color + ">");
  }
  Util::ReplaceAll(text, "%z", "</color>");
  return text;
}

Vec2 LoadDataManager::Qst_GetPos(int id) const {
  return {static_cast<float>(m_qst[id].x), static_cast<float>(m_qst[id].y)};
}

void LoadDataManager::Qst_StoreIndex(std::vector<int>& list) const {
  for (int id = m_qst.len() - 1; id >= 0; --id)
    if (SaveDataManager::Instance()->Qst_IsRelease(id)) list.push_back(id);
}

std::string LoadDataManager::Story_GetName(int p, bool need_num) const {
  if (!need_num) return m_story[p].name;
  int number = m_story[p].id + 1;
  std::string text = LocaleTextNames::GetLocaleText(LocaleTextNames::M_QST_NODE_FORMAT_ID);
  // Ids count from 0 and the shown number from 1, padded to two digits: id 4 reads 05.
  Util::ReplaceAll(text, "【番号】", (number <= 9 ? "0" : "") + std::to_string(number));
  Util::ReplaceAll(text, "【クエスト名】", m_story[p].name);
  return Util_Game::ConvCharaName(text);
}

void LoadDataManager::Story_StoreIndex(std::vector<int>& list) const {
  for (int p = m_story.len() - 1; p >= 0; --p)
    if (StoryFlags::Current()->CheckFlg(m_story[p].flg)) list.push_back(p);
}

std::string LoadDataManager::TIPS_GetText() const {
  std::vector<int> weights;
  for (const TipRow& row : m_tips)
    weights.push_back(StoryFlags::Current()->CheckFlg(row.flg) ? row.priority : 0);
  return m_tips[std::max(DrawWeighted(weights), 0)].text;
}
