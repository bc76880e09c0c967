/*
 * Runs the scripts of single townspeople and looks at what they leave behind in goods, gold,
 * health and flags. The tests start an event by name through the EventManager, except for the
 * gatekeeper, whom the party walks up to. The reader from StoryTest confirms its way through the
 * talk; where another answer is needed, a test stops it with readUntil() and presses the keys
 * itself.
 */
#include "field/scene/map_menu.h"
#include "frame/windows/ui_manager.h"
#include "menus/bounty/bounty_ctrl.h"
#include "story/story_test.h"

// What the people beside the way do for the party.
namespace {

constexpr const char* ORNA = "T00_A_オルナ";

class People : public StoryTest {
 protected:
  // The two steps let the event begin. Without them readAll() might find nothing playing yet and
  // return at once.
  void talk(const char* file, const char* event) {
    events.SetEventer(file, event);
    step(2);
    readAll();
  }
  // Counts are kept by type and by place in that type's table, so the ID is first turned into
  // both.
  int owned(int item) {
    const int type = save->Item_GetItemTypeAtID(item);
    return save->Item_GetCnt(type, LoadDataManager::Item_GetArrP(item));
  }
};

TEST_F(People, GiveTheirKeepsakeOnce) {
  const struct {
    const char *map, *file, *event;
    int after_flag, item;
  } gifts[] = {{ORNA, "orna", "fenn", 20, 622},
               {ORNA, "orna", "girl", 1042, 626},
               {"T00_B_大窯", "kiln", "oda", 28, 625}};
  for (const auto& gift : gifts) {
    SCOPED_TRACE(gift.event);
    events.ms_EV_EF_ON(gift.after_flag);
    enter(gift.map, 0);
    // The second talk must add nothing, so one piece is expected after both.
    for (int times = 0; times < 2; ++times) talk(gift.file, gift.event);
    EXPECT_EQ(owned(gift.item), 1);
  }
}

TEST_F(People, QuillsListComesBackUntilItsLastRow) {
  UIManager& ui = *UIManager::Instance();
  enter(ORNA, 0);
  events.SetEventer("orna", "quill");
  // One Down a round reaches the next row because the list comes back with its cursor on the row
  // chosen last. The sixth choice ends the event.
  for (int row = 0; row < 6; ++row) {
    readUntil([&] { return ui.List_IsEnabled(); });
    wait(0.5);
    if (row > 0) press("Down");
    picture();
    press("Return");
    stepUntil([&] { return !ui.List_IsEnabled(); }, 2);
  }
  stepUntil([&] { return !events.IsPlaying(); }, 2);
}

TEST_F(People, TheInnTakesInWhoCannotPay) {
  enter(ORNA, 0);
  // Less than the price: the inn takes the 3 and still heals from 1 to full.
  save->User_SetGold(3);
  save->Chr_SetLeftHP(0, 1);
  talk("services", "inn");
  EXPECT_EQ(save->User_GetGold(), 0);
  EXPECT_EQ(save->Chr_GetLeftHP(0), save->Chr_GetMaxHP(0));
}

TEST_F(People, TheMechanicOffersToRetuneOnlyWhoIsThere) {
  constexpr int BOLLA = 3;
  enter(ORNA, 0);
  // Bolla joins at the end of the first round, which makes the fourth answer in the second.
  for (const size_t answers : {3, 4}) {
    events.SetEventer("services", "workshop");
    readUntil([] { return UIManager::Instance()->Select_IsEnabled(); });
    wait(0.5);
    picture();
    EXPECT_EQ(object("Canvas_Select/answers").allBelow<Text>().size(), answers);
    // Up from the first answer wraps round to the last.
    press("Up");
    press("Return");
    wait(1);
    EXPECT_FALSE(events.IsPlaying()) << "the last answer leaves";
    save->Chr_SetEntry(BOLLA, false);
    save->Party_Entry(BOLLA, false);
  }
}

TEST_F(People, TheClerkPaysForABeatenBounty) {
  constexpr int SNAIL_WANTED = 23, SNAIL_BEATEN = 220, SNAIL_PAID = 240;
  for (int flag : {SNAIL_WANTED, SNAIL_BEATEN}) events.ms_EV_EF_ON(flag);
  enter(ORNA, 0);
  events.SetEventer("services", "bounty_clerk");
  readUntil([] { return MapScene::Live()->Screens().Bounty().IsEnable(); });
  EXPECT_TRUE(events.CheckFlg(SNAIL_PAID));
  wait(0.5);
  press("Backspace");
  readAll();
  wait(1);
  tap(object("Widgets/all/menu/button"));
  wait(1);
  EXPECT_TRUE(MapScene::Live()->Menu().Menu_IsEnable()) << "the map's buttons are back";
}

TEST_F(People, TheGatekeeperTurnsBackWhoHasNoVarnek) {
  enter(ORNA, 2);
  hold("Left");
  stepUntil([&] { return events.IsPlaying(); }, 3);
  // Let go before reading on, or the party would walk on as soon as the event frees the input.
  letGo("Left");
  readAll();
  wait(1);
  EXPECT_EQ(cache->m_map_name, ORNA);
  EXPECT_FALSE(events.IsPlaying() || events.IsInputStop());
}

TEST_F(People, TheWellLeadsToARunAndTheWhirlBack) {
  enter(ORNA, 4);
  save->User_SetGold(123);
  events.SetEventer("orna", "well");
  readUntil([&] { return save->Rogue_IsEnable(); });
  ready();
  readAll();
  EXPECT_EQ(save->User_GetGold(), 0);

  events.SetEventer("ev_RogueLike", "EV_EXIT");
  wait(1);
  // The reader just confirms, so the second answer has to be chosen beforehand.
  press("Down");
  readUntil([&] { return cache->m_map_name == ORNA; });
  ready();
  EXPECT_EQ(save->User_GetGold(), 123);
}
}  // namespace
