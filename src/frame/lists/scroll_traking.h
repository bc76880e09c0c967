#pragma once
#include <vector>

#include "engine/scene/object.h"

// Lets other elements follow a scrolling content.
class ScrollTraking final : public Component {
 public:
  static constexpr int kStepOrder = 20;  // after the content has moved
  void fields(Fields& f) override;
  void onCreate() override { ReSetPosition(); }
  void onStart() override { ReSetPosition(); }
  void onLateFrame() override;
  void ReSetPosition() { m_prev_pos = object().position(); }

 private:
  std::vector<Ref<Object>> m_trakings;
  Vec2 m_prev_pos;
  bool m_use_x = true, m_use_y = true;
};
