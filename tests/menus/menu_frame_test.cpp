/*
 * Checks the frame around the menu's screens: how they slide, hide, replace and destroy each
 * other, and what opening, closing and leaving do to the saves and the map. Tests move by keys and
 * touch or call ChangeMenu() directly, then look at which canvases exist, which are active and
 * where the title rests. The autosave tests tell the states apart by gold, giving each state its
 * own amount.
 */
#include <set>

#include "data/constant_name.h"
#include "menus/menu_ui_manager.h"
#include "menus/top/top_parts.h"
#include "support/menu_test.h"

namespace {
constexpr int AUTO = SaveDataManager::FILE_AUTO;

class MenuFrameTest : public MenuTest {
 protected:
  // This loads the autosave over the running game, so gold set earlier is lost. Set it again
  // before going on.
  int autosavedGold() {
    save->SaveLoadProc(false, AUTO);
    return save->User_GetGold();
  }
  // Needs the menu at its top screen and returns there with the system window still open.
  void visitSettings() {
    choose("entries/system");
    choose("system_window/window/settings");
    ASSERT_EQ(screen(), eMenu::Config);
    keys({"Escape"});
  }
};

// Layouts hold all of a screen's windows. What is drawn of it while it slides in stays.
TEST_F(MenuFrameTest, NoWindowFlashesWhileAScreenOpens) {
  // Collects the texts of one screen that can really be seen: on its canvas, not fully transparent
  // and with their centre inside the window.
  const auto drawn = [&](int state) {
    std::set<std::string> texts;
    const Object* canvas = menu()->GetCanvas(state);
    if (!canvas) return texts;  // it is still to come
    for (const Canvas::Shown& shown : Canvas::allShown()) {
      const auto* text = dynamic_cast<Text*>(shown.graphic);
      if (!text || shown.opacity == 0 || !text->object().isBelow(*canvas)) continue;
      const Object& object = text->object();
      const Vec2 place =
          object.above<Canvas>()->worldToWindow(object.toWorld() * object.rect().center());
      if (Rect{0, 0, Screen::size().x, Screen::size().y}.contains(place))
        texts.insert(text->text());
    }
    return texts;
  };
  join({1, 3});
  mount(0, 0);
  for (const MenuScene::sScreen& screen : MenuScene::SCREENS) {
    // Just the screens of layer 1 are tried, each in a freshly opened menu.
    if (screen.layer != 1) continue;
    SCOPED_TRACE(screen.layout);
    open();
    menu()->ChangeMenu(screen.state);
    std::set<std::string> seen;
    // At least one step comes before the question, as the menu may still count as at rest right
    // after ChangeMenu().
    do {
      step();
      if (menu()->GetState() == screen.state) seen.merge(drawn(screen.state));
    } while (!menu()->IsAtRest());
    step(5);
    // Without this an empty set would let the loop below pass without comparing anything.
    EXPECT_FALSE(seen.empty());
    const std::set<std::string> settled = drawn(screen.state);
    // A text seen during the slide but missing at rest belongs to a window that flashed up.
    for (const std::string& text : seen) EXPECT_TRUE(settled.contains(text)) << text;
    close();
  }
}

TEST_F(MenuFrameTest, DeeperScreensHideTheOthersAndAreDestroyedOnTheWayBack) {
  open();
  keys({"Right", "Return"});
  ASSERT_EQ(screen(), eMenu::Status);
  // A Ref turns false once its object is destroyed, which tells a hidden screen from one that is
  // gone.
  const Ref<Object> status = menu()->GetCanvas(eMenu::Status);
  EXPECT_FALSE(menu()->GetCanvas(eMenu::Top)->isActive());
  keys({"Return", "Return"});
  ASSERT_EQ(screen(), eMenu::Eqp);
  EXPECT_FALSE(status->isActive());

  keys({"Escape"});
  EXPECT_FALSE(exists("canvas_equip"));
  EXPECT_TRUE(status->isActive());
  keys({"Escape"});
  EXPECT_EQ(screen(), eMenu::Status) << "the first only leaves the slots";
  keys({"Escape"});
  EXPECT_FALSE(status);
  keys({"Escape"});
  // The last Escape closes the menu, and the map must have its turn back within a second.
  stepUntil([&] { return MapScene::Live()->GetTurnState() == MapScene::TURN_MAIN; }, 1);
}

TEST_F(MenuFrameTest, AScreenMayReplaceItsNeighbourOrTheOneAboveIt) {
  open();
  choose("entries/items");
  menu()->ChangeMenu(eMenu::Status);
  settle();
  EXPECT_FALSE(exists("canvas_item"));
  EXPECT_EQ(textOf("human_page/head/name"), "Ebb");

  // Status is named as the way back, and the second argument of ChangeMenu() lets the new screen
  // take its place. Escape therefore has to build Status again.
  menu()->Eqp_Setup(eMenu::Status, EquipSlot::OfHuman(0, eItem::Wpn), {});
  menu()->ChangeMenu(eMenu::Eqp, true);
  settle();
  EXPECT_FALSE(exists("canvas_chara"));
  keys({"Escape"});
  EXPECT_EQ(textOf("human_page/head/name"), "Ebb") << "made anew";
}

TEST_F(MenuFrameTest, ChangesDuringASlideLeaveOneWorkingScreen) {
  open();
  choose("entries/items");
  // Five steps are too few for a slide to end, so each change interrupts the one before. The last
  // one, Ride, has to win.
  for (int state : {eMenu::Top, eMenu::Status, eMenu::Top, eMenu::Ride}) {
    menu()->ChangeMenu(state);
    step(5);
  }
  settle();
  EXPECT_FALSE(exists("canvas_item"));
  EXPECT_FALSE(exists("canvas_chara"));
  // A title resting at x = 0 shows that no interrupted slide left the screen off its place.
  EXPECT_EQ(part("title").parent()->position().x, 0);
  choose("panel_back_btn/back_btn");
  EXPECT_EQ(screen(), eMenu::Top);
  choose("panel_back_btn/back_btn");
  // With the menu closed, screen() gives -1.
  EXPECT_EQ(screen(), -1);
}

TEST_F(MenuFrameTest, OnlyAVisitToTheSettingsWritesTheAutosave) {
  save->User_SetGold(1);
  save->SaveLoadProc(true, AUTO);
  // Differs from the 1 in the file, so an unwanted write by the items screen would show up as 2.
  save->User_SetGold(2);
  open();
  choose("entries/items");
  close();
  EXPECT_EQ(autosavedGold(), 1);

  save->User_SetGold(3);
  open();
  visitSettings();
  EXPECT_TRUE(part("system_window").isActive());
  close();
  EXPECT_EQ(autosavedGold(), 3);
}

TEST_F(MenuFrameTest, TheAutosaveIsNotOverwrittenWhileItIsBeingLoaded) {
  save->User_SetGold(111);
  // Puts 111 into the autosave, while the running game goes on with 222.
  save->Auto_All(true, true);
  save->User_SetGold(222);
  save->Sys_SetSaveSlotP(0);
  open();
  // This visit makes the menu write the autosave. If that happened before the load had read the
  // file, the game would come back with 222.
  visitSettings();
  choose("system_window/window/load");
  for (const char* button : {"list/view/content/rows/0", "check/window/yes"}) {
    tap(object(std::string("canvas_save/root/") + button));
    wait(0.3);
  }
  stepUntil([] { return !MapScene::Live()->Load_IsProc(); });
  // Leaves time for a late write or an unfinished slide to show itself before the checks.
  wait(2);
  EXPECT_EQ(save->User_GetGold(), 111);
  open();
  EXPECT_EQ(textOf("purse/gold"), "111 G");
  EXPECT_EQ(part("title").parent()->position().x, 0);
}

TEST_F(MenuFrameTest, AGameIsSavedByHand) {
  open();
  keys({"Left", "Return", "Return"});
  ASSERT_EQ(screen(), eMenu::Save);
  tap(object("canvas_save/root/list/view/content/rows/1"));
  answer(true);
  // The second row, rows/1, belongs to save file 2.
  EXPECT_TRUE(SaveDataManager::IsSaveDataExists(2));
  wait(1);
  close();
}

TEST_F(MenuFrameTest, EscapeLeadsOutOfADungeonUnlessTheStoryForbidsIt) {
  enter("D01_A_昆布の森", 0);
  // A copy, since the map changes later and the comparison needs the name noted at the start.
  const std::string outside = cache->m_escapeMapName;
  StoryFlags::Current()->ms_EV_EF_ON(ConstantName::FLG_ESC_CANCEL);
  open();
  choose("entries/escape");
  // With the flag set, choosing the entry must not even open the question.
  EXPECT_FALSE(part("escape_window").isActive());
  close();

  StoryFlags::Current()->ms_EV_EF_OFF(ConstantName::FLG_ESC_CANCEL);
  open();
  choose("entries/escape");
  expectFit();
  tap(part("escape_window/window/yes"));
  stepUntil([&] { return cache->m_map_name == outside; });
}

TEST_F(MenuFrameTest, RestoringAllSpendsWhatItListed) {
  join({1, 3});
  mount(1, 0);
  give(700, 9);
  give(710, 20);
  for (int id : {0, 3}) save->Chr_SetLeftHP(id, 1);
  save->Vnk_SetLeftBP(0, 1);
  open();
  choose("entries/restore");
  EXPECT_EQ(rows(part("cure_window/plan/list")), (std::vector{0, 10}));
  // child(1) is the second row, the item from give(710, 20). The amount is read before restoring,
  // because the plan changes afterwards.
  const std::string listed =
      part("cure_window/plan/list/view/content").child(1)->find("value")->get<Text>()->text();
  choose("cure_window/plan/varneks");
  // What left the stock must equal the listed number: if 12 remain of the 20, the row has to have
  // said "×8".
  EXPECT_EQ(listed, "×" + std::to_string(20 - save->Item_GetCnt(eItem::Matl, 10)));
  // Member 3 is restored along with the machines, while member 0 still waits at 1 HP for the
  // second part.
  EXPECT_EQ(save->Chr_GetLeftHP(3), save->Chr_GetMaxHP(3));
  EXPECT_EQ(save->Vnk_GetLeftBP(0), save->Vnk_Sts_GetVal(0, PlayerState::eVnk_Sts::BP));
  EXPECT_EQ(save->Chr_GetLeftHP(0), 1);

  keys({"Return", "Return"});
  EXPECT_EQ(save->Chr_GetLeftHP(0), save->Chr_GetMaxHP(0));
  EXPECT_TRUE(part("home/party").activeInTree());
}

TEST_F(MenuFrameTest, TheSettingsLeadBackToTheTitleWithAnAutosave) {
  save->User_SetGold(77);
  open();
  choose("entries/system");
  choose("system_window/window/settings");
  // The first key turns to the second tab, and Return presses the entry that asks about leaving.
  keys({"E", "Return"});
  wait(0.5);
  tap(object("Canvas_SysMes/window/buttons/yes"));
  stepUntil([] { return !MapScene::Live(); });
  EXPECT_EQ(autosavedGold(), 77);
}

TEST_F(MenuFrameTest, ItsOwnBoxAsksAndReportsTheAnswer) {
  open();
  Menu_UIManager& ui = *Menu_UIManager::Instance();
  bool refused = false;
  ui.SetMessage(true, "Sure?", {}, [&] { refused = true; });
  // The scene is switched off, so that the loop below is what handles the box's input.
  MapScene::Live()->setEnabled(false);
  wait(0.6);
  tap(object("MenuBox/window/buttons/no"));
  stepUntil([&] { return ui.SysMes_InputProcess(); }, 1);
  EXPECT_TRUE(refused);

  // Added after the manager's own texts were set, so it has to get its words from the call that
  // follows.
  auto& late = Object::create("late", &ui.object()).add<LocaleText>();
  late.m_textID = LocaleTextNames::UTIL_CANCEL_ID;
  ui.UtilUI_LocaleSetup();
  EXPECT_EQ(late.text(), "Cancel");
}

TEST_F(MenuFrameTest, AnEntryCanBeFadedMovedRenamedAndLocked) {
  open();
  Object& entry = part("entries/items");
  auto& ctrl = *entry.get<MenuTop_BtnCtrl>();
  const float y = ctrl.GetAnchoredPosY();
  ctrl.AddAnchoredPosY(5);
  // The amount is added to the present position and does not replace it.
  EXPECT_EQ(entry.position().y, y + 5);
  ctrl.SetAlpha(0.5f);
  EXPECT_EQ(entry.get<Image>()->color.a, 0.5f);
  EXPECT_EQ(entry.find("text")->get<Text>()->color.a, 0.5f);
  ctrl.SetText("Bag");
  EXPECT_EQ(textOf("entries/items/text"), "Bag");
  // A locked entry ignores the press, and the same press works again after unlocking.
  ctrl.SetBtnInteractable(false);
  choose("entries/items");
  EXPECT_EQ(screen(), eMenu::Top);
  ctrl.SetBtnInteractable(true);
  choose("entries/items");
  EXPECT_EQ(screen(), eMenu::Item);
}

TEST_F(MenuFrameTest, ALongTipWaitsThenRunsThrough) {
  open();
  TipsTicker& ticker = *part("tips").get<TipsTicker>();
  const Object& text = part("tips/view/text");
  // A tip of 90 letters stays where it is.
  ticker.TipsSetup(std::string(90, 'o'));
  wait(5);
  EXPECT_EQ(text.position().x, 0);
  ticker.TipsSetup(std::string(117, 'o'));
  wait(6);
  // The longer text has waited and then moved left by about 300. It must be back at its start
  // within another 14 seconds.
  EXPECT_NEAR(text.position().x, -300, 8);
  stepUntil([&] { return text.position().x == 0; }, 14);
}
}  // namespace
