/*
 * Runs the script commands that move, place, turn and show the leader or the whole party. Each
 * case takes its operands from cmd in the order they stand in the script and passes them on to
 * CharacterManager. Waiting commands give WaitWhile a condition worked out on that call, and an
 * opcode with no case goes to Unhandled.
 */
#include "characters/character_manager.h"
#include "events/commands/plain_commands.h"
#include "script/script_command.h"

void Player_EvtProc(ScriptCommand& cmd) {
  CharacterManager* found = CharacterManager::Instance();
  // Nothing can be moved without the manager, so the command is skipped before any operand is
  // read.
  if (!found) return cmd.Skip();
  CharacterManager& chr_m = *found;
  switch (cmd.opcode) {
    case "leader_walk_to"_cmd:
    case "leader_walk_to_facing"_cmd: {
      // Column and row need a statement of their own: the facing is read inside the next call, and
      // C++ leaves the order of evaluating call arguments open.
      const auto [column, row] = cmd.Numbers<2>();
      chr_m.MainPlayer_GotoMapIndex(column, row,
                                    cmd.opcode == "leader_walk_to_facing"_cmd ? cmd.Number() : -1);
      return;
    }
    case "leader_walk"_cmd:
    case "leader_walk_facing"_cmd: {
      const auto [dir, cells] = cmd.Numbers<2>();
      chr_m.MainPlayer_GotoDirection(dir, cells,
                                     cmd.opcode == "leader_walk_facing"_cmd ? cmd.Number() : -1);
      return;
    }
    case "leader_put"_cmd: {
      const auto [column, row] = cmd.Numbers<2>();
      chr_m.Player_SetPosition(column, row);
      return;
    }
    case "leader_put_at"_cmd:
    case "party_put_at"_cmd:
      chr_m.Party_SetPositionToNpc(cmd.Number(), cmd.opcode == "leader_put_at"_cmd);
      return;
    case "leader_stop"_cmd:
      chr_m.Player_Stop();
      return;
    case "leader_walk_wait"_cmd:
      return cmd.WaitWhile(chr_m.MainPlayer_MoveWait());
    case "leader_turn"_cmd:
      chr_m.MainPlayer_SetDirection(cmd.Number());
      return;
    case "leader_turn_to"_cmd:
      chr_m.MainPlayer_SetDirectionToNPC(cmd.Number());
      return;
    case "party_show"_cmd:
      chr_m.Player_SetActive(true);
      return;
    case "leader_emotion"_cmd: {
      const auto [data, animation] = cmd.Numbers<2>();
      chr_m.MainPlayer_SetEmoXml(data, animation);
      return;
    }
    case "leader_emotion_end"_cmd:
      if (MainPlayerController* leader = chr_m.MainPlayer_GetCtrl()) leader->Anim_RevertPrevXml();
      return;
    case "leader_emotion_wait"_cmd: {
      const int times = cmd.Number();
      const Chara_GraphicInterface* figure = chr_m.MainPlayer_GetAnimCtrl();
      // A leader without a figure ends the wait at once. With times at 2, it lasts while the count
      // is 0 or 1.
      return cmd.WaitWhile(figure && figure->GetPlayCnt() < times);
    }
    case "party_gather"_cmd:
      // The wait goes on for as long as Player_PartyCall returns false.
      return cmd.WaitWhile(!chr_m.Player_PartyCall(true));
    case "party_show_members"_cmd:
    case "party_hide_members"_cmd:
      chr_m.Player_AllSetActive(cmd.opcode == "party_show_members"_cmd);
      return;
    default:
      return cmd.Unhandled();
  }
}
