/*
 * Tests helpers for the map grid, for interface elements and for directions. Plain calculations
 * run against small tables of cases, while tests that need objects, layouts or settings use a
 * GameTest fixture. The layout tests build a small scene from markup, call the helper and read the
 * element's geometry or color afterwards. expectNear compares vectors with a small tolerance for
 * float arithmetic.
 */
#include "core/util_game.h"

#include <fstream>

#include "core/util_extension.h"
#include "engine/base/data_folder.h"
#include "frame/effects/qv_xml_anim_ctrl.h"
#include "game.h"
#include "script/event_manager_object.h"
#include "support/game_test.h"

namespace {

void expectNear(Vec2 a, Vec2 b) {
  EXPECT_NEAR(a.x, b.x, 1e-5f);
  EXPECT_NEAR(a.y, b.y, 1e-5f);
}

TEST(UtilGame, CellsHaveTheirPlaceInTheWorld) {
  struct Case {
    int x, y;
    bool corner;
    Vec2 place;
  };
  // A cell is 0.24 wide, and y falls as the row grows. Cell 3, 2 has its corner at 3 * 0.24 = 0.72
  // and -2 * 0.24 = -0.48. Without corner, x gains half a cell and y loses a whole one, which
  // gives 0.84 and -0.72. Negative numbers count by their size with other shifts: x gets none and
  // y loses half a cell, so -2 gives -0.6.
  for (auto& [x, y, corner, place] : {Case{0, 0, false, {0.12f, -0.24f}},
                                      {3, 2, false, {0.84f, -0.72f}},
                                      {-3, -2, false, {0.72f, -0.6f}},
                                      {3, 2, true, {0.72f, -0.48f}}})
    expectNear(Util_Game::ConvertGridToMapCoordinate(x, y, corner), place);

  // The size is 4 * 0.24 by 5 * 0.24. The negative row is shifted by half a cell here too: -(3 *
  // 0.24 + 0.12) = -0.84.
  Rect rect = Util_Game::ConvertGridToMapRect(2, -3, 4, 5);
  expectNear(rect.min(), {0.48f, -0.84f});
  expectNear(rect.size(), {0.96f, 1.2f});
}

TEST(UtilGame, PlacesBelongToACell) {
  struct Case {
    Vec2 place;
    bool corner, half;
    int x, y;
  };
  // 0.5 / 0.24 is about 2.08, hence cell 2. The next two cases enclose the point where the number
  // goes up: 0.1416 is 0.59 of a cell and still 0, 0.156 is 0.65 and already 1. With both flags
  // off the answer is -1 for column and row.
  for (auto& [place, corner, half, x, y] : {Case{{0.5f, -0.5f}, true, true, 2, 2},
                                            {{0.1416f, -0.1416f}, true, true, 0, 0},
                                            {{0.156f, -0.156f}, true, true, 1, 1},
                                            {{-0.3f, 0.3f}, true, true, -1, -1},
                                            {{0.5f, -0.5f}, false, false, -1, -1},
                                            {{0.5f, -0.5f}, false, true, 1, 1}}) {
    // No case expects 99, so a result that was not written shows up.
    int column = 99, row = 99;
    Util_Game::ConvertMapCoordinateToGrid(place, column, row, corner, half);
    EXPECT_EQ(column, x) << place.x;
    EXPECT_EQ(row, y) << place.x;
  }
}

class UtilGameScene : public GameTest {};

TEST_F(UtilGameScene, AFigureReplacesTheOneBefore) {
  Object& parent = Object::create("figures");
  Qv_XmlAnim_Data data;
  Ref<Object> figure;
  // The second call finds the first figure through the same reference. Only one child may be left
  // right away, with no frame in between.
  for (int number : {1, 2}) Util_Game::Create_XmlAnim(parent, figure, data, 10, 1, number);
  EXPECT_EQ(parent.childCount(), 1);
  EXPECT_EQ(figure->get<Qv_XmlAnim_Ctrl>()->m_anim_number, 2);
}

TEST_F(UtilGameScene, ManagersTakeTheirSettingsFromTheList) {
  registerGame();
  EngineOptions options = standardOptions();
  // The settings file is written into this folder before the engine restarts on it.
  options.content = DataFolder::path();
  std::filesystem::create_directories(options.content / "resources/Settings");
  std::ofstream(options.content / "resources/Settings/events.xml")
      << R"(<EventManagerObject><slow_down><keys value="7"/></slow_down></EventManagerObject>)";
  restart(options);
  // Asks for the settings anew on each call, so the second check sees what loading has changed.
  auto curve = [] {
    return Util_Game::GetSettings<EventManagerObject>()->m_util_slowDonwCurve.at(1);
  };
  EXPECT_FLOAT_EQ(curve(), 1);  // nothing is configured yet
  Object& holder = layout(R"(<object tag="SettingsAssetList"><SettingsAssetList/></object>)");
  // The file was there before the first check, yet its 7 counts only once the list has been
  // loaded.
  holder.get<SettingsAssetList>()->RequestLoad();
  EXPECT_FLOAT_EQ(curve(), 7);
}

// --- interface elements

class UtilExtension : public GameTest {};

TEST_F(UtilExtension, PivotAndAnchorsChangeWithoutMovingTheElement) {
  Object& panel = layout(R"(<object name="panel" size="400 200">
    <object name="box" anchor="0 0 1 0.5" pos="10 20" size="60 30" pivot="0.25 0.5"/></object>)");
  Object& box = *panel.find("box");
  // Two opposite corners in world space fix the place and size of the element, whatever its
  // anchors and pivot are.
  auto corners = [&] {
    Rect r = box.rect();
    return std::pair(box.toWorld() * r.min(), box.toWorld() * r.max());
  };
  auto before = corners();
  auto expectSame = [&](const char* what) {
    SCOPED_TRACE(what);
    auto now = corners();
    EXPECT_NEAR(now.first.x, before.first.x, 1e-3f);
    EXPECT_NEAR(now.first.y, before.first.y, 1e-3f);
    EXPECT_NEAR(now.second.x, before.second.x, 1e-3f);
    EXPECT_NEAR(now.second.y, before.second.y, 1e-3f);
  };
  // These three steps are compared with the corners from before the first one, so small shifts
  // can't add up unseen.
  Util_Extension::SetAnchorWithKeepPosition(box, {0.5f, 0.25f}, {0.75f, 1});
  expectSame("anchors");
  Util_Extension::SetAnchorWithKeepPosition(box, {1, 0});
  expectSame("one anchor");
  Util_Extension::SetPivotWithKeepPosition(box, {1, 0});
  expectSame("pivot");
  box.setScale(2);
  // Scaling moves the corners by itself, so they are measured again before the pivot changes.
  before = corners();
  Util_Extension::SetPivotFixPosition(box, {0, 1});
  expectSame("pivot of a scaled element");

  // The panel is the outermost element and has no parent to work out its anchors from, which is
  // reported as an error.
  Util_Extension::SetAnchorWithKeepPosition(panel, {0, 0});
  expectError("Parent cannot find");
}

TEST_F(UtilExtension, OffsetsAreMarginsToTheAnchors) {
  Object& panel = layout(R"(<object name="panel" size="400 200">
    <object name="box" anchor="0 0 1 1" pivot="0 1"/></object>)");
  Object& box = *panel.find("box");
  // The margins go left, top, right, bottom: 400 - 10 - 30 = 360 and 200 - 20 - 40 = 140. The
  // pivot is the upper left corner and positions count from the panel's middle, hence -200 and 100
  // below.
  Util_Extension::SetOffset(box, 10, 20, 30, 40);
  EXPECT_EQ(box.size(), (Vec2{360, 140}));
  expectNear(box.localPosition(), {-200 + 10, 100 - 20});
}

TEST_F(UtilExtension, ATextElementGrowsButShrinksOnlyWhereItMay) {
  Object& object = layout(R"(<object name="t" size="500 5"><Text wrap="false"/></object>)");
  Text& text = *object.get<Text>();
  text.setText("Ebb & Ember");
  // The first two flags choose width and height, the last two keep them from shrinking: the width
  // stays 500 while the height grows from 5. The second call touches the width alone and lets it
  // shrink to the text.
  Util_Extension::UpdatePreferredSize(text, true, true, true, true);
  EXPECT_FLOAT_EQ(object.sizeDelta().x, 500);
  EXPECT_FLOAT_EQ(object.sizeDelta().y, text.preferredHeight());
  Util_Extension::UpdatePreferredSize(text, true, false, false, false);
  EXPECT_FLOAT_EQ(object.sizeDelta().x, text.preferredWidth());
}

TEST_F(UtilExtension, ElementsSwingAndPulse) {
  registerGame();
  Object& root = layout(R"(<object name="root" size="400 200">
    <object name="x" pos="7 7" size="9 9"><UtilUIAnim anim="x" target="."/></object>
    <object name="y" pos="7 7" size="9 9"><Image/><UtilUIAnim_Img anim="y" target="."/></object>
    <object name="alpha" pos="7 7" size="9 9"><Image/><UtilUIAnim_Img anim="alpha" target="."/>
    </object></object>)");
  Object &x = *root.find("x"), &y = *root.find("y"), &pulse = *root.find("alpha");
  // These start beyond anything the elements reach, so the first frame replaces them.
  Vec2 low{99, 99}, high{-99, -99};
  float faint = 1, full = 0;
  for (int frame = 0; frame < 90; ++frame) {
    step();
    const Vec2 at{x.position().x, y.position().y};
    low = {std::min(low.x, at.x), std::min(low.y, at.y)};
    high = {std::max(high.x, at.x), std::max(high.y, at.y)};
    faint = std::min(faint, pulse.get<Image>()->color.a);
    full = std::max(full, pulse.get<Image>()->color.a);
  }
  // A frame needn't fall on the turning point, hence the wide tolerance. The swing runs from -15
  // to 15 and not around the 7 of the layout; the other axis keeps its 7.
  for (float end : {low.x, low.y}) EXPECT_NEAR(end, -15, 2.4f);
  for (float end : {high.x, high.y}) EXPECT_NEAR(end, 15, 2.4f);
  EXPECT_NEAR(faint, 0, 0.03f);
  EXPECT_NEAR(full, 1, 0.03f);
  EXPECT_EQ((Vec2{y.position().x, x.position().y}), (Vec2{7, 7}));
  EXPECT_EQ(pulse.position(), (Vec2{7, 7}));
}

TEST(UtilDirections, SnapToTheNearest) {
  struct Case {
    Vec2 v, eight, four;
  };
  constexpr float d = 0.70710677f;
  // Results have length 1, except that zero stays zero. 5, 1 rises by about 11 degrees, less than
  // the 22.5 where the diagonal begins. With four directions a tie such as 1, -1 goes to the
  // horizontal, while -1, -1.2 is steeper and goes down.
  for (auto& [v, eight, four] : {Case{{0, 0}, {0, 0}, {0, 0}},
                                 {{0, -1}, {0, -1}, {0, -1}},
                                 {{1, -1}, {d, -d}, {1, 0}},
                                 {{5, 1}, {1, 0}, {1, 0}},
                                 {{1, 1}, {d, d}, {1, 0}},
                                 {{0, 2}, {0, 1}, {0, 1}},
                                 {{-1, 1}, {-d, d}, {-1, 0}},
                                 {{-3, 0}, {-1, 0}, {-1, 0}},
                                 {{-1, -1.2f}, {-d, -d}, {0, -1}}}) {
    expectNear(Util_Extension::ConvertEightDirection(v), eight);
    expectNear(Util_Extension::ConvertFourDirection(v), four);
  }
}

TEST(UtilDirections, OppositeWaysAreHalfATurnApart) {
  // Rounding pushes some of their cosines beyond -1.
  for (float x = 0.1f; x < 3; x += 0.07f)
    EXPECT_NEAR(Util_Extension::AngleToRadian({x, 0.3f}, {-x, -0.3f}), kPi, 1e-3f);
  // A vector of length zero has no angle; it is treated as if the cosine were 0.
  EXPECT_NEAR(Util_Extension::AngleToRadian({0, 0}, {1, 0}), kPi / 2, 1e-6f);
  // Turning from x towards y gives a negative angle here, while RotateToDegree makes the same turn
  // for a positive one.
  EXPECT_NEAR(Util_Extension::AngleSignToRadian({1, 0}, {0, 1}), -kPi / 2, 1e-6f);
  expectNear(Util_Extension::RotateToDegree({1, 0}, 90), {0, 1});
}

TEST(UtilDirections, SmallComparisons) {
  using namespace Util_Extension;
  // Only as many characters as the shorter string has are compared, so either may be the beginning
  // of the other and an empty one matches.
  EXPECT_TRUE(FastStartsWith("abc", "ab") && FastStartsWith("ab", "abc") &&
              FastStartsWith("", "a"));
  EXPECT_FALSE(FastStartsWith("abd", "abc"));
  EXPECT_TRUE(Overlaps_2({0, 0, 2, 2}, {0, 0, 1, 1}));
  EXPECT_FALSE(Overlaps_2({0, 0, 2, 2}, {1, 1, 1, 1}));  // it ends on the upper edge
  // 0.75 * 2 = 1.5 wraps around to 0.5, where the line from 0 to 10 has the value 5.
  EXPECT_FLOAT_EQ(EvaluateRepeatCorrect(Curve::linear(0, 0, 1, 10), 0.75f, 2), 5);
}

}  // namespace
