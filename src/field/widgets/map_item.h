#pragma once
#include "engine/scene/component.h"

class MapScene;

// Shows an item that was found, to use or to look at. So far it never opens.
class Map_Item final : public Component {
 public:
  void Initialize() {}
  void Register(int, int, bool) {}
  bool Proc(MapScene&) { return false; }
  bool IsEnable() { return m_enable; }
  bool m_enable = false;
  bool m_frame_skip = false;  // it was closed in this frame
};
