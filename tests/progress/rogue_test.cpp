/*
 * Checks how a rogue-like run takes the place of the normal game and how that game comes back.
 * Asking the cache for the rogue map parks the normal game in memory and in SD_PRIVATE_100.sav and
 * starts a run with its own party, gold and items; asking for an ordinary map, or calling
 * Rogue_Revert, restores it. The fixture fixes what gets parked: characters 0 and 4 with 500 gold.
 * A saved run also carries its normal game with it, which the tests prove by parking another game
 * before loading. The later tests cover floor seeds, placement, chests and the boss score.
 */
#include <set>

#include "characters/map_data_object.h"
#include "core/story_flags.h"
#include "progress/progress_test.h"

namespace {

class Rogue : public ProgressTest {
 protected:
  Rogue() {
    // Only the second material is marked rogue_like. The parking test relies on this difference:
    // what a run collects of material 1 is brought home, while material 0 returns to its old
    // count.
    fillTable(data.m_matl, {{{"category", 1}}, {{"category", 1}, {"rogue_like", 1}}});
    allowMissing({""});  // the tables name no tile set
    begin();
    join({0, 4});
    save.User_SetGold(500);  // of the normal game
  }

  // Registered under the path the cache looks up, so that GetMapData("T00") finds a map. A name
  // without such a resource serves as the way that leads nowhere.
  const Ref<MapDataObject> town = &resource("MapData/T00", std::make_unique<MapDataObject>());
  const std::string RUN = UserCacheManager::MAP_ROGUE_NAME;
};

TEST_F(Rogue, ARunParksTheNormalGame) {
  fillTable(data.m_rogue_item[3], {{{"id", 700}}});
  save.Matl_Add(0, 3);
  save.Matl_Add(1, 5);
  save.Vnk_SetEntry(2, 1, 0, 0);
  events.ms_EV_EF_ON(200);
  ASSERT_TRUE(cache.GetMapData(RUN, false));
  EXPECT_TRUE(cache.m_rogue_like_create);
  EXPECT_EQ(party(), (std::vector<int>{0, 1}));
  EXPECT_EQ(save.Chr_GetLeftHP(0), save.Chr_GetMaxHP(0));
  EXPECT_EQ(save.Chr_Eqp_GetID(1, 0), 75);
  EXPECT_EQ(save.Chr_Eqp_GetID(1, 1), 21);
  EXPECT_EQ(save.Item_GetCnt(Item::Matl, 0), 1) << "what every run starts with";
  EXPECT_FALSE(save.Item_IsHave(Item::Matl, 1));
  EXPECT_EQ(save.User_GetGold(), 0);
  EXPECT_TRUE(save.Vnk_IsEntry(2));

  // These three changes are made inside the run to see which of them outlive it. The 12 materials
  // are added to the parked 5, the first-clear flag stays on, but flag 200 goes back to on because
  // the normal game had it so.
  save.Matl_Add(1, 12);
  events.ms_EV_EF_OFF(200);
  events.ms_EV_EF_ON(ConstantName::FLG_ROGUE_FIRST_CLEAR);
  cache.GetMapData("missing", false);
  EXPECT_TRUE(save.Rogue_IsEnable()) << "a way that leads nowhere doesn't end the run";
  ASSERT_TRUE(cache.GetMapData("T00", false));
  EXPECT_FALSE(save.Rogue_IsEnable());
  EXPECT_EQ(party(), (std::vector<int>{0, 4}));
  EXPECT_EQ(save.User_GetGold(), 500);
  EXPECT_EQ(save.Item_GetCnt(Item::Matl, 0), 3);
  EXPECT_EQ(save.Item_GetCnt(Item::Matl, 1), 5 + 12);
  EXPECT_TRUE(events.CheckFlg(200));
  EXPECT_TRUE(events.CheckFlg(ConstantName::FLG_ROGUE_FIRST_CLEAR));
}

TEST_F(Rogue, WhatCantBeParkedIsNotLeft) {
  save.SaveLoadProc(true, 1);
  const auto folder = DataFolder::path();
  // /dev/null is no folder, so nothing can be created below it and parking has to fail. The run
  // must then not start at all, as it would otherwise replace a normal game that exists nowhere
  // else.
  DataFolder::setPath("/dev/null/nowhere");
  const PlayerState running = save;
  EXPECT_FALSE(cache.GetMapData(RUN, false));
  expectError("can't write");
  EXPECT_TRUE(static_cast<PlayerState&>(save) == running);
  DataFolder::setPath(folder);
}

TEST_F(Rogue, ComesBackFromMemoryOrFile) {
  cache.GetMapData(RUN, false);
  // With the file gone, the revert can only succeed from the copy in memory.
  DataFolder::remove("SD_PRIVATE_100.sav");
  EXPECT_TRUE(save.Rogue_Revert());
  EXPECT_EQ(save.User_GetGold(), 500);

  // A damaged copy beside a saved run leaves the parked game alone; without either, the run would
  // have no way out.
  cache.GetMapData(RUN, false);
  save.SaveLoadProc(true, 1);
  DataFolder::write("SD_PRIVATE_101.sav", Bytes(50, 1));
  const Bytes parked = *DataFolder::read("SD_PRIVATE_100.sav");
  // Now neither source is left: the parked file is gone and the copy kept with file 1 holds 50
  // meaningless bytes. The load is refused, and it succeeds once the parked file is back, without
  // that file being changed.
  DataFolder::remove("SD_PRIVATE_100.sav");
  EXPECT_FALSE(save.SaveLoadProc(false, 1));
  DataFolder::write("SD_PRIVATE_100.sav", parked);
  EXPECT_TRUE(save.SaveLoadProc(false, 1));
  EXPECT_EQ(DataFolder::read("SD_PRIVATE_100.sav"), parked);
  EXPECT_TRUE(cache.GetMapData("T00", false));
  EXPECT_EQ(save.User_GetGold(), 500);
}

TEST_F(Rogue, EverySavedRunKeepsItsOwnNormalGame) {
  cache.GetMapData(RUN, false);
  ASSERT_TRUE(save.SaveLoadProc(true, 2));
  // Ends the first run so that a second normal game, with 900 gold, can be parked. Files 2 and 3
  // then hold runs with different normal games behind them.
  save.Rogue_Revert();
  save.User_SetGold(900);  // another game
  cache.GetMapData(RUN, false);
  ASSERT_TRUE(save.SaveLoadProc(true, 3));

  ASSERT_TRUE(save.SaveLoadProc(false, 2));
  EXPECT_TRUE(save.Rogue_IsEnable());
  // Slots count from 0 and game files from 1, so slot 1 is the summary of file 2.
  EXPECT_EQ(save.Slot_GetRogueLv(1), 1);
  ASSERT_TRUE(save.Rogue_Revert());
  EXPECT_EQ(save.User_GetGold(), 500);
}

TEST_F(Rogue, AFailedSaveLeavesTheOldRunItsNormalGame) {
  cache.GetMapData(RUN, false);
  ASSERT_TRUE(save.SaveLoadProc(true, 2));
  save.Rogue_Revert();
  save.User_SetGold(900);  // another game
  cache.GetMapData(RUN, false);

  // The slot's file can't be replaced while a folder stands in its place.
  const auto file = DataFolder::path() / "SD_PRIVATE_2.sav", aside = DataFolder::path() / "aside";
  std::filesystem::rename(file, aside);
  std::filesystem::create_directory(file);
  // By now the game with 900 gold is parked. If the failed save had already replaced the normal
  // game kept with file 2, the old run would later revert to 900 instead of 500.
  EXPECT_FALSE(save.SaveLoadProc(true, 2));
  expectError("can't write");
  std::filesystem::remove(file);
  std::filesystem::rename(aside, file);

  ASSERT_TRUE(save.SaveLoadProc(false, 2));
  ASSERT_TRUE(save.Rogue_Revert());
  EXPECT_EQ(save.User_GetGold(), 500);
}

TEST_F(Rogue, ANewGameTakesOverTheNormalGameNotTheRun) {
  save.m_chr_sh(0, State::CHR_SH_LV) = 30;
  cache.GetMapData(RUN, false);
  ASSERT_TRUE(save.SaveLoadProc(true, 2));
  // Loading the run back first means that the normal game to take over is the one that came with
  // file 2. The new game must start from its 500 gold and level 30, not from the values of the
  // run.
  ASSERT_TRUE(save.SaveLoadProc(false, 2));
  save.Priv_Initialize(true);
  EXPECT_FALSE(save.Rogue_IsParked());
  EXPECT_EQ(save.User_GetGold(), 500);
  EXPECT_EQ(save.Chr_GetLv(0), 30);
}

TEST_F(Rogue, AnUnreadableNormalGameLeavesTheRunGoingOn) {
  // Setting the flag directly gives a run with no parked game in memory, so the revert depends on
  // the file, which holds only 50 bytes of rubbish. The run has to go on, since ending it would
  // leave no game to return to.
  save.m_rouge_i[State::ROUGE_ENABLE] = 1;
  DataFolder::write("SD_PRIVATE_100.sav", Bytes(50, 1));
  EXPECT_FALSE(cache.GetMapData("T00", false));
  expectError("can't be read");
  EXPECT_TRUE(save.Rogue_IsEnable());
}

TEST_F(Rogue, AResetRunDoesNotParkItself) {
  cache.GetMapData(RUN, false);
  cache.GetMapData(RUN, true);
  EXPECT_EQ(save.Rogue_GetLevel(), 2);
  // The reset ends the run without bringing the normal game back, so the live state is still the
  // run's. Entering again must start at level 1 but not park this state, or the trip to T00 would
  // end without the 500 gold.
  save.Rogue_Reset();
  EXPECT_FALSE(save.Rogue_IsEnable());
  cache.GetMapData(RUN, false);
  EXPECT_EQ(save.Rogue_GetLevel(), 1);
  cache.GetMapData("T00", false);
  EXPECT_EQ(save.User_GetGold(), 500);
}

TEST_F(Rogue, AFloorIsBuiltFromItsSeed) {
  cache.GetMapData(RUN, false);
  const int seed = save.Rogue_GetFloorSeed();
  EXPECT_NE(seed, 0);
  // Asking again without the advance flag returns to the same floor: the seed stays and nothing is
  // created. With the flag set, the next floor gets a seed of its own.
  cache.GetMapData(RUN, false);
  EXPECT_FALSE(cache.m_rogue_like_create);
  EXPECT_EQ(save.Rogue_GetFloorSeed(), seed);
  cache.GetMapData(RUN, true);
  EXPECT_TRUE(cache.m_rogue_like_create);
  EXPECT_NE(save.Rogue_GetFloorSeed(), seed);
  // A seed of 0 means that the floor has none, which forces it to be created although the level
  // doesn't change.
  save.Rogue_SetFloorSeed(0);  // saved before floors had seeds
  cache.GetMapData(RUN, false);
  EXPECT_TRUE(cache.m_rogue_like_create);
}

TEST_F(Rogue, ThingsOnAFloorStandApart) {
  fillTable(data.m_rogue_obj, std::vector<TableRow>(6, {{"rate", 100}, {"min", 2}, {"max", 3}}));
  fillTable(data.m_rogue_trsr, {{{"rate", 1}}});
  fillTable(data.m_rogue_item[0], {{{"id", 7}}, {{"id", 8}, {"normal", 0}, {"rare", 1}}});
  fillTable(data.m_rogue_item[4], {{{"id", 30}}, {{"id", 31}}});
  cache.GetMapData(RUN, false);
  // Set after the run has begun, as starting one sets the level itself. At level 5 the floor has a
  // boss.
  save.m_rouge_i[State::ROUGE_STAGE_LEVEL] = 5;
  TileMapData map;
  map.width = 10;
  map.steps.assign(100, 0);
  // A winding path of 11 cells is the only ground to stand on. The start, the exit and the eight
  // expected objects need 10 of them, so a placement that ignored taken cells would very likely
  // collide.
  for (int cell : {3, 13, 14, 24, 25, 35, 36, 46, 47, 57, 58}) map.steps[cell] = 4;
  save.Rogue_Create(map);
  EXPECT_TRUE(save.Rogue_AliveBoss());

  // A cell is written as y * 10 + x for the map's width of 10, so x 4 and y 2 give 24. The set
  // drops duplicates, and comparing its size with the count of things shows whether two share a
  // cell.
  std::set<int> cells = {
      save.m_rouge_i[State::ROUGE_START_POS_Y] * 10 + save.m_rouge_i[State::ROUGE_START_POS_X],
      save.m_rouge_i[State::ROUGE_NEXT_POS_Y] * 10 + save.m_rouge_i[State::ROUGE_NEXT_POS_X]};
  size_t things = 2;
  std::multiset<int> prizes;
  for (int p = 0; p < State::ROUGE_OBJ_LIMIT; ++p) {
    // A type of -1 marks an unused entry, whose position and prize mean nothing.
    if (save.m_rouge_obj(p, State::ROUGE_OBJ_TYPE) == -1) continue;
    ++things;
    prizes.insert(save.Rogue_TrsrGetItemID(p));
    cells.insert(save.m_rouge_obj(p, State::ROUGE_OBJ_POS_Y) * 10 +
                 save.m_rouge_obj(p, State::ROUGE_OBJ_POS_X));
  }
  EXPECT_EQ(cells.size(), things);
  EXPECT_EQ(save.Rogue_TrsrGetCreateLength(), 6) << "who changes jobs is no chest";
  // The ordinary prizes 7 and 8 may repeat, but the two passives 30 and 31 come once each. The two
  // entries of -1 are objects that hold no item.
  EXPECT_EQ(prizes, (std::multiset<int>{-1, -1, 7, 7, 8, 8, 30, 31})) << "no passive twice";
  for (int cell : cells) EXPECT_EQ(map.steps[cell], 4);

  MapDataObject floor;
  save.Rogue_CreateObject(floor);
  ASSERT_GE(floor.m_npc_datas.size(), 2u);
  EXPECT_EQ(floor.m_npc_datas[0].m_event_data.m_res_data.m_file_name, "EV_EXIT");
  EXPECT_EQ(floor.m_npc_datas[1].m_self_id, 1050);
  ASSERT_EQ(floor.m_evt_datas.size(), 4u);
  // The fourth event is tied to the exit flag: its condition holds while the flag is off and fails
  // once it is on.
  EXPECT_TRUE(floor.m_evt_datas[3].m_flag_data.Check(&events));
  events.ms_EV_EF_ON(ConstantName::FLG_ROGUE_EXIT);
  EXPECT_FALSE(floor.m_evt_datas[3].m_flag_data.Check(&events));
}

TEST_F(Rogue, ChestsTellWhatTheyHold) {
  // The item type decides the grade only for chests with items: 12 gives grade 2 and 5 gives grade
  // 5, but the material 34 gives 0. For skills, allies and jobs it is left at 0, as the object
  // type alone settles their picture and kind.
  const struct {
    int type, item, anim, kind, grade;
  } chests[] = {
      {State::ROGUE_OBJ_TYPE_ITEM, 12, 0, eTrsr::Item, 2},
      {State::ROGUE_OBJ_TYPE_RARE_ITEM, 5, 1, eTrsr::Item, 5},
      {State::ROGUE_OBJ_TYPE_ITEM, 34, 0, eTrsr::Item, 0},  // materials have no grade
      {State::ROGUE_OBJ_TYPE_SKL, 0, 2, eTrsr::Psv, 0},
      {State::ROGUE_OBJ_TYPE_ALY, 0, 3, eTrsr::Ally, 0},
      {State::ROGUE_OBJ_TYPE_JOB, 0, 4, eTrsr::None, 0},
  };
  int p = 0;
  for (const auto& chest : chests) {
    save.m_rouge_obj(p, State::ROUGE_OBJ_TYPE) = chest.type;
    save.m_rouge_obj(p, State::ROUGE_OBJ_ITEM_TYPE) = chest.item;
    EXPECT_EQ(save.Rogue_TrsrGetAnim(p), chest.anim) << p;
    EXPECT_EQ(save.Rogue_TrsrGetItemType(p), chest.kind) << p;
    EXPECT_EQ(save.Rogue_TrsrEqpLv(p), chest.grade) << p;
    ++p;
  }
}

TEST_F(Rogue, ScoresTheBoss) {
  save.m_chr_sh(0, State::CHR_SH_LV) = 20;
  save.m_rouge_i[State::ROUGE_STAGE_LEVEL] = 20;  // the boss has his level
  save.Rogue_AddScoreBoss();
  EXPECT_EQ(save.Rogue_GetScoreBoss(), 10000);
  // Scores add up, and escapes lower what the next boss brings. After two of them the same boss is
  // worth 5000 instead of 10000, which makes 15000 in total.
  save.Rogue_AddEscapeCount();
  save.Rogue_AddEscapeCount();
  save.Rogue_AddScoreBoss();
  EXPECT_EQ(save.Rogue_GetScoreBoss(), 15000);
}

}  // namespace
