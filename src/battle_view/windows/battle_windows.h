#pragma once
#include <vector>

#include "battle_view/windows/enemy_ui_controller.h"
#include "battle_view/windows/player_ui_controller.h"

class BattleScene;

// The windows of all combatants, the places where they stand and the cursors over them.
class BattleWindows final : public Component {
 public:
  void fields(Fields& f) override;
  void Initialize(BattleScene& btl, const BattleSceneObject& look);

  PlayerUIController& Aly_GetUI(int p) const { return *m_aly_uis.at(p); }
  EnemyUIController& Eny_GetUI(int p) const { return *m_eny_uis.at(p); }
  CharaUIController& GetChrUI(bool aly, int p) const;
  const std::vector<Ref<PlayerUIController>>& Alys() const { return m_aly_uis; }
  const std::vector<Ref<EnemyUIController>>& Enys() const { return m_eny_uis; }
  template <class Func>
  void ForAll(Func func) const {
    for (const auto& ui : m_aly_uis) func(static_cast<CharaUIController&>(*ui));
    for (const auto& ui : m_eny_uis) func(static_cast<CharaUIController&>(*ui));
  }

  // --- places in the world
  Vec2 GetPos(bool aly, int p) const;
  Vec2 GetCenterPos(bool aly, const std::vector<int>& slots) const;
  // Of every enemy, from the place of the first in its row.
  static std::vector<Vec2> Eny_GetWindowPos(const BattleScene& btl);

  // --- all windows of a side
  float AlyUI_GetAlpha() const { return m_aly_cvs_gp->opacity; }
  void AlyUI_SetAlpha(float alpha) { m_aly_cvs_gp->opacity = alpha; }
  float Eny_GetAlpha() const { return m_eny_cvs_gp->opacity; }
  void Eny_SetAlpha(float alpha) { m_eny_cvs_gp->opacity = alpha; }
  void Buf_Proc(float time);  // turns the pages of the status icons now and then

  // --- the cursor that follows the window pressed last, and those that each window has
  void Aly_SetCursolEnable(bool enable) { m_aly_crsr->setActive(enable); }
  void Eny_SetCursolEnable(bool enable) { m_eny_crsr->setActive(enable); }
  void Aly_SetAllCursolEnable(bool enable, bool dead_allowed, bool human_only, bool varnek_only);
  void Eny_SetAllCursolEnable(bool enable);

 private:
  void Alys_Create(const BattleSceneObject& look);
  void Enys_Create(const BattleSceneObject& look);

  Ref<BattleScene> m_btl;
  std::vector<Ref<Object>> m_aly_spaces;     // where they stand; each holds a button and a cursor
  std::vector<Ref<Object>> m_aly_ui_spaces;  // by slot
  std::vector<Ref<Object>> m_eny_ui_spaces;  // by platoon
  Ref<Group> m_aly_cvs_gp, m_eny_cvs_gp;
  Ref<Object> m_aly_crsr, m_eny_crsr;
  std::vector<Ref<PlayerUIController>> m_aly_uis;
  std::vector<Ref<EnemyUIController>> m_eny_uis;
  float m_buf_upd_timer = 0;
};
