#pragma once
#include <string>
#include <vector>

#include "engine/assets/assets.h"

// The texts of a script in one language, numbered from 1. They are decoded when asked for: the
// master data brings thousands, of which each of its scripts uses its own.
class EventStrings {
 public:
  EventStrings() = default;
  EventStrings(BytesAsset& file, bool english);
  bool exists(int number) const { return number >= 1 && static_cast<uint32_t>(number) <= count_; }
  std::string text(int number) const;

 private:
  Ref<BytesAsset> file_;
  std::vector<uint32_t> entries_;  // where each begins
  uint32_t count_ = 0;             // as the file states it; the rest of a damaged file reads empty
  bool english_ = false;
};
