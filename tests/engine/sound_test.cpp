/*
 * Plays generated sounds through the engine's output and checks the mixed samples frame by frame.
 * The fixture writes a constant level to a WAV file, decodes it and steps the game, so the
 * expected loudness is simply level times volume, and every other value comes from a fade, a mute
 * or an end.
 */
#include "engine/assets/sound.h"

#include <gtest/gtest.h>
#include <sndfile.h>

#include "engine/device/channel.h"
#include "support/game_test.h"

namespace {
struct SoundTest : GameTest {
  static std::unique_ptr<Sound> steady(float level, double seconds, int channels = 1) {
    auto file = DataFolder::path() / "steady.wav";
    SF_INFO info{};
    info.samplerate = SoundOutput::kRate;
    info.channels = channels;
    info.format = SF_FORMAT_WAV | SF_FORMAT_FLOAT;
    SNDFILE* out = sf_open(file.c_str(), SFM_WRITE, &info);
    std::vector<float> samples(static_cast<size_t>(seconds * info.samplerate) * channels, level);
    sf_write_float(out, samples.data(), static_cast<sf_count_t>(samples.size()));
    sf_close(out);
    Bytes bytes = *readWholeFile(file);
    std::filesystem::remove(file);
    return Sound::decode("steady", bytes);
  }

  // The loudness at the end of the next frame.
  float next() {
    step();
    EXPECT_EQ(SoundOutput::heard().size() / 2, 735u);
    return SoundOutput::heard().back();
  }
};

TEST_F(SoundTest, VoicesAreHeardAtTheirOwnVolumeUntilTheirEnd) {
  auto quiet = steady(0.25f, 0.1), loud = steady(0.5f, 1, 2);
  EXPECT_DOUBLE_EQ(quiet->seconds(), 0.1);
  Voice first(*quiet, false, 1), second(*loud, false, 0.5f);
  // 0.25 at full gain plus 0.5 at half gain make 0.5.
  EXPECT_NEAR(next(), 0.5f, 0.001f);
  second.setGain(0.001f);  // slow fades need finer steps than a mixer of integers has
  next();
  EXPECT_NEAR(next(), 0.2505f, 0.0001f);
  // At sixty frames a second the first sound lasts 6 frames. These four make seven, while the
  // second has 60.
  for (int i = 0; i < 4; ++i) next();
  EXPECT_FALSE(first.playing());
  EXPECT_TRUE(second.playing());
}

TEST_F(SoundTest, ASoundStopsWithoutAClickAndOutlivesItsAsset) {
  auto sound = steady(0.5f, 0.05);
  std::optional<Voice> voice(std::in_place, *sound, true, 1.0f);
  sound.reset();
  // The sound is just 3 frames long, so ten steady frames need the loop.
  for (int i = 0; i < 10; ++i) EXPECT_NEAR(next(), 0.5f, 0.001f);
  voice.reset();
  float before = 0.5f, steepest = 0;
  for (int frame = 0; frame < 5; ++frame) {
    next();
    for (float sample : SoundOutput::heard()) {
      // Getting from 0.5 to 0 in steps below 0.01 takes more than fifty of them.
      steepest = std::max(steepest, std::abs(sample - before));
      before = sample;
    }
  }
  EXPECT_EQ(before, 0);
  EXPECT_LT(steepest, 0.01f);
}

TEST_F(SoundTest, AMutedChannelPlaysOnToItsEnd) {
  auto& channel = Object::create("channel").add<Channel>();
  auto sound = steady(0.5f, 0.2);
  channel.setClip(sound.get());
  channel.setVolume(0.5f);
  channel.play();
  EXPECT_NEAR(next(), 0.25f, 0.001f);
  channel.setMute(true);
  next();
  EXPECT_EQ(next(), 0);
  channel.playOnce(sound.get());
  // Each run lasts 12 frames. By the end of this the first has had 13 and is over, the second only
  // ten.
  step(10);
  EXPECT_TRUE(channel.playing()) << "the second one still plays";
  channel.setMute(false);
  next();
  EXPECT_NEAR(next(), 0.25f, 0.001f);
  step(5);
  EXPECT_FALSE(channel.playing());
}

TEST_F(SoundTest, LoudPeaksAreCutAndDamagedFilesRefused) {
  // 1.5 is beyond full scale and stays at the largest 16-bit value instead of wrapping round.
  EXPECT_EQ(steady(1.5f, 0.01)->samples.front(), 32767);
  EXPECT_THROW(Sound::decode("damaged", Bytes(100, 'x')), std::runtime_error);
}
}  // namespace
