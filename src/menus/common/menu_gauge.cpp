#include "menus/common/menu_gauge.h"

#include <algorithm>

#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "menus/common/menu_text.h"

void MenuGauge::fields(Fields& f) {
  needed(f)("fill", m_fill);
  f("value", m_value)("floor", m_floor);
}

void MenuGauge::Set(int left, int max) {
  if (m_value) m_value->setText(MenuText::LeftMax(left, max));
  if (max <= 0) return SetFill(0);
  SetFill(m_floor + (1 - m_floor) * static_cast<float>(left) / static_cast<float>(max));
}

// The picture is repeated rather than stretched, so the bar's length is that of its area.
void MenuGauge::SetFill(float share) {
  m_share = std::clamp(share, 0.0f, 1.0f);
  m_fill->object().setActive(m_share > 0);
  m_fill->object().setAnchors({0, 0}, {m_share, 1});
}
