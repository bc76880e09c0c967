#pragma once
#include <vector>

#include "engine/assets/curve.h"
#include "engine/scene/object.h"

// Zooms and pans a view by moving and scaling what it shows.
class RectPinchi final : public Component {
 public:
  std::vector<Ref<Object>> m_targets;
  Curve ZoomCurve = Curve::linear(0, 0, 1, 1);

  void fields(Fields& f) override;
  void onStart() override;
  // The centre of the zoom.
  void SetCenterPositoonAtScreen(Vec2 pos);
  void SetCenterPositoonAtWorld(Vec2 pos) { m_centerPosition = pos; }
  void SetCenterPositoonAtView(Vec2 pos);
  // Begins a pan by that much.
  void SetAddPositionAtScreen(Vec2 pos);
  void SetAddPositionAtWorld(Vec2 pos);
  void SetAddPositionAtView(Vec2 pos);
  void SetZoomRate(float rate);
  void ResetZoomRate() { m_prevZoomRate = m_zoomRate; }
  void StopZoom() { m_zoomRate = m_shownZoomRate; }  // the next one begins where this one is
  void UpdatePinchi(float progress);                 // of zoom and pan, 0 to 1

 private:
  struct Rest {
    Vec2 position, scale;
  };
  std::vector<Rest> m_inits;  // how the targets were at first
  Vec2 m_centerPosition;
  float m_zoomRate = 1, m_prevZoomRate = 1, m_shownZoomRate = 1;
  Vec2 m_addPosition, m_prevAddPosition, m_AddTotalPosition;
  bool m_isAddPosition = false;
};
