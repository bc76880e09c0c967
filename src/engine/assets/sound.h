#pragma once
#include "engine/assets/assets.h"

// A decoded sound.
class Sound final : public Asset {
 public:
  static constexpr const char* kExtensions = "ogg wav";
  static constexpr bool kDecodesInBackground = true;
  static std::unique_ptr<Sound> decode(const std::string& name, std::span<const uint8_t> bytes);
  static std::unique_ptr<Sound> standIn(const std::string& name);  // ends at once

  int rate = 0, channels = 0;
  std::vector<int16_t> samples;  // interleaved; the sound output takes them at the first play
  double seconds() const { return seconds_; }

 private:
  friend class Voice;
  double seconds_ = 0;
  std::shared_ptr<class SoundBuffer> buffer_;  // also held by whatever still plays it
};
