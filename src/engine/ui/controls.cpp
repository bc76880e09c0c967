/*
 * Turns presses and drags into control values and shows those values by moving anchors. A point of
 * the window becomes a share along the area of the moving part's parent, the share becomes a
 * value, and `setValue` limits it, places the parts and tells the listeners. `grab_` ties the
 * handlers together: it is set when a slider is pressed or a bar's drag begins, and every later
 * `onDrag` needs it to keep the handle from jumping.
 */
#include "engine/ui/controls.h"

#include "engine/scene/fields.h"
#include "engine/scene/template.h"
#include "engine/ui/listeners.h"

void registerControlTypes() {
  ComponentTypes::add<Button>("Button");
  ComponentTypes::add<Slider>("Slider");
  ComponentTypes::add<ScrollBar>("ScrollBar");
  ComponentTypes::add<ScrollView>("ScrollView");
  ComponentTypes::add<TextEntry>("TextEntry");
}

namespace {
// Where a point of the window lies along an object's area: 0 at its lower or left end, 1 at the
// other.
float along(const Object* area, bool vertical, Vec2 windowPixels) {
  // The share isn't limited here: a point outside the area gives less than 0 or more than 1, and
  // the `setValue` methods clamp. An area without length divides by zero, which the finite test
  // turns into 0.
  if (!area) return 0;
  const Rect rect = area->rect();
  const Vec2 way = (Pointer::localPoint(*area, windowPixels) - rect.min()) / rect.size();
  const float share = vertical ? way.y : way.x;
  return std::isfinite(share) ? share : 0;
}

// Changes the anchors of one axis only and keeps those of the other, so a layout may place the
// part freely across.
void stretch(Object* part, bool vertical, float from, float to) {
  if (!part) return;
  Vec2 min = part->anchorMin(), max = part->anchorMax();
  (vertical ? min.y : min.x) = from;
  (vertical ? max.y : max.x) = to;
  if (min != part->anchorMin() || max != part->anchorMax()) part->setAnchors(min, max);
}
}  // namespace

void Button::fields(Fields& f) {
  f("interactable", interactable);
}

bool Button::reacts() const {
  return live() && interactable && Group::interactableOf(object());
}

void Button::click() {
  if (!reacts()) return;
  // The first list may destroy this button, so its second list is read only while the reference
  // still holds.
  const Ref<Button> self = this;  // a listener may remove it
  raise("Button", fixedListeners);
  if (self) raise("Button", listeners);
}

void Slider::fields(Fields& f) {
  f("fill", fill)("handle", handle)("min", min)("max", max)("value", value_);
  f("wholeNumbers", wholeNumbers)("interactable", interactable);
  f.oneOf("direction", direction,
          {{"right", Direction::Right},
           {"left", Direction::Left},
           {"up", Direction::Up},
           {"down", Direction::Down}});
}

bool Slider::reacts() const {
  return live() && interactable && Group::interactableOf(object());
}

float Slider::share() const {
  return max > min ? (value_ - min) / (max - min) : 0;
}

// Counted from the end where the slider begins: 0.25 from the left edge is 0.75 for a slider that
// runs left. The test for vertical ones relies on Up and Down being last in the enum.
float Slider::shareAt(Vec2 windowPixels) const {
  const Object* moving = handle ? handle.get() : fill.get();
  if (!moving) return 0;
  const float share = along(moving->parent(), direction >= Direction::Up, windowPixels);
  return direction == Direction::Left || direction == Direction::Down ? 1 - share : share;
}

void Slider::setValue(float value, bool notify) {
  if (wholeNumbers) value = std::round(value);
  // The inner `max` keeps the clamp valid when the limits are reversed; the value is then `min`.
  value = std::clamp(value, min, std::max(min, max));
  if (value == value_) return;
  value_ = value;
  place();
  if (notify) raise("Slider", listeners, value);
}

void Slider::place() {
  const bool vertical = direction >= Direction::Up;
  const bool backwards = direction == Direction::Left || direction == Direction::Down;
  // Running left at a share of 0.3, the fill covers 0.7 to 1 and the handle sits at 0.7.
  const float at = backwards ? 1 - share() : share();
  stretch(fill, vertical, backwards ? at : 0, backwards ? 1 : at);
  stretch(handle, vertical, at, at);
}

void Slider::onPointerDown(PointerEvent& event) {
  if (!reacts()) return;
  event.dragAtOnce = true;
  // A grabbed handle stays under the finger as it is; elsewhere it jumps there.
  const bool onHandle =
      handle && handle->rect().contains(Pointer::localPoint(*handle, event.position));
  // A handle at 0.5 pressed at 0.53 stores -0.03, so a drag to 0.63 gives 0.6.
  grab_ = onHandle ? share() - shareAt(event.position) : 0;
  onDrag(event);
}

void Slider::onDrag(PointerEvent& event) {
  if (reacts()) setValue(min + (shareAt(event.position) + grab_) * (max - min));
}

void ScrollBar::fields(Fields& f) {
  f("handle", handle)("vertical", vertical)("value", value_)("size", size_);
}

float ScrollBar::handleSize() const {
  return std::clamp(size_, 0.1f, 1.0f);  // still to be hit in a very long list
}

float ScrollBar::shareAt(Vec2 windowPixels) const {
  return handle ? along(handle->parent(), vertical, windowPixels) : 0;
}

void ScrollBar::setValue(float value, bool notify) {
  value = std::clamp(value, 0.0f, 1.0f);
  if (value == value_) return;
  value_ = value;
  place();
  if (notify) raise("ScrollBar", listeners, value);
}

void ScrollBar::setSize(float share) {
  size_ = std::clamp(share, 0.0f, 1.0f);
  place();
}

void ScrollBar::place() {
  stretch(handle, vertical, handleStart(), handleStart() + handleSize());
}

void ScrollBar::onPointerDown(PointerEvent& event) {
  event.dragAtOnce = true;
  const float at = shareAt(event.position);
  // The value runs over the unseen rest only. With a quarter seen, a page is 0.25 / 0.75, a third
  // of the value, which moves the handle by just its own length.
  const float page = size_ < 1 ? size_ / (1 - size_) : 1;
  if (at < handleStart()) setValue(value_ - page);
  if (at > handleStart() + handleSize()) setValue(value_ + page);
}

void ScrollBar::onDragBegin(PointerEvent& event) {
  // Measured from where the press began, as the pointer may have moved since. Beside the handle,
  // the clamp takes its nearer end.
  grab_ = std::clamp(shareAt(event.pressPosition) - handleStart(), 0.0f, handleSize());
}

void ScrollBar::onDrag(PointerEvent& event) {
  const float room = 1 - handleSize();
  // Reverses `handleStart()`; a handle that fills the bar leaves no room to divide by.
  if (room > 0) setValue((shareAt(event.position) - grab_) / room);
}
