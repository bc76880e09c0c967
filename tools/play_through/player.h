#pragma once
#include <memory>

#include "play_through/fighter.h"
#include "play_through/hands.h"
#include "play_through/way_finder.h"

// Somebody who knows how to play, but not where to go: he reads what is said, fights what comes,
// and finds his way over a map.
class Player {
 public:
  Player(Device& device, bool keyboard);

  Hands& hands() { return *hands_; }
  Fighter& fighter() { return fighter_; }

  // Goes along with the game until it is his turn: on the map, or at a decision.
  void settle();
  // Until he is there, or on another map, or the game asks something.
  void walk(const WayFinder::Goal& goal);
  // Goes to something, which may move meanwhile, and checks it. False when a question came between.
  bool check(const std::function<Rect()>& area);
  void face(Vec2 direction);

  std::function<void()> afterBattle;  // back on the map, before he walks on

 private:
  bool goAlong();  // for a moment; false when it is his turn
  void read();
  bool walkUntilStopped(const WayFinder::Goal& goal);  // true at the goal

  Device& device_;
  std::unique_ptr<Hands> hands_;
  Fighter fighter_;
  int wonBefore_ = 0;
};
