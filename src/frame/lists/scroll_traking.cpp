/*
 * Adds what the object moved since the last reading to the targets' own positions, on the axes
 * switched on, so that their offsets to it stay.
 */
#include "frame/lists/scroll_traking.h"

#include "engine/scene/fields.h"

void ScrollTraking::fields(Fields& f) {
  f("targets", m_trakings)("useX", m_use_x)("useY", m_use_y);
}

void ScrollTraking::onLateFrame() {
  const Vec2 moved = object().position() - m_prev_pos;
  ReSetPosition();
  const Vec2 used{m_use_x ? moved.x : 0, m_use_y ? moved.y : 0};
  if (used == Vec2{}) return;
  for (const Ref<Object>& tracking : m_trakings)
    if (tracking) tracking->setPosition(tracking->position() + used);
}
