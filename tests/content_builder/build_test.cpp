#include "content_builder/build.h"

#include <gtest/gtest.h>

#include <fstream>

#include "support/game_test.h"

namespace fs = std::filesystem;

namespace {

class BuildTest : public testing::Test {
 protected:
  BuildTest() {
    std::string pattern = (fs::temp_directory_path() / "build_test_XXXXXX").string();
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
  EXPECT_EQ(run(), Made(3, true));
  EXPECT_TRUE(made("Bin/town"));
  EXPECT_FALSE(made("Bin/cave") || made("ui/panel.png"));
}

// A small whole game, and one thing wrong with it at a time.
TEST_F(BuildTest, RefusesWhatLeadsNowhere) {
  auto map = [](const std::string& more) {
    return "<MapDataObject tile_map='maps/town'>\n<location id='0'/>\n" + more + "</MapDataObject>";
  };
  auto tiles = [](const std::string& cells) {
    return "<map width='2' height='1'><tileset source='../tiles/town.tsx'/>\n"
           "<layer name='ground'><data encoding='csv'>" +
           cells + "</data></layer></map>";
  };
  auto tileSet = [](const std::string& picture) {
    return "<tileset tilewidth='1' columns='1' tilecount='1'>\n<image source='" + picture +
           "'/></tileset>";
  };
  const std::string kMap = "resources/MapData/Town.xml", kTiles = "resources/maps/town.tmx",
                    kSet = "resources/tiles/town.tsx", kScript = "scripts/town.txt";
  const std::map<std::string, std::string> whole = {
      {kMap, map("<start res='town' file='arrive'/><warp to='Town' location='0'/>")},
      {kTiles, tiles("1,1")},
      {kSet, tileSet("town.png")},
      {"resources/tiles/town.png", readText(contentFolder() / "resources/Effects/dot.png")},
      {"scripts/cave.txt", "event echo"},
      {kScript,
       "\xEF\xBB\xBF"
       "event arrive\nstart \"cave\" \"echo\"\ngo_to_map \"Town\""}};
  const struct {
    std::string file, text, said;
  } cases[] = {
      {kMap, whole.at(kMap), ""},
      {kMap, "<MapDataObject>\n<location", "Town.xml:2"},
      {kMap, map("<start res='town' file=\"leave\"/>"),
       "Town.xml:3: the script town has no event leave"},
      {kMap, map("<warp to=\"Town\" location='4'/>"), "Town.xml:3: the map Town has no location 4"},
      {kMap, map("<npc><anim res=\"XmlAnim_4_who\"/></npc>"),
       "Town.xml:3: there is no figure XmlAnim_4_who"},
      {kTiles, tiles("1"), "maps/town:2: ground: it has 1 tiles in place of 2"},
      {kSet, tileSet("lost.png"), "tiles/town:2: image: the picture lost.png is missing"},
      {kScript, "event arrive\nflag_on 2000", "town.txt:2: there is no flag 2000"},
      {kScript, "event arrive\nstart \"cave\" \"nothing\"",
       "town.txt:2: the script cave has no event nothing"},
      {kScript, "event arrive\ngo_to_map \"Nowhere\"", "town.txt:2: there is no map Nowhere"},
      {"groups/XmlAnim_4/XmlAnim_4_who.xml", "<sheet/>", "XmlAnim_4_who.png is missing"},
      {"tables/tips.tsv", "text_jp\ttext_en", "exp.tsv: the sheet is missing"}};
  for (const auto& [file, text, said] : cases) {
    fs::remove_all(folder);
    for (const auto& [name, content] : whole) source(name, content);
    source(file, text);
    testing::internal::CaptureStderr();
    Build build(folder / "content", folder / "out");
    buildAll(build);
    const std::string told = testing::internal::GetCapturedStderr();
    EXPECT_EQ(build.faults() == 0, said.empty()) << text << "\n" << told;
    EXPECT_NE(told.find(said), told.npos) << told;
  }
}

TEST_F(BuildTest, TwoSourcesCantMakeTheSameProduct) {
  source("resources/Bin/town", "bytes");
  source("scripts/town.txt", "event a\n");
  testing::internal::CaptureStderr();
  EXPECT_FALSE(run().second);
  testing::internal::GetCapturedStderr();
}

}  // namespace
