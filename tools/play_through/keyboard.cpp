/*
 * Acts on the game with keys alone. To press a button it finds a cursor that knows it, searches
 * the connections between buttons for the shortest way, and sends one arrow at a time, looking
 * anew after each. Lists are walked by comparing the positions of rows, and steering holds arrows
 * down between calls.
 */
#include <map>
#include <queue>

#include "engine/device/input_feed.h"
#include "engine/scene/world.h"
#include "frame/buttons/btn_connector.h"
#include "frame/lists/btn_scroll.h"
#include "play_through/device.h"
#include "play_through/hands.h"
#include "play_through/sight.h"

namespace {
constexpr const char* kArrows[] = {"Up", "Down", "Left", "Right"};  // by BtnConnector::eKeyDir
constexpr int kMostPresses = 200;

int placeIn(const BtnConnector& focus, const Button& button) {
  for (int p = 0; p < std::ssize(focus.m_btns); ++p)
    if (focus.m_btns[p].m_btn.get() == &button) return p;
  return -1;
}

// The first arrow of a shortest way for the cursor; -1 when there is none.
int arrowTowards(const BtnConnector& focus, int goal) {
  // Each place reached is stored with the arrow that began the way to it, and a place already
  // stored keeps its shorter way. If Right leads from 0 to 1 and Down from 1 to 2, both 1 and 2
  // hold 3, so the answer for 2 is Right. The start holds -1, so callers must check whether the
  // cursor is already at the goal.
  std::map<int, int> first{{focus.GetCursorP(), -1}};
  for (std::queue<int> open({focus.GetCursorP()}); !open.empty(); open.pop())
    for (int arrow = 0; arrow < 4; ++arrow) {
      const int next = focus.GetNeighbour(open.front(), arrow), before = first[open.front()];
      if (next >= 0 && first.emplace(next, before < 0 ? arrow : before).second) open.push(next);
    }
  return first.contains(goal) ? first[goal] : -1;
}

// Of the cursors that know the button, one that can come to it.
const BtnConnector* focusFor(const Button& button) {
  for (const BtnConnector* focus : World::all<BtnConnector>()) {
    const int goal = placeIn(*focus, button);
    if (goal >= 0 && (focus->GetCursorP() == goal || arrowTowards(*focus, goal) >= 0)) return focus;
  }
  return nullptr;
}
}  // namespace

void Keyboard::hit(const std::string& key, int pause) {
  InputFeed::key(key, true);
  device_.frames(3);
  InputFeed::key(key, false);
  device_.frames(pause);
}

void Keyboard::type(const Keys& keys) {
  for (const std::string& key : keys) hit(key);
}

void Keyboard::press(Button& button, const Keys& keys) {
  type(keys);
  // Given keys replace the cursor's way entirely. Without them "Return" clicks, unless arriving
  // has already done so.
  if (keys.empty() && !moveCursor(button)) hit("Return");
}

bool Keyboard::moveCursor(const Button& button) {
  const BtnConnector* focus = focusFor(button);
  if (!focus) {
    hit("Right");  // some cursors show only at the first arrow
    focus = focusFor(button);
  }
  for (int presses = 0; focus && presses < kMostPresses; ++presses) {
    const int goal = placeIn(*focus, button);
    // With no arrow pressed nothing has been clicked, even where moving confirms.
    if (focus->GetCursorP() == goal) return presses > 0 && focus->m_cursor.m_move_confirm;
    const int arrow = arrowTowards(*focus, goal);
    if (arrow < 0) break;
    hit(kArrows[arrow]);
  }
  throw Failure("the keys don't get to " + button.object().name);
}

void Keyboard::pointAtRow(const RowTest& wanted) {
  for (int presses = 0; presses < kMostPresses; ++presses) {
    const Btn_Scroll* now = Sight::rowAtCursor();
    if (!now) break;
    if (wanted(*now)) return;
    // Down is the guess while the wanted row isn't among those present.
    Vec2 way{0, -1};
    for (const Btn_Scroll* row : Sight::rows())
      if (wanted(*row)) way = row->object().position() - now->object().position();
    // Columns are settled before lines: a row at {120, -80} from here takes Right first, then
    // Down.
    hit(std::abs(way.x) > 1 ? (way.x > 0 ? "Right" : "Left") : way.y > 0 ? "Up" : "Down", 20);
  }
  throw Failure("the list has no such row");
}

void Keyboard::steer(Vec2 direction) {
  auto axis = [](float was, float now, const char* less, const char* more) {
    // Only a change of sign sends a key, so going from {1, 0} to {1, 1} presses Up and leaves
    // Right held. How far the direction leans makes no difference.
    if ((was < 0) != (now < 0)) InputFeed::key(less, now < 0);
    if ((was > 0) != (now > 0)) InputFeed::key(more, now > 0);
  };
  axis(held_.x, direction.x, "Left", "Right");
  axis(held_.y, direction.y, "Down", "Up");
  held_ = direction;
}
