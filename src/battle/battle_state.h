#pragma once
#include <array>
#include <deque>
#include <functional>
#include <memory>
#include <vector>

#include "battle/battle_records.h"
#include "battle/chr_aly.h"
#include "battle/chr_eny.h"
#include "battle/turn_records.h"
#include "frame/scenes/base_scene.h"
#include "progress/player_state.h"

class BattleScene;

// What a battle knows, and the questions that all of its parts ask. A combatant goes by its side
// and its slot there; slots that are asked for have to exist.
class BattleState : public BaseScene, public BattleNames {
 public:
  BattleState();

  // --- combatants
  int m_aly_cnt = 0, m_eny_cnt = 0;
  std::vector<std::unique_ptr<Chr_Aly>> m_alys;  // in party order
  std::vector<std::unique_ptr<Chr_Eny>> m_enys;  // in the order of the encounter
  std::array<std::vector<int>, Chr_Root::ePlatoon::MAX> m_eny_plats;  // the slots of each row

  Chr_Aly& GetAly(int p) const { return *m_alys.at(p); }
  Chr_Eny& GetEny(int p) const { return *m_enys.at(p); }
  Chr_Root& GetChr(bool is_aly, int p) const;
  int GetChrCnt(bool is_aly) const { return is_aly ? m_aly_cnt : m_eny_cnt; }
  bool IsChrAlive(bool is_aly, int p) const { return GetChr(is_aly, p).IsAlive(); }
  // Allies first, then enemies.
  template <class Func>
  void ForAll(Func func) const {
    for (const auto& aly : m_alys) func(static_cast<Chr_Root&>(*aly));
    for (const auto& eny : m_enys) func(static_cast<Chr_Root&>(*eny));
  }

  int GetAlyAliveCnt() const;
  int GetEnyAliveCnt() const;
  int GetChrAliveCnt(bool is_aly) const { return is_aly ? GetAlyAliveCnt() : GetEnyAliveCnt(); }
  int GetChrAliveCnt(const Chr_Root& chr) const { return GetChrAliveCnt(chr.IsAly()); }
  int GetAlyDeadCnt() const { return m_aly_cnt - GetAlyAliveCnt(); }
  // Summons that haven't been called yet aren't dead. With skip_summon no summon counts.
  int GetEnyDeadCnt(bool skip_summon) const;
  int GetChrDeadCnt(bool is_aly, bool skip_summon) const {
    return is_aly ? GetAlyDeadCnt() : GetEnyDeadCnt(skip_summon);
  }
  int GetChrDeadCnt(const Chr_Root& chr, bool skip_summon) const {
    return GetChrDeadCnt(chr.IsAly(), skip_summon);
  }

  // --- enemies beaten so far, each time they were
  void AddEnyDeadCnt(int id) { m_dead_eny_ids.push_back(id); }
  void RemoveEnyDeadCnt(int id);  // one of them
  int GetDeadEnyLength() const { return static_cast<int>(m_dead_eny_ids.size()); }
  int GetDeadEnyID(int p) const { return m_dead_eny_ids.at(p); }
  std::vector<int> m_dead_eny_ids;

  // --- the encounter
  int m_encnt_id = -1;  // its row
  int m_bg_id = -1;
  int m_item_use_cnt = 0;
  int Get_ItemCanUseCnt() const { return ITEM_MAX_USE - m_item_use_cnt; }

  // --- battle speed: times of the presentation are divided by GetBtlSpd
  int m_btl_spd_cnt = 0;  // the player's setting
  void CMD_SetBtlSpd(int val) { m_btl_spd_cnt = val >= 0 && val < 3 ? val : 0; }
  float GetBtlSpd() const { return SpeedOf({3.0f, 5.5f, 10.0f}, 3.0f); }
  float GetBtlSpd_Eff(bool need_def) const {
    return need_def ? 3.0f : SpeedOf({1.0f, 1.4f, 2.0f}, 3.0f);
  }
  float GetBtlSpd_Aly() const { return SpeedOf({1.4f, 3.0f, 6.0f}, 1.4f); }
  float GetBtlSpd_Eny() const { return GetBtlSpd_Aly(); }

  // --- the turn
  using BaseScene::m_turn_next_state;
  using BaseScene::m_turn_prev_state;
  using BaseScene::m_turn_state;
  sActionOrder m_act_order;
  sActionOrder Act_Order() const { return m_act_order; }
  Chr_Root& GetActer() const { return GetChr(m_act_order.m_is_aly, m_act_order.m_chr_p); }
  void SetTurnCnt(int val, bool is_aly, int p) { GetChr(is_aly, p).SetTurnCnt(val); }
  int GetTurnCnt(bool is_aly, int p) const { return GetChr(is_aly, p).GetTurnCnt(); }
  int AddTurnCnt(bool is_aly, int p) { return GetChr(is_aly, p).TurnCntAdd(1); }
  TurnRecords m_records;
  bool m_last_boss = false;       // it has woken: victory needs no board
  bool m_cmd_first_proc = false;  // the commands of the first turn are still to come
  int m_turn_proc_order = 0;      // the order number of the next turn-view record
  bool m_turn_proc_order_fixed = false;
  bool m_tgt_is_single_plat = true;  // all living enemies stand in one row
  // A state that waits until the presentation has been built.
  bool m_act_entry_wait = false;
  int m_act_entry_wait_after_turn = -1;

