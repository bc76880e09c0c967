#pragma once
#include <cstdint>
#include <filesystem>
#include <functional>
#include <memory>
#include <string>
#include <vector>

// A download of one content group.
class ContentDownload {
 public:
  bool done() const;
  float progress() const;  // 0 to 1
  bool failed() const;     // known once it is done

  struct State;
  std::shared_ptr<State> state;
};

// Content that isn't built into the application comes in groups, each known by its label. Here the
// folder "groups" beside the resources is the server, and a cache in the data folder the device's.
// A group is one bundle, named after its content: a new version is another bundle. What is cached
// in its present version can be requested from Assets.
namespace Delivery {
bool ready();  // the service and its cache

// The places of the bundles that a label needs, "Audio_SE/<name><version>.bundle"; none when the
// label is unknown.
std::vector<std::string> bundles(const std::string& label);
// The versions that the cache holds of a bundle, given without ".bundle".
std::vector<std::string> cachedVersions(const std::string& bundle);
std::filesystem::path cacheFolder();  // with one folder a bundle
uint64_t cachedBytes();
void clearCache();

// Brings a group into the cache and checks it there. `finished` runs on the main thread, before the
// download counts as done; it is told whether the group is complete. One that is cached in its
// present version is complete at once. Several may run at once.
ContentDownload download(const std::string& label,
                         std::function<void(bool complete)> finished = {});

// For the content builder: what the file "groups/<label>.bundle" says of the folder
// "groups/<label>", `name` followed by the version of the folder's content.
std::string bundleName(const std::filesystem::path& folder, const std::string& name);

// --- for the engine
void open();
void update();  // once a frame
void close();
}  // namespace Delivery
