/*
 * Makes products from sources and skips those whose sources look the same as in the last run. The
 * constructor reads the memory of that run into known_, product() compares each state with it and
 * enters the product in now_, and finish() removes what is only in known_ and writes now_ as the
 * next memory. A product that met a fault is stored with an empty state, which no digest equals,
 * so the next run makes it again.
 */
#include "content_builder/build.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdio>
#include <fstream>
#include <sstream>

#include "engine/base/text_codec.h"

namespace fs = std::filesystem;

namespace {
constexpr const char* kMemory = ".built";
constexpr const char* kEnd = "end";  // the last line of a memory that was written completely

constexpr const char* kReading = "read:";  // in front of what has no product

std::string digest(const std::string& text) {  // FNV-1a
  uint64_t hash = 0xcbf29ce484222325;
  // As unsigned char, a byte above 0x7f changes only the low bits; a negative char would flip all
  // the upper ones.
  for (unsigned char c : text) hash = (hash ^ c) * 0x100000001b3;
  return fmt::format("{:016x}", hash);
}
}  // namespace

std::string readText(const fs::path& file) {
  std::ostringstream stream;
  stream << std::ifstream(file, std::ios::binary).rdbuf();
  std::string text = std::move(stream).str();
  if (text.starts_with("\xEF\xBB\xBF")) text.erase(0, 3);
  return text;
}

int lineNotUtf8(const std::string& text) {
  const std::string sound =
      TextCodec::fromUtf8({reinterpret_cast<const uint8_t*>(text.data()), text.size()});
  if (sound == text) return 0;
  const auto wrong = std::ranges::mismatch(text, sound).in1;
  return 1 + static_cast<int>(std::count(text.begin(), wrong, '\n'));
}

Build::Build(Path source, Path output) : source_(std::move(source)), output_(std::move(output)) {
  if (!fs::is_directory(source_))
    throw ContentError(fmt::format("{} is not a folder", source_.string()));
  // equivalent() fails on a path that doesn't exist, so the output must be there first.
  fs::create_directories(output_);
  if (fs::equivalent(source_, output_))
    throw ContentError(fmt::format("{} can't be made from itself", source_.string()));
  // Whoever swaps the folders would lose what he has written.
  for (const char* written : {"tables", "scripts"})
    if (fs::exists(output_ / written))
      throw ContentError(
          fmt::format("{} holds sources; name another folder for what is made", output_.string()));
  // Comes after the checks because it may delete folders of the output.
  remember();
}

// One line for each product, with tabs between the cells, and its notes below it.
void Build::remember() {
  std::ifstream memory(output_ / kMemory);
  // Points into known_, whose entries stay in place as the map grows. Lines that don't begin a
  // product belong to the one above them.
  Notes* notes = nullptr;
  std::vector<std::string> cells;
  for (std::string line; std::getline(memory, line);) {
    cells.assign(1, "");
    for (char c : line) c == '\t' ? void(cells.emplace_back()) : cells.back().push_back(c);
    if (cells[0] == "made" && cells.size() == 3) {
      Made& made = known_[cells[2]];
      made.state = cells[1];
      notes = &made.notes;
    } else if (!notes || !notes->take(cells)) {
      break;
    }
  }
  // `cells` still holds the line at which the loop stopped. It is empty without a memory and
  // something else than the end mark when writing was cut short; in both cases everything is made
  // anew.
  if (cells != std::vector<std::string>{kEnd}) forget();
}

// Nobody knows any more which of the products are still wanted.
void Build::forget() {
  known_.clear();
  for (const char* folder : {"resources", "groups"}) fs::remove_all(output_ / folder);
}

// A missing folder gives an empty list. An absolute folder replaces source_ in the join, which is
// how the finished groups in the output are listed.
std::vector<fs::path> Build::files(const Path& folder, const std::string& extension) const {
  std::vector<Path> found;
  if (!fs::exists(source_ / folder)) return found;
  for (auto& entry : fs::recursive_directory_iterator(source_ / folder))
    if (entry.is_regular_file() && (extension.empty() || entry.path().extension() == extension))
      found.push_back(entry.path());
  std::sort(found.begin(), found.end());
  return found;
}

// Size and time stand for the content, and the text is kept for the whole run. Whoever changes a
// file must therefore erase its entry, as write() and copy() do.
const std::string& Build::describe(const Path& file) {
  auto [entry, fresh] = described_.try_emplace(file);
  std::error_code missing;  // is for the step to tell, which knows what the file is for
  if (fresh)
    entry->second = fmt::format("{}|{}|{}\n", file.string(), fs::file_size(file, missing),
                                fs::last_write_time(file, missing).time_since_epoch().count());
  return entry->second;
}

