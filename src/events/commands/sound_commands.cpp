#include "core/util_delay.h"
#include "data/asset_names.h"
#include "data/audio/audio_manager.h"
#include "events/interpreter/event_manager.h"

bool EventManager::BGM_EvtProc(int opcode, bool fast, float rate) {
  AudioManager* audio = AudioManager::Instance();
  if (!audio) return SkipCommand(opcode);
  switch (opcode) {
    case 100:
      audio->BGM_Play(BgmNames::GetFileName(ReadEvent_Short()));
      return false;
    case 101: {
      const std::string name = BgmNames::GetFileName(ReadEvent_Short());
      const float in = ReadEvent_Time(fast, rate), out = ReadEvent_Time(fast, rate);
      audio->BGM_Play(name, in, out);
      return false;
    }
    case 102:
      audio->BGM_SetVolume(GetReadEvent_FloatToShort(2));
      return false;
    case 103:
    case 104:
      audio->BGM_SetMute(opcode == 103);
      return false;
    case 105:
      audio->BGM_Stop();
      return false;
    case 106:
      audio->BGM_FadeOut(false, GetReadEvent_FloatToShort(2), -1);
      return false;
    case 107:
      audio->BGM_Load(BgmNames::GetFileName(ReadEvent_Short()), {});
      return false;
    case 108: {
      std::vector<std::string> names;
      for (int left = ReadEvent_Short(); left > 0; --left)
        names.push_back(BgmNames::GetFileName(ReadEvent_Short()));
      audio->BGM_Load(names, false);
      return false;
    }
    case 109:
      audio->BGM_SetLoadMaxCnt(ReadEvent_Short());
      return false;
    case 110:
      audio->BGM_Delete(ReadEvent_Short());
      return false;
    case 111:
      audio->BGM_Reset();
      return false;
    default:
      return SkipCommand(opcode);
  }
}

bool EventManager::SE_EvtProc(int opcode, bool fast, float rate) {
  AudioManager* audio = AudioManager::Instance();
  if (!audio) return SkipCommand(opcode);
  switch (opcode) {
    case 200:
      audio->SE_Play(ReadEvent_Short());
      return false;
    case 201: {
      const int se = ReadEvent_Short();
      start(Util::DelayFunc_Time(ReadEvent_Time(fast, rate), true, [se] {
        if (AudioManager* later = AudioManager::Instance()) later->SE_Play(se);
      }));
      return false;
    }
    case 202:
      audio->SE_SetVolume(GetReadEvent_FloatToShort(2));
      return false;
    case 203:
    case 204:
      audio->SE_SetMute(opcode == 203);
      return false;
    case 205:
      audio->SE_Load(ReadEvent_Short(), {});
      return false;
    case 207:
      audio->SE_SetLoadMaxCnt(ReadEvent_Short());
      return false;
    case 208:
      audio->SE_Delete(ReadEvent_Short());
      return false;
    case 209:
      audio->SE_Reset();
      return false;
    case 210:
      audio->SE_PlayLoop(ReadEvent_Short());
      return false;
    case 211:
      audio->SE_StopLoop();
      return false;
    default:
      return SkipCommand(opcode);
  }
}
