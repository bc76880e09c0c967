#pragma once
#include <vector>

#include "engine/base/math.h"
#include "engine/base/ref.h"

class Camera;
class Object;

// One touch or mouse press as the interface sees it. Positions are pixels of the window, y upwards.
struct PointerEvent {
  int finger = 0;
  Vec2 position, pressPosition, delta;
  Ref<Object> hit;         // the topmost element under the pointer now
  Ref<Object> pressed;     // who took the press; none once a drag for another object took it away
  Ref<Object> dragged;     // who gets the drag; a handler may hand it to another object
  bool clickable = false;  // a release over the pressed object clicks
  bool dragging = false;
  bool dragAtOnce = false;        // set at the press: the first move begins a drag, however short
  std::vector<Ref<Object>> hits;  // all elements under the pointer, front first
};

// What a component implements to react. The first object up the parent chain with a handler gets
// the event. A press selects who takes it, then comes down, then potential drag; a release brings
// up, then click, then drag end, then exit.
struct DownHandler {
  virtual void onPointerDown(PointerEvent& event) = 0;
};
struct UpHandler {
  virtual void onPointerUp(PointerEvent& event) = 0;
};
struct ClickHandler {
  virtual void onPointerClick(PointerEvent& event) = 0;
};
struct ExitHandler {
  virtual void onPointerExit(PointerEvent& event) = 0;
};
struct PotentialDragHandler {
  virtual void onPotentialDrag(PointerEvent& event) = 0;
};
struct DragBeginHandler {
  virtual void onDragBegin(PointerEvent& event) = 0;
};
struct DragHandler {
  virtual void onDrag(PointerEvent& event) = 0;
};
struct DragEndHandler {
  virtual void onDragEnd(PointerEvent& event) = 0;
};
struct WheelHandler {
  virtual void onWheel(float notches) = 0;  // turned upwards over it
};

// Sends touches to interface elements. No keys: the game moves its focus itself.
namespace Pointer {
void setEnabled(bool enabled);  // off stops touches only, sends below still arrive
bool enabled();

Object* selected();  // who took the last press
void select(Object* object);
bool overInterface(int finger);                  // whether that finger is on an interface element
std::vector<Object*> hitsAt(Vec2 windowPixels);  // touchable elements there, front first
Vec2 localPoint(const Object& object, Vec2 windowPixels);  // in the object's own space

// To that object's own handlers only; false when it has none that reacts.
bool sendClick(Object& object);
bool sendDown(Object& object);
bool sendUp(Object& object);

// The handler of an event from an object upwards.
template <class Handler>
Object* handlerOf(Object* from);

void update();  // for the engine: once a frame, before the frame steps
void reset();
}  // namespace Pointer

#include "engine/scene/object.h"

template <class Handler>
Object* Pointer::handlerOf(Object* from) {
  for (; from; from = from->parent())
    for (Handler* h : from->getAll<Handler>())
      if (dynamic_cast<Component&>(*h).live()) return from;
  return nullptr;
}
