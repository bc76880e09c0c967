/*
 * Indexes the texts of a script file once and decodes each one when it is asked for. After the
 * header and a four-byte count, each text is a two-byte length and its bytes. The constructor only
 * notes the offsets of the lengths, and text() reads the file's bytes again through them, so those
 * bytes must not change in between.
 */
#include "core/event_strings.h"

#include "core/util_bytes.h"
#include "engine/base/log.h"

EventStrings::EventStrings(BytesAsset& file, bool english) : file_(&file), english_(english) {
  constexpr uint32_t kHeader = 11;
  const Bytes& bytes = file.bytes;
  try {
    count_ = static_cast<uint32_t>(Util::ConnectRead(bytes, kHeader, 4));
    uint32_t at = kHeader + 4;
    for (uint32_t i = 0; i < count_; ++i) {
      uint32_t length = Util::ConnectRead(bytes, at, 2);
      // Noted before the body is known to fit, so the last entry of a truncated file may point to
      // a text that runs past the end; text() answers "-" for it.
      entries_.push_back(at);
      at += length + 2;
    }
  } catch (const std::out_of_range& error) {
    Log::error("{}: {} of {} texts can be read: {}", file.path(), entries_.size(), count_,
               error.what());
  }
}

std::string EventStrings::text(int number) const {
  if (number < 1 || static_cast<size_t>(number) > entries_.size()) return {};
  std::span<const uint8_t> bytes = file_->bytes;
  uint32_t at = entries_[number - 1];
  uint32_t length = Util::ConnectRead(bytes, at, 2);
  if (length < 2) return {};
  if (at + 2 + length > bytes.size()) return "-";
  // The last byte that the length counts is left out: a length of 5 gives four bytes of text, and
  // a length of 1 gives none.
  std::string text = TextCodec::fromUtf8(bytes.subspan(at + 2, length - 1));
  if (!english_) return text;
  constexpr std::string_view kComma = "、";
  for (size_t found; (found = text.find(kComma)) != std::string::npos;)
    text.replace(found, kComma.size(), ",");
  return text;
}
