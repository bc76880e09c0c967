/*
 * Each frame moves the group's opacity down towards a faint minimum while one of the visible
 * graphics below this object overlaps the leader's rectangle in the window, and back up to full
 * otherwise.
 */
#include "field/widgets/room_for_leader.h"

#include "characters/leader_view.h"
#include "engine/base/clock.h"
#include "engine/engine.h"
#include "engine/ui/graphic.h"

void RoomForLeader::onStart() {
  m_canvas = object().get<Canvas>();
  m_group = object().get<Group>();
}

void RoomForLeader::onFrame() {
  if (!m_canvas->isEnabled()) return;
  const Rect leader = LeaderView::Area();
  const Vec2 from = leader.min() * Screen::size(), size = leader.size() * Screen::size();
  const bool over = IsOver({from.x, from.y, size.x, size.y});
  // The sign of the divisor sets the direction. From full opacity the fade ends at FAINT after 0.7
  // * 0.2 = 0.14 seconds.
  const float step = Time::delta() / (over ? -FADE_TIME : FADE_TIME);
  m_group->opacity = std::clamp(m_group->opacity + step, FAINT, 1.0f);
}

bool RoomForLeader::IsOver(Rect window) const {
  return std::ranges::any_of(object().allBelow<Graphic>(), [&](const Graphic* graphic) {
    const Object& shown = graphic->object();
    if (!graphic->live() || Group::opacityOf(shown) <= 0) return false;
    const Rect area = shown.rect();
    const Vec2 from = m_canvas->worldToWindow(shown.toWorld() * area.min());
    const Vec2 to = m_canvas->worldToWindow(shown.toWorld() * area.max());
    return Rect{from.x, from.y, to.x - from.x, to.y - from.y}.overlaps(window);
  });
}
