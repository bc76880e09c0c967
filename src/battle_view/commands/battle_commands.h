#pragma once
#include "engine/scene/component.h"

class BattleView;

// The turn of an ally: he chooses by himself.
class BattleCommands final : public Component {
 public:
  void Initialize(BattleView& view);
  void Option_Proc() {}
  void Cmd_Init_PrevTurn();
  void Cmd_Init_Turn();
  void Cmd_Turn() {}
  void TgtSel_Update() {}

 private:
  Ref<BattleView> m_view;
};
