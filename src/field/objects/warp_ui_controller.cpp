/*
 * Lists the warp destinations and asks before it sends the player to one. Opening the screen
 * rebuilds the list: WarpScroll gathers and sorts the rows of the warp table, WarpNode shows one
 * of them, and the grid is registered anew over the buttons. From then on InputProc takes the
 * input, and a confirmed question hands the chosen row to m_func_warp. Initialize has to come
 * before the first warp, as that function is called without a check.
 */
#include "field/objects/warp_ui_controller.h"

#include <algorithm>

#include "core/story_flags.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "frame/input/game_pad_controller.h"
#include "frame/lists/parent_btn_scroll.h"
#include "frame/windows/item_ui_data_view.h"
#include "frame/windows/ui_manager.h"

using namespace LocaleTextNames;

void WarpNode::fields(Fields& f) {
  Btn_Scroll::fields(f);
  f("icon", m_icon)("text", m_text);
}

void WarpNode::Setup(ScrollCustom& list, int index, int p) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  m_text->setText(p == -1 ? GetLocaleText(UTIL_EMPTY_ID) : data.Warp_GetText(p));
  m_icon->setEnabled(p != -1);
  if (p != -1) ItemUIDataView::SetIconDataAtTexture(*m_icon, data.Warp_GetIcon(p), {});
  // The button carries the row of the table, which InputProc compares with m_list_p, while
  // m_self_p is the place in the sorted list.
  SelectIndex = p;
  m_self_p = index;
  list.SetDragEvent(*this);
}

void WarpScroll::SetNodeCreateLength(int) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  m_indexs.clear();
  for (int p = 0; p < data.m_warp.len(); ++p)
    if (!StoryFlags::Current()->CheckFlg(data.Warp_GetFlg(p))) m_indexs.push_back(p);
  // Stable, so that rows with an equal album value keep the table's order: values 2, 1, 2 for rows
  // 0, 1, 2 give 1, 0, 2.
  std::ranges::stable_sort(m_indexs, {}, [&](int p) { return data.Warp_GetAlbum(p); });
  // An empty list still gets one blank node. Its -1 makes GetListLength report 0, and InputProc
  // ignores a press on it.
  if (m_indexs.empty()) m_indexs.push_back(-1);
  NodeCreateLengthSetup(static_cast<int>(m_indexs.size()));
}

void WarpScroll::SetNodeUnique(int index, Object& node) {
  node.get<WarpNode>()->Setup(*this, index, m_indexs[index]);
}

int WarpScroll::GetListLength() const {
  return GetFirstIndex() == -1 ? 0 : static_cast<int>(m_indexs.size());
}

// --- the screen

void WarpUIController::fields(Fields& f) {
  f("scroll", m_scroll)("cursor", m_cursor)("back", m_back_btn);
}

void WarpUIController::Initialize(std::function<void(int)> func_warp,
                                  std::function<void(bool)> func_ui_hide) {
  // Comes before the functions are stored, so the first call closes the screen without telling the
  // map's interface.
  SetEnable(false);
  m_func_warp = std::move(func_warp);
  m_func_ui_hide = std::move(func_ui_hide);
}

void WarpUIController::SetEnable(bool enable) {
  m_enable = enable;
  object().setActive(enable);
  if (m_func_ui_hide) m_func_ui_hide(!enable);
  if (enable) SetList();
}

void WarpUIController::SetList() {
  m_scroll->RemoveList();
  m_scroll->CreateList();
  // Read after CreateList, because the rows are gathered while the list is made.
  m_list_p = m_scroll->GetFirstIndex();
  m_cursor->setActive(true);
  m_scroll->GetSelfRect()->get<Parent_BtnScroll>()->Reset();
  m_grid.Register(m_scroll->GetAllScrollBtns(), m_scroll->GetListLength(), m_list_p,
                  GridConnecter::eDir::Vert, COLUMNS, GridConnecter::eMove::SameAxisLoop,
                  GridConnecter::eMove::SameAxisLoop, m_scroll);
  m_scroll->SetScrollBarActive();
}

bool WarpUIController::InputProc() {
  if (!m_enable) return false;
  UIManager& ui = *UIManager::Instance();
  // An open message takes all the input, so the choice can't change under the question.
  if (ui.SysMes_IsEnabled()) {
    ui.SysMes_InputProcess();
    return true;
  }
  // The pad's button becomes a click on the back button, so both ways out end in the Menu_Back
  // branch.
  if (GamePadController::PUSH_CROSS_ONE()) UIManager::RequestBtnClick(m_back_btn);
  const auto [sel, uniq, group] = BtnEvent::Take();
  if (uniq == eButtonUniqueType::Menu_Back) {
    SetEnable(false);
    return true;
  }
  m_grid.KeyProc();
  if (group != BTN_GP_LIST || sel == -1) return true;
  // The first press on a row chooses it, the second asks. The row chosen on opening needs just
  // one.
  if (sel == m_list_p) {
    AskToWarp();
  } else {
    m_list_p = sel;
    m_grid.SearchBtnP(sel);
  }
  return true;
}

void WarpUIController::AskToWarp() {
  constexpr int CURSOR_ON_CANCEL = 1;
  m_cursor->setActive(false);
  UIManager::Instance()->SysMes_Register(
      {.text = Format(MENU_WARP_TEXT_ID,
                      {{"【マップ名】", LoadDataManager::Instance()->Warp_GetText(m_list_p)}}),
       .text_yes = MENU_WARP_YES_BTN_ID,
       .func_yes =
           [self = Ref(this)] {
             // Reads the row at the time of the answer. The Ref covers a screen that is gone by
             // then.
             if (self) self->m_func_warp(self->m_list_p);
           },
       .text_no = MENU_WARP_NO_BTN_ID,
       .func_util =
           [cursor = m_cursor] {
             if (cursor) cursor->setActive(true);
           },
       .skip_wait = true,
       .skip_filter_touch = true,
       .use_back_btn = true,
       .overwrite_cur_no = CURSOR_ON_CANCEL});
}
