/*
 * Breaks a message into lines of limited width and into pages, steered by codes that begin with a
 * percent sign. run first marks sentence ends with %M and protected spaces with %s. scan then lays
 * out each sentence twice at once: flowing_ goes on behind the text before it, fresh_ begins a new
 * page. endSentence and closeLastSentence add one of the two to result_, and later passes turn the
 * provisional %R and %C into final codes. run does not rewind at_ or the line counts, so each
 * message needs a new object.
 */
#include "core/english_layout.h"

#include <algorithm>
#include <initializer_list>
#include <utility>

#include "engine/base/math.h"
#include "engine/base/text_codec.h"

namespace {

using Str = std::u32string;
using View = std::u32string_view;

// In the units of measure_. A line that reaches exactly 320 already breaks.
constexpr int kLineWidth = 320;
constexpr size_t kNone = Str::npos;

struct Change {
  View from, to;
};

// One pass for each change, from left to right.
void change(Str& text, std::initializer_list<Change> changes) {
  // Replaced text is not searched again in the same pass: of three blanks, the rule that turns two
  // into one leaves two. Later rules see the result of earlier ones, so their order matters.
  for (const Change& c : changes)
    for (size_t at = 0; (at = text.find(c.from, at)) != kNone; at += c.to.size())
      text.replace(at, c.from.size(), c.to);
}

bool endsWith(const Str& text, View end) {
  return View(text).ends_with(end);
}

// Turns the author's text into words, protected spaces and sentence ends.
void prepare(Str& text) {
  // Special cases precede general ones. "Mr. Lee" first becomes "Mr.%sLee", so the rule for ". "
  // finds no sentence end there; likewise "...%r" is saved as %L before the other %r turn into
  // blanks.
  change(text, {{U"%S%w%c\u3000%F", U"%S%w%c%F"},
                {U"%w%c%S\u3000", U"%w%c%S"},
                {U"...%r", U"...%L"},  // the only breaks of the author that stay
                {U"%r", U" "},
                {U" %w ", U" %w"},
                {U", ", U",%s"},
                {U", ", U",%s"},
                {U"Mr. ", U"Mr.%s"},
                {U"Ms. ", U"Ms.%s"},
                {U"Mrs. ", U"Mrs.%s"},
                {U"Mt. ", U"Mt.%s"},
                {U"... ", U"...%M"},
                {U". ", U".%M"},
                {U"! ", U"!%M"},
                {U"? ", U"?%M"},
                {U"...%w%c", U"...%M%w%c"},
                {U".%w%c", U".%M%w%c"},
                {U"!%w%c", U"!%M%w%c"},
                {U"?%w%c", U"?%M%w%c"}});
  // A sign that ends the text begins no code: it stands for itself.
  if ((text.size() - (text.find_last_not_of(U'%') + 1)) % 2) text += U'%';
  // A text "50%" now ends in "50%%%M": the pair stays a literal sign and %M is still read as a
  // code.
  text += U"%M";
  change(text, {{U"%F%M", U"%F"}, {U"%w%M", U"%w"}, {U"  ", U" "}, {U"%L", U"%r"}});
}

// A break behind a sentence becomes a new page.
void turnPagesAtSentences(Str& text) {
  // %R is a break the layout put in. Right behind a sentence it turns the page, "Go. %RStop"
  // giving "Go.%w%cStop"; the last rule makes a plain %r of what is left.
  change(text, {{U". %R", U".%w%c"},
                {U".%R", U".%w%c"},
                {U"! %R", U"!%w%c"},
                {U"!%R", U"!%w%c"},
                {U"? %R", U"?%w%c"},
                {U"?%R", U"?%w%c"},
                {U"%R", U"%r"}});
}

// The third break of a page begins a new one, unless the page ended before by itself.
void markPages(Str& text) {
  text += U"%C";
  size_t page = 0, at = 0;
  int breaks = 0;
  for (size_t round = 0; at < text.size() && round < text.size(); ++round) {
    size_t found = std::min(text.find(U"%r", at), text.find(U"%C", at));
    if (found == kNone) break;
    at = found + 2;
    if (++breaks < 3) continue;
    size_t ended = kNone;
    // A page that ended before its third break restarts the count behind that end. In
    // "a%rb%cd%re%rf" the third break follows e, but %c follows b, so counting begins again at d.
    if (text[found + 1] == U'r')
      for (View mark : {U"%c", U"%C"})
        if (size_t other = text.find(mark, page); other < found) ended = other;
    if (ended == kNone)
      text.insert(found, U"%C");
    else
      at = ended + 2;
    page = at;
    breaks = 0;
  }
}

void cleanUp(Str& text) {
  // Order counts, and some rules come twice because earlier ones create new pairs: "%w%c" grows to
  // "%w%w%c" when %c is expanded and shrinks back a few rules later.
  change(
      text,
      {{U".%s", U". "},        {U",%s", U", "},        {U"!%s", U"! "},      {U"?%s", U"? "},
       {U"...%s", U"... "},    {U"%s", U" "},          {U"%j", U" "},        {U".  ", U". "},
       {U",  ", U", "},        {U"!  ", U"! "},        {U"?  ", U"? "},      {U"...  ", U"... "},
       {U"%%", U"%"},          {U"%F%C", U"%F"},       {U"%FC", U"%F"},      {U"%c", U"%w%c"},
       {U"%C", U"%w%c"},       {U"%w%c%w%c", U"%w%c"}, {U"%w%w%c", U"%w%c"}, {U"%w%F%w%c", U"%w%F"},
       {U"%w%c%w%F", U"%w%F"}, {U"%w%c%F", U"%w%F"},   {U"%w%w", U"%w"},     {U"%w%c%w%c", U"%w%c"},
       {U"%w%r%w%c", U"%w%c"}, {U"%w%w", U"%w"},       {U"%w%c%w", U"%w%c"}, {U"%r ", U"%r"},
       {U"%c ", U"%c"},        {U"%c%r", U"%c"}});
  if (text.size() > 2) {
    // %c is tried before %w, so a closing "%w%c" loses both.
    for (View end : {U"%c", U"%w"})
      if (endsWith(text, end)) text.resize(text.size() - 2);
  }
  if (text.size() > 4 && endsWith(text, U"%F") && !endsWith(text, U"%w%F")) {
    text += U"%w%F";
    change(text, {{U"%F%w%F", U"%w%F"}});
  }
  change(text, {{U"%N%w%c", U""},
                {U"%N%w", U""},
                {U"%N %w", U""},
                {U"%N%h%w", U""},
                {U"%cisc:", U"%c%isc:"}});
}

// A marked span ("%is...:...f" to "%ie") that a page turn cuts is closed before it and opened again
// behind it.
void carrySpansOver(Str& text) {
  for (size_t span = text.find(U"%is"); span != kNone;) {
    size_t clear = text.find(U"%c", span), full = text.find(U"%F", span);
    size_t end = text.find(U"%ie", span), opened = text.find(U'f', span);
    if (end == kNone || opened == kNone || std::min(clear, full) == kNone) return;
    if (std::min(clear, full) > end) {
      span = text.find(U"%is", span + 1);
      continue;
    }
    size_t turn = std::min(clear, full), later = std::max(clear, full);
    // Two turns side by side count as one, so the opening goes behind the second.
    if (later != kNone && later - turn < 3) turn = later;

    Str opening = text.substr(span, opened + 1 - span);
    text.insert(turn + 2, opening);
    size_t next = turn + 2 + opening.size(), word = kNone;
    // The span is closed before the first code behind the last word. "%is1:fHello big%w%cworld%ie"
    // becomes "%is1:fHello big%ie%w%c%is1:fworld%ie".
    for (View stop : {U" ", U"...", U".", U"!", U"?"}) {
      size_t found = text.rfind(stop, turn);
      if (found != kNone && (word == kNone || found > word)) word = found;
    }
    if (word != kNone) {
      text.insert(text.find(U'%', word), U"%ie");
      next += 3;
    }
    span = text.find(U"%is", next);
  }
}

}  // namespace

