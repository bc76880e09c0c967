/*
 * Lets a seeded random player loose in the menu and the shops and checks after each act that gold
 * and items still add up. For each place visit() opens it, then repeats a cycle: note the holdings
 * and the amounts on screen, act once, compare. The test walks through the places for eight rounds
 * with the same save data, so earlier deeds carry over, except for the gold, HP and BP that are
 * set anew.
 */
#include <random>
#include <set>

#include "engine/ui/controls.h"
#include "field/scene/map_screens.h"
#include "frame/windows/ui_manager.h"
#include "support/town_test.h"

namespace {
// A restless player in the menu, the shops, the terminal and the workshop.
class RandomHands : public TownTest, public testing::WithParamInterface<unsigned> {
 protected:
  // Where trades is false, materials may still be used up, and gold may still be paid if the place
  // has commands.
  struct Place {
    const char* commands;  // none for the menu
    const char* canvas;
    bool trades;  // items come and go for their price here
  };
  struct Holdings {
    int gold;
    std::vector<int> counts;  // of `wares`
  };

  // The count must not be zero, since it divides.
  int below(size_t count) { return static_cast<int>(dice() % count); }
  bool isOpen() { return menu() || MapScene::Live()->Screens().IsOpen(); }

  void visit(const Place& place) {
    if (place.commands)
      play(place.commands, place.canvas);
    else
      open();
    // An ASSERT inside check() leaves that function alone, so the loop has to look for failures
    // itself.
    for (int deeds = 0; deeds < 150 && isOpen() && !HasFailure(); ++deeds) {
      // These could bring another game, or leave this one.
      if (screen() == eMenu::Save || screen() == eMenu::Config) break;
      // The prices are read before the act, because a purchase can change or close the window that
      // showed them.
      const Holdings before = holdings();
      const std::set<std::string> prices = amountsShown();
      act();
      check(place, before, prices);
    }
    // Each Escape may close just one of several nested windows, hence the repeated tries.
    for (int tries = 0; tries < 12 && isOpen(); ++tries) reply("Escape");
    ASSERT_FALSE(isOpen()) << "it can't be closed";
    wait(0.5);
  }

  // Often faster than the buttons can report.
  void act() {
    // Repeats act as weights: Return has 4 of the 16 places, Escape one.
    static constexpr const char* KEYS[] = {"Return", "Return", "Return", "Return", "Down", "Down",
                                           "Down",   "Up",     "Right",  "Right",  "Left", "E",
                                           "Q",      "Z",      "X",      "Escape"};
    std::vector<Button*> buttons = World::all<Button>();
    std::erase_if(buttons, [](Button* button) {
      const Canvas* canvas = button->object().above<Canvas>();
      return !button->reacts() || !canvas || !canvas->isEnabled() ||
             button->object().name == "back_btn";
    });
    // Two acts in five are taps if there is a button. The order of the draw and the empty test
    // doesn't matter, but below() must not see an empty list.
    if (below(5) < 2 && !buttons.empty())
      tap(buttons[below(buttons.size())]->object());
    else
      press(KEYS[below(std::size(KEYS))]);
    step(UIManager::Instance()->SysMes_IsEnabled() ? 20 : below(12));
  }

  Holdings holdings() {
    Holdings now{gold(), {}};
    for (const Ware& ware : wares) now.counts.push_back(ware.Owned());
    return now;
  }

  static std::set<std::string> amountsShown() {
    std::set<std::string> amounts;
    // The comparison yields 0 or 1 and so cuts a leading plus: "+120 G" is stored as "120 G".
    for (const Text* text : World::all<Text>())
      if (text->text().ends_with(" G")) amounts.insert(text->text().substr(text->text()[0] == '+'));
    return amounts;
  }

  void check(const Place& place, const Holdings& before, const std::set<std::string>& prices) {
    // Positive when gold was spent, negative when it was earned.
    const int paid = before.gold - gold();
    int worth = 0;
    for (size_t i = 0; i < wares.size(); ++i) {
      const Ware& ware = wares[i];
      const int gain = ware.Owned() - before.counts[i];
      ASSERT_TRUE(ware.Unworn() >= 0 && ware.Owned() <= ware.Limit()) << ware.Name();
      ASSERT_TRUE(place.trades || gain == 0 || (ware.IsMaterial() && gain < 0)) << ware.Name();
      // Buying three at 50 adds 150, and selling two at 25 adds -50, each equal to paid.
      // Ammunition counts at its buying price in both directions.
      worth += gain * (gain > 0 || ware.IsAmmunition() ? ware.BuyPrice() : ware.SellPrice());
    }
    // A payment that moves no items passes here and is held to the price check below.
    ASSERT_TRUE(!place.trades || worth == 0 || paid == worth) << paid << " for " << worth;
    if (paid != 0) {
      ASSERT_TRUE(place.commands && prices.contains(MenuText::Gold(std::abs(paid)))) << paid;
      ++payments[place.commands];
    }

    // insert() reports false for an ID that is already in the set, which means two riders share
    // it.
    std::set<int> ridden;
    for (int chr_id = 0; chr_id < ConstantName::CHR_MAX_LEN; ++chr_id)
      ASSERT_TRUE(!save->Chr_IsEntry(chr_id) || !save->Chr_IsRideVarnek(chr_id) ||
                  ridden.insert(save->Chr_GetVarnekID(chr_id)).second)
          << "two on one Varnek";
  }

  // The seed is the test parameter, so a failing run can be repeated.
  std::mt19937 dice{GetParam()};
  std::vector<Ware> wares = allWares();
  std::map<std::string, int> payments;
};
}  // namespace

INSTANTIATE_TEST_SUITE_P(, RandomHands, testing::Values(1u, 2u, 42u));

TEST_P(RandomHands, GoldAndItemsAreConserved) {
  constexpr Place PLACES[] = {{nullptr, nullptr, false},
                              {"human_shop 3", "canvas_shop", true},
                              {nullptr, nullptr, false},
                              {"varnek_shop 4", "canvas_shop", true},
                              {"item_shop 5", "canvas_shop", true},
                              {"supply", "canvas_supply", true},
                              {"remodel", "canvas_remodel", false}};
  crowd();
  for (int round = 0; round < 8; ++round) {
    // Rounds 3 and 7 start with just 700 gold, so that purchases can also be out of reach.
    save->User_SetGold(round % 4 == 3 ? 700 : 60000);
    for (int id = 0; id < 4; ++id) {
      save->Vnk_SetLeftBP(id, 10);
      save->Chr_SetLeftHP(id, 10);
    }
    for (const Place& place : PLACES) {
      SCOPED_TRACE(fmt::format("round {}, {}", round, place.commands ? place.commands : "menu"));
      visit(place);
      if (HasFailure()) return;
    }
  }
  // Five of the seven places have commands, and a place enters the map with its first payment.
  EXPECT_EQ(payments.size(), 5u) << "the run has to pay everywhere to prove anything";
}
