#pragma once
#include <vector>

#include "battle_view/details/skill_delta.h"
#include "frame/layout/directional_layout_group_custom.h"

// The window over a menu that lists the skills of one idea.
class MenuSkillDetail final : public Component {
 public:
  void fields(Fields& f) override;
  void Setup(int idea_id);  // opens it
  // First thing in a screen's frame. True while the window has the input.
  bool MainProc();
  bool IsEnable() const { return m_enable; }

 private:
  Ref<Object> m_back_btn;
  std::vector<Ref<SkillDelta>> m_delta;
  Ref<DirectionalLayoutGroupCustom> m_layout;
  bool m_enable = false;
};
