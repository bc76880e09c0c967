/*
 * Times the loading of the game's tables. Made-up sheets are written to a temporary folder and
 * built by buildTables(), and a headless engine whose content is the built folder then loads them
 * through LoadDataManager. Only the loading is within the timed loop.
 */
#include <benchmark/benchmark.h>

#include <filesystem>
#include <fstream>

#include "content_builder/build.h"
#include "data/load_data_manager.h"
#include "engine/engine.h"
#include "script/event_manager.h"

namespace fs = std::filesystem;

namespace {
// Sheets of the size that the finished game has, with texts of usual lengths.
void writeSheets(const fs::path& folder) {
  struct Size {
    const char* sheet;
    int first, rows;
  };
  // From weapon to material each sheet has a hundred ids of its own: armor has 100 to 199, ring
  // 200 to 299.
  constexpr Size kSizes[] = {
      {"enemy", 0, 300},   {"skill", 0, 450},  {"passive", 0, 590},         {"weapon", 0, 100},
      {"armor", 100, 100}, {"ring", 200, 100}, {"varnek_weapon", 300, 100}, {"core", 400, 100},
      {"cpu", 500, 100},   {"idea", 600, 100}, {"material", 700, 100}};
  fs::create_directories(folder);
  std::ofstream(folder / "grow_enemy.tsv") << "hp\n1\n";
  for (const Size& size : kSizes) {
    // True for all but the enemy sheet, the only one of 300 rows; another sheet of that length
    // would lose its texts, too.
    bool described = size.rows != 300;
    std::ofstream out(folder / (std::string(size.sheet) + ".tsv"));
    out << "id\tname_jp\tname_en" << (described ? "\ttext_jp\ttext_en\n" : "\n");
    for (int id = size.first; id < size.first + size.rows; ++id) {
      out << id << '\t' << size.sheet << "の名前" << id << "\tThe " << size.sheet << ' ' << id;
      if (described)
        out << "\t四十年前の海から帰ってきた品" << id << "。いまも少しだけ潮の匂いがする。\tNumber "
            << id << " came back from the sea of forty years ago and still smells of it.";
      out << '\n';
    }
  }
}

// All tables, one after the other as at the start of the game: under 50 ms in all.
void loadTables(benchmark::State& state) {
  fs::path folder = fs::temp_directory_path() / "tables_bench";
  writeSheets(folder / "content/tables");
  Build build(folder / "content", folder / "out");
  buildTables(build);
  if (build.faults()) return state.SkipWithError("the sheets are wrong");

  EngineOptions options;
  options.headless = true;
  options.content = folder / "out";
  Engine engine(options);
  Object& managers = Object::create("managers");
  managers.add<EventManager>();
  auto& data = managers.add<LoadDataManager>();
  for (auto _ : state) {
    Routine loading = data.AllLoading();
    // Each round starts a new routine and runs it to its end without frames in between.
    while (loading.step()) {
    }
  }
  // The number of rows of the passive sheet in kSizes; both have to change together.
  if (data.m_psv.len() != 590) state.SkipWithError("the tables didn't load");
  fs::remove_all(folder);
}
BENCHMARK(loadTables)->Unit(benchmark::kMillisecond);
}  // namespace
