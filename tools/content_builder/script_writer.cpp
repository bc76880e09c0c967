/*
 * Builds the two binary forms of a script: the table of its texts and the file of its eventers.
 * Both put their fields together with CodeWriter, which stores the highest byte first and throws
 * for a value that doesn't fit. Limits are checked as texts and eventers are added or when the
 * bytes are made, and ContentError carries the reason.
 */
#include "content_builder/script_writer.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/base/text_codec.h"

int StringFile::number(const Translated& text) {
  auto [entry, fresh] = numbers_.try_emplace(text, static_cast<int>(texts_.size()) + 1);
  if (fresh) {
    if (texts_.size() == 0xffff) throw ContentError("more than 65535 texts in one file");
    texts_.push_back(text);
  }
  return entry->second;
}

// The order of the texts is the same for both languages, so one number fits either file. The
// stored length includes the closing 0: "Hi" becomes 0, 3, H, i, 0.
std::vector<uint8_t> StringFile::bytes(std::string Translated::*language) const {
  CodeWriter out;
  for (int i = 0; i < 11; ++i) out.u8(0);  // a header that nobody reads
  out.s32(static_cast<int64_t>(texts_.size()));
  for (const Translated& translated : texts_) {
    const std::string& text = translated.*language;
    if (text.size() >= 0xffff) throw ContentError("a text is longer than 65534 bytes");
    out.u16(static_cast<int64_t>(text.size()) + 1);
    for (char c : text) out.u8(static_cast<uint8_t>(c));
    out.u8(0);
  }
  return out.bytes();
}

// Two signed bytes hold -32768 to 32767, unsigned ones 0 to 65535; 300 is stored as 1, 44. The
// check comes first, so a refused value leaves no bytes behind.
void CodeWriter::number(int64_t value, int bytes, bool isSigned) {
  int64_t end = int64_t{1} << (8 * bytes - (isSigned ? 1 : 0)), low = isSigned ? -end : 0;
  if (value < low || value >= end)
    throw ContentError(fmt::format("{} is not within {} to {}", value, low, end - 1));
  for (int shift = 8 * (bytes - 1); shift >= 0; shift -= 8)
    bytes_.push_back(static_cast<uint8_t>(value >> shift));
}

void CodeWriter::patchCount(int position, int count) {
  CodeWriter field;
  field.s16(count);
  std::copy(field.bytes_.begin(), field.bytes_.end(), bytes_.begin() + position);
}

void ScriptFile::add(const std::string& eventer, std::span<const uint8_t> code,
                     std::span<const int> blocks) {
  // A line break ends the name in the file, so the name can't contain one.
  if (eventer.empty() || eventer.find('\n') != std::string::npos)
    throw ContentError("an eventer needs a name of one line");
  for (auto& [name, content] : eventers_)
    if (name == eventer) throw ContentError(fmt::format("eventer {} exists twice", eventer));
  if (eventers_.size() == 255) throw ContentError("more than 255 eventers in one file");

  CodeWriter out;
  out.u16(static_cast<int64_t>(blocks.size()));
  for (int block : blocks) {
    if (block > INT16_MAX) throw ContentError("a jump leads beyond the first 32768 bytes");
    out.s16(block);
  }
  std::vector<uint8_t> content = out.bytes();
  content.insert(content.end(), code.begin(), code.end());
  if (content.size() > 0xffff)
    throw ContentError(fmt::format("eventer {} takes {} bytes, {} too many", eventer,
                                   content.size(), content.size() - 0xffff));
  eventers_.emplace_back(eventer, std::move(content));
}

std::vector<uint8_t> ScriptFile::bytes() const {
  CodeWriter out;
  out.u8(count());
  for (auto& [name, content] : eventers_) {
    std::vector<uint8_t> stored = TextCodec::toShiftJis(name);
    // Converts the name back to find characters that Shift-JIS has lost.
    if (TextCodec::fromShiftJis(stored) != name)
      throw ContentError(fmt::format("the name {} has characters that can't be stored", name));
    for (uint8_t byte : stored) out.u8(byte);
    out.u8('\n');
  }
  // Offsets count from the table, one further than the eventer's first byte.
  int64_t offset = 6 * count() + 1;
  // A row has 4 bytes of offset and 2 of size. Two eventers of 10 and 20 bytes get the offsets 6 *
  // 2 + 1 = 13 and 23.
  for (auto& [name, content] : eventers_) {
    out.number(offset, 4, false);
    out.u16(static_cast<int64_t>(content.size()));
    offset += static_cast<int64_t>(content.size());
  }
  std::vector<uint8_t> bytes = out.bytes();
  for (auto& [name, content] : eventers_) bytes.insert(bytes.end(), content.begin(), content.end());
  return bytes;
}
