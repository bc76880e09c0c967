#pragma once
#include "menus/common/menu_figure.h"
#include "menus/common/menu_gauge.h"
#include "menus/common/party_walk.h"

// A party member at the terminal, with the BP of his machine.
class Supply_chr final : public Component {
 public:
  void fields(Fields& f) override;
  void Setup(const PartyWalk::sMember& member);
  void Release();  // hides it

  // Marks it as paid when `gold` is enough, and returns what that takes.
  int Pay(int gold);
  bool Recovery();  // when it is paid; false when nothing was lacking

 private:
  int Cost() const;

  Ref<Text> m_name;
  Ref<MenuFigure> m_human_anim_root, m_varnek_anim_root;
  Ref<MenuGauge> m_bp_bar;
  Ref<Object> m_bp_prev;           // the full gauge that the refill would give
  Vec2 m_alone_pos, m_beside_pos;  // of his figure, without and with a Varnek

  PartyWalk::sMember m_member;
  bool m_can_recovery = false;
};
