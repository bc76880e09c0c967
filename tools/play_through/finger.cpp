/*
 * Acts on the game with a single touch, number 0, fed in as a device would. Buttons and rows in a
 * scroll view are dragged into reach before they are tapped, and a Failure is thrown if that
 * doesn't help. Steering keeps the same touch down between calls, so it must be let go with the
 * zero vector before anything else is touched.
 */
#include "engine/device/input_feed.h"
#include "frame/lists/btn_scroll.h"
#include "play_through/device.h"
#include "play_through/hands.h"
#include "play_through/sight.h"

namespace {
constexpr int kMostDrags = 40;

// Clear of all buttons of the map.
Vec2 openGround() {
  return Screen::size() * Vec2{0.5f, 0.45f};
}
}  // namespace

bool Finger::tap(Vec2 place) {
  InputFeed::touchDown(0, place);
  device_.frames(3);
  InputFeed::touchUp(0, place);
  device_.frames(3);
  return true;
}

void Finger::scroll(const Object& view, bool onwards) {
  constexpr int kFrames = 12;
  // Onwards means dragging up by a fifth of the height: 144 on a screen 720 high, 12 in each
  // frame.
  const Vec2 from = Sight::placeOf(view), way{0, Screen::size().y * (onwards ? 0.2f : -0.2f)};
  InputFeed::touchDown(0, from);
  for (int frame = 1; frame <= kFrames; ++frame) {
    device_.frames();
    InputFeed::touchMove(0, from + way * (static_cast<float>(frame) / kFrames));
  }
  device_.wait(0.3);  // or the list would fly on
  InputFeed::touchUp(0, from + way);
  device_.wait(0.3);
}

void Finger::press(Button& button, const Keys&) {
  const ScrollView* view = button.object().above<ScrollView>();
  // A button below the middle of its view needs a drag onwards, one above it a drag back. Outside
  // a scroll view nothing is dragged.
  for (int drags = 0; view && !Sight::placeToTouch(button) && drags < kMostDrags; ++drags)
    scroll(view->object(), Sight::placeOf(button.object()).y < Sight::placeOf(view->object()).y);
  const std::optional<Vec2> place = Sight::placeToTouch(button);
  if (!place) throw Failure("no finger gets to " + button.object().name);
  tap(*place);
  device_.wait(0.2);
}

void Finger::pointAtRow(const RowTest& wanted) {
  // The row may lie before or behind what is shown, so twenty drags go onwards and the rest back.
  for (int drags = 0; drags < kMostDrags; ++drags) {
    const std::vector<Btn_Scroll*> rows = Sight::rows();
    for (Btn_Scroll* row : rows) {
      if (!wanted(*row) || !Sight::placeToTouch(*row->m_btn)) continue;
      // The row at the cursor isn't touched, as that would already take it.
      if (row != Sight::rowAtCursor()) press(*row->m_btn, {});
      return;
    }
    const ScrollView* view = rows.empty() ? nullptr : rows[0]->object().above<ScrollView>();
    if (view) scroll(view->object(), drags < kMostDrags / 2);
  }
  throw Failure("the list has no such row");
}

void Finger::takeRow() {
  press(*Sight::rowAtCursor()->m_btn, {});
}

void Finger::acknowledge() {
  tap(openGround());
}

void Finger::steer(Vec2 direction) {
  const bool moves = direction != Vec2{};
  if (moves && !steering_) {
    InputFeed::touchDown(0, openGround());
    // The touch rests for a frame at its starting point, from which the direction is then drawn.
    device_.frames();
  }
  if (moves) InputFeed::touchMove(0, openGround() + direction * Screen::size().y * 0.2f);
  if (!moves && steering_) InputFeed::touchCancel(0);
  steering_ = moves;
}
