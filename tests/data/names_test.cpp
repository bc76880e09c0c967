/*
 * Checks the tables that turn numbers into names, texts and layout values, and what they answer
 * for numbers without an entry. Language 0 is Japanese, and the other language numbers tried here
 * get the English entry. One loop compares the two languages text by text, so a text or
 * placeholder added to one of them alone fails.
 */
#include <gtest/gtest.h>

#include <fstream>
#include <numeric>
#include <regex>
#include <set>

#include "core/scene_names.h"
#include "data/asset_names.h"
#include "data/constant_name.h"
#include "data/content_groups.h"
#include "data/locale_layout_names.h"
#include "data/locale_text_names.h"
#include "data/register_data.h"
#include "engine/draw/sorting.h"
#include "engine/ui/graphic.h"
#include "frame/locale/locale_manager.h"
#include "support/game_test.h"

using namespace LocaleTextNames;

TEST(AssetNames, LeadFromNumbersToKeys) {
  struct Case {
    std::string got, expected;
  };
  // File numbers are padded to two digits for music and three for sounds. Numbers outside the
  // table, here 21 and -1, give an empty name. GetResPath is also empty for a known sound that is
  // no resource, such as 2, and CheckRes gives the same answer.
  for (const Case& c : {Case{BgmNames::GetFileName(20), "bgm20"},
                        {BgmNames::GetDataName(9), "bgm09_end"},
                        {BgmNames::GetFileName(21), ""},
                        {BgmNames::GetFileName(-1), ""},
                        {SeNames::GetFileName(115), "se115"},
                        {SeNames::GetDataName(2), "se002_決定"},
                        {SeNames::GetResPath(96), "SE/se096_cursor"},
                        {SeNames::GetResPath(2), ""},
                        {BgmNames::GetResPath(0), ""},
                        {Eff_Names::GetFileName(0), "Effects___critical_Control"},
                        {EffEnemy_Names::GetFileName(108), "Effects_Enemy_enemy_worm_04_Control"},
                        {EffTitle_Names::GetFileName(1), "Effects_Title_title_en_Control"},
                        {Texture_Names::GetFileName(63), "Texture_btl_bg_p_31"},
                        {XmlAnim_4_Names::GetFileName(26), "XmlAnim_4_chara_npc_00"},
                        {XmlAnim_8_Names::GetFileName(9), "XmlAnim_8_chara_main_00"},
                        {XmlAnim_Other_Names::GetFileName(22), "XmlAnim_Other_party_chara"}})
    EXPECT_EQ(c.got, c.expected);
  EXPECT_TRUE(SeNames::CheckRes(96));
  EXPECT_FALSE(SeNames::CheckRes(2));
}

TEST(SceneNames, SortingLayersHaveTheNumbersOfTheEngine) {
  registerData();
  EXPECT_EQ(SortingLayers::number(SortingLyaerNamess::Default), SortingLyaerIDs::Default);
  EXPECT_EQ(SortingLayers::number(SortingLyaerNamess::MapUnder), SortingLyaerIDs::MapUnder);
  EXPECT_EQ(SortingLayers::number(SortingLyaerNamess::MapOverlay), SortingLyaerIDs::MapOverlay);
  EXPECT_EQ(SortingLayers::number(SortingLyaerNamess::BattleOverlay),
            SortingLyaerIDs::BattleOverlay);
}

TEST(InterfaceTexts, FollowTheLanguage) {
  EXPECT_EQ(GetLocaleText(UTIL_CANCEL_ID, eLocaleLanguage::JP), "キャンセル");
  for (int e : {1, 2, 3, 9}) EXPECT_EQ(GetLocaleText(UTIL_CANCEL_ID, e), "Cancel") << e;
  EXPECT_EQ(GetLocaleText(48, 0), "OK");
  // Gaps inside the table, such as 160, count like numbers outside it. Number 5 is different: it
  // has a text of its own that marks it as unused.
  for (int none : {-1, 9999, 160, 503, 40}) EXPECT_EQ(GetLocaleText(none, 1), "") << none;
  EXPECT_EQ(GetLocaleText(5, 0), "※未使用※");
  EXPECT_EQ(GetLocaleText(5, 1), "※未使用※");
  EXPECT_EQ(GetLocaleText(MAP_LOG_QST_NEW_CLEAR_ID, 1), "\"【名前】\" cleared!");
  EXPECT_EQ(GetLocaleText(LOAD_DL_CHECK_TEXT_ID, 1),
            "A download is required to play the game.\nStart the download?\n"
            "Additional data: Approx. 【サイズ】MB");
}

