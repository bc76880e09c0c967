/*
 * Splits a script into tokens and groups them into statements by line. The source is checked for
 * UTF-8 first; then the lexer skips blanks and notes, takes a token and decides whether it opens a
 * new statement. The first fault throws and ends the whole reading.
 */
#include "content_builder/script_lexer.h"

#include <cctype>

#include "content_builder/build.h"

namespace {

class Lexer {
 public:
  explicit Lexer(std::string_view source) : source_(source) {}

  std::vector<ScriptStatement> run() {
    std::vector<ScriptStatement> statements;
    int line = 0;
    while (skipBlanks()) {
      ScriptToken token = next();
      // Only the first token of a line matters here. Blank lines and notes in between don't cut
      // the connection.
      bool continues =
          token.kind == ScriptToken::Text || token.is("|") || token.is("+") || token.is("->");
      if (token.line != line && (!continues || statements.empty())) statements.emplace_back();
      line = token.line;
      statements.back().push_back(std::move(token));
    }
    return statements;
  }

 private:
  char peek(size_t ahead = 0) const {
    return at_ + ahead < source_.size() ? source_[at_ + ahead] : '\0';
  }
  static bool isWord(char c) { return std::isalnum(static_cast<unsigned char>(c)) || c == '_'; }
  static bool isDigit(char c) { return std::isdigit(static_cast<unsigned char>(c)); }

  bool skipBlanks() {
    for (; at_ < source_.size(); ++at_) {
      if (peek() == '#')
        while (at_ < source_.size() && peek() != '\n') ++at_;
      if (peek() == '\n') ++line_;
      // A note on the last line ends at the end of the source, where peek gives 0, which is no
      // blank; hence the second check.
      if (!std::isspace(static_cast<unsigned char>(peek()))) return at_ < source_.size();
    }
    return false;
  }

  ScriptToken next() {
    if (peek() == '"') return text();
    size_t start = at_;
    auto token = [&](ScriptToken::Kind kind) {
      return ScriptToken{kind, std::string(source_.substr(start, at_ - start)), line_};
    };
    if (isDigit(peek()) || (peek() == '-' && isDigit(peek(1)))) {
      // Letters are taken along, so "12abc" stays one token that is refused later, instead of
      // becoming 12 and abc.
      ++at_;
      while (isWord(peek()) || peek() == '.') ++at_;
      return token(ScriptToken::Number);
    }
    if (isWord(peek())) {
      while (isWord(peek())) ++at_;
      return token(ScriptToken::Word);
    }
    at_ += peek() == '-' && peek(1) == '>' ? 2 : 1;
    if (std::string_view("|+:=-").find(source_[start]) == std::string_view::npos)
      throw ScriptFault(line_, "a text stands in \"quotes\", a note behind #");
    return token(ScriptToken::Sign);
  }

  ScriptToken text() {
    ScriptToken token{ScriptToken::Text, "", line_};
    for (++at_; peek() != '"'; ++at_) {
      if (at_ >= source_.size() || peek() == '\n')
        throw ScriptFault(token.line, "the text has no closing \"");
      if (peek() == '\\') ++at_;
      token.text += peek();
    }
    ++at_;
    return token;
  }

  std::string_view source_;
  size_t at_ = 0;
  int line_ = 1;
};

}  // namespace

std::vector<ScriptStatement> readStatements(std::string_view source) {
  if (const int line = lineNotUtf8(std::string(source))) throw ScriptFault(line, kNotUtf8);
  return Lexer(source).run();
}
