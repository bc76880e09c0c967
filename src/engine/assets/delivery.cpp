/*
 * Copies content groups from the server folder into a cache in the data folder and registers
 * finished ones with Assets. download() puts a shared State into `running`, and update() advances
 * each entry by one file: into a part folder of this process, then into the running hash. After
 * the last file the hash is compared with the version in the bundle's name, and the part folder is
 * renamed to its final place. A group therefore appears in the cache as a whole. open() clears
 * leftovers and registers what earlier runs cached.
 */
#include "engine/assets/delivery.h"

#include <signal.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstdlib>
#include <fstream>

#include "engine/assets/assets.h"
#include "engine/base/data_folder.h"
#include "engine/base/log.h"
#include "engine/engine.h"

namespace fs = std::filesystem;

struct ContentDownload::State {
  std::string label, bundle, version;
  std::vector<std::string> files;  // still to come, last first
  size_t fileCount = 0;
  // Runs on from file to file, starting at kHashStart, and must equal `version` at the end.
  uint64_t hash;
  std::vector<std::function<void(bool)>> finished;
  bool done = false, failed = false;
};

namespace {
using State = ContentDownload::State;
const char* const kCache = "content_cache";
std::vector<std::shared_ptr<State>> running;
bool opened = false;

// A hash (FNV-1a) of all names and contents in order: it finds damage, not forgery.
constexpr uint64_t kHashStart = 0xcbf29ce484222325;
uint64_t hashOf(std::span<const uint8_t> bytes, uint64_t hash) {
  for (uint8_t byte : bytes) hash = (hash ^ byte) * 0x100000001b3;
  return hash;
}
// The name goes in with its closing zero, so that the border between name and content counts: "ab"
// with "c" differs from "a" with "bc".
uint64_t hashOf(const std::string& name, std::span<const uint8_t> content, uint64_t hash) {
  hash = hashOf({reinterpret_cast<const uint8_t*>(name.c_str()), name.size() + 1}, hash);
  return hashOf(content, hash);
}

// Paths are relative, with forward slashes, and sorted, because folders are walked in no fixed
// order while the hash and isWhole() depend on one. A missing folder gives an empty list.
std::vector<std::string> filesIn(const fs::path& folder) {
  std::vector<std::string> files;
  std::error_code missing;
  for (auto& entry : fs::recursive_directory_iterator(folder, missing))
    if (entry.is_regular_file())
      files.push_back(entry.path().lexically_relative(folder).generic_string());
  std::sort(files.begin(), files.end());
  return files;
}

fs::path groups() {
  return Assets::root() / "groups";
}

// The name of a label's bundle without ".bundle"; empty when the server doesn't know it.
std::string bundleOf(const std::string& label) {
  std::string name;
  std::ifstream(groups() / (label + ".bundle")) >> name;
  return name;
}

// What follows the last underscore: "voice_00ab" gives "00ab". Without an underscore rfind()
// returns npos, adding 1 wraps to 0, and the whole name is the version.
std::string versionOf(const std::string& bundle) {
  return bundle.substr(bundle.rfind('_') + 1);
}

fs::path folderOf(const std::string& bundle) {
  return Delivery::cacheFolder() / bundle / versionOf(bundle);
}

// The test for an empty name is needed: folderOf("") is the cache folder itself, which may well
// exist.
bool isCached(const std::string& bundle) {
  std::error_code missing;
  return !bundle.empty() && fs::is_directory(folderOf(bundle), missing);
}

void useIfCached(const std::string& bundle) {
  if (isCached(bundle)) Assets::addContentFolder(folderOf(bundle));
}

// Compares the file names alone. The contents were hashed while they were copied.
bool isWhole(const fs::path& folder, const std::string& label) {
  return filesIn(folder) == filesIn(groups() / label);
}

// Where a group lies until it is complete. Another game may download the same one, so each process
// has its own.
const char* const kPart = ".part";
// The process number comes first because removeLeftParts() reads it back from there.
std::string partOf(const State& state) {
  return fmt::format("{}/{}.{}{}", kCache, getpid(), state.bundle, kPart);
}

// Those of games that ended in the middle.
void removeLeftParts() {
  std::error_code ignored;
  for (auto& entry : fs::directory_iterator(Delivery::cacheFolder(), ignored)) {
    if (entry.path().extension() != kPart) continue;
    const int game = std::atoi(entry.path().filename().c_str());
    // atoi() stops at the first dot, so "4711.voice_00ab.part" gives 4711. Signal 0 sends nothing
    // and just asks whether the process exists. An error other than ESRCH, such as a missing
    // permission, means that it does, and its part stays.
    if (game == getpid() || (kill(game, 0) != 0 && errno == ESRCH))
      fs::remove_all(entry.path(), ignored);
  }
}

// The next file; false when it can't be brought over.
bool copyNext(State& state) {
  const std::string file = state.files.back();
  state.files.pop_back();
  const std::string copy = partOf(state) + "/" + file;
  auto content = readWholeFile(groups() / state.label / file);
  if (!content || !DataFolder::write(copy, *content)) return false;
  // The hash is taken from what is read back from the cache, not from the source, so a bad write
  // is noticed as well.
  auto written = DataFolder::read(copy);
  if (!written) return false;
  state.hash = hashOf(file, *written, state.hash);
  return true;
}

bool takeOver(const State& state) {
  // Must be the format of bundleName(): 16 digits with leading zeros, so 0xab is
  // "00000000000000ab".
  if (fmt::format("{:016x}", state.hash) != state.version) return false;
  const fs::path part = DataFolder::path() / partOf(state), folder = folderOf(state.bundle);
  std::error_code error;
  fs::create_directories(part, error);  // an empty group is complete as well
  // Another game may have cleared the cache meanwhile.
  if (!isWhole(part, state.label)) return false;
  fs::create_directories(folder.parent_path(), error);
  // Fails when another game has already put a filled folder there; advance() then accepts that one
  // through isCached().
  fs::rename(part, folder, error);
  return !error;
}

void advance(State& state) {
  // The last file is copied and the group finished in the same call, so three files take three
  // updates. A group that was cached from the start has no files and goes straight on to the
  // checks below.
  state.failed = state.failed || state.bundle.empty() || (!state.files.empty() && !copyNext(state));
  if (!state.failed && !state.files.empty()) return;
  // It may have been there already, or another game was quicker.
  state.failed = state.failed || !(takeOver(state) || isCached(state.bundle));
  std::error_code ignored;
  fs::remove_all(DataFolder::path() / partOf(state), ignored);
  if (state.failed) {
    Log::warning("content group {} could not be downloaded", state.label);
  } else {
    // Comes before the callbacks, so that they can already request the group's content.
    useIfCached(state.bundle);
  }
  for (auto& finished : std::exchange(state.finished, {}))
    Engine::guarded("content download", [&] { finished(!state.failed); });
  state.done = true;
}
}  // namespace