std::string EnglishLayout::run(const std::string& message, bool withPages) {
  text_ = TextCodec::toCodePoints(message);
  space_ = widthOf(U" ");
  prepare(text_);
  scan();
  closeLastSentence();

  Str text = std::move(result_);
  turnPagesAtSentences(text);
  if (withPages) {
    markPages(text);
    cleanUp(text);
    carrySpansOver(text);
  } else {
    change(text, {{U"%C", U"%r"}});
    text += U"%r";
  }
  if (text.starts_with(U"%r")) text.erase(0, 2);
  return TextCodec::fromCodePoints(text);
}

int EnglishLayout::widthOf(const Str& text) const {
  return TruncToInt(measure_(TextCodec::fromCodePoints(text)));
}

void EnglishLayout::addToWord(const Str& text, int width) {
  for (Page* page : {&flowing_, &fresh_}) {
    page->word += text;
    page->wordWidth += width;
  }
}

void EnglishLayout::scan() {
  while (at_ < text_.size()) {
    char32_t c = text_[at_], next = at_ + 1 < text_.size() ? text_[at_ + 1] : 0;
    // The full stop of a title belongs to the name behind it.
    bool title = c == U'.' && text_.compare(at_ + 1, 2, U"%s") == 0;
    if (title) {
      addToWord(U".", 0);
      at_ += 1;
    } else if (c == U'%' && next == U's') {
      addToWord(U"%s", space_);
      at_ += 2;
    } else if (c == U'%' && next == U'j') {
      addToWord(U"%j", 0);
      flowing_.line = fresh_.line = 0;
      at_ += 2;
    } else if (c == U'%' && next == U'M' && joined_) {
      // The held-back sentence is still open on this line, so the end of the one joined to it
      // counts as a blank.
      addToWord(U" ", space_);
      at_ += 2;
    } else if (c == U'%' || c == U' ' || c == U',' || c == U'.') {
      breakPoint(c, next);
    } else if (c == U'<') {
      size_t end = text_.find(U'>', at_);
      // A tag takes no width and is kept in one piece. If it is not closed, only its first sign is
      // dropped and the rest is laid out as text.
      if (end != kNone) addToWord(text_.substr(at_, end + 1 - at_), 0);
      at_ = end == kNone ? at_ + 1 : end + 1;
    } else {
      addToWord(Str(1, c), widthOf(Str(1, c)));
      at_ += 1;
    }
  }
}

