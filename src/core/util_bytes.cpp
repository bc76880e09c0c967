/*
 * Stores texts as Shift_JIS behind a two-byte length, reads them back and filters out what can't
 * be stored. Sizes returned here include the two bytes of the length, so a caller can add them to
 * its position to reach the next field.
 */
#include "core/util_bytes.h"

namespace Util {

int ConnectWriteString(const std::string& str, std::span<uint8_t> buf, int pos) {
  std::vector<uint8_t> text = TextCodec::toShiftJis(str);
  int length = static_cast<int>(text.size());
  // Checks length and text together before anything is written, so a text that doesn't fit leaves
  // the buffer untouched.
  CheckField(buf.size(), pos, length + 2);
  ConnectWrite(length, buf, pos, 2);
  std::copy(text.begin(), text.end(), buf.begin() + pos + 2);
  return length + 2;
}

std::string ConnectReadString(std::span<const uint8_t> buf, int pos) {
  return ByteConvertStringToShiftJIS(buf, pos + 2, ConnectRead(buf, pos, 2));
}

int GetStoredStringLength(std::span<const uint8_t> buf, int pos) {
  return ConnectRead(buf, pos, 2) + 2;
}

int GetStringByteLength(const std::string& str) {
  return static_cast<int>(TextCodec::toShiftJis(str).size()) + 2;
}

std::string ByteConvertStringToShiftJIS(std::span<const uint8_t> buf, int pos, int count) {
  CheckField(buf.size(), pos, count);
  return TextCodec::fromShiftJis(buf.subspan(pos, count));
}

std::string RemoveUnusableByShiftjis(const std::string& str) {
  auto within = [](uint8_t byte, int low, int high) { return byte >= low && byte <= high; };
  std::vector<uint8_t> bytes = TextCodec::toShiftJis(str), kept;
  // Says that the byte at hand is the second of a pair. Second bytes share values with ASCII and
  // with lead bytes, so they can only be told apart by what came before: in 0x82 0xA0 the first is
  // a lead, and 0xA0 is kept only because it follows one.
  bool second = false;
  for (uint8_t byte : bytes) {
    bool lead = !second && (within(byte, 0x81, 0x9f) || within(byte, 0xe0, 0xef));
    bool usable = second ? within(byte, 0x40, 0x7e) || within(byte, 0x80, 0xfc)
                         : lead || within(byte, 0x20, 0x7e) || within(byte, 0xa1, 0xdf);
    if (usable) kept.push_back(byte);
    second = lead;
  }
  // If no byte was dropped, the text goes back as it came, without being decoded again.
  return kept.size() == bytes.size() ? str : TextCodec::fromShiftJis(kept);
}

}  // namespace Util
