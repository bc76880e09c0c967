#pragma once
#include "battle/battle_names.h"

// A visible consequence that the rules have written down. The presentation plays them by their
// order numbers.
struct sTurnViewData {
  int m_proc = BattleNames::eTurnView::Wait;
  bool m_tgt_aly = true;
  int m_tgt_p = 0;
  float m_delay = 0;
  int m_i1 = -1, m_i2 = -1, m_i3 = -1, m_i4 = -1, m_i5 = -1, m_i6 = -1;
  bool m_skip_wait = false, m_same_tim_play = false, m_cam_move_skip = false;
  int m_proc_order = 0;
};
