/*
 * Puts message boxes on the screen and answers them by touch, key or call. The owner polls the
 * open box each frame and counts the closings, while the actions write their names into one
 * string, so a test sees both what ran and in which order. Boxes ignore input for a moment after
 * they appear, so the tests wait before they answer. The last tests cover the remodelling box,
 * which has a controller of its own, and the look in both languages.
 */
#include "frame/screens_test.h"
#include "menus/menu_message_boxes.h"

namespace {
using namespace LocaleTextNames;

class MessageBox : public ScreensTest {
 protected:
  MessageBox() { watch(); }
  // Has to be called again whenever the game is reopened, because that makes a new owner without a
  // poll.
  void watch() {
    owner->poll = [this] {
      if (ui->SysMes_InputProcess()) ++closed;
    };
  }
  Action say(const std::string& what) {
    // The name is captured by value, as the box runs the action long after this call has returned.
    return [this, what] { said += what + " "; };
  }
  void ask(bool back_btn = true, bool no_unique = false) {
    said.clear();
    ui->SysMes_Register({.text = "Go?",
                         .text_yes = UTIL_YES_ID,
                         .func_yes = say("yes"),
                         .text_no = UTIL_NO_ID,
                         .func_no = say("no"),
                         .func_util = say("after"),
                         .use_back_btn = back_btn,
                         .overwrite_cur_no = 1,
                         .is_no_unique = no_unique});
    // Long enough for the box to accept an answer: 0.3 seconds are too early in the test below.
    wait(0.6);
  }
  Text& text() { return component<Text>("Canvas_SysMes/window/text"); }
  float width(const std::string& path) { return object("Canvas_SysMes/" + path).size().x; }

  int closed = 0;
  std::string said;
};
}  // namespace

TEST_F(MessageBox, WithoutButtonsClosesOnATouchOrKeyAfterAMoment) {
  const std::function<void()> answers[] = {[&] {
                                             tap(Vec2{100, 100});
                                           },
                                           [&] { press("Return"); }, [&] { press("Escape"); }};
  // One box for each kind of answer. Input after 0.3 seconds is ignored, and the same input 0.4
  // seconds later closes the box.
  for (int i = 0; i < 3; ++i) {
    ui->SysMes_Register({.text = "Hello"});
    wait(0.3);
    answers[i]();
    EXPECT_EQ(closed, i) << "too early";
    wait(0.4);
    answers[i]();
    EXPECT_EQ(closed, i + 1);
    EXPECT_FALSE(ui->SysMes_IsEnabled());
    step(2);
  }
}

TEST_F(MessageBox, ShowsItsPagesInOrder) {
  const std::string pages[] = {
      "one", "a page that is much longer than the other ones%rof two lines", "three"};
  // The number of pages is set first, then each page by its index, and then the box is registered
  // without a text of its own.
  ui->SysMes_MultiText_Register(3);
  for (int i = 0; i < 3; ++i) ui->SysMes_MultiText_Register(i, pages[i]);
  ui->SysMes_Register({});
  const float size = width("window");
  // The first page is a single short word, so the width already comes from the longest page; it
  // must stay the same on all of them.
  EXPECT_GT(size, 900);
  EXPECT_EQ(text().text(), "one");
  wait(0.6);
  tap(Vec2{100, 100});
  wait(1);
  EXPECT_EQ(text().text(), "a page that is much longer than the other ones\nof two lines");
  tap(Vec2{100, 100});
  wait(1);
  EXPECT_EQ(text().text(), "three");
  EXPECT_EQ(width("window"), size);
  // Turning a page isn't a closing; the touch on the third page is the first to count.
  EXPECT_EQ(closed, 0);
  tap(Vec2{100, 100});
  EXPECT_EQ(closed, 1);

  ui->SysMes_Register({.text = "short"});
  EXPECT_EQ(text().text(), "short") << "pages are for one box";
  EXPECT_EQ(width("window"), 650);
}

TEST_F(MessageBox, RunsTheChosenActionAndThenTheOneAfter) {
  ask();
  click("Canvas_SysMes/window/buttons/yes");
  EXPECT_EQ(said, "yes after ");
  ask();
  click("Canvas_SysMes/window/buttons/no");
  EXPECT_EQ(said, "no after ");
  ask();
  click("Canvas_SysMes/window/back");
  EXPECT_EQ(said, "no after ");
  ask();
  tap(Vec2{60, 60});  // beside the window
  step(3);
  EXPECT_EQ(said, "no after ");
  // With no_unique set, the back button runs neither answer, just the action after it.
  ask(true, true);
  click("Canvas_SysMes/window/back");
  EXPECT_EQ(said, "after ");

  ask();
  key("Return");  // the focus begins on "no"
  EXPECT_EQ(said, "no after ");
  ask();
  press("Right");
  key("Return");
  EXPECT_EQ(said, "yes after ");
  // Without a back button the cancel key still answers "no".
  ask(false);
  key("C");
  EXPECT_EQ(said, "no after ");
  // Eight boxes were asked so far and each was counted once, whichever way it was closed.
  EXPECT_EQ(closed, 8);
  ask(false);
  // Now the cancel key is ignored, so the box stays open until it is finished by the call below.
  ui->SysMes_SetHKBackBtnSkip();
  key("C");
  EXPECT_EQ(said, "");
  // Answers "yes" from code: both actions have run and the box is off by the time the call
  // returns, with no frame between.
  EXPECT_TRUE(ui->SysMes_Finish(true, false));  // as an automatic battle does
  EXPECT_EQ(said, "yes after ");
  EXPECT_FALSE(ui->SysMes_IsEnabled());

  EXPECT_EQ(BtnEvent::Take().uniq, -1) << "nothing is left for the screen behind";
}

