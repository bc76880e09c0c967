#pragma once
#include "engine/ui/graphic.h"
#include "frame/lists/id_scroll.h"
#include "menus/top/heal_plan.h"

class Menu_Chr;
class Template;

// A panel for each member who fights. A small party gets larger ones.
class PartyPanels final : public Component {
 public:
  void fields(Fields& f) override;
  void Setup();

 private:
  static constexpr int FEW = 4, FEW_COLUMNS = 2, COLUMNS = 3;
  static constexpr float FEW_SCALE = 1.5f, GAP = 6;

  Ref<Template> m_panel;
  std::vector<Ref<Menu_Chr>> m_chrs;
};

// A button of the top menu, for whoever fades, moves or renames it.
class MenuTop_BtnCtrl final : public Component {
 public:
  void fields(Fields& f) override;
  void SetAlpha(float alpha);
  void SetAnchoredPosY(float y);
  void AddAnchoredPosY(float dy) { SetAnchoredPosY(GetAnchoredPosY() + dy); }
  float GetAnchoredPosY() const { return object().position().y; }
  void SetBtnInteractable(bool enable);
  void SetText(const std::string& text) { m_text->setText(text); }

 private:
  Ref<Image> m_img;
  Ref<Text> m_text;
};

// A tip on one line. One that is too long waits, then runs through to the left, again and again.
class TipsTicker final : public Component {
 public:
  void fields(Fields& f) override;
  void TipsSetup(const std::string& tip);
  void TipsProc();

 private:
  static constexpr float TIPS_MAX_W = 1745, TIPS_WAIT_TIME = 4, TIPS_SCROLL_SPD = -150,
                         TIPS_END_LINE = -150;

  void TipsReset();

  Ref<Text> m_tips_text;
  bool m_tips_loop = false;
  float m_tips_timer = 0;
};

// The materials that a heal plan would use.
class MenuCureScroll final : public IdScroll {
 public:
  void Register(const HealPlan::Plan& plan);  // lines that follow each other share a row
  void SetNodeUnique(int index, Object& node) override;

 private:
  std::vector<int> m_cntList;
};
