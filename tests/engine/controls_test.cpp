/*
 * Sends touches, wheel turns and typed text to interface elements and checks how they react.
 * ControlsTest lays out a canvas whose units equal pixels, so an element without a position lies
 * around pixel (500, 500). Listeners put on objects append what reaches them to one shared list,
 * and events() returns that list and empties it, so an expectation covers what happened since the
 * previous call. ScrollTest builds on this with a list and its scroll bar.
 */
#include "engine/ui/controls.h"

#include "engine/device/input_feed.h"
#include "engine/device/platform.h"
#include "support/game_test.h"

namespace {
// Notes the events that reach its object.
struct Listener : Component,
                  DownHandler,
                  UpHandler,
                  ClickHandler,
                  ExitHandler,
                  PotentialDragHandler,
                  DragBeginHandler,
                  DragEndHandler {
  // Has to be set before the first event arrives; listen() does it in the callback that it passes
  // to add.
  std::vector<std::string>* log = nullptr;
  Ref<Object> handDragTo;

  void note(const char* event) { log->push_back(object().name + "." + event); }
  void onPointerDown(PointerEvent&) override {
    // The text differs if the object isn't selected yet when its down event comes, so the order of
    // the two is checked along with the events.
    note(Pointer::selected() == &object() ? "down" : "down, not selected");
  }
  void onPointerUp(PointerEvent&) override { note("up"); }
  void onPointerClick(PointerEvent&) override { note("click"); }
  void onPointerExit(PointerEvent&) override { note("exit"); }
  void onPotentialDrag(PointerEvent& event) override {
    note("potential");
    // The press already settles who gets a later drag. With another object entered here, begin,
    // drag and end go to that one.
    if (handDragTo) event.dragged = handDragTo;
  }
  void onDragBegin(PointerEvent&) override { note("begin"); }
  void onDragEnd(PointerEvent&) override { note("end"); }
};

// A plain Listener hears no begin or end however far the finger moves, because it has no
// DragHandler.
struct Draggable final : Listener, DragHandler {
  void onDrag(PointerEvent&) override { note("drag"); }
};

// A window of 1000 x 1000 pixels, and a canvas with units of the same size.
struct ControlsTest : GameTest {
  ControlsTest() {
    EngineOptions options = standardOptions();
    options.width = options.height = 1000;
    restart(options);
  }
  Object& canvas(const std::string& content) {
    return layout("<object name=\"canvas\"><Canvas reference=\"1000 1000\"/>" + content +
                  "</object>");
  }
  template <class T = Listener>
  T& listen(const std::string& path) {
    return object(path).add<T>([&](T& listener) { listener.log = &events_; });
  }
  std::string events() {
    std::string all;
    // The exchange empties the vector in place, so the pointers that the listeners hold to it stay
    // valid.
    for (auto& event : std::exchange(events_, {})) all += (all.empty() ? "" : ", ") + event;
    return all;
  }
  std::vector<std::string> events_;
};

TEST_F(ControlsTest, TouchesGoToTheTopmostElementThatAccepts) {
  canvas(R"(
    <object name="back" size="400 400"><TouchArea/></object>
    <object name="front" size="200 200"><Image color="#ffffff00"/>
      <object name="text" size="100 100"><Image/></object>
    </object>
    <object name="ghost" size="400 400"><Group blocksTouches="false"/><Image/></object>
    <object name="view" pos="300 0" size="100 100"><Viewport/>
      <object name="clipped" size="900 100"><Image/></object>
    </object>)");
  for (const char* name : {"back", "front", "ghost", "clipped"}) listen(name);
  // The text element on top has no listener, so its parent front gets the events. The ghost above
  // both lets touches through because of its group.
  tap({500, 500});
  EXPECT_EQ(events(), "front.down, front.potential, front.up, front.click, front.exit");
  // The clipped element is 900 wide around x 800 and would begin at 350, but its viewport shows
  // 750 to 850. The touch falls through to back, which reaches from 300 to 700.
  tap({350, 500});  // where the viewport cuts its content off
  EXPECT_EQ(events(), "back.down, back.potential, back.up, back.click, back.exit");
  tap({820, 520});
  EXPECT_EQ(events(), "clipped.down, clipped.potential, clipped.up, clipped.click, clipped.exit");

  touch({500, 500});
  EXPECT_TRUE(Pointer::overInterface(0));
  move({500, 650});  // off the front one
  release();
  // The front one was pressed and so gets its up, but no click, as the finger had left it. The
  // back one, where the finger ended, hears an exit without ever having been pressed.
  EXPECT_EQ(events(), "front.down, front.potential, front.exit, front.up, back.exit");
  // Nothing lies here, and a touch on nothing also takes the selection away.
  tap({50, 50});
  EXPECT_EQ(events(), "");
  EXPECT_EQ(Pointer::selected(), nullptr);
}

TEST_F(ControlsTest, ADragHandedOverTakesTheClickAway) {
  canvas(R"(<object name="row" size="200 200"><Image/></object>
            <object name="list" pos="0 -400" size="10 10"/>)");
  // The list lies far from the touch, so it can get events through the hand-over alone. A move of
  // 5 pixels still ends in a click of the row. One of 20 starts the drag: the list begins, the row
  // is let go with an up, and no click follows.
  listen("row").handDragTo = &object("list");
  listen<Draggable>("list");
  touch({500, 500});
  move({500, 505});  // still a tap
  release();
  EXPECT_EQ(events(), "row.down, row.potential, row.up, row.click, row.exit");
  touch({500, 500});
  move({500, 520});
  release();
  EXPECT_EQ(events(), "row.down, row.potential, list.begin, row.up, list.drag, list.end, row.exit");
}

TEST_F(ControlsTest, SwitchedOffTouchesLeaveSentEvents) {
  canvas(R"(<object name="a" size="200 200"><Image/></object>)");
  listen("a");
  touch({500, 500});
  Pointer::setEnabled(false);
  step();
  release();
  EXPECT_EQ(events(), "a.down, a.potential, a.up, a.exit");  // nothing stays pressed
  tap({500, 500});
  EXPECT_EQ(events(), "");
  // Sent events don't depend on the switch. They need a handler, though, and the canvas has none,
  // so sending to it returns false.
  EXPECT_TRUE(Pointer::sendDown(object("a")));
  EXPECT_TRUE(Pointer::sendClick(object("a")));
  EXPECT_FALSE(Pointer::sendClick(object("canvas")));
  EXPECT_EQ(events(), "a.down, a.click");
}

TEST_F(ControlsTest, AButtonThatIsHiddenOrLockedIgnoresClicks) {
  canvas(R"(<object name="group"><Group/>
              <object name="button" size="200 200"><Image/><Button/></object></object>)");
  auto& button = component<Button>("button");
  auto& group = component<Group>("group");
  int fixed = 0, added = 0;
  button.fixedListeners.push_back([&] { ++fixed; });
  button.listeners.push_back([&] {
    ++added;
    // The list is emptied while the button is calling it, so the button must cope with that. The
    // fixed listeners stay, which is why the first call below counts two clicks there but one
    // here.
    button.listeners.clear();  // also from inside
  });
  // Clicks once by touch and once by a sent event, so that both ways are tried in every state, and
  // returns the count since the last call.
  auto clicks = [&] {
    tap({500, 500});
    Pointer::sendClick(button.object());
    return std::exchange(fixed, 0);
  };
  EXPECT_EQ(clicks(), 2);
  EXPECT_EQ(added, 1);
  group.interactable = false;
  EXPECT_EQ(clicks(), 0);
  group.interactable = true;
  button.interactable = false;
  EXPECT_EQ(clicks(), 0);
  button.interactable = true;
  button.object().setActive(false);
  EXPECT_EQ(clicks(), 0);
}

TEST_F(ControlsTest, ASliderFollowsTheFinger) {
  canvas(R"(<object name="slider" size="400 50"><Image/>
              <Slider handle="handle" min="0" max="10" wholeNumbers="true"/>
              <object name="handle" size="40 0" anchor="0 0 0 1"><Image/></object></object>)");
  auto& slider = component<Slider>("slider");
  std::vector<float> heard;
  slider.listeners.push_back([&](float value) { heard.push_back(value); });
  // The handle is 40 wide in a slider of 400, so its centre travels 360 pixels, from 320 to 680,
  // or 36 for each whole number. Pixel 500 gives 180 / 36 = 5, pixel 541 gives 6.1, rounded to 6,
  // and 2000 is held at 10.
  touch({500, 500});
  EXPECT_EQ(slider.value(), 5);
  EXPECT_EQ(placeOf(object("handle")), (Vec2{500, 500}));
  move({541, 700});  // beside it too
  move({2000, 500});
  release();
  EXPECT_EQ(heard, (std::vector<float>{5, 6, 10}));
  // At 10 the handle reaches from 660 to 700. A touch inside it takes hold of it where it is.
  touch({690, 500});  // the handle's edge: it doesn't jump
  EXPECT_EQ(slider.value(), 10);
  release();
}

struct ScrollTest : ControlsTest {
  ScrollTest() {
    canvas(R"(<object name="list" size="400 400"><TouchArea/><Viewport/>
                <ScrollView content="content" verticalBar="bar" deceleration="0.0001"/>
                <object name="content" anchor="0.5 1" pivot="0.5 1" size="400 1000"/></object>
              <object name="bar" pos="300 0" size="20 400"><Image/><ScrollBar handle="handle"/>
                <object name="handle" anchor="0 0 1 1" size="0 0"><Image/></object></object>)");
  }
  // The content hangs from its upper edge, so 0 is the beginning. With 1000 units of content in a
  // window of 400 the end is at 600.
  float place() { return object("content").position().y; }
  ScrollView& list() { return component<ScrollView>("list"); }
};

TEST_F(ScrollTest, AFlickedListGlidesToRestAndComesBackFromBeyondItsEnd) {
  drag({500, 400}, {500, 500}, 5);
  EXPECT_GT(place(), 80);
  const float released = place();
  // The velocity has to reach exactly zero, not just become small; after that the place may not
  // change any more.
  stepUntil([&] { return list().velocity == Vec2{}; }, 3);
  EXPECT_GT(place(), released + 10);
  const float rest = place();
  step(10);
  EXPECT_EQ(place(), rest);

  touch({500, 600});
  move({500, 590});
  move({500, 10});
  // The finger goes down by more than 3000 pixels, but beyond its beginning the list follows less
  // and less and stays within its own height of 400.
  move({500, -3000});
  EXPECT_LT(place(), -50);  // pulled beyond its beginning
  EXPECT_GT(place(), -400);
  release();
  wait(1.5);
  EXPECT_NEAR(place(), 0, 0.01);
}

TEST_F(ScrollTest, TheBarShowsAndMovesThePlace) {
  step();
  auto& bar = component<ScrollBar>("bar");
  // 400 of 1000 units are visible. A value of 1 stands for the beginning and 0 for the end.
  EXPECT_FLOAT_EQ(bar.size(), 0.4f);
  EXPECT_EQ(bar.value(), 1);
  // The handle takes 0.4 of the bar's 400 pixels, from 540 up to 700. A page is the visible
  // height, so the place goes from 0 to 400.
  tap({800, 320});  // below the handle: a page on
  EXPECT_NEAR(place(), 400, 1);
  drag(placeOf(object("handle")), {800, 0});
  EXPECT_NEAR(place(), 600, 1);

  // A turn of 2 goes back by 100 units, from 600 to 500.
  InputFeed::wheel(2, {500, 500});
  step();
  EXPECT_NEAR(place(), 500, 1);
  EXPECT_NEAR(bar.value(), 1 - 500.0 / 600, 0.01);
}

TEST_F(ControlsTest, ATextIsTypedUntilSomethingElseIsSelected) {
  canvas(R"(<object name="entry" size="400 60"><Image/><TextEntry text="text" limit="3"/>
              <object name="text" stretch="0"><Text/></object></object>)");
  auto& entry = component<TextEntry>("entry");
  std::string ended;
  entry.onEnd.push_back([&](const std::string& text) { ended = text; });
  tap(object("entry"));
  EXPECT_TRUE(entry.editing());
  InputFeed::type("あいうえ");
  step();
  // The limit counts characters, not bytes; each of these takes three bytes in UTF-8.
  EXPECT_EQ(entry.value(), "あいう");
  InputFeed::key("Backspace", true);
  InputFeed::compose("か");
  step();
  // Text being composed is shown before the cursor but isn't part of the value yet. When the
  // selection goes elsewhere it is dropped together with the cursor, and onEnd hears the two
  // finished characters.
  EXPECT_EQ(component<Text>("text").text(), "あいか|");
  tap({50, 50});
  EXPECT_FALSE(entry.editing());
  EXPECT_EQ(ended, "あい");
  EXPECT_EQ(component<Text>("text").text(), "あい");
}

TEST_F(ControlsTest, AToastGoesByItself) {
  for (int i = 0; i < 60; ++i) {  // as long as a key is held
    Platform::instance().showToast("この場面ではバックキーは使えません");
    step();
  }
  // Showing the same toast again and again must not pile up copies.
  EXPECT_EQ(World::all<Text>().size(), 1u);
  EXPECT_TRUE(Pointer::hitsAt({500, 120}).empty());
  wait(2.1);
  EXPECT_FALSE(exists("toast"));
}
}  // namespace
