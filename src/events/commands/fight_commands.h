#pragma once
#include <vector>

class ScriptCommand;
class StoryFlags;

// What scripts do to start a battle and within one. It keeps the flags that a victory will set.
class FightCommands {
 public:
  void Btl_EvtProc(ScriptCommand& cmd);
  void Btl_UseWinEf(StoryFlags& flags);
  void Btl_ClearEf() { m_btn_win_ef.clear(); }

 private:
  std::vector<int> m_btn_win_ef;  // negative ones are turned off
};
