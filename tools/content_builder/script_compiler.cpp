/*
 * Turns the text of a script into the bytes of its events, a numbered table of their texts and
 * notes of what they use. The source is split into statements; Compiler takes them in order, reads
 * their tokens through Operands and appends to the code of the current event. Jumps hold numbers
 * of places, whose positions are settled when the event closes, at the next event or the end of
 * the source. A fault within a statement goes to the callback, and the statements after it are
 * still compiled.
 */
#include "content_builder/script_compiler.h"

#include <fmt/format.h>

#include <cmath>

#include "characters/talk/text_typer.h"
#include "core/event_command_table.h"
#include "core/event_commands.h"
#include "core/event_names.h"
#include "core/story_flags.h"
#include "engine/base/text_codec.h"

namespace {

bool isJapanese(const std::string& text) {
  for (char32_t c : TextCodec::toCodePoints(text))
    if ((c >= 0x3041 && c <= 0x30fa) || (c >= 0x4e00 && c <= 0x9fff)) return true;
  return false;
}

// A balloon swallows what looks like a code.
void checkCodes(const std::string& speech, int line) {
  const std::u32string text = TextCodec::toCodePoints(speech);
  for (size_t at = text.find(U'%'); at != text.npos; at = text.find(U'%', at + 2))
    if (at + 1 == text.size() || TextTyper::CODES.find(text[at + 1]) == TextTyper::CODES.npos)
      throw ScriptFault(line, fmt::format("\"{}\" is no code of a talk; write ％ to show the sign",
                                          TextCodec::fromCodePoints(text.substr(at, 2))));
}

// Talk waits for the reader and clears the balloons, unless the writer ends it otherwise.
std::string ended(const std::string& speech) {
  // Examples: "Hi" and "Hi%w" both become "Hi%w%F", while "Hi%k" stays as it is.
  if (speech.ends_with("%F") || speech.ends_with("%k")) return speech;
  return speech + (speech.ends_with("%w") ? "%F" : "%w%F");
}

// Takes the tokens of one statement one after the other.
class Operands {
 public:
  Operands(const ScriptStatement& statement, const ScriptNames& names)
      : statement_(statement), names_(names) {}

  // Past the end it gives the line of the last token, so the statement must have at least one.
  int line() const { return (done() ? statement_.back() : statement_[at_]).line; }
  bool done() const { return at_ == statement_.size(); }
  bool take(std::string_view sign) {
    if (done() || !statement_[at_].is(sign)) return false;
    ++at_;
    return true;
  }
  [[noreturn]] void fail(const std::string& reason) const { throw ScriptFault(line(), reason); }

  std::string word(const std::string& what) {
    if (done() || statement_[at_].kind != ScriptToken::Word) fail(what + " is missing");
    return statement_[at_++].text;
  }
  // A word, or a text where the name has other characters.
  std::string title(const std::string& what) {
    if (!done() && statement_[at_].kind == ScriptToken::Text) return statement_[at_++].text;
    return word(what);
  }

  double number(const std::string& what) {
    if (done()) fail(what + " is missing");
    if (take("-")) return -number(what);
    const ScriptToken& token = statement_[at_];
    double value = 0;
    if (token.kind == ScriptToken::Number) {
      size_t used = 0;
      // stod stops at the first character that it can't use: of "12abc" it takes 2 characters out
      // of 5, so the token is refused.
      value = std::stod(token.text, &used);
      if (used != token.text.size()) fail(token.text + " is no number");
    } else if (auto* known = named<double>(token)) {
      value = *known;
    } else {
      fail(fmt::format("{} must be a number, not {}", what, token.text));
    }
    ++at_;
    return value;
  }

