#pragma once
#include <algorithm>
#include <cmath>

#include "engine/base/math.h"

// Ranges, cursors and comparisons.
namespace Util {
constexpr float Epsilon = 1.1920929e-7f;

constexpr float kDiagonal = 0.70710677f;
constexpr Vec2 UnitVector2RightUp{kDiagonal, kDiagonal};
constexpr Vec2 UnitVector2RightDown{kDiagonal, -kDiagonal};
constexpr Vec2 UnitVector2LeftUp{-kDiagonal, kDiagonal};
constexpr Vec2 UnitVector2LeftDown{-kDiagonal, -kDiagonal};

// How far `current` is on its way, as a fraction; not held within the range.
constexpr float CalcPgRate(float start, float end, float current) {
  return (current - start) / (end - start);
}
// From the range s_1 to e_1 to the same place of the range s_2 to e_2, also outside of both.
constexpr float Map(float val, float s_1, float e_1, float s_2, float e_2) {
  return (val - s_1) / (e_1 - s_1) * (e_2 - s_2) + s_2;
}
inline Vec2 Map(float val, float s_1, float e_1, Vec2 s_2, Vec2 e_2) {
  return s_2 + (e_2 - s_2) * CalcPgRate(s_1, e_1, val);
}
constexpr float Map_Clamp(float val, float s_1, float e_1, float s_2, float e_2) {
  return Map(val < s_1 ? s_1 : val > e_1 ? e_1 : val, s_1, e_1, s_2, e_2);
}

// The share of `time` that is left until `end`.
constexpr float RestRate(double end, double now, float time) {
  if (end <= now || !(time > 0)) return 0;
  double rate = (end - now) / time;
  return rate > 1 ? 1 : static_cast<float>(rate);
}

// Lets a cursor that leaves a list at one end come in at the other.
constexpr int Clamp_Loop(int val, int min, int max) {
  return val < min ? max : val > max ? min : val;
}

// Back and forth between 0 and `length`.
inline float Pingpong(float t, float length) {
  float round = t - std::floor(t / (length * 2)) * length * 2;
  return length - std::abs(round - length);
}
// The same, but keeps the previous value where it would jump, as after a change of the period.
inline float Pingpong_Corr(float t, float min, float len, float prev_val, float corr_rate) {
  float value = Pingpong(t, len) + min;
  return std::abs(value - prev_val) > len * corr_rate ? prev_val : value;
}
inline float Pingpong_Corr(float t, float len, float prev_val, float corr_rate) {
  return Pingpong_Corr(t, 0, len, prev_val, corr_rate);
}

constexpr bool ApproximatelyEqual(float a, float b) {
  return b - Epsilon <= a && a <= b + Epsilon;
}
constexpr bool ApproximatelyEqual(Color a, Color b) {
  return ApproximatelyEqual(a.r, b.r) && ApproximatelyEqual(a.g, b.g) &&
         ApproximatelyEqual(a.b, b.b) && ApproximatelyEqual(a.a, b.a);
}
}  // namespace Util
