/*
 * Opens the three books of the menu, for the log, the monsters and the help, and checks their
 * rows, their pages and how keys and touches move between them. The tests first set flags or
 * change tables and then open the book, which shows the state it finds. The second half walks
 * through every entry in both languages and takes pictures for the eye.
 */
#include "engine/draw/effect_player.h"
#include "menus/help/menu_help_controller.h"
#include "support/table_rows.h"
#include "support/town_test.h"

using namespace LocaleTextNames;

namespace {
class Books : public TownTest {
 protected:
  int previews() { return static_cast<int>(canvas->allBelow<EffectPlayer>(true).size()); }
  // Monsters 0 to 3; the book shows 3, 0, 2.
  void fourMonsters() {
    // The effects are read before the table is replaced, as the rows below put them in other
    // places.
    const std::string effect = data->Mnstr_GetEff(0), other = data->Mnstr_GetEff(1);
    // The book sorts by album: 3 comes first with 2, then 0 and 2, which share 7 and keep the
    // order of the table. Monster 1 has -1 and is left out.
    fillTable(data->m_mnstr, {{{"album", 7}, {"effect", other}},
                              {{"album", -1}},
                              {{"album", 7}},
                              {{"album", 2}, {"effect", effect}}});
  }
};
}  // namespace

TEST_F(Books, TheLogShowsTheLatestFirstAndAnEntryIsNewUntilItIsSeen) {
  for (int p : {1, 2}) setFlag(data->Story_GetFlg(p));
  // Carries the flags over into the log, so it has to come after they are set and before the book
  // opens.
  save->Qst_Upd();
  openBook(eMenu::Story);
  EXPECT_EQ(rows(), (std::vector{2, 1, 0}));
  // Opening the book shows the top entry, which counts as seen at once; the next one stays new
  // until the cursor reaches it.
  EXPECT_TRUE(!save->Story_IsNew(2) && save->Story_IsNew(1));
  EXPECT_TRUE(row(1).find("new")->isActive());
  keys({"Down"});
  EXPECT_EQ(text("page/name"), data->Story_GetName(1, true));
  EXPECT_FALSE(save->Story_IsNew(1) || row(1).find("new")->isActive());
}

TEST_F(Books, PaidQuestsAreMarkedAndTheTabsWrap) {
  for (int id : {0, 1}) setFlag(data->Qst_GetReleaseFlg(id));
  setFlag(data->Qst_GetRewardFlg(0));
  save->Qst_Upd();
  openBook(eMenu::Story);
  click("tabs/row/quests");
  EXPECT_EQ(rows(), (std::vector{1, 0}));
  EXPECT_FALSE(shown("detail/cleared"));
  click(row(0));
  EXPECT_TRUE(shown("detail/cleared"));
  // Quests are the last tab, so going on leads round to the story, and the mark of the paid quest
  // must go too.
  keys({"E"});
  EXPECT_EQ(text("root/title"), wording(M_STORY_TOP_ID));
  EXPECT_FALSE(shown("detail/cleared"));
}

TEST_F(Books, MonstersStandInTheOrderOfTheBookAndOnlyMetOnesAppear) {
  fourMonsters();
  for (int p : {3, 0}) save->Mnstr_SetRelease(p);
  openBook(eMenu::Monster);
  EXPECT_EQ(rows(), (std::vector{3, 0, 2}));
  // A monster not yet met keeps its row but hides its name.
  EXPECT_EQ(row(2).below<Text>()->text(), "No.03  ?????");
  stepUntil([&] { return previews() == 1; });

  touch(placeOf(row(0)));
  release();
  // Leaves monster 0 right after selecting it, before its preview can appear. The next monster is
  // unknown, so a preview that finishes loading late must not turn up on its page.
  press("Down");
  wait(1);
  EXPECT_TRUE(shown("stage/unknown"));
  EXPECT_EQ(previews(), 0) << "the one that was still loading";
}

