/*
 * Checks the numbers a fighter reports in battle and the lasting effects behind them. Tests set
 * base fields directly, add effects through lasting(), give() or PsvFlg_Add(), and compare what
 * the getters return. Lasting effects gather in btl.m_psv_flg_list, which the battle shares among
 * its fighters, so tests that loop over cases empty it each round. Rates come from constants() and
 * random results from draws(), both set up before the call that needs them.
 */
#include "battle/battle_test.h"
#include "data/load_data_manager.h"

namespace {

class CombatStats : public BattleTest {};

// Buffs and passives multiply: 100 with Atk_Buf at 25 and a passive of 20 gives 100 * 1.25 * 1.2 =
// 150, not 145. Fire with a passive of -20 gives 100 * 0.9 * 0.8 = 72. With raising off, the first
// pair leaves 100; with lowering off, Fire and the -20 drop out and 125 remains. Jamming halves
// the attack even with both switches off.
TEST_F(CombatStats, AttackFollowsWhatCounts) {
  constants({{LoadDataManager::CONST_ATK_BUF_RATE, 25},
             {LoadDataManager::CONST_FIRE_RATE, 10},
             {LoadDataManager::CONST_JAMMING_RATE, 50}});
  struct Case {
    std::vector<int> bufs;
    int passive;
    bool lowering, raising;
    int result;
  };
  for (const Case& c : {Case{{eBuf::Atk_Buf}, 20, true, true, 150},
                        {{eBuf::Atk_Buf}, 20, true, false, 100},
                        {{eBuf::Atk_Buf, eBuf::Fire}, -20, false, true, 125},
                        {{eBuf::Fire}, -20, true, false, 72},
                        {{eBuf::Jamming}, 0, false, false, 50}}) {
    // Passives left from the round before would otherwise be added to this one's.
    btl.m_psv_flg_list.clear();
    Chr_Eny& chr = enemy(0);
    chr.m_at_def = 100;
    lasting(chr, eSts::AT, c.passive);
    for (int buf : c.bufs) give(chr, buf, 3);
    EXPECT_EQ(chr.Sts_Atk_Get(btl, c.lowering, c.raising), c.result) << c.passive;
  }
}

TEST_F(CombatStats, JammingWeakensMachinesOnly) {
  constants({{LoadDataManager::CONST_JAMMING_RATE, 20}});
  Chr_Aly& aly = ally(0);
  ride(aly, 50);
  ASSERT_TRUE(give(aly, eBuf::Jamming, 3));
  // Both defence fields hold 100, so the drop to 80 comes from the jamming and not from reading
  // another field.
  aly.m_g_def_def = aly.m_df_def = 100;
  EXPECT_EQ(aly.Sts_Df_Get(btl), 80);
  aly.SetRideVarnek(false);
  EXPECT_EQ(aly.Sts_Df_Get(btl), 100);
}

TEST_F(CombatStats, CriticalDamageCountsItsBaseTwiceWithAPassive) {
  Chr_Eny& chr = enemy(0);
  chr.m_cr_at_def = 50;
  EXPECT_EQ(chr.Sts_CrAt_Get(btl), 50);
  // With a passive of 10 the answer is 50 + 50 + 10 = 110; without one the base counts once.
  lasting(chr, eSts::CR_AT, 10);
  EXPECT_EQ(chr.Sts_CrAt_Get(btl), 110);
}

TEST_F(CombatStats, BreakLowersTheMaximumByAtMostSeventyPercent) {
  Chr_Eny& chr = enemy(0);
  chr.m_hp_max = 500;
  chr.m_hp = 400;
  // The request of 1000 is cut to 70 percent of 500, which is 350. The 400 HP no longer fit under
  // the lowered maximum and read as 500 - 350 = 150.
  chr.Sts_HP_SetBreak(1000);
  EXPECT_EQ(chr.Sts_HP_GetBreak(), 350);
  EXPECT_EQ(chr.Sts_HP_Get(), 150);
  // The break stops at zero, so the maximum returns to 500 and no higher. The HP cut off by the
  // break don't come back with it.
  chr.Sts_HP_AddBreak(-1000);
  EXPECT_EQ(chr.Sts_HP_GetMax(), 500);
  EXPECT_EQ(chr.Sts_HP_Get(), 150);
}

TEST_F(CombatStats, SkillsFollowOtherStats) {
  using eUP = Chr_Root::eStsUP;
  Chr_Aly& aly = ally(0);
  aly.m_hp_max = 200;
  aly.m_hp = 50;
  aly.m_at_def = 200;
  auto value = [&](int type) { return aly.Sts_GetSklVal(btl, type, true, true, true); };
  EXPECT_EQ(value(eUP::HP_Down), 150);
  EXPECT_EQ(value(eUP::HP_Rate), 25);
  // From here the same types answer for the machine. HP_Rate turns from the share left (50 of 200
  // is 25) into the loss, 100 - 30 = 70.
  ride(aly, 100);
  aly.m_g_bp_def = 30;
  EXPECT_EQ(value(eUP::HP_Rate), 70) << "what the machine has lost";
  EXPECT_EQ(value(eUP::HP_Down), 70);
  EXPECT_EQ(value(eUP::BP), 30);
}

TEST_F(CombatStats, TellEveryStatBySeveralNumbers) {
  using eUP = Chr_Root::eStsUP;
  Chr_Eny& chr = enemy(0);
  ally(0).m_is_alive = false;
  chr.m_level = 7;
  chr.m_hp = 57;
  chr.m_at_def = 10;
  chr.m_df_def = 20;
  chr.m_spd_def = 30;
  chr.m_split_def = 40;
  chr.m_dodge_def = 50;
  chr.m_cr_def = 60;
  chr.m_cr_at_def = 70;
  chr.m_tec_def = 80;
  chr.m_intel_def = 90;
  std::vector<int> values;
  // Both loops step through the enumerators by number, so inserting or moving one changes the
  // expected lists. The base fields hold different numbers to make a mixed-up stat visible.
  for (int type = eUP::None; type <= eUP::BP_Rate; ++type)
    values.push_back(chr.Sts_GetSklVal(btl, type, true, true, true));
  EXPECT_EQ(values, (std::vector{0, 7, 100, 57, 57, 4, 10, 20, 30, 90, 950, 1, 0, 0, 0}));
  values.clear();
  for (int sts = eSts::AT; sts <= eSts::AT_DF; ++sts) values.push_back(chr.StsEff_ConvToSts(sts));
  EXPECT_EQ(values, (std::vector{10, 20, 30, 40, 50, 60, 70, 80, 90, 0}));

  // The argument is taken as the HP themselves, out of 100, and not as a change to the 57. The
  // result stays between 0 and 1.
  EXPECT_FLOAT_EQ(chr.Sts_HP_GetRate_Virtual(25), 0.25f);
  EXPECT_FLOAT_EQ(chr.Sts_HP_GetRate_Virtual(-25), 0);
  EXPECT_FLOAT_EQ(chr.Sts_HP_GetRate_Virtual(125), 1);
  EXPECT_EQ(chr.GetActOrderVal(btl), 30);
  // Guarding adds 1000000 to the speed of 30.
  chr.Act_Setup(BattleScene::eAct::Guard, -1, false, false, false, 0, 0, false);
  EXPECT_EQ(chr.GetActOrderVal(btl), 1000030);
}

TEST_F(CombatStats, SPGrowWithTheirMaximum) {
  Chr_Eny& chr = enemy(0);
  chr.m_sp = 90;
  chr.m_sp_max = 100;
  // 90 + 30 passes the maximum of 100, so the maximum rises to 120 instead of cutting the gain.
  chr.Sts_SP_Add(30);
  EXPECT_EQ(chr.Sts_SP_GetMax(), 120);
  chr.Sts_SP_Lost(80);
  EXPECT_EQ(chr.Sts_SP_GetPrev(), 120);
  EXPECT_TRUE(chr.Sts_SP_UseSklLost(0)) << "skills cost none";
  EXPECT_EQ(chr.Sts_SP_Get(), 40);
  chr.Sts_Stamina_AddDef(5);
  EXPECT_EQ(chr.Calc_SpHeal_TurnEnd(), 5);
  // The return value is the amount asked for, 500, although the SP only climb from 45 to the
  // maximum of 120.
  EXPECT_EQ(chr.Calc_SpHeal(500, false, true), 500);
  EXPECT_EQ(chr.Sts_SP_GetPrev(), 45);
  EXPECT_EQ(chr.Sts_SP_Get(), 120);
}

TEST_F(CombatStats, CountersChangeWhenShownAndMayResist) {
  Chr_Eny& chr = enemy(0);
  chr.m_acter_proc_counter = 70;
  chr.m_split_def = 30;
  // A draw below m_split_def resists: 29 is under 30 and the change is 0, while 30 lets it through
  // and gives 40 - 70 = -30.
  draws({29});
  EXPECT_EQ(chr.Sts_Acter_Proc_Counter_Set(40, btl), 0);
  draws({30});
  EXPECT_EQ(chr.Sts_Acter_Proc_Counter_Set(40, btl), -30);
  chr.Sts_Acter_Proc_Counter_Add(20, btl);  // gains aren't resisted
  EXPECT_EQ(drawsLeft(), 0u);
  // Still 70, because the -30 and the +20 wait in a queue until Get_Unique_Buf_First hands them
  // out.
  EXPECT_EQ(chr.Sts_Acter_Proc_Counter_Get(), 70);
  std::vector<int> told;
  // Takes the changes oldest first until none is left; 999 marks the resisted one, which is queued
  // too.
  while (auto change = chr.Get_Unique_Buf_First())
    told.push_back(change->m_resist ? 999 : change->m_value);
  EXPECT_EQ(told, (std::vector{999, -30, 20}));
}

class LastingEffects : public BattleTest {
 protected:
  int sum(const Chr_Root& chr, int sts, bool minus = true, bool plus = true) {
    return btl.PsvFlg_ExistsFlgSts(sts, chr, 2, minus, plus);
  }
};

TEST_F(LastingEffects, AddUpWithinTheirLimits) {
  Chr_Eny& chr = enemy(0);
  chr.m_hp = 50;
  lasting(chr, eSts::DF, 30);
  lasting(chr, eSts::DF, -10);
  lasting(chr, eSts::DF, 1, eEff::C_Sts_RateUp);
  lasting(chr, eSts::DF, 5, eEff::C_Sts_DeadCnt);
  // back() is the DeadCnt effect just added, so this line must follow it directly. That effect
  // contributes this 7 and not its own 5.
  btl.m_psv_flg_list.back().m_val_3 = 7;
  EXPECT_EQ(sum(chr, eSts::DF), 30 - 10 + 50 + 7);
  EXPECT_EQ(sum(chr, eSts::DF, false), 87);
  EXPECT_EQ(sum(chr, eSts::DF, true, false), -10);
  // One disabling effect silences the whole sum, whatever else is in the list.
  lasting(chr, eSts::DF, 0, eEff::C_Sts_Disable);
  EXPECT_EQ(sum(chr, eSts::DF), 0);

  EXPECT_EQ(sum(chr, eSts::Dmg_Limit), 0);
  // Limits don't add up: 80 and 60 give 60, not 140. Without a limit the answer is 0.
  for (int limit : {80, 60}) lasting(chr, eSts::Dmg_Limit, limit);
  EXPECT_EQ(sum(chr, eSts::Dmg_Limit), 60);
}

TEST_F(LastingEffects, OnSeveralTargetsCoverTheirSide) {
  Chr_Aly &source = ally(0), &other = ally(1);
  enemy(0);
  Chr_Eny& second = enemy(0);
  sPsvFlg flg{.m_user_aly = true,
              .m_user_p = 0,
              .m_tgt_aly = true,
              .m_tgt_p = 1,
              .m_tgt_all = true,
              .m_eff = eEff::C_Sts,
              .m_val_1 = eSts::AT,
              .m_val_2 = 10};
  btl.PsvFlg_Add(flg);
  EXPECT_EQ(sum(source, eSts::AT), 0);
  EXPECT_EQ(sum(other, eSts::AT), 10);
  flg.m_tgt_aly = false;
  btl.PsvFlg_Add(flg);
  EXPECT_EQ(sum(second, eSts::AT), 10);
  // An effect on all allies passes over its user, as the 0 above shows, unless this second flag is
  // set too.
  flg.m_tgt_aly = flg.m_tgt_all_including_self = true;
  btl.PsvFlg_Add(flg);
  EXPECT_EQ(sum(source, eSts::AT), 10);
}

TEST_F(LastingEffects, GrowWhenGivenAgainOnlyWhereTheyMay) {
  Chr_Aly& source = ally(0);
  btl.m_tgt_list[BattleScene::eTgt_List::Skl_Proc][0] = {{0, true}};
  for (auto [eff, twice] : {std::pair{eEff::C_Sts, 10}, {eEff::C_Sts_SklDup, 20}}) {
    btl.m_psv_flg_list.clear();
    for (int use = 0; use < 2; ++use)
      btl.CalcSkl_SubProc(BattleScene::eTgt_List::Skl_Proc, 0, source,
                          {.id = 0, .eff = eff, .val = {eSts::AT, 10, 0}, .turn = 3});
    // Giving the effect again never adds a second entry; only C_Sts_SklDup lets the value of the
    // existing one grow from 10 to 20.
    ASSERT_EQ(btl.m_psv_flg_list.size(), 1u);
    EXPECT_EQ(sum(source, eSts::AT), twice);
  }
}

TEST_F(LastingEffects, CountTheTurnsOfTheirSource) {
  auto add = [&](bool psv, bool counts, int user, int turns) {
    btl.PsvFlg_Add({.m_is_psv = psv,
                    .m_user_aly = true,
                    .m_user_p = user,
                    .m_skl_turn = turns,
                    .m_psv_calc_turn = counts});
  };
  add(false, false, 0, 2);
  add(false, false, 0, BattleScene::PSV_FLG_SKL_TURN_INFINIT);
  add(false, false, 1, 1);
  add(true, true, 0, 1);
  add(true, false, 0, 1);
  // Counts one turn for ally 0. The passive that counts turns ends at once, the entry of 2 at the
  // second call. The endless one, ally 1's and the passive that doesn't count stay for good, which
  // leaves 3.
  btl.PsvFlg_SklTurnProc(true, 0);
  EXPECT_EQ(btl.m_psv_flg_list.size(), 4u);
  btl.PsvFlg_SklTurnProc(true, 0);
  EXPECT_EQ(btl.m_psv_flg_list.size(), 3u);
  btl.PsvFlg_SklTurnProc(true, 0);
  EXPECT_EQ(btl.m_psv_flg_list.size(), 3u);
}

}  // namespace
