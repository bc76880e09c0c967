#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/graphic.h"
#include "engine/ui/pointer.h"

template <class... Args>
using ListenersOf = std::vector<std::function<void(Args...)>>;
using Listeners = ListenersOf<>;

// Reacts to clicks while it and its groups allow it.
class Button : public Component, public DownHandler, public UpHandler, public ClickHandler {
 public:
  bool interactable = true;
  Listeners fixedListeners;  // those that belong to the layout's own components
  Listeners listeners;       // those added by the screen that uses it

  void fields(Fields& f) override;
  bool reacts() const;  // live, interactable, and no group above forbids it
  void click();         // runs both lists when it reacts
  void onPointerDown(PointerEvent&) override {}
  void onPointerUp(PointerEvent&) override {}
  void onPointerClick(PointerEvent&) override { click(); }
};

// A value chosen by dragging a handle along the area that the handle, or else the fill, lies in.
class Slider : public Component, public DownHandler, public DragHandler {
 public:
  enum class Direction { Right, Left, Up, Down };
  Ref<Object> fill, handle;  // both move inside their parents' areas
  Direction direction = Direction::Right;
  float min = 0, max = 1;
  bool wholeNumbers = false, interactable = true;
  ListenersOf<float> listeners;  // also raised by setValue, when it changes

  void fields(Fields& f) override;
  void onCreate() override { place(); }
  float value() const { return value_; }
  void setValue(float value, bool raise = true);
  void onPointerDown(PointerEvent& event) override;
  void onDrag(PointerEvent& event) override;

 private:
  bool reacts() const;
  float share() const;  // of the way from min to max
  float shareAt(Vec2 windowPixels) const;
  void place();
  float value_ = 0, grab_ = 0;
};

// Shows and moves the place of a scroll view.
class ScrollBar : public Component,
                  public DownHandler,
                  public DragBeginHandler,
                  public DragHandler {
 public:
  Ref<Object> handle;  // moves inside its parent's area
  bool vertical = true;
  ListenersOf<float> listeners;

  void fields(Fields& f) override;
  void onCreate() override { place(); }
  float value() const { return value_; }  // 0 to 1, 1 at the top or right
  void setValue(float value, bool raise = true);
  float size() const { return size_; }
  void setSize(float share);                         // of the whole that is seen at once
  void onPointerDown(PointerEvent& event) override;  // beside the handle: moves on by a page
  void onDragBegin(PointerEvent& event) override;
  void onDrag(PointerEvent& event) override;

 private:
  float handleSize() const;
  float handleStart() const { return value_ * (1 - handleSize()); }
  float shareAt(Vec2 windowPixels) const;
  void place();
  float value_ = 1, size_ = 1, grab_ = 0;
};

// Moves its content inside a viewport by drags, with inertia, and by the mouse wheel.
class ScrollView : public Component,
                   public PotentialDragHandler,
                   public DragBeginHandler,
                   public DragHandler,
                   public DragEndHandler,
                   public WheelHandler {
 public:
  enum class Movement { Elastic, Clamped, Free };
  Ref<Object> content, viewport;  // the content is a child of the viewport; that is the own object
                                  // when none
  Ref<ScrollBar> horizontalBar, verticalBar;
  bool horizontal = false, vertical = true;
  Movement movement = Movement::Elastic;
  float elasticity = 0.1f;  // seconds, roughly, to come back from beyond an end
  bool inertia = true;
  float deceleration = 0.135f;  // share of the speed that is left after a second
  float sensitivity = 50;       // units for one notch of the wheel
  ListenersOf<Vec2> listeners;  // the content moved; they get normalized()

  void fields(Fields& f) override;
  void onCreate() override;
  void onLateFrame() override;
  void onPotentialDrag(PointerEvent& event) override;
  void onDragBegin(PointerEvent& event) override;
  void onDrag(PointerEvent& event) override;
  void onDragEnd(PointerEvent& event) override;
  void onWheel(float notches) override;
  void onDisable() override;

  Vec2 velocity;
  bool dragging() const { return dragging_; }
  void stopMovement() { velocity = {}; }
  // 0 to 1 on each axis, 1 at the top and at the right end.
  Vec2 normalized() const;
  void setNormalized(Vec2 place);

 protected:
  virtual void moveContent(Vec2 position);  // on the axes that scroll
  // What brings the content back to the viewport's edges if it moved by `delta`; zero while it
  // covers them.
  Vec2 overshoot(Vec2 delta = {}) const;

 private:
  const Object& view() const { return viewport ? *viewport : object(); }
  Rect contentArea() const;  // in the viewport's space, at least as large as the viewport
  void glide(float seconds);
  void showPlace();

  bool dragging_ = false;
  int finger_ = 0;
  Vec2 dragStart_, contentStart_, last_, shown_;
};

// One line of text typed by the player, with the desktop's input method. Keys reach nobody else
// while it is edited. It ends with Return, or when something else is selected.
class TextEntry : public Component, public ClickHandler {
 public:
  Ref<Text> text, hint;
  int limit = 0;  // characters; 0 for any number
  ListenersOf<const std::string&> onChange, onEnd;

  void fields(Fields& f) override;
  void onCreate() override;
  void onFrame() override;
  void onDisable() override { endEdit(); }
  void onPointerClick(PointerEvent&) override { beginEdit(); }
  const std::string& value() const { return value_; }
  void setValue(const std::string& value);
  void beginEdit();
  void endEdit();
  bool editing() const { return editing_; }
  static bool anyEditing();

 private:
  void show();
  std::string value_, composing_;
  bool editing_ = false;
};

void registerControlTypes();
