/*
 * Checks the healing planner with tables of items and targets, comparing the whole plan each time.
 * A target is its number and the percentage it has left, and a plan entry says how often an item
 * is used on whom.
 */
#include "menus/top/heal_plan.h"

#include <gtest/gtest.h>

#include "data/battle_enums.h"

using namespace HealPlan;

namespace {
constexpr int ONE = Util_Game::eSkl_Range::Human, ALL = Util_Game::eSkl_Range::Human_All,
              VNK = Util_Game::eSkl_Range::Varnek, VNK_ALL = Util_Game::eSkl_Range::Varnek_All;

struct Case {
  const char* what;
  std::vector<sCureItem> items;  // row, range, percent, count, price
  std::vector<sTarget> targets;
  Plan plan;  // row, uses, percent, target
};

TEST(HealPlan, Humans) {
  // Someone at 50 needs 50 more: three uses of 20 cover it, or one of 20 and one of 40. Someone at
  // 100 gets no entry.
  const Case cases[] = {
      {"the cheaper item goes first",
       {{1, ONE, 40, 2, 90}, {0, ONE, 20, 3, 30}},
       {{0, 100}, {1, 50}},
       {{0, 3, 20, 1}}},
      {"the dearer one makes up the rest",
       {{1, ONE, 40, 2, 90}, {0, ONE, 20, 1, 30}},
       {{1, 50}},
       {{0, 1, 20, 1}, {1, 1, 40, 1}}},
      {"one for all goes by who needs most",
       {{2, ALL, 30, 5, 10}},
       {{0, 80}, {1, 20}},
       {{2, 3, 30, EVERYBODY}}},
      {"later members get what is left",
       {{0, ONE, 20, 3, 30}},
       {{0, 60}, {1, 10}, {2, 10}},
       {{0, 2, 20, 0}, {0, 1, 20, 1}}},
      {"patches are not for people", {{5, VNK, 50, 9, 1}}, {{0, 10}}, {}},
  };
  for (const Case& c : cases) EXPECT_EQ(CalcHealHuman(c.items, c.targets), c.plan) << c.what;
}

TEST(HealPlan, Machines) {
  // In the first case the machine at 10 needs 90. The last 25 leaves 65, which takes two uses of
  // 60.
  const Case cases[] = {
      {"the weaker item goes first, whatever it costs",
       {{6, VNK, 60, 2, 1}, {5, VNK, 25, 3, 99}},
       {{0, 50}, {3, 10}},
       {{5, 2, 25, 0}, {5, 1, 25, 3}, {6, 2, 60, 3}}},
      {"one for all is planned for each",
       {{7, VNK_ALL, 50, 9, 1}},
       {{0, 50}, {1, 50}},
       {{7, 1, 50, 0}, {7, 1, 50, 1}}},
      {"nothing is spent on a machine without BP",
       {{5, VNK, 25, 9, 1}},
       {sTarget::Of(0, 0, 0)},
       {}},
  };
  for (const Case& c : cases) EXPECT_EQ(CalcHealVarnek(c.items, c.targets), c.plan) << c.what;
}
}  // namespace
