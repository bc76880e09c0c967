#pragma once
#include <array>
#include <vector>

#include "engine/base/math.h"

// The room that each figure takes while the people walk. Everybody asks about everybody else, so
// the rectangles lie side by side, in blocks that the processor compares at once.
class Crowd {
 public:
  static constexpr Rect NOWHERE{-99999, 99999, 0, 0};

  void Reset(size_t count) { m_blocks.assign((count + BLOCK - 1) / BLOCK, {}); }
  void Set(size_t p, Rect rect) {
    Block& block = m_blocks[p / BLOCK];
    block.left[p % BLOCK] = rect.x;
    block.right[p % BLOCK] = rect.x + rect.w;
    block.bottom[p % BLOCK] = rect.y;
    block.top[p % BLOCK] = rect.y + rect.h;
  }

  bool Overlaps(Rect rect) const {
    const Vec2 low = rect.min(), high = rect.max();
    for (const Block& block : m_blocks) {
      int hits = 0;
      for (size_t i = 0; i < BLOCK; ++i)
        hits += (block.right[i] > low.x) & (high.x > block.left[i]) & (block.top[i] > low.y) &
                (high.y > block.bottom[i]);
      if (hits > 0) return true;
    }
    return false;
  }

 private:
  static constexpr size_t BLOCK = 32;
  struct Block {
    Block() { right.fill(NOWHERE.x); }
    std::array<float, BLOCK> left{}, right, bottom{}, top{};
  };
  std::vector<Block> m_blocks;
};
