#include "frame/windows/list_controller.h"

#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "events/interpreter/event_manager.h"
#include "field/map_scene.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/ui_manager.h"

namespace {
// A back key that is still down has done its work here, and must not act in the talk that follows.
void GuardScriptFromBackKey() {
  if (EventManager* events = EventManager::Instance()) events->m_backkey_repeat_cancel = true;
}
}  // namespace

void ListBtn::fields(Fields& f) {
  Btn_Scroll::fields(f);
  f("title", m_title);
}

void ListBtn::Setup(ScrollCustom& list, int index, int row, const std::string& title) {
  if (m_title) m_title->setText(title);
  SelectIndex = row;
  m_self_p = index;
  list.SetDragEvent(*this);
}

void ListScroll::AddIndexes(int row, const std::string& title) {
  m_indexes.push_back(row);
  m_titleList.push_back(title);
}

void ListScroll::Release() {
  m_indexes.clear();
  m_titleList.clear();
}

void ListScroll::SetNodeCreateLength(int) {
  if (m_indexes.empty())
    AddIndexes(-1, LocaleTextNames::GetLocaleText(LocaleTextNames::UTIL_EMPTY_ID));
  NodeCreateLengthSetup(static_cast<int>(m_indexes.size()));
}

void ListScroll::SetNodeUnique(int row, Object& node) {
  if (auto* btn = node.get<ListBtn>()) btn->Setup(*this, row, m_indexes[row], m_titleList[row]);
}

int ListScroll::GetListLength() const {
  return GetFirstIndex() < 0 ? 0 : static_cast<int>(m_indexes.size());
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
  GuardScriptFromBackKey();
  m_read_pos_prev = now_pos;
  m_title = title;
  m_block = block;

  m_scroll->RemoveList();
  m_scroll->Release();
  for (int row = 0; row < std::ssize(title); ++row) m_scroll->AddIndexes(row, title[row]);
  m_scroll->CreateList();
  m_list_p = m_scroll->GetFirstIndex();
  if (auto* cursor = m_scroll->GetSelfRect()->get<Parent_BtnScroll>()) cursor->Reset();
  if (m_cursor_list) m_cursor_list->setActive(true);
  m_grid.Register(m_scroll->GetAllScrollBtns(), m_scroll->GetListLength(), m_list_p,
                  GridConnecter::eDir::Vert, 1, GridConnecter::eMove::SameAxisLoop,
                  GridConnecter::eMove::SameAxisLoop, m_scroll);
  m_scroll->SetScrollBarActive();
}

int ListController::MainProc() {
  UIManager* ui = UIManager::Instance();
  if (!m_enable || !ui) return -1;
  if (GamePadController::PUSH_CROSS_ONE()) {
    if (MapScene* map = MapScene::Live()) map->m_backkey_repeat_cancel = true;
    UIManager::RequestBtnClick(m_back_btn);
    return -1;
  }
  int sel, uniq, group;
  ui->GetAllBtnEvt(sel, uniq, group);
  m_grid.KeyProc();
  if (uniq == eButtonUniqueType::Menu_Back) return static_cast<int>(m_title.size()) - 1;
  if (group != BTN_GP_LIST || sel < 0) return -1;
  if (sel == m_list_p) {
    GuardScriptFromBackKey();
    return sel;
  }
  m_list_p = sel;
  m_grid.SearchBtnP(sel);
  return -1;
}

int ListController::Get_Jump_Event(int row) const {
  return row >= 0 && row < std::ssize(m_block) ? m_block[row] : 0;
}
