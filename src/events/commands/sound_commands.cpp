/*
 * Runs the script commands for music and for sound effects by translating each into a call on
 * AudioManager. Neither function keeps state, and both skip the command when there is no manager.
 * Music is addressed by file name, looked up from the script's number, while sounds go by the
 * number itself.
 */
#include "core/util_delay.h"
#include "data/asset_names.h"
#include "data/audio/audio_manager.h"
#include "events/commands/plain_commands.h"
#include "script/script_command.h"

void BGM_EvtProc(ScriptCommand& cmd) {
  AudioManager* audio = AudioManager::Instance();
  if (!audio) return cmd.Skip();
  switch (cmd.opcode) {
    case "music"_cmd:
      audio->BGM_Play(BgmNames::GetFileName(cmd.Number()));
      return;
    case "music_fade"_cmd: {
      const std::string name = BgmNames::GetFileName(cmd.Number());
      // Two declarators are evaluated in order, so the fade-in time is read before the fade-out
      // time. Inside the call the order would be open.
      const float in = cmd.Time(), out = cmd.Time();
      audio->BGM_Play(name, in, out);
      return;
    }
    case "music_volume"_cmd:
      audio->BGM_SetVolume(cmd.Hundredths());
      return;
    case "music_mute"_cmd:
    case "music_unmute"_cmd:
      audio->BGM_SetMute(cmd.opcode == "music_mute"_cmd);
      return;
    case "music_stop"_cmd:
      audio->BGM_Stop();
      return;
    case "music_fade_out"_cmd:
      audio->BGM_FadeOut(false, cmd.Hundredths(), -1);
      return;
    case "music_load"_cmd:
      audio->BGM_Load(BgmNames::GetFileName(cmd.Number()), {});
      return;
    case "music_load_all"_cmd: {
      std::vector<std::string> names;
      // The first number tells how many follow: 3, 8, 9, 10 gives the names of 8, 9 and 10. A
      // count of zero or less reads nothing further and passes on an empty list.
      for (int left = cmd.Number(); left > 0; --left)
        names.push_back(BgmNames::GetFileName(cmd.Number()));
      audio->BGM_Load(names, false);
      return;
    }
    case "music_keep"_cmd:
      audio->BGM_SetLoadMaxCnt(cmd.Number());
      return;
    case "music_make_room"_cmd:
      audio->BGM_Delete(cmd.Number());
      return;
    case "music_forget"_cmd:
      audio->BGM_Reset();
      return;
    default:
      return cmd.Unhandled();
  }
}

void SE_EvtProc(ScriptCommand& cmd) {
  AudioManager* audio = AudioManager::Instance();
  if (!audio) return cmd.Skip();
  switch (cmd.opcode) {
    case "sound"_cmd:
      audio->SE_Play(cmd.Number());
      return;
    case "sound_later"_cmd: {
      // Read ahead of the delay, which comes second in the script, and copied into the callback,
      // which outlives this call.
      const int se = cmd.Number();
      cmd.events.start(Util::DelayFunc_Time(cmd.Time(), true, [se] {
        // The manager is looked up again when the delay is over, because the one found above may
        // be gone by then.
        if (AudioManager* later = AudioManager::Instance()) later->SE_Play(se);
      }));
      return;
    }
    case "sound_volume"_cmd:
      audio->SE_SetVolume(cmd.Hundredths());
      return;
    case "sound_mute"_cmd:
    case "sound_unmute"_cmd:
      audio->SE_SetMute(cmd.opcode == "sound_mute"_cmd);
      return;
    case "sound_load"_cmd:
      audio->SE_Load(cmd.Number(), {});
      return;
    case "sound_load_all"_cmd:  // asks for nothing: sounds load as they are played
      return cmd.Skip();
    case "sound_keep"_cmd:
      audio->SE_SetLoadMaxCnt(cmd.Number());
      return;
    case "sound_make_room"_cmd:
      audio->SE_Delete(cmd.Number());
      return;
    case "sound_forget"_cmd:
      audio->SE_Reset();
      return;
    case "sound_loop"_cmd:
      audio->SE_PlayLoop(cmd.Number());
      return;
    case "sound_loop_stop"_cmd:
      audio->SE_StopLoop();
      return;
    default:
      return cmd.Unhandled();
  }
}
