/*
 * Trades in the three kinds of shop and checks gold, stock, messages and the comparison pages.
 * visit() plays a shop command and picks buying or selling; from there a tap selects a row, a
 * second tap or the confirm button asks, and the answer trades. ShopTrade is also tested without
 * the screen, to fix the order of its refusals. Most expected values come from Ware and the save,
 * so changed prices don't break the tests.
 */
#include "menus/shop/shop_ui_controller.h"
#include "support/town_test.h"

using namespace LocaleTextNames;

namespace {
constexpr int LAMP_HOOK = 0, SLING = 2, LADLE = 3, SPEAR = 5, STOVE_CORE = 401, KELP_ROLL = 700,
              FISH_PIE = 701, BIG_POT = 702, SINGING_SHELL = 735, ROCKET = 750;
constexpr int BOLLA = 3, PIM = 5;

class Shop : public TownTest {
 protected:
  void visit(const std::string& command, const char* deed) {
    play(command, "canvas_shop");
    click(std::string("select/") + deed);
  }
  // The first Escape goes from the trade to the choice of buying or selling, the second out of the
  // shop.
  void leave() {
    keys({"Escape", "Escape"});
    ASSERT_FALSE(canvas->isActive());
  }
  // FILE_AUTO counts from 1 and the slots from 0.
  int autosavedGold() { return save->Slot_GetGold(SaveDataManager::FILE_AUTO - 1); }
};
}  // namespace

TEST_F(Shop, BuysByTouchAndAutosavesOnlyAfterATrade) {
  const Ware pie(FISH_PIE);
  const int had = pie.Owned();
  // Pays for exactly three pies and leaves 7, a sum easy to recognize in the autosave.
  save->User_SetGold(3 * pie.BuyPrice() + 7);
  visit("item_shop 2", "buy");
  // Leaves without trading, so the autosave must not hold the new gold.
  leave();
  EXPECT_NE(autosavedGold(), gold());

  visit("item_shop 2", "buy");
  click(row(FISH_PIE));
  EXPECT_FALSE(shown("check")) << "the first tap only selects";
  click("quantity/plus");
  click("quantity/plus");
  EXPECT_EQ(text("sums/price/value"), MenuText::Gold(3 * pie.BuyPrice()));
  click(row(FISH_PIE));
  click("check/window/no");
  EXPECT_EQ(pie.Owned(), had);
  // After "no" the quantity is still 3, so confirming again buys three without another plus.
  click("counter/confirm");
  click("check/window/ok");
  EXPECT_EQ(pie.Owned(), had + 3);
  EXPECT_EQ(gold(), 7);
  // A finished purchase sets the quantity back to 1.
  EXPECT_EQ(text("quantity/count"), MenuText::Count(1));
  click("back_btn");
  click("back_btn");
  EXPECT_EQ(autosavedGold(), 7);
}

TEST_F(Shop, SellsByKeysAndFindsTheRowAboveTheLastPiece) {
  for (int id : {SLING, LADLE, SPEAR}) Ware(id).Add(1);
  save->User_SetGold(0);
  play("human_shop 0", "canvas_shop");
  keys({"Down", "Return"});
  ASSERT_EQ(rows(), (std::vector{SLING, LADLE, SPEAR})) << "what is worn is not for sale";
  // Sells the spear in the last row. The cursor must land on the row above, since the next two
  // Returns sell the ladle without moving first.
  keys({"Down", "Down", "Return", "Return"});
  EXPECT_EQ(rows(), (std::vector{SLING, LADLE}));
  keys({"Return", "Return"});
  EXPECT_EQ(rows(), std::vector{SLING});
  // The third Return falls on the empty list and must open nothing.
  keys({"Return", "Return", "Return"});
  EXPECT_EQ(rows(), std::vector{-1});
  EXPECT_FALSE(shown("check") || shown("counter/confirm") || shown("counter/compare"));
  EXPECT_EQ(gold(), Ware(SLING).SellPrice() + Ware(LADLE).SellPrice() + Ware(SPEAR).SellPrice());
}

