/*
 * Runs one engine for each test, with a data folder and a log of its own, and plays the part of
 * the user. Input goes into InputFeed, and the game reacts to it when the engine steps; touches
 * and presses step by themselves, while hold(), letGo() and axis() leave that to the caller.
 * Objects are found by name or path across all roots. At the end the captured log decides whether
 * an error fails the test.
 */
#include "support/game_test.h"

#include "engine/base/data_folder.h"
#include "engine/base/random.h"
#include "engine/device/input_feed.h"
#include "engine/draw/camera.h"
#include "engine/ui/canvas.h"
#include "events/register_events.h"
#include "screen_fit/screen_fit.h"

namespace fs = std::filesystem;

namespace {
// Searches depth first. For "menu/back" an object named menu is asked for "back" below it; if it
// has none, the search goes on among its children, so a second menu further down can still match.
Object* findBelow(Object& top, std::string_view path) {
  const size_t end = path.find('/');
  if (top.name == path.substr(0, end)) {
    Object* found = end == path.npos ? &top : top.find(path.substr(end + 1));
    if (found) return found;
  }
  for (Object* child : top.children())
    if (Object* found = findBelow(*child, path)) return found;
  return nullptr;
}

Object* findAnywhere(const std::string& path) {
  Object* found = nullptr;
  World::walkRoots([&](Object& root) { return (found = findBelow(root, path)) != nullptr; });
  return found;
}
}  // namespace

fs::path contentFolder() {
  // Starts from the running program's own file, so the folder is found whatever the working
  // directory is.
  return fs::canonical("/proc/self/exe").parent_path() / "content";
}

EngineOptions GameTest::standardOptions() {
  EngineOptions options;
  options.headless = true;
  options.content = contentFolder();
  return options;
}

GameTest::GameTest() : dataBefore_(DataFolder::path()) {
  std::string pattern = (fs::temp_directory_path() / "game_test_XXXXXX").string();
  // mkdtemp() makes the folder and writes its name over the six X, so it needs a buffer that can
  // be changed.
  data_ = mkdtemp(pattern.data());
  // Set before the engine is made, so that it starts on the empty folder.
  DataFolder::setPath(data_);
  Random::shared() = Random(1);
  engine_ = std::make_unique<Engine>(standardOptions());
  registerEvents();  // so that scripts have their commands
}

GameTest::~GameTest() {
  // The engine goes first, while its data folder still exists; then the former path returns and
  // the folder is deleted. After TearDown() this reset does nothing.
  engine_.reset();
  DataFolder::setPath(dataBefore_);
  std::error_code ignored;
  // The error code keeps a failed deletion from throwing out of a destructor.
  fs::remove_all(data_, ignored);
}

// The engine ends here, so that errors of destroyed hooks count.
void GameTest::TearDown() {
  engine_.reset();
  // Has to run before errors are counted. With allowMissing({"icons/"}) the message "can't load
  // icons/sword" is dropped here.
  for (const std::string& beginning : mayBeMissing_)
    std::erase_if(log_.messages, [&](auto& message) {
      return message.second.starts_with("can't load " + beginning);
    });
  for (auto& [level, text] : log_.messages)
    if (level == Log::Level::Error) ADD_FAILURE() << "logged error: " << text;
  // The other messages are printed only for a failed test, including one that failed just above.
  if (!HasFailure()) return;
  for (auto& [level, text] : log_.messages)
    if (level != Log::Level::Error) std::fprintf(stderr, "log: %s\n", text.c_str());
}

void GameTest::restart(const EngineOptions& options) {
  // Ends the old engine before the new one is made; the assignment alone would let both live for a
  // moment.
  engine_.reset();
  engine_ = std::make_unique<Engine>(options);
}

void GameTest::step(int frames) {
  engine_->step(frames);
}

void GameTest::wait(double seconds) {
  // The small slack keeps rounding in the summed frame times from costing one more frame.
  for (const double end = Time::now() + seconds - 1e-5; Time::now() < end;) step();
}

void GameTest::stepUntil(const std::function<bool()>& condition, double seconds) {
  // The condition is asked before each step, so one that already holds costs no frame. The limit
  // is real time, however fast the game clock runs.
  for (const double end = Time::real() + seconds; !condition(); step())
    if (Time::real() > end) throw std::runtime_error("what the test waits for doesn't happen");
}

