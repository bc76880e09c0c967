#pragma once
#include "battle_view/battle_view.h"
#include "support/field_test.h"

// Battles of the sample game, with their real screen.
//
//   party({0, 1});
//   fight({{snail}, {hound, Chr_Root::ePlatoon::BACK}});
//   until(BattleScene::TURN_CMD);
class FightTest : public FieldTest {
 protected:
  FightTest();

  void party(const std::vector<int>& ids);  // these characters, and nobody else
  void ride(int chr_id, int varnek_id);     // he has that machine and sits in it

  // Both begin a battle and return once its windows are there. Its way back to the map needs one
  // that was entered before.
  void fight(int formation);  // a row of the encounter table
  struct Enemy {
    int id, platoon = 0;
  };
  void fight(const std::vector<Enemy>& enemies, int formation = 0);

  void until(int state, double seconds = 120);
  // Fights on automatic and taps through talk, until it holds or one side is beaten.
  void fightUntil(const std::function<bool()>& done = {}, double seconds = 1200);
  bool won() const { return btl->GetEnyAliveCnt() == 0; }
  void settle();  // plays what was written down and queued, and holds the battle there

  Ref<BattleScene> btl;
  Ref<BattleView> view;

 private:
  void open();
  void switchAutoOn();
};
