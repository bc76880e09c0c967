/*
 * Builds, combines and inverts placements in the plane, and reads angle and scale back out of the
 * matrix. The methods share one convention: (a, b) is where the x axis goes, (c, d) where the y
 * axis goes.
 */
#include "engine/base/math.h"

Affine Affine::of(Vec2 position, float degrees, Vec2 scale) {
  // Quarter turns and none are exact, so that what stands straight stays straight.
  float sine = 0, cosine = 1;
  if (degrees != 0) {
    float turn = std::fmod(degrees, 360.0f);
    // fmod keeps the sign, so -90 becomes 270 here and still takes the exact branch.
    if (turn < 0) turn += 360;
    if (turn == 90 || turn == 180 || turn == 270) {
      sine = turn == 180 ? 0.0f : turn == 90 ? 1.0f : -1.0f;
      cosine = turn == 180 ? -1.0f : 0.0f;
    } else {
      sine = std::sin(turn * kPi / 180);
      cosine = std::cos(turn * kPi / 180);
    }
  }
  return {cosine * scale.x, sine * scale.x, -sine * scale.y,
          cosine * scale.y, position.x,     position.y};
}

Affine Affine::operator*(const Affine& o) const {
  // The right operand applies first: its axes are turned without the shift, its origin with it.
  Vec2 first = direction({o.a, o.b}), second = direction({o.c, o.d}), place = *this * o.origin();
  return {first.x, first.y, second.x, second.y, place.x, place.y};
}

Affine Affine::inverse() const {
  float area = a * d - b * c;
  if (area == 0) return {0, 0, 0, 0, 0, 0};
  Affine inverse{d / area, -b / area, -c / area, a / area, 0, 0};
  Vec2 back = inverse.direction(origin());
  inverse.x = -back.x;
  inverse.y = -back.y;
  return inverse;
}

float Affine::degrees() const {
  return std::atan2(b, a) * 180 / kPi;
}

Vec2 Affine::scale() const {
  float width = std::hypot(a, b);
  // The determinant carries the sign, so mirroring shows in the height: a = 2, d = -3 gives -6 / 2
  // = -3.
  return {width, width > 0 ? (a * d - b * c) / width : std::hypot(c, d)};
}

Color lerp(Color from, Color to, float t) {
  return {lerp(from.r, to.r, t), lerp(from.g, to.g, t), lerp(from.b, to.b, t),
          lerp(from.a, to.a, t)};
}
