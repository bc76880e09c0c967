#pragma once
#include <filesystem>
#include <memory>
#include <string>

#include "engine/base/math.h"

struct EngineOptions {
  std::string title = "Game";
  int width = 1280, height = 720;
  // Without a window and without audible sound, on a clock that only step() moves. Frames are
  // painted only when a picture is asked for.
  bool headless = false;
  bool fullscreen = false;
  std::filesystem::path content;  // what the content builder made
};

// Runs the game, one frame after the other, in this order: clocks, platform events, pauses and
// finished loads; pending starts; pointer events; frame steps; routines; effect players; late
// steps; drawing; destruction, then the activation of a released scene.
class Engine {
 public:
  explicit Engine(const EngineOptions& options);
  ~Engine();

  void run();    // until quit
  void frame();  // one frame
  // Headless: that many frames of 1/60 s each.
  void step(int frames = 1);
  // Headless frames then do all of their work but the device's, so that it can be measured.
  void setRehearsing(bool on);
  static void registerTypes();  // the engine's components, also for tools that only read layouts
  static void quit();
  static bool quitting();

  // An error thrown by one component's step or callback is logged with its name; the others go on.
  template <class Call>
  static void guarded(const char* what, const Call& call) {
    try {
      call();
    } catch (const std::exception& error) {
      report(what, error);
    }
  }

 private:
  static void report(const char* what, const std::exception& error);
  struct Parts;
  std::unique_ptr<Parts> parts_;
};

namespace Screen {
int width();  // of the window, in pixels
int height();
inline Vec2 size() {
  return {static_cast<float>(width()), static_cast<float>(height())};
}
Rect safeArea();  // without notches; all of it here
void resize(int width, int height);
// The game counts frames: one lasts 1/60 s on any display, or 1/30 s at half pace.
void setFramesPerSecond(int rate);
int framesPerSecond();
// What is to be seen now, as a PNG file.
bool savePicture(const std::filesystem::path& file);
}  // namespace Screen
