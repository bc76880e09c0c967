/*
 * Checks how the save handles its characters: their slots in the party, joining and leaving, what
 * they wear, and the stats that come from tables, growth, equipment and materials. Tables that a
 * character's entry reads are filled before the entry, because level, equipment and HP are taken
 * over at that moment. The robot, character 3, goes through the same character calls, but its
 * machine values come from row 9 of the Varnek table.
 */
#include "progress/progress_test.h"

namespace {

class Characters : public ProgressTest {};

TEST_F(Characters, OrderThemselvesInTheParty) {
  for (int id = 0; id < 16; ++id) save.Chr_SetEntry(id, false);
  using Change = std::function<void()>;
  // The lists are party slots from the front, -1 being a gap. Slots beyond the end of before are
  // gaps too, and after ends at the last occupied slot because party() cuts off the rest. An
  // insertion pushes others back only as far as the next gap: 0 put at slot 1 of {1, 2, -1, 3}
  // moves 2, while 3 stays.
  struct {
    const char* what;
    std::vector<int> before;
    Change change;
    std::vector<int> after;
  } cases[] = {
      {"entry takes the first gap", {5, -1, 7}, [&] { save.Party_Entry(0, false); }, {5, 0, 7}},
      {"nobody comes twice", {5, 0}, [&] { save.Party_Entry(0, true); }, {5, 0}},
      {"sorted", {5, -1, -1, 0}, [&] { save.Party_EntryAndSort(2); }, {0, 2, 5}},
      {"inserted", {1, 2, -1, 3}, [&] { save.Party_EntryByInterrupt(0, 1); }, {1, 0, 2, 3}},
      {"aligned", {-1, 4, -1, 2}, [&] { save.Party_Align(); }, {4, 2}},
      {"swapped", {1, 2}, [&] { save.Party_ReplacePos(0, 3); }, {-1, 2, -1, 1}},
      {"disabled, though locked",
       {1, 2},
       [&] {
         // A lock doesn't keep a disabled character in the party. The slot becomes a gap, and 2
         // doesn't move up.
         save.Party_LockingAllChr();
         save.Chr_SetEnable(1, false);
       },
       {-1, 2}},
  };
  for (auto& c : cases) {
    // Only the slots are reset between the cases. Locks would carry over, so the case that sets
    // them has to remain the last.
    std::fill(save.m_party_sh.begin(), save.m_party_sh.end(), -1);
    std::copy(c.before.begin(), c.before.end(), save.m_party_sh.begin());
    c.change();
    EXPECT_EQ(party(), c.after) << c.what;
  }
}

TEST_F(Characters, LeaveNobodyWithoutAPlace) {
  for (int id = 0; id < 16; ++id) save.Chr_SetEntry(id, false);
  for (int id = 0; id < 12; ++id) save.Party_Entry(id, false);
  const std::vector<int> full = party();
  save.Party_EntryByInterrupt(14, 3);
  EXPECT_EQ(party(), full);
  // Character 11 stands in the last of the twelve slots, which is the one a forced entry takes
  // over. While 11 is locked, 14 is turned away; afterwards 14 replaces it.
  save.Chr_SetPartyLock(11, true);
  save.Party_Entry(14, true);
  EXPECT_EQ(party(), full);
  save.Chr_SetPartyLock(11, false);
  save.Party_Entry(14, true);
  EXPECT_EQ(party().back(), 14);
}

TEST_F(Characters, AreFoundByPositionAndOrder) {
  join({1, 5, 0});
  // Character 0 joined third, but with 1 gone it comes second, behind 5, and so has order 1.
  save.Party_Release(1, true);
  EXPECT_EQ(save.Party_GetChrIDSpecOrder(1, false), 0);
  EXPECT_EQ(save.Party_GetChrIDSpecOrder(1, true), -1);
  EXPECT_EQ(save.Party_GetChrOrder(0), 1);
  EXPECT_EQ(save.Party_GetEntryCnt(), 2);
  save.Party_Entry(5, false);
  EXPECT_EQ(save.Party_GetBattleEntryCnt(), 2) << "guests don't fight";
}

TEST_F(Characters, JoinWithTheirEquipmentOnce) {
  // The hundreds of an item number give its kind and the rest its row: 7 is weapon 7, 105 is
  // armour 5 and 203 is ring 3.
  fillTable(data.m_chr,
            {{{"hp", 100}, {"lv", 4}, {"equip0", 7}, {"equip1", 105}, {"equip2", 203}}});
  save.Item_Add(Item::Ring, 209, 1);
  save.Chr_SetEqp(0, 2, 9);
  // Entering again must not hand out the equipment again, so the count of armour 5 stays at 1.
  for (int time = 0; time < 2; ++time) {
    save.Chr_SetEntry(0, false);
    EXPECT_EQ(save.Chr_GetLv(0), 4);
    EXPECT_EQ(save.Chr_Eqp_GetID(0, 0), 7);
    EXPECT_EQ(save.Chr_Eqp_GetID(0, 1), 5);
    EXPECT_EQ(save.Chr_Eqp_GetID(0, 2), 3) << "over the ring worn before";
    EXPECT_EQ(save.Item_GetCnt(Item::Armr, 5), 1);
    EXPECT_EQ(save.Chr_GetLeftHP(0), 100);
  }
}

TEST_F(Characters, TakeOnlyTheirOwnCopiesAlong) {
  join({0, 1});
  // There is one copy for each of the two wearers. The one who leaves takes a single copy and the
  // Varnek he rides, and his slot stays empty instead of being closed up.
  save.Item_Add(Item::Wpn, 7, 2);
  save.Chr_SetEqp(0, 0, 7);
  save.Chr_SetEqp(1, 0, 7);
  save.Vnk_SetEntry(2, 1, 0, 0);
  save.Vnk_Ride(2, 0, false, true);
  save.Chr_Release(0, false, true, false);
  EXPECT_EQ(save.Item_GetCnt(Item::Wpn, 7), 1);
  EXPECT_EQ(save.Chr_Eqp_GetID(1, 0), 7);
  EXPECT_EQ(save.Vnk_GetMapID(2), 999);
  EXPECT_EQ(party(), (std::vector<int>{-1, 1}));
}

TEST_F(Characters, ComputeTheirStatsStepByStep) {
  // Base 50 and 30 by growth, a weapon of 20, 10 percent and 3 by a ring.
  fillTable(data.m_chr, {{{"at", 50}, {"hp", 101}, {"cr", 90}, {"df", 9000}}, {}, {{"hp", 80}}});
  fillTable(data.m_grow_up, {{{"at", 3000}}});
  fillTable(data.m_eqp[Item::Wpn], {{{"val", 20}}, {{"val", 50}}});
  fillTable(data.m_eqp[Item::Ring],
            {{{"eff0_type", 5}, {"eff0_val2", 10}, {"eff1_type", 4}, {"eff1_val2", 3}},
             {{"eff0_type", 12}, {"eff0_val2", 20}}});
  save.Chr_SetEntry(0, false);
  const int grown = data.Grow_Calc(0, save.Chr_GetLv(0), 1);
  save.Chr_SetEqp(0, 0, 0);
  save.Chr_SetEqp(0, 2, 0);
  // The percentage applies to base, growth and weapon together, and the flat 3 comes after it.
  // With 30 by growth this is 100 * 1.1 + 3 = 113.
  const int expected = static_cast<int>((50 + grown + 20) * 1.1f + 3);
  EXPECT_EQ(save.Chr_Sts_GetVal(0, ChrSts::AT, true), expected);
  EXPECT_EQ(save.Chr_Sts_GetVal(0, ChrSts::AT, false), 50 + grown);
  // Here the weapon is left out of the percentage. With 30 by growth the result is 20 + 8 + 3 =
  // 31, although the full stat rises by 33.
  EXPECT_EQ(save.Chr_Sts_GetEqp_Val(0, ChrSts::AT), 20 + (50 + grown) / 10 + 3)
      << "the ring's share is of what he has by himself";
  // A member that isn't named keeps what is worn, so ring 0 still adds its share to the other
  // weapon.
  EXPECT_EQ(save.Chr_Sts_GetVal(0, ChrSts::AT, true, {.wpn = 1}),
            static_cast<int>((100 + grown) * 1.1f + 3))
      << "with another weapon";
  EXPECT_EQ(save.Chr_Sts_GetVal(0, ChrSts::AT, true, {.wpn = 9999, .ring = 9999}), 50 + grown)
      << "with none";
  // Ring 1 would bring 90 + 20 = 110, which is cut to 100.
  EXPECT_EQ(save.Chr_Sts_GetVal(0, ChrSts::CR, true, {.ring = 1}), 100) << "at its limit";
  EXPECT_EQ(save.Chr_Sts_GetVal(0, ChrSts::Cost, true), 0);

  save.Chr_SetLeftHP(0, 10);
  // With true the result is only computed: 10 + 50 gives 60 while the stored HP stay at 10. With
  // false it is stored, and 110 is cut to the maximum of 101.
  EXPECT_EQ(save.Chr_Recovery(0, 50, true), 60);
  EXPECT_EQ(save.Chr_GetLeftHP(0), 10);
  EXPECT_EQ(save.Chr_Recovery(0, 100, false), 101);
  EXPECT_EQ(save.Chr_GetLeftHP(0), 101);
}

TEST_F(Characters, OwnedMaterialsHelp) {
  fillTable(data.m_matl, {{{"category", 4}, {"skl_id", 2}, {"val", 3}},     // intelligence
                          {{"category", 0}, {"skl_id", 3}, {"val", 10}}});  // HP of one character
  join({0, 2});
  // Each owned copy counts. Four times 3 raises intelligence from 50 to 62, and two times 10 gives
  // 20 HP. The skl_id of 3 reaches character 2, so it counts characters from one.
  save.Matl_Add(0, 4);
  save.Matl_Add(1, 2);
  EXPECT_EQ(save.Chr_Sts_GetVal(0, ChrSts::Inteli, true), 62);
  EXPECT_EQ(save.Chr_Sts_GetVal(0, ChrSts::HP, true), 100);
  EXPECT_EQ(save.Chr_Sts_GetVal(2, ChrSts::HP, true), 120);
}

TEST_F(Characters, TheRobotIsAMachine) {
  fillTable(data.m_vnk, [] {
    std::vector<TableRow> rows(10);
    rows[9] = {{"atk", 40}, {"spd", 10}, {"cost", 5}, {"init_core", 401}, {"sub_atk", 4}};
    return rows;
  }());
  fillTable(data.m_eqp[Item::Core], {{}, {{"val", 25}}});
  fillTable(data.m_const, [] {
    std::vector<TableRow> rows(44);
    rows[1] = {{"value", 100}};
    rows[21] = {{"value", 2}};
    return rows;
  }());
  join({3});
  // (25 - 5) * 50 * 10 / 100
  EXPECT_EQ(save.Chr_GetMaxHP(3), 100);
  EXPECT_EQ(save.Chr_GetLeftHP(3), 100);
  EXPECT_EQ(save.Chr_Sts_GetVal(3, ChrSts::AT, true), 0);
  // Level 3 adds 2 * 3 * 50 / 100 = 3 to the attack of 40. The base value is lower by the sub_atk
  // of 4, hence 39.
  save.Rock_SetSts_Level(3, eVnk_Remodel_Type::ATK);
  EXPECT_EQ(save.Rock_Sts_GetVal(VnkSts::ATK), 43);
  EXPECT_EQ(save.Rock_Sts_GetBaseVal(VnkSts::ATK), 39);
  fillTable(data.m_eqp[Item::Idea], {{{"cool_time", 6}}});
  save.Chr_SetEqp(3, 5, 0);
  EXPECT_EQ(save.Chr_GetIdea_CoolTime(3, 1), 6);
  save.Chr_SetEqp(3, 5, -1);
  EXPECT_EQ(save.Chr_GetIdea_CoolTime(3, 1), 0);
  // Slot 2 is the ring for a human but the core for the robot. Without a core the HP drop to 1 and
  // not to 0.
  save.Chr_SetEqp(3, 2, 9999);
  EXPECT_EQ(save.Chr_GetLeftHP(3), 1) << "without a core";
  EXPECT_EQ(
      save.Rock_Sts_GetVal(VnkSts::BP, {.main = -1, .sub = -1, .core = -1, .bp_limit = false}), 0);
  EXPECT_EQ(save.Rock_GetRecovery_Gold(), 0);
}

TEST_F(Characters, TheRobotGrowsWithPointsPartsAndLevels) {
  std::vector<TableRow> characters(4), machines(10), constants(44);
  characters[3] = {{"type", 1}, {"inteli", 25}};
  machines[9] = {{"def", 30}, {"spd", 10},    {"cr", 8},      {"mag", 2},
                 {"cost", 5}, {"sub_def", 6}, {"sub_spd", 7}, {"remodel_mag_limit", 3}};
  constants[22] = constants[27] = {{"value", 2}};
  constants[25] = {{"value", 1}};
  constants[26] = {{"value", 10}};
  fillTable(data.m_chr, characters);
  fillTable(data.m_vnk, machines);
  fillTable(data.m_const, constants);
  fillTable(data.m_eqp[Item::CPU], {{{"spd_val", 20}}});
  fillTable(data.m_eqp[Item::Wpn_G], {{{"val", 7}, {"cost", 3}}});
  join({3});
  save.m_chr_sh(3, State::CHR_SH_LV) = 1;
  save.Chr_SetEqp(3, 3, 0);
  save.Rock_SetSts_Level(3, eVnk_Remodel_Type::DEF);

  // The base values ignore the level passed in and use his own, which is 1: the cost is 5 + 2 * 25
  // = 55 against 5 + 2 * 1 = 7. The magazine would be 2 + 25 / 10 = 4 before its limit. Defence
  // and speed have a higher base because sub_def and sub_spd are added there, 31 + 6 and 10 + 7.
  const struct {
    int sts, value, base;
  } at_level_25[] = {
      {VnkSts::DEF, 31, 37},  // 2 * 3 * 25 / 100 + 30
      {VnkSts::SPD, 10, 17},  // 3.5 * 20 / 100 + 10
      {VnkSts::CR, 8, 8},
      {VnkSts::Magagine, 3, 2},  // the limit; the base is that of his own level
      {VnkSts::Cost, 55, 7},
      {VnkSts::Remodel, 0, 0},
  };
  for (const auto& [sts, value, base] : at_level_25) {
    EXPECT_EQ(save.Rock_Sts_GetVal(sts, {.lv = 25}), value) << sts;
    EXPECT_EQ(save.Rock_Sts_GetBaseVal(sts, {.lv = 25}), base) << sts;
  }
  EXPECT_EQ(save.Rock_GetUpValue(VnkSts::ATK, {.main = 0, .sub = -1}), 7);
  EXPECT_EQ(save.Rock_GetUpValue(VnkSts::Atk_Sub, {.main = 0, .sub = -1}), 0);
  // The weapon's cost of 3 counts once for the main and once for the sub place.
  EXPECT_EQ(save.Rock_GetUpValue(VnkSts::Cost, {.main = 0, .sub = 0}), 6);
  EXPECT_EQ(save.Rock_GetUpValue(VnkSts::Cost), 0) << "he carries none";
}

}  // namespace