bool ContentDownload::done() const {
  return !state || state->done;
}

float ContentDownload::progress() const {
  if (done()) return 1;
  if (state->fileCount == 0) return 0;
  return 1 - static_cast<float>(state->files.size()) / static_cast<float>(state->fileCount);
}

// `failed` alone isn't enough, as clearCache() sets it while the download is still running.
bool ContentDownload::failed() const {
  return state && state->done && state->failed;
}

bool Delivery::ready() {
  return opened;
}

std::vector<std::string> Delivery::bundles(const std::string& label) {
  const std::string bundle = bundleOf(label);
  if (bundle.empty()) return {};
  return {label + "/" + bundle + ".bundle"};
}

std::vector<std::string> Delivery::cachedVersions(const std::string& bundle) {
  std::vector<std::string> versions;
  std::error_code missing;
  // Without this the cache folder itself would be listed, and bundles would pass for versions.
  if (bundle.empty()) return versions;
  for (auto& entry : fs::directory_iterator(cacheFolder() / bundle, missing))
    versions.push_back(entry.path().filename().string());
  return versions;
}

fs::path Delivery::cacheFolder() {
  return DataFolder::path() / kCache;
}

uint64_t Delivery::cachedBytes() {
  uint64_t bytes = 0;
  std::error_code gone;
  for (const std::string& file : filesIn(cacheFolder())) {
    const auto size = fs::file_size(cacheFolder() / file, gone);
    // On an error file_size() returns the largest number, which would spoil the sum.
    if (!gone) bytes += size;
  }
  return bytes;
}

void Delivery::clearCache() {
  // Their copied files are about to vanish. The next update() ends them as failed and tells their
  // callbacks.
  for (auto& state : running) state->failed = true;
  Assets::clearContentFolders();
  std::error_code error;
  fs::remove_all(cacheFolder(), error);
  if (error) Log::warning("can't clear the content cache: {}", error.message());
}

// A second call for a label that is still running joins that download and adds its callback.
// Nothing is copied or called here, even for a cached group: that is left to update().
ContentDownload Delivery::download(const std::string& label, std::function<void(bool)> finished) {
  auto known = std::find_if(running.begin(), running.end(), [&](const auto& state) {
    return !state->done && state->label == label;
  });
  if (known == running.end()) {
    auto state = std::make_shared<State>();
    state->label = label;
    state->hash = kHashStart;
    state->bundle = bundleOf(label);
    if (!state->bundle.empty() && !isCached(state->bundle))
      state->files = filesIn(groups() / label);
    state->version = versionOf(state->bundle);
    state->fileCount = state->files.size();
    // copyNext() takes files from the back, so this makes it hash them in sorted order, as
    // bundleName() does.
    std::reverse(state->files.begin(), state->files.end());
    known = running.insert(running.end(), state);
  }
  if (finished) (*known)->finished.push_back(std::move(finished));
  ContentDownload download;
  download.state = *known;
  return download;
}

// Start value, file order and the form of the names must match those of copyNext(), or each
// download would be refused.
std::string Delivery::bundleName(const fs::path& folder, const std::string& name) {
  uint64_t hash = kHashStart;
  for (const std::string& file : filesIn(folder)) {
    auto content = readWholeFile(folder / file);
    if (!content) throw std::runtime_error("can't read " + (folder / file).string());
    hash = hashOf(file, *content, hash);
  }
  return name + fmt::format("{:016x}", hash);
}

void Delivery::open() {
  removeLeftParts();
  std::error_code ignored;
  for (auto& entry : fs::directory_iterator(groups(), ignored)) {
    if (entry.path().extension() != ".bundle") continue;
    const std::string label = entry.path().stem().string(), bundle = bundleOf(label);
    // One that lost files is downloaded again.
    if (isCached(bundle) && !isWhole(folderOf(bundle), label))
      fs::remove_all(folderOf(bundle), ignored);
    useIfCached(bundle);
  }
  opened = true;
}

void Delivery::update() {
  // One file a frame: the screen that shows the progress goes on.
  const auto current = running;  // a callback may begin the next one
  for (auto& state : current) advance(*state);
  // Goes by `done`, so downloads that a callback has just added stay in the list.
  std::erase_if(running, [](const auto& state) { return state->done; });
}

void Delivery::close() {
  running.clear();
  Assets::clearContentFolders();
  opened = false;
}
