#pragma once
// What lies behind World, Object and Component; for their own sources only.
#include <map>
#include <span>

#include "engine/scene/scene_build.h"
#include "engine/scene/world.h"

// Components with one kind of step, in the order of their steps.
class StepList {
 public:
  void add(Component& component, int16_t order, uint64_t serial);
  void remove(int16_t order, uint64_t serial);
  template <class Call>
  void run(const Call& call) {
    takeIn();
    for (const Entry& entry : entries_)
      if (entry.component) call(*entry.component);
  }

 private:
  struct Entry {
    int16_t order;
    uint64_t serial;
    Component* component;
    bool operator<(const Entry& o) const {
      return order != o.order ? order < o.order : serial < o.serial;
    }
  };
  void takeIn();
  std::vector<Entry> entries_, added_;
  bool holes_ = false;
};

// Hooks may change any list, so whoever calls several first collects their components. Memory of
// destroyed ones is kept to the end of the frame: such plain pointers stay valid until then.
struct World::State {
  State();

  Scene survivors{""};
  std::vector<std::unique_ptr<Scene>> scenes;
  Scene* active = nullptr;
  std::vector<std::shared_ptr<SceneOperation>> operations;
  std::map<const SceneOperation*, SceneBuild> builds;  // of those that may not be activated yet

  StepList frames, plays, lateFrames;
  std::vector<Ref<Component>> starts;
  struct Running {
    Component* owner;
    std::shared_ptr<RunningRoutine::State> state;
  };
  std::vector<Running> routines;
  uint64_t serial = 0;

  struct Doomed {
    Object* object;
    Component* component;  // none: the whole object
  };
  std::vector<Doomed> doomed;  // their hooks run at the end of the frame
  std::vector<Doomed> dead;    // their memory goes then

  // Errors end the hook, not the frame.
  template <class Call>
  static void hook(Component& component, const char* name, const Call& call) {
    try {
      call();
    } catch (const std::exception& error) {
      report(component, name, error);
    }
  }
  static void report(Component& component, const char* hook, const std::exception& error);

  // Brings the switches of an object and all below it up to date, then runs the hooks that follow.
  void refresh(Object& object);
  void refresh(Component& component);
  static void setFlags(Object& object, std::vector<Component*>& changed);
  void runHooks(std::span<Component* const> components);
  void create(Component& component);
  void follow(Component& component);  // enabled, disabled

  void condemn(Object& object);  // skipped by all from now on
  void condemn(Component& component);
  void finish(Object& object);  // destroyed hooks; references turn none
  void finish(Component& component);
  void finish(std::span<Component* const> components);
  void finishDoomed();
  void freeDead();

  void step(Running& running);
  void stopRoutines(Component& owner);

  void load(SceneOperation& operation);
  bool build(const SceneOperation& operation);  // false while there is more to do
  void activate(SceneOperation& operation);
  void close(const std::function<bool(Scene&)>& which);

  // Visits active objects from the top down until `visit` returns true.
  template <class Visit>
  static bool visitActive(Object& object, const Visit& visit) {
    if (!object.activeInTree_) return false;
    if (visit(object)) return true;
    for (size_t i = 0; i < object.children_.size(); ++i)
      if (visitActive(*object.children_[i], visit)) return true;
    return false;
  }
};
