#pragma once
#include <vector>

#include "battle/battle_names.h"

// A visible consequence that the rules have written down.
struct sTurnViewData {
  int m_proc = BattleNames::eTurnView::Wait;
  bool m_tgt_aly = true;
  int m_tgt_p = 0;
  float m_delay = 0;  // seconds
  int m_kind = -1;    // of a caption an eActView, of a number an eViewCtrl_Num
  int m_val = -1;     // what a caption names; the effect; the number; the motion
  int m_val_2 = 0;    // a caption's second value; the hit of a number; an effect's ePlace
  int m_repeat = 0;   // earlier ones like it on the same target, which it must not cover
  int m_entry = -1;   // what others know an effect or a motion by
  int m_link = -1;    // the motion that sets an effect off; the effect that reveals a number
  int m_eff_id = -1;  // goes with a critical number
  bool m_skip_wait = false, m_same_tim_play = false, m_cam_move_skip = false;
  int m_proc_order = 0;

  enum ePlace { AT_TGT, ONE_DRAW, CENTER };
  bool IsTgt(bool aly, int p) const { return m_tgt_aly == aly && m_tgt_p == p; }
};

// The rules draw nothing: they write down here what is to be seen of an action, each with a number
// that tells the order. The screen then takes the list and plays it.
class TurnRecords {
 public:
  static constexpr int NUMBER_KIND_MISS = -999, NUMBER_KIND_CR = -998;
  // An action is told in this order. Whoever comes with the hits is one of those that are hit: the
  // camera takes him into view.
  enum : int { ORDER_CAPTION, ORDER_MOTION, ORDER_HITS };

  const std::vector<sTurnViewData>& List() const { return m_turn_views; }
  void ViewCtrl_Reset() { m_turn_views.clear(); }

  struct sActViewSet {
    int id = -1;  // what the caption names
    int val_2 = 0;
    float add_delay = 0;
    bool skip_wait = false, sam_tim_play = false, cam_move_skip = false;
    int proc_order = 0;
  };
  void TurnView_Add_ActView(bool tgt_aly, int tgt_p, int e, const sActViewSet& set);

  struct sEffViewSet {
    bool one_draw = false;  // once for all targets
    int ac_entry_id = -1;   // the motion that sets it off
    float add_delay = 0;
    bool center_show = false, skip_wait = false, same_tim_play = false;
    int proc_order = 0;
  };
  // The entry that numbers can be tied to, or -1.
  int ViewCtrl_Eff_Register(bool tgt_aly, int tgt_p, int eff_id, const sEffViewSet& set);

  struct sNumViewSet {
    int eff_entry = -1;  // the effect that reveals it, as its digit-th number
    int digit = 0;
    bool is_cr = false;
    float add_delay = 0;
    int eff_id = -1;
    bool skip_wait = false;
    int proc_order = 0;
  };
  void ViewCtrl_Num_Register(bool tgt_aly, int tgt_p, int val, int e, const sNumViewSet& set);

  // --- a combatant gets each of these once
  // The entry that effects can be tied to, or -1.
  int ViewCtrl_Add_ChrAct(bool tgt_aly, int tgt_p, int action_eff);
  void ViewCtrl_Add_ChrDmg(bool tgt_aly, int tgt_p, bool skip_wait, int proc_order);
  void ViewCtrl_Add_HpUI(bool tgt_aly, int tgt_p, int proc_order);
  void ViewCtrl_Add_BpUI(bool tgt_aly, int tgt_p, int proc_order);
  void ViewCtrl_Add_Revival(bool tgt_aly, int tgt_p, int proc_order);
  void ViewCtrl_Add_Elem(bool tgt_aly, int tgt_p);
  void ViewCtrl_Add_VarnekBreak(int tgt_p, int proc_order);

  void ViewCtrl_AddWait(float wait, int proc_order);  // whatever the battle's speed

 private:
  sTurnViewData& Add(int proc, bool tgt_aly, int tgt_p, int proc_order);
  sTurnViewData* AddOnce(int proc, bool tgt_aly, int tgt_p, int proc_order);
  int NextEntry(int proc) const;

  std::vector<sTurnViewData> m_turn_views;
};
