#pragma once
#include "menus/common/menu_figure.h"
#include "menus/common/menu_gauge.h"
#include "menus/stats/text_node.h"

// The rows of numbers of one human, Varnek or the robot: all TextNodes below it
// (Prefabs/parts/stats_…).
class Chara_StatusList final : public Component {
 public:
  void fields(Fields& f) override;
  void Setup(const TextNode::sSubject& subject, const TextNode::sFocus& focus = {});
  // After Setup: what would be.
  void Sts_Update(const EquipSet& eqp, const TextNode::sFocus& focus);
  void Sts_Update_Ride(int vnk_id);

 private:
  std::vector<TextNode*> Rows() const { return object().allBelow<TextNode>(true); }

  bool m_view_default_sts = true;  // base values and bonuses instead of totals
};

// The head of a page about a character: name, level, figure and gauges, with his numbers. A layout
// may leave out all but the name and the numbers.
class Chara_Delta : public Component {
 public:
  void fields(Fields& f) override;
  void SetEnable(bool enable) { object().setActive(enable); }
  // Hides it when there is nobody to show.
  void Setup(int chr_id, int vnk_id, const TextNode::sFocus& focus = {});
  void Setup_Sts(const TextNode::sFocus& focus) { m_sts->Setup(m_subject, focus); }
  void Compare_Sts(const EquipSet& eqp, const TextNode::sFocus& focus) {
    m_sts->Sts_Update(eqp, focus);
  }

 protected:
  virtual bool IsVarnek() const { return false; }
  virtual void SetHead();

  Ref<Text> m_name;
  Ref<MenuFigure> m_anim_root;
  Ref<MenuGauge> m_hp_gauge;
  TextNode::sSubject m_subject;

 private:
  void SetExp(int level);

  Ref<Text> m_level, m_exp_text;
  Ref<MenuGauge> m_exp_gauge;
  Ref<Chara_StatusList> m_sts;
};

// The same for a Varnek, with its endurance in place of experience.
class Varnek_Delta final : public Chara_Delta {
 public:
  void fields(Fields& f) override;

 private:
  bool IsVarnek() const override { return true; }
  void SetHead() override;

  Ref<MenuGauge> m_endu_gauge;
};
