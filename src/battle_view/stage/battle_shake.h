#pragma once
#include <vector>

#include "engine/scene/object.h"

class BattleView;

// Jolts the stage sideways.
class BattleShake final : public Component {
 public:
  void fields(Fields& f) override;

  // Passed over while another one runs, and when the settings don't know the level.
  void Shake_Proc(int level);
  bool Shake_ProcEndWait() const { return m_routine.running(); }
  void Shake_StopProc();  // and puts the stage back

 private:
  Routine Shake_ProcAsync(float time, float amplitude, float repeat);
  void Place(float x);

  Ref<BattleView> m_view;
  // They rest at their parents' places, so that a zoom may go on meanwhile.
  std::vector<Ref<Object>> m_shake_targets;
  RunningRoutine m_routine;
};
