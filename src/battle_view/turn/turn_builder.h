#pragma once
#include <array>
#include <vector>

#include "battle/turn_records.h"
#include "battle_view/turn/turn_hits.h"
#include "engine/base/routine.h"

// Turns the records of an action into steps: once their effects are loaded it goes through them
// order number by order number, and within one number kind by kind.
class TurnBuilder {
 public:
  explicit TurnBuilder(BattleView& view) : m_view(view), m_hits(view) {}

  void ViewCtrl_Proc();
  bool ViewCtrl_IsNowWait() const { return m_run.running(); }
  TurnHits& Hits() { return m_hits; }

 private:
  using Record = sTurnViewData;

  Routine ViewCtrl_Proc_Async();
  bool LoadEffects();  // whether all have arrived
  void Build(std::vector<Record> records);
  void Pass(int order);
  template <class Func>
  void Each(int proc, Func func);  // of the present pass
  template <class Fits>
  std::vector<int> Slots(bool aly, Fits fits) const;

  void Frame(bool aly, const std::vector<int>& slots, bool zoom_out);
  void TurnTo(bool aly);
  void Caption(const Record& record);
  void Motion(const Record& record);
  void Hurt(const Record& record);
  void HurtEnd(const Record& record);
  void AlyDown(const Record& record);
  void Gauge(const Record& record);
  void Revival(const Record& record);
  void Darken(const Record& record);
  bool IsDown(const Record& record) const;

  BattleView& m_view;
  TurnHits m_hits;
  RunningRoutine m_run;

  // --- of the present run
  std::vector<Record> m_records;
  int m_order = 0;
  float m_spd = 1, m_figure_spd = 1;
  std::array<bool, 2> m_framed{};  // by side: its camera has all who take part in view
  bool m_special = false;          // shots that don't wait for each other
  const Record* m_last_down = nullptr;
};
