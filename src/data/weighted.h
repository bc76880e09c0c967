#pragma once
#include <numeric>
#include <vector>

#include "engine/base/random.h"

// Draws one of several by weight: its place, or -1 when none weighs anything.
inline int DrawWeighted(const std::vector<int>& weights) {
  int drawn = Random::shared().range(0, std::accumulate(weights.begin(), weights.end(), 0));
  for (int i = 0, sum = 0; i < static_cast<int>(weights.size()); ++i)
    if (drawn < (sum += weights[i])) return i;
  return -1;
}
