#pragma once
#include "battle_view/details/ui_detail_data.h"

// Shows one skill by itself, apart from the idea that gives it: kind, element, power, description.
class UI_SklData final : public UI_DetailData {
 public:
  static constexpr float TAB_ADD_Y = 95, LINE_ADD_Y = 25, TEXT_ADD_Y = 30;

  static void SetSklSP(Text* text, int sp);  // hidden for a skill that costs nothing
  static std::string GetPowerText(int id);
  static Sprite* GetElemMark(int id);  // none for a skill of the normal element

  void fields(Fields& f) override;
  void Setup(int id, bool same_skip);

 private:
  void SetTexts(int id);

  Ref<Text> m_power_text, m_range_text;
  Ref<Object> m_tab_space, m_line, m_sp_line;  // all hang by their upper edge
  Ref<JpnHyphenation> m_sp_text;
};
