/*
 * Carries out the script opcodes for persons on the map: whether they are seen, where they stand
 * and walk, which way they look and how they are animated. Chr_EvtProc hands numbers up to 1210 to
 * Chr_Stage_EvtProc and passes the others to CharacterManager after reading their operands.
 * Commands that take time keep their state in members between calls, m_chr_create for a person
 * being created and the m_chr_move_wait fields for a walk, and return WaitNowEvent until they are
 * done.
 */
#include "characters/character_manager.h"
#include "core/util_extension.h"
#include "core/util_game.h"
#include "engine/base/clock.h"
#include "events/interpreter/event_manager.h"
#include "progress/save_data_manager.h"

// Reads numbers up to a closing -1, which is used up but not returned. The values 7, 9, -1 give 7
// and 9; a -1 at the start gives an empty list.
std::vector<int> EventManager::ReadEvent_List() {
  std::vector<int> values;
  for (int value = ReadEvent_Short(); value != -1; value = ReadEvent_Short())
    values.push_back(value);
  return values;
}

bool EventManager::Chr_EvtProc(int opcode, bool, float) {
  CharacterManager* characters = CharacterManager::Instance();
  // Further down the manager is used without a test, also in Chr_TurnTo and Chr_MoveWait, so this
  // check must stay in front.
  if (!characters) return SkipCommand(opcode);
  if (opcode <= 1210) return Chr_Stage_EvtProc(opcode);
  CharacterManager& chr_m = *characters;

  // Serves the commands that come in pairs, one for a single person and one for a list. The list
  // is read to its end before the first call, so the calls can't disturb the reading.
  auto visit = [&](bool list, auto call) {
    for (int id : list ? ReadEvent_List() : std::vector{ReadEvent_Short()}) call(id);
    return false;
  };
  switch (opcode) {
    // --- seen
    case 1211:
    case 1212:
      return visit(opcode == 1212, [&](int id) { chr_m.NPC_SetEnable(id, true, false); });
    case 1213:
    case 1214:
      return visit(opcode == 1214, [&](int id) { chr_m.NPC_SetEnable(id, false, true); });
    case 1215:
    case 1216:
      return visit(opcode == 1216, [&](int id) { chr_m.NPC_SetImgEnable(id, true); });
    case 1217:
    case 1218:
      return visit(opcode == 1218, [&](int id) { chr_m.NPC_SetImgEnable(id, false); });

    // --- places and ways
    case 1219: {
      const auto [id, column, row] = ReadEvent_Shorts<3>();
      chr_m.NPC_SetPos(id, column, row);
      return false;
    }
    case 1220: {
      const auto [id, other] = ReadEvent_Shorts<2>();
      chr_m.NPC_SetPosAtNPCPos(id, other);
      return false;
    }
    case 1221:
    case 1223: {
      const auto [id, column, row] = ReadEvent_Shorts<3>();
      // Only 1223 carries a fourth operand. For 1221 it must not be read, or the next command
      // would lose its first bytes; -1 stands in for it.
      chr_m.NPC_SetMoveToPos(id, column, row, opcode == 1223 ? ReadEvent_Short() : -1, true);
      return true;
    }
    case 1222:
    case 1224: {
      const auto [id, dir, cells] = ReadEvent_Shorts<3>();
      chr_m.Npc_SetMoveToDirection(id, dir, cells, opcode == 1224 ? ReadEvent_Short() : -1, true);
      return true;
    }
    case 1225:
      return Chr_MoveWait(ReadEvent_Short());
    case 1231:
      chr_m.NPC_Stop(ReadEvent_Short());
      return false;
    case 1232:
    case 1233:
      chr_m.Npc_SetAutoCancel(ReadEvent_Short(), opcode == 1233);
      return false;
    case 1234: {
      // The ID gets a line of its own because the order of arguments in a call isn't fixed, and it
      // comes first in the stream.
      const int id = ReadEvent_Short();
      chr_m.NPC_SetMoveSpd(id, GetReadEvent_FloatToShort(2));
      return false;
    }
    case 1235:
    case 1236:
      chr_m.NPC_SetCollProc(ReadEvent_Short(), opcode == 1235);
      return false;

    // --- directions
    case 1226: {
      const auto [id, dir] = ReadEvent_Shorts<2>();
      chr_m.NPC_SetDir(id, dir);
      return false;
    }
    case 1227: {
      const auto [id, other] = ReadEvent_Shorts<2>();
      chr_m.NPC_SetDirToChr(id, eCharacterKind::Non, other);
      return false;
    }
    case 1228: {
      const auto [id, other] = ReadEvent_Shorts<2>();
      Chr_TurnTo(id, other);
      return false;
    }
    case 1229:
      chr_m.NPC_SetDirToChr(ReadEvent_Short(), eCharacterKind::Main, -1);
      return false;
    case 1230:
      chr_m.SubPlayer_SetDireToPlayer(ReadEvent_Short());
      return false;

    // --- figures
    case 1237: {
      const int id = ReadEvent_Short();
      chr_m.NPC_SetAnimSpd(id, GetReadEvent_FloatToShort(2));
      return false;
    }
    case 1238: {
      const int id = ReadEvent_Short();
      const float x = GetReadEvent_FloatToShort(2), y = GetReadEvent_FloatToShort(2);
      // The script gives the shift in cells, so 0.5 moves the figure by half of MAP_CELL.
      chr_m.NPC_ShiftSprite(id, x * Util_Game::MAP_CELL, y * Util_Game::MAP_CELL);
      return false;
    }
    case 1239: {
      const auto [id, list_row, column, row, action] = ReadEvent_Shorts<5>();
      // Creation is a routine that is only kept here; 1240 drives it. A second 1239 before that
      // would replace the first.
      m_chr_create = chr_m.NPC_Create(id, list_row, column, row, action, true);
      return false;
    }
    case 1240:
      // Each run advances the creation by one step and waits while there is more to do. With
      // nothing being created the script goes straight on.
      if (m_chr_create && m_chr_create.step()) return WaitNowEvent();
      m_chr_create = {};
      return false;
    case 1241: {
      const auto [id, data, animation] = ReadEvent_Shorts<3>();
      chr_m.NPC_SetEmoXml(id, data, animation);
      return false;
    }
    case 1242:
      if (NPCController* npc = chr_m.NPC_GetCtrl(ReadEvent_Short())) npc->Anim_RevertPrevXml();
      return false;
    case 1243: {
      const auto [id, times] = ReadEvent_Shorts<2>();
      const Chara_GraphicInterface* figure = chr_m.NPC_GetAnimCtrl(id);
      // Waits until the animation has played often enough: with 2 wanted, a count of 1 waits and a
      // count of 2 goes on. A missing figure never holds the script up.
      return figure && figure->GetPlayCnt() < times && WaitNowEvent();
    }
    case 1248:
    case 1249:
      chr_m.NPC_SetMinimapLayer(ReadEvent_Short(), opcode == 1248);
      return false;
    case 1250: {
      const int place = ReadEvent(2);
      const float x = GetReadEvent_FloatToShort(3), y = GetReadEvent_FloatToShort(3);
      if (place < std::ssize(chr_m.m_npcs)) chr_m.NPC_Shadow_SetTarget(place, x, y);
      return true;
    }
    case 1251: {
      // A position in m_npcs, not a person's ID. One outside the list is ignored, but only after
      // the speed has been read.
      const int place = ReadEvent_Short();
      const float speed = GetReadEvent_FloatToShort(3);
      if (place >= 0 && place < std::ssize(chr_m.m_npcs)) chr_m.NPC_Shadow_SetSpeed(place, speed);
      return true;
    }

    // --- what effects follow
    case 1244:
      Chr_ChangeTrakingTarget_Player();
      return false;
    case 1245:
      Chr_ChangeTrakingTarget_NPC(CHR_MAIN_NPC_ID);
      return false;
    case 1246:
      Chr_ChangeTrakingTarget_NPC(ReadEvent_Short());
      return false;
    case 1247:
      m_chr_input_disable_keep = true;
      return false;
    default:
      return true;
  }
}