TEST_F(MessageBox, ANewBoxTakesThePlaceOfTheOpenOne) {
  ask();
  const std::string label = GetLocaleText(CONFIG_REVIEW_REQUEST_YES_ID);
  // The icon is registered before its box, and the text then makes room for it.
  ui->SysMes_Icon_Register(0, 0, "Sword", true);
  ui->SysMes_Register(
      {.text = "New", .text_yes = UTIL_OK_ID, .text_no = CONFIG_REVIEW_REQUEST_YES_ID});
  const Text& no = component<Text>("Canvas_SysMes/window/buttons/no/text");
  // A button is as wide as its label plus 168. Both take the width of the longer label, so the
  // short one grows too.
  EXPECT_EQ(width("window/buttons/no"), no.widthOf(label) + 168);
  EXPECT_EQ(width("window/buttons/yes"), width("window/buttons/no"));
  EXPECT_EQ(text().object().position().y, -30) << "the icon stands above";
  // The height is that of the text plus 250 and 60, and the text sits lower by 30, half of that
  // 60.
  EXPECT_EQ(object("Canvas_SysMes/window").size().y, text().preferredHeight() + 250 + 60);
  wait(0.6);
  click("Canvas_SysMes/window/buttons/no");
  // The replaced box runs none of its actions and doesn't count as closed; the one closing is that
  // of the new box.
  EXPECT_EQ(said, "");
  EXPECT_EQ(closed, 1);
}

// The box of the remodelling screen shares its frame with the screen's own buttons.
TEST_F(MessageBox, TheRemodellingBoxHearsOnlyItsOwnButtons) {
  Object& root = layout(R"(
    <include template="Prefabs/parts/message_box" name="Remodel">
      <Kaizou_SysMesController canvas="." group="." window="window" text="window/text"
        textGroup="window/text" buttonRow="window/buttons" focus="." filter="filter"
        back="window/back" buttons="window/buttons/yes, window/buttons/no"
        labels="window/buttons/yes/text, window/buttons/no/text" changes="change"/>
      <part path="window/buttons" size="250 0"/>
      <part path="window/buttons/yes" anchor="1 0.5"/>
      <part path="window/buttons/no" anchor="0 0.5"/>
      <object name="change"><Kaizou_List row="." label="0" now="1" after="2"/>
        <object name="0"><Text/></object><object name="1"><Text/></object><object name="2"><Text/></object>
      </object>
      <object name="foreign" pos="0 400" size="200 90"><TouchArea/><Button/>
        <Btn_Default action="unique" unique="3150" group="7"/></object>
    </include>)");
  auto& box = *root.get<Kaizou_SysMesController>();
  // Takes the place of the poll for the shared box, so from here on just this controller is asked.
  owner->poll = [&] { closed += box.InputProcess(); };
  box.InitKaizouKoumoku();
  // The line of changes stays hidden until a value is set for it.
  EXPECT_FALSE(object("Remodel/change").isActive());
  box.SetKaizouKoumoku(0, true, "Attack", 3, 5);
  box.Register({.text = "Remodel?",
                .text_yes = UTIL_YES_ID,
                .func_yes = say("yes"),
                .text_no = UTIL_NO_ID,
                .func_no = say("no"),
                .skip_filter_touch = true});
  wait(0.6);
  key("C");  // its filter is deaf, so the cancel key is, too
  // This button sends its event with a number and group of its own, which the box must not take
  // for an answer.
  click("Remodel/foreign");
  EXPECT_EQ(closed, 0);
  click("Remodel/window/buttons/yes");
  // There is no action for afterwards in this box, so "yes" stands alone.
  EXPECT_EQ(said, "yes ");
  EXPECT_EQ(closed, 1);
}

TEST_F(MessageBox, LooksGoodEverywhere) {
  look("message_box", [this] {
    ui->SysMes_Register({.text = GetLocaleText(TITLE_NEW_CHECK_ID),
                         .text_yes = TITLE_NEW_YES_BTN_ID,
                         .text_no = TITLE_NEW_NO_BTN_ID,
                         .use_back_btn = true,
                         .overwrite_cur_no = 1});
  });
  look("message_icon", [this] {
    ui->SysMes_Icon_Register(700, 7, "Kelp", true);
    ui->SysMes_Register({.text = "ありがとう。またどうぞ。"});
    // Each display reopens the game with a new owner, so the poll has to be set again.
    watch();
  });
}
