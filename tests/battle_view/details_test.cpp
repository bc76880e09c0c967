/*
 * Lays out the panels that describe equipment, materials, passives and skills, and compares their
 * texts, sizes and visible objects with the game data. The fixture's UI_EquipData fills the slot
 * line itself and leaves the description to a UI_EquipData_Delta in a child panel. The tests set
 * the same widget up several times in a row, because most of what they look for is something that
 * an earlier Setup left behind. Where the fixture's screen doesn't have the needed parts, a test
 * lays out a small panel of its own.
 */
#include "battle_view/details/menu_skill_detail.h"
#include "battle_view/details/ui_equip_data.h"
#include "battle_view/details/ui_psv_data.h"
#include "battle_view/details/ui_skl_data.h"
#include "data/locale_text_names.h"
#include "support/field_test.h"

namespace {
using eEqp = UI_EquipData::eEqp;
using LocaleTextNames::GetLocaleText;

class Details : public FieldTest {
 protected:
  Details() {
    // Both wpn and matl name the child called item, so a weapon and a material are written into
    // the same description panel and each has to overwrite the other.
    layout(R"(
      <object name="screen"><Canvas/><Image color="#2b2140"/>
        <object name="entry" anchor="0 1" pos="60 -60" size="780 400">
          <UI_EquipData icon="slot/icon" name="slot/name" otherText="slot/type" wpn="item" matl="item"/>
          <include template="Prefabs/parts/detail_head" name="slot"/>
          <include template="Prefabs/parts/item_detail" anchor="0 0">
            <UI_EquipData_Delta icon="head/icon" name="head/name" type="head/type" haveRoot="have"
              have="have/value" flavor="text" info="info"/>
          </include>
        </object>
        <include template="Prefabs/parts/passive_detail" anchor="1 1" pos="-60 -60"/>
        <include template="Prefabs/parts/skill_details"/>
      </object>)");
    entry = &component<UI_EquipData>();
  }
  const std::string& text(const std::string& path) { return component<Text>(path).text(); }

