#pragma once
#include <optional>

#include "battle_view/windows/chara_ui_controller.h"

class Chr_Eny;

// The window over an enemy: name, gauge, status icons and marks. It takes touches also while it is
// transparent.
class EnemyUIController final : public CharaUIController {
 public:
  void fields(Fields& f) override;
  void Initialize(Chr_Eny& eny, const BattleSceneObject& look);

  void SetName(const Chr_Eny& eny);
  void SetNameEnale(bool enable) { m_name->setEnabled(enable); }
  void SetAlpha(float alpha) { m_cvs_gp->opacity = alpha; }
  bool IsTransparence() const { return m_cvs_gp->opacity <= 0; }
  Vec2 GetAnchoredPosition() const;  // among all enemies

  Object* GetMesWindowGuide() const { return m_actionViewCreateGuide; }

  // --- where its figure stands. One that takes its place later stands there, too.
  void SetEnyEffGuide(const Chr_Eny& eny);
  Vec2 GetEnyEffGuide();

  // --- marks
  void SetCursorEnable(bool enable);
  void SetCursorAlpha(float alpha) { m_cursor_root->opacity = alpha; }
  void SetAutoIconEnable(bool enable);  // automatic battle aims at it
  void SetAutoIconAlpha(float alpha) { m_auto_icon->setOpacity(alpha); }
  float GetAutoIconAlpha() const { return m_auto_icon->color.a; }
  void SetAutoIconPosY(float y);
  float GetAutoIconPosY() const { return m_auto_icon->object().position().y; }
  void QstStaging(float time) { start(QstStaging_Async(time)); }  // it is wanted

  // --- the gauge. A value is on its way from `start` to `end`.
  void HP_Initialize();
  void HP_SetCurImg(int val, int start, int end);
  void HP_SetMaxImg();
  int HP_GetCurVal() const { return m_hp_cur; }

 private:
  Routine QstStaging_Async(float time);

  const Chr_Eny* m_sts = nullptr;  // of the same scene
  Ref<Group> m_cvs_gp, m_cursor_root;
  Ref<Object> m_eny_eff_guide;
  Vec2 m_guide_init_pos;
  std::optional<Vec2> m_eny_create_pos;
  Ref<Text> m_name;
  Ref<Image> m_auto_icon, m_quest_icon, m_hp_gauge;
  int m_hp_cur = 0, m_hp_max = 0;
};
