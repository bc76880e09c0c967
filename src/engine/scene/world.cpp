/*
 * Runs the life of scenes, objects and components in frame steps. Switches are worked out for a
 * whole subtree first and the hooks run afterwards, so hooks find settled flags and may change the
 * lists. Components join step lists when created, queue for their start when enabled, and take
 * part in the steps once started. Destruction goes in stages: condemn sets flags, finish runs the
 * hooks, freeDead releases memory. Scene operations are queued by load and unload, prepared in
 * loadScenes and carried out in activateScenes. The static functions share the one State that
 * `current` points to.
 */
#include "engine/scene/world.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/clock.h"
#include "engine/base/log.h"
#include "engine/scene/template.h"
#include "engine/scene/world_state.h"

namespace {
World::State* current = nullptr;

std::string placeOf(const Object& object) {
  return object.parent() ? placeOf(*object.parent()) + "/" + object.name : object.name;
}
}  // namespace

// --- steps

void StepList::add(Component& component, int16_t order, uint64_t serial) {
  // Waits in added_ until the next run, because a hook that creates components during a run must
  // not move entries_ under the loop.
  added_.push_back({order, serial, &component});
}

// Only blanks the entry, since a run may be walking entries_ right now; takeIn drops it later. A
// pair that is not in the list does nothing, so finish can call this on all three lists.
void StepList::remove(int16_t order, uint64_t serial) {
  const Entry key{order, serial, nullptr};
  auto entry = std::lower_bound(entries_.begin(), entries_.end(), key);
  if (entry != entries_.end() && entry->serial == serial) {
    entry->component = nullptr;
    holes_ = true;
  }
  std::erase_if(added_, [&](const Entry& e) { return e.serial == serial; });
}

// Called before the loop of a run, when entries_ may shift. The sorting by order, then serial, is
// also what the binary search in remove relies on.
void StepList::takeIn() {
  if (holes_) std::erase_if(entries_, [](const Entry& entry) { return !entry.component; });
  holes_ = false;
  if (added_.empty()) return;
  entries_.insert(entries_.end(), added_.begin(), added_.end());
  added_.clear();
  std::sort(entries_.begin(), entries_.end());
}

void World::State::report(Component& component, const char* hook, const std::exception& error) {
  Log::error("{} of {}, {}: {}", typeName(typeid(component)), placeOf(component.object()), hook,
             error.what());
}

void World::runStarts() {
  // A start may bring in components that start in the same frame.
  for (std::vector<Ref<Component>> due; !state_->starts.empty(); due.clear()) {
    // Swapped out, so starts that hooks queue land in a fresh list and get the next round.
    due.swap(state_->starts);
    std::erase(due, nullptr);
    std::sort(due.begin(), due.end(), [](const Ref<Component>& a, const Ref<Component>& b) {
      return a->traits_.order != b->traits_.order ? a->traits_.order < b->traits_.order
                                                  : a->serial_ < b->serial_;
    });
    for (Component* component : due) {
      // An earlier start may have switched it off or destroyed it; follow queues it again when it
      // is next enabled. One enabled twice before its start is listed twice, and started_ lets it
      // through once.
      if (!component || !component->live_ || component->started_) continue;
      component->started_ = true;
      State::hook(*component, "start", [&] { component->onStart(); });
    }
  }
}

void World::runFrame() {
  state_->frames.run([](Component& c) {
    if (c.live_ && c.started_) State::hook(c, "frame", [&] { c.onFrame(); });
  });
}

void World::runPlay() {
  state_->plays.run([](Component& c) {
    if (c.live_ && c.started_) State::hook(c, "play", [&] { c.onPlay(); });
  });
}

void World::runLateFrame() {
  state_->lateFrames.run([](Component& c) {
    if (c.live_ && c.started_) State::hook(c, "late frame", [&] { c.onLateFrame(); });
  });
}

void World::pause(bool paused) {
  for (Component* component : all<Component>())
    if (component->created_ && !component->destroyed_)
      State::hook(*component, "pause", [&] { component->onPause(paused); });
}

// --- activity

void World::State::setFlags(Object& object, std::vector<Component*>& changed) {
  // An object still being built counts as inactive, and so does what lies below it, so their hooks
  // wait.
  bool active = object.active_ && !object.destroyed_ && !object.building_ &&
                (!object.parent_ || object.parent_->activeInTree_);
  // This flag is all that children take from their parent, so nothing below can differ when it
  // stays the same.
  if (active == object.activeInTree_) return;
  object.activeInTree_ = active;
  for (auto& component : object.components_) {
    if (component->destroyed_) continue;
    component->live_ = active && component->enabled_;
    // Disabled components are listed too: they still get their create hook once the object is
    // active.
    changed.push_back(component.get());
  }
  for (auto& child : object.children_) setFlags(*child, changed);
}