void EnglishLayout::breakPoint(char32_t c, char32_t next) {
  int blank = c == U' ' ? space_ : 0;
  // Only a blank adds width here; a comma, full stop or code adds none. With the line at 300, a
  // word of 30 and a blank of 5, 335 passes the limit, so %R goes before the word and the line
  // restarts at 30.
  width_ = flowing_.line + flowing_.wordWidth + blank;
  if (width_ >= kLineWidth) {
    flowing_.text += hanging_ ? U"%R%h" : U"%R";
    ++linesNew_;
    width_ = flowing_.wordWidth;
    joined_ = false;
  }
  fresh_.line += fresh_.wordWidth + blank;
  if (fresh_.line >= kLineWidth) {
    if (!fresh_.text.empty()) fresh_.text += U"%R";
    if (hanging_) fresh_.text += U"%h";
    fresh_.line = fresh_.wordWidth;
  }

  code_.clear();
  // Leaves before the word is moved into the text, because endSentence needs it still separate.
  if (c == U'%' && next == U'M') return endSentence();
  if (c == U'%') {
    readCode(next);
  } else {
    code_ = c;
    at_ += 1;
  }
  for (Page* page : {&flowing_, &fresh_}) {
    page->text += page->word + code_;
    page->word.clear();
    page->wordWidth = 0;
  }
  flowing_.line = width_;
}

