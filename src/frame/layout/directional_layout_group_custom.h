#pragma once
#include <vector>

#include "engine/ui/graphic.h"

// Places the active children in rows or columns when a screen asks for it: after it has switched
// some on or off, or changed their texts.
class DirectionalLayoutGroupCustom final : public Component {
 public:
  enum class eDirection { Horizontal, Vertical };

  eDirection m_direction = eDirection::Horizontal;
  float m_padding_left = 0, m_padding_right = 0, m_padding_top = 0, m_padding_bottom = 0;
  // Along the direction the gap between neighbours; across it the way from one line to the next.
  Vec2 m_space;
  Align m_child_alignment = Align::UpperLeft;
  int m_constraint_count = 1;                  // children in a line; 1 for a single line
  bool m_content_size_filter = false;          // fits its own size along the direction
  bool m_content_size_filter_inverse = false;  // and across it
  Vec2 m_add_size_filter;                      // added to the fitted size
  std::vector<Ref<DirectionalLayoutGroupCustom>> m_childs;  // laid out before it

  void fields(Fields& f) override;
  void RunLayout();

  Vec2 GetSpace() const { return m_space; }
  int GetConstraintCnt() const { return m_constraint_count; }
  bool IsHorizontal() const { return m_direction == eDirection::Horizontal; }
  void ChildsAlloc(int count) { m_childs.assign(std::max(count, 0), {}); }
  void ChildsAdd(int slot, DirectionalLayoutGroupCustom* group);
  void ChildsReset() { m_childs.clear(); }
};
