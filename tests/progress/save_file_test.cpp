/*
 * Pins down the save files byte by byte, and what loading and saving do when something is wrong. A
 * game file begins with a 4-byte version and a table of section sizes that ends at byte 284; the
 * sections follow back to back, then zero padding. SaveLoadProc writes file n when its first
 * argument is true and loads it otherwise: 0 is the shared file with settings and slot summaries,
 * while games start at 1 and belong to slot n - 1. Most tests save a known game, damage its bytes
 * or the folder, and check that a refusal leaves both the running game and the old file as they
 * were.
 */
#include <climits>

#include "engine/base/random.h"
#include "progress/progress_test.h"

namespace {

class SaveFile : public ProgressTest {
 protected:
  SaveFile() { begin(); }
  static Bytes read(const std::string& name) {
    // A missing file reads as no bytes, so a failed save shows up as a wrong size or content
    // instead of a crash.
    return DataFolder::read(name + ".sav").value_or(Bytes());
  }
  static Bytes game(int file = 2) { return read("SD_PRIVATE_" + std::to_string(file)); }
  static void write(int file, const Bytes& bytes) {
    ASSERT_TRUE(DataFolder::write("SD_PRIVATE_" + std::to_string(file) + ".sav", bytes));
  }
  // Numbers are stored with the highest byte first. Two bytes are widened as signed, so FF FF
  // reads as -1, while a single byte stays unsigned. Reading past the end throws, which fails the
  // test.
  static int number(const Bytes& bytes, size_t at, int width) {
    uint32_t value = 0;
    for (int i = 0; i < width; ++i) value = value << 8 | bytes.at(at + i);
    return width == 2 ? static_cast<int16_t>(value) : static_cast<int>(value);
  }
  // Changes one entry of the size table, which starts after the version: entry 14 lies at byte 4 +
  // 14 * 4 = 60. The sections themselves are not moved, so the caller has to cut or extend them if
  // the file is to stay consistent.
  static void setSize(Bytes& bytes, int entry, int value) {
    for (int i = 0; i < 4; ++i)
      bytes.at(4 + entry * 4 + i) = static_cast<uint8_t>(value >> (24 - 8 * i));
  }

