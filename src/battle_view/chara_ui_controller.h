#pragma once
#include "engine/scene/object.h"

// The window of a fighter. So far it only has a place.
class CharaUIController : public Component {
 public:
  // Where effects on the fighter appear, in the world.
  Vec2 GetEffectCreatePosition(bool, float, bool) const { return object().worldPosition(); }
  bool m_buf_stack_wait_release = false;  // its stacked status icons wait for an effect
};
