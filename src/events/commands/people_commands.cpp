#include "events/commands/people_commands.h"

#include "characters/character_manager.h"
#include "core/util_extension.h"
#include "core/util_game.h"
#include "engine/base/clock.h"
#include "events/commands/staged_event.h"
#include "events/commands/talk_commands.h"
#include "events/interpreter/script_command.h"
#include "progress/save_data_manager.h"

void PeopleCommands::Chr_EvtProc(ScriptCommand& cmd) {
  CharacterManager* characters = CharacterManager::Instance();
  if (!characters) return cmd.Skip();
  CharacterManager& chr_m = *characters;

  auto visit = [&](bool list, auto call) {
    for (int id : list ? cmd.List() : std::vector{cmd.Number()}) call(id);
  };
  switch (cmd.opcode) {
    // --- seen
    case "show"_cmd:
    case "show_all"_cmd:
      return visit(cmd.opcode == "show_all"_cmd,
                   [&](int id) { chr_m.NPC_SetEnable(id, true, false); });
    case "hide"_cmd:
    case "hide_all"_cmd:
      return visit(cmd.opcode == "hide_all"_cmd,
                   [&](int id) { chr_m.NPC_SetEnable(id, false, true); });
    case "sprite_show"_cmd:
    case "sprite_show_all"_cmd:
      return visit(cmd.opcode == "sprite_show_all"_cmd,
                   [&](int id) { chr_m.NPC_SetImgEnable(id, true); });
    case "sprite_hide"_cmd:
    case "sprite_hide_all"_cmd:
      return visit(cmd.opcode == "sprite_hide_all"_cmd,
                   [&](int id) { chr_m.NPC_SetImgEnable(id, false); });

    // --- places and ways
    case "put"_cmd: {
      const auto [id, column, row] = cmd.Numbers<3>();
      chr_m.NPC_SetPos(id, column, row);
      return;
    }
    case "put_at"_cmd: {
      const auto [id, other] = cmd.Numbers<2>();
      chr_m.NPC_SetPosAtNPCPos(id, other);
      return;
    }
    case "walk_to"_cmd:
    case "walk_to_facing"_cmd: {
      const auto [id, column, row] = cmd.Numbers<3>();
      chr_m.NPC_SetMoveToPos(id, column, row,
                             cmd.opcode == "walk_to_facing"_cmd ? cmd.Number() : -1, true);
      return;
    }
    case "walk"_cmd:
    case "walk_facing"_cmd: {
      const auto [id, dir, cells] = cmd.Numbers<3>();
      chr_m.Npc_SetMoveToDirection(id, dir, cells,
                                   cmd.opcode == "walk_facing"_cmd ? cmd.Number() : -1, true);
      return;
    }
    case "walk_wait"_cmd:
      return cmd.WaitWhile(Chr_MoveWait(cmd.Number()));
    case "walk_stop"_cmd:
      chr_m.NPC_Stop(cmd.Number());
      return;
    case "roam"_cmd:
    case "roam_stop"_cmd:
      chr_m.Npc_SetAutoCancel(cmd.Number(), cmd.opcode == "roam_stop"_cmd);
      return;
    case "walk_speed"_cmd: {
      const int id = cmd.Number();
      chr_m.NPC_SetMoveSpd(id, cmd.Hundredths());
      return;
    }
    case "solid"_cmd:
    case "not_solid"_cmd:
      chr_m.NPC_SetCollProc(cmd.Number(), cmd.opcode == "solid"_cmd);
      return;

    // --- directions
    case "turn"_cmd: {
      const auto [id, dir] = cmd.Numbers<2>();
      chr_m.NPC_SetDir(id, dir);
      return;
    }
    case "turn_to"_cmd: {
      const auto [id, other] = cmd.Numbers<2>();
      chr_m.NPC_SetDirToChr(id, eCharacterKind::Non, other);
      return;
    }
    case "turn_to_member"_cmd: {
      const auto [id, other] = cmd.Numbers<2>();
      Chr_TurnTo(id, other);
      return;
    }
    case "turn_to_leader"_cmd:
      chr_m.NPC_SetDirToChr(cmd.Number(), eCharacterKind::Main, -1);
      return;
    case "member_turn_to_leader"_cmd:
      chr_m.SubPlayer_SetDireToPlayer(cmd.Number());
      return;

    // --- figures
    case "anim_speed"_cmd: {
      const int id = cmd.Number();
      chr_m.NPC_SetAnimSpd(id, cmd.Hundredths());
      return;
    }
    case "sprite_shift"_cmd: {
      const int id = cmd.Number();
      const float x = cmd.Hundredths(), y = cmd.Hundredths();
      chr_m.NPC_ShiftSprite(id, x * Util_Game::MAP_CELL, y * Util_Game::MAP_CELL);
      return;
    }
    case "create"_cmd: {
      const auto [id, list_row, column, row, action] = cmd.Numbers<5>();
      m_chr_create = chr_m.NPC_Create(id, list_row, column, row, action, true);
      return;
    }
    case "create_wait"_cmd:
      if (m_chr_create && m_chr_create.step()) return cmd.WaitWhile(true);
      m_chr_create = {};
      return;
    case "emotion"_cmd: {
      const auto [id, data, animation] = cmd.Numbers<3>();
      chr_m.NPC_SetEmoXml(id, data, animation);
      return;
    }
    case "emotion_end"_cmd:
      if (NPCController* npc = chr_m.NPC_GetCtrl(cmd.Number())) npc->Anim_RevertPrevXml();
      return;
    case "emotion_wait"_cmd: {
      const auto [id, times] = cmd.Numbers<2>();
      const Chara_GraphicInterface* figure = chr_m.NPC_GetAnimCtrl(id);
      return cmd.WaitWhile(figure && figure->GetPlayCnt() < times);
    }
    case "minimap_show"_cmd:
    case "minimap_hide"_cmd:
      chr_m.NPC_SetMinimapLayer(cmd.Number(), cmd.opcode == "minimap_show"_cmd);
      return;
    case "shadow_to"_cmd: {
      const int place = cmd.Word();
      const float x = cmd.Thousandths(), y = cmd.Thousandths();
      if (place < std::ssize(chr_m.m_npcs)) chr_m.NPC_Shadow_SetTarget(place, x, y);
      return;
    }
    case "shadow_speed"_cmd: {
      const int place = cmd.Number();
      const float speed = cmd.Thousandths();
      if (place >= 0 && place < std::ssize(chr_m.m_npcs)) chr_m.NPC_Shadow_SetSpeed(place, speed);
      return;
    }

    default:
      return cmd.events.Stage().Chr_Stage_EvtProc(cmd);
  }
}

