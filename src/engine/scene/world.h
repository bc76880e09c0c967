#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/scene/object.h"

// One loaded scene: the root objects that came with it or were made while it was active.
class Scene {
 public:
  explicit Scene(std::string path) : path(std::move(path)) {}
  const std::string path;
  const std::vector<std::unique_ptr<Object>>& roots() const { return roots_; }

 private:
  friend class World;
  friend class Object;
  std::vector<std::unique_ptr<Object>> roots_;
};

// A scene on its way in or out. Keep it as long as it is of interest; dropping it cancels nothing.
class SceneOperation {
 public:
  // 0 to 1. A load stays at 0.9 until its activation is allowed, and is 1 once the scene stands.
  float progress() const { return progress_; }
  bool done() const { return done_; }
  bool failed() const { return failed_; }  // no such scene: what stood before still stands
  void allowActivation(bool allowed) { allowed_ = allowed; }

 private:
  friend class World;
  std::string path_;
  float progress_ = 0;
  bool done_ = false, failed_ = false, allowed_ = true, additive_ = false, unload_ = false;
};

// All that lives: the loaded scenes, the objects that survive them, and the steps of their
// components. There is one at a time; the functions act on it.
class World {
 public:
  // Scenes come from layouts: the built-in resource `path`. A single load replaces all loaded
  // scenes at its activation, after their destroyed hooks; surviving objects stay.
  static std::shared_ptr<SceneOperation> load(const std::string& path, bool additive = false,
                                              bool activate = true);
  static std::shared_ptr<SceneOperation> unload(const std::string& path);
  static Scene* scene(const std::string& path);
  static Scene* activeScene();

  // Look-ups over all loaded scenes and the survivors; only active objects count.
  static Object* tagged(std::string_view tag);
  template <class T>
  static T* first() {
    T* found = nullptr;
    walkRoots([&](Object& root) { return (found = root.below<T>()) != nullptr; });
    return found;
  }
  template <class T>
  static std::vector<T*> all(bool withInactive = false) {
    std::vector<T*> found;
    walkRoots([&](Object& root) {
      for (T* match : root.allBelow<T>(withInactive)) found.push_back(match);
      return false;
    });
    return found;
  }
  // Visits every root until `visit` returns true.
  static void walkRoots(const std::function<bool(Object&)>& visit);

  static bool exists();

  // --- for the engine: the parts of a frame. A tool that only reads layouts has just the world.
  World();
  ~World();
  void loadScenes();
  void runStarts();
  void runFrame();
  void runRoutines();
  void runPlay();
  void runLateFrame();
  void destroyPending();
  void activateScenes();
  void pause(bool paused);

  struct State;

 private:
  friend class Object;
  friend class Component;
  friend class LayoutBuilder;
  static State& state();
  std::unique_ptr<State> state_;
};
