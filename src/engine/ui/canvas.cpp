/*
 * Fits root canvases to the window or a camera, gathers the graphics below each canvas, and draws
 * them or finds those under a touch. collect() walks the tree into elements_ in drawing order,
 * each with its opacity and an index into clips_, taken from the Group and Viewport components on
 * the way; draw, allShown and touchedAt read that result. The list of canvases is shared, and
 * fitAll must have run before isOnWindow is asked, because it fills windowAreas.
 */
#include "engine/ui/canvas.h"

#include <algorithm>

#include "engine/engine.h"
#include "engine/scene/fields.h"
#include "engine/scene/object.h"
#include "engine/ui/graphic.h"

namespace {
std::vector<Canvas*> canvases;
std::vector<const Object*> windowAreas;  // objects whose canvas fills the window
constexpr float kWindowHalfHeight = 5.4f;

// Rects that lie apart give a size of 0, not a negative one: x from 0 to 4 and from 6 to 8 yields
// x 6, width 0.
Rect common(Rect a, Rect b) {
  const float x = std::max(a.x, b.x), y = std::max(a.y, b.y);
  return {x, y, std::max(0.0f, std::min(a.x + a.w, b.x + b.w) - x),
          std::max(0.0f, std::min(a.y + a.h, b.y + b.h) - y)};
}
}  // namespace

Canvas::Canvas() {
  canvases.push_back(this);
}

Canvas::~Canvas() {
  std::erase(canvases, this);
}

void Canvas::fields(Fields& f) {
  Layered::fields(f);
  f.oneOf("place", place,
          {{"world", Place::World}, {"camera", Place::Camera}, {"window", Place::Window}});
  f("camera", camera)("overrideSorting", overrideSorting)("reference", reference);
  f("match", match)("pixelUnits", pixelUnits)("cover", cover);
}

// Climbs to the top and keeps the last canvas found, the outermost, whether it is switched on or
// not.
const Canvas& Canvas::root() const {
  const Canvas* root = this;
  for (const Object* o = object().parent(); o; o = o->parent())
    if (const Canvas* outer = o->get<Canvas>()) root = outer;
  return *root;
}

bool Canvas::isRoot() const {
  return !object().parent() || !object().parent()->above<Canvas>();
}

const Camera* Canvas::shownBy() const {
  return camera ? camera.get() : Camera::main();
}

Rect Canvas::windowView() {
  const Vec2 size = Screen::size();
  const float half = kWindowHalfHeight * size.x / size.y;
  return {-half, -kWindowHalfHeight, half * 2, kWindowHalfHeight * 2};
}

void Canvas::fit() {
  if (place == Place::World || !isRoot()) return;
  const Camera* shown = place == Place::Camera ? shownBy() : nullptr;
  if (place == Place::Camera && !shown) return;
  const Rect view = shown ? shown->view() : windowView();
  const Vec2 pixels = shown ? shown->targetSize() : Screen::size();

  const Vec2 rates = pixels / reference;
  // With rates of 2 and 4, cover picks 4 and the default 2. A match of 0 or more blends their
  // logarithms instead: 0.5 gives 2 to the power of 1.5, about 2.83.
  float scale = cover ? std::max(rates.x, rates.y) : std::min(rates.x, rates.y);
  if (match >= 0) scale = std::exp2(lerp(std::log2(rates.x), std::log2(rates.y), match));
  if (pixelUnits) scale = 1;
  // Put this way round, the test also turns back NaN, which empty sizes can lead to.
  if (!(scale > 0)) return;

  Object& o = object();
  const Vec2 size = pixels / scale;
  const Vec2 outer = o.parent() ? o.parent()->worldScale() : Vec2{1, 1};
  // Makes the canvas as high as the view: 540 units in a view of 10.8 need a world scale of 0.02.
  // The parent's scale is divided out, as it is multiplied in again.
  const Vec2 unit = Vec2{1, 1} * (view.h / size.y) / outer;
  if (o.pivot() != Vec2{0.5f, 0.5f}) o.setPivot({0.5f, 0.5f});
  if (o.size() != size) o.setSize(size);
  if (o.scale() != unit) o.setScale(unit);
  if (o.worldPosition() != view.center()) o.setWorldPosition(view.center());
}

void Canvas::fitAll() {
  windowAreas.clear();
  for (Canvas* canvas : canvases) {
    if (canvas->destroyed()) continue;
    canvas->fit();
    if (canvas->place == Place::Window && canvas->isRoot())
      windowAreas.push_back(&canvas->object());
  }
}

