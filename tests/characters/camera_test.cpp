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
  for (const Case& c : {Case{640, 960, 1, 4.8f},
                        {640, 960, 2, 2.4f},
                        {1080, 1920, 1, 5.6889f},
                        {1920, 1080, 1, 4.8f}}) {
    MoveCamera& camera = show(c.w, c.h);
    camera.SetZoom(c.zoom);
    EXPECT_NEAR(camera.CameraObject->halfHeight, c.half_height, 1e-3f) << c.w << "x" << c.h;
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
  const RunningRoutine zoom = characters.start(camera.SetZoom_Async(2, 1, {}));
  camera.object().destroyNow();
  step(2);
  EXPECT_FALSE(zoom.running());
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
