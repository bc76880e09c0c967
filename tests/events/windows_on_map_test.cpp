/*
 * Plays window scripts over the running town map and checks what they share with it: keys, the
 * view, the cover and the saves. The fixture enters the map before each test and keeps the two
 * managers; run starts a script and lets its window come up, and the test then presses keys and
 * asks the managers or the drawn objects what is left. Time passes only through wait, step or a
 * helper, so the order of presses and waits is part of what is tested.
 */
#include "data/locale_text_names.h"
#include "engine/ui/controls.h"
#include "events/script_runner.h"
#include "frame/scenes/fade_manager.h"
#include "frame/windows/save_write_icon_controller.h"
#include "frame/windows/sys_mes_controller.h"
#include "frame/windows/ui_manager.h"
#include "support/field_test.h"

// Where the windows of a script meet the map, the cover and the saves.
namespace {

class WindowsOnMap : public FieldTest {
 protected:
  // Language and opening flag are set before the map is entered, so that its load already sees
  // them.
  WindowsOnMap() {
    speak(eLocaleLanguage::EN);
    StoryFlags::Current()->ms_EV_EF_OFF(ConstantName::FLG_OPENING);
    enter("T00_A_オルナ");
    listen();
    events = EventManager::Instance();
    ui = UIManager::Instance();
  }
  // Gives the script one second to bring its window up. It doesn't wait for the script to end.
  void run(const std::string& commands) {
    runScript(*events, commands);
    wait(1);
  }
  Ref<EventManager> events;
  Ref<UIManager> ui;
};

// Both choices lead to done, so the script ends whichever one Escape picks. On a free map Escape
// opens a system question, and this same press must not do that as well.
TEST_F(WindowsOnMap, TheBackKeyThatClosesAListDoesNotAskAboutTheTitle) {
  run(R"(list 0 400 "One" -> done "Back" -> done
         list_answer
         done:
         list_end)");
  press("Escape", 60);
  EXPECT_FALSE(events->IsPlaying());
  EXPECT_FALSE(ui->SysMes_IsEnabled());
}

TEST_F(WindowsOnMap, AShortQuestionNeverCoversTheLeaderNorWhoStandsBeforeHim) {
  // Screen height of a part's upper edge (side 1) or lower edge (side -1). Sizes are in units of a
  // canvas 1080 high: on a screen of 540, a part 100 high reaches 100 / 2 * 540 / 1080 = 25 pixels
  // from its middle.
  auto height = [&](const std::string& part, float side) {
    const Object& shown = object("Canvas_Select/" + part);
    return placeOf(shown).y + side * shown.size().y / 2 * Screen::size().y / 1080;
  };
  const float edge = TileMap::current()->area().y;
  // In the middle of the view, at the map's lower edge, and a little above that.
  for (const float y : {leader().y, edge + 0.3f, edge + 0.8f}) {
    const Vec2 feet{leader().x, y};
    characters->m_main_ctrl->Move_SetPosition(feet);
    wait(0.5);
    run(R"(ask "Do you see him?" "Yes" -> done "No" -> done
           done:)");
    // Two points above the feet, both of which must lie over the question's top or under the
    // second answer's bottom. Screen heights grow upwards here.
    for (const float above : {0.15f, 0.4f}) {
      const float seen = MapScene::Live()->m_cam_main->worldToScreen(feet + Vec2{0, above}).y;
      EXPECT_TRUE(seen > height("question", 1) || seen < height("answers/1", -1)) << y - edge;
    }
    expectFit("question");
    press("Return");
    wait(1);
  }
}

// The second caption_wait has no caption left to wait for, yet it also holds until a key. Each
// Return ends one wait, and the second after it outlasts the script's pause of 0.5.
TEST_F(WindowsOnMap, ACaptionWaitEndsWithoutACaptionToo) {
  run(R"(caption 0 "Dusk" 0.1 0.8 0.4 0.1
         caption_wait
         wait 0.5
         caption_wait)");
  expectFit("caption");
  for (int taps = 0; taps < 2; ++taps) {
    EXPECT_TRUE(events->IsPlaying());
    press("Return");
    wait(1);
  }
  EXPECT_FALSE(events->IsPlaying());
}

TEST_F(WindowsOnMap, KeysReachTheNameField) {
  run("name_entry 0\nname_entry_wait");
  const auto& field = component<TextEntry>();
  press("Up");
  wait(0.3);
  press("Return");
  wait(0.3);
  EXPECT_TRUE(field.editing());
}

TEST_F(WindowsOnMap, AQuestionOverTheCoverIsSeen) {
  FadeManager::Instance()->FadeOut(0.1f, {});
  wait(0.5);
  // The files are compared byte by byte, so this proves that the question changes the covered
  // picture, not how it looks.
  const std::vector<uint8_t> covered = readWholeFile(screenshot("covered")).value();
  ui->SysMes_Register({.text = "Skip?",
                       .type = SysMesController::eSceneType::Field,
                       .text_yes = LocaleTextNames::UTIL_YES_ID,
                       .text_no = LocaleTextNames::UTIL_NO_ID,
                       .is_fad_overlay = true});
  wait(0.5);
  EXPECT_NE(readWholeFile(screenshot("question_over_cover")), covered);
}

TEST_F(WindowsOnMap, SavingShowsItsSign) {
  const Canvas& sign = *component<SaveWriteIconController>().object().below<Canvas>(true);
  wait(5);
  EXPECT_FALSE(sign.isEnabled());
  save->Auto_All(true, true);
  // Five frames, not seconds: the sign has to be up almost at once.
  step(5);
  EXPECT_TRUE(sign.isEnabled());
  screenshot("saving");
}

TEST_F(WindowsOnMap, AnAutosaveThatFailedIsToldOnce) {
  const Canvas& sign = *component<SaveWriteIconController>().object().below<Canvas>(true);
  wait(5);
  const auto folder = DataFolder::path();
  // /dev/null is no folder, so nothing can be made below it and every write fails. The old path
  // must come back at the end; an ASSERT in the loop would return before that.
  DataFolder::setPath("/dev/null/nowhere");
  for (const bool told : {true, false}) {
    save->Auto_All(true, true);
    expectError("can't write");
    wait(1);
    EXPECT_FALSE(sign.isEnabled());
    EXPECT_EQ(ui->SysMes_IsEnabled(), told);
    if (told) screenshot("save_failed");
    press("Return");
    wait(0.5);
    EXPECT_FALSE(ui->SysMes_IsEnabled());
  }
  DataFolder::setPath(folder);
}

}  // namespace
