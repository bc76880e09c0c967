#pragma once
#include <cstddef>
#include <cstdint>
#include <deque>
#include <vector>

// Random numbers with a generator and a range mapping of our own: a kept seed gives the same draws
// on every machine and in every version.
class Random {
 public:
  explicit Random(uint64_t seed) { this->seed(seed); }

  // The stream that the game draws from unless it needs one of its own.
  static Random& shared();

  void seed(uint64_t seed);
  uint64_t state() const { return state_; }  // as a seed it continues the stream from here

  int range(int low, int high);        // low to high - 1; low when that is empty
  float range(float low, float high);  // both ends included
  float fraction() { return range(0.0f, 1.0f); }

  // Tests: the next draws give these results as they are.
  void replay(std::vector<double> results);
  size_t replaysLeft() const { return replay_.size(); }

 private:
  uint32_t next();
  bool replayed(double& result);
  uint64_t state_ = 0;
  std::deque<double> replay_;
};
