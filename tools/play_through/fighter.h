#pragma once
#include "play_through/hands.h"

class BattleView;

// The player in a battle. He fights on automatic at the highest speed, unless told otherwise.
class Fighter {
 public:
  enum class Tactic {
    Auto,    // and tries again after a defeat
    Mend,    // the same, with Copper Sheets for machines that have lost half
    Flee,    // from one battle
    ByHand,  // the route gives each command, and decides after a defeat
    Guard    // until the defeat, after which the route decides
  };
  struct Tally {
    int won = 0, fled = 0, lost = 0;
  };

  Fighter(Device& device, Hands& hands) : device_(device), hands_(hands) {}

  bool act(BattleView& view);  // a moment of the battle; false when it waits for the route
  void aim(BattleView& view);  // at whoever is preselected
  static bool isSpendingPoints();
  void spendPoints();  // those of the robot, evenly
  const Tally& tally() const { return tally_; }

  Tactic tactic = Tactic::Auto;

 private:
  void setAuto(BattleView& view, bool on);
  void command();
  bool fightsOn() const { return tactic == Tactic::Auto || tactic == Tactic::Mend; }
  bool mend(BattleView& view);  // false when there is no need, or nothing left
  void useItem(BattleView& view, int item, int ally, const Hands::Keys& way);
  void flee();
  bool afterDefeat();
  void note(int state);

  Device& device_;
  Hands& hands_;
  Tally tally_;
  int state_ = -1, retries_ = 0;
  bool defeated_ = false;
};