// Answers from the last fitAll; the stored pointers are only compared.
bool Canvas::isOnWindow(const Object& object) {
  for (const Object* o = &object; o; o = o->parent())
    if (std::find(windowAreas.begin(), windowAreas.end(), o) != windowAreas.end()) return true;
  return false;
}

float Canvas::scaleFactor() const {
  const Vec2 unit = object().worldScale();
  // The difference of two points cancels the view's offset and leaves window pixels per canvas
  // unit.
  return (worldToWindow({0, unit.y}) - worldToWindow({})).y;
}

Vec2 Canvas::windowToWorld(Vec2 pixels) const {
  const Canvas& outer = root();
  if (outer.place == Place::Window) {
    const Rect view = windowView();
    return view.min() + pixels / Screen::size() * view.size();
  }
  const Camera* shown = outer.shownBy();
  if (!shown) return {};
  // A camera with a target counts in the target's pixels: 960 of 1920 window pixels become 240 in
  // a target 480 wide.
  if (shown->target) pixels = pixels / Screen::size() * shown->target->size();
  return shown->screenToWorld(pixels);
}

Vec2 Canvas::worldToWindow(Vec2 world) const {
  const Canvas& outer = root();
  if (outer.place == Place::Window) {
    const Rect view = windowView();
    return (world - view.min()) / view.size() * Screen::size();
  }
  const Camera* shown = outer.shownBy();
  if (!shown) return {};
  const Vec2 pixels = shown->worldToScreen(world);
  return shown->target ? pixels / shown->target->size() * Screen::size() : pixels;
}

// A nested canvas is gathered by an outer one and draws on its own only with overrideSorting. An
// outer canvas that is switched off hides it either way.
bool Canvas::drawsItself() const {
  bool inside = false;
  for (const Object* o = object().parent(); o; o = o->parent()) {
    const Canvas* outer = o->get<Canvas>();
    if (outer && !outer->isEnabled()) return false;
    inside = inside || outer;
  }
  return !inside || overrideSorting;
}

bool Canvas::seenBy(const Camera* viewer) const {
  if (!drawsItself()) return false;
  // The outermost canvas decides, whatever place a nested one has. A null viewer matches window
  // canvases alone, which no camera sees.
  const Canvas& outer = root();
  switch (outer.place) {
    case Place::Window:
      return !viewer;
    case Place::Camera:
      return viewer && viewer == outer.shownBy();
    case Place::World:
      return viewer;
  }
  return false;
}

void Canvas::collect() {
  elements_.clear();
  clips_.clear();
  int clip = -1;
  const Object* outer = object().parent();
  // A nested canvas that draws itself must still be cut by the viewports above it. Each step
  // intersects with the one before, so the last clip holds them all.
  for (const Object* o = outer; o; o = o->parent()) {
    const Viewport* viewport = o->get<Viewport>();
    if (!viewport || !viewport->live()) continue;
    clips_.push_back(clip < 0 ? viewport->area() : common(clips_.back(), viewport->area()));
    clip = static_cast<int>(clips_.size()) - 1;
  }
  collect(object(), outer ? Group::opacityOf(*outer) : 1, clip);
}

void Canvas::collect(Object& o, float opacity, int clip) {
  int inner = clip;
  const size_t own = elements_.size();
  for (const auto& component : o.components()) {
    const std::type_info& type = typeid(*component);
    if (type == typeid(Canvas) && component.get() != this) {
      // One that is switched off hides all below it; others may be drawn on their own.
      if (!component->live() || static_cast<Canvas&>(*component).overrideSorting) return;
    } else if (!component->live()) {
      continue;
    } else if (type == typeid(Group)) {
      const auto& group = static_cast<Group&>(*component);
      opacity = group.opacity * (group.ignoreParents ? 1 : opacity);
    } else if (type == typeid(Viewport)) {
      const Rect area = static_cast<Viewport&>(*component).area();
      // Clips are passed on as indices, which stay valid when the vector grows. This one goes to
      // `inner`: a viewport cuts what lies below its object, not the object's own graphics.
      clips_.push_back(clip < 0 ? area : common(clips_[static_cast<size_t>(clip)], area));
      inner = static_cast<int>(clips_.size()) - 1;
    } else if (auto* graphic = dynamic_cast<Graphic*>(component.get())) {
      elements_.push_back({graphic, opacity, clip});
    }
  }
  // A group may come after a graphic in the component list, so the final opacity is written once
  // all are seen: 0.8 from above and a group of 0.5 give 0.4.
  for (size_t i = own; i < elements_.size(); ++i) elements_[i].opacity = opacity;
  for (const auto& child : o.allChildren())
    if (child->activeInTree() && !child->destroyed()) collect(*child, opacity, inner);
}

