/*
 * Drives on-screen buttons with taps, held fingers and key requests, and checks what they report
 * and how they look. The tests build a canvas from markup, act on its objects by name, let frames
 * pass and then read the click. Reading a click also uses it up, so the order of the checks
 * matters: a second read gives "-".
 */
#include "engine/device/input_feed.h"
#include "frame/buttons/btn_anim.h"
#include "frame/buttons/btn_extend_hold.h"
#include "frame/buttons/btn_press.h"
#include "frame/buttons/btn_tab.h"
#include "frame/buttons/button_dark_state.h"
#include "frame/widgets_test.h"

namespace {
using Act = eButtonActionType;

class Buttons : public WidgetsTest {
 protected:
  // `kind` goes into the tag as it is, so attributes may follow the component's name; `more` holds
  // attributes of the object itself.
  static std::string button(const std::string& name, const std::string& kind,
                            const std::string& more = "") {
    return "<object name=\"" + name + "\" size=\"200 100\" " + more + "><Image/><Button/><" + kind +
           "/></object>";
  }
};

TEST_F(Buttons, KeepTheLastClickOfEachKind) {
  canvas(button("yes", "Btn_Default action='yes' group='1'", "pos='-600 0'") +
         button("no", "Btn_Default action='no' group='2'", "pos='-300 0'") +
         button("row", "Btn_Default action='select' select='7' group='3'") +
         button("code", "Btn_Default action='unique' unique='2000' group='4'", "pos='300 0'") +
         button("mute", "Btn_Default action='select' select='-1' group='5'", "pos='600 0'"));
  component<Btn_Default>("mute").SelectIndex = 3;  // too late

  struct Case {
    std::vector<const char*> taps;
    int kind, expected, again;
  };
  // The taps are made in order, then one kind is read. Of Yes and No the later one counts: after
  // yes and no, No gives 1 and Yes gives -1. Other kinds do not disturb each other, so code
  // followed by row still leaves 2000 for Unique.
  for (const Case& c : std::vector<Case>{
           {{"yes"}, Act::Yes, 1, -1},
           {{"yes", "no"}, Act::No, 1, -1},
           {{"yes", "no"}, Act::Yes, -1, -1},  // which discards the No
           {{"row"}, Act::List, 7, -1},
           {{"code", "row"}, Act::Unique, 2000, -1},
           {{"mute"}, Act::Select, -1, -1},
           {{"row"}, 6, -1, -1},
       }) {
    ui->ResetBtnData();
    for (const char* name : c.taps) tap(object(name));
    // With true the event stays for the next reader, without it the read consumes it; hence the
    // same value twice and then -1.
    EXPECT_EQ(ui->GetBtnEvt(c.kind, true), c.expected) << c.taps.back();
    EXPECT_EQ(ui->GetBtnEvt(c.kind), c.expected) << c.taps.back();
    EXPECT_EQ(ui->GetBtnEvt(c.kind), c.again) << c.taps.back();
  }

  ui->ResetBtnData();
  tap(object("row"));
  component<Btn_Default>("code").UniqueType = 9003;
  tap(object("code"));
  // Take() hands over all three parts at once: 7 comes from the row, 9003 and group 4 from the
  // later tap. UniqueType, unlike SelectIndex above, may still be changed on a built button.
  const auto [sel, uniq, group] = BtnEvent::Take();
  EXPECT_EQ(sel, 7);
  EXPECT_EQ(uniq, 9003);
  EXPECT_EQ(group, 4);
  EXPECT_EQ(clicked(), "-");
  EXPECT_FALSE(UIManager::CheckSelectedObject());
}

TEST_F(Buttons, AreLockedForFingersButNotForKeys) {
  canvas(button("row", "Btn_Default action='select' select='7'"));
  ui->SetEventSystemEnable(false);
  EXPECT_FALSE(ui->GetEventSystemEnable());
  tap(object("row"));
  EXPECT_EQ(clicked(), "-");
  UIManager::RequestBtnClick(&object("row"));
  EXPECT_EQ(clicked(), "row 7");
  // This click is still unread when the lock is lifted, and lifting it discards the click.
  UIManager::RequestBtnClick(&object("row"));
  ui->SetEventSystemEnable(true);
  EXPECT_EQ(clicked(), "-");
}

TEST_F(Buttons, ReportOnceAfterTheirAnimation) {
  for (const char* kind : {"Btn_Down", "Btn_Extend", "Btn_Scaling", "Btn_Flash flash='glow'"}) {
    SCOPED_TRACE(kind);
    // An off-centre pivot and a scale of 2 show whether the animation puts back the values it
    // found, and not defaults.
    Object& root = canvas(
        button("b", std::string(kind) + " action='select' select='1'",
               "pivot='0 1' pos='30 20' scale='2'") +
        "<object name='glow' size='10 10' active='false'><Image touchable='false'/></object>");
    Object& b = object("b");
    const Affine rest = b.toWorld();
    tap(b);
    EXPECT_EQ(clicked(), "-");
    step(2);
    // The kinds show their animation in different ways, by moving, scaling or lighting the glow,
    // so one of these signs is enough.
    EXPECT_TRUE(b.toWorld().x != rest.x || b.toWorld().y != rest.y || b.toWorld().a != rest.a ||
                object("glow").isActive());
    tap(b);
    wait(0.2);
    EXPECT_EQ(clicked(), "row 1");
    wait(0.2);
    EXPECT_EQ(clicked(), "-") << "the second tap came too early";
    EXPECT_EQ(b.pivot(), (Vec2{0, 1}));
    EXPECT_NEAR(b.toWorld().x, rest.x, 1e-4);
    EXPECT_NEAR(b.toWorld().a, rest.a, 1e-4);
    EXPECT_FALSE(object("glow").isActive());

    // Hiding the button in the middle of its animation cancels the click and puts the button back.
    tap(b);
    step(2);
    b.setActive(false);
    step(10);
    EXPECT_EQ(clicked(), "-");
    b.setActive(true);
    EXPECT_NEAR(b.toWorld().y, rest.y, 1e-4);
    root.destroyNow();
  }
}

// The place to return to is the one the button has when it is pressed: 200 100, not the 30 20 it
// was built with.
TEST_F(Buttons, ASinkingButtonComesBackToWhereItWasLaidOut) {
  canvas(button("b", "Btn_Down action='select' select='1'", "pos='30 20'"));
  Object& b = object("b");
  b.setPosition({200, 100});
  tap(b);
  wait(0.2);
  EXPECT_EQ(clicked(), "row 1");
  EXPECT_EQ(b.position(), (Vec2{200, 100}));
}

TEST_F(Buttons, RepeatWhileTheyAreHeld) {
  canvas("<object name='b' size='200 200'><Image/><Btn_Press wait='0.5' interval='0.1'/></object>");
  auto& b = component<Btn_Press>("b");
  int repeats = 0, ends = 0;
  b.onLongPress.push_back([&] { ++repeats; });
  b.onPoiterUp.push_back([&] { ++ends; });
  touch(placeOf(b.object()));
  wait(0.45);
  EXPECT_EQ(repeats, 0);
  move({10, 10});  // beside it
  // After 0.45 + 0.5 = 0.95 s of holding, repeats were due at 0.5, 0.6, 0.7, 0.8 and 0.9: five, or
  // four if frame times push the last one out. Moving off the button neither stops them nor counts
  // as a release.
  wait(0.5);
  EXPECT_TRUE(repeats == 4 || repeats == 5) << repeats;
  EXPECT_EQ(ends, 0);
  release();
  EXPECT_EQ(ends, 1);

  repeats = 0;
  // A press by request has no finger behind it; the pause ends it once, and going on adds no
  // second end.
  UIManager::RequestBtnDown(&b.object());
  wait(0.6);
  EXPECT_GT(repeats, 0);
  b.onPause(true);
  EXPECT_EQ(ends, 2) << "nobody tells when the finger was lifted";
  b.onPause(false);
  EXPECT_EQ(ends, 2);

  // Hiding ends the press, which makes the third end; the later release adds none, and showing the
  // button again starts no repeats.
  touch(placeOf(b.object()));
  b.object().setActive(false);
  release();
  b.object().setActive(true);
  repeats = 0;
  wait(1);
  EXPECT_EQ(repeats, 0) << "a hidden button must not stay pressed";
  EXPECT_EQ(ends, 3);
}

TEST_F(Buttons, AStepButtonGoesOnWhileItIsHeld) {
  canvas("<include template='Prefabs/parts/button_step' name='b'/>");
  auto& button = component<Btn_Press>("b");
  int steps = 0;
  button.listeners = {[&] { ++steps; }};
  tap(button.object());
  wait(1);
  EXPECT_EQ(steps, 1);

  touch(placeOf(button.object()));
  wait(1.05);
  const int held = steps;
  EXPECT_TRUE(held == 6 || held == 7) << held;
  release();
  wait(0.5);
  EXPECT_EQ(steps, held) << "lifting the finger is no step";

  touch(placeOf(button.object()));
  wait(0.5);
  // Unlike the long press above, this button stops when the finger leaves, and coming back before
  // the release does not resume it. The half second before gives the single step.
  move({10, 10});
  wait(1);
  move(placeOf(button.object()));
  release();
  EXPECT_EQ(steps, held + 1) << "a finger that has left it steps no more";
  UIManager::RequestBtnClick(&button.object());
  EXPECT_EQ(steps, held + 2) << "keys still click it";
}

TEST_F(Buttons, DarkenWithAllThatLiesOnThem) {
  canvas(
      "<object name='b' size='10 10'><Image color='#804020c0'/><Button/><ButtonDarkState/>"
      "<object name='t'><Text color='#ffffff'/></object></object>");
  auto& state = component<ButtonDarkState>("b");
  // Dark halves red, green and blue and leaves alpha alone: 0x80 = 128 becomes 64, while 0xc0 =
  // 192 stays.
  state.ChangeState(ButtonDarkState::eState::Dark);
  EXPECT_FALSE(component<Button>("b").interactable);
  EXPECT_NEAR(component<Image>("b").color.r, 64 / 255.0, 1e-4);
  EXPECT_NEAR(component<Image>("b").color.a, 192 / 255.0, 1e-4);
  EXPECT_EQ(component<Text>("t").color, (Color{0.5f, 0.5f, 0.5f, 1}));
  state.ChangeState(ButtonDarkState::eState::Def, true);
  EXPECT_EQ(component<Text>("t").color, Color{});
  EXPECT_FALSE(component<Button>("b").interactable);
}

TEST_F(Buttons, StayLargeUntilAnotherIsPressed) {
  canvas("<object name='row'><BtnGroupCtrl/>" +
         button("a", "Btn_ExtendHold action='select' select='1'", "pos='-300 0'") +
         button("b", "Btn_ExtendHold action='select' select='2'") + "</object>");
  auto size = [&](const char* name) { return object(name).scale().x; };
  tap(object("a"));
  wait(0.1);
  EXPECT_EQ(clicked(), "row 1");
  EXPECT_EQ(size("a"), Btn_ExtendHold::EXTEND_SCALE.x);
  // Tapping a again before it has shrunk must turn it round: a ends large, b at 1, and the later
  // click replaces the one from b.
  tap(object("b"));
  tap(object("a"));  // while it still shrinks
  wait(0.1);
  EXPECT_EQ(clicked(), "row 1");
  EXPECT_EQ(size("a"), Btn_ExtendHold::EXTEND_SCALE.x);
  EXPECT_EQ(size("b"), 1);
}

TEST_F(Buttons, LargeOnesAreMovedToTheirMarksAndBack) {
  canvas(button("b", "Btn_ExtendHold left='l' down='d' action='select' select='1'", "pos='30 20'") +
         "<object name='l' pos='-100 5'/><object name='d' pos='5 -80'/>");
  auto& b = component<Btn_ExtendHold>("b");
  const Vec2 init = b.GetInitPos();
  // Each mark lends one coordinate: l gives its x and the button keeps its own y, d gives its y
  // and the button keeps its x.
  const Vec2 left{object("l").worldPosition().x, init.y},
      down{init.x, object("d").worldPosition().y};
  for (const auto& [target, place] :
       {std::pair{b.GetTgtX(), left}, {b.GetTgtY(), down}, {b.GetInitPos(), init}}) {
    b.SetPos(target);
    EXPECT_NEAR((b.object().worldPosition() - place).length(), 0, 1e-5);
  }

  b.RequestStatePush(true);
  EXPECT_EQ(b.object().scale(), Btn_ExtendHold::EXTEND_SCALE);
  EXPECT_EQ(clicked(), "-");
}

TEST_F(Buttons, OnlyTheListedOnesReleaseEachOther) {
  std::string row = "<BtnGroupCtrl targets='a, c'/>";
  for (const char* name : {"a", "b", "c"})
    row += button(name, "Btn_ExtendHold action='select' select='1'");
  canvas("<object name='row'>" + row + "</object>");
  for (const char* name : {"a", "b", "c"}) {
    UIManager::RequestBtnClick(&object(name));
    wait(0.1);
  }
  EXPECT_EQ(object("a").scale().x, 1);
  EXPECT_GT(object("b").scale().x, 1);
  EXPECT_GT(object("c").scale().x, 1);
}

TEST_F(Buttons, ArrowsSwingOnAfterTheyWerePressed) {
  const std::string arrow = "Btn_Extend action='select' select='1'", pivot = "pivot='0 0.5' pos='";
  canvas("<object name='row'><LinkChildAnim useTargets='true' targets='a'/>" +
         button("a", arrow, pivot + "-300 0'") + button("b", arrow, pivot + "100 0'") +
         "</object>");
  float furthest = 0;
  for (int frame = 0; frame < 120; ++frame) {
    if (frame % 25 == 10) UIManager::RequestBtnClick(&object("a"));
    step();
    // The presses fall on frames 10, 35, 60, 85 and 110 and change the scale, so the place is
    // judged only once the scale is back at 1. The swing then reaches at most 20 to the left of
    // -300.
    if (object("a").scale().x != 1) continue;
    const float place = object("a").position().x;
    EXPECT_TRUE(place <= -299.9f && place >= -320.1f) << place;
    furthest = std::min(furthest, place);
  }
  EXPECT_LT(furthest, -315);
  EXPECT_EQ(object("b").position().x, 100);
}

class Tabs : public Buttons {
 protected:
  Tabs() {
    std::string tabs;
    for (int i = 0; i < 3; ++i)
      tabs += button(std::to_string(i),
                     "Btn_Tab action='unique' unique='310" + std::to_string(i) +
                         (i == 0 ? "' selected='true'" : "'"),
                     "pivot='0.5 0' pos='" + std::to_string(i * 300 - 300) + " 0'");
    canvas("<object name='tabs'><BtnGroupCtrl/>" + tabs + "</object>");
    step();
  }
  float height(int tab) { return object("tabs/" + std::to_string(tab)).size().y; }
  std::string order() {
    std::string names;
    for (Object* tab : object("tabs").children()) names += tab->name;
    return names;
  }
};

TEST_F(Tabs, OneStandsOutAndLiesInFront) {
  tap(object("tabs/1"));
  EXPECT_EQ(clicked(), "code 3101");
  EXPECT_EQ(order().back(), '1');
  wait(0.15);
  EXPECT_EQ(height(0), Btn_Tab::BTN_PULL_H);
  EXPECT_EQ(height(1), Btn_Tab::BTN_PUSH_H);

  component<Btn_Tab>("tabs/2").BtnProc_SkipEvt();
  wait(0.15);
  EXPECT_EQ(clicked(), "-");
  EXPECT_EQ(height(2), Btn_Tab::BTN_PUSH_H);
  // With the skip time set, the tab has its full height without a wait, and the click is still
  // reported.
  component<Btn_Tab>("tabs/0").SetSkipTime(true);
  component<Btn_Tab>("tabs/0").BtnProcCancelSE();
  EXPECT_EQ(clicked(), "code 3100");
  EXPECT_EQ(height(0), Btn_Tab::BTN_PUSH_H);
}

TEST_F(Tabs, TwoFingersSelectOnlyOne) {
  wait(0.1);
  UIManager::RequestBtnClick(&object("tabs/1"));
  step();
  // One step later the first switch is still under way, so this request is dropped; three steps
  // on, the same request is accepted.
  UIManager::RequestBtnClick(&object("tabs/2"));
  EXPECT_EQ(clicked(), "code 3101");
  step(3);
  UIManager::RequestBtnClick(&object("tabs/2"));
  EXPECT_EQ(clicked(), "code 3102");
}
}  // namespace
