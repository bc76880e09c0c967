/*
 * Runs the save and load screen alone, without a scene around it, and checks its files, messages
 * and callbacks. show() copies the canvas, hands it callbacks that write words into log, and lets
 * owner->poll feed it input once a frame; close() undoes both before the next show(). Rows count
 * from 0 and files from 1, so row 2 is file 3, and row 0 is the autosave.
 */
#include <filesystem>

#include "engine/base/data_folder.h"
#include "frame/screens_test.h"
#include "menus/save/save_ui_ctrl.h"
#include "progress/user_scene_manager.h"
#include "script/event_manager.h"
#include "start/title_scene.h"

namespace {
using eBack = SaveUICtrl::eBackBtn;

class SaveScreen : public ScreensTest {
 protected:
  SaveScreen() { startGame(); }
  void startGame() {
    save->Priv_FirstPlaySetup(true);
    save->User_SetPlayerData("T00_A_オルナ", {}, 0);
    // 5025 seconds are 1:23:45, the time the rows show later.
    save->User_SetPlayTime(5025);
  }
  void show(int proc, int back = eBack::None) {
    // Starts empty, so a test compares just what this opening of the screen reported.
    log.clear();
    Object& screen = UserCacheManager::Instance()->UICanvas_Get("save")->copy();
    ctrl = screen.get<SaveUICtrl>();
    ctrl->Initialize(
        proc, back, [this] { log += "end "; },
        [this](int file) { log += "load " + std::to_string(file) + " "; },
        [this](int file) { log += "carry " + std::to_string(file) + " "; },
        [this](bool skip) { log += skip ? "skip " : "watch "; });
    owner->poll = [this] {
      // ctrl can outlive its canvas, so it is tested before use in case the screen has gone.
      if (ctrl) ctrl->InputProc();
    };
    step(2);
  }
  void close() {
    // Destroyed at once, so a following show() doesn't leave two canvases of the same name to be
    // found.
    object("canvas_save").destroyNow();
    owner->poll = {};
  }
  static std::string row(int slot) { return "rows/" + std::to_string(slot); }
  bool shown(const std::string& path) { return object(path).activeInTree(); }
  std::string message() {
    return ui->SysMes_IsEnabled() ? component<Text>("Canvas_SysMes/window/text").text() : "";
  }
  void answer(const char* button) {
    wait(0.6);
    click(std::string("Canvas_SysMes/window/buttons/") + button);
  }

  Ref<SaveUICtrl> ctrl;
  // Callbacks append a word and a space, so one comparison checks which ran, with what file and in
  // what order.
  std::string log;
};
}  // namespace

TEST_F(SaveScreen, SavesAndLoadsAtTheSecondTouch) {
  allowMissing({"se"});
  show(SaveUICtrl::eProc::Save);
  EXPECT_FALSE(shown(row(0))) << "nobody saves over the autosave";
  ctrl->SetFilterAlpha(0.25f);
  EXPECT_FLOAT_EQ(component<Graphic>("canvas_save/root/filter").color.a, 0.25f);
  click(row(2));
  EXPECT_EQ(message(), "") << "the first touch selects";
  click(row(2));
  EXPECT_NE(message().find("Save Slot ２"), std::string::npos);
  answer("yes");
  EXPECT_TRUE(SaveDataManager::IsSaveDataExists(3));
  EXPECT_EQ(component<Text>("rows/2/time").text(), "1:23:45");
  EXPECT_EQ(component<Text>("rows/2/place").text(), "Orna");
  EXPECT_EQ(save->Sys_GetSaveSlotP(), 2);

  // Over a used slot it asks in a panel of its own.
  save->User_SetPlayTime(6000);
  // The row is still selected after the save, so one click is enough to reach the question.
  click(row(2));
  EXPECT_TRUE(shown("check"));
  EXPECT_FALSE(shown("check/window/carry"));
  click("panel_back_btn/back");
  EXPECT_FALSE(shown("check"));
  EXPECT_EQ(log, "");
  click(row(2));
  click("check/window/yes");
  // 6000 seconds are 1:40:00, so the slot was really written again.
  EXPECT_EQ(component<Text>("rows/2/time").text(), "1:40:00");
  close();

  show(SaveUICtrl::eProc::Load);
  // One click is enough: the save above left slot position 2 behind, and the screen opens with
  // that row selected.
  click(row(2));
  click("check/window/yes");
  EXPECT_EQ(log, "load 3 ");
  // The first click moves the selection from row 2 to row 0, and the second tries to load it; no
  // autosave was written.
  click(row(0));
  click(row(0));
  EXPECT_EQ(message(), "No save data.");
  answer("yes");
  click("panel_back_btn/back");
  EXPECT_EQ(log, "load 3 end ");
}

