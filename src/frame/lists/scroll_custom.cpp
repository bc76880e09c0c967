/*
 * Spreads a small pool of nodes over a list of any length. CreateList asks the derived list for
 * its length, puts the nodes at their first positions, fills them through NodeUpd and sizes the
 * content for all rows. From then on Proc_Upd, run each late frame or by whoever moves the
 * content, compares ListPos with m_prev_pos, the position of the first live line, and sends whole
 * lines of nodes to the other end. There m_node_list, m_cur_item_no and m_prev_pos must change
 * together.
 */
#include "frame/lists/scroll_custom.h"

#include "engine/base/log.h"
#include "engine/scene/fields.h"

void ScrollCustom::fields(Fields& f) {
  f("content", m_rt_self)("viewport", m_rt_parent)("scroll", m_scroll)("layout", m_layout);
  f("nodes", m_nodes)("node", m_node_template)("len", m_node_len);
  f("perLine", m_row_cnt)("hideLines", m_hide_cnt);
  f.oneOf("type", m_scroll_type,
          {{"infinite", eScroll::Infinite}, {"def", eScroll::Def}, {"recycle", eScroll::ReCycle}});
  f.oneOf("direction", m_dir, {{"vertical", eDir::Vertical}, {"horizontal", eDir::Horizontal}});
}

void ScrollCustom::onCreate() {
  FindParts();
}

void ScrollCustom::FindParts() {
  // CreateList may come before onCreate; whichever is first does the search, while m_scroll_type
  // still holds the layout's value that NodeCreateLengthSetup later overwrites.
  if (std::exchange(m_has_parts, true)) return;
  m_def_scroll_type = m_scroll_type;
  if (!m_scroll) m_scroll = object().above<ScrollRectCustom>();
  if (m_scroll) {
    if (!m_rt_self) m_rt_self = m_scroll->content;
    if (!m_rt_parent)
      m_rt_parent = m_scroll->viewport ? m_scroll->viewport.get() : &m_scroll->object();
  }
  if (m_rt_self && !m_layout) m_layout = m_rt_self->get<DirectionalLayoutGroupCustom>();
  if (m_rt_self) FindNodes();
  m_node_len = static_cast<int>(m_nodes.size());
  m_row_cnt = std::max(m_row_cnt, 1);
  if (!m_scroll || !m_rt_self || m_nodes.empty())
    Log::error("the list {} has no scroll view, no content or no nodes", object().name);
}

void ScrollCustom::FindNodes() {
  for (int i = 0; m_node_template && i < m_node_len; ++i)
    m_node_template->copy(m_rt_self, [&](Object& node) { node.name = std::to_string(i); });
  // Nodes set in the layout win. Otherwise the names must run without a gap: "0", "1", "3" gives
  // two nodes.
  if (!m_nodes.empty()) return;
  while (Object* node = m_rt_self->find(std::to_string(m_nodes.size()))) m_nodes.emplace_back(node);
}

Vec2 ScrollCustom::GetSpace() const {
  if (!m_layout) return {};
  // Across its lines a layout group counts from one line to the next.
  Vec2 space = m_layout->GetSpace();
  if (m_layout->GetConstraintCnt() > 1)
    (m_layout->IsHorizontal() ? space.y -= GetCellSize().y : space.x -= GetCellSize().x);
  return space;
}

void ScrollCustom::CalcSize() {
  const Vec2 pitch = GetCellSize() + GetSpace();
  m_calc_size = Along(pitch);
  m_calc_size_reverse = m_dir == eDir::Vertical ? pitch.x : pitch.y;
  m_def_mod = m_used_len % m_row_cnt;
  m_calc_def_row_cnt = m_used_len / m_row_cnt;
  m_calc_hide_size = m_calc_size * static_cast<float>(m_hide_cnt);
  m_calc_over_down_size = m_calc_size * OVER_DOWN_RATE;
}

// Decides between one node a row and recycling. With a pool of 10, a count of 4 uses 4 nodes as
// Def; 25 uses all 10 as ReCycle with m_recycle_limit 25. Infinite is overwritten here too;
// NeedListUpd brings it back for a list that is not recycled when its content is long enough.
void ScrollCustom::NodeCreateLengthSetup(int count) {
  const bool recycle = count > m_node_len;
  m_used_len = recycle ? m_node_len : std::max(count, 0);
  m_recycle_limit = count;
  m_scroll_type = recycle ? eScroll::ReCycle : eScroll::Def;
  CalcSize();
}

float ScrollCustom::ListPos() const {
  const Vec2 position = m_rt_self->position();
  return m_dir == eDir::Vertical ? -position.y : position.x;
}

