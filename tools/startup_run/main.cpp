// Plays the start of the game without a display, as somebody on a clean machine would: accepts the
// download, touches the title, begins a new game. Fails when an error is logged on the way or
// something doesn't come.
//   startup_run CONTENT_FOLDER
#include <fmt/format.h>

#include <cstdlib>

#include "engine/base/clock.h"
#include "engine/base/data_folder.h"
#include "engine/base/log.h"
#include "engine/device/input_feed.h"
#include "engine/engine.h"
#include "engine/scene/world.h"
#include "engine/ui/canvas.h"
#include "engine/ui/controls.h"
#include "field/map_scene.h"
#include "game.h"
#include "start/dl_scene.h"
#include "start/title_scene.h"

namespace fs = std::filesystem;

namespace {
// Drives the engine from outside: waiting and touching both run frames through engine_, so game
// time passes only inside these calls or an explicit step.
class Player {
 public:
  explicit Player(Engine& engine) : engine_(engine) {}

  // The condition is tested before the clock, so one that already holds costs no frame, and one
  // met by the frame that crosses the deadline still passes. The limit is in real seconds, not
  // frames.
  template <class Condition>
  void waitFor(const char* what, double seconds, Condition condition) {
    for (const double end = Time::real() + seconds; !condition(); engine_.step())
      if (Time::real() > end) throw std::runtime_error(fmt::format("{} doesn't come", what));
    fmt::print("{:6.1f} s  {}\n", Time::real(), what);
  }

  void tap(Vec2 place) {
    InputFeed::touchDown(0, place);
    // The finger stays down for three frames, so the game sees a held touch before the release.
    engine_.step(3);
    InputFeed::touchUp(0, place);
    engine_.step(3);
  }
  void tap(const Button& button) {
    const Object& object = button.object();
    // Goes from the button's own space through the world to the window, where touches are given.
    // The button must lie below a Canvas.
    tap(object.above<Canvas>()->worldToWindow(object.toWorld() * object.rect().center()));
  }

 private:
  Engine& engine_;
};

// A button of that name which can be pressed now, in the scene that T drives.
template <class T>
Button* button(const std::string& name) {
  const T* scene = World::first<T>();
  // Null while the scene isn't there lets waitFor use this as its condition.
  if (!scene) return nullptr;
  for (auto& root : scene->object().scene()->roots())
    for (Button* b : root->template allBelow<Button>())
      if (b->object().name == name && b->reacts()) return b;
  return nullptr;
}

void play(Engine& engine) {
  Player player(engine);
  World::load(kFirstScene);
  player.waitFor("the question about the download", 30, [] { return button<DLScene>("yes"); });
  // No frame runs between the end of the wait and this second lookup, so it finds the button
  // again.
  player.tap(*button<DLScene>("yes"));
  player.waitFor("the title", 300, [] {
    TitleScene* title = World::first<TitleScene>();
    return title && title->GetTurn() == TitleScene::TURN_TOUCH_SCREEN;
  });
  engine.step(60);
  player.tap(Screen::size() / 2);
  player.waitFor("the menu", 5, [] { return button<TitleScene>("new"); });
  player.tap(*button<TitleScene>("new"));
  player.waitFor("the map", 60, [] { return World::first<MapScene>(); });
  engine.step(60);
}
}  // namespace

int main(int argc, char** argv) {
  if (argc != 2) {
    fmt::print(stderr, "startup_run CONTENT_FOLDER\n");
    return 2;
  }
  // mkdtemp writes the real name over the six X, so data must be a writable string.
  std::string data = (fs::temp_directory_path() / "startup_run_XXXXXX").string();
  if (!mkdtemp(data.data())) {
    fmt::print(stderr, "there is no place for temporary data\n");
    return 1;
  }
  DataFolder::setPath(data);

  int errors = 0;
  try {
    registerGame();
    EngineOptions options;
    options.headless = true;
    options.content = argv[1];
    // Lives only inside the try, so errors logged while it shuts down are counted below, and its
    // folder is removed after it.
    Engine engine(options);
    play(engine);
  } catch (const std::exception& error) {
    fmt::print(stderr, "{}\n", error.what());
    errors = 1;
  }
  errors += Log::count(Log::Level::Error);
  std::error_code ignored;
  // With an error code this doesn't throw, and leftovers don't change the result.
  fs::remove_all(data, ignored);
  fmt::print("{}\n", errors ? "The start failed." : "The game starts.");
  // Not the count itself: an exit status keeps eight bits, so 256 errors would read as 0.
  return errors ? 1 : 0;
}
