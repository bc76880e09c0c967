/*
 * Checks how lists and layouts place their children and how a long list gets by with a few nodes.
 * The layout tests compare computed positions with worked numbers. The list tests build a
 * scrolling list from a layout string, move its content by hand, run frames so that the list
 * refills its nodes, and then compare each active node with the row it says it shows. Dragging,
 * bringing a row into view, held keys, endless and sideways lists and moves over a grid build on
 * the same helpers.
 */
#include <set>

#include "frame/input/game_pad_manager.h"
#include "frame/layout/directional_layout_group_custom.h"
#include "frame/layout/util_layout.h"
#include "frame/lists/grid_connecter.h"
#include "frame/lists/scroll_custom.h"
#include "frame/lists/scroll_rect_custom.h"
#include "frame/widgets_test.h"

namespace {

class LayoutGroup : public WidgetsTest {};

TEST_F(LayoutGroup, PlacesChildrenAroundTheirAnchor) {
  struct Case {
    const char* group;
    int children;
    std::vector<Vec2> places;  // from the anchor point to each child's middle
  };
  // Along a line the space is a gap between children, but across lines it is the distance from one
  // line to the next. Three children of 100 with gaps of 10 fill 320, so the first middle is at
  // -160 + 50 = -110. With 120 across, the second column stands at 50 + 120 = 170, whatever the
  // width of the children.
  const std::vector<Case> cases{
      {"direction='horizontal' align='center' space='10 0'", 3, {{-110, 0}, {0, 0}, {110, 0}}},
      {"direction='horizontal' align='center' space='10 0'",
       4,
       {{-165, 0}, {-55, 0}, {55, 0}, {165, 0}}},
      {"direction='horizontal' align='right' padding='0 0 7 0'", 2, {{-157, 0}, {-57, 0}}},
      {"direction='vertical' align='upper' padding='0 0 0 5' space='0 4'", 2, {{0, -25}, {0, -69}}},
      {"direction='vertical' align='upper left' perLine='3' space='120 4'",
       5,
       {{50, -20}, {50, -64}, {50, -108}, {170, -20}, {170, -64}}},
      // Two lines around the middle.
      {"direction='horizontal' align='left' perLine='2' space='10 50'",
       3,
       {{50, 25}, {160, 25}, {50, -25}}},
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(c.group);
    // The inactive child comes first, so counting it by mistake would shift all the others.
    std::string children = "<object active='false' size='9 9'/>";  // takes no room
    for (int i = 0; i < c.children; ++i)
      children += "<object name='" + std::to_string(i) + "' size='100 40'/>";
    Object& group = canvas("<object name='group' size='600 400'><DirectionalLayoutGroupCustom " +
                           std::string(c.group) + "/>" + children + "</object>");
    component<DirectionalLayoutGroupCustom>("group").RunLayout();
    for (int i = 0; i < c.children; ++i) {
      const Vec2 place = object("group/" + std::to_string(i)).position();
      EXPECT_NEAR(place.x, c.places[i].x, 1e-3) << i;
      EXPECT_NEAR(place.y, c.places[i].y, 1e-3) << i;
    }
    group.destroyNow();
  }
}

// Three children at two per line make two columns: 110 + 100 + 2 = 212 wide and 40 + 10 + 40 + 1 =
// 91 high.
TEST_F(LayoutGroup, TakesTheSizeOfItsChildren) {
  canvas(R"(<object name="group" size="5 5">
    <DirectionalLayoutGroupCustom direction="vertical" perLine="2" space="110 10" fit="true"
      fitAcross="true" addSize="2 1"/>
    <object size="100 40"/><object size="100 40"/><object size="100 40"/></object>)");
  auto& group = component<DirectionalLayoutGroupCustom>("group");
  group.RunLayout();
  // The second run starts from the fitted size and must not add the extra size again.
  group.RunLayout();
  EXPECT_EQ(group.object().size(), (Vec2{212, 91}));
}

TEST_F(LayoutGroup, PlacesRectanglesInTheWorld) {
  using namespace UtilLayout;
  std::vector<Object*> rects;
  for (float width : {10, 20, 30, 40}) {
    rects.push_back(&Object::create("rect"));
    rects.back()->setSize({width, 10});
  }
  // The inactive rectangle keeps its slot in the vector but must leave no hole in the row.
  rects[1]->setActive(false);
  auto places = [&] {
    return std::vector{rects[0]->worldPosition().x, rects[2]->worldPosition().x,
                       rects[3]->worldPosition().x};
  };
  // A step is the full width of the rectangle being left plus the gap, not the distance between
  // touching edges. From the left that gives 100, 100 + 10 + 5 = 115 and 115 + 30 + 5 = 150; from
  // the right it counts back by 40 + 5 and then 30 + 5.
  DoHorizontalLayout(rects, {100, 0}, 5, eHorizontalAnchaor::Left);
  EXPECT_EQ(places(), (std::vector<float>{100, 115, 150}));
  DoHorizontalLayout(rects, {100, 0}, 5, eHorizontalAnchaor::Center);
  EXPECT_EQ(places(), (std::vector<float>{65, 100, 135}));
  DoHorizontalLayout(rects, {100, 0}, 5, eHorizontalAnchaor::Right);
  EXPECT_EQ(places(), (std::vector<float>{20, 55, 100}));
  DoGridLayout(*rects[0], 5, {0, 0}, 2, 3, eAxis::Horizontal, 3);
  EXPECT_EQ(rects[0]->worldPosition(), (Vec2{24, -13}));

  auto heights = [&] {
    return std::vector{rects[0]->worldPosition().y, rects[2]->worldPosition().y,
                       rects[3]->worldPosition().y};
  };
  for (const auto& [anchor, expected] :
       {std::pair{eVerticalAnchaor::Top, std::vector<float>{100, 85, 70}},
        {eVerticalAnchaor::Center, {115, 100, 85}},
        {eVerticalAnchaor::Bottom, {130, 115, 100}}}) {
    DoVerticalLayout(rects, {0, 100}, 5, anchor);
    EXPECT_EQ(heights(), expected);
  }
  // Two per column puts the third active rectangle at the top of the next column, offset by its
  // own width of 40.
  DoGridLayout(rects, {0, 0}, 0, 5, eAxis::Vertical, 2);  // downwards first
  EXPECT_EQ(places(), (std::vector<float>{0, 0, 40}));
  EXPECT_EQ(heights(), (std::vector<float>{0, -15, 0}));
}

TEST_F(LayoutGroup, LaysInnerGroupsOutFirst) {
  canvas(R"(<object name="outer"><DirectionalLayoutGroupCustom fit="true"/>
    <object name="inner"><DirectionalLayoutGroupCustom fit="true"/>
      <object size="30 10"/><object size="40 10"/></object></object>)");
  auto& outer = component<DirectionalLayoutGroupCustom>("outer");
  // Slot 0 stays empty on purpose, since the outer group has to cope with slots that were never
  // filled.
  outer.ChildsAlloc(2);
  outer.ChildsAdd(1, &component<DirectionalLayoutGroupCustom>("inner"));
  // The outer width depends on the inner one, so the inner group must be laid out first to reach
  // 30 + 40 = 70.
  outer.RunLayout();
  EXPECT_EQ(outer.object().size().x, 70);
  // Without its registered child the outer group no longer runs the inner layout, so the inner
  // width stays at 70 although only 40 is active now.
  outer.ChildsReset();
  object("inner").children()[0]->setActive(false);
  outer.RunLayout();
  EXPECT_EQ(outer.object().size().x, 70);
}

class RowBtn final : public Btn_Scroll {
 public:
  // Counts how often the node was given a row, which shows needless refills.
  int fills = 0;
};

class TestList final : public ScrollCustom {
 public:
  int rows = 0;
  // The argument is ignored: the row count set by the test decides, so rows must be set before
  // CreateList.
  void SetNodeCreateLength(int) override { NodeCreateLengthSetup(rows); }
  int GetListLength() const override { return rows; }
  // Runs whenever a node takes on a row. The row number is stored in the button, where the checks
  // read it back, and the drag event lets a drag that begins on a row move the list.
  void SetNodeUnique(int row, Object& node) override {
    auto* btn = node.get<RowBtn>();
    btn->SelectIndex = btn->m_self_p = row;
    ++btn->fills;
    SetDragEvent(*btn);
  }
};

// Rows of 200 x 100 with a gap of 10, in a view of 600 x 600.
class Lists : public WidgetsTest {
 protected:
  // The component names must be known before a layout string that uses them is read.
  Lists() {
    ComponentTypes::add<TestList>("TestList");
    ComponentTypes::add<RowBtn>("RowBtn");
    resource("row", R"(<object size="200 100"><Image/><Button/><RowBtn action="list"/></object>)");
  }
  // Builds the list, fills it and runs one frame, so that positions are settled when the caller
  // looks. The content hangs from the top edge of the view, so its y is the distance scrolled.
  TestList& create(int rows, int perLine, int nodes = 10, const std::string& type = "def") {
    const std::string line =
        perLine == 1 ? "direction='vertical' space='0 10'" : "direction='horizontal' space='0 110'";
    canvas(
        "<object name='list' size='600 600'><TouchArea/><Viewport/>"
        "<ScrollRectCustom content='content'/>"
        "<TestList node='row' type='" +
        type + "' len='" + std::to_string(nodes) + "' perLine='" + std::to_string(perLine) +
        "'/>"
        "<object name='content' anchor='0 1 1 1' pivot='0.5 1' size='0 0'>"
        "<DirectionalLayoutGroupCustom align='upper left' perLine='" +
        std::to_string(perLine) + "' " + line + "/></object></object>");
    auto& list = component<TestList>("list");
    list.rows = rows;
    list.CreateList();
    step();
    return list;
  }
  void scrollTo(float y) {
    Object& content = object("content");
    content.setPosition({content.position().x, y});
    // Speed left over from an earlier move would otherwise carry the content away from y in the
    // next frame.
    component<ScrollRectCustom>("list").stopMovement();
  }
  // Every row that the view shows has exactly one node, in its place; no other row does.
  void check(int rows, int perLine) {
    Object& content = object("content");
    std::map<int, int> shown;
    for (Object* node : content.children()) {
      // Inactive nodes are spares and may still hold the number of an old row.
      if (!node->isActive()) continue;
      const int row = node->get<RowBtn>()->m_self_p;
      ++shown[row];
      EXPECT_NEAR(node->position().x, 100 + 200 * (row % perLine), 1e-2) << row;
      EXPECT_NEAR(node->position().y, -50 - 110 * (row / perLine), 1e-2) << row;
      EXPECT_TRUE(row >= 0 && row < rows) << row;
    }
    for (int row = 0; row < rows; ++row) {
      // The row's top edge measured from the top of the view, which reaches down to -600. A row
      // counts as visible when any part of it overlaps that range.
      const float top = content.position().y - static_cast<float>(110 * (row / perLine));
      // A row outside the view may still hold a node, but two nodes for one row are wrong
      // anywhere.
      EXPECT_LE(shown[row], 1) << row;
      if (top > -600 && top - 100 < 0) {
        EXPECT_EQ(shown[row], 1) << row;
      }
    }
  }
};

TEST_F(Lists, ShowEveryRowWithAFewNodes) {
  struct Case {
    int rows, perLine, nodes;
  };
  // The counts lie around the number of nodes (fewer, equal, one more) and include last lines and
  // node counts that do not divide evenly by the line length.
  for (auto [rows, perLine, nodes] : std::vector<Case>{{6, 1, 10},
                                                       {10, 1, 10},
                                                       {11, 1, 10},
                                                       {200, 1, 10},
                                                       {100, 3, 30},
                                                       {101, 3, 31},
                                                       {99, 3, 32}}) {
    SCOPED_TRACE(testing::Message() << rows << " rows, " << perLine << " a line");
    TestList& list = create(rows, perLine, nodes);
    // Rounds up, so that 101 rows at three a line need 34 lines and a content height of 3730.
    const int lines = (rows + perLine - 1) / perLine;
    EXPECT_EQ(object("content").size().y, 110 * lines - 10);
    const float end = std::max(0.0f, object("content").size().y - 600);
    check(rows, perLine);
    for (float place : {0.0f, 0.1f, 0.5f, 1.0f, 0.9f, 0.3f, 0.0f, 1.0f}) {
      scrollTo(end * place);
      step();
      check(rows, perLine);
    }
    for (float beyond : {end + 90, -90.0f, 0.0f}) {  // pulled over its ends
      scrollTo(beyond);
      // Only the list's own update runs here, not a whole frame, so the content is still beyond
      // its end when it is checked.
      list.Proc_Upd();
      check(rows, perLine);
    }
    // A shorter list built in the same place must not leave nodes of the old rows active.
    list.RemoveList();
    list.rows = 2;
    list.CreateList();
    check(2, perLine);
    object("canvas").destroyNow();
  }
}

TEST_F(Lists, FillANodeOncePerLine) {
  create(100, 1);
  auto& first = component<RowBtn>("content/0");
  EXPECT_EQ(first.fills, 1);
  // Row 0 leaves the view at 100, but its node is kept until two whole lines have passed at 220.
  // Then it moves to the other end and becomes row 10, filled just once more.
  for (int y = 0; y <= 219; y += 3) scrollTo(static_cast<float>(y)), step();
  EXPECT_EQ(first.fills, 1);
  scrollTo(220);
  step();
  EXPECT_EQ(first.fills, 2);
  EXPECT_EQ(first.m_self_p, 10);
}

TEST_F(Lists, AreDraggedByTheirRowsAndStillClicked) {
  create(100, 1);
  Object& row = object("content/2");
  const Vec2 place = placeOf(row);
  drag(place, place + Vec2{0, 30});
  EXPECT_EQ(clicked(), "row 2") << "a finger is never quite still";
  EXPECT_GT(object("content").position().y, 5);
  // Gives the movement of the first drag time to die down before the next one starts.
  step(60);
  drag(place, place + Vec2{0, 200});
  EXPECT_EQ(clicked(), "-");
  EXPECT_GT(object("content").position().y, 150);
  // The same spot now lies over a different row, because the content has moved by more than 150.
  tap(place);
  EXPECT_NE(clicked(), "row 2");
}

TEST_F(Lists, BringThingsIntoView) {
  // There are as many nodes as rows, so each row has its own node and can be looked up by name.
  create(20, 1, 20);
  auto& scroll = component<ScrollRectCustom>("list");
  const float end = 110 * 20 - 10 - 600;
  struct Case {
    const char* node;
    float from, to;
  };
  // The content moves no further than needed. Row 8 spans 880 to 980: coming from above, its
  // bottom meets the view's bottom at 980 - 600 = 380; coming from below, its top meets the view's
  // top at 880. Row 2 is already visible and moves nothing.
  for (auto [name, from, to] : std::vector<Case>{{"content/0", 300, 0},
                                                 {"content/2", 0, 0},
                                                 {"content/8", 0, 110 * 8 + 100 - 600},
                                                 {"content/8", end, 110 * 8},
                                                 {"content/19", 0, end}}) {
    const Object& node = object(name);
    scrollTo(from);
    scroll.SelectNodeShowPosMove(node);
    EXPECT_NEAR(object("content").position().y, to, 0.01) << name;
    scrollTo(from);
    scroll.NodeShowPosMove_UseRect(node);
    EXPECT_NEAR(object("content").position().y, to, 0.01) << name;
    // Marks at the ends of the view and of the row.
    auto mark = [](Object& parent, float y) -> Object& {
      Object& made = Object::create("mark", &parent);
      made.setLocalPosition({0, y});
      return made;
    };
    Object &view = object("list"), &row = object(name);
    scrollTo(from);
    // The marks sit half a height from each middle, 300 for the view and 50 for the row, so all
    // three methods must reach the same place.
    scroll.NodeShowPosMove_UseGuide(mark(view, 300), mark(view, -300), mark(row, 50),
                                    mark(row, -50));
    EXPECT_NEAR(object("content").position().y, to, 0.01) << name;
  }
}

TEST_F(Lists, ScrollWhileAKeyIsHeld) {
  ui->object().add<GamePadManager>();
  create(20, 1, 20);
  auto& scroll = component<ScrollRectCustom>("list");
  auto place = [&](const char* key, int frames) {
    hold(key);
    // The frame has to run first, so that the held key is registered before the scroll asks for
    // it.
    for (int i = 0; i < frames; ++i) step(), scroll.HardkeyScroll(true, 10, false, 0);
    letGo(key);
    step();
    return object("content").position().y;
  };
  EXPECT_NEAR(place("Down", 2), 2 * 219, 0.01);
  // Twenty more frames of 219 would go far past the content, so the scroll must stop at 1590. Left
  // then goes back by one such step, as Up does.
  EXPECT_NEAR(place("Down", 20), 2190 - 600, 0.01);
  EXPECT_NEAR(place("Left", 1), 2190 - 600 - 219, 0.01);
  EXPECT_EQ(place("Up", 20), 0);
}

TEST_F(Lists, EndlessOnesGoOnBothWays) {
  create(10, 1, 10, "infinite");
  for (const float y : {330.0f, 2200.0f, -1100.0f, 0.0f}) {
    scrollTo(y);
    step();
    // An endless list has no ends, so the position must be left as it was set, even below zero.
    EXPECT_EQ(object("content").position().y, y);
    // The places are multiples of 110, so the division is exact for negative ones too: -1100 gives
    // row -10. Row numbers are not wrapped to the ten rows here.
    const int top = static_cast<int>(y) / 110;
    std::set<int> rows;
    for (Object* node : object("content").children()) {
      const int row = node->get<RowBtn>()->m_self_p;
      EXPECT_NEAR(node->position().y, -50 - 110 * row, 1e-2);
      rows.insert(row);
    }
    for (int row = top; row < top + 6; ++row) EXPECT_TRUE(rows.contains(row)) << y << ": " << row;
  }
}

// Rows of 200 with a gap of 10, in a view of 600.
TEST_F(Lists, RunSidewaysToo) {
  canvas(R"(<object name="list" size="600 100"><TouchArea/><Viewport/>
    <ScrollRectCustom content="content"/><TestList node="row" len="8" direction="horizontal"/>
    <object name="content" anchor="0 0 0 1" pivot="0 0.5" size="0 0">
      <DirectionalLayoutGroupCustom align="left" space="10 0"/></object></object>)");
  auto& list = component<TestList>("list");
  list.rows = 30;
  list.CreateList();
  step();
  Object& content = object("content");
  EXPECT_EQ(content.size().x, 30 * 210 - 10);
  for (const float x : {0.0f, 1000.0f, 5690.0f, 300.0f, 0.0f, 5690.0f}) {
    // Scrolling to the right moves the content to the left, hence the minus; the last place is
    // 6290 - 600 = 5690.
    content.setPosition({-x, content.position().y});
    component<ScrollRectCustom>("list").stopMovement();
    step();
    std::set<int> rows;
    for (Object* node : content.children()) {
      if (!node->isActive()) continue;
      const int row = node->get<RowBtn>()->m_self_p;
      EXPECT_NEAR(node->position().x, 100 + 210 * row, 1e-2);
      rows.insert(row);
    }
    for (int row = 0; row < 30; ++row) {
      const float left = static_cast<float>(210 * row) - x;
      // A row needs a node unless it lies wholly beyond one side. At 1000, row 4 begins at -160
      // and still shows its last 40 units.
      EXPECT_TRUE(left >= 600 || left <= -200 || rows.contains(row)) << x << ": " << row;
    }
  }
}

TEST_F(Lists, KeysMoveOverTheirGrid) {
  using Move = GridConnecter::eMove;
  ui->object().add<GamePadManager>();
  TestList& list = create(5, 2);  // 0 1 / 2 3 / 4
  struct Case {
    int from;
    const char* key;
    Move sideways;
    const char* clicked;
  };
  // SameAxisLoop stays in its line or column, so Right from row 4, alone in its line, clicks
  // nothing. NextPage runs on in reading order, so Right from row 1 reaches row 2 and Left from
  // row 0 wraps to row 4.
  for (const Case& c : {Case{0, "Down", Move::SameAxisLoop, "row 2"},
                        {4, "Down", Move::SameAxisLoop, "row 0"},
                        {1, "Up", Move::SameAxisLoop, "row 3"},
                        {0, "Left", Move::SameAxisLoop, "row 1"},
                        {4, "Right", Move::SameAxisLoop, "-"},
                        {1, "Right", Move::NextPage, "row 2"},
                        {0, "Left", Move::NextPage, "row 4"},
                        {2, "Left", Move::NextPage, "row 1"},
                        {3, "Return", Move::SameAxisLoop, "row 3"}}) {
    GridConnecter grid;
    grid.Register(list.GetAllScrollBtns(), list.GetListLength(), c.from, GridConnecter::eDir::Vert,
                  2, c.sideways, Move::SameAxisLoop, &list);
    hold(c.key);
    step();
    grid.KeyProc();
    letGo(c.key);
    step();
    EXPECT_EQ(clicked(), c.clicked) << c.key << " from " << c.from;
  }
  EXPECT_EQ(list.GetAllBtns().size(), 5u);
  // The start node has to be one that can be pressed, so a disabled first row is passed over.
  component<Button>("content/0").interactable = false;
  EXPECT_EQ(list.GetStartNodeObject(), &object("content/1"));
}
}  // namespace
