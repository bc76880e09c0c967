#pragma once
#include "engine/ui/canvas.h"

// What lies over the map lies over the balloons, too: the group beside it fades away while somebody
// talks.
class RoomForSpeech final : public Component {
 public:
  void onStart() override { m_group = object().get<Group>(); }
  void onFrame() override;

 private:
  static constexpr float HIDE_TIME = 0.15f, SHOW_TIME = 0.25f;

  Ref<Group> m_group;
};
