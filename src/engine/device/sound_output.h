#pragma once
#include <cstdint>
#include <memory>
#include <vector>

class Sound;
class SoundBuffer;

// The device that all channels play on.
namespace SoundOutput {
// Not audible, or on a machine without a sound device, sounds play unheard and last as long.
void open(bool audible);
void close();
void pause(bool paused);
void step(double seconds);  // for the engine, once a frame
// Hands a sound's samples to the device; none without one. Music takes a while: do it beside the
// game's thread.
std::shared_ptr<SoundBuffer> take(Sound& sound);

// What an unheard output played in the last step: stereo, from -1 to 1.
inline constexpr int kRate = 44100;
const std::vector<float>& heard();
}  // namespace SoundOutput

// One playing sound; fades out within a few milliseconds when destroyed.
class Voice {
 public:
  Voice(Sound& sound, bool loop, float gain);
  ~Voice();
  Voice(Voice&& other) noexcept;
  Voice& operator=(Voice&& other) noexcept;

  bool playing() const;
  void setGain(float gain);
  void setLoop(bool loop);

 private:
  uint32_t source_ = 0;
  std::shared_ptr<SoundBuffer> buffer_;
};
