#pragma once
#include <map>
#include <string>

#include "battle/chr_aly.h"
#include "engine/assets/effect_data.h"

class BattleView;

// The guns of the party's machines, and what comes out of them. A figure has a part for the main
// gun and one for the side gun, of which each motion shows the one that it uses.
class BattleGuns {
 public:
  explicit BattleGuns(BattleView& view) : m_view(view) {}

  void Load();
  bool IsLoaded() const;
  void Show(int p);       // those that are fitted
  void Fire(int figure);  // it has reached the shot of its motion

 private:
  static const Chr_Aly::Wpn& Wpn_Get(const Chr_Aly& aly, bool main);
  int Figure(const Chr_Aly& aly) const;
  static std::string Part(const Chr_Aly& aly, bool main);

  BattleView& m_view;
  std::map<int, Operation<EffectData>> m_fires;  // by sheet; an action for each gun on it
};