// Unless sameForAll_ is set, the running program counts as a source, so a newly built builder
// makes its products again.
std::string Build::stateOf(const std::vector<Path>& sources, const std::vector<Path>& alsoRead) {
  // Another builder may make another product.
  std::string text = sameForAll_ ? "" : describe("/proc/self/exe");
  for (const Path& file : sources) text += describe(file);
  for (const Path& file : alsoRead) text += describe(file);
  return digest(text);
}

void Build::product(const std::vector<std::string>& products, const std::vector<Path>& sources,
                    const std::function<void()>& make) {
  bool fresh = true;
  const auto first = known_.find(products.front());
  // The old notes name the further files that were read last time; without them a change in one of
  // those would go unnoticed. A fresh product also keeps these notes, since `make` doesn't run.
  if (first != known_.end()) notes_ = first->second.notes;
  std::string state = stateOf(sources, notes_.read);
  for (const std::string& product : products) {
    auto known = known_.find(product);
    fresh &= known != known_.end() && known->second.state == state &&
             (product.starts_with(kReading) || fs::exists(output_ / product));
    if (!now_.try_emplace(product).second)
      fault(sources.front(), 0, fmt::format("{} is made from another source too", product));
  }
  if (!fresh) {
    notes_ = {};
    int before = faults_;
    try {
      make();
    } catch (const ContentError& error) {
      fault(sources.front(), 0, error.what());
    }
    // Calculated again because `make` may have read other files than last time.
    state = faults_ > before ? "" : stateOf(sources, notes_.read);
  }
  for (const std::string& product : products) now_[product].state = state;
  now_[products.front()].notes = std::exchange(notes_, {});
}

void Build::reading(const Path& file, bool sameForAll, const std::function<void()>& read) {
  sameForAll_ = sameForAll;
  product({kReading + file.lexically_relative(source_).generic_string()}, {file}, read);
  sameForAll_ = false;
}

void Build::forProducts(const std::function<void(const std::string&)>& visit) const {
  for (auto& [product, made] : now_)
    if (!product.starts_with(kReading)) visit(product);
}

void Build::write(const std::string& product, std::span<const uint8_t> content) {
  Path file = output_ / product;
  fs::create_directories(file.parent_path());
  std::ofstream out(file, std::ios::binary);
  out.write(reinterpret_cast<const char*>(content.data()),
            static_cast<std::streamsize>(content.size()));
  // Closing writes out what is still buffered, so a full disk shows in the check below.
  out.close();
  if (!out) throw ContentError(fmt::format("{} can't be written", file.string()));
  described_.erase(file);
}

void Build::copy(const Path& from, const std::string& product) {
  sameForAll_ = true;
  this->product({product}, {from}, [&] {
    Path file = output_ / product;
    fs::create_directories(file.parent_path());
    fs::copy_file(from, file, fs::copy_options::overwrite_existing);
    described_.erase(file);
  });
  sameForAll_ = false;
}

void Build::copyFolder(const Path& folder) {
  for (const Path& file : files(folder))
    copy(file, file.lexically_relative(source_).generic_string());
}

void Build::fault(const Path& file, int line, const std::string& reason) {
  ++faults_;
  const std::string place = line ? fmt::format("{}:{}", file.string(), line) : file.string();
  const std::string message = fmt::format("{}: {}\n", place, reason);
  if (said_.insert(message).second) fmt::print(stderr, "{}", message);
}

// Call it only after the steps that name products in this folder, or their files are deleted. It
// knows only the products in the memory; other files stay.
void Build::clean(const std::string& folder) {
  for (auto& [product, made] : known_)
    if (product.starts_with(folder) && !now_.contains(product)) fs::remove(output_ / product);
}

void Build::finish() {
  clean("");
  std::ofstream memory(output_ / kMemory);
  for (auto& [product, made] : now_) {
    memory << "made\t" << made.state << '\t' << product << '\n';
    made.notes.write(memory);
  }
  memory << kEnd << '\n';
}

void buildAll(Build& build) {
  // The order matters: the checks need the products and notes of the steps before them, and
  // finish() would remove whatever hadn't been named by then.
  build.copyFolder("resources");
  buildGroups(build);
  buildScripts(build);
  buildTables(build);
  readContent(build);
  checkLinks(build);
  build.finish();
}
