#pragma once
#include <filesystem>
#include <functional>
#include <map>
#include <set>
#include <span>
#include <string>
#include <vector>

#include "content_builder/script_writer.h"

// One run of the content builder. A step names what it makes and from what; a product is made again
// only when one of its sources changed. Products that no step names any more are removed.
//
// While a file is read, the step notes what it offers to others (a map its locations) and what it
// uses of them. Notes are remembered like products. In the end all uses are compared with all
// offers, so that a changed file costs its own reading and every wrong name is found; see
// links.cpp.
class Build {
 public:
  using Path = std::filesystem::path;

  // One value of a list: the location 3 of the map Town. Some lists belong to nobody.
  struct Offer {
    std::string set, owner, value;
    std::string name = {};  // by which the owner of a list may be called in place of its number
  };
  struct Use {
    Path file;
    int line;
    std::string set, owner, value;
  };

  Build(Path source, Path output);

  const Path& source() const { return source_; }
  const Path& output() const { return output_; }
  // Files below a folder of the sources in alphabetical order, with that extension (".tsv") or all.
  std::vector<Path> files(const Path& folder, const std::string& extension = "") const;

  // Products are named relative to the output: "resources/Bin/ev_data". `make` writes every one of
  // them with write().
  void product(const std::vector<std::string>& products, const std::vector<Path>& sources,
               const std::function<void()>& make);
  // The same for what is only read, to see whether it is right. What every builder finds right,
  // pictures and sounds, needn't be read again after each change of the code.
  void reading(const Path& file, bool sameForAll, const std::function<void()>& read);
  // For the product that is being made or the file that is being read.
  void offer(Offer offer) { notes_.offers.push_back(std::move(offer)); }
  void use(Use use) { notes_.uses.push_back(std::move(use)); }
  void alsoRead(const Path& file) { notes_.read.push_back(file); }  // another source that was found

  void write(const std::string& product, std::span<const uint8_t> content);
  void copy(const Path& from, const std::string& product);
  void copyFolder(const Path& folder);  // to the same place in the output

  bool has(const std::string& product) const { return now_.contains(product); }
  // All that was made or read, and whether it was right.
  void forProducts(const std::function<void(const std::string& product)>& visit) const;
  void forOffers(const std::function<void(const Offer&)>& visit) const;
  void forUses(const std::function<void(const Use&)>& visit) const;

  // Refuses a source. The run goes on to find further faults and then fails.
  void fault(const Path& file, int line, const std::string& reason);
  int faults() const { return faults_; }

  void clean(const std::string& folder);  // of what no step has named so far
  void finish();                          // removes what is left over and remembers this run

 private:
  struct Notes {
    std::vector<Path> read;
    std::vector<Offer> offers;
    std::vector<Use> uses;
  };
  struct Made {
    std::string state;  // of its sources; none when they were refused
    Notes notes;        // only those of a step's first product
  };
  void remember();
  std::string stateOf(const std::vector<Path>& sources, const std::vector<Path>& alsoRead);
  const std::string& describe(const Path& file);

  Path source_, output_;
  std::map<std::string, Made> known_, now_;  // by product
  std::map<Path, std::string> described_;
  Notes notes_;
  std::set<std::string> said_;
  bool sameForAll_ = false;  // every builder makes the present product like this
  int faults_ = 0;
};

// A source as it was written, without the byte-order mark that some editors put first.
std::string readText(const Build::Path& file);

// --- the steps
void buildGroups(Build& build);   // groups/*
void buildScripts(Build& build);  // scripts/*.txt
void buildTables(Build& build);   // tables/*.tsv
void readContent(Build& build);   // resources and groups, as the game reads them
void checkLinks(Build& build);    // what all files use of each other; after the other steps
void buildAll(Build& build);
