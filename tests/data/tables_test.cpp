/*
 * Writes the bytes of one table at a time, loads them by opcode and compares what the accessors of
 * LoadDataManager return. Since up() writes rising numbers, an expected value also tells the place
 * in the row that it comes from. load() checks that the bytes were used up, so a row that is read
 * too short shows even where no accessor looks. The expected values also fix what comes back for
 * missing rows and for slots out of range.
 */
#include "data/stored_order_test.h"

namespace {
using TablesTest = StoredOrderTest;
using Values = std::vector<double>;
}  // namespace

TEST_F(TablesTest, Constants) {
  // After the count, each row is a key and three words a, b, c that give a / b * c. Key 1 is -7 /
  // 2 * 1 = -3.5, key 3 divides by zero, and key 2 is left out.
  bytes.h({4, 0, 1, 3, 100, 1, -7, 2, 1, 3, 5, 0, 1, 0xFFFF});
  load(548);
  EXPECT_EQ(data.Const_Get_Value(0), 1.0f / 3.0f * 100.0f);
  EXPECT_EQ(data.Const_Get_Value_Int(0), 33);
  EXPECT_EQ(data.Const_Get_Value(1), -3.5f);
  // The whole number is cut towards zero: -3.5 gives -3, not -4.
  EXPECT_EQ(data.Const_Get_Value_Int(1), -3);
  // Row 2 is counted but missing, row 3 has the zero divisor, and 4 and -1 lie outside the table;
  // each gives 0.
  for (int empty : {2, 3, 4, -1}) EXPECT_EQ(data.Const_Get_Value(empty), 0) << empty;
}

TEST_F(TablesTest, GrowthCurvesOfBothKinds) {
  // One opcode fills two tables, one after the other. The first has two rows of four words, so row
  // 1 is 5 to 8; the second has one row, 11 to 14, and a closing 0.
  bytes.h({2, 1, 2, 3, 4, 5, 6, 7, 8}).h({1, 11, 12, 13, 14, 0});
  load(502);
  EXPECT_EQ(data.m_grow_up[1].up[2], 7);
  EXPECT_EQ(data.m_grow_up_eny[0].up[3], 14);
}

TEST_F(TablesTest, Characters) {
  bytes.h({2, 1}).t({"name"});
  // The word 150 is a scale in hundredths, used for both axes: 1.5.
  up(1, 28).t({"effect"}).h({150}).t({"parts"}).h({0xFFFF});
  load(501);
  EXPECT_EQ(data.Chr_GetName(1), "name");
  Values stats;
  for (int e = 0; e <= 9; ++e) stats.push_back(data.Chr_GetSts(1, e));
  // Stats 0 to 8 are the words 3 to 11 of the row; 9 is no stat and gives 0.
  EXPECT_EQ(stats, (Values{3, 4, 5, 6, 7, 8, 9, 10, 11, 0}));
  EXPECT_EQ(data.Chr_GetInitLv(1), 2);
  EXPECT_EQ(data.m_chr[1].exp, 12);
  EXPECT_EQ(data.m_chr[1].grow[3], 16);
  EXPECT_EQ(data.Chr_GetAI(1, 0), 17);
  // A slot past the last one and a row outside the table both give 1 here, not 0.
  EXPECT_EQ(data.Chr_GetAI(1, 4), 1);
  EXPECT_EQ(data.Chr_GetAI(-1, 1), 1);
  EXPECT_EQ(data.Chr_GetInitEquipSlot(1, 0), 21);
  EXPECT_EQ(data.Chr_GetInitEquipSlot(1, 6), 27);
  EXPECT_EQ(data.m_chr[1].atk_df_id, 28);
  EXPECT_EQ(data.Chr_GetEff(1), "effect");
  EXPECT_EQ(data.Chr_GetSacle(1), (Vec2{1.5f, 1.5f}));
  EXPECT_TRUE(data.Chr_IsRock(1));
}

