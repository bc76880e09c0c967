#pragma once
#include "battle/battle_scene.h"

// What a victory brings. So far that is nothing.
class ResultUIController final : public Component {
 public:
  void Initialize() {}
  void ProcStart(BattleScene& btl, bool) { btl.RequestChangeProcResult(); }
  void MainProc(BattleScene& btl) { btl.RequestChangeProcBattleEnd(); }
};
