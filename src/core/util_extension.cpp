/*
 * Helpers for placing rectangles, fitting them to their text, and working with angles and
 * directions. The setters for pivot and anchors make up for the change by moving the position, and
 * work out that move from the old values before setting new ones. The direction functions take y
 * as pointing up.
 */
#include "core/util_extension.h"

#include "engine/base/log.h"

namespace Util_Extension {

void SetOffset(Object& rect, float left, float top, float right, float bottom) {
  // The four values are distances inward from the anchors. With 10 left, 15 top, 20 right and 5
  // bottom, delta is (-30, -20), and a pivot in the middle puts the position at (-5, -5).
  Vec2 lower{left, bottom}, upper{-right, -top}, delta = upper - lower;
  rect.setSizeDelta(delta);
  rect.setPosition(lower + delta * rect.pivot());
}

void SetPivotWithKeepPosition(Object& rect, Vec2 pivot) {
  // Moving the pivot from 0.5 to 1 on a width of 100 shifts the position by 50. The object's scale
  // is not counted.
  Vec2 moved = (pivot - rect.pivot()) * rect.sizeDelta();
  rect.setPivot(pivot);
  rect.setPosition(rect.position() + moved);
}

void SetPivotFixPosition(Object& rect, Vec2 pivot) {
  if (ApproximatelyEqual(pivot, rect.pivot())) return;
  // Counts the scale: the same move of the pivot at scale 2 shifts the position by 100. The
  // difference is taken the other way round and then subtracted.
  Vec2 moved = (rect.pivot() - pivot) * rect.sizeDelta() * rect.scale();
  rect.setPivot(pivot);
  rect.setPosition(rect.position() - moved);
}

void SetAnchorWithKeepPosition(Object& rect, Vec2 min, Vec2 max) {
  if (!rect.parent()) {
    Log::error("nullreferenceexception: Parent cannot find.");
    return;
  }
  Vec2 parent = rect.parent()->size(), pivot = rect.pivot();
  // How far each anchor travels in the parent's units. On a parent 200 wide, moving the right
  // anchor from 0 to 1 gives 200; the size delta shrinks by that much, and a pivot of 0.5 takes
  // half of it off the position.
  Vec2 movedMin = (min - rect.anchorMin()) * parent, movedMax = (max - rect.anchorMax()) * parent;
  Vec2 delta = rect.sizeDelta(), position = rect.position();
  rect.setAnchors(min, max);
  rect.setSizeDelta(delta + movedMin - movedMax);
  rect.setPosition(position - (movedMax * pivot + movedMin * (Vec2{1, 1} - pivot)));
}

void SetPositionZ(Object& object, float z) {
  // The depth is kept relative to the parent: 5 below a parent at 3 is set as 2.
  object.setDepth(z - (object.parent() ? object.parent()->worldDepth() : 0));
}

void UpdatePreferredSize(Text& text, bool w_update, bool h_update, bool w_upd_cancel,
                         bool h_upd_cancel) {
  Object& object = text.object();
  // With growOnly a size of 120 stays although the text needs only 80.
  auto fit = [](float now, float preferred, bool growOnly) {
    return growOnly && now > preferred ? now : preferred;
  };
  // The width comes first: the height of a wrapped text depends on it.
  if (w_update)
    SetSizeDeltaW(object, fit(object.sizeDelta().x, text.preferredWidth(), w_upd_cancel));
  if (h_update)
    SetSizeDeltaH(object, fit(object.sizeDelta().y, text.preferredHeight(), h_upd_cancel));
}

float AngleToRadian(Vec2 a, Vec2 b) {
  // A vector without length counts as 1 to avoid dividing by zero; the result is then a right
  // angle.
  float lengths = (a.length() > 0 ? a.length() : 1) * (b.length() > 0 ? b.length() : 1);
  // Rounding can carry the quotient slightly past 1, where acos would give NaN.
  return std::acos(std::clamp(a.dot(b) / lengths, -1.0f, 1.0f));
}

float AngleSignToRadian(Vec2 a, Vec2 b) {
  float angle = AngleToRadian(a, b);
  // Negative if b lies counterclockwise from a: from (1, 0) to (0, 1) is minus a right angle.
  // Opposite vectors give a positive half turn.
  return a.x * b.y - a.y * b.x > 0 ? -angle : angle;
}

Vec2 RotateToDegree(Vec2 v, float deg) {
  // Degrees times pi / 180. Positive angles turn counterclockwise.
  float radians = deg * 0.017453292f, sine = std::sin(radians), cosine = std::cos(radians);
  return {v.x * cosine - v.y * sine, v.x * sine + v.y * cosine};
}

Vec2 ConvertEightDirection(Vec2 v) {
  if (ApproximatelyZero(v)) return {};
  // 22.5, 67.5, 112.5 and 157.5 degrees, halfway between neighbouring directions.
  constexpr float kBorders[] = {0.3926991f, 1.1780972f, 1.9634955f, 2.7488937f};
  constexpr Vec2 kRight[] = {{0, -1}, Util::UnitVector2RightDown, {1, 0}, Util::UnitVector2RightUp};
  constexpr Vec2 kLeft[] = {{0, -1}, Util::UnitVector2LeftDown, {-1, 0}, Util::UnitVector2LeftUp};
  // Measured from straight down, to the right. The borders themselves lie open on the left side.
  float angle = AngleSignToRadian(v, {0, -1});
  for (int i = 0; i < 4; ++i)
    if (angle >= 0 ? angle <= kBorders[i] : -angle < kBorders[i])
      return (angle >= 0 ? kRight : kLeft)[i];
  // Past the last border on either side only straight up is left.
  return {0, 1};
}

Vec2 ConvertFourDirection(Vec2 v) {
  if (ApproximatelyZero(v)) return {};
  // A tie goes to the horizontal: (1, 1) becomes (1, 0).
  if (std::abs(v.x) >= std::abs(v.y)) return {v.x >= 0 ? 1.0f : -1.0f, 0};
  return {0, v.y >= 0 ? 1.0f : -1.0f};
}

bool StepToward(Vec2& pos, Vec2 goal, float length) {
  const Vec2 dir = (goal - pos).normalized();
  auto reached = [&](float& at, float end, float way) {
    at += way * length;
    // An axis that would overshoot stops at the goal, and one with no way to go counts as there.
    // From (0, 0) to (3, 4), a length of 1 leads to (0.6, 0.8).
    const bool there = way > 0 ? at >= end : way < 0 ? at <= end : true;
    if (there) at = end;
    return there;
  };
  // Both axes are moved before the results are joined; calling them within the && would leave y
  // standing until x had arrived.
  const bool x = reached(pos.x, goal.x, dir.x), y = reached(pos.y, goal.y, dir.y);
  return x && y;
}

}  // namespace Util_Extension
