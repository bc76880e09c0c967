#pragma once
#include <functional>
#include <memory>
#include <set>
#include <span>
#include <string>
#include <type_traits>
#include <vector>

#include "engine/base/data_folder.h"
#include "engine/base/ref.h"

// Anything that is loaded once and shared: pictures, sounds, templates, settings. Refs to it keep
// it; the rest goes when unloadUnused is called.
class Asset : public Referable {
 public:
  const std::string& name() const { return name_; }  // the last part of its path or key
  const std::string& path() const { return path_; }
  bool failed() const { return failed_; }  // a stand-in for what could not be loaded

 private:
  friend class Assets;
  std::string name_, path_;
  bool failed_ = false;
};

// A type of asset is any class derived from Asset with
//   static constexpr const char* kExtensions;  // "png" or "ogg wav", tried in this order
//   static std::unique_ptr<T> decode(const std::string& name, std::span<const uint8_t> bytes);
//   static std::unique_ptr<T> standIn(const std::string& name);
// `name` is the whole path or key; what follows a "#" in it chooses a part of the file. decode
// throws or gives none when the bytes are damaged. A type whose decode touches nothing shared adds
//   static constexpr bool kDecodesInBackground = true;

template <class T>
concept BackgroundDecoded = T::kDecodesInBackground;

// Raw bytes of a built-in resource.
class BytesAsset final : public Asset {
 public:
  static constexpr const char* kExtensions = "";
  static std::unique_ptr<BytesAsset> decode(const std::string&, std::span<const uint8_t> bytes);
  static std::unique_ptr<BytesAsset> standIn(const std::string&);
  Bytes bytes;
};

// A running load by key. It never ends inside the call that began it; its callbacks run on the main
// thread at the start of a frame, in the order of request, also those attached after its end.
// Dropping the operation doesn't stop the callbacks: let them hold Refs and test them.
class AssetOperation {
 public:
  bool done() const;  // also when nothing was requested
  float progress() const { return done() ? 1 : 0; }
  bool failed() const;
  void drop();  // no callback runs after this

  struct State;
  std::shared_ptr<State> state;
};

template <class T>
class Operation : public AssetOperation {
 public:
  T* result() const;  // none before the end
  Operation& then(std::function<void(T&)> callback);
};

// The store of assets. Built-in resources have a path and are there at once; content has a key and
// arrives later. A failed load still gives an asset: a stand-in with the expected name, marked as
// failed, and one warning in the log.
class Assets {
 public:
  // The folder made by the content builder: "resources" below it, and "groups" with the content
  // groups.
  static void setRoot(std::filesystem::path folder);
  static const std::filesystem::path& root();

  template <class T>
  static T& resource(const std::string& path) {
    return static_cast<T&>(load(path, type<T>()));
  }
  static bool hasResource(const std::string& path, const char* extensions = "");
  // Paths of all resources below a folder, without extension, in alphabetical order.
  static std::vector<std::string> resourcesIn(const std::string& folder);

  template <class T>
  static Operation<T> request(const std::string& key) {
    Operation<T> operation;
    operation.state = begin(key, type<T>());
    return operation;
  }

  // Where content of a key lies; set by the delivery service once a group is there.
  static void addContentFolder(const std::filesystem::path& folder);
  static void clearContentFolders();

  // Takes in an asset made at run time; the store owns it.
  template <class T>
  static T& keep(std::unique_ptr<T> asset, const std::string& name) {
    return static_cast<T&>(own(std::move(asset), name));
  }
  // Stands in for a built-in resource from now on: for tests and generated data.
  template <class T>
  static T& provide(const std::string& path, std::unique_ptr<T> asset) {
    return static_cast<T&>(file(path, type<T>(), false, std::move(asset), ""));
  }
  static void destroy(Asset& asset);
  // Lets go of every asset that no Ref names. Those made at run time go too.
  static void unloadUnused();

  // The files that resources were read from while it lives, also those that other ones had read
  // before, and the paths at which nothing was found.
  class Trace {
   public:
    Trace();
    ~Trace();
    Trace(const Trace&) = delete;
    std::set<std::string> files;  // below "resources"

   private:
    Trace* outer_;
  };

  // --- for the engine
  static void finishRequests();
  static void clear();

  struct Type {
    const char* extensions;
    bool inBackground;
    std::unique_ptr<Asset> (*decode)(const std::string&, std::span<const uint8_t>);
    std::unique_ptr<Asset> (*standIn)(const std::string&);
  };
  template <class T>
  static const Type& type() {
    static const Type type = [] {
      Type t{};
      t.extensions = T::kExtensions;
      t.inBackground = BackgroundDecoded<T>;
      t.decode = [](const std::string& name, std::span<const uint8_t> bytes) {
        return std::unique_ptr<Asset>(T::decode(name, bytes));
      };
      t.standIn = [](const std::string& name) { return std::unique_ptr<Asset>(T::standIn(name)); };
      return t;
    }();
    return type;
  }

 private:
  static Asset& load(const std::string& path, const Type& type);
  static Asset& own(std::unique_ptr<Asset> asset, const std::string& name);
  static Asset& file(const std::string& path, const Type& type, bool content,
                     std::unique_ptr<Asset> asset, const std::string& error);
  static void finish(AssetOperation::State& state);
  static std::shared_ptr<AssetOperation::State> begin(const std::string& key, const Type& type);
  static void attach(AssetOperation::State& state, std::function<void(Asset&)> callback);
  static Asset* resultOf(const AssetOperation::State& state);
  template <class T>
  friend class Operation;
};

template <class T>
T* Operation<T>::result() const {
  return state ? static_cast<T*>(Assets::resultOf(*state)) : nullptr;
}
template <class T>
Operation<T>& Operation<T>::then(std::function<void(T&)> callback) {
  if (state)
    Assets::attach(*state, [call = std::move(callback)](Asset& a) { call(static_cast<T&>(a)); });
  return *this;
}
