/*
 * Asks a question with up to five answers, and lets the player enter a name that is then
 * confirmed. Both windows do their work when they are polled, so each test gives the owner a poll
 * first and then sends its input. The choice reports an index, or a negative number as long as
 * there is none, and the name entry reports whether it is still open.
 */
#include "data/load_data_manager.h"
#include "frame/screens_test.h"
#include "frame/windows/input_field_controller.h"

namespace {
class ChoiceWindow : public ScreensTest {
 protected:
  void ask(int count, Texture* picture = nullptr) {
    std::vector<std::string> answers{"はい、行きます", "No", "いいえ", "Perhaps later", "さあ"};
    // The list holds five answers, so a larger count would add empty ones.
    answers.resize(count);
    answer = -1;
    ui->Select_Resister(true, "灯台へ行きますか？\nShall we go to the lighthouse?", picture,
                        {0, 0, 0.5f, 1}, count, answers, false);
    owner->poll = [this] {
      // Polling goes on after the choice, so later negative results must not overwrite it.
      if (const int chosen = ui->Select_InputProcess(); chosen >= 0) answer = chosen;
    };
    wait(0.3);
  }
  int answer = -1;
};
}  // namespace

TEST_F(ChoiceWindow, GivesTheAnswerThatIsTouchedOrConfirmed) {
  ask(3);
  click("Canvas_Select/answers/2");
  EXPECT_EQ(answer, 2);
  wait(0.2);
  EXPECT_FALSE(ui->Select_IsEnabled());

  ask(5);
  press("Up");
  // Up from the first answer goes round to the last, index 4 of five.
  key("Return");
  EXPECT_EQ(answer, 4);

  ask(2);
  key("Escape");
  EXPECT_EQ(answer, -1) << "there is no way around the question";
  EXPECT_TRUE(ui->Select_IsEnabled());
}

TEST_F(ChoiceWindow, LooksGoodEverywhere) {
  look("choice", [this] { ask(3, &Assets::resource<Texture>("ui/badge_clear")); });
  open(1920, 1080, eLocaleLanguage::JP);
  // Works after reopening because ask sets the poll on the new owner itself.
  ask(5);
  screenshot("choice_five");
}

TEST_F(ScreensTest, NamesKeepOnlyWhatCanBeStored) {
  ui->InputField_ProcStart(0);
  owner->poll = [this] { ui->InputField_InputProc(); };
  auto& entry = component<InputFieldController>("Canvas_InputField/window/InputField");
  const std::string name = LoadDataManager::Instance()->Chr_GetName(0);
  EXPECT_EQ(entry.GetText(), name);

  // Brackets, spaces, the percent sign and the emoji are dropped, as are some letters, while
  // others stay. Ten letters are cut to eight, and an empty text gives the character's own name.
  const std::pair<const char*, const char*> cases[] = {{"【シ】 オ%", "シオ"},
                                                       {"ab😀c", "abc"},
                                                       {"ゔéィ", "ィ"},
                                                       {"abcdefghij", "abcdefgh"},
                                                       {"", name.c_str()}};
  for (auto [typed, kept] : cases) {
    entry.SetText(typed);
    // The text is cleaned when editing ends, so setting it isn't enough.
    entry.EditEnd();
    EXPECT_EQ(entry.GetText(), kept) << typed;
  }
}

TEST_F(ScreensTest, ANameIsConfirmedOrTypedAnew) {
  bool open = true;
  ui->InputField_ProcStart(0);
  owner->poll = [&] { open = ui->InputField_InputProc(); };
  click("Canvas_InputField/window/InputField");
  EXPECT_TRUE(TextEntry::anyEditing());
  // Ends the typing and asks for confirmation. "No" leads back to the entry, and "yes" on the
  // second attempt closes it.
  click("Canvas_InputField/window/ok");
  EXPECT_FALSE(TextEntry::anyEditing());
  wait(0.2);
  click("Canvas_SysMes/window/buttons/no");
  EXPECT_TRUE(open);
  click("Canvas_InputField/window/ok");
  click("Canvas_SysMes/window/buttons/yes");
  step();
  EXPECT_FALSE(open);
}

TEST_F(ScreensTest, AnEmptyNameBecomesTheOwnOneAgain) {
  bool open = true;
  ui->InputField_ProcStart(0);
  owner->poll = [&] { open = ui->InputField_InputProc(); };
  auto& entry = component<InputFieldController>("Canvas_InputField/window/InputField");
  entry.SetText("");
  click("Canvas_InputField/window/ok");
  wait(0.2);
  key("Return");
  // Confirming an empty text doesn't close the entry; it goes on with the default name filled in.
  EXPECT_TRUE(open);
  EXPECT_EQ(entry.GetText(), LoadDataManager::Instance()->Chr_GetName(0));
}

TEST_F(ScreensTest, NameEntryLooksGood) {
  look("name_entry", [this] {
    ui->InputField_ProcStart(0);
    // Set inside the function because each display comes with a new owner.
    owner->poll = [this] { ui->InputField_InputProc(); };
  });
}