  // Gives the value as a whole count of 1/scale. 0.29 with scale 100 comes out as
  // 28.999999999999996 and is rounded to 29; 0.125 gives 12.5 and is refused.
  int64_t scaled(const std::string& what, int scale) {
    double value = number(what) * scale, whole = std::round(value);
    if (std::abs(value - whole) > 1e-6)
      fail(scale == 1 ? what + " must be a whole number"
                      : fmt::format("{} is counted in steps of {}", what, 1.0 / scale));
    return static_cast<int64_t>(whole);
  }

  Translated text(const std::string& what) {
    if (done()) fail(what + " is missing");
    if (auto* known = named<Translated>(statement_[at_])) return ++at_, *known;
    Translated text;
    text.ja = literal(what);
    if (take("|")) {
      text.en = literal(what);
    } else {
      if (isJapanese(text.ja))
        fail(fmt::format("{} is missing in English: \"...\" | \"...\"", what));
      text.en = text.ja;
    }
    return text;
  }
  // One for all languages.
  std::string name(const std::string& what) {
    if (!done())
      if (auto* known = named<Translated>(statement_[at_])) return ++at_, known->ja;
    std::string text = literal(what);
    if (take("|")) fail(what + " is the same in all languages");
    return text;
  }

  // "450" or "not 450"
  int64_t flag() {
    // The sign carries the condition: "450" gives 450 and "not 450" gives -450. Flag 0 has no
    // opposite, and in the code it stands for no condition at all.
    bool negated = take("not");
    int64_t flag = scaled("the flag", 1);
    if (flag == 0) fail("flag 0 is no condition");
    return negated ? -existing(flag) : existing(flag);
  }
  int64_t existing(int64_t flag) const {
    if (std::abs(flag) >= StoryFlags::FLAG_COUNT)
      fail(fmt::format("there is no flag {}; they end at {}", flag, StoryFlags::FLAG_COUNT - 1));
    return flag;
  }
  bool atText() const {
    return !done() &&
           (statement_[at_].kind == ScriptToken::Text || named<Translated>(statement_[at_]));
  }

  void end() const {
    if (!done()) fail(fmt::format("{} is too much here", statement_[at_].text));
  }

 private:
  std::string literal(const std::string& what) {
    std::string text;
    do {
      if (done() || statement_[at_].kind != ScriptToken::Text)
        fail(what + " must be a text in \"quotes\"");
      text += statement_[at_++].text;
    } while (take("+"));
    return text;
  }
  // Null for an unknown name and also for one of the other type, so callers can try a type and
  // then go on.
  template <class T>
  const T* named(const ScriptToken& token) const {
    auto known = token.kind == ScriptToken::Word ? names_.find(token.text) : names_.end();
    return known != names_.end() ? std::get_if<T>(&known->second) : nullptr;
  }

  const ScriptStatement& statement_;
  const ScriptNames& names_;
  size_t at_ = 0;
};

// "name guard = 12" or "name guard_name = "門番" | "Guard""
void defineName(Operands& operands, ScriptNames& names) {
  std::string name = operands.word("the name");
  if (!operands.take("=")) operands.fail("write: name " + name + " = ...");
  if (names.contains(name)) operands.fail(name + " has a meaning already");
  // The value is read before the entry is made, so a faulty value leaves the name unknown.
  if (operands.atText())
    names[name] = operands.text(name);
  else
    names[name] = operands.number(name);
  operands.end();
}

// Compiles one script. Names and results grow over the whole script; code, places and open
// conditions belong to the current event. run moves the result out, so an object serves for one
// run.
class Compiler {
 public:
  Compiler(ScriptNames names, const ScriptFaults& faults)
      : names_(std::move(names)), faults_(faults) {}

  CompiledScript run(std::string_view source) {
    std::vector<ScriptStatement> statements = readStatements(source);
    for (const ScriptStatement& statement : statements)
      guarded(statement.front().line, [&] { compile(statement); });
    endEvent();
    for (auto& [event, line] : started_)
      if (!compiled_.events.contains(event)) faults_(line, "this file has no event " + event);
    return std::move(compiled_);
  }

