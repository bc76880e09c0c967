/*
 * Shows a caption over the game and polls it once a frame, as a waiting script would. One test
 * closes it by tapping, the other by a set time.
 */
#include "frame/input/touch_manager.h"
#include "frame/widgets_test.h"

namespace {

class Caption : public WidgetsTest {
 protected:
  Caption() {
    // The plain manager goes first, because a second one would remove itself while the first
    // exists.
    ui->object().destroyNow();
    Object& root = Assets::resource<Template>("Prefabs/UIManager").copy();
    ui = root.get<UIManager>();
    root.add<TouchManager>();
    step(2);
  }
  void show(std::optional<Color> color = {}) {
    ui->Telop_Show("夜が明けた。%r潮はまだ来ない。", 0, 0.25f, 0.6f, 0.2f, color, true, 2);
  }
  // Frames in which it began to close, during that time.
  int closes(double seconds) {
    int count = 0;
    for (const double end = Time::now() + seconds; Time::now() < end; step())
      count += ui->Telop_Proc();
    return count;
  }
  bool tapped() {
    touch({300, 300});
    bool closed = ui->Telop_Proc();
    release();
    // The closing may be reported while the finger is down or after it lifts. The second poll
    // stands first so that it runs in either case.
    return ui->Telop_Proc() || closed;
  }
  Object& window() { return object("Canvas_Telop/Window"); }
};

TEST_F(Caption, WaitsForATap) {
  EXPECT_FALSE(window().activeInTree());
  show(Color{1, 0, 0, 1});
  wait(0.15);
  EXPECT_FALSE(tapped()) << "too early";
  EXPECT_EQ(closes(1), 0);
  screenshot();
  EXPECT_EQ(component<Text>("Canvas_Telop/Window").text(), "夜が明けた。\n潮はまだ来ない。");
  // These are 0.6 and 0.2 of the 1920 by 1080 screen, the shares passed to Telop_Show.
  EXPECT_EQ(window().size(), (Vec2{1152, 216}));
  EXPECT_TRUE(tapped());
  wait(0.15);
  EXPECT_FALSE(window().activeInTree());
  show();
  // Without a colour of its own, the caption keeps the last one.
  EXPECT_EQ(component<Image>("Canvas_Telop/Window").color, (Color{1, 0, 0, 1}));
}

TEST_F(Caption, GoesByItselfWhenTold) {
  show();
  ui->Telop_SetHideTime(2);
  wait(0.5);
  EXPECT_FALSE(tapped());
  EXPECT_EQ(closes(1.3), 0);
  stepUntil([&] { return ui->Telop_Proc(); }, 0.25);
  wait(0.15);
  EXPECT_FALSE(window().activeInTree());
  EXPECT_TRUE(ui->Telop_Proc()) << "a script that waits for it again must go on";
}
}  // namespace
