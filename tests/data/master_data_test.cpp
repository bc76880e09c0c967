/*
 * Fills small tables by hand and checks what LoadDataManager works out from them: experience,
 * growth, prices, item numbers, learned skills, battle conditions, levels and drops. The fixture
 * puts the event, data and save managers on one object, because some rules depend on flags and
 * progress without getting a manager as an argument. Tests change a table, a flag or the saved
 * progress and ask again, since the answers follow the state at the time of the call.
 */
#include "battle/battle_scene.h"
#include "battle/chr_root.h"
#include "data/load_data_manager.h"
#include "data/table_enums.h"
#include "engine/base/random.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "script/event_manager.h"
#include "support/game_test.h"
#include "support/table_rows.h"

// What the master data calculates and decides, on small tables.
namespace {
class MasterDataTest : public GameTest {
 protected:
  MasterDataTest()
      : managers(Object::create("managers")),
        events(managers.add<EventManager>()),
        data(managers.add<LoadDataManager>()),
        save(managers.add<SaveDataManager>()) {}

  // Must stay the first member: the three references below are initialised from it, in the order
  // of declaration.
  Object& managers;
  EventManager& events;
  LoadDataManager& data;
  SaveDataManager& save;
};
using eItem_Type = SaveDataManager::eItem_Type;
}  // namespace

TEST_F(MasterDataTest, ExperienceIsPaidLevelByLevel) {
  // Row 0 is level 1, so 98 rows lead up to level 99, and needs[4] is the price of leaving level
  // 5.
  std::vector<TableRow> needs(98, {{"need", 1000}});
  needs[4] = {{"need", 100}, {"eny_cnt", 4}, {"btl_cnt", 3}};
  needs[5] = {{"need", 150}};
  needs[6] = {{"need", 500}};
  needs[7] = {{"need", 200}};
  fillTable(data.m_exp, needs);
  fillTable(data.m_chr, {{{"exp", 100}}, {{"exp", 150}}, {{"exp", 115}}});

  struct Case {
    int lv, exp, gain, endLv, endExp;
  };
  // From level 5, 80 + 200 = 280 pays 100 and then 150, which leaves 30 at level 7. The step from
  // 98 to 99 takes nothing off, so the whole 1200 stays. Level 99 goes on collecting.
  for (Case c : {Case{5, 80, 200, 7, 30},
                 {98, 900, 300, 99, 1200},
                 {99, 5, 10, 99, 15},
                 {5, 0, 99, 5, 99}}) {
    int lv = 0, exp = 0;
    data.EXP_AddProc(c.lv, lv, c.exp, c.gain, exp, 0);
    EXPECT_EQ(lv, c.endLv) << c.lv;
    EXPECT_EQ(exp, c.endExp) << c.lv;
  }
  // The character's exp is a percentage: 150 x 150% = 225. Below, -1 means no character and gives
  // the plain need, and level 99 has no next step.
  EXPECT_EQ(data.EXP_GetNextNeedVal(6, 1), 225);
  // In double, 200 x 1.15 lies just under 230 and would be cut; in float the product rounds to
  // 230.
  EXPECT_EQ(data.EXP_GetNextNeedVal(8, 2), 230) << "double precision would give 229";
  EXPECT_EQ(data.EXP_GetNextNeedVal(5, -1), 100);
  EXPECT_EQ(data.EXP_GetNextNeedVal(99, 0), 0);
  EXPECT_EQ(data.EXP_GetRoguLikeEnyGuide(5), 12);
  EXPECT_EQ(data.EXP_GetRoguLikeEnyGuide(99), 1);
}

TEST_F(MasterDataTest, GrowthOfCharactersAndEnemies) {
  fillTable(data.m_const, {{{"value", 10}}});
  // Growth numbers start at 1, so the character's 2 picks the second row. The empty first row
  // exposes a slip by one.
  fillTable(data.m_grow_up, {{}, {{"hp", 5}, {"at", 3}, {"df", 3}, {"inteli", 2}}});
  fillTable(data.m_chr, {{{"grow_hp", 2}, {"grow_at", 2}, {"grow_df", 2}, {"grow_inteli", 2}}});
  EXPECT_EQ(data.Grow_Calc(0, 20, eGrow_Sts::HP), 200);
  // The same growth of 3 gives AT 450 and DF 150 at level 50. DF is not linear either: at twice
  // the level it is four times as much.
  EXPECT_EQ(data.Grow_Calc(0, 50, eGrow_Sts::AT), 450);
  EXPECT_EQ(data.Grow_Calc(0, 50, eGrow_Sts::DF), 150);
  EXPECT_EQ(data.Grow_Calc(0, 100, eGrow_Sts::DF), 600);
  EXPECT_EQ(data.Grow_Calc(0, 50, eGrow_Sts::Inteli), 100);

  fillTable(data.m_grow_up_eny, {{{"hp", 20}, {"spd", 3}}});
  fillTable(data.m_eny, {{{"hp_mul", 150}, {"cr", 7}}});
  using eChr_Sts = SaveDataManager::eChr_Sts;
  EXPECT_EQ(data.Eny_GetSts(0, eChr_Sts::HP, true, 10), 510);
  EXPECT_EQ(data.Eny_GetSts(0, eChr_Sts::Spd, true, 10), 30);
  EXPECT_EQ(data.Eny_GetSts(0, eChr_Sts::CR, true, 10), 7);
}

