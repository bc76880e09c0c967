/*
 * Converts between UTF-8, Shift_JIS and code points. Pure ASCII is copied as it is; other
 * Shift_JIS work goes through an iconv converter that stops at a bad character, whereupon the
 * caller writes a substitute, steps past it and runs it again. The UTF-8 side has its own decoder
 * and encoder, and repairs text by a round trip through code points.
 */
#include "engine/base/text_codec.h"

#include <iconv.h>

#include <cerrno>
#include <stdexcept>

namespace TextCodec {
namespace {
constexpr char32_t kSubstitute = 0xfffd;

// Code page 932 rather than the standard's own table: the files come from programs that use it, and
// "～" and "−" differ between the two.
class Converter {
 public:
  Converter(const char* to, const char* from) : handle_(iconv_open(to, from)) {
    if (handle_ == reinterpret_cast<iconv_t>(-1))
      throw std::runtime_error("this system has no conversion for Shift_JIS");
  }
  ~Converter() { iconv_close(handle_); }

  // Converts all it can; gives false where a character has no counterpart.
  bool run(const char*& at, size_t& left, std::string& out) {
    char buffer[256];
    while (left > 0) {
      char* to = buffer;
      size_t room = sizeof buffer;
      char* from = const_cast<char*>(at);
      // iconv moves the pointers and counts on even when it fails, so at and left then stand at
      // the character that stopped it.
      size_t result = iconv(handle_, &from, &left, &to, &room);
      at = from;
      out.append(buffer, to);
      // E2BIG only says that the buffer is full: it was emptied into out above, and the loop goes
      // on. Other errors end the run.
      if (result == static_cast<size_t>(-1) && errno != E2BIG) return false;
    }
    return true;
  }

 private:
  iconv_t handle_;
};

bool isAscii(std::string_view text) {
  for (char c : text)
    if (static_cast<uint8_t>(c) >= 0x80) return false;
  return true;
}

// Reads one character and moves on; damaged bytes give the substitute, one each.
char32_t decode(std::string_view text, size_t& at) {
  uint8_t first = text[at++];
  if (first < 0x80) return first;
  int more = first >= 0xf0 && first < 0xf5   ? 3
             : first >= 0xe0 && first < 0xf0 ? 2
             : first >= 0xc2 && first < 0xe0 ? 1
                                             : 0;
  // A stray continuation byte, an impossible first byte or a sequence cut off by the end costs one
  // byte, because at has passed only the first.
  if (more == 0 || at + more > text.size()) return kSubstitute;
  // Keeps the payload of the first byte: the mask is 0x1f, 0x0f or 0x07 for one, two or three more
  // bytes.
  char32_t c = first & (0x3f >> more);
  for (int i = 0; i < more; ++i) {
    uint8_t next = text[at + i];
    if ((next & 0xc0) != 0x80) return kSubstitute;
    c = c << 6 | (next & 0x3f);
  }
  // The smallest character that needs each length. Longer forms than necessary are refused, such
  // as 0xe0 0x80 0x80 for zero, and so are surrogates.
  static constexpr char32_t kLeast[] = {0, 0x80, 0x800, 0x10000};
  if (c < kLeast[more] || c > 0x10ffff || (c >= 0xd800 && c < 0xe000)) return kSubstitute;
  at += more;
  return c;
}

// Expects a valid code point, since it checks nothing itself; fromCodePoints() replaces the others
// before calling.
void append(std::string& text, char32_t c) {
  if (c < 0x80) {
    text += static_cast<char>(c);
  } else if (c < 0x800) {
    // U+00E9 becomes 0xc3 0xa9: the upper bits 3 go into the first byte, the lower six, 0x29, into
    // the second.
    text += static_cast<char>(0xc0 | c >> 6);
    text += static_cast<char>(0x80 | (c & 0x3f));
  } else if (c < 0x10000) {
    text += static_cast<char>(0xe0 | c >> 12);
    text += static_cast<char>(0x80 | (c >> 6 & 0x3f));
    text += static_cast<char>(0x80 | (c & 0x3f));
  } else {
    text += static_cast<char>(0xf0 | c >> 18);
    text += static_cast<char>(0x80 | (c >> 12 & 0x3f));
    text += static_cast<char>(0x80 | (c >> 6 & 0x3f));
    text += static_cast<char>(0x80 | (c & 0x3f));
  }
}
}  // namespace

std::vector<uint8_t> toShiftJis(std::string_view text) {
  if (isAscii(text)) return {text.begin(), text.end()};
  // An iconv handle carries conversion state and can't be used by two threads at once, so each
  // thread opens its own, once.
  thread_local Converter converter("CP932", "UTF-8");
  std::string out;
  const char* at = text.data();
  size_t left = text.size();
  while (!converter.run(at, left, out)) {
    out += '?';
    size_t skip = 0;
    // Used only to measure what didn't convert: a whole character gives one "?", however many
    // bytes it has, while damaged bytes give one each.
    decode({at, left}, skip);
    at += skip;
    left -= skip;
  }
  return {out.begin(), out.end()};
}

std::string fromShiftJis(std::span<const uint8_t> bytes) {
  std::string_view text(reinterpret_cast<const char*>(bytes.data()), bytes.size());
  if (isAscii(text)) return std::string(text);
  thread_local Converter converter("UTF-8", "CP932");
  std::string out;
  const char* at = text.data();
  size_t left = text.size();
  while (!converter.run(at, left, out)) {
    append(out, kSubstitute);
    // Skips a single byte, so the second byte of a bad pair is tried again as the start of a
    // character.
    ++at;
    --left;
  }
  return out;
}

std::u32string toCodePoints(std::string_view utf8) {
  std::u32string out;
  // A character takes at least one byte, so this room is enough.
  out.reserve(utf8.size());
  for (size_t at = 0; at < utf8.size();) out += decode(utf8, at);
  return out;
}

std::string fromCodePoints(std::u32string_view codePoints) {
  std::string out;
  for (char32_t c : codePoints) {
    bool valid = c <= 0x10ffff && (c < 0xd800 || c >= 0xe000);
    append(out, valid ? c : kSubstitute);
  }
  return out;
}

std::string fromUtf8(std::span<const uint8_t> bytes) {
  std::string_view text(reinterpret_cast<const char*>(bytes.data()), bytes.size());
  return isAscii(text) ? std::string(text) : fromCodePoints(toCodePoints(text));
}
}  // namespace TextCodec
