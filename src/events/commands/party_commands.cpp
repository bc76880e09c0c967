#include "characters/character_manager.h"
#include "core/util_game.h"
#include "data/load_data_manager.h"
#include "events/interpreter/event_manager.h"
#include "field/map_scene.h"
#include "field/riding/map_riding.h"
#include "field/riding/ride_hud.h"
#include "progress/save_data_manager.h"

bool EventManager::Party_EvtProc(int opcode) {
  m_party_changed = true;
  SaveDataManager* found = SaveDataManager::Instance();
  if (!found) return SkipCommand(opcode);
  SaveDataManager& save_m = *found;
  auto jump = [this](int block, bool condition) { return condition && ms_EV_JUMP(block, 0); };
  // Who rides what has changed.
  auto layout = [] {
    if (MapScene* map = MapScene::Live()) map->Riding().Hud().Rider_Varnek_Layout();
    return false;
  };
  auto align = [&] {
    save_m.Party_Align();
    return layout();
  };
  switch (opcode) {
    // --- joining and leaving
    case 3000:
    case 3001:
      save_m.Party_Entry(ReadEvent_Short(), opcode == 3001);
      return align();
    case 3002: {
      const auto [p, chr] = ReadEvent_Shorts<2>();
      save_m.Party_EntryByPos(p, chr);
      return align();
    }
    case 3003: {
      const auto [chr, p] = ReadEvent_Shorts<2>();
      save_m.Party_EntryByInterrupt(chr, p);
      return align();
    }
    case 3004: {
      const auto [p, other] = ReadEvent_Shorts<2>();
      save_m.Party_ReplacePos(p, other);
      return false;
    }
    case 3005:
      save_m.Party_Release(ReadEvent_Short(), false);
      return false;
    case 3006:
      save_m.Party_SpecChrIfRelease(ReadEvent_Short());
      return layout();
    case 3033:
      return align();
    case 3034:
      save_m.Party_EntryAndSort(ReadEvent_Short());
      return layout();

    // --- the roster
    case 3007:
      save_m.Chr_SetEntry(ReadEvent_Short(), false);
      return false;
    case 3008:
      save_m.Chr_Release(ReadEvent_Short(), false, true, false);
      return false;
    case 3009:
    case 3010:
      save_m.Chr_SetEnable(ReadEvent_Short(), opcode == 3009);
      return false;
    case 3011:
    case 3013:
      save_m.Chr_SetPartyLock(ReadEvent_Short(), opcode == 3011);
      return false;
    case 3012:
      save_m.Party_LockingAllChr();
      return false;
    case 3014:
      save_m.Chr_AllPartyLockOFF();
      return false;

    // --- questions
    case 3015: {
      const int block = ReadEvent(1), chr = ReadEvent_Short();
      return jump(block, save_m.Party_IsEntrySpecChr(chr, -1) >= 0);
    }
    case 3016: {
      const int block = ReadEvent(1);
      const auto [chr, p] = ReadEvent_Shorts<2>();
      return jump(block, save_m.Party_IsEntrySpecChr(chr, p) >= 0);
    }
    case 3030: {
      const int size = ReadEvent_Short(), block = ReadEvent(1), now = save_m.Party_GetEntryCnt();
      return jump(block, size > 0 ? now >= size : now <= -size);
    }
    case 3031: {
      const int kind = ReadEvent_Short(), block = ReadEvent(1);
      bool rides = false;
      for (int p = 0; kind == -1 && p < save_m.Party_GetEntryCnt(); ++p) {
        const int chr = save_m.Party_GetChrIDSpecPos(p);
        rides = rides || (chr >= 0 && !LoadDataManager::Instance()->Chr_IsRock(chr) &&
                          save_m.Chr_IsRideVarnek(chr));
      }
      return jump(block, rides);
    }

    case 3032: {
      const auto [chr, map, column, row] = ReadEvent_Shorts<4>();
      PartyRideOff(chr, map, column, row);
      return false;
    }
    case 3024:
    case 3025:
    case 3026:
      return SkipCommand(opcode), true;
    default:
      return false;
  }
}

// Parks the Varnek of one member, or of all for -1, at a place of some map.
void EventManager::PartyRideOff(int chr_id, int map, int column, int row) {
  SaveDataManager& save_m = *SaveDataManager::Instance();
  const LoadDataManager& data = *LoadDataManager::Instance();
  m_mes_switch_player_grah = true;
  bool parked = chr_id == -1;
  auto park = [&](int chr) {
    if (chr < 0 || !data.Chr_IsHuman(chr) || !save_m.Chr_IsRideVarnek(chr)) return;
    const int varnek = save_m.Chr_GetVarnekID(chr);
    save_m.Chr_RideOff(chr);
    save_m.Vnk_SetMapID(varnek, map);
    save_m.Vnk_SetX(varnek, column);
    save_m.Vnk_SetY(varnek, row);
    save_m.Vnk_SetPos(varnek, Util_Game::ConvertGridToMapCoordinate(column, row, false));
    parked = true;
  };
  if (chr_id != -1) park(chr_id);
  for (int p = 0; chr_id == -1 && p < SaveDataManager::PARTY_LEN; ++p)
    park(save_m.Party_GetChrIDSpecPos(p));
  CharacterManager* chr_m = CharacterManager::Instance();
  if (parked && chr_m) chr_m->Player_AllAnimSetting(false, false, false);
}

bool EventManager::Player_EvtProc(int opcode) {
  CharacterManager* found = CharacterManager::Instance();
  if (!found) return SkipCommand(opcode), true;
  CharacterManager& chr_m = *found;
  switch (opcode) {
    case 4500:
    case 4502: {
      const auto [column, row] = ReadEvent_Shorts<2>();
      chr_m.MainPlayer_GotoMapIndex(column, row, opcode == 4502 ? ReadEvent_Short() : -1);
      return true;
    }
    case 4501:
    case 4503: {
      const auto [dir, cells] = ReadEvent_Shorts<2>();
      chr_m.MainPlayer_GotoDirection(dir, cells, opcode == 4503 ? ReadEvent_Short() : -1);
      return true;
    }
    case 4504: {
      const auto [column, row] = ReadEvent_Shorts<2>();
      chr_m.Player_SetPosition(column, row);
      return false;
    }
    case 4505:
    case 4506:
      chr_m.Party_SetPositionToNpc(ReadEvent_Short(), opcode == 4505);
      return true;
    case 4507:
      chr_m.Player_Stop();
      return false;
    case 4508:
      return chr_m.MainPlayer_MoveWait() && WaitNowEvent();
    case 4509:
      chr_m.MainPlayer_SetDirection(ReadEvent_Short());
      return false;
    case 4510:
      chr_m.MainPlayer_SetDirectionToNPC(ReadEvent_Short());
      return false;
    case 4511:
      chr_m.Player_SetActive(true);
      return false;
    case 4512: {
      const auto [data, animation] = ReadEvent_Shorts<2>();
      chr_m.MainPlayer_SetEmoXml(data, animation);
      return false;
    }
    case 4513:
      if (MainPlayerController* leader = chr_m.MainPlayer_GetCtrl()) leader->Anim_RevertPrevXml();
      return false;
    case 4514: {
      const int times = ReadEvent_Short();
      const Chara_GraphicInterface* figure = chr_m.MainPlayer_GetAnimCtrl();
      return figure && figure->GetPlayCnt() < times && WaitNowEvent();
    }
    case 4515:
      return chr_m.Player_PartyCall(true) || WaitNowEvent();
    case 4516:
    case 4517:
      chr_m.Player_AllSetActive(opcode == 4516);
      return false;
    default:
      return true;
  }
}
