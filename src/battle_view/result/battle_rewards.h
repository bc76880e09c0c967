#pragma once
#include <vector>

class BattleScene;

// What a victory brings. Gold, drops and records are the player's at once; experience is written
// only when the result has been seen, since the screen counts up from the stored values.
class BattleRewards {
 public:
  struct sDrop {
    int id, cnt;  // an item's identifier
  };

  void Grant(BattleScene& btl);
  void WriteBack(BattleScene& btl) const;  // experience, levels and the fighters' state

  int Gold() const { return m_gold; }
  int Exp() const { return m_exp; }  // the same for everybody
  int LevelAfter(int chr_id) const;
  const std::vector<sDrop>& Drops() const { return m_drops; }
  bool IsNoSpace() const { return m_no_space; }  // one of them didn't fit into the inventory

 private:
  void EnemyProc(BattleScene& btl, int p);
  void DropProc(BattleScene& btl, int eny_id);
  void GoldProc(const BattleScene& btl);
  void ExpProc();

  int m_gold = 0, m_exp = 0;
  std::vector<sDrop> m_drops;
  bool m_no_space = false;
};

// Where a character stands with so much more experience.
struct sLevel {
  static sLevel After(int chr_id, int gain);
  int lv = 0, exp = 0;
};
