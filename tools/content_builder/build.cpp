#include "content_builder/build.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdio>
#include <fstream>
#include <sstream>

namespace fs = std::filesystem;

namespace {
constexpr const char* kMemory = ".built";

void describe(std::string& text, const fs::path& file) {
  std::error_code missing;  // is for the step to tell, which knows what the file is for
  text += fmt::format("{}|{}|{}\n", file.string(), fs::file_size(file, missing),
                      fs::last_write_time(file, missing).time_since_epoch().count());
}

std::string digest(const std::string& text) {  // FNV-1a
  uint64_t hash = 0xcbf29ce484222325;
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

Build::Build(Path source, Path output) : source_(std::move(source)), output_(std::move(output)) {
  if (!fs::is_directory(source_))
    throw ContentError(fmt::format("{} is not a folder", source_.string()));
  fs::create_directories(output_);
  std::ifstream memory(output_ / kMemory);
  for (std::string state, product; memory >> state && std::getline(memory >> std::ws, product);)
    known_[product] = state;
}

std::vector<fs::path> Build::files(const Path& folder, const std::string& extension) const {
  std::vector<Path> found;
  if (!fs::exists(source_ / folder)) return found;
  for (auto& entry : fs::recursive_directory_iterator(source_ / folder))
    if (entry.is_regular_file() && (extension.empty() || entry.path().extension() == extension))
      found.push_back(entry.path());
  std::sort(found.begin(), found.end());
  return found;
}

std::string Build::stateOf(const std::vector<Path>& sources) const {
  std::string text;
  describe(text, "/proc/self/exe");  // another builder may make another product
  for (const Path& file : sources) describe(text, file);
  return digest(text);
}

void Build::product(const std::vector<std::string>& products, const std::vector<Path>& sources,
                    const std::function<void()>& make) {
  std::string state = stateOf(sources);
  bool fresh = true;
  for (const std::string& product : products) {
    auto known = known_.find(product);
    fresh &= known != known_.end() && known->second == state && fs::exists(output_ / product);
    if (!now_.try_emplace(product).second)
      fault(sources.front(), 0, fmt::format("{} is made from another source too", product));
  }
  if (!fresh) {
    int before = faults_;
    try {
      make();
    } catch (const ContentError& error) {
      fault(sources.front(), 0, error.what());
    }
    if (faults_ > before) return;
  }
  for (const std::string& product : products) now_[product] = state;
}

void Build::write(const std::string& product, std::span<const uint8_t> content) {
  Path file = output_ / product;
  fs::create_directories(file.parent_path());
  std::ofstream out(file, std::ios::binary);
  out.write(reinterpret_cast<const char*>(content.data()),
            static_cast<std::streamsize>(content.size()));
  out.close();
  if (!out) throw ContentError(fmt::format("{} can't be written", file.string()));
}

void Build::copy(const Path& from, const std::string& product) {
  this->product({product}, {from}, [&] {
    Path file = output_ / product;
    fs::create_directories(file.parent_path());
    fs::copy_file(from, file, fs::copy_options::overwrite_existing);
  });
}

void Build::copyFolder(const Path& folder) {
  for (const Path& file : files(folder)) copy(file, fs::relative(file, source_).generic_string());
}

void Build::fault(const Path& file, int line, const std::string& reason) {
  ++faults_;
  if (line)
    fmt::print(stderr, "{}:{}: {}\n", file.string(), line, reason);
  else
    fmt::print(stderr, "{}: {}\n", file.string(), reason);
}

void Build::clean(const std::string& folder) {
  for (auto& [product, state] : known_)
    if (product.starts_with(folder) && !now_.contains(product)) fs::remove(output_ / product);
}

void Build::finish() {
  clean("");
  std::ofstream memory(output_ / kMemory);
  for (auto& [product, state] : now_)
    if (!state.empty()) memory << state << ' ' << product << '\n';
}

void buildAll(Build& build) {
  build.copyFolder("resources");
  buildGroups(build);
  buildScripts(build);
  buildTables(build);
  checkContent(build);
  build.finish();
}
