/*
 * Fills a scrolling list with titles and turns clicks into a chosen row. Register stores titles
 * and block numbers and builds the rows; MainProc is then polled, and Get_Jump_Event turns the row
 * it returns into its block. Titles and blocks are both indexed by row number, so they must come
 * in the same order.
 */
#include "frame/windows/list_controller.h"

#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/ui_manager.h"

void ListBtn::fields(Fields& f) {
  Btn_Scroll::fields(f);
  needed(f)("title", m_title);
}

void ListBtn::Setup(const std::string& title) {
  m_title->setText(title);
}

void ListScroll::SetNodeUnique(int index, Object& node) {
  using namespace LocaleTextNames;
  if (ListBtn* row = Bind<ListBtn>(index, node))
    row->Setup(GetID(index) == EMPTY ? GetLocaleText(UTIL_EMPTY_ID) : m_titleList[index]);
}

void ListController::fields(Fields& f) {
  f("back", m_back_btn)("scroll", m_scroll)("cursor", m_cursor_list);
}

void ListController::SetEnable(bool enable) {
  m_enable = enable;
  object().setActive(enable);
}

void ListController::Register(int, int, const std::vector<std::string>& title,
                              const std::vector<int>& block, int now_pos) {
  if (!m_scroll) return;
  SetEnable(true);
  m_read_pos_prev = now_pos;
  m_block = block;
  m_scroll->m_titleList = title;
  m_scroll->Register();
  for (int row = 0; row < std::ssize(title); ++row) m_scroll->AddIndexes(row);
  m_scroll->Rebuild();
  // This row counts as having the cursor from the start, so a single press on it already chooses
  // it.
  m_list_p = m_scroll->GetFirstIndex();
  if (m_cursor_list) m_cursor_list->setActive(true);
}

int ListController::MainProc() {
  UIManager* ui = UIManager::Instance();
  if (!m_enable || !ui) return -1;
  if (GamePadController::PUSH_CROSS_ONE()) {
    UIManager::RequestBtnClick(m_back_btn);
    return -1;
  }
  const auto [sel, uniq, group] = BtnEvent::Take();
  m_scroll->KeyProc();
  // The back button answers as if the last row were chosen: 3 in a list of 4.
  if (uniq == eButtonUniqueType::Menu_Back) return m_scroll->GetListLength() - 1;
  if (group != BTN_GP_LIST || sel < 0) return -1;
  if (sel == m_list_p) return sel;
  m_list_p = sel;
  m_scroll->Follow(sel);
  return -1;
}

int ListController::Get_Jump_Event(int row) const {
  // A row without a block gives 0.
  return row >= 0 && row < std::ssize(m_block) ? m_block[row] : 0;
}