TEST_F(Shop, RefusalsComeInTheirOrder) {
  struct Case {
    int id;
    bool buy;
    int owned, gold, add, refusal;
  };
  const int price = Ware(KELP_ROLL).BuyPrice(), limit = Ware(KELP_ROLL).Limit();
  // A buy price of -1 marks a material that the shop doesn't offer.
  edit(data->m_matl[LoadDataManager::Matl_GetArrP(BIG_POT)]).buy = -1;
  // The quantity starts at 1 and add is put on top; a refusal of -1 lets the trade through. With
  // add -1 and no gold, the count is named before the gold, and at the limit the missing space is.
  // With room for 2, 1 + 5 is cut to 2, so 2 * price is enough.
  for (const Case& c : {Case{KELP_ROLL, true, 0, price, 0, -1},
                        {KELP_ROLL, true, 0, price - 1, 0, SHOP_CANT_GOLD_ID},
                        {KELP_ROLL, true, 0, 0, -1, SHOP_MSG_COUNT_ID},
                        {KELP_ROLL, true, limit, 0, 0, SHOP_CANT_SPACE_ID},
                        {KELP_ROLL, true, limit - 2, 2 * price, 5, -1},
                        {BIG_POT, true, 0, price, 0, SHOP_SELL_CANT_MSG_ID},
                        {SLING, true, Ware(SLING).Limit(), 0, 0, SHOP_CANT_SPACE_ID},
                        {LAMP_HOOK, false, 2, 0, 0, SHOP_SELL_CANT_MSG_ID},
                        {SINGING_SHELL, false, 1, 0, 0, SHOP_SELL_CANT_MSG_ID},
                        {ROCKET, false, 1, 0, 0, SHOP_CANT_SELL_MSG_SPECIAL_ID}}) {
    const Ware ware(c.id);
    // Sets the count outright, because several cases use the same item.
    save->Item_SetCnt(ware.kind, ware.row, c.owned);
    save->User_SetGold(c.gold);
    ShopTrade trade(ware, c.buy);
    trade.AddCount(c.add);
    EXPECT_EQ(trade.Refusal(), c.refusal) << c.id << " with " << c.owned;
  }

  // The last case left 0 gold, so the screen must refuse with the gold message and not ask.
  visit("item_shop 2", "buy");
  keys({"Down", "Return"});
  EXPECT_EQ(message(), wording(SHOP_CANT_GOLD_ID));
  reply();
  EXPECT_FALSE(shown("check"));
}

TEST_F(Shop, OneListCanHoldAllThatPeopleWear) {
  constexpr int COAT = 102, RING = 203;
  for (int id : {RING, SPEAR, COAT, LADLE}) Ware(id).Add(1);
  visit("human_shop 0", "sell");
  // Asks for the combined list that the tabs don't show. The pieces were given out of order, so
  // the result proves the sorting: weapons, armour, ring.
  canvas->below<ShopScroll>()->Rebuild(ShopScroll::eList::Human);
  EXPECT_EQ(rows(), (std::vector{LADLE, SPEAR, COAT, RING}));
}

TEST_F(Shop, AHeldKeyStepsTheQuantityUpToTheLimit) {
  const Ware roll(KELP_ROLL);
  // Leaves room for 6, so a held key reaches the limit within the wait, and the plus button then
  // disappears.
  save->Item_SetCnt(roll.kind, roll.row, roll.Limit() - 6);
  visit("item_shop 2", "buy");
  hold("Right");
  wait(1.5);
  EXPECT_EQ(text("quantity/count"), MenuText::Count(6));
  EXPECT_FALSE(shown("quantity/plus"));
}

TEST_F(Shop, ALateClickOfTheConfirmButtonDoesNotAnswerTheQuestion) {
  save->User_SetGold(9999);
  visit("item_shop 2", "buy");
  tap(at("counter/confirm"));
  // Return follows right on the tap, so two confirmations are under way. One opens the question,
  // and the other must not answer it; the gold shows that nothing was bought.
  keys({"Return"});
  EXPECT_TRUE(shown("check"));
  EXPECT_EQ(gold(), 9999);
}

