#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

// Texts are UTF-8 throughout. Bytes that don't decode and characters that don't encode become the
// substitute ("?" in Shift_JIS, U+FFFD in UTF-8); nothing fails.
namespace TextCodec {
std::vector<uint8_t> toShiftJis(std::string_view text);
std::string fromShiftJis(std::span<const uint8_t> bytes);

std::u32string toCodePoints(std::string_view utf8);
std::string fromCodePoints(std::u32string_view codePoints);
std::string fromUtf8(std::span<const uint8_t> bytes);  // repaired where damaged
}  // namespace TextCodec
