/*
 * Breaks text into lines by itself, with the wrapping of the Text switched off. GetWordList cuts
 * the text into pieces that are not split further, and GetFormatedText adds up their widths and
 * puts a newline where the next would overflow. The unbroken text is kept in m_text, so a resize
 * breaks it afresh.
 */
#include "frame/locale/jpn_hyphenation.h"

#include "engine/base/text_codec.h"
#include "engine/scene/object.h"

namespace {
constexpr std::u32string_view HYP_FRONT =
    U",)]｝、）〕〉》」』】〙〗〟’”｠»ァィゥェォッャュョヮヵヶっぁぃぅぇぉっゃゅょゎ‐゠–〜ー?!"
    U"！？‼⁇⁈⁉・:;%";
constexpr std::u32string_view HYP_BACK = U"(（[｛〔〈《「『【〘〖〝‘“｟«";
constexpr std::u32string_view HYP_LATIN =
    U"abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789=/().,'";
constexpr std::u32string_view RICTH_CHECK_NEXT = U"csbi/";

bool isOneOf(std::u32string_view table, char32_t c) {
  return table.find(c) != table.npos;
}

// A full stop never goes to a line of its own.
bool staysOnLine(const std::u32string& word) {
  return word == U"。" || word == U".";
}
}  // namespace

void JpnHyphenation::onResize() {
  if (!m_text.empty()) UpdateText(m_text);
}

void JpnHyphenation::SetText(const std::string& text) {
  m_text = text;
  UpdateText(text);
}

void JpnHyphenation::UpdateText(const std::string& text) {
  if (Text* ctrl = GetTextCtrl()) ctrl->setText(GetFormatedText(*ctrl, text));
}

Text* JpnHyphenation::GetTextCtrl() {
  if (!m_text_ctrl) m_text_ctrl = object().below<Text>(true);
  return m_text_ctrl;
}

std::vector<std::u32string> JpnHyphenation::GetWordList(std::u32string_view text, bool rich_text) {
  std::vector<std::u32string> words;
  std::u32string word;
  bool in_tag = false;
  for (size_t i = 0; i < text.size(); ++i) {
    const char32_t ch = text[i], prev = i > 0 ? text[i - 1] : 0;
    const bool last = i + 1 == text.size();
    const char32_t next = last ? 0 : text[i + 1];
    word += ch;
    // Copied before the closing bracket clears in_tag, so the bracket still counts as inside and
    // the tag stays joined to the text after it.
    bool inside = in_tag;
    if (rich_text && !in_tag && ch == U'<' && !last && isOneOf(RICTH_CHECK_NEXT, next))
      inside = in_tag = true;
    if (in_tag && ch == U'>') in_tag = false;

    // Outside tags a newline is a piece of its own. 本、「語 gives 本、 and 「語, as 、 may not begin a
    // line nor 「 end one.
    const bool ends =
        ch == U'\n' || next == U'\n' || (!isOneOf(HYP_LATIN, ch) && isOneOf(HYP_BACK, prev)) ||
        (!isOneOf(HYP_LATIN, next) && !isOneOf(HYP_FRONT, next) && !isOneOf(HYP_BACK, ch));
    if (last || (ends && !inside)) words.push_back(std::exchange(word, {}));
  }
  return words;
}

std::string JpnHyphenation::GetFormatedText(Text& ctrl, const std::string& text) {
  const float width = ctrl.object().size().x * 1.0005f;  // forgives the rounding of sums
  const float space = ctrl.widthOf("m m") - ctrl.widthOf("mm");
  ctrl.setWrap(false);
  std::u32string lines;
  float now = 0;
  for (const std::u32string& word : GetWordList(TextCodec::toCodePoints(text), ctrl.tags())) {
    if (word.find(U'\n') != word.npos) {
      now = 0;
    } else {
      const float w = ctrl.widthOf(TextCodec::fromCodePoints(word)) + (word == U" " ? space : 0);
      now += w;
      // With a width of 100, 80 used and a piece of 30, the sum of 110 breaks the line and the new
      // one starts with 30 used.
      if (now > width && !staysOnLine(word)) {
        lines += U'\n';
        now = w;
      }
    }
    lines += word;
  }
  // A piece can begin with a space: "a bc" gives "a" and " bc". The search resumes at the same
  // newline, so all spaces right after it go.
  if (CURRENT_ENGLISH)
    for (size_t at = 0; (at = lines.find(U"\n ", at)) != lines.npos;) lines.erase(at + 1, 1);
  return TextCodec::fromCodePoints(lines);
}
