/*
 * Runs skills through BattleScene, from one step of damage, healing or status effects up to whole
 * actions with several targets. The helpers enter at three depths: dmg() calls CalcSkl_Dmg alone,
 * atOnce() one further effect through CalcSkl_SubProc, and act() a full Calc_Act_Attack. Skills
 * come from the table that skills() fills, with the row number as id, and results are read from
 * the fighters, from btl.m_psv_flg_list or from the records for display. Draws are queued in the
 * order in which the code rolls them.
 */
#include "battle/battle_test.h"
#include "data/psv_flg_ext.h"

namespace {

using T = BattleScene::eTgt;
using eNum = BattleScene::eViewCtrl_Num;

class Skills : public BattleTest {
 protected:
  Skills() {
    // With an attack of 100, the power of a skill reads directly as its damage in these tests: 100
    // hits for 100, 57 for 57.
    user.m_at_def = 100;
    for (Chr_Eny* chr : {&eny, &other}) chr->m_hp = chr->m_hp_max = 1000;
  }
  // Hits without dodges, with a spread of 100 and nothing critical.
  void hits(int count, int critical = 99) {
    std::vector<double> random;
    for (int i = 0; i < count; ++i)
      for (int draw : {99, 100, critical}) random.push_back(draw);
    draws(random);
  }
  bool dmg(const BattleScene::sSklStep& step) {
    // CalcSkl_Dmg reports through this flag, so it starts afresh for each call.
    all_miss = false;
    return btl.CalcSkl_Dmg(user, eny, all_miss, step);
  }
  // The numbers shown so far: kind, value, effect.
  std::vector<std::array<int, 3>> numbers() {
    std::vector<std::array<int, 3>> all;
    for (const sTurnViewData& view : btl.m_records.List())
      if (view.m_proc == BattleScene::eTurnView::Show_Num)
        all.push_back({view.m_kind, view.m_val, view.m_eff_id});
    // Reading empties the records, so a second call shows just what came after the first.
    btl.m_records.ViewCtrl_Reset();
    return all;
  }
  void skills(std::vector<TableRow> rows) { fillTable(data.m_skl, rows); }
  // An action takes two calls: the first stores who does what to whom, the second carries it out
  // from there.
  void act(int skl_id, Chr_Root& tgt) {
    btl.Calc_SetChrAct_Atk(user, skl_id, false, tgt.IsAly(), tgt.GetChrP(), BattleScene::eAct::Skl);
    btl.Calc_Act_Attack(user, {.act = BattleScene::eAct::Skl});
  }
  // The first of the further effects of skill 0, on the first enemy alone.
  void atOnce(int eff, std::array<int, 3> val, const TgtList& tgts = {{0, false}}, int turn = 3) {
    // CalcSkl_SubProc takes no targets as an argument; they have to be in this list first. An
    // entry is the place and whether it is an ally, so {0, false} is the first enemy.
    btl.m_tgt_list[BattleScene::eTgt_List::Skl_Proc][0] = tgts;
    btl.CalcSkl_SubProc(BattleScene::eTgt_List::Skl_Proc, 0, user,
                        {.id = 0, .eff = eff, .val = val, .turn = turn});
  }
  bool all_miss = false;
  Chr_Aly& user = ally(0);
  Chr_Eny &eny = enemy(0), &other = enemy(1);
};

// The extra power is added to the 100. Two stacks of Acid bring 2 * 50, so 200. The enemy stands
// at 300 of 1000 HP, which is 30 %: the line of -30 means "at most 30 %" and adds 50, while 31
// means "at least 31 %" and adds nothing. One earlier hit on the same target adds 50.
TEST_F(Skills, HavePowersOfTheirOwnKinds) {
  skills({{{"type", 0}}});
  eny.m_hp = 300;
  give(eny, eBuf::Acid, 3);
  give(eny, eBuf::Acid, 3);
  btl.Skl_Add_SameTgtHit(eny);
  user.Act_AddTgt(0);
  user.Act_AddTgt(1);
  struct Case {
    int eff;
    std::array<int, 3> pow;
    int dmg;
  };
  for (const Case& c : {Case{eEff::B_Dmg, {100, 0, 0}, 100},
                        {eEff::B_Dmg_Buf, {100, eBuf::Acid, 50}, 200},
                        {eEff::B_Dmg_HPLine, {100, -30, 50}, 150},
                        {eEff::B_Dmg_HPLine, {100, 31, 50}, 100},
                        {eEff::B_Dmg_SameTgt, {100, 50, 0}, 150},
                        {eEff::B_Dmg_Tgt_Cnt_Rate, {100, 50, 10}, 135}}) {
    // Both are set again for each case, since the hit lowers HP, on which the HP line depends, and
    // the list of earlier hits must hold just one.
    eny.m_hp = 300;
    btl.m_skl_same_tgt_hit_eny = {0};
    hits(1);
    EXPECT_TRUE(dmg({.skl_main = true, .id = 0, .eff = c.eff, .pow = c.pow}));
    EXPECT_EQ(300 - eny.m_hp, c.dmg) << c.eff;
  }
}

// The first hit is dodged on a draw of 0 and takes no more draws. The second does 100, and the
// third is critical on 0, below a chance of 1, and does 200. The critical one alone comes with
// effect 135, for which the effect table must be long enough.
TEST_F(Skills, TellWhatEachHitDid) {
  skills({{{"type", 0}, {"elem", Util_Game::eElem::Water}}});
  fillTable(data.m_eff, std::vector<TableRow>(140, {{"prefab", "flash"}}));
  user.m_cr_at_def = 100;
  eny.m_dodge_def = 50;
  draws({0, 99, 100, 99, 99, 100, 0});
  user.m_cr_def = 1;
  EXPECT_TRUE(
      dmg({.skl_main = true, .id = 0, .eff = eEff::B_Dmg, .pow = {100, 0, 0}, .hit_cnt = 3}));
  EXPECT_FALSE(all_miss);
  EXPECT_EQ(numbers(),
            (std::vector<std::array<int, 3>>{{eNum::Miss, TurnRecords::NUMBER_KIND_MISS, -1},
                                             {eNum::Dmg, 100, -1},
                                             {eNum::Dmg_Big, 200, 135}}));
  EXPECT_EQ(eny.m_hp, 700);
  // One dodged hit of three is enough to mark the target as missed, while all_miss stays false. It
  // turns true, and CalcSkl_Dmg returns false, when both hits of the next skill fail.
  EXPECT_TRUE(btl.m_calc_temp.m_tgt_list.back().m_is_miss);

  draws({0, 49});
  EXPECT_FALSE(
      dmg({.skl_main = true, .id = 0, .eff = eEff::B_Dmg, .pow = {100, 0, 0}, .hit_cnt = 2}));
  EXPECT_TRUE(all_miss);
}

// Absorbing turns the 100 damage into healing, from 500 to 600 HP, and shows it as such.
TEST_F(Skills, MayBeAbsorbedAndDrained) {
  skills({{{"type", 0}}});
  eny.m_hp = 500;
  lasting(eny, 0, 0, eEff::C_Dmg_Absorb);
  hits(1);
  dmg({.id = 0, .eff = eEff::B_Dmg, .pow = {100, 0, 0}});
  EXPECT_EQ(eny.m_hp, 600);
  EXPECT_EQ(numbers().front()[0], eNum::HP_Heal);

  // Without this the enemy would still absorb, and the next hit could not be measured as damage.
  // The drain is 11.4 of 57, cut to 11.
  btl.m_psv_flg_list.clear();
  user.m_hp = 10;
  hits(1);
  dmg({.id = 0, .eff = eEff::B_Dmg_Blood, .pow = {57, 20, 0}});
  EXPECT_EQ(user.m_hp, 21) << "20 % of 57";

  // An ally that absorbs is healed just the same.
  lasting(user, 0, 0, eEff::C_Dmg_Absorb);
  eny.m_at_def = 30;
  hits(1);
  btl.CalcSkl_Dmg(eny, user, all_miss, {.id = 0, .eff = eEff::B_Dmg, .pow = {100, 0, 0}});
  EXPECT_EQ(user.m_hp, 51);
}

// The hit of 100 takes the last 50 HP, but the enemy stays alive for now with IsOverKill set. The
// kill counter and the passives on both sides know of it already, so effects later in the same
// skill can use it.
TEST_F(Skills, SettleDeathsLaterButCountThem) {
  skills({{{"type", 0}}});
  eny.m_hp = 50;
  hits(1);
  dmg({.id = 0, .eff = eEff::B_Dmg, .pow = {100, 0, 0}});
  EXPECT_TRUE(eny.IsAlive());
  EXPECT_TRUE(eny.IsOverKill());
  EXPECT_EQ(btl.m_skl_kill_cnt, 1);
  EXPECT_TRUE(user.Psv_Get_KillTgt(0, 0, 5));
  EXPECT_TRUE(eny.Psv_Dead_Get(ePsv_TempDead::Atk, 0, 5));

  draws({49});
  user.m_at_def = other.m_at_def;
  btl.CalcSkl_Death(user, other, {.id = 0, .pow = {1, 0, 0}});
  EXPECT_TRUE(other.IsOverKill()) << "nothing resists this one";
}

// HP_Heal_AlyDead gives 10 and 20 more for the one fallen ally. HP_Heal_Dmg gives 50 % of the 80
// damage done, so 40, or 20 when the second value shares it among two targets. HP_Heal_LostHP
// takes from the user the 25 it gives. A plain heal does nothing for the fallen; that takes
// CalcSkl_Revival.
TEST_F(Skills, HealInManyWays) {
  Chr_Aly &hurt = ally(1), &fallen = ally(2);
  fallen.m_is_alive = false;
  fallen.m_hp = 0;
  struct Case {
    int eff;
    std::array<int, 3> pow;
    int hp, paid;
  };
  for (const Case& c : {Case{eEff::B_Heal, {30, 0, 0}, 31, 0},
                        {eEff::B_HP_Heal_AlyDead, {10, 20, 0}, 31, 0},
                        {eEff::B_HP_Heal_Dmg, {50, 0, 0}, 41, 0},
                        {eEff::B_HP_Heal_Dmg, {50, 1, 0}, 21, 0},
                        {eEff::B_HP_Heal_LostHP, {25, 0, 0}, 26, 25}}) {
    // HP of both and the damage done are set anew, as the last kind of heal costs the user HP and
    // each result is measured from 100 and from 1.
    user.m_hp = 100;
    hurt.m_hp = 1;
    user.m_skl_main_dmg = 80;
    btl.CalcSkl_Heal_HP(user, hurt, {.eff = c.eff, .pow = c.pow, .tgt_len = 2});
    EXPECT_EQ(hurt.m_hp, c.hp) << c.eff;
    EXPECT_EQ(100 - user.m_hp, c.paid) << c.eff;
  }
  EXPECT_FALSE(btl.CalcSkl_Heal_HP(user, fallen, {.eff = eEff::B_Heal, .pow = {30, 0, 0}}));
  EXPECT_TRUE(btl.CalcSkl_Revival(user, fallen, {.pow = {40, 0, 0}}));
  EXPECT_EQ(fallen.m_hp, 40);
}

TEST_F(Skills, HaveTwoMoreEffectsUnlessAllWasDodged) {
  // Burns what it hits, and lowers the defence of all for three turns of the user.
  TableRow burn{{"type", 0},
                {"calc", eEff::B_Dmg},
                {"val0", 100},
                {"eff0_type", eEff::A_Fire},
                {"eff0_flg_tgt", T::Tgt},
                {"eff0_tgt", T::Flg},
                {"eff0_turn", 3},
                {"eff1_type", eEff::C_Sts},
                {"eff1_flg_tgt", T::Eny_Alive},
                {"eff1_tgt", T::Flg},
                {"eff1_turn", 3},
                {"eff1_val0", eSts::DF},
                {"eff1_val1", -50}};
  skills({burn});
  eny.m_dodge_def = 50;
  // The one hit is dodged, so neither further effect happens, not even the one for all living
  // enemies, who had nothing to dodge.
  draws({0});
  act(0, eny);
  EXPECT_FALSE(eny.Buf_Enable(eBuf::Fire));
  EXPECT_TRUE(btl.m_psv_flg_list.empty());

  // Three draws for the hit and a fourth for the fire. Fire reaches the target alone; the lowered
  // defence is stored once with m_tgt_all set, not once per enemy.
  draws({99, 100, 99, 99});
  act(0, eny);
  EXPECT_TRUE(eny.Buf_Enable(eBuf::Fire));
  EXPECT_FALSE(other.Buf_Enable(eBuf::Fire));
  EXPECT_TRUE(btl.Skl_Check_Eff1Ret(eny));
  ASSERT_EQ(btl.m_psv_flg_list.size(), 1u);
  EXPECT_TRUE(btl.m_psv_flg_list[0].m_tgt_all);
  EXPECT_EQ(btl.CalcTgt_Skl_GetCnt(user, 2), 2);
  draws({99, 100, 99, 99});
  act(0, eny);
  EXPECT_EQ(btl.m_psv_flg_list.size(), 1u) << "it doesn't add up";
}

// All three stacks that count as Minus_Bad become Bomb, and the second enemy, who has none, gets
// none.
TEST_F(Skills, TurnStatusEffectsIntoOthers) {
  for (int buf : {eBuf::Fire, eBuf::Acid, eBuf::Acid}) give(eny, buf, 3);
  // One empty row is enough: atOnce() names skill 0, which must exist, and brings the values
  // itself.
  skills({{}});
  auto run = [&](int eff, std::array<int, 3> val) { atOnce(eff, val, {{0, false}, {1, false}}); };
  run(eEff::A_Change_Buf_Buf, {Util_Game::eBuf_Ext::Minus_Bad, eBuf::Bomb, 50});
  EXPECT_EQ(eny.Buf_GetEnableCnt(eBuf::Bomb), 3);
  EXPECT_FALSE(eny.Buf_Enable(eBuf::Acid));
  EXPECT_FALSE(other.Buf_MinusEnable(true, true, false));

  draws({0, 0, 1});
  run(eEff::B_Cure, {-3, 0, 0});
  EXPECT_EQ(eny.Buf_GetEnableCnt(eBuf::Bomb), 1);

  // The two enemies resist or not by one draw each; 99 lets the effect through. The user gains
  // what both lose: 2 * 20 = 40.
  draws({99, 99});
  run(eEff::B_Act_Counter_Absorb, {20, 0, 0});
  EXPECT_EQ(user.m_acter_plus_minus, 40);
  EXPECT_EQ(eny.m_acter_plus_minus, -20);
  run(eEff::B_Turn_Get, {});
  EXPECT_TRUE(other.CanReact());
}

// The enemy carries six stacks, two good and four bad, and Acid counts twice. So Plus changes 2
// and Minus 4; Minus_StopSkip changes 3, as it leaves out the Stun that Stop takes. Effects not
// present, and numbers that name no group, change nothing.
TEST_F(Skills, TurnWholeGroupsOfStatusEffectsIntoOthers) {
  using Group = Util_Game::eBuf_Ext;
  skills({{}});
  // The unary plus turns the enumerators into int, so that the pairs share one type, as the list
  // in a range-for needs.
  for (auto [from, cnt] : {std::pair{+eBuf::Fire, 1},
                           {+eBuf::Elec, 0},
                           {+Group::Plus_Buf, 0},
                           {+Group::Minus_DeBuf, 0},
                           {+Group::Plus_Sup, 2},
                           {+Group::Minus_Bad, 4},
                           {+Group::Plus, 2},
                           {+Group::Minus, 4},
                           {+Group::Stop, 1},
                           {+Group::Split_Dmg, 2},
                           {+Group::Minus_StopSkip, 3},
                           {139, 0}}) {
    eny.Buf_Initialize();
    for (int buf : {eBuf::Atk_Buf, eBuf::Provocate, eBuf::Fire, eBuf::Stun, eBuf::Acid, eBuf::Acid})
      give(eny, buf, 3);
    // The result of the effect is kept per target until it is reset; a success from the case
    // before would hide a failure here.
    btl.Skl_Reset_Eff1Ret();
    atOnce(eEff::A_Change_Buf_Buf, {from, eBuf::Bomb, 50});
    EXPECT_EQ(eny.Buf_GetEnableCnt(eBuf::Bomb), cnt) << from;
    // The stacks are exchanged one for one: whatever the group, the enemy still has six.
    EXPECT_EQ(eny.Buf_GetCntPlus(true, true) + eny.Buf_GetCntMinus(true, true, false), 6) << from;
    EXPECT_EQ(btl.Skl_Check_Eff1Ret(eny), cnt > 0) << from;
  }
}

// The turns are those of Atk_Buf, Fire, Stun and Bomb, 3 at the start. A count of 9 takes what
// there is, within its own kind. Bomb runs the other way from the bad effects: B_Buf_Minus_Turn
// with 2 makes Fire and Stun last 5 turns, but brings the Bomb down to 1. SkipStop leaves Stun
// alone, and with -3 ends Fire and gives the Bomb 6.
TEST_F(Skills, ShortenAndLengthenStatusEffects) {
  skills({{}});
  struct Case {
    int eff, val;
    std::array<int, 4> turns;
  };
  constexpr std::array BUFS = {eBuf::Atk_Buf, eBuf::Fire, eBuf::Stun, eBuf::Bomb};
  for (const Case& c : {Case{eEff::B_Cure, 1, {3, 0, 3, 3}},
                        {eEff::B_Dispel, 9, {0, 3, 3, 3}},
                        {eEff::B_Cure_Stop, 9, {3, 3, 0, 3}},
                        {eEff::B_Buf_Plus_Turn, 2, {5, 3, 3, 3}},
                        {eEff::B_Buf_Minus_Turn, 2, {3, 5, 5, 1}},
                        {eEff::B_Buf_Minus_Turn_SkipStop, -3, {3, 0, 3, 6}},
                        {eEff::B_Buf_LostTurn, 0, {3, 3, 3, 1}},
                        {eEff::B_Buf_LostTurn, 1, {3, 3, 3, 3}}}) {
    eny.Buf_Initialize();
    // A Bomb with one turn left sets this mark, so it is cleared for each case; otherwise an
    // earlier case could pass for the present one.
    eny.m_buf_use_bomb = false;
    for (int buf : BUFS) give(eny, buf, 3);
    atOnce(c.eff, {c.val});
    std::array<int, 4> turns;
    std::ranges::transform(BUFS, turns.begin(), [&](int buf) { return eny.Buf_GetTurn(buf); });
    EXPECT_EQ(turns, c.turns) << c.eff;
    EXPECT_EQ(eny.m_buf_use_bomb, turns[3] == 1) << c.eff;
  }
}

// Changes that help the target are not rolled for. Those that harm it are resisted when the draw
// is below m_split_def, so 49 resists and 50 does not. The kill variant adds 5 for each of two
// kills to its 10 and tells 20.
TEST_F(Skills, QuickenAndDelayTheirTargets) {
  skills({{}});
  fillTable(data.m_psv, {{{"ct", 4}}});
  // Stands in the column of told values for "resisted"; no case uses it as a real value.
  constexpr int RESISTED = 999;
  struct Case {
    int eff;
    std::array<int, 3> val;
    std::vector<double> random;
    int told, plus_minus, cool_time;
  };
  for (const Case& c : {Case{eEff::B_Act_Counter_Calc, {-20}, {49}, RESISTED, -20, 2},
                        {eEff::B_Act_Counter_Calc, {20}, {}, 20, 20, 2},
                        {eEff::B_Act_Counter_Calc_Kill, {10, 5}, {}, 20, 0, 2},
                        {eEff::B_Act_Counter_Fix, {60}, {}, 60, 0, 2},
                        {eEff::B_Act_Counter_Absorb, {20}, {49}, RESISTED, 0, 2},
                        {eEff::B_Cool_Time_Calc, {-1}, {}, -1, 0, 1},
                        {eEff::B_Cool_Time_Calc, {1}, {49}, RESISTED, 0, 2},
                        {eEff::B_Cool_Time_Calc, {99}, {50}, 99, 0, 4}}) {
    eny.Sts_Acter_Init();
    eny.m_split_def = 50;
    // The passive starts at 2 of 4 turns, which leaves room both ways. Adding 99 stops at the 4
    // from the table.
    eny.m_psvs[0] = {.m_id = 0, .m_ct = 2};
    btl.m_skl_kill_cnt = 2;
    draws(c.random);
    atOnce(c.eff, c.val);
    EXPECT_EQ(drawsLeft(), 0u) << c.eff;
    const auto told = eny.Get_Unique_Buf_First();
    ASSERT_TRUE(told) << c.eff;
    EXPECT_EQ(told->m_resist ? RESISTED : told->m_value, c.told) << c.eff;
    EXPECT_EQ(eny.Sts_Acter_Plus_Minus_Get(), c.plus_minus) << c.eff;
    EXPECT_EQ(eny.Psv_GetCoolTime(0), c.cool_time) << c.eff;
  }

  eny.SetTurnCnt(3);
  atOnce(eEff::B_TurnCntReset, {});
  EXPECT_EQ(eny.GetTurnCnt(), 0);
  atOnce(eEff::B_Chase_Rate_Add, {15});
  EXPECT_EQ(eny.Sts_Chase_Add_Get(), 15);
  // Enemies and allies can stand in one list of targets; the flag keeps ally 0 apart from enemy 0.
  atOnce(eEff::B_Cost_Half, {}, {{0, false}, {0, true}});
  EXPECT_TRUE(user.Is_SklCostHalf());
}

// Used twice, C_Sts leaves one entry with 10, while C_Sts_SklDup adds up to 20 and is then stored
// as C_Sts, so later code meets a single kind. A turn of 0 becomes 1. The turns are counted as the
// user's own only when the effect has a number of turns and goes to the user alone.
TEST_F(Skills, LeaveLastingEffectsThatMayAddUp) {
  skills({{}});
  const TgtList self{{0, true}}, both{{0, true}, {0, false}};
  constexpr int WHOLE = BattleScene::PSV_FLG_SKL_TURN_INFINIT;
  struct Case {
    int eff, turn;
    TgtList tgts;
    int val, turns;  // after two uses
    bool own_turns;
  };
  for (const Case& c : {Case{eEff::C_Sts, 3, self, 10, 3, true},
                        {eEff::C_Sts, 0, self, 10, 1, false},
                        {eEff::C_Sts, WHOLE, self, 10, WHOLE, false},
                        {eEff::C_Sts, 3, both, 10, 3, false},
                        {eEff::C_Sts_SklDup, 3, {{0, false}}, 20, 3, false}}) {
    btl.m_psv_flg_list.clear();
    for (int i = 0; i < 2; ++i) atOnce(c.eff, {eSts::AT, 10, 0}, c.tgts, c.turn);
    ASSERT_EQ(btl.m_psv_flg_list.size(), 1u);
    const sPsvFlg& flg = btl.m_psv_flg_list[0];
    EXPECT_EQ(flg.m_eff, eEff::C_Sts);
    EXPECT_EQ(flg.m_val_2, c.val);
    EXPECT_EQ(flg.m_skl_turn, c.turns);
    EXPECT_EQ(flg.m_psv_calc_turn, c.own_turns);
    EXPECT_EQ(flg.m_tgt_all, c.tgts.size() > 1);
  }
}

// --- whole actions

TEST_F(Skills, LeadOnAndFindOthersToHit) {
  skills({{{"calc", eEff::B_Dmg},
           {"val0", 100},
           {"derive_id", 1},
           {"derive_flg", 55},
           {"derive_flg_val", 1},
           {"derive_wait", 50}},
          {{"calc", eEff::B_Dmg},
           {"val0", 10},
           {"derive_id", 1},
           {"derive_flg", 55},
           {"derive_flg_val", 3}},
          {{"calc", eEff::B_Dmg}}});
  eny.m_is_alive = false;
  hits(4);
  act(0, eny);
  EXPECT_EQ(other.m_hp, 1000 - 100 - 10 - 10 - 10);
  EXPECT_EQ(drawsLeft(), 0u);

  // With nobody left to hit, Calc_Act_Attack reports false.
  other.m_is_alive = false;
  btl.Calc_SetChrAct_Atk(user, 2, false, false, 1, BattleScene::eAct::Skl);
  EXPECT_FALSE(btl.Calc_Act_Attack(user, {.act = BattleScene::eAct::Skl}));

  // A skill that leads to itself under a condition that holds at all times would run forever; the
  // chain is cut and reported as an error.
  skills({{{"derive_id", 0}, {"derive_flg", ePsv_Flg::Always}}});
  act(0, eny);
  expectError("has no end");
}

// The range takes in the two enemies of the front row and spares the one behind, so two hits are
// drawn. eff_one_draw gives one effect for the row instead of one for each target.
TEST_F(Skills, OfARowHitEachOfItOnce) {
  Chr_Eny& back = enemy(2, 1);
  back.m_hp = back.m_hp_max = 1000;
  fillTable(data.m_eff, std::vector<TableRow>(2, {{"prefab", "wave"}}));
  skills({{{"calc", eEff::B_Dmg},
           {"val0", 100},
           {"range", Util_Game::eSkl_Range::Eny_Plat},
           {"eff_id", 1},
           {"eff_one_draw", 1}}});
  hits(2);
  act(0, eny);
  std::vector<int> drawn;
  for (const sTurnViewData& view : btl.m_records.List())
    if (view.m_proc == BattleScene::eTurnView::Show_Eff) drawn.push_back(view.m_val_2);
  EXPECT_EQ(drawn, std::vector<int>{sTurnViewData::ONE_DRAW}) << "one in the middle for all";
  EXPECT_EQ(eny.m_hp, 900);
  EXPECT_EQ(other.m_hp, 900);
  EXPECT_EQ(back.m_hp, 1000);
  // The row aimed at is now empty, and the attack moves to the other one.
  back.m_is_alive = false;
  btl.Calc_SetChrAct_Atk(user, 0, false, false, 2, BattleScene::eAct::Skl);
  hits(2);
  btl.Calc_Act_Attack(user, {.act = BattleScene::eAct::Skl});
  EXPECT_EQ(eny.m_hp, 800) << "that row stands in";
  EXPECT_EQ(other.m_hp, 800);
}

// The idea decides by skl_wpn which weapon counts: Canon takes the main weapon with 30, Gun and
// Rocket the sub weapon with 70. The user's own attack of 100 plays no part. Each use sets the
// cool time of the idea back to 2.
TEST_F(Skills, OfIdeasAreFiredByTheirWeapon) {
  skills(std::vector<TableRow>(3, {{"calc", eEff::B_Dmg}, {"val0", 100}}));
  fillTable(data.m_eqp[EquipmentRow::Wpn_G], {{{"val", 30}}, {{"val", 70}}});
  fillTable(data.m_eqp[EquipmentRow::Idea], {{{"cool_time", 2},
                                              {"skl0_id", 0},
                                              {"skl0_wpn", eEqp_Idea_Wpn::Canon},
                                              {"skl1_id", 1},
                                              {"skl1_wpn", eEqp_Idea_Wpn::Gun},
                                              {"skl2_id", 2},
                                              {"skl2_wpn", eEqp_Idea_Wpn::Rocket},
                                              {"skl2_sp", 3}}});
  ride(user, 100);
  user.m_g_main_wpn = Chr_Aly::Wpn(0, EquipmentRow::Wpn_G, data);
  user.m_g_sub_wpn = Chr_Aly::Wpn(1, EquipmentRow::Wpn_G, data);
  user.m_g_idea_slot.assign(1, Chr_Aly::Idea(data, 0, 0));
  user.m_g_magazine_max = 5;
  // Half of 3 rounds is rounded up to 2, so the stock falls from 9 to 7 and the magazine from 5 to
  // 3.
  user.Set_SklCostHalf(true);
  btl.m_matl_special = {{50, 9, 0, 0}};
  for (auto [skill, dmg] : {std::pair{0, 30}, {1, 70}, {2, 70}}) {
    eny.m_hp = 1000;
    hits(1);
    act(skill, eny);
    EXPECT_EQ(1000 - eny.m_hp, dmg) << skill;
    EXPECT_EQ(user.Get_Idea(0).Get_CoolTime(), 2);
  }
  EXPECT_EQ(btl.Matl_GetCnt(50), 7);
  EXPECT_EQ(user.Get_MagazineCanUseCnt(), 3);
}

// Each round fires the skill of its own ammunition, not the one passed to act: 50 leads to skill 0
// with power 10, and 51 to skill 1 with 100. The entry 1050 fires and is paid for as 50. Three
// shots leave 2 of 5 in the magazine's allowance.
TEST_F(Skills, OfSpecialAmmunitionUseUpEveryShot) {
  skills({{{"calc", eEff::B_Dmg}, {"val0", 10}}, {{"calc", eEff::B_Dmg}, {"val0", 100}}});
  btl.m_matl_special = {{50, 5, 0, 0}, {51, 1, 1, 0}};
  ride(user, 100);
  user.m_g_atk_def = 100;
  user.m_g_magazine_max = 5;
  user.Set_Magazine({50, 51, 1050});
  btl.Calc_SetChrAct_Atk(user, 0, false, false, 0, BattleScene::eAct::Attack_Special);
  hits(3);
  btl.Calc_Act_Attack(user, {.act = BattleScene::eAct::Attack_Special});
  EXPECT_EQ(eny.m_hp, 1000 - 10 - 100 - 10);
  EXPECT_EQ(btl.Matl_GetCnt(50), 3);
  EXPECT_EQ(btl.Matl_GetCnt(51), 0);
  EXPECT_EQ(user.Get_MagazineCanUseCnt(), 2);
  EXPECT_TRUE(user.Magazine_IsEmpty());
}

}  // namespace
