#pragma once
#include <cstdint>
#include <vector>

struct FloorCell {
  int x = 0, y = 0;
};

// Cells of a floor in the making. Outside there is nothing but rock, and nothing is written.
class FloorGrid {
 public:
  FloorGrid() = default;
  FloorGrid(int width, int height) : width_(width), height_(height) {
    cells_.assign(static_cast<size_t>(width) * static_cast<size_t>(height), 0);
  }
  int width() const { return width_; }
  int height() const { return height_; }
  bool has(int x, int y) const { return x >= 0 && y >= 0 && x < width_ && y < height_; }
  int operator()(int x, int y) const { return has(x, y) ? cells_[at(x, y)] : 0; }
  void set(int x, int y, int value) {
    if (has(x, y)) cells_[at(x, y)] = static_cast<int16_t>(value);
  }

 private:
  size_t at(int x, int y) const { return static_cast<size_t>(y * width_ + x); }
  int width_ = 0, height_ = 0;
  std::vector<int16_t> cells_;
};
