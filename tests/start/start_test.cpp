/*
 * Starts the game as a player would and goes through logos, download and title menu into a map,
 * against a server folder that the fixture builds. The constructor fills that folder and writes a
 * bundle file for each content label; begin() restarts the engine on it and loads a scene. From
 * there acceptDownload() and openMenu() wait for their screen and tap on, so they have to be
 * called in this order on a first start. Downloaded content and saves outlast a later begin()
 * within a test, which then meets no question and goes straight to openMenu().
 */
#include <fstream>
#include <set>

#include "data/content_groups.h"
#include "engine/assets/delivery.h"
#include "engine/base/data_folder.h"
#include "engine/device/platform.h"
#include "engine/device/window.h"
#include "field/map_scene.h"
#include "frame/buttons/btn_connector.h"
#include "frame/scenes/loading_manager.h"
#include "frame/windows/ui_manager.h"
#include "game.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "start/dl_scene.h"
#include "start/init_scene.h"
#include "start/logo_scene.h"
#include "start/title_scene.h"
#include "support/game_test.h"

namespace fs = std::filesystem;

namespace {
// The whole start, from the first scene on, with little content to download.
struct StartTest : GameTest {
  StartTest() {
    registerGame();
    const fs::path real = contentFolder();
    fs::create_directories(server / "groups");
    // Linked, not copied, so whatever is written below this folder lands in the real resources.
    fs::create_directory_symlink(real / "resources", server / "resources");
    for (int i = 0; i < AA_SizeList::DATA_LENGTH; ++i) {
      fs::create_directories(server / "groups" / AA_SizeList::LABEL_LIST[i]);
      // Just these two labels get a file; the other folders stay empty. The files have to be there
      // before publish(i), which makes the bundle name from the folder.
      if (i == AA_SizeList::NUM_EFFECTS_TITLE)
        take("Effects_Title", "Effects_Title_title_Control.xml");
      if (i == AA_SizeList::NUM_TEXTURE) take("Texture", "Texture_title_bg.png");
      publish(i);
    }
    // Without a sound, an effect or a figure the game still starts.
    allowMissing({"bgm", "se", "Effects_", "XmlAnim_", "Texture"});
  }
  void take(const std::string& label, const std::string& file) {
    fs::copy(contentFolder() / "groups" / label / file, server / "groups" / label);
  }
  // Overwrites the old bundle file, so it can be called again once a test has removed that file or
  // changed the folder.
  void publish(int i) {
    const std::string label = AA_SizeList::LABEL_LIST[i];
    std::ofstream(server / "groups" / (label + ".bundle"))
        << Delivery::bundleName(server / "groups" / label, AA_SizeList::CACHE_LIST[i]);
  }
  void begin(const char* scene = kFirstScene) {
    EngineOptions options = standardOptions();
    options.content = server;
    restart(options);
    World::load(scene);
  }
  // Gives -1 while there is no title scene, so that openMenu() can already wait on it during the
  // scenes before.
  static int turn() {
    TitleScene* title = World::first<TitleScene>();
    return title ? title->GetTurn() : -1;
  }
  // Splits the path at its first slash: "DownLoad/windows/check" is "windows/check" below the root
  // "DownLoad". The path needs at least these two parts. An object that exists but is inactive,
  // itself or through a parent, counts as not shown.
  static bool shown(const std::string& path) {
    Object* found = nullptr;
    World::walkRoots([&](Object& root) {
      const size_t end = path.find('/');
      return root.name == path.substr(0, end) && (found = root.find(path.substr(end + 1)));
    });
    return found && found->activeInTree();
  }
  void acceptDownload() {
    stepUntil([] { return shown("DownLoad/windows/check/window/yes"); });
    wait(0.2);
    tap(object("DownLoad/windows/check/window/yes"));
  }
  void openMenu() {
    stepUntil([] { return turn() == TitleScene::TURN_TOUCH_SCREEN; }, 60);
    wait(0.7);
    tap(Screen::size() / 2);
    stepUntil([] { return turn() == TitleScene::TURN_MAIN; }, 5);
  }
  // Lists the visible buttons in the fixed order of the names below, each followed by a space.
  // With just "new" and "options" visible this gives "new options ", and the comparisons need that
  // last space.
  std::string menu() {
    std::string buttons;
    for (const char* name : {"continue", "new", "load", "options", "debug"})
      if (shown(std::string("Main/menu/column/") + name)) buttons += std::string(name) + " ";
    return buttons;
  }
  // Wherever the keys go, their cursor leaves the other buttons' words free.
  void expectFreeWords() {
    const BtnConnector& keys = component<BtnConnector>("Main/menu");
    std::set<int> seen;
    // Goes round with Right until the cursor comes to a button for the second time: over positions
    // 0, 1, 2, 0 the insert fails at the last one and three buttons have been checked. At each
    // stop an image of the cursor may overlap a text only if that text belongs to the button under
    // the cursor.
    for (; seen.insert(keys.GetCursorP()).second; press("Right"), wait(0.2))
      for (const Text* words : object("Main/menu/column").allBelow<Text>())
        for (const Image* part : keys.GetCursorRect()->allBelow<Image>())
          EXPECT_TRUE(words->object().isBelow(keys.m_btns[keys.GetCursorP()].m_btn->object()) ||
                      !part->object().worldRect().overlaps(words->object().worldRect()))
              << words->text();
    // A cursor that never moved would end the loop after one button and prove nothing.
    EXPECT_GT(seen.size(), 1u);
  }
  // Presses a button and lets what it opens come in.
  void click(const std::string& button) {
    tap(object(button));
    wait(0.7);
  }
  static bool asks() { return UIManager::Instance()->SysMes_IsEnabled(); }
  // A later start, with an autosave.
  void openMenuWithGame() {
    // The first pass is there to download and save. The second begin() then builds the menu anew,
    // this time with a game to continue.
    begin();
    acceptDownload();
    openMenu();
    saveGame();
    begin();
    openMenu();
  }
  void saveGame() {
    // A failed ASSERT_TRUE in here leaves just this helper, and the calling test runs on.
    SaveDataManager& save = *SaveDataManager::Instance();
    save.Priv_FirstPlaySetup(true);
    save.User_SetPlayerData("T00_A_オルナ", {}, 0);
    ASSERT_TRUE(save.SaveLoadProc(true, SaveDataManager::FILE_AUTO));
    ASSERT_TRUE(save.SaveLoadProc(true, SaveDataManager::FILE_SHARE));
  }

