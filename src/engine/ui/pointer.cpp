/*
 * Turns the touches and the wheel of a frame into calls on the handlers of interface elements.
 * Pointer::update drops the presses that have ended, begins one for a new touch and lets follow
 * move, drag or end those under way; send then reaches the components. A Press is itself the event
 * that handlers get, so what they change in it, such as dragged or dragAtOnce, steers the later
 * steps. The presses, the selection and the switch are shared state that lasts until reset.
 */
#include "engine/ui/pointer.h"

#include <algorithm>

#include "engine/base/log.h"
#include "engine/device/input.h"
#include "engine/engine.h"
#include "engine/ui/controls.h"

namespace {
// Events of fingers that touch, or did so until this frame.
struct Press : PointerEvent {
  // An ended press stays listed until the next update, and its hits stay too, so overInterface
  // still answers true for the rest of the frame in which the finger lifted.
  bool released = false;
};
std::vector<Press> presses;
Ref<Object> selection;
bool enabledSwitch = true;
constexpr float kDragThreshold = 10;  // pixels that a press must move to become a drag

// Calls all handlers of one object; false when it has none that is live.
template <class Handler, class... Args>
bool send(Object* object, void (Handler::*event)(Args...), std::type_identity_t<Args>... args) {
  bool handled = false;
  if (!object) return false;
  for (Handler* handler : object->getAll<Handler>()) {
    // Handler types do not derive from Component, so this casts across to another base of the same
    // object; a handler that is no component would throw.
    auto& component = dynamic_cast<Component&>(*handler);
    // Asked right before each call, so what an earlier handler did to this component counts.
    if (!component.live()) continue;
    handled = true;
    Engine::guarded(typeName(typeid(component)).c_str(), [&] { (handler->*event)(args...); });
  }
  return handled;
}

// The pointer now lies over `hit`: whatever it was over before and is no longer hears of it.
void moveOver(Press& press, Object* hit) {
  // Climbs from the old element and stops at the first ancestor that also holds the new one.
  // Without a new element it climbs to the root. press.hit still names the old element during
  // these calls.
  for (Object* left = press.hit; left; left = left->parent()) {
    if (hit && hit->isBelow(*left)) break;
    send<ExitHandler>(left, &ExitHandler::onPointerExit, press);
  }
  press.hit = hit;
}

void find(Press& press) {
  press.hits.clear();
  for (Object* hit : Pointer::hitsAt(press.position)) press.hits.emplace_back(hit);
  moveOver(press, press.hits.empty() ? nullptr : press.hits.front().get());
}

void begin(Press& press) {
  find(press);
  Object* hit = press.hit;
  Object* down = Pointer::handlerOf<DownHandler>(hit);
  Object* click = Pointer::handlerOf<ClickHandler>(hit);
  // The deeper of the two takes the press. For a click handler inside a panel with a down handler,
  // the inner object is chosen and the panel hears nothing of the press.
  press.pressed = click && (!down || click->isBelow(*down)) ? click : down;
  press.clickable = press.pressed;
  press.dragged = Pointer::handlerOf<DragHandler>(hit);
  // A press that nobody takes clears the selection, which is how a text entry notices a press
  // elsewhere.
  selection = press.pressed;
  send<DownHandler>(press.pressed, &DownHandler::onPointerDown, press);
  send<PotentialDragHandler>(Pointer::handlerOf<PotentialDragHandler>(hit),
                             &PotentialDragHandler::onPotentialDrag, press);
}

void drag(Press& press) {
  if (!press.dragged) return;
  if (!press.dragging) {
    // The straight distance from where the press began, not the length of the path.
    const float way = (press.position - press.pressPosition).length();
    if (way < kDragThreshold && !press.dragAtOnce) return;
    press.dragging = true;
    send<DragBeginHandler>(press.dragged, &DragBeginHandler::onDragBegin, press);
  }
  // A drag for another object costs the press its click: a button in a list hears up once the list
  // starts to move. Where both are the same object, a release over it still clicks.
  if (press.pressed && press.pressed != press.dragged) {
    send<UpHandler>(press.pressed, &UpHandler::onPointerUp, press);
    press.pressed = nullptr;
    press.clickable = false;
  }
  send<DragHandler>(press.dragged, &DragHandler::onDrag, press);
}

void end(Press& press, bool lifted) {
  send<UpHandler>(press.pressed, &UpHandler::onPointerUp, press);
  // The click handler under the finger must be the one pressed, so sliding off before the release
  // cancels the click.
  if (lifted && press.clickable && press.pressed &&
      Pointer::handlerOf<ClickHandler>(press.hit) == press.pressed)
    send<ClickHandler>(press.pressed, &ClickHandler::onPointerClick, press);
  if (press.dragging) send<DragEndHandler>(press.dragged, &DragEndHandler::onDragEnd, press);
  press.dragging = false;
  press.released = true;
  moveOver(press, nullptr);
}

void follow(Press& press, const Input::Touch& touch) {
  press.delta = touch.position - press.position;
  press.position = touch.position;
  // Comes before drag and end so that both see the element under the new position.
  find(press);
  if (touch.phase == Input::Phase::Moved) drag(press);
  if (touch.phase == Input::Phase::Ended) end(press, true);
  if (touch.phase == Input::Phase::Cancelled) end(press, false);
}

void turnWheel() {
  const Input::Wheel& wheel = Input::wheel();
  if (wheel.notches == 0) return;
  // Only the front element and its parents are asked; elements behind it get nothing, even when no
  // parent handles the wheel.
  std::vector<Object*> hits = Pointer::hitsAt(wheel.position);
  if (!hits.empty())
    send<WheelHandler>(Pointer::handlerOf<WheelHandler>(hits.front()), &WheelHandler::onWheel,
                       wheel.notches);
}
}  // namespace

