#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "core/singleton_component.h"
#include "engine/assets/settings.h"
#include "engine/device/channel.h"

// How music and sounds are played. The volumes and mutes change with the player's settings.
class AudioManagerObject final : public SettingsOf<AudioManagerObject> {
 public:
  int m_se_channelCount = 10;
  bool m_bgm_mute = false, m_se_mute = false;
  float m_bgm_volume = 1, m_se_volume = 1;
  float m_bgmVolumeRate = 1, m_seVolumeRate = 1;
  // Speeds are volume per second. "Old" is a piece that makes way for another one.
  bool m_bgm_playFadeIn = true, m_bgm_playFadeOut = true;
  float m_bgm_playFadeInSpeed = 0.5f;
  float m_bgm_playFadeOutSpeedNow = 0.5f, m_bgm_playFadeOutSpeedOld = 0.9f;
  int m_bgm_loadMaxCount = 1, m_se_loadMaxCount = 1;
  void fields(Fields& f) override;
};

// A clip by its file name. It is none until its load is over, or when that failed.
struct AudioKeepData {
  Ref<Sound> m_clip;
};

// Music and sound effects. One piece of music plays at a time; a new one waits until the old one
// has faded out. Sounds share a number of channels, and are dropped when all are busy.
class AudioManager final : public SingletonComponent<AudioManager> {
 public:
  static constexpr int kStepOrder = -90;
  // Gets none while the clip is on its way for somebody else, and when it is missing.
  using OnLoaded = std::function<void(Sound*)>;

  Ref<AudioManagerObject> SelfData;

  void fields(Fields& f) override { f("settings", SelfData); }
  void onCreate() override;
  void onFrame() override;
  static Object* GetAudioObject();
  void UpdateVolume();

  // --- music, by file name. A negative speed stands for the settings' own.
  void BGM_Play(const std::string& name, float in_spd = -1, float out_spd = -1, bool loop = true);
  void BGM_Stop();
  // `out` is a speed, or the seconds until silence when is_time is set. in_spd is that of the piece
  // that waits.
  void BGM_FadeOut(bool is_time, float out, float in_spd);
  std::string BGM_GetPlaingName() const;
  void BGM_Load(const std::string& name, const OnLoaded& loaded);
  void BGM_Load(const std::vector<std::string>& names, bool reset);
  void BGM_Delete(int count);  // makes room for that many
  void BGM_Reset() { m_bgm_dic.clear(); }
  void BGM_SetLoadMaxCnt(int count) { SelfData->m_bgm_loadMaxCount = count; }
  void BGM_SetMute(bool mute);
  void BGM_SetVolume(float volume);
  void BGM_UpdateVolume();

  // --- sounds, by number. A sound starts once a frame, unless same_frame_skip_cancel is set. With
  // force_stop it may take over a channel on which it plays already.
  void SE_Play(int se, bool force_stop = false, bool same_frame_skip_cancel = false);
  void SE_PlayLoop(int se);
  void SE_StopLoop();
  void SE_MuteLoop(int se, bool mute);  // it goes on silently
  void SE_AllStop(bool keep);           // true spares the sounds of buttons and of saving
  void SE_Load(int se, const OnLoaded& loaded);
  void SE_RegisterKeepAudioClip(Sound* clip, int se);
  void SE_Delete(int count);
  void SE_Reset() { m_se_dic.clear(); }
  void SE_SetLoadMaxCnt(int count) { SelfData->m_se_loadMaxCount = count; }
  void SE_SetMute(bool mute);
  void SE_SetVolume(float volume);
  void SE_UpdateVolume();
  void SE_SetMuteRoot(bool mute) { m_se_mute_root = mute; }  // nothing but loops starts any more
  void SE_Update() { m_se_update = true; }

  // --- offered, not used by the game
  std::string BGM_GetNextPlayName() const { return m_bgm_next_play_name; }
  bool BGM_IsMute() const { return SelfData->m_bgm_mute; }
  float BGM_GetVolume() const { return SelfData->m_bgm_volume; }
  bool SE_IsMute() const { return SelfData->m_se_mute; }
  float SE_GetVolume() const { return SelfData->m_se_volume; }
  void SE_Initialize();

 private:
  struct cSeSource {
    Ref<Channel> m_source;
    std::string m_name;  // of the clip started last
  };
  using Cache = std::map<std::string, std::shared_ptr<AudioKeepData>>;

  void BGM_Update();
  void BGM_Start(const std::string& name, Sound& clip, float in_spd, bool loop);
  float BGM_FullVolume() const { return SelfData->m_bgm_volume * SelfData->m_bgmVolumeRate; }
  void SE_PlayOnce(int se, Sound& clip, bool force_stop);
  static void Load(Cache& cache, const std::string& name, const OnLoaded& loaded);
  static void Delete(Cache& cache, int count, int limit);

  Ref<Channel> m_bgm_source;
  Cache m_bgm_dic;
  std::string m_bgm_now_play_name, m_bgm_next_play_name;
  bool m_bgm_now_fade_in = false, m_bgm_now_fade_out = false, m_bgm_now_time_fade_out = false;
  float m_bgm_now_fade_in_spd = 0;   // also of the piece that waits
  float m_bgm_now_fade_out_spd = 0;  // or the seconds of a timed one
  double m_bgm_now_fade_out_time = -1;
  float m_bgm_now_fade_out_time_val = 0;

  std::vector<cSeSource> m_se_source_list;
  Cache m_se_dic;
  std::map<int, Ref<Sound>> m_se_keeps;  // never let go
  bool m_se_mute_root = false;
  int m_se_next_play_name = -1;      // asked for last
  bool m_se_update = true;           // a new frame has begun
  std::vector<int> m_se_entry_list;  // asked for since then
};
