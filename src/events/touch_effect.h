#pragma once
#include <vector>

#include "engine/scene/template.h"
#include "engine/ui/graphic.h"

// Marks where a finger taps, and the way it moves. The player can switch it off.
class TouchEffect final : public Component {
 public:
  void fields(Fields& f) override;
  void onFrame() override;

 private:
  static constexpr int MAX_LENGTH = 64;
  static constexpr float TIMER = 0.27f, SCALE_TAP = 1.5f, SCALE_SWIPE = 1.2f;
  struct cTouchEff {
    Ref<Image> m_img;
    float m_timer = 0;  // seconds that it still lives
    bool m_tap = false;
  };

  void Entry(Vec2 pos, bool tap);
  void Fade(cTouchEff& mark) const;

  Ref<Template> m_prefab;
  Ref<Sprite> m_swipe_img, m_tap_img;
  std::vector<cTouchEff> m_datas;
};
