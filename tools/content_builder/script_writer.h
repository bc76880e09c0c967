#pragma once
#include <array>
#include <cstdint>
#include <map>
#include <span>
#include <stdexcept>
#include <string>
#include <utility>
#include <vector>

// What the source asks for and the compiled form can't hold. The message is for its author.
struct ContentError : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// One text in both languages.
struct Translated {
  std::string ja, en;
  auto operator<=>(const Translated&) const = default;
};

// The texts of one script file, numbered from 1 in the order of their first use.
class StringFile {
 public:
  int number(const Translated& text);
  int number(const std::string& same) { return number(Translated{same, same}); }
  const Translated& text(int number) const { return texts_.at(number - 1); }
  std::vector<uint8_t> bytes(std::string Translated::*language) const;

 private:
  std::vector<Translated> texts_;
  std::map<Translated, int> numbers_;
};

// Collects the bytes of commands and rows. Values that don't fit their field are refused.
class CodeWriter {
 public:
  // A signed or unsigned value, the highest byte first.
  void number(int64_t value, int bytes, bool isSigned = true);
  void u8(int64_t value) { number(value, 1, false); }
  void s16(int64_t value) { number(value, 2); }
  void u16(int64_t value) { number(value, 2, false); }
  void s32(int64_t value) { number(value, 4); }
  // Sets a count that was written before what it counts.
  void patchCount(int position, int count);

  int position() const { return static_cast<int>(bytes_.size()); }
  const std::vector<uint8_t>& bytes() const { return bytes_; }

 private:
  std::vector<uint8_t> bytes_;
};

// A script file: named eventers, each with its code and the places that it jumps to.
class ScriptFile {
 public:
  void add(const std::string& eventer, std::span<const uint8_t> code,
           std::span<const int> blocks = {});
  std::vector<uint8_t> bytes() const;
  int count() const { return static_cast<int>(eventers_.size()); }

 private:
  std::vector<std::pair<std::string, std::vector<uint8_t>>> eventers_;
};
