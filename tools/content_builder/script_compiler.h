#pragma once
#include <functional>
#include <map>
#include <set>
#include <string>
#include <variant>

#include "content_builder/notes.h"
#include "content_builder/script_lexer.h"

// Words that stand for a number or a text.
using ScriptNames = std::map<std::string, std::variant<double, Translated>>;

struct CompiledScript {
  ScriptFile script;
  StringFile texts;

  // What it offers to other files, and what it uses of them.
  struct Use {
    int line;
    std::string set;
    Notes::Owner owner;
    std::string value;
  };
  std::set<std::string> events;
  std::set<std::string> created;  // people that it brings in
  std::vector<Use> uses;
};

// Told of every fault; the compiler goes on with the next statement.
using ScriptFaults = std::function<void(int line, const std::string& reason)>;

// The language is explained in content/scripts/README.md.
CompiledScript compileScript(std::string_view source, ScriptNames names,
                             const ScriptFaults& faults);
// Adds the names of a file that has nothing else.
void readNames(std::string_view source, ScriptNames& names, const ScriptFaults& faults);
