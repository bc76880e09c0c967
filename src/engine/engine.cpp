/*
 * Opens the engine's services, drives the game frame by frame and closes the services again. run()
 * repeats frame() until the quit flag is set, while step() moves the clock by a fixed amount
 * before each frame. The flag belongs to the process and not to an engine, so quit() can be called
 * from anywhere; a new engine clears it.
 */
#include "engine/engine.h"

#include <chrono>
#include <thread>

#include "engine/assets/assets.h"
#include "engine/assets/delivery.h"
#include "engine/base/clock.h"
#include "engine/base/log.h"
#include "engine/device/channel.h"
#include "engine/device/input_feed.h"
#include "engine/device/sound_output.h"
#include "engine/device/window.h"
#include "engine/draw/painter.h"
#include "engine/scene/world.h"
#include "engine/ui/controls.h"

namespace {
bool quitWanted = false;

// How far the game's time moves in a frame: always whole frames. More than one when the machine
// can't keep up, so that the game keeps its pace; not more than a few, so that nothing jumps after
// a long stop.
class Pace {
 public:
  // The rest that whole frames leave over is carried to the next call. With 2.4 frames of real
  // time it returns 2 and keeps 0.4; another 2.4 make 2.8, so it returns 3 and keeps -0.2. After a
  // stop of 60 frames it returns 6 and keeps just one of the others.
  double next(double realTime, double frame) {
    behind_ += realTime;
    double frames = std::clamp(std::round(behind_ / frame), 1.0, 6.0);
    behind_ = std::clamp(behind_ - frames * frame, -frame, frame);
    return frames * frame;
  }

 private:
  double behind_ = 0;
};
}  // namespace

struct Engine::Parts {
  World world;
  Pace pace;
  bool paused = false;
  void (*paint)() = Painter::drawFrame;
};

void Engine::registerTypes() {
  registerDrawTypes();
  registerUiTypes();
  registerControlTypes();
  registerDeviceTypes();
}

Engine::Engine(const EngineOptions& options) {
  registerTypes();
  quitWanted = false;
  Clock::instance().reset(options.headless);
  if (!options.content.empty()) Assets::setRoot(options.content);
  Window::open(options);
  Painter::open();
  SoundOutput::open(!options.headless);
  Delivery::open();
  parts_ = std::make_unique<Parts>();
  if (options.headless) parts_->paint = Painter::arrangeFrame;
}

Engine::~Engine() {
  // The world goes first, while the services that its components may use are still open.
  parts_.reset();
  Pointer::reset();
  InputFeed::reset();
  Delivery::close();
  Assets::clear();
  SoundOutput::close();
  Painter::close();
  Window::close();
}

void Engine::run() {
  while (!quitWanted) {
    frame();
    // While paused only events are pumped, which is how the return is noticed; the sleep keeps
    // this loop from taking a whole core.
    while (Window::paused() && !quitWanted) {
      std::this_thread::sleep_for(std::chrono::milliseconds(20));
      Window::pump();
    }
  }
}

void Engine::step(int frames) {
  for (int i = 0; i < frames; ++i) {
    Clock::instance().step(1.0 / Screen::framesPerSecond());
    frame();
  }
}

void Engine::frame() {
  World& world = parts_->world;
  Clock& clock = Clock::instance();

  clock.beginFrame();
  clock.moveGame(parts_->pace.next(clock.unscaledDelta, 1.0 / Screen::framesPerSecond()));
  Window::pump();
  // Compared after the pump, so that sound and world are told once for each change and not in
  // every frame.
  if (parts_->paused != Window::paused()) {
    parts_->paused = Window::paused();
    SoundOutput::pause(parts_->paused);
    world.pause(parts_->paused);
  }
  InputFeed::beginFrame();
  world.loadScenes();
  Delivery::update();
  Assets::finishRequests();

  world.runStarts();
  Pointer::update();
  world.runFrame();
  world.runRoutines();
  world.runPlay();
  world.runLateFrame();

  SoundOutput::step(clock.unscaledDelta);
  if (!parts_->paused) {
    parts_->paint();
    Window::present();
  }
  world.destroyPending();
  world.activateScenes();
}

void Engine::setRehearsing(bool on) {
  parts_->paint = on ? Painter::rehearseFrame : Painter::arrangeFrame;
}

void Engine::quit() {
  quitWanted = true;
}

bool Engine::quitting() {
  return quitWanted;
}

void Engine::report(const char* what, const std::exception& error) {
  Log::error("{}: {}", what, error.what());
}
