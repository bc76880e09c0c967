#include "engine/assets/assets.h"

#include <algorithm>
#include <deque>
#include <map>
#include <optional>
#include <stdexcept>
#include <unordered_map>
#include <utility>

#include "engine/assets/picture.h"
#include "engine/assets/picture_reading.h"
#include "engine/base/background.h"
#include "engine/base/clock.h"
#include "engine/base/log.h"
#include "engine/engine.h"

namespace fs = std::filesystem;

struct AssetOperation::State : std::enable_shared_from_this<AssetOperation::State> {
  class Loading;
  std::string key;
  const Assets::Type* type = nullptr;
  std::shared_ptr<Loading> loading;
  Ref<Asset> asset;
  bool decoded = false;   // the asset is there, but its pictures may be missing
  uint64_t pictures = 0;  // those that must have been read before it is done
  // queued is true exactly while the state is in the queue, so attach can't enter it twice.
  bool done = false, dropped = false, queued = false;
  std::vector<std::function<void(Asset&)>> callbacks;
};

namespace {
using State = AssetOperation::State;

struct Key {
  // Compared by address: Assets::type<T>() has one static Type per class, so the same path can be
  // loaded as two classes without a clash.
  const Assets::Type* type;
  bool content;
  std::string path;
  auto operator<=>(const Key&) const = default;
};

struct Owned {
  std::unique_ptr<Asset> asset;
  std::optional<Key> key;       // none when made at run time
  std::set<std::string> files;  // for a Trace
};

struct Store {
  fs::path root = "content";
  std::vector<fs::path> contentFolders;
  std::map<Key, Asset*> loaded;
  std::unordered_map<Asset*, Owned> owned;
  std::deque<std::shared_ptr<State>> queue;  // in order of request
};

Store& store() {
  static Store store;
  return store;
}

constexpr size_t kLoadsAtOnce = 3;
// Checked between steps, so a single long decode or callback can still exceed it.
constexpr double kShare = 0.004;  // of a frame, in seconds

std::vector<std::string> words(std::string_view list) {
  // Starts with one empty word: an empty list then makes findFile try the path without an
  // extension.
  std::vector<std::string> result{""};
  for (char c : list) {
    if (c == ' ') {
      result.emplace_back();
    } else {
      result.back() += c;
    }
  }
  return result;
}

fs::path findFile(const fs::path& folder, const std::string& path, const char* extensions) {
  // What follows the "#" isn't part of the file name: "menu#ok" with "png" looks for menu.png.
  std::string file = path.substr(0, path.find('#'));
  std::error_code ignored;
  for (const std::string& extension : words(extensions)) {
    fs::path candidate = folder / (extension.empty() ? file : file + "." + extension);
    if (fs::is_regular_file(candidate, ignored)) return candidate;
  }
  return {};
}

fs::path findContent(const std::string& key, const char* extensions) {
  // The order of folders counts before that of extensions: any match in an earlier folder wins.
  for (const fs::path& folder : store().contentFolders)
    if (fs::path file = findFile(folder, key, extensions); !file.empty()) return file;
  return {};
}

Assets::Trace* trace = nullptr;

void noteFile(const std::string& path, const fs::path& found, const char* extensions) {
  if (!trace) return;
  const fs::path missing = path.substr(0, path.find('#')) + "." + words(extensions).front();
  trace->files.insert(found.empty() ? missing
                                    : found.lexically_relative(Assets::root() / "resources"));
}

std::unique_ptr<Asset> decode(const std::string& path, const Assets::Type& type,
                              std::span<const uint8_t> bytes) {
  const PictureReading::MayBeLater pictures;
  std::unique_ptr<Asset> asset = type.decode(path, bytes);
  // Callers thus handle both kinds of damage in one place, their catch.
  if (!asset) throw std::runtime_error("damaged");
  return asset;
}
}  // namespace

// The constructor looks the file up on the requesting thread, because the list of content folders
// is shared. run then writes only to the task's own members, which others may read once the task
// has ended.
class AssetOperation::State::Loading final : public Background::Task {
 public:
  explicit Loading(const State& state)
      : key_(state.key), type_(*state.type), file_(findContent(key_, type_.extensions)) {}
  std::unique_ptr<Asset> asset;
  std::optional<Bytes> bytes;
  std::string error;

 private:
  void run() override {
    if (!file_.empty()) bytes = readWholeFile(file_);
    try {
      // A type that can't be decoded here leaves asset and error both empty, which tells
      // Assets::finish to decode the bytes itself.
      if (bytes && type_.inBackground) asset = decode(key_, type_, *bytes);
    } catch (const std::exception& damage) {
      error = damage.what();
    }
  }
  const std::string key_;
  const Assets::Type& type_;
  const fs::path file_;
};

