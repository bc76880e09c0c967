/*
 * Drives the prize log, the map-name banner and the strip of news through simulated time and
 * checks what is on screen at chosen moments. ItemLog feeds Map_Log directly. Tags brings up the
 * banner with Register and a further town(), and the strip by setting a field of the save and
 * running the script command tags_show. The scripts in HIDING serve both: they take the interface
 * out of sight in different ways, and the tests then look for a notice that was lost, stuck or cut
 * short.
 */
#include "field/scene/map_menu.h"
#include "field/widgets/map_item.h"
#include "field/widgets/map_log.h"
#include "field/widgets/map_name_controller.h"
#include "field/widgets/map_tag.h"
#include "widgets_test.h"

// The log, the banner and the tags.
namespace {
struct ItemLog : WidgetsTest {
  Map_Log& log() { return widgets().Log(); }
  void find(int gold) { log().Register(eTrsr::Gold, gold, 1); }
  // The text is compared up to the G, so tells(1) holds for "1 G" but not for "12 G".
  bool tells(int gold) { return text("log/slide/text").starts_with(fmt::format("{} G", gold)); }
  float opacity() { return component<Group>("log").opacity; }
};

TEST_F(ItemLog, APrizeMakesWayForTheNextWithoutFading) {
  town();
  find(1);
  wait(1.2);
  find(2);
  // The change takes a moment: 0.25 after the second find the first is still written, 0.4 after it
  // the second is.
  wait(0.25);
  EXPECT_TRUE(tells(1));
  EXPECT_EQ(opacity(), 1);
  wait(0.15);
  EXPECT_TRUE(tells(2));
  wait(4);
  EXPECT_EQ(opacity(), 1);

  // Now the fade has begun. A find in the middle of it must take the log over within two steps and
  // still get its full time.
  stepUntil([&] { return opacity() < 1; }, 0.3);
  find(3);
  step(2);
  EXPECT_TRUE(tells(3));
  wait(4.6);
  EXPECT_FALSE(log().IsEnable());
}

TEST_F(ItemLog, TenCanWait) {
  town();
  // One is on show and ten wait behind it, which makes eleven. The twelfth finds no room, so 11 G
  // is the last text left.
  for (int gold = 1; gold <= 12; ++gold) find(gold);
  stepUntil([&] { return !log().IsEnable(); }, 11);
  EXPECT_TRUE(tells(11));
}

TEST_F(ItemLog, ItStandsStillWhileItsDetailsAreOpen) {
  town();
  for (bool by_touch : {true, false}) {
    log().Register(eTrsr::Item, 701, 2);
    wait(1);
    by_touch ? tap(object("log/slide")) : press("Z");
    // This is longer than the log lasts by itself, so full opacity afterwards means that its time
    // stood still under the panel.
    wait(6);
    EXPECT_TRUE(shown("ItemPanel/details"));
    EXPECT_EQ(opacity(), 1);
    by_touch ? tap(object("details/back")) : press("Escape", 20);
    wait(1);
    EXPECT_FALSE(shown("ItemPanel"));
    EXPECT_FALSE(ui().SysMes_IsEnabled()) << "the key was for the panel alone";
    EXPECT_TRUE(log().IsEnable());
    wait(3);
    EXPECT_FALSE(log().IsEnable());
  }
}

// However the interface comes to be out of sight.
constexpr const char* HIDING[] = {
    "talk_leader 0 1 \"潮\" | \"Ebb\" \"うん。\" | \"Hm.\"",
    "message 1 \"うん。\" | \"Hm.\"\nmessage_wait", "control_off\nwait 6\ncontrol_on",
    "scene_begin\nscene_begin_wait\nscene_open\nscene_open_wait\nwait 6\nscene_close\n"
    "scene_close_wait\nscene_end\nscene_end_wait"};

TEST_F(ItemLog, ItWaitsUntilItIsSeenAgain) {
  town();
  for (const char* script : HIDING) {
    SCOPED_TRACE(script);
    find(7);
    wait(1);
    run(script);
    wait(6);
    // A script may switch the log off altogether or only fade a group above it, and either counts
    // as out of sight.
    EXPECT_TRUE(!shown("log") || Group::opacityOf(object("log")) < 1);
    listen();
    EXPECT_TRUE(log().IsEnable() && tells(7));
    // The prize is fully visible again and lasts on from here, so the 6 spent hidden did not use
    // up its time.
    wait(1.5);
    EXPECT_EQ(opacity(), 1);
    wait(4);
    EXPECT_FALSE(log().IsEnable());
  }
}

struct Tags : WidgetsTest {
  bool banner() { return component<MapNameController>().IsCoroutineEnable(); }
  bool strip() { return component<Group>("tags/strip").opacity > 0; }
};

TEST_F(Tags, TheNameIsWrittenOnceForARegion) {
  town();
  // After this call the next town() writes the name again. Without it, as in the third visit
  // below, the same region brings no banner.
  widgets().Tags().Register(-1, true, false, false);
  town();
  ASSERT_TRUE(banner());
  // The name appears bit by bit, so the test waits for the whole of it, and then for the canvas to
  // be switched off.
  stepUntil([&] { return text("shadow/name") == data->Map_GetName(cache->m_map_data_p); }, 1);
  stepUntil([&] { return !component<Canvas>("tags").isEnabled(); }, 3);
  town();
  EXPECT_FALSE(banner());
}

TEST_F(Tags, NothingStaysFrozenOverTheMap) {
  town();
  for (const char* script : HIDING) {
    SCOPED_TRACE(script);
    widgets().Tags().Register(-1, true, false, false);
    town();
    ASSERT_TRUE(banner());
    run(script);
    wait(6);
    // Wherever the script caught the banner, the canvas must be off soon after the interface is
    // back.
    listen();
    wait(5);
    EXPECT_FALSE(component<Canvas>("tags").isEnabled());
  }
}

TEST_F(Tags, NewsWaitUntilTheEventIsOver) {
  town();
  wait(3);
  save->m_qet_new_clear_p = 1;
  run("tags_show\nwait 2");
  // Checked at every step, because a strip that flashed up for a moment during the event would be
  // missed by one look at the end.
  for (; events().IsPlaying(); step()) ASSERT_FALSE(strip());
  stepUntil([&] { return strip(); }, 0.4);
  EXPECT_NE(text("strip/0/text").find(data->Qst_GetName(1, false)), std::string::npos);
  EXPECT_FALSE(shown("strip/1"));
  wait(2.4);
  EXPECT_FALSE(strip());

  // The field is not set again, so a second tags_show has nothing to tell.
  run("tags_show");
  wait(0.5);
  EXPECT_FALSE(shown("strip/0")) << "it is told once";
}

TEST_F(Tags, NewsAreToldToTheirEnd) {
  town();
  wait(3);
  for (const char* script : HIDING) {
    SCOPED_TRACE(script);
    save->m_qet_new_clear_p = 1;
    run("tags_show");
    stepUntil([&] { return strip(); }, 1);
    wait(0.5);
    run(script);
    wait(6);
    listen();
    // The news must come back after the interruption, stay for at least 1 more and be gone 2 after
    // that.
    stepUntil([&] { return strip() && shown("strip/0"); }, 1);
    wait(1);
    EXPECT_TRUE(strip());
    wait(2);
    EXPECT_FALSE(strip());
  }
}

TEST_F(Tags, TheyAreFaintWhileTheLeaderIsUnderThem) {
  town();
  const Group& tags = component<Group>("tags");
  widgets().Tags().Register(-1, true, false, false);
  for (const bool under : {false, true}) {
    town();
    ASSERT_TRUE(banner());
    // World y falls from 0 at the top of the map, so -0.5 is about two cells below its upper edge,
    // where the tags cover the leader.
    if (under) characters->m_main_ctrl->Move_SetPosition({leader().x, -0.5f});
    wait(0.4);
    EXPECT_EQ(tags.opacity < 0.5f, under);
    // Lets the next round have a banner too, since town() would not write the same name twice.
    widgets().Tags().Register(-1, true, false, false);
  }
}

TEST_F(Tags, NewsWaitForTheInterface) {
  town();
  widgets().MapUISetActive(false);
  save->m_story_new_release_p = 1;
  run("tags_show");
  // The request comes while the interface is off. The strip must hold its news all this time and
  // show it within 0.4 of the return.
  wait(3);
  widgets().MapUISetActive(true);
  stepUntil([&] { return strip(); }, 0.4);
  EXPECT_TRUE(shown("strip/0"));
}

TEST_F(Tags, WhatTheMenuOpenedIsToldOnceItIsClosed) {
  town();
  wait(3);
  press("X");
  // The field is set only once the menu exists, so that the news arises while it is open.
  stepUntil([&] { return map->Menu().Menu_GetCtrl(); }, 2);
  save->m_story_new_release_p = 1;
  map->Menu().Menu_RequestFinish();
  stepUntil([&] { return strip(); }, 3);
  EXPECT_TRUE(shown("strip/0"));
}

TEST_F(Tags, ABannerCanBeMadeToStay) {
  town();
  widgets().UI_Ctrl_Stop();
  MapNameController& name = component<MapNameController>();
  int ended = 0;
  // The 100 is the width expected of the short object below, and the callback counts how often the
  // banner has ended.
  name.Initialize(false, true, 100, [&] { ++ended; });
  name.Register(cache->m_map_data_p, true, false, false);
  name.Proc();
  stepUntil([&] { return ended == 1; }, 1);
  EXPECT_FALSE(name.IsCoroutineEnable());
  EXPECT_EQ(component<Group>("tags/banner").opacity, 1);
  EXPECT_EQ(object("tags/banner/short").size().x, 100);

  name.Register(-1, true, false, false);
  // With -1 the end is reported inside Proc itself, so no step is needed before the count is 2.
  name.Proc();
  EXPECT_EQ(ended, 2) << "there is no name to write";
  EXPECT_FALSE(shown("tags/banner"));
  // Replaces the callback, which refers to the local variable ended and must not outlive this
  // test.
  name.Initialize(true, false, -1, {});
}

struct Announcements : WidgetsInLanguage {};
INSTANTIATE_TEST_SUITE_P(, Announcements, LANGUAGES);

TEST_P(Announcements, AllFitTogether) {
  // Size 2 is the largest minimap, which leaves the least room for the rest.
  save->Sys_SetMinimapSize(2);
  town();
  // Three kinds of news at once fill strip/0 to strip/2.
  save->m_story_new_release_p = save->m_qst_new_release_p = save->m_qet_new_clear_p = 1;
  widgets().Tags().Register(data->Map_GetIndexFromRes("D03_A_鯨骨門"), false, false, false);
  widgets().Tags().Proc();
  widgets().Log().Register(eTrsr::Item, 4, 1);
  wait(0.55);
  screenshot("banner_writing");
  wait(0.8);
  look("announcements");
  EXPECT_TRUE(shown("strip/2"));
}
}  // namespace
