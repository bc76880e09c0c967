/*
 * Asks the conditions of passives about a prepared battle and compares the answers. Some
 * conditions look at how things stand, such as HP, effects or who is alive. Others look at events
 * that fighters have noted, and these can be used up for one cell, given by row and column, while
 * other cells still see them. The two tests follow this division: the first sets up one state and
 * goes through a table of cases, the second raises the events, asks, resets and asks again.
 */
#include "battle/battle_test.h"
#include "data/psv_flg_ext.h"

namespace {

using F = ePsv_Flg;

class Conditions : public BattleTest {
 protected:
  // In a cell of its own, so that others still see the event.
  static constexpr int ROW = 4, COLUMN = 2;
  // The cell matters to events alone in these tests. Other values for it show whether a reset has
  // stayed within its own cell.
  bool holds(int flg, Chr_Root& chr, int val, int row = ROW, int column = COLUMN) {
    return ePsv_Flg_Ext::IsFlg(flg, chr, val, row, column, btl, true, 0);
  }
  // Uses the event up for the same cell that holds() asks about by default.
  void reset(int flg, Chr_Root& chr, int val) { ePsv_Flg_Ext::Reset(flg, chr, val, ROW, COLUMN); }
  Chr_Aly &user = ally(0), &robot = ally(3), &walker = ally(1);
  Chr_Eny &eny = enemy(1), &other = enemy(2);
};

TEST_F(Conditions, AskHowThingsAre) {
  fillTable(data.m_eny, {{}, {{"hp", 100}, {"mnstr_id", 7}}, {{"hp", 100}}});
  eny.m_hp = 30;
  eny.m_at_def = 40;
  user.m_at_def = 100;
  user.m_hp = 50;
  ride(user, 200);
  // 50 of 200 BP is 25%, which lets the cases tell percentages from plain amounts: BP_Down holds
  // at 25, BP_Down_Real at 50.
  user.m_g_bp_def = 50;
  user.m_g_atk_def = 100;
  robot.m_hp = 90;
  eny.m_is_boss = true;
  eny.SetTurnCnt(3);
  // Two bad effects and, with the shield, one good one. The counting conditions rest on this.
  give(eny, eBuf::Fire, 3);
  give(eny, eBuf::Acid, 3);
  give(eny, eBuf::Shield, 3, {.user = &user});
  eny.Sts_Acter_Plus_Minus_Add(-5);
  // Two targets of the main effect, which MainEffTgtCnt counts.
  btl.CalcTgt_Skl_Add(user, false, 0, 0);
  btl.CalcTgt_Skl_Add(user, false, 1, 0);
  events.ms_EV_EF_ON(50);
  btl.Skl_Set_Eff1Ret(false, 0, true);
  // Leaves one of two enemies alive, so that exactly half of them have fallen.
  other.m_is_alive = false;
  using Group = Util_Game::eBuf_Ext;

  struct Case {
    int flg;
    Chr_Root& chr;
    int val;
    bool holds;
  };
  // Limits are inclusive: at 30 HP both HP_Down and HP_Up hold for 30. A count of 0 doesn't hold
  // for a fighter without effects. Boss and Eff1_Ret turn around with 1, and Flg with a negative
  // number. The robot answers BP_Up with his HP of 90, while a walker and an enemy have no BP and
  // fail in both directions. MainEffTgtCnt accepts 2 and also 102 for two targets, but not 103. An
  // unknown condition doesn't hold.
  for (const Case& c : {Case{F::None, eny, 0, false},
                        {F::Always, eny, 0, true},
                        {F::HP_Down, eny, 30, true},
                        {F::HP_Up, eny, 30, true},
                        {F::HP_Down, eny, 29, false},
                        {F::HP_Up_Real, eny, 31, false},
                        {F::Human_or_Varnek, user, 1, true},
                        {F::Human_or_Varnek, robot, 0, true},
                        {F::Human_or_Varnek, eny, 0, false},
                        {F::Buf, eny, eBuf::Fire, true},
                        {F::Buf, eny, Group::Split_Dmg, true},
                        {F::Buf, eny, Group::Stop, false},
                        {F::Buf_None, eny, Group::Plus, false},
                        {F::Buf_Plus_Cnt, eny, 2, false},
                        {F::Buf_Mins_Cnt, eny, 2, true},
                        {F::Buf_Mins_Cnt, other, 0, false},
                        {F::Flg, eny, 50, true},
                        {F::Flg, eny, -50, false},
                        {F::Boss, eny, 0, true},
                        {F::Boss, other, 1, true},
                        {F::Boss, user, 1, false},
                        {F::Status_Under, eny, BattleScene::FLG_STATUS_TYPE_AT, true},
                        {F::Status_HalfUnder, eny, BattleScene::FLG_STATUS_TYPE_AT, true},
                        {F::Status_HalfUnder, eny, BattleScene::FLG_STATUS_TYPE_HP, false},
                        {F::Status_Over, robot, BattleScene::FLG_STATUS_TYPE_HP, true},
                        {F::Aly_Alive, robot, 3, true},
                        {F::Aly_Alive, eny, 1, false},
                        {F::Aly_Dead, robot, 3, false},
                        {F::Aly_DeadHalf, eny, -1, true},
                        {F::Aly_DeadHalf, eny, 1, false},
                        {F::Eff1_Ret, eny, 0, true},
                        {F::Eff1_Ret, other, 1, true},
                        {F::Vnk, user, 0, true},
                        {F::Vnk_Alive, user, 0, true},
                        {F::Vnk_Break, user, 0, false},
                        {F::Aly_DeadCnt, eny, -1, true},
                        {F::Aly_DeadCnt, eny, 1, false},
                        {F::Eny_DeadCnt, user, 1, true},
                        {F::Eny_DeadHalf, user, 0, true},
                        {F::Eny_Alive, eny, 7, true},
                        {F::Eny_Dead, other, -1, true},
                        {F::Turn_Same, eny, 3, true},
                        {F::MainEffTgtCnt, eny, 2, true},
                        {F::MainEffTgtCnt, eny, 102, true},
                        {F::MainEffTgtCnt, eny, 103, false},
                        {F::Act_Counter_Monitor, eny, 1, true},
                        {F::BP_Down, user, 25, true},
                        {F::BP_Up, robot, 90, true},
                        {F::BP_Down, walker, 100, false},
                        {F::BP_Up, walker, 0, false},
                        {F::BP_Up, eny, 0, false},
                        {F::BP_Up_Real, user, 51, false},
                        {F::BP_Down_Real, user, 50, true},
                        {F::Rate, eny, 100, true},
                        {F::DeriveCnt, eny, 1, false},
                        {99, eny, 0, false}})
    EXPECT_EQ(holds(c.flg, c.chr, c.val), c.holds) << c.flg << " " << c.val;
  // The chance is a draw below the value, so 39 passes for 40 and 40 doesn't.
  draws({39, 40});
  EXPECT_TRUE(holds(F::Rate, eny, 40));
  EXPECT_FALSE(holds(F::Rate, eny, 40));
}

TEST_F(Conditions, UseUpTheEventOfTheirOwnCellOnly) {
  // The burning of this fighter is what eny notes as the effects of its attacker, so Buf_Get finds
  // a bad one and no good one.
  give(user, eBuf::Fire, 3);
  eny.SetGuard(true);
  // Raises all the events at once, with different numbers for giving and receiving, so that mixing
  // up the two directions would show.
  auto happen = [&] {
    eny.Psv_Act_Set();
    eny.Psv_Set_Guard();
    eny.Psv_Set_ATSet(BattleScene::ATK_TYPE_SKL);
    eny.Psv_Set_ATGet(BattleScene::ATK_TYPE_NORMAL);
    eny.Psv_Set_ATGetBuffs(user.Buf_Get());
    eny.Psv_Set_CRSet(1);
    eny.Psv_Set_CRGet(2);
    eny.Psv_Set_DodgeSet(1);
    eny.Psv_Set_DodgeGet(2);
    eny.Psv_Set_KillTgt(0, BattleScene::KILL_TYPE_CR);
    eny.Psv_Set_HpHeal();
    eny.Psv_Set_Revival();
    eny.Psv_Set_SklElem(3);
    eny.Psv_Set_ElemGet(2);
    eny.Psv_Dead_Set(ePsv_TempDead::Self, 1);
    eny.Psv_BufSet_Set(eBuf::Fire, true);
    eny.Psv_BufSet_Set(eBuf::Oil, false);
    eny.Psv_BufRelease_Set(eBuf::Stun);
    eny.Psv_BufRst_Set(true);
  };
  using Group = Util_Game::eBuf_Ext;
  // A condition, a value that holds and one that doesn't. Elem_Get_None turns the question around:
  // element 2 was received, so 3 holds. A group stands for its members: the stun that was released
  // counts as Stop, and the oil that failed as Minus.
  for (auto [flg, yes, no] : {std::array{+F::Act, 0, -1},
                              {F::Guard, 0, -1},
                              {F::Atk_Set, 2, 1},
                              {F::Atk_Get, 1, 2},
                              {F::Atk_Get, ePsv_TempAtk::Self_Guard, 2},
                              {F::CR_Set, 1, 2},
                              {F::CR_Get, 2, 1},
                              {F::Dodge_Set, 1, 2},
                              {F::Dodge_Get, 2, 1},
                              {F::Kill, 1, 2},
                              {F::Hp_Heal, 0, -1},
                              {F::Revival, 0, -1},
                              {F::Elem_Skl_Use, 3, 2},
                              {F::Elem_Get, 2, 3},
                              {F::Elem_Get_None, 3, 2},
                              {F::Dead, 2, 1},
                              {F::Dead, 11, 12},
                              {F::Dead_Eny, 1, 2},
                              {F::Buf_Get, Group::Minus, Group::Plus},
                              {F::Buf_Set_Success, eBuf::Fire, eBuf::Oil},
                              {F::Buf_Set_Failed, Group::Minus, eBuf::Fire},
                              {F::Buf_Release, Group::Stop, Group::Plus},
                              {F::Buf_Rst, 0, 1}}) {
    // Raised again for each row, since the row before has used an event up.
    happen();
    EXPECT_TRUE(holds(flg, eny, yes)) << flg;
    // Here -1 means that there is no wrong value to try.
    EXPECT_FALSE(no != -1 && holds(flg, eny, no)) << flg;
    reset(flg, eny, yes);
    EXPECT_FALSE(holds(flg, eny, yes)) << flg;
    // The next column and the next row must still see the event, or one passive would take it from
    // another.
    EXPECT_TRUE(holds(flg, eny, yes, ROW, COLUMN + 1)) << flg;
    EXPECT_TRUE(holds(flg, eny, yes, ROW + 1)) << flg;
  }
  user.Psv_Dead_Set(ePsv_TempDead::Atk, 1);
  EXPECT_TRUE(holds(F::Dead_Aly, user, 0));
  // The value names the one to leave out. 0 is the user himself, so his own event doesn't count,
  // while with 3 it does.
  EXPECT_FALSE(holds(F::Dead_Aly_Other, user, 0));
  EXPECT_TRUE(holds(F::Dead_Aly_Other, user, 3));
  // HP_Up reads a lasting state and has nothing to use up, unlike Act. Human_or_Varnek is reset
  // like an event, although it too describes a state.
  EXPECT_TRUE(ePsv_Flg_Ext::IsSkipReset(F::HP_Up));
  EXPECT_FALSE(ePsv_Flg_Ext::IsSkipReset(F::Human_or_Varnek));
  EXPECT_FALSE(ePsv_Flg_Ext::IsSkipReset(F::Act));
}

}  // namespace