TEST_F(Shop, ComparisonsTellWhatWearingWouldDo) {
  join({1, 2, BOLLA, PIM, 6});
  for (int id : {0, 1}) mount(id, id);
  // Reads the change shown for a member's first stat.
  auto change = [&](int member) {
    return std::stoi(text("members/" + std::to_string(member) + "/stats/0/value"));
  };

  visit("human_shop 0", "buy");
  click("counter/compare");
  click(row(SPEAR));
  const int attack = save->Chr_Sts_GetVal(0, PlayerState::eChr_Sts::AT, true);
  Ware(SPEAR).Add(1);
  // Really puts the spear on, so the game's own stats give the expected change. The panel still
  // shows the difference it worked out before.
  save->Chr_SetEqp(0, PlayerState::eItem_Type::Wpn, Ware(SPEAR).row);
  EXPECT_EQ(change(0), save->Chr_Sts_GetVal(0, PlayerState::eChr_Sts::AT, true) - attack);
  click("counter/compare");
  EXPECT_TRUE(shown("members/0") && !shown("members/1")) << "five humans on two pages";
  EXPECT_EQ(text("counter/compare/text"), wording(SHOP_EQUIP_DELTA_ID));
  // After the second page, the button returns to the item's description.
  click("counter/compare");
  EXPECT_TRUE(shown("info/item"));
  // Q wraps from the first tab to the last.
  keys({"Q"});
  EXPECT_FALSE(shown("counter/compare")) << "rings";
  leave();

  visit("varnek_shop 1", "buy");
  keys({"E"});
  click("counter/compare");
  ASSERT_EQ(rows().front(), STOVE_CORE);
  const int bp = save->Vnk_Sts_GetVal(1, PlayerState::eVnk_Sts::BP);
  // Fits the core for real, as with the spear, and compares the gain in BP with the number on
  // show.
  save->Vnk_SetEqp(1, PlayerState::eItem_Type::Core, Ware(STOVE_CORE).row, true, 0);
  EXPECT_EQ(change(1), save->Vnk_Sts_GetVal(1, PlayerState::eVnk_Sts::BP) - bp);
  EXPECT_TRUE(shown("members/2"));
  keys({"E"});
  click("counter/compare");
  EXPECT_TRUE(shown("members/1/stats/2") && !shown("members/2")) << "the robot keeps his CPU";
}

TEST_F(Shop, TheSquareKeyShowsTheSkillsOfAnIdea) {
  visit("varnek_shop 1", "buy");
  keys({"Z"});
  EXPECT_FALSE(shown("skill_details"));
  // The first tab has no skills to show; Q wraps to the ideas, where the same key opens them.
  keys({"Q", "Z"});
  EXPECT_TRUE(shown("skill_details"));
  keys({"Escape"});
  EXPECT_TRUE(!shown("skill_details") && shown("trade"));
}

using ShopLook = TownInBothLanguages;
INSTANTIATE_TEST_SUITE_P(, ShopLook, testing::Values(eLocaleLanguage::JP, eLocaleLanguage::EN));

TEST_P(ShopLook, EverythingFits) {
  crowd();
  save->User_SetGold(ConstantName::GOLD_MAX);
  // Pairs a shop with its number of tabs, so pressing E that many times ends on the first tab
  // again.
  for (auto [command, tabs] : {std::pair{"human", 3}, {"varnek", 4}, {"item", 1}}) {
    play(std::string(command) + "_shop 15", "canvas_shop");
    look("shop_choice");
    // Enters buying, which is empty in shop 15; the keys after the picture go back and enter
    // selling.
    keys({"Return"});
    look("shop_empty");
    keys({"Escape", "Down", "Return"});
    for (int tab = 0; tab < tabs; ++tab) {
      const std::string name = std::string("shop_") + command + std::to_string(tab);
      // Up from the first row wraps to the end, so the picture shows the list scrolled down.
      keys({"Up"});
      look(name);
      if (shown("counter/compare")) {
        click("counter/compare");
        look(name + "_compare");
      }
      keys({"E"});
    }
    keys({"Down", "Down", "Return"});
    look(std::string("shop_check_") + command);
    ASSERT_TRUE(shown("check"));
    // Closes the question, the trade and the shop, so the next command starts from outside.
    keys({"Escape", "Escape", "Escape"});
  }
}
