#pragma once
#include <algorithm>
#include <array>

#include "battle/battle_names.h"

// The action that a combatant has chosen.
struct cActData {
  static constexpr int TGT_P_LEN = 25;

  int m_act = BattleNames::eAct::None;
  int m_skl_id = -1;
  bool m_atk_normal = false;
  bool m_is_psv = false;   // a passive has set it up
  bool m_tgt_aly = false;  // the side of the targets
  std::array<int, TGT_P_LEN> m_tgts_p = Empty();
  int m_skl_val = 0;
  int m_skl_eff = 0;
  bool m_can_dead_sel = false;  // the fallen may be targets

  void Initialize() { m_tgts_p = Empty(); }
  void AddTgt(int p) {
    auto free = std::find(m_tgts_p.begin(), m_tgts_p.end(), -1);
    if (free != m_tgts_p.end()) *free = p;
  }
  int GetTgtLen() const {
    return TGT_P_LEN - static_cast<int>(std::count(m_tgts_p.begin(), m_tgts_p.end(), -1));
  }

 private:
  static constexpr std::array<int, TGT_P_LEN> Empty() {
    std::array<int, TGT_P_LEN> none{};
    none.fill(-1);
    return none;
  }
};