void ScrollCustom::CreateList(int type) {
  FindParts();
  if (m_is_created || !m_scroll || !m_rt_self || m_nodes.empty()) return;
  m_is_created = true;
  m_rt_self->setPosition({m_rt_self->position().x, 0});

  m_used_len = m_node_len;
  SetNodeCreateLength(type);
  CalcSize();
  m_scroll->stopMovement();
  m_scroll->content = m_rt_self;
  m_scroll->horizontal = m_dir == eDir::Horizontal;
  m_scroll->vertical = m_dir == eDir::Vertical;
  m_scroll->inertia = true;
  m_scroll->deceleration = SCROLL_SPD;
  SetInfinite(m_scroll_type == eScroll::Infinite);

  // Only the first build finds the nodes where the layout put them; later ones find them where
  // Shift left them.
  if (m_is_init_create)
    for (const Ref<Object>& node : m_nodes) m_nodes_init_pos.push_back(node->position());
  for (int i = 0; i < m_node_len; ++i) {
    Object& node = *m_nodes[i];
    node.setPosition(m_nodes_init_pos[i]);
    node.setActive(i < m_used_len);
    if (i >= m_used_len) continue;
    m_node_list.emplace_back(&node);
    NodeUpd(i, node);
  }

  // Rounds up to whole lines: 25 rows at 3 a line make (25 + 2) / 3 = 9. The last line has no gap
  // after it, so one is taken off the length.
  const int lines = (RowCount() + m_row_cnt - 1) / m_row_cnt;
  float length = m_calc_size * static_cast<float>(lines) - Along(GetSpace());
  if (m_layout)
    length += m_dir == eDir::Vertical ? m_layout->m_padding_top + m_layout->m_padding_bottom
                                      : m_layout->m_padding_left + m_layout->m_padding_right;
  const Vec2 size = m_rt_self->size();
  m_rt_self->setSize(m_dir == eDir::Vertical ? Vec2{size.x, length} : Vec2{length, size.y});

  if (m_is_init_create) {
    m_init_pos = m_rt_self->position();
    m_init_list_pos = ListPos();
  }
  m_is_init_create = false;
  m_rt_self->setPosition(m_init_pos);
  m_prev_pos = ListPos();
  m_cur_item_no = 0;
  if (m_layout) m_layout->RunLayout();
}

void ScrollCustom::RemoveList() {
  if (!m_is_created) return;
  m_is_created = false;
  m_node_list.clear();
  m_scroll->stopMovement();
  m_rt_self->setPosition(m_init_pos);
  m_prev_pos = ListPos();
  m_prev_node_len = -1;
}

void ScrollCustom::NodeUpd(int row, Object& node) {
  // A recycled line can reach beyond the rows: with 25 rows at 3 a line, rows 25 and 26 are
  // hidden. An infinite list hides none, so its SetNodeUnique gets rows below 0 and past the
  // length.
  const bool shown = m_scroll_type != eScroll::ReCycle || (row >= 0 && row < m_recycle_limit);
  node.setActive(shown);
  if (shown) SetNodeUnique(row, node);
}

void ScrollCustom::SetInfinite(bool infinite) {
  m_scroll->movement = infinite ? ScrollView::Movement::Free : ScrollView::Movement::Elastic;
}

bool ScrollCustom::NeedListUpd() {
  const float length = Along(m_rt_self->size());
  if (length == 0) return false;
  if (std::exchange(m_prev_node_len, m_used_len) == m_used_len) return true;
  // Endless lists turn round only when there is more than the view shows.
  if (m_def_scroll_type == eScroll::Infinite && m_scroll_type != eScroll::ReCycle) {
    const bool infinite = Along(m_rt_parent->size()) < length - m_calc_size;
    m_scroll_type = infinite ? eScroll::Infinite : eScroll::Def;
    SetInfinite(infinite);
  }
  return true;
}

// No rows come after those that the nodes now show.
bool ScrollCustom::AtEnd() const {
  const float hidden = Along(m_rt_self->size()) - Along(m_rt_parent->size());
  const float beyond = m_dir == eDir::Horizontal ? m_calc_over_down_size : 0;
  // Vertically, with 980 of content in a view of 300, recycling stops once the first line has
  // passed 680: at 110 a line, after seven.
  return m_prev_pos - m_init_list_pos < beyond - hidden;
}