void World::State::refresh(Object& object) {
  std::vector<Component*> changed;
  setFlags(object, changed);
  runHooks(changed);
}

void World::State::refresh(Component& component) {
  component.live_ = component.enabled_ && !component.destroyed_ && component.object_->activeInTree_;
  create(component);
  follow(component);
}

// Two passes: the listed components are created before the first enable hook, so onEnable can
// count on the onCreate of its neighbours. Routines end when their object turns inactive;
// disabling just the component goes through refresh(Component&) and leaves them running.
void World::State::runHooks(std::span<Component* const> components) {
  for (Component* component : components) {
    if (!component->object_->activeInTree_) stopRoutines(*component);
    create(*component);
  }
  for (Component* component : components) follow(*component);
}

void World::State::create(Component& c) {
  if (c.created_ || c.destroyed_ || !c.object_->activeInTree_) return;
  // Set before the hook, which may switch things and come back here.
  c.created_ = true;
  if (c.traits_.steps & ComponentTraits::kFrame) frames.add(c, c.traits_.order, c.serial_);
  if (c.traits_.steps & ComponentTraits::kPlay) plays.add(c, c.traits_.order, c.serial_);
  if (c.traits_.steps & ComponentTraits::kLateFrame) lateFrames.add(c, c.traits_.order, c.serial_);
  hook(c, "create", [&] { c.onCreate(); });
}

void World::State::follow(Component& c) {
  // shown_ is what the hooks were last told. A component switched off and on again before its
  // hooks run has both flags equal and hears nothing.
  if (!c.created_ || c.destroyed_ || c.shown_ == c.live_) return;
  c.shown_ = c.live_;
  if (!c.live_) return hook(c, "disable", [&] { c.onDisable(); });
  if (!c.started_) starts.emplace_back(&c);
  hook(c, "enable", [&] { c.onEnable(); });
}

// --- destruction

void World::State::condemn(Component& component) {
  component.destroyed_ = true;
  component.live_ = false;
  stopRoutines(component);
}

// Sets flags and stops routines but runs no hooks, so the whole subtree is out of steps and
// look-ups before finish reaches it.
void World::State::condemn(Object& object) {
  object.destroyed_ = true;
  object.activeInTree_ = false;
  for (auto& component : object.components_) condemn(*component);
  for (auto& child : object.children_) condemn(*child);
}

// Separate passes over the group: the disable hooks run before the first destroy hook, and
// references are dropped only after both. The exchanged flags let a component that was finished
// earlier on its own pass through again without a second hook.
void World::State::finish(std::span<Component* const> components) {
  for (Component* c : components)
    if (std::exchange(c->shown_, false)) hook(*c, "disable", [&] { c->onDisable(); });
  for (Component* c : components) {
    if (std::exchange(c->gone_, true) || !c->created_) continue;
    for (StepList* list : {&frames, &plays, &lateFrames})
      list->remove(c->traits_.order, c->serial_);
    hook(*c, "destroy", [&] { c->onDestroy(); });
  }
  for (Component* c : components) c->dropReferences();
}

void World::State::finish(Component& component) {
  if (component.gone_) return;
  Component* one = &component;
  finish({&one, 1});
  dead.push_back({component.object_, &component});
}

void World::State::finish(Object& object) {
  if (object.gone_) return;
  std::vector<Component*> components;
  std::vector<Object*> objects{&object};
  for (size_t i = 0; i < objects.size(); ++i) {
    // Marked before any hook runs, so a hook that finishes a child once more returns at once.
    objects[i]->gone_ = true;
    for (auto& child : objects[i]->children_) objects.push_back(child.get());
  }
  // Hooks run from the top down, in the order of the tree.
  auto collect = [&](auto& self, Object& o) -> void {
    for (auto& component : o.components_) components.push_back(component.get());
    for (auto& child : o.children_) self(self, *child);
  };
  collect(collect, object);
  finish(components);
  for (Object* o : objects) o->dropReferences();
  // Only the top object is listed; what lies below is freed with it through ownership.
  dead.push_back({&object, nullptr});
}

void World::State::finishDoomed() {
  for (std::vector<Doomed> due; !doomed.empty(); due.clear()) {
    due.swap(doomed);
    for (auto& [object, component] : due) component ? finish(*component) : finish(*object);
  }
}

void World::State::freeDead() {
  // Some lie inside others: take all out of their lists before the first is freed.
  std::vector<std::unique_ptr<Object>> objects;
  std::vector<std::unique_ptr<Component>> components;
  // A dead child is found through its parent's list, so the parent must still exist. Both move to
  // the locals and are freed together on return.
  auto takeOut = [](auto& from, auto* what, auto& into) {
    auto entry = std::find_if(from.begin(), from.end(), [&](auto& e) { return e.get() == what; });
    if (entry == from.end()) return;
    into.push_back(std::move(*entry));
    from.erase(entry);
  };
  for (auto& [object, component] : dead)
    component ? takeOut(object->components_, component, components)
              : takeOut(object->siblings(), object, objects);
  dead.clear();
}

