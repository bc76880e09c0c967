#pragma once
#include <array>

#include "characters/talk/talk_hold.h"

class Object;
class ScriptCommand;

// Lets people talk: hangs the balloons on them, and holds back what is said in a battle until its
// turn has come.
class TalkCommands {
 public:
  void Talk_EvtProc(ScriptCommand& cmd);

  static void Talk_Entry(int tgt_type, int tgt_id, const sTalk& talk);
  static void Talk_Entry_Pos(int column, int row, const sTalk& talk);
  // Over a fighter. With not_found, the first living one of its side speaks in its place.
  static void Talk_Entry_Btl(int tgt_type, int tgt_id, bool not_found, sTalk talk);
  static Object* Talk_GetTgt(int tgt_type, int tgt_id);

  void Talk_Btl_HoldListRegister(int tgt_type, int tgt_id, bool not_found, const sTalk& talk);
  bool Talk_Btl_HoldListProc();  // shows the next one; false when there was none
  void Talk_ResetHoldList();

  static int Calc_Yadoya_Price();
  // The party's figures are looked up anew once the script that let the leader talk has ended.
  void Talk_SwitchPlayerGrap(bool revert);

 private:
  void Talk_Person(ScriptCommand& cmd);

  static constexpr int MES_HOLD_LENGTH = 30;

  std::array<cTalkHold, MES_HOLD_LENGTH> m_mes_hold_list;
  bool m_mes_hold_list_enable = false;
  bool m_mes_switch_player_grah = false;
};
