/*
 * Changes who is in the party, which characters are available and who rides, and lets scripts jump
 * on these facts. Party_EvtProc offers a command to three groups in turn, and each returns false
 * without reading an operand if the opcode isn't its own. The state itself lives in
 * SaveDataManager; commands that alter the line-up mostly follow with Layout, so that the display
 * of riders on a live map agrees with it.
 */
#include "characters/character_manager.h"
#include "core/util_game.h"
#include "data/load_data_manager.h"
#include "events/commands/plain_commands.h"
#include "events/commands/script_families.h"
#include "field/map_scene.h"
#include "field/riding/map_riding.h"
#include "field/riding/ride_hud.h"
#include "progress/save_data_manager.h"
#include "script/script_command.h"

namespace {
// Parks the Varnek of one member, or of all for -1, at a place of some map.
void PartyRideOff(int chr_id, int map, int column, int row) {
  SaveDataManager& save_m = *SaveDataManager::Instance();
  const LoadDataManager& data = *LoadDataManager::Instance();
  // For the whole party this starts out true, so the animations are set again even if nobody was
  // riding. For a single member that takes an actual dismount.
  bool parked = chr_id == -1;
  auto park = [&](int chr) {
    // Drops empty places, characters that aren't human and those on foot, so callers may pass
    // whatever a party position holds.
    if (chr < 0 || !data.Chr_IsHuman(chr) || !save_m.Chr_IsRideVarnek(chr)) return;
    // The id has to be fetched while the character still rides, because the lines after
    // Chr_RideOff need it to park the Varnek.
    const int varnek = save_m.Chr_GetVarnekID(chr);
    save_m.Chr_RideOff(chr);
    save_m.Vnk_SetMapID(varnek, map);
    save_m.Vnk_SetX(varnek, column);
    save_m.Vnk_SetY(varnek, row);
    // The place is stored twice, as column and row and as the map coordinate worked out from them;
    // the two must agree.
    save_m.Vnk_SetPos(varnek, Util_Game::ConvertGridToMapCoordinate(column, row, false));
    parked = true;
  };
  if (chr_id != -1) park(chr_id);
  // The test of chr_id in the loop condition keeps the loop from running at all when one member
  // was named.
  for (int p = 0; chr_id == -1 && p < SaveDataManager::PARTY_LEN; ++p)
    park(save_m.Party_GetChrIDSpecPos(p));
  CharacterManager* chr_m = CharacterManager::Instance();
  if (parked && chr_m) chr_m->Player_AllAnimSetting(false, false, false);
}

// Empty places are ruled out before their number is used for a lookup, and rocks don't count as
// riders.
bool IsAnybodyRiding() {
  const SaveDataManager& save_m = *SaveDataManager::Instance();
  return std::ranges::any_of(save_m.m_party_sh, [&](int chr) {
    return chr >= 0 && !LoadDataManager::Instance()->Chr_IsRock(chr) &&
           save_m.Chr_IsRideVarnek(chr);
  });
}

// Who rides what has changed.
void Layout() {
  // Does nothing when no map is live.
  if (MapScene* map = MapScene::Live()) map->Riding().Hud().Rider_Varnek_Layout();
}

// Each of the following runs one group of commands; false when the command is not of that group.

bool Party_Members(ScriptCommand& cmd, SaveDataManager& save_m) {
  // Closes the gaps first, so that the layout shows the final order. It returns true so that a
  // case can end with it.
  auto align = [&] {
    save_m.Party_Align();
    Layout();
    return true;
  };
  switch (cmd.opcode) {
    case "join"_cmd:
    case "join_replacing"_cmd:
      save_m.Party_Entry(cmd.Number(), cmd.opcode == "join_replacing"_cmd);
      return align();
    case "join_at"_cmd: {
      // The position comes first here, whereas join_before has the character first.
      const auto [p, chr] = cmd.Numbers<2>();
      save_m.Party_EntryByPos(p, chr);
      return align();
    }
    case "join_before"_cmd: {
      const auto [chr, p] = cmd.Numbers<2>();
      save_m.Party_EntryByInterrupt(chr, p);
      return align();
    }
    case "join_sorted"_cmd:
      save_m.Party_EntryAndSort(cmd.Number());
      Layout();
      return true;
    case "swap"_cmd: {
      const auto [p, other] = cmd.Numbers<2>();
      save_m.Party_ReplacePos(p, other);
      return true;
    }
    case "leave_position"_cmd:
      // Neither aligns nor redraws, so a script that wants the gap closed uses party_close_gaps
      // afterwards.
      save_m.Party_Release(cmd.Number(), false);
      return true;
    case "leave"_cmd:
      save_m.Party_SpecChrIfRelease(cmd.Number());
      Layout();
      return true;
    case "party_close_gaps"_cmd:
      return align();
    case "dismount"_cmd: {
      const auto [chr, map, column, row] = cmd.Numbers<4>();
      // The grip of the talk is switched off before anyone dismounts.
      ScriptFamilies::Of(cmd.events).talk.Talk_SwitchPlayerGrap(false);
      PartyRideOff(chr, map, column, row);
      return true;
    }
    default:
      return false;
  }
}

bool Party_Roster(ScriptCommand& cmd, SaveDataManager& save_m) {
  switch (cmd.opcode) {
    case "enlist"_cmd:
      save_m.Chr_SetEntry(cmd.Number(), false);
      return true;
    case "dismiss"_cmd:
      save_m.Chr_Release(cmd.Number(), false, true, false);
      return true;
    case "character_on"_cmd:
    case "character_off"_cmd:
      save_m.Chr_SetEnable(cmd.Number(), cmd.opcode == "character_on"_cmd);
      return true;
    case "lock"_cmd:
    case "unlock"_cmd:
      save_m.Chr_SetPartyLock(cmd.Number(), cmd.opcode == "lock"_cmd);
      return true;
    case "lock_all"_cmd:
      save_m.Party_LockingAllChr();
      return true;
    case "unlock_all"_cmd:
      save_m.Chr_AllPartyLockOFF();
      return true;
    case "party_pause_1"_cmd:
    case "party_pause_2"_cmd:
    case "party_pause_3"_cmd:
      // These opcodes are known but have no effect; handling them here keeps them from being
      // reported as unhandled.
      cmd.Skip();
      return true;
    default:
      return false;
  }
}

// Every operand is read before the condition is tested, so the script stays in step when no jump
// is taken. The place of the block differs: it comes first for members, but after the number for
// size and riding.
bool Party_Jump(ScriptCommand& cmd, const SaveDataManager& save_m) {
  auto jump = [&](bool condition, int block) {
    cmd.JumpIf(condition, block);
    return true;
  };
  switch (cmd.opcode) {
    case "jump_if_member"_cmd: {
      const int block = cmd.Block(), chr = cmd.Number();
      // The -1 stands for any position, and a result of 0 or more means that the character was
      // found.
      return jump(save_m.Party_IsEntrySpecChr(chr, -1) >= 0, block);
    }
    case "jump_if_member_at"_cmd: {
      const int block = cmd.Block();
      const auto [chr, p] = cmd.Numbers<2>();
      return jump(save_m.Party_IsEntrySpecChr(chr, p) >= 0, block);
    }
    case "jump_if_party_size"_cmd: {
      const int size = cmd.Number(), block = cmd.Block(), now = save_m.Party_GetEntryCnt();
      // The sign picks the comparison: 3 jumps with three or more members, -2 with two or fewer,
      // and 0 only with an empty party.
      return jump(size > 0 ? now >= size : now <= -size, block);
    }
    case "jump_if_riding"_cmd: {
      const int kind = cmd.Number(), block = cmd.Block();
      // Only -1 asks whether anybody rides; with other numbers there is no jump.
      return jump(kind == -1 && IsAnybodyRiding(), block);
    }
    default:
      return false;
  }
}

}  // namespace

void Party_EvtProc(ScriptCommand& cmd) {
  SaveDataManager* save_m = SaveDataManager::Instance();
  if (!save_m) return cmd.Skip();
  // The groups run from left to right and stop at the first that returns true, so a command is
  // carried out once at most.
  const bool done =
      Party_Members(cmd, *save_m) || Party_Roster(cmd, *save_m) || Party_Jump(cmd, *save_m);
  if (!done) cmd.Unhandled();
}