TEST_F(Books, ADroppedIdeaShowsItsSkills) {
  edit(data->m_mnstr[0].drop[0]) = 601;
  save->Mnstr_SetRelease(0);
  openBook(eMenu::Monster);
  click("drop/button");
  keys({"Z"});
  EXPECT_TRUE(shown("skill_details"));
  // Escape closes one layer at a time, first the skills and then the item window under them.
  keys({"Escape"});
  EXPECT_TRUE(!shown("skill_details") && shown("item_window"));
  keys({"Escape"});
  EXPECT_FALSE(shown("item_window"));
}

TEST_F(Books, AnEmptyMonsterBookHasOneRow) {
  fillTable(data->m_mnstr, {});
  openBook(eMenu::Monster);
  keys({"Down", "Return", "X"});
  // The single row stands for no monster, with -1 as its number, so none of the keys may open
  // anything.
  EXPECT_EQ(rows(), std::vector{-1});
  EXPECT_FALSE(shown("page/detail") || shown("item_window"));
}

TEST_F(Books, AHelpPageKeepsItsPlaceUntilAnotherIsOpened) {
  openBook(eMenu::Help);
  auto place = [&] { return at("reader/page/view/content").position().y; };
  click("rows/2");
  EXPECT_FALSE(shown("reader")) << "the first tap only selects";
  click("rows/2");
  press("Down", 5);
  EXPECT_NEAR(place(), 100, 1);
  // Closing and reopening the same page keeps the scrolled distance of 100; the next topic starts
  // at 0.
  keys({"Escape", "Return"});
  EXPECT_NEAR(place(), 100, 1);
  keys({"Escape", "Down", "Return"});
  EXPECT_EQ(text("reader/title"), wording(HELP_BTL_3_TITLE_ID));
  EXPECT_EQ(place(), 0);
  keys({"Escape", "Escape"});
  EXPECT_EQ(screen(), eMenu::Top);
}

using BooksLook = TownInBothLanguages;
INSTANTIATE_TEST_SUITE_P(, BooksLook, testing::Values(eLocaleLanguage::JP, eLocaleLanguage::EN));

TEST_P(BooksLook, TheLogFits) {
  openBook(eMenu::Story);
  // No quest is released yet, so this shows the empty tab.
  keys({"E"});
  look("quests_none");
  keys({"Escape"});
  for (const StoryRow& chapter : data->m_story)
    if (chapter.flg > 0) setFlag(chapter.flg);
  for (const QuestRow& quest : data->m_qst)
    for (int flag : {quest.release_flg, quest.reward_flg}) setFlag(flag);
  save->Qst_Upd();
  openBook(eMenu::Story);
  for (auto [name, count] :
       {std::pair{"story", data->m_story.len()}, {"quest", data->m_qst.len()}}) {
    // Looks before moving on, so each entry is seen once from the first to the last; the tab is
    // changed after that.
    for (int p = 0; p < count; ++p) {
      look(name);
      keys({"Down"});
    }
    keys({"E"});
  }
}

TEST_P(BooksLook, EveryMonsterFits) {
  for (int p = 0; p < data->m_mnstr.len(); ++p) save->Mnstr_SetRelease(p);
  openBook(eMenu::Monster);
  keys({"X"});
  // Stops here if the window didn't open, since the picture would show the wrong thing.
  ASSERT_TRUE(shown("item_window"));
  look("monster_drop");
  keys({"Escape"});
  for (int p = 0; p < data->m_mnstr.len(); ++p) {
    // Previews load over several frames, so the picture has to wait until the sign for it is gone.
    stepUntil([&] { return !shown("preview/wait"); });
    wait(0.2);
    look("monster_" + std::to_string(p));
    keys({"Down"});
  }
}

TEST_P(BooksLook, EveryHelpPageFits) {
  openBook(eMenu::Help);
  look("help");
  for (int topic = 0; topic < MenuHelpController::eHelp::Max; ++topic) {
    keys({"Return"});
    look(MenuHelpController::GetPrefab(topic));
    for (const Text* line : at("reader").allBelow<Text>())
      EXPECT_EQ(line->text().find("置換"), std::string::npos) << line->text();
    // Scrolls down for a second picture of what didn't fit on the first.
    press("Down", 45);
    look(MenuHelpController::GetPrefab(topic) + "_below");
    keys({"Escape", "Down"});
  }
}