// Persons and members of the party turn to each other. Numbers name persons first.
void PeopleCommands::Chr_TurnTo(int id, int other) {
  CharacterManager& chr_m = *CharacterManager::Instance();
  if (NPCController* npc = chr_m.NPC_GetCtrl(id)) {
    if (chr_m.NPC_GetCtrl(other)) return chr_m.NPC_SetDirToChr(id, eCharacterKind::Non, other);
    const Object* member = TalkCommands::Talk_GetTgt(eMes_Tgt::SubPlayer, other);
    if (!member) return;
    const Vec2 way = member->worldPosition() - npc->object().worldPosition();
    return npc->Anim_SetDirection(way.normalized(), true);
  }
  const SaveDataManager* save_m = SaveDataManager::Instance();
  if (id == EventManager::CHR_MAIN_NPC_ID ||
      save_m->Party_GetChrPosFromID(id - EventManager::CHR_MAIN_NPC_ID) == 0)
    return chr_m.MainPlayer_SetDirectionToNPC(other);
  chr_m.SubPlayer_SetDirToNPC(id, other);
}

// True while the walk goes on. Somebody who doesn't get on any more is given up.
bool PeopleCommands::Chr_MoveWait(int id) {
  const CharacterManager& chr_m = *CharacterManager::Instance();
  auto restart = [this](bool check) {
    m_chr_move_wait_timer = Time::now();
    m_chr_move_wait_check = check;
  };
  if (m_chr_move_wait_prev_id == -1) {
    m_chr_move_wait_prev_id = id;
    restart(false);
  }
  auto done = [this] {
    m_chr_move_wait_prev_id = -1;
    return false;
  };
  if (!chr_m.NPC_MoveWait(id)) return done();
  const Vec2 pos = chr_m.NPC_GetTransform(id)->worldPosition();
  const double waited = Time::now() - m_chr_move_wait_timer;
  if (!m_chr_move_wait_check && waited >= CHR_MOVE_CHECK_TIME) {
    m_chr_move_wait_pos = pos;
    restart(true);
  } else if (m_chr_move_wait_check && waited >= CHR_MOVE_CHECK_E_TIME) {
    if (Util_Extension::ApproximatelyEqual(pos, m_chr_move_wait_pos)) return done();
    restart(false);
  }
  return true;
}