TEST_F(TablesTest, Skills) {
  bytes.h({3, 2}).t({"name"});
  up(1, 18).b({1});
  // Two effect slots of the same shape, told apart by their hundreds. The -70000 does not fit into
  // 16 bits, so it would come out wrong if the value were read as two bytes.
  for (int slot : {100, 200}) up(slot, 8).w({slot + 8, -70000, slot + 10}), up(slot + 11, 2);
  bytes.h({40}).b({1});
  // An effect id and a delay for each slot: 41 with 150, then 42 with -1.
  bytes.h({41}).b({1}).h({150}).b({0}).h({42}).b({0}).h({-1}).b({1});
  // In texts %r stands for a line break, and なし, Japanese for "none", reads as an empty text. The
  // 120 and the "%" are joined to "120%".
  up(43, 3).b({1}).h({46}).t({"a%rb", "なし"}).h({47, 120}).t({"%"}).b({1, 0, 1}).h({0xFFFF});
  load(510);
  // Multiplying by 1.0 turns the differing return types into double; a braced list of double takes
  // no int variables without a cast.
  EXPECT_EQ(
      (Values{1.0 * data.Skl_GetUseFlg(2), 1.0 * data.Skl_GetUseFlgVal(2),
              1.0 * data.Skl_GetType(2), 1.0 * data.Skl_GetCalc(2), 1.0 * data.Skl_GetVal(2, 0),
              1.0 * data.Skl_GetVal(2, 2), 1.0 * data.Skl_GetPowSts(2),
              1.0 * data.Skl_GetPowStsVal(2), 1.0 * data.Skl_GetHit(2), 1.0 * data.Skl_GetElem(2),
              1.0 * data.Skl_GetHitRate(2), 1.0 * data.Skl_GetRange(2),
              1.0 * data.m_skl[2].pent_flg_tgt, 1.0 * data.Skl_GetCR(2)}),
      (Values{1, 2, 3, 4, 5, 7, 8, 9, 10, 11, 12, 13, 17, 18}));
  EXPECT_EQ((Values{1.0 * data.Skl_Eff_GetType(2, 1), 1.0 * data.Skl_Eff_GetTgtProc(2, 1),
                    1.0 * data.Skl_Eff_GetFlg(2, 1), 1.0 * data.Skl_Eff_GetFlgVal(2, 1),
                    1.0 * data.Skl_Eff_GetTgtFlg(2, 1), 1.0 * data.Skl_Eff_GetTgtType(2, 1),
                    1.0 * data.Skl_Eff_GetRate(2, 1), 1.0 * data.Skl_Eff_GetTurn(2, 1),
                    1.0 * data.Skl_Eff_GetVal(2, 1, 1), 1.0 * data.Skl_Eff_GetPowerStsVal(2, 1)}),
            (Values{200, 201, 202, 203, 204, 205, 206, 207, -70000, 212}));
  EXPECT_EQ(data.Skl_GetEffID(2), 40);
  EXPECT_EQ(data.Skl_Eff_GetEffID(2, 1), 42);
  EXPECT_EQ(data.Skl_Eff_GetDelay(2, 0), 1.5f);
  // A stored -1 stays -1.0 and is not divided by 100 as 150 is.
  EXPECT_EQ(data.Skl_Eff_GetDelay(2, 1), -1.0f);
  EXPECT_TRUE(data.Skl_Eff_IsMissShot(2, 1));
  EXPECT_EQ(data.Skl_GetDeriveFlg(2), 44);
  EXPECT_EQ(data.Skl_GetIcon(2), 46);
  EXPECT_EQ(data.Skl_GetText(2), "a\nb");
  EXPECT_EQ(data.Skl_GetSpText(2), "");
  EXPECT_EQ(data.Skl_GetDeriveDelayTime(2), 0.47f);
  EXPECT_EQ(data.Skl_GetViewText(2), "120%");
  EXPECT_TRUE(data.Skl_IsAddEffHit(2));
  EXPECT_FALSE(data.Skl_IsDeriveResetTgt(2));
  EXPECT_TRUE(data.Skl_IsAlyAutoUse(2));
}

