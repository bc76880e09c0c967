#pragma once
#include "engine/scene/component.h"

class BattleScene;

// Shows who is to act next. So far it shows nothing.
class Btl_Order final : public Component {
 public:
  void Initialize(BattleScene&) {}
  void Node_MoveAll(BattleScene&, float) {}  // to their action counters
};
