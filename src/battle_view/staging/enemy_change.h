#pragma once
#include <vector>

#include "engine/base/routine.h"

class BattleView;

// An enemy turns into another before the player's eyes. The battle stands still meanwhile.
class EnemyChange {
 public:
  static constexpr int CHANGE_ORDER = 1700;  // of the effect that covers it

  explicit EnemyChange(BattleView& view) : m_view(view) {}

  void Start(int p, int id);  // not while another one runs; it ends with the battle
  bool IsChanging() const { return m_routine.running(); }

  // --- the two halves of any change
  void Replace(int p, int id, bool hp_reset);  // the new figure stands beside the old one
  void EnyChange_SetUI(int p);

 private:
  Routine EnyChange_Proc_Async(int p, int id);
  Routine Eny_Fade_Async(std::vector<int> enys, bool out, float time);

  BattleView& m_view;
  RunningRoutine m_routine;
};
