#include "frame/layout/directional_layout_group_custom.h"

#include "engine/scene/fields.h"

void DirectionalLayoutGroupCustom::fields(Fields& f) {
  f.oneOf("direction", m_direction,
          {{"horizontal", eDirection::Horizontal}, {"vertical", eDirection::Vertical}});
  alignField(f, m_child_alignment);
  Edges padding{m_padding_left, m_padding_bottom, m_padding_right, m_padding_top};
  f("padding", padding)("space", m_space)("perLine", m_constraint_count);
  m_padding_left = padding.left;
  m_padding_right = padding.right;
  m_padding_top = padding.top;
  m_padding_bottom = padding.bottom;
  f("fit", m_content_size_filter)("fitAcross", m_content_size_filter_inverse);
  f("addSize", m_add_size_filter)("first", m_childs);
}

void DirectionalLayoutGroupCustom::ChildsAdd(int slot, DirectionalLayoutGroupCustom* group) {
  if (slot >= 0 && slot < std::ssize(m_childs)) m_childs[slot] = group;
}

void DirectionalLayoutGroupCustom::RunLayout() {
  for (const Ref<DirectionalLayoutGroupCustom>& inner : m_childs)
    if (inner) inner->RunLayout();
  std::vector<Object*> placed;
  for (Object* child : object().children())
    if (child->isActive()) placed.push_back(child);
  if (placed.empty()) return;

  // Shares of the way from the left and from the top; the children's anchor lies there.
  const int alignment = static_cast<int>(m_child_alignment);
  const Vec2 share{static_cast<float>(alignment % 3) / 2, static_cast<float>(alignment / 3) / 2};
  const Vec2 start{(share.x < 1 ? m_padding_left : 0) - (share.x > 0 ? m_padding_right : 0),
                   (share.y > 0 ? m_padding_bottom : 0) - (share.y < 1 ? m_padding_top : 0)};
  const bool across = IsHorizontal();  // lines follow each other downwards
  const int count = static_cast<int>(placed.size());
  const int perLine = m_constraint_count > 1 ? m_constraint_count : count;
  const int lines = (count - 1) / perLine + 1;

  // In lines from the anchor on. The lines are aligned across the direction as a whole.
  Vec2 corner;  // where the next child's upper left corner comes
  float length = 0;
  for (int i = 0; i < count; ++i) {
    Object& child = *placed[i];
    const Vec2 size = child.size(), pivot = child.pivot();
    const float line = static_cast<float>(i / perLine) -
                       static_cast<float>(lines - 1) * (across ? share.y : share.x);
    if (i % perLine == 0) corner = start;
    if (across)
      corner.y = start.y + share.y * size.y - m_space.y * line;
    else
      corner.x = start.x - share.x * size.x + m_space.x * line;
    child.setAnchors({share.x, 1 - share.y}, {share.x, 1 - share.y});
    child.setSize(size);  // also one that was stretched until now
    child.setPosition(corner + Vec2{size.x * pivot.x, size.y * (pivot.y - 1)});
    if (across)
      corner.x += size.x + m_space.x;
    else
      corner.y -= size.y + m_space.y;
    length = std::max(length, across ? corner.x - start.x : start.y - corner.y);
  }

  if (m_content_size_filter) {
    // The padding counts once on the side that the children begin at, and twice around a middle.
    const Vec2 padding{std::abs(start.x) * (share.x == 0.5f ? 2 : 1),
                       std::abs(start.y) * (share.y == 0.5f ? 2 : 1)};
    const Vec2 first = placed.front()->size();
    const float more = static_cast<float>(lines - 1);
    Vec2 size = object().size();
    if (across || m_content_size_filter_inverse)
      size.x = padding.x + m_add_size_filter.x +
               (across ? length - m_space.x : first.x + m_space.x * more);
    if (!across || m_content_size_filter_inverse)
      size.y = padding.y + m_add_size_filter.y +
               (across ? first.y + m_space.y * more : length - m_space.y);
    object().setSize(size);
  }

  // Along the direction the first line's last or middle child comes to the anchor, and the others
  // move with it. Of an even number, the gap in the middle does.
  const float along = across ? share.x : share.y;
  if (along == 0) return;
  const int inLine = std::min(perLine, count);
  const Object& child = *placed[along == 1 ? inLine - 1 : (inLine - 1) / 2];
  const Vec2 size = child.size(),
             place = child.position() + size * (Vec2{share.x, 1 - share.y} - child.pivot());
  Vec2 move = across ? Vec2{start.x - place.x, 0} : Vec2{0, start.y - place.y};
  if (along == 0.5f && inLine % 2 == 0)
    move += across ? Vec2{-(size.x + m_space.x) / 2, 0} : Vec2{0, (size.y + m_space.y) / 2};
  for (Object* other : placed) other->setPosition(other->position() + move);
}
