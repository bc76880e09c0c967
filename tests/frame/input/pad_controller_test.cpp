/*
 * Tests the movement pad on the screen: where it stands, how it fades, and how a finger's distance
 * from its centre becomes a direction and a dash. The fixture sets a fixed screen density before
 * the game is registered, so that distances come out in round pixels. The kind of pad is saved
 * before make() builds it; a later change takes effect through ChangeSetup().
 */
#include "frame/input/pad_controller.h"

#include "core/util_screen.h"
#include "engine/device/platform.h"
#include "game.h"
#include "progress/save_data_manager.h"
#include "support/game_test.h"

namespace {
struct Phone : Platform {
  float dotsPerInch() override { return 254; }  // 10 pixels a millimetre
};

struct PadControllerTest : GameTest {
  PadControllerTest() {
    Platform::set(std::make_unique<Phone>());
    registerGame();
    save.Sys_Initialize();
    save.Sys_SetPadSize(SaveDataManager::eSys_PadSize::Normal);
  }
  // The platform is global, so the one of this test is taken out again.
  ~PadControllerTest() override { Platform::set(nullptr); }
  void make() {
    layout(R"(<include template="Prefabs/parts/pad" name="pad_canvas"/>)");
    step();
  }
  PadController& pad() { return component<PadController>("pad_canvas"); }
  float opacity() { return component<Group>("pad").opacity; }
  Vec2 place() {  // in whole pixels
    const Vec2 place = placeOf(object("pad"));
    return {std::round(place.x), std::round(place.y)};
  }
  // Walks on, as the screen of a map does.
  void walk(int frames = 1) {
    for (int i = 0; i < frames; ++i) {
      pad().MainProc();
      step();
    }
  }

  Object& managers = Object::create("managers");
  SaveDataManager& save = managers.add<SaveDataManager>();
  TouchManager& touches = managers.add<TouchManager>();
};

TEST_F(PadControllerTest, AFloatingPadComesToTheFinger) {
  make();
  EXPECT_EQ(opacity(), 0);
  EXPECT_EQ(object("pad").size(), (Vec2{200, 200}));
  touch({400, 300});
  walk(20);
  EXPECT_FLOAT_EQ(opacity(), 1);
  EXPECT_EQ(place(), (Vec2{400, 300}));
  struct Case {
    Vec2 way, lever;
    bool dash;
  };
  // Half a pixel gives no direction, and from 50 pixels on, 5 mm here, the walk becomes a dash.
  // The direction keeps length 1 however far the finger is.
  for (const Case& c : {Case{{0.5f, 0}, {0, 0}, false},
                        {{49, 0}, {1, 0}, false},
                        {{50, 0}, {1, 0}, true},
                        {{0, -300}, {0, -1}, true}}) {
    move(Vec2{400, 300} + c.way);
    walk();
    EXPECT_EQ(pad().GetLeverVector(), c.lever) << c.way.x;
    EXPECT_EQ(pad().IsDash(), c.dash);
  }
  // The finger is 300 pixels down, but the lever stops at the rim, half the pad's size of 200.
  EXPECT_EQ(object("lever").position(), (Vec2{0, -100}));
  screenshot();
  release();
  walk(2);
  EXPECT_EQ(pad().GetLeverVector(), Vec2{});
  EXPECT_TRUE(pad().IsFadeOut());
  walk(20);
  EXPECT_EQ(opacity(), 0);

  touch({5, 300});
  walk(2);
  EXPECT_EQ(place(), (Vec2{150, 300})) << "all of it is on the screen";
}

TEST_F(PadControllerTest, AFixedPadStaysInItsCorner) {
  save.Sys_SetPadType(SaveDataManager::eSys_Pad::Fixed);
  save.Sys_SetPadAlpha(60);
  make();
  EXPECT_FLOAT_EQ(opacity(), 0.41f);
  EXPECT_EQ(place(), (Vec2{180, 180}));
  // The finger has not moved since it came down, but it is 80 pixels above the pad's centre,
  // enough for a dash.
  touch({180, 260});
  walk(2);
  EXPECT_EQ(pad().GetLeverVector(), (Vec2{0, 1})) << "measured from the pad";
  EXPECT_TRUE(pad().IsDash());
  release();
  walk(30);
  EXPECT_EQ(pad().GetLeverVector(), Vec2{});
  // Unlike the floating pad, this one does not fade out after the release.
  EXPECT_FLOAT_EQ(opacity(), 0.41f);

  save.Sys_SetMoveType(SaveDataManager::eSys_Move::Touch);
  pad().ChangeSetup();
  EXPECT_EQ(opacity(), 0);
}
}  // namespace
