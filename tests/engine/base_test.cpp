/*
 * Checks helpers of the engine that need no scene: whole files in a data folder, pairs of files,
 * text conversion, seeded random numbers and plane geometry. The file tests share a fixture that
 * points the global DataFolder at a fresh temporary folder and afterwards puts the former path
 * back. The remaining tests call the functions directly and compare with fixed results.
 */
#include <gtest/gtest.h>
#include <sys/resource.h>

#include <csignal>

#include "engine/base/data_folder.h"
#include "engine/base/log.h"
#include "engine/base/math.h"
#include "engine/base/random.h"
#include "engine/base/text_codec.h"

namespace {
Bytes bytes(std::string_view text) {
  return {text.begin(), text.end()};
}

class DataFolderTest : public testing::Test {
 protected:
  void SetUp() override {
    before_ = DataFolder::path();
    // mkdtemp writes the name it chose over the six X, so it needs this string as a buffer it may
    // change.
    std::string pattern = (std::filesystem::temp_directory_path() / "data_XXXXXX").string();
    DataFolder::setPath(mkdtemp(pattern.data()));
  }
  void TearDown() override {
    // This has to come before the path is put back, or it would delete the folder that was in use
    // before the test.
    std::filesystem::remove_all(DataFolder::path());
    DataFolder::setPath(before_);
  }
  std::filesystem::path before_;
};

TEST_F(DataFolderTest, WritesReadsAndRemovesWholeFiles) {
  EXPECT_FALSE(DataFolder::read("a.sav"));
  EXPECT_TRUE(DataFolder::write("a.sav", bytes("first")));
  EXPECT_TRUE(DataFolder::write("a.sav", bytes("2")));
  EXPECT_EQ(DataFolder::read("a.sav"), bytes("2"));
  EXPECT_TRUE(DataFolder::write("empty", {}));
  // An empty file reads as a value without bytes, unlike a missing one, which gives no value at
  // all.
  EXPECT_EQ(DataFolder::read("empty"), Bytes{});
  EXPECT_TRUE(DataFolder::remove("a.sav"));
  EXPECT_TRUE(DataFolder::remove("a.sav"));
  EXPECT_FALSE(DataFolder::exists("a.sav"));
}

TEST_F(DataFolderTest, AFullDiskKeepsTheOldFile) {
  ASSERT_TRUE(DataFolder::write("a.sav", bytes("old")));
  rlimit before;
  getrlimit(RLIMIT_FSIZE, &before);
  // Writing past RLIMIT_FSIZE raises SIGXFSZ, which ends the process by default. With the signal
  // ignored the system call fails instead, and write() has an error to report.
  auto handler = std::signal(SIGXFSZ, SIG_IGN);
  // The hard limit stays as it was, since a process without privileges couldn't raise it again
  // afterwards.
  rlimit small{4096, before.rlim_max};
  setrlimit(RLIMIT_FSIZE, &small);
  bool written;
  {
    Log::Capture log;
    written = DataFolder::write("a.sav", Bytes(10000, 'x'));
    EXPECT_TRUE(log.contains("a.sav", Log::Level::Error));
  }
  setrlimit(RLIMIT_FSIZE, &before);
  std::signal(SIGXFSZ, handler);

  EXPECT_FALSE(written);
  EXPECT_EQ(DataFolder::read("a.sav"), bytes("old"));
  auto files = std::filesystem::directory_iterator(DataFolder::path());
  EXPECT_EQ(std::distance(begin(files), end(files)), 1) << "a temporary file was left behind";
}

// Builds by hand the files that an interrupted write leaves behind, after both halves were set to
// old. As long as a itself is old, a waiting b.next must not be read. Once a is new, readSecond()
// has to give the new content although b still holds the old one.
TEST_F(DataFolderTest, APairIsAllOldOrAllNewWhereverItsWriteWasCutOff) {
  struct Case {
    std::vector<std::string> written;
    std::string holds;
  };
  const Case cases[] = {
      {{"a.next"}, "old"},
      {{"a.next", "b.next"}, "old"},
      {{"a", "b.next"}, "new"},
  };
  const DataFolder::Pair pair{"a", "b"};
  for (const Case& c : cases) {
    SCOPED_TRACE(testing::PrintToString(c.written));
    ASSERT_TRUE(pair.write(bytes("old"), bytes("old")));
    for (const std::string& name : c.written) DataFolder::write(name, bytes("new"));
    EXPECT_EQ(DataFolder::read("a"), bytes(c.holds));
    EXPECT_EQ(pair.readSecond(), bytes(c.holds));

    // A write that fails afterwards doesn't tear it apart either.
    Log::Capture log;
    // A directory of this name can't be opened as a file for writing, which makes the pair's write
    // fail.
    std::filesystem::create_directory(DataFolder::path() / "b.next.tmp");
    EXPECT_FALSE(pair.write(bytes("lost"), bytes("lost")));
    std::filesystem::remove(DataFolder::path() / "b.next.tmp");
    EXPECT_EQ(DataFolder::read("a"), bytes(c.holds));
    EXPECT_EQ(pair.readSecond(), bytes(c.holds));
  }
}

TEST(TextCodec, ConvertsShiftJisBothWays) {
  struct Case {
    std::string text;
    Bytes shiftJis;
  };
  // The second byte of 表 is 0x5c, the code of a backslash, so both bytes have to be taken
  // together.
  const Case cases[] = {
      {"abc\\~", bytes("abc\\~")},
      {"表示", {0x95, 0x5c, 0x8e, 0xa6}},
      {"～－①", {0x81, 0x60, 0x81, 0x7c, 0x87, 0x40}},
      {"ｱ", {0xb1}},
  };
  for (auto& c : cases) {
    EXPECT_EQ(TextCodec::toShiftJis(c.text), c.shiftJis) << c.text;
    EXPECT_EQ(TextCodec::fromShiftJis(c.shiftJis), c.text);
  }
}

TEST(TextCodec, ReplacesWhatDoesNotConvert) {
  EXPECT_EQ(TextCodec::toShiftJis("a😀é表"), bytes("a??\x95\x5c"));
  EXPECT_EQ(TextCodec::fromShiftJis(Bytes{'a', 0x95, 0x5c, 0x81}), "a表\uFFFD");
  // The sequence that b cuts short gives one replacement. The encoded surrogate ed a0 80 gives
  // three and the overlong c0 80 two, one for each byte.
  EXPECT_EQ(TextCodec::fromUtf8(Bytes{'a', 0xe8, 'b', 0xed, 0xa0, 0x80, 0xc0, 0x80}),
            "a\uFFFDb\uFFFD\uFFFD\uFFFD\uFFFD\uFFFD");
  EXPECT_EQ(TextCodec::fromCodePoints(TextCodec::toCodePoints("aé表😀")), "aé表😀");
}

// Kept seeds must give the same game in every later version.
TEST(Random, KeepsItsSequence) {
  Random random(12345);
  std::vector<int> draws;
  for (int i = 0; i < 6; ++i) draws.push_back(random.range(0, 1000));
  EXPECT_EQ(draws, (std::vector<int>{133, 204, 119, 176, 506, 337}));

  // A generator made from a saved state goes on where the first one stood.
  uint64_t state = random.state();
  int next = random.range(-5, 5);
  EXPECT_EQ(Random(state).range(-5, 5), next);
}

TEST(Random, MapsRanges) {
  Random random(1);
  EXPECT_EQ(random.range(7, 7), 7);
  EXPECT_EQ(random.range(7, 3), 7);
  for (int i = 0; i < 1000; ++i) {
    int whole = random.range(INT_MIN, INT_MAX);
    EXPECT_LT(whole, INT_MAX);
    float fraction = random.range(-0.5f, 2.0f);
    EXPECT_TRUE(fraction >= -0.5f && fraction <= 2.0f);
  }
  // Replayed values come back in order and unchecked against the range: 3 is returned although
  // range(0, 2) excludes its upper end.
  random.replay({3, 0.25});
  EXPECT_EQ(random.range(0, 2), 3);
  EXPECT_EQ(random.fraction(), 0.25f);
  EXPECT_EQ(random.replaysLeft(), 0u);
}

TEST(Math, TruncatesTowardZeroAndSaturates) {
  EXPECT_EQ(TruncToInt(2.9), 2);
  EXPECT_EQ(TruncToInt(-2.9), -2);
  // A plain cast of such values is undefined in C++, hence the limits. 300 becomes 255 and doesn't
  // wrap to 44.
  EXPECT_EQ(TruncToInt(1e20), INT_MAX);
  EXPECT_EQ(TruncToInt(-1e20), INT_MIN);
  EXPECT_EQ(TruncToInt(NAN), 0);
  EXPECT_EQ(TruncToInt<uint8_t>(300.0), 255);
}

TEST(Math, PlacementsCombineAndInvert) {
  Affine parent = Affine::of({3, 4}, 90, {2, 2}), child = Affine::of({1, 0}, 30, {-1, 1});
  Vec2 world = parent * child * Vec2{0, 1};
  Vec2 step = parent * (child * Vec2{0, 1});
  EXPECT_NEAR(world.x, step.x, 1e-5);
  EXPECT_NEAR(world.y, step.y, 1e-5);
  Vec2 back = (parent * child).inverse() * world;
  EXPECT_NEAR(back.x, 0, 1e-5);
  EXPECT_NEAR(back.y, 1, 1e-5);
}
}  // namespace
