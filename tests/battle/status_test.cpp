/*
 * Checks the states that fighters give each other: whether they take hold, how long they last,
 * what they do when a turn starts and how they are announced. A state goes in through Buf_Add or
 * the fixture's give(), and its news waits on the fighter until told() or btl.Buf_Upd() collects
 * it. Buf_Proc lets states act at the start of a turn, while Buf_ProcNeedUse sets off bombs that
 * were hurried to their end. Fighters also remember events for the conditions of passives, which
 * the last test covers.
 */
#include "battle/battle_test.h"
#include "data/load_data_manager.h"

namespace {

using eText = Chr_Root::eBuf_Text;
using Told = std::vector<std::pair<int, int>>;

class StatusEffects : public BattleTest {
 protected:
  // Empties the list after copying it, so that the next call returns only what happened since.
  Told told(Chr_Root& chr) {
    Told list;
    for (auto& add : chr.m_buf_adds) list.emplace_back(add.m_buf, add.m_text);
    chr.Buf_ClearAddList();
    return list;
  }
  Chr_Aly& aly = ally(0);
  Chr_Eny& eny = enemy(0);
};

TEST_F(StatusEffects, AreResistedByWhatProtects) {
  fillTable(data.m_eny, {{{"hp", 100}, {"rst_stun", 100}, {"rst_fire", 20}}});
  eny.m_split_def = 10;
  lasting(eny, eSts::Rst_Fire, 5);
  struct Case {
    int buf;
    std::vector<double> random;
    bool success;
    Told told;
  };
  // Fire meets 20 from the table, 10 from m_split_def and 5 from the passive, 35 together: a draw
  // of 34 is resisted and 35 succeeds. Stun at 100 reports Disable rather than Resist, even with a
  // draw of 99. Def_Buf takes no draw at all.
  for (const Case& c : {Case{eBuf::Fire, {34}, false, {{eBuf::Fire, eText::Resist}}},
                        {eBuf::Fire, {35}, true, {{eBuf::Fire, eText::Success}}},
                        {eBuf::Stun, {99}, false, {{eBuf::Stun, eText::Disable}}},
                        {eBuf::Def_Buf, {}, true, {{eBuf::Def_Buf, eText::Success}}}}) {
    draws(c.random);
    EXPECT_EQ(eny.Buf_Add(btl, c.buf, 3, {.user = &aly}), c.success) << c.buf;
    EXPECT_EQ(drawsLeft(), 0u);
    EXPECT_EQ(told(eny), c.told) << c.buf;
  }
  // The giver keeps its own record, which covers the Stun that was refused as well as the Def_Buf
  // that took hold.
  EXPECT_TRUE(aly.Psv_BufSet_Get(eBuf::Stun, false, 0, 0));
  EXPECT_TRUE(aly.Psv_BufSet_Get(eBuf::Def_Buf, true, 0, 0));
  EXPECT_TRUE(eny.Psv_BufRst_Get(true, 0, 0));
  // give() gets past the resistance that stopped Stun in Buf_Add above, which is why other tests
  // can use it without scripting draws.
  EXPECT_TRUE(give(eny, eBuf::Stun, 3));
  EXPECT_EQ(eny.Buf_GetTurn(eBuf::Stun), 3);
}

TEST_F(StatusEffects, MayFindNoPlace) {
  EXPECT_FALSE(give(aly, eBuf::Jamming, 3)) << "he stands on his own feet";
  EXPECT_EQ(told(aly), (Told{{eBuf::Jamming, eText::Disable}}));
  EXPECT_FALSE(give(aly, eBuf::Shield, 3)) << "of nobody's strength";
  EXPECT_FALSE(give(aly, eBuf::Sts_Up, 3));

  EXPECT_TRUE(give(aly, eBuf::Atk_Buf, 2));
  // A longer run replaces a shorter one instead of stacking. The 2 turns offered next are refused
  // because 3 are left, yet the giver's record still counts the attempt.
  EXPECT_TRUE(give(aly, eBuf::Atk_Buf, 3));
  told(aly);
  EXPECT_FALSE(give(aly, eBuf::Atk_Buf, 2, {.user = &eny}));
  EXPECT_EQ(aly.Buf_GetTurn(eBuf::Atk_Buf), 3);
  EXPECT_EQ(aly.Buf_GetEnableCnt(eBuf::Atk_Buf), 1);
  EXPECT_TRUE(eny.Psv_BufSet_Get(eBuf::Atk_Buf, true, 0, 0));

  // Acid stacks, each gift being an entry of its own, up to 10; the eleventh is refused.
  for (int i = 0; i < 10; ++i) EXPECT_TRUE(give(aly, eBuf::Acid, 1));
  EXPECT_FALSE(give(aly, eBuf::Acid, 1));
  EXPECT_EQ(aly.Buf_GetCntSplit(), 10);

  EXPECT_TRUE(give(eny, eBuf::Plus_Block, 2));
  // Drops the news of Plus_Block itself, so the empty list below proves that the blocked Def_Buf
  // is turned away without a word.
  told(eny);
  EXPECT_FALSE(give(eny, eBuf::Def_Buf, 2));
  EXPECT_EQ(told(eny), Told{});
  eny.SetDeath();
  EXPECT_FALSE(give(eny, eBuf::Fire, 2));
}

TEST_F(StatusEffects, WhoeverRidesNothingHasNoShareOfBP) {
  ASSERT_FALSE(aly.IsRideVarnek());
  EXPECT_EQ(aly.Sts_BP_GetRate(), 0);
}

TEST_F(StatusEffects, CountTheTurnsOfTheirOwner) {
  // skip_turn spares only a state that the owner gave itself. Def_Buf comes from the enemy, so the
  // same flag doesn't save it from the first update.
  give(aly, eBuf::Atk_Buf, 1, {.user = &aly, .skip_turn = true});
  give(aly, eBuf::Def_Buf, 1, {.user = &eny, .skip_turn = true});
  give(aly, eBuf::Stun, 1);
  aly.Buf_TurnUpdate(false);
  EXPECT_TRUE(aly.Buf_Enable(eBuf::Atk_Buf)) << "its own turn doesn't count yet";
  EXPECT_FALSE(aly.Buf_Enable(eBuf::Def_Buf));
  EXPECT_TRUE(aly.Buf_StopEnable());
  // The flag picks the group to count down: true ends the stun and leaves Atk_Buf alone, false
  // does the reverse.
  aly.Buf_TurnUpdate(true);
  EXPECT_FALSE(aly.Buf_StopEnable());
  EXPECT_TRUE(aly.Buf_Enable(eBuf::Atk_Buf));
  aly.Buf_TurnUpdate(false);
  EXPECT_FALSE(aly.Buf_Enable(eBuf::Atk_Buf));
}

TEST_F(StatusEffects, MoreBadTurnsBringABombCloser) {
  give(eny, eBuf::Bomb, 3, {.val = 50, .user = &aly});
  give(eny, eBuf::Fire, 3);
  give(eny, eBuf::Stun, 3);
  // Bombs count against the sign: -1 takes Fire from 3 to 2 but puts the Bomb back from 3 to 4.
  // Stun isn't touched.
  eny.Buf_Minus_TurnAdd(-1, true);
  EXPECT_EQ(eny.Buf_GetTurn(eBuf::Bomb), 4);
  EXPECT_EQ(eny.Buf_GetTurn(eBuf::Fire), 2);
  EXPECT_EQ(eny.Buf_GetTurn(eBuf::Stun), 3);
  EXPECT_FALSE(eny.m_buf_use_bomb);
  // 4 - 9 would be below zero, but the Bomb stops at 1 turn and is marked to go off.
  eny.Buf_Minus_TurnAdd(9, true);
  EXPECT_EQ(eny.Buf_GetTurn(eBuf::Bomb), 1);
  EXPECT_TRUE(eny.m_buf_use_bomb);
}

TEST_F(StatusEffects, AreTakenAwayInTheOrderOfTheirSlots) {
  for (int buf : {eBuf::Atk_Buf, eBuf::Def_Buf, eBuf::Stun, eBuf::Acid, eBuf::Fire})
    give(eny, buf, 3);
  told(eny);
  eny.Buf_ReleasePlus(1, false, true);
  // The entry with None announces the removal as a whole and comes before the state removed.
  EXPECT_EQ(told(eny), (Told{{eBuf::None, eText::Dispel}, {eBuf::Atk_Buf, eText::Dispel}}));
  EXPECT_TRUE(eny.Psv_BufRelease_Get(Util_Game::eBuf_Ext::Plus, 3, 4));
  EXPECT_EQ(eny.Buf_GetCnt(Util_Game::eBuf_Ext::Plus, false), 1);
  eny.Buf_ReleaseMinus(1, true, true, true);
  EXPECT_EQ(told(eny), (Told{{eBuf::None, eText::Cure}}));
  // Stun was given before Acid and still stays, so the order of giving alone doesn't decide what
  // goes.
  EXPECT_TRUE(eny.Buf_Enable(eBuf::Stun));
  EXPECT_FALSE(eny.Buf_Enable(eBuf::Acid));
  eny.Buf_ReleasePlus(9, true, false);
  EXPECT_TRUE(eny.Buf_Enable(eBuf::Def_Buf)) << "no effect is of that class";
  EXPECT_TRUE(eny.Buf_NeedSpriteUpdate());
}

TEST_F(StatusEffects, OnlyOneActsAtTheStartOfATurn) {
  constants(
      {{LoadDataManager::CONST_ACID_RATE, 10}, {LoadDataManager::CONST_AUTO_RECOVERY_RATE, 20}});
  auto start = [&] {
    // Both fields are put back so that each call processes the start of a turn from its beginning.
    btl.m_buf_init = true;
    btl.m_buf_proc_cut = 0;
    btl.Buf_Proc(false, 0);
  };
  eny.m_df_def = 100;
  aly.m_at_def = 60;
  for (int i = 0; i < 2; ++i) give(eny, eBuf::Acid, 3);
  give(eny, eBuf::Bomb, 1, {.val = 50, .user = &aly});
  give(eny, eBuf::Auto_Recovery, 3);
  // Acid comes first and is the only one to act: two stacks at 10 percent take 20. With it gone
  // the Bomb takes 50 percent of the attack of 60, so 80 falls to 50. Only without both does the
  // recovery give its 20.
  start();
  EXPECT_EQ(eny.m_hp, 80);
  eny.Buf_ReleaseSplit(2);
  start();
  EXPECT_EQ(eny.m_hp, 50);
  eny.Buf_Release(eBuf::Bomb);
  start();
  EXPECT_EQ(eny.m_hp, 70);
  give(eny, eBuf::Acid, 3);
  // One stack takes 10, more than the 5 left, which makes the death an overkill.
  eny.m_hp = 5;
  start();
  EXPECT_TRUE(eny.IsOverKill());
  EXPECT_TRUE(eny.Psv_Dead_Get(0, 0, 0));
}

TEST_F(StatusEffects, BombsBroughtToTheirEndGoOffBeforeTheNextState) {
  aly.m_at_def = 60;
  give(eny, eBuf::Bomb, 3, {.val = 50, .user = &aly});
  give(eny, eBuf::Bomb, 9, {.val = 10, .user = &aly});
  give(aly, eBuf::Bomb, 1, {.val = 50});
  btl.Buf_IsNeedUse();
  EXPECT_FALSE(btl.m_buf_need_use) << "those of a turn's start wait for it";
  // Brings the enemy's bombs from 3 and 9 turns to 1 and 7. The first now has to go off at once,
  // unlike the ally's, which had a single turn from the start.
  eny.Buf_Minus_TurnAdd(2, false);
  btl.Buf_IsNeedUse();
  ASSERT_TRUE(btl.m_buf_need_use);
  EXPECT_TRUE(btl.Buf_ProcNeedUse());
  // Only the first bomb went off, for 50 percent of 60. The other keeps its 7 turns, so the second
  // call finds nothing to do.
  EXPECT_EQ(eny.m_hp, 70);
  EXPECT_EQ(aly.m_hp, 100);
  EXPECT_EQ(eny.Buf_GetTurn(eBuf::Bomb), 7);
  EXPECT_FALSE(btl.Buf_ProcNeedUse());
  EXPECT_EQ(eny.m_hp, 70);
}

TEST_F(StatusEffects, AreToldOneAfterTheOther) {
  give(eny, eBuf::Fire, 3);
  give(eny, eBuf::Stun, 3);
  // Released before it was announced, Fire leaves no record, and a single Buf entry remains for
  // Stun.
  eny.Buf_Release(eBuf::Fire);
  eny.Buf_Sts_Add(eSts::AT, 20);
  eny.Buf_Unique_Add(eEff::B_Turn_Get, 0, false);
  eny.Buf_Unique_Add(eEff::B_Act_Counter_Calc, -5, true);
  btl.Buf_Upd();
  using eAct = BattleScene::eActView;
  std::vector<int> kinds;
  for (const sTurnViewData& view : btl.m_records.List()) kinds.push_back(view.m_kind);
  EXPECT_EQ(kinds,
            (std::vector<int>{eAct::Buf, eAct::Buf_Sts_UP, eAct::Get_Turn, eAct::Buf_Resist}));
  // Each step adds 0.3, and each earlier caption of the same target another 0.7.
  EXPECT_FLOAT_EQ(btl.m_records.List().at(1).m_delay, 0.3f + 0.7f);
  EXPECT_FLOAT_EQ(btl.m_records.List().at(2).m_delay, 0.6f + 1.4f);
  EXPECT_TRUE(std::ranges::all_of(btl.m_records.List(), &sTurnViewData::m_cam_move_skip));
  btl.Buf_Upd();
  EXPECT_EQ(btl.m_records.List().size(), 4u);
}

TEST_F(StatusEffects, OfTheFallenAreNoNewsAfterTheirRevival) {
  eny.Calc_Dmg(btl, &aly, 100, true, {});
  eny.Buf_AddList(eBuf::Fire, eText::Resist);
  eny.Buf_Unique_Add(eEff::B_Act_Counter_Calc, -30, false);
  // Buf_Upd runs at each stage: with the damage dealt, after the death is settled and after the
  // revival. News kept through any of them would show up as a caption at the end.
  btl.Buf_Upd();
  eny.Check_Dead(btl);
  btl.Buf_Upd();
  eny.Calc_Revival(btl, 50, 0);
  btl.Buf_Upd();
  EXPECT_TRUE(std::ranges::none_of(btl.m_records.List(), [](const sTurnViewData& view) {
    return view.m_proc == BattleScene::eTurnView::Show_Act;
  }));
}

// --- what conditions learn

TEST_F(StatusEffects, EventsAreUsedUpByOneConditionOnly) {
  eny.Psv_Set_ATGet(BattleScene::ATK_TYPE_NORMAL);
  eny.Psv_Set_ATGet(BattleScene::ATK_TYPE_SKL | BattleScene::ATK_TYPE_CANON);
  // The last two arguments name the condition that asks. Clearing for 7 and 3 below hides the
  // event from that one, while 7 and 2 still sees it.
  for (int val : {0, 1, 2, 5}) EXPECT_TRUE(eny.Psv_Get_ATGet(val, 7, 3)) << val;
  EXPECT_FALSE(eny.Psv_Get_ATGet(3, 7, 3));
  EXPECT_FALSE(eny.Psv_Get_ATGet(ePsv_TempAtk::Self_Guard, 7, 3));
  eny.SetGuard(true);
  EXPECT_TRUE(eny.Psv_Get_ATGet(ePsv_TempAtk::Self_Guard, 7, 3));
  eny.Psv_Clear_ATGet(7, 3);
  EXPECT_FALSE(eny.Psv_Get_ATGet(0, 7, 3));
  EXPECT_TRUE(eny.Psv_Get_ATGet(0, 7, 2));

  eny.SetupAtDead(ePsv_TempDead::Atk, Util_Game::eElem::Iron, true, 0);
  EXPECT_TRUE(eny.Psv_Dead_Get(ePsv_TempDead::Atk, 0, 0));
  EXPECT_TRUE(eny.Psv_Dead_Get(ePsv_TempDead::Elem_Iron, 0, 0));
  EXPECT_FALSE(eny.Psv_Dead_Get(ePsv_TempDead::Self, 0, 0));
  // The start of a turn forgets the recorded death, so even the question with 0 is answered with
  // no.
  eny.TurnInitialize();
  EXPECT_FALSE(eny.Psv_Dead_Get(0, 0, 0));
}

}  // namespace
