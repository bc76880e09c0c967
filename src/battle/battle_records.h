#pragma once
#include <array>
#include <vector>

#include "battle/battle_names.h"

// Values that the battle's rules keep and hand around.

// Who acts in the current turn.
struct sActionOrder {
  int m_chr_p = -1;  // its slot, -1 nobody
  bool m_is_aly = false;
  int m_act = BattleNames::eAct::None;
  bool m_stun_stop = false;  // a status effect took its action away

  void Initialize() { *this = {.m_is_aly = m_is_aly}; }
};

// An effect that lasts: it changes stats, damage or resistances for as long as it is listed.
struct sPsvFlg {
  // Where it comes from. No two effects share all five.
  bool m_is_psv = false;
  bool m_user_aly = false;
  int m_user_p = 0;
  int m_slot_p = 0;  // the slot of a passive; of a skill the slot and its identifier added up
  int m_eff_p = 0;

  bool m_tgt_aly = false;
  int m_tgt_p = 0;         // the first target
  bool m_tgt_all = false;  // it covers that whole side,
  int m_eff = Util_Game::eSkl_Eff::None_0;
  int m_val_1 = 0, m_val_2 = 0;  // what it changes and by how much
  int m_val_3 = 0;               // the limit for that: above 0 upwards, below 0 downwards
  int m_skl_turn = 0;
  bool m_psv_calc_turn = false;           // a passive's effect that counts turns, too
  bool m_tgt_all_including_self = false;  // its source among them
};

// One material of the battle's own stock.
struct Matl_Data {
  int id = -1;
  int cnt = 0;
  int skl_id = -1;
  int sort = 0;
  int used = 0;  // and still among the player's
};

// Something that a script wants to happen between two turns.
struct cEvtKeep {
  static constexpr int EVT_KEEP_LENGTH = 70;
  enum : int { EVT_KEEP_TALK, EVT_KEEP_EFF, EVT_KEEP_WAIT };

  bool m_enable = false;
  int m_type = -1;
  int m_id = 0;  // the effect, or the wait in hundredths of a second
  bool m_is_aly = true;
  int m_aly_p = 0;     // -1: the centre of the screen
  int m_chain_p = -1;  // effects of one chain play together
};

struct cTgt_Temp {
  int m_p = 0;
  bool m_aly = true;
  bool operator==(const cTgt_Temp&) const = default;
};
using TgtList = std::vector<cTgt_Temp>;

// What one effect did to one target.
struct sTgtCalcTemp {
  bool m_tgt_aly = false;
  int m_tgt_p = 0;
  bool m_is_miss = false, m_is_dmg = false, m_is_hp_heal = false, m_is_sp_heal = false,
       m_is_revival = false;
  bool m_skip_hp_ui_proc = false;
  void SkipHpUIProc() { m_skip_hp_ui_proc = true; }
};

// All that the current action did.
struct CalcTemp {
  bool m_is_aly = true;
  int m_chr_p = -1;
  int m_act = BattleNames::eAct::None;
  std::vector<sTgtCalcTemp> m_tgt_list;
  int m_buf = Util_Game::eBuf::None;

  void Initialize() { *this = {}; }
  void Setup(bool user_aly, int user_p, int act) {
    m_is_aly = user_aly;
    m_chr_p = user_p;
    m_act = act;
  }
  void TgtAdd(bool user_aly, int user_p, int act, const sTgtCalcTemp& tgt) {
    Setup(user_aly, user_p, act);
    m_tgt_list.push_back(tgt);
  }
};
