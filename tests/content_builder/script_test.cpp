/*
 * Checks the script compiler from source text to bytes, to running events and to the faults it
 * reports. One test compares the compiled bytes with ScriptBytes spelled out by hand. The fixture
 * instead puts both outputs of the compiler where the EventManager finds its files and lets the
 * events run. Wrong sources go through faultsOf, which turns the callback's reports into strings.
 * The last test guards the command table itself.
 */
#include "content_builder/script_compiler.h"

#include "core/event_commands.h"
#include "core/script_bytes.h"
#include "engine/base/random.h"

namespace {

using Bytes = std::vector<uint8_t>;

// Keeps the reports as "line: reason" and drops the compiled result, so a test can compare the
// place, the wording and the number of faults.
std::vector<std::string> faultsOf(const std::string& source) {
  std::vector<std::string> faults;
  compileScript(source, {}, [&](int line, const std::string& reason) {
    faults.push_back(std::to_string(line) + ": " + reason);
  });
  return faults;
}

TEST(ScriptCompiler, WritesCommandsAndTexts) {
  CompiledScript compiled = compileScript(
      R"(
name keeper = 12
name keeper_name = "灯台守" | "Keeper"
event a
  talk keeper 1 keeper_name
    "海は" + "遠い。" | "The sea is far."
  wait 1.5
here:
  hide_all 3 -4
  list 0 300
    "一" | "One" -> here
    "2" here
  jump here if not 450
event "B b"
)",
      {}, [](int line, const std::string& reason) { ADD_FAILURE() << line << ": " << reason; });
  // The first eventer starts at 2 * 6 + 1 = 13, the names not counted, and is 47 bytes long, so
  // the second starts at 60. Each begins with its number of places; 14 is where "here" lies, seven
  // values of two bytes into the commands. Texts are numbered from 1, places are single bytes from
  // 0. The list carries its count of 2 ahead of the rows, 1.5 seconds become 150 and "not 450"
  // becomes -450. Both eventers end in a 1 that the source doesn't write.
  Bytes expected = ScriptBytes()
                       .u8({2})
                       .text("a\nB b\n")
                       .s32({13})
                       .s16({47})
                       .s32({60})
                       .s16({4})
                       .s16({1, 14})
                       .s16({300, 12, 1, 1, 2, 10, 150})
                       .s16({1214, 3, -4, -1, 704, 0, 2, 300, 3})
                       .u8({0})
                       .s16({4})
                       .u8({0})
                       .s16({2})
                       .u8({0})
                       .s16({-450, 1, 0, 1})
                       .bytes;
  EXPECT_EQ(compiled.script.bytes(), expected);

  ScriptBytes japanese;
  // Eleven zero bytes stand before the number of texts. Each length counts bytes and includes the
  // closing zero, and the spoken text has gained %w%F, which the source doesn't have.
  japanese.bytes.resize(11);
  japanese.s32({4});
  for (std::string text : {"灯台守", "海は遠い。%w%F", "一", "2"})
    japanese.s16({static_cast<int>(text.size()) + 1}).text(text).u8({0});
  EXPECT_EQ(compiled.texts.bytes(&Translated::ja), japanese.bytes);
}

class CompiledScripts : public EventTest {
 protected:
  void compile(const std::string& source) {
    CompiledScript compiled = compileScript(source, {}, [](int line, const std::string& reason) {
      ADD_FAILURE() << line << ": " << reason;
    });
    // Commands and texts are two files whose names belong together; both must be in place before
    // SetEventer asks for "made".
    file("made", {compiled.script.bytes()});
    file("ev_str_made_jp", {compiled.texts.bytes(&Translated::ja)});
  }
};

TEST_F(CompiledScripts, ConditionsAndChoicesRunAsWritten) {
  compile(R"(
event main
  if 10
    flag_on 20
    if not 11
      flag_on 21
    else
      flag_on 22
    end
  else
    flag_on 23
  end
  call more
  change_to "" "next" if 10
more:
  flag_on 24
  back
event next
  branch a b
a:
  flag_on 30
  finish
b:
  flag_on 31
)");
  struct Case {
    std::vector<int> before, after;
  };
  // With no flag set, the else sets 23, the call sets 24 and change_to is passed over. With 10
  // set, flag 11 decides between 21 and 22, and change_to leads on to the event next.
  for (auto& [before, after] :
       {Case{{}, {23, 24}}, {{10}, {20, 21, 24, 31}}, {{10, 11}, {20, 22, 24, 31}}}) {
    // All cases share one manager, so the flags of the case before have to go first. Jump number 1
    // makes branch take b, the second of its places counted from 0, hence 31 and not 30.
    events.m_ef = {};
    events.m_jump_number = 1;
    for (int flag : before) events.ms_EV_EF_ON(flag);
    events.SetEventer("made", "main");
    pass(3);
    std::vector<int> on;
    for (int flag = 20; flag < 40; ++flag)
      if (events.CheckFlg(flag)) on.push_back(flag);
    EXPECT_EQ(on, after);
  }
}

