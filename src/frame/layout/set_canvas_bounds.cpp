/*
 * Turns the screen's safe area into anchors for panels, or shifts a single element when that area
 * differs from the screen. The base onCreate passes the area and the screen size to a virtual
 * method, in which each kind picks its edges. This runs once, at creation.
 */
#include "frame/layout/set_canvas_bounds.h"

#include "core/util_extension.h"
#include "engine/engine.h"

Rect SetCanvasBounds::GetSafeArea() {
  return Screen::safeArea();
}

void SetCanvasBounds::onCreate() {
  UppdateTargetPanels(GetSafeArea(), Screen::size().x, Screen::size().y);
}

void SetCanvasBounds::SetAnchors(Vec2 min, Vec2 max) {
  for (const Ref<Object>& panel : m_TargetPanels)
    if (panel) panel->setAnchors(min, max);
}

void SetCanvasBounds::UppdateTargetPanels(Rect area, float w, float h) {
  SetAnchors(area.min() / Vec2{w, h}, area.max() / Vec2{w, h});
}

void SetCanvasBounds_OnlyX::UppdateTargetPanels(Rect area, float w, float) {
  SetAnchors({area.min().x / w, 0}, {area.max().x / w, 1});
}

void SetCanvasBounds_OnlyY::UppdateTargetPanels(Rect area, float, float h) {
  SetAnchors({0, area.min().y / h}, {1, area.max().y / h});
}

void SetCanvasBounds_RateX::fields(Fields& f) {
  SetCanvasBounds::fields(f);
  f("rateX", m_rateX);
}

void SetCanvasBounds_RateX::UppdateTargetPanels(Rect area, float w, float h) {
  // With a rate of 0.5, an area from 100 to 1900 on a width of 2000 gives 0.025 and 0.975 instead
  // of 0.05 and 0.95.
  SetAnchors({area.min().x / w * m_rateX, area.min().y / h},
             {1 - m_rateX * (1 - area.max().x / w), area.max().y / h});
}

void SetCanvasBounds_ScallY::UppdateTargetPanels(Rect area, float w, float h) {
  SetCanvasBounds::UppdateTargetPanels(area, w, h);
  // An area of 90% of the height takes 0.1 off the scale, so 1 becomes 0.9.
  const float lost = 1 - area.h / h;
  for (const Ref<Object>& panel : m_TargetPanels)
    if (panel) panel->setScale(panel->scale() - Vec2{lost, lost});
}

void SafeAreaCorrect::fields(Fields& f) {
  f("setX", m_set_x)("setY", m_set_y)("addX", m_add_x)("addY", m_add_y);
}

void SafeAreaCorrect::onCreate() {
  const Rect area = Screen::safeArea();
  Vec2 pos = object().position();
  // Without a set value the addition counts from the present position.
  if (TruncToInt(area.x) != 0 || TruncToInt(area.w) != Screen::width())
    pos.x = m_set_x.value_or(pos.x) + m_add_x.value_or(0);
  if (TruncToInt(area.y) != 0 || TruncToInt(area.h) != Screen::height())
    pos.y = m_set_y.value_or(pos.y) + m_add_y.value_or(0);
  object().setPosition(pos);
}
