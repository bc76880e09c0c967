#pragma once
#include <optional>

#include "engine/assets/sound.h"
#include "engine/device/sound_output.h"
#include "engine/scene/component.h"

// One voice of the sound output. All channels are heard by one listener, mixed in floating point.
class Channel final : public Component {
 public:
  void fields(Fields& f) override;
  void onDisable() override { stop(); }

  Sound* clip() const { return clip_; }
  void setClip(Sound* clip);  // stops what plays
  bool loop() const { return loop_; }
  void setLoop(bool loop);
  bool mute() const { return mute_; }
  void setMute(bool mute);  // plays on silently
  float volume() const { return volume_; }
  void setVolume(float volume);  // 0 to 1
  void play();                   // the clip from its beginning
  void playOnce(Sound* sound);   // beside the clip, at the same volume
  void stop();
  bool playing() const;  // false after the end

 private:
  float gain() const { return mute_ ? 0 : volume_; }
  void apply();
  Ref<Sound> clip_;
  bool loop_ = false, mute_ = false;
  float volume_ = 1;
  std::optional<Voice> voice_;
  std::vector<Voice> once_;
};

void registerDeviceTypes();
