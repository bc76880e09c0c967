#pragma once
#include <memory>
#include <string>
#include <vector>

// Watches every frame that is played, as a player does without thinking of it, and complains of
// what he would. It lives from one start of the game to its end.
class Watcher {
 public:
  using Complaints = std::vector<std::string>;

  virtual ~Watcher() = default;
  // One line a fault. The same line is told once, so it holds no changing figures.
  virtual Complaints look() = 0;
};

// Each in a file of its own, watch_….cpp, and one line in watch.cpp.
std::unique_ptr<Watcher> watchHits();   // what a hit shows lies in the view
std::unique_ptr<Watcher> watchWalks();  // nobody walks on the spot

std::vector<std::unique_ptr<Watcher>> watchers();
