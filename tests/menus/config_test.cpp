/*
 * Runs a live copy of the settings canvas and checks what each press does to the save data, to the
 * visible rows and to the callbacks handed to the controller. show() has to come first: it sets
 * ctrl and installs the poll that runs MainProc. After that a test calls choose() for rows inside
 * a page, or click() for parts outside one, such as the tabs. The counters left and changes record
 * the controller's reports, and screen_open turns false when MainProc reports the end.
 */
#include "engine/base/data_folder.h"
#include "engine/device/platform.h"
#include "frame/layout/ui_hide.h"
#include "frame/screens_test.h"
#include "menus/options/config_controller.h"

namespace {
class ConfigScreen : public ScreensTest {
 protected:
  // Leaving title_back empty matters: the row of that name then stays hidden on both tabs, so
  // tests that press it must pass an action.
  void show(const Action& title_back = {}) {
    Object& screen = UserCacheManager::Instance()->UICanvas_Get("config")->copy();
    ctrl = screen.get<ConfigController>();
    ctrl->Initialize([this] { ++left; }, [this] { ++changes; }, title_back);
    // The test on ctrl keeps MainProc from being called once the Ref has gone empty along with the
    // screen.
    owner->poll = [this] {
      if (ctrl && !ctrl->MainProc()) screen_open = false;
    };
    wait(0.2);
  }
  // Brings a row into view before it is touched.
  void choose(const std::string& path) {
    Object& button = object(path);
    // Just the page that holds the button is scrolled. A button outside both is clicked where it
    // stands.
    for (const char* page : {"root/game/page", "root/other/page"})
      if (button.isBelow(object(page)))
        component<ScrollRectCustom>(page).NodeShowPosMove_UseRect(button);
    step();
    click(path);
  }
  // A row that is active itself still counts as hidden when its tab's page is off.
  bool shown(const std::string& path) { return object(path).activeInTree(); }

  Ref<ConfigController> ctrl;
  int left = 0, changes = 0;
  bool screen_open = true;
};
}  // namespace

TEST_F(ConfigScreen, ChangesHoldAtOnce) {
  show();
  EXPECT_EQ(component<Text>("bgm/percent/value").text(), "70%");
  struct Case {
    // The getter is a pointer to a member function, called on the save object, so one loop can
    // check settings of different kinds.
    const char* button;
    int (SaveDataManager::*get)() const;
    int value;
  };
  using Save = SaveDataManager;
  const Case cases[] = {{"move/1", &Save::Sys_GetMoveType, 1},
                        {"pad/0", &Save::Sys_GetPadType, 0},
                        {"touch/1", &Save::Sys_GetTouchType, 1},
                        {"talk/2", &Save::Sys_GetTalkSpd, 2},
                        {"map_alpha/percent/plus", &Save::Sys_GetMinmapAlpha, 10},
                        {"pad_alpha/percent/plus", &Save::Sys_GetPadAlpha, 10},
                        {"pad_size/3", &Save::Sys_GetPadSize, 3},
                        {"low/0", &Save::Sys_GetLowMode, 0},
                        {"tap/1", &Save::Sys_GetTapEffect, 1},
                        {"bgm/percent/minus", &Save::Sys_GetBgmVolume, 60},
                        {"se/percent/plus", &Save::Sys_GetSeVolume, 80}};
  for (const Case& c : cases) {
    // One press may report more than once, so the count merely has to grow.
    const int before = changes;
    choose(c.button);
    EXPECT_EQ((*save.*c.get)(), c.value) << c.button;
    EXPECT_GT(changes, before) << c.button;
  }
  // Thirty idle steps must add nothing, which shows that the callback follows a change and not the
  // frame.
  const int before = changes;
  step(30);
  EXPECT_EQ(changes, before) << "nothing changed meanwhile";

  choose("se/mute/0");
  EXPECT_TRUE(save->Sys_IsSeMute());
  // The volume stood at 80 after the cases above, so two presses reach the end of the range, where
  // plus disappears and minus stays.
  for (int i = 0; i < 2; ++i) choose("se/percent/plus");
  EXPECT_FALSE(shown("se/percent/plus"));
  EXPECT_TRUE(shown("se/percent/minus"));
}

