/*
 * Checks when adverts are due, which kind is shown, and what the news and option windows ask of
 * the phone. A fake phone stands in for the device and writes its calls into one log, so a test
 * can compare both their content and their order. The game's own adverts are kept apart in a
 * number, because the game waits for those.
 */
#include "core/story_flags.h"
#include "engine/device/platform.h"
#include "frame/publisher/admob_manager.h"
#include "frame/publisher/torvu_news.h"
#include "frame/publisher/torvu_services.h"
#include "script/event_manager.h"
#include "support/game_test.h"

namespace {
struct Phone : Platform {
  bool networkReachable() override { return network; }
  // Only the save advert counts as loaded.
  bool advertLoaded(const std::string& unit) override { return unit == "save"; }
  void showAdvert(const std::string& unit) override { log += unit + " "; }
  void showOwnAdvert(int number) override { showing = number; }
  bool ownAdvertShowing(int number) override { return showing == number; }
  void closeOwnAdvert(int) override { showing = -1; }
  void createNews(const std::string& language) override { log += language + " "; }
  void showNews(bool open, int x, int y) override {
    log += fmt::format("show {} {} {} ", open, x, y);
  }
  void hideNews() override { log += "hide "; }
  bool newsWantsReopening() override { return reopen; }
  void showPrivacyChoice() override { log += "privacy "; }
  void sendMail(const std::string& address, const std::string& subject,
                const std::string& text) override {
    log += fmt::format("mail '{}' {} '{}'", address, subject, text);
  }
  bool network = false, reopen = false;
  // The number of the own advert on screen, or -1 for none.
  int showing = -1;
  std::string log;
};

struct PublisherTest : GameTest {
  PublisherTest() { Platform::set(std::unique_ptr<Platform>(phone)); }
  ~PublisherTest() override { Platform::set(nullptr); }
  Phone* phone = new Phone;
  Object& managers = Object::create("managers");
  EventManager& events = managers.add<EventManager>();
  AdmobManager& adverts = managers.add<AdmobManager>([](AdmobManager& a) {
    a.Admob_View_ID = {"title", "save", "result"};
  });
};

TEST_F(PublisherTest, AdvertsComeEverySoManyTimes) {
  std::vector<int> results, warps;
  for (int i = 1; i <= 17; ++i) {
    // Before the flag an advert comes every 4 results, at 4 and 8; with it every 3, at 11, 14 and
    // 17.
    if (i == 9) events.ms_EV_EF_ON(ConstantName::FLG_ADMOB_ADD);
    if (adverts.Admob_View_Result()) results.push_back(i);
    // Closes the advert, so that one still open cannot influence the next round.
    adverts.TorvuAd_Dismiss();
  }
  EXPECT_EQ(results, (std::vector{4, 8, 11, 14, 17}));
  events.m_ef = {};
  for (int i = 1; i <= 20; ++i)
    if (adverts.Admob_View_Warp_Check()) warps.push_back(i);
  EXPECT_EQ(warps, (std::vector{10, 20}));
  // The check came due twice, at 10 and 20, but that leaves a single view to use up.
  EXPECT_TRUE(adverts.Admob_View_Warp_View());
  EXPECT_FALSE(adverts.Admob_View_Warp_View());
}

TEST_F(PublisherTest, OnlyOwnAdvertsHoldTheGameUp) {
  // With a network the phone's advert is used, and the game does not wait for it.
  phone->network = true;
  EXPECT_TRUE(adverts.Admob_View_Save());
  EXPECT_EQ(phone->log, "save ");
  EXPECT_FALSE(adverts.Check_Admob_ViewFlag());

  phone->network = false;
  EXPECT_TRUE(adverts.Admob_View_Save());
  EXPECT_TRUE(adverts.Check_Admob_ViewFlag());
  // Asking again must not end the wait while the advert is open.
  EXPECT_TRUE(adverts.Check_Admob_ViewFlag());
  adverts.TorvuAd_Dismiss();
  EXPECT_TRUE(adverts.Check_Admob_ViewFlag()) << "once more after it has closed";
  EXPECT_FALSE(adverts.Check_Admob_ViewFlag());
}

TEST_F(PublisherTest, NewsAreShownAndHiddenOnce) {
  auto& news = managers.add<TorvuNews>();
  // Nothing has been created yet, so showing must not reach the phone.
  news.Show(true);
  EXPECT_EQ(phone->log, "");
  news.Create("ja");
  news.Show(true);
  news.Show(true);
  EXPECT_FALSE(news.Reset());
  news.Hide();
  news.RequestDestroy();
  const std::string place = fmt::format("75 {} ", Screen::height() - 175);
  // Two calls to Show give one entry, and Hide and RequestDestroy together give one hide.
  EXPECT_EQ(phone->log, "ja show true " + place + "hide ");
  phone->log.clear();
  phone->reopen = true;
  news.Show(true);
  // When the phone wants its news reopened, Reset hides them and shows them again with false in
  // place of true.
  EXPECT_TRUE(news.Reset());
  EXPECT_EQ(phone->log, "show true " + place + "hide show false " + place);
}

TEST_F(PublisherTest, TheOptionsOpenThePhonesOwnWindows) {
  TorvuEula::ShowPrivacy();
  TorvuOtoiawase::Otoiawase();
  EXPECT_EQ(phone->log, "privacy mail '' EBB_EMBER ''");
}
}  // namespace
