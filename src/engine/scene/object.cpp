/*
 * Keeps the object tree, its placement values and the components that hang on it. Ownership runs
 * downwards through the lists that siblings() picks, from the scene's roots or the parent's
 * children. World placement is worked out lazily: a setter calls moved(), which marks an object
 * and what lies below as stale, and toWorld() computes it when someone asks. Sizes are worked out
 * at once, by resized(), which then tells the components. Destruction has two steps, condemn now
 * and finish later, so lists can hold destroyed entries that look-ups must skip.
 */
#include "engine/scene/object.h"

#include <algorithm>

#include "engine/base/log.h"
#include "engine/scene/world_state.h"

// --- components

Component::~Component() = default;

void Component::setEnabled(bool enabled) {
  if (enabled_ == enabled) return;
  enabled_ = enabled;
  // While a layout is still at work on the object, the switch is merely noted.
  if (object_ && !object_->building_) World::state().refresh(*this);
}

// Condemns at once but leaves finish for later, through the doomed list; destroyNow does both in
// one go.
void Component::destroy() {
  if (destroyed_) return;
  World::state().condemn(*this);
  World::state().doomed.push_back({object_, this});
}

void Component::destroyNow() {
  World::state().condemn(*this);
  World::state().finish(*this);
}

Component& Object::attach(std::unique_ptr<Component> component, ComponentTraits traits) {
  Component& added = *component;
  added.object_ = this;
  added.traits_ = traits;
  added.serial_ = ++World::state().serial;
  // A component added to a destroyed object counts as destroyed from the start, so get() passes
  // over it.
  added.destroyed_ = destroyed_;
  components_.push_back(std::move(component));
  return added;
}

void Object::bring(Component& component) {
  World::state().refresh(component);
}

// --- tree

Object& Object::create(std::string name, Object* parent) {
  std::unique_ptr<Object> made(new Object);
  Object& object = *made;
  object.name = std::move(name);
  object.parent_ = parent;
  object.scene_ = parent ? nullptr : World::activeScene();
  if (parent) object.layer = parent->layer;
  // Parent and scene must be set by now, since siblings() chooses the list from them.
  object.siblings().push_back(std::move(made));
  if (parent && parent->destroyed_) object.destroy();
  World::state().refresh(object);
  return object;
}

Object::~Object() = default;

std::vector<std::unique_ptr<Object>>& Object::siblings() const {
  return parent_ ? parent_->children_ : scene_->roots_;
}

Scene* Object::scene() const {
  return parent_ ? parent_->scene() : scene_;
}

bool Object::isBelow(const Object& other) const {
  for (const Object* o = this; o; o = o->parent_)
    if (o == &other) return true;
  return false;
}

// Calls siblings() twice on purpose: before the change it gives the list to leave, afterwards the
// one to join. In between, `moving` owns the object.
void Object::moveInto(Object* parent, Scene* scene) {
  auto& from = siblings();
  auto self = std::find_if(from.begin(), from.end(), [&](auto& o) { return o.get() == this; });
  std::unique_ptr<Object> moving = std::move(*self);
  from.erase(self);
  parent_ = parent;
  scene_ = parent ? nullptr : scene;
  siblings().push_back(std::move(moving));
  moved();
}

void Object::setParent(Object* parent, bool keepWorld) {
  if (parent == parent_ || destroyed_) return;
  if (parent && parent->isBelow(*this)) {
    Log::error("{} can't become a child of {}, which lies below it", name, parent->name);
    return;
  }
  // Taken before the move, because these values depend on the old parents.
  const Vec2 place = worldPosition(), scale = worldScale(), size = size_;
  const float rotation = worldRotation();
  moveInto(parent, scene());
  resized();
  if (keepWorld) {
    // With a world scale of 2 under a new parent of 4, its own scale becomes 0.5. An axis on which
    // the parent's scale is 0 can't be divided by and takes the old world scale.
    Vec2 outer = parent ? parent->worldScale() : Vec2{1, 1};
    setScale(
        {outer.x != 0 ? scale.x / outer.x : scale.x, outer.y != 0 ? scale.y / outer.y : scale.y});
    setWorldRotation(rotation);
    setSize(size);
    setWorldPosition(place);
  }
  if (parent && parent->destroyed_) destroy();
  World::state().refresh(*this);
}