TEST(ScriptCompiler, RefusesWhatDoesNotFit) {
  struct Case {
    std::string source, fault;
  };
  // Each source must give exactly one fault, as the whole list is compared. A wait of 0.125 would
  // be 12.5 steps. A bare % passes in a message and in the name given to talk, but not in the
  // spoken text.
  for (auto& [source, fault] : {
           Case{"event a\n  dance\n", "2: there is no command dance"},
           {"flag_on 3\n", "1: commands stand below an event"},
           {"event a\n flag_on\n", "2: flag is missing"},
           {"event a\n flag_on 1 2\n", "2: 2 is too much here"},
           {"event a\n sound 40000\n", "2: 40000 is not within -32768 to 32767"},
           {"event a\n flag_on guard\n", "2: flag must be a number, not guard"},
           {"event a\n wait 0.125\n", "2: seconds is counted in steps of 0.01"},
           {"event a\n\n jump there\n", "3: there is no place there"},
           {"event a\nb:\nb:\n", "3: the place b exists twice"},
           {"event a\nevent a\n", "2: eventer a exists twice"},
           {"event a\n if 5\n", "2: this if has no end"},
           {"event a\n else\n", "2: there is no if for it"},
           {"event a\n message 0\n  \"海\"\n", "3: text is missing in English: \"...\" | \"...\""},
           {"event a\n go_to_map \"a\" | \"b\"\n", "2: map is the same in all languages"},
           {"event a\n ask \"?\" \"a\" -> x \"b\"\nx:\n",
            "2: either every choice leads to a place or none"},
           {"event a\n start \"\" \"b\"\n", "2: this file has no event b"},
           {"event a\n message 0 \"abc\n", "2: the text has no closing \""},
           {"event a\n message 0 \"50% off\"\n talk 1 1 \"100%\" \"％%r%w%c%S%k\"\n"
            " talk 1 1 \"\"\n  \"五〇%引\" | \"50% off\"\n",
            "5: \"%引\" is no code of a talk; write ％ to show the sign"},
           {"event a\n talk 1 1 \"\" \"100%\"\n",
            "2: \"%\" is no code of a talk; write ％ to show the sign"},
       })
    EXPECT_EQ(faultsOf(source), std::vector<std::string>{fault}) << source;
  // One fault doesn't hide the next.
  EXPECT_EQ(faultsOf("event a\n dance\n sing\n").size(), 2u);
  // A place is written as one byte, which tells 256 of them apart; p0 to p256 are 257.
  std::string many = "event a\n";
  for (int i = 0; i < 257; ++i) many += fmt::format("p{}:\n jump p{}\n", i, i);
  EXPECT_EQ(faultsOf(many).size(), 1u);
  // At four bytes a command this comes to 65600 bytes, more than the 16 bits of an eventer's
  // length can count.
  std::string large = "event a\n";
  for (int i = 0; i < 16400; ++i) large += "flag_on 1\n";
  EXPECT_EQ(faultsOf(large).size(), 1u);
}

// Handlers and compiler share the table; a slip in it would shift every script.
TEST(EventCommands, AreOrderedAndUnique) {
  std::set<std::string> names;
  // Numbers have to rise strictly and may start at 0, which also rules out the same number twice.
  int last = -1;
  for (const EventCommand& command : EventCommand::all()) {
    EXPECT_GT(command.number, last) << command.name;
    EXPECT_TRUE(names.insert(command.name).second) << command.name;
    last = command.number;
    // A command with repeated operands needs a count among its fixed ones, as the list has its 2,
    // and a command without them must have none.
    bool counted = false;
    for (const EventOperand& o : command.operands) counted |= o.kind == EventOperand::Count;
    EXPECT_EQ(counted, !command.repeated.empty()) << command.name;
  }
}

}  // namespace
