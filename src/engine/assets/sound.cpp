/*
 * Decodes a sound file that lies in memory into interleaved 16-bit samples. libsndfile does the
 * reading and gets at the bytes through the callbacks of Memory.
 */
#include "engine/assets/sound.h"

#include <sndfile.h>

#include <array>
#include <cmath>
#include <cstring>
#include <stdexcept>

#include "engine/base/background.h"
#include "engine/device/sound_output.h"

namespace {
struct Memory {
  std::span<const uint8_t> bytes;
  sf_count_t at = 0;

  static sf_count_t length(void* self) {
    return static_cast<sf_count_t>(static_cast<Memory*>(self)->bytes.size());
  }
  static sf_count_t seek(sf_count_t offset, int whence, void* self) {
    auto& m = *static_cast<Memory*>(self);
    sf_count_t from = whence == SEEK_SET ? 0 : whence == SEEK_CUR ? m.at : length(self);
    // Keeping the position between 0 and the length means that the remainder in read() can't
    // become negative: at 90 of 100 bytes, a request for 20 yields 10.
    return m.at = std::clamp<sf_count_t>(from + offset, 0, length(self));
  }
  static sf_count_t read(void* into, sf_count_t count, void* self) {
    auto& m = *static_cast<Memory*>(self);
    count = std::min(count, length(self) - m.at);
    std::memcpy(into, m.bytes.data() + m.at, static_cast<size_t>(count));
    m.at += count;
    return count;
  }
  static sf_count_t tell(void* self) { return static_cast<Memory*>(self)->at; }
};
}  // namespace

std::unique_ptr<Sound> Sound::decode(const std::string&, std::span<const uint8_t> bytes) {
  Memory memory{bytes};
  SF_VIRTUAL_IO access{Memory::length, Memory::seek, Memory::read, nullptr, Memory::tell};
  SF_INFO info{};
  // Declared after memory and access, so it is closed before they go.
  std::unique_ptr<SNDFILE, int (*)(SNDFILE*)> file(
      sf_open_virtual(&access, SFM_READ, &info, &memory), sf_close);
  if (!file) throw std::runtime_error("no readable sound");
  if (info.channels > 2) throw std::runtime_error("more than two channels");

  auto sound = std::make_unique<Sound>();
  sound->rate = info.samplerate;
  sound->channels = info.channels;
  // Read as fractions: the library's own way to integers lets loud peaks wrap around.
  std::array<float, 8192> block;
  // The count is in single values, not in frames. 8192 divides evenly by one and two channels, so
  // a block holds whole frames. A peak of 1.5 is clamped to 1 and stored as 32767.
  while (sf_count_t count = sf_read_float(file.get(), block.data(), block.size()))
    for (sf_count_t i = 0; i < count; ++i)
      sound->samples.push_back(
          static_cast<int16_t>(std::lround(std::clamp(block[i], -1.0f, 1.0f) * 32767)));
  // 88200 samples in two channels at a rate of 44100 make 1 second. This comes before the sound
  // output may take the samples.
  sound->seconds_ =
      static_cast<double>(sound->samples.size()) / sound->channels / std::max(sound->rate, 1);
  if (Background::inTask()) sound->buffer_ = SoundOutput::take(*sound);
  return sound;
}

std::unique_ptr<Sound> Sound::standIn(const std::string&) {
  return std::make_unique<Sound>();
}
