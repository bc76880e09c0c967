/*
 * Checks how the game picks its language and what then changes on screen. LocaleManager combines
 * the device's language, its settings and the saved choice when Initialize runs, and passes the
 * result to the current language, the phone and the line breaker. The remaining tests apply a
 * language to interface elements directly and compare broken lines of text with the expected ones.
 */
#include "data/locale_layout_names.h"
#include "data/locale_text_names.h"
#include "engine/device/platform.h"
#include "frame/locale/jpn_hyphenation.h"
#include "frame/locale/locale_manager.h"
#include "frame/locale/locale_ui.h"
#include "game.h"
#include "progress/save_data_manager.h"
#include "support/game_test.h"

namespace {
using L = eLocaleLanguage;

// Reports a language chosen by the test and records the one that the game sets in return.
struct Phone : Platform {
  std::string language() override { return device; }
  void setLanguage(const std::string& language) override { set = language; }
  std::string device = "en", set;
};

struct LocaleTest : GameTest {
  LocaleTest() {
    // Platform takes ownership here; the raw pointer is kept only to change and read the phone
    // during a test.
    Platform::set(std::unique_ptr<Platform>(phone));
    save.Sys_Initialize();
  }
  ~LocaleTest() override {
    Platform::set(nullptr);
    // The flag is static, so without this it would leak into the tests that follow.
    JpnHyphenation::CURRENT_ENGLISH = false;
  }
  Phone* phone = new Phone;
  Object& managers = Object::create("managers");
  SaveDataManager& save = managers.add<SaveDataManager>();
  LocaleManager& locale = managers.add<LocaleManager>();
  // Must stay below locale, because members are initialised in the order of their declaration.
  LocaleManagerObject& settings = *locale.m_selfObject;
};

TEST_F(LocaleTest, TheFirstStartFollowsTheDevice) {
  struct Case {
    const char* device;
    bool follow, enable;
    int now, stored;
  };
  settings.m_languageEnables = {true, true, false, true};
  // A device language that is not taken over ends at EN, as with fr. If following the device or
  // the whole locale feature is switched off, the result is JP whatever the device says.
  for (const Case& c : {Case{"ja", true, true, L::JP, L::JP},
                        {"ja_JP", true, true, L::JP, L::JP},
                        {"fr", true, true, L::EN, L::EN},
                        {"zh_TW", true, true, L::EN, L::EN},
                        {"en", false, true, L::JP, L::JP},
                        {"fr", true, false, L::JP, L::JP}}) {
    phone->device = c.device;
    settings.m_initPlayUseDeviceLanguage = c.follow;
    settings.m_localeEnable = c.enable;
    // Initialize clears this mark, so it has to be set again for each round to count as a first
    // start.
    save.Sys_SetLocaleInit(true);
    locale.Initialize();
    EXPECT_EQ(Language::current(), c.now) << c.device;
    EXPECT_EQ(save.Sys_GetLocale(), c.stored) << c.device;
    EXPECT_EQ(phone->set, c.now == L::JP ? "ja" : "en");
    EXPECT_EQ(JpnHyphenation::CURRENT_ENGLISH, c.stored == L::EN);
    EXPECT_FALSE(save.Sys_IsLocaleInit());
  }
}

TEST_F(LocaleTest, AChoiceWaitsForTheNextStart) {
  phone->device = "ja";
  locale.Initialize();
  // The choice is only noted: the current language stays JP until Initialize runs again.
  locale.SetNextPlayLanguage(L::EN);
  EXPECT_EQ(Language::current(), L::JP);
  ASSERT_TRUE(save.SaveLoadProc(false, SaveDataManager::FILE_SHARE));
  locale.Initialize();
  EXPECT_EQ(Language::current(), L::EN);
  // If the choice were still pending, the next start would turn this back to EN.
  save.Sys_SetLocale(L::JP);
  locale.Initialize();
  EXPECT_EQ(Language::current(), L::JP) << "the choice counts once";
}

TEST_F(LocaleTest, ElementsTakeTheirTextSizeAndPlace) {
  registerGame();
  // The component types must be registered before the layout names them.
  Object& root = layout(R"(<object>
    <object name="text" active="false"><LocaleText textID="237" fontSizeID="5" fontColorID="4"/></object>
    <object name="place" size="10 20"><LocaleRectTransform sizeW="1" anchor="0"/></object>
  </object>)");
  // Both languages go over the same objects, so the second pass must replace what the first one
  // set, on the inactive text as well. Only the width is localised, so the height stays at 20.
  for (const int language : {L::EN, L::JP}) {
    LocaleUIInterface::UpdateAll(root, language);
    const Text& text = component<LocaleText>("text");
    EXPECT_EQ(text.text(), LocaleTextNames::GetLocaleText(237, language));
    EXPECT_EQ(text.size(), language == L::JP ? 32 : 24);
    EXPECT_EQ(text.color, LocaleFontNames::GetLocaleFont_Color(4, language));
    EXPECT_EQ(object("place").size().x, LocaleRectNames::GetLocaleRect_Size(1, language).x);
    EXPECT_EQ(object("place").size().y, 20);
    EXPECT_EQ(object("place").anchorMax(), LocaleRectNames::GetLocaleRect_AnchorMax(0, language));
  }
}

TEST_F(LocaleTest, JapaneseLinesBreakByTheirRules) {
  Text& text = Object::create("text").add<Text>();
  auto& breaker = text.object().add<JpnHyphenation>();
  // Widths are counted in kana, so the cases do not depend on the font's real measures.
  const float kana = text.widthOf("あ");
  struct Case {
    float width;  // in kana
    const char *text, *lines;
  };
  for (const Case& c : {
           Case{3, "あいうえ", "あいう\nえ"},
           {3, "あいう。え", "あいう。\nえ"},            // a full stop stays
           {3, "あいうっえ", "あい\nうっえ"},            // a small kana begins no line
           {3, "あい「う」え", "あい\n「う」\nえ"},      // nor does an opening mark end one
           {4, "あいABCDEう", "あ\nいABCDE\nう"},        // Latin words stay whole
           {3, "あ<b>いう</b>え", "あ<b>いう\n</b>え"},  // tags take no room
           {3, "あ<うえ", "あ<う\nえ"},                  // and this is none
           {3, "あい\nうえお", "あい\nうえお"},
       }) {
    text.object().setSize({kana * c.width, 100});
    breaker.SetText(c.text);
    EXPECT_EQ(text.text(), c.lines);
  }
  // Room for nine kana removes the breaks made for width, but the text's own line break stays.
  text.object().setSize({kana * 9, 100});
  EXPECT_EQ(text.text(), "あい\nうえお");
  text.object().setSize({kana, 100});
  EXPECT_EQ(text.text(), "あ\nい\nう\nえ\nお") << "with the new width";

  JpnHyphenation::CURRENT_ENGLISH = true;
  text.object().setSize({text.widthOf("ebb and"), 100});
  breaker.SetText("ebb and ember and\n sea");
  // The spaces at a break vanish, both where a line was split and after the text's own line break.
  EXPECT_EQ(text.text(), "ebb and\nember\nand\nsea");
}
}  // namespace
