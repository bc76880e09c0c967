/*
 * Opens the party's screens and checks that their contents fit, once per combination of language
 * and party size. The tests steer the menu to a state and call look(), which does the check and
 * can also save a picture. The last test instead keeps one screen open and runs every named piece
 * of equipment through the same row and panel.
 */
#include "battle_view/details/ui_equip_data.h"
#include "menus/common/item_row.h"
#include "screen_fit/screen_fit.h"
#include "support/menu_test.h"

namespace {
struct Case {
  int language;
  bool crowded;
};

// Every screen of the party, alone with empty pockets and as twelve with everything.
class MenuFitTest : public MenuTest, public testing::WithParamInterface<Case> {
 protected:
  // The language goes to the base class before the party is filled. An uncrowded case keeps the
  // base's starting state.
  MenuFitTest() : MenuTest(GetParam().language) {
    if (!GetParam().crowded) return;
    crowd();
    // Wounds and damage leave something to restore, and the eight digits of gold need a wide
    // field.
    for (int id : {0, 3, 6}) save->Chr_SetLeftHP(id, 20);
    save->Vnk_SetLeftBP(1, 30);
    save->User_SetGold(99999999);
  }
  void look(const std::string& name) {
    expectFit(name);
    // Without this environment variable the fit is still checked, but no picture is written.
    if (!std::getenv("SCREENSHOTS")) return;
    screenshot(fmt::format("menu_{}_{}_{}", GetParam().language, int{GetParam().crowded}, name));
  }
};

TEST_P(MenuFitTest, TopAndItems) {
  open();
  look("top");
  for (const char* entry : {"system", "restore"}) {
    choose(std::string("entries/") + entry);
    look(entry);
    keys({"Escape"});
  }
  choose("entries/items");
  // With empty pockets there is no item to use and so no choice of targets.
  if (GetParam().crowded) {
    keys({"Return"});
    look("targets");
    keys({"Escape"});
  }
  for (int tab = 0; tab < 6; ++tab) {
    look(fmt::format("items_{}", tab));
    keys({"E"});
  }
}

TEST_P(MenuFitTest, StatusAndRiding) {
  open();
  choose("entries/ride");
  if (GetParam().crowded) chooseRow(part("stable/list"), 2);
  look("ride");
  keys({"Escape"});
  // The first Escape may only step back within the screen. A second one sent without this check
  // could reach the top screen and close the menu.
  if (screen() == eMenu::Ride) keys({"Escape"});
  choose("entries/status");
  const auto visit = [&](const std::string& page, const std::string& slot) {
    choose(page + "_page/slots/" + slot);
    // As the first press may just mark the slot, a second follows if the screen has not changed.
    if (screen() == eMenu::Status) choose(page + "_page/slots/" + slot);
    ASSERT_NE(screen(), eMenu::Status);
    keys({"Down"});
    look(page + "_" + slot);
    keys({"Escape"});
    look(page);
  };
  visit("human", "weapon");
  // The rest needs members and machines that a lone hero doesn't have.
  if (!GetParam().crowded) return;
  choose("members/row/varnek_1");
  for (const char* slot : {"sub", "idea_0", "passive"}) visit("varnek", slot);
  choose("members/row/human_3");
  visit("rock", "core");
}

// The equipment screen has the narrowest rows and the smallest panels.
TEST_P(MenuFitTest, EveryItemFitsItsRowAndPanel) {
  open();
  menu()->Eqp_Setup(eMenu::Top, EquipSlot::OfHuman(0, eItem::Wpn), {});
  settle();
  UI_EquipData& panel = *part("after/item_panel").get<UI_EquipData>();
  ItemRow& row = *part("stock/list").below<ItemRow>();
  // The lower edge in the parent's coordinates: a position of -10 and a rectangle reaching down to
  // -20 give -30.
  const auto bottom = [](const Object& o) { return o.localPosition().y + o.rect().min().y; };
  for (int type = eItem::Wpn; type < eItem::Matl; ++type) {
    for (int p = 0; p < data->Eqp_GetArrayLength(type); ++p) {
      const std::string& name = data->Eqp_GetName(type, p);
      // Table rows without a name are skipped.
      if (name.empty()) continue;
      panel.Setup(type, p, false);
      row.Show(type, p);
      EXPECT_EQ(ScreenFit::misfits(), std::vector<std::string>{}) << name;
      const Object& kind = panel.object().below<UI_EquipData_Delta>()->object();
      // The text may end level with the lower edge of its box but not below it.
      EXPECT_GE(bottom(*kind.find("text")), kind.rect().min().y) << name;
    }
  }
}

// Both languages, each with an empty and a crowded party.
INSTANTIATE_TEST_SUITE_P(, MenuFitTest,
                         testing::Values(Case{eLocaleLanguage::EN, false},
                                         Case{eLocaleLanguage::EN, true},
                                         Case{eLocaleLanguage::JP, false},
                                         Case{eLocaleLanguage::JP, true}));
}  // namespace