TEST_F(MasterDataTest, GoldOfRemodelLevels) {
  fillTable(data.m_vnk, {{{"atk_remodel_gold", 100},
                          {"atk_remodel_gold_rate", 50},
                          {"def_remodel_gold", 200},
                          {"def_remodel_gold_rate", 15}}});
  struct Case {
    int kind, now, tgt, gold;
  };
  // The first step costs the base price, and each later one is raised by the rate: 100 + 150 + 225
  // = 475. Going down gives the same sum as going up. The step from 3 to 4 is 337.5, cut to 337.
  for (Case c : {Case{0, 0, 3, 475},
                 {0, 1, 3, 375},
                 {0, 3, 1, 375},
                 {0, 2, 2, 0},
                 {0, 0, 1, 100},
                 {0, 1, 0, 100},
                 {0, 3, 4, 337},
                 {1, 1, 2, 230}})
    EXPECT_EQ(data.Vnk_GetRemodelGold(0, c.kind, c.now, c.tgt), c.gold) << c.now << "-" << c.tgt;
}

TEST_F(MasterDataTest, ItemIdentifiersTellTheKind) {
  struct Case {
    int id, row, kind;
  };
  // From 100 to 699 the hundreds are the kind and the rest is the row. From 700 on the kind stays
  // 7 and the row is the distance from 700, so 815 is row 115. Smaller numbers are rows
  // themselves, with kind 0.
  for (Case c : {Case{-5, -5, 0},
                 {99, 99, 0},
                 {100, 0, 1},
                 {305, 5, 3},
                 {699, 99, 6},
                 {700, 0, 7},
                 {815, 115, 7}}) {
    EXPECT_EQ(data.Item_GetArrP(c.id), c.row) << c.id;
    EXPECT_EQ(data.Eqp_GetArrType(c.id), c.kind) << c.id;
  }
  EXPECT_EQ(data.Eqp_GetArrP(7, 705), 705);
  EXPECT_EQ(data.Item_GetName(-1), "");
}

TEST_F(MasterDataTest, SkillsAreLearnedByLevelMaterialAndFlag) {
  fillTable(data.m_matl, {{}, {}});
  // One row for each way to learn: at level 10, by holding material 701, while flag 5 is off, and
  // without a condition. The last row belongs to character 1 and must not turn up for character 0.
  fillTable(data.m_chr_skl,
            {
                {{"id", 0}, {"chr_id", 0}, {"skl_id", 1}, {"type_val", 10}},
                {{"id", 1}, {"chr_id", 0}, {"skl_id", 2}, {"type", 1}, {"type_val", 701}},
                {{"id", 2}, {"chr_id", 0}, {"skl_id", 3}, {"type", 2}, {"type_val", -5}},
                {{"id", 3}, {"chr_id", 0}, {"skl_id", 4}, {"type", 3}},
                {{"id", 4}, {"chr_id", 1}, {"skl_id", 5}, {"type", 3}},
            });
  fillTable(data.m_learn, {{{"id", 0}, {"skl_id", 8}, {"sort", 77}}});
  save.Chr_SetEnable(0, true);
  save.m_chr_sh(0, SaveDataManager::CHR_SH_LV) = 9;
  // With level 9, no material and flag 5 on, row 3 alone can be learned.
  events.ms_EV_EF_ON(5);

  EXPECT_TRUE(data.ChrSkl_UpdLearn());
  EXPECT_FALSE(data.ChrSkl_UpdLearn()) << "nothing new";
  EXPECT_EQ(data.ChrSkl_GetLearnedP(0, 9, true), 3);
  EXPECT_EQ(data.ChrSkl_GetLearnedP(0, 9, false), -1);

  save.m_chr_sh(0, SaveDataManager::CHR_SH_LV) = 10;
  save.m_item_sh(eItem_Type::Matl, 1, 0) = 1;
  events.ms_EV_EF_OFF(5);
  save.m_chr_skl_learn(0, 0) = 1;
  EXPECT_TRUE(data.ChrSkl_UpdLearn());
  std::vector<int> learned;
  // A call with true starts the search and the later calls continue it, so the position is kept
  // between them. Seven calls go two past the last skill, to see that the end stays -1.
  for (bool first = true; learned.size() < 7; first = false)
    learned.push_back(data.ChrSkl_GetLearnedP(0, 10, first));
  EXPECT_EQ(learned, (std::vector{0, 1, 2, 3, 10000, -1, -1}));
  // Skills from m_learn share the numbering with those of m_chr_skl; 10000 is added to keep them
  // apart.
  EXPECT_EQ(data.ChrSkl_GetSklID(10000), 8);
  EXPECT_EQ(data.ChrSkl_GetSortID(10000), 77);
}

