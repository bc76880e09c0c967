#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "content_builder/script_writer.h"

struct ScriptFault : ContentError {
  ScriptFault(int line, const std::string& reason) : ContentError(reason), line(line) {}
  int line;
};

struct ScriptToken {
  enum Kind { Word, Number, Text, Sign };
  Kind kind;
  std::string text;
  int line;
  bool is(std::string_view sign) const { return kind != Text && text == sign; }
};

// A statement is one line. Lines that begin with a text, "|", "+" or "->" belong to the one above.
using ScriptStatement = std::vector<ScriptToken>;
std::vector<ScriptStatement> readStatements(std::string_view source);