namespace {
bool isKnown(const State& state) {
  return store().loaded.contains({state.type, true, state.key});
}

// Keeps the first kLoadsAtOnce unfinished requests loading. A load that has ended still counts
// until finish marks its state as decoded, so of five new requests the fourth starts when one of
// the first three is finished. This also bounds the bytes that wait in memory.
void startNextLoads() {
  size_t running = 0;
  for (auto& state : store().queue) {
    if (state->decoded || isKnown(*state)) continue;
    if (!state->loading) {
      state->loading = std::make_shared<State::Loading>(*state);
      Background::add(state->loading);
    }
    if (++running == kLoadsAtOnce) return;
  }
}

// On a stepped clock a load takes one frame, whatever the machine does.
bool isLoaded(const State& state) {
  return state.decoded || isKnown(state) || Clock::instance().stepped() ||
         (state.loading && state.loading->done());
}
bool isReady(const State& state) {
  return state.done || Clock::instance().stepped() ||
         (state.decoded && PictureReading::isRead(state.pictures));
}
}  // namespace

std::unique_ptr<BytesAsset> BytesAsset::decode(const std::string&, std::span<const uint8_t> bytes) {
  auto asset = std::make_unique<BytesAsset>();
  asset->bytes.assign(bytes.begin(), bytes.end());
  return asset;
}

std::unique_ptr<BytesAsset> BytesAsset::standIn(const std::string&) {
  return std::make_unique<BytesAsset>();
}

bool AssetOperation::done() const {
  return !state || state->done;
}

bool AssetOperation::failed() const {
  return state && state->asset && state->asset->failed();
}

void AssetOperation::drop() {
  if (!state) return;
  // The flag is needed besides clearing the list: finishRequests may have taken the callbacks out
  // already and be running them.
  state->dropped = true;
  state->callbacks.clear();
}

Assets::Trace::Trace() : outer_(std::exchange(trace, this)) {}

Assets::Trace::~Trace() {
  // Traces form a stack through outer_, so they must end in the reverse order of their creation.
  trace = outer_;
  if (outer_) outer_->files.merge(files);
}

void Assets::setRoot(fs::path folder) {
  store().root = std::move(folder);
}

const fs::path& Assets::root() {
  return store().root;
}

bool Assets::hasResource(const std::string& path, const char* extensions) {
  const fs::path found = findFile(root() / "resources", path, extensions);
  noteFile(path, found, extensions);
  if (!found.empty()) return true;
  // One that was provided has no file.
  return std::ranges::any_of(store().loaded, [&](const auto& entry) {
    const auto& [key, asset] = entry;
    return !key.content && key.path == path && !asset->failed() &&
           std::string_view(key.type->extensions) == extensions;
  });
}

std::vector<std::string> Assets::resourcesIn(const std::string& folder) {
  std::vector<std::string> found;
  fs::path base = root() / "resources";
  std::error_code missing;
  // With the error code, a folder that doesn't exist gives an empty list instead of an exception.
  for (auto& entry : fs::recursive_directory_iterator(base / folder, missing))
    if (entry.is_regular_file())
      found.push_back(entry.path().lexically_relative(base).replace_extension().generic_string());
  std::sort(found.begin(), found.end());
  // Without extensions, a.png and a.ogg are both "a"; unique finds such pairs only because the
  // list is sorted.
  found.erase(std::unique(found.begin(), found.end()), found.end());
  return found;
}

void Assets::addContentFolder(const fs::path& folder) {
  auto& folders = store().contentFolders;
  if (std::find(folders.begin(), folders.end(), folder) == folders.end()) folders.push_back(folder);
}

void Assets::clearContentFolders() {
  store().contentFolders.clear();
}

Asset& Assets::own(std::unique_ptr<Asset> asset, const std::string& name) {
  asset->path_ = name;
  // Without a slash rfind gives npos, and npos + 1 is 0: the whole name is kept.
  asset->name_ = name.substr(name.rfind('/') + 1);
  Asset& kept = *asset;
  store().owned[&kept].asset = std::move(asset);
  return kept;
}

// Files an asset that was loaded, or a stand-in for it.
Asset& Assets::file(const std::string& path, const Type& type, bool content,
                    std::unique_ptr<Asset> asset, const std::string& error) {
  bool failed = !asset;
  if (failed) {
    Log::error("can't load {}: {}", path, error);
    asset = type.standIn(path);
  }
  Asset& kept = own(std::move(asset), path);
  kept.failed_ = failed;
  Key key{&type, content, path};
  store().owned[&kept].key = key;
  // This may replace an earlier asset of the same key. The old one stays in owned, so references
  // to it remain valid.
  store().loaded[std::move(key)] = &kept;
  return kept;
}