void Pointer::setEnabled(bool enabled) {
  enabledSwitch = enabled;
}
bool Pointer::enabled() {
  return enabledSwitch;
}

Object* Pointer::selected() {
  return selection;
}
void Pointer::select(Object* object) {
  selection = object;
}

bool Pointer::overInterface(int finger) {
  return std::any_of(presses.begin(), presses.end(), [&](const Press& press) {
    return press.finger == finger && !press.hits.empty();
  });
}

std::vector<Object*> Pointer::hitsAt(Vec2 windowPixels) {
  std::vector<Object*> hits;
  for (Graphic* graphic : Canvas::touchedAt(windowPixels)) hits.push_back(&graphic->object());
  return hits;
}

Vec2 Pointer::localPoint(const Object& object, Vec2 windowPixels) {
  const Canvas* canvas = object.above<Canvas>();
  return canvas ? object.toWorld().inverse() * canvas->windowToWorld(windowPixels) : Vec2{};
}

bool Pointer::sendClick(Object& object) {
  const Button* button = object.get<Button>();
  // A button that does not react refuses the click for the whole object, other click handlers on
  // it included.
  if (button && !button->reacts()) return false;
  PointerEvent event;
  event.pressed = event.hit = &object;
  return send<ClickHandler>(&object, &ClickHandler::onPointerClick, event);
}
bool Pointer::sendDown(Object& object) {
  PointerEvent event;
  event.pressed = event.hit = &object;
  return send<DownHandler>(&object, &DownHandler::onPointerDown, event);
}
bool Pointer::sendUp(Object& object) {
  PointerEvent event;
  event.pressed = event.hit = &object;
  return send<UpHandler>(&object, &UpHandler::onPointerUp, event);
}

void Pointer::update() {
  std::erase_if(presses, [](const Press& press) { return press.released; });
  if (!enabledSwitch) {
    // A press that is under way ends here; the finger counts again after its next touch.
    for (Press& press : presses) end(press, false);
    presses.clear();
    return;
  }
  for (const Input::Touch& touch : Input::touches()) {
    if (!enabledSwitch) return;  // by the handler of another finger's event
    if (touch.phase == Input::Phase::Began) {
      Press& press = presses.emplace_back();
      press.finger = touch.finger;
      press.position = press.pressPosition = touch.position;
      begin(press);
      continue;
    }
    for (Press& press : presses)
      if (press.finger == touch.finger) follow(press, touch);
  }
  turnWheel();
}

void Pointer::reset() {
  // Forgets the presses without sending up, drag end or exit.
  presses.clear();
  selection = nullptr;
  enabledSwitch = true;
}