TEST_F(ConfigScreen, TheHiddenRowsWorkToo) {
  show();
  // These rows start inactive. The layout is run by hand afterwards so that they have their places
  // before choose() scrolls to them.
  for (const char* row : {"map_size", "content/guide"}) object(row).setActive(true);
  component<DirectionalLayoutGroupCustom>("root/game/page/view/content").RunLayout();
  choose("map_size/2");
  EXPECT_EQ(save->Sys_GetMinimapSize(), 2);

  // The guide is asked to show before the setting is turned on, and its scale must still be zero
  // after both.
  UIHide_Guide& guide = Object::create("hint").add<UIHide_Guide>();
  guide.Show();
  choose("guide/1");
  EXPECT_TRUE(save->Sys_GetGuideShow());
  EXPECT_EQ(component<Image>("guide/1").color, Color{});
  EXPECT_EQ(guide.object().scale(), Vec2()) << "no guide is ever shown";
}

TEST_F(ConfigScreen, TabsAndTheWayOutWorkByKeysAndTouch) {
  show();
  EXPECT_FALSE(shown("title_back"));
  key("E");  // R1
  EXPECT_TRUE(shown("version"));
  EXPECT_FALSE(shown("bgm"));
  // This check says more than the one on the first tab: the row belongs to this page, so here it
  // must be hidden by itself and not by its page.
  EXPECT_FALSE(shown("title_back"));
  EXPECT_EQ(component<Text>("version/title").text(), std::string("Version ") + kVersion);
  // A press swaps the version number for the build time in the same title.
  choose("version/0");
  EXPECT_EQ(component<Text>("version/title").text(), kBuildTime);
  click("tabs/row/game");
  EXPECT_TRUE(shown("bgm"));
  key("C");
  EXPECT_EQ(left, 1);
  EXPECT_FALSE(screen_open);
}

TEST_F(ConfigScreen, ADoubleTapOpensOneMail) {
  // Each call appends a word, so one string shows both the order and the number of calls. The
  // string belongs to the test and has to outlive the Phone.
  struct Phone : Platform {
    std::string* opened;
    explicit Phone(std::string* log) : opened(log) {}
    void openStorePage() override { *opened += "store "; }
    void showPrivacyChoice() override { *opened += "privacy "; }
    void sendMail(const std::string&, const std::string&, const std::string&) override {
      *opened += "mail ";
    }
  };
  std::string opened;
  Platform::set(std::make_unique<Phone>(&opened));
  show();
  click("tabs/row/other");
  // Four presses give three words, because the second press on mail follows too soon. After a wait
  // of one second the same button works again.
  for (const char* row : {"eula/0", "review/0", "mail/0", "mail/0"}) choose(row);
  EXPECT_EQ(opened, "privacy store mail ");
  wait(1);
  choose("mail/0");
  EXPECT_EQ(opened, "privacy store mail mail ");
  // Phone points at a local string, so it is taken out of use before that string goes away.
  Platform::set(nullptr);
}

TEST_F(ConfigScreen, ANewLanguageWaitsForTheNextStart) {
  bool title = false;
  show([&] { title = true; });
  click("tabs/row/other");
  choose("language/list/0");
  // A find() result of 0 means that the message begins with this text.
  EXPECT_EQ(
      component<Text>("Canvas_SysMes/window/text").text().find("Change the language to Japanese?"),
      0u);
  click("Canvas_SysMes/window/buttons/yes");
  // Agreeing leaves the running language alone, while the shared save file must now exist.
  EXPECT_EQ(Language::current(), eLocaleLanguage::EN);
  EXPECT_TRUE(SaveDataManager::IsSaveDataExists(SaveDataManager::FILE_SHARE));

  choose("title_back/0");
  click("Canvas_SysMes/window/buttons/no");
  EXPECT_FALSE(title);
  choose("title_back/0");
  click("Canvas_SysMes/window/buttons/yes");
  EXPECT_TRUE(title);
}

TEST_F(ConfigScreen, LooksGoodEverywhere) {
  look("config", [this] { show(); });
  look("config_other", [this] {
    // An empty action is enough to bring up the title_back row for the picture.
    show([] {});
    click("tabs/row/other");
  });
  open(1920, 1080, eLocaleLanguage::EN);
  show();
  component<ScrollRectCustom>("root/game/page").NodeShowPosMove_UseRect(object("tap/1"));
  step(3);
  screenshot("config_end");
}
