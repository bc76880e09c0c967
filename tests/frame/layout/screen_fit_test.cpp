/*
 * Gives the fit check one sound screen and several with a single misfit each, and looks for a
 * piece of the expected message in the first finding.
 */
#include "screen_fit/screen_fit.h"

#include "core/language.h"
#include "support/game_test.h"

// Every screen's test relies on this check: it has to see each kind of misfit.
TEST_F(GameTest, TheCheckOfFitSeesWhatIsWrong) {
  auto text = [](const std::string& words, const std::string& area) {
    return "<object name='text' " + area + "><Text size='36' wrap='false' text='" + words +
           "'/></object>";
  };
  auto button = [](const std::string& name, const std::string& pos) {
    return "<object name='" + name + "' pos='" + pos +
           "' size='200 100'><Image/><Button/></object>";
  };
  // Buttons are 200 wide: 250 apart they leave a gap of 50, while 120 apart they overlap by 80.
  const std::pair<std::string, std::string> cases[] = {
      {text("Dusk", "size='300 60'") + button("a", "0 200") + button("b", "250 200"), ""},
      {text("A long amber dusk", "size='100 60'"), "needs"},
      {text("Dusk", "pos='0 2000' size='300 60'"), "leaves the window"},
      {text("【名】", "size='300 60'"), "placeholder"},
      {text("夕焼け", "size='300 60'"), "is Japanese"},
      {button("a", "0 0") + button("b", "120 0"), "lie over each other"}};
  const int language = Language::current();
  // Japanese words are a misfit only in another language. The setting is global, so the former one
  // is put back at the end.
  Language::set(eLocaleLanguage::EN);
  for (const auto& [objects, misfit] : cases) {
    Object& screen = layout("<object name='screen'><Canvas/>" + objects + "</object>");
    step(2);
    const std::vector<std::string> found = ScreenFit::misfits();
    EXPECT_EQ(found.empty(), misfit.empty()) << objects;
    EXPECT_TRUE(found.empty() || found[0].find(misfit) != std::string::npos) << found[0];
    screen.destroyNow();
  }
  Language::set(language);
}
