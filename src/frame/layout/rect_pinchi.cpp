/*
 * Zooms and pans the targets from the poses recorded at start, so errors don't pile up over
 * frames. The setters store the old and the new goal, and UpdatePinchi blends between them as its
 * progress goes to 1.
 */
#include "frame/layout/rect_pinchi.h"

#include <algorithm>

#include "engine/draw/camera.h"
#include "engine/scene/fields.h"

void RectPinchi::fields(Fields& f) {
  f("targets", m_targets)("ZoomCurve", ZoomCurve);
}

void RectPinchi::onStart() {
  // An empty target still gets an entry, because both vectors are read by the same index.
  for (const Ref<Object>& target : m_targets)
    m_inits.push_back(target ? Rest{target->worldPosition(), target->scale()} : Rest{});
}

void RectPinchi::SetCenterPositoonAtScreen(Vec2 pos) {
  SetCenterPositoonAtWorld(Camera::main()->screenToWorld(pos));
}

void RectPinchi::SetCenterPositoonAtView(Vec2 pos) {
  SetCenterPositoonAtWorld(Camera::main()->viewportToWorld(pos));
}

void RectPinchi::SetAddPositionAtScreen(Vec2 pos) {
  SetAddPositionAtWorld(Camera::main()->screenToWorld(pos));
}

void RectPinchi::SetAddPositionAtView(Vec2 pos) {
  SetAddPositionAtWorld(Camera::main()->viewportToWorld(pos));
}

void RectPinchi::SetAddPositionAtWorld(Vec2 pos) {
  // The pan begins at the previous goal, even if that wasn't reached.
  m_prevAddPosition = std::exchange(m_addPosition, pos);
  m_isAddPosition = true;
}

void RectPinchi::SetZoomRate(float rate) {
  m_prevZoomRate = std::exchange(m_zoomRate, rate);
}

void RectPinchi::UpdatePinchi(float progress) {
  const float zoom = m_shownZoomRate = lerp(m_prevZoomRate, m_zoomRate, ZoomCurve.at(progress));
  if (m_isAddPosition)
    m_AddTotalPosition = lerp(m_prevAddPosition, m_addPosition, std::clamp(progress, 0.0f, 1.0f));
  for (size_t i = 0; i < m_inits.size(); ++i) {
    if (!m_targets[i]) continue;
    const Rest& rest = m_inits[i];
    m_targets[i]->setScale(rest.scale * zoom);
    // With the centre at x 100 and zoom 2, a target resting at 300 goes to 500 plus the pan.
    m_targets[i]->setWorldPosition(m_centerPosition + (rest.position - m_centerPosition) * zoom +
                                   m_AddTotalPosition);
  }
  if (progress >= 1) m_isAddPosition = false;
}
