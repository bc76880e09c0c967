#pragma once
#include <functional>
#include <string>

// Breaks an English message into lines and balloon pages. Words move to the next line where it
// would grow too wide; a page holds three lines and rather ends with a sentence.
//
// Messages carry the printer's codes: "%r" breaks the line, "%w" waits for the player, "%c" clears
// the balloon, and more. While it is laid out, a text has marks of its own: "%R" a break made for
// the width, "%C" a new page, "%M" the end of a sentence, "%s" a space that must not break.
class EnglishLayout {
 public:
  using Measure = std::function<float(const std::string& text)>;
  explicit EnglishLayout(Measure measure) : measure_(std::move(measure)) {}

  std::string run(const std::string& message, bool withPages = true);

 private:
  using Str = std::u32string;

  void scan();
  void breakPoint(char32_t c, char32_t next);
  void readCode(char32_t next);
  void endSentence();
  void closeLastSentence();
  void addToWord(const Str& text, int width);
  void startSentence(int line);
  bool pageFits() const;

  int widthOf(const Str& text) const;

  Measure measure_;
  Str text_;
  size_t at_ = 0;
  int space_ = 0;

  // What follows the last sentence end, laid out twice: flowing on from the current line, and as if
  // it began on a fresh page. The sentence's end decides which one is taken.
  struct Page {
    Str text;      // up to the last break point
    Str word;      // what follows that
    int line = 0;  // width of the current line up to the last break point
    int wordWidth = 0;
  };
  Page flowing_, fresh_;
  Str code_;             // what is written at this break point
  int width_ = 0;        // of the line at this break point
  bool joined_ = false;  // a sentence was joined to the one before
  bool hanging_ = false;
  int linesDone_ = 0, linesNew_ = 0;
  Str result_;
};
