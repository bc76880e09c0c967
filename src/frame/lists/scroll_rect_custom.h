#pragma once
#include <optional>

#include "engine/ui/controls.h"

// The scroll view of every list and page. Rows hand their drags to it, but a short drag still
// clicks its row. The operations that bring something into view need a vertical view with content
// that is at least as tall, and do nothing otherwise.
class ScrollRectCustom final : public ScrollView {
 public:
  static constexpr float TOUCH_ENABLE_DISTANCE = 50;  // the longest drag that still clicks

  void onPotentialDrag(PointerEvent& event) override;
  void onDragBegin(PointerEvent& event) override;
  void onDragEnd(PointerEvent& event) override;

  void ChangeDragObject(PointerEvent& event);  // takes over a drag that begins on a row
  bool CheckValidEvent(const PointerEvent&) const { return live(); }

  // `correction` is a share of the node's height that has to be seen beyond its ends.
  void SelectNodeShowPosMove(const Object& node, float correction = 0,
                             std::optional<Vec2> pivot = {});
  void NodeShowPosMove_UseRect(const Object& rect);
  void NodeShowPosMove_UseGuide(const Object& view_top, const Object& view_bottom,
                                const Object& node_top, const Object& node_bottom);
  // Every frame: scrolls while a direction key is held, by a fixed way or by percents of the
  // content.
  void HardkeyScroll(bool use_rate, float rate, bool use_fixed, float fixed);
  void SetVerticalScrollBarActive();  // scrolls only what is longer than the view

  float ContentHeight() const;
  float ViewHeight() const;

 private:
  bool CanMove() const;
  void SetContentY(float y);
  // Moves by how far something sticks out over the view's upper or else its lower end.
  void Reveal(float above, float below);
  float InView(const Object& object, float y) const;  // a height of its own space in the view's

  Vec2 m_start_pos;
  Ref<Object> m_last_sel_obj;
};
