/*
 * Plays music on one channel and keeps the clips of music and sounds in two caches. BGM_Play loads
 * a piece and starts it or, while another is playing, notes the new name and fades the old one
 * out. BGM_Update moves the volume once a frame and, at silence, hands the noted name back to
 * BGM_Play. Load and Delete serve both caches, and room is made before a clip is added. onCreate
 * has to come first, since playing uses the settings and the channels without checking for them.
 */
#include "data/audio/audio_manager.h"

#include <algorithm>

#include "core/util_game.h"
#include "data/asset_loader.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"

void AudioManagerObject::fields(Fields& f) {
  f("se_channelCount", m_se_channelCount);
  f("bgm_mute", m_bgm_mute)("bgm_volume", m_bgm_volume)("bgmVolumeRate", m_bgmVolumeRate);
  f("se_mute", m_se_mute)("se_volume", m_se_volume)("seVolumeRate", m_seVolumeRate);
  f("bgm_playFadeIn", m_bgm_playFadeIn)("bgm_playFadeInSpeed", m_bgm_playFadeInSpeed);
  f("bgm_playFadeOut", m_bgm_playFadeOut)("bgm_playFadeOutSpeedNow", m_bgm_playFadeOutSpeedNow);
  f("bgm_playFadeOutSpeedOld", m_bgm_playFadeOutSpeedOld);
  f("bgm_loadMaxCount", m_bgm_loadMaxCount)("se_loadMaxCount", m_se_loadMaxCount);
}

void AudioManager::onCreate() {
  if (!CheckInstance()) return;
  if (!SelfData) SelfData = Util_Game::GetSettings<AudioManagerObject>();
  Object* audio = GetAudioObject();
  if (!audio) audio = &object();
  m_bgm_source = &audio->add<Channel>();
  m_bgm_source->setLoop(true);
  // A negative count would turn into a huge size_t, so it is raised to 0, which leaves no channel
  // for sounds.
  m_se_source_list.resize(static_cast<size_t>(std::max(SelfData->m_se_channelCount, 0)));
  for (cSeSource& se : m_se_source_list) se.m_source = &audio->add<Channel>();
  // The channels have to exist by now, as volumes and mutes are written straight to them.
  UpdateVolume();
  BGM_SetMute(SelfData->m_bgm_mute);
  SE_SetMute(SelfData->m_se_mute);
}

// SE_Update only notes that a frame has begun; the next SE_Play then empties its list.
void AudioManager::onFrame() {
  BGM_Update();
  SE_Update();
}

Object* AudioManager::GetAudioObject() {
  return World::tagged("AudioObject");
}

void AudioManager::UpdateVolume() {
  BGM_UpdateVolume();
  SE_UpdateVolume();
}

// --- clips

void AudioManager::Load(Cache& cache, const std::string& name, const OnLoaded& loaded) {
  if (name.empty()) {
    if (loaded) loaded(nullptr);
    return;
  }
  if (auto found = cache.find(name); found != cache.end()) {
    if (loaded) loaded(found->second->m_clip);
    return;
  }
  auto data = std::make_shared<AudioKeepData>();
  // Entered before the load starts, so that a second request finds it and doesn't load again.
  // After a failed load it stays without a clip, and later requests get none until it is deleted.
  cache[name] = data;
  // The caller gets the clip also when the cache has let go of it meanwhile.
  AssetLoader::LoadAsset<Sound>(name).then([data, loaded](Sound& clip) {
    if (!clip.failed()) data->m_clip = &clip;
    if (loaded) loaded(data->m_clip);
  });
}

// Makes room for count new clips. With 3 held, a limit of 3 and a count of 1, 1 + 3 - 3 = 1 goes.
// When fewer are held than are coming, all go. The clamp keeps std::next inside the map, which is
// sorted, so the first names go first.
void AudioManager::Delete(Cache& cache, int count, int limit) {
  const int size = static_cast<int>(cache.size());
  if (count <= 0) return;
  const int excess = size < count ? size : std::clamp(count + size - limit, 0, size);
  cache.erase(cache.begin(), std::next(cache.begin(), excess));
}

// --- music

void AudioManager::BGM_Play(const std::string& name, float in_spd, float out_spd, bool loop) {
  // A finished fade with nothing waiting ends here too, and leaves silence.
  if (name == "none" || name.empty()) return;
  if (m_bgm_source->playing()) {
    if (name == m_bgm_now_play_name) return;
    m_bgm_next_play_name = name;
    BGM_FadeOut(false, out_spd < 0 ? SelfData->m_bgm_playFadeOutSpeedOld : out_spd, in_spd);
    return;
  }
  // Set before the load, because the callback compares it to see whether this piece is still
  // wanted.
  m_bgm_now_play_name = name;
  m_bgm_next_play_name.clear();
  m_bgm_now_fade_out = false;  // of a stopped piece; at its end it would call this one off
  BGM_Load(name, [self = Ref<AudioManager>(this), name, in_spd, loop](Sound* clip) {
    // Another piece, or silence, may have been asked for since.
    if (self && clip && self->m_bgm_now_play_name == name)
      self->BGM_Start(name, *clip, in_spd, loop);
  });
}

