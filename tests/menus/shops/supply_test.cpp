/*
 * Plays through the supply terminal with clicks and key presses and judges it by gold, BP, owned
 * goods and the texts shown. Each behaviour test prepares party, stock and gold in the save and
 * then opens the terminal; some change the save again while it is open. Paths such as
 * services/refill are looked up from canvas, so going on to the ammunition counter means pointing
 * canvas there. The last test visits the screens in both languages to see that everything fits.
 */
#include "menus/common/party_walk.h"
#include "support/town_test.h"

using namespace LocaleTextNames;

namespace {
constexpr int ROCKET = 750, SPARK = 751, BOLLA = 3;

class Terminal : public TownTest {
 protected:
  void visit() { play("supply\nsupply_wait", "canvas_supply"); }
  void counter() {
    visit();
    click("services/ammunition");
    canvas = &object("canvas_ammunition");
  }
  static bool isFull(int chr_id) { return PartyWalk::BP(PartyWalk::Member(chr_id)).IsFull(); }
};
}  // namespace

TEST_F(Terminal, RefillsThoseWhomTheGoldCoversAndChargesEachRefillOnce) {
  join({1, 2, BOLLA});
  for (int id : {0, 1, 2}) mount(id, id);
  // The raised level makes Varnek 1 the dear one. Paying for 0 leaves exactly cost(2), too little
  // for 1, so 1 must be passed over without ending the round before 2.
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
  // The sum covers Varnek 1 and Bolla and leaves 7, so a refill that is charged twice or forgotten
  // shows in the rest.
  save->User_SetGold(dear + save->Rock_GetRecovery_Gold() + 7);
  keys({"Return", "Escape"});
  EXPECT_FALSE(isFull(1));
  keys({"Return", "Return"});
  EXPECT_TRUE(isFull(1) && isFull(BOLLA));
  EXPECT_EQ(gold(), 7);

  // A single missing BP costs less than one coin and is priced at 0. A price of 0 therefore
  // doesn't mean that nothing is left to refill.
  save->Vnk_SetLeftBP(0, PartyWalk::BP(PartyWalk::Member(0)).max - 1);
  ASSERT_EQ(cost(0), 0);
  keys({"Return", "Return"});
  EXPECT_TRUE(isFull(0)) << "less than a coin buys BP, too";
  EXPECT_EQ(gold(), 7);

  EXPECT_TRUE(EventManager::Instance()->IsPlaying());
  keys({"Escape"});
  EXPECT_FALSE(EventManager::Instance()->IsPlaying());
}

TEST_F(Terminal, AVarnekWithoutAnyBPCostsNothing) {
  constexpr int NO_CORE = 9999;
  mount(0, 0);
  save->Vnk_SetEqp(0, SaveDataManager::eItem_Type::Core, NO_CORE, false, 0);
  ASSERT_EQ(PartyWalk::BP(PartyWalk::Member(0)).max, 0);
  save->User_SetGold(100);
  visit();
  click("services/refill");
  keys({"Return"});
  EXPECT_EQ(gold(), 100);
}

TEST_F(Terminal, AmmunitionIsSettledAtOnePriceInBothDirections) {
  const Ware rocket(ROCKET), spark(SPARK);
  save->Item_SetCnt(rocket.kind, rocket.row, 1);
  save->Item_SetCnt(spark.kind, spark.row, 0);
  // What three sparks cost beyond the rocket given in return, which counts at its full buying
  // price. With prices of 30 and 20 that is 3 * 20 - 30 = 30.
  const int balance = 3 * spark.BuyPrice() - rocket.BuyPrice();
  save->User_SetGold(balance - 1);

  counter();
  EXPECT_FALSE(shown("counter/confirm"));
  keys({"Left"});
  EXPECT_EQ(text("sums/price/value"), "+" + MenuText::Gold(rocket.BuyPrice()));
  EXPECT_FALSE(shown("quantity/minus"));
  keys({"Down", "Right", "Right", "Right", "Return"});
  EXPECT_EQ(message(), wording(SHOP_CANT_GOLD_ID));
  reply();

  save->User_SetGold(balance);
  keys({"Return"});
  wait(1);
  EXPECT_EQ(message(), wording(SUPPLY_SHOP_CHECK_ID)) << "the question waits for its answer";
  // Declining buys nothing but keeps the chosen quantities, so the next confirmation still settles
  // one rocket against three sparks.
  reply("Escape");
  EXPECT_EQ(spark.Owned(), 0);
  click(row(SPARK));
  reply();
  EXPECT_EQ(std::tuple(rocket.Owned(), spark.Owned(), gold()), std::tuple(0, 3, 0));

  click("quantity/minus");
  click("back_btn");
  EXPECT_EQ(spark.Owned(), 3) << "what isn't settled is dropped";
  EXPECT_FALSE(exists("canvas_ammunition"));
  EXPECT_TRUE(object("canvas_supply").isActive());
}

TEST_F(Terminal, LeadsToTheRideScreenAndShowsWhoRidesAfterwards) {
  save->Vnk_SetEntry(2, ConstantName::VNK_GARRAGE_ID, 0, 0);
  save->User_SetGold(9999);
  visit();
  Object& terminal = *canvas;
  click("services/ride");
  EXPECT_FALSE(terminal.isActive());
  // Both loops are bounded, so a screen that never gets there ends in a failed expectation and not
  // in a hang.
  for (int tries = 0; tries < 6 && save->Chr_GetVarnekID(0) != 2; ++tries) reply();
  for (int tries = 0; tries < 3 && !terminal.isActive(); ++tries) reply("Escape");
  EXPECT_FALSE(exists("canvas_ride"));
  const PartyWalk::sHealth bp = PartyWalk::BP(PartyWalk::Member(0));
  EXPECT_GT(bp.max, 0);
  EXPECT_EQ(text("members/0/bp/value"), MenuText::LeftMax(bp.left, bp.max));
}

using TerminalLook = TownInBothLanguages;
INSTANTIATE_TEST_SUITE_P(, TerminalLook, testing::Values(eLocaleLanguage::JP, eLocaleLanguage::EN));

TEST_P(TerminalLook, EverythingFits) {
  play("supply", "canvas_supply");
  look("supply_alone");
  keys({"Escape"});
  crowd();
  // The Varnek get 0, 40 and 60 BP, so the picture has an empty one beside others that hold some.
  for (int vnk_id : {0, 2, 3}) save->Vnk_SetBP(vnk_id, 20 * vnk_id);
  for (const Ware& ware : allWares())
    if (const int flag = data->Matl_GetSell(ware.row); ware.IsAmmunition() && flag) setFlag(flag);
  save->User_SetGold(ConstantName::GOLD_MAX);

  play("supply", "canvas_supply");
  look("supply_full");
  keys({"Return"});
  look("supply_refill");
  keys({"Escape", "Left", "Return", "Right", "Down", "Left"});
  look("supply_ammunition");
  keys({"Escape"});
  // The rows change last because the pictures above need the goods; the counter opened next must
  // show itself without any.
  for (const MaterialRow& material : data->m_matl) edit(material).album = -1;
  keys({"Return", "Right", "Return"});
  look("supply_no_ammunition");
}
