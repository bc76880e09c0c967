// Plays the game without a display and with a player's means only: along a route, or at random.
#include <fmt/format.h>

#include <unistd.h>

#include <fstream>
#include <map>

#include "engine/base/random.h"
#include "play_through/device.h"
#include "play_through/random_player.h"
#include "play_through/route_player.h"
#include "play_through/sight.h"

namespace fs = std::filesystem;

namespace {
constexpr const char* kUsage =
    R"(play_through ROUTE [--keys] [--window WxH] [--seed N] [--pictures FOLDER]
             [--saves FOLDER [--from STATION]]
play_through --random MINUTES [--seed N] [--saves FOLDER --from STATION]

  --keys      plays in Japanese by keys; otherwise in English by touch
  --window    its size, 1280x720 otherwise
  --pictures  keeps a picture of every station there; that of a failure is always kept
  --saves     a route leaves the saves of each station there, and --from takes them up
  --random    that many minutes of game time
)";

using Arguments = std::map<std::string, std::string>;

std::optional<Arguments> readArguments(int argc, char** argv) {
  Arguments given;
  for (int i = 1; i < argc; ++i) {
    const std::string word = argv[i];
    const bool takesValue = word == "--seed" || word == "--pictures" || word == "--saves" ||
                            word == "--from" || word == "--random" || word == "--window";
    if (takesValue && i + 1 < argc)
      given[word] = argv[++i];
    else if (word == "--keys" || !word.starts_with("--"))
      given[word == "--keys" ? word : "route"] = word;
    else
      return std::nullopt;
  }
  // Works as an exclusive or: a route and --random together are refused, and so is neither of
  // them.
  return given.contains("route") != given.contains("--random") ? std::optional(given)
                                                               : std::nullopt;
}

// The first two numbers of statm count pages: the total size, then what is resident. The product
// is taken before the shift by 20, so 51200 pages of 4096 bytes make 200 MB.
long megabytesInUse() {
  long size = 0, resident = 0;
  std::ifstream("/proc/self/statm") >> size >> resident;
  return resident * sysconf(_SC_PAGESIZE) >> 20;
}

void play(Device& device, Arguments& given) {
  // try_emplace adds the "1" only when no seed was given, and returns the entry either way.
  const auto seed =
      static_cast<uint32_t>(std::stoul(given.try_emplace("--seed", "1").first->second));
  Random::shared() = Random(seed);
  const bool atRandom = given.contains("--random");
  // Reading --saves and --from with [] leaves an empty entry when they are missing; an empty
  // station means a start without a save.
  RoutePlayer player(device, {.keyboard = given.contains("--keys"),
                              .pictures = given.contains("--pictures"),
                              .saves = given["--saves"],
                              .from = given["--from"]});
  if (!atRandom) {
    player.play(RouteReader().read(given["route"]));
    const auto [won, fled, lost] = player.tally();
    return fmt::print("Played to the end: {} battles won, {} fled, {} lost.\n", won, fled, lost);
  }
  player.resume();
  RandomPlayer random(device, seed);
  // Minutes times 60, halved: --random 10 plays 300 seconds twice.
  const double half = std::stod(given["--random"]) * 30;
  random.play(half);
  // Measured between two equally long halves, so that memory which keeps growing shows in the last
  // line.
  const long halfway = megabytesInUse();
  random.play(half);
  fmt::print("Seed {} from {}, minutes: {}. Memory: {} MB half way, {} MB at the end.\n", seed,
             given["--from"], random.whereabouts(), halfway, megabytesInUse());
}
}  // namespace

// Exits with 0 when the play ended and every screen fitted, 1 after a failure or a misfit, and 2
// for a wrong command line.
int main(int argc, char** argv) {
  std::optional<Arguments> given = readArguments(argc, argv);
  if (!given) return fmt::print(stderr, "{}", kUsage), 2;
  // canonical resolves the link to the program itself, so the content is found beside it whatever
  // the working directory is.
  const fs::path home = fs::canonical("/proc/self/exe").parent_path();
  const bool keys = given->contains("--keys");
  int width = 1280, height = 720;
  // Both numbers must be read: "800" alone fills only the width, and ends in the usage text.
  if (given->contains("--window") &&
      std::sscanf((*given)["--window"].c_str(), "%dx%d", &width, &height) != 2)
    return fmt::print(stderr, "{}", kUsage), 2;
  // Random play turns the keyboard on too, but Japanese comes with --keys alone.
  Device device({.content = home / "content",
                 .pictures = given->contains("--pictures") ? fs::path((*given)["--pictures"])
                                                           : home / "screenshots",
                 .keyboard = keys || given->contains("--random"),
                 .japanese = keys,
                 .width = width,
                 .height = height});
  try {
    play(device, *given);
    // A screen that doesn't fit stops nothing on the way; it is told once the play is over.
    if (!device.allFitted()) fmt::print(stderr, "Not every screen fitted.\n");
    return device.allFitted() ? 0 : 1;
  } catch (const std::exception& failure) {
    fmt::print(stderr, "After {:.1f} minutes: {}\n", device.played() / 60, failure.what());
    // Buttons and picture need a running game. The process number in the name keeps runs side by
    // side from overwriting each other's picture.
    if (device.isOn())
      fmt::print(stderr, "The buttons then:\n{}The screen: {}\n", Sight::describeButtons(),
                 device.picture(fmt::format("failure_{}", getpid())).string());
    return 1;
  }
}
