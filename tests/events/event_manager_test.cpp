/*
 * Feeds the event manager with scripts built byte by byte and checks how it loads, reads,
 * schedules and ends them. run() and script() lay down a file with its blocks, SetEventer puts an
 * eventer into a free slot, and pass() plays the slots once; step() lets time go by where a wait
 * depends on it. Block positions count from the first byte of the code, so they have to be worked
 * out again whenever a command before them changes length. Flags turned on by mark() show which
 * commands were reached.
 */
#include "script/event_manager.h"

#include "characters/character_manager.h"
#include "characters/talk/hukidashi_manager.h"
#include "core/script_bytes.h"
#include "core/story_flags.h"
#include "data/load_data_manager.h"
#include "data/table_bytes.h"
#include "engine/base/random.h"
#include "field/map_scene.h"
#include "field/widgets/map_minimap.h"
#include "frame/input/touch_manager.h"
#include "frame/locale/locale_manager.h"
#include "progress/user_cache_manager.h"
#include "progress/user_scene_manager.h"

namespace {

using S = ScriptBytes;
// Turns a flag on, so that a test sees how far a script came.
S mark(int flag) {
  // Four bytes long, the command number and the flag; kFinish takes two. The block positions in
  // the tests are sums of these sizes.
  return S().s16({11, flag});
}
const S kFinish = S().s16({1});

// One file as it lies on the disk: eventers A, B and A; the last one of a name counts.
TEST_F(EventTest, ReadsAScriptFileByteByByte) {
  // A table entry is four bytes of offset and two of length. The offsets count from the byte
  // before the table: 6 + 19 = 25, just where the 18 bytes from 7 on end. A length covers the
  // block count and block list as well as the code. In the third eventer the jump leaps over bytes
  // that are no command, to finish at 9.
  file("town", {{
                   3, 'A', '\n', 'B', '\n', 'A', '\n',              // names; the table is at 7
                   0, 0,   0,    19,  0,    4,                      // 1st: from 7 + 18, 4 bytes
                   0, 0,   0,    23,  0,    8,                      // 2nd
                   0, 0,   0,    31,  0,    15,                     // 3rd
                   0, 0,   0,    1,                                 // no block; finish
                   0, 0,   0,    11,  0,    5,   0,    1,           // flag 5 on; finish
                   0, 1,   0,    9,                                 // a block at 9
                   0, 2,   0,    0,   0,    0,   0xff, 0xff, 0xff,  // jump to it
                   0, 1,                                            // finish
               }});
  strings("town", {});
  EXPECT_EQ(events.SetEventer("town", "B"), 0);
  EXPECT_EQ(events.SetEventer("town", "A"), 1);
  pass();
  EXPECT_TRUE(events.CheckFlg(5));
  // A finished eventer is no longer found by its name, but its slot counts as playing until the
  // next pass.
  EXPECT_TRUE(events.IsPlaying());
  EXPECT_FALSE(events.IsSameEvtPlaying("town", "A"));
  pass();
  EXPECT_FALSE(events.IsPlaying());
}

TEST_F(EventTest, TextsComeInTheLanguageInForce) {
  Object::create("locale").add<LocaleManager>();
  auto start = [&](const char* file_name) { return events.SetEventer(file_name, "main"); };
  // Texts are numbered from 1. The script asks for 1, 2 and 4, and there are three, so the last
  // read throws.
  S code = S().s16({3, 1, 2, 4});
  script("talk", {{"main", {}, code}}, {"海、山", "", "次"});
  strings("talk", {"sea、hill", "", "next"}, "en");

  struct Case {
    int language;
    std::string first;
  };
  // In English the Japanese comma is turned into a plain one. Language 7 also gets the English
  // file, but its comma stays as written.
  for (auto& [language, first] :
       {Case{eLocaleLanguage::JP, "海、山"}, {eLocaleLanguage::EN, "sea,hill"}, {7, "sea、hill"}}) {
    Language::set(language);
    // The read functions work on the slot named by m_playing_number. No pass runs here, so the
    // test sets it itself.
    events.m_playing_number = start("talk");
    EXPECT_EQ(events.ReadEvent(2), 3);
    EXPECT_EQ(events.ReadEvent_String(), first);
    EXPECT_EQ(events.ReadEvent_String(), "");
    EXPECT_THROW(events.ReadEvent_String(), ScriptError);
  }
  Language::set(eLocaleLanguage::CN);  // there is no such file
  EXPECT_EQ(start("talk"), -1);
  expectError("talk");
}

TEST_F(EventTest, ADamagedStringFileKeepsWhatCanBeRead) {
  script("torn", {{"main", {}, S().s16({1, 2, 3, 1})}});
  // The file breaks off one byte into the second text. That text reads as "-" and the third as
  // empty, and neither throws; the text before the damage stays whole.
  file("ev_str_torn_jp",
       S().text("ignored....").s32({9}).s16({3}).text("ok").u8({0}).s16({9}).u8({'x'}));
  events.m_playing_number = events.SetEventer("torn", "main");
  EXPECT_EQ(events.ReadEvent_String(), "ok");
  EXPECT_EQ(events.ReadEvent_String(), "-");
  EXPECT_EQ(events.ReadEvent_String(), "");
  expectError("ev_str_torn_jp");
}

TEST_F(EventTest, OperandsAreBigEndian) {
  events.m_playing_number = run(S().u8({1, 2, 0xff}).s16({-2, -2, 150, -1500}).s32({-70000}));
  // Only the 1 reads as true here; the 2 reads as false.
  EXPECT_TRUE(events.GetReadEvent_Bool());
  EXPECT_FALSE(events.GetReadEvent_Bool());
  EXPECT_EQ(events.ReadEvent(1), 255);
  // The same two bytes give 65534 through ReadEvent(2) and -2 through ReadEvent_Short, so the
  // caller has to choose by the sign it expects.
  EXPECT_EQ(events.ReadEvent(2), 65534);
  EXPECT_EQ(events.ReadEvent_Short(), -2);
  // The argument is the number of decimals: 150 with two is 1.5, and -1500 with three is -1.5.
  EXPECT_FLOAT_EQ(events.GetReadEvent_FloatToShort(2), 1.5f);
  EXPECT_FLOAT_EQ(events.GetReadEvent_FloatToShort(3), -1.5f);
  EXPECT_EQ(events.ReadEvent(4), -70000);
  EXPECT_THROW(events.ReadEvent(1), ScriptError);
}

// --- flow

TEST_F(EventTest, JumpsAndCallsFollowTheirFlags) {
  // With flag 30 on, the jump under -30 isn't taken and the call under 30 is. Jump and call take
  // five bytes each and mark(41) four, so finish lies at 14 and the called block at 16. The way
  // back leads behind the call, to mark(41).
  events.ms_EV_EF_ON(30);
  // 0: jump to 10 unless flag 30; 5: call 12 if flag 30; 10: finish; 12: mark 40, back.
  run(S().s16({2})
          .u8({0})
          .s16({-30})
          .s16({3})
          .u8({1})
          .s16({30})
          .then(mark(41))
          .then(kFinish)
          .then(mark(40))
          .s16({4}),
      {14, 16});
  pass();
  EXPECT_TRUE(events.CheckFlg(40));
  EXPECT_TRUE(events.CheckFlg(41));
  pass();
  EXPECT_FALSE(events.IsPlaying());
}

TEST_F(EventTest, BackWithoutACallStartsTheEventerOver) {
  // The first time flag 50 is off: turn it on and go back. Then finish.
  run(S().s16({2}).u8({0}).s16({50}).then(mark(50)).s16({4}).then(mark(51)).then(kFinish), {11});
  // One pass is enough for both rounds: the first turns flag 50 on and goes back to 0, where the
  // jump now leads to 11, behind the five bytes of the jump, four of the mark and two of the back
  // command.
  pass();
  EXPECT_TRUE(events.CheckFlg(51));
}

TEST_F(EventTest, AChoiceSelectsItsBranch) {
  S code = S().s16({5, 3})
               .u8({2, 0, 1})
               .then(mark(60))
               .then(kFinish)
               .then(mark(61))
               .then(kFinish)
               .then(mark(62))
               .then(kFinish);
  // The choice counts from 0 into the list 2, 0, 1 and so finds block 1, which lies at 13 and
  // turns on flag 61. Command, count and list take 4 + 3 bytes, so the first block is at 7.
  events.m_jump_number = 2;
  run(code, {7, 13, 19});
  pass();
  EXPECT_TRUE(events.CheckFlg(61));
  EXPECT_FALSE(events.CheckFlg(60));
  EXPECT_FALSE(events.CheckFlg(62));
}

TEST_F(EventTest, WaitsHoldTheirSlotForTheirTime) {
  struct Case {
    const char* what;
    S wait;
    int passes;  // before the script goes on, at 60 a second
  };
  // Command 9 counts frames and command 10 hundredths of a second: 50 are half a second, or 30
  // passes at 60 a second. Zero or less doesn't cost a pass.
  for (auto& [what, wait, passes] : {Case{"one frame", S().s16({9, 1}), 1},
                                     {"three frames", S().s16({9, 3}), 3},
                                     {"no frame", S().s16({9, 0}), 0},
                                     {"less than none", S().s16({9, -5}), 0},
                                     {"half a second", S().s16({10, 50}), 30},
                                     {"no time", S().s16({10, 0}), 0}}) {
    SCOPED_TRACE(what);
    events.ms_EV_EF_OFF(70);
    run(S(wait).then(mark(70)).then(kFinish));
    // Starts at -1 because the pass that begins the wait isn't counted: a script that goes
    // straight on ends with 0.
    int waited = -1;
    do {
      pass();
      step();
      ++waited;
    } while (!events.CheckFlg(70) && waited < 100);
    EXPECT_NEAR(waited, passes, passes > 10 ? 1 : 0);  // sums of frame times are not exact
  }
}

TEST_F(EventTest, ANewEventerInheritsNoWait) {
  run(S().s16({9, 500}).then(kFinish));
  pass();
  // The next script gets the same slot. If the rest of the 500 frames stayed with it, two passes
  // would not reach the mark.
  events.DeleteAllEventer();
  run(S().s16({9, 1}).then(mark(71)).then(kFinish));
  pass(2);
  EXPECT_TRUE(events.CheckFlg(71));
}

TEST_F(EventTest, TheOpeningRunsFasterWhileTheScreenIsHeld) {
  Object::create("touch").add<TouchManager>();
  events.ms_EV_EF_ON(ConstantName::FLG_OPENING);
  touch({10, 10});
  // The touch has to be held before the script starts, so that the whole wait runs at the higher
  // speed.
  step(2);
  run(S().s16({10, 150}).then(mark(72)).then(kFinish));
  int passes = 0;
  for (; !events.CheckFlg(72) && passes < 200; ++passes) {
    pass();
    step();
  }
  // 1.5 seconds are 90 frames; at three times the speed that makes 30, and one more pass turns the
  // flag on.
  EXPECT_NEAR(passes, 31, 1);
}

TEST_F(EventTest, BranchesOnLanguageAndChanceEndTheRun) {
  Object::create("locale").add<LocaleManager>();
  S english = S().s16({15}).u8({0}).then(mark(80)).then(kFinish).then(mark(81)).then(kFinish);
  for (int language : {eLocaleLanguage::JP, eLocaleLanguage::EN}) {
    Language::set(language);
    events.m_ef = {};
    strings("test" + std::to_string(language + 1), {}, "en");
    run(english, {9});
    pass();
    // Neither branch has run yet: the command picks its target and ends the pass, and the target
    // follows in the next one.
    EXPECT_TRUE(events.CheckFlg(-80) && events.CheckFlg(-81));
    pass();
    EXPECT_TRUE(events.CheckFlg(language == eLocaleLanguage::EN ? 81 : 80));
  }
  Language::set(eLocaleLanguage::JP);
  // The draw is compared with the chance of 30: 29 is below it and jumps, 30 isn't and goes on.
  // Replayed draws keep the limit exact.
  for (int draw : {29, 30}) {
    events.m_ef = {};
    Random::shared().replay({static_cast<double>(draw)});
    run(S().s16({16}).u8({0}).s16({30}).then(mark(80)).then(kFinish).then(mark(81)).then(kFinish),
        {11});
    pass(2);
    EXPECT_TRUE(events.CheckFlg(draw < 30 ? 81 : 80));
  }
}

TEST_F(EventTest, RangesOfFlagsIncludeBothEnds) {
  for (int flag : {1099, 1100, 1199, 1200, 1439}) events.ms_EV_EF_ON(flag);
  // Command 14 turns a range off and 13 turns one on. The range from 10 to 5 runs backwards and
  // changes nothing.
  run(S().s16({14, 1100, 1199, 13, 10, 5, 13, 31, 33}).then(kFinish));
  pass();
  EXPECT_TRUE(events.CheckFlg(1099) && events.CheckFlg(1200));
  EXPECT_TRUE(events.CheckFlg(-1100) && events.CheckFlg(-1199));
  EXPECT_TRUE(events.CheckFlg(-5) && events.CheckFlg(-10));
  // A word holds 32 flags, so flag 31 is the top bit of word 0. As no other bit is set, flags 5 to
  // 10 are shown to be off too.
  EXPECT_EQ(events.m_ef[0], INT32_MIN);  // flag 31
  EXPECT_EQ(events.m_ef[1], 3);
  // 1439 = 44 * 32 + 31, the last bit of the last word; 1440 would need word 45.
  EXPECT_EQ(events.m_ef[44], INT32_MIN);
  events.ms_EV_EF_ON(1440);  // there is no such flag
  EXPECT_TRUE(events.CheckFlg(0) && !events.CheckFlg(1440) && events.CheckFlg(-1440));
}

// What a later version may add does nothing here, at the pace of its family.
TEST_F(EventTest, NumbersWithoutACommandAreSteppedOver) {
  struct Case {
    int number;
    bool ends;  // the run of this frame
  };
  for (auto& [number, ends] : {Case{0, true},
                               {99, true},
                               {-1, true},
                               {199, false},
                               {299, false},
                               {499, true},
                               {699, false},
                               {2999, true},
                               {4499, false},
                               {4999, true},
                               {5000, true},
                               {32767, true}}) {
    SCOPED_TRACE(number);
    events.m_ef = {};
    run(S().s16({number}).then(mark(75)).then(kFinish));
    pass();
    EXPECT_EQ(events.CheckFlg(75), !ends);
    pass();
    EXPECT_TRUE(events.CheckFlg(75));
  }
}

// --- scripts beside each other

TEST_F(EventTest, ScriptsStartOthersInFreeSlots) {
  const S kWait = S().s16({9, 100});
  S start = S().s16({6, 1, 2, 0, 6, 1, 2, 90, 9, 100});  // "" "other", the second one if flag 90
  script("a", {{"main", {}, start}, {"other", {}, kWait}}, {"", "other"});
  events.SetEventer("a", "main");
  pass();
  EXPECT_TRUE(events.IsSameEvtPlaying("a", "other"));
  // The main eventer and the one it started hold slots 0 and 1. With 2, 3 and 4 all five are
  // taken, and the next start gets -1.
  EXPECT_EQ(events.SetEventer("a", "other"), 2);
  EXPECT_EQ(events.SetEventer("a", "other"), 3);
  EXPECT_EQ(events.SetEventer("a", "other"), 4);
  EXPECT_EQ(events.SetEventer("a", "other"), -1);
}

TEST_F(EventTest, AChangeRunsInTheSamePassOnlyInAHigherSlot) {
  for (int free : {0, 2}) {
    SCOPED_TRACE(free);
    events.DeleteAllEventer();
    events.m_ef = {};
    script("b", {{"main", {}, S().s16({7, 1, 2, 0})}, {"next", {}, S(mark(91)).then(kFinish)}},
           {"", "next"});
    // One waiting script puts "main" into slot 1 and leaves 2 free above it. Two put it into slot
    // 2, and slot 0 is then emptied below it. The pass goes upwards, so a successor in slot 2 is
    // still reached and one in slot 0 has to wait for the next pass.
    for (int i = 0; i < 1 + (free == 2 ? 0 : 1); ++i) run(S().s16({9, 100}));
    events.SetEventer("b", "main");
    if (free == 0) events.DeleteEventer(0);
    pass();
    EXPECT_EQ(events.CheckFlg(91), free == 2);
    pass();
    EXPECT_TRUE(events.CheckFlg(91));
    EXPECT_FALSE(events.IsSameEvtPlaying("b", "main"));
  }
}

TEST_F(EventTest, ASecondSubEventWaitsForTheFirst) {
  S starts = S().s16({8, 1, 2, 0, 8, 1, 3, 0}).then(mark(95)).then(kFinish);
  script("c",
         {{"main", {}, starts},
          {"one", {}, S().s16({9, 3}).then(kFinish)},
          {"two", {}, S(mark(96)).then(kFinish)}},
         {"", "one", "two"});
  events.SetEventer("c", "main");
  // "one" still holds the script back after four passes, so neither "two" nor the mark behind both
  // can have had its turn.
  pass(4);
  EXPECT_TRUE(events.CheckFlg(-95));
  pass(2);
  EXPECT_TRUE(events.CheckFlg(95) && events.CheckFlg(96));
}

TEST_F(EventTest, TalkHoldsBackTheScriptThatTalks) {
  auto& balloons = Object::create("balloons").add<HukidashiManager>();
  run(S(mark(100)).then(kFinish));
  run(S(mark(101)).then(kFinish));
  // The script in slot 0 is held while the balloons are busy; the one in slot 1 runs on.
  balloons.m_now_analyzing = true;
  pass();
  EXPECT_TRUE(events.CheckFlg(-100) && events.CheckFlg(101));
  balloons.m_now_analyzing = false;
  pass();
  EXPECT_TRUE(events.CheckFlg(100));
}

// --- damage

TEST_F(EventTest, ABrokenScriptEndsAloneAndCleansUp) {
  auto& characters = Object::create("characters").add<CharacterManager>();
  struct Case {
    const char* what;
    S code;
    std::vector<int> blocks;
    int position;  // of the command that can't go on
  };
  S deep;  // 16 calls fit, not one more
  // Each call leads to the command right behind it, 5 * (i + 1), so the calls nest without a way
  // back. The 17th stands at 16 * 5 = 80, the position that the error has to name.
  for (int i = 0; i < 17; ++i) deep.s16({3}).u8({i}).s16({0});
  std::vector<int> deeper;
  for (int i = 0; i < 17; ++i) deeper.push_back(5 * (i + 1));
  for (auto& [what, code, blocks, position] : {
           Case{"ends without finish", mark(1200), {}, 4},
           {"ends inside a command", S(mark(1200)).s16({11}).u8({0}), {}, 4},
           {"jumps in circles", S().s16({2}).u8({0}).s16({0}), {0}, 0},
           {"jumps outside", S().s16({2}).u8({0}).s16({0}), {500}, 500},
           {"jumps before the start", S().s16({2}).u8({0}).s16({0}), {-3}, -3},
           {"names no block", S().s16({2}).u8({1}).s16({0}), {0}, 0},
           {"names no text", S().s16({6, 1, 1, 0}), {}, 0},
           {"has no branch for the choice", S().s16({5, 0}), {}, 0},
           {"calls too deep", deep, deeper, 80},
       }) {
    SCOPED_TRACE(what);
    // Set by hand as something a script may leave behind; the manager has to clear it when it
    // drops the broken eventer.
    characters.m_emo_hide_keep = true;
    Log::Capture log;
    run(code, blocks);
    // A healthy script in the slot above. It still has to reach its mark, although the one before
    // it fails in the same pass.
    int other = run(S().s16({9, 1}).then(mark(110)).then(kFinish));
    pass(2);
    ASSERT_EQ(log.messages.size(), 1u);
    std::string place = "eventer main, position " + std::to_string(position) + ":";
    EXPECT_TRUE(log.contains(place, Log::Level::Error)) << log.messages[0].second;
    EXPECT_FALSE(characters.m_emo_hide_keep);
    EXPECT_EQ(other, 1);
    EXPECT_TRUE(events.CheckFlg(110));
    // Flag and slots have to be clear for the next case, which expects its scripts in slots 0 and
    // 1 again.
    events.ms_EV_EF_OFF(110);
    pass();
    EXPECT_FALSE(events.IsPlaying());
  }
}

TEST_F(EventTest, ADamagedFileStartsNothing) {
  struct Case {
    const char* what;
    S content;
  };
  for (auto& [what, content] : {
           Case{"empty", S()},
           {"names without end", S().u8({2}).text("main\nma")},
           {"no table", S().u8({1}).text("main\n")},
           {"offset outside", S().u8({1}).text("main\n").s32({-1}).s16({4}).s16({0, 1})},
           {"too short", S().u8({1}).text("main\n").s32({7}).s16({40}).s16({0, 1})},
           {"more blocks than bytes", S().u8({1}).text("main\n").s32({7}).s16({4}).s16({9, 1})},
           {"another name", S().u8({1}).text("Main\n").s32({7}).s16({4}).s16({0, 1})},
       }) {
    SCOPED_TRACE(what);
    std::string name = std::string("damaged ") + what;
    file(name, content);
    // The texts are there, so the script file alone can be the reason for the failure.
    strings(name, {});
    Log::Capture log;
    EXPECT_EQ(events.SetEventer(name, "main"), -1);
    EXPECT_EQ(events.SetEventer(name, "main"), -1);
    EXPECT_EQ(log.messages.size(), 1u);  // triggers try again every frame
    pass();
    EXPECT_FALSE(events.IsPlaying());
  }
}

TEST_F(EventTest, OpenFilesAreLetGoWithTheSlotThatReadThem) {
  script("d", {{"main", {}, S().s16({9, 100})}});
  events.SetEventer("d", "main");
  events.SetEventer("d", "main");
  // Asks for the place of a file among the open ones, -1 if it isn't open. Both slots share one
  // entry, which lasts until the second of them is deleted.
  EXPECT_EQ(events.GetEventFileData("d", 0, false), 0);
  events.DeleteEventer(1);
  EXPECT_EQ(events.GetEventFileData("d", 0, false), 0);
  events.DeleteEventer(0);
  EXPECT_EQ(events.GetEventFileData("d", 0, false), -1);
}

TEST_F(EventTest, FailedStartsLeaveRoomForOtherFiles) {
  Log::Capture log;
  // One file more than can be open at once. Each can be read but has no "main"; if failed starts
  // kept their files, the script below would find no room.
  for (int i = 0; i <= EventManager::OPEN_EVENT_MAX_CNT; ++i) {
    const std::string name = "missing " + std::to_string(i);
    script(name, {{"another", {}, kFinish}});
    EXPECT_EQ(events.SetEventer(name, "main"), -1);
  }
  EXPECT_EQ(run(kFinish), 0);
}

}  // namespace
