/*
 * Reads the command line, checks that the first scene exists, registers the game and runs the
 * engine until it ends. The exit code is 2 for wrong arguments, 1 for missing content or an
 * exception, and 0 otherwise.
 */
#include <fmt/format.h>

#include <charconv>
#include <filesystem>
#include <string_view>

#include "engine/base/data_folder.h"
#include "engine/engine.h"
#include "engine/scene/world.h"
#include "game.h"

namespace {
constexpr const char* kUsage =
    "play [--content FOLDER] [--window WIDTHxHEIGHT] [--fullscreen] [--debug]\n";

// Takes "1280x720" but not "1280x720p", since the second number has to reach the end. The options
// may be half changed on failure, so the caller must not go on with them.
bool readSize(std::string_view text, EngineOptions& options) {
  const char* end = text.data() + text.size();
  auto width = std::from_chars(text.data(), end, options.width);
  if (width.ec != std::errc() || width.ptr == end || *width.ptr != 'x') return false;
  auto height = std::from_chars(width.ptr + 1, end, options.height);
  return height.ec == std::errc() && height.ptr == end && options.width > 0 && options.height > 0;
}
}  // namespace

int main(int argc, char** argv) {
  EngineOptions options;
  options.title = "Ebb & Ember";
  // Beside the executable, whatever the working directory is.
  options.content = std::filesystem::canonical("/proc/self/exe").parent_path() / "content";
  const char* scene = kFirstScene;
  for (int i = 1; i < argc; ++i) {
    const std::string_view option = argv[i];
    // Null after the last argument, so an option that lacks its value ends in the usage text.
    const char* value = i + 1 < argc ? argv[i + 1] : nullptr;
    if (option == "--fullscreen") {
      options.fullscreen = true;
    } else if (option == "--debug") {
      scene = kDebugScene;
    } else if (option == "--content" && value) {
      options.content = argv[++i];
    } else if (option == "--window" && value && readSize(value, options)) {
      ++i;
    } else {
      fmt::print(stderr, "{}", kUsage);
      return 2;
    }
  }
  const auto first = options.content / "resources" / (std::string(scene) + ".xml");
  if (!std::filesystem::exists(first)) {
    fmt::print(stderr, "The game's content is missing: {}\n", first.string());
    return 1;
  }
  DataFolder::setPath(DataFolder::ofUser("ebb-and-ember"));
  try {
    registerGame();
    Engine engine(options);
    World::load(scene);
    engine.run();
    return 0;
  } catch (const std::exception& error) {
    fmt::print(stderr, "{}\n", error.what());
    return 1;
  }
}
