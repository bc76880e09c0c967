#pragma once
#include "engine/scene/object.h"
#include "engine/ui/graphic.h"

class Chr_Root;

// One combatant on the order bar: his head and a thin gauge.
class Btl_Order_node final : public Component {
 public:
  void fields(Fields& f) override;
  void SetUp(const Chr_Root& chr, Sprite* face);
  const Chr_Root& GetChr() const { return *m_chr_root; }

  void Move(float left, float right);  // to his counter, between these places of his parent
  void SetAlpha(float alpha) { m_cvs_group->opacity = alpha; }
  void Update_HP(float rate) { m_hp_gauge->setFill(rate); }
  void Update_BP(float rate) { m_bp_gauge->setFill(rate); }
  void SwapGauge();  // BP on a machine, HP on foot

  // --- to the place of who acts, where he stays until Reset
  void SetMoveToEnd();
  void MoveToEnd(float rate);
  void Reset();

 private:
  static constexpr Vec2 NORMAL_SIZE{32, 32}, END_SIZE{44, 44};
  static constexpr Vec2 END_POS_ALY{-236.5f, -21}, END_POS_ENY{-236.5f, 21};
  static constexpr int END_SORTING_ORDER = 32767;

  const Chr_Root* m_chr_root = nullptr;  // of the same scene
  Ref<Image> m_face, m_hp_gauge, m_bp_gauge, m_icon_boss;
  Ref<Canvas> m_canvas;
  Ref<Group> m_cvs_group;
  Vec2 m_pos_prev;
  bool m_lock_move = false;
};