TEST_F(MasterDataTest, SkillsIgnoreDefenceAndLeadOnUnderConditions) {
  constexpr int Always = 1, Never = 0, DeriveCnt = 55;
  BattleScene battle;
  Chr_Root user(true, 0, 0), target(false, 0, 0);
  // In modes 0, 2 and 3 exactly one condition holds, so reading the wrong one fails. Modes 1 and 7
  // give false although all three hold.
  auto pent = [&](int mode, int own, int first, int second) {
    fillTable(data.m_skl,
              {{{"pent", mode}, {"pent_flg", own}, {"eff0_flg", first}, {"eff1_flg", second}}});
    return data.Skl_IsPent(0, user, target, 0, 5, battle, true, 0);
  };
  EXPECT_FALSE(pent(-1, Always, Always, Always));
  EXPECT_TRUE(pent(0, Always, Never, Never));
  EXPECT_FALSE(pent(1, Always, Always, Always));
  EXPECT_TRUE(pent(2, Never, Always, Never));
  EXPECT_TRUE(pent(3, Never, Never, Always));
  EXPECT_FALSE(pent(7, Always, Always, Always));

  auto derive = [&](int id, int condition, int value, int count) {
    fillTable(data.m_skl,
              {{{"derive_id", id}, {"derive_flg", condition}, {"derive_flg_val", value}}});
    return data.Skl_IsDerive(0, user, 0, 5, battle, true, 0, count);
  };
  // DeriveCnt holds while the count is below the value: 1 passes, 2 does not.
  EXPECT_EQ(derive(8, DeriveCnt, 2, 1), 8);
  EXPECT_EQ(derive(8, DeriveCnt, 2, 2), -1);
  EXPECT_EQ(derive(8, Always, 0, 9), 8);
  EXPECT_EQ(derive(8, Never, 0, 0), -1);
  // A negative id leads to nothing, even if its condition holds.
  EXPECT_EQ(derive(-2, Always, 0, 0), -1);
}

TEST_F(MasterDataTest, EnemiesOfTheRogueLikeModeHaveItsLevel) {
  auto& cache = managers.add<UserCacheManager>();
  fillTable(data.m_eny, {{{"lv", 7}}});
  fillTable(data.m_rogue_level, {{{"eny", 97}, {"boss", 60}}});
  save.m_rouge_i[SaveDataManager::ROUGE_STAGE_LEVEL] = 1;
  EXPECT_EQ(data.Eny_GetLv(0, false), 7);
  std::set<int> levels;
  // The level is random from 97 on, and 200 draws give all three levels ample chance to appear. A
  // boss has 60 exactly.
  for (int i = 0; i < 200; ++i) levels.insert(data.Eny_GetLv(0, true));
  EXPECT_EQ(levels, (std::set{97, 98, 99}));
  cache.m_encnt_rogue_boss = true;
  EXPECT_EQ(data.Eny_GetLv(0, true), 60);
}

TEST_F(MasterDataTest, PassivesOfTheFallen) {
  constexpr int Self = 3, Tgt = 6, HpDown = 3, Dead = 25;
  struct Case {
    int tim, multiple, tgt0, kind0, tgt1, kind1;
    bool usable;
  };
  // Cases five and six each change one thing in case four, the target or the kind of the second
  // condition, and either change makes the passive unusable.
  for (Case c : {Case{20, 5, Tgt, 0, Tgt, 0, true},
                 {0, 1, Self, Dead, Self, Dead, false},
                 {0, 1, Self, Dead, Tgt, HpDown, true},
                 {0, 0, Self, HpDown, Self, HpDown, true},
                 {0, 0, Self, HpDown, Tgt, HpDown, false},
                 {0, 0, Self, HpDown, Self, Dead, false},
                 {0, 2, Self, Dead, Tgt, 0, true},
                 {0, 2, Self, HpDown, Self, Dead, false},
                 {0, 3, Self, HpDown, Self, HpDown, false}}) {
    fillTable(data.m_psv, {{{"tim", c.tim},
                            {"flg_multiple", c.multiple},
                            {"flg0_tgt", c.tgt0},
                            {"flg0_kind", c.kind0},
                            {"flg1_tgt", c.tgt1},
                            {"flg1_kind", c.kind1}}});
    EXPECT_EQ(data.Psv_IsDeadUse(0), c.usable)
        << c.tim << " " << c.multiple << " " << c.kind0 << " " << c.kind1;
  }
}