void Object::surviveScenes() {
  if (destroyed_ || scene() == &World::state().survivors) return;
  // Does nothing for a root; anything else becomes a root of its own scene first and keeps its
  // place in the world.
  setParent(nullptr);
  moveInto(nullptr, &World::state().survivors);
}

int Object::childCount() const {
  return static_cast<int>(std::count_if(children_.begin(), children_.end(),
                                        [](auto& child) { return !child->destroyed_; }));
}

// Destroyed children don't use up the index, in agreement with childCount() and index(). An index
// out of range gives none.
Object* Object::child(int index) const {
  for (auto& child : children_)
    if (!child->destroyed_ && index-- == 0) return child.get();
  return nullptr;
}

std::vector<Object*> Object::children() const {
  std::vector<Object*> list;
  list.reserve(children_.size());
  for (auto& child : children_)
    if (!child->destroyed_) list.push_back(child.get());
  return list;
}

Object* Object::find(std::string_view path) const {
  const size_t end = path.find('/');
  const std::string_view first = path.substr(0, end);
  for (auto& child : children_) {
    if (child->destroyed_ || child->name != first) continue;
    if (end == path.npos) return child.get();
    // Names may repeat: if this child lacks the rest of the path, the next one of the same name is
    // tried.
    if (Object* found = child->find(path.substr(end + 1))) return found;
  }
  return nullptr;
}

int Object::index() const {
  int index = 0;
  for (auto& other : siblings()) {
    if (other.get() == this) break;
    if (!other->destroyed_) ++index;
  }
  return index;
}

// The index counts without the object itself, which is taken out first: in a, b, c, moving a to 1
// gives b, a, c. Too large an index puts it last.
void Object::moveTo(int index) {
  auto& list = siblings();
  auto self = std::find_if(list.begin(), list.end(), [&](auto& o) { return o.get() == this; });
  std::unique_ptr<Object> moving = std::move(*self);
  list.erase(self);
  auto at = list.begin();
  while (at != list.end() && ((*at)->destroyed_ || index-- > 0)) ++at;
  list.insert(at, std::move(moving));
}

void Object::moveLast() {
  moveTo(static_cast<int>(siblings().size()));
}

void Object::setActive(bool active) {
  if (active_ == active) return;
  active_ = active;
  World::state().refresh(*this);
}

void Object::destroy() {
  if (destroyed_) return;
  World::state().condemn(*this);
  World::state().doomed.push_back({this, nullptr});
}

void Object::destroyNow() {
  World::state().condemn(*this);
  World::state().finish(*this);
}

// --- placement

void Object::moved() {
  // What is stale already has only stale things below it.
  if (stale_) return;
  stale_ = true;
  ++version_;
  for (auto& child : children_) child->moved();
}

// Several moves between two calls raise the version by one, as moved() stops at what is already
// stale.
uint32_t Object::placementVersion() const {
  toWorld();  // from here on every change counts
  return version_;
}

// Refreshes the parents first, so nothing fresh ever lies below something stale; moved() relies on
// that when it stops early.
const Affine& Object::toWorld() const {
  if (stale_) {
    Affine own = Affine::of(localPosition(), rotation_, scale_);
    toWorld_ = parent_ ? parent_->toWorld() * own : own;
    stale_ = false;
  }
  return toWorld_;
}

// Under a parent 200 wide, anchors at 0 and 1 with a delta of -40 give a width of 160. If the size
// stays the same, nothing below can change either and the walk ends.
void Object::fitSize(std::vector<Component*>& changed) {
  Vec2 size = sizeDelta_;
  if (parent_) size += parent_->size_ * (anchorMax_ - anchorMin_);
  if (size == size_) return;
  size_ = size;
  moved();
  for (auto& component : components_)
    if (component->created_ && !component->destroyed_) changed.push_back(component.get());
  for (auto& child : children_) child->fitSize(changed);
}

