/*
 * Runs the script commands that act on the people of a map: showing, placing, walking, turning,
 * animating and creating them. Chr_EvtProc handles the commands that need memory between runs
 * itself, then offers the rest to four helper groups in turn, and what none of them claims goes on
 * to the staged event. The helpers keep nothing and hand the arguments they read to
 * CharacterManager. Waits are polled: the command runs again until its condition turns false, so
 * progress lives in the members of PeopleCommands.
 */
#include "events/commands/people_commands.h"

#include "characters/character_manager.h"
#include "core/util_extension.h"
#include "core/util_game.h"
#include "engine/base/clock.h"
#include "events/commands/script_families.h"
#include "progress/save_data_manager.h"
#include "script/script_command.h"

namespace {

// Each of the following runs one group of commands; false when the command is not of that group.

bool Chr_Show(ScriptCommand& cmd, CharacterManager& chr_m) {
  // Serves the single and the "_all" form of a command with one call: the first reads one id, the
  // second a list of ids. It returns true so that a case can claim the command in the same
  // statement.
  auto each = [&](bool list, auto call) {
    for (int id : list ? cmd.List() : std::vector{cmd.Number()}) call(id);
    return true;
  };
  switch (cmd.opcode) {
    case "show"_cmd:
    case "show_all"_cmd:
      return each(cmd.opcode == "show_all"_cmd,
                  [&](int id) { chr_m.NPC_SetEnable(id, true, false); });
    case "hide"_cmd:
    case "hide_all"_cmd:
      return each(cmd.opcode == "hide_all"_cmd,
                  [&](int id) { chr_m.NPC_SetEnable(id, false, true); });
    case "sprite_show"_cmd:
    case "sprite_show_all"_cmd:
      return each(cmd.opcode == "sprite_show_all"_cmd,
                  [&](int id) { chr_m.NPC_SetImgEnable(id, true); });
    case "sprite_hide"_cmd:
    case "sprite_hide_all"_cmd:
      return each(cmd.opcode == "sprite_hide_all"_cmd,
                  [&](int id) { chr_m.NPC_SetImgEnable(id, false); });
    case "minimap_show"_cmd:
    case "minimap_hide"_cmd:
      chr_m.NPC_SetMinimapLayer(cmd.Number(), cmd.opcode == "minimap_show"_cmd);
      return true;
    default:
      return false;
  }
}

bool Chr_Walk(ScriptCommand& cmd, CharacterManager& chr_m) {
  switch (cmd.opcode) {
    case "put"_cmd: {
      const auto [id, column, row] = cmd.Numbers<3>();
      chr_m.NPC_SetPos(id, column, row);
      return true;
    }
    case "put_at"_cmd: {
      const auto [id, other] = cmd.Numbers<2>();
      chr_m.NPC_SetPosAtNPCPos(id, other);
      return true;
    }
    case "walk_to"_cmd:
    case "walk_to_facing"_cmd: {
      const auto [id, column, row] = cmd.Numbers<3>();
      // The facing is a fourth argument that just "walk_to_facing" carries. Reading it for the
      // plain form would take a number that is not there, so -1 stands for no facing.
      chr_m.NPC_SetMoveToPos(id, column, row,
                             cmd.opcode == "walk_to_facing"_cmd ? cmd.Number() : -1, true);
      return true;
    }
    case "walk"_cmd:
    case "walk_facing"_cmd: {
      const auto [id, dir, cells] = cmd.Numbers<3>();
      chr_m.Npc_SetMoveToDirection(id, dir, cells,
                                   cmd.opcode == "walk_facing"_cmd ? cmd.Number() : -1, true);
      return true;
    }
    case "walk_stop"_cmd:
      chr_m.NPC_Stop(cmd.Number());
      return true;
    case "walk_speed"_cmd: {
      // The id gets its own statement because C++ leaves the evaluation order of call arguments
      // open. Reading both inside the call could swap id and speed.
      const int id = cmd.Number();
      chr_m.NPC_SetMoveSpd(id, cmd.Hundredths());
      return true;
    }
    case "roam"_cmd:
    case "roam_stop"_cmd:
      // The flag means cancel, so "roam" passes false and "roam_stop" passes true.
      chr_m.Npc_SetAutoCancel(cmd.Number(), cmd.opcode == "roam_stop"_cmd);
      return true;
    case "solid"_cmd:
    case "not_solid"_cmd:
      chr_m.NPC_SetCollProc(cmd.Number(), cmd.opcode == "solid"_cmd);
      return true;
    default:
      return false;
  }
}

// Numbers name persons first, and from 100 on members of the party.
void Chr_TurnTo(CharacterManager& chr_m, int id, int other) {
  // An id that has a controller is a person of the map. The target is looked up as a person too,
  // and if there is none, as a member of the party.
  if (chr_m.NPC_GetCtrl(id)) {
    const Object* person = chr_m.NPC_GetTransform(other);
    return chr_m.NPC_SetDirTo(
        id, person ? person : TalkCommands::Talk_GetTgt(eMes_Tgt::SubPlayer, other));
  }
  constexpr int kLeader = EventManager::CHR_MAIN_NPC_ID;
  // The member in position 0 is turned as the main player, whether named by kLeader itself or by
  // an own number. For kLeader + 2 the position of member 2 is asked, and any result but 0 goes on
  // to SubPlayer_SetDirToNPC.
  if (id == kLeader || SaveDataManager::Instance()->Party_GetChrPosFromID(id - kLeader) == 0)
    return chr_m.MainPlayer_SetDirectionToNPC(other);
  chr_m.SubPlayer_SetDirToNPC(id, other);
}

bool Chr_Turn(ScriptCommand& cmd, CharacterManager& chr_m) {
  switch (cmd.opcode) {
    case "turn"_cmd: {
      const auto [id, dir] = cmd.Numbers<2>();
      chr_m.NPC_SetDir(id, dir);
      return true;
    }
    case "turn_to"_cmd: {
      const auto [id, other] = cmd.Numbers<2>();
      chr_m.NPC_SetDirToChr(id, eCharacterKind::Non, other);
      return true;
    }
    case "turn_to_member"_cmd: {
      const auto [id, other] = cmd.Numbers<2>();
      Chr_TurnTo(chr_m, id, other);
      return true;
    }
    case "turn_to_leader"_cmd:
      chr_m.NPC_SetDirToChr(cmd.Number(), eCharacterKind::Main, -1);
      return true;
    case "member_turn_to_leader"_cmd:
      chr_m.SubPlayer_SetDireToPlayer(cmd.Number());
      return true;
    default:
      return false;
  }
}

bool Chr_Figure(ScriptCommand& cmd, CharacterManager& chr_m) {
  switch (cmd.opcode) {
    case "anim_speed"_cmd: {
      const int id = cmd.Number();
      chr_m.NPC_SetAnimSpd(id, cmd.Hundredths());
      return true;
    }
    case "sprite_shift"_cmd: {
      const int id = cmd.Number();
      // The shift is given in cells, so an x of 0.5 moves the picture by half of MAP_CELL.
      // Declarators are evaluated from left to right, which keeps x before y.
      const float x = cmd.Hundredths(), y = cmd.Hundredths();
      chr_m.NPC_ShiftSprite(id, x * Util_Game::MAP_CELL, y * Util_Game::MAP_CELL);
      return true;
    }
    case "emotion"_cmd: {
      const auto [id, data, animation] = cmd.Numbers<3>();
      chr_m.NPC_SetEmoXml(id, data, animation);
      return true;
    }
    case "emotion_end"_cmd:
      if (NPCController* npc = chr_m.NPC_GetCtrl(cmd.Number())) npc->Anim_RevertPrevXml();
      return true;
    case "emotion_wait"_cmd: {
      const auto [id, times] = cmd.Numbers<2>();
      const Chara_GraphicInterface* figure = chr_m.NPC_GetAnimCtrl(id);
      // With times = 2 the script waits at play counts 0 and 1 and goes on at 2. A person without
      // a figure is not waited for.
      cmd.WaitWhile(figure && figure->GetPlayCnt() < times);
      return true;
    }
    case "shadow_to"_cmd: {
      const int place = cmd.Word();
      const float x = cmd.Thousandths(), y = cmd.Thousandths();
      chr_m.NPC_Shadow_SetTarget(place, x, y);
      return true;
    }
    case "shadow_speed"_cmd: {
      const int place = cmd.Number();
      chr_m.NPC_Shadow_SetSpeed(place, cmd.Thousandths());
      return true;
    }
    default:
      return false;
  }
}

}  // namespace

