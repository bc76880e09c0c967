/*
 * Plays fights to their end and checks what the player is left with: gold, experience, items, HP
 * and the scene that follows. Outcome gives the snail a known reward, brings about a victory, a
 * defeat or a surrender, and steps through the windows after it. The save already holds the
 * rewards while the result window is still counting, so save and texts are compared at different
 * moments. The battle is gone once the map is back, so whatever is needed from it must be read
 * earlier.
 */
#include "battle_view/played_battle.h"
#include "battle_view/result/battle_rewards.h"
#include "battle_view/result/result_ui_controller.h"
#include "data/locale_text_names.h"
#include "events/script_runner.h"
#include "field/widgets/rock_status_controller.h"
#include "progress/user_scene_manager.h"

namespace {
using namespace LocaleTextNames;

class Outcome : public PlayedBattle {
 protected:
  static constexpr int SHELL = 20;

  // What a snail leaves.
  void snail(int exp, int gold, int shells) {
    EnemyRow& row = edit(data->m_eny, SNAIL);
    row.exp = exp;
    row.gold = gold;
    // Shells are row 20, hence identifier 720, and -1 means that nothing is dropped.
    row.drop_id = shells > 0 ? 700 + SHELL : -1;
    // A rate of 100 with equal bounds takes chance out of the drop, so tests can expect exact
    // counts.
    row.drop_rate = 100;
    row.drop_min = row.drop_max = shells;
  }
  void tapScreen() {
    tap(Screen::size() * 0.5f);
    wait(0.2);
  }
  void spendPoints() {
    // Right is pressed until the confirm button appears. The limit of 200 keeps a window that
    // never offers it from hanging the test.
    for (int i = 0; i < 200 && !shown("rock/window/confirm"); ++i) keys({"Right"});
    click("rock/window/confirm");
  }
  // Everyone is put on foot with 1 HP against enemies with 9000, so the automatic fight is soon
  // lost.
  void lose() {
    for (const auto& aly : btl->m_alys) {
      aly->SetRideVarnek(false);
      aly->Sts_HP_Set(1);
    }
    for (const auto& eny : btl->m_enys) eny->m_hp = eny->m_hp_max = 9000;
    until(B::TURN_CMD);
    click("bar/auto");
    stepUntil([&] { return btl->GetAlyAliveCnt() == 0; }, 300);
  }
  void giveUp() {
    until(B::TURN_CMD);
    click("bar/escape");
    // A failed ASSERT leaves only this helper, before the surrender is confirmed, and the calling
    // test goes on.
    ASSERT_EQ(text("escape_window/window/text"), GetLocaleText(BATTLE_GIVEUP_TEXT_ID));
    click("question/yes");
  }
  void awaitChoice() {
    until(B::TURN_GAMEOVER);
    wait(1.4);
  }
};

// --- victory

TEST_F(Outcome, AVictoryIsCountedUpAndKept) {
  snail(1, 7, 2);
  meet({{SNAIL}, {SNAIL}});
  const int gold = save->User_GetGold();
  // Worked out before the fight, since the victory changes the experience it starts from. Two
  // snails bring 2 points, 14 gold and 4 shells.
  const sLevel after = sLevel::After(EBB, 2);
  winByAuto();
  EXPECT_EQ(save->User_GetGold(), gold + 14);
  EXPECT_EQ(owned(SHELL), 4);
  // The window starts at zero although the save was given its 14 gold above.
  EXPECT_EQ(text("gold/value"), "0 G");
  wait(0.3);
  press("Escape", 20);
  EXPECT_EQ(text("gold/value"), "14 G");
  EXPECT_FALSE(shown("window/drops")) << "one press acts once";
  tapScreen();
  EXPECT_EQ(text("drops/rows/0/count"), "×4");
  EXPECT_FALSE(shown("drops/rows/1"));
  // Read while the battle still exists, to be compared with the HP that is carried over to the
  // map.
  const int hp = btl->GetAly(EBB).Sts_HP_Get();
  tapScreen();
  awaitMap();
  EXPECT_EQ(save->m_chr_i(EBB, SaveDataManager::CHR_I_EXP), after.exp);
  EXPECT_EQ(save->Chr_GetLeftHP(EBB), hp);
  EXPECT_EQ(save->User_GetGold(), gold + 14);
  EXPECT_EQ(owned(SHELL), 4);
}

TEST_F(Outcome, AfterTheLastBossAllIsGrantedUnseen) {
  snail(500, 7, 1);
  meet({{SNAIL}});
  const int gold = save->User_GetGold(), level = sLevel::After(EBB, 500).lv;
  until(B::TURN_CMD);
  // Left at 1 HP, Ebb can only be full again on the map if the new level healed him.
  btl->GetAly(EBB).Sts_HP_Set(1);
  // Nobody strikes the snail here, so it is entered by hand as fallen. Otherwise there would be
  // nothing to grant.
  btl->AddEnyDeadCnt(SNAIL);
  btl->RequestTurnChange(B::TURN_WIN_LAST_BOSS);
  // Stops at whichever comes first, so the assertion below fails if the result window shows at
  // all.
  stepUntil([&] { return !BattleView::Live() || shown("Result"); });
  ASSERT_FALSE(BattleView::Live());
  awaitMap();
  EXPECT_EQ(save->User_GetGold(), gold + 7);
  EXPECT_EQ(save->Chr_GetLv(EBB), level);
  EXPECT_EQ(save->Chr_GetLeftHP(EBB),
            save->Chr_Sts_GetVal(EBB, SaveDataManager::eChr_Sts::HP, true))
      << "a new level heals";
}

TEST_F(Outcome, RewardsFollowRatesItemsAndFlags) {
  snail(100, 10, 1);
  meet({{SNAIL}});
  // Three fallen snails make a base of 300 experience, 30 gold and 3 shells for each grant.
  for (int i = 0; i < 3; ++i) btl->AddEnyDeadCnt(SNAIL);
  auto granted = [&] {
    BattleRewards rewards;
    rewards.Grant(*btl);
    return std::pair(rewards.Exp(), rewards.Gold());
  };
  EncounterRow& rates = edit(data->m_encnt_tbl, 0);
  // The rates count in tenths: 300 × 15 / 10 = 450 and 30 × 5 / 10 = 15.
  rates.exp_rate = 15;
  rates.gold_rate = 5;
  EXPECT_EQ(granted(), std::pair(450, 15));

  rates.exp_rate = rates.gold_rate = 10;
  EquipmentRow& ring = edit(data->m_eqp[EquipmentRow::Ring], 0);
  ring.eff.all[0] = {Util_Game::eItemEff::Exp, 0, 10};
  save->Chr_SetEqp(EBB, EquipmentRow::Ring, 0);
  MaterialRow& charm = edit(data->m_matl, POT_OF_SOUP);
  charm.category = 4;
  charm.skl_id = Util_Game::eItemEff_Ex::EXP;
  charm.val = 5;
  give(POT_OF_SOUP, 1);
  // 300 becomes 330, and 15 % more is 379.5, cut down to 379. Neither the ring nor the charm
  // touches the gold.
  EXPECT_EQ(granted(), std::pair(379, 30)) << "by 10 %, then by 10 % and 5 %";

  EventManager& events = *EventManager::Instance();
  runScript(events, fmt::format("win_flag_on {}", ConstantName::FLG_EDIT_CANCEL));
  events.PlayEventAll();
  EXPECT_EQ(granted(), std::pair(379, 30)) << "the victory itself sets the flag";
  // The flag was set by the grant before, which still paid in full. From now on nothing is given.
  EXPECT_EQ(granted(), std::pair(0, 0));
  // Three of the four grants paid, with 3 shells each.
  EXPECT_EQ(owned(SHELL), 9);
}

TEST_F(Outcome, WhatWasUsedMakesRoomForWhatIsFound) {
  snail(0, 0, 1);
  edit(data->m_eny, SNAIL).drop_id = 700 + KELP_ROLL;
  give(KELP_ROLL, 99);
  meet({{SNAIL}});
  btl->Matl_Sub(KELP_ROLL, 2);
  btl->AddEnyDeadCnt(SNAIL);
  BattleRewards().Grant(*btl);
  // 99 less the 2 used plus the 1 found. Were the find added first, a bag limited to 99 would
  // swallow it and leave 97.
  EXPECT_EQ(owned(KELP_ROLL), 98);
}

TEST_F(Outcome, TheFallOfTheLastWardenEndsUnderACover) {
  snail(0, 7, 0);
  meet({{SNAIL}});
  // At the highest level Bolla can't rise any further, so no level of hers comes between the
  // result and the end.
  save->m_chr_sh(BOLLA, SaveDataManager::CHR_SH_LV) = ConstantName::CHR_LV_MAX;
  save->m_rouge_i[SaveDataManager::ROUGE_ENABLE] = 1;
  save->m_rouge_i[SaveDataManager::ROUGE_STAGE_LEVEL] = 50;
  cache->m_encnt_rogue_boss = true;
  const int gold = save->User_GetGold(), score = save->Rogue_GetScoreBoss();
  winByAuto();
  wait(0.3);
  keys({"Return", "Return"});
  EXPECT_TRUE(shown("Result"));
  stepUntil([&] { return !shown("Result"); }, 1);
  // The result window has to vanish while the battle is still in its finishing state, not together
  // with the battle.
  EXPECT_TRUE(in(B::TURN_FINISH));
  EXPECT_EQ(save->User_GetGold(), gold) << "there is no gold down there";
  EXPECT_GT(save->Rogue_GetScoreBoss(), score);
}

TEST_F(Outcome, WhoReadsOnQuicklySpendsNoneOfTheRobotsPoints) {
  snail(400, 0, 0);
  meet({{SNAIL}});
  winByAuto();
  // Eight quick presses read through the result and run on into the robot's window, where a short
  // pause has to keep them from spending points.
  for (int i = 0; i < 8; ++i) keys({"Return"});
  ASSERT_TRUE(component<RockStatusController>().IsEnabled());
  click("atk/plus");
  EXPECT_EQ(text("atk/added"), "+0");
  // This tap starts the pause anew, which is why the next click on plus still adds nothing.
  tapScreen();
  click("atk/plus");
  EXPECT_EQ(text("atk/added"), "+0") << "the tap beside the buttons read on";
  // Each click waits 0.2 seconds, so the four outlast the pause only if clicks on the button don't
  // renew it.
  for (int i = 0; i < 4; ++i) click("atk/plus");
  EXPECT_NE(text("atk/added"), "+0") << "these don't lengthen the pause";
}

// --- defeat

TEST_F(Outcome, ARetryMeetsTheSameEnemiesWithAllThatWasUsed) {
  give(KELP_ROLL, 2);
  meet({{HOUND}, {HOUND}, {CRAB, 1}});
  btl->Matl_Sub(KELP_ROLL, 1);
  lose();
  awaitChoice();
  // The first press merely puts the cursor on a choice, the second takes it and opens the
  // question, and the third answers with Cancel. After that one press asks again, and Left moves
  // to the answer that starts the retry.
  keys({"Return"});
  EXPECT_FALSE(UIManager::Instance()->SysMes_IsEnabled()) << "nothing is chosen beforehand";
  keys({"Return"});  // what the first one brought the cursor to
  wait(0.5);
  keys({"Return"});
  wait(0.5);
  ASSERT_TRUE(in(B::TURN_GAMEOVER)) << "the cursor began on Cancel";
  keys({"Return"});
  wait(0.5);
  keys({"Left", "Return"});
  awaitBattle();
  EXPECT_EQ(btl->m_eny_cnt, 3);
  EXPECT_EQ(btl->GetEny(2).GetID(), CRAB);
  EXPECT_EQ(btl->GetAlyAliveCnt(), 4);
  // The roll used in the lost fight is back, so the count is 2 again and not 1.
  EXPECT_EQ(btl->Matl_GetCnt(KELP_ROLL), 2);
  until(B::TURN_CMD);
}

TEST_F(Outcome, TheWayToTheTitleGoesBackToTheLastSave) {
  // Where escape is disabled the escape button offers to give up instead, which is the way to a
  // defeat without fighting.
  meet({{SNAIL}}, rowWithoutEscape());
  const int gold = save->User_GetGold();
  // This gold is never saved, so the return to the title must drop it.
  save->User_AddGold(100);
  giveUp();
  awaitChoice();
  click("choice/to_title");
  wait(0.5);
  click("Canvas_SysMes/window/buttons/yes");
  stepUntil([&] { return !BattleView::Live(); });
  wait(1);
  EXPECT_FALSE(MapScene::Live());
  EXPECT_EQ(save->User_GetGold(), gold);
}

TEST_F(Outcome, TheWayToTheTitleKeepsWhatItWasToldToSave) {
  meet({{SNAIL}});
  const int gold = save->User_GetGold();
  save->User_AddGold(100);
  // With true the save is written on the way out, so here the 100 gold stay.
  btl->GotoTitle(true);
  stepUntil([&] { return !BattleView::Live(); });
  wait(1);
  EXPECT_EQ(save->User_GetGold(), gold + 100);
}

TEST_F(Outcome, AQuietDefeatLeadsBackToTheMap) {
  meet({{HOUND}, {HOUND}});
  EventManager::Instance()->ms_EV_EF_ON(ConstantName::FLG_GAMEOVER_SKIP);
  lose();
  awaitMap();
  // Ebb fell in the fight, yet comes back to the map with 1 HP.
  EXPECT_EQ(save->Chr_GetLeftHP(EBB), 1);
}

// --- the look

class OutcomeScreens : public Outcome, public testing::WithParamInterface<int> {
 protected:
  // The language is chosen before any battle is built, so that its windows are made with the right
  // texts.
  OutcomeScreens() { speak(GetParam()); }
  void look(const std::string& name) {
    expectFit(name);
    screenshot(fmt::format("outcome_{}_{}", GetParam(), name));
  }
};

TEST_P(OutcomeScreens, OfAVictoryWithLevelsAndAFullBag) {
  snail(400, 1234, 2);
  edit(data->m_eny, SNAIL).drop_psv = 700 + POT_OF_SOUP;
  edit(data->m_eny, CRAB).drop_psv = 1;
  // The bag already holds as many shells as it may, so the two that are found bring up the notice
  // about a full bag.
  give(SHELL, data->Matl_GetCntLimit(SHELL));
  meet({{SNAIL}, {CRAB}});
  const int level = save->Chr_GetLv(BOLLA);
  winByAuto();
  wait(1.8);
  look("result");
  keys({"Return"});
  ASSERT_TRUE(component<RockStatusController>().IsEnabled());
  look("robot");
  spendPoints();
  ASSERT_TRUE(shown("window/drops"));
  look("drops");
  keys({"Return"});
  wait(0.5);
  ASSERT_TRUE(UIManager::Instance()->SysMes_IsEnabled());
  look("full");
  keys({"Return"});
  awaitMap();
  EXPECT_GT(save->Chr_GetLv(BOLLA), level);
}

TEST_P(OutcomeScreens, OfADefeat) {
  meet({{SNAIL}}, rowWithoutEscape());
  until(B::TURN_CMD);
  keys({"E"});
  look("give_up");
  keys({"Return"});
  awaitChoice();
  keys({"Right"});
  look("defeat");
  keys({"Return"});
  wait(0.5);
  look("retry");
}
INSTANTIATE_TEST_SUITE_P(Languages, OutcomeScreens,
                         testing::Values(eLocaleLanguage::JP, eLocaleLanguage::EN));

}  // namespace