TEST_F(TablesTest, Passives) {
  // Count 1, key 0 and album 7, then the name.
  bytes.h({1, 0, 7}).t({"name"});
  up(1, 13);
  for (int slot : {100, 200})
    up(slot, 4)
        .w({slot + 4, slot + 5, slot + 6})
        .h({slot + 7, slot + 8})
        .b({1, 0})
        .h({slot + 9})
        .b({1})
        .h({-100});
  // The $ parts the front text from the text proper. The front text keeps its %r as written, while
  // the other gets a real line break.
  bytes.t({"log%r$a%rb"}).h({50}).b({1, 0, 1});
  up(60, 1).h({5, -1, 3}).b({1}).h({0xFFFF});
  load(511);
  EXPECT_EQ(
      (Values{1.0 * data.Psv_GetAlbum(0), 1.0 * data.Psv_GetTim(0), 1.0 * data.Psv_GetFlgTgt(0, 1),
              1.0 * data.Psv_GetTgtType(0, 1), 1.0 * data.Psv_GetFlg(0, 1),
              1.0 * data.Psv_GetFlgVal(0, 1), 1.0 * data.Psv_GetFlgMultiple(0),
              1.0 * data.Psv_GetCnt(0), 1.0 * data.Psv_GetCoolTime(0), 1.0 * data.Psv_GetIcon(0)}),
      (Values{7, 1, 7, 8, 9, 10, 11, 12, 13, 50}));
  EXPECT_EQ(data.Psv_Eff_GetTurn(0, 1), 203);
  EXPECT_EQ(data.Psv_Eff_GetVal(0, 1, 2), 206);
  EXPECT_EQ(data.Psv_Eff_GetPwrStsVal(0, 1), 208);
  EXPECT_EQ(data.Psv_Eff_GetEffID(0, 1), 209);
  // Stored as -100, so a negative delay is in hundredths here, unlike the -1 of a skill.
  EXPECT_EQ(data.Psv_Eff_GetDelay(0, 1), -1.0f);
  EXPECT_TRUE(data.Psv_Eff_IsDup(0, 1));
  EXPECT_FALSE(data.Psv_Eff_IsRemove(0, 1));
  EXPECT_EQ(data.Psv_GetText(0), "a\nb");
  EXPECT_EQ(data.Psv_GetFrontText(0), "log%r");
  EXPECT_TRUE(data.Psv_IsSort(0, 3));
  // The row does hold a -1, yet asking for -1 finds nothing.
  EXPECT_FALSE(data.Psv_IsSort(0, -1)) << "an empty category is none";
  EXPECT_TRUE(data.Psv_IsSort(0, 1, 9)) << "an empty category takes all";
}

TEST_F(TablesTest, EquipmentOfEveryKind) {
  // The beginning that the seven kinds share; the id is 100 times the kind, so Item_GetName can
  // tell the kinds apart by id.
  auto head = [&](int id) {
    bytes.h({1, id}), up(1, 1).t({"name", "type"}).h({2, 3}).w({4, 5, 6}).h({7});
  };
  auto tail = [&] { bytes.t({"a%rb", "short"}), up(20, 3); };
  auto weapon = [&] { bytes.t({"special"}), up(30, 7).t({"other"}); };
  struct Case {
    int opcode, type;
  };
  // Opcode and kind. The kinds differ only in what stands between the shared head and tail and in
  // what follows the tail.
  for (Case c : {Case{504, 0}, {505, 1}, {506, 2}, {544, 3}, {545, 4}, {546, 5}, {547, 6}}) {
    SCOPED_TRACE(c.opcode);
    // Starts from an empty buffer, so bytes that one kind leaves unread can't shift the next.
    bytes = {};
    head(100 * c.type);
    // Two effect slots of three words: slot 1 is 13 to 15, with the effect first and its value
    // last.
    if (c.type < 4) up(10, 6);
    if (c.type == 5)
      for (int i : {70, 71, 72}) bytes.h({i}).t({i == 71 ? "B" : "A"});
    tail();
    if (c.type == 0 || c.type == 3) weapon();
    if (c.type == 3) up(40, 4);
    if (c.type == 6) bytes.b({1}), up(50, 11);
    bytes.h({0xFFFF});
    load(c.opcode);

    EXPECT_EQ(data.Eqp_GetArrayLength(c.type), 1);
    EXPECT_EQ(data.Eqp_GetID(c.type, 0), 100 * c.type);
    EXPECT_EQ(data.Eqp_GetCategory(c.type, 0), 3);
    EXPECT_EQ(data.Eqp_GetSell(c.type, 0), 5);
    EXPECT_EQ(data.Eqp_GetLimit(c.type, 0), 7);
    // Kinds 4 to 6 have no such slots and answer with -1 for the effect and 0 for the value.
    EXPECT_EQ(data.Eqp_GetEff(c.type, 0, 1), c.type < 4 ? 13 : -1);
    EXPECT_EQ(data.Eqp_GetEff_Val(c.type, 0, 1), c.type < 4 ? 15 : 0);
    EXPECT_EQ(data.Eqp_GetText(c.type, 0), "a\nb");
    EXPECT_EQ(data.Eqp_GetSort(c.type, 0, 1), 22);
    EXPECT_EQ(data.Item_GetName(100 * c.type), "name");
  }
  // The kinds stay loaded side by side, so the fields that only some of them have can be checked
  // after the loop.
  EXPECT_EQ(data.Wpn_GetChaseDmg(3, 0), 33);
  EXPECT_EQ(data.Wpn_GetAttenuation(0, 0), 36);
  EXPECT_EQ(data.Wpn_GetReplaceText(0, 0), "other");
  EXPECT_EQ(data.WpnG_GetCell(0), 43);
  EXPECT_EQ(data.CPU_GetInfluenceVal(0, 1), 71);
  EXPECT_EQ(data.CPU_GetInfluenceVal(-1, 0), 0);
  EXPECT_EQ(data.CPU_GetRankString(0, 1), "B");
  // There are three ranks, 0 to 2; beyond them the answer is "E".
  EXPECT_EQ(data.CPU_GetRankString(0, 3), "E");
  EXPECT_TRUE(data.Idea_IsRockOnly(0));
  EXPECT_EQ(data.Idea_GetCoolTime(0), 50);
  // The words run from 50 to 60, so the third consumption is 59 and the passive comes last.
  EXPECT_EQ(data.Idea_GetSklConsume(0, 2), 59);
  EXPECT_EQ(data.Idea_GetPsv(0), 60);
}