// Persons and members of the party turn to each other. Numbers name persons first.
void EventManager::Chr_TurnTo(int id, int other) {
  CharacterManager& chr_m = *CharacterManager::Instance();
  if (NPCController* npc = chr_m.NPC_GetCtrl(id)) {
    // If both numbers name persons on the map, the manager does the turning. Otherwise the other
    // one is looked up among the party, and if that fails too, nobody turns.
    if (chr_m.NPC_GetCtrl(other)) return chr_m.NPC_SetDirToChr(id, eCharacterKind::Non, other);
    const Object* member = Talk_GetTgt(eMes_Tgt::SubPlayer, other);
    if (!member) return;
    // Target minus own place points towards the member: from (2, 1) to (5, 1) it is (3, 0),
    // normalized to (1, 0).
    const Vec2 way = member->worldPosition() - npc->object().worldPosition();
    return npc->Anim_SetDirection(way.normalized(), true);
  }
  const SaveDataManager* save_m = SaveDataManager::Instance();
  // The leader can be named by CHR_MAIN_NPC_ID itself or by that number plus the ID of whoever is
  // first in the party. Everyone else turns as a follower.
  if (id == CHR_MAIN_NPC_ID || save_m->Party_GetChrPosFromID(id - CHR_MAIN_NPC_ID) == 0)
    return chr_m.MainPlayer_SetDirectionToNPC(other);
  chr_m.SubPlayer_SetDirToNPC(id, other);
}

// Waits for a walk. Somebody who doesn't get on any more is given up.
bool EventManager::Chr_MoveWait(int id) {
  const CharacterManager& chr_m = *CharacterManager::Instance();
  auto restart = [this](bool check) {
    m_chr_move_wait_timer = Time::now();
    m_chr_move_wait_check = check;
  };
  // -1 means that no wait is running. The first call notes the person and starts the clock; later
  // calls for the same walk find the state in place.
  if (m_chr_move_wait_prev_id == -1) {
    m_chr_move_wait_prev_id = id;
    restart(false);
  }
  // Back to -1, so that the next wait starts with a fresh clock.
  auto done = [this] {
    m_chr_move_wait_prev_id = -1;
    return false;
  };
  if (!chr_m.NPC_MoveWait(id)) return done();
  const Vec2 pos = chr_m.NPC_GetTransform(id)->worldPosition();
  const double waited = Time::now() - m_chr_move_wait_timer;
  // Checks in two stages. After CHR_MOVE_CHECK_TIME the place is noted and the clock starts again;
  // after CHR_MOVE_CHECK_E_TIME it is compared with the present one. Someone who hasn't moved is
  // given up, and otherwise the first stage begins anew, so a long walk isn't cut short.
  if (!m_chr_move_wait_check && waited >= CHR_MOVE_CHECK_TIME) {
    m_chr_move_wait_pos = pos;
    restart(true);
  } else if (m_chr_move_wait_check && waited >= CHR_MOVE_CHECK_E_TIME) {
    if (Util_Extension::ApproximatelyEqual(pos, m_chr_move_wait_pos)) return done();
    restart(false);
  }
  return WaitNowEvent();
}
