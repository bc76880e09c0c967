#pragma once
#include "engine/base/math.h"
#include "engine/base/routine.h"

class ScriptCommand;

// What scripts do with the people of a map.
class PeopleCommands {
 public:
  void Chr_EvtProc(ScriptCommand& cmd);

 private:
  static constexpr float CHR_MOVE_CHECK_TIME = 10, CHR_MOVE_CHECK_E_TIME = 5;

  bool Chr_MoveWait(int id);

  Routine m_chr_create;
  int m_chr_move_wait_prev_id = -1;  // who is waited for
  double m_chr_move_wait_timer = 0;
  bool m_chr_move_wait_check = false;  // from here on a walker who stands still counts as stuck
  Vec2 m_chr_move_wait_pos;
};
