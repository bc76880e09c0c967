#include "battle/battle_test.h"
#include "frame/effects/effect_manager.h"

namespace {

// Runs battles from their beginning, without a screen.
class BattleStates : public BattleTest {
 protected:
  BattleStates() {
    allowMissing({"Texture_btl_bg", "Effects_"});
    join({0, 5, 1});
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
      if (states.empty() || states.back() != btl.m_turn_state) states.push_back(btl.m_turn_state);
      return btl.m_turn_state == until;
    });
    return states;
  }
};

TEST_F(BattleStates, LeadFromTheSetUpToTheFirstTurn) {
  events.ms_EV_EF_ON(ConstantName::FLG_BTL_ALY_ENTRY + 7);
  run(BattleScene::TURN_CALC_PROC_ACT_COUNT);
  EXPECT_EQ(btl.m_aly_cnt, 2) << "guests stay out";
  EXPECT_EQ(btl.GetAly(1).GetID(), 1);
  EXPECT_TRUE(events.CheckFlg(ConstantName::FLG_BTL_ALY_ENTRY + 1));
  EXPECT_FALSE(events.CheckFlg(ConstantName::FLG_BTL_ALY_ENTRY + 5));
  EXPECT_FALSE(events.CheckFlg(ConstantName::FLG_BTL_ALY_ENTRY + 7));
  EXPECT_EQ(btl.m_eny_cnt, 3);
  EXPECT_EQ(btl.GetEny(2).GetGroup(), 2);
  EXPECT_EQ(btl.m_eny_plats[0], (std::vector{0, 1}));
  EXPECT_EQ(btl.m_eny_plats[1], std::vector{2});
  EXPECT_FALSE(btl.m_cmd_first_proc);
}

TEST_F(BattleStates, AWantedEnemyIsShownFirst) {
  fillTable(data.m_eny, {{}, {{"hp", 9}}, {{"hp", 9}, {"quest", 1}}});
  std::vector<int> states = run(BattleScene::TURN_CALC_PROC_ACT_COUNT);
  for (int state : {BattleScene::TURN_QUEST_EFF_INIT, BattleScene::TURN_CMD_STACK})
    EXPECT_NE(std::find(states.begin(), states.end(), state), states.end()) << state;
}

TEST_F(BattleStates, WaitForWhatHasToBeSeen) {
  run(BattleScene::TURN_CALC_PROC_ACT_COUNT);
  using eView = BattleScene::eView;
  btl.View_Add(eView::Wait, true, false).m_playing = true;
  btl.View_Add(eView::Wait, false, true);
  btl.RequestTurnChange(BattleScene::TURN_FINISH_AFTER);
  EXPECT_EQ(btl.m_turn_state, BattleScene::TURN_VIEW);
  EXPECT_TRUE(btl.m_view_list.front().m_permit);
  EXPECT_FALSE(btl.m_view_list.back().m_permit);
  run(BattleScene::TURN_FINISH_AFTER);
  EXPECT_TRUE(btl.m_view_list.empty());
}

TEST_F(BattleStates, ABombGoesOffBeforeTheNextOne) {
  run(BattleScene::TURN_CALC_PROC_ACT_COUNT);
  Chr_Eny& eny = btl.GetEny(1);
  btl.GetAly(0).m_at_def = 50;
  give(eny, eBuf::Bomb, 3, {.val = 100, .user = &btl.GetAly(0)});
  eny.Buf_TurnLost(eBuf::Bomb);
  btl.RequestTurnChange(BattleScene::TURN_FINISH_AFTER);
  EXPECT_EQ(btl.m_turn_state, BattleScene::TURN_VIEW);
  EXPECT_EQ(eny.Sts_HP_Get(), 100);
  run(BattleScene::TURN_FINISH_AFTER);
  EXPECT_EQ(eny.Sts_HP_Get(), 50);
  EXPECT_FALSE(eny.Buf_Enable(eBuf::Bomb));
}

TEST_F(BattleStates, StepsOfPassivesRunBeforeTheNextOneAndMayPause) {
  run(BattleScene::TURN_CALC_PROC_ACT_COUNT);
  std::vector<int> log;
  btl.Psv_Add_ProcList([&] {
    log.push_back(1);
    if (log.size() == 1) btl.Psv_Add_ProcList([&] { return log.push_back(2), true; });
    return log.size() > 1;
  });
  btl.Psv_Start_ProcList(BattleScene::TURN_FINISH_AFTER);
  run(BattleScene::TURN_FINISH_AFTER);
  EXPECT_EQ(log, (std::vector{1, 1, 2}));
}

TEST_F(BattleStates, StandStillWhileAnEnemyChanges) {
  run(BattleScene::TURN_CALC_PROC_ACT_COUNT);
  btl.GetEny(2).SummonSetup();
  btl.EnyChange_SetAft(BattleScene::eEnyChange_Aft::Kill, 1);
  btl.EnyChange_SetAft(BattleScene::eEnyChange_Aft::Summon, 2);
  btl.start(btl.EnyChange_Proc_Async(false, 0, 5));
  stepUntil([&] { return btl.m_eny_changing; });
  btl.RequestTurnChange(BattleScene::TURN_FINISH);
  stepUntil([&] { return !btl.m_eny_changing; });
  EXPECT_EQ(btl.m_turn_state, BattleScene::TURN_FINISH);
  EXPECT_EQ(btl.GetEny(0).GetID(), 5);
  EXPECT_FALSE(btl.GetEny(1).IsAlive());
  EXPECT_TRUE(btl.GetEny(2).IsAlive());
  EXPECT_FALSE(btl.EnyChange_IsAft(BattleScene::eEnyChange_Aft::Kill));
}

TEST_F(BattleStates, BeginAnewWithTheLastBoss) {
  run(BattleScene::TURN_CALC_PROC_ACT_COUNT);
  btl.GetEny(2).m_hp = 1;
  btl.LastBoss_Setup(9, 8);
  EXPECT_FALSE(btl.m_lastboss_enable);
  btl.LastBoss_Setup(2, 8);
  run(BattleScene::TURN_CMD_INIT_PREV);
  EXPECT_EQ(btl.GetEny(2).GetID(), 8);
  EXPECT_EQ(btl.GetEny(2).Sts_HP_Get(), 100);
}

TEST_F(BattleStates, TheMiddleRowGrowsToBothSides) {
  for (int id : {1, 1, 2}) enemy(id, Chr_Root::ePlatoon::CENTER);
  for (int i = 0; i < 2; ++i) enemy(1, Chr_Root::ePlatoon::BACK);
  EXPECT_EQ(btl.Eny_GetWindowPos(),
            (std::vector<Vec2>{{270, 140}, {0, 0}, {-270, -140}, {0, 0}, {-270, -140}}));
}

}  // namespace
