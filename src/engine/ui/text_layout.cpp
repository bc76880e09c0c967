/*
 * Cuts a text into lines and gives each character its place. The constructor walks the code points
 * once: a tag changes the style of what follows, and other printable characters join the current
 * line. When a visible one does not fit, wrap looks back for a place where mayBreak allows a
 * break, and endLine measures the finished line and stacks it under the others.
 */
#include "engine/ui/text_layout.h"

#include <algorithm>
#include <cstdlib>
#include <string_view>

#include "engine/base/text_codec.h"

namespace {
using Style = TextLayout::Style;
using Character = TextLayout::Character;

// No line is broken before one of these.
constexpr std::u32string_view kNotFirst =
    U",.!?:;%)]}、。，．！？：；％）］｝〕〉》」』】〙〗〟’”｠»・‐゠–〜～ー…‥゛゜ヽヾゝゞ々"
    U"ァィゥェォッャュョヮヵヶぁぃぅぇぉっゃゅょゎゕゖ";
// No line is broken after one of these.
constexpr std::u32string_view kNotLast = U"([{（［｛〔〈《「『【〘〖〝‘“｟«";

bool isBlank(char32_t c) {
  return c == U' ' || c == U'\u3000' || c == U'\t';
}

// Characters that a line may break beside, unlike the letters of a word.
bool isIdeographic(char32_t c) {
  // The range left out holds half-width forms, which are kept together like the letters of a word.
  return c >= 0x2e80 && !(c >= 0xff61 && c <= 0xffdc);
}

bool mayBreak(char32_t before, char32_t after) {
  // Blanks stay with the word before them: "a b" breaks after the blank, not before it.
  if (isBlank(after)) return false;
  if (kNotFirst.find(after) != kNotFirst.npos || kNotLast.find(before) != kNotLast.npos)
    return false;
  return isBlank(before) || before == U'-' || isIdeographic(before) || isIdeographic(after);
}

// Anything it cannot read gives no colour, which leaves the text's own. "#ff8000" gives about {1,
// 0.5, 0, 1}; two more digits set the alpha.
std::optional<Color> colorOf(std::string_view text) {
  if (text == "white") return Color{1, 1, 1, 1};
  if (text == "red") return Color{1, 0, 0, 1};
  if (text.size() != 7 && text.size() != 9) return {};
  if (text[0] != '#' || text.find_first_not_of("0123456789abcdefABCDEF", 1) != text.npos) return {};
  auto channel = [&](size_t at) {
    return static_cast<float>(std::strtol(std::string(text.substr(at, 2)).c_str(), nullptr, 16)) /
           255;
  };
  return Color{channel(1), channel(3), channel(5), text.size() == 9 ? channel(7) : 1};
}

// Follows the tags of a text.
class Tags {
 public:
  explicit Tags(float size) { style.size = size; }

  // The length of the tag at `at`, which takes effect; 0 when there is none.
  size_t take(std::u32string_view text, size_t at) {
    const size_t end = text.find(U'>', at);
    if (text[at] != U'<' || end == text.npos) return 0;
    const std::string tag = TextCodec::fromCodePoints(text.substr(at + 1, end - at - 1));
    const bool closes = tag.starts_with('/');
    // closes counts as 1 to skip the slash. Without "=" the length is huge and substr stops at the
    // end, so "/color" and "color=red" both give "color".
    const std::string name = tag.substr(closes, tag.find('=') - closes);
    // Unknown tags are no tags, and their characters appear in the text.
    if (name != "color" && name != "size" && name != "b" && name != "i") return 0;
    if (closes) {
      auto opened =
          std::find_if(open_.rbegin(), open_.rend(), [&](const Open& o) { return o.name == name; });
      if (opened != open_.rend()) {
        // Goes back to the style before the latest open tag of that name and forgets those opened
        // after it: in "<b><i>x</b>" the italic ends too. A closing tag that matches nothing is
        // swallowed.
        style = opened->before;
        open_.erase(std::prev(opened.base()), open_.end());
      }
      return end - at + 1;
    }
    const std::string value = tag.find('=') == tag.npos ? "" : tag.substr(tag.find('=') + 1);
    open_.push_back({name, style});
    if (name == "b") style.bold = true;
    if (name == "i") style.italic = true;
    if (name == "color") style.color = colorOf(value);
    // A value that is no number reads as 0 and becomes 1.
    if (name == "size") style.size = std::clamp(std::strtof(value.c_str(), nullptr), 1.0f, 400.0f);
    return end - at + 1;
  }

