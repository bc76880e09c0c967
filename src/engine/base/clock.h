#pragma once
#include <cstdint>

// The clocks of the running game. Game time is scaled and stands still within a frame; real time is
// neither scaled nor capped. The engine advances them; a test steps them by hand.
namespace Time {
double now();            // game time in seconds since the start
float delta();           // game time of this frame
double unscaledDelta();  // real time since the last frame, however long that was
double real();           // real time since the start, read anew at every call
uint64_t frame();        // frames since the start
float scale();
void setScale(float scale);
}  // namespace Time

// What stands behind Time. A stepped clock moves only when told to.
class Clock {
 public:
  static Clock& instance();

  void reset(bool stepped);
  bool stepped() const { return stepped_; }
  void step(double seconds);  // moves a stepped clock
  void beginFrame();
  void moveGame(double seconds);  // the game's part of the frame, before it is scaled

  double real() const;
  double now = 0, delta = 0, unscaledDelta = 0;
  float scale = 1;
  uint64_t frame = 0;

 private:
  Clock();
  double systemTime() const;
  bool stepped_ = false;
  double start_ = 0, stepTime_ = 0, lastFrame_ = 0;
};
