#pragma once
#include "engine/base/routine.h"

class BattleView;

// The last boss falls and rises as another, and the battle begins anew.
class LastBoss {
 public:
  explicit LastBoss(BattleView& view) : m_view(view) {}

  void LastBoss_Setup(int id, int next_id);  // nothing when no such enemy is there
  bool LastBoss_Proc();                      // one frame; false while there is nothing to do
  bool IsRunning() const { return !m_staging.done(); }

 private:
  Routine Staging_Async(int p, int next_id);
  int Play(int eff_id, int on_eny, int order, bool after_destroy = false);

  BattleView& m_view;
  Routine m_staging;
};
