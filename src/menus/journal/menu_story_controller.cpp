/*
 * Lists story chapters or quests, by tab, and shows the text of the chosen one. One scroll serves
 * both: its list type decides which table and which save flags an id is read against, so an id has
 * meaning only within its own tab. A change of tab rebuilds the list and selects its first entry.
 * Showing an entry also clears its new mark, both in the save data and on its row.
 */
#include "menus/journal/menu_story_controller.h"

#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/needed.h"
#include "frame/windows/item_ui_data_view.h"
#include "menus/common/menu_input.h"
#include "menus/common/menu_text.h"
#include "progress/save_data_manager.h"

using namespace LocaleTextNames;

// --- the list

void StoryNode::fields(Fields& f) {
  Btn_Scroll::fields(f);
  needed(f)("icon", m_icon)("title", m_text)("new", m_new_icon);
}

void StoryNode::Setup(const std::string& name, bool exists, bool is_new) {
  m_text->setText(name);
  m_icon->object().setActive(exists);
  ItemUIDataView::SetIconDataAtTexture(*m_icon, ConstantName::ICON_QST, Color{});
  m_new_icon->setActive(is_new);
}

void StoryScroll::SetNodeCreateLength(int type) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  std::vector<int> entries;
  if (type == eList::Qst)
    data.Qst_StoreIndex(entries);
  else
    data.Story_StoreIndex(entries);
  Register();
  // The ids keep the order in which the store call delivered them; nothing is sorted here.
  for (int p : entries) AddIndexes(p);
  IdScroll::SetNodeCreateLength(type);
}

void StoryScroll::SetNodeUnique(int index, Object& node) {
  const SaveDataManager& save = *SaveDataManager::Instance();
  const int p = GetID(index);
  if (auto* row = Bind<StoryNode>(index, node))
    row->Setup(GetName(p), p != EMPTY, IsQuests() ? save.Qst_IsNew(p) : save.Story_IsNew(p));
}

std::string StoryScroll::GetName(int p) const {
  const LoadDataManager& data = *LoadDataManager::Instance();
  if (p == EMPTY) return MenuText::Empty();
  return IsQuests() ? data.Qst_GetName(p, false) : data.Story_GetName(p, true);
}

void StoryScroll::ClearNewFlg(int p) {
  SaveDataManager& save = *SaveDataManager::Instance();
  if (IsQuests())
    save.Qst_NewOff(p);
  else
    save.Story_NewOff(p);
  // An entry may have no node at the moment. Then only the flag changes, and the row picks it up
  // when SetNodeUnique next fills it.
  if (const int node = GetNodeArrP(p); node >= 0) SetNodeUnique(GetIndexP(p), *m_nodes[node]);
}

// --- the screen

void MenuStoryController::fields(Fields& f) {
  needed(f)("tabs", m_tabs)("scroll", m_scroll)("heading", m_head_text)("subheading", m_sub_title);
  needed(f)("title", m_title)("detail", m_delta_space)("text", m_text)("cleared", m_clear);
}

void MenuStoryController::Initialize() {
  m_tabs->Initialize(StoryScroll::eList::Story);
  SetList();
}

void MenuStoryController::MainProc() {
  MenuInput::CancelClicks(GetBackBtn());
  m_tabs->KeyProc();
  m_scroll->KeyProc();
  const BtnEvent event = BtnEvent::Take();
  if (event.IsBack()) return BackToTop();
  // A change of tab ends the frame, so that an id from the old list is not read against the new
  // table.
  if (m_tabs->Proc(event.uniq)) return SetList();
  if (event.sel != -1 && event.sel != m_list_p) SetDelta(event.sel);
}

void MenuStoryController::SetList() {
  // Rebuild comes first, because IsQuests, and with it both headings, depends on the type of the
  // list.
  m_scroll->Rebuild(m_tabs->Now());
  m_head_text->setNumber(m_scroll->IsQuests() ? M_QST_TOP_ID : M_STORY_TOP_ID);
  m_sub_title->setNumber(m_scroll->IsQuests() ? M_QST_DELTA_ID : M_STORY_DELTA_ID);
  SetDelta(m_scroll->GetFirstIndex());
}

void MenuStoryController::SetDelta(int p) {
  m_list_p = p;
  m_scroll->Follow(p);
  m_title->setText(m_scroll->GetName(p));
  m_delta_space->setActive(p != IdScroll::EMPTY);
  // With an empty list the title shows the filler text and the pane stays hidden; going on would
  // look up EMPTY as an id.
  if (p == IdScroll::EMPTY) return;

  const LoadDataManager& data = *LoadDataManager::Instance();
  const bool quest = m_scroll->IsQuests();
  m_text->SetText(quest ? data.Qst_GetText(p) : data.Story_GetText(p));
  // Chapters have no cleared state, and the && keeps their ids from being looked up among the
  // quests.
  m_clear->setActive(quest && StoryFlags::Current()->CheckFlg(data.Qst_GetRewardFlg(p)));
  // Being selected counts as being read, so merely opening a tab clears the mark of its first
  // entry.
  m_scroll->ClearNewFlg(p);
}
