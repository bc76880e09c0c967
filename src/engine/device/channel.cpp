/*
 * Plays a clip in one voice and further sounds beside it in a list of others. The settings are
 * kept apart from the voices, so they hold for later plays, and changes are passed on to the
 * voices that exist. New voices start only while live() holds.
 */
#include "engine/device/channel.h"

#include <algorithm>

#include "engine/scene/fields.h"
#include "engine/scene/template.h"

void registerDeviceTypes() {
  ComponentTypes::add<Channel>("Channel");
}

void Channel::fields(Fields& f) {
  f("clip", clip_)("loop", loop_)("mute", mute_)("volume", volume_);
}

void Channel::setClip(Sound* clip) {
  // Ends the sounds from playOnce() as well as the old clip.
  stop();
  clip_ = clip;
}

void Channel::setLoop(bool loop) {
  loop_ = loop;
  if (voice_) voice_->setLoop(loop);
}

void Channel::setMute(bool mute) {
  mute_ = mute;
  apply();
}

void Channel::setVolume(float volume) {
  volume_ = std::clamp(volume, 0.0f, 1.0f);
  apply();
}

// Muting sends a gain of 0 but leaves volume_ alone, so unmuting brings the old volume back.
void Channel::apply() {
  if (voice_) voice_->setGain(gain());
  for (Voice& voice : once_) voice.setGain(gain());
}

void Channel::play() {
  voice_.reset();
  if (clip_ && live()) voice_.emplace(*clip_, loop_, gain());
}

void Channel::playOnce(Sound* sound) {
  // Finished voices are removed before each new sound, so the list doesn't grow with every sound
  // ever played.
  std::erase_if(once_, [](const Voice& voice) { return !voice.playing(); });
  if (sound && live()) once_.emplace_back(*sound, false, gain());
}

void Channel::stop() {
  voice_.reset();
  once_.clear();
}

bool Channel::playing() const {
  return (voice_ && voice_->playing()) ||
         std::any_of(once_.begin(), once_.end(), [](const Voice& v) { return v.playing(); });
}