 private:
  // A place of the event that commands jump to.
  struct Label {
    // A block of -1 means that no jump has named the place yet, a position of -1 that it isn't
    // placed yet. Either can come first, as jumps lead forward or back.
    int block = -1;
    int position = -1;
    int line = 0;
  };
  struct Condition {
    std::string otherwise, end;
    int line;
    bool hasElse = false;
  };

  // Lets one statement fail without stopping the script. ScriptFault is caught first, since it is
  // a ContentError too but knows its own line.
  template <class Work>
  void guarded(int line, const Work& work) {
    try {
      work();
    } catch (const ScriptFault& fault) {
      faults_(fault.line, fault.what());
    } catch (const ContentError& error) {
      faults_(line, error.what());
    }
  }

  void compile(const ScriptStatement& statement) {
    Operands operands(statement, names_);
    // Must come before the commands: "end :" is a place called end, not the end of an if.
    if (statement.size() == 2 && statement[1].is(":")) return place(statement[0].text, operands);
    std::string word = operands.word("a command");
    if (word == "name") return defineName(operands, names_);
    if (word == "event") return beginEvent(operands);
    if (event_.empty()) operands.fail("commands stand below an event");
    if (word == "if") return beginIf(operands);
    if (word == "else") return beginElse(operands);
    if (word == "end") return endIf(operands);
    const EventCommand* command = EventCommand::find(word);
    if (!command) throw ScriptFault(statement.front().line, "there is no command " + word);
    write(*command, operands);
  }

  // --- events and places
  void beginEvent(Operands& operands) {
    endEvent();
    event_ = operands.title("the name of the event");
    eventLine_ = operands.line();
    operands.end();
    compiled_.events.insert(event_);
  }

  void endEvent() {
    if (event_.empty()) return;
    for (const Condition& condition : conditions_) {
      faults_(condition.line, "this if has no end");
      // A position of 0 keeps the two labels from being reported once more as missing places.
      labels_[condition.otherwise].position = labels_[condition.end].position = 0;
    }
    if (goesOn_) code_.s16(EventNames::EV_FINISH);
    // Entry 0 is the position of the first place that a jump named, and so on. Places without a
    // jump take no entry.
    std::vector<int> blocks(blockCount_);
    for (auto& [name, label] : labels_) {
      if (label.position < 0) faults_(label.line, "there is no place " + name);
      if (label.block >= 0) blocks[label.block] = label.position;
    }
    guarded(eventLine_, [&] { compiled_.script.add(event_, code_.bytes(), blocks); });
    event_.clear();
    code_ = {};
    labels_.clear();
    conditions_.clear();
    blockCount_ = 0;
    goesOn_ = true;
  }

  void place(const std::string& name, Operands& operands) {
    Label& label = labels_[name];
    if (label.position >= 0) operands.fail("the place " + name + " exists twice");
    label.position = code_.position();
    // A jump can arrive here, even if the command above leads away.
    goesOn_ = true;
  }

  // Writes a place as one byte, its number in the event's table. The first jump to a name takes
  // the next free number, 0 to 255, and later ones share it. endEvent fills in the position.
  void jumpTarget(const std::string& name, int line) {
    Label& label = labels_[name];
    if (label.block < 0) {
      if (blockCount_ == 256) throw ScriptFault(line, "more than 256 places in one event");
      label.block = blockCount_++;
      label.line = line;
    }
    code_.u8(label.block);
  }

  // --- conditions become jumps over the commands that they guard
  void beginIf(Operands& operands) {
    int line = operands.line();
    // Its else and end belong to it, even if the flag is wrong.
    std::string id = std::to_string(++conditionCount_);
    // No word has a space, so a jump that the writer names can't lead to "else 1" or "end 1".
    conditions_.push_back({"else " + id, "end " + id, line});
    int64_t flag = operands.flag();
    operands.end();
    // The jump skips the guarded commands, so it takes the opposite flag: "if 450" jumps on -450,
    // "if not 450" on 450.
    jump(conditions_.back().otherwise, -flag);
  }

