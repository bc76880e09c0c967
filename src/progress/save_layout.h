#pragma once
#include <array>
#include <cstdint>
#include <initializer_list>
#include <span>
#include <string>
#include <variant>
#include <vector>

#include "progress/state_table.h"

// How one kind of save file is laid out: a version, a table of sizes, then the tables of the player
// state. The one list of sections serves writing, checking and reading.
//
// A file is read by the sizes in its own table, so that one with fewer rows or columns still loads;
// what it doesn't have keeps its value.
class SaveLayout {
 public:
  static constexpr int kFixed = -1;
  // How many rows or columns there are in memory, and the entry of the file's table that tells how
  // many the file has.
  struct Count {
    int size = 1;
    int entry = kFixed;
    int least = 0;  // with fewer the file makes no sense
  };
  using Cells = std::variant<uint8_t*, int16_t*, int32_t*, std::string*>;

  SaveLayout(int32_t& version, std::span<int32_t> sizes) : version_(version), sizes_(sizes) {}

  void add(Cells cells, std::initializer_list<Count> counts);
  template <class T, int... Sizes, class... Entry>
  void add(StateTable<T, Sizes...>& table, Entry... entries) {
    add(&*table.begin(), {Count{Sizes, entries}...});
  }

  bool write(std::span<uint8_t> buffer);              // false when it doesn't fit
  bool isWhole(std::span<const uint8_t> file) const;  // holds all that its table announces
  void read(std::span<const uint8_t> file);           // a whole one

 private:
  struct Section {
    Cells cells;
    std::array<Count, 3> counts;
  };
  template <class Codec>
  void walk(Codec& codec, std::span<const int32_t> sizes) const;

  int32_t& version_;
  std::span<int32_t> sizes_;
  std::vector<Section> sections_;
};