void World::destroyPending() {
  state_->finishDoomed();
  state_->freeDead();
}

// --- routines

RunningRoutine Component::start(Routine routine) {
  RunningRoutine running;
  // Gives an empty handle: a routine needs an active object, though not an enabled component.
  if (destroyed_ || !object_->activeInTree()) return running;
  running.state_ = std::make_shared<RunningRoutine::State>();
  running.state_->routine = std::move(routine);
  hasRoutines_ = true;
  // Known before its first step, which may stop all routines of its owner.
  World::State::Running entry{this, running.state_};
  World::state().routines.push_back(entry);
  // Steps the local copy, because the routine may start others and make the vector move its
  // entries.
  World::state().step(entry);
  return running;
}

void Component::stopRoutines() {
  World::state().stopRoutines(*this);
}

void World::State::stopRoutines(Component& owner) {
  if (!std::exchange(owner.hasRoutines_, false)) return;
  // Only marks them; runRoutines removes them after its loop, which keeps its indices valid.
  for (Running& running : routines)
    if (running.owner == &owner) running.state->ended = true;
}

void World::State::step(Running& running) {
  RunningRoutine::State& state = *running.state;
  bool more = false;
  // When the routine throws, hook reports it and `more` stays false, which ends the routine.
  hook(*running.owner, "routine", [&] { more = state.routine.step(); });
  if (!more) state.ended = true;
  if (state.ended) return;

  const Wait wait = state.routine.wait();
  // Times are sums of many small steps: a hair less than asked for is enough.
  constexpr double kHair = 1e-5;
  // For example, 0.5 seconds of game time asked for at 2.0 give 2.49999. Zero means there is no
  // time to wait for.
  state.until = wait.kind == Wait::Kind::GameTime   ? Time::now() + wait.amount - kHair
                : wait.kind == Wait::Kind::RealTime ? Time::real() + wait.amount - kHair
                                                    : 0;
  // At least one frame passes in each case: 3 frames asked for in frame 10 resume in 13, 0 frames
  // in 11, and a time wait is first looked at in 11.
  int frames = wait.kind == Wait::Kind::Frames ? std::max(1, TruncToInt(wait.amount)) : 1;
  state.frame = Time::frame() + static_cast<uint64_t>(frames);
}

void World::runRoutines() {
  auto& routines = state_->routines;
  // Those that begin meanwhile have had their step of this frame.
  for (size_t i = 0, count = routines.size(); i < count; ++i) {
    // A copy, as the step may grow the vector and the shared state must outlive that.
    State::Running running = routines[i];
    RunningRoutine::State& state = *running.state;
    if (state.ended || Time::frame() < state.frame) continue;
    if (state.until > 0) {
      bool gameTime = state.routine.wait().kind == Wait::Kind::GameTime;
      if ((gameTime ? Time::now() : Time::real()) < state.until) continue;
    }
    state_->step(running);
  }
  std::erase_if(routines, [](const State::Running& running) { return running.state->ended; });
}

// --- scenes

World::State::State() {
  scenes.push_back(std::make_unique<Scene>(""));
  active = scenes.back().get();
}

World::World() : state_(std::make_unique<State>()) {
  if (current) throw std::logic_error("there is a world already");
  current = state_.get();
}

World::~World() {
  // Scenes still being built join the others, so that close ends their objects with the rest.
  for (auto& [operation, build] : state_->builds) state_->scenes.push_back(build.takeScene());
  state_->close([](Scene&) { return true; });
  state_->routines.clear();
  state_.reset();
  // Cleared last, because state() throws without it, also when called from a destructor that the
  // reset runs.
  current = nullptr;
}

bool World::exists() {
  return current != nullptr;
}

World::State& World::state() {
  if (!current) throw std::logic_error("no engine runs");
  return *current;
}

std::shared_ptr<SceneOperation> World::load(const std::string& path, bool additive, bool activate) {
  auto operation = std::make_shared<SceneOperation>();
  operation->path_ = path;
  operation->additive_ = additive;
  operation->allowed_ = activate;
  state().operations.push_back(operation);
  return operation;
}

std::shared_ptr<SceneOperation> World::unload(const std::string& path) {
  auto operation = load(path);
  operation->unload_ = true;
  return operation;
}

Scene* World::scene(const std::string& path) {
  for (auto& scene : state().scenes)
    if (scene->path == path) return scene.get();
  return nullptr;
}

Scene* World::activeScene() {
  return state().active;
}