TEST_F(TablesTest, MaterialsAndTheNamesOfSpecialRounds) {
  // Id 750 lands in row 50, so row 0 belongs to id 700. The count of 52 has to reach past that
  // row, though just one row is written.
  bytes.h({52, 750, 1, 2}).t({"rocket"}).w({3, 4}).h({5, 6, 7, 8}).t({"text", "short"}).h({9});
  bytes.t({"type"}).w({1}).h({0xFFFF});
  load(507);
  EXPECT_EQ(data.Matl_GetID(50), 750);
  EXPECT_EQ((Values{1.0 * data.Matl_GetAlbum(50), 1.0 * data.Matl_GetCategory(50),
                    1.0 * data.Matl_GetBuy(50), 1.0 * data.Matl_GetSell(50),
                    1.0 * data.Matl_GetCntLimit(50), 1.0 * data.Matl_GetSklID(50),
                    1.0 * data.Matl_GetVal(50), 1.0 * data.Matl_GetIcon(50),
                    1.0 * data.Matl_GetSort(50)}),
            (Values{1, 2, 3, 4, 5, 6, 7, 8, 9}));
  EXPECT_EQ(data.Matl_GetType(50), "type");
  EXPECT_TRUE(data.Matl_IsRogueLike(50));
  EXPECT_EQ(data.Get_Eqp_Name(4), "rocket");
  // Number 12 falls back to the same name as number 0.
  EXPECT_EQ(data.Get_Eqp_Name(12), data.Get_Eqp_Name(0));
}

