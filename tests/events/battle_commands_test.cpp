/*
 * Runs script commands inside a live fight and checks what becomes of the enemies, the effects and
 * the outcome. The constructor sets up a party against three enemies and waits for the turn in
 * which commands are given. Each test then feeds scripts through run() and steps the game until
 * the result shows.
 */
#include <fmt/format.h>

#include "events/script_runner.h"
#include "frame/effects/effect_manager.h"
#include "support/fight_test.h"

// Scripts within a battle of the sample game.
namespace {

class BattleCommands : public FightTest {
 protected:
  enum : int { SNAIL, CRAB, HOUND };

  BattleCommands() {
    party({0, 1, 3});
    ride(1, 1);
    fight({{SNAIL}, {CRAB}, {HOUND, Chr_Root::ePlatoon::BACK}});
    until(BattleScene::TURN_CMD);
  }
  void run(const std::string& commands) {
    SCOPED_TRACE(commands);
    EventManager& events = *EventManager::Instance();
    runScript(events, commands);
    // No frame passes between these rounds, so every script given to run() has to finish without
    // waiting for game time.
    for (int passes = 0; passes < 9; ++passes) events.PlayEventAll();
    EXPECT_FALSE(events.IsPlaying());
  }
};

TEST_F(BattleCommands, WinLoseAndChangeEnemies) {
  run("enemy_change_kills 1\nenemy_change 0 2");
  // Place 0 turns into enemy 2, the hound, and the one in place 1 falls.
  stepUntil([&] { return btl->GetEny(0).GetID() == HOUND && !btl->GetEny(1).IsAlive(); });
  run("battle_effect_now 225 0.1\nbattle_queue_wait 0.5\nbattle_effect_centre 225\nbattle_wait "
      "0.2");
  EXPECT_TRUE(btl->m_evt_keep_enable);
  stepUntil([&] { return !btl->m_evt_keep_enable; });
  run("battle_win");
  fightUntil();
  EXPECT_EQ(btl->m_turn_state, BattleScene::TURN_WIN);
}

TEST_F(BattleCommands, EffectsAreLoadedWhenTheyAreAskedFor) {
  auto shown = [] { return World::all<EffectPlayer>().size(); };
  const size_t before = shown();
  run("battle_act 2 -1 56 0 225\nbattle_act 2 -1 57 0 225");  // at each enemy, and in the middle
  // Two commands for three enemies make six effects.
  stepUntil([&] { return shown() == before + 6; });
}

TEST_F(BattleCommands, AnAttackOnWhoHasFallenGoesOnToTheNext) {
  Chr_Eny& next = btl->GetEny(1);
  const int hp = next.Sts_HP_Get();
  // The target falls before the attack is set up, so the attack has to look for another by itself.
  btl->GetEny(0).SetDeath();
  Chr_Aly& user = btl->GetAly(0);
  btl->Calc_SetChrAct_Atk(user, 0, true, false, 0, BattleScene::eAct::Attack);
  btl->Calc_Act_Attack(user, {.act = BattleScene::eAct::Attack});
  settle();
  EXPECT_EQ(user.Act_GetTgtP(0), 1);
  // The blow may do no damage, so equal points are allowed.
  EXPECT_LE(next.Sts_HP_Get(), hp);
}

TEST_F(BattleCommands, WrongNumbersLeaveABattleThatComesToItsEnd) {
  allowMissing({""});
  for (int number : {-7, 3000, 2147483647}) {
    // Most arguments stop at 3000; the largest int goes only into the last argument of battle_act.
    const int small = std::min(number, 3000);
    for (int side : {0, 1, 2, 3, small})
      for (int target : {-1, 0, small})
        for (int act = 0; act <= 103; ++act)
          run(fmt::format("battle_act {} {} {} {} {}", side, target, act, small, number));
    run(
        fmt::format("battle_effect 2 -1 {0}\nbattle_effect_centre {0}\nbattle_effect_now {0} {1}\n"
                    "enemy_change_summons {0}\nenemy_change_kills {0}\nenemy_change 0 {0}\n"
                    "last_boss {0} {0}\nbattle_wait {1}\nbattle_queue_wait {1}",
                    small, small < 0 ? -0.1 : 0.1));
    wait(1);
  }
  // Nobody could hit any more.
  run("battle_act 1 -1 3 0 1\nbattle_act 2 -1 3 0 1\nbattle_act 1 -1 6 0 0\nbattle_act 2 -1 6 0 0");
  // After all those wrong numbers the fight must still reach an end.
  fightUntil();
}

}  // namespace