void AudioManager::BGM_Start(const std::string& name, Sound& clip, float in_spd, bool loop) {
  if (in_spd < 0) in_spd = SelfData->m_bgm_playFadeInSpeed;
  m_bgm_now_fade_out = false;
  m_bgm_now_fade_in = SelfData->m_bgm_playFadeIn && in_spd > 0;
  m_bgm_now_fade_in_spd = in_spd;
  m_bgm_source->setClip(&clip);
  // Even when a loop is asked for, a piece repeats only if its name contains "bgm".
  m_bgm_source->setLoop(loop && name.find("bgm") != name.npos);
  m_bgm_source->setVolume(m_bgm_now_fade_in ? 0 : BGM_FullVolume());
  m_bgm_source->play();
}

// Speed 0, or fading switched off in the settings, cuts the piece at once and starts the waiting
// one. A timed fade of 0 seconds is silenced here and ended by the next BGM_Update.
void AudioManager::BGM_FadeOut(bool is_time, float out, float in_spd) {
  if (!is_time && out < 0) out = SelfData->m_bgm_playFadeOutSpeedNow;
  if (SelfData->m_bgm_playFadeOut && (is_time || out > 0)) {
    m_bgm_now_fade_out = true;
    m_bgm_now_fade_in = false;  // they could hold each other up for good
    m_bgm_now_time_fade_out = is_time;
    m_bgm_now_fade_out_spd = out;
    m_bgm_now_fade_in_spd = in_spd;
    m_bgm_now_fade_out_time = Time::now();
    m_bgm_now_fade_out_time_val = m_bgm_source->volume();
    if (is_time && out <= 0) m_bgm_source->setVolume(0);
    return;
  }
  BGM_Stop();
  // A copy, because BGM_Play takes the name by reference and clears m_bgm_next_play_name before it
  // loads.
  const std::string next = m_bgm_next_play_name;
  BGM_Play(next, in_spd, out);
}

void AudioManager::BGM_Update() {
  if (m_bgm_now_fade_in) {
    const float spd = m_bgm_now_fade_in_spd, full = BGM_FullVolume();
    const float volume = m_bgm_source->volume() + Time::delta() * spd;
    m_bgm_source->setVolume(std::min(volume, full));
    m_bgm_now_fade_in = volume < full;
  }
  if (!m_bgm_now_fade_out) return;
  float volume = m_bgm_source->volume() - Time::delta() * m_bgm_now_fade_out_spd;
  if (m_bgm_now_time_fade_out) {
    const double past = Time::now() - m_bgm_now_fade_out_time, time = m_bgm_now_fade_out_spd;
    // Falls in a straight line from the volume at the start: from 0.8 over 2 seconds, it is 0.8 *
    // (1 - 0.5 / 2) = 0.6 after half a second.
    volume = time > past ? m_bgm_now_fade_out_time_val * static_cast<float>(1 - past / time) : 0;
  }
  m_bgm_source->setVolume(volume);
  if (volume > 0) return;
  BGM_Stop();
  m_bgm_now_fade_out = false;
  const std::string next = m_bgm_next_play_name;
  BGM_Play(next, m_bgm_now_fade_in_spd);
}

// The channel is stopped before its volume goes back up, or the end of a fade would be heard at
// full volume. Clearing the name also makes a piece that is still loading give up its start.
void AudioManager::BGM_Stop() {
  m_bgm_now_play_name.clear();
  m_bgm_source->stop();
  BGM_UpdateVolume();
}

std::string AudioManager::BGM_GetPlaingName() const {
  return m_bgm_source->playing() ? m_bgm_now_play_name : "";
}

void AudioManager::BGM_Load(const std::string& name, const OnLoaded& loaded) {
  // A piece already in the cache needs no room, and making some could throw out that very piece.
  if (!name.empty() && !m_bgm_dic.contains(name)) BGM_Delete(1);
  Load(m_bgm_dic, name, loaded);
}

void AudioManager::BGM_Load(const std::vector<std::string>& names, bool reset) {
  const int count = static_cast<int>(names.size());
  // A list over the limit is refused as a whole, before anything is reset.
  if (count > SelfData->m_bgm_loadMaxCount) return;
  if (reset) BGM_Reset();
  BGM_Delete(count);
  // Calls Load directly, since BGM_Load would make room for each name and could delete those just
  // added.
  for (const std::string& name : names) Load(m_bgm_dic, name, {});
}

void AudioManager::BGM_Delete(int count) {
  Delete(m_bgm_dic, count, SelfData->m_bgm_loadMaxCount);
}

void AudioManager::BGM_SetMute(bool mute) {
  SelfData->m_bgm_mute = mute;
  m_bgm_source->setMute(mute);
}

void AudioManager::BGM_SetVolume(float volume) {
  SelfData->m_bgm_volume = volume;
  BGM_UpdateVolume();
}

void AudioManager::BGM_UpdateVolume() {
  m_bgm_source->setVolume(BGM_FullVolume());
}
