#pragma once
#include "battle_view/commands/battle_commands.h"
#include "frame/input/game_pad_manager.h"
#include "frame/windows/ui_manager.h"
#include "support/fight_test.h"

// A battle of the sample game that begins on the flats and is played by taps and keys. The party is
// Ebb on foot, Ember on a Varnek, Nacre and Bolla.
class PlayedBattle : public FightTest {
 protected:
  using B = BattleScene;
  enum : int { EBB, EMBER, NACRE, BOLLA };
  enum : int { KELP_ROLL = 0, POT_OF_SOUP = 2, SMELLING_SALT = 3, ROCKET = 50, FIRE_ROUND = 52 };
  enum : int { SNAIL, CRAB, HOUND };

  PlayedBattle();

  void give(int matl, int cnt) { save->Item_SetCnt(PlayerState::eItem_Type::Matl, matl, cnt); }
  int owned(int matl) { return save->Item_GetCnt(PlayerState::eItem_Type::Matl, matl); }
  // Equal neighbours form a group. `row` is the formation that gives music, rates and escape.
  void meet(const std::vector<Enemy>& enemies, int row = 0);
  void awaitBattle();
  int rowWithoutEscape() const;

  bool in(int state) { return btl && btl->m_turn_state == state; }
  void awaitMap();
  void turnOf(int ally);  // the others guard until he has the command
  void weaken();          // every enemy falls at the first hit
  void toughen();         // nobody falls

  // Each lets the button report.
  void click(const std::string& path) { click(object(path)); }
  void click(const Object& button);
  void keys(std::initializer_list<const char*> names);
  void touchEnemy(int p) { click(view->Windows().Eny_GetUI(p).GetBtn()); }
  void touchAlly(int p) { click(view->Windows().Aly_GetUI(p).GetBtn()); }
  Object& row(const std::string& list, int index);
  bool shown(const std::string& path) { return object(path).activeInTree(); }
  const std::string& text(const std::string& path) { return component<Text>(path).text(); }

  void winByAuto();

  template <class Row>
  static Row& edit(const Table<Row>& table, int row) {
    return const_cast<Row&>(table[row]);
  }
};
