#pragma once
#include <string_view>

#include "core/util_math.h"
#include "engine/assets/curve.h"
#include "engine/draw/drawable.h"
#include "engine/scene/object.h"
#include "engine/ui/graphic.h"

// Small operations on interface elements and directions.
namespace Util_Extension {

// --- placement; positions are those from the anchor point
inline void SetAnchoredPositionX(Object& rect, float x) {
  rect.setPosition({x, rect.position().y});
}
inline void SetAnchoredPositionY(Object& rect, float y) {
  rect.setPosition({rect.position().x, y});
}
inline void AddAnchoredPosition(Object& rect, float x, float y) {
  rect.setPosition(rect.position() + Vec2{x, y});
}
inline void AddAnchoredPositionX(Object& rect, float x) {
  AddAnchoredPosition(rect, x, 0);
}
inline void AddAnchoredPositionY(Object& rect, float y) {
  AddAnchoredPosition(rect, 0, y);
}
inline void SetSizeDeltaW(Object& rect, float w) {
  rect.setSizeDelta({w, rect.sizeDelta().y});
}
inline void SetSizeDeltaH(Object& rect, float h) {
  rect.setSizeDelta({rect.sizeDelta().x, h});
}
// Margins to the anchors.
void SetOffset(Object& rect, float left, float top, float right, float bottom);
inline void SetAnchorBoth(Object& rect, Vec2 anchor) {
  rect.setAnchors(anchor, anchor);
}
// These change the pivot or the anchors and leave the element where it is; the second one also
// where it is scaled.
void SetPivotWithKeepPosition(Object& rect, Vec2 pivot);
void SetPivotFixPosition(Object& rect, Vec2 pivot);
void SetAnchorWithKeepPosition(Object& rect, Vec2 min, Vec2 max);
inline void SetAnchorWithKeepPosition(Object& rect, Vec2 anchor) {
  SetAnchorWithKeepPosition(rect, anchor, anchor);
}
inline void SetPositionXY(Object& object, Vec2 pos) {
  object.setWorldPosition(pos);
}
void SetPositionZ(Object& object, float z);  // the depth in the world

// Whether a contains both corners of b; its own upper edges don't belong to it.
inline bool Overlaps_2(Rect a, Rect b) {
  return a.contains(b.min()) && a.contains(b.max());
}

// --- texts
// The element takes the size that its text needs. With a cancel flag it grows only.
void UpdatePreferredSize(Text& text, bool w_update, bool h_update, bool w_upd_cancel = false,
                         bool h_upd_cancel = false);
inline float GetTextWidth(const Text& text, const std::string& s) {
  return text.widthOf(s);
}
// Whether one of the two begins with the other.
inline bool FastStartsWith(std::string_view a, std::string_view b) {
  size_t common = std::min(a.size(), b.size());
  return a.substr(0, common) == b.substr(0, common);
}

// --- colours
template <class Drawn>
void SetColor(Drawn& drawn, Color color) {
  if constexpr (std::is_base_of_v<Graphic, Drawn>)
    drawn.setColor(color);
  else
    drawn.color = color;
}
template <class Drawn>
void SetAlpha(Drawn& drawn, float alpha) {
  SetColor(drawn, drawn.color.withAlpha(alpha));
}
template <class Drawn>
void SetColor(Drawn& drawn, float r, float g, float b, float a) {
  SetColor(drawn, Color{r, g, b, a});
}
// Without an opacity the present one stays.
template <class Drawn>
void SetColor(Drawn& drawn, float r, float g, float b) {
  SetColor(drawn, Color{r, g, b, drawn.color.a});
}
template <class Drawn>
void SetColor(Drawn& drawn, float c) {
  SetColor(drawn, c, c, c);
}

// --- directions
inline bool ApproximatelyEqual(Vec2 a, Vec2 b) {
  return Util::ApproximatelyEqual(a.x, b.x) && Util::ApproximatelyEqual(a.y, b.y);
}
inline bool ApproximatelyEqual(Vec2 a, float x, float y) {
  return ApproximatelyEqual(a, Vec2{x, y});
}
inline bool ApproximatelyZero(Vec2 v) {
  return ApproximatelyEqual(v, Vec2{});
}
float AngleToRadian(Vec2 a, Vec2 b);      // 0 to pi
float AngleSignToRadian(Vec2 a, Vec2 b);  // negative when b lies to the left of a
Vec2 RotateToDegree(Vec2 v, float deg);   // anticlockwise
// The nearest of the main directions, of length 1; none for none.
Vec2 ConvertEightDirection(Vec2 v);
Vec2 ConvertFourDirection(Vec2 v);
// Moves `pos` that far toward `goal`; true once it is there. An axis that is passed holds still.
bool StepToward(Vec2& pos, Vec2 goal, float length);

// A curve that begins again after its end, once.
inline float EvaluateRepeatCorrect(const Curve& curve, float rate, float total_scale) {
  float time = rate * total_scale;
  return curve.at(time > 1 ? time - 1 : time);
}

}  // namespace Util_Extension
