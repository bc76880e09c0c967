#pragma once
#include "engine/ui/graphic.h"

// A bar that shows a share, with its numbers when the layout has a text for them
// (Prefabs/parts/gauge).
class MenuGauge final : public Component {
 public:
  void fields(Fields& f) override;

  void Set(int left, int max);  // empty when there is no maximum
  void SetFill(float share);
  void SetSprite(Sprite* sprite) { m_fill->setSprite(sprite); }

 private:
  Ref<Image> m_fill;
  Ref<Text> m_value;
  float m_floor = 0;  // what Set shows even when nothing is left
  float m_share = 1;
};
