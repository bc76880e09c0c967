/*
 * Checks how fighters are built from tables and from the save, and what they keep between turns:
 * names, skills, cool times, targets, machines, ammunition and worn items. Table rows and save
 * entries are filled in before a fighter is made, since the constructors take their data from
 * there. The calls that follow then change its state step by step, so most checks depend on those
 * before them.
 */
#include "battle/battle_test.h"
#include "frame/locale/locale_manager.h"

namespace {

class Fighters : public BattleTest {};

// Letters follow the order of group and place among enemies with the same id, not the same name.
// Id 1 stands at three places and gets A, B and C; the enemy of id 2 in group 2 takes no letter,
// although it is called Wolf too. English puts a space before the letter.
TEST_F(Fighters, EnemiesOfOneKindHaveLetters) {
  Chr_Eny::Encounter all;
  // -1 marks an empty place, which must not count as another enemy of some kind.
  std::fill(all.begin(), all.end(), -1);
  for (auto [group, place, id] : {std::array{0, 0, 1}, {0, 1, 1}, {2, 0, 2}, {3, 0, 1}})
    all(group, place, 0) = id;
  auto name = [&](int group, int place) {
    return Chr_Eny(false, 0, all(group, place, 0), all, group, place, 0).GetName();
  };
  EXPECT_EQ(name(0, 0), "WolfA");
  EXPECT_EQ(name(0, 1), "WolfB");
  EXPECT_EQ(name(3, 0), "WolfC");
  EXPECT_EQ(name(2, 0), "Wolf");
  managers.add<LocaleManager>();
  Language::set(eLocaleLanguage::EN);
  EXPECT_EQ(name(3, 0), "Wolf C");
}

// The row leaves a gap at skl1, and the skill from skl2 moves up to index 1; psv1 becomes passive
// 0 in the same way. The table of passives needs nine rows because the enemy uses id 8.
TEST_F(Fighters, EnemiesPackTheirSkillsAndWaitForThem) {
  fillTable(data.m_psv, std::vector<TableRow>(9, {{"ct", 4}}));
  fillTable(data.m_eny, {{{"hp", 100},
                          {"skl0_id", 5},
                          {"skl0_ct", 1},
                          {"skl2_id", 7},
                          {"skl2_ct", 3},
                          {"psv1", 8},
                          {"act0_ct", 2}},
                         {{"hp", 40}}});
  Chr_Eny& eny = enemy(0);
  EXPECT_EQ(eny.Skl_GetID(1), 7);
  EXPECT_EQ(eny.Skl_GetID(2), -1);
  EXPECT_EQ(eny.Psv_GetID(0), 8);
  EXPECT_FALSE(eny.IsCanUseActSkl_CT(0));
  // The reset fills the cool times to 1, 3 and 4, and one step makes them 0, 2 and 3. So the first
  // skill is ready and the second is not.
  eny.Reset_AllCoolTime();
  eny.Calc_CoolTime(-1);
  EXPECT_TRUE(eny.IsCanUseSkl_CT(0));
  EXPECT_FALSE(eny.IsCanUseSkl_CT(1));
  EXPECT_EQ(eny.Psv_GetCoolTime(0), 3);

  give(eny, eBuf::Fire, 3);
  // The change of id swaps the maximum and the skills and ends status effects, but keeps HP as it
  // is: 100 of 40 here.
  eny.EnyChangeID(1, false);
  EXPECT_EQ(eny.Sts_HP_Get(), 100) << "more than it can have now";
  EXPECT_EQ(eny.Sts_HP_GetMax(), 40);
  EXPECT_FALSE(eny.Buf_Enable(eBuf::Fire));
  EXPECT_EQ(eny.Skl_GetID(0), -1);
}

// The list of targets stops at 25 entries, and true empties it before adding. Fixed targets are
// kept as bits: places 2 and 5 make 4 + 32 = 36.
TEST_F(Fighters, RememberWhatTheyAreToldToDo) {
  Chr_Eny& eny = enemy(0);
  for (int p = 0; p < 30; ++p) eny.Act_AddTgt(p);
  EXPECT_EQ(eny.Act_GetTgtLen(), 25);
  eny.Act_AddTgt(7, true);
  EXPECT_EQ(eny.Act_GetTgtLen(), 1);

  for (int p : {2, 5}) eny.SetActFixTgt(0, false, p);
  EXPECT_EQ(eny.GetActFixTgtP(0), 36);
  EXPECT_FALSE(eny.IsActFixTgt(1));
  eny.ResetActFixTgt(0);
  EXPECT_FALSE(eny.IsActFixTgt(0));

  eny.SetActionReCnt(1);
  EXPECT_FALSE(eny.IsActReCnt());
  // IsActReProc is more than a question: it uses up the one repeat. IsActReCnt turns true after
  // that, and a second call to IsActReProc finds none left.
  EXPECT_TRUE(eny.IsActReProc());
  EXPECT_TRUE(eny.IsActReCnt());
  EXPECT_FALSE(eny.IsActReProc());
  EXPECT_FALSE(eny.IsSkipDeadStaging());
}

// Idea slots 0 and 2 hold the same idea with two skills, slot 1 one with a passive alone. The
// tables have many rows because ids are used as row numbers.
TEST_F(Fighters, AlliesBringTheirMachineAsItIs) {
  std::vector<TableRow> ideas(100);
  ideas[1] = {{"cool_time", 9}, {"skl0_id", 11}, {"skl2_id", 12}, {"skl2_sp", 3}, {"skl2_wpn", 4}};
  ideas[2] = {{"psv_id", 6}};
  fillTable(data.m_eqp[6], ideas);
  fillTable(data.m_eqp[3], std::vector<TableRow>(100, {{"val", 30}, {"ct", 2}, {"category", 5}}));
  fillTable(data.m_vnk,
            std::vector<TableRow>(10, {{"name", "Crab"}, {"atk", 100}, {"remodel_init", 100}}));
  join({0, 1});
  save.Vnk_SetEntry(0, 0, 0, 0);
  save.Vnk_Ride(0, 0, false, false);
  save.Vnk_SetBP(0, 80);
  fillTable(data.m_eqp[4], {{{"val", 500}}});
  save.m_vnk_sh(0, State::VNK_SH_EQUIP_CORE) = 0;
  save.m_vnk_sh(0, State::VNK_SH_EQUIP_MAIN) = 3;
  // Slot, idea and saved cool time. A saved 3 is read back as 2 and a saved 1 as 0.
  for (auto [slot, id, ct] : {std::array{0, 1, 3}, {1, 2, 0}, {2, 1, 1}}) {
    save.m_vnk_sh(0, State::VNK_SH_IDEA_EQUIP + 3 * slot) = id;
    save.Vnk_SetIdea_CT(0, slot, ct);
  }

  Chr_Aly rider(true, 0, 0), walker(true, 1, 1);
  EXPECT_TRUE(rider.IsRideVarnek());
  EXPECT_EQ(rider.GetVarnekName(), "Crab");
  EXPECT_EQ(rider.Sts_BP_Get(), 80);
  EXPECT_EQ(rider.Sts_Atk_GetDef(), 100) << "weapons add theirs when they are used";
  EXPECT_EQ(rider.Get_Idea(0).Get_CoolTime(), 2);
  EXPECT_EQ(rider.Get_Idea(2).Get_CoolTime(), 0);
  EXPECT_EQ(rider.Get_Idea(0).Get_Idea_Consume_FromSklID(12), 3);
  EXPECT_EQ(rider.Get_Idea(0).Get_Idea_Consume_FromSklID(99), 0);
  std::vector<int> skills;
  for (int p = 0; p < rider.Skl_GetLength(); ++p) skills.push_back(rider.Skl_GetID(p));
  // Three slots of three skills make nine entries, with the empty ones moved to the end. An index
  // thus says nothing about the slot: skill 2 comes from slot 2, as Skl_GetSlot tells.
  EXPECT_EQ(skills, (std::vector{11, 12, 11, 12, -1, -1, -1, -1, -1}));
  EXPECT_EQ(rider.Skl_GetSlot(2), 2);
  EXPECT_EQ(rider.Psv_GetID(0), 6);
  EXPECT_EQ(rider.Psv_GetSlot(0), 1);

  // The main weapon rests after a shot, until others act.
  EXPECT_TRUE(rider.Get_MainWeapon().CanUse());
  rider.Get_MainWeapon().ResetCoolTime();
  // What has just been used is passed over when cool times fall. The weapon stays at 2 after its
  // own shot and drops to 1 after the skill; idea 0 drops with the shot and stays at 1 after its
  // own skill.
  rider.Calc_CoolTime(-1, BattleScene::eAct::Attack_Main, -1);
  EXPECT_EQ(rider.Get_MainWeapon().Get_CoolTime(), 2);
  rider.Calc_CoolTime(-1, BattleScene::eAct::Skl, 0);
  EXPECT_EQ(rider.Get_MainWeapon().Get_CoolTime(), 1);
  EXPECT_FALSE(rider.Get_MainWeapon().CanUse());
  EXPECT_EQ(rider.Get_Idea(0).Get_CoolTime(), 1);

  // An idea may have to wait for the end of the action, too.
  rider.Get_Idea(2).Set_ResetWait(true);
  EXPECT_FALSE(rider.Get_Idea(2).Can_UseIdea());
  rider.Get_Idea(2).Reset_CoolTime();
  EXPECT_EQ(rider.Get_Idea(2).Get_CoolTime(), 9);
  EXPECT_FALSE(rider.Get_Idea(2).Is_NeedReset());

  EXPECT_FALSE(walker.IsRideVarnek());
  EXPECT_EQ(walker.Get_IdeaLength(), 0);
  EXPECT_EQ(walker.Skl_GetLength(), 0);
  EXPECT_EQ(walker.Psv_GetID(0), -1);
  EXPECT_FALSE(walker.CanRide());
}

// 60 + 20 BP at most and 25 left make a loss of 55, and 55 / 80 is 68 % after rounding down. While
// riding, HP_Rate reads the loss of the machine.
TEST_F(Fighters, MachinesCountTheirDamageAndTheirShots) {
  Chr_Aly& aly = ally(0);
  ride(aly, 60);
  aly.Sts_BP_AddMax(20);
  aly.Sts_BP_Set(25);
  EXPECT_EQ(aly.Sts_BP_GetDown(), 55);
  EXPECT_EQ(aly.Sts_BP_GetDownRate(), 68);
  EXPECT_EQ(aly.Sts_GetSklVal(btl, Chr_Root::eStsUP::HP_Rate, true, true, true), 68);

  aly.m_g_magazine_max = 3;
  // Clearing counts the two rounds as used when told so. The order matters, for the count of 2 is
  // needed below: one more reaches the maximum of 3 and bars special shots, as Oil did before.
  for (bool used : {false, true}) {
    aly.Set_Magazine({50, 52});
    aly.Magazine_Clear(used);
    EXPECT_TRUE(aly.Magazine_IsEmpty());
    EXPECT_EQ(aly.Get_MagazineUseCnt(), used ? 2 : 0);
  }
  EXPECT_TRUE(aly.CanUseSpecial());
  give(aly, eBuf::Oil, 2);
  EXPECT_FALSE(aly.CanUseSpecial());
  aly.Buf_ReleaseAll();
  aly.Magazine_AddUseCnt(1);
  EXPECT_FALSE(aly.CanUseSpecial());
}

// For Buf_Rst the first value names the status effect that the 40 is for, so asking for Fire gives
// 0. The ally is made after the item is put on.
TEST_F(Fighters, WornEquipmentProtects) {
  fillTable(data.m_eqp[2], {{{"eff0_type", Util_Game::eItemEff::Buf_Rst},
                             {"eff0_val1", eBuf::Stun},
                             {"eff0_val2", 40},
                             {"eff1_type", Util_Game::eItemEff::Auto_Heal},
                             {"eff1_val2", 5}}});
  join({0, 3});
  save.Chr_SetEqp(0, 2, 0);
  Chr_Aly aly(true, 0, 0);
  EXPECT_EQ(aly.Sts_GetItemVal(Util_Game::eItemEff::Buf_Rst, eBuf::Stun), 40);
  EXPECT_EQ(aly.Sts_GetItemVal(Util_Game::eItemEff::Buf_Rst, eBuf::Fire), 0);
  EXPECT_EQ(aly.Sts_GetItemVal(Util_Game::eItemEff::Auto_Heal), 5);
  EXPECT_EQ(aly.Sts_GetItemVal(Util_Game::eItemEff::Gold), 0);
}

}  // namespace
