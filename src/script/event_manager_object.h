#pragma once
#include "engine/assets/curve.h"
#include "engine/assets/settings.h"

class EventManagerObject final : public SettingsOf<EventManagerObject> {
 public:
  Curve m_util_slowDonwCurve = Curve::linear(0, 0, 1, 1);  // how the camera comes to rest
  void fields(Fields& f) override { f("slow_down", m_util_slowDonwCurve); }
};
