/*
 * Plays sounds through OpenAL, either on the machine's device or on a loopback device that mixes
 * into memory. One device and one context serve all voices; a Voice takes a source, plays a
 * sound's buffer on it and, when destroyed, leaves the source to a list that step() clears. Each
 * opening raises a session number, by which buffers and voices notice that their OpenAL names
 * belong to a device that is gone. Without a context, voices stay silent and take() gives nothing.
 */
#include "engine/device/sound_output.h"

#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/assets/sound.h"
#include "engine/base/log.h"

namespace {
ALCdevice* device = nullptr;
ALCcontext* context = nullptr;
int session = 0;  // what belongs to a closed device is gone with it
bool unheard = false, paused = false;
double owed = 0;  // frames of the unheard mix, with their fraction
std::vector<float> mix;

template <class Function>
Function extension(const char* name) {
  return reinterpret_cast<Function>(alcGetProcAddress(device, name));
}
}  // namespace

// A sound on the device.
class SoundBuffer {
 public:
  explicit SoundBuffer(const Sound& sound) : session_(session) {
    // Two channels each: a single one would be placed in the room, and lose loudness there.
    std::vector<int16_t> both;
    // Each mono sample goes in twice, for left and right: 5, 7 becomes 5, 5, 7, 7.
    if (sound.channels == 1)
      for (int16_t sample : sound.samples) both.insert(both.end(), 2, sample);
    const auto& samples = sound.channels == 1 ? both : sound.samples;
    alGenBuffers(1, &id);
    alBufferData(id, AL_FORMAT_STEREO16, samples.data(),
                 static_cast<ALsizei>(samples.size() * sizeof(int16_t)), sound.rate);
  }
  ~SoundBuffer() {
    // After a reopening, the same number may name a buffer of the new device, which must not be
    // deleted.
    if (current()) alDeleteBuffers(1, &id);
  }
  bool current() const { return context && session_ == session; }

  ALuint id = 0;

 private:
  int session_;
};

namespace {
// Stopping at once would click: these fade to nothing first.
struct Ending {
  ALuint source;
  // Holds the buffer for as long as the source uses it, since OpenAL refuses to delete a buffer in
  // use.
  std::shared_ptr<SoundBuffer> buffer;
  double left = 0.05;
};
std::vector<Ending> endings;

void removeEndings(double seconds) {
  std::erase_if(endings, [&](Ending& e) {
    if ((e.left -= seconds) > 0) return false;
    // The source goes first; erasing the entry then lets go of the buffer.
    alDeleteSources(1, &e.source);
    return true;
  });
}

bool openUnheard() {
  auto open = extension<LPALCLOOPBACKOPENDEVICESOFT>("alcLoopbackOpenDeviceSOFT");
  device = open ? open(nullptr) : nullptr;
  // Pairs of name and value, ended by 0. Stereo floats are what step() makes room for.
  const int format[] = {ALC_FORMAT_CHANNELS_SOFT,
                        ALC_STEREO_SOFT,
                        ALC_FORMAT_TYPE_SOFT,
                        ALC_FLOAT_SOFT,
                        ALC_FREQUENCY,
                        SoundOutput::kRate,
                        0};
  context = device ? alcCreateContext(device, format) : nullptr;
  return context;
}

bool openAudible() {
  device = alcOpenDevice(nullptr);
  context = device ? alcCreateContext(device, nullptr) : nullptr;
  if (!context && device) alcCloseDevice(device);
  return context;
}
}  // namespace

void SoundOutput::open(bool audible) {
  close();
  unheard = !audible || !openAudible();
  if (audible && unheard) Log::info("No sound device: the game runs silently");
  if (unheard && !openUnheard()) Log::warning("No sound output");
  alcMakeContextCurrent(context);
  // Buffers made earlier keep the old number and no longer count as current.
  ++session;
  paused = false;
}

