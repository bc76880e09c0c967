#pragma once
#include "engine/ui/canvas.h"

// What is announced over the map turns faint while the leader is under it. It stands beside the
// canvas and a group of what it watches.
class RoomForLeader final : public Component {
 public:
  void onStart() override;
  void onFrame() override;

 private:
  static constexpr float FADE_TIME = 0.2f, FAINT = 0.3f;

  bool IsOver(Rect window) const;

  Ref<Canvas> m_canvas;
  Ref<Group> m_group;
};