void EnglishLayout::readCode(char32_t next) {
  auto take = [this](size_t length) {  // a text may end inside a code
    code_ = text_.substr(at_, length);
    at_ += code_.size();
  };
  auto startLine = [this] {
    width_ = fresh_.line = 0;
    joined_ = false;
  };
  switch (next) {
    case U'R':
      startLine();
      code_ = hanging_ ? U"%C%h" : U"%C";
      at_ += 2;
      return;
    case U'r':
      startLine();
      ++linesNew_;
      return take(2);
    case U'c':
      startLine();
      linesDone_ = linesNew_ = 0;
      hanging_ = false;
      return take(2);
    case U'h':
      hanging_ = true;
      return take(2);
    case U'i': {
      char32_t kind = at_ + 2 < text_.size() ? text_[at_ + 2] : 0;
      if (kind == U'e') return take(3);
      if (kind != U's') return take(2);
      // The whole opening is taken as one code, "%is12:f" being seven characters, so its content
      // is not measured as text.
      size_t end = text_.find(U":f", at_);
      take(end == kNone ? kNone : end + 2 - at_);
      if (end == kNone) change(code_, {{U"%M", U" "}});  // all the rest was taken, marks included
      return;
    }
    default:
      return take(2);
  }
}

bool EnglishLayout::pageFits() const {
  // With no breaks done two new ones fit, with one done one more, and with two done even a
  // sentence without a break is refused.
  return linesDone_ + linesNew_ < 2 || (linesDone_ == 0 && linesNew_ < 3) ||
         (linesDone_ == 1 && linesNew_ < 2);
}

void EnglishLayout::endSentence() {
  constexpr int kAlmostFull = 220;
  at_ += 2;
  int total = linesDone_ + linesNew_;
  // The sentence moves to a new page in its fresh_ form, and its counted breaks become those
  // already done there.
  if (!pageFits()) {
    if (!result_.empty()) result_ += U"%c";
    result_ += fresh_.text + fresh_.word + U" ";
    if (hanging_) result_ += U"%h";
    linesDone_ = linesNew_;
    linesNew_ = 0;
    return startSentence(fresh_.line);
  }
  // Only a word still pending with its mark is held back: at width 250 "Stop!" waits, while
  // "Stop." does not, since its full stop already made breakPoint move the word into the text.
  if (width_ > kAlmostFull && flowing_.word.find_first_of(U".,!?") != kNone) {
    // Hardly anything fits behind it: it is held back and goes on with the next sentence.
    flowing_.word += U" ";
    flowing_.wordWidth += space_;
    if (fresh_.text.empty()) {
      fresh_.word += U" ";
      fresh_.wordWidth += space_;
    } else {
      fresh_.text += std::exchange(fresh_.word, {}) + U"%w%c";
      fresh_.wordWidth = 0;
    }
    fresh_.line = 0;  // it holds nothing but the word, which is counted with the next one
    joined_ = true;
    linesDone_ = total;
    return;
  }
  result_ += flowing_.text + flowing_.word + U" ";
  linesDone_ = total;
  startSentence(width_);
}

void EnglishLayout::startSentence(int line) {
  // fresh_ starts at zero for a new page; flowing_ goes on at the width its line has reached.
  flowing_ = fresh_ = {};
  flowing_.line = line;
  joined_ = false;
}

// Handles what no %M has closed, such as text ending in %F or a sentence that endSentence held
// back. A word still pending has met no break point, so the width test is made here.
void EnglishLayout::closeLastSentence() {
  if (flowing_.line + flowing_.wordWidth >= kLineWidth && flowing_.word != U" " &&
      !flowing_.text.empty()) {
    flowing_.text += U"%r";
    ++linesNew_;
  }
  bool fits = pageFits();
  Str rest = fits ? flowing_.text + flowing_.word : fresh_.text + fresh_.word;
  if (fits && rest.empty()) return;
  if (!result_.empty()) result_ += fits ? U" " : U"%c";
  result_ += rest;
}
