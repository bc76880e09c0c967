/*
 * Downloads groups of asset files from a local folder that stands for the server and checks the
 * cache they land in. The fixture writes the files, publishes them under a bundle name and
 * restarts the engine with that folder as its content. The tests then change, damage or delete
 * files on either side and read the assets back.
 */
#include "engine/assets/delivery.h"

#include <unistd.h>

#include <fstream>

#include "support/game_test.h"

namespace fs = std::filesystem;

namespace {
struct DeliveryTest : GameTest {
  DeliveryTest() {
    groups = DataFolder::path() / "server/groups";
    write("Sounds/a.txt", "first");
    write("Sounds/deep/b.txt", "second");
    publish("Sounds", "sounds_assets_all_");
    start();
  }
  void start() {
    EngineOptions options = standardOptions();
    options.content = groups.parent_path();
    restart(options);
  }
  void write(const std::string& file, const std::string& text) {
    fs::create_directories((groups / file).parent_path());
    std::ofstream(groups / file) << text;
  }
  // Call it after writing the files: the name depends on their content, so a changed group gets a
  // new version.
  void publish(const std::string& label, const std::string& name) {
    write(label + ".bundle", Delivery::bundleName(groups / label, name));
  }
  static std::string bundle() {
    const std::string place = Delivery::bundles("Sounds").at(0);
    const size_t name = place.find("sounds_assets_all_");
    return place.substr(name, place.rfind(".bundle") - name);
  }
  static bool cached() { return !Delivery::cachedVersions(bundle()).empty(); }
  bool succeeds(const std::string& label) {
    std::optional<bool> told;
    // Declared ahead of the call because the callback refers to it. The callback has to come
    // before done() turns true, so whoever waits for done() has already been told.
    ContentDownload download;
    download = Delivery::download(label, [&](bool complete) {
      EXPECT_FALSE(download.done());
      told = complete;
    });
    EXPECT_FALSE(told);  // never inside the call
    stepUntil([&] { return download.done(); });
    EXPECT_EQ(told, !download.failed());
    return !download.failed();
  }
  std::string content(const std::string& key) {
    // Without this an asset still in memory could answer in place of the cache.
    Assets::unloadUnused();
    auto operation = Assets::request<BytesAsset>(key);
    stepUntil([&] { return operation.done(); });
    const Bytes& bytes = operation.result()->bytes;
    return {bytes.begin(), bytes.end()};
  }
  fs::path groups;
};

TEST_F(DeliveryTest, ADownloadedGroupStaysKnown) {
  EXPECT_TRUE(Delivery::ready());
  EXPECT_FALSE(cached());
  EXPECT_TRUE(succeeds("Sounds"));
  EXPECT_EQ(Delivery::cachedVersions(bundle()),
            std::vector<std::string>{bundle().substr(std::string("sounds_assets_all_").size())});
  // "first" and "second" have 5 and 6 bytes.
  EXPECT_EQ(Delivery::cachedBytes(), 11u);
  EXPECT_EQ(content("deep/b.txt"), "second");
  start();
  EXPECT_EQ(content("a.txt"), "first");

  write("Sounds/a.txt", "newer");
  publish("Sounds", "sounds_assets_all_");
  start();
  EXPECT_FALSE(cached()) << "only its older version is there";
  EXPECT_TRUE(succeeds("Sounds"));
  EXPECT_EQ(content("a.txt"), "newer");
  Delivery::clearCache();
  EXPECT_EQ(Delivery::cachedBytes(), 0u);
  // A failed load still gives a result, one without bytes, and logs the error expected below.
  EXPECT_EQ(content("a.txt"), "");
  expectError("can't load a.txt");
}

TEST_F(DeliveryTest, DamagedAndMissingGroupsFail) {
  EXPECT_TRUE(Delivery::bundles("Unknown").empty());
  EXPECT_FALSE(succeeds("Unknown"));
  publish("Empty", "empty_assets_all_");
  EXPECT_TRUE(succeeds("Empty"));
  // The damaged text is as long as the published one, so comparing sizes wouldn't notice it.
  write("Sounds/a.txt", "fjrst");
  EXPECT_FALSE(succeeds("Sounds"));
  EXPECT_FALSE(cached());
  EXPECT_EQ(Delivery::cachedBytes(), 0u);
  write("Sounds/a.txt", "first");
  EXPECT_TRUE(succeeds("Sounds"));
}

TEST_F(DeliveryTest, ACacheClearedMeanwhileEndsTheDownload) {
  for (const bool byAnotherGame : {false, true}) {
    auto download = Delivery::download("Sounds");
    step();
    // One of the group's two files has arrived after one step.
    EXPECT_EQ(download.progress(), 0.5f);
    if (byAnotherGame)
      fs::remove_all(Delivery::cacheFolder());
    else
      Delivery::clearCache();
    stepUntil([&] { return download.done(); });
    EXPECT_TRUE(download.failed());
    EXPECT_FALSE(cached());
  }
}

TEST_F(DeliveryTest, AnotherGameMayBeQuicker) {
  // The version is what follows the 18 characters of "sounds_assets_all_", and it names a folder
  // inside the bundle's own.
  const fs::path present = Delivery::cacheFolder() / bundle() / bundle().substr(18);
  auto download = Delivery::download("Sounds");
  step();
  fs::create_directories(present.parent_path());
  fs::copy(groups / "Sounds", present, fs::copy_options::recursive);
  // The finished copy turns up while the download is under way. The download accepts it and
  // removes its own, so 11 bytes are counted and not 22.
  stepUntil([&] { return download.done(); });
  EXPECT_FALSE(download.failed());
  EXPECT_EQ(content("deep/b.txt"), "second");
  EXPECT_EQ(Delivery::cachedBytes(), 11u) << "its own copy is gone";

  fs::remove(present / "deep/b.txt");
  start();
  EXPECT_FALSE(cached()) << "it lacks a file";
  EXPECT_TRUE(succeeds("Sounds"));
}

TEST_F(DeliveryTest, OnlyGamesThatEndedLoseTheirHalfDownload) {
  // Part folders begin with the process id of the game that fills them. The parent process is
  // still running, while the other number is higher than the ids that Linux gives out.
  const fs::path running = Delivery::cacheFolder() / fmt::format("{}.sounds.part", getppid());
  const fs::path ended = Delivery::cacheFolder() / "99999999.sounds.part";
  for (const fs::path& part : {running, ended}) fs::create_directories(part / "deep");
  start();
  EXPECT_FALSE(fs::exists(ended));
  EXPECT_TRUE(succeeds("Sounds"));
  EXPECT_TRUE(fs::exists(running));
}
}  // namespace
