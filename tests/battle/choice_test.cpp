/*
 * Checks how a fighter that acts by itself arrives at an action, a skill and a target, and which
 * conditions forbid a skill or an item. Tests fill the tables, set up the fighters and replay
 * fixed random draws, so the order in which the rules draw is part of what is checked. choose()
 * runs the whole decision for one fighter, while the tests of conditions call the checks directly.
 * A change to the number or order of draws will therefore shift results even where the rules stay
 * the same.
 */
#include "battle/battle_test.h"

namespace {

using A = BattleScene::eAct;
using Cant = BattleScene::eSkl_Cant;
using T = BattleScene::eTgt;
using eType = Util_Game::eSkl_Type;
using eUse = Chr_Root::eSkl_UseFlg;

class Choice : public BattleTest {
 protected:
  Choice() {
    // The position of a row is the skill's ID: 0 and 1 attack, 2 heals, 3 revives, 4 cures, 5
    // dispels, and 6 is an attack that can be used once.
    fillTable(data.m_skl, {{{"type", eType::ATK}},
                           {{"type", eType::ATK}},
                           {{"type", eType::Heal}, {"range", Util_Game::eSkl_Range::Aly}},
                           {{"type", eType::Revival},
                            {"calc", eEff::B_Revival},
                            {"range", Util_Game::eSkl_Range::Aly}},
                           {{"type", eType::Cure}, {"range", Util_Game::eSkl_Range::Aly}},
                           {{"type", eType::Dispel}},
                           {{"type", eType::ATK}, {"use_flg", 56}, {"use_flg_val", 1}}});
    // Condition 1 holds when all living opponents have at most 50% of their HP. Condition 2 holds
    // for the fighter itself.
    fillTable(data.m_act_flg, {{},
                               {{"tgt", T::Eny_Alive_All}, {"flg", 3}, {"flg_val", 50}},
                               {{"tgt", T::Self}, {"flg", 1}}});
  }
  // Row 0 belongs to the chooser and row 1 to its friend. Both were created before this table was
  // filled, so their skills have to be read again.
  void enemies(const TableRow& first) {
    fillTable(data.m_eny, {first, {{"hp", 100}}});
    for (Chr_Eny* eny : {&chooser, &friend_}) eny->Skl_Initialize();
  }
  // What the chooser does: action, skill and slot.
  std::array<int, 3> choose(Chr_Root& chr, bool second = false) {
    btl.m_act_order.m_chr_p = chr.GetChrP();
    btl.m_act_order.m_is_aly = chr.IsAly();
    // Cleared so that a result of an earlier choice can't pass for a new one.
    btl.m_auto_act = btl.m_auto_skl_id = btl.m_auto_tgt_p = -1;
    btl.Auto_Calc(second, second, second);
    return {btl.Auto_GetAct(), btl.Auto_GetSklID(), btl.Auto_GetTgtP()};
  }
  using Chosen = std::array<int, 3>;
  // These run before the constructor's body. The battle holds fighters by unique_ptr, so the
  // references stay valid when a test adds more.
  Chr_Aly &aly = ally(0), &mate = ally(1);
  Chr_Eny &chooser = enemy(0), &friend_ = enemy(1);
};

TEST_F(Choice, EnemiesUseSkillsUnderTheirConditions) {
  // The cases below lean on this state: a friend at 40 HP, turn 6, a burning ally, flag 50 set and
  // one enemy counted as dead.
  friend_.m_hp = 40;
  chooser.SetTurnCnt(6);
  give(mate, eBuf::Fire, 3);
  events.ms_EV_EF_ON(50);
  btl.AddEnyDeadCnt(1);
  struct Case {
    int flg, val;
    bool usable;
  };
  // Turn_0 asks for a multiple: 6 divides by 3 but not by 4, and 0 never holds. Limits of HP are
  // inclusive, as 40 against 40 shows. Aly_Hp_Under and Eny_Buf see the sides from the chooser, so
  // the burning ally is an Eny there. Eny_Alive with 4 is met by the chooser itself, who alone has
  // that monster ID. An unknown condition such as 99 forbids the skill.
  for (const Case& c : {Case{eUse::Flg, 50, true},
                        {eUse::Turn_0, 3, true},
                        {eUse::Turn_0, 4, false},
                        {eUse::Turn_0, 0, false},
                        {eUse::Turn_1, 5, false},
                        {eUse::Turn_2, 6, true},
                        {eUse::Turn_3, 6, true},
                        {eUse::Hp_Under, 99, false},
                        {eUse::Hp_Over, 100, true},
                        {eUse::Buf, eBuf::Fire, false},
                        {eUse::Dead_Over, 1, true},
                        {eUse::Dead_Under, 0, false},
                        {eUse::Aly_Hp_Under, 40, true},
                        {eUse::Aly_Hp_Under, 39, false},
                        {eUse::Aly_Buf_Bad, 0, false},
                        {eUse::Aly_Alive, 1, true},
                        {eUse::Aly_Alive, 7, false},
                        {eUse::Eny_Buf, eBuf::Fire, true},
                        {eUse::Eny_Buf_Not, eBuf::Fire, true},
                        {eUse::Eny_Buf_Good, 0, false},
                        {eUse::Eny_Alive, 4, true},
                        {99, 0, false}}) {
    enemies({{"hp", 100},
             {"mnstr_id", 4},
             {"skl1_id", 1},
             {"skl1_flg", c.flg},
             {"skl1_flg_val", c.val}});
    EXPECT_EQ(chooser.Skl_IsCanUse_Eny(btl, 1, false), c.usable) << c.flg << " " << c.val;
  }
  enemies({{"hp", 100}, {"skl0_id", 1}, {"skl0_flg_val", 40}});
  // A skill without a condition takes its value as a percentage: a draw below 40 allows it. With
  // true as the last argument no draw is needed, but the skill must still be one the enemy has.
  draws({39, 40});
  EXPECT_TRUE(chooser.Skl_IsCanUse_Eny(btl, 1, false));
  EXPECT_FALSE(chooser.Skl_IsCanUse_Eny(btl, 1, false));
  EXPECT_TRUE(chooser.Skl_IsCanUse_Eny(btl, 1, true));
  EXPECT_FALSE(chooser.Skl_IsCanUse_Eny(btl, 2, true)) << "not one of its skills";
}

TEST_F(Choice, EnemiesLearnSkillsWhereASlotIsFree) {
  enemies({{"hp", 100}, {"skl0_id", 1}, {"skl1_id", 2}});
  btl.m_cmd_skl_prev_chr_id = 1;
  // Slots 2 and 3 are free, so 3 and 4 fit and 5 is turned away.
  for (int id : {3, 4}) EXPECT_TRUE(chooser.Skl_IsFreeSlotExistsRegister(id, btl));
  EXPECT_FALSE(chooser.Skl_IsFreeSlotExistsRegister(5, btl));
  EXPECT_EQ(chooser.Skl_GetID(3), 4);
  EXPECT_FALSE(chooser.Skl_IsHas(5));
  EXPECT_EQ(btl.m_cmd_skl_prev_chr_id, -1);
}

TEST_F(Choice, AlliesNeedWeaponsAmmunitionAndRest) {
  std::vector<TableRow> ideas(3);
  ideas[1] = {{"cool_time", 2},
              {"skl0_id", 1},
              {"skl0_wpn", eEqp_Idea_Wpn::Machinegun},
              {"skl1_id", 2},
              {"skl1_wpn", eEqp_Idea_Wpn::Rocket},
              {"skl1_sp", 3}};
  fillTable(data.m_eqp[6], ideas);
  ride(aly, 100);
  aly.m_g_idea_slot.assign(3, Chr_Aly::Idea(data, 1, 0));
  auto can = [&](int skl, int slot, bool half = false) {
    return BattleScene::Skl_IsCanUse(btl, aly, skl, slot, half);
  };
  // No weapon has been mounted. The same skill passes with slot -1, which asks nothing of a
  // weapon.
  EXPECT_EQ(can(1, 0), Cant::Match_Eqp);
  EXPECT_EQ(can(1, -1), Cant::None);

  btl.m_matl_special = {{50, 9, 0, 0}};
  // The skill costs 3 shots. Half of that is rounded up to 2, so a magazine of 2 is enough for
  // half and one of 1 is not.
  for (auto [shots, half, result] : {std::tuple{2, false, +Cant::Consume},
                                     {2, true, Cant::None},
                                     {1, true, Cant::Consume},
                                     {3, false, Cant::None}}) {
    aly.m_g_magazine_max = shots;
    EXPECT_EQ(can(2, 0, half), result) << shots;
  }
  // The magazine still takes 3, but the stock must cover the cost as well.
  btl.m_matl_special[0].cnt = 2;
  EXPECT_EQ(can(2, 0), Cant::Consume);
  // The stock is still short, yet Oil is reported: causes are looked at in a fixed order, with
  // CoolTime before Oil and Oil before Consume.
  give(aly, eBuf::Oil, 3);
  EXPECT_EQ(can(2, 0), Cant::Oil);
  // Starts the waiting time anew rather than ending it.
  aly.Reset_AllCoolTime();
  EXPECT_EQ(can(2, 0), Cant::CoolTime);

  EXPECT_EQ(can(3, -1), Cant::Found) << "nobody has fallen";
  mate.m_is_alive = false;
  EXPECT_EQ(can(3, -1), Cant::None);
  aly.m_skls = {{.m_id = 6}};
  EXPECT_EQ(can(6, -1), Cant::None);
  aly.Skl_AddUseCnt(6);
  EXPECT_EQ(can(6, -1), Cant::Flg);
}

TEST_F(Choice, ItemsNeedSomebodyAndRunOut) {
  using R = Util_Game::eSkl_Range;
  fillTable(data.m_skl, {{{"range", R::Human}},
                         {{"range", R::Varnek_All}},
                         {{"range", R::Aly}},
                         {{"range", R::Aly}, {"type", Util_Game::eSkl_Type::Revival}}});
  EXPECT_EQ(BattleScene::Item_IsCanUse(btl, 0), Cant::None);
  EXPECT_EQ(BattleScene::Item_IsCanUse(btl, 1), Cant::Found);
  EXPECT_EQ(BattleScene::Item_IsCanUse(btl, 3), Cant::Found) << "nobody has fallen";
  mate.m_is_alive = false;
  EXPECT_EQ(BattleScene::Item_IsCanUse(btl, 3), Cant::None);
  mate.m_is_alive = true;
  ride(aly, 10);
  ride(mate, 10);
  btl.m_item_use_cnt = BattleScene::ITEM_MAX_USE;
  // The limit is reached, but with everybody mounted nobody on foot is found, and that is reported
  // first. The other two items have targets and so meet the limit.
  EXPECT_EQ(BattleScene::Item_IsCanUse(btl, 0), Cant::Found);
  EXPECT_EQ(BattleScene::Item_IsCanUse(btl, 1), Cant::Flg);
  EXPECT_EQ(BattleScene::Item_IsCanUse(btl, 2), Cant::Flg);
}

TEST_F(Choice, GoesFromTheMostUrgentToAPlainAttack) {
  TableRow all{{"hp", 100},    {"skl0_id", 1}, {"skl1_id", 2}, {"skl2_id", 3},
               {"skl3_id", 4}, {"ai_heal", 3}, {"ai_def", 2}};
  enemies(all);
  friend_.m_is_alive = false;
  draws({0, 0});  // one draw for the chance of each skill that is tried
  EXPECT_EQ(choose(chooser), (Chosen{A::Skl, 3, 1}));
  friend_.m_is_alive = true;
  friend_.m_hp = 60;
  draws({0});
  EXPECT_EQ(choose(chooser), (Chosen{A::Skl, 2, 1}));
  friend_.m_hp = 100;
  // The chooser burns itself, so the cure is aimed at slot 0.
  give(chooser, eBuf::Fire, 3);
  draws({0});
  EXPECT_EQ(choose(chooser), (Chosen{A::Skl, 4, 0}));
  chooser.Buf_ReleaseAll();
  // Level 2 of ai_def guards on a draw below 20, so 19 is the last that does.
  draws({19});
  EXPECT_EQ(choose(chooser)[0], A::Guard);
  draws({1, 0});  // the target among two of weight 1, then the skill
  // With second set, guarding isn't drawn for. Otherwise the 1 would make it guard instead of
  // picking target 1.
  EXPECT_EQ(choose(chooser, true), (Chosen{A::Skl, 1, 1}));

  enemies({{"hp", 100}, {"def_skl", 0}});
  draws({0});
  EXPECT_EQ(choose(chooser), (Chosen{A::Attack, 0, 0}));
}

TEST_F(Choice, AttacksPlainlyWhenARevivalHasToWait) {
  enemies({{"hp", 100}, {"skl0_id", 1}, {"skl1_id", 3}, {"skl1_ct", 2}});
  friend_.m_is_alive = false;
  // Starts the wait of slot 1, where the revival is. The single draw goes to the target of the
  // plain attack, and skill 1 gets no draw.
  chooser.Reset_CoolTime(1);
  draws({1});
  EXPECT_EQ(choose(chooser), (Chosen{A::Attack, 0, 1})) << "without a look at its other skills";
  // Counts the wait of 2 down to nothing, which makes the revival usable.
  chooser.Calc_CoolTime(-2);
  draws({0});
  EXPECT_EQ(choose(chooser), (Chosen{A::Skl, 3, 1}));
}

TEST_F(Choice, TakesAwayOrHindersWhatItAimsAt) {
  fillTable(data.m_skl,
            {{}, {{"type", eType::Dispel}}, {{"type", eType::Jam}}, {{"type", eType::Assist}}});
  struct Case {
    int jam, assist;
    std::vector<double> random;
    Chosen chosen;
  };
  // Draws for the chance of each level, the target among two of weight 1, and each skill.
  for (const Case& c : {Case{1, 1, {1}, {A::Attack, 0, 1}},
                        {2, 1, {1, 29, 0}, {A::Skl, 2, 1}},
                        {2, 1, {1, 30}, {A::Attack, 0, 1}},
                        {3, 1, {1, 59, 0}, {A::Skl, 2, 1}},
                        {4, 1, {1, 0}, {A::Skl, 2, 1}},
                        {5, 1, {1}, {A::Attack, 0, 1}},
                        {1, 4, {0}, {A::Skl, 3, 0}}}) {
    enemies({{"hp", 100},
             {"skl0_id", 1},
             {"skl1_id", 2},
             {"skl2_id", 3},
             {"ai_jam", c.jam},
             {"ai_spt", c.assist}});
    draws(c.random);
    EXPECT_EQ(choose(chooser), c.chosen) << c.jam << " " << c.assist;
    // A leftover draw would mean that a level was settled without the draw it needs.
    EXPECT_EQ(drawsLeft(), 0u) << c.jam << " " << c.assist;
  }
  enemies({{"hp", 100}, {"skl0_id", 1}, {"skl1_id", 2}, {"ai_jam", 4}});
  // Now there is something to take away, and dispelling goes ahead of jamming.
  give(mate, eBuf::Atk_Buf, 3);
  draws({1, 0});
  EXPECT_EQ(choose(chooser), (Chosen{A::Skl, 1, 1}));
}

TEST_F(Choice, OfAlliesIsEasygoingAgainstTheBeaten) {
  enemies({{"hp", 100}});
  fillTable(data.m_skl, {{}, {{"type", eType::Heal}, {"aly_auto_use", 1}}});
  fillTable(data.m_vnk, {{{"ai_heal", 3}}});
  std::vector<TableRow> ideas(2);
  ideas[1] = {{"skl0_id", 1}};
  fillTable(data.m_eqp[6], ideas);
  ride(aly, 100);
  aly.m_g_idea_slot.assign(1, Chr_Aly::Idea(data, 1, 0));
  aly.Skl_Initialize();
  struct Case {
    int own_hp, eny_hp, eny_power, act;
  };
  // Healing begins at 70% of HP. Once the enemies are down to 40%, or have at most 60 HP when
  // full, 70 no longer suffices but 50 does. At 15%, or with a full HP of 30, even 50 isn't low
  // enough.
  for (const Case& c : {Case{70, 100, 100, A::Skl},
                        {71, 100, 100, A::Attack},
                        {70, 40, 100, A::Attack},
                        {50, 40, 100, A::Skl},
                        {50, 15, 100, A::Attack},
                        {30, 15, 100, A::Skl},
                        {70, 100, 60, A::Attack},
                        {50, 100, 60, A::Skl},
                        {50, 100, 30, A::Attack}}) {
    mate.m_hp = c.own_hp;
    for (Chr_Eny* eny : {&chooser, &friend_}) {
      eny->m_hp_max = c.eny_power;
      eny->m_hp = c.eny_power * c.eny_hp / 100;
    }
    // No draws are set, so the target is left to chance and the action alone is compared.
    EXPECT_EQ(choose(aly)[0], c.act) << c.own_hp << " " << c.eny_hp << " " << c.eny_power;
  }
}

TEST_F(Choice, KeepsWhatItFirstDrew) {
  enemies({{"hp", 100}, {"skl0_id", 1}, {"skl0_flg_val", 30}});
  // First the target, then the skill's chance, where 29 is just below 30.
  draws({0, 29});
  EXPECT_EQ(choose(chooser)[1], 1);
  // One draw for the target is enough now: the chance that was won before is kept and not drawn
  // again.
  draws({0});
  EXPECT_EQ(choose(chooser, true)[1], 1);
}

TEST_F(Choice, PrefersTargetsByTheirWeight) {
  Chr_Eny& third = enemy(1);
  give(friend_, eBuf::Provocate, 3);
  third.m_hp = 50;
  // The weights are 1, 6 and 3. A draw of 0 falls to the chooser, 1 to 6 to the provoking friend,
  // and 7 to 9 to the one with half its HP.
  for (auto [drawn, tgt] : {std::pair{0, 0}, {1, 1}, {6, 1}, {7, 2}, {9, 2}}) {
    draws({double(drawn)});
    EXPECT_EQ(btl.Auto_GetAtkTgt(aly, false), tgt) << drawn;
  }
  // A target that is already set is taken without a draw. After its death the field is cleared and
  // the draw decides again.
  btl.m_cmd_auto_tgt_p = 0;
  draws({});
  EXPECT_EQ(btl.Auto_GetAtkTgt(aly, false), 0);
  chooser.m_is_alive = false;
  draws({0});
  EXPECT_EQ(btl.Auto_GetAtkTgt(aly, false), 1);
  EXPECT_EQ(btl.m_cmd_auto_tgt_p, -1);
}

TEST_F(Choice, OfAlliesFollowsTheirMachine) {
  enemies({{"hp", 100}});
  fillTable(data.m_eqp[3], {{{"category", eEqp_Category::Canon}, {"ct", 2}}});
  aly.m_g_main_wpn = Chr_Aly::Wpn(0, EquipmentRow::Wpn_G, data);
  EXPECT_EQ(choose(aly)[0], A::Attack);
  ride(aly, 100);
  // He still has the machine but stands beside it. Choosing alone changes this: it puts him on.
  aly.m_g_is_ride = false;
  EXPECT_EQ(choose(aly)[0], A::Attack_Main);
  EXPECT_TRUE(aly.IsRideVarnek()) << "he gets on for it";

  Chr_Aly& robot = ally(3);
  // He has no machine and uses the main weapon all the same. While it cools down he guards.
  robot.m_g_main_wpn = aly.m_g_main_wpn;
  EXPECT_EQ(choose(robot)[0], A::Attack_Main);
  robot.m_g_main_wpn.ResetCoolTime();
  EXPECT_EQ(choose(robot)[0], A::Guard);
}

TEST_F(Choice, GivesWayToFixedActions) {
  enemies({{"hp", 100},
           {"act0_skl", 1},
           {"act0_flg_id", 1},
           {"act0_tgt", T::Flg},
           {"act0_lv", 9},
           {"act1_skl", 5},
           {"act1_flg_id", 2},
           {"act1_tgt", T::Eny_HP_Min},
           {"act1_lv", 5},
           {"act2_skl", 1},
           {"act2_ct", 1}});
  mate.m_hp = 40;
  // The first action fails its condition, so the one of level 5 goes to the ally with the least
  // HP.
  EXPECT_EQ(choose(chooser), (Chosen{A::Skl, 5, 1})) << "not all are below half of their HP";
  aly.m_hp = 50;
  // Now both are at 50 or below and level 9 wins. Its target is the first who meets the condition,
  // not the weakest, who would be slot 1.
  EXPECT_EQ(choose(chooser), (Chosen{A::Skl, 1, 0}));

  // Fixes a heal. While nobody needs it, another action is taken and the fix remains.
  chooser.SetActFix(2, 2);
  EXPECT_EQ(choose(chooser, true)[1], 1) << "nobody needs that";
  EXPECT_TRUE(chooser.IsActFix());
  friend_.m_hp = 70;
  EXPECT_EQ(choose(chooser), (Chosen{A::Skl, 2, 1}));
  EXPECT_TRUE(chooser.IsActFix());
  // A choice with second set uses the fix up, whereas the one before left it in place.
  choose(chooser, true);
  EXPECT_FALSE(chooser.IsActFix());
}

TEST_F(Choice, TakesAnyActionThatAScriptFixes) {
  enemies({{"hp", 100}});
  enum { ATTACK, GUARD, SKL };
  struct Case {
    int type, id;
    std::function<void()> set;
    Chosen chosen;
  };
  for (const Case& c : {Case{ATTACK, 9, [] {}, {A::Attack, 0, 1}},
                        {GUARD, 0, [] {}, {A::Guard, -1, -1}},
                        {SKL, 1, [] {}, {A::Skl, 1, 1}},
                        {SKL, 3, [&] { friend_.m_is_alive = false; }, {A::Skl, 3, 1}},
                        {SKL, 4, [&] { give(friend_, eBuf::Fire, 3); }, {A::Skl, 4, 1}},
                        {3, 0, [] {}, {A::Attack, 0, 1}}}) {
    // The friend is restored first, because a case may have killed it or set it on fire.
    friend_.m_is_alive = true;
    friend_.Buf_Initialize();
    c.set();
    chooser.SetActFix(c.type, c.id);
    draws({1});
    EXPECT_EQ(choose(chooser, true), c.chosen) << c.type << " " << c.id;
    // A type beyond these three leads to a plain attack and stays fixed.
    EXPECT_EQ(chooser.IsActFix(), c.type > SKL) << "nobody knows what that would be";
  }
}

TEST_F(Choice, OfAlliesHasActionsThatComeFirst) {
  fillTable(data.m_act_chr,
            {{{"chr_id", 0}, {"flg_id", 2}, {"skl", 2}, {"lv", 9}, {"tgt", T::Self}},
             {{"chr_id", 1}, {"flg_id", 2}, {"skl", 1}, {"lv", 8}, {"tgt", T::Self}},
             {{"chr_id", 0}, {"flg_id", 2}, {"skl", 1}, {"lv", 7}, {"tgt", T::Eny_HP_Min}}});
  aly.m_skls = {{.m_id = 1}};
  friend_.m_hp = 50;
  // The action of level 7 is his too, but it needs the machine.
  EXPECT_EQ(choose(aly)[0], A::Attack) << "on foot he has no skills";
  ride(aly, 100);
  // Level 9 names a skill he hasn't got and level 8 another character, so level 7 is left, aimed
  // at the friend with 50 HP.
  EXPECT_EQ(choose(aly), (Chosen{A::Skl, 1, 1})) << "he lacks the first one";
}

}  // namespace