  void beginElse(Operands& operands) {
    operands.end();
    if (conditions_.empty() || conditions_.back().hasElse) operands.fail("there is no if for it");
    Condition& condition = conditions_.back();
    condition.hasElse = true;
    // Must stand before the place: the guarded commands leave through this jump, and the jump of
    // the if lands behind it. A jump takes 5 bytes, so with 4 bytes of commands below an if at
    // position 0 and 6 below the else, else is at 5 + 4 + 5 = 14 and end at 20.
    jump(condition.end, 0);
    place(condition.otherwise, operands);
  }

  void endIf(Operands& operands) {
    operands.end();
    if (conditions_.empty()) operands.fail("there is no if for it");
    Condition condition = conditions_.back();
    conditions_.pop_back();
    place(condition.hasElse ? condition.end : condition.otherwise, operands);
  }

  void jump(const std::string& to, int64_t flag) {
    code_.s16(EventNames::EV_JUMP);
    jumpTarget(to, 0);
    code_.s16(flag);
  }

  // --- commands
  void write(const EventCommand& command, Operands& operands) {
    using K = EventOperand::Kind;
    code_.s16(command.number);
    int countAt = -1;
    bool always = true;
    values_.clear();
    for (const EventOperand& operand : command.operands) {
      // The count stands before the group that it counts, so a 0 is written here and patched once
      // the group is read.
      if (operand.kind == K::Count) countAt = code_.position();
      if (operand.kind == K::Flag) {
        int64_t flag = operands.take("if") ? operands.flag() : 0;
        always = flag == 0;
        code_.s16(flag);
      } else {
        writeOperand(operand, operands);
      }
    }
    std::vector<std::pair<std::string, int>> answers;
    int count = 0;
    for (; !command.repeated.empty() && !operands.done(); ++count) {
      for (const EventOperand& operand : command.repeated) writeOperand(operand, operands);
      if (operands.take("->")) answers.emplace_back(operands.word("the place"), operands.line());
    }
    operands.end();
    if (countAt >= 0) code_.patchCount(countAt, count);
    if (!answers.empty()) writeAnswers(answers, count, operands);

    // False if the event surely leaves at this command. A jump with a flag may not be taken, so
    // the code behind it can still run.
    goesOn_ = !(command.number == EventNames::EV_FINISH ||
                command.number == EventNames::EV_CHANGE_EVENT ||
                (command.number == EventNames::EV_JUMP && always) || !answers.empty());
  }

  // Choices that name a place: wait for the answer and go there.
  void writeAnswers(const std::vector<std::pair<std::string, int>>& answers, int count,
                    Operands& operands) {
    // The places follow in the order of the choices, so a gap would shift the rest. Three choices
    // add 9 bytes: three fields of 2 and one byte for each place.
    if (static_cast<int>(answers.size()) != count)
      operands.fail("either every choice leads to a place or none");
    code_.s16("answer"_cmd);
    code_.s16(EventNames::EV_CHECK_NUMBER);
    code_.s16(count);
    for (auto& [place, line] : answers) jumpTarget(place, line);
  }

  // The value of an operand that belongs to a list elsewhere. Lists of this file are known here.
  template <class T>
  T noted(const EventOperand& operand, int line, T value) {
    std::string text;
    if constexpr (std::is_same_v<T, std::string>) {
      text = value;
    } else {
      text = std::to_string(value);
    }
    // The owner is an operand of the same command and must have been noted before this one;
    // otherwise it comes out empty.
    const Notes::Owner owner = operand.owner.empty() ? Notes::Owner{} : values_[operand.owner];
    // Without an owner the event must be in this script, which run checks at the end, as it may
    // begin further down.
    if (operand.set == "event" && owner.name.empty())
      started_.emplace(text, line);
    else if (operand.set == "new person")
      compiled_.created.insert(text);
    else if (!operand.set.empty() && !text.empty())
      compiled_.uses.push_back({line, operand.set, owner, text});
    // Lists belong to a name, or to whoever has that number.
    const bool named = std::is_same_v<T, std::string> || operand.set.empty();
    values_[operand.name] = {text, named ? "" : operand.set};
    return value;
  }

