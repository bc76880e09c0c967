/*
 * Plays short generated sounds through AudioManager and judges it by the samples that come out,
 * along with the names it reports and the channels that are busy. The fixture writes the sound
 * files, makes the object for the channels and the settings, and then adds the manager. Clips
 * arrive some frames after they are asked for, so the tests step before they look. Music has a
 * level of 0.5 at a volume of 0.8, so 0.4 is its full loudness throughout.
 */
#include "data/audio/audio_manager.h"

#include <algorithm>
#include <fstream>

#include "engine/base/data_folder.h"
#include "support/game_test.h"

namespace {
// Sounds of one steady level, so that what is heard is the volume itself.
Bytes wave(float level, double seconds) {
  // One channel of 16-bit samples, so a sample takes two bytes; that is why sizes are count * 2.
  // The level must lie between 0 and 1, since a negative one can't be converted to an unsigned
  // number.
  const auto count = static_cast<uint32_t>(seconds * SoundOutput::kRate);
  Bytes file;
  // WAV files store numbers with the lowest byte first.
  auto number = [&](uint32_t value, int bytes) {
    for (int i = 0; i < bytes; ++i) file.push_back(static_cast<uint8_t>(value >> (8 * i)));
  };
  auto word = [&](std::string_view text) { file.insert(file.end(), text.begin(), text.end()); };
  // 36 is what the header still holds after the size field itself; the 16 is the length of the
  // format block, and the 1 after it means plain PCM.
  word("RIFF"), number(36 + count * 2, 4), word("WAVEfmt "), number(16, 4), number(1, 2);
  number(1, 2), number(SoundOutput::kRate, 4), number(SoundOutput::kRate * 2, 4);
  number(2, 2), number(16, 2), word("data"), number(count * 2, 4);
  for (uint32_t i = 0; i < count; ++i) number(static_cast<uint32_t>(level * 32767), 2);
  return file;
}

struct AudioTest : GameTest {
  AudioTest() {
    const std::filesystem::path folder = DataFolder::path() / "content";
    std::filesystem::create_directories(folder);
    auto content = [&](const std::string& name, float level, double seconds) {
      const Bytes file = wave(level, seconds);
      // The stream is a temporary, so the file is closed and complete at the end of this
      // statement.
      std::ofstream(folder / (name + ".wav"), std::ios::binary)
          .write(reinterpret_cast<const char*>(file.data()),
                 static_cast<std::streamsize>(file.size()));
    };
    // Music lasts one second and sounds half a second; the waits below are chosen to end before or
    // after that.
    for (const char* name : {"bgm00", "bgm01", "jingle"}) content(name, 0.5f, 1);
    for (const char* name : {"se005", "se006", "se010", "se011"}) content(name, 0.1f, 0.5);
    Assets::addContentFolder(folder);
    Object::create("sound").tag = "AudioObject";
    settings.m_se_channelCount = 3;
    settings.m_bgm_volume = 0.8f;
    // The body may use settings although it is declared further down, because members are
    // initialised before the body runs.
    Object::create("managers").add<AudioManager>([&](AudioManager& a) { a.SelfData = &settings; });
  }

  static float loudness() { return SoundOutput::heard().back(); }
  // Seconds until the music has this loudness. On the way there nothing may click, but for the
  // beginning of such a steady sound.
  double secondsUntil(float level) {
    // Compares each sample with the one before, across frames too, and stops at the first frame
    // that ends within 0.0005 of the level. A jump from silence isn't counted. If the level isn't
    // reached in 999 frames the result is -1, which fails the caller's comparison.
    float before = loudness();
    for (int frame = 1; frame < 1000; ++frame) {
      step();
      float steepest = 0;
      for (const float sample : SoundOutput::heard()) {
        if (before > 0.001f) steepest = std::max(steepest, std::abs(sample - before));
        before = sample;
      }
      EXPECT_LT(steepest, 0.005f) << "in frame " << frame;
      if (std::abs(before - level) < 0.0005f) return frame / 60.0;
    }
    return -1;
  }
  int soundsPlaying() {
    // Leaves out the first channel, so the object must already have one.
    const std::vector<Channel*> channels = object("sound").getAll<Channel>();
    return static_cast<int>(std::count_if(channels.begin() + 1, channels.end(),
                                          [](Channel* c) { return c->playing(); }));
  }