  Ref<UI_EquipData> entry;
};

TEST_F(Details, AMaterialLooksTheSameByRowAndByIdentifier) {
  save->Item_SetCnt(PlayerState::eItem_Type::Matl, 1, 7);
  // A material is known by its row or by 700 plus that row, so 1 and 701 both mean row 1.
  for (int item : {1, 701}) {
    // The weapon replaces the material's texts, so the second round can't pass on what the first
    // one left.
    entry->Setup(eEqp::Wpn, 0, true);
    entry->Setup(eEqp::Matl, item, true);
    EXPECT_EQ(text("slot/name"), data->Matl_GetName(1));
    EXPECT_EQ(text("item/head/name"), data->Matl_GetName(1));
    EXPECT_EQ(text("item/have/value"), fmt::format("7 / {}", data->Matl_GetCntLimit(1)));
  }
}

TEST_F(Details, AnItemComesBackAfterAnEmptyOrLockedSlot) {
  entry->Setup(eEqp::Wpn, 0, true);
  // No weapon has index 9999, which makes the slot count as empty.
  entry->Setup(eEqp::Wpn, 9999, true);
  EXPECT_EQ(text("item/head/name"), GetLocaleText(LocaleTextNames::UTIL_EMPTY_ID));
  EXPECT_FALSE(object("item/have").isActive());
  // The last argument says whether the slot is unlocked. When it is false the lock text takes the
  // place of the empty one.
  entry->Setup(eEqp::Wpn, 9999, true, false, false);
  EXPECT_EQ(text("slot/name"), GetLocaleText(LocaleTextNames::M_STS_EQP_LOCK_ID));
  EXPECT_EQ(object("slot/icon").size().x, 0);

  entry->Setup(eEqp::Wpn, 0, true);
  EXPECT_EQ(text("item/head/name"), data->Eqp_GetName(eEqp::Wpn, 0));
  // The locked slot had shrunk the icon to no width, so the next weapon has to restore the size as
  // well as the picture.
  EXPECT_EQ(object("slot/icon").size().x, 48);
}

TEST_F(Details, TheExtraLineLastsUntilTheKindChanges) {
  entry->Setup(eEqp::Wpn, 0, true);
  entry->m_other_text->setText("worn");
  entry->Setup(eEqp::Wpn, 1, true);
  EXPECT_EQ(text("slot/type"), "worn");
  entry->Setup(eEqp::Matl, 1, true);
  EXPECT_EQ(text("slot/type"), "");
}

TEST_F(Details, RingsHaveATabOfTheirOwnAndMarksOfWhoWearsThem) {
  Object& panel = layout(R"(<object>
    <UI_EquipData tabs="first, second" eqpText="text" ring="ring"/>
    <object name="first"/><object name="second"/><include template="Prefabs/parts/detail_text"/>
    <object name="ring"><UI_EquipData_Delta chrIcons="mark0, mark1" info="info"/>
      <object name="mark0"/><object name="mark1"/><object name="info"/></object></object>)");
  auto& item = *panel.get<UI_EquipData>();
  Text& worn = *panel.find("text")->get<Text>();
  // Ring comes after a weapon and again after armour, so the tab is switched on twice and off once
  // in between.
  for (int kind : {eEqp::Wpn, eEqp::Ring, eEqp::Armr, eEqp::Ring}) {
    // Written anew each round, because a ring clears this line while the other kinds leave it
    // alone.
    worn.setText("worn");
    item.Setup(kind, 0, true, false, true);
    const bool ring = kind == eEqp::Ring;
    EXPECT_EQ(panel.find("second")->isActive(), ring);
    EXPECT_EQ(worn.text(), ring ? "" : "worn");
    // In this panel only the ring part has a UI_EquipData_Delta, so the other kinds have no marks
    // or info space to give out.
    EXPECT_EQ(item.GetChrIcon(1), ring ? panel.find("ring/mark1") : nullptr);
    EXPECT_EQ(item.GetInfoSpace(), ring ? panel.find("ring/info") : nullptr);
    EXPECT_TRUE(item.IsEqpUnlock());
  }
}

TEST_F(Details, EveryIdeasSkillsFitTheirWindowWhichBackCloses) {
  auto& window = component<MenuSkillDetail>();
  for (int language : {eLocaleLanguage::JP, eLocaleLanguage::EN}) {
    speak(language);
    entry->Setup(eEqp::Matl, 0, false);
    component<UI_PsvData>().Setup(0, false);
    screenshot(fmt::format("details_{}", language));
    for (int idea = 0; idea < data->Eqp_GetArrayLength(eEqp::Idea); ++idea) {
      window.Setup(idea);
      // An idea whose second skill is -1 has just one, and its second row must be hidden.
      EXPECT_EQ(object("window/1").isActive(), data->Idea_GetSklID(idea, 1) != -1);
      expectFit(data->Eqp_GetName(eEqp::Idea, idea));
    }
    screenshot(fmt::format("idea_skills_{}", language));
    tap(object("skill_details/back"));
    wait(0.2);
    // MainProc reports the closing once: the first call after the tap gives true, the next one
    // false.
    EXPECT_TRUE(window.MainProc());
    EXPECT_FALSE(window.MainProc());
  }
}

TEST_F(Details, ASkillIsDescribedAndAnEmptySlotOnlyNoted) {
  Object& panel =
      layout(R"(<object><UI_SklData empty="empty" root="body" name="body/name" sp="body/sp"/>
    <object name="empty"/><object name="body"><object name="name"><Text/></object>
    <object name="sp"><Text/></object></object></object>)");
  auto& skill = *panel.get<UI_SklData>();
  // Both -1 and an index beyond the table mean no skill. Skill 0 is set up before each, so the
  // second round also shows the body coming back after an empty slot.
  for (const int none : {-1, 9999}) {
    skill.Setup(0, true);
    EXPECT_EQ(panel.find("body/name")->get<Text>()->text(), data->Skl_GetName(0));
    EXPECT_TRUE(panel.find("body")->isActive() && !panel.find("empty")->isActive());
    EXPECT_EQ(panel.find("body/sp")->isActive(), data->Skl_GetSP(0) > 0);
    skill.Setup(none, true);
    EXPECT_TRUE(!panel.find("body")->isActive() && panel.find("empty")->isActive());
  }
}

TEST_F(Details, ASkillShowsTheMarkOfItsOwnElement) {
  for (int id = 0; id < data->m_skl.len(); ++id) {
    const Sprite* mark = UI_SklData::GetElemMark(id);
    const int elem = data->Skl_GetElem(id);
    // Elements from 1 up have a mark, and 0 or less gives a null sprite.
    ASSERT_EQ(mark != nullptr, elem > 0) << id;
    if (elem == Util_Game::eElem::Fever) {
      EXPECT_EQ(mark, &Assets::resource<Sprite>("ui/elem_1_fever"));
    }
  }
}

}  // namespace
