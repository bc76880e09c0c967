/*
 * Drives a list's row cursor through small layouts and reads back where it ends up. Reset puts it
 * on the first active row at once, RequestMove sends it to a given row by glide or jump, and later
 * frames keep it there while the content scrolls. Further tests cover a button outside of lists,
 * the animated mark, a list without rows, and the centring of an icon with its name.
 */
#include "frame/lists/button_item_list_non_list.h"
#include "frame/lists/parent_btn_scroll.h"
#include "frame/widgets_test.h"
#include "frame/windows/item_ui_data_view.h"

namespace {

// The cursor lies outside the content, so it does not inherit the content's movement and has to
// follow the scroll itself.
class ListCursor : public WidgetsTest {
 protected:
  ListCursor() {
    canvas(R"(<object name="cursor" size="10 10"/><object name="content" size="400 400">
      <Parent_BtnScroll cursor="cursor" followScroll="true"/>
      <object name="a" pos="0 100" size="9 9"/><object name="b" pos="0 -100" size="9 9"/></object>)");
  }
  float place() { return object("cursor").position().y; }
};

TEST_F(ListCursor, GlidesToARowAndScrollsWithIt) {
  auto& cursor = component<Parent_BtnScroll>("content");
  cursor.Reset();
  EXPECT_EQ(place(), 100);
  cursor.RequestMove(object("b"), false);
  // After 0.04 seconds the glide must be under way but not done; after 0.14 it must have arrived.
  wait(0.04);
  EXPECT_TRUE(place() < 90 && place() > -90) << place();
  wait(0.1);
  EXPECT_FLOAT_EQ(place(), -100);
  // Row b at -100 plus the shift of 120 gives 20; row a later gives 100 + 120 = 220.
  object("content").setPosition({0, 120});
  step(2);
  EXPECT_FLOAT_EQ(place(), 20);
  cursor.RequestMove(object("a"), true);
  EXPECT_FLOAT_EQ(place(), 220);
}

TEST_F(ListCursor, FindsARowInTheMiddleOfTheWorld) {
  auto& cursor = component<Parent_BtnScroll>("content");
  cursor.Reset();
  // A target exactly at the origin must count as a place to go, not as a missing target.
  object("b").setWorldPosition({});
  for (const bool skip_anim : {true, false}) {
    object("cursor").setPosition({0, 100});
    cursor.RequestMove(object("b"), skip_anim);
    wait(0.2);
    EXPECT_EQ(object("cursor").worldPosition(), Vec2{});
  }
}

TEST_F(ListCursor, AButtonOutsideOfListsDrawsItToo) {
  Object& button = layout(R"(<object name="c" pos="0 -50" size="90 90"><TouchArea/><Button/>
    <ButtonItemList_NonList action="select" select="7"/></object>)",
                          &object("content"));
  component<Parent_BtnScroll>("content").Reset();
  tap(button);
  wait(0.1);
  EXPECT_EQ(place(), -50);
  EXPECT_EQ(clicked(), "row 7");
  component<Parent_BtnScroll>("content").RequestMove(object("a"), true);
  // The cursor jumps within the call, while the click is looked for only after the next frame.
  button.get<ButtonItemList_NonList>()->RequestStatePush(true);
  EXPECT_EQ(place(), -50);
  step();
  EXPECT_EQ(clicked(), "row 7");
}

TEST_F(ListCursor, ItsMarkMovesWithinItsBounds) {
  struct Case {
    const char* anim;
    float low, high;
    std::function<float(const Object& mark)> read;
  };
  const auto sprite = [](const Object& mark) {
    return mark.get<Image>()->sprite.get() == &Assets::resource<Sprite>("ui/clock") ? 0.0f : 1.0f;
  };
  const Case cases[] = {
      {"x", -15, 15, [](const Object& mark) { return mark.position().x; }},
      {"y", -15, 15, [](const Object& mark) { return mark.position().y; }},
      {"alpha", 0, 1, [](const Object& mark) { return mark.get<Group>()->opacity; }},
      {"roll", 0, 1, sprite},
  };
  for (const Case& c : cases) {
    Object& list =
        canvas(fmt::format(R"(<object name="mark"><Group/><Image/></object><object><Parent_BtnScroll
      anim="{}" animTarget="mark" animImage="mark" animSprites="ui/clock, ui/row"/></object>)",
                           c.anim));
    float low = 99, high = -99;
    for (int frame = 0; frame < 240; ++frame) {
      step();
      const float now = c.read(*list.find("mark"));
      low = std::min(low, now);
      high = std::max(high, now);
    }
    EXPECT_TRUE(low >= c.low && high <= c.high) << c.anim;
    // Bounds alone would also pass for a mark that stands still, so x, for example, must swing
    // over more than 24 of its 30 units.
    EXPECT_GT(high - low, 0.8f * (c.high - c.low)) << c.anim;
    list.destroyNow();
  }
}

TEST_F(ListCursor, HidesWhileThereAreNoRows) {
  auto& cursor = component<Parent_BtnScroll>("content");
  for (const char* row : {"a", "b"}) object(row).setActive(false);
  cursor.Reset();
  EXPECT_FALSE(object("cursor").isActive());
  object("b").setActive(true);
  cursor.Reset();
  EXPECT_TRUE(object("cursor").isActive());
  EXPECT_EQ(place(), -100);
}

TEST_F(ListCursor, AnIconAndItsNameAreCentredTogether) {
  canvas(R"(<object name="area" size="600 60">
    <object name="icon" size="48 48" anchor="0 0.5" pivot="0 0.5">
      <object name="name" anchor="1 0.5" pivot="0 0.5" pos="12 0" size="9 48"><Text wrap="false" text="灯台"/>
      </object></object></object>)");
  Object &icon = object("icon"), &name = object("icon/name");
  // Adds the icon's left edge to the name's right edge; the sum is 0 when the pair lies evenly
  // around x = 0.
  auto edges = [&](const Object& first) {
    const float left = (first.toWorld() * first.rect().min()).x;
    return left + (name.toWorld() * name.rect().max()).x;
  };
  ItemUIDataView::SetIconAlign(icon, object("area"), 1);
  EXPECT_NEAR(edges(icon), 0, 1e-4);
}
}  // namespace
