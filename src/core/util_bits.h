#pragma once
#include <cstddef>
#include <cstdint>
#include <span>

// Flags kept in 32-bit words: flag n is bit n mod 32 of word n / 32, counted from the lowest bit.
// A flag outside the words reads as off and can't be set.
namespace Util {
constexpr int32_t BitOn(int32_t bit, int num) {
  return bit | static_cast<int32_t>(1u << (num & 31));
}
constexpr int32_t BitOff(int32_t bit, int num) {
  return bit & ~static_cast<int32_t>(1u << (num & 31));
}
constexpr bool BitCheck(int32_t bit, int num) {
  return bit & static_cast<int32_t>(1u << (num & 31));
}
constexpr int32_t BitSwitch(int32_t bit, int num) {
  return bit ^ static_cast<int32_t>(1u << (num & 31));
}

using BitWords = std::span<int32_t>;
inline bool BitExists(std::span<const int32_t> bits, int num) {
  return num >= 0 && static_cast<size_t>(num >> 5) < bits.size();
}
inline void BitOn(BitWords bits, int num) {
  if (BitExists(bits, num)) bits[num >> 5] = BitOn(bits[num >> 5], num);
}
inline void BitOff(BitWords bits, int num) {
  if (BitExists(bits, num)) bits[num >> 5] = BitOff(bits[num >> 5], num);
}
inline bool BitCheck(std::span<const int32_t> bits, int num) {
  return BitExists(bits, num) && BitCheck(bits[num >> 5], num);
}
inline void BitSwitch(BitWords bits, int num) {
  if (BitExists(bits, num)) bits[num >> 5] = BitSwitch(bits[num >> 5], num);
}

// On row p of an array of such rows.
template <class Rows>
void BitOn(Rows& bits, int num, int p) {
  BitOn(BitWords(bits[p]), num);
}
template <class Rows>
void BitOff(Rows& bits, int num, int p) {
  BitOff(BitWords(bits[p]), num);
}
template <class Rows>
bool BitCheck(const Rows& bits, int num, int p) {
  return BitCheck(std::span<const int32_t>(bits[p]), num);
}
template <class Rows>
void BitSwitch(Rows& bits, int num, int p) {
  BitSwitch(BitWords(bits[p]), num);
}

inline bool CheckFlg_PlusOnly(int num, std::span<const int32_t> flgs) {
  return BitCheck(flgs, num);
}
}  // namespace Util
