/*
 * A press inside the handle's target area starts dragging at once; other presses go to the plain
 * ScrollBar.
 */
#include "frame/lists/scroll_bar_rect_big.h"

void ScrollBar_RectBig::onPointerDown(PointerEvent& event) {
  const Object* target = handle ? handle->find(TGT_NAME) : nullptr;
  if (target && target->rect().contains(Pointer::localPoint(*target, event.position)))
    event.dragAtOnce = true;
  else
    ScrollBar::onPointerDown(event);
}
