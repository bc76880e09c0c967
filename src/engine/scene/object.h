#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/math.h"
#include "engine/scene/component.h"

class Scene;

// A node of the one tree that holds sprites, effects and interface elements alike.
//
// Placement: an object covers an area of `size` (none for sprites) around its pivot. Its anchors
// are two points of its parent's area as fractions; between them the area stretches with the
// parent. Its position is the way from the anchor point to its pivot. Under a parent without size
// this is simply the offset from the parent. World units are 100 pixels with y upwards; a canvas
// converts its own pixels.
class Object final : public Referable {
 public:
  // Makes an object in the active scene, or below `parent` at no offset and on its render layer.
  static Object& create(std::string name, Object* parent = nullptr);
  ~Object() override;

  std::string name;
  std::string tag;
  int layer = 0;  // cameras choose layers; 0 to 31

  // --- tree
  Object* parent() const { return parent_; }
  bool isBelow(const Object& other) const;  // also true for itself
  // With keepWorld the object stays where it is on the screen, otherwise its own values stay.
  void setParent(Object* parent, bool keepWorld = true);
  int childCount() const;  // without those about to be destroyed
  Object* child(int index) const;
  std::vector<Object*> children() const;  // a copy, safe to walk while the tree changes
  // For walks that run every frame: no copy, and those about to be destroyed are among them.
  const std::vector<std::unique_ptr<Object>>& allChildren() const { return children_; }
  Object* find(std::string_view path) const;  // a child by name, or "a/b"; none when missing
  int index() const;                          // among its siblings
  void moveTo(int index);
  void moveFirst() { moveTo(0); }
  void moveLast();
  Scene* scene() const;
  void surviveScenes();  // moves it to the roots that scene loads leave alone

  // --- activity
  bool isActive() const { return active_; }            // its own switch
  bool activeInTree() const { return activeInTree_; }  // its own and those of all parents
  void setActive(bool active);
  bool destroyed() const { return destroyed_; }
  void destroy();  // at the end of the frame; look-ups, steps and drawing skip it from now on
  void destroyNow();

  // --- placement
  Vec2 position() const { return position_; }
  void setPosition(Vec2 position);
  Vec2 size() const { return size_; }  // of the area, stretching included
  // The area's size less what lies between the anchors.
  Vec2 sizeDelta() const { return sizeDelta_; }
  void setSizeDelta(Vec2 delta);
  void setSize(Vec2 size);
  Vec2 anchorMin() const { return anchorMin_; }
  Vec2 anchorMax() const { return anchorMax_; }
  void setAnchors(Vec2 min, Vec2 max);  // position and sizeDelta stay as they are
  Vec2 pivot() const { return pivot_; }
  void setPivot(Vec2 pivot);
  Rect rect() const;                            // the area seen from the pivot
  Rect worldRect() const;                       // and in the world, unless something turns it
  float rotation() const { return rotation_; }  // degrees, anticlockwise
  void setRotation(float degrees);
  Vec2 scale() const { return scale_; }
  void setScale(Vec2 scale);
  void setScale(float scale) { setScale({scale, scale}); }
  float depth() const { return depth_; }  // among drawings of equal order: smaller lies in front
  void setDepth(float depth);
  float worldDepth() const;

  Vec2 localPosition() const;  // from the parent's pivot, whatever the anchors
  void setLocalPosition(Vec2 position);
  Vec2 worldPosition() const { return toWorld().origin(); }
  void setWorldPosition(Vec2 position);
  // Added up and multiplied over all parents, so that a mirrored object reads as mirrored.
  float worldRotation() const;
  void setWorldRotation(float degrees);
  Vec2 worldScale() const;
  const Affine& toWorld() const;
  // Counts up whenever the world placement or the area changes: for whoever keeps derived values.
  uint32_t placementVersion() const;

  // --- components
  template <class T>
  T& add() {
    return add<T>([](T&) {});
  }
  // `prepare` sets fields before the created hook runs.
  template <class T, class Prepare>
  T& add(Prepare&& prepare) {
    T& added = static_cast<T&>(attach(std::make_unique<T>(), ComponentTraits::of<T>()));
    prepare(added);
    bring(added);
    return added;
  }

  const std::vector<std::unique_ptr<Component>>& components() const { return components_; }

  // T is a component type or an interface that components implement. None when there is none.
  template <class T>
  T* get() const {
    for (auto& c : components_)
      if (T* match = as<T>(*c)) return match;
    return nullptr;
  }
  template <class T>
  std::vector<T*> getAll() const {
    std::vector<T*> found;
    for (auto& c : components_)
      if (T* match = as<T>(*c)) found.push_back(match);
    return found;
  }
  // On this object or below it, depth first. Inactive objects count only when asked for.
  template <class T>
  T* below(bool withInactive = false) const {
    if (destroyed_ || (!withInactive && !activeInTree_)) return nullptr;
    if (T* match = get<T>()) return match;
    for (auto& c : children_)
      if (T* match = c->below<T>(withInactive)) return match;
    return nullptr;
  }
  template <class T>
  std::vector<T*> allBelow(bool withInactive = false) const {
    std::vector<T*> found;
    collect(found, withInactive);
    return found;
  }
  // On this object or the nearest parent that has one.
  template <class T>
  T* above() const {
    for (const Object* o = this; o; o = o->parent_)
      if (T* match = o->get<T>()) return match;
    return nullptr;
  }

 private:
  friend class Component;
  friend class World;
  friend class LayoutBuilder;

  Object() = default;
  Component& attach(std::unique_ptr<Component> component, ComponentTraits traits);
  static void bring(Component& component);  // runs its created and enabled hooks when active

  template <class T>
  static T* as(Component& component) {
    if (component.destroyed_) return nullptr;
    if constexpr (std::is_same_v<T, Component>) {
      return &component;
    } else if constexpr (std::is_final_v<T>) {
      return typeid(component) == typeid(T) ? static_cast<T*>(&component) : nullptr;
    } else {
      return dynamic_cast<T*>(&component);
    }
  }
  template <class T>
  void collect(std::vector<T*>& found, bool withInactive) const {
    if (destroyed_ || (!withInactive && !activeInTree_)) return;
    for (auto& c : components_)
      if (T* match = as<T>(*c)) found.push_back(match);
    for (auto& c : children_) c->collect(found, withInactive);
  }

  std::vector<std::unique_ptr<Object>>& siblings() const;
  void moveInto(Object* parent, Scene* scene);
  Vec2 anchorPoint() const;
  void moved();    // its world placement, and that of all below it, has to be worked out anew
  void resized();  // its area follows from its parent's, its anchors or its own size
  void fitSize(std::vector<Component*>& changed);

  Object* parent_ = nullptr;
  Scene* scene_ = nullptr;  // of a root
  std::vector<std::unique_ptr<Object>> children_;
  std::vector<std::unique_ptr<Component>> components_;
  bool active_ = true, activeInTree_ = false, destroyed_ = false;
  bool building_ = false;  // a template is at work on it: its hooks wait
  bool gone_ = false;      // its destruction is over but for the memory

  Vec2 position_, size_, sizeDelta_, anchorMin_{0.5f, 0.5f}, anchorMax_{0.5f, 0.5f};
  Vec2 pivot_{0.5f, 0.5f}, scale_{1, 1};
  float rotation_ = 0, depth_ = 0;
  mutable Affine toWorld_;
  mutable bool stale_ = true;
  uint32_t version_ = 0;
};