void PeopleCommands::Chr_EvtProc(ScriptCommand& cmd) {
  CharacterManager* found = CharacterManager::Instance();
  // The helpers and Chr_MoveWait use the manager without a check of their own, so this test has to
  // come first.
  if (!found) return cmd.Skip();
  CharacterManager& chr_m = *found;
  switch (cmd.opcode) {
    case "walk_wait"_cmd:
      return cmd.WaitWhile(Chr_MoveWait(cmd.Number()));
    case "create"_cmd: {
      const auto [id, list_row, column, row, action] = cmd.Numbers<5>();
      // Keeps the routine for "create_wait" to step. A further "create" replaces the one held
      // here.
      m_chr_create = chr_m.NPC_Create(id, list_row, column, row, action, true);
      return;
    }
    case "create_wait"_cmd:
      // One step for each run of the command. Once nothing is left to step, or nothing was begun,
      // the routine is dropped and the script goes on.
      if (m_chr_create && m_chr_create.step()) return cmd.WaitWhile(true);
      m_chr_create = {};
      return;
  }
  // A group that doesn't know the opcode returns false before it reads an argument, so the next
  // one finds the command untouched. A new case must keep to that.
  if (Chr_Show(cmd, chr_m) || Chr_Walk(cmd, chr_m) || Chr_Turn(cmd, chr_m) ||
      Chr_Figure(cmd, chr_m))
    return;
  ScriptFamilies::Of(cmd.events).stage.Chr_Stage_EvtProc(cmd);
}

