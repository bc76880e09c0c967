/*
 * Checks the list of records that tells the display what to show and when. Each call of
 * TurnRecords either appends an entry or leaves it out as a repeat, and sets the delay by what the
 * same target already has. The ViewCtrl calls for effects and moves return the index of the new
 * entry, or -1 when nothing was added.
 */
#include "battle/battle_test.h"

namespace {

using eAct = BattleScene::eActView;
using eNum = BattleScene::eViewCtrl_Num;

class Records : public BattleTest {
 protected:
  Records() { fillTable(data.m_eff, {{}, {{"prefab", "a"}}, {{"prefab", "b"}}, {}}); }
  TurnRecords records;
  // Bound to the list inside records, so it must be declared after it; it shows new entries
  // without asking again.
  const std::vector<sTurnViewData>& list = records.List();
};

TEST_F(Records, SayNothingTwiceThatNeedNotBe) {
  struct Case {
    int kind, second_id;
    size_t written;
  };
  // A skill repeats itself only with the same id, a guard whatever the id, and a passive is
  // written each time.
  for (const Case& c : {Case{eAct::Skl, 12, 1}, Case{eAct::Skl, 13, 2}, Case{eAct::Guard, 13, 1},
                        Case{eAct::Psv, 12, 2}}) {
    records.ViewCtrl_Reset();
    records.TurnView_Add_ActView(true, 0, c.kind, {.id = 12});
    records.TurnView_Add_ActView(true, 0, c.kind, {.id = c.second_id});
    EXPECT_EQ(list.size(), c.written) << c.kind;
  }
}

TEST_F(Records, CaptionsOfOneTargetFollowEachOther) {
  records.TurnView_Add_ActView(false, 0, eAct::Guard, {});
  records.TurnView_Add_ActView(true, 0, eAct::Guard, {});
  records.TurnView_Add_ActView(false, 0, eAct::Buf, {.add_delay = 3});
  records.TurnView_Add_ActView(false, 0, eAct::Buf_Resist, {.add_delay = 3});
  EXPECT_FLOAT_EQ(list[1].m_delay, 0);
  // One earlier caption of enemy 0 adds 0.7 to the 3 asked for; the ally's in between doesn't
  // count. The next has two before it, 1.4, plus 0.5 in place of its own 3.
  EXPECT_FLOAT_EQ(list[2].m_delay, 3.7f);
  EXPECT_FLOAT_EQ(list[3].m_delay, 1.9f);
}

TEST_F(Records, EffectsGetEntriesForTheirNumbers) {
  EXPECT_EQ(records.ViewCtrl_Eff_Register(false, 0, 3, {}), -1) << "it has no picture";
  EXPECT_EQ(records.ViewCtrl_Eff_Register(false, 0, 1, {}), 0);
  EXPECT_EQ(records.ViewCtrl_Eff_Register(false, 0, 1, {}), 1);
  EXPECT_FLOAT_EQ(list[1].m_delay, 0.5f);
  EXPECT_EQ(list[1].m_repeat, 1);
  EXPECT_EQ(records.ViewCtrl_Eff_Register(false, 1, 2, {.one_draw = true}), 2);
  EXPECT_FLOAT_EQ(list[2].m_delay, 0);
  // With one_draw the effect already drawn on target 1 serves target 2 as well.
  EXPECT_EQ(records.ViewCtrl_Eff_Register(false, 2, 2, {.one_draw = true}), -1);
  EXPECT_EQ(records.ViewCtrl_Eff_Register(false, 1, 2, {.one_draw = true, .center_show = true}), 0);
}

TEST_F(Records, NumbersKnowTheirKind) {
  // Effect 3 has no prefab, so the number is kept but its effect becomes -1. The critical flag
  // turns the kind into the big one.
  records.ViewCtrl_Num_Register(true, 0, 5, eNum::HP_Heal, {.is_cr = true, .eff_id = 3});
  records.ViewCtrl_Num_Register(true, 0, 5, eNum::Miss, {});
  EXPECT_EQ(list[0].m_kind, eNum::HP_Heal_Big);
  EXPECT_EQ(list[0].m_eff_id, -1);
  EXPECT_EQ(list[1].m_val, TurnRecords::NUMBER_KIND_MISS);
  EXPECT_FLOAT_EQ(list[1].m_delay, 0.5f);
}

TEST_F(Records, NobodyMovesOrIsHurtTwice) {
  EXPECT_EQ(records.ViewCtrl_Add_ChrAct(false, 0, 2), 0);
  EXPECT_EQ(records.ViewCtrl_Add_ChrAct(false, 0, 3), -1);
  EXPECT_EQ(records.ViewCtrl_Add_ChrAct(true, 0, 4), 1);
  records.ViewCtrl_Add_ChrDmg(false, 0, false, 2);
  records.ViewCtrl_Add_ChrDmg(false, 0, false, 5);
  ASSERT_EQ(list.size(), 3u);
  // The first call stands: the order stays 2 and the later 5 is dropped.
  EXPECT_EQ(list[2].m_proc_order, 2);
}

}  // namespace
