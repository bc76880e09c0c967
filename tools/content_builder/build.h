#pragma once
#include <filesystem>
#include <functional>
#include <map>
#include <span>
#include <string>
#include <vector>

#include "content_builder/script_writer.h"

// One run of the content builder. A step names what it makes and from what; a product is made again
// only when one of its sources changed. Products that no step names any more are removed.
class Build {
 public:
  using Path = std::filesystem::path;

  Build(Path source, Path output);

  const Path& source() const { return source_; }
  const Path& output() const { return output_; }
  // Files below a folder of the sources in alphabetical order, with that extension (".tsv") or all.
  std::vector<Path> files(const Path& folder, const std::string& extension = "") const;

  // Products are named relative to the output: "resources/Bin/ev_data". `make` writes every one of
  // them with write().
  void product(const std::vector<std::string>& products, const std::vector<Path>& sources,
               const std::function<void()>& make);
  void write(const std::string& product, std::span<const uint8_t> content);
  void copy(const Path& from, const std::string& product);
  void copyFolder(const Path& folder);  // to the same place in the output

  // Refuses a source. The run goes on to find further faults and then fails.
  void fault(const Path& file, int line, const std::string& reason);
  int faults() const { return faults_; }

  void clean(const std::string& folder);  // of what no step has named so far
  void finish();                          // removes what is left over and remembers this run

 private:
  std::string stateOf(const std::vector<Path>& sources) const;

  Path source_, output_;
  std::map<std::string, std::string> known_;  // product to the state of its sources
  std::map<std::string, std::string> now_;
  int faults_ = 0;
};

// A source as it was written, without the byte-order mark that some editors put first.
std::string readText(const Build::Path& file);

// --- the steps
void buildGroups(Build& build);   // groups/*
void buildScripts(Build& build);  // scripts/*.txt
void buildTables(Build& build);   // tables/*.tsv
void checkContent(Build& build);  // what the sources say of each other; after all other steps
void buildAll(Build& build);
