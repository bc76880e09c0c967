#pragma once
#include "engine/scene/component.h"

class BattleScene;

// What a victory brings. So far that is nothing.
class ResultUIController final : public Component {
 public:
  void Initialize() {}
  void ProcStart(BattleScene& btl, bool skip_ui);
  void MainProc(BattleScene& btl);
};