  AudioManagerObject& settings = Assets::keep(std::make_unique<AudioManagerObject>(), "settings");
  AudioManager& audio() { return *AudioManager::Instance(); }
};

TEST_F(AudioTest, OnePieceOfMusicGivesWayToTheNext) {
  audio().BGM_Play("bgm00");
  step(2);
  EXPECT_LT(loudness(), 0.02f);
  // The volume climbs to 0.8 at 0.5 a second, which takes 1.6 seconds.
  EXPECT_NEAR(secondsUntil(0.4f), 0.8 / 0.5, 0.05);
  // Asking for the piece that is already playing must not disturb it. The other one waits until
  // the first has faded at 0.9 a second, then rises at 4 a second in 0.2 seconds.
  audio().BGM_Play("bgm00");
  audio().BGM_Play("bgm01", 4);
  EXPECT_EQ(audio().BGM_GetNextPlayName(), "bgm01");
  EXPECT_NEAR(secondsUntil(0), 0.8 / 0.9, 0.05);
  EXPECT_NEAR(secondsUntil(0.4f), 0.8 / 4, 0.08);
  EXPECT_EQ(audio().BGM_GetPlaingName(), "bgm01");
  EXPECT_EQ(audio().BGM_GetNextPlayName(), "");
  // Longer than the clip, so it is only still heard if it loops.
  wait(1.5);
  EXPECT_NEAR(loudness(), 0.4f, 0.001f) << "it begins again";
}

TEST_F(AudioTest, MusicThatArrivesTooLateStaysSilent) {
  // The clip is still being read when the stop comes, and its arrival must not start it.
  audio().BGM_Play("bgm00");
  audio().BGM_Stop();
  step(10);
  EXPECT_EQ(loudness(), 0);
  audio().BGM_Play("bgm00");
  audio().BGM_Play("bgm01");
  step(10);
  EXPECT_EQ(audio().BGM_GetPlaingName(), "bgm01");
}

TEST_F(AudioTest, FadesLastAsLongAsTheyAreTold) {
  struct Case {
    bool timed;
    float out;
    double seconds;
  };
  // When timed, the second value is in seconds; otherwise it is a speed, so 2 takes 0.8 / 2 = 0.4
  // seconds. A speed of -1 falls back to one that takes 1.6 seconds.
  for (const Case& c : {Case{true, 3, 3}, {false, 2, 0.4}, {false, -1, 1.6}, {true, 0, 0}}) {
    audio().BGM_Play("bgm00", 0);
    step(5);
    ASSERT_NEAR(loudness(), 0.4f, 0.001f);
    audio().BGM_FadeOut(c.timed, c.out, -1);
    if (c.seconds > 0) {
      EXPECT_NEAR(secondsUntil(0), c.seconds, 0.05);
    }
    step(2);
    EXPECT_EQ(audio().BGM_GetPlaingName(), "") << c.out;
    EXPECT_EQ(loudness(), 0);
  }
  // Also while the piece still fades in.
  audio().BGM_Play("bgm00", 0.5f);
  wait(0.5);
  audio().BGM_FadeOut(false, 0.5f, 0.5f);
  wait(1);
  EXPECT_EQ(audio().BGM_GetPlaingName(), "");

  // Without the fade the next piece is there within three frames instead of after almost a second.
  settings.m_bgm_playFadeOut = false;
  audio().BGM_Play("bgm00", 0);
  step(3);
  audio().BGM_Play("bgm01", 0);
  step(3);
  EXPECT_EQ(audio().BGM_GetPlaingName(), "bgm01");
}

TEST_F(AudioTest, OnlyMusicLoops) {
  for (const auto& [name, loop, plays] :
       {std::tuple{"bgm00", true, true}, {"bgm00", false, false}, {"jingle", true, false}}) {
    audio().BGM_Play(name, 0, -1, loop);
    // The clips last one second, so what still plays after 1.3 has looped. The jingle ends even
    // when a loop is asked for.
    wait(1.3);
    EXPECT_EQ(audio().BGM_GetPlaingName() == name, plays) << name;
    audio().BGM_Stop();
  }
}

TEST_F(AudioTest, ASoundStartsOnceAFrameAndOnAFreeChannel) {
  audio().SE_Play(5);
  // A second request in the same frame adds nothing, so the loudness is that of one sound.
  audio().SE_Play(5);
  step(3);
  EXPECT_EQ(soundsPlaying(), 1);
  EXPECT_NEAR(loudness(), 0.1f, 0.001f);
  audio().SE_Play(5);
  step();
  audio().SE_Play(5);
  step();
  audio().SE_Play(5);  // all are busy
  step();
  // Three channels at 0.1 each; the fourth request is dropped.
  EXPECT_NEAR(loudness(), 0.3f, 0.001f);
  audio().SE_Play(5, true);  // takes over one of its own
  // The sounds last 0.5 seconds, so by now the older two have run out and only the restarted one
  // is left.
  wait(0.47);
  EXPECT_EQ(soundsPlaying(), 1);
  audio().SE_SetMuteRoot(true);
  wait(0.1);
  audio().SE_Play(5);
  audio().SE_Play(-1);
  step(3);
  EXPECT_EQ(soundsPlaying(), 0);
  // Also lifts the mute.
  audio().SE_Initialize();
  audio().SE_Play(5);
  step(3);
  EXPECT_EQ(soundsPlaying(), 1);
}

TEST_F(AudioTest, ClipsAreReadAheadAsFarAsThereIsRoom) {
  // Whether it comes at once. The answer may also come when the test is long over.
  auto ready = [&](const std::string& name) {
    // Shared with the callback, which may run after this function has returned. Asking also starts
    // the reading, which is why the jingle is there five frames after the first question.
    auto clip = std::make_shared<Sound*>();
    audio().BGM_Load(name, [clip](Sound* loaded) { *clip = loaded; });
    return *clip != nullptr;
  };
  const std::vector<std::string> both{"bgm00", "bgm01"};
  audio().BGM_Load(both, false);  // more than there is room for
  step(5);
  EXPECT_FALSE(ready("bgm00"));
  audio().BGM_SetLoadMaxCnt(2);
  audio().BGM_Load(both, true);
  step(5);
  EXPECT_TRUE(ready("bgm00") && ready("bgm01"));
  EXPECT_FALSE(ready("jingle"));
  step(5);
  EXPECT_TRUE(ready("jingle"));
  EXPECT_FALSE(ready("bgm00")) << "it made room";
  audio().BGM_Reset();
  EXPECT_FALSE(ready("jingle"));

  audio().SE_SetLoadMaxCnt(2);
  for (const int se : {5, 10}) audio().SE_Load(se, {});
  step(5);
  int loaded = 0;
  // No frame passes here, so only callbacks that run inside SE_Load are counted.
  for (const int se : {5, 10}) audio().SE_Load(se, [&](Sound* clip) { loaded += clip != nullptr; });
  EXPECT_EQ(loaded, 2);
  audio().SE_Reset();
  audio().SE_Play(5);  // is read again
  step(3);
  EXPECT_EQ(soundsPlaying(), 1);
}

TEST_F(AudioTest, ASceneChangeSparesTheSoundsOfButtonsAndSaving) {
  audio().SE_Play(96);
  audio().SE_PlayLoop(10);
  audio().SE_Play(6);
  step(3);
  EXPECT_EQ(soundsPlaying(), 3);
  // With true only one of the three stops; with false the rest go as well.
  audio().SE_AllStop(true);
  EXPECT_EQ(soundsPlaying(), 2);
  audio().SE_AllStop(false);
  EXPECT_EQ(soundsPlaying(), 0);
  audio().SE_PlayLoop(11);
  // Twice the length of the sound, so it must have looped.
  wait(1);
  EXPECT_EQ(soundsPlaying(), 1);
  audio().SE_StopLoop();
  EXPECT_EQ(soundsPlaying(), 0);
}
}  // namespace
