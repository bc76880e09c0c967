#pragma once
#include "engine/base/clock.h"
#include "engine/base/math.h"

// A button's way in or out of sight. One that begins part-way lasts as long as what is left.
class OpacityFade {
 public:
  enum class eFad { None, In, Out };

  void Start(eFad fad, float opacity) {
    m_fad = fad;
    m_alpha_s = opacity;
    m_time_s = Time::now();
    m_time_e = m_time_s + SHORTEST + (fad == eFad::In ? 1 - opacity : opacity) * FULL_TIME;
  }
  void Stop() { m_fad = eFad::None; }
  eFad Kind() const { return m_fad; }

  // The opacity of now. A fade-in rises to `full`. The fade stops when it has arrived.
  float Step(float full = 1) {
    const float target = m_fad == eFad::In ? full : 0;
    const auto rate = static_cast<float>((Time::now() - m_time_s) / (m_time_e - m_time_s));
    if (rate < 1) return lerp(m_alpha_s, target, rate);
    Stop();
    return target;
  }

 private:
  static constexpr float FULL_TIME = 0.15f, SHORTEST = 0.001f;

  eFad m_fad = eFad::None;
  float m_alpha_s = 0;
  double m_time_s = 0, m_time_e = 0;
};
