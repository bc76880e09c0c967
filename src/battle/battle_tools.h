#pragma once
#include "engine/base/random.h"
#include "progress/shortcuts.h"

// What all rules of the battle need.
namespace BattleTools {
using namespace Shortcuts;

// Draws whether something happens that has so many percent.
inline bool Draw(int percent) {
  return Random::shared().range(0, 100) < percent;
}
// So many percent of it, with the fraction. A product of whole numbers may leave their range.
inline float PercentOf(int value, int percent) {
  return static_cast<float>(int64_t{value} * percent) / 100.0f;
}
// Raised by so many percent, in single precision; a negative number lowers.
inline float Raise(float x, float percent) {
  return x + x * percent / 100.0f;
}
inline float Lower(float x, float percent) {
  return x - x * percent / 100.0f;
}
}  // namespace BattleTools
