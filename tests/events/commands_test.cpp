/*
 * Plays short scripts through the event manager and checks what they leave in the save data, the
 * party, the battle and the flags. A test prepares its state, hands the commands to run(), which
 * plays a single pass, and compares the result. A jump can't be seen from outside, so jumps()
 * makes it visible through flag 20. Within a test the state carries over from one script to the
 * next, so their order matters.
 */
#include "battle/battle_test.h"
#include "characters/character_manager.h"
#include "events/commands/script_families.h"
#include "events/script_runner.h"
#include "frame/effects/effect_manager.h"
#include "frame/scenes/fade_manager.h"
#include "script/event_manager.h"

namespace {

class CommandsTest : public BattleTest {
 protected:
  // Runs a script until it ends or waits for something.
  void run(const std::string& commands) {
    runScript(events, commands);
    events.PlayEventAll();
  }
  // Whether a command jumps; it is written up to the place that it leads to.
  bool jumps(const std::string& command) {
    // The flag goes off first, or a jump of an earlier question would count for this one too.
    // Without a jump the script meets finish before flag_on.
    events.ms_EV_EF_OFF(20);
    run(command + " there\n finish\nthere:\n flag_on 20");
    return events.CheckFlg(20);
  }
};

TEST_F(CommandsTest, GoldLevelsAndMaterials) {
  // The number asked for is a minimum: 1000 gold passes 1000 but not 1001. Taking 3000 from 1000
  // stops at 0 instead of going below it.
  save.User_SetGold(1000);
  EXPECT_TRUE(jumps("jump_if_gold 1000"));
  EXPECT_FALSE(jumps("jump_if_gold 1001"));
  run("gold_take 3000");
  EXPECT_EQ(save.User_GetGold(), 0);

  // Levels stop at 99: 150 is cut, and so is 97 + 5 = 102.
  run("level_set 0 150\n level_set 1 97\n level_add 1 5\n level_set 2 7");
  EXPECT_EQ(save.Chr_GetLv(0), 99);
  EXPECT_EQ(save.Chr_GetLv(1), 99);
  EXPECT_EQ(save.Chr_GetLv(2), 7);

  // Scripts count materials from 700, so 712 is index 12 among them.
  run("material_add 712 4");
  EXPECT_EQ(save.Item_GetCnt(Item::Matl, 12), 4);
  EXPECT_TRUE(jumps("jump_if_material 712 4"));
  EXPECT_FALSE(jumps("jump_if_material 712 5"));
}

TEST_F(CommandsTest, TheInnChargesForEveryHuman) {
  join({0, 1, 3, 5});  // two humans, the robot and a guest
  run("level_set 0 5\n level_set 1 7");
  // Exactly the price of this party: 46 is enough and 45 isn't. The stored price stays at 46 when
  // the gold changes.
  save.User_SetGold(46);
  run(R"(talk_inn 1 1 0 "Oda" "A night: 【値】" | "A night: 【値】")");
  EXPECT_TRUE(jumps("jump_if_inn_gold"));
  save.User_SetGold(45);
  EXPECT_FALSE(jumps("jump_if_inn_gold"));
  EXPECT_EQ(events.m_t_i[EventManager::YADOYA_PRICE_P], 46);
}

TEST_F(CommandsTest, ThePartyChangesAndIsAskedFor) {
  join({0, 2, 4});
  for (int id : {1, 6}) save.Chr_SetEntry(id, false);
  run("join_before 1 1");
  EXPECT_EQ(party(), (std::vector{0, 1, 2, 4}));
  EXPECT_TRUE(ScriptFamilies::Of(events).stage.m_party_changed);
  // Starting from 0 1 2 4, the leaving member opens a gap at position 2, character 6 fills it, and
  // the swap gives 1 0 6 4.
  run("leave 2\n join 6\n swap 0 1");
  EXPECT_EQ(party(), (std::vector{1, 0, 6, 4}));
  // Position 1 loses character 0 and then takes character 2; the others keep their places.
  run("leave_position 1\n join_at 1 2\n lock_all\n unlock 2\n character_on 3\n character_off 3");
  EXPECT_EQ(party(), (std::vector{1, 2, 6, 4}));
  for (int id : party())
    EXPECT_EQ(save.m_chr_sh(id, SaveDataManager::CHR_SH_PARTY_LOCK), id != 2) << id;
  EXPECT_FALSE(save.Chr_IsEnable(3));

  EXPECT_TRUE(jumps("jump_if_party_size 4"));
  EXPECT_FALSE(jumps("jump_if_party_size 5"));
  // With four members 4 and -4 jump while 5 and -3 don't, which fits a minimum for positive
  // numbers and a maximum for negative ones.
  EXPECT_TRUE(jumps("jump_if_party_size -4"));
  EXPECT_FALSE(jumps("jump_if_party_size -3"));

  struct Case {
    std::string command;
    bool jumps;
  };
  // The label isn't the last operand here, so jumps() can't append it and the scripts are written
  // out with a flag of their own. In the party 1 2 6 4, character 4 stands at position 3.
  for (const Case& c : {Case{"jump_if_member there 4\n finish\nthere:\n flag_on 21", true},
                        {"jump_if_member there 0\n finish\nthere:\n flag_on 21", false},
                        {"jump_if_member_at there 4 3\n finish\nthere:\n flag_on 21", true},
                        {"jump_if_member_at there 4 2\n finish\nthere:\n flag_on 21", false}}) {
    events.ms_EV_EF_OFF(21);
    run(c.command);
    EXPECT_EQ(events.CheckFlg(21), c.jumps) << c.command;
  }
}

TEST_F(CommandsTest, DismountedVarnekWaitWhereTheScriptSays) {
  join({0, 1, 3});
  for (int id : {0, 1}) {
    save.Vnk_SetEntry(id, 5, 0, 0);
    save.Vnk_Ride(id, id, false, false);
  }
  EXPECT_TRUE(jumps("jump_if_riding -1"));
  // With -1 both riders get off; 12 is the map and 10 the x that the checks below read back.
  run("dismount -1 12 10 4");
  EXPECT_FALSE(jumps("jump_if_riding -1"));
  for (int id : {0, 1}) {
    EXPECT_EQ(save.Vnk_GetMapID(id), 12);
    EXPECT_EQ(save.Vnk_GetMapXY(id, true), 10);
  }
  EXPECT_TRUE(jumps("jump_if_varnek_parked"));
}

TEST_F(CommandsTest, FightersAreNamedAndChanged) {
  // The order of joining gives the positions: character 4 gets 0 and character 0 gets 1. Position
  // and character differ on purpose, so a mix-up of the two shows.
  for (int id : {4, 0}) ally(id);
  for (int id : {5, 2, 5}) enemy(id);
  auto act = [&](const std::string& command) { run("battle_act " + command); };

  act("3 52 0 0 1");  // the second enemy 5
  EXPECT_EQ(btl.GetEny(2).m_hp, 1);
  EXPECT_NE(btl.GetEny(0).m_hp, 1);
  btl.GetAly(1).m_hp = 30;
  act("0 0 10 1 50");  // character 0, half of the maximum more
  EXPECT_EQ(btl.GetAly(1).m_hp, 80);
  act("1 -1 0 1 999");
  for (int p : {0, 1}) EXPECT_EQ(btl.GetAly(p).m_hp, 100);
  act("1 0 11 0 60");  // a lower maximum takes the rest along
  EXPECT_EQ(btl.GetAly(0).m_hp, 60);
  act("2 7 0 0 1");  // nobody
  // act() writes only the first battle_act, so the second line brings its own. 120 is set and 5
  // added, which makes 125.
  act("1 1 2 0 120\n battle_act 1 1 2 1 5");
  EXPECT_EQ(btl.GetAly(1).m_at_def, 125);

  struct Case {
    std::string question;
    bool holds;
  };
  // Enemy 2 is left with half its maximum, so 50 holds and 51 doesn't. The first enemy 5 is dead,
  // yet -1 still holds because others live.
  btl.GetEny(1).m_hp = btl.GetEny(1).Sts_HP_GetMax() / 2;
  btl.GetEny(0).SetDeath();
  for (const Case& c : {Case{"3 21 1001 50", true},
                        {"3 21 1001 51", false},
                        {"3 51 1000 0", false},
                        {"3 -1 1000 0", true}})
    EXPECT_EQ(jumps("jump_if_fighter " + c.question), c.holds) << c.question;
}

TEST_F(CommandsTest, EffectsOnAWholeSidePlayTogether) {
  for (int id : {0, 1, 2}) ally(id);
  run("battle_effect 0 -1 7\n battle_effect 1 1 8");
  // Each pair is an effect and its chain: -1 starts by itself, 0 hangs on entry 0. The three
  // allies thus share one start, and effect 8 gets another.
  const std::vector<std::pair<int, int>> queued{{7, -1}, {7, 0}, {7, 0}, {8, -1}};
  for (size_t i = 0; i < queued.size(); ++i)
    EXPECT_EQ(std::pair(btl.m_evt_keeps[i].m_id, btl.m_evt_keeps[i].m_chain_p), queued[i]) << i;
}

TEST_F(CommandsTest, AVictorySetsTheFlagsOfTheScript) {
  // The win commands only take note; flag 710 stays off until Btl_UseWinEf. 703 lies outside 701
  // to 702 and so stays on.
  run("flags_on 700 705\n win_flags_on 710 711\n win_flag_off 700\n win_flags_off 701 702");
  EXPECT_FALSE(events.CheckFlg(710));
  ScriptFamilies::Of(events).fight.Btl_UseWinEf(events);
  for (auto [flag, on] : std::initializer_list<std::pair<int, bool>>{
           {710, true}, {711, true}, {700, false}, {702, false}, {703, true}})
    EXPECT_EQ(events.CheckFlg(flag), on) << flag;
  run("win_flag_on 720");
  ScriptFamilies::Of(events).fight.Btl_ClearEf();
  ScriptFamilies::Of(events).fight.Btl_UseWinEf(events);
  EXPECT_FALSE(events.CheckFlg(720));
}

TEST_F(CommandsTest, BattleTalkQueuesUpToThirtyLines) {
  ally(0);
  std::string lines;
  for (int i = 0; i < 31; ++i) lines += "talk_battle 9 5 1 1 \"A\" \"B\"\n";
  runScript(events, lines);
  // More passes than there are lines, so that the 31st command is reached even if each one ends
  // its pass.
  for (int i = 0; i < 40; ++i) events.PlayEventAll();
  const auto queued = std::count_if(btl.m_evt_keeps.begin(), btl.m_evt_keeps.end(),
                                    [](const cEvtKeep& item) { return item.m_enable; });
  EXPECT_EQ(queued, 30);
  for (int i = 0; i < 30; ++i) EXPECT_TRUE(ScriptFamilies::Of(events).talk.Talk_Btl_HoldListProc());
  EXPECT_FALSE(ScriptFamilies::Of(events).talk.Talk_Btl_HoldListProc());
}

}  // namespace
