#include "menus/common/party_walk.h"
#include "menus/shops/town_test.h"

using namespace LocaleTextNames;

namespace {
constexpr int ROCKET = 750, SPARK = 751, BOLLA = 3;

class Terminal : public TownTest {
 protected:
  void visit() { open("supply\nsupply_wait", "canvas_supply"); }
  void counter() {
    visit();
    click("services/ammunition");
    screen = &object("canvas_ammunition");
  }
  static bool isFull(int chr_id) { return PartyWalk::BP(PartyWalk::Member(chr_id)).IsFull(); }
};
}  // namespace

TEST_F(Terminal, RefillsThoseWhomTheGoldCoversAndChargesEachRefillOnce) {
  join(0, 0);
  join(1, 1);
  join(2, 2);
  join(BOLLA);
  save->Vnk_SaveRemodelLevel(1, 0, 5);
  for (int vnk_id : {0, 1, 2}) save->Vnk_SetBP(vnk_id, 0);
  auto cost = [&](int id) { return save->Vnk_GetRecovery_Gold(id, id); };
  const int dear = cost(1);
  ASSERT_GT(dear, cost(2));
  save->User_SetGold(cost(0) + cost(2));

  visit();
  click("services/refill");
  click("bill/refill");
  EXPECT_TRUE(isFull(0) && !isFull(1) && isFull(2));
  EXPECT_EQ(gold(), 0);
  keys({"Return", "Return"});
  EXPECT_FALSE(isFull(1));

  save->Chr_SetLeftHP(BOLLA, 1);
  save->User_SetGold(dear + save->Rock_GetRecovery_Gold() + 7);
  keys({"Return", "Escape"});
  EXPECT_FALSE(isFull(1));
  keys({"Return", "Return"});
  EXPECT_TRUE(isFull(1) && isFull(BOLLA));
  EXPECT_EQ(gold(), 7);

  EXPECT_TRUE(EventManager::Instance()->IsPlaying());
  keys({"Escape"});
  EXPECT_FALSE(EventManager::Instance()->IsPlaying());
}

TEST_F(Terminal, AmmunitionIsSettledAtOnePriceInBothDirections) {
  const Ware rocket(ROCKET), spark(SPARK);
  save->Item_SetCnt(rocket.kind, rocket.row, 1);
  save->Item_SetCnt(spark.kind, spark.row, 0);
  const int balance = 3 * spark.BuyPrice() - rocket.BuyPrice();
  save->User_SetGold(balance - 1);

  counter();
  EXPECT_FALSE(shown("counter/confirm"));
  keys({"Left"});
  EXPECT_EQ(text("sums/price/value"), "+" + MenuText::Gold(rocket.BuyPrice()));
  EXPECT_FALSE(shown("quantity/minus"));
  keys({"Down", "Right", "Right", "Right", "Return"});
  EXPECT_EQ(told(), textOf(SHOP_CANT_GOLD_ID));
  answer();

  save->User_SetGold(balance);
  keys({"Return"});
  wait(1);
  EXPECT_EQ(told(), textOf(SUPPLY_SHOP_CHECK_ID)) << "the question waits for its answer";
  answer("Escape");
  EXPECT_EQ(spark.Owned(), 0);
  click(row(SPARK));
  answer();
  EXPECT_EQ(std::tuple(rocket.Owned(), spark.Owned(), gold()), std::tuple(0, 3, 0));

  click("quantity/minus");
  click("back_btn");
  EXPECT_EQ(spark.Owned(), 3) << "what isn't settled is dropped";
  EXPECT_FALSE(exists("canvas_ammunition"));
  EXPECT_TRUE(object("canvas_supply").isActive());
}

using TerminalLook = TownInBothLanguages;
INSTANTIATE_TEST_SUITE_P(, TerminalLook, testing::Values(eLocaleLanguage::JP, eLocaleLanguage::EN));

TEST_P(TerminalLook, EverythingFits) {
  open("supply", "canvas_supply");
  look("supply_alone");
  keys({"Escape"});
  fullParty();
  for (int vnk_id : {0, 2, 3}) save->Vnk_SetBP(vnk_id, 20 * vnk_id);
  for (const Ware& ware : allWares())
    if (const int flag = data->Matl_GetSell(ware.row); ware.IsAmmunition() && flag) setFlag(flag);
  save->User_SetGold(ConstantName::GOLD_MAX);
  enter(ConstantName::MAP_FIRST_NAME_OP_SKIP, 0);

  open("supply", "canvas_supply");
  look("supply_full");
  keys({"Return"});
  look("supply_refill");
  keys({"Escape", "Left", "Return", "Right", "Down", "Left"});
  look("supply_ammunition");
  keys({"Escape"});
  for (const MaterialRow& material : data->m_matl) edit(material).album = -1;
  keys({"Return", "Right", "Return"});
  look("supply_no_ammunition");
}
