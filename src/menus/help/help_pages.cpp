/*
 * Fills the pages of the help and measures them, so that each column gets its right height. Setup
 * is the entry: it lets the derived page replace its placeholders through PreSet, then colours
 * headings and fits the texts, sizes the effect parts, stacks the header's pictures and runs the
 * layout last. Each step relies on the sizes left by the ones before it. The derived pages differ
 * in nothing but their lists of words.
 */
#include "menus/help/help_pages.h"

#include <sstream>

#include "core/util_text.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/needed.h"
#include "frame/windows/optional_ui.h"

using namespace LocaleTextNames;

namespace {
using Data = LoadDataManager;

// The colon belongs to the key's name: where the text is empty the placeholder vanishes without
// leaving a colon behind.
std::string ReplaceKey(int id) {
  const std::string key = GetLocaleText(id);
  return key.empty() ? key : "：" + key;
}
std::string Constant(int id) {
  return std::to_string(Data::Instance()->Const_Get_Value_Int(id));
}
// Drops the sign, so a constant of -20 is shown as 20.
std::string Rate(int id) {
  return std::to_string(std::abs(Data::Instance()->Const_Get_Value_Int(id)));
}

// A line that stands in brackets is a heading: it takes the colour of headings in their place.
std::string WithHeadings(const std::string& text) {
  // Each bracket takes three bytes in UTF-8, hence the sizes instead of 1: a line "【AB】" has 8
  // bytes, and substr(3, 2) leaves "AB". Brackets in the middle of a line are left alone.
  constexpr std::string_view OPEN = "【", CLOSE = "】";
  std::string result;
  std::istringstream lines(text);
  for (std::string line; std::getline(lines, line);) {
    if (line.starts_with(OPEN) && line.ends_with(CLOSE))
      line = "<color=#f7bf5e>" +
             line.substr(OPEN.size(), line.size() - OPEN.size() - CLOSE.size()) + "</color>";
    result += line + "\n";
  }
  // Removes the line break added after the last line, and any empty lines at the end. If nothing
  // but breaks is left, npos + 1 is 0 and the result is empty.
  return result.substr(0, result.find_last_not_of('\n') + 1);
}
}  // namespace

void Help_DeltaBase::fields(Fields& f) {
  needed(f)("layout", m_layout);
  f("picture", m_help_tex);
}

void Help_DeltaBase::Setup() {
  // Must come before WithHeadings: placeholders stand in the same brackets, so a line made of just
  // one would lose them as a heading and no longer be found.
  PreSet();
  for (Text* text : object().allBelow<Text>()) {
    if (!text->wrap()) continue;
    auto* lines = text->object().get<JpnHyphenation>();
    OptionalUI::SetTextFitHeight(lines ? lines : &text->object().add<JpnHyphenation>(),
                                 WithHeadings(text->text()));
  }
  // The parts ask their texts for the preferred height, which is right once the loop above has set
  // the final words.
  for (Help_Buff_Parts* part : object().allBelow<Help_Buff_Parts>()) part->Fit();
  if (Object* header = object().find(HEADER)) SetPictures(*header);
  m_layout->RunLayout();
}

void Help_DeltaBase::SetPictures(Object& header) {
  const std::vector<Image*> images = header.allBelow<Image>();
  float height = 0;
  for (size_t i = 0; i < std::min(images.size(), m_help_tex.size()); ++i) {
    const auto& sprites = m_help_tex[i].m_locale_tex;
    // A language beyond the end of the list takes the last sprite: with two sprites, language 3
    // uses index 1.
    Sprite* sprite = sprites[std::min<size_t>(Language::current(), sprites.size() - 1)];
    sprite->texture->setSmooth(true);  // its small print stays legible in a small window
    images[i]->setSprite(sprite);
    images[i]->setNaturalSize();
    Object& picture = images[i]->object();
    // Half the gap goes above the first picture and half below the last. Two pictures 200 high
    // stand at -40 and -320, and the header becomes 560 high. The size is read after
    // setNaturalSize, since it depends on the sprite.
    picture.setPosition({0, -height - HEADER_ADD_SIZE / 2});
    height += picture.size().y + HEADER_ADD_SIZE;
  }
  header.setSizeDelta({0, height});
}

