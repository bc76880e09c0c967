/*
 * Turns drags that start on rows into scrolling and moves the content to bring things into view. A
 * row's drag comes in by ChangeDragObject; onPotentialDrag remembers what was selected,
 * onDragBegin the starting point, and onDragEnd uses both to tell a short drag from a scroll. The
 * operations that show something first ask CanMove, then work out how far it sticks out for
 * Reveal, which moves by SetContentY.
 */
#include "frame/lists/scroll_rect_custom.h"

#include "frame/input/game_pad_controller.h"
#include "frame/windows/ui_manager.h"

void ScrollRectCustom::ChangeDragObject(PointerEvent& event) {
  event.dragged = &object();
  onPotentialDrag(event);
}

void ScrollRectCustom::onPotentialDrag(PointerEvent& event) {
  // Taken before the base call, so that nothing done there can change what is remembered.
  Object* selected = Pointer::selected();
  ScrollView::onPotentialDrag(event);
  if (CheckValidEvent(event)) m_last_sel_obj = selected;
}

void ScrollRectCustom::onDragBegin(PointerEvent& event) {
  m_start_pos = event.position;
  ScrollView::onDragBegin(event);
}

void ScrollRectCustom::onDragEnd(PointerEvent& event) {
  ScrollView::onDragEnd(event);
  if (!CheckValidEvent(event)) return;
  // The exchange clears it whatever follows, so a drag clicks once at most.
  const Ref<Object> last = std::exchange(m_last_sel_obj, nullptr);
  const float way = (event.position - m_start_pos).length();
  // A drag also ends when touches are locked; that is no click.
  if (!last || way > TOUCH_ENABLE_DISTANCE || !Pointer::enabled()) return;
  // The release must be over the remembered object itself: let go over another row, even within
  // 50, it clicks nothing.
  const std::vector<Object*> hits = Pointer::hitsAt(event.position);
  if (!hits.empty() && Pointer::handlerOf<DownHandler>(hits.front()) == last.get())
    UIManager::RequestBtnClick(last);
}

// --- keeping something in view

float ScrollRectCustom::ContentHeight() const {
  return content ? content->size().y : 0;
}

float ScrollRectCustom::ViewHeight() const {
  return viewport ? viewport->size().y : object().size().y;
}

bool ScrollRectCustom::CanMove() const {
  return vertical && content && ContentHeight() >= ViewHeight();
}

void ScrollRectCustom::SetContentY(float y) {
  stopMovement();
  // Callers check CanMove first: content shorter than the view would give std::clamp an upper
  // bound below 0.
  content->setPosition(
      {content->position().x, std::clamp(y, 0.0f, ContentHeight() - ViewHeight())});
}

void ScrollRectCustom::Reveal(float above, float below) {
  if (above > 0)
    SetContentY(content->position().y - above);
  else if (below > 0)
    SetContentY(content->position().y + below);
}

void ScrollRectCustom::SelectNodeShowPosMove(const Object& node, float correction,
                                             std::optional<Vec2> pivot) {
  if (!CanMove()) return;
  const float height = node.size().y, room = height * correction;
  // The top edge as seen from the view's upper end. A centred pivot at -450, content at 100 and a
  // height of 100 give -450 + 100 + 50 = -300; in a view of 300 the node hangs 100 below, so the
  // content moves up by 100.
  const float top =
      node.position().y + content->position().y + (1 - (pivot ? *pivot : node.pivot()).y) * height;
  Reveal(top + room, -ViewHeight() - (top - height - room));
}

float ScrollRectCustom::InView(const Object& object, float y) const {
  const Object& view = viewport ? *viewport : this->object();
  return (view.toWorld().inverse() * (object.toWorld() * Vec2{0, y})).y;
}

void ScrollRectCustom::NodeShowPosMove_UseRect(const Object& rect) {
  if (!CanMove()) return;
  const Rect view = (viewport ? *viewport : object()).rect(), area = rect.rect();
  Reveal(InView(rect, area.max().y) - view.max().y, view.min().y - InView(rect, area.min().y));
}

void ScrollRectCustom::NodeShowPosMove_UseGuide(const Object& view_top, const Object& view_bottom,
                                                const Object& node_top, const Object& node_bottom) {
  if (!CanMove()) return;
  Reveal(InView(node_top, 0) - InView(view_top, 0),
         InView(view_bottom, 0) - InView(node_bottom, 0));
}

void ScrollRectCustom::HardkeyScroll(bool use_rate, float rate, bool use_fixed, float fixed) {
  using Pad = GamePadController;
  const float direction = Pad::PRESS_DOWN() || Pad::PRESS_RIGHT() ? 1.0f
                          : Pad::PRESS_UP() || Pad::PRESS_LEFT()  ? -1.0f
                                                                  : 0.0f;
  if (direction == 0 || !CanMove()) return;
  // A fixed step wins over a rate; a rate of 10 on content 2000 high moves 200 a call.
  const float step = use_fixed ? fixed : use_rate ? rate / 100 * ContentHeight() : 0;
  SetContentY(content->position().y + direction * step);
}

void ScrollRectCustom::SetVerticalScrollBarActive() {
  vertical = ViewHeight() < ContentHeight();
  if (verticalBar) verticalBar->object().setActive(vertical);
}
