#pragma once
#include <cstdint>
#include <type_traits>

#include "engine/base/ref.h"
#include "engine/base/routine.h"

class Fields;
class Object;

// What the engine has to know of a component type to step it.
struct ComponentTraits {
  enum : uint8_t { kFrame = 1, kPlay = 2, kLateFrame = 4 };
  uint8_t steps = 0;
  int16_t order = 0;

  template <class T>
  static constexpr ComponentTraits of();
};

// A part of an object: what it draws, does or reacts to. Override the hooks that are needed; a
// component without a frame hook costs nothing per frame.
class Component : public Referable {
 public:
  Component() = default;
  ~Component() override;

  Object& object() const { return *object_; }
  bool isEnabled() const { return enabled_; }
  void setEnabled(bool enabled);
  // Enabled, on an object that is active with all its parents, and not about to be destroyed.
  bool live() const { return live_; }
  bool destroyed() const { return destroyed_; }
  void destroy();  // at the end of the frame; look-ups and steps skip it from now on
  void destroyNow();

  // The first step runs inside this call, then one a frame. Refused (none) while the object is
  // inactive. Ends with the component or when its object is deactivated.
  RunningRoutine start(Routine routine);
  void stopRoutines();

  // Lists the values that a layout can set. Call the base's list first when there is one.
  virtual void fields(Fields&) {}

  virtual void onCreate() {}  // inside the call that adds it, after its fields are set;
                              // on an inactive object when that is first activated
  virtual void onStart() {}   // once, before its first frame
  virtual void onFrame() {}
  virtual void onPlay() {}  // after frame steps and routines: effects move on
  virtual void onLateFrame() {}
  virtual void onEnable() {}
  virtual void onDisable() {}
  virtual void onResize() {}  // its object's area has another size
  virtual void onDestroy() {}
  virtual void onPause(bool paused) {
    (void)paused;
  }  // the application went to the back or returned

  // Frame steps run in this order, managers first; equal ones in order of creation. Declare a
  // constant of the same name in a component to move it.
  static constexpr int kStepOrder = 0;

 private:
  friend class Object;
  friend class World;
  friend class LayoutBuilder;

  Object* object_ = nullptr;
  uint64_t serial_ = 0;  // counts up with every component made
  ComponentTraits traits_;
  bool enabled_ = true, live_ = false, destroyed_ = false, hasRoutines_ = false;
  // Which hooks have run. `gone_`: all of them, references read none.
  bool created_ = false, shown_ = false, started_ = false, gone_ = false;
};

template <class T>
constexpr ComponentTraits ComponentTraits::of() {
  ComponentTraits traits;
  if constexpr (!std::is_same_v<decltype(&T::onFrame), void (Component::*)()>)
    traits.steps |= kFrame;
  if constexpr (!std::is_same_v<decltype(&T::onPlay), void (Component::*)()>) traits.steps |= kPlay;
  if constexpr (!std::is_same_v<decltype(&T::onLateFrame), void (Component::*)()>)
    traits.steps |= kLateFrame;
  traits.order = T::kStepOrder;
  return traits;
}
