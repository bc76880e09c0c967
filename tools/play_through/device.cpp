/*
 * Runs the game without a window and counts its time in frames, sixty to a second. Each start
 * builds a new engine over the same temporary data folder, so saves outlast the engine until the
 * destructor removes both. Waiting goes through frames(), where the watchers look after each step
 * and a newly logged error ends the run as a Failure. Misfits and the watchers' complaints are
 * only gathered and printed.
 */
#include "play_through/device.h"

#include <fmt/format.h>

#include <cstdlib>

#include "engine/base/data_folder.h"
#include "engine/base/log.h"
#include "engine/device/input_feed.h"
#include "engine/scene/world.h"
#include "frame/input/game_pad_manager.h"
#include "game.h"
#include "screen_fit/screen_fit.h"

namespace fs = std::filesystem;

namespace {
void copySaves(const fs::path& from, const fs::path& to) {
  fs::create_directories(to);
  for (const fs::directory_entry& file : fs::directory_iterator(from))
    if (file.path().extension() == ".sav") fs::copy(file, to, fs::copy_options::overwrite_existing);
}
}  // namespace

Device::Device(Options options)
    : options_(std::move(options)), errors_(Log::count(Log::Level::Error)) {
  std::string pattern = (fs::temp_directory_path() / "play_through_XXXXXX").string();
  if (!mkdtemp(pattern.data())) throw Failure("there is no place for temporary data");
  DataFolder::setPath(data_ = pattern);
  // By gettext's convention LANGUAGE outranks LANG, so a value from the caller's shell must not
  // stay.
  unsetenv("LANGUAGE");
  setenv("LANG", options_.japanese ? "ja_JP.UTF-8" : "en_GB.UTF-8", 1);
  registerGame();
}

Device::~Device() {
  // The engine goes before the folder it uses. The error code keeps remove_all from throwing out
  // of a destructor.
  engine_.reset();
  std::error_code ignored;
  fs::remove_all(data_, ignored);
}

void Device::start() {
  // Without this the new engine would be built while the old one still lives, since assignment
  // destroys the old one last.
  engine_.reset();
  engine_ = std::make_unique<Engine>(EngineOptions{.width = options_.width,
                                                   .height = options_.height,
                                                   .headless = true,
                                                   .content = options_.content});
  GamePadManager::m_hardkey_enable = false;  // as in a new process
  if (!options_.keyboard) InputFeed::disconnectJoystick(std::string(Input::kKeyboard));
  World::load(kFirstScene);
  watchers_ = watchers();
}

void Device::frames(int count) {
  for (; count > 0; --count, ++frames_) {
    engine_->step();
    for (const auto& watcher : watchers_)
      for (const std::string& complaint : watcher->look()) complain("wrong", complaint);
  }
  if (Log::count(Log::Level::Error) > errors_) throw Failure("an error was logged");
}

void Device::waitFor(const std::string& what, const std::function<bool()>& condition,
                     double seconds, const std::function<void()>& meanwhile) {
  // A condition that already holds costs no frame. Whatever `meanwhile` does must let frames pass,
  // or played() stands still and the time limit never comes.
  for (const double end = played() + seconds; !condition(); meanwhile ? meanwhile() : frames())
    if (played() > end) throw Failure("waited in vain for " + what);
}

void Device::checkFit(const std::string& shape) {
  for (const std::string& misfit : ScreenFit::misfits()) complain("misfit " + shape, misfit);
}

void Device::complain(const std::string& kind, const std::string& of) {
  // Only the text counts as the key, so the same misfit in a second shape isn't told again. The
  // insertion comes first, so pictures are numbered from 1.
  if (complaints_.insert(of).second)
    fmt::print("{}: {}\n  {}\n", kind, of,
               picture(fmt::format("complaint_{}", complaints_.size())).string());
}

void Device::checkFitEveryShape() {
  ScreenFit::inEveryShape([this] { frames(); },
                          [this](const std::string& shape) { checkFit(shape); });
}

fs::path Device::picture(const std::string& name) const {
  fs::create_directories(options_.pictures);
  const fs::path file = options_.pictures / (name + ".png");
  Screen::savePicture(file);
  return file;
}

void Device::copySavesTo(const fs::path& folder) const {
  copySaves(data_, folder);
}

void Device::copySavesFrom(const fs::path& folder) const {
  copySaves(folder, data_);
}
