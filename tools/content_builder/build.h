#pragma once
#include <filesystem>
#include <functional>
#include <map>
#include <set>
#include <span>
#include <string>
#include <vector>

#include "content_builder/notes.h"
#include "content_builder/script_writer.h"

// One run of the content builder. A step names what it makes and from what; a product is made again
// only when one of its sources changed. Products that no step names any more are removed.
// What a file notes for others while it is read is remembered with them.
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
  // The same for what is only read, to see whether it is right. What every builder finds right,
  // pictures and sounds, needn't be read again after each change of the code.
  void reading(const Path& file, bool sameForAll, const std::function<void()>& read);
  // What the file that is being read tells others.
  Notes& notes() { return notes_; }
  void offer(Notes::Offer offer) { notes_.offers.push_back(std::move(offer)); }
  void use(Notes::Use use) { notes_.uses.push_back(std::move(use)); }

  void write(const std::string& product, std::span<const uint8_t> content);
  void copy(const Path& from, const std::string& product);
  void copyFolder(const Path& folder);  // to the same place in the output

  bool has(const std::string& product) const { return now_.contains(product); }
  // All that was made or read, and whether it was right.
  void forProducts(const std::function<void(const std::string& product)>& visit) const;
  template <class Note, class Visit>
  void forNotes(std::vector<Note> Notes::*kind, const Visit& visit) const {
    for (auto& [product, made] : now_)
      for (const Note& note : made.notes.*kind) visit(note);
  }

  // Refuses a source. The run goes on to find further faults and then fails.
  void fault(const Path& file, int line, const std::string& reason);
  int faults() const { return faults_; }

  void clean(const std::string& folder);  // of what no step has named so far
  void finish();                          // removes what is left over and remembers this run

 private:
  struct Made {
    std::string state;  // of its sources; none when they were refused
    Notes notes;        // only those of a step's first product
  };
  void remember();
  void forget();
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
// The first line of a text in another encoding; 0 for none.
int lineNotUtf8(const std::string& text);
inline constexpr const char* kNotUtf8 = "the file isn't in UTF-8; save it in that encoding";

// --- the steps
void buildGroups(Build& build);   // groups/*
void buildScripts(Build& build);  // scripts/*.txt
void buildTables(Build& build);   // tables/*.tsv
void readContent(Build& build);   // resources and groups, as the game reads them
void checkLinks(Build& build);    // what all files use of each other; after the other steps
void buildAll(Build& build);
