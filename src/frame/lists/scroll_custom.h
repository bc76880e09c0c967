#pragma once
#include <deque>
#include <functional>
#include <vector>

#include "engine/scene/template.h"
#include "frame/layout/directional_layout_group_custom.h"
#include "frame/lists/btn_scroll.h"
#include "frame/lists/scroll_rect_custom.h"

// The base of every scrolling list. However long a list is, it has only the nodes of its pool:
// those that leave one end come in again at the other one and are filled for the row that they now
// show.
//
// A list overrides SetNodeCreateLength to call NodeCreateLengthSetup with its number of rows (at
// least 1: an empty list shows a placeholder), and SetNodeUnique to fill a node. Its owner builds
// it with RemoveList, then its data, then CreateList.
//
// In a layout it stands on the scroll view's object and finds all parts by itself; its nodes are
// children "0", "1", ... of the content, or copies of the template `node`.
class ScrollCustom : public Component {
 public:
  enum class eScroll {
    Infinite,  // rows keep coming at both ends
    Def,       // one node a row
    ReCycle
  };
  enum class eDir { Vertical, Horizontal };
  static constexpr float SCROLL_SPD = 0.0001f, OVER_DOWN_RATE = 0.5f;
  static constexpr int kStepOrder = 10;  // after the scroll view has moved

  void fields(Fields& f) override;
  void onCreate() override;
  void onLateFrame() override { Proc_Upd(); }

  // --- what a list fills in
  virtual void SetNodeUnique(int row, Object& node) = 0;
  virtual void SetNodeCreateLength(int type) = 0;
  virtual int GetFirstIndex() const { return 0; }  // the identifier of row 0, -1 for none
  virtual int GetListLength() const { return 0; }  // without the placeholder

  // --- for its owner
  // `type` is the list's own kind of content. Does nothing until RemoveList.
  void CreateList(int type = -1);
  void RemoveList();
  void NodeCreateLengthSetup(int count);
  void SetDragEvent(Btn_Scroll& btn);  // a drag on the row scrolls the list
  std::vector<Button*> GetAllBtns() const;
  std::vector<Btn_Scroll*> GetAllScrollBtns() const;  // in the order of their rows
  Object* GetStartNodeObject() const;                 // the first node that can be clicked
  void SetScrollBarActive();
  bool CheckNeedScroll() const;
  int RowCount() const { return m_scroll_type == eScroll::ReCycle ? m_recycle_limit : m_used_len; }
  void Proc_Upd();        // recycles nodes; whoever moves the content himself calls it at once
  void ShowRow(int row);  // scrolls as far as needed

  ScrollRectCustom* GetScrollRectCustom() const { return m_scroll; }
  Object* GetSelfRect() const { return m_rt_self; }
  Object* GetParentRect() const { return m_rt_parent; }
  Vec2 GetCellSize() const { return m_nodes.empty() ? Vec2{} : m_nodes.front()->size(); }
  Vec2 GetSpace() const;  // between neighbours, on both axes

 protected:
  // From the layout.
  Ref<Object> m_rt_self, m_rt_parent;  // the content and its viewport
  Ref<ScrollRectCustom> m_scroll;
  Ref<DirectionalLayoutGroupCustom> m_layout;
  std::vector<Ref<Object>> m_nodes;
  eScroll m_scroll_type = eScroll::Def;
  int m_node_len = 10;
  eDir m_dir = eDir::Vertical;
  int m_row_cnt = 1;   // nodes in a line
  int m_hide_cnt = 2;  // lines that may scroll out of view before their nodes are used again

 private:
  void FindParts();
  void FindNodes();
  void CalcSize();
  void NodeUpd(int row, Object& node);
  bool NeedListUpd();
  void SetInfinite(bool infinite);
  bool AtEnd() const;
  void Shift(Object& node, int i, float sign) const;
  float Along(Vec2 v) const { return m_dir == eDir::Vertical ? v.y : v.x; }
  float ListPos() const;  // of the content; decreases towards later rows

  Ref<Template> m_node_template;
  std::vector<Vec2> m_nodes_init_pos;
  std::deque<Ref<Object>> m_node_list;  // the live ones in the order of their rows
  int m_cur_item_no = 0;                // the row of the first one
  Vec2 m_init_pos;
  float m_init_list_pos = 0, m_prev_pos = 0;  // list positions at the start and of the first node
  eScroll m_def_scroll_type = eScroll::Def;   // as the layout has it
  int m_used_len = 0, m_prev_node_len = -1, m_recycle_limit = 0;
  bool m_is_init_create = true, m_is_created = false, m_has_parts = false;
  float m_calc_size = 0, m_calc_size_reverse = 0, m_calc_hide_size = 0, m_calc_over_down_size = 0;
  int m_def_mod = 0, m_calc_def_row_cnt = 0;
};
