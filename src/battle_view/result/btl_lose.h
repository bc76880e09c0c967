#pragma once
#include "battle/battle_scene.h"

// The end of a lost battle. So far every one leads back to the map.
class Btl_Lose final : public Component {
 public:
  void Initialize() {}
  void Proc_First(BattleScene& btl) { btl.RequestTurnChange(BattleScene::TURN_FINISH); }
  void Proc_Main(BattleScene&) {}
};
