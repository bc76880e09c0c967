#pragma once
#include "menus/common/menu_figure.h"
#include "menus/common/menu_gauge.h"
#include "menus/common/party_walk.h"

// A party member at a glance (Prefabs/parts/member): his figure before that of his Varnek, his
// name, HP and BP.
class Menu_Chr final : public Component {
 public:
  void fields(Fields& f) override;
  void Setup(const PartyWalk::sMember& member);

 private:
  Ref<Text> m_name;
  Ref<MenuFigure> m_chr_anim_root, m_vnk_anim_root;
  Ref<Object> m_human_space, m_vnk_root;
  Ref<MenuGauge> m_chr_hp_gauge, m_vnk_bp_gauge;
  Vec2 m_alone_pos, m_beside_pos;  // of his figure, without and with a Varnek
};
