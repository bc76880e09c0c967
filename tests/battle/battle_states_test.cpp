/*
 * Steps a battle from its set-up until it reaches a wanted turn state, then checks who takes part
 * and how queued passive steps are run. The speed factors and the names of states are asked for
 * directly, without running. Tests that need a prepared battle must call run() first, because the
 * fighters come from the party and the encounter table.
 */
#include "battle/battle_test.h"

namespace {

// Runs battles from their beginning, without a screen.
class BattleStates : public BattleTest {
 protected:
  BattleStates() {
    join({0, 5, 1});
    // Equal minimum and maximum and rates of 100 leave nothing to chance: two enemies 1 in platoon
    // 0 and one enemy 2 in platoon 1.
    std::vector<TableRow> groups(3);
    groups[0] = {{"eny0_id", 1},  {"eny0_rate", 100}, {"eny0_min", 2},
                 {"eny0_max", 2}, {"eny2_id", 2},     {"eny2_rate", 100},
                 {"eny2_min", 1}, {"eny2_max", 1},    {"eny2_plat", 1}};
    fillTable(data.m_encnt_tbl, groups);
    cache.SetEncntTbl(-1, 0, false, false, false, 0);
  }
  std::vector<int> run(int until) {
    std::vector<int> states;
    stepUntil([&] {
      // A state that lasts several frames is noted once.
      if (states.empty() || states.back() != btl.m_turn_state) states.push_back(btl.m_turn_state);
      return btl.m_turn_state == until;
    });
    return states;
  }
};

TEST_F(BattleStates, LeadFromTheSetUpToTheFirstTurn) {
  // A flag left over from before, which the set-up has to clear.
  events.ms_EV_EF_ON(ConstantName::FLG_BTL_ALY_ENTRY + 7);
  run(BattleScene::TURN_CMD_INIT_PREV);
  EXPECT_EQ(btl.m_aly_cnt, 2) << "guests stay out";
  EXPECT_EQ(btl.GetAly(1).GetID(), 1);
  EXPECT_TRUE(events.CheckFlg(ConstantName::FLG_BTL_ALY_ENTRY + 1));
  EXPECT_FALSE(events.CheckFlg(ConstantName::FLG_BTL_ALY_ENTRY + 5));
  EXPECT_FALSE(events.CheckFlg(ConstantName::FLG_BTL_ALY_ENTRY + 7));
  EXPECT_EQ(btl.m_eny_cnt, 3);
  EXPECT_EQ(btl.GetEny(2).GetGroup(), 2);
  EXPECT_EQ(btl.m_eny_plats[0], (std::vector{0, 1}));
  EXPECT_EQ(btl.m_eny_plats[1], std::vector{2});
}

TEST_F(BattleStates, StepsOfPassivesRunBeforeTheNextOneAndMayPause) {
  run(BattleScene::TURN_CMD_INIT_PREV);
  std::vector<int> log;
  btl.Psv_Add_ProcList([&] {
    log.push_back(1);
    // Added while the first step is still unfinished, it has to wait until that step returns true
    // on its second call.
    if (log.size() == 1) btl.Psv_Add_ProcList([&] { return log.push_back(2), true; });
    return log.size() > 1;
  });
  btl.Psv_Start_ProcList(BattleScene::TURN_FINISH_AFTER);
  run(BattleScene::TURN_FINISH_AFTER);
  EXPECT_EQ(log, (std::vector{1, 1, 2}));
}

TEST_F(BattleStates, AnswerForAnySpeedAndAnyState) {
  struct Case {
    int speed;
    float times, effects, figures;
  };
  for (const Case& c : {Case{0, 3, 1, 1.4f}, {1, 5.5f, 1.4f, 3}, {2, 10, 2, 6}, {3, 3, 3, 1.4f}}) {
    btl.m_btl_spd_cnt = c.speed;
    EXPECT_EQ(btl.GetBtlSpd(), c.times);
    EXPECT_EQ(btl.GetBtlSpd_Eff(false), c.effects);
    EXPECT_EQ(btl.GetBtlSpd_Eff(true), 3);
    EXPECT_EQ(btl.GetBtlSpd_Eny(), c.figures);
  }
  Log::Capture log;
  // A state with a name is logged by it, one without by its number.
  BattleScene::GetTurnName(90);
  BattleScene::GetTurnName(1);
  EXPECT_EQ(log.messages.at(0).second, "TURN_CALC_PROC_CHASE");
  EXPECT_EQ(log.messages.at(1).second, "1");
}

}  // namespace