void ScrollCustom::Proc_Upd() {
  // A line size of 0 must not get further: m_prev_pos would not move and the loops below could run
  // forever.
  if (!m_is_created || m_node_list.empty() || !NeedListUpd() || m_scroll_type == eScroll::Def ||
      m_calc_size <= 0)
    return;
  const bool recycle = m_scroll_type == eScroll::ReCycle;
  // With lines of 110 and m_hide_cnt 2, a scroll of 230 passes the 220 and moves one line; the
  // remaining 120 does not, so a spare line stays before the view.
  while (m_prev_pos - ListPos() >= m_calc_hide_size && !(recycle && AtEnd())) {
    m_prev_pos -= m_calc_size;
    for (int i = 0; i < m_row_cnt; ++i) {
      Object& node = *m_node_list.front();
      m_node_list.pop_front();
      m_node_list.emplace_back(&node);
      Shift(node, i, 1);
      NodeUpd(m_cur_item_no++ + m_used_len, node);
    }
  }
  // A recycling list may go one line before its start, when the content is pulled past it; NodeUpd
  // hides those negative rows.
  while (ListPos() - m_prev_pos > 0 && !(recycle && m_prev_pos > m_init_list_pos)) {
    m_prev_pos += m_calc_size;
    for (int i = m_row_cnt - 1; i >= 0; --i) {
      Object& node = *m_node_list.back();
      m_node_list.pop_back();
      m_node_list.emplace_front(&node);
      Shift(node, i, -1);
      NodeUpd(--m_cur_item_no, node);
    }
  }
}

// Over the length of the pool, which may end within a line: then some nodes change their column.
void ScrollCustom::Shift(Object& node, int i, float sign) const {
  // The index i is the column of the lower of the two rows. With 10 nodes at 3 a line (m_def_mod
  // 1, 3 full lines), columns 0 and 1 go 3 lines on and 1 column right; column 2 goes 4 lines on
  // and 2 columns left, as row 2 becomes row 12.
  const int next = std::min(1, i / (m_row_cnt - m_def_mod));
  const float along = sign * m_calc_size * static_cast<float>(m_calc_def_row_cnt + next);
  const float across =
      sign * m_calc_size_reverse * static_cast<float>(m_def_mod - next * m_row_cnt);
  node.setPosition(node.position() +
                   (m_dir == eDir::Vertical ? Vec2{across, -along} : Vec2{along, -across}));
}

void ScrollCustom::ShowRow(int row) {
  if (!m_is_created || m_dir != eDir::Vertical || !CheckNeedScroll()) return;
  const float padding = m_layout ? m_layout->m_padding_top : 0;
  const float line = static_cast<float>(row / m_row_cnt);
  const float top = padding + m_calc_size * line, bottom = top + GetCellSize().y;
  const float view = m_rt_parent->size().y, end = m_rt_self->size().y - view;
  float y = m_rt_self->position().y;
  // The paddings belong to the first and the last line.
  if (y > top) y = line == 0 ? 0 : top;
  // Without padding, in a view of 300 with cells of 100 and lines of 110, row 5 has its bottom at
  // 650, so y becomes 350.
  if (y < bottom - view) y = row / m_row_cnt == (RowCount() - 1) / m_row_cnt ? end : bottom - view;
  m_scroll->stopMovement();
  m_rt_self->setPosition({m_rt_self->position().x, std::clamp(y, 0.0f, end)});
  Proc_Upd();
}

void ScrollCustom::SetDragEvent(Btn_Scroll& btn) {
  // Nodes are filled again and again; the action is set once and holds the scroll view, not the
  // list.
  if (btn.GetInitializeDragAction()) return;
  btn.SetInitializeDragAction([scroll = m_scroll](PointerEvent& event) {
    if (scroll) scroll->ChangeDragObject(event);
  });
}

std::vector<Button*> ScrollCustom::GetAllBtns() const {
  std::vector<Button*> btns;
  for (const Ref<Object>& node : m_node_list)
    if (auto* btn = node->get<Button>()) btns.push_back(btn);
  return btns;
}

std::vector<Btn_Scroll*> ScrollCustom::GetAllScrollBtns() const {
  std::vector<Btn_Scroll*> btns;
  for (const Ref<Object>& node : m_node_list)
    if (auto* btn = node->get<Btn_Scroll>()) btns.push_back(btn);
  return btns;
}

Object* ScrollCustom::GetStartNodeObject() const {
  for (const Ref<Object>& node : m_nodes)
    if (auto* btn = node->get<Button>(); btn && btn->interactable) return node;
  return nullptr;
}

void ScrollCustom::SetScrollBarActive() {
  if (m_scroll) m_scroll->SetVerticalScrollBarActive();
}

bool ScrollCustom::CheckNeedScroll() const {
  // Equal sizes count, which leaves ShowRow a clamp range of 0 to 0; a smaller content would turn
  // the range round, which std::clamp does not allow.
  return m_rt_self && m_rt_parent && Along(m_rt_self->size()) >= Along(m_rt_parent->size());
}
