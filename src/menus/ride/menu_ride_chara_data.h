#pragma once
#include "menus/stats/chara_delta.h"

// How a member would fare on a Varnek, compared with the one that he rides now.
class MenuRide_CharaData final : public Component {
 public:
  void fields(Fields& f) override;
  void Setup(int chr_id, int vnk_id);  // -1: on foot

 private:
  Ref<MenuFigure> m_human_anim_root, m_varnek_anim_root;
  Ref<Text> m_chara_name, m_varnek_name;
  Ref<MenuGauge> m_hp_gauge;
  Ref<Chara_StatusList> m_nodes;
};
