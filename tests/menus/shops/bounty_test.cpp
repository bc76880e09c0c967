/*
 * Plays the script commands for the bounty board and the reward counter and checks what they list,
 * preview and pay. Story flags drive both: a release flag posts a quest, and a clear flag marks it
 * beaten. The tests set flags or edit the quest table first and then call board() or rewards(),
 * which build the list anew.
 */
#include "engine/draw/effect_player.h"
#include "support/table_rows.h"
#include "support/town_test.h"

using namespace LocaleTextNames;

namespace {
class Bounties : public TownTest {
 protected:
  // The second command holds the script until the board is closed, so IsPlaying() can tell whether
  // it has ended.
  void board() { play("bounties 1\nbounties_wait", "canvas_bounty"); }
  void rewards() { play("bounty_rewards\nbounty_rewards_wait", "canvas_reward"); }
  void post(int id) { setFlag(data->Qst_GetReleaseFlg(id)); }
  void beat(int id) { setFlag(data->Qst_GetClearFlg(id)); }
  // Collects the effects that live under the canvas; an empty result means no monster is on show.
  std::vector<std::string> previews() {
    std::vector<std::string> names;
    for (EffectPlayer* player : canvas->allBelow<EffectPlayer>(true))
      names.push_back(player->data->name());
    return names;
  }
};
}  // namespace

TEST_F(Bounties, OpenOnesStandBeforeFinishedOnes) {
  std::vector<TableRow> quests;
  // The three flag ranges don't overlap for six quests: quest 3 uses 903, 913 and 923.
  for (int id = 0; id < 6; ++id)
    quests.push_back({{"release_flg", 900 + id},
                      {"clear_flg", 910 + id},
                      {"reward_flg", 920 + id},
                      {"effect", data->Qst_GetEff(0)}});
  fillTable(data->m_qst, quests);
  for (int id : {1, 3, 5}) post(id);
  for (int id : {0, 2}) beat(id);
  // The second visit proves that opening the board changes nothing in the order.
  for (int visit = 0; visit < 2; ++visit) {
    board();
    // Open 1 and 3 stand before finished 0 and 2. Quest 5 is posted too but isn't listed until
    // quest 4 is beaten below.
    EXPECT_EQ(rows(), (std::vector{1, 3, 0, 2}));
    keys({"Escape"});
  }
  beat(4);
  // Beating quest 4 now also sets quest 2's lost flag, so 2 drops out although it was finished.
  edit(data->m_qst[2]).lost_flg = data->Qst_GetClearFlg(4);
  board();
  EXPECT_EQ(rows(), (std::vector{1, 3, 5, 0, 4}));
}

TEST_F(Bounties, OnlyTheLastChosenMonsterAppearsAndItLeavesWithTheBoard) {
  for (int id : {0, 1, 2}) post(id);
  board();
  tap(row(1));
  // The second tap follows before the first preview has appeared, so a late monster of quest 1
  // would show up as a second entry.
  tap(row(2));
  stepUntil([&] { return !previews().empty(); });
  ASSERT_EQ(previews().size(), 1u);
  EXPECT_TRUE(previews()[0].ends_with(data->Qst_GetEff(2))) << previews()[0];

  keys({"Return"});
  EXPECT_TRUE(shown("hint") && !shown("preview/place"));
  keys({"Escape"});
  EXPECT_TRUE(!shown("hint") && shown("preview/place"));
  keys({"Escape"});
  EXPECT_TRUE(previews().empty());
  EXPECT_FALSE(EventManager::Instance()->IsPlaying());
}

TEST_F(Bounties, RewardsArePaidOnceAndWhatDoesNotFitIsTold) {
  const Ware ring(205), keel(761);
  edit(data->m_qst[0]).item = ring.id;
  edit(data->m_qst[1]).item = keel.id;
  // Filled to the limit, so the keel can't be handed over while the ring can.
  keel.Add(keel.Limit());
  beat(0);
  beat(1);
  save->User_SetGold(0);

  rewards();
  const int paid = data->Qst_GetGold(0) + data->Qst_GetGold(1);
  EXPECT_EQ(std::tuple(gold(), ring.Owned(), keel.Owned()), std::tuple(paid, 1, keel.Limit()));
  // Escape doesn't leave the counter; the ok button does, and it brings the message about the item
  // that didn't fit.
  keys({"Escape"});
  EXPECT_TRUE(canvas->isActive());
  click("window/ok");
  EXPECT_EQ(message(), wording(BOUNTY_REWARD_ITEM_FULL_ID));
  reply();
  EXPECT_FALSE(canvas->isActive());

  rewards();
  // The quests now count as paid, even the one whose item was lost, so the list is empty and the
  // gold stays the same.
  EXPECT_EQ(rows(), std::vector{-1});
  keys({"Return"});
  EXPECT_FALSE(canvas->isActive());
  EXPECT_EQ(gold(), paid);
}

using BountyLook = TownInBothLanguages;
INSTANTIATE_TEST_SUITE_P(, BountyLook, testing::Values(eLocaleLanguage::JP, eLocaleLanguage::EN));

TEST_P(BountyLook, EverythingFits) {
  const int count = save->Qst_GetLen();
  // One shared flag that isn't set yet empties the board; setting 999 below posts the quests
  // together.
  for (const QuestRow& quest : data->m_qst) edit(quest).release_flg = 999;
  play("bounties 1", "canvas_bounty");
  look("bounty_none");
  keys({"Return", "Escape"});

  setFlag(999);
  setFlag(data->Qst_GetClearFlg(4));
  play("bounties 1", "canvas_bounty");
  for (int p = 0; p < count; ++p) {
    stepUntil([&] { return !shown("preview/wait"); });
    wait(0.2);
    look("bounty_" + std::to_string(p));
    keys({"Return"});
    look("bounty_hint");
    // Return closes the hint, and Down moves to the next quest for the next round.
    keys({"Return", "Down"});
  }
  keys({"Escape"});

  for (int id = 0; id < count; ++id) setFlag(data->Qst_GetClearFlg(id));
  play("bounty_rewards", "canvas_reward");
  look("bounty_rewards");
}
