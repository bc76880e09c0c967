#pragma once
#include <functional>
#include <map>
#include <string>
#include <variant>

#include "content_builder/script_lexer.h"

// Words that stand for a number or a text.
using ScriptNames = std::map<std::string, std::variant<double, Translated>>;

struct CompiledScript {
  ScriptFile script;
  StringFile texts;
};

// Told of every fault; the compiler goes on with the next statement.
using ScriptFaults = std::function<void(int line, const std::string& reason)>;

// The language is explained in content/scripts/README.md.
CompiledScript compileScript(std::string_view source, ScriptNames names,
                             const ScriptFaults& faults);
// Adds the names of a file that has nothing else.
void readNames(std::string_view source, ScriptNames& names, const ScriptFaults& faults);