void Help_DeltaBase::Replace(std::initializer_list<sWord> words) {
  for (Text* text : object().allBelow<Text>()) {
    std::string content = text->text();
    // The words go in by the order of the list, so a placeholder brought in by an earlier word is
    // still filled by a later entry.
    for (const auto& [placeholder, word] : words) Util::ReplaceAll(content, placeholder, word);
    text->setText(content);
  }
}

void Help_Field::PreSet() {
  Replace({{"【置換：移動説明】", GetLocaleText(HELP_FIELD_ADD_ID)},
           {"【置換：パッド操作】", GetLocaleText(HELP_FIELD_PAD_MOVE_ID)},
           {"【置換：タッチ操作】", GetLocaleText(HELP_FIELD_TOUCH_MOVE_ID)},
           {"【置換：Aキー】", ReplaceKey(KEY_A_ID)},
           {"【置換：Yキー】", ReplaceKey(KEY_Y_ID)},
           {"【置換：L1キー】", ReplaceKey(KEY_L1_ID)},
           {"【置換：左キー】", ReplaceKey(KEY_STICK_L_ID)}});
}

void Help_Menu::PreSet() {
  constexpr int ADDED_CONTENT_ID = 546;
  Replace({{"【追加コンテンツ置換】", GetLocaleText(ADDED_CONTENT_ID)},
           {"【置換：キー説明】", GetLocaleText(HELP_MENU_ADD_ID)}});
}

void Help_Btl_1::PreSet() {
  Replace({{"【置換：逃げる】", GetLocaleText(HELP_BTL_1_ESC_ID)},
           {"【置換：オート戦闘】", GetLocaleText(HELP_BTL_1_AUTO_ID)},
           {"【置換：倍速戦闘】", GetLocaleText(HELP_BTL_1_SPEED_ID)},
           {"【置換：戦況】", GetLocaleText(HELP_BTL_1_SITUATION_ID)},
           {"【置換：Xキー】", ReplaceKey(KEY_X_ID)},
           {"【置換：L1キー】", ReplaceKey(KEY_L1_ID)},
           {"【置換：L2キー】", ReplaceKey(KEY_L2_ID)},
           {"【置換：R1キー】", ReplaceKey(KEY_R1_ID)}});
}

void Help_Combo::PreSet() {
  Replace({{"【置換：融解】", Constant(Data::CONST_MELT_NORMAL)},
           {"【置換：ボス融解】", Constant(Data::CONST_MELT_BOSS)}});
}

// As Rate gives no sign, the page's own text has to say whether a value raises or lowers
// something.
void Help_Buff::PreSet() {
  Replace({{"【置換：攻撃バフ】", Rate(Data::CONST_ATK_BUF_RATE)},
           {"【置換：防御バフ】", Rate(Data::CONST_DEF_BUF_RATE)},
           {"【置換：敏捷バフ】", Rate(Data::CONST_SPD_BUF_RATE)},
           {"【置換：クリ率バフ】", Rate(Data::CONST_CR_BUF_RATE)},
           {"【置換：持続回復】", Rate(Data::CONST_AUTO_RECOVERY_RATE)},
           {"【置換：発火】", Rate(Data::CONST_FIRE_RATE)},
           {"【置換：氷結】", Rate(Data::CONST_FREEZE_RATE)},
           {"【置換：感電】", Rate(Data::CONST_ELEC_RATE)},
           {"【置換：ジャミング】", Rate(Data::CONST_JAMMING_RATE)},
           {"【置換：オイル】", Rate(Data::CONST_OIL_RATE)}});
}

void Help_Buff_Parts::Fit() {
  // A strip of 40 over a text of 90 gives 40 + 90 + 10 = 140; the width stays.
  object().setSize({object().size().x, m_top->size().y + m_text->preferredHeight() + m_space});
}
