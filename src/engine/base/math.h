#pragma once
#include <algorithm>
#include <cmath>
#include <cstdint>
#include <limits>

struct Vec2 {
  float x = 0, y = 0;

  Vec2 operator+(Vec2 o) const { return {x + o.x, y + o.y}; }
  Vec2 operator-(Vec2 o) const { return {x - o.x, y - o.y}; }
  Vec2 operator*(Vec2 o) const { return {x * o.x, y * o.y}; }
  Vec2 operator/(Vec2 o) const { return {x / o.x, y / o.y}; }
  Vec2 operator*(float f) const { return {x * f, y * f}; }
  Vec2 operator/(float f) const { return {x / f, y / f}; }
  Vec2 operator-() const { return {-x, -y}; }
  Vec2& operator+=(Vec2 o) { return *this = *this + o; }
  Vec2& operator-=(Vec2 o) { return *this = *this - o; }
  Vec2& operator*=(float f) { return *this = *this * f; }
  bool operator==(const Vec2&) const = default;

  float dot(Vec2 o) const { return x * o.x + y * o.y; }
  float length() const { return std::sqrt(x * x + y * y); }
  // The zero vector stays zero.
  Vec2 normalized() const {
    float l = length();
    return l > 0 ? *this / l : Vec2{};
  }
};

struct Vec4 {
  float x = 0, y = 0, z = 0, w = 0;
  bool operator==(const Vec4&) const = default;
};

// Channels are fractions; drawing takes values above 1 for over-bright vertex colours.
struct Color {
  float r = 1, g = 1, b = 1, a = 1;
  Color operator*(Color o) const { return {r * o.r, g * o.g, b * o.b, a * o.a}; }
  Color withAlpha(float alpha) const { return {r, g, b, alpha}; }
  bool operator==(const Color&) const = default;
};

// y grows upwards: (x, y) is the lower left corner.
struct Rect {
  float x = 0, y = 0, w = 0, h = 0;
  Vec2 min() const { return {x, y}; }
  Vec2 max() const { return {x + w, y + h}; }
  Vec2 size() const { return {w, h}; }
  Vec2 center() const { return {x + w / 2, y + h / 2}; }
  bool contains(Vec2 p) const { return p.x >= x && p.y >= y && p.x < x + w && p.y < y + h; }
  // Touching edges don't count.
  bool overlaps(const Rect& o) const {
    return x + w > o.x && o.x + o.w > x && y + h > o.y && o.y + o.h > y;
  }
  Rect grown(float by) const { return {x - by / 2, y - by / 2, w + by, h + by}; }
  bool operator==(const Rect&) const = default;
};

// Widths of the four edges of a picture or area.
struct Edges {
  float left = 0, bottom = 0, right = 0, top = 0;
  bool operator==(const Edges&) const = default;
};

// A placement in the plane: p -> (a c; b d) p + (x, y).
struct Affine {
  float a = 1, b = 0, c = 0, d = 1, x = 0, y = 0;

  static Affine of(Vec2 position, float degrees, Vec2 scale);
  Vec2 operator*(Vec2 p) const { return {a * p.x + c * p.y + x, b * p.x + d * p.y + y}; }
  Vec2 direction(Vec2 v) const { return {a * v.x + c * v.y, b * v.x + d * v.y}; }
  Affine operator*(const Affine& o) const;
  // A placement flattened to a line or point has no inverse; its inverse maps all to the origin.
  Affine inverse() const;
  Vec2 origin() const { return {x, y}; }
  float degrees() const;
  Vec2 scale() const;
};

constexpr float kPi = 3.14159265f;

using std::lerp;  // the C headers that libraries include bring it into the global scope as well
inline Vec2 lerp(Vec2 from, Vec2 to, float t) {
  return from + (to - from) * t;
}
Color lerp(Color from, Color to, float t);

// The one way from a fraction to an integer: toward zero, saturating, 0 for a non-number.
template <class Int = int32_t>
constexpr Int TruncToInt(double value) {
  if (value != value) return 0;
  if (value <= static_cast<double>(std::numeric_limits<Int>::min()))
    return std::numeric_limits<Int>::min();
  if (value >= static_cast<double>(std::numeric_limits<Int>::max()))
    return std::numeric_limits<Int>::max();
  return static_cast<Int>(value);
}
