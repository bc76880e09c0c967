/*
 * Tests how EnglishLayout breaks a message into lines and pages, with %r for a new line and %w%c
 * for a turned page. lay() gives it a measure with one fixed width for a character, so that breaks
 * can be counted by hand. Some tests compare exact results through expectAll; others feed it
 * generated words and check only what must hold for any text. A message that ends in a word gets a
 * space behind it, which the expected texts include.
 */
#include "core/english_layout.h"

#include <gtest/gtest.h>

#include "engine/base/random.h"
#include "engine/base/text_codec.h"

namespace {

// Every character is 10 wide: 31 fit on a line.
std::string lay(const std::string& message, bool withPages = true) {
  // Code points are measured, not bytes: 31 of them come to 322.4 and 32 to 332.8.
  EnglishLayout layout([](const std::string& text) {
    return 10.4f * static_cast<float>(TextCodec::toCodePoints(text).size());
  });
  return layout.run(message, withPages);
}

const std::string kTen = "abcdefghi ";  // a word of nine and its space

struct Case {
  const char* what;
  std::string message, laid;
};

void expectAll(const std::vector<Case>& cases) {
  for (auto& [what, message, laid] : cases) EXPECT_EQ(lay(message), laid) << what;
}

TEST(EnglishLayout, NoWordIsEverLost) {
  // The fixed seed makes a failure repeatable.
  Random random(3);
  for (int round = 0; round < 3000; ++round) {
    std::string message;
    std::vector<std::string> words;
    for (int left = random.range(3, 40); left > 0; --left) {
      // The falling number makes each word of a message different. Every search below starts where
      // the last word was found, so the words must keep their order too, and a break inside a word
      // would make it impossible to find.
      words.push_back(std::string(random.range(1, 8), 'a') + std::to_string(left));
      constexpr const char* kEnds[] = {" ", " ", " ", ", ", ". ", "! ", "? "};
      message += words.back() + kEnds[random.range(0, 7)];
    }
    const std::string laid = lay(message);
    size_t at = 0;
    for (const std::string& word : words)
      ASSERT_NE(at = laid.find(word, at), laid.npos) << word << " of " << message << "\n" << laid;
  }
}

TEST(EnglishLayout, LinesBreakBeforeTheWordThatIsTooWide) {
  // Two kTen are 20 characters, so a word of 11 reaches 31 and one of 12 moves down. The space
  // behind a word takes no room, nor does a closing full stop. A first word of 40 is too wide for
  // any line, and a break before it would only leave an empty one.
  expectAll({
      {"one word", "Hello", "Hello "},
      {"the author's break is a space", "Hello%rthere", "Hello there "},
      {"except after dots", "Well...%rHello", "Well...%rHello "},
      {"31 characters fit", kTen + kTen + "abcdefghijk", kTen + kTen + "abcdefghijk "},
      {"32 don't", kTen + kTen + "abcdefghijkl", kTen + kTen + "%rabcdefghijkl "},
      {"a full stop at the end takes no room", kTen + kTen + "abcdefghijk.",
       kTen + kTen + "abcdefghijk. "},
      {"tags take none either", kTen + kTen + "<color=#ff0000ff>abcdefghijk</color>",
       kTen + kTen + "<color=#ff0000ff>abcdefghijk</color> "},
      {"only a tag", "<b>", "<b> "},
      {"a stray bracket is dropped", "a <b", "a b "},
      {"a line of its own width", "One%jtwo", "One two "},
      {"an end that waits", "One%F", "One%w%F"},
      {"no break at the beginning", std::string(40, 'a') + " b", std::string(40, 'a') + " %rb "},
  });
}

TEST(EnglishLayout, TitlesStayWithTheirName) {
  for (std::string title : {"Mr.", "Ms.", "Mrs.", "Mt."}) {
    // The title would still fit on the first line, the name would not.
    std::string start = "abcdefghij abcdefghijklm ", name = "Tallow";
    // The start takes 25 characters with its space, Mr. reaches 28 and Tallow 35, so the break
    // goes before the title and not between the two.
    EXPECT_EQ(lay(start + title + " " + name), start + "%r" + title + " " + name + " ");
    EXPECT_EQ(lay("Ask " + title + " Marl now"), "Ask " + title + " Marl now ");
  }
}

TEST(EnglishLayout, PagesHoldThreeLinesAndTurnAtSentences) {
  const std::string line = kTen + kTen + "abcdefghi ";  // fills one line
  expectAll({
      {"a new page by the author", "One%RTwo", "One%w%cTwo "},
      {"a clear by the author", "One.%w%cTwo", "One. %w%cTwo "},
      {"at the end", "One%c", "One%w%c"},
      {"three lines", line + line + "abc",
       kTen + kTen + "abcdefghi %r" + kTen + kTen + "abcdefghi %rabc "},
  });
  // Whatever the words: no page has more than three lines, no line is too wide, nothing is lost.
  for (int length = 1; length < 12; ++length) {
    std::string message, words;
    // Multiples of length modulo 11 give words of 1 to 11 letters in another order each round;
    // length 11 gives single letters throughout. A sentence ends every length + 3 words.
    for (int i = 0; i < 60; ++i) {
      std::string word(1 + (i * length) % 11, static_cast<char>('a' + i % 26));
      message += word + (i % (length + 3) == 0 ? "! " : " ");
      words += word;
    }
    std::string laid = lay(message), found;
    int lines = 1, width = 0;
    // Replays the result: %r adds a line, %c starts a page, and codes other than %w start the
    // width anew. The 33 allows for 31 letters with an uncounted "! " behind them.
    for (size_t i = 0; i < laid.size(); ++i) {
      if (laid[i] == '%') {
        char code = laid[++i];
        if (code == 'r') ++lines;
        if (code == 'c') lines = 1;
        if (code != 'w') width = 0;
        continue;
      }
      if (laid[i] != ' ' && laid[i] != '!') found += laid[i];
      if (++width > 33) ADD_FAILURE() << "too wide: " << laid;
      if (lines > 3) ADD_FAILURE() << "too long: " << laid;
    }
    EXPECT_EQ(found, words);
  }
}

// "Hey!" hardly fits behind the first sentence and waits for what follows. That needs a page of its
// own, whose lines are as full as any.
TEST(EnglishLayout, AHeldBackWordTakesItsRoomOnlyOnce) {
  // Hey! with what follows comes to 30 characters and fills one line. Were its five counted a
  // second time, that line would break before abcde.
  const std::string held = "Hey! " + kTen + kTen + "abcde ";
  const std::string laid = lay(kTen + kTen + "ab. " + held + kTen + kTen + kTen + kTen + kTen +
                               kTen + kTen + kTen + "abc!");
  EXPECT_NE(laid.find("%w%c" + held + "%r"), laid.npos) << laid;
}

TEST(EnglishLayout, MarkedSpansAreCarriedOverAPageTurn) {
  // A span still open at the turn is closed with %ie before it and opened again with its own code
  // on the new page. One that has ended is not repeated.
  expectAll({
      {"cut by the turn", "%isc:1:fOne two.%w%cThree%ie four",
       "%isc:1:fOne two. %ie%w%c%isc:1:fThree%ie four "},
      {"closed before it", "%isc:1:fOne%ie two.%w%cThree", "%isc:1:fOne%ie two. %w%cThree "},
  });
}

TEST(EnglishLayout, TextsMayEndInsideACode) {
  // Each ending cuts a code or tag short or has nothing behind it, and the words before it must
  // come through all the same.
  for (std::string end : {"%", "%i", "%is", "%isc:5", "<b", "%h", "%R"}) {
    std::string laid = lay("Hello there" + end);
    EXPECT_EQ(laid.substr(0, 11), "Hello there") << end;
    EXPECT_EQ(laid.find("%M"), laid.npos) << laid;
  }
}

}  // namespace