void SoundOutput::close() {
  if (!device) return;
  // A second is more than the 0.05 that an ending lasts, so every waiting source is deleted while
  // its context still exists.
  removeEndings(1);
  alcMakeContextCurrent(nullptr);
  if (context) alcDestroyContext(context);
  alcCloseDevice(device);
  context = nullptr;
  device = nullptr;
  mix.clear();
  owed = 0;
}

void SoundOutput::pause(bool pause) {
  paused = pause;
  // An unheard device needs no call, because step() mixes nothing while paused.
  if (!context || unheard) return;
  if (auto change =
          extension<LPALCDEVICEPAUSESOFT>(pause ? "alcDevicePauseSOFT" : "alcDeviceResumeSOFT"))
    change(device);
}

void SoundOutput::step(double seconds) {
  if (!context || paused) return;
  if (unheard) {
    static const auto render = extension<LPALCRENDERSAMPLESSOFT>("alcRenderSamplesSOFT");
    // The rounding error is carried over, so the mix keeps time: 0.016 seconds are 705.6 frames,
    // of which 706 are mixed and -0.4 stays owed; the next step then has 705.2 and mixes 705. A
    // step counts for 10 seconds at most, which limits the size of the mix.
    owed += std::min(seconds, 10.0) * kRate;
    const int frames = static_cast<int>(std::lround(owed));
    owed -= frames;
    mix.resize(static_cast<size_t>(frames) * 2);
    render(device, mix.data(), frames);
  }
  // Counted down after the mixing, so that even a step longer than an ending has played its fade.
  removeEndings(seconds);
}

std::shared_ptr<SoundBuffer> SoundOutput::take(Sound& sound) {
  if (!context || sound.samples.empty()) return nullptr;
  auto buffer = std::make_shared<SoundBuffer>(sound);
  // OpenAL has its own copy by now. With no samples left, another take() of this sound gives null.
  sound.samples = {};
  return buffer;
}

const std::vector<float>& SoundOutput::heard() {
  return mix;
}

Voice::Voice(Sound& sound, bool loop, float gain) {
  if (!context) return;
  // The first voice hands the samples over; later ones share the buffer kept in the sound.
  if (!sound.buffer_) sound.buffer_ = SoundOutput::take(sound);
  if (!sound.buffer_ || !sound.buffer_->current()) return;
  // Clears any older error, so that the check below speaks of this source alone.
  alGetError();
  alGenSources(1, &source_);
  if (alGetError() != AL_NO_ERROR) {  // more at once than the device can play
    source_ = 0;
    return;
  }
  // Set only once there is a source: the other methods do nothing without a buffer.
  buffer_ = sound.buffer_;
  alSourcei(source_, AL_BUFFER, static_cast<int>(buffer_->id));
  alSourcei(source_, AL_DIRECT_CHANNELS_SOFT, AL_TRUE);
  setLoop(loop);
  setGain(gain);
  alSourcePlay(source_);
}

Voice::~Voice() {
  if (!buffer_ || !buffer_->current()) return;
  // Must come before the buffer is moved away, as setGain() does nothing without it.
  setGain(0);
  endings.push_back({source_, std::move(buffer_)});
}

Voice::Voice(Voice&& other) noexcept
    : source_(std::exchange(other.source_, 0)), buffer_(std::move(other.buffer_)) {}

Voice& Voice::operator=(Voice&& other) noexcept {
  // The sound that played here goes on until the other voice is destroyed.
  std::swap(source_, other.source_);
  std::swap(buffer_, other.buffer_);
  return *this;
}

bool Voice::playing() const {
  if (!buffer_ || !buffer_->current()) return false;
  int state = 0;
  alGetSourcei(source_, AL_SOURCE_STATE, &state);
  return state == AL_PLAYING;
}

void Voice::setGain(float gain) {
  if (buffer_ && buffer_->current()) alSourcef(source_, AL_GAIN, gain);
}

void Voice::setLoop(bool loop) {
  if (buffer_ && buffer_->current()) alSourcei(source_, AL_LOOPING, loop);
}
