/*
 * Keeps real time and game time for the running game. In a frame, beginFrame() measures the real
 * time that has passed, and moveGame() advances game time by the part it is given. The functions
 * in Time work on the one shared Clock.
 */
#include "engine/base/clock.h"

#include <chrono>

Clock& Clock::instance() {
  static Clock clock;
  return clock;
}

Clock::Clock() {
  reset(false);
}

void Clock::reset(bool stepped) {
  stepped_ = stepped;
  stepTime_ = 0;
  start_ = systemTime();
  lastFrame_ = now = delta = unscaledDelta = 0;
  scale = 1;
  frame = 0;
}

void Clock::step(double seconds) {
  stepTime_ += seconds;
}

void Clock::beginFrame() {
  // Read once and used twice, so no time is lost between two frames.
  double time = real();
  unscaledDelta = time - lastFrame_;
  lastFrame_ = time;
  ++frame;
}

void Clock::moveGame(double seconds) {
  // At a scale of 0.5, 0.02 seconds move the game by 0.01; at 0 it stands still.
  delta = seconds * scale;
  now += delta;
}

double Clock::real() const {
  return stepped_ ? stepTime_ : systemTime() - start_;
}

double Clock::systemTime() const {
  using namespace std::chrono;
  // This clock doesn't jump when the system's time is set, but its origin is arbitrary, so just
  // differences mean something.
  return duration<double>(steady_clock::now().time_since_epoch()).count();
}

namespace Time {
double now() {
  return Clock::instance().now;
}
float delta() {
  return static_cast<float>(Clock::instance().delta);
}
double unscaledDelta() {
  return Clock::instance().unscaledDelta;
}
double real() {
  return Clock::instance().real();
}
uint64_t frame() {
  return Clock::instance().frame;
}
float scale() {
  return Clock::instance().scale;
}
void setScale(float scale) {
  Clock::instance().scale = scale;
}
}  // namespace Time