// True while the walk goes on. Somebody who doesn't get on any more is given up.
bool PeopleCommands::Chr_MoveWait(int id) {
  const CharacterManager& chr_m = *CharacterManager::Instance();
  auto restart = [this](bool check) {
    m_chr_move_wait_timer = Time::now();
    m_chr_move_wait_check = check;
  };
  // An id of -1 marks that no wait is under way, so the timer starts on the first poll and not on
  // later ones.
  if (m_chr_move_wait_prev_id == -1) {
    m_chr_move_wait_prev_id = id;
    restart(false);
  }
  // Each way out with false passes through here, so that the next wait starts with a fresh timer.
  auto done = [this] {
    m_chr_move_wait_prev_id = -1;
    return false;
  };
  if (!chr_m.NPC_MoveWait(id)) return done();
  const Vec2 pos = chr_m.NPC_GetTransform(id)->worldPosition();
  const double waited = Time::now() - m_chr_move_wait_timer;
  // Two phases take turns. After 10 the position is noted, and 5 later it is compared: a walker on
  // the same spot is given up at about 15, one who has moved gets another 10 before the next note.
  if (!m_chr_move_wait_check && waited >= CHR_MOVE_CHECK_TIME) {
    m_chr_move_wait_pos = pos;
    restart(true);
  } else if (m_chr_move_wait_check && waited >= CHR_MOVE_CHECK_E_TIME) {
    if (Util_Extension::ApproximatelyEqual(pos, m_chr_move_wait_pos)) return done();
    restart(false);
  }
  return true;
}
