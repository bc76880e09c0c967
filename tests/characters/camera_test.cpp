/*
 * Drives the map camera, and an overlay that follows a figure, and reads back where they are and
 * how much is shown. The screen gets its size first, then an object is made with Camera and
 * MoveCamera on it. From there the tests change zoom, rotation, target or window and check the
 * camera's state, after some frames where the change needs them.
 */
#include "characters/move_camera.h"

#include "characters/characters_test.h"

namespace {
struct MapCamera : CharactersTest {
  MoveCamera& show(int width, int height) {
    Screen::resize(width, height);
    Object& object = Object::create("camera");
    object.add<Camera>();
    return object.add<MoveCamera>();
  }
};

TEST_F(MapCamera, AlwaysShowsTheSameAreaAndMoreWhereThereIsRoom) {
  struct Case {
    int w, h;
    float zoom, half_height;
  };
  // The area to show is 6.4 by 9.6. At 1080x1920 the width decides, so half the height is 6.4 *
  // 1920 / 1080 / 2 = 5.6889, while a wide window keeps 4.8.
  for (const Case& c : {Case{640, 960, 1, 4.8f},
                        {640, 960, 2, 2.4f},
                        {1080, 1920, 1, 5.6889f},
                        {1920, 1080, 1, 4.8f}}) {
    MoveCamera& camera = show(c.w, c.h);
    camera.SetZoom(c.zoom);
    EXPECT_NEAR(camera.CameraObject->halfHeight, c.half_height, 1e-3f) << c.w << "x" << c.h;
    EXPECT_NEAR(camera.GetZoomRate(), 1 / c.zoom, 1e-5f);
    step();
    EXPECT_EQ(std::pair(camera.GetOrgX(), camera.GetOrgY()), std::pair(-320, -480));
    camera.object().destroyNow();
  }
}

TEST_F(MapCamera, FollowsTheWindowsShape) {
  MoveCamera& camera = show(1920, 1080);
  step();
  Screen::resize(1080, 1920);
  step();
  EXPECT_NEAR(camera.CameraObject->halfHeight, 5.6889f, 1e-3f);
}

TEST_F(MapCamera, ItsZoomEndsWithIt) {
  MoveCamera& camera = show(960, 960);
  // The character manager runs the routine and outlives the camera, so the zoom has to end when
  // its camera is gone.
  const RunningRoutine zoom = characters.start(camera.SetZoom_Async(2, 1, {}));
  camera.object().destroyNow();
  step(2);
  EXPECT_FALSE(zoom.running());
}

TEST_F(MapCamera, SpinsAndComesToRestUpright) {
  MoveCamera& camera = show(960, 960);
  camera.ResetCamera({3, -2});
  const RunningRoutine spin = characters.start(camera.SetRotation_Async(1, 1));
  wait(0.5);
  // Half of a turn that takes one second; 8 degrees are about 0.02 seconds of it.
  EXPECT_NEAR(camera.object().rotation(), 180, 8);
  wait(0.6);
  EXPECT_FALSE(spin.running());
  EXPECT_EQ(camera.object().rotation(), 0);
  EXPECT_EQ(camera.object().worldPosition(), (Vec2{3, -2}));
}

TEST_F(MapCamera, AnOverlayHasItsHoleOverItsTarget) {
  MoveCamera& camera = show(960, 960);  // shows 9.6 by 9.6
  camera.object().tag = "MainCamera";
  Object& target = Object::create("target");
  target.setWorldPosition({2.4f, 2.4f});
  Object& overlay = Object::create("overlay");
  Material& material = Assets::provide("hole", std::make_unique<Material>());
  overlay.add<SpriteRenderer>().material = &material;
  overlay.add<PlayerTraking>().m_target = &target;
  step();
  EXPECT_EQ(overlay.worldPosition(), target.worldPosition());
  const Vec4 hole = material.getVector("_HolePos");
  // There are 100 pixels to a unit and the origin is in the middle: x is (4.8 + 2.4) * 100 and y
  // is (4.8 - 2.4) * 100.
  EXPECT_NEAR(hole.x, 720, 0.1f);
  EXPECT_NEAR(hole.y, 240, 0.1f) << "from the top";
}

TEST_F(MapCamera, GlidesAfterItsTargetAndStaysInsideTheMap) {
  ground(std::vector<std::string>(8, std::string(60, '.')));  // 14.4 by 1.92
  MoveCamera& camera = show(960, 960);
  Object& target = Object::create("target");
  target.setWorldPosition({7, -0.5f});
  camera.SetTrakingTarget(&target);
  camera.SetTrakingPosition();
  step();
  EXPECT_NEAR(camera.object().worldPosition().x, 7, 1e-4f);
  EXPECT_NEAR(camera.object().worldPosition().y, -0.96f, 1e-4f) << "a low map lies in the middle";
  // The view is 9.6 wide, so its middle may lie between 4.8 and 9.6. Targets at 7 and 8 are free
  // of the map's edges, the one at 14 is not.
  target.setWorldPosition({8, 0});
  step();
  const float first = camera.object().worldPosition().x;
  EXPECT_GT(first, 7);
  EXPECT_LT(first, 7.3f);
  wait(1);
  EXPECT_NEAR(camera.object().worldPosition().x, 8, 0.01f);
  target.setWorldPosition({14, 0});
  wait(2);
  EXPECT_NEAR(camera.GetCameraRect().max().x, 14.4f, 1e-3f);
}
}  // namespace