TEST_F(TablesTest, Varnek) {
  bytes.h({1, 0}).t({"name"});
  up(1, 32);
  // Six slots of an id and a flag: the first three are ideas, 40 to 42, the last three passives,
  // 43 to 45. Odd slots have the flag set.
  for (int slot = 0; slot < 6; ++slot) bytes.h({40 + slot}).b({slot % 2});
  bytes.t({"effect"}).h({0xFFFF}).t({"parts"});
  up(50, 7).t({"flavour"}).h({0xFFFF});
  load(543);
  Values stats;
  for (int e = 0; e <= 13; ++e) stats.push_back(data.Vnk_GetSts(0, e, false));
  // Stats 1 to 11 are the first words in order, and 12 repeats stat 1; 0 and 13 give 0.
  EXPECT_EQ(stats, (Values{0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 1, 0}));
  // The last argument adds the word 54 to stats 1 and 12 but leaves stat 4 as it is; a row outside
  // the table stays 0.
  EXPECT_EQ(data.Vnk_GetSts(0, 1, true), 1 + 54);
  EXPECT_EQ(data.Vnk_GetSts(0, 12, true), 1 + 54);
  EXPECT_EQ(data.Vnk_GetSts(0, 4, true), 4);
  EXPECT_EQ(data.Vnk_GetSts(1, 1, true), 0);
  EXPECT_EQ(data.Vnk_GetCost(0), 9);
  EXPECT_EQ(data.Vnk_GetRemodelStress(0, 3), 25);
  EXPECT_EQ(data.Vnk_GetMagazineLimit(0), 28);
  EXPECT_EQ(data.Vnk_GetInitCPU(0), 32);
  EXPECT_EQ(data.Vnk_GetInitIdea(0, 2), 42);
  // Slot 3 does hold 43, but that is a passive, so asking for it as an idea gives -1.
  EXPECT_EQ(data.Vnk_GetInitIdea(0, 3), -1);
  EXPECT_TRUE(data.Vnk_GetReleaseIdea(0, 1));
  EXPECT_EQ(data.Vnk_GetPsvID(0, 0), 43);
  EXPECT_EQ(data.Vnk_GetPsvID(0, 5), -1);
  // Inside a row 0xFFFF is an ordinary number, 65535 hundredths; it ends the table only where a
  // key is due.
  EXPECT_FLOAT_EQ(data.Vnk_GetScale(0).x, 655.35f) << "the scale has no sign";
  EXPECT_EQ(data.Vnk_GetAI(0, 3), 53);
}

TEST_F(TablesTest, Enemies) {
  bytes.h({1, 0, 5, 6}).t({"name"});
  // Four pairs of words; the curve is the second of each, so the last pair has 8. The numbers
  // after them take four bytes, and 100000 would not fit into two.
  up(1, 8).w({100000, 102, 103, 104});
  up(10, 9).b({1}).h({20, 21}).w({70000, 71000});
  up(30, 44).t({"effect"}).w({-50, 150});
  up(80, 5).b({1, 0}).h({90});
  // Actions of five words: condition, skill, cool time, target and urgency. The 999 in place of a
  // condition ends the actions, and 0xFFFF then ends the table.
  bytes.h({1, 2, 3, 4, 5}).h({6, 7, 8, 9, 50}).h({11, 12, 13, 14, 50}).h({999, 0xFFFF});
  load(509);
  Values stats;
  for (int e = 0; e <= 9; ++e) stats.push_back(data.Eny_GetSts(0, e, false, 1));
  // Stats 3 and 9 have no word in the row and give 0.
  EXPECT_EQ(stats, (Values{100000, 102, 103, 0, 104, 10, 11, 12, 13, 0}));
  EXPECT_EQ(data.m_eny[0].lv, 6);
  EXPECT_EQ(data.Eny_GetMonsterID(0), 5);
  EXPECT_EQ(data.m_eny[0].cor[3].curve, 8);
  EXPECT_EQ(data.m_eny[0].drop_sub, 18);
  EXPECT_EQ(data.m_eny[0].drop_psv, 20);
  EXPECT_EQ(data.Eny_GetGold(0), 71000);
  EXPECT_EQ(data.Eny_GetRst_Minus(0, 0), 35);
  EXPECT_EQ(data.Eny_GetRst_Minus(0, 8), 0);
  EXPECT_EQ(data.Eny_GetDefMotion(0), 44);
  // A skill slot: skill, cool time, condition, its value, one value that nothing reads, motion.
  EXPECT_EQ((Values{1.0 * data.Eny_GetSklID(0, 1), 1.0 * data.Eny_GetSkl_CT(0, 1),
                    1.0 * data.Eny_GetSklFlg(0, 1), 1.0 * data.Eny_GetSklFlgVal(0, 1),
                    1.0 * data.Eny_GetSklMotion(0, 51), 1.0 * data.Eny_GetSklMotion(0, 9999)}),
            (Values{51, 52, 53, 54, 56, -1}));
  // Four skill slots of six words take 45 to 68, and the five passives follow as 69 to 73.
  EXPECT_EQ(data.Eny_GetPsvID(0, 4), 73);
  EXPECT_EQ(data.Eny_GetCorPosY(0), 1.5f);
  EXPECT_EQ(data.Eny_GetScale(0).x, 0.8f);
  EXPECT_EQ(data.Eny_GetAI(0, 0), 81);
  EXPECT_TRUE(data.Eny_IsBoss(0));
  EXPECT_EQ(data.m_eny[0].mnstr_release_id, 90);
  // The most urgent actions come first, equal ones in their order.
  EXPECT_EQ((Values{1.0 * data.Eny_GetActSklID(0, 0), 1.0 * data.Eny_GetActSklID(0, 1),
                    1.0 * data.Eny_GetActSklID(0, 2)}),
            (Values{7, 12, 2}));
  EXPECT_EQ(data.Eny_GetActFlgID(0, 0), 6);
  EXPECT_EQ(data.Eny_GetActCT(0, 0), 8);
  EXPECT_EQ(data.Eny_GetActTgt(0, 0), 9);
}

