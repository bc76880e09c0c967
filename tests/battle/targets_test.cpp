/*
 * Checks how the battle picks the targets of skills and passives. CalcTgt_Add appends slots to a
 * list chosen by kind and index, CalcTgt_IsFlg and CalcTgt_ProcPrev then thin that list by a
 * condition and a rate, and later effects can draw on lists filled earlier. The order of calls
 * therefore matters, and stale entries would change the result. GetDeriveSklTarget stands apart:
 * it returns a single slot for a skill that follows another.
 */
#include "battle/battle_test.h"
#include "data/psv_flg_ext.h"

namespace {

using T = BattleScene::eTgt;
using L = BattleScene::eTgt_List;
using R = Util_Game::eSkl_Range;

class Targets : public BattleTest {
 protected:
  // The slots found, enemies from 10 on.
  std::vector<int> find(Chr_Root& user, int e, int reached = BattleScene::eTgt_SklTgt::Main,
                        int kind = L::Skl_Flg, int p = 0) {
    // CalcTgt_Add adds to what is there, so the list starts empty. A search that reads the same
    // list it writes therefore finds nothing.
    btl.m_tgt_list[kind][p].clear();
    btl.CalcTgt_Add(kind, p, e, reached, user, -1);
    return list(kind, p);
  }
  std::vector<int> list(int kind, int p) {
    std::vector<int> slots;
    for (auto [slot, aly] : btl.m_tgt_list[kind][p]) slots.push_back(aly ? slot : 10 + slot);
    return slots;
  }
  Chr_Aly &a0 = ally(0), &a1 = ally(1), &a2 = ally(2);
  Chr_Eny &e0 = enemy(0), &e1 = enemy(1), &e2 = enemy(2), &summon = enemy(3);
  // The summon stands in slot 3, yet no search here returns it as 13.
  Targets() { summon.SummonSetup(); }
};

TEST_F(Targets, AreFoundByTheirKind) {
  a1.m_is_alive = e1.m_is_alive = false;
  a0.m_hp = 50;
  a2.m_hp = 20;
  e2.m_hp = 40;
  e2.m_at_def = 100;
  e0.m_at_def = 10;
  a0.m_killer_p = 2;
  a0.SetSelfAtkTgt(e2);
  // Chooses enemies 0, 1 and 2 for the Tgt kinds: Main reaches the first, Sub_Alive only the last
  // because enemy 1 has fallen.
  btl.CalcTgt_Skl_Add(a0, false, 0, 0);
  btl.CalcTgt_Skl_Add(a0, false, 1, 1);
  btl.CalcTgt_Skl_Add(a0, false, 2, 2);
  using S = BattleScene::eTgt_SklTgt;
  struct Case {
    Chr_Root& user;
    int e;
    std::vector<int> slots;
    int reached = S::Main;
  };
  // Sides are relative, so Eny means slots 0 and 2 for an enemy. The fallen a1 counts itself under
  // Aly but not under Aly_Alive. Aly_HP_Min_2 lists the weakest first, 20 HP before 50.
  // Tgt_Adjacent takes enemy 1 although it has fallen.
  for (const Case& c : {Case{a0, T::None, {}},
                        {a0, T::Self, {0}},
                        {a0, T::Self_Killer, {}},
                        {a0, T::Self_AtkTgt, {12}},
                        {a0, T::Aly, {0, 2}},
                        {a1, T::Aly, {0, 1, 2}},
                        {a1, T::Aly_Alive, {0, 2}},
                        {a0, T::Aly_Dead, {1}},
                        {e0, T::Aly_Dead, {11}},
                        {a0, T::Eny_Dead, {11}},
                        {a0, T::Eny, {10, 12}},
                        {a0, T::Eny_Alive, {10, 12}},
                        {e0, T::Eny, {0, 2}},
                        {a0, T::Aly_Self_Other, {2}},
                        {a0, T::Aly_HP_Min, {2}},
                        {a0, T::Aly_HP_Min_2, {2, 0}},
                        {a0, T::Eny_HP_Max, {10}},
                        {a0, T::Eny_HP_Min, {12}},
                        {a0, T::Eny_BtlPow_Max, {12}},
                        {a0, T::Eny_Plat, {0, 2}},
                        {a0, T::Chr_3, {2}},
                        {a0, T::Chr_2, {}},
                        {a0, T::Tgt, {10}},
                        {a0, T::Tgt, {10, 12}, S::All},
                        {a0, T::Tgt, {12}, S::Sub_Alive},
                        {a0, T::Tgt_Adjacent, {11}},
                        {a0, T::Tgt_Adjacent_Both, {10, 11}}})
    EXPECT_EQ(find(c.user, c.e, c.reached), c.slots) << c.e << " " << c.reached;
  // A draw is an index into the candidates: 1 of slots 0 and 2 is slot 2. Without the user only
  // slot 2 is left, at index 0.
  draws({1, 0});
  EXPECT_EQ(find(a0, T::Aly_Rnd), std::vector{2});
  EXPECT_EQ(find(a0, T::Aly_Rnd_SelfOther), std::vector{2});
  // Three draws pick 12, 12 and 10; the repeated target is listed once.
  draws({1, 1, 0});
  EXPECT_EQ(find(a0, T::Tgt_Rnd_3, S::All_Alive), (std::vector{12, 10}));
}

TEST_F(Targets, MayBeLeftToTheAutomaticChoice) {
  fillTable(data.m_skl, {{{"range", R::Eny}}, {{"range", R::Aly}}});
  // The range of the skill decides the side: the draw of 2 means enemy 2 for skill 0 and ally 2
  // for skill 1. No skill, -1, finds nobody.
  for (auto [skill, tgt] : {std::pair{0, 12}, {1, 2}, {-1, -1}}) {
    btl.m_tgt_list[L::Act_Proc][0].clear();
    draws({2});
    btl.CalcTgt_Add(L::Act_Proc, 0, T::AutoRating, 0, a0, skill);
    EXPECT_EQ(list(L::Act_Proc, 0), tgt == -1 ? std::vector<int>{} : std::vector{tgt});
  }
}

TEST_F(Targets, OfTheSecondEffectMayBeThoseOfTheFirst) {
  find(a0, T::Eny, 0, L::Skl_Flg, 0);
  EXPECT_EQ(find(a0, T::Flg, 0, L::Skl_Flg, 0), std::vector<int>{});
  find(a0, T::Eny, 0, L::Skl_Flg, 0);
  EXPECT_EQ(find(a0, T::Flg, 0, L::Skl_Proc, 0), (std::vector{10, 11, 12}));
  draws({2});
  EXPECT_EQ(find(a0, T::Flg_One, 0, L::Skl_Proc, 0), std::vector{12});
  // Eff_1 reads what the first effect hit, which Flg_One has just narrowed to 12, and not the
  // three that met the condition. For the first effect itself there is nothing to read.
  EXPECT_EQ(find(a0, T::Eff_1, 0, L::Skl_Flg, 1), std::vector{12});
  EXPECT_EQ(find(a0, T::Eff_1, 0, L::Skl_Flg, 0), std::vector<int>{});

  a0.SetActFixTgt(1, false, 0);
  a0.SetActFixTgt(1, false, 2);
  // A search for a passive neither gets the fixed targets nor takes them from the skill that asks
  // next.
  EXPECT_EQ(find(a0, T::FixTgt, 0, L::Psv_Flg, 0), std::vector<int>{});
  EXPECT_EQ(find(a0, T::FixTgt, 0, L::Skl_Flg, 0), (std::vector{10, 12}));
  EXPECT_FALSE(a0.IsActFixTgt(1));
}

TEST_F(Targets, AreThinnedByConditionsAndRates) {
  e1.m_hp = 10;
  auto thin = [&](int e) {
    find(a0, e);
    btl.CalcTgt_IsFlg(L::Skl_Flg, 0, e, ePsv_Flg::HP_Up, 50, 0, 5, a0);
    return list(L::Skl_Flg, 0);
  };
  // Enemy 1 has 10 HP and fails the condition of 50. Usually it alone drops out, but Eny_Alive_All
  // needs everyone to pass and empties the list.
  EXPECT_EQ(thin(T::Eny_Alive), (std::vector{10, 12}));
  EXPECT_EQ(thin(T::Eny_Alive_All), std::vector<int>{});

  find(a0, T::Eny);
  draws({});
  EXPECT_TRUE(btl.CalcTgt_ProcPrev(L::Skl_Flg, 0, 100));
  // One draw per target, which stays when the draw is below the rate: only 49 is under 50, so
  // enemy 1 remains. A rate of 100 above needs no draws.
  draws({50, 49, 50});
  EXPECT_TRUE(btl.CalcTgt_ProcPrev(L::Skl_Flg, 0, 50));
  EXPECT_EQ(list(L::Skl_Flg, 0), std::vector{11});
  EXPECT_FALSE(btl.CalcTgt_ProcPrev(L::Skl_Flg, 0, 0));

  // A passive uses up the event that it was waiting for.
  e2.Psv_Set_Guard();
  for (bool seen : {true, false}) {
    find(a0, T::Eny, 0, L::Psv_Flg);
    EXPECT_EQ(btl.CalcTgt_IsFlg(L::Psv_Flg, 0, T::Eny, ePsv_Flg::Guard, 0, 0, 1, a0), seen);
  }
}

TEST_F(Targets, OfASkillThatFollowsAnother) {
  struct Case {
    int root, next, tgt;
    std::vector<double> random;
  };
  // The slot of the first skill, 2, is kept when the next one aims at a single target on the same
  // side. After a change of side, or after a skill on all, a draw picks a new one. Self gives the
  // user's slot 1, and a group or everyone gives -1.
  for (const Case& c : {Case{R::Eny, R::Eny, 2, {}},
                        {R::Eny, R::Eny_Plat, 2, {}},
                        {R::Eny, R::Aly, 1, {1}},
                        {R::Aly, R::Aly, 2, {}},
                        {R::Aly, R::Eny, 1, {1}},
                        {R::Aly, R::Eny_Grp, -1, {}},
                        {R::Eny_All, R::Eny, 0, {0}},
                        {R::Eny_All, R::Self, 1, {}},
                        {R::Eny, R::Eny_All, -1, {}}}) {
    draws(c.random);
    EXPECT_EQ(btl.GetDeriveSklTarget(c.next, a1, c.root, 2, false, false), c.tgt)
        << c.root << " " << c.next;
    EXPECT_EQ(drawsLeft(), 0u);
  }
}

}  // namespace
