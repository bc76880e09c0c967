#pragma once
#include "engine/scene/component.h"
#include "frame/windows/ui_manager.h"

class MapScene;

// The menu over the map.
class MenuScene final : public Component {
 public:
  struct eMenu {
    enum Value : int { Top, Item, Status, Ride, Save, Psv, Eqp, Config, Help, Monster, Story, Skl };
  };

  void ChangeMenu(int) {}
  void Initialize(MapScene&) {}
  // True once it is closed. The map has switched touches off, and the menu gives them back.
  bool TurnProc() {
    UIManager::Instance()->SetEventSystemEnable(true);
    return true;
  }
  void FinishMenu() {}
  void Free() {}
};
