#pragma once
#include <array>
#include <string>
#include <vector>

#include "battle/battle_names.h"
#include "engine/assets/effect_data.h"

class BattleView;

// The pictures of the combatants. Each is an effect and goes by its handle, -1 for none; an ally
// has one on foot and one for the machine.
class BattleFigures {
 public:
  explicit BattleFigures(BattleView& view) : m_view(view) {}

  // --- loading and placing
  void Load();
  void EnyEffLoad(int p, int id);
  bool IsLoaded(bool aly) const;
  void Place();
  void SetEnyEffect(int p);  // what was loaded last; a figure that stood there stays

  int Aly_GetEff(int p, int kind) const { return m_alys_eff_p.at(p).at(kind); }
  int Aly_GetEff(int p) const;  // the one that is seen
  int Eny_GetEff(int p) const { return m_eny_effs_p.at(p); }
  int GetEff(bool aly, int p) const { return aly ? Aly_GetEff(p) : Eny_GetEff(p); }

  void Aly_ShowForm(int p, bool ride);
  void Eny_SetIdle(int p);  // in its own colours, breathing
  // After a change of the battle's speed.
  void Aly_SetPlayScale();
  void Aly_SetPlayScale(int p, int kind);
  void Eny_SetPlayScale();
  void Eny_SetPlayScale(int p);

  // Sorts the enemies by their places; `top`, unless -1, comes before all.
  void Eny_RequestOrder(int top);
  static int Eny_GetOrderCnt(int eny_cnt, int rank);  // the slot that is drawn at a rank

 private:
  static constexpr int ENY_IMG_ORDER = 700;
  template <class T>
  using ByForm = std::array<T, BattleNames::ALY_EFF_KIND>;

  void AlyEffLoad(int p, int kind, int id);
  void SetAlyEffect(int p, int kind);
  int Start(const Operation<EffectData>& figure, bool aly, Vec2 pos, float scale);

  BattleView& m_view;
  std::vector<ByForm<Operation<EffectData>>> m_alys_eff_obj;
  std::vector<ByForm<int>> m_alys_eff_p;
  std::vector<Operation<EffectData>> m_eny_effs_obj;
  std::vector<int> m_eny_effs_p;
};
