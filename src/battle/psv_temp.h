#pragma once
#include <array>
#include <cstdint>

#include "data/battle_enums.h"

// What has just happened to a combatant, for the conditions of one passive. 0 asks for any kind of
// an event, n for its bit n - 1.
struct sPsvTemp {
  struct Event {
    bool m_set = false;
    int m_type = 0;  // bits
    void Set(int type) {
      m_set = true;
      m_type |= type;
    }
    bool Is(int val) const { return m_set && (val == 0 || (val > 0 && m_type >> (val - 1) & 1)); }
  };

  bool m_act = false;
  Event m_at_set, m_at_get;        // it hit somebody, was hit
  Event m_cr_set, m_cr_get;        // the same with a critical hit
  Event m_dodge_set, m_dodge_get;  // it dodged, was dodged
  Event m_kill_tgt;
  int m_kill_p = 0;
  int m_kill_cnt = 0;
  bool m_is_dead = false;
  int m_dead_type = 0;  // ePsv_TempDead
  int m_dead_elem = 0;
  bool m_is_revival = false, m_is_guard = false, m_hp_heal = false, m_sp_heal = false;
  int m_skl_elem = Util_Game::eElem::None;  // of the skill that it attacked with
  bool m_elem_get = false;
  int m_elem_get_type = 0;  // of the attack that hit it

  // Status effects, a bit each.
  uint32_t m_at_get_buffs = 0;  // those of its attackers
  uint32_t m_buf_release = 0;
  uint32_t m_buf_set = 0, m_buf_set_ret = 0;  // those it tried to give, and gave
  uint32_t m_buf_rst = 0;                     // it resisted one: bit 0, or did not: bit 1
};

struct ePsv_TempForm {
  enum Value : int { Human, Varnek };
};
struct ePsv_TempDead {
  enum Value : int {
    None,
    Atk,
    Self,
    Buf,
    Elem_Normal = 10,
    Elem_Fever,
    Elem_Water,
    Elem_Iron,
    Elem_Magnet
  };
};
struct ePsv_TempAtk {
  enum Value : int { None, Def, Skl, Gun, Machinegun, Canon, Special, Self_Guard };
};
struct ePsv_TempBufRst {
  enum Value : int { Success, Failed };
};
