/*
 * Checks the small helpers in Util against fixed results: numbers and texts laid out in byte
 * buffers, flags packed into words, data files, formatting, ranges and calls that come later.
 * Helpers that only compute are plain tests; files, delays and the screen go through GameTest,
 * whose step and wait let frames and time pass. Offsets and indices just outside are tried too,
 * since the byte helpers throw there while the flag helpers do nothing.
 */
#include <array>
#include <fstream>

#include "core/util_bits.h"
#include "core/util_bytes.h"
#include "core/util_delay.h"
#include "core/util_files.h"
#include "core/util_math.h"
#include "core/util_screen.h"
#include "core/util_text.h"
#include "support/game_test.h"

namespace {

using Bytes = std::vector<uint8_t>;

TEST(UtilBytes, NumbersAreBigEndianAndCut) {
  struct Case {
    int32_t value;
    int size;
    Bytes stored;
    int32_t read;
  };
  for (auto& [value, size, stored, read] : {
           // Fewer than four bytes keep the low end of the number and come back unsigned: 65537 is
           // 0x10001, so two bytes hold 0 and 1, and -2 is stored as 0xfffe and read as 65534.
           Case{-1, 4, {0xff, 0xff, 0xff, 0xff}, -1},
           {INT32_MIN, 4, {0x80, 0, 0, 0}, INT32_MIN},
           {-2, 2, {0xff, 0xfe}, 65534},
           {65537, 2, {0, 1}, 1},
           {300, 1, {44}, 44},
       }) {
    // One byte of 7 on either side of the field shows that nothing outside it is written; their
    // sum has to stay 14.
    Bytes buffer(size + 2, 7);
    Util::ConnectWrite(value, buffer, 1, size);
    EXPECT_EQ(Bytes(buffer.begin() + 1, buffer.end() - 1), stored);
    EXPECT_EQ(Util::ConnectRead(buffer, 1, size), read);
    EXPECT_EQ(buffer.front() + buffer.back(), 14);
  }
  Bytes small(3);
  EXPECT_THROW(Util::ConnectRead(small, 0, 4), std::out_of_range);
  EXPECT_THROW(Util::ConnectRead(small, -1, 1), std::out_of_range);
  EXPECT_THROW(Util::ConnectWrite(1, small, 2, 2), std::out_of_range);
  EXPECT_THROW(Util::ConnectWriteString("ab", small, 0), std::out_of_range);
  // "ab" needs four bytes, two of them for its length. It has to be refused before that length is
  // written, or a 2 would be left in the buffer.
  EXPECT_EQ(small, Bytes(3));
}

TEST(UtilBytes, TextsAreStoredWithTheirLength) {
  // Each write returns the bytes it used, with the two of the length, which gives the next offset:
  // 0, 5, 7. The two Japanese characters take two bytes each here, so their stored length is 4.
  Bytes buffer(20);
  EXPECT_EQ(Util::ConnectWriteString("abc", buffer, 0), 5);
  EXPECT_EQ(Util::ConnectWriteString("", buffer, 5), 2);
  EXPECT_EQ(Util::ConnectWriteString("海図", buffer, 7), 6);
  EXPECT_EQ(Util::GetStringByteLength("海図"), 6);
  EXPECT_EQ(Bytes(buffer.begin(), buffer.begin() + 9), (Bytes{0, 3, 'a', 'b', 'c', 0, 0, 0, 4}));
  EXPECT_EQ(Util::ConnectReadString(buffer, 0), "abc");
  EXPECT_EQ(Util::ConnectReadString(buffer, 5), "");
  EXPECT_EQ(Util::ConnectReadString(buffer, 7), "海図");
}

// A damaged character decodes to a text of another length; the next field still lies where it did.
TEST(UtilBytes, ADamagedTextDoesNotShiftWhatFollows) {
  Bytes buffer{0, 3, 0xfd, 0xfd, 'a', 0, 1, 'b'};
  EXPECT_EQ(Util::ConnectReadString(buffer, 0).back(), 'a');
  // The next field is found by the stored size, 2 + 3 = 5, and not by measuring the decoded text.
  EXPECT_EQ(Util::ConnectReadString(buffer, Util::GetStoredStringLength(buffer, 0)), "b");
}

TEST(UtilBytes, NamesKeepOnlyWhatCanBeStored) {
  // Control characters are dropped, line breaks and tabs among them; half-width katakana stay.
  for (auto& [typed, kept] :
       std::vector<std::pair<std::string, std::string>>{{"", ""},
                                                        {"Ebb & Ember", "Ebb & Ember"},
                                                        {"シオ\n\tヒノコ", "シオヒノコ"},
                                                        {"ｼｵ\x7f", "ｼｵ"},
                                                        {"a\x01", "a"}})
    EXPECT_EQ(Util::RemoveUnusableByShiftjis(typed), kept);
}

TEST(UtilBits, FlagsLieInWordsOf32) {
  // Index 33 is bit 1 of its word, hence 2. Bit 31 is the sign, so clearing it in -1 leaves
  // INT32_MAX.
  EXPECT_EQ(Util::BitOn(0, 33), 2);
  EXPECT_EQ(Util::BitOff(-1, 31), INT32_MAX);
  EXPECT_EQ(Util::BitSwitch(Util::BitSwitch(5, 1), 1), 5);

  std::vector<int32_t> words(2);
  Util::BitOn(words, 32);
  Util::BitOn(words, 63);
  EXPECT_EQ(words[1], INT32_MIN + 1);
  EXPECT_TRUE(Util::CheckFlg_PlusOnly(32, words));
  // Two words end at index 63. Setting a flag outside them changes nothing, and reading it gives
  // false.
  for (int outside : {64, -1}) {
    Util::BitOn(words, outside);
    EXPECT_FALSE(Util::BitCheck(words, outside));
  }

  std::array<std::array<int32_t, 2>, 3> rows{};
  // 40 is 32 + 8, so it is bit 8 of word 1 in row 2, and 1 << 8 is 256.
  Util::BitOn(rows, 40, 2);
  EXPECT_EQ(rows[2][1], 256);
  EXPECT_TRUE(Util::BitCheck(rows, 40, 2));
  Util::BitSwitch(rows, 40, 2);
  EXPECT_EQ(rows[2][1], 0);
}

class UtilFiles : public GameTest {};

TEST_F(UtilFiles, DataFilesHoldTheBytesOfABuffer) {
  Bytes ten(10, 1), twenty(20, 9);
  EXPECT_FALSE(Util::LoadDataFile("game", twenty));
  EXPECT_FALSE(Util::CheckDataFileExists("game"));
  ASSERT_TRUE(Util::SaveDataFile("game", ten));
  EXPECT_EQ(std::filesystem::file_size(Util::GetDataFileName("game")), 10u);
  ASSERT_TRUE(Util::LoadDataFile("game", twenty));
  // Only the ten bytes of the file are copied; the rest of the larger buffer keeps its 9, and 1 +
  // 9 is 10.
  EXPECT_EQ(twenty[9] + twenty[10], 10);
  EXPECT_TRUE(Util::DeleteDataFile("game"));
  // Deleting a file that is already gone counts as success.
  EXPECT_TRUE(Util::DeleteDataFile("game"));
  // With true, a file that doesn't exist is made from the whole buffer.
  ASSERT_TRUE(Util::LoadDataFile("game", twenty, true));
  EXPECT_EQ(std::filesystem::file_size(Util::GetDataFileName("game")), 20u);
}

// What can't be read now may be readable in a moment.
TEST_F(UtilFiles, AnUnreadableFileIsNeverReplaced) {
  std::filesystem::path file = Util::GetDataFileName("locked");
  std::filesystem::create_symlink("/proc/self/mem", file);  // reading its start fails
  Bytes buffer(4);
  EXPECT_FALSE(Util::LoadDataFile("locked", buffer, true));
  EXPECT_TRUE(std::filesystem::is_symlink(file));
}

TEST(UtilText, NumbersAndColours) {
  for (auto& [number, text] : std::vector<std::pair<int, std::string>>{
           {999, "999"}, {1000, "1,000"}, {1234567, "1,234,567"}, {-5000, "-5000"}})
    EXPECT_EQ(Util::ConvSeparator_1000(number), text);
  // Half of 255 is 127.5, which is cut to 7F, not rounded up to 80.
  EXPECT_EQ(Util::ConvColorText("a", {1, 1, 1, 0.5f}), "<color=#FFFFFF7F>a</color>");
  EXPECT_EQ(Util::ConvColorText("a", {2, -1, 0, 1}), "<color=#FF0000FF>a</color>");
}

TEST(UtilMath, RangesAndCursors) {
  // 15 lies at 1.5 of the range, so Map goes on past its end to 100 + 150.
  EXPECT_FLOAT_EQ(Util::Map(15, 0, 10, 100, 200), 250);
  EXPECT_FLOAT_EQ(Util::Map_Clamp(15, 0, 10, 100, 200), 200);
  EXPECT_EQ(Util::Map(0.5f, 0, 1, Vec2{0, 10}, Vec2{4, 20}), (Vec2{2, 15}));
  EXPECT_EQ(Util::Clamp_Loop(-1, 0, 5), 5);
  EXPECT_EQ(Util::Clamp_Loop(6, 0, 5), 0);
  EXPECT_FLOAT_EQ(Util::Pingpong(7, 5), 3);
  EXPECT_FLOAT_EQ(Util::Pingpong_Corr(7, 5, 0, 0.5f), 0);  // it would jump
  EXPECT_FLOAT_EQ(Util::Pingpong_Corr(7, 10, 5, 12, 0.5f), 13);
  EXPECT_TRUE(Util::ApproximatelyEqual(1.0f, 1 + 1e-8f));
  EXPECT_FALSE(Util::ApproximatelyEqual(1.0f, 1.001f));
}

class UtilDelay : public GameTest {};

TEST_F(UtilDelay, CallsComeAfterTheirFramesOrTime) {
  struct Runner : Component {};
  auto& runner = Object::create("runner").add<Runner>();
  std::string done;
  auto say = [&done](char c) { return [&done, c] { done += c; }; };
  // Zero frames means the call comes inside start, before any frame; zero seconds still waits for
  // the next one.
  runner.start(Util::DelayFunc_Frame(0, say('a')));
  EXPECT_EQ(done, "a");
  runner.start(Util::DelayFunc_Frame(2, say('c')));
  runner.start(Util::DelayFunc_Time(0.5f, false, say('d')));
  runner.start(Util::DelayFunc_Time(0, true, say('b')));
  step(1);
  EXPECT_EQ(done, "ab");
  step(2);
  EXPECT_EQ(done, "abc");
  wait(0.6);
  EXPECT_EQ(done, "abcd");
}

TEST_F(UtilDelay, TheScreenGivesItsScale) {
  // Both screens have the same height, so the rate can't come from the height alone.
  for (auto& [width, height, rate] :
       std::vector<std::tuple<int, int, float>>{{2400, 1080, 1.0f}, {1440, 1080, 0.75f}}) {
    EngineOptions options = standardOptions();
    options.width = width;
    options.height = height;
    restart(options);
    EXPECT_FLOAT_EQ(Util::GetCanvasScalerScreenRate(), rate);
    EXPECT_NEAR(Util::GetDisplayPixelRequiredTargetSize(Util::INCH_CONV_MM), Util::GetDPI(), 0.1f);
  }
}

}  // namespace