  // Although declared last, it is set before the constructor's body runs, which already fills the
  // folder.
  fs::path server = DataFolder::path() / "server";
};

TEST_F(StartTest, LogosFollowOneAnother) {
  begin();
  stepUntil([] { return World::first<LogoScene>(); });
  auto& logos = Assets::resource<LogoSceneObject>("Settings/LogoSceneObject").Logos;
  // Changes the loaded resource itself, so the running scene has a second logo to show after the
  // first.
  logos.push_back(logos.front());
  std::vector<double> times;  // when one came or went
  const double start = Time::real();
  // Notes the time whenever the logo's parent changes between empty and filled, so the even
  // entries are arrivals and the odd ones departures.
  for (bool shown = false; !World::first<DLScene>(); step())
    if (shown != !object("Logo/logos").children().empty()) {
      shown = !shown;
      times.push_back(Time::real() - start);
    }
  // The first logo stands from 0.5 to 1.5 and the second from 1.75 to 2.75: one second each, with
  // a quarter of a second between them.
  const double expected[] = {0.5, 1.5, 1.75, 2.75};
  // Has to stop the test on a mismatch, since the loop below indexes expected by the length of
  // times.
  ASSERT_EQ(times.size(), std::size(expected));
  for (size_t i = 0; i < times.size(); ++i) EXPECT_NEAR(times[i], expected[i], 0.1);
}

TEST_F(StartTest, TheFirstStartLeadsThroughTheDownloadToANewGame) {
  begin();
  stepUntil([] { return shown("DownLoad/windows/check/window/yes"); });
  EXPECT_NE(component<Text>("DownLoad/windows/check/window/text").text().find("138.2MB"),
            std::string::npos);
  acceptDownload();
  openMenu();
  // Nothing has been saved yet, hence neither "continue" nor "load".
  EXPECT_EQ(menu(), "new options ");
  tap(object("Main/menu/column/new"));
  stepUntil([] { return World::first<MapScene>(); });
  wait(1);
  EXPECT_FALSE(component<LoadingManager>().IsNowLoading());
  EXPECT_FALSE(exists("Title"));
}

TEST_F(StartTest, ALaterStartGoesOnWithTheGame) {
  begin();
  acceptDownload();
  openMenu();
  saveGame();

  begin();
  stepUntil([] { return World::first<InitScene>(); }, 10);  // no question
  openMenu();
  EXPECT_EQ(menu(), "continue new load options ");
  expectFreeWords();

  // A damaged autosave is no game to go on with, but nor is it thrown away unasked.
  const std::string file =
      SaveDataManager::CreateSaveDataFileName(SaveDataManager::FILE_AUTO) + ".sav";
  Bytes bytes = DataFolder::read(file).value();
  // Half the file is left, so the save is still present but can't be read as a whole.
  bytes.resize(bytes.size() / 2);
  ASSERT_TRUE(DataFolder::write(file, bytes));
  begin();
  openMenu();
  EXPECT_EQ(menu(), "new load options ");
  // No map was taken over from the damaged file.
  EXPECT_EQ(SaveDataManager::Instance()->User_GetMapID(), -1);
  tap(object("Main/menu/column/new"));
  wait(1.5);
  EXPECT_EQ(turn(), TitleScene::TURN_MAIN) << "it asks first";
}

TEST_F(StartTest, TheDebugStartKnowsTheSettingsAndTheAutosave) {
  begin();
  acceptDownload();
  openMenu();
  // Set before saveGame(), so that the volume is part of what the next start reads.
  SaveDataManager::Instance()->Sys_SetBgmVolume(37);
  saveGame();

  begin(kDebugScene);
  openMenu();
  EXPECT_EQ(SaveDataManager::Instance()->Sys_GetBgmVolume(), 37);
  // Compares just the beginning, so it doesn't matter which buttons follow.
  EXPECT_TRUE(menu().starts_with("continue"));
}

TEST_F(StartTest, TheScreensOfTheMenuLeadBackToIt) {
  begin();
  acceptDownload();
  openMenu();
  SaveDataManager& save = *SaveDataManager::Instance();
  saveGame();
  // Slot 2 is the one to be damaged below. The autosave stays whole, which is why "continue" is
  // still in the menu at the end.
  ASSERT_TRUE(save.SaveLoadProc(true, 2) && save.SaveLoadProc(true, SaveDataManager::FILE_SHARE));
  const std::string file = SaveDataManager::CreateSaveDataFileName(2) + ".sav";
  Bytes bytes = DataFolder::read(file).value();
  bytes.resize(bytes.size() / 2);
  ASSERT_TRUE(DataFolder::write(file, bytes));
  begin();
  openMenu();

  click("Main/menu/column/load");
  click("rows/1");  // selects
  click("rows/1");
  click("check/window/yes");
  EXPECT_NE(component<Text>("Canvas_SysMes/window/text").text().find("could not be read"),
            std::string::npos);
  EXPECT_EQ(turn(), TitleScene::TURN_MAIN);
  click("Canvas_SysMes/window/buttons/yes");
  click("panel_back_btn/back");
  EXPECT_FALSE(exists("canvas_save"));

  click("Main/menu/column/options");
  screenshot();
  click("canvas_config/root/panel_back_btn/back_btn");
  EXPECT_FALSE(exists("canvas_config"));
  EXPECT_EQ(menu(), "continue new load options ");
}

TEST_F(StartTest, ANewGameOverAnotherAsksAndMaySkipTheOpening) {
  openMenuWithGame();
  // Set after the helper, which restarts the game. With it, a yes to the first question brings up
  // the window that offers to skip the opening.
  SaveDataManager::Instance()->Sys_SetOpeningSkip_OK(true);
  click("Main/menu/column/new");
  tap(Vec2{5, 5});
  EXPECT_TRUE(asks()) << "a touch beside it is no answer";
  press("Escape");
  wait(0.7);
  EXPECT_FALSE(asks());

  click("Main/menu/column/new");
  click("Canvas_SysMes/window/buttons/yes");
  EXPECT_TRUE(shown("OpeningSkip/window"));
  // Leaving the skip window drops the whole new game and not just the last answer, so the steps
  // below begin again at the menu.
  press("Escape");
  wait(0.7);
  EXPECT_FALSE(shown("OpeningSkip/window"));
  EXPECT_EQ(turn(), TitleScene::TURN_MAIN);

  click("Main/menu/column/new");
  click("Canvas_SysMes/window/buttons/yes");
  click("OpeningSkip/window/yes");
  // A reference, so that the wait below sees the name change as soon as the map is set.
  const std::string& map = UserCacheManager::Instance()->m_map_name;
  stepUntil([&] { return !map.empty(); });
  EXPECT_EQ(map, "T00_A_オルナ");
}

TEST_F(StartTest, TheBackKeyAsksBeforeItEndsTheGame) {
  openMenuWithGame();
  // "no" has to come first: it leaves the menu standing for the second round, while "yes" sets the
  // engine quitting.
  for (const char* answer : {"no", "yes"}) {
    press("Escape");
    wait(0.7);
    EXPECT_TRUE(asks());
    click(std::string("Canvas_SysMes/window/buttons/") + answer);
    EXPECT_FALSE(asks());
    EXPECT_EQ(Engine::quitting(), std::string(answer) == "yes");
  }
}

TEST_F(StartTest, TheNewsLieOverTheMenuOnly) {
  struct News : Platform {
    void showNews(bool, int, int) override { shown = true; }
    void hideNews() override { shown = false; }
    // Hands out the request and clears it in one go, so a single reopen is answered once.
    bool newsWantsReopening() override { return std::exchange(reopen, false); }
    bool shown = false, reopen = false;
  };
  // Platform::set takes ownership; the reference serves to look into the object and is valid until
  // it is replaced at the end of the test.
  News& news = *new News;
  Platform::set(std::unique_ptr<Platform>(&news));
  auto pause = [&] {  // after which the news come by themselves
    Window::setHidden(true);
    step();
    EXPECT_FALSE(news.shown);
    Window::setHidden(false);
    step(3);
  };
  openMenuWithGame();
  EXPECT_TRUE(news.shown);
  pause();
  EXPECT_TRUE(news.shown);
  news.reopen = true;
  press("Escape");
  wait(0.7);
  EXPECT_FALSE(asks()) << "the key was for the news";

  // With the load screen over the menu the news must stay away after a pause, and come back once
  // that screen is closed.
  click("Main/menu/column/load");
  pause();
  EXPECT_FALSE(news.shown);
  click("panel_back_btn/back");
  EXPECT_TRUE(news.shown);

  tap(object("Main/menu/column/continue"));
  stepUntil([] { return turn() == TitleScene::TURN_MAP_LOAD_AFTER; });
  // Once a game is being loaded, returning from a pause must not bring the news up either.
  pause();
  EXPECT_FALSE(news.shown);
  Platform::set(nullptr);
}

TEST_F(StartTest, AFailedDownloadEndsTheGame) {
  // First the bundle file is missing, then a content file no longer fits the bundle published for
  // it. The publish() at the end of a round repairs the label, so that the second round meets one
  // fault and not two.
  for (const bool missing : {true, false}) {
    if (missing)
      fs::remove(server / "groups/Texture.bundle");
    else
      std::ofstream(server / "groups/Texture/Texture_title_bg.png") << "cut off";
    begin();
    acceptDownload();
    stepUntil([] { return shown("DownLoad/windows/failed/window/ok"); });
    EXPECT_FALSE(shown("DownLoad/windows/load"));
    wait(0.2);
    // The failure alone doesn't quit; that waits for the tap on "ok".
    EXPECT_FALSE(Engine::quitting());
    tap(object("DownLoad/windows/failed/window/ok"));
    wait(0.4);
    EXPECT_TRUE(Engine::quitting());
    publish(AA_SizeList::NUM_TEXTURE);
  }
}

TEST_F(StartTest, TheDownloadRemovesOnlyOlderVersions) {
  begin();
  stepUntil([] { return shown("DownLoad/windows/check/window/yes"); });
  // Both folders are made before the download is accepted, so that it finds them. One lies inside
  // the folder of the current Texture bundle and has to stay, the other lies beside it under a
  // different name and has to go.
  const fs::path present = Delivery::cacheFolder() /
                           fs::path(Delivery::bundles("Texture").at(0)).stem() / "of another game";
  const fs::path older = Delivery::cacheFolder() / "texture_assets_all_older";
  fs::create_directories(present);
  fs::create_directories(older);
  acceptDownload();
  stepUntil([] { return World::first<InitScene>(); }, 10);
  EXPECT_TRUE(fs::exists(present));
  EXPECT_FALSE(fs::exists(older));
}

TEST_F(StartTest, DecliningTheDownloadAsksAgain) {
  begin();
  stepUntil([] { return shown("DownLoad/windows/check/window/no"); });
  wait(0.2);
  tap(object("DownLoad/windows/check/window/no"));
  wait(0.2);
  EXPECT_TRUE(shown("DownLoad/windows/exit"));
  tap(object("DownLoad/windows/exit/window/no"));
  wait(0.2);
  EXPECT_TRUE(shown("DownLoad/windows/check"));
  EXPECT_FALSE(Engine::quitting());
  // Escape does what the tap on "no" did above: it brings up the exit window, this time to be
  // answered with "yes".
  press("Escape");
  wait(0.2);
  tap(object("DownLoad/windows/exit/window/yes"));
  wait(0.2);
  EXPECT_TRUE(Engine::quitting());
}
}  // namespace
