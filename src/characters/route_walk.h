#pragma once
#include <optional>

#include "engine/base/math.h"

// A walk along the route that was searched last, from point to point. Whoever is stopped on it gets
// a way around, and has to give up after a while.
class RouteWalk {
 public:
  void Start();
  void Stop();
  bool IsEnable() const { return m_tgt_enable; }
  Vec2 Direction(Vec2 from);  // to the next point; zero at the end
  // Where one step leads to, perhaps to the end; nowhere for whoever gives up.
  std::optional<Vec2> Step(Vec2 from, float length);

 private:
  static constexpr Vec2 NOWHERE{-1, 1};  // beside every map

  bool IsOver() const;
  // Whether there still is a way for somebody who stands there in this frame.
  bool Watch(Vec2 from);

  bool m_tgt_enable = false;
  int m_tgt_analyz_p = 0;       // the next point
  Vec2 m_stop_place = NOWHERE;  // where he hasn't got on,
  float m_stop_time = 0;        // and for how long
};
