/*
 * Tests small layout helpers one by one: arrows that swing, views that zoom and pan, canvases and
 * panels that adapt to the screen, a camera that draws small, and a slanted picture. Each test
 * builds its scene in code or from a layout text and compares positions, scales or sizes that can
 * be worked out by hand. Screen size and platform are global, so a test that needs certain values
 * sets them itself.
 */
#include "engine/device/platform.h"
#include "engine/draw/camera.h"
#include "frame/buttons/link_child_anim.h"
#include "frame/layout/canvas_scaler_custom.h"
#include "frame/layout/custom_image.h"
#include "frame/layout/rect_pinchi.h"
#include "frame/layout/resolution_converter.h"
#include "frame/layout/set_canvas_bounds.h"
#include "game.h"
#include "support/game_test.h"

namespace {
// The least that LinkChildAnim needs of a child: the object to move, and whether an animation of
// its own is running, during which it must not be moved.
struct Arrow final : Component, ILinkChildAnim {
  bool busy = false;
  bool NowAnimProc() const override { return busy; }
  Object& GetRectTransform() const override { return object(); }
};

using SmallWidgets = GameTest;

TEST_F(SmallWidgets, ArrowsSwingTogetherTowardsTheirPivot) {
  Object& root = Object::create("root");
  struct Case {
    Vec2 pivot, direction;
  };
  // A pivot on an edge makes the arrow swing towards that edge: an x of 0 goes left, a y of 1 goes
  // up.
  const Case cases[] = {
      {{0, 0.5f}, {-1, 0}}, {{1, 0.5f}, {1, 0}}, {{0.5f, 1}, {0, 1}}, {{0.5f, 0}, {0, -1}}};
  std::vector<Arrow*> arrows;
  for (const Case& c : cases) {
    Object& arrow = Object::create("arrow", &root);
    arrow.setPivot(c.pivot);
    arrows.push_back(&arrow.add<Arrow>());
  }
  root.add<LinkChildAnim>();
  step(4);
  // The second arrow points right, so its x is the distance that the others must share exactly,
  // each in its own direction.
  const float way = arrows[1]->object().position().x;
  EXPECT_GT(way, 5);
  for (size_t i = 0; i < arrows.size(); ++i)
    EXPECT_EQ(arrows[i]->object().position(), cases[i].direction * way);

  // A busy one is left alone, and joins the others without a jump.
  arrows[0]->busy = true;
  arrows[0]->object().setPosition({50, 0});
  step(3);
  EXPECT_EQ(arrows[0]->object().position(), (Vec2{50, 0}));
  // It returns to where it was when it became busy, while the others have gone on for three
  // frames, so it has to catch up.
  arrows[0]->object().setPosition({-way, 0});
  arrows[0]->busy = false;
  float before = -way, furthest = 0;
  for (int i = 0; i < 30; ++i) {
    step();
    const float now = arrows[0]->object().position().x;
    // A step of 7 pixels or more would be a visible jump. Thirty frames are enough for it to reach
    // the full swing of 20 pixels and to be level with the others again.
    EXPECT_LT(std::abs(now - before), 7) << i;
    before = now;
    furthest = std::min(furthest, now);
  }
  EXPECT_EQ(before, -arrows[1]->object().position().x);
  EXPECT_NEAR(furthest, -20, 0.01);
}

TEST_F(SmallWidgets, AViewIsZoomedAroundItsCentreAndPanned) {
  Object& target = Object::create("target");
  target.setWorldPosition({3, 1});
  auto& view = Object::create("view").add<RectPinchi>();
  view.m_targets = {&target};
  step();
  view.SetCenterPositoonAtWorld({1, 1});
  view.SetZoomRate(2);
  view.SetAddPositionAtWorld({0, 4});
  // Half way the zoom is 1.5 and the pan (0, 2). The target is 2 to the right of the centre, so x
  // is 1 + 2 * 1.5 = 4 and y is 1 + 2 = 3. At 1 the same sum gives 1 + 2 * 2 = 5 and 1 + 4 = 5.
  view.UpdatePinchi(0.5f);
  EXPECT_EQ(target.worldPosition(), (Vec2{4, 3}));
  view.UpdatePinchi(1);
  EXPECT_EQ(target.worldPosition(), (Vec2{5, 5}));
  EXPECT_EQ(target.scale(), (Vec2{2, 2}));
  view.ResetZoomRate();
  view.UpdatePinchi(0);
  EXPECT_EQ(target.worldPosition(), (Vec2{5, 5})) << "the pan stays";
}

TEST_F(SmallWidgets, CanvasesFitEveryScreen) {
  registerGame();
  struct Case {
    int width, height;
    float scale, reverse;
  };
  layout(R"(<object><object name="whole"><Canvas/><CanvasScalerCustom/></object>
            <object name="filled"><Canvas/><CanvasScalerCustom_Reverse/></object></object>)");
  // The scales compare the screen with 1920 x 1080. The normal scaler takes the smaller ratio, so
  // everything fits; the reverse one takes the larger, so the screen is filled. For 2400 x 1080
  // the ratios are 1.25 and 1.
  for (const Case& c : {Case{2400, 1080, 1, 1.25f}, {1440, 1080, 0.75f, 1}, {1920, 1080, 1, 1}}) {
    Screen::resize(c.width, c.height);
    step(3);
    EXPECT_NEAR(component<Canvas>("whole").scaleFactor(), c.scale, 0.001f) << c.width;
    EXPECT_NEAR(component<Canvas>("filled").scaleFactor(), c.reverse, 0.001f) << c.width;
  }
}

TEST_F(SmallWidgets, PanelsAvoidTheNotch) {
  struct Phone : Platform {
    std::optional<Rect> safeArea() override {
      const Vec2 screen = Screen::size();
      // A Rect holds a corner and a size, so this area runs from 0.125 to 0.75 across and from
      // 0.25 to 0.75 upwards.
      return Rect{screen.x * 0.125f, screen.y * 0.25f, screen.x * 0.625f, screen.y * 0.5f};
    }
  };
  struct Case {
    const char* kind;
    Vec2 min, max;
    float scale;
  };
  registerGame();
  for (const bool notch : {true, false}) {
    if (notch) Platform::set(std::make_unique<Phone>());
    // The anchors are the safe area's edges as shares of the screen. A rate of 0.5 goes half way
    // in from each side: 0.125 becomes 0.0625, and 0.75 becomes 1 - 0.25 / 2 = 0.875. The last
    // kind also shrinks the panel to the safe share of the height, 0.5.
    for (const Case& c : {Case{"SetCanvasBounds", {0.125f, 0.25f}, {0.75f, 0.75f}, 1},
                          {"SetCanvasBounds_OnlyX", {0.125f, 0}, {0.75f, 1}, 1},
                          {"SetCanvasBounds_OnlyY", {0, 0.25f}, {1, 0.75f}, 1},
                          {"SetCanvasBounds_RateX", {0.0625f, 0.25f}, {0.875f, 0.75f}, 1},
                          {"SetCanvasBounds_ScallY", {0.125f, 0.25f}, {0.75f, 0.75f}, 0.5f}}) {
      const std::string rate = c.kind == std::string("SetCanvasBounds_RateX") ? "rateX='0.5'" : "";
      Object& root = layout("<object><" + std::string(c.kind) + " panels='panel' " + rate +
                            "/><object name='panel'/></object>");
      const Object& panel = *root.find("panel");
      EXPECT_EQ(panel.anchorMin(), notch ? c.min : Vec2{}) << c.kind;
      EXPECT_EQ(panel.anchorMax(), notch ? c.max : (Vec2{1, 1})) << c.kind;
      EXPECT_EQ(panel.scale().x, notch ? c.scale : 1) << c.kind;
      root.destroyNow();
    }
    // Beside a notch x is replaced by 5 and then moved by 2, while y is only moved, from 2 to 5.
    // Without a safe area the position is left alone.
    Object& mark =
        layout("<object pos='1 2'><SafeAreaCorrect setX='5' addX='2' addY='3'/></object>");
    EXPECT_EQ(mark.position(), notch ? (Vec2{7, 5}) : (Vec2{1, 2}));
    Platform::set(nullptr);
  }
}

TEST_F(SmallWidgets, AZoomTakesItsPointsInEveryMeasure) {
  Object& camera = Object::create("camera");
  camera.tag = "MainCamera";
  camera.add<Camera>();
  Object& target = Object::create("target");
  target.setWorldPosition({3, 1});
  auto& view = Object::create("view").add<RectPinchi>();
  view.m_targets = {&target};
  step();
  const Vec2 centre{1, 1}, pan{0, 2};
  auto seen = [](Vec2 world) { return Camera::main()->worldToScreen(world); };
  // The same two points are given in pixels and then as shares of the screen, and both must lead
  // to the same place as world coordinates.
  const std::function<void()> ways[] = {
      [&] {
        view.SetCenterPositoonAtScreen(seen(centre));
        view.SetAddPositionAtScreen(seen(pan));
      },
      [&] {
        view.SetCenterPositoonAtView(seen(centre) / Screen::size());
        view.SetAddPositionAtView(seen(pan) / Screen::size());
      }};
  for (const auto& set : ways) {
    // Clears the centre of the round before, so that a setter without effect shows: around zero
    // the target would go to (6, 2) before the pan instead of (5, 1).
    view.SetCenterPositoonAtWorld({});
    set();
    view.SetZoomRate(2);
    view.UpdatePinchi(1);
    EXPECT_NEAR((target.worldPosition() - Vec2{5, 3}).length(), 0, 1e-3);
  }
}

TEST_F(SmallWidgets, AMapIsDrawnSmallAndEnlarged) {
  registerGame();
  layout(R"(<object><object name="camera" tag="MainCamera"><Camera background="#ff0000"/>
                      <ResolutionConverter/></object>
                    <object name="sprite"><SpriteRenderer sprite="ui/pad_base"/></object></object>)");
  Screen::resize(1920, 1080);
  step(3);
  // The small picture keeps the screen's shape, as 1024 / 576 and 1920 / 1080 are both 16 to 9.
  EXPECT_EQ(Camera::main()->targetSize(), (Vec2{1024, 576}));
  screenshot();
  component<ResolutionConverter>().Hide();
  step();
  EXPECT_EQ(Camera::main()->targetSize(), (Vec2{1920, 1080}));
  component<ResolutionConverter>().Remove();
  step();
  // No camera besides the map's own may be left after the removal.
  EXPECT_EQ(Camera::all().size(), 1);
}

TEST_F(SmallWidgets, AnImageIsSlanted) {
  registerGame();
  layout(R"(<object><Canvas/>
    <object name="image" size="300 100"><Image color="#f7bf5e"/><CustomImage angle="45"/></object>
    <object name="triangle" pos="0 -200"><CreateTriangle color="#3a8c82"/></object></object>)");
  component<CreateTriangle>("triangle").Setup({0, 0}, {100, 0}, {0, 100});
  std::vector<Vertex> quad(6);
  // Two triangles make up the picture, and these three corners are its top. A slant of 45 degrees
  // shifts a point by its height, so corners at y = 100 move to x = 100 and those at 0 stay.
  for (size_t i : {1, 2, 3}) quad[i].position.y = 100;
  std::vector<uint16_t> none;
  component<CustomImage>("image").modify(quad, none);
  for (size_t i = 0; i < 6; ++i)
    EXPECT_NEAR(quad[i].position.x, i >= 1 && i <= 3 ? 100 : 0, 0.001f) << i;
  step();
  screenshot();
}
}  // namespace