Asset& Assets::load(const std::string& path, const Type& type) {
  auto known = store().loaded.find({&type, false, path});
  if (known != store().loaded.end()) {
    if (trace) {
      const auto& files = store().owned[known->second].files;
      trace->files.insert(files.begin(), files.end());
    }
    return *known->second;
  }

  std::optional<Trace> own;
  if (trace) own.emplace();
  std::unique_ptr<Asset> asset;
  std::string error = "there is no such file";
  const fs::path source = findFile(root() / "resources", path, type.extensions);
  noteFile(path, source, type.extensions);
  // A sprite takes nothing from its file but the texture, which reads it by itself.
  const bool named = &type == &Assets::type<Sprite>();
  std::optional<Bytes> bytes;
  // Empty Bytes still count as a value, so decode runs for a sprite whose file exists, while a
  // missing file leaves the optional empty.
  if (!source.empty()) bytes = named ? Bytes() : readWholeFile(source);
  if (bytes) {
    try {
      asset = decode(path, type, *bytes);
    } catch (const std::exception& damage) {
      error = damage.what();
    }
  }
  Asset& kept = file(path, type, false, std::move(asset), error);
  // Has to be copied here: when own ends, its destructor moves the files on to the outer trace.
  if (own) store().owned[&kept].files = own->files;
  return kept;
}

std::shared_ptr<State> Assets::begin(const std::string& key, const Type& type) {
  auto state = std::make_shared<State>();
  state->key = key;
  state->type = &type;
  state->queued = true;
  store().queue.push_back(state);
  startNextLoads();
  return state;
}

void Assets::attach(State& state, std::function<void(Asset&)> callback) {
  if (state.dropped) return;
  state.callbacks.push_back(std::move(callback));
  if (!state.queued) {
    // A finished state goes through the queue once more, so a late callback also waits for
    // finishRequests and keeps its place in the order.
    state.queued = true;
    store().queue.push_back(state.shared_from_this());
  }
}

Asset* Assets::resultOf(const State& state) {
  return state.done ? state.asset.get() : nullptr;
}

void Assets::finish(State& state) {
  state.decoded = true;
  const auto loaded = std::exchange(state.loading, nullptr);
  // Another request for the same key was finished first; its asset is shared and this state's own
  // load, if any, is discarded.
  if (isKnown(state)) {
    state.asset = store().loaded[{state.type, true, state.key}];
  } else {
    // Must come before the results are read, as on a stepped clock the task may still be running.
    // The task exists: startNextLoads ran just before and starts the first request that is neither
    // decoded nor known.
    loaded->finish();
    std::string error = loaded->bytes ? loaded->error : "there is no such content";
    if (loaded->bytes && !loaded->asset && error.empty()) {
      try {
        loaded->asset = decode(state.key, *state.type, *loaded->bytes);
      } catch (const std::exception& damage) {
        error = damage.what();
      }
    }
    state.asset = &file(state.key, *state.type, true, std::move(loaded->asset), error);
  }
  state.pictures = PictureReading::asked();
}

void Assets::finishRequests() {
  auto& queue = store().queue;
  const double begin = Time::real();
  auto late = [&] { return Time::real() - begin > kShare; };  // the rest can wait for a frame
  PictureReading::update();
  startNextLoads();
  // Each may name pictures: the sooner all are known, the sooner they are read.
  for (size_t i = 0; i < queue.size() && isLoaded(*queue[i]) && !late(); ++i) {
    if (queue[i]->decoded) continue;
    finish(*queue[i]);
    startNextLoads();
  }
  // left is the length before any callback runs, so requests that callbacks add wait for the next
  // call instead of prolonging this loop. The test for an empty queue is needed as well, since a
  // callback may call clear.
  for (size_t left = queue.size(); left > 0 && !queue.empty() && isReady(*queue.front()); --left) {
    std::shared_ptr<State> state = queue.front();
    queue.pop_front();
    state->queued = false;
    state->done = true;
    // The list is taken out first: a callback that attaches another one would otherwise change the
    // vector during the loop.
    for (auto& callback : std::exchange(state->callbacks, {}))
      Engine::guarded(state->key.c_str(), [&] {
        if (!state->dropped && state->asset) callback(*state->asset);
      });
    if (late()) break;
  }
}

void Assets::destroy(Asset& asset) {
  auto entry = store().owned.find(&asset);
  if (entry == store().owned.end()) return;
  // Moved to a local, the asset is destroyed last, when the maps no longer name it and its
  // destructor may safely call back into the store.
  Owned gone = std::move(entry->second);
  store().owned.erase(entry);
  if (!gone.key) return;
  auto known = store().loaded.find(*gone.key);
  if (known->second == &asset) store().loaded.erase(known);
}

void Assets::unloadUnused() {
  // An asset may be the last to refer to another one.
  for (bool found = true; found;) {
    std::vector<Asset*> unused;
    // Collected first, because destroy erases from the map that this loop walks.
    for (auto& [asset, entry] : store().owned)
      if (asset->referenceCount() == 0) unused.push_back(asset);
    for (Asset* asset : unused) destroy(*asset);
    found = !unused.empty();
  }
}

void Assets::clear() {
  Store& all = store();
  all.queue.clear();
  Background::clear();
  // Emptied before the assets go, so a lookup from a destructor can't return one that is already
  // destroyed.
  all.loaded.clear();
  // Destructors of assets may come back here.
  auto owned = std::exchange(all.owned, {});
}
