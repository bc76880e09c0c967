/*
 * Checks the parts of the save that don't belong to a single character's stats: inventory, gold
 * and time, positions, system settings, slot summaries, new and carried-over games, bounties,
 * story, prize boxes and records. The tests write through the save's own calls, or straight into
 * its tables where a state is hard to reach, and read the result back. Bounties and story depend
 * on event flags, so Qst_Upd has to run after a flag changes and before news is asked for. Several
 * of the queries use up what they report, which makes the order of the expectations matter.
 */
#include "core/story_flags.h"
#include "data/audio/audio_manager.h"
#include "data/battle_enums.h"
#include "progress/progress_test.h"

namespace {

class GameState : public ProgressTest {};

TEST_F(GameState, CountsCopiesThatNobodyWears) {
  join({0, 1, 3, 5, 13});
  // Number 205 is ring 5. Six copies less the two worn by 0 and 1 leave 4; the guest 5 and
  // character 13 wear theirs without using up any.
  save.Item_Add(Item::Ring, 205, 6);
  for (int id : {0, 1, 5, 13}) save.Chr_SetEqp(id, 2, 5);
  EXPECT_EQ(save.Item_GetLeft(Item::Ring, 5), 4) << "not for guests and the last four";
  EXPECT_EQ(save.Item_GetEqpUserID(Item::Ring, 5), 0);
  EXPECT_EQ(save.Item_GetEqpUserID(Item::Ring, -1), -1);

  save.Item_Add(Item::CPU, 500, 5);
  save.Chr_SetEqp(3, 3, 0);
  save.Vnk_SetEqp(8, Item::CPU, 0, false, 0);
  save.Vnk_SetEqp(9, Item::CPU, 0, false, 0);
  // Three places hold the part, yet 3 of 5 copies are left, so just two of them count.
  EXPECT_EQ(save.Item_GetLeft(Item::CPU, 0), 3);
}

TEST_F(GameState, KeepsTheInventoryWithinItsLimits) {
  // Item_Add takes the full number and returns the row, here 5, not the amount that fitted.
  // Item_GetCnt expects kind and row, while the limit check takes the full number again.
  EXPECT_EQ(save.Item_Add(Item::Armr, 105, 200), 5);
  EXPECT_EQ(save.Item_GetCnt(Item::Armr, 5), 99);
  EXPECT_TRUE(save.Item_IsHaveCntLimitOver(Item::Armr, 105));
  EXPECT_FALSE(save.Item_GetNewFlg(Item::Armr, 5));
  save.Item_Add(Item::Armr, 105, -300);
  EXPECT_EQ(save.Item_GetCnt(Item::Armr, 5), 0);

  save.Matl_Add(3, 2);
  EXPECT_TRUE(save.Item_GetNewFlg(Item::Matl, 3));
  // Using up a material also ends its mark as new, even though one copy is left.
  save.Matl_Add(3, -1);
  EXPECT_EQ(save.Item_GetCnt(Item::Matl, 3), 1);
  EXPECT_FALSE(save.Item_GetNewFlg(Item::Matl, 3));
  // The table has 20 rows, so both positions lie outside it and the writes must have no effect.
  for (int p : {-1, 100}) save.Item_SetCnt(Item::Matl, p, 5);
  EXPECT_FALSE(save.Item_IsHave(Item::Matl, -1));
  EXPECT_FALSE(save.Item_IsHave(Item::Psv, 3)) << "passives are no items";
}

TEST_F(GameState, SumsTheEffectsOfEquipment) {
  fillTable(data.m_eqp[Item::Ring],
            {{{"eff0_type", 12}, {"eff0_val2", 5}, {"eff1_type", 12}, {"eff1_val2", 5}},
             {{"eff0_type", 26}, {"eff0_val1", 2}, {"eff0_val2", 20}}});
  join({0, 3});
  save.Chr_SetEqp(0, 2, 0);
  EXPECT_EQ(save.ItemEff_GetEqpVal(0, Util_Game::eItemEff::CR), 10);
  EXPECT_EQ(save.ItemEff_GetEqpVal(3, Util_Game::eItemEff::CR), 0);
  EXPECT_EQ(save.ItemEff_GetEqpVal(0, 0, Item::Ring, Util_Game::eItemEff::CR), 10);
  EXPECT_EQ(save.ItemEff_GetEqpVal(0, -1, Item::Ring, Util_Game::eItemEff::CR), 0);

  // ItemEff_AddEqp hands its effects to whatever object has this method. Effects that come as -1
  // are ignored, so got holds the last real one.
  struct Ally {
    std::vector<int> got;
    void Status_AddItemVal(int eff, int type, int val) {
      if (eff != -1) got = {eff, type, val};
    }
  } ally;
  save.Chr_SetEqp(0, 2, 1);
  save.ItemEff_AddEqp(ally, 0);
  EXPECT_EQ(ally.got, (std::vector<int>{26, 2, 20}));
  ally.got.clear();
  save.ItemEff_AddEqp(ally, 0, 1, Item::Ring);
  EXPECT_EQ(ally.got, (std::vector<int>{26, 2, 20})) << "one piece by itself";
}

TEST_F(GameState, ClampsGoldAndTime) {
  save.User_AddGold(50);
  save.User_AddGold(-100);
  EXPECT_EQ(save.User_GetGold(), 0);
  // The sum would be 100000100 and stops at 99999999. The total reaches the same limit, since 50 +
  // 99999900 + 200 lies above it as well.
  save.User_AddGold(99999900);
  save.User_AddGold(200);
  EXPECT_EQ(save.User_GetGold(), 99999999);
  EXPECT_EQ(save.m_user_i[State::USER_GOLD_TOTAL], 99999999);

  // 3725 seconds are one hour, 2 minutes and 5 seconds; minutes and seconds are padded to two
  // digits, hours are not.
  save.User_AddPlayTime(3725);
  EXPECT_EQ(save.User_GetPlayTimeString(), "1:02:05");
  save.User_AddPlayTime(9999999);
  EXPECT_EQ(save.User_GetPlayTimeString(), "999:59:59");
}

TEST_F(GameState, StoresPlacesInWholeNumbers) {
  // Coordinates are kept as integers in units of 0.00001, so 1.5 becomes 150000 and -0.000004 is
  // too small to leave anything.
  save.User_SetPlayerPos({1.5f, -0.000004f});
  EXPECT_EQ(save.m_user_i[State::USER_PLAYER_POS_X], 150000);
  EXPECT_EQ(save.m_user_i[State::USER_PLAYER_POS_Y], 0);
  save.Vnk_SetPos(4, {-2.25f, 3.12f});
  EXPECT_EQ(save.Vnk_GetPos(4), (Vec2{-2.25f, 3.12f}));
  // The type 3 isn't kept when riding is switched off.
  save.User_SetRiderEnable(false, 3);
  EXPECT_EQ(save.User_GetRiderType(), 0);
}

TEST_F(GameState, TheFirstStartBringsDefaults) {
  AudioManager& audio = managers.add<AudioManager>();
  // With no system values at all, loading still has to succeed, and the defaults reach the audio
  // through Share_AllUpdate.
  save.m_sys_i.clear();
  ASSERT_TRUE(save.SaveLoadProc(false, 0));
  EXPECT_TRUE(save.Share_FirstPlayCheck());
  EXPECT_FALSE(save.Share_FirstPlayCheck());
  save.Share_AllUpdate();
  EXPECT_FLOAT_EQ(audio.BGM_GetVolume(), 0.7f);
  EXPECT_TRUE(save.Sys_IsLocaleInit());
  EXPECT_FALSE(save.Sys_IsLowMode());
  EXPECT_FALSE(save.Slot_IsExsist(0, false));

  // The volume is set behind the save's back to a value that the save wouldn't choose. It survives
  // because 70 equals the stored setting and isn't passed on; 20 differs and arrives as 0.2.
  audio.BGM_SetVolume(5);
  save.Sys_SetBgmVolume(70);
  EXPECT_FLOAT_EQ(audio.BGM_GetVolume(), 5) << "nothing changed";
  save.Sys_SetBgmVolume(20);
  EXPECT_FLOAT_EQ(audio.BGM_GetVolume(), 0.2f);
  save.Sys_SetBgmMute(true);
  EXPECT_TRUE(audio.BGM_IsMute());
  EXPECT_FALSE(audio.SE_IsMute());
  save.Sys_SetSeMute(true);
  EXPECT_TRUE(audio.SE_IsMute());

  // Asking clears the mark, so the second answer is false.
  EXPECT_TRUE(save.Sys_IsMinmapSetChanged());
  EXPECT_FALSE(save.Sys_IsMinmapSetChanged());
  save.Sys_SetMinimapSize(2);
  save.Sys_NextMinimapSize();
  EXPECT_EQ(save.Sys_GetMinimapSize(), 0);

  save.Sys_SetLocaleNextPlay(true, 1);
  save.Sys_UseLocaleNextPlay();
  // The locale chosen for the next play is applied once; a second call must leave it alone.
  save.Sys_UseLocaleNextPlay();
  EXPECT_EQ(save.Sys_GetLocale(), 1);
}

TEST_F(GameState, SlotsSummariseWhoFights) {
  join({4, 5, 1, 0, 2, 7});
  save.User_SetGold(300);
  events.ms_EV_EF_ON(ConstantName::FLG_GAME_CLEAR);
  // Files count from one and slots from zero, so file 3 fills slot 2. The summary holds four
  // fighters in party order: guest 5 is passed over, and 7 finds no room.
  save.SlotDataCreate(3);
  EXPECT_TRUE(save.Slot_IsExsist(2, false));
  EXPECT_EQ(save.Slot_GetGold(2), 300);
  EXPECT_TRUE(save.Slot_IsClearData(2));
  std::vector<int> ids;
  for (int p = 0; p < 4; ++p) ids.push_back(save.Slot_GetChrID(2, p));
  EXPECT_EQ(ids, (std::vector<int>{4, 1, 0, 2}));
  EXPECT_EQ(save.Slot_GetChrName(2, 0), "Chr4");
  EXPECT_FALSE(save.Slot_IsExsist(2, true)) << "there is no such file";

  save.SlotDataCreate(3);
  const auto slots = save.m_slot_i;
  save.SlotDataCreate(100);
  for (int file : {0, 5, 100}) save.RemoveSlot(file);
  EXPECT_TRUE(save.m_slot_i == slots) << "files without a slot";
  save.RemoveSlot(3);
  EXPECT_FALSE(save.Slot_IsExsist(2, false));
}

TEST_F(GameState, ANewGameBeginsWithTheFirstCharacter) {
  std::vector<TableRow> constants(44);
  // The constants come in pairs of item number and amount. 705 is material 5, of which three are
  // given, 107 is armour 7, given twice, and -1 stands for no item.
  constants[38] = {{"value", 705}};
  constants[39] = {{"value", 3}};
  constants[40] = {{"value", 107}};
  constants[41] = {{"value", 2}};
  constants[42] = {{"value", -1}};
  fillTable(data.m_const, constants);
  save.Priv_FirstPlaySetup(false);
  EXPECT_EQ(party(), std::vector<int>{0});
  EXPECT_TRUE(events.CheckFlg(ConstantName::FLG_OPENING));
  EXPECT_TRUE(save.Sys_IsOpeningSkip_OK());
  EXPECT_EQ(save.Item_GetCnt(Item::Matl, 5), 3);
  EXPECT_EQ(save.Item_GetCnt(Item::Armr, 7), 2);

  // Without this reset the opening flag from the first setup would still be on when the skipped
  // opening is checked.
  save.Priv_Initialize(false);
  save.Priv_FirstPlaySetup(true);
  EXPECT_FALSE(events.CheckFlg(ConstantName::FLG_OPENING));
  EXPECT_TRUE(events.CheckFlg(1003));
  EXPECT_EQ(save.User_GetMapID(), 2);
}

TEST_F(GameState, AClearedGameCarriesOver) {
  fillTable(data.m_matl, {{{"category", 0}}, {{"category", 2}}});
  join({0});
  save.m_chr_sh(0, State::CHR_SH_LV) = 60;
  save.Item_Add(Item::Wpn, 9, 1);
  save.Chr_SetEqp(0, 0, 9);
  save.Matl_Add(0, 7);
  save.Matl_Add(1, 7);
  save.User_SetGold(5000);
  save.Mnstr_SetRelease(4);
  save.Trsr_SetClose(4);
  save.m_Gacha_initflag = true;
  events.ms_EV_EF_ON(700);
  // With true, levels, equipment, gold and known monsters survive, while party and event flags are
  // cleared and closed treasures are free again. Of the materials, category 0 is lost and category
  // 2 is kept.
  save.Priv_Initialize(true);
  EXPECT_FALSE(events.CheckFlg(700));
  EXPECT_TRUE(party().empty());
  EXPECT_EQ(save.Chr_GetLv(0), 60);
  EXPECT_EQ(save.Chr_Eqp_GetID(0, 0), 9);
  EXPECT_EQ(save.Item_GetCnt(Item::Matl, 0), 0);
  EXPECT_EQ(save.Item_GetCnt(Item::Matl, 1), 7);
  EXPECT_EQ(save.User_GetGold(), 5000);
  EXPECT_TRUE(save.Mnstr_IsRelease(4));
  EXPECT_TRUE(save.Trsr_IsFree(4));
}

TEST_F(GameState, BountiesArePaidOnce) {
  fillTable(
      data.m_qst,
      {
          {{"name", "a"}, {"gold", 50}, {"release_flg", 9}, {"clear_flg", 10}, {"reward_flg", 11}},
          {{"name", "b"}, {"gold", 7}, {"item", 105}, {"clear_flg", 10}, {"reward_flg", 12}},
          {{"name", "c"}, {"gold", 900}, {"clear_flg", 10}, {"reward_flg", 13}, {"lost_flg", 10}},
          {{"name", "d"}, {"gold", 900}, {"clear_flg", 10}},
          {{"gold", 900}, {"release_flg", 10}, {"clear_flg", 14}, {"reward_flg", 15}},
      });
  save.Qst_Upd();
  EXPECT_FALSE(save.Qst_CheckNewReward());
  EXPECT_EQ(save.Qst_GetNewReleaseP(), 1) << "the first without a condition";
  events.ms_EV_EF_ON(9);
  events.ms_EV_EF_ON(10);
  // The flags release the first row and clear the first four. Only two pay, 50 + 7 = 57: the third
  // is lost by the same flag, and the fourth has no flag to record its reward.
  save.Qst_Upd();
  EXPECT_EQ(save.Qst_GetNewReleaseP(), 0);
  EXPECT_EQ(save.Qst_GetNewReleaseP(), -1);
  EXPECT_EQ(save.Qst_GetNewClearP(), 0);
  EXPECT_FALSE(save.Qst_IsRelease(4)) << "a row without a name";

  int gold = 0;
  std::vector<int> items;
  save.Qst_GetReward(gold, items);
  EXPECT_EQ(gold, 57);
  EXPECT_EQ(items, std::vector<int>{105});
  EXPECT_TRUE(save.Qst_IsNew(1));
  // Both results are overwritten and not added to, so gold goes from 57 back to 0 and the list is
  // emptied.
  save.Qst_GetReward(gold, items);
  EXPECT_EQ(gold, 0);
  EXPECT_TRUE(items.empty());
}

TEST_F(GameState, TheStoryIsToldInTurn) {
  fillTable(data.m_story, {{{"flg", 5}}, {{"flg", 0}}, {{"flg", 6}}});
  save.Qst_Upd();
  EXPECT_EQ(save.Story_GetNewReleaseP(), 1);
  save.Story_NewOff(1);
  for (int flag : {5, 6}) events.ms_EV_EF_ON(flag);
  save.Qst_Upd();
  // Rows 0 and 2 are released together, but one update announces just the first. Row 2 keeps its
  // own mark as new.
  EXPECT_EQ(save.Story_GetNewReleaseP(), 0);
  EXPECT_EQ(save.Story_GetNewReleaseP(), -1);
  EXPECT_FALSE(save.Story_IsNew(1));
  EXPECT_TRUE(save.Story_IsNew(2));
}

TEST_F(GameState, BoxesFollowEachOther) {
  std::vector<TableRow> prizes;
  for (int box = 0; box < 3; ++box) prizes.push_back({{"table", box}, {"max", 10 + box}});
  fillTable(data.m_gacha, prizes);
  // Sets up boxes that may or may not return, asks for one by number and gives back the box
  // actually chosen. The save remembers between calls whether the first round is over, so the
  // expectations below depend on their order.
  auto boxAfter = [&](std::initializer_list<int> may_return, int number) {
    std::vector<TableRow> boxes;
    for (int may : may_return) boxes.push_back({{"re_appearance", may}});
    fillTable(data.m_gacha_tbl, boxes);
    save.m_Gacha_type = number;
    save.Gacha_SetListData();
    return save.m_Gacha_type;
  };
  EXPECT_EQ(boxAfter({0, 0, 1}, 1), 1) << "each comes once";
  EXPECT_EQ(save.m_Gacha_sh(0, State::SAVE_GACHA_I_NUM), 11);
  // Number 3 lies past the three boxes and ends the first round. From then on a box that may not
  // return is skipped, which is why 1 leads to 0 in the next case.
  EXPECT_EQ(boxAfter({0, 0, 1}, 3), 2) << "then those that may return";
  EXPECT_EQ(boxAfter({1, 0, 0}, 1), 0);
  EXPECT_EQ(boxAfter({0, 0, 0}, 1), 0) << "none may";
  EXPECT_EQ(boxAfter({}, 1), 0);
  save.Priv_Initialize(false);
  EXPECT_EQ(boxAfter({0, 0, 1}, 0), 0) << "a new game begins anew";
}

TEST_F(GameState, AGameSavedAfterTheEndingStartsElsewhere) {
  fillTable(data.m_warp, {{{"sky_x", 2}, {"sky_y", 3}, {"sky_dir", 4}}});
  save.User_SetUmiData(true, {1, 1}, 1);
  save.User_SetSoraData(true, {1, 1}, 1);
  // Nothing happens until m_user_clear_overwrite is set. Then map and player position are replaced
  // and the Sora data is taken from the warp row, while the Umi position is left as it was.
  save.User_OverwriteClearData();
  EXPECT_EQ(save.User_GetMapID(), -1);
  save.m_user_clear_overwrite = true;
  save.User_OverwriteClearData();
  EXPECT_EQ(save.User_GetMapID(), 2);
  EXPECT_EQ(save.User_GetPlayerPos(), (Vec2{3.12f, -8.16f}));
  EXPECT_EQ(save.User_GetUmiPos(), (Vec2{1, 1}));
  EXPECT_EQ(save.User_GetSoraDir(), 4);
  EXPECT_NEAR(save.User_GetSoraPos().x, 0.6f, 0.0001f);
}

TEST_F(GameState, RecordsWithinItsRows) {
  // These are 31 identifiers for 30 rows: 129 gets row 29, and 130 is dropped without disturbing
  // the others.
  for (int id = 100; id < 131; ++id) save.Achv_UpdEny(id, 1);
  save.Achv_UpdEny(100, 9999);
  save.Achv_UpdEny(101, -5);
  EXPECT_EQ(save.m_achv_eny(0, 1), 9999);
  EXPECT_EQ(save.m_achv_eny(1, 1), 0);
  EXPECT_EQ(save.m_achv_eny(29, 0), 129) << "no row was left for the last one";
  // Bit 40 doesn't fit into a single 32-bit number. The call returns true only when the bit was
  // not yet on.
  EXPECT_TRUE(save.Achv_UpdateBitOn(1, 40));
  EXPECT_FALSE(save.Achv_UpdateBitOn(1, 40));
}

}  // namespace
