/*
 * Draws numbers from one 64-bit state and maps them to ranges with fixed arithmetic instead of the
 * standard distributions. Both range methods take a queued replay result first and turn to the
 * generator only when none is left.
 */
#include "engine/base/random.h"

#include "engine/base/math.h"

Random& Random::shared() {
  static Random random(0);
  return random;
}

void Random::seed(uint64_t seed) {
  state_ = seed;
}

// SplitMix64: one word of state, every seed is a good one.
uint32_t Random::next() {
  state_ += 0x9e3779b97f4a7c15u;
  uint64_t z = state_;
  z = (z ^ (z >> 30)) * 0xbf58476d1ce4e5b9u;
  z = (z ^ (z >> 27)) * 0x94d049bb133111ebu;
  return static_cast<uint32_t>((z ^ (z >> 31)) >> 32);
}

int Random::range(int low, int high) {
  if (double result; replayed(result)) return TruncToInt(result);
  // An empty range leaves the generator's state as it was.
  if (high <= low) return low;
  uint64_t span = static_cast<uint64_t>(static_cast<int64_t>(high) - low);
  // Scales the 32-bit draw by the span and keeps the upper half: a span of 6 and a draw of
  // 0x80000000 give low + 3.
  return static_cast<int>(low + static_cast<int64_t>((next() * span) >> 32));
}

float Random::range(float low, float high) {
  if (double result; replayed(result)) return static_cast<float>(result);
  // The divisor is the largest draw, so the fraction can reach 1.
  double fraction = next() / 4294967295.0;
  return static_cast<float>(low + (static_cast<double>(high) - low) * fraction);
}

void Random::replay(std::vector<double> results) {
  replay_.assign(results.begin(), results.end());
}

bool Random::replayed(double& result) {
  if (replay_.empty()) return false;
  result = replay_.front();
  replay_.pop_front();
  return true;
}
