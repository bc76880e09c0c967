/*
 * Scrolls a content object inside a view. Drags, the wheel and the bars place the content through
 * moveContent, and onLateFrame then measures its speed or lets it glide, updates the bars and
 * tells the listeners. No scroll offset is stored: contentArea gives the content's rectangle in
 * the view's space, and normalized and overshoot are worked out from it. While a finger drags, the
 * glide rests, and the speed gathered by then carries on after the release.
 */
#include <cmath>

#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "engine/ui/listeners.h"

namespace {
// The same arithmetic for both axes.
template <class Call>
Vec2 eachAxis(const Call& call) {
  return {call(&Vec2::x), call(&Vec2::y)};
}

// Beyond an end the content follows the finger less and less, and never by the whole view.
float resist(float way, float view) {
  if (view <= 0) return 0;
  // Approaches the view's size but never reaches it: with a view of 100, a way of 100 gives (1 - 1
  // / 1.55) * 100, about 35.5. The sign of the way is kept.
  return std::copysign((1 - 1 / (std::abs(way) * 0.55f / view + 1)) * view, way);
}
}  // namespace

void ScrollView::fields(Fields& f) {
  f("content", content)("viewport", viewport);
  f("horizontalBar", horizontalBar)("verticalBar", verticalBar);
  f("horizontal", horizontal)("vertical", vertical)("elasticity", elasticity);
  f("inertia", inertia)("deceleration", deceleration)("sensitivity", sensitivity);
  f.oneOf(
      "movement", movement,
      {{"elastic", Movement::Elastic}, {"clamped", Movement::Clamped}, {"free", Movement::Free}});
}

void ScrollView::onCreate() {
  // The Ref lets a bar outlive this view without harm to the call. Only the bar's own axis is
  // replaced; the other keeps its present place.
  auto follow = [self = Ref<ScrollView>(this)](float Vec2::*axis) {
    return [self, axis](float value) {
      if (!self) return;
      Vec2 place = self->normalized();
      place.*axis = value;
      self->stopMovement();
      self->setNormalized(place);
    };
  };
  if (horizontalBar) horizontalBar->listeners.push_back(follow(&Vec2::x));
  if (verticalBar) verticalBar->listeners.push_back(follow(&Vec2::y));
  // Starting both at the present position keeps the first late frame from reporting a move.
  if (content) last_ = shown_ = content->position();
  showPlace();
}

void ScrollView::onDisable() {
  // Were the flag left set, onDragBegin would refuse the next finger if the end of this drag never
  // arrived.
  dragging_ = false;
  velocity = {};
}

Rect ScrollView::contentArea() const {
  if (!content) return {};
  const Affine place = view().toWorld().inverse() * content->toWorld();
  // A negative scale swaps the corners, hence the min and abs below.
  const Vec2 a = place * content->rect().min(), b = place * content->rect().max();
  Rect area{std::min(a.x, b.x), std::min(a.y, b.y), std::abs(b.x - a.x), std::abs(b.y - a.y)};
  // Shorter content keeps to the end that its pivot names.
  const Vec2 room = view().rect().size() - area.size();
  // Widens the area to the view's size, so nothing counts as hidden. Content 200 wide in a view of
  // 300 leaves room of 100: pivot 0 keeps it at the left, pivot 1 moves the area's start 100 to
  // the left and so holds the content at the right.
  if (room.x > 0) area = {area.x - room.x * content->pivot().x, area.y, area.w + room.x, area.h};
  if (room.y > 0) area = {area.x, area.y - room.y * content->pivot().y, area.w, area.h + room.y};
  return area;
}

// The move that would bring the content back within its ends after a shift by delta. With the view
// at 0 to 100 and the content at 0 to 300, a shift of 20 gives -20, and one of -220 gives 20.
Vec2 ScrollView::overshoot(Vec2 delta) const {
  if (!content || movement == Movement::Free) return {};
  const Rect area = contentArea(), shown = view().rect();
  return eachAxis([&](float Vec2::*axis) {
    if (!(axis == &Vec2::x ? horizontal : vertical)) return 0.0f;
    const float low = shown.min().*axis - (area.min() + delta).*axis;
    const float high = shown.max().*axis - (area.max() + delta).*axis;
    const float back = low < 0 ? low : std::max(high, 0.0f);
    return std::abs(back) < 0.01f ? 0.0f : back;  // else rounding keeps a resting list moving
  });
}

void ScrollView::moveContent(Vec2 position) {
  if (!content) return;
  if (!horizontal) position.x = content->position().x;
  if (!vertical) position.y = content->position().y;
  if (position != content->position()) content->setPosition(position);
}

Vec2 ScrollView::normalized() const {
  const Rect area = contentArea(), shown = view().rect();
  const Vec2 hidden = area.size() - shown.size();
  // 0 shows the left or lower end, 1 the right or upper one. With 200 hidden and the content
  // starting 50 left of the view, x is 0.25. Content that fits counts as left and top.
  return {hidden.x > 0 ? (shown.x - area.x) / hidden.x : 0,
          hidden.y > 0 ? (shown.y - area.y) / hidden.y : 1};
}

