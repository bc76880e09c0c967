/*
 * Checks the equipment, passive and status screens by playing them and comparing the result with
 * the save data. Most tests go through openSlot() to reach a slot's list and then press its rows,
 * where a first press previews and a second one equips. Others skip the screens and work on
 * EquipSlot, the list's contents or single nodes directly. The fixture starts with several members
 * and two mounted machines, so lists also hold what others wear.
 */
#include "data/constant_name.h"
#include "menus/equip/equ_sts_scroll.h"
#include "menus/equip/menu_equip_ctrl.h"
#include "menus/passive/menu_psv_node.h"
#include "menus/stats/text_node.h"
#include "support/menu_test.h"

namespace {
// RELEASE is the entry that empties a slot. In the numbers passed to give(), the hundreds choose
// the kind and the rest the row: 307 is gun 7, and 600 + IDEA_BUOY is idea 13.
constexpr int ROCK = ConstantName::VNK_ROCK_ID, RELEASE = 9999, IDEA_BUOY = 13;

class MenuEquipTest : public MenuTest {
 protected:
  MenuEquipTest() {
    join({1, 3});
    mount(0, 0);
    mount(1, 1);
  }
  // Can be called with the menu closed, at the top or already in the status screen.
  void openSlot(const std::string& member, const std::string& page, const std::string& slot) {
    if (!menu()) open();
    if (screen() == eMenu::Top) choose("entries/status");
    choose("members/row/" + member);
    choose(page + "_page/slots/" + slot);
    // The first press may just have marked the slot, so a second one opens it. It is left out when
    // a message is up, since the test wants to read that message.
    if (screen() == eMenu::Status && message().empty()) choose(page + "_page/slots/" + slot);
  }
  Object& list() { return part("stock/list"); }
  // Row 0 is already marked when the list opens, so one press takes it. Other rows need one press
  // to preview and one to take.
  void take(int index) {
    chooseRow(list(), index);
    if (index > 0) chooseRow(list(), index);
  }
  // Fills a scroll outside the menu and returns its entries as pairs of ID and group, in list
  // order.
  std::vector<std::pair<int, int>> offered(const EquipSlot& slot) {
    auto& scroll =
        *layout(R"(<object active="false"><EquStsScroll/></object>)").get<EquStsScroll>();
    scroll.Register_Status(slot);
    std::vector<std::pair<int, int>> entries;
    for (int p = 0; p < scroll.GetListLength(); ++p)
      entries.emplace_back(scroll.GetID(p), scroll.GetGroup(p));
    return entries;
  }
  Color colorOf(const std::string& path) { return part(path).get<Text>()->color; }
};

TEST_F(MenuEquipTest, SlotsOfferOnlyWhatMayGoThere) {
  using Entries = std::vector<std::pair<int, int>>;
  for (int id : {307, 308, 522, 501, 600 + IDEA_BUOY}) give(id);
  // The group tells who wears the item: slot 3 of machine 1 gives (1 + 1) * 100 + 3 = 203. Items
  // from the stock have group 0.
  const auto worn = [](int wearer, int slot) {
    return std::pair{EquipSlot::OfMachine(wearer, slot).Get(), (wearer + 1) * 100 + slot};
  };
  // The member's own weapon is missing from the list. Armour can be taken off, so its list begins
  // with RELEASE, while the weapon list has no such entry.
  EXPECT_EQ(offered(EquipSlot::OfHuman(0, eItem::Wpn)), (Entries{{1, 200}}));
  EXPECT_EQ(offered(EquipSlot::OfHuman(0, eItem::Armr)), (Entries{{RELEASE, 0}, {1, 200}}));
  // Of the two guns given, 7 appears for the main slot and 8 for the sub slot. The CPU list leaves
  // out both item 22 and the one ROCK wears.
  EXPECT_EQ(offered(EquipSlot::OfMachine(0, EquipSlot::MAIN)),
            (Entries{worn(ROCK, 0), worn(1, 0), {7, 0}}));
  EXPECT_EQ(offered(EquipSlot::OfMachine(0, EquipSlot::SUB)),
            (Entries{worn(ROCK, 1), worn(1, 1), {8, 0}}));
  EXPECT_EQ(offered(EquipSlot::OfMachine(0, EquipSlot::CPU)), (Entries{worn(1, 3), {1, 0}}));

  EquipSlot::OfMachine(ROCK, EquipSlot::IDEA).Set(IDEA_BUOY);
  // Given after ROCK put one on, so the stock holds one too. Even so machine 0 is offered none,
  // and ROCK gets a single entry.
  give(600 + IDEA_BUOY);
  const auto buoys = [&](int wearer) {
    return std::ranges::count(offered(EquipSlot::OfMachine(wearer, EquipSlot::IDEA)), IDEA_BUOY,
                              &std::pair<int, int>::first);
  };
  EXPECT_EQ(buoys(0), 0);
  EXPECT_EQ(buoys(ROCK), 1);
}

// Also the one that was used last, as long as nothing marks it.
TEST_F(MenuEquipTest, TheFirstTapMarksASlotAndTheSecondOpensIt) {
  open();
  choose("entries/status");
  // Armour comes twice to show that a slot opened a moment ago needs its marking press again.
  for (const char* slot : {"weapon", "armor", "armor"}) {
    choose(std::string("human_page/slots/") + slot);
    EXPECT_EQ(screen(), eMenu::Status) << slot;
    choose(std::string("human_page/slots/") + slot);
    ASSERT_EQ(screen(), eMenu::Eqp) << slot;
    keys({"Escape", "Escape"});  // to the slots, and on to the members
  }
}

TEST_F(MenuEquipTest, TheFirstTapPreviewsAndTheSecondEquips) {
  give(14);
  openSlot("human_0", "human", "weapon");
  // Row 0 is the weapon another member wears, so the new one from the stock is in row 1.
  chooseRow(list(), 1);
  EXPECT_EQ(save->Chr_Eqp_GetID(0, eItem::Wpn), 0);
  // Kept from the preview, to be compared with what the status page shows once the weapon is
  // really worn.
  const std::string bonus = textOf("human/stats/attack/bonus");
  EXPECT_EQ(colorOf("human/stats/defense/bonus"), colorOf("human/stats/defense/value"))
      << "unchanged";
  EXPECT_NE(colorOf("human/stats/attack/bonus"), colorOf("human/stats/attack/value"));

  chooseRow(list(), 1);
  EXPECT_EQ(save->Chr_Eqp_GetID(0, eItem::Wpn), 14);
  EXPECT_EQ(textOf("human_page/slots/weapon/name"), data->Eqp_GetName(eItem::Wpn, 14));
  EXPECT_EQ(textOf("human_page/numbers/stats/attack/bonus"), bonus);

  // The armour list opens on RELEASE, so the last Return takes the armour off. An empty slot reads
  // as -1.
  keys({"Down", "Return", "Return"});
  EXPECT_EQ(save->Chr_Eqp_GetID(0, eItem::Armr), -1);
}

TEST_F(MenuEquipTest, AllThatIsOwnedCanBeLookedAtFromASlot) {
  give(307);  // for main weapons only
  openSlot("varnek_0", "varnek", "sub");
  const std::vector<int> candidates = rows(list());
  const std::string first = textOf("after/item_panel/wpn_g/head/name");
  // Switches from the candidates for this slot to everything owned.
  menu()->GetCanvas(eMenu::Eqp)->get<MenuEquipCtrl>()->Item_SetEnable(true);
  wait(0.1);
  expectFit();
  Object& owned = part("owned/list");
  EXPECT_EQ(std::ranges::count(candidates, 7), 0);
  const std::vector<int> all = rows(owned);
  const auto gun = std::ranges::find(all, 7);
  ASSERT_NE(gun, all.end());
  // The worn gun is noted before the two presses, which would equip something in the normal list
  // but must change nothing here.
  const int place = static_cast<int>(gun - all.begin()), worn = save->Vnk_GetSubWpn(0);
  chooseRow(owned, place);
  chooseRow(owned, place);
  EXPECT_EQ(textOf("after/item_panel/wpn_g/head/name"), data->Eqp_GetName(eItem::Wpn_G, 7));
  EXPECT_EQ(save->Vnk_GetSubWpn(0), worn);

  // One Escape goes back to the candidates and their first item without leaving the screen.
  keys({"Escape"});
  EXPECT_EQ(screen(), eMenu::Eqp);
  EXPECT_FALSE(part("owned").isActive());
  EXPECT_EQ(textOf("after/item_panel/wpn_g/head/name"), first);
}

TEST_F(MenuEquipTest, TakingWhatAnotherWearsSwapsAfterAQuestion) {
  openSlot("human_0", "human", "weapon");
  // Row 0 is the weapon member 1 wears, so taking it raises the question. Refusing leaves both
  // members as they were.
  take(0);
  EXPECT_EQ(message(), "Already equipped by Ember.\n\nSwitch Ember and Ebb's equipment?");
  answer(false);
  EXPECT_EQ(save->Chr_Eqp_GetID(0, eItem::Wpn), 0);
  take(0);
  answer(true);
  EXPECT_EQ(save->Chr_Eqp_GetID(0, eItem::Wpn), 1);
  EXPECT_EQ(save->Chr_Eqp_GetID(1, eItem::Wpn), 0);
  EXPECT_EQ(screen(), eMenu::Status);
}

TEST_F(MenuEquipTest, TheRobotsOwnIdeaIsNotHandedOnInASwap) {
  const auto his = EquipSlot::OfMachine(ROCK, EquipSlot::IDEA),
             hers = EquipSlot::OfMachine(1, EquipSlot::IDEA + 1);
  his.Set(IDEA_BUOY);
  // Read before the swap, which changes both slots. Afterwards his slot holds this item, while
  // hers ends up empty instead of getting the buoy.
  const int wanted = hers.Get();
  his.SwapWith(hers);
  EXPECT_EQ(his.Get(), wanted);
  EXPECT_EQ(hers.Get(), -1);
}

TEST_F(MenuEquipTest, NobodyIsLeftWithoutBP) {
  constexpr int DEAD_CORE = 5;
  // The loaded table is changed so that this core gives nothing, which makes any machine using it
  // fail the BP check.
  const_cast<EquipmentRow&>(data->m_eqp[eItem::Core][DEAD_CORE]).val = 0;
  give(400 + DEAD_CORE, 2);
  openSlot("varnek_0", "varnek", "core");
  // Rows 0 and 1 are the cores worn by other machines, so row 2 is the one from the stock.
  take(2);
  EXPECT_EQ(message(), "Insufficient Max. BP.\nCannot equip.");
  answer(true);
  EXPECT_NE(save->Vnk_GetCore(0), DEAD_CORE);
  keys({"Escape"});

  // Set directly in the save data, past the check on the screen. Swapping would now hand the dead
  // core to machine 1, so this time the other side has to be protected.
  save->Vnk_SetEqp(0, eItem::Core, DEAD_CORE, true, 0);
  openSlot("varnek_0", "varnek", "core");
  take(1);
  EXPECT_TRUE(message().starts_with("Stoker's Max. BP is not high enough.")) << message();
  answer(true);
  EXPECT_NE(save->Vnk_GetCore(1), DEAD_CORE);
}

TEST_F(MenuEquipTest, TheAttackRowTakesTurnsButHoldsStillForAWeapon) {
  const auto power = [&](int row) {
    return "+" + std::to_string(data->Eqp_GetVal(eItem::Wpn_G, row));
  };
  open();
  choose("entries/status");
  choose("members/row/varnek_0");
  EXPECT_EQ(textOf("varnek_page/numbers/stats/attack/bonus"), power(save->Vnk_GetMainWpn(0)));
  // After three seconds the row has moved on from the main gun to the sub gun.
  wait(3);
  EXPECT_EQ(textOf("varnek_page/numbers/stats/attack/bonus"), power(save->Vnk_GetSubWpn(0)));

  // ROCK gets the same gun as machine 0, so the first row of the list previews an equal weapon.
  // The row must then stay on the sub gun, in the colour of its title.
  EquipSlot::OfMachine(ROCK, EquipSlot::SUB).Set(save->Vnk_GetSubWpn(0));
  openSlot("varnek_0", "varnek", "sub");
  wait(3.5);
  EXPECT_EQ(textOf("varnek/stats/attack/bonus"), power(save->Vnk_GetSubWpn(0)));
  EXPECT_EQ(colorOf("varnek/stats/attack/bonus"), colorOf("varnek/stats/attack/title"))
      << "the same weapon";
}

TEST_F(MenuEquipTest, LockedSlotsAndTheRobotsCPUAreRefused) {
  // The refusal may come with the first press. openSlot() then stops, so the message is still
  // there to be read.
  openSlot("varnek_0", "varnek", "idea_2");
  EXPECT_EQ(message(), "No available slots.");
  answer(true);
  openSlot("human_3", "rock", "cpu");
  EXPECT_TRUE(message().ends_with("CPU cannot be changed."));
  answer(true);
  EXPECT_EQ(screen(), eMenu::Status);
}

TEST_F(MenuEquipTest, APassiveSlotTellsWhyItCannotBeUsed) {
  using eErr = MenuPsvNode::ePsvNodeErr_Type;
  // The slot is built from its template alone, with no menu around it.
  Object& slot = layout(R"(<include template="Prefabs/parts/passive_slot"/>)");
  auto& node = *slot.get<MenuPsvNode>();
  const struct {
    int slot, error;
    const char* title;
  } cases[] = {
      {0, eErr::None, "Equipped"}, {1, eErr::No_Release, ""}, {3, eErr::No_Passive, "Not Set"}};
  for (const auto& c : cases) {
    node.Initalize(0, c.slot);
    EXPECT_EQ(node.GetErr_Type(), c.error);
    EXPECT_EQ(slot.find("title")->get<Text>()->text(), c.title);
    // The lock has to be visible exactly when the slot can't be selected.
    EXPECT_EQ(slot.find("lock")->isActive(), !node.CanSelect());
  }
}

TEST_F(MenuEquipTest, ArrowsPointUpForWhatIsBetter) {
  auto& arrow = *layout("<object><TextureImage/></object>").get<TextureImage>();
  const Color better = TextNode::GetStatusColor(true, false, false, false),
              worse = TextNode::GetStatusColor(false, false, false, false);
  const struct {
    bool up, inverse, good;
  } cases[] = {
      {true, false, true}, {true, true, false}, {false, false, false}, {false, true, true}};
  // An inverse value is better when it falls, so up and inverse together are bad. The colour and
  // the half of the texture must agree on that, and the last argument hides the arrow.
  for (const auto& c : cases) {
    EXPECT_EQ(TextNode::GetStatusColor(c.up, false, c.inverse, false), c.good ? better : worse);
    TextNode::SetStatusArrow(arrow, c.up, false, c.inverse, false);
    EXPECT_TRUE(arrow.object().isActive());
    EXPECT_EQ(arrow.uv.x, c.good ? 0 : 0.5f);
    TextNode::SetStatusArrow(arrow, c.up, false, c.inverse, true);
    EXPECT_FALSE(arrow.object().isActive()) << "of a cost";
  }
}

TEST_F(MenuEquipTest, OnlyAnOpenPassiveCanBeUsed) {
  openSlot("varnek_0", "varnek", "passive");
  // Slot 1 is still locked, so the message appears and slot 0 stays in use.
  keys({"Down", "Return"});
  EXPECT_EQ(message(), "No passive skill slots available.");
  answer(true);
  EXPECT_EQ(save->Vnk_GetUsePassiveSlot(0), 0);
  keys({"Escape"});

  // Once the slot is released, the usual two presses mark it and then put it to use.
  save->Vnk_SetPassive(0, 1, true);
  keys({"Return"});
  choose("slots/1");
  choose("slots/1");
  EXPECT_EQ(save->Vnk_GetUsePassiveSlot(0), 1);
  EXPECT_EQ(textOf("varnek_page/slots/passive/name"), data->Psv_GetName(data->Vnk_GetPsvID(0, 1)));
}

TEST_F(MenuEquipTest, ThePartyMayBeWithoutItsFirstMember) {
  // With member 0 gone, both screens must start with the first member present and not with number
  // 0.
  save->Party_SpecChrIfRelease(0);
  save->Party_Align();
  join({});
  open();
  choose("entries/status");
  EXPECT_EQ(textOf("human_page/head/name"), "Ember");
  choose("panel_back_btn/back_btn");
  choose("entries/ride");
  EXPECT_EQ(textOf("compare/human_name"), "Ember");
}
}  // namespace
