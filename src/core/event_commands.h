#pragma once
#include <string>
#include <string_view>
#include <vector>

// What stands behind a command in a script.
struct EventOperand {
  enum Kind {
    Number,       // signed, 2 bytes
    Word,         // unsigned, 2 bytes
    Byte,         // unsigned, 1 byte
    Long,         // signed, 4 bytes
    Hundredths,   // 2 bytes, written as a decimal fraction
    Thousandths,  // 2 bytes, written as a decimal fraction
    Text,         // shown to the player: one for each language
    Speech,       // a text that a balloon says; without an end of its own it waits and goes
    Name,         // a text that is the same in all languages
    Block,        // a place in the same eventer, 1 byte
    Flag,         // 2 bytes: the condition under which the command does something
    StoryFlag,    // 2 bytes: the flag that the command sets
    List,         // numbers, ended by -1
    StoryFlags,   // such a list of flags
    Count,        // 2 bytes: how often the repeated operands follow at the end
    Unused        // 2 bytes that nothing reads
  };
  Kind kind;
  std::string name;
  std::string set;    // the list that its value is taken from; empty for any
  std::string owner;  // the operand that says whose list it is
  int size() const;
  bool isList() const { return kind == List || kind == StoryFlags; }
};

// A row of EventCommandTable, with its operands taken apart.
struct EventCommand {
  int number;
  std::string name;  // as scripts write it
  bool yields;
  std::vector<EventOperand> operands, repeated;

  static const std::vector<EventCommand>& all();
  static const EventCommand* find(int number);  // none for numbers without a command
  static const EventCommand* find(std::string_view name);
};
