#pragma once
#include "engine/scene/component.h"

class BattleScene;

// The end of a lost battle. So far every one leads back to the map.
class Btl_Lose final : public Component {
 public:
  void Initialize() {}
  void Proc_First(BattleScene& btl);
  void Proc_Main(BattleScene&) {}
};
