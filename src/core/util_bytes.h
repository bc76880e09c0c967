#pragma once
#include <cstdint>
#include <span>
#include <stdexcept>
#include <string>

#include "engine/base/text_codec.h"

// Packed fields of script and save files: big-endian, unaligned, in buffers of the caller. A field
// that does not lie wholly inside its buffer throws std::out_of_range; whoever reads or writes the
// file catches it and treats the file as unreadable.
namespace Util {
inline void CheckField(size_t size, int64_t pos, int64_t n) {
  if (pos < 0 || pos + n > static_cast<int64_t>(size))
    throw std::out_of_range("field outside its buffer");
}

// 1 or 2 bytes are never negative: narrow to int16_t for a signed field. 4 bytes are signed.
inline int32_t ConnectRead(std::span<const uint8_t> buf, int pos, int n) {
  if (n <= 0) return 0;
  CheckField(buf.size(), pos, n);
  uint32_t value = 0;
  for (int i = 0; i < n; ++i) value = value << 8 | buf[pos + i];
  return static_cast<int32_t>(value);
}

// Higher bits that do not fit are dropped.
inline void ConnectWrite(int32_t src, std::span<uint8_t> buf, int pos, int n) {
  CheckField(buf.size(), pos, n);
  for (int i = 0; i < n; ++i)
    buf[pos + i] = static_cast<uint8_t>(static_cast<uint32_t>(src) >> 8 * (n - 1 - i));
}

// Texts are stored as a two-byte length and their Shift_JIS bytes. Writing returns the stored size.
int ConnectWriteString(const std::string& str, std::span<uint8_t> buf, int pos);
std::string ConnectReadString(std::span<const uint8_t> buf, int pos);
// Steps over a stored text. The length of the text as decoded is no measure: a damaged character
// would shift every field behind it.
int GetStoredStringLength(std::span<const uint8_t> buf, int pos);
// What a text will take when stored.
int GetStringByteLength(const std::string& str);

inline std::vector<uint8_t> EncodingStrintToByte(const std::string& str) {
  return TextCodec::toShiftJis(str);
}
inline std::string EncodingByteToString(std::span<const uint8_t> bytes) {
  return TextCodec::fromShiftJis(bytes);
}
inline std::string ByteConvertStringToShiftJIS(std::span<const uint8_t> buf) {
  return TextCodec::fromShiftJis(buf);
}
std::string ByteConvertStringToShiftJIS(std::span<const uint8_t> buf, int pos, int count);

// Keeps the characters that survive being stored: no control codes, nothing outside Shift_JIS.
std::string RemoveUnusableByShiftjis(const std::string& str);
}  // namespace Util