void Object::resized() {
  // Hooks wait until the walk is over, so each finds the sizes around it settled.
  std::vector<Component*> changed;
  fitSize(changed);
  for (Component* component : changed)
    World::State::hook(*component, "resize", [&] { component->onResize(); });
}

void Object::setPosition(Vec2 position) {
  if (position == position_) return;
  position_ = position;
  moved();
}

void Object::setSizeDelta(Vec2 delta) {
  sizeDelta_ = delta;
  resized();
}

// Solves fitSize() for the delta: a width of 160 stretched in a parent of 200 needs -40.
void Object::setSize(Vec2 size) {
  setSizeDelta(parent_ ? size - parent_->size_ * (anchorMax_ - anchorMin_) : size);
}

void Object::setAnchors(Vec2 min, Vec2 max) {
  if (min == anchorMin_ && max == anchorMax_) return;
  anchorMin_ = min;
  anchorMax_ = max;
  // Needed besides resized(), which does nothing when the anchors shift but the size stays equal.
  moved();
  resized();
}

void Object::setPivot(Vec2 pivot) {
  if (pivot == pivot_) return;
  pivot_ = pivot;
  moved();
  // Its area lies elsewhere now, seen from the place that its components draw around.
  for (Component* component : getAll<Component>())
    if (component->created_)
      World::State::hook(*component, "resize", [&] { component->onResize(); });
}

// A size of 180 by 72 with pivot (0, 1) gives an area from (0, -72) to (180, 0).
Rect Object::rect() const {
  return {-pivot_.x * size_.x, -pivot_.y * size_.y, size_.x, size_.y};
}

Rect Object::worldRect() const {
  const Rect area = rect();
  const Vec2 from = toWorld() * area.min(), size = toWorld() * area.max() - from;
  return {from.x, from.y, size.x, size.y};
}

void Object::setRotation(float degrees) {
  if (degrees == rotation_) return;
  rotation_ = degrees;
  moved();
}

void Object::setScale(Vec2 scale) {
  if (scale == scale_) return;
  scale_ = scale;
  moved();
}

// Depth is no part of toWorld(), so nothing becomes stale and the placement version stays.
void Object::setDepth(float depth) {
  depth_ = depth;
}

float Object::worldDepth() const {
  return parent_ ? parent_->worldDepth() + depth_ : depth_;
}

// The pivot also chooses the point between the anchors: with anchors 0 and 1 and pivot 0.5 it is
// the middle of the parent's area.
Vec2 Object::anchorPoint() const {
  if (!parent_) return {};
  const Rect area = parent_->rect();
  return area.min() + area.size() * (anchorMin_ + (anchorMax_ - anchorMin_) * pivot_);
}

Vec2 Object::localPosition() const {
  return anchorPoint() + position_;
}

void Object::setLocalPosition(Vec2 position) {
  setPosition(position - anchorPoint());
}

void Object::setWorldPosition(Vec2 position) {
  setLocalPosition(parent_ ? parent_->toWorld().inverse() * position : position);
}

Vec2 Object::worldScale() const {
  return parent_ ? parent_->worldScale() * scale_ : scale_;
}

// Under a mirrored parent, turns go the other way round.
float Object::worldRotation() const {
  if (!parent_) return rotation_;
  const Vec2 outer = parent_->worldScale();
  return parent_->worldRotation() + (outer.x * outer.y < 0 ? -rotation_ : rotation_);
}

// Undoes worldRotation(): under a mirrored parent at 30 degrees, a wanted 50 makes its own
// rotation -20, since 30 + 20 is 50.
void Object::setWorldRotation(float degrees) {
  if (!parent_) return setRotation(degrees);
  const Vec2 outer = parent_->worldScale();
  const float turn = degrees - parent_->worldRotation();
  setRotation(outer.x * outer.y < 0 ? -turn : turn);
}