class LayoutTexts : public GameTest {};
TEST_F(LayoutTexts, AreNamedByNumber) {
  registerData();
  Text& text = Object::create("text").add<Text>();
  text.setNumber(UTIL_CANCEL_ID);
  // No LocaleManager exists yet, and the number already gives the Japanese text.
  EXPECT_EQ(text.text(), "キャンセル");
  Object::create("managers").add<LocaleManager>();
  Language::set(eLocaleLanguage::EN);
  // Comes after the change of language, so that a text set earlier looks up its number again.
  Text::refreshAll();
  EXPECT_EQ(text.text(), "Cancel");
}

// Callers replace what is in the brackets without knowing the language.
TEST(InterfaceTexts, HaveTheSamePlaceholdersInBothLanguages) {
  // The names are listed because brackets can also enclose headings. The closing bracket after the
  // list forces a match of the whole name, so 時間 is not taken for 時. A tag counts when it holds
  // small letters alone; closing tags and tags with a value are passed over.
  const std::regex placeholder(
      "【(名前|番号|値|数値|金額|所持金|A|B|キャラ名|ヴァルネク名|旧ヴァルネク|"
      "新ヴァルネク|マップ名|マップ|種類|スロット|現在|最大|時|分|秒|時間|レベル|"
      "経験値|現在の経験値|必要経験値|個数|アイテム|アイテム名|属性|バフ|状態効果|"
      "音量|透明度|次|ページ数|クエスト名|言語|サイズ|バージョン|スキル名|置換：[^】]*)】|"
      "<[a-z]+>|%r");
  auto found = [&](const std::string& text) {
    // A multiset ignores the order, which may differ between languages, but keeps repeats.
    std::multiset<std::string> all;
    for (std::sregex_iterator i(text.begin(), text.end(), placeholder), end; i != end; ++i)
      all.insert(i->str());
    return all;
  };
  // Numbers from 812 on are not compared, so the limit has to grow with the table.
  for (int id = 0; id < 812; ++id) {
    std::string jp = GetLocaleText(id, 0), en = GetLocaleText(id, 1);
    EXPECT_EQ(jp.empty(), en.empty()) << id;
    // These two pages have headings that look like placeholders.
    if (id != HELP_MENU_TEXT_ID && id != HELP_BTL_3_TEXT_ID) {
      EXPECT_EQ(found(jp), found(en)) << id;
    }
  }
}

TEST(InterfaceLayout, SizesColoursAndRectanglesByLanguage) {
  using namespace LocaleFontNames;
  using namespace LocaleRectNames;
  struct Case {
    int id, jp, en;
  };
  // Numbers 7 and 5 have a size for each language. Number -1 shows the fallback, 32 in both.
  for (Case c : {Case{7, 42, 28}, {5, 32, 24}, {4, 32, 32}, {19, 32, 32}, {-1, 32, 32}}) {
    EXPECT_EQ(GetLocaleFont_Size(c.id, 0), c.jp) << c.id;
    EXPECT_EQ(GetLocaleFont_Size(c.id, 1), c.en) << c.id;
  }
  EXPECT_EQ(GetLocaleFont_Color(19), (Color{1, 1, 1, 1}));
  EXPECT_EQ(GetLocaleFont_Color(0), ConstantName::GetTextColor_Default());
  EXPECT_EQ(GetLocaleRect_Size(MENU_TOP_SYS_SEL_BTN_ID, 0), (Vec2{320, 110}));
  EXPECT_EQ(GetLocaleRect_Size(MENU_TOP_SYS_SEL_BTN_ID, 2), (Vec2{400, 110}));
  EXPECT_EQ(GetLocaleRect_AnchorMax(0, 0), (Vec2{0, -0.21f}));
  EXPECT_EQ(GetLocaleRect_Pivot(0, 1), (Vec2{0, 0.31f}));
  EXPECT_EQ(GetLocaleRect_Pos(9, 0), Vec2{});
}

TEST(ContentGroups, AddUpToTheDownload) {
  // The start value 0.0f makes the sum a float; a plain 0 would cut the fraction at each step.
  float size =
      std::accumulate(std::begin(AA_SizeList::SIZE_LIST), std::end(AA_SizeList::SIZE_LIST), 0.0f);
  EXPECT_NEAR(size, 138.2f, 0.05f);
}
