#pragma once
#include <vector>

#include "battle/turn_records.h"
#include "engine/base/math.h"

class BattleView;

// The effects and numbers of an action. They are made ahead and wait: an actor's motion sets off
// the effects tied to it, an effect reveals its numbers hit by hit, and what is still waiting when
// its step comes is started by that.
class TurnHits {
 public:
  using Records = std::vector<sTurnViewData>;
  explicit TurnHits(BattleView& view) : m_view(view) {}

  // --- for the records of one order number
  void Reset() { m_num_dic.clear(); }
  void ViewCtrl_Eff_Setup(const Records& pass, bool special);
  void ViewCtrl_Eff_SetWait(bool special);
  bool ViewCtrl_Num_Setup(const Records& pass);  // whether there were any
  void ViewCtrl_Num_SetWait();

  // --- asked for by effects at their moment
  void ViewCtrl_Eff_Play(int motion);
  void ViewCtrl_Num_Proc(int entry);

 private:
  struct sEffHold {
    int m_link, m_eff_p;
  };
  struct sNumHold {
    int m_link;
    int m_ctrl_p;     // its group of digits
    int m_digit_cnt;  // the hit that it belongs to
    int m_eff_p;      // goes with a critical one
    bool m_tgt_aly;
  };

  int CreateEffect(int eff_id, const sTurnViewData& record, Vec2 pos);
  void CreateNumber(const sTurnViewData& record);

  BattleView& m_view;
  std::vector<sEffHold> m_eff_dic;  // of the last pass
  bool m_eff_psv_wait_skip = false;
  std::vector<sNumHold> m_num_dic;  // of the last pass that had numbers
};
