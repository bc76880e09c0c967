/*
 * Checks the course of a turn: who acts next, what stuns and deaths do to the turn, which chases
 * and combos follow an attack, and when passives answer. The fixture writes btl.m_act_order by
 * hand or fills the counters, then calls a single step of the battle. Passives go from table rows
 * into the slots of eny, and Psv_Check or the queue behind Calc_PsvTimSetup runs them, leaving
 * their effects in btl.m_psv_flg_list. Because the random draws are scripted, the number and order
 * a step uses are part of what is tested.
 */
#include "battle/battle_test.h"
#include "data/load_data_manager.h"
#include "data/psv_flg_ext.h"

namespace {

using A = BattleScene::eAct;
using T = BattleScene::eTgt;
using F = ePsv_Flg;

class Turns : public BattleTest {
 protected:
  Turns() { fillTable(data.m_skl, {{{"calc", eEff::B_Dmg}, {"val0", 100}}}); }
  // Makes chr the one whose turn it is without going through the counters.
  void turnOf(Chr_Root& chr, int act) {
    btl.m_act_order.m_chr_p = chr.GetChrP();
    btl.m_act_order.m_is_aly = chr.IsAly();
    btl.m_act_order.m_act = act;
  }
  // The values belong to ally 0, ally 1, enemy 0 and enemy 1 in that order. Each fighter has a
  // speed of 1, so one step adds 1.
  void counters(std::array<float, 4> values) {
    for (int i = 0; i < 4; ++i) {
      Chr_Root& chr = i < 2 ? btl.GetChr(true, i) : btl.GetChr(false, i - 2);
      chr.m_acter_proc_counter = values[i];
      chr.m_acter_spd = 1;
    }
    // Clears the result of the last call, so that -1 afterwards means nobody was ready.
    btl.m_act_order.m_chr_p = -1;
    btl.m_turn_state = BattleScene::TURN_CALC_PROC_ACT_COUNT;
    btl.Calc_Turn_Act_Count();
  }
  // An enemy has them in its slots.
  void passives(const std::vector<TableRow>& rows) {
    fillTable(data.m_psv, rows);
    eny.Psv_Initialize();
    // Row i of the table becomes the passive in slot i, so tests can use the same number for both.
    for (int id = 0; id < std::ssize(rows); ++id) eny.m_psvs[id].m_id = id;
  }
  void passive(const TableRow& row) { passives({row}); }
  // True means the check ran to its end; false means that a passive was shown and the caller has
  // to ask again.
  bool check(int tim, int val = 0) { return btl.Psv_Check(tim, val, eny, false, false); }
  Chr_Aly &aly = ally(0), &mate = ally(1);
  Chr_Eny &eny = enemy(0), &other = enemy(1);
};

TEST_F(Turns, GoToTheFullestCounter) {
  struct Case {
    std::array<float, 4> counters;
    int p;
    bool aly;
  };
  // A turn needs 100. From 98 everybody stops at 99 and nobody acts. From 99, ally 1 and enemy 0
  // both reach 100 and the ally goes first. In the last case 131 beats 121.
  for (const Case& c : {Case{{50, 98, 98, 98}, -1, true},
                        {{50, 99, 99, 98}, 1, true},
                        {{99, 99, 120, 130}, 1, false}}) {
    counters(c.counters);
    EXPECT_EQ(btl.m_act_order.m_chr_p, c.p);
    EXPECT_TRUE(c.p == -1 || btl.m_act_order.m_is_aly == c.aly);
  }
  EXPECT_EQ(eny.m_acter_proc_counter, 121) << "the others go on filling";
  // A reaction goes ahead of any counter, even 0 against 500, and is used up by it. The fallen
  // enemy's 999 doesn't count.
  aly.SetReact(true);
  other.m_is_alive = false;
  counters({0, 0, 500, 999});
  EXPECT_EQ(btl.m_act_order.m_chr_p, 0);
  EXPECT_TRUE(btl.m_act_order.m_is_aly);
  EXPECT_FALSE(aly.CanReact());
}

TEST_F(Turns, OfTheFallenLeadToTheirEnd) {
  auto next = [&] {
    // A step with something to show goes to TURN_VIEW and keeps its real successor in
    // m_turn_next_state.
    return btl.m_turn_state == BattleScene::TURN_VIEW ? btl.m_turn_next_state : btl.m_turn_state;
  };
  turnOf(aly, A::Auto);
  aly.m_is_alive = false;
  btl.Buf_Proc();
  EXPECT_EQ(next(), BattleScene::TURN_CALC_PROC_TURN_END);
  aly.m_is_alive = true;
  give(aly, eBuf::Stun, 2);
  btl.Buf_Proc();
  EXPECT_EQ(next(), BattleScene::TURN_CALC_PROC_PREV);
  // The stun doesn't skip the steps that follow; it replaces the Auto set above with Buf_Stop.
  EXPECT_EQ(btl.m_act_order.m_act, A::Buf_Stop);

  eny.m_is_alive = other.m_is_alive = false;
  btl.Calc_Turn_Cool_Time();
  EXPECT_EQ(next(), BattleScene::TURN_WIN);
  // Now both sides have fallen, and that counts as a defeat.
  aly.m_is_alive = mate.m_is_alive = false;
  btl.Calc_Turn_React();
  EXPECT_EQ(next(), BattleScene::TURN_LOSE);
}

TEST_F(Turns, LostToAStunNameItToTheLast) {
  turnOf(aly, A::Buf_Stop);
  // No stun is given to aly here: the flag alone makes the record name one, even when the state
  // itself isn't there.
  btl.m_act_order.m_stun_stop = true;
  btl.Calc_Turn_Act();
  EXPECT_EQ(btl.m_records.List().at(0).m_val, eBuf::Stun);
}

TEST_F(Turns, MayHaveChases) {
  fillTable(data.m_skl, {{{"calc", eEff::B_Dmg}, {"val0", 100}}, {{"calc", eEff::B_Dmg}}});
  fillTable(data.m_eqp[0], {{{"skl_chase", 1},
                             {"skl_chase_rate", 50},
                             {"skl_chase_dmg", 20},
                             {"skl_chase_max", 2},
                             {"attenuation", 50}}});
  aly.m_wpn = Chr_Aly::Wpn(0, EquipmentRow::Wpn, data);
  aly.m_at_def = 100;
  btl.Calc_SetChrAct_Atk(aly, 0, true, false, 0, A::Attack);
  turnOf(aly, A::Attack);
  // 49 is under the rate of 50 and starts a chase, and the next three draws belong to its hit,
  // worth 20 percent of 100. The attenuation then halves the rate to 25, which a draw of 25 just
  // misses.
  draws({49, 99, 100, 99, 25});
  btl.Calc_Turn_Chase();
  EXPECT_EQ(eny.m_hp, 80);
  EXPECT_EQ(drawsLeft(), 0u);
  // Raises the first rate to 50 + 50 = 100, which needs no draw. The second is halved to 50, so 49
  // passes, and the maximum of 2 ends the series without another draw. The bonus is spent
  // afterwards.
  aly.Sts_Chase_Add(50);
  draws({99, 100, 99, 49, 99, 100, 99});
  btl.Calc_Turn_Chase();
  EXPECT_EQ(eny.m_hp, 40) << "once surely";
  EXPECT_EQ(aly.Sts_Chase_Add_Get(), 0);
  aly.Sts_Chase_Add(50);
  aly.m_is_alive = false;
  btl.Calc_Turn_Chase();
  EXPECT_EQ(eny.m_hp, 40) << "the fallen make none";
}

TEST_F(Turns, EndWithCombos) {
  constants({{LoadDataManager::CONST_SPARK, 50},
             {LoadDataManager::CONST_MELT_NORMAL, 10},
             {LoadDataManager::CONST_MELT_BOSS, 5},
             {LoadDataManager::CONST_EXPLOSION, 20}});
  using eElem = Util_Game::eElem;
  using eCombo = BattleScene::eCombo;
  struct Case {
    int elem, buf, combo, dmg, stun;
    std::vector<double> random;  // the spread, the critical hit and the stun
    bool boss = false;
  };
  aly.m_at_def = 100;
  aly.Act_Setup(A::Attack, 0, true, false, false, 100, eEff::B_Dmg, false);
  turnOf(aly, A::Attack);
  // The element of the blow and the state on the target decide the combo. Spark deals 50 percent
  // of the attack of 100 and stuns for 1 turn; Crash deals nothing and stuns for 2. Melt_Down
  // takes 10, or 5 from a boss, and uses no draws. Fever on Fire makes no combo.
  for (const Case& c : {Case{eElem::Water, eBuf::Elec, eCombo::Spark, 50, 1, {100, 99, 99}},
                        {eElem::Iron, eBuf::Fire, eCombo::Melt_Down, 10, 0, {}},
                        {eElem::Iron, eBuf::Fire, eCombo::Melt_Down, 5, 0, {}, true},
                        {eElem::Magnetic, eBuf::Jamming, eCombo::Crash, 0, 2, {99}},
                        {eElem::Fever, eBuf::Oil, eCombo::Explosion, 20, 0, {100, 99}},
                        {eElem::Fever, eBuf::Acid, eCombo::Corruption, 0, 0, {}},
                        {eElem::Fever, eBuf::Fire, eCombo::None, 0, 0, {}}}) {
    eny.m_hp = 100;
    eny.m_is_boss = c.boss;
    eny.Buf_ReleaseAll();
    // The plus signs turn the enumerators into int, the type of c.buf; a braced list of mixed
    // types wouldn't compile here.
    for (int buf : {c.buf, +eBuf::Def_Buf, +eBuf::Bomb}) give(eny, buf, 3);
    // Needs the states given above, and has to come before CalcCombo, which plays out the combo
    // stored on the target.
    eny.FindCombo(c.elem);
    ASSERT_EQ(eny.GetCombo(), c.combo);
    draws(c.random);
    btl.CalcCombo(aly, 0);
    EXPECT_EQ(100 - eny.m_hp, c.dmg) << c.combo;
    // A combo uses up the state it came from; without one the state stays.
    EXPECT_EQ(eny.Buf_Enable(c.buf), c.combo == eCombo::None);
    EXPECT_EQ(eny.Buf_GetTurn(eBuf::Stun), c.stun);
    // Explosion marks the Bomb to go off, and Corruption alone also strips Def_Buf.
    EXPECT_EQ(eny.m_buf_use_bomb, c.combo == eCombo::Explosion);
    EXPECT_EQ(eny.Buf_Enable(eBuf::Def_Buf), c.combo != eCombo::Corruption);
  }
}

TEST_F(Turns, EndWithACaptionForEachComboThatAlliesMayWithstand) {
  constants({{LoadDataManager::CONST_SPARK, 50}});
  eny.m_at_def = 100;
  eny.Act_Setup(A::Attack, 0, true, false, true, 100, eEff::B_Dmg, false);
  for (Chr_Aly* chr : {&mate, &aly}) {
    give(*chr, eBuf::Elec, 3);
    chr->FindCombo(Util_Game::eElem::Water);
  }
  lasting(aly, eSts::Dmg_Cut_Combo, 50);
  aly.Status_AddItemVal(Util_Game::eItemEff::Combo_Rst, -1, 30);
  // The act in m_act_order decides here, not the Attack that was set up above. The combos found
  // stay for the next call.
  turnOf(eny, A::Guard);
  btl.CalcCombo(eny, 0);
  EXPECT_EQ(aly.m_hp, 100) << "who guards sets off none";

  turnOf(eny, A::Attack);
  // Three draws for each target: spread, critical hit and stun.
  draws({100, 99, 99, 100, 99, 99});
  btl.CalcCombo(eny, 0);
  // The two protections multiply: 50 * 0.5 * 0.7 = 17.5, cut to 17. The mate without any takes the
  // full 50.
  EXPECT_EQ(aly.m_hp, 100 - 17);
  EXPECT_EQ(mate.m_hp, 50);
  std::vector<int> told;
  for (const sTurnViewData& view : btl.m_records.List())
    if (view.m_kind == BattleScene::eActView::Combo &&
        view.m_proc == BattleScene::eTurnView::Show_Act)
      told.push_back(view.m_tgt_p);
  // Captions follow the slots, although the mate got its combo first.
  EXPECT_EQ(told, (std::vector{0, 1}));
}

// --- passives

TEST_F(Turns, TriggerPassivesAtTheirTime) {
  using P = ePsv_Tim;
  struct Case {
    int tim, tim_val, event, val;
    bool fits;
  };
  // The Turn_ rows below are measured against this count: 4 is past Turn_Until 3 and short of
  // Turn_From 5, and it is even.
  eny.SetTurnCnt(4);
  // Turn_When fits its turn at events such as Turn_End but not at an Action. For Action itself the
  // value must match too, so 1 doesn't fit 0.
  for (const Case& c : {Case{P::Btl_Start, 0, P::Btl_Start, 0, true},
                        {P::Action, 1, P::Action, 0, false},
                        {P::Action, 1, P::Action, 1, true},
                        {P::Action_Aly, 0, P::Always, 1, true},
                        {P::Action_Eny, 0, P::Always, 1, false},
                        {P::Action_AllChr, 1, P::Always, 1, false},
                        {P::TurnCnt_ActAfter, 2, P::Action, 1, true},
                        {P::Turn_When, 4, P::Turn_End, 0, true},
                        {P::Turn_When, 4, P::Action, 0, false},
                        {P::Turn_Until, 3, P::Turn_Get, 4, false},
                        {P::Turn_Until, 4, P::Btl_Start, 0, true},
                        {P::Turn_From, 5, P::Turn_Get, 4, false},
                        {P::Turn_During, 3, P::Turn_Get, 4, false},
                        {P::Turn_Even, 6, P::Turn_Get, 4, true},
                        {P::Turn_Odd, 6, P::Turn_Get, 4, false},
                        {P::Turn_Get, 0, P::Turn_Get, 4, true},
                        {P::Turn_Get, 3, P::Turn_Get, 4, false},
                        {P::Dead, 0, P::Dead, 4, true},
                        {P::Atk_Normal, 0, P::Atk_Normal, 0, false}}) {
    passive({{"tim", c.tim}, {"tim_val", c.tim_val}});
    EXPECT_EQ(data.Psv_IsTim(btl, c.event, c.val, 0, 0, eny, false), c.fits)
        << c.tim << " " << c.event;
  }
}

TEST_F(Turns, PauseForPassivesThatAreSeen) {
  // The 2 in flg_multiple makes the first condition enough, as ONLY does in the test of joined
  // conditions. For this enemy T::Eny means the allies, and T::Flg hits just those who met the
  // condition.
  TableRow burn{{"tim", ePsv_Tim::Turn_Get},
                {"flg0_tgt", T::Eny},
                {"flg0_kind", ePsv_Flg::HP_Down},
                {"flg0_val", 50},
                {"flg_multiple", 2},
                {"cnt", 1},
                {"eff0_type", eEff::A_Fire},
                {"eff0_tgt", T::Flg},
                {"eff0_rate", 50},
                {"eff0_turn", 103}};
  passive(burn);
  EXPECT_TRUE(check(ePsv_Tim::Turn_Get)) << "everybody is well";
  mate.m_hp = 30;
  // The draw of 50 misses the rate of 50, and this failure doesn't use up the single count: the
  // next draw of 49 still works.
  draws({50});
  EXPECT_TRUE(check(ePsv_Tim::Turn_Get));
  draws({49});
  EXPECT_FALSE(check(ePsv_Tim::Turn_Get));
  EXPECT_TRUE(mate.Buf_Enable(eBuf::Fire));
  EXPECT_FALSE(aly.Buf_Enable(eBuf::Fire));
  // After a pause the check resumes with the passive behind the one shown, so it doesn't trigger
  // the same one again.
  EXPECT_TRUE(check(ePsv_Tim::Turn_Get)) << "it goes on behind it";
  mate.Buf_ReleaseAll();
  EXPECT_TRUE(check(ePsv_Tim::Turn_Get)) << "it is used up";
  EXPECT_FALSE(mate.Buf_Enable(eBuf::Fire));
}

TEST_F(Turns, LetPassivesBeSeenOneByOneButForTheBattlesBeginning) {
  const TableRow early{{"tim", ePsv_Tim::Turn_Until}, {"tim_val", 3},
                       {"flg0_tgt", T::Self},         {"flg0_kind", ePsv_Flg::Always},
                       {"flg_multiple", 2},           {"cnt", 2},
                       {"eff0_type", eEff::C_Sts},    {"eff0_tgt", T::Self},
                       {"eff0_turn", -999},           {"eff0_remove", 1}};
  std::vector<TableRow> rows(2, early);
  rows[0].push_back({"eff0_val0", eSts::AT});
  rows[1].push_back({"eff0_val0", eSts::DF});
  passives(rows);
  // At the start of the battle both passives run within one call, without a pause.
  EXPECT_TRUE(check(ePsv_Tim::Btl_Start));
  EXPECT_EQ(btl.m_psv_flg_list.size(), 2u);

  btl.m_psv_flg_list.clear();
  eny.SetTurnCnt(1);
  // Outside the start each passive shown ends the call, so it takes three calls: one for each
  // passive and one that finds no more.
  EXPECT_FALSE(check(ePsv_Tim::Turn_Get, 1));
  EXPECT_EQ(btl.m_psv_flg_list.size(), 1u);
  EXPECT_FALSE(check(ePsv_Tim::Turn_Get, 1));
  EXPECT_EQ(btl.m_psv_flg_list.size(), 2u);
  EXPECT_TRUE(check(ePsv_Tim::Turn_Get, 1));
  // With cnt at 2, the start of the battle and Turn_Get have spent both uses, so nothing is added
  // although turn 1 is within the limit.
  EXPECT_TRUE(check(ePsv_Tim::Turn_When, 1)) << "they are used up";
  EXPECT_EQ(btl.m_psv_flg_list.size(), 2u);

  // Takes back only what passive 1 gave and its count, so the AT effect of passive 0 stays.
  btl.Psv_ProcReset(eny, 1);
  ASSERT_EQ(btl.m_psv_flg_list.size(), 1u);
  EXPECT_EQ(btl.m_psv_flg_list[0].m_val_1, eSts::AT);
  EXPECT_EQ(eny.Psv_GetCnt(1), 0);
  // Gives passive 0 its uses back, so the effect ends because turn 4 is past the limit of 3 and
  // not because the count is spent.
  eny.m_psvs[0].m_cnts = {};
  eny.SetTurnCnt(4);
  EXPECT_TRUE(check(ePsv_Tim::Turn_Get, 4));
  EXPECT_TRUE(btl.m_psv_flg_list.empty()) << "their time is over";
}

TEST_F(Turns, LetPassivesJoinTwoConditions) {
  // The values 0, 1 and 2 go into flg_multiple as they are, so their order matters.
  enum { AND, OR, ONLY };
  struct Case {
    int join, first, second;
    bool answers;
  };
  // The second condition looks at the targets of the first. ONLY ignores it, so None in second
  // place does no harm there, while AND fails on it.
  for (const Case& c : {Case{AND, F::Always, F::Always, true},
                        {AND, F::Always, F::None, false},
                        {OR, F::None, F::Always, true},
                        {OR, F::None, F::None, false},
                        {ONLY, F::Always, F::None, true}}) {
    passive({{"tim", ePsv_Tim::Btl_Start},
             {"flg_multiple", c.join},
             {"flg0_tgt", T::Eny},
             {"flg0_kind", c.first},
             {"flg1_tgt", T::Condition1_Tgt},
             {"flg1_kind", c.second},
             {"eff0_type", eEff::C_Sts},
             {"eff0_tgt", T::Flg}});
    btl.m_psv_flg_list.clear();
    check(ePsv_Tim::Btl_Start);
    // The bool counts as 0 or 1, so an answer must leave exactly one entry. It lies on the allies,
    // the enemy's opponents.
    EXPECT_EQ(btl.m_psv_flg_list.size(), c.answers) << c.join << " " << c.first;
    EXPECT_TRUE(!c.answers || btl.m_psv_flg_list[0].m_tgt_aly);
  }
}

TEST_F(Turns, TellPassivesWhatKindOfActionComes) {
  using P = ePsv_Tim;
  using eType = Util_Game::eSkl_Type;
  fillTable(data.m_skl, {{{"type", eType::ATK}}, {{"type", eType::Heal}}});
  struct Case {
    int tim, act, skl_id;
    bool answers;
  };
  // A plain Attack counts as Atk even with the healing skill 1, while Skl depends on the type of
  // the skill. An Item never counts as Atk, though its id matches an attack skill. Action_Eny
  // means the other side, so the enemy's own attack doesn't trigger it.
  for (const Case& c : {Case{P::Atk, A::Attack, 1, true},
                        {P::Atk, A::Skl, 0, true},
                        {P::Atk, A::Skl, 1, false},
                        {P::Atk, A::Item, 0, false},
                        {P::Atk, A::Guard, -1, false},
                        {P::Guard, A::Guard, -1, true},
                        {P::Action, A::Item, 0, true},
                        {P::Action_AllChr, A::Guard, -1, true},
                        {P::Action_Eny, A::Attack, 0, false}}) {
    passive({{"tim", c.tim},
             {"flg0_tgt", T::Self},
             {"flg0_kind", F::Always},
             {"flg_multiple", 2},
             {"eff0_type", eEff::C_Sts},
             {"eff0_tgt", T::Self},
             {"eff0_turn", -999}});
    btl.m_psv_flg_list.clear();
    turnOf(eny, c.act);
    eny.Act_Setup(c.act, c.skl_id, c.act == A::Attack, false, true, 0, 0, false);
    // Only queues the passives for this moment; the loop below has to run until the queue is empty
    // before the effects can be counted.
    btl.Calc_PsvTimSetup(BattleScene::PSV_TIM_ACT_PREV, eny, c.act);
    while (!btl.m_psv_proc_list.empty()) btl.Psv_Run_ProcList();
    EXPECT_EQ(btl.m_psv_flg_list.size(), c.answers) << c.tim << " " << c.act;
  }
}

TEST_F(Turns, EndWhatPassivesNoLongerGive) {
  passive({{"tim", ePsv_Tim::Turn_Get},
           {"flg0_tgt", T::Self},
           {"flg0_kind", ePsv_Flg::HP_Down},
           {"flg0_val", 50},
           {"flg_multiple", 2},
           {"eff0_type", eEff::C_Sts},
           {"eff0_tgt", T::Self},
           {"eff0_turn", -999},
           {"eff0_val0", eSts::AT},
           {"eff0_val1", 30},
           {"eff0_remove", 1}});
  eny.m_hp = 50;
  check(ePsv_Tim::Turn_Get);
  // Has to come between two checks so that the condition is judged anew. It is still met, and the
  // effect is kept at 30 instead of being added a second time.
  btl.Psv_TempReset();
  check(ePsv_Tim::Turn_Get);
  ASSERT_EQ(btl.m_psv_flg_list.size(), 1u);
  EXPECT_EQ(btl.PsvFlg_ExistsFlgSts(eSts::AT, eny, 0, true, true), 30);
  // 51 is just above the limit of 50. With eff0_remove set, the next check takes the effect away
  // although it had no end of its own.
  eny.m_hp = 51;
  btl.Psv_TempReset();
  check(ePsv_Tim::Turn_Get);
  EXPECT_TRUE(btl.m_psv_flg_list.empty());
}

}  // namespace
