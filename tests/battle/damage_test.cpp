/*
 * Pins the arithmetic of damage, death, healing and machines on one ally and one enemy with round
 * stats. The fixture's hit() queues random draws, runs Chr_Root::Calc_Dmg_Val and checks that the
 * queue is used up. Calc_Dmg_Val just works out a number and leaves HP alone; Calc_Dmg takes the
 * HP. Death or the breaking of a machine may then wait for Check_Dead or Check_OverBreak, so the
 * order of these calls matters in the tests below.
 */
#include "battle/battle_test.h"

namespace {

class Damage : public BattleTest {
 protected:
  Damage() {
    user.m_at_def = 200;
    tgt.m_df_def = 100;
    tgt.m_hp = tgt.m_hp_max = 1000;
  }
  using sHit = Chr_Root::sHit;
  // Draws for the dodge, the spread and the critical hit, where they are made.
  Chr_Root::sHitRet hit(const sHit& set, std::vector<double> random = {99, 100, 99}) {
    draws(std::move(random));
    Chr_Root::sHitRet ret = Chr_Root::Calc_Dmg_Val(btl, user, tgt, set);
    // A draw left over means that a chance was not rolled. Chances succeed when the draw is below
    // them, so 99 stands for "no" and a spread of 100 leaves the damage unchanged.
    EXPECT_EQ(drawsLeft(), 0u);
    return ret;
  }
  Chr_Aly& user = ally(0);
  Chr_Eny& tgt = enemy(0);
};

// The plain hits fit half the attack less a quarter of the defence: 200 / 2 - 100 / 4 = 75, and
// 300 / 2 - 25 = 125 with atk_add. Power 10 gives 10 - 25, which ends at 0 and not below. is_pent
// takes the whole 200. A spread of 90 turns 75 into 67.5, cut to 67. With add_cr 20 a draw of 19
// is critical and 20 is not.
TEST_F(Damage, FollowsAttackDefenceSpreadAndCriticalHits) {
  EXPECT_EQ(hit({.pow = 100}).dmg, 75);
  EXPECT_EQ(hit({.is_pent = true, .pow = 100}).dmg, 200);
  EXPECT_EQ(hit({.pow = 100}, {99, 90, 99}).dmg, 67);
  EXPECT_EQ(hit({.pow = 100, .atk_add = 100}).dmg, 125);
  EXPECT_EQ(hit({.pow = 10}).dmg, 0);
  user.m_cr_at_def = 100;
  auto ret = hit({.pow = 100, .add_cr = 20}, {99, 100, 19});
  EXPECT_TRUE(ret.is_cr);
  EXPECT_EQ(ret.dmg, 150);
  EXPECT_TRUE(user.GetCR());
  EXPECT_EQ(hit({.pow = 100, .add_cr = 20}, {99, 100, 20}).dmg, 75);
}

// The hit rate is rolled before the dodge, and a miss ends the draws: rate 0 needs none, and 70
// fails on a draw of 70. With 69 the usual three draws follow. skip_dodge drops the dodge draw,
// which leaves two. A dodge, unlike a plain miss, is noted on both fighters.
TEST_F(Damage, MayMissAndBeDodged) {
  EXPECT_EQ(hit({.pow = 100, .hit_rate = 0}, {}).dmg, BattleScene::MISS_DMG);
  EXPECT_EQ(hit({.pow = 100, .hit_rate = 70}, {70}).dmg, BattleScene::MISS_DMG);
  EXPECT_FALSE(tgt.m_self_atk_tgt_enable) << "nobody was attacked yet";
  EXPECT_EQ(hit({.pow = 100, .hit_rate = 70}, {69, 99, 100, 99}).dmg, 75);
  tgt.m_dodge_def = 10;
  auto ret = hit({.is_atk_skl = true, .pow = 100}, {9});
  EXPECT_TRUE(ret.is_dodge);
  EXPECT_EQ(ret.dmg, BattleScene::MISS_DMG);
  EXPECT_TRUE(tgt.Psv_Get_DodgeSet(2, 0, 0));
  EXPECT_TRUE(user.Psv_Get_DodgeGet(2, 0, 0));
  EXPECT_EQ(hit({.pow = 100, .skip_dodge = true}, {100, 99}).dmg, 75);
}

// Guard halves the normal hit but not the share of HP. A cut above 100 % stops at 0 and does not
// heal. The added 1500 % counts as 999 %: 200 * 10.99 = 2198 and 100 * 10.99 = 1099. The limit of
// 10 % of 1000 HP holds a hit to 100. The fixed kind leaves 1 HP in spite of these, except under
// Shut_Down.
TEST_F(Damage, IsChangedOnItsWay) {
  struct Case {
    const char* what;
    std::function<void()> set;
    int normal, rate, fixed;  // of 200, of 10 % and down to 1 HP
  };
  for (const Case& c : {
           Case{"nothing", [] {}, 200, 100, 999},
           {"guard", [&] { tgt.SetGuard(true); }, 100, 100, 999},
           {"shut down", [&] { give(tgt, eBuf::Shut_Down, 1); }, 0, 0, 999},
           {"cut", [&] { lasting(tgt, eSts::Dmg_Cut, 25); }, 150, 100, 999},
           {"cut of more than all", [&] { lasting(tgt, eSts::Dmg_Cut, 150); }, 0, 100, 999},
           {"more", [&] { lasting(user, eSts::Dmg_Add, 1500); }, 2198, 1099, 999},
           {"limit", [&] { lasting(tgt, eSts::Dmg_Limit, 10); }, 100, 100, 999},
           {"shield",
            [&] {
              // The points are set after give(), so that the case rests on exactly 30: 200 - 30 =
              // 170.
              give(tgt, eBuf::Shield, 1, {.user = &user});
              tgt.m_buf_val_shield = 30;
            },
            170, 100, 999},
       }) {
    // Guard, status effects and lasting effects live in three places; one left over would change
    // the next case.
    tgt.SetGuard(false);
    tgt.Buf_Initialize();
    btl.m_psv_flg_list.clear();
    c.set();
    EXPECT_EQ(hit({.is_pent = true, .pow = 100}).dmg, c.normal) << c.what;
    EXPECT_EQ(hit({.skl_eff = eEff::B_Dmg_Rate, .pow = 10}, {99}).dmg, c.rate) << c.what;
    EXPECT_EQ(hit({.skl_eff = eEff::B_Dmg_Fix_HP, .pow = 1}, {99}).dmg, c.fixed) << c.what;
  }
}

// The shield holds 15 % of the user's attack of 200, so 30 points. A hit of 20 leaves 10, and a
// hit of 50 lets 40 through and ends the shield, though it was given for 3 turns.
TEST_F(Damage, AShieldLastsAsLongAsItsPoints) {
  give(tgt, eBuf::Shield, 3, {.user = &user, .sts_pow = Chr_Root::eStsUP::AT, .sts_val = 15});
  EXPECT_EQ(tgt.CalcDmgBuf(20), 0);
  EXPECT_EQ(tgt.m_buf_val_shield, 10);
  EXPECT_EQ(tgt.CalcDmgBuf(50), 40);
  EXPECT_FALSE(tgt.Buf_Enable(eBuf::Shield));
}

// With true, Calc_Dmg leaves a fighter at no HP alive until Check_Dead, which reports the death
// once and drops the status effects. The damage is credited in full, 1500 against 1000 HP. With
// false the death is settled at once. Reviving takes the enemy off the count again, but 1 % of 50
// HP rounds to 0 and revives nobody.
TEST_F(Damage, DeathIsSettledLaterAndCountedOnce) {
  give(tgt, eBuf::Acid, 3);
  EXPECT_EQ(tgt.Calc_Dmg(btl, &user, 1500, true, {}), 1);
  EXPECT_EQ(user.GetSklMainDmg(), 1500);
  EXPECT_TRUE(tgt.IsAlive());
  EXPECT_TRUE(tgt.Check_Dead(btl));
  EXPECT_FALSE(tgt.Check_Dead(btl));
  EXPECT_FALSE(tgt.IsAlive());
  EXPECT_FALSE(tgt.Buf_Enable(eBuf::Acid));
  EXPECT_EQ(btl.m_psv_proc_list.size(), 1u);
  EXPECT_EQ(btl.GetDeadEnyLength(), 1);

  EXPECT_EQ(tgt.Calc_Revival(btl, 25, 0), 250);
  EXPECT_EQ(btl.GetDeadEnyLength(), 0);
  tgt.Calc_Dmg(btl, nullptr, 250, false, {});
  EXPECT_FALSE(tgt.IsAlive());
  EXPECT_EQ(btl.GetDeadEnyLength(), 1);
  tgt.m_hp_max = 50;
  EXPECT_EQ(tgt.Calc_Revival(btl, 1, 0), 0);
  EXPECT_FALSE(tgt.IsAlive());
}

// A summon that waits counts neither as dead nor as revivable; Calc_Summon brings it in with 50 %
// of 1000 HP. Once beaten it is counted with false and left out with true.
TEST_F(Damage, SummonsWaitToBeCalledAndAreNeverRevived) {
  tgt.SummonSetup();
  EXPECT_EQ(btl.GetEnyDeadCnt(false), 0);
  EXPECT_EQ(tgt.Calc_Revival(btl, 100, 0), 0);
  EXPECT_EQ(tgt.Calc_Summon(btl, 50, false), 500);
  EXPECT_EQ(btl.GetEnyAliveCnt(), 1);
  tgt.Calc_Dmg(btl, nullptr, 500, false, {});
  EXPECT_EQ(btl.GetEnyDeadCnt(false), 1);
  EXPECT_EQ(btl.GetEnyDeadCnt(true), 0);
}

TEST_F(Damage, WhoVanishesIsNotBeaten) {
  give(tgt, eBuf::Fire, 3);
  tgt.Vanish();
  EXPECT_FALSE(tgt.IsAlive());
  EXPECT_EQ(tgt.Sts_HP_Get(), 0);
  EXPECT_FALSE(tgt.Buf_Enable(eBuf::Fire));
  EXPECT_EQ(btl.GetDeadEnyLength(), 0);
}

// Equal sides give a chance of 50. Half the strength gives a quarter of that, 12.5 cut to 12, so a
// draw of 11 kills and 12 does not. Resistance is a second draw: 39 is below 40 and saves the
// target.
TEST_F(Damage, InstantDeathWeighsBothSides) {
  auto power = [](Chr_Root& chr, int hp) {
    chr.m_hp_max = hp;
    chr.m_at_def = chr.m_df_def = chr.m_spd_def = 0;
  };
  auto dies = [&](std::vector<double> random) {
    draws(std::move(random));
    bool ret = Chr_Root::Calc_Death(btl, user, tgt);
    EXPECT_EQ(drawsLeft(), 0u);
    return ret;
  };
  power(user, 1000);
  power(tgt, 1000);
  EXPECT_TRUE(dies({49}));
  EXPECT_FALSE(dies({50}));
  power(user, 500);
  EXPECT_TRUE(dies({11}));
  EXPECT_FALSE(dies({12}));
  lasting(tgt, eSts::Rst_Death, 40);
  EXPECT_FALSE(dies({11, 39}));
  EXPECT_TRUE(dies({11, 40}));
}

// Stun lowers the rating from 1 to 0 and is still in force when low HP and Provocate raise it to
// 6.
TEST_F(Damage, TheAutomaticChoiceRatesTargets) {
  EXPECT_EQ(tgt.GetAutoTgtRatingVal(), 1);
  give(tgt, eBuf::Stun, 1);
  EXPECT_EQ(tgt.GetAutoTgtRatingVal(), 0);
  tgt.m_hp = 300;
  give(tgt, eBuf::Provocate, 1);
  EXPECT_EQ(tgt.GetAutoTgtRatingVal(), 6);
}

// --- machines take the damage of their riders

TEST_F(Damage, OfARiderGoesToTheMachineUntilItBreaks) {
  ride(user, 20);
  EXPECT_EQ(user.Calc_Dmg(btl, nullptr, 30, true, {}), 2);
  EXPECT_EQ(user.Sts_BP_Get(), 0);
  EXPECT_EQ(user.Sts_HP_Get(), 100);
  EXPECT_EQ(user.Check_OverBreak(btl), 0);
  EXPECT_EQ(user.Check_OverBreak(btl), -1);
  user.SetRideVarnek(true);
  EXPECT_FALSE(user.IsRideVarnek());
  user.Calc_Dmg(btl, nullptr, 30, true, {});
  EXPECT_EQ(user.Sts_HP_Get(), 70);
}

// The item restores 50 % of 99 BP, 49 after rounding down, and the rider stays mounted. It works
// once: the second break is final.
TEST_F(Damage, ARingSavesTheMachineOnce) {
  ride(user, 99);
  user.Status_AddItemVal(Util_Game::eItemEff::Vnk_Sacrifice_CT_Full, -1, 50);
  user.Calc_Dmg(btl, nullptr, 200, true, {});
  EXPECT_EQ(user.Check_OverBreak(btl), 1);
  EXPECT_EQ(user.Sts_BP_Get(), 49);
  EXPECT_TRUE(user.IsRideVarnek());
  user.Calc_Dmg(btl, nullptr, 200, true, {});
  EXPECT_EQ(user.Check_OverBreak(btl), 0);
}

TEST_F(Damage, HealsReachTheBodyOrTheMachine) {
  Chr_Aly& robot = ally(3);
  struct Case {
    Chr_Aly& aly;
    bool riding;
    int eff, hp, bp;
  };
  for (const Case& c : {Case{user, true, eEff::B_Heal, 10, 15},
                        {user, false, eEff::B_Heal, 15, 10},
                        {user, true, eEff::B_HP_Heal, 15, 10},
                        {user, false, eEff::B_BP_Heal, 10, 15},
                        {robot, false, eEff::B_Heal, 15, 0},
                        {robot, false, eEff::B_HP_Heal, 10, 0},
                        {robot, false, eEff::B_BP_Heal, 15, 0}}) {
    // ride() comes before SetRideVarnek because the machine must exist, with room for BP, even for
    // the cases on foot. The robot has no machine: it is healed by the plain and the BP kinds, not
    // by the HP kind.
    if (!c.aly.IsRock()) ride(c.aly, 100);
    c.aly.SetRideVarnek(c.riding);
    c.aly.m_hp = 10;
    c.aly.m_g_bp_def = c.aly.IsRock() ? 0 : 10;
    c.aly.Calc_HpHeal(btl, 5, c.eff, 0);
    EXPECT_EQ(c.aly.m_hp, c.hp) << c.eff;
    EXPECT_EQ(c.aly.m_g_bp_def, c.bp) << c.eff;
  }
}

}  // namespace
