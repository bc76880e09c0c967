#pragma once
#include "engine/scene/component.h"

class MapScene;

// The menu over the map. So far it closes at once.
class MenuScene final : public Component {
 public:
  void Initialize(MapScene&) {}
  bool TurnProc() { return true; }  // true once it is closed
  void FinishMenu() {}
  void Free() {}
};
