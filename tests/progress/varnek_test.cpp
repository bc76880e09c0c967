/*
 * Checks the machines called Varnek: how they are obtained, equipped, ridden, stored, remodelled
 * and refilled. The fixture gives the party two machines, 2 and 5, with a core each, so that
 * riders can swap. Results come from the data tables together with the machine's parts and its
 * rider, and several tests replace a table halfway to change a single factor. The arithmetic is in
 * whole numbers, so the order of multiplying and dividing shows in the expected values.
 */
#include "progress/progress_test.h"

namespace {

class Varnek : public ProgressTest {
 protected:
  // Machines with BP: a core of 30, intelligence 50.
  Varnek() {
    fillTable(data.m_eqp[Item::Core], {{{"val", 30}}});
    // An init_core of 400 comes out as row 0 of the cores, the one filled in above. The
    // remodel_init of 100 is the endurance a machine starts with.
    fillTable(data.m_vnk, std::vector<TableRow>(10, {{"init_core", 400}, {"remodel_init", 100}}));
    join({0, 1});
    for (int id : {2, 5}) save.Vnk_SetEntry(id, 7, 3, 4);
  }
  // Core value times intelligence, times 10 / 100: 30 * 50 * 10 / 100 = 150.
  static constexpr int BP = 30 * 50 * 10 / 100;
};

TEST_F(Varnek, AreObtainedOnceWithTheirParts) {
  EXPECT_EQ(save.Vnk_GetCore(2), 0);
  EXPECT_EQ(save.Vnk_GetMainWpn(2), -1);
  // Each of the two machines brought its own core. Obtaining machine 2 again is refused with -1
  // and changes neither the stock nor its place on map 7.
  EXPECT_EQ(save.Item_GetCnt(Item::Core, 0), 2);
  EXPECT_EQ(save.Vnk_SetEntry(2, 1, 1, 1), -1);
  EXPECT_EQ(save.Vnk_GetMapID(2), 7);
  EXPECT_TRUE(save.Vnk_IsMapWait());
  // Releases the machine but keeps its parts. Obtaining it again must not add a second core, so
  // the count stays at 2.
  save.Vnk_Release(2, false, true);
  save.Vnk_SetEntry(2, 1, 1, 1);
  EXPECT_EQ(save.Item_GetCnt(Item::Core, 0), 2) << "a part that was kept";
}

TEST_F(Varnek, CarryOnePartInEachSlot) {
  const struct {
    int type, row;
    bool is_main;
    int idea_slot;
  } parts[] = {{Item::Wpn_G, 1, true, 0}, {Item::Wpn_G, 2, false, 0}, {Item::Core, 0, false, 0},
               {Item::CPU, 4, false, 0},  {Item::Idea, 5, false, 0},  {Item::Idea, 6, false, 2}};
  for (const auto& part : parts) {
    save.Item_SetCnt(part.type, part.row, 1);
    save.Vnk_SetEqp(2, part.type, part.row, part.is_main, part.idea_slot);
  }
  for (const auto& part : parts)
    EXPECT_EQ(save.Vnk_GetEQP(2, part.type, part.idea_slot, part.is_main), part.row);
  EXPECT_EQ(save.Vnk_GetEQP(2, Item::Ring, 0, true), -1);
  std::vector<int> slots;
  for (int slot = 0; slot < State::CHR_EQUIP_LEN; ++slot)
    slots.push_back(save.Vnk_Eqp_GetID(2, slot));
  // The order of the slots is main weapon, second weapon, core, CPU and the three ideas. Idea slot
  // 1 was never filled and reads -1.
  EXPECT_EQ(slots, (std::vector<int>{1, 2, 0, 4, 5, -1, 6}));

  // Here the parts go with the machine, so they also have to vanish from the stock.
  save.Vnk_Release(2, true, false);
  for (const auto& part : parts) {
    EXPECT_EQ(save.Vnk_GetEQP(2, part.type, part.idea_slot, part.is_main), -1);
    EXPECT_FALSE(save.Item_IsHave(part.type, part.row)) << part.type;
  }
}

TEST_F(Varnek, ChangeTheirRiders) {
  EXPECT_EQ(save.Vnk_Ride(2, 0, false, false), -1);
  EXPECT_EQ(save.Vnk_GetLeftBP(2), BP) << "filled for the first rider";
  save.Vnk_SetBP(2, 10);
  // The same rider mounts again, and the BP stay at 10. They are filled only for a machine's first
  // rider, or mounting would be a free refill.
  save.Vnk_Ride(2, 0, false, false);
  EXPECT_EQ(save.Vnk_GetLeftBP(2), 10);

  EXPECT_EQ(save.Vnk_Ride(5, 1, false, false), -1);
  EXPECT_EQ(save.Vnk_Ride(2, 1, false, false), -1);  // they swap
  EXPECT_EQ(save.Chr_GetVarnekID(0), 5);
  EXPECT_EQ(save.Chr_GetVarnekID(1), 2);
  EXPECT_EQ(save.Vnk_GetServer(5), 0);
  EXPECT_EQ(save.Vnk_GetLeftBP(2), 10);

  save.Vnk_SetEntry(6, 7, 0, 0);
  // The new machine has no rider to swap with, so machine 5 is left empty. Its number is returned
  // for the caller to deal with. With the last argument true, the call stores the machine left
  // behind itself, which moves it to map 999, and returns -1.
  EXPECT_EQ(save.Vnk_Ride(6, 0, false, false), 5) << "left to the caller";
  save.Vnk_SetEntry(7, 7, 0, 0);
  EXPECT_EQ(save.Vnk_Ride(7, 0, false, true), -1);
  EXPECT_EQ(save.Vnk_GetMapID(6), 999);
  EXPECT_FALSE(save.Vnk_IsMapWait());
}

TEST_F(Varnek, StoringOneLeavesItsFormerRiderOnAnother) {
  save.Vnk_Ride(2, 0, false, false);
  // Machine 2 was ridden by character 0, who now sits on machine 5. Storing 2 must not take him
  // off 5. Storing 5 does, yet it still names him as its last rider.
  save.Vnk_Ride(5, 0, false, false);
  save.Vnk_Store(2);
  EXPECT_EQ(save.Chr_GetVarnekID(0), 5);
  save.Vnk_Store(5);
  EXPECT_EQ(save.Chr_GetVarnekID(0), -1);
  EXPECT_EQ(save.Vnk_GetServer(5), 0);
}

TEST_F(Varnek, FightWithPartsLevelsAndRiders) {
  fillTable(data.m_vnk, std::vector<TableRow>(10, {{"atk", 100},
                                                   {"sub_atk", 10},
                                                   {"atk_remodel_add", 5},
                                                   {"atk_remodel_stress", 25},
                                                   {"spd", 40},
                                                   {"resist", 6},
                                                   {"remodel_limit", 120}}));
  fillTable(data.m_eqp[Item::Wpn_G], {{{"val", 7}, {"cost", 3}}});
  fillTable(data.m_eqp[Item::CPU], {{{"spd_val", 30}}});
  fillTable(data.m_chr, std::vector<TableRow>(4, {{"inteli", 25}}));
  EXPECT_EQ(save.Vnk_Sts_GetVal(2, VnkSts::ATK), 0) << "nobody has ridden it";
  EXPECT_EQ(save.Vnk_Sts_GetVal(2, VnkSts::Resist), 6);
  save.Vnk_Ride(2, 0, false, false);
  // Two levels with a stress of 25 each take 50 of the endurance of 100, which was given when the
  // machine was obtained, before the table was replaced.
  save.Vnk_SaveRemodelLevel(2, eVnk_Remodel_Type::ATK, 2);
  save.Vnk_SetEqp(2, Item::Wpn_G, 0, true, 0);
  save.Vnk_SetEqp(2, Item::CPU, 0, false, 0);
  EXPECT_EQ(save.Vnk_Sts_GetBaseVal(2, VnkSts::ATK), 131);
  // The main weapon adds its value of 7 to the base of 131.
  EXPECT_EQ(save.Vnk_Sts_GetVal(2, VnkSts::ATK), 138);
  EXPECT_EQ(save.Vnk_Sts_GetVal(2, VnkSts::Atk_Sub), 131);
  EXPECT_EQ(save.Vnk_Sts_GetVal(2, VnkSts::SPD), 40) << "30 * 3 / 100 is nothing";

  // Half of the endurance is left: (30 - 3) * 25 * 10 / 100, halved.
  EXPECT_EQ(save.Vnk_GetRemodelEndurance(2), 50);
  // 27 * 25 * 10 / 100 is 67 in whole numbers, and half of it is 33. The 3 is the cost of the
  // weapon.
  EXPECT_EQ(save.Vnk_Sts_GetVal(2, VnkSts::BP), 33);
  // A preview with four attack levels: 4 * 25 uses up the whole endurance of 100, so no BP remain.
  EXPECT_EQ(save.Vnk_Sts_GetVal(2, VnkSts::BP, -1, {.atk = 4, .def = 0, .spd = 0, .mag = 0}), 0);
  EXPECT_EQ(save.Vnk_Sts_GetVal(2, VnkSts::BP, -1, {.core = -1}), 0) << "without a core";

  // 100 + 50 would be 150, but the table limits it to 120.
  save.Vnk_AddRemodelMaxEndurance(2, 50);
  EXPECT_EQ(save.Vnk_GetRemodelMaxEndurance(2), 120);
  EXPECT_TRUE(save.Vnk_IsRemodelMaxEnduranceLimitMax(2));
}

TEST_F(Varnek, AskAPriceForTheRefill) {
  fillTable(data.m_vnk, std::vector<TableRow>(10, {{"cost", -59}}));  // 30 + 59: BP of 445
  save.Vnk_Ride(2, 0, false, false);
  EXPECT_EQ(save.Vnk_GetRecovery_Gold(2, -1), 0);
  // There is no such core, so the slot ends up empty instead of holding a bad row.
  save.Vnk_SetEqp(2, Item::Core, 9999, false, 0);
  EXPECT_EQ(save.Vnk_GetCore(2), -1);
  fillTable(data.m_vnk, std::vector<TableRow>(10, {{"cost", 41}}));
  EXPECT_EQ(save.Vnk_GetRecovery_Gold(2, -1), 0) << "no BP at all";
  // A core of 81 less the machine's cost of 41 gives 40 * 50 * 10 / 100 = 200 BP. Half of them are
  // missing when the price is asked.
  fillTable(data.m_eqp[Item::Core], {{{"val", 81}}});
  save.Vnk_SetEqp(2, Item::Core, 0, false, 0);
  save.Vnk_SaveRemodelLevel(2, eVnk_Remodel_Type::ATK, 1);
  save.Vnk_SaveRemodelLevel(2, eVnk_Remodel_Type::DEF, 1);
  save.Vnk_SetBP(2, save.Vnk_Sts_GetVal(2, VnkSts::BP) / 2);
  EXPECT_EQ(save.Vnk_GetRecovery_Gold(2, -1), 15);
}

TEST_F(Varnek, OpenAndCloseTheirSlots) {
  fillTable(data.m_eqp[Item::Idea], {{{"cool_time", 6}}});
  save.Vnk_SetIdeaSlot_Release(2, 1, true);
  save.Vnk_SetEqp(2, Item::Idea, 0, false, 1);
  EXPECT_EQ(save.Vnk_GetIdea_CT(2, 1), 6);
  // Closing a slot also takes out the idea in it, so none stays equipped where it can't be used.
  save.Vnk_SetIdeaSlot_Release(2, 1, false);
  EXPECT_FALSE(save.Vnk_IsIdea_Release(2, 1));
  EXPECT_EQ(save.Vnk_GetIdea_Equip(2, 1), -1);

  save.Vnk_SetPassive(2, 1, true);
  save.Vnk_SetUsePassiveSlot(2, 1);
  // The passive in use is taken away, and the choice has to go with it.
  save.Vnk_SetPassive(2, 1, false);
  EXPECT_EQ(save.Vnk_GetPassive(2), -1);
}

}  // namespace