void Canvas::draw(DrawList& list) {
  collect();
  const float pixels = list.pixelsPerUnit * std::abs(object().worldScale().y);
  for (const Element& element : elements_) {
    // Without this, an element that has no clip would keep the one before it.
    list.clip.reset();
    if (element.clip >= 0) list.clip = clips_[static_cast<size_t>(element.clip)];
    element.graphic->draw(list, element.opacity, pixels);
  }
}

std::vector<Canvas::Shown> Canvas::allShown() {
  fitAll();
  std::vector<Shown> shown;
  for (Canvas* canvas : canvases) {
    if (!canvas->live() || !canvas->drawsItself()) continue;
    canvas->collect();
    for (const Element& element : canvas->elements_) {
      shown.push_back({element.graphic, element.opacity, std::nullopt});
      if (element.clip >= 0) shown.back().clip = canvas->clips_[static_cast<size_t>(element.clip)];
    }
  }
  return shown;
}

std::vector<Graphic*> Canvas::touchedAt(Vec2 windowPixels) {
  fitAll();
  std::vector<Canvas*> shown;
  for (Canvas* canvas : canvases)
    if (canvas->live() && canvas->drawsItself()) shown.push_back(canvas);
  std::sort(shown.begin(), shown.end(), [](const Canvas* a, const Canvas* b) {
    // Front first: window canvases before the others, then the higher sort key.
    const bool onWindow = isOnWindow(a->object());
    if (onWindow != isOnWindow(b->object())) return onWindow;
    return b->sortKey() < a->sortKey();
  });

  std::vector<Graphic*> touched;
  for (Canvas* canvas : shown) {
    // Of cameras side by side, each answers for its own part of the window.
    const Canvas& outer = canvas->root();
    const Camera* camera = outer.place == Place::Window ? nullptr : outer.shownBy();
    // The viewport is in shares of the window: pixel 1440 of 1920 is at 0.75, outside a camera
    // that fills the left half.
    if (camera && !camera->viewport.contains(windowPixels / Screen::size())) continue;
    canvas->collect();
    const Vec2 point = canvas->windowToWorld(windowPixels);
    // Backwards, as what is drawn last lies on top.
    for (auto e = canvas->elements_.rbegin(); e != canvas->elements_.rend(); ++e) {
      const Object& object = e->graphic->object();
      if (!e->graphic->touchable || !Group::blocksTouchesOf(object)) continue;
      // Clips are in world coordinates, as is the point; accepts gets it in the graphic's own.
      if (e->clip >= 0 && !canvas->clips_[static_cast<size_t>(e->clip)].contains(point)) continue;
      if (e->graphic->accepts(object.toWorld().inverse() * point)) touched.push_back(e->graphic);
    }
  }
  return touched;
}

void Group::fields(Fields& f) {
  f("opacity", opacity)("interactable", interactable)("blocksTouches", blocksTouches);
  f("ignoreParents", ignoreParents);
}

namespace {
// Visits the groups that act on an object, from the inside out, until `visit` returns false.
template <class Visit>
void eachGroup(const Object& object, const Visit& visit) {
  for (const Object* o = &object; o; o = o->parent()) {
    const Group* group = o->get<Group>();
    // A group that is not live has no say, and its ignoreParents does not count either. A live one
    // with ignoreParents is still visited itself before the walk ends.
    if (!group || !group->live()) continue;
    if (!visit(*group) || group->ignoreParents) return;
  }
}
}  // namespace

float Group::opacityOf(const Object& object) {
  float opacity = 1;
  eachGroup(object, [&](const Group& group) {
    opacity *= group.opacity;
    return true;
  });
  return opacity;
}

bool Group::interactableOf(const Object& object) {
  bool result = true;
  // The assigned value is also returned, so the first group that says no ends the walk.
  eachGroup(object, [&](const Group& group) { return result = group.interactable; });
  return result;
}

bool Group::blocksTouchesOf(const Object& object) {
  bool result = true;
  eachGroup(object, [&](const Group& group) { return result = group.blocksTouches; });
  return result;
}

void Viewport::fields(Fields& f) {
  f("padding", padding);
}

// Padding is in the object's own units, so it is taken off before the corners go to the world. A
// negative scale swaps the corners, which min and abs put right.
Rect Viewport::area() const {
  Rect inner = object().rect();
  inner.x += padding.left;
  inner.y += padding.bottom;
  inner.w -= padding.left + padding.right;
  inner.h -= padding.bottom + padding.top;
  const Affine& place = object().toWorld();
  const Vec2 a = place * inner.min(), b = place * inner.max();
  return {std::min(a.x, b.x), std::min(a.y, b.y), std::abs(b.x - a.x), std::abs(b.y - a.y)};
}
