/*
 * Steps the loading routine through to its end over the sample game's tables, then checks row
 * counts and single rows that code refers to by fixed numbers. The fixture sets up the managers,
 * and a test looks at a table only after the routine's step() has returned false.
 */
#include <set>

#include "characters/encount_controller.h"
#include "data/load_data_manager.h"
#include "script/event_manager.h"
#include "support/game_test.h"

// The tables of the sample game.
namespace {
class SampleTables : public GameTest {
 protected:
  SampleTables()
      : managers(Object::create("managers")),
        data((managers.add<EventManager>(), managers.add<LoadDataManager>())) {}

  // Has to stay above data: members are initialised in declaration order, and data's initialiser
  // uses managers. The comma there adds EventManager before LoadDataManager.
  Object& managers;
  LoadDataManager& data;
};
}  // namespace

TEST_F(SampleTables, LoadOneScriptAFrame) {
  Routine routine = data.AllLoading();
  // Starts at 1 because the step that returns false skips the increment: 41 steps that go on make
  // 42.
  int frames = 1;
  for (; routine.step(); ++frames) EXPECT_EQ(routine.value(), -1);
  EXPECT_EQ(frames, 42);
}

TEST_F(SampleTables, HoldTheRowsThatCodeNames) {
  Routine routine = data.AllLoading();
  while (routine.step()) {
  }
  EXPECT_EQ(data.m_const.len(), 45);
  EXPECT_EQ(data.m_exp.len(), 99);
  EXPECT_EQ(data.m_chr.len(), 16);
  EXPECT_TRUE(data.Chr_IsRock(3));
  EXPECT_EQ(data.m_vnk.len(), 10);
  for (int weapon : {74, 75}) EXPECT_GE(data.Eqp_GetLimit(0, weapon), 1) << weapon;
  for (int armour : {20, 21}) EXPECT_GE(data.Eqp_GetLimit(1, armour), 1) << armour;
  for (int round = 50; round <= 57; ++round) EXPECT_EQ(data.Matl_GetCategory(round), 2) << round;
  for (int tool : {60, 61, 62, 66}) EXPECT_NE(data.Matl_GetName(tool), "") << tool;
  for (int effect : {1,   2,   107, 133, 134, 135, 136, 137, 140, 142, 143, 144, 145, 146, 147,
                     148, 150, 151, 238, 241, 244, 247, 290, 297, 298, 388, 389, 390, 391})
    EXPECT_NE(data.Eff_GetPrefabName(effect), "") << effect;
  constexpr int SEA_BACKGROUND = 31;
  EXPECT_NE(data.BtlBg_GetArrP(SEA_BACKGROUND), -1);
  for (int group : {EncountController::UMI_TBL_ID, EncountController::UMI_TBL2_ID})
    EXPECT_NE(data.Encnt_Tbl_GetUseID_FromCtrID(group), -1) << group;
}

TEST_F(SampleTables, GiveEverybodyABodyOfTheirOwn) {
  Routine routine = data.AllLoading();
  while (routine.step()) {
  }
  // A set drops duplicates, so the sizes agree only if no two characters share an effect name.
  std::set<std::string> bodies;
  for (int id = 0; id < data.m_chr.len(); ++id) bodies.insert(data.Chr_GetEff(id));
  EXPECT_EQ(std::ssize(bodies), data.m_chr.len());
}
