#pragma once
#include "battle_view/chara_ui_controller.h"

class Chr_Eny;

// The window of an enemy. So far it only stands in its place.
class EnemyUIController final : public CharaUIController {
 public:
  void Initialize(Chr_Eny&, int) {}
  void SetName(const Chr_Eny&) {}
  void SetElemIcon(const Chr_Eny&) {}
  void SetAlpha(float) {}
  void HP_Initialize() {}
  void HP_SetCurImg(int val, int, int) { m_hp_cur = val; }  // on the way from one value to another
  void HP_SetMaxImg() {}
  int m_hp_cur = 0;

  // Where its figure stands.
  void SetEnyEffGuide(const Chr_Eny&, bool) {}
  Vec2 GetEnyEffGuide() const { return object().worldPosition(); }
  void QstStaging(float) {}  // tells that it is wanted
};