  // A game with something in every section.
  void play() {
    join({4, 0});
    save.User_SetGold(0x1020304);
    events.ms_EV_EF_ON(33);
    save.Item_Add(Item::Armr, 105, 7);
    save.m_chr_i(1, State::CHR_I_HP) = -2;
    save.m_qst_by(3, State::QST_BY_NEW) = 2;
    save.m_qst_by(70, State::QST_BY_CLEAR) = 1;
    save.Trsr_SetClose(32);
    save.Rogue_SetFloorSeed(77);
    save.m_rouge_obj(1, State::ROUGE_OBJ_ID) = 105;
    save.Achv_UpdateMaxDmg(500);
    save.Achv_UpdateBitOn(1, 0);
    save.Achv_UpdEny(12, 3);
    save.Achv_UpdateSkl(13, 4);
    save.Mnstr_SetRelease(1);
    save.ChrSkl_SetLearn(2);
    save.Vnk_SetMapID(1, 21);
    save.Vnk_SetBP(1, 70000);
    save.m_Gacha_type = 6;
    save.m_Gacha_initflag = true;
    save.m_Gacha_sh(14, State::SAVE_GACHA_I_NUM) = 9;
  }
};

TEST_F(SaveFile, KeepsEveryValueAtItsPlace) {
  play();
  ASSERT_TRUE(save.SaveLoadProc(true, 2));
  Bytes file = game();
  ASSERT_EQ(file.size(), 10028u);

  // Offset, width and value of what play() set. Flag 33 is bit 1 of the second word and so reads
  // as 2 at 408. Quest 3 has five bytes from 5216 + 3 * 5 = 5231 on, and its fourth one is at
  // 5234. The party's 4, 0 and -1 at 5192 show that an empty place is stored as -1.
  struct {
    size_t at;
    int width, value;
  } places[] = {{304, 4, 0x1020304}, {408, 4, 2},    {1004, 2, 7},   {4104, 2, 1}, {5076, 4, -2},
                {5192, 2, 4},        {5194, 2, 0},   {5196, 2, -1},  {5234, 1, 2}, {5720, 4, 1},
                {5812, 4, 77},       {5924, 4, 105}, {6604, 4, 500}, {6668, 4, 1}, {6788, 2, 12},
                {6790, 2, 3},        {6908, 2, 13},  {7028, 4, 2},   {7068, 4, 4}, {7256, 2, 21},
                {7948, 4, 70000},    {8308, 4, 6},   {8312, 4, 1},   {8386, 2, 9}};
  for (auto& place : places)
    EXPECT_EQ(number(file, place.at, place.width), place.value) << "at " << place.at;
  // The last section ends at 8388, and the rest up to the fixed size of 10028 has to be zero.
  for (size_t at = 8388; at < file.size(); ++at) ASSERT_EQ(file[at], 0);

  // Counts of elements, not of bytes: entry 14 says 100 quests, which take 500 bytes. Entries of 0
  // stand for sections without content, but they keep their place in the table so that later
  // entries don't move.
  const int sizes[] = {30, 45, 100, 100, 100, 100, 100, 100, 100, 100, 2,  16, 40, 2,  100,
                       5,  20, 2,   3,   15,  30,  2,   30,  2,   0,   21, 30, 6,  10, 10,
                       10, 40, 10,  0,   0,   0,   0,   0,   0,   0,   0,  15, 2,  5,  0};
  for (size_t entry = 0; entry < std::size(sizes); ++entry)
    EXPECT_EQ(number(file, 4 + entry * 4, 4), sizes[entry]) << "entry " << entry;
}

TEST_F(SaveFile, BringsBackTheWholeGame) {
  play();
  ASSERT_TRUE(save.SaveLoadProc(true, 2));
  const PlayerState saved = save;
  // The story flags live outside PlayerState, so comparing the player's state alone would not
  // notice if they were lost.
  const auto flags = events.m_ef;
  save.Priv_Initialize(false);
  ASSERT_TRUE(save.SaveLoadProc(false, 2));
  EXPECT_TRUE(static_cast<PlayerState&>(save) == saved);
  EXPECT_EQ(events.m_ef, flags);
}

TEST_F(SaveFile, LoadsFilesWithOtherSectionSizes) {
  play();
  ASSERT_TRUE(save.SaveLoadProc(true, 2));
  Bytes file = game();
  setSize(file, 14, 50);  // half of the quests
  // A quest takes 5 bytes, so the 50 dropped ones are the 250 bytes up to 5716, where the next
  // section begins. Everything behind moves forward, and the loader finds it only if it adds up
  // the sizes in the file instead of using fixed offsets.
  file.erase(file.begin() + 5216 + 250, file.begin() + 5716);
  file[3] = 7;  // the version
  write(3, file);
  ASSERT_TRUE(save.SaveLoadProc(false, 3));
  EXPECT_EQ(save.m_qst_by(3, State::QST_BY_NEW), 2);
  // Quest 70 was in the part cut off and falls back to 0, while the treasure and the box behind it
  // are still read correctly.
  EXPECT_EQ(save.m_qst_by(70, State::QST_BY_CLEAR), 0);
  EXPECT_FALSE(save.Trsr_IsFree(32));
  EXPECT_EQ(save.m_Gacha_type, 6);

  ASSERT_TRUE(save.SaveLoadProc(true, 3));
  // The version is carried over from the loaded file, but the size table is written anew with the
  // full 100 quests.
  EXPECT_EQ(number(game(3), 0, 4), 7);
  EXPECT_EQ(number(game(3), 4 + 14 * 4, 4), 100);
}

TEST_F(SaveFile, RefusesWhatIsNotWhole) {
  play();
  ASSERT_TRUE(save.SaveLoadProc(true, 2));
  const Bytes whole = game();
  // Makes the running game differ from the file, so that a load which changed the gold before it
  // was refused would be noticed.
  save.User_SetGold(5);
  const PlayerState running = save;
  const auto flags = events.m_ef;
  auto expectRefusal = [&](const char* what) {
    EXPECT_FALSE(save.SaveLoadProc(false, 3)) << what;
    EXPECT_TRUE(static_cast<PlayerState&>(save) == running) << what;
    EXPECT_EQ(events.m_ef, flags) << what;
  };

  expectRefusal("missing");
  // The cuts fall inside the version, one byte before the end of the size table, right before the
  // party, and one byte before the end of the last section.
  for (size_t length : {0, 3, 283, 5192, 8387}) {
    write(3, Bytes(whole.begin(), whole.begin() + length));
    expectRefusal("cut");
  }
  write(3, Bytes(whole.size()));
  expectRefusal("zeros");
  for (int entry : {0, 1, 9, 12, 15, 27, 41, 43}) {
    Bytes file = whole;
    // The largest int: multiplied by an element size of two or more it no longer fits in 32 bits,
    // so a bounds check done in int could wrap round and let it pass.
    setSize(file, entry, 0x7FFFFFFF);
    write(3, file);
    expectRefusal("sizes beyond the game's");
  }
  Bytes file = whole;
  setSize(file, 43, 1);
  write(3, file);
  expectRefusal("half of the box's header");

  file = whole;
  // Bytes behind the last section are ignored, so a longer file still loads.
  file.resize(30000, 0xAB);
  write(3, file);
  EXPECT_TRUE(save.SaveLoadProc(false, 3)) << "lengthened";
  EXPECT_EQ(save.User_GetGold(), 0x1020304);
}

TEST_F(SaveFile, SurvivesRandomFiles) {
  play();
  ASSERT_TRUE(save.SaveLoadProc(true, 2));
  const Bytes whole = game();
  Random random(7);
  int loaded = 0;
  for (int round = 0; round < 100; ++round) {
    Bytes file = whole;
    if (round % 2) {
      // Odd rounds hit only the size table, where a load may well be refused. Even rounds keep the
      // table and randomize the contents. The fixed seed repeats the same files in each test run.
      for (int i = 0; i < 3; ++i) file[random.range(4, 284)] = random.range(0, 256);
    } else {
      // All but the user's numbers, which must name a map, and the party.
      for (size_t at = 404; at < file.size(); ++at)
        if (at / 2 != 5192 / 2) file[at] = random.range(0, 256);
      // Byte 5796 holds the flag of a running rogue-like run. Left random, it would nearly always
      // claim a run whose normal game doesn't exist, and the load would be refused.
      std::fill_n(file.begin() + 5796, 4, 0);  // no rogue-like run
    }
    write(3, file);
    const PlayerState running = save;
    if (!save.SaveLoadProc(false, 3)) {
      ASSERT_TRUE(static_cast<PlayerState&>(save) == running);
      continue;
    }
    // Whatever it held can be looked at, played on and saved.
    ++loaded;
    // Goes from -1 to 16 to include ids that belong to nobody, because these calls have to cope
    // with whatever ids the file brought in.
    for (int id = -1; id < 17; ++id) {
      save.Chr_RecalcHP(id);
      save.Vnk_RecalcLeftBP(id);
      save.Item_GetLeft(id, id);
      save.Vnk_GetRemodelEndurance(id);
      save.Vnk_AddRemodelMaxEndurance(id, 10);
    }
    save.Rogue_GetEnyLv();
    save.Rogue_AddEncCnt();
    save.Rogue_AddEscapeCount();
    save.User_AddGold(1);
    save.User_AddPlayTime(1);
    save.Qst_Upd();
    ASSERT_TRUE(save.SaveLoadProc(true, 4));
  }
  // Half of the 100 rounds leave the size table alone, so at least that many files have to load.
  // Without this check the test would also pass if everything were refused.
  EXPECT_GE(loaded, 50);
}

// Loading one would start a new game, whose first map overwrites the autosave.
TEST_F(SaveFile, RefusesWhatIsNoGame) {
  join({0});
  save.User_SetGold(100);
  ASSERT_TRUE(save.SaveLoadProc(true, 2));
  const Bytes whole = game();
  // The damage is aimed at single fields: 284 is the first user value, 308 the map id right behind
  // the gold, and the 24 bytes from 5192 are the party's twelve places. Filling with 0xFF makes
  // them -1, filling the map id with 0x11 names a map that doesn't exist.
  const struct {
    const char* what;
    int at, length;
    uint8_t value;
  } damages[] = {{"never begun", 284, 4, 0},
                 {"on no map", 308, 4, 0xFF},
                 {"on an unknown map", 308, 4, 0x11},
                 {"without a party", 5192, 24, 0xFF}};
  for (const auto& damage : damages) {
    Bytes file = whole;
    std::fill_n(file.begin() + damage.at, damage.length, damage.value);
    write(3, file);
    EXPECT_FALSE(save.SaveLoadProc(false, 3)) << damage.what;
  }
}

TEST_F(SaveFile, WritesNothingThatNoLoadTakes) {
  join({0});
  save.User_SetGold(100);
  ASSERT_TRUE(save.SaveLoadProc(true, 2));
  const Bytes whole = game();
  const std::pair<const char*, std::function<void()>> cases[] = {
      {"never begun", [&] { save.m_user_i[State::USER_FIRST_PLAY] = 0; }},
      {"on an unknown map", [&] { save.m_user_i[State::USER_MAP_ID] = 77; }},
      {"without a party", [&] { std::ranges::fill(save.m_party_sh, -1); }},
      {"a run without its normal game", [&] { save.m_rouge_i[State::ROUGE_ENABLE] = 1; }}};
  for (const auto& [what, spoil] : cases) {
    spoil();
    // The file and its summary still say 100, so a save that got as far as either of them would
    // show 200.
    save.User_SetGold(200);
    EXPECT_FALSE(save.SaveLoadProc(true, 2)) << what;
    EXPECT_EQ(game(), whole) << what;
    EXPECT_EQ(save.Slot_GetGold(1), 100) << what;
    // Also undoes the damage, so that the next case starts from a sound game.
    ASSERT_TRUE(save.SaveLoadProc(false, 2)) << what;
  }
}

TEST_F(SaveFile, ADamagedFileThatCantBeSetAsideStays) {
  play();
  const Bytes damaged(100, 7);
  write(2, damaged);
  // So long a path that the name with ".damaged1" is the only one that doesn't fit.
  const std::filesystem::path folder = DataFolder::path();
  std::string longer = folder.string();
  // PATH_MAX counts the closing null, so a path of PATH_MAX characters is already one too long.
  // The name with ".damaged1" gets exactly that length, and the plain name stays 9 characters
  // shorter.
  const size_t length = PATH_MAX - std::string_view("/SD_PRIVATE_2.sav.damaged1").size();
  // Each "/." adds two characters without leading anywhere else, so an odd gap needs a single
  // slash first to be filled exactly.
  if ((length - longer.size()) % 2) longer += '/';
  while (longer.size() < length) longer += "/.";
  DataFolder::setPath(longer);
  EXPECT_FALSE(save.SaveLoadProc(true, 2));
  expectError("can't write");
  DataFolder::setPath(folder);
  EXPECT_EQ(game(), damaged);
}

TEST_F(SaveFile, ARefusedFileIsSetAsideBeforeItIsWrittenOver) {
  play();
  for (const auto& [file, name] : {std::pair{0, "SD_SHARE.sav"}, {1, "SD_PRIVATE_1.sav"}}) {
    const Bytes damaged(100, 7);
    DataFolder::write(name, damaged);
    ASSERT_TRUE(save.SaveLoadProc(true, file));
    // The second save finds the sound file written by the first, which is simply replaced. Only a
    // file that can't be loaded is worth setting aside.
    ASSERT_TRUE(save.SaveLoadProc(true, file));
    EXPECT_EQ(DataFolder::read(name + std::string(".damaged1")), damaged);
    EXPECT_FALSE(DataFolder::exists(name + std::string(".damaged2"))) << "a sound one is replaced";
    EXPECT_TRUE(save.SaveLoadProc(false, file));
  }
}

TEST_F(SaveFile, AGameWithoutItsSummaryGetsOneAnew) {
  ASSERT_TRUE(save.SaveLoadProc(true, 0));
  join({4});
  save.User_SetGold(321);
  ASSERT_TRUE(save.SaveLoadProc(true, 2));  // and the game ends before the shared file is written
  // The live gold differs from the saved 321, so the summary can only be right if it was made from
  // the game's file.
  save.User_SetGold(0);
  ASSERT_TRUE(save.SaveLoadProc(false, 0));
  ASSERT_TRUE(save.Slot_IsExsist(1, true));
  EXPECT_EQ(save.Slot_GetGold(1), 321);
  EXPECT_EQ(save.m_slot_chr(1, 0, State::SLOT_CHR_ID), 4);
}

TEST_F(SaveFile, AFailedSaveKeepsTheOldFileAndItsSummary) {
  join({0});
  save.User_SetGold(100);
  ASSERT_TRUE(save.SaveLoadProc(true, 2));
  save.User_SetGold(200);
  const auto folder = DataFolder::path();
  DataFolder::setPath(folder / "SD_PRIVATE_2.sav");  // no folder: nothing can be written
  EXPECT_FALSE(save.SaveLoadProc(true, 2));
  expectError("can't write");
  DataFolder::setPath(folder);
  EXPECT_EQ(save.Slot_GetGold(1), 100);
  ASSERT_TRUE(save.SaveLoadProc(false, 2));
  EXPECT_EQ(save.User_GetGold(), 100);
}

TEST_F(SaveFile, SharesSettingsAndSummaries) {
  save.Sys_SetBgmVolume(40);
  save.m_slot_chr_name(1, 0) = "ミナ";
  ASSERT_TRUE(save.SaveLoadProc(true, 0));
  Bytes file = read("SD_SHARE");
  ASSERT_EQ(file.size(), 1280u);
  EXPECT_EQ(number(file, 116, 4), 40);
  // The name is stored as a two-byte length, here 4, followed by its Shift-JIS text at two bytes
  // for each katakana, and zeros after it.
  const uint8_t name[] = {0, 4, 0x83, 0x7E, 0x83, 0x69, 0, 0};
  EXPECT_TRUE(std::equal(std::begin(name), std::end(name), file.begin() + 484));

  const PlayerState saved = save;
  save.Share_AllInitialize();
  ASSERT_TRUE(save.SaveLoadProc(false, 0));
  EXPECT_TRUE(save.m_sys_i == saved.m_sys_i);
  EXPECT_TRUE(save.m_slot_chr_name == saved.m_slot_chr_name);

  // Cuts the file before the names, which begin at 484. The refused load must not have emptied the
  // ones in memory.
  file.resize(400);
  DataFolder::write("SD_SHARE.sav", file);
  EXPECT_FALSE(save.SaveLoadProc(false, 0));
  EXPECT_TRUE(save.m_slot_chr_name == saved.m_slot_chr_name);
  save.SaveLoadProc(true, 2);
  save.Share_AllInitialize();
  EXPECT_TRUE(save.Slot_IsExsist(1, true)) << "the game doesn't depend on its summary";
  EXPECT_FALSE(save.Slot_IsExsist(2, true));

  // The first start has no file.
  save.Sys_SetBgmVolume(40);
  // Unlike a missing game, a missing shared file counts as success, and the current settings stay.
  DataFolder::remove("SD_SHARE.sav");
  EXPECT_TRUE(save.SaveLoadProc(false, 0));
  EXPECT_EQ(save.Sys_GetBgmVolume(), 40);
}

}  // namespace
