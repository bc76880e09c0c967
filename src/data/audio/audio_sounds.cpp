/*
 * Plays sound effects by number on a shared row of channels. SE_Play filters repeats within a
 * frame, SE_Load finds the clip, and SE_PlayOnce puts it on the first channel that will take it.
 * Loops use the same channels, and the channel's loop flag is what later tells them apart for
 * stopping and muting. Each channel's m_name records what it last started, for force_stop,
 * SE_MuteLoop and SE_AllStop to compare.
 */
#include <algorithm>
#include <string_view>
#include <utility>

#include "data/asset_names.h"
#include "data/audio/audio_manager.h"

namespace {
// Sounds of buttons and of saving, which a scene change doesn't cut off.
constexpr std::string_view SE_CANCEL_LIST[] = {"se000", "se001", "se006", "se096"};

// Compares beginnings, so a longer name that starts with "se000" is spared too. An empty name
// matches nothing.
bool isSpared(const std::string& name) {
  return std::any_of(std::begin(SE_CANCEL_LIST), std::end(SE_CANCEL_LIST),
                     [&](std::string_view spared) { return name.starts_with(spared); });
}
}  // namespace

void AudioManager::SE_Play(int se, bool force_stop, bool same_frame_skip_cancel) {
  if (se < 0 || m_se_mute_root) return;
  // The list is emptied by the first request of a new frame, not by the frame itself.
  if (std::exchange(m_se_update, false)) m_se_entry_list.clear();
  const bool entered =
      std::find(m_se_entry_list.begin(), m_se_entry_list.end(), se) != m_se_entry_list.end();
  if (entered && !same_frame_skip_cancel) return;
  if (!entered) m_se_entry_list.push_back(se);
  m_se_next_play_name = se;
  SE_Load(se, [self = Ref<AudioManager>(this), se, force_stop](Sound* clip) {
    if (self && clip) self->SE_PlayOnce(se, *clip, force_stop);
  });
}

void AudioManager::SE_PlayOnce(int se, Sound& clip, bool force_stop) {
  const std::string last = SeNames::GetDataName(m_se_next_play_name);
  for (cSeSource& source : m_se_source_list) {
    if (source.m_source->playing()) {
      // A busy channel is passed over unless force_stop is set and its sound bears the name asked
      // for last. A free channel earlier in the row is taken before that.
      if (!force_stop || source.m_name != last) continue;
      source.m_source->stop();
    }
    source.m_source->playOnce(&clip);
    source.m_name = SeNames::GetDataName(se);
    return;
  }
}

void AudioManager::SE_PlayLoop(int se) {
  if (se < 0) return;
  m_se_next_play_name = se;
  SE_Load(se, [self = Ref<AudioManager>(this), se](Sound* clip) {
    if (!self || !clip) return;
    for (cSeSource& source : self->m_se_source_list) {
      if (source.m_source->playing()) continue;
      source.m_source->setClip(clip);
      source.m_source->setLoop(true);
      source.m_source->play();
      source.m_name = SeNames::GetDataName(se);
      return;
    }
  });
}

void AudioManager::SE_StopLoop() {
  for (cSeSource& source : m_se_source_list) {
    if (!source.m_source->loop()) continue;
    source.m_source->setClip(nullptr);
    source.m_source->setLoop(false);
    // Undoes what SE_MuteLoop did, or the next sound on this channel would stay silent.
    source.m_source->setMute(SelfData->m_se_mute);
    source.m_name.clear();
  }
}

void AudioManager::SE_MuteLoop(int se, bool mute) {
  // Unmuting a loop doesn't lift the mute of the settings, which still wins.
  for (cSeSource& source : m_se_source_list)
    if (source.m_source->loop() && source.m_name == SeNames::GetDataName(se))
      source.m_source->setMute(mute || SelfData->m_se_mute);
}

void AudioManager::SE_AllStop(bool keep) {
  // Has to come first: it clears the names of the loops, so that a loop is stopped even when its
  // sound is on the spared list.
  SE_StopLoop();
  for (cSeSource& source : m_se_source_list) {
    if (keep && isSpared(source.m_name)) continue;
    source.m_source->stop();
    source.m_name.clear();
  }
}

// Looks among the kept clips, then among the built-in ones, then in the cache. Only the cache is
// bound by the load limit.
void AudioManager::SE_Load(int se, const OnLoaded& loaded) {
  if (auto kept = m_se_keeps.find(se); kept != m_se_keeps.end()) {
    if (loaded) loaded(kept->second);
    return;
  }
  if (SeNames::CheckRes(se)) {
    SE_RegisterKeepAudioClip(&Assets::resource<Sound>(SeNames::GetResPath(se)), se);
    // The clip is registered by now, so the second pass ends at the first lookup.
    return SE_Load(se, loaded);
  }
  const std::string name = SeNames::GetFileName(se);
  if (!name.empty() && !m_se_dic.contains(name)) SE_Delete(1);
  Load(m_se_dic, name, loaded);
}

void AudioManager::SE_RegisterKeepAudioClip(Sound* clip, int se) {
  // The first clip registered for a number stays; a later one is ignored.
  m_se_keeps.try_emplace(se, clip);
}

void AudioManager::SE_Delete(int count) {
  Delete(m_se_dic, count, SelfData->m_se_loadMaxCount);
}

void AudioManager::SE_SetMute(bool mute) {
  SelfData->m_se_mute = mute;
  for (cSeSource& source : m_se_source_list) source.m_source->setMute(mute);
}

void AudioManager::SE_SetVolume(float volume) {
  SelfData->m_se_volume = volume;
  SE_UpdateVolume();
}

void AudioManager::SE_UpdateVolume() {
  for (cSeSource& source : m_se_source_list)
    source.m_source->setVolume(SelfData->m_se_volume * SelfData->m_seVolumeRate);
}

// Lifts the root mute and lets the sounds of this frame start again.
void AudioManager::SE_Initialize() {
  m_se_mute_root = false;
  SE_Update();
}
