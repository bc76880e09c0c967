#pragma once
#include "battle_view/chara_ui_controller.h"

class BattleScene;
class Chr_Aly;
class Sprite;

// The window of an ally. So far it only stands in its place.
class PlayerUIController final : public CharaUIController {
 public:
  void Initialize(Sprite*, Chr_Aly&, int) {}
  void GaugeSwap() {}                                           // to HP on foot, to BP on a machine
  void HP_SetCurVal(int val, int, int) { m_hp_cur_val = val; }  // on the way between two values
  void HP_SetMaxVal() {}
  Object* GetMesWindowGuide() const { return &object(); }  // where it speaks
  int m_hp_cur_val = 0;
};
