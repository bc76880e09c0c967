/*
 * Runs the content builder on a folder made for each test and checks what it makes, redoes,
 * deletes and refuses. A test writes sources, calls run and compares the number of products and
 * the success it returns. The output folder stays between the runs of a test, so each number
 * depends on the runs before it.
 */
#include "content_builder/build.h"

#include <gtest/gtest.h>

#include <fstream>

namespace fs = std::filesystem;

namespace {

class BuildTest : public testing::Test {
 protected:
  BuildTest() {
    std::string pattern = (fs::temp_directory_path() / "build_test_XXXXXX").string();
    // mkdtemp writes the name it finds over the X's in place, so the pattern has to be a string
    // that can be changed.
    folder = mkdtemp(pattern.data());
    fs::create_directories(folder / "content");
  }
  ~BuildTest() override { fs::remove_all(folder); }

  void source(const std::string& name, const std::string& text) {
    fs::path file = folder / "content" / name;
    fs::create_directories(file.parent_path());
    std::ofstream(file) << text;
  }
  // Runs the builder: how many products it made and whether all sources were right.
  std::pair<int, bool> run() {
    std::map<fs::path, fs::file_time_type> before = products();
    Build build(folder / "content", folder / "out");
    build.copyFolder("resources");
    buildScripts(build);
    build.finish();
    int made = 0;
    // A product counts when it is new or has another time than before; one that was deleted
    // doesn't.
    for (auto& [file, time] : products()) made += !before.contains(file) || before[file] != time;
    return {made, build.faults() == 0};
  }
  std::map<fs::path, fs::file_time_type> products() {
    std::map<fs::path, fs::file_time_type> found;
    if (fs::exists(folder / "out"))
      for (auto& entry : fs::recursive_directory_iterator(folder / "out"))
        if (entry.is_regular_file() && entry.path().filename() != ".built")
          found[entry.path()] = entry.last_write_time();
    return found;
  }
  bool made(const std::string& name) { return fs::exists(folder / "out/resources" / name); }

  fs::path folder;
};

using Made = std::pair<int, bool>;

TEST_F(BuildTest, RedoesOnlyWhatChanged) {
  source("resources/ui/panel.png", "picture");
  source("scripts/town.txt", "event a\n");
  source("scripts/cave.txt", "event a\n flag_on door\n");
  source("scripts/all.names", "name door = 5\n");
  // One picture, and three products for each of the two scripts: 1 + 2 * 3 = 7. So a change to
  // town alone makes 3, and a change to the names, which both scripts share, makes 6.
  EXPECT_EQ(run(), Made(7, true));
  EXPECT_TRUE(made("ui/panel.png") && made("Bin/town") && made("Bin/ev_str_cave_en"));
  EXPECT_EQ(run(), Made(0, true));

  source("scripts/town.txt", "event a\n event_b\n");
  testing::internal::CaptureStderr();
  EXPECT_EQ(run(), Made(0, false));
  EXPECT_EQ(run(), Made(0, false));  // it stays refused
  std::string said = testing::internal::GetCapturedStderr();
  EXPECT_NE(said.find("town.txt:2: there is no command event_b"), said.npos) << said;

  source("scripts/town.txt", "event a\nevent b\n");
  EXPECT_EQ(run(), Made(3, true));
  source("scripts/all.names", "name door = 1234\n");
  EXPECT_EQ(run(), Made(6, true));
  fs::remove(folder / "content/scripts/cave.txt");
  fs::remove(folder / "content/resources/ui/panel.png");
  fs::remove(folder / "out/resources/Bin/town");
  // With one of town's three products lost, all three are made again. What vanished with cave and
  // the picture isn't counted.
  EXPECT_EQ(run(), Made(3, true));
  EXPECT_TRUE(made("Bin/town"));
  EXPECT_FALSE(made("Bin/cave") || made("ui/panel.png"));
}

// Without its memory the builder can't tell what it made of sources that are gone.
TEST_F(BuildTest, MakesAllAnewWhenItsMemoryIsDamaged) {
  source("resources/ui/panel.png", "picture");
  source("resources/ui/frame.png", "picture");
  EXPECT_EQ(run(), Made(2, true));
  const std::string memory = readText(folder / "out/.built");
  for (const std::string& damaged :
       {std::string(), memory.substr(0, memory.size() / 2), "made\tstate\n" + memory}) {
    std::ofstream(folder / "out/.built") << damaged;
    // No source makes this picture, so it stands for a product whose source is gone. It must be
    // cleared away while panel.png is still made.
    std::ofstream(folder / "out/resources/ui/gone.png") << "picture";
    run();
    EXPECT_TRUE(made("ui/panel.png"));
    EXPECT_FALSE(made("ui/gone.png")) << damaged;
  }
}

TEST_F(BuildTest, TwoSourcesCantMakeTheSameProduct) {
  // The copied file and the compiled script would both become Bin/town.
  source("resources/Bin/town", "bytes");
  source("scripts/town.txt", "event a\n");
  testing::internal::CaptureStderr();
  EXPECT_FALSE(run().second);
  testing::internal::GetCapturedStderr();
}

}  // namespace
