#pragma once
#include <vector>

class Fields;

// A keyframed value over time, smooth between its keys and constant beyond both ends.
// In a layout: <m_curve><keys time="0" value="1" in="0" out="0"/>...</m_curve>.
struct Curve {
  struct Key {
    float time = 0, value = 0;
    float in = 0, out = 0;  // slopes before and after the key
    void fields(Fields& f);
  };
  std::vector<Key> keys;  // by rising time

  static Curve linear(float t0, float v0, float t1, float v1);
  float at(float time) const;  // 0 without keys
  float length() const { return keys.empty() ? 0 : keys.back().time; }
  void fields(Fields& f);
};
