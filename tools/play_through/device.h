#pragma once
#include <filesystem>
#include <functional>
#include <memory>
#include <set>
#include <stdexcept>
#include <string>

#include "engine/engine.h"
#include "play_through/watch.h"

// What ends a run: the game did not do what a player may expect of it.
struct Failure : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// The game on a device of its own, without a window: it is started and ended, time passes, and its
// saves stay from one start to the next. Any logged error is a failure.
class Device {
 public:
  struct Options {
    std::filesystem::path content;
    std::filesystem::path pictures;  // a folder
    bool keyboard = false;
    bool japanese = false;  // the language of the system
    int width = 1280, height = 720;
  };

  explicit Device(Options options);
  ~Device();

  void start();  // ends the game first, if it runs, as the system would: without asking
  bool isOn() const { return engine_ != nullptr; }
  void frames(int count = 1);
  void wait(double seconds) { frames(static_cast<int>(seconds * 60)); }
  // Lets time pass until it holds; `meanwhile` takes the place of a plain frame.
  void waitFor(const std::string& what, const std::function<bool()>& condition, double seconds = 10,
               const std::function<void()>& meanwhile = {});
  double played() const { return static_cast<double>(frames_) / 60; }  // seconds, of all starts

  // What doesn't fit, or disturbs a watcher, is told once, with a picture, and the game goes on.
  void checkFit(const std::string& shape = "");
  bool allFitted() const { return complaints_.empty(); }
  void checkFitEveryShape();  // no finger may be down, and nothing may slide
  std::filesystem::path picture(const std::string& name) const;

  void copySavesTo(const std::filesystem::path& folder) const;
  void copySavesFrom(const std::filesystem::path& folder) const;

 private:
  void complain(const std::string& kind, const std::string& of);

  Options options_;
  std::filesystem::path data_;
  std::unique_ptr<Engine> engine_;
  int64_t frames_ = 0;
  int errors_;
  std::vector<std::unique_ptr<Watcher>> watchers_;
  std::set<std::string> complaints_;
};