void World::loadScenes() {
  for (auto& operation : state_->operations)
    if (operation->progress_ == 0) state_->load(*operation);
}

void World::State::load(SceneOperation& operation) {
  const bool begun = builds.contains(&operation);
  if (!begun) {
    operation.failed_ = operation.unload_ ? !scene(operation.path_)
                                          : Assets::resource<Template>(operation.path_).failed();
    if (operation.failed_) Log::error("there is no scene {}", operation.path_);
  }
  // Only a load held back from activation is built ahead in slices. One allowed from the beginning
  // goes straight to 0.9 and is filled at its activation; one allowed halfway finishes its slices
  // first.
  const bool ahead = !operation.allowed_ && !operation.failed_ && !operation.unload_;
  if ((begun || ahead) && !build(operation)) return;
  operation.progress_ = 0.9f;
}

bool World::State::build(const SceneOperation& operation) {
  constexpr double kShare = 0.003;  // of a frame, in seconds
  const std::string& path = operation.path_;
  SceneBuild& build =
      builds.try_emplace(&operation, Assets::resource<Template>(path), path).first->second;
  const double begin = Time::real();
  // With a stepped clock the build is completed in one call, whatever time it takes; otherwise it
  // stops after 3 ms and goes on at the next call.
  while (Clock::instance().stepped() || Time::real() - begin < kShare)
    if (!build.advance()) return true;
  return false;
}

void World::activateScenes() {
  auto& operations = state_->operations;
  // Hooks of a new scene may ask for the next one.
  for (size_t i = 0, count = operations.size(); i < count; ++i) {
    // The copy keeps the operation alive while hooks append to the vector and move its entries.
    std::shared_ptr<SceneOperation> operation = operations[i];
    if (operation->progress_ == 0 || !operation->allowed_) continue;
    if (!operation->failed_) state_->activate(*operation);
    operation->progress_ = 1;
    operation->done_ = true;
  }
  std::erase_if(operations, [](auto& operation) { return operation->done_; });
}

// Ends all that lives in some scenes. Destroyed hooks may leave new objects behind, which end too.
void World::State::close(const std::function<bool(Scene&)>& which) {
  std::vector<Scene*> closing;
  for (auto& scene : scenes)
    if (which(*scene)) closing.push_back(scene.get());
  if (which(survivors)) closing.push_back(&survivors);

  finishDoomed();
  // Rounds repeat until one finds no root that is not gone yet. Roots are reached by index, since
  // hooks can make the lists grow meanwhile.
  for (bool found = true; found;) {
    found = false;
    for (Scene* scene : closing)
      for (size_t i = 0; i < scene->roots_.size(); ++i) {
        if (scene->roots_[i]->gone_) continue;
        scene->roots_[i]->destroyNow();
        found = true;
      }
    finishDoomed();
  }
  freeDead();
}

void World::State::activate(SceneOperation& operation) {
  auto leaves = [&](Scene& scene) {
    if (&scene == &survivors) return false;
    return operation.unload_ ? scene.path == operation.path_ : !operation.additive_;
  };
  if (operation.unload_ || !operation.additive_) {
    close(leaves);
    std::erase_if(scenes, [&](auto& scene) { return leaves(*scene); });
  }
  if (operation.unload_) {
    // Keeps at least one scene, so that active has something to point to.
    if (scenes.empty()) scenes.push_back(std::make_unique<Scene>(""));
    active = scenes.front().get();
    return;
  }
  auto built = builds.extract(&operation);
  scenes.push_back(built ? built.mapped().takeScene() : std::make_unique<Scene>(operation.path_));
  Scene& scene = *scenes.back();
  // Set before the scene is released or filled, so hooks that ask for the active scene get the new
  // one.
  if (!operation.additive_) active = &scene;
  built ? built.mapped().release() : Assets::resource<Template>(operation.path_).fill(scene);
}

// --- look-ups

void World::walkRoots(const std::function<bool(Object&)>& visit) {
  if (!current) return;  // pure logic runs without an engine, and finds nothing
  auto walk = [&](Scene& scene) {
    for (size_t i = 0; i < scene.roots_.size(); ++i)
      if (!scene.roots_[i]->destroyed_ && visit(*scene.roots_[i])) return true;
    return false;
  };
  State& all = state();
  if (walk(all.survivors)) return;
  for (size_t i = 0; i < all.scenes.size(); ++i)
    if (walk(*all.scenes[i])) return;
}

Object* World::tagged(std::string_view tag) {
  Object* found = nullptr;
  walkRoots([&](Object& root) {
    // The assignment records the match, and its value stops the walk. Survivors are searched
    // first, then the scenes in list order.
    return State::visitActive(root, [&](Object& o) { return o.tag == tag && (found = &o); });
  });
  return found;
}