Object& GameTest::layout(const std::string& xml, Object* parent) {
  return Template::parse("test", xml)->copy(parent);
}

void GameTest::loadScene(const std::string& path) {
  auto operation = World::load(path);
  stepUntil([&] { return operation->done(); });
}

Object& GameTest::object(const std::string& path) {
  Object* found = findAnywhere(path);
  if (!found) throw std::runtime_error("there is no object " + path);
  return *found;
}

bool GameTest::exists(const std::string& path) {
  return findAnywhere(path) != nullptr;
}

Vec2 GameTest::placeOf(const Object& object) {
  // An object below a canvas is placed by that canvas, any other by the main camera.
  const Vec2 world = object.toWorld() * object.rect().center();
  if (const Canvas* canvas = object.above<Canvas>()) return canvas->worldToWindow(world);
  if (const Camera* camera = Camera::main()) return camera->worldToScreen(world);
  throw std::runtime_error("no camera shows " + object.name);
}

// Takes two frames, one with the finger down and one after it is lifted.
void GameTest::tap(Vec2 place) {
  touch(place);
  release();
}

void GameTest::touch(Vec2 place) {
  // Kept for release(), which lifts the finger where it was last.
  finger_ = place;
  InputFeed::touchDown(0, place);
  step();
}

void GameTest::move(Vec2 place) {
  finger_ = place;
  InputFeed::touchMove(0, place);
  step();
}

void GameTest::release() {
  InputFeed::touchUp(0, finger_);
  step();
}

void GameTest::drag(Vec2 from, Vec2 to, int frames) {
  touch(from);
  // With 10 frames from x = 0 to x = 100 the moves go to 10, 20 and so on up to exactly 100; with
  // touch and release that makes 12 frames.
  for (int i = 1; i <= frames; ++i)
    move(lerp(from, to, static_cast<float>(i) / static_cast<float>(frames)));
  release();
}

void GameTest::press(const std::string& key, int frames) {
  hold(key);
  step(frames);
  letGo(key);
  // One more frame, so that the game sees the key let go.
  step();
}

void GameTest::hold(const std::string& key) {
  InputFeed::key(key, true);
}

void GameTest::letGo(const std::string& key) {
  InputFeed::key(key, false);
}

void GameTest::pressButton(int joystickButton, int frames) {
  InputFeed::joystickButton(joystickButton, true);
  step(frames);
  InputFeed::joystickButton(joystickButton, false);
  step();
}

void GameTest::axis(std::string_view name, float value) {
  InputFeed::joystickAxis(name, value);
}

void GameTest::expectError(const std::string& part) {
  // Takes out every matching error, not just the first, so TearDown() no longer finds them. The
  // number removed becomes true when it isn't 0.
  const bool found = std::erase_if(log_.messages, [&](auto& message) {
    return message.first == Log::Level::Error && message.second.find(part) != std::string::npos;
  });
  EXPECT_TRUE(found) << "no error was logged about: " << part;
}

void GameTest::allowMissing(std::initializer_list<std::string> beginnings) {
  mayBeMissing_.insert(mayBeMissing_.end(), beginnings);
}

void GameTest::expectFit(const std::string& what) {
  ScreenFit::inEveryShape(
      [&] { step(); },
      [&](const std::string& shape) {
        const std::vector<std::string> misfits = ScreenFit::misfits();
        if (misfits.empty()) return;
        // The picture is taken inside the callback, while the window still has the shape that
        // failed.
        ADD_FAILURE() << fmt::format(
            "{} doesn't fit in {}:\n  {}\n{}", what.empty() ? "The screen" : what, shape,
            fmt::join(misfits, "\n  "), screenshot("misfit " + what + " " + shape).string());
      });
}

fs::path GameTest::screenshot(std::string name) {
  if (name.empty()) {
    auto* test = testing::UnitTest::GetInstance()->current_test_info();
    // For a test this gives its suite and name, such as "Worth.AFightAgainstSnailsBeginsSoon".
    name = std::string(test->test_suite_name()) + "." + test->name();
  }
  fs::path folder = contentFolder().parent_path() / "screenshots";
  fs::create_directories(folder);
  Screen::savePicture(folder / (name + ".png"));
  return folder / (name + ".png");
}