  Style style;

 private:
  struct Open {
    std::string name;
    Style before;
  };
  std::vector<Open> open_;
};

// Blanks do not cause a wrap and may stick out at the end of a line, so they must not count for
// its width.
float widthWithoutBlanks(const std::vector<Character>& characters) {
  for (size_t i = characters.size(); i > 0; --i)
    if (!isBlank(characters[i - 1].code)) return characters[i - 1].x + characters[i - 1].advance;
  return 0;
}
}  // namespace

TextLayout::TextLayout(const std::string& text, Font& font, const Options& options, float wrapWidth)
    : wrapWidth(wrapWidth) {
  const std::u32string codes = TextCodec::toCodePoints(text);
  Tags tags(options.size);
  Line line;
  float x = 0;

  auto endLine = [&] {
    line.width = widthWithoutBlanks(line.characters);
    // An empty line has no characters to measure and takes the height of the style in force.
    float size = line.characters.empty() ? tags.style.size : 0;
    for (const Character& c : line.characters) size = std::max(size, c.style.size);
    line.ascent = font.ascent(size);
    line.height = font.lineHeight(size);
    line.baseline = height + line.ascent;
    // The spacing stretches the step to each line after the first. With height 40, ascent 30 and
    // spacing 1.5, the baselines lie at 30 and 90.
    if (!lines.empty()) line.baseline += line.height * (options.lineSpacing - 1);
    height = line.baseline - line.ascent + line.height;
    width = std::max(width, line.width);
    lines.push_back(std::move(line));
    line = {};
    x = 0;
  };
  // Ends the line at its last good place and takes the rest over to the next one.
  auto wrap = [&](char32_t next) {
    std::vector<Character>& all = line.characters;
    size_t cut = all.size();
    // Steps back until a break is allowed between two neighbours. When "l" no longer fits after
    // "hello wor", the cut falls after the blank and "wor" moves down.
    for (char32_t after = next; cut > 0 && !mayBreak(all[cut - 1].code, after); --cut)
      after = all[cut - 1].code;
    if (cut == 0) cut = all.size();  // one long word
    std::vector<Character> rest(all.begin() + static_cast<std::ptrdiff_t>(cut), all.end());
    all.resize(cut);
    // Resets line and x, so the rest is copied out before and placed from 0 after.
    endLine();
    for (Character& c : rest) {
      c.x = x;
      x += c.advance;
    }
    line.characters = std::move(rest);
  };

  for (size_t i = 0; i < codes.size(); ++i) {
    const char32_t code = codes[i];
    if (const size_t length = options.tags ? tags.take(codes, i) : 0) {
      // The loop itself adds the last one.
      i += length - 1;
      continue;
    }
    if (code == U'\n') {
      endLine();
      continue;
    }
    // Control characters, tabs among them, take no place.
    if (code < U' ') continue;
    const float advance = font.advance(code, tags.style.size);
    // Half a thousandth forgives what rounding adds to a line that just fits.
    if (wrapWidth >= 0 && !isBlank(code) && !line.characters.empty() &&
        x + advance > wrapWidth * 1.0005f)
      wrap(code);
    line.characters.push_back({code, x, advance, tags.style});
    x += advance;
  }
  // An empty text still gets one line, and a newline at the end opens an empty last one.
  if (!line.characters.empty() || lines.empty() || codes.back() == U'\n') endLine();
}