TEST_F(MasterDataTest, DropsFollowChanceHeldPiecesAndRoom) {
  BattleScene battle;
  fillTable(data.m_matl, {{}, {{"limit", 5}}});
  fillTable(data.m_eqp[2], {{}, {{"limit", 1}}});
  using Drop = LoadDataManager::eEnemyDrop;
  int id = 0, count = 0;
  // Plays back the given random numbers and checks that none is left, so a case also fixes how
  // many draws the rule makes.
  auto draw = [&](const TableRow& enemy, std::vector<double> random, int bonus = 0,
                  bool passive = false, bool rogue = false) {
    fillTable(data.m_eny, {enemy});
    Random::shared().replay(std::move(random));
    int result = data.Eny_GetDrop(0, id, count, passive, bonus, rogue, save, battle);
    EXPECT_EQ(Random::shared().replaysLeft(), 0u);
    return result;
  };
  auto held = [&] { return save.Item_GetCnt(eItem_Type::Matl, 1); };

  EXPECT_EQ(draw({}, {}), Drop::NoData);
  EXPECT_EQ(draw({{"drop_id", 701}, {"drop_rate", 0}}, {}), Drop::RateOut);
  // The draw must lie below the rate, so 30 misses. The bonus then raises 30 by half to 45, and 44
  // wins.
  EXPECT_EQ(draw({{"drop_id", 701}, {"drop_rate", 30}}, {30}), Drop::RateOut);
  EXPECT_EQ(draw({{"drop_id", 701}, {"drop_rate", 30}}, {44}, 50), Drop::Success);
  EXPECT_EQ(held(), 1);
  EXPECT_EQ(draw({{"drop_id", 701}, {"drop_rate", 100}, {"drop_min", 0}, {"drop_max", 0}}, {}),
            Drop::NoItemCnt);
  // A rate of 100 takes no draw, so the 1 played back decides the number of pieces.
  EXPECT_EQ(draw({{"drop_id", 701}, {"drop_rate", 100}, {"drop_min", 1}, {"drop_max", 3}}, {1}),
            Drop::Success);
  EXPECT_EQ(held(), 2);

  // Two pieces held leave 12 of 50 percent.
  TableRow rare{{"drop_id", 701}, {"drop_rate", 50}, {"drop_sub", 50}, {"drop_sub_enable", 1}};
  // A held piece halves the chance, 50 to 25 to 12.5, which is cut to 12.
  EXPECT_EQ(draw(rare, {12}), Drop::RateOut);
  EXPECT_EQ(draw(rare, {11}), Drop::Success);
  EXPECT_EQ(held(), 3);
  // Three of five pieces are held, so three more do not fit. Two would, but nothing is handed out
  // in part.
  EXPECT_EQ(draw({{"drop_id", 701}, {"drop_rate", 100}, {"drop_min", 3}, {"drop_max", 2}}, {}),
            Drop::NoSpace);
  EXPECT_EQ(held(), 3);

  TableRow ring{{"drop_psv", 201}};
  EXPECT_EQ(draw(ring, {}, 0, true, true), Drop::NoData) << "not in the rogue-like mode";
  EXPECT_EQ(draw(ring, {}, 0, true), Drop::Success);
  EXPECT_EQ(save.Item_GetCnt(eItem_Type::Ring, 1), 1);
  EXPECT_EQ(draw(ring, {}, 0, true), Drop::NoSpace);
}

TEST_F(MasterDataTest, BackgroundEffectsDependOnTheirFlag) {
  // A negative flag number turns the condition round: effect 7 shows while flag 9 is off. Rows are
  // found by id, not by place.
  fillTable(data.m_btl_bg, {{{"id", 1}, {"eff", 7}, {"eff_flg", -9}}, {{"id", 2}, {"eff", 8}}});
  EXPECT_EQ(data.BtlBG_GetEff(1), 7);
  events.ms_EV_EF_ON(9);
  EXPECT_EQ(data.BtlBG_GetEff(1), -1);
  EXPECT_EQ(data.BtlBG_GetEff(2), 8);
  EXPECT_EQ(data.BtlBG_GetEff(3), -1);
}