TEST_F(TablesTest, Effects) {
  // Row 0 is stored in full, but its name reads as empty.
  bytes.h({2, 0}).t({"never"}).h({0, 0}).b({0}).h({0, 0}).b({0}).h({0, 0}).b({0, 0});
  // The two 0xFF bytes at the end are the end word. Slashes in the name become underscores.
  bytes.h({1}).t({"a/b/c"}).h({3, 150}).b({1}).h({2500, 25}).b({0}).h({1, 7}).b({1, 0, 0xFF, 0xFF});
  load(514);
  EXPECT_EQ(data.Eff_GetPrefabName(0), "");
  EXPECT_EQ(data.Eff_GetPrefabName(1), "a_b_c");
  EXPECT_EQ(data.Eff_GetAction(1), 3);
  EXPECT_EQ(data.Eff_GetSpeed(1), 1.5f);
  EXPECT_EQ(data.Eff_GetScaleMap(1), 0.25f);
  EXPECT_EQ(data.Eff_GetScaleBtlVec(1).x, 1.0f);
  EXPECT_TRUE(data.Eff_IsLoop(1));
  EXPECT_TRUE(data.Eff_IsAspectCorrect(1));
  EXPECT_EQ(data.m_eff[1].order, 7);
}

TEST_F(TablesTest, BattleEventsBackgroundsAndActions) {
  // Two rows share the id 5, and the first one wins.
  bytes.h({3, 5}).t({"first"}).h({5}).t({"second"}).h({0xFFFF});
  load(540);
  EXPECT_EQ(data.BtlEvt_GetEvt(5), "first");
  EXPECT_EQ(data.BtlEvt_GetEvt(0), "") << "rows that are counted but missing";

  // Rows of five words that are found by id, not by position: 7 and 8 are ids, and the fourth word
  // picks an effect place.
  bytes.h({2, 7, 1, 2, 5, 0, 8, 3, 4, 9, 0, 0xFFFF});
  load(541);
  EXPECT_EQ(data.BtlBG_GetImg(8), 3);
  EXPECT_EQ(data.BtlBG_GetImg(9), 0);
  EXPECT_EQ(data.BtlBG_GetEffPos(7), (Vec2{1, 0.5f}));
  EXPECT_EQ(data.BtlBG_GetEffPos(8), Vec2{}) << "there is no place 9";

  bytes.h({2, 1, 3, 4, 5, 0xFFFF});
  load(536);
  EXPECT_EQ(data.ActFlg_GetFlgVal(1), 5);

  // Each row begins with its character and has its skill third and its urgency fourth. The urgent
  // 101 and 103 move to the front, and ties keep their stored order.
  bytes.h({4, 1, 0, 100, 5, 0, 1, 0, 101, 9, 0, 2, 0, 102, 5, 0, 1, 0, 103, 9, 0, 0xFFFF});
  load(537);
  Values order;
  for (int p = 0; p < 4; ++p) order.push_back(data.ActChr_GetSklID(p));
  EXPECT_EQ(order, (Values{101, 103, 100, 102}));
  // Character 1 has three rows in the sorted table, at 0 to 2. A fourth would be at 3, but that
  // row belongs to character 2, so the answer is -1.
  EXPECT_EQ(data.ActChr_GetArrP_FromFirst(1, 2), 2);
  EXPECT_EQ(data.ActChr_GetArrP_FromFirst(1, 3), -1);
}
