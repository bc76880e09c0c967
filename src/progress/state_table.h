#pragma once
#include <array>
#include <cstdint>
#include <span>

// A table of the player state with fixed dimensions. A cell outside it reads as 0 (or the empty
// text) and takes nothing, so that "none" (-1) can be passed straight through.
template <class T, int... Sizes>
class StateTable {
 public:
  static constexpr std::array<int, sizeof...(Sizes)> kSizes{Sizes...};

  template <class... Index>
  requires(sizeof...(Index) == sizeof...(Sizes)) T& operator()(Index... index) {
    int at = 0;
    bool inside = ((index >= 0 && index < Sizes && (at = at * Sizes + index, true)) && ...);
    return inside ? cells_[at] : nowhere();
  }
  template <class... Index>
  requires(sizeof...(Index) == sizeof...(Sizes)) const T& operator()(Index... index) const {
    return const_cast<StateTable&>(*this)(index...);
  }
  T& operator[](int index) requires(sizeof...(Sizes) == 1) { return (*this)(index); }
  const T& operator[](int index) const requires(sizeof...(Sizes) == 1) { return (*this)(index); }

  // One row of a table of rows; an empty one outside.
  std::span<T> row(int index) requires(sizeof...(Sizes) == 2) {
    if (index < 0 || index >= kSizes[0]) return {};
    return std::span<T>(cells_).subspan(index * kSizes[1], kSizes[1]);
  }
  std::span<const T> row(int index) const requires(sizeof...(Sizes) == 2) {
    return const_cast<StateTable&>(*this).row(index);
  }

  void clear() { cells_.fill(T()); }
  auto begin() { return cells_.begin(); }
  auto end() { return cells_.end(); }
  auto begin() const { return cells_.begin(); }
  auto end() const { return cells_.end(); }
  bool operator==(const StateTable&) const = default;

 private:
  static T& nowhere() {
    static T cell;
    return cell = T();
  }
  std::array<T, (Sizes * ...)> cells_{};
};