  // --- what the player has chosen
  int m_cmd_sel = -1;              // the command chosen last in this turn
  int m_cmd_auto_tgt_p = -1;       // the enemy that he wants attacked in automatic battle
  int m_cmd_skl_prev_chr_id = -1;  // whose skills the window lists; -1 lists them anew
  int m_cmd_skl_slot = -1;         // the idea that the chosen skill comes from
  int m_cmd_skl_id = -1;           // what the command is going to use
  int m_cmd_item_id = -1;

  // --- status effects within the turn
  bool m_buf_init = true;  // the one-time step of this turn's start is still to come
  bool m_buf_proc_prev = true;
  int m_buf_proc_cut = 0;       // the effect to look at next
  bool m_buf_need_use = false;  // a bomb has to go off
  // A stacked status has ended on somebody who lives. It outlasts the battle until it was shown.
  static inline bool m_stack_need_release = false;

  // --- lasting effects, in the order in which they began
  std::vector<sPsvFlg> m_psv_flg_list;

  // --- passives: steps that still have to run, and the state after them
  std::deque<std::function<bool()>> m_psv_proc_list;
  int m_psv_next_turn = -1;
  int m_psv_temp_arr_p = 0, m_psv_temp_arr_p_aly = 0, m_psv_temp_arr_p_eny = 0;  // where to go on
  bool m_psv_view_request = false, m_psv_skip_show_eff = false;
  std::array<bool, 2> m_psv_eff_success{};

  // --- targets
  std::array<std::array<TgtList, 2>, TGT_LIST_LEN> m_tgt_list;  // by eTgt_List, for each effect
  // Whom the current skill of a combatant has reached: by the main effect and by the other two.
  std::array<std::array<TgtList, TGT_SKL_TEMP_EFF_LEN>, TGT_SKL_TEMP_ROWS> m_tgt_skl_temp;

  // --- what the current action has done so far
  CalcTemp m_calc_temp;
  int m_skl_kill_cnt = 0;
  bool m_skl_eff1_ret = false;  // the first effect has a result:
  std::array<bool, ConstantName::BATTLE_MAX_LEN> m_skl_eff1_aly_rets{};
  std::array<bool, 25> m_skl_eff1_eny_rets{};
  std::vector<int> m_skl_same_tgt_hit_aly, m_skl_same_tgt_hit_eny;  // slots, one for each hit
  std::array<int, SKL_PROC_EFF_ENTRY_LEN> m_skl_proc_eff_entry{};   // by target, -1 none
  struct sCalcVal {
    int val;
    bool is_cr;
  };
  std::vector<sCalcVal> m_calc_vals;

  // --- the automatic choice
  int m_auto_act = eAct::None, m_auto_tgt_p = 0, m_auto_skl_id = -1;
  bool m_auto_atk_normal = false;
  int m_auto_situ = 0;  // how badly the own side is hurt, 0 to 3
  bool m_auto_skip_act_corr_spd = false, m_auto_second_proc = false;
  float m_auto_ai_cor_btl = 1, m_auto_ai_cor_hp = 1;

  // --- materials: those for use, and special ammunition
  std::vector<Matl_Data> m_matl_normal, m_matl_special;

  // --- what scripts want to happen
  bool m_evt_keep_enable = false;
  std::array<cEvtKeep, cEvtKeep::EVT_KEEP_LENGTH> m_evt_keeps;
  float m_evt_keep_wait_timer = -1;

  // --- a skill that somebody learns
  bool m_learn_have = false, m_learn_miss = false, m_learn_not = false;
  int m_learn_skl_id = -1;
  bool m_learn_user_aly = true;
  int m_learn_user_p = -1;
  int m_learn_skl_id_temp = -1;
  bool m_learn_have_temp = false;        // he knew it before
  bool m_learn_sys_mes = false;          // the message about it is open
  float m_learn_sys_mes_wait_time = 0;   // for so long in automatic battle
  PlayerState::LearnFlags m_learn_temp;  // as it was before the battle

  // --- enemies that change
  struct sEnyChangeAft {
    int e = eEnyChange_Aft::None;
    int id = -1;
  };
  std::vector<sEnyChangeAft> m_eny_change_afts;

  // --- the end
  bool m_save_finished = false;
  bool m_goto_title_need_save = false;

 private:
  float SpeedOf(const std::array<float, 3>& speeds, float other) const {
    return m_btl_spd_cnt >= 0 && m_btl_spd_cnt < 3 ? speeds[m_btl_spd_cnt] : other;
  }
};