  void writeOperand(const EventOperand& operand, Operands& operands) {
    using K = EventOperand::Kind;
    const std::string& name = operand.name;
    const int line = operands.line();
    switch (operand.kind) {
      case K::Hundredths:
        return code_.s16(operands.scaled(name, 100));
      case K::Thousandths:
        return code_.s16(operands.scaled(name, 1000));
      case K::Text:
        return code_.u16(compiled_.texts.number(operands.text(name)));
      case K::Speech: {
        Translated text = operands.text(name);
        // Checked before the ending is added, or a lone % at the end would take the % of the
        // ending for its letter.
        for (std::string* words : {&text.ja, &text.en}) {
          checkCodes(*words, line);
          *words = ended(*words);
        }
        return code_.u16(compiled_.texts.number(text));
      }
      case K::Name:
        return code_.u16(compiled_.texts.number(noted(operand, line, operands.name(name))));
      case K::Block: {
        operands.take("->");
        const int target = operands.line();
        return jumpTarget(operands.word("the place"), target);
      }
      case K::StoryFlag:
        return code_.s16(operands.existing(operands.scaled(name, 1)));
      case K::List:
      case K::StoryFlags:
        // Takes all that is left of the statement, so an operand behind a list would find nothing.
        // -1 closes the list and can't be a value in it.
        while (!operands.done()) {
          int64_t value = operands.scaled(name, 1);
          if (operand.kind == K::StoryFlags) operands.existing(value);
          if (value == -1) operands.fail("-1 would end the list");
          code_.s16(value);
        }
        return code_.s16(-1);
      case K::Count:
      case K::Unused:
      case K::Flag:
        return code_.s16(0);
      case K::Word:
      case K::Byte:
        return code_.number(noted(operand, line, operands.scaled(name, 1)), operand.size(), false);
      case K::Number:
      case K::Long:
        return code_.number(noted(operand, line, operands.scaled(name, 1)), operand.size());
    }
  }

  ScriptNames names_;
  const ScriptFaults& faults_;
  CompiledScript compiled_;
  std::map<std::string, int> started_;  // events of this file that commands name, with the line
  std::map<std::string, Notes::Owner> values_;  // of the command's operands, by their names

  std::string event_;
  int eventLine_ = 0;
  CodeWriter code_;
  std::map<std::string, Label> labels_;
  std::vector<Condition> conditions_;
  int blockCount_ = 0, conditionCount_ = 0;
  bool goesOn_ = true;  // the code so far can run off its end
};

}  // namespace

// A result comes back even after faults, perhaps with half a statement in it, so the caller has to
// go by the calls of faults.
CompiledScript compileScript(std::string_view source, ScriptNames names,
                             const ScriptFaults& faults) {
  try {
    return Compiler(std::move(names), faults).run(source);
  } catch (const ScriptFault& fault) {  // it can't even be split into words
    faults(fault.line, fault.what());
    return {};
  }
}

// Unlike in a script, the first fault ends the reading; names defined above it stay in the map.
void readNames(std::string_view source, ScriptNames& names, const ScriptFaults& faults) {
  try {
    for (const ScriptStatement& statement : readStatements(source)) {
      Operands operands(statement, names);
      if (operands.word("a name") != "name") operands.fail("only names can stand here");
      defineName(operands, names);
    }
  } catch (const ScriptFault& fault) {
    faults(fault.line, fault.what());
  }
}
