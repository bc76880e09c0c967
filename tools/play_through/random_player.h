#pragma once
#include <string>

#include <map>
#include "engine/base/random.h"

class Device;

// Taps, drags and presses at random, wherever the game leads, and now and then puts it into the
// background or ends it. It fails when the game stops answering or leaves a save that won't load.
class RandomPlayer {
 public:
  RandomPlayer(Device& device, uint32_t seed) : device_(device), random_(seed) {}
  void play(double seconds);
  std::string whereabouts() const;  // how its time was shared between the scenes

 private:
  void act();
  void tapButton();
  void tap(Vec2 place);
  void drag();
  void pressKey();
  void press(const char* key);
  void walk();
  void pause();
  void restart();
  Vec2 somewhere();

  void watch();
  static std::string impression();
  static void checkSaves();

  Device& device_;
  Random random_;
  std::string seen_;
  double seenSince_ = 0;
  std::map<std::string, double> secondsIn_;
};
