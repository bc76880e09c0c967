/*
 * Plays the command phase of battles through the real buttons and keys: choosing targets, items,
 * skills, ammunition, automatic battle and escape. A test prepares inventory and data, starts with
 * meet, waits for a character's turn and gives input. It then reads the action from the acting
 * character, or waits for turnOver to see what the action has cost or changed. Parameterised tests
 * at the end check the layout in two languages and play at random from fixed seeds.
 */
#include "battle_view/details/skill_delta.h"
#include "battle_view/played_battle.h"
#include "battle_view/result/battle_rewards.h"
#include "data/locale_text_names.h"
#include "engine/base/random.h"
#include "frame/lists/id_scroll.h"

namespace {
using namespace LocaleTextNames;
using eAct = BattleScene::eAct;

const std::string ITEMS = "items/frame/left/list", SKILLS = "skills/frame/left/list",
                  ROUNDS = "specials/frame/left/list", MAGAZINE = "specials/frame/right/list",
                  BACK = "panel/space/back";

class Commands : public PlayedBattle {
 protected:
  // The targets of the action that has just been set.
  std::vector<int> targets() {
    // Unused places among the targets hold -1. They are dropped, so that a test can compare with
    // just the slots that are hit.
    std::vector<int> slots(btl->GetActer().m_act_data.m_tgts_p.begin(),
                           btl->GetActer().m_act_data.m_tgts_p.end());
    std::erase(slots, -1);
    return slots;
  }
  int act() { return btl->GetActer().Act_GetAct(); }
  // HP and the flag for being alive are separate fields. Both are written, or the ally would count
  // as standing with 0 HP.
  void fell(int ally) {
    btl->GetAly(ally).Sts_HP_Set(0);
    btl->GetAly(ally).m_is_alive = false;
  }
  // Waits for the state in which these tests read what a turn has done, such as healing, spent
  // rounds and cooldowns.
  void turnOver() { until(B::TURN_CALC_PROC_ACT_COUNT); }
};
using Slots = std::vector<int>;

// --- commands and targets

TEST_F(Commands, AFirstTouchSelectsAnEnemyAndASecondAttacks) {
  GamePadManager::m_hardkey_enable = false;
  meet({{SNAIL}, {SNAIL}, {CRAB}});
  toughen();
  turnOf(EBB);
  click("base/attack");
  until(B::TURN_TGT_SEL);
  click(BACK);
  until(B::TURN_CMD);
  EXPECT_FALSE(shown(BACK));

  click("base/attack");
  until(B::TURN_TGT_SEL);
  touchEnemy(1);
  // Another command's button must not end the choice of a target. Enemy 1 stays selected, so the
  // tap that follows is the second one on it and attacks.
  click("base/guard");
  ASSERT_TRUE(in(B::TURN_TGT_SEL));
  tap(view->Windows().Eny_GetUI(1).GetBtn());
  EXPECT_EQ(act(), eAct::Attack);
  EXPECT_EQ(targets(), Slots{1});
  turnOver();
  EXPECT_FALSE(shown("base/attack") || shown(BACK));
}

TEST_F(Commands, TheRangeOfASkillDecidesWhomATouchChooses) {
  using eRange = Util_Game::eSkl_Range;
  GamePadManager::m_hardkey_enable = false;
  meet({{SNAIL}, {SNAIL}, {CRAB}, {HOUND, 1}});
  toughen();
  struct Case {
    int range;
    int refused;  // a touch there does nothing; -1 for none
    int touched;
    Slots hit;
  };
  // Slots 0 and 1 are snails, 2 is a crab and 3 a hound alone in platoon 1. So the group of slot 0
  // is {0, 1}, its platoon {0, 1, 2}, and only Eny_All reaches the hound. EMBER sits on a machine:
  // the two Human ranges refuse her, and Varnek takes her alone.
  for (const Case& c : {Case{eRange::Eny_All, -1, 2, {0, 1, 2, 3}},
                        {eRange::Eny_Grp, -1, 0, {0, 1}},
                        {eRange::Eny_Plat, -1, 0, {0, 1, 2}},
                        {eRange::Self, NACRE, EBB, {EBB}},
                        {eRange::Human, EMBER, EBB, {EBB}},
                        {eRange::Human_All, EMBER, NACRE, {EBB, NACRE}},
                        {eRange::Varnek, EBB, EMBER, {EMBER}}}) {
    turnOf(EBB);
    // Rewrites the weapon's skill before the attack is chosen, so that one battle serves all
    // ranges.
    edit(data->m_skl, btl->GetAly(EBB).Get_Weapon().GetSkillID()).range =
        static_cast<int16_t>(c.range);
    click("base/attack");
    until(B::TURN_TGT_SEL);
    wait(0.6);  // a finger confirms nothing while the cameras glide
    // Relies on the order of the ranges: those aimed at enemies come before Aly. The result picks
    // the side to tap and whether the enemy windows are checked.
    const bool at_eny = c.range < eRange::Aly;
    if (c.refused != -1) touchAlly(c.refused);
    EXPECT_TRUE(in(B::TURN_TGT_SEL)) << c.range;
    // Runs before the confirming tap, so the whole set that will be hit has to stand out from the
    // start, not only after a touch.
    for (int p = 0; at_eny && p < btl->m_eny_cnt; ++p)
      EXPECT_EQ(!view->Windows().Eny_GetUI(p).IsTransparence(), std::ranges::count(c.hit, p) > 0)
          << c.range;
    tap(view->Windows().GetChrUI(!at_eny, c.touched).GetBtn());
    EXPECT_EQ(targets(), c.hit) << c.range;
    turnOver();
  }
}

TEST_F(Commands, KeysReachEveryEnemy) {
  for (const std::vector<Enemy>& enemies :
       {std::vector<Enemy>{{SNAIL}, {SNAIL}, {SNAIL}, {CRAB}, {CRAB}},
        {{SNAIL}, {SNAIL}, {CRAB, 1}, {CRAB, 1}, {HOUND, 2}}}) {
    meet(enemies);
    turnOf(EBB);
    keys({"Return"});
    until(B::TURN_TGT_SEL);
    std::set<int> reached;
    // A fixed seed makes the random walk the same on each run. The upper bound is excluded, so 0
    // to 4 picks one of the four arrows. Within 150 presses every slot must have been selected at
    // least once.
    Random hands(1);
    for (int i = 0; i < 150; ++i) {
      press(std::array{"Left", "Right", "Up", "Down"}[hands.range(0, 4)]);
      for (int p = 0; p < 5; ++p)
        if (!view->Windows().Eny_GetUI(p).IsTransparence()) reached.insert(p);
    }
    EXPECT_EQ(reached.size(), 5u);
    btl->RequestChangeProcBattleEnd();
    awaitMap();
  }
}

TEST_F(Commands, WithoutAWeaponTheAttackIsABareOne) {
  constexpr int WEAPON_SLOT = 0;
  // Takes the weapon away before the battle starts. The attack then has to fall back on the
  // character's own normal skill instead of a weapon's.
  save->Chr_SetEqp(EBB, WEAPON_SLOT, -1);
  meet({{SNAIL}});
  turnOf(EBB);
  ASSERT_EQ(btl->GetAly(EBB).Get_Weapon().GetID(), -1);
  click("base/attack");
  until(B::TURN_TGT_SEL);
  tap(object("base/attack"));
  EXPECT_EQ(btl->GetActer().Act_GetSklID(), btl->GetAly(EBB).Skl_GetNormalID());
  EXPECT_EQ(targets(), Slots{0});
}

TEST_F(Commands, AMachineHasARowOfItsOwnAndItsCannonCoolsDown) {
  meet({{SNAIL}});
  toughen();
  turnOf(EMBER);
  Chr_Aly& ember = btl->GetAly(EMBER);
  // Left from the first command wraps round to the last, which makes EMBER dismount. The next keys
  // mount again, go Right back to the attack and open the machine's own row.
  keys({"Left", "Return"});
  EXPECT_FALSE(ember.IsRideVarnek());
  keys({"Return", "Right", "Return"});
  ASSERT_TRUE(ember.IsRideVarnek() && shown("machine/main"));
  keys({"Escape"});
  EXPECT_TRUE(shown("base/attack"));
  EXPECT_FALSE(shown("escape_window")) << "one press acts once";

  keys({"Return", "Return"});
  until(B::TURN_TGT_SEL);
  press("Return");
  EXPECT_EQ(act(), eAct::Attack_Main);
  turnOver();
  turnOf(EMBER);
  ASSERT_FALSE(ember.Get_MainWeapon().CanUse());
  // The main cannon is still cooling, so confirming it must not lead to the targets; the panel
  // shows the turns left. The sub weapon beside it can be used meanwhile.
  keys({"Return", "Return"});
  EXPECT_TRUE(in(B::TURN_CMD));
  EXPECT_EQ(text("readiness/turn"), std::to_string(ember.Get_MainWeapon().Get_CoolTime()));
  keys({"Right", "Return"});
  until(B::TURN_TGT_SEL);
  press("Return");
  EXPECT_EQ(act(), eAct::Attack_Sub);
}

// --- items

TEST_F(Commands, AnItemHealsTheChosenAllyAndIsGoneAfterTheBattle) {
  give(KELP_ROLL, 2);
  give(POT_OF_SOUP, 1);
  meet({{SNAIL}});
  toughen();
  btl->GetAly(NACRE).Sts_HP_Set(5000);
  turnOf(EBB);
  click("base/item");
  click(row(ITEMS, 0));
  until(B::TURN_TGT_SEL);
  // Going back from the targets returns to the list of items, not to the first row of commands, so
  // the same row can be clicked again.
  click(BACK);
  until(B::TURN_CMD);
  ASSERT_TRUE(shown(ITEMS));
  click(row(ITEMS, 0));
  until(B::TURN_TGT_SEL);
  touchAlly(EMBER);
  touchAlly(EMBER);
  ASSERT_TRUE(in(B::TURN_TGT_SEL)) << "she is on a machine";
  touchAlly(NACRE);
  touchAlly(NACRE);
  turnOver();
  // From 5000 HP, the one roll has to restore more than 2000.
  EXPECT_GT(btl->GetAly(NACRE).Sts_HP_Get(), 7000);

  turnOf(NACRE);
  // Two steps right is the item command, and Down moves to the second item, the soup. One of the
  // ten uses went to the roll, hence 9 / 10. The soup then reaches EBB and NACRE, but not EMBER on
  // her machine.
  keys({"Right", "Right", "Return", "Down"});
  EXPECT_EQ(text("items/frame/right/detail/uses/value"), "9 / 10");
  keys({"Return"});
  until(B::TURN_TGT_SEL);
  press("Return");
  EXPECT_EQ(targets(), (Slots{EBB, NACRE}));
  turnOver();
  until(B::TURN_CMD);
  btl->RequestChangeProcBattleEnd();
  awaitMap();
  // The inventory is read after the battle: one of two rolls and the only soup are gone, although
  // the battle was ended by request and not won.
  EXPECT_EQ(owned(KELP_ROLL), 1);
  EXPECT_EQ(owned(POT_OF_SOUP), 0);
}

TEST_F(Commands, ARevivalTakesOnlyTheFallen) {
  give(SMELLING_SALT, 1);
  meet({{SNAIL}});
  toughen();
  turnOf(EMBER);
  click("base/item");
  keys({"Return", "Return"});
  EXPECT_TRUE(shown(ITEMS)) << "nobody needs it";
  keys({"Escape"});

  // Two have to be down, so that there is a choice to make. One press of Down must be enough to
  // get to NACRE.
  fell(EBB);
  fell(NACRE);
  click("base/item");
  keys({"Return"});
  until(B::TURN_TGT_SEL);
  keys({"Down"});
  press("Return");
  EXPECT_EQ(targets(), Slots{NACRE}) << "past those who stand";
  turnOver();
  EXPECT_TRUE(btl->GetAly(NACRE).IsAlive());
}

TEST_F(Commands, NoItemIsTakenAfterTheTenth) {
  give(KELP_ROLL, 2);
  meet({{SNAIL}});
  // Sets the counter to its limit instead of using ten items. The owned rolls can then not be
  // confirmed, and the list stays open.
  btl->m_item_use_cnt = B::ITEM_MAX_USE;
  turnOf(EBB);
  click("base/item");
  keys({"Return", "Return"});
  EXPECT_TRUE(shown(ITEMS));
  keys({"Escape"});
  EXPECT_FALSE(shown(ITEMS) || shown(BACK) || shown("escape_window"));
}

// --- skills and special ammunition

TEST_F(Commands, TheSameSkillOfTwoIdeasCoolsDownApart) {
  constexpr int IDEA_ROCKET = 0;
  give(ROCKET, 9);
  meet({{SNAIL}, {CRAB}});
  toughen();
  turnOf(EMBER);
  Chr_Aly& ember = btl->GetAly(EMBER);
  // The same idea twice, the first with 2 turns left to cool and the second ready. A state kept
  // per skill rather than per idea would mix the two up.
  ember.Get_IdeaArray() = {{*data, IDEA_ROCKET, 2}, {*data, IDEA_ROCKET, 0}};
  keys({"Return", "Right", "Right", "Return", "Return"});
  ASSERT_TRUE(shown(SKILLS)) << "the first is not ready";
  // Passes over the rows of group 10 to find the first row of the next group, the second idea. It
  // needs such a row to exist, or the loop would not stop there.
  int second = 1;
  while (component<IdScroll>(SKILLS).GetGroup(second) == 10) ++second;
  click(row(SKILLS, second));
  keys({"Return"});
  until(B::TURN_TGT_SEL);
  // After going back, the row is still selected, so Return alone leads to the targets again.
  keys({"Backspace"});
  until(B::TURN_CMD);
  keys({"Return"});
  until(B::TURN_TGT_SEL);
  press("Return");
  turnOver();
  // The first idea has cooled by one turn, from 2 to 1, while the one just used starts at its full
  // cooldown.
  EXPECT_EQ(ember.Get_Idea(0).Get_CoolTime(), 1);
  EXPECT_EQ(ember.Get_Idea(1).Get_CoolTime(), ember.Get_Idea(1).Get_MaxCoolTime());
  EXPECT_LT(btl->Matl_GetCnt(ROCKET), 9);
}

TEST_F(Commands, ASkillTellsWhichRoundsItLacks) {
  constexpr int IDEA_ROCKET = 0;
  edit(data->m_eqp[EquipmentRow::Idea], IDEA_ROCKET).skills.all[0].sp = 3;
  give(ROCKET, 2);
  meet({{SNAIL}});
  Chr_Aly& ember = btl->GetAly(EMBER);
  const Chr_Aly::Idea idea(*data, IDEA_ROCKET, 0);
  auto& panel = component<SkillDelta>("skills/frame/right");
  // The skill costs 3 rounds and 2 are owned. At full price that is too few, so neither figure is
  // white. Half of 3 is rounded up to 2, which is just enough, and both turn white.
  for (const auto& [half, need] : {std::pair(false, " 3/"), std::pair(true, " 2/")}) {
    ember.Set_SklCostHalf(half);
    panel.Setup(*btl, ember, &idea, 0, 2);
    for (const char* part : {"detail/needs/value", "detail/magazine/value"})
      EXPECT_EQ(text(part).find("white") != std::string::npos, half) << text(part);
    EXPECT_NE(text("detail/needs/value").find(need), std::string::npos);
  }
  // Without an idea the panel stays, but its part on the magazine is hidden.
  panel.Setup(*btl, ember, nullptr, 0, 2);
  EXPECT_TRUE(panel.object().isActive() && !object("detail/magazine").isActive());
}

TEST_F(Commands, TheMagazineTakesWhatThereIsAndWhatFits) {
  give(ROCKET, 1);
  give(FIRE_ROUND, 5);
  meet({{SNAIL}});
  toughen();
  turnOf(EMBER);
  Chr_Aly& ember = btl->GetAly(EMBER);
  ember.m_g_magazine_max = 3;
  const std::string count = "specials/frame/right/count";
  // Z confirms the loaded rounds. With an empty magazine it must do nothing, and the screen stays
  // open.
  keys({"Return", "Left", "Return", "Z"});
  ASSERT_TRUE(shown(ROUNDS)) << "nothing is loaded";
  // Two presses load only one rocket, because only one is owned. Of the three presses on the fire
  // rounds below, two count, because the magazine holds 3.
  keys({"Return", "Return"});
  EXPECT_EQ(text(count), "1 / 3");
  keys({"Down", "Return", "Return", "Return"});
  EXPECT_EQ(text(count), "3 / 3");
  // Takes one round out again. The clicks below then remove one and add one, so the count stays at
  // 2.
  keys({"Backspace"});
  EXPECT_EQ(text(count), "2 / 3");
  click(row(MAGAZINE, 0));
  click(row(ROUNDS, 1));
  EXPECT_EQ(text(count), "2 / 3");

  click("right/confirm");
  until(B::TURN_TGT_SEL);
  // Going back from the targets unloads everything, so the rounds are neither spent nor still
  // loaded when the list returns.
  keys({"Backspace"});
  until(B::TURN_CMD);
  EXPECT_EQ(text(count), "0 / 3");
  EXPECT_TRUE(ember.Magazine_IsEmpty());
  keys({"Down", "Return", "Return", "Z"});
  until(B::TURN_TGT_SEL);
  press("Return");
  turnOver();
  // The rocket was unloaded and is still owned. Two of five fire rounds were loaded, which leaves
  // 3 in stock even though only one was fired and the other is still in the magazine.
  EXPECT_EQ(btl->Matl_GetCnt(ROCKET), 1);
  EXPECT_EQ(btl->Matl_GetCnt(FIRE_ROUND), 3);
  EXPECT_EQ(ember.Get_MagazineCanUseCnt(), 1);
}

// --- options

TEST_F(Commands, AutomaticBattleGoesForThePinnedEnemy) {
  meet({{SNAIL}, {SNAIL}, {SNAIL}});
  toughen();
  until(B::TURN_CMD);
  keys({"Q"});
  EXPECT_EQ(btl->m_btl_spd_cnt, 0);
  keys({"1"});
  EXPECT_EQ(text("auto_label"), GetLocaleText(BTL_AUTO_LABEL_ON_ID));
  turnOver();
  // In a later turn than the one in which it was switched on.
  stepUntil([&] { return btl->m_turn_prev_state == B::TURN_CMD_INIT; });
  // Clicks again at each step until the pin is accepted, since the battle keeps running by itself
  // and may not take a click in every state.
  stepUntil([&] {
    UIManager::RequestBtnClick(&view->Windows().Eny_GetUI(2).GetBtn());
    step();
    return btl->m_cmd_auto_tgt_p == 2;
  });
  stepUntil([&] {
    keys({"Left", "Return"});
    return btl->m_cmd_auto_tgt_p == 1;
  });

  turnOver();
  const Object& pin = *view->Windows().Eny_GetUI(1).object().find("auto/icon");
  EXPECT_TRUE(pin.activeInTree());
  // Taken after the pin has moved to enemy 1. Over at least four more turns of EBB, only the
  // pinned enemy may lose HP and enemy 0 must stay untouched.
  const int spared = btl->GetEny(0).Sts_HP_Get(), pinned = btl->GetEny(1).Sts_HP_Get();
  const int turns = btl->GetTurnCnt(true, EBB);
  stepUntil([&] { return btl->GetTurnCnt(true, EBB) > turns + 3; }, 120);
  EXPECT_EQ(btl->GetEny(0).Sts_HP_Get(), spared);
  EXPECT_LT(btl->GetEny(1).Sts_HP_Get(), pinned);
  // One more hit kills the pinned enemy, and its pin has to vanish with it.
  btl->GetEny(1).Sts_HP_Set(1);
  stepUntil([&] { return !btl->GetEny(1).IsAlive(); });
  turnOver();
  EXPECT_FALSE(pin.activeInTree());

  click("bar/auto");
  until(B::TURN_CMD);
  EXPECT_EQ(btl->m_cmd_auto_tgt_p, -1);
}

// --- between two turns

TEST_F(Commands, ACounterChangedAtATurnsEndDecidesWhoIsNext) {
  meet({{SNAIL}});
  turnOf(EBB);
  tap(object("base/guard"));
  until(B::TURN_CALC_PROC_TURN_END);
  // The counters have to change here, before the next character is fetched. All start from 0,
  // NACRE gets 99.9 and BOLLA 200, so BOLLA must be next. An order worked out earlier in the turn
  // would give someone else.
  btl->ForAll([](Chr_Root& chr) { chr.Sts_Acter_Proc_Counter_Set(0); });
  btl->GetAly(NACRE).Sts_Acter_Proc_Counter_Set(99.9f);
  btl->GetAly(BOLLA).Sts_Acter_Proc_Counter_Add(200, *btl);
  until(B::TURN_CALC_PROC_GET_TURN);
  EXPECT_EQ(&btl->GetActer(), &btl->GetAly(BOLLA));
}

// --- escape

TEST_F(Commands, AFailedEscapeCostsTheTurnAndAGoodOneLeadsBack) {
  meet({{SNAIL}});
  const Vec2 stood = cache->m_playerPrevPosition;
  const int gold = save->User_GetGold();
  btl->GetEny(0).m_hp_max = 9000;
  turnOf(EBB);
  keys({"Escape"});
  ASSERT_TRUE(shown("escape_window"));
  keys({"Escape"});
  ASSERT_FALSE(shown("escape_window"));

  keys({"E"});
  // Fixes the next random number right before the key that uses it: 99 makes the escape fail, and
  // 0 further down makes it succeed.
  Random::shared().replay({99});
  keys({"Return"});
  EXPECT_EQ(text("escape_window/window/text"), GetLocaleText(BATTLE_ESCAPE_FAILED_ID));
  press("Backspace");
  turnOver();
  // A low counter shows that the failed attempt used up EBB's turn.
  EXPECT_LT(btl->GetAly(EBB).Sts_Acter_Proc_Counter_Get(), 50);

  until(B::TURN_CMD);
  click("bar/escape");
  Random::shared().replay({0});
  click("question/yes");
  click("result/ok");
  awaitMap();
  EXPECT_EQ(leader(), stood);
  EXPECT_EQ(save->User_GetGold(), gold);
}

// --- the look

class CommandScreens : public Commands, public testing::WithParamInterface<int> {
 protected:
  // The language is part of the picture's name, so the two runs do not overwrite each other's.
  void look(const std::string& name) {
    expectFit(name);
    screenshot(fmt::format("commands_{}_{}", GetParam(), name));
  }
};

TEST_P(CommandScreens, Fit) {
  speak(GetParam());
  // Owns 99 of each material that has a skill and a category up to 2, so that the lists are full
  // and the counts have two digits.
  for (int matl = 0; matl < data->m_matl.len(); ++matl)
    if (data->Matl_GetSklID(matl) != -1 && data->Matl_GetCategory(matl) <= 2) give(matl, 99);
  meet({{SNAIL}, {SNAIL}, {CRAB, 1}, {HOUND, 1}});
  turnOf(EMBER);
  for (const char* cmd : {"attack", "guard", "item", "ride"}) {
    look(cmd);
    keys({"Right"});
  }
  click("base/item");
  // Visits every row, because the details beside the list change with the selection.
  for (int p = 0; p < btl->Matl_GetNoramlLength(); ++p) {
    look("items");
    keys({"Down"});
  }
  keys({"Return"});
  until(B::TURN_TGT_SEL);
  look("ally");
  keys({"Backspace"});
  until(B::TURN_CMD);
  click(BACK);
  click("base/attack");
  for (const char* cmd : {"main", "sub", "skill", "special"}) {
    look(cmd);
    keys({"Right"});
  }
  click("machine/skill");
  look("skills");
  click(BACK);
  click("machine/special");
  look("specials_empty");
  // Loads some rounds, so that the second picture shows a magazine in use.
  keys({"Return", "Up", "Return", "Return"});
  look("specials");
  click(BACK);
  click("machine/sub");
  until(B::TURN_TGT_SEL);
  look("enemy");
  click(BACK);
  until(B::TURN_CMD);
  click("bar/escape");
  look("escape");
  click("question/yes");
  look("escaped");
}
INSTANTIATE_TEST_SUITE_P(Languages, CommandScreens,
                         testing::Values(eLocaleLanguage::JP, eLocaleLanguage::EN));

// --- impatience

class Impatience : public Commands, public testing::WithParamInterface<int> {};

// Plays at random until the battle is gone, by keys, held keys and taps. Whatever the input, the
// battle has to end, stock may not fall below zero, and the prize is paid once for a victory and
// not at all otherwise.
TEST_P(Impatience, NeitherHangsABattleNorGrantsTwice) {
  for (int matl : {KELP_ROLL, SMELLING_SALT, ROCKET, FIRE_ROUND}) give(matl, 3);
  // Odd seeds play with the hard keys enabled, even ones without.
  GamePadManager::m_hardkey_enable = GetParam() % 2;
  meet({{SNAIL}, {SNAIL}, {CRAB, 1}});
  const int gold = save->User_GetGold();
  const int prize = 2 * data->Eny_GetGold(SNAIL) + data->Eny_GetGold(CRAB);
  const int exp = 2 * data->Eny_GetExp(SNAIL) + data->Eny_GetExp(CRAB);
  const sLevel before = sLevel::After(NACRE, 0), after = sLevel::After(NACRE, exp);

  // Running away would end most of them at once.
  std::vector<const char*> names{"Return", "Return", "Return", "Backspace", "Left",
                                 "Right",  "Up",     "Down",   "Z",         "Q"};
  // Only seeds 3 and 6 may run away. For the others both the keys and the button are taken away,
  // so they have to win.
  const bool flees = GetParam() % 3 == 0;
  if (flees) names.insert(names.end(), {"E", "Escape"});
  object("bar/escape").setActive(flees);
  Random hands(GetParam());
  bool won = false;
  for (int moves = 0; BattleView::Live(); ++moves) {
    // Turns a battle that hangs into a failure that names its state.
    ASSERT_LT(moves, 20000) << "in state " << btl->m_turn_state;
    // Remembers a victory when it is seen, as the battle's state can no longer be asked after the
    // loop.
    won |= in(B::TURN_RESULT);
    // The combined value is negative as soon as one of the counts is, because the sign bit
    // survives the OR.
    ASSERT_GE(btl->Matl_GetCnt(KELP_ROLL) | btl->Matl_GetCnt(ROCKET), 0);
    std::vector<Button*> buttons = World::all<Button>(false);
    // Leaves out buttons that do not react and, for the first 600 moves, the one for automatic
    // battle, so that the battle is first played by hand.
    std::erase_if(buttons, [&](Button* button) {
      return !button->reacts() || (&button->object() == &object("bar/auto") && moves < 600);
    });
    // 0 taps a button if there is one, 1 presses a single key, and 2 presses a key while another,
    // perhaps the same, is held.
    const int what = hands.range(0, 3);
    if (what > 0 || buttons.empty()) {
      const char* key = names[hands.range(0, static_cast<int>(names.size()))];
      const char* other = what == 2 ? names[hands.range(0, static_cast<int>(names.size()))] : key;
      hold(other);
      press(key);
      letGo(other);
    } else {
      tap(buttons[hands.range(0, static_cast<int>(buttons.size()))]->object());
    }
  }
  awaitMap();
  EXPECT_TRUE(won || flees);
  // Exact amounts catch a prize that is granted twice as well as one that is lost.
  EXPECT_EQ(save->User_GetGold(), gold + (won ? prize : 0));
  EXPECT_EQ(save->m_chr_i(NACRE, SaveDataManager::CHR_I_EXP), (won ? after : before).exp);
}
// The upper bound is excluded, so the seeds are 1 to 6. The two that may flee are one odd and one
// even, which covers both settings of the hard keys.
INSTANTIATE_TEST_SUITE_P(Seeds, Impatience, testing::Range(1, 7));

}  // namespace
