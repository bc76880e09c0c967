/*
 * Keeps the id and group entries behind a scrolling list and translates between ids, places in the
 * list and the nodes that show them. Rebuild recreates the rows, resets the cursor and then
 * registers the buttons for key input; registration comes after creation because it takes the
 * buttons that exist by then.
 */
#include "frame/lists/id_scroll.h"

#include <algorithm>

#include "frame/lists/parent_btn_scroll.h"
#include "frame/windows/ui_manager.h"

void IdScroll::AddSorted(std::vector<int> ids, const std::function<int(int)>& key, int group) {
  // Equal keys keep the order they came in.
  std::ranges::stable_sort(ids, {}, key);
  for (int id : ids) AddIndexes(id, group);
}

void IdScroll::SetNodeCreateLength(int type) {
  m_list_type = type;
  // An empty list gets one placeholder entry, which GetListLength counts as 0.
  if (m_indexs.empty()) AddIndexes(EMPTY);
  NodeCreateLengthSetup(static_cast<int>(m_indexs.size()));
}

int IdScroll::GetListLength() const {
  return GetFirstIndex() == EMPTY ? 0 : static_cast<int>(m_indexs.size());
}

IdScroll::sEntry IdScroll::At(int p) const {
  return p >= 0 && p < std::ssize(m_indexs) ? m_indexs[p] : sEntry{};
}

int IdScroll::GetIndexP(int id, int group) const {
  for (int p = 0; p < std::ssize(m_indexs); ++p)
    if (GetID(p) == id && (group == -1 || GetGroup(p) == group)) return p;
  return -1;
}

int IdScroll::GetNodeArrP(int id, int group) const {
  for (int i = 0; i < std::ssize(m_nodes); ++i) {
    const auto* row = m_nodes[i]->get<Btn_Scroll>();
    // Inactive nodes are passed over, so an id whose row isn't shown gives -1.
    if (!row || !m_nodes[i]->isActive() || GetID(row->m_self_p) != id) continue;
    if (group == -1 || GetGroup(row->m_self_p) == group) return i;
  }
  return -1;
}

void IdScroll::Rebuild(int type) {
  RemoveList();
  CreateList(type);
  if (Parent_BtnScroll* cursor = GetCursor()) cursor->Reset();
  m_grid.Register(GetAllScrollBtns(), GetListLength(), GetFirstIndex(), GridConnecter::eDir::Vert,
                  m_row_cnt, GridConnecter::eMove::SameAxisLoop, GridConnecter::eMove::SameAxisLoop,
                  this);
  SetScrollBarActive();
}

void IdScroll::Follow(int id, int group) {
  if (const int node = GetNodeArrP(id, group); node >= 0) m_grid.m_btn_p = node;
}

void IdScroll::MoveTo(int p) {
  // KeyProc takes 0 for ordinary key input, so that must not reach it.
  if (p <= 0) return;
  m_grid.KeyProc(p);
  if (UIManager* ui = UIManager::Instance()) ui->ResetBtnData();
}

Parent_BtnScroll* IdScroll::GetCursor() const {
  return m_rt_self ? m_rt_self->get<Parent_BtnScroll>() : nullptr;
}