TEST_F(SaveScreen, IsUsedByKeys) {
  allowMissing({"se"});
  // File 1 is the autosave, so row 0 has something to load.
  ASSERT_TRUE(save->SaveLoadProc(true, 1));
  save->Sys_SetSaveSlotP(0);
  show(SaveUICtrl::eProc::Load);
  key("Return");
  EXPECT_TRUE(shown("check"));
  key("C");
  EXPECT_FALSE(shown("check"));
  key("Return");
  press("Right");  // from "no" to "yes"
  key("Return");
  EXPECT_EQ(log, "load 1 ");
  EXPECT_EQ(save->Sys_GetSaveSlotP(), 0) << "the autosave is no slot to come back to";
  key("Down");
  EXPECT_EQ(message(), "");
  key("Return");
  EXPECT_EQ(message(), "No save data.") << "the row that has the cursor is chosen";
  answer("yes");
  key("C");
  EXPECT_EQ(log, "load 1 end ");
}

TEST_F(SaveScreen, TellsThatASaveFailedAndKeepsTheOldOne) {
  ASSERT_TRUE(save->SaveLoadProc(true, 2));
  // Differs from the 5025 in the file, so the last check can tell the old save from a new one.
  save->User_SetPlayTime(9999);
  show(SaveUICtrl::eProc::Save);
  const auto folder = DataFolder::path();
  DataFolder::setPath(folder / "SD_PRIVATE_2.sav");  // no folder: nothing can be written
  click(row(1));
  click("check/window/yes");
  // The broken path stays in place over these frames, so the write happens while it can't succeed.
  step(2);
  // Put back before the checks, so the slot is read from the real folder again.
  DataFolder::setPath(folder);
  expectError("can't write");
  EXPECT_NE(message().find("could not be saved"), std::string::npos);
  EXPECT_EQ(save->Slot_GetPlayTime(1), 5025);
  answer("yes");
  EXPECT_EQ(message(), "");
}

TEST_F(SaveScreen, AsksBeforeItClosesWhenItShould) {
  for (const int back : {eBack::Dialog_Close, eBack::Dialog_GotoTitle}) {
    // Set anew in both rounds, because answering "yes" clears it. A "no" must leave the flag, the
    // log and the screen as they were, so the back button can be clicked again.
    save->m_user_clear_overwrite = true;
    show(SaveUICtrl::eProc::Save, back);
    click("panel_back_btn/back");
    EXPECT_EQ(log, "");
    answer("no");
    EXPECT_TRUE(save->m_user_clear_overwrite);
    click("panel_back_btn/back");
    answer("yes");
    EXPECT_EQ(log, "end ");
    EXPECT_FALSE(save->m_user_clear_overwrite) << "left without a save after the ending";
    close();
  }
}

TEST_F(SaveScreen, CarriesAClearedGameOverFromTheTitle) {
  // Set before saving, so the file carries the event that makes it count as a cleared game and
  // offers the carry button.
  EventManager::Instance()->ms_EV_EF_ON(450);
  ASSERT_TRUE(save->SaveLoadProc(true, 2));
  Object& title = Object::create("title");
  title.setActive(false);
  TitleScene& scene = title.add<TitleScene>();
  // The screen has to find a title scene, since carrying over is started from there. It is removed
  // again at the end, so the manager doesn't keep a scene that is about to go.
  UserSceneManager::Instance()->Register(scene, eUserSceneKind::Title);
  show(SaveUICtrl::eProc::Load);
  click(row(1));
  click("check/window/carry");
  EXPECT_TRUE(shown("take_over"));
  click("take_over/window/yes");
  click("opening_skip/window/no");
  // "no" to skipping the opening reports "watch" first, and then comes the carry with file 2,
  // which is row 1.
  EXPECT_EQ(log, "watch carry 2 ");
  UserSceneManager::Instance()->Remove(scene);
}

TEST_F(SaveScreen, LooksGoodEverywhere) {
  // Builds the whole state from nothing, because it runs again after open() starts another size
  // and language.
  const auto fill = [this] {
    startGame();
    for (const char* group : {"XmlAnim_8", "XmlAnim_4", "XmlAnim_Other"})
      Assets::addContentFolder(contentFolder() / "groups" / group);
    UserCacheManager& cache = *UserCacheManager::Instance();
    cache.PartySaveXmls_Load();
    cache.VarnekXmls_Load();
    // The loading spreads over frames; saving or showing the rows earlier would find portraits and
    // varneks missing.
    stepUntil([&] { return !cache.PartySaveXmls_IsNeedLoad() && !cache.VarnekXmls_IsNeedLoad(); });
    for (const int id : {0, 1, 2, 3}) {
      save->Chr_SetEntry(id, false);
      save->Party_Entry(id, false);
    }
    for (const int id : {0, 2}) {
      save->Vnk_SetEntry(id, 0, 0, 0);
      save->Vnk_Ride(id, id, false, false);
    }
    EventManager::Instance()->ms_EV_EF_ON(450);
    // File 3 is left out, so the picture has an empty row between used ones.
    for (const int file : {1, 2, 4}) ASSERT_TRUE(save->SaveLoadProc(true, file));
    show(SaveUICtrl::eProc::Load);
  };
  look("save", fill);
  open(1920, 1080, eLocaleLanguage::JP);
  fill();
  click(row(1));
  screenshot("save_check");
  object("take_over").setActive(true);
  // The panel is switched on by hand, past the click that would normally prepare its buttons, so
  // they are initialized here.
  object("take_over").get<BtnConnector>()->Initialize();
  step(3);
  screenshot("save_take_over");
}
