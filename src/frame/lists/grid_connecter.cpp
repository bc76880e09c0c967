/*
 * Keeps a current button and moves it by keys over the rows of a list. KeyProc turns input into
 * Move, which asks Target for the row, has the list show it and then looks for the button that
 * carries it. Success raises a flag that KeyProc takes down with one click. Register has to come
 * first, and again when the buttons change.
 */
#include "frame/lists/grid_connecter.h"

#include "core/util_math.h"
#include "frame/input/game_pad_controller.h"
#include "frame/lists/scroll_custom.h"
#include "frame/windows/ui_manager.h"

void GridConnecter::Register(const std::vector<Btn_Scroll*>& btns, int list_len, int first_p,
                             eDir dir, int axis_cnt, eMove move_horiz, eMove move_vert,
                             ScrollCustom* scroll) {
  m_btns.assign(btns.begin(), btns.end());
  // Some lists don't tell their length.
  m_list_len = list_len > 0 || !scroll ? list_len : scroll->RowCount();
  m_dir = dir;
  m_axis_cnt = std::max(axis_cnt, 1);
  m_move_horiz = move_horiz;
  m_move_vert = move_vert;
  m_scroll = scroll;
  m_need_key_upd = false;
  m_btn_p = -1;
  for (int i = 0; i < std::ssize(m_btns) && m_btn_p < 0; ++i)
    if (m_btns[i] && m_btns[i]->SelectIndex == first_p) m_btn_p = i;
}

void GridConnecter::SearchBtnP(int btn_sel) {
  // Without an active match the current row stays.
  for (int i = 0; i < std::ssize(m_btns); ++i)
    if (m_btns[i] && m_btns[i]->object().isActive() && m_btns[i]->SelectIndex == btn_sel)
      m_btn_p = i;
}

Btn_Scroll* GridConnecter::Now() const {
  return m_btn_p >= 0 && m_btn_p < std::ssize(m_btns) ? m_btns[m_btn_p].get() : nullptr;
}

void GridConnecter::KeyProc(int down_cnt) {
  if (m_btns.empty()) return;
  if (down_cnt > 0) {
    while (down_cnt-- > 0) Move(0, -1);
    // Passing several rows ends in one click on the last, and the row's own flags come back after
    // it.
    Btn_Scroll* now = Now();
    if (!now || !std::exchange(m_need_key_upd, false)) return;
    const bool silent = std::exchange(now->SeCancel, true);
    const bool jumps = std::exchange(now->m_skip_cursor_anim, true);
    UIManager::RequestBtnClick(&now->object());
    now->SeCancel = silent;
    now->m_skip_cursor_anim = jumps;
    return;
  }
  using Pad = GamePadController;
  bool confirm = false;
  if (Pad::PUSH_UP())
    Move(0, 1);
  else if (Pad::PUSH_DOWN())
    Move(0, -1);
  else if (Pad::PUSH_LEFT())
    Move(-1, 0);
  else if (Pad::PUSH_RIGHT())
    Move(1, 0);
  else
    confirm = Pad::PUSH_CIRCLE_ONE();
  Btn_Scroll* now = Now();
  if (now && (std::exchange(m_need_key_upd, false) || confirm))
    UIManager::RequestBtnClick(&now->object());
}

void GridConnecter::Move(int x, int y) {
  const Btn_Scroll* now = Now();
  if (!now || m_dir != eDir::Vert || m_list_len <= 0) return;
  const int target = Target(now->m_self_p, x, y);
  if (target == now->m_self_p) return;
  // The list may have to bring the row in before there is a button for it.
  if (m_scroll) m_scroll->ShowRow(target);
  // Searched by the row's place in the list, not by its position among the buttons. If no active
  // button shows the target, the current row stays.
  for (int i = 0; i < std::ssize(m_btns); ++i) {
    if (!m_btns[i] || !m_btns[i]->object().isActive() || m_btns[i]->m_self_p != target) continue;
    m_btn_p = i;
    m_need_key_upd = true;
    return;
  }
}

int GridConnecter::Target(int now, int x, int y) const {
  const int column = now % m_axis_cnt;
  if (x != 0 && m_move_horiz == eMove::SameAxisLoop) {
    // With 3 columns and 8 rows, row 7 moves between 6 and 7, as the last line is short.
    const int first = now - column, last = std::min(first + m_axis_cnt, m_list_len) - 1;
    return Util::Clamp_Loop(now + x, first, last);
  }
  // Over an end of the list it goes on at the other one, in its column.
  const int target = now + x - y * m_axis_cnt;
  // With 3 columns and 8 rows, down from 7 gives 10 and so 1.
  if (target >= m_list_len) return target % m_axis_cnt;
  if (target >= 0) return target;
  // In the same list, up from 2 gives -1 and so 5, the last row in column 2.
  return column + (m_list_len - 1 - column) / m_axis_cnt * m_axis_cnt;
}