void ScrollView::setNormalized(Vec2 place) {
  if (!content) return;
  const Vec2 hidden = contentArea().size() - view().rect().size();
  // Going from 0.25 to 0.75 with 200 hidden moves the content by -100.
  moveContent(content->position() + (normalized() - place) * hidden);
}

void ScrollView::onPotentialDrag(PointerEvent&) {
  velocity = {};
}

void ScrollView::onDragBegin(PointerEvent& event) {
  if (dragging_ || !content) return;  // a second finger
  dragging_ = true;
  finger_ = event.finger;
  // Measured where the drag begins, not where the press did, so the content does not jump by the
  // drag threshold.
  dragStart_ = Pointer::localPoint(view(), event.position);
  contentStart_ = content->position();
}

void ScrollView::onDrag(PointerEvent& event) {
  if (!dragging_ || event.finger != finger_ || !content) return;
  const Vec2 way = Pointer::localPoint(view(), event.position) - dragStart_;
  // Counted from the start of the drag, so the resistance does not pile up from move to move.
  const Vec2 wanted = contentStart_ + way;
  const Vec2 back = overshoot(wanted - content->position());
  const Vec2 size = view().rect().size();
  const Vec2 beyond = movement == Movement::Elastic
                          ? Vec2{resist(-back.x, size.x), resist(-back.y, size.y)}
                          : Vec2{};
  // wanted + back lies exactly at the end; beyond adds the softened rest. Pulled 100 past the end
  // of a view of 100, elastic content sits about 35.5 past it.
  moveContent(wanted + back + beyond);
}

void ScrollView::onDragEnd(PointerEvent& event) {
  if (event.finger == finger_) dragging_ = false;
}

void ScrollView::onWheel(float notches) {
  if (!content) return;
  velocity = {};
  const float way = notches * sensitivity;
  // Turning upwards moves the content down, which shows what lies above. Sideways scrolling
  // happens only when vertical is off.
  const Vec2 delta = vertical ? Vec2{0, -way} : Vec2{way, 0};
  moveContent(content->position() + delta + overshoot(delta));
}

void ScrollView::glide(float seconds) {
  const Vec2 back = overshoot();
  Vec2 position = content->position();
  eachAxis([&](float Vec2::*axis) {
    float& speed = velocity.*axis;
    if (movement == Movement::Elastic && back.*axis != 0) {
      // A spring that comes to rest without swinging over.
      const float stiffness = 2 / std::max(elasticity, 0.01f);
      // Solves the damped spring for the whole step, so long frames do not make it unstable. With
      // back 20, speed 0, elasticity 0.1 and 0.1 seconds, stiffness is 20, fade 0.135, change -40
      // and left about -8.1: the content covers 11.9 of the 20.
      const float fade = std::exp(-stiffness * seconds);
      const float change = (speed - stiffness * back.*axis) * seconds;
      float left = (change - back.*axis) * fade;
      speed = (speed - stiffness * change) * fade;
      // The curve only nears the end, so small remains are cut to let the view come to rest.
      if (std::abs(left) < 0.1f && std::abs(speed) < 10) left = speed = 0;
      position.*axis += back.*axis + left;
    } else {
      // deceleration is the share of speed left after one second, whatever the frame rate: 0.25
      // leaves half after half a second.
      speed = inertia ? speed * std::pow(deceleration, seconds) : 0;
      if (std::abs(speed) < 1) speed = 0;
      position.*axis += speed * seconds;
    }
    return 0.0f;
  });
  if (movement == Movement::Clamped) position += overshoot(position - content->position());
  moveContent(position);
}

void ScrollView::onLateFrame() {
  if (!content) return;
  // The cap keeps a long stall from turning into one big leap.
  const float seconds = static_cast<float>(std::min(Time::unscaledDelta(), 0.1));
  if (seconds > 0 && dragging_ && inertia) {
    const Vec2 speed = (content->position() - last_) / seconds;
    // Blends over several frames, about a sixth of the way at 60 frames a second, so one uneven
    // move does not decide the glide.
    velocity = lerp(velocity, speed, std::min(1.0f, seconds * 10));
  } else if (!dragging_ && (velocity != Vec2{} || overshoot() != Vec2{})) {
    glide(seconds);
  }
  last_ = content->position();
  showPlace();
  if (last_ == shown_) return;
  // Set before the listeners run, so a move made by one of them is reported in the next frame.
  shown_ = last_;
  raise("ScrollView", listeners, normalized());
}

void ScrollView::showPlace() {
  if (!horizontalBar && !verticalBar) return;
  // contentArea is at least as large as the view, so the share does not pass 1 for existing
  // content.
  const Vec2 place = normalized(), share = view().rect().size() / contentArea().size();
  if (horizontalBar) {
    horizontalBar->setSize(share.x);
    horizontalBar->setValue(place.x, false);
  }
  if (verticalBar) {
    verticalBar->setSize(share.y);
    verticalBar->setValue(place.y, false);
  }
}
