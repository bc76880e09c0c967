/*
 * Evaluates a curve of cubic pieces between keys. at searches by halving and so needs keys in
 * order of time, which fields restores after visiting them.
 */
#include "engine/assets/curve.h"

#include <algorithm>

#include "engine/scene/fields.h"

Curve Curve::linear(float t0, float v0, float t1, float v1) {
  // Equal times get slope 0 instead of a division by zero.
  float slope = t1 > t0 ? (v1 - v0) / (t1 - t0) : 0;
  return {{{t0, v0, slope, slope}, {t1, v1, slope, slope}}};
}

float Curve::at(float time) const {
  if (keys.empty()) return 0;
  auto next = std::upper_bound(keys.begin(), keys.end(), time,
                               [](float t, const Key& key) { return t < key.time; });
  if (next == keys.begin()) return keys.front().value;
  const Key& from = *(next - 1);
  if (next == keys.end()) return from.value;

  // Never zero, as next is strictly later. Slopes are per unit of time, hence the factor length
  // below.
  float length = next->time - from.time, t = (time - from.time) / length;
  float t2 = t * t, t3 = t2 * t;
  return (2 * t3 - 3 * t2 + 1) * from.value + (t3 - 2 * t2 + t) * length * from.out +
         (3 * t2 - 2 * t3) * next->value + (t3 - t2) * length * next->in;
}

void Curve::fields(Fields& f) {
  f("keys", keys);
  std::stable_sort(keys.begin(), keys.end(),
                   [](const Key& a, const Key& b) { return a.time < b.time; });
}

void Curve::Key::fields(Fields& f) {
  f("time", time)("value", value)("in", in)("out", out);
}
