#pragma once
#include <vector>

#include "frame/layout/directional_layout_group_custom.h"
#include "frame/lists/scroll_rect_custom.h"
#include "frame/locale/jpn_hyphenation.h"

class Chr_Root;

// A row of the situation window. It grows with its description.
class UI_SituationRow : public Component {
 public:
  void fields(Fields& f) override;
  void SetLineDisable() { m_line->setActive(false); }

 protected:
  // `type` is an ItemUIDataView::eItemType.
  void Show(int type, int p, const std::string& name, const std::string& text, float line_min_y);

  int m_id = -1;

 private:
  Ref<TextureImage> m_icon;
  Ref<Text> m_name;
  Ref<JpnHyphenation> m_text;
  Ref<Object> m_line;
};

// A skill, or the weapon that strikes with it.
class UI_SituationSkl final : public UI_SituationRow {
 public:
  void fields(Fields& f) override;
  void Setup(bool aly, int id, int wpn_id, bool same_skip);

 private:
  static constexpr float LINE_MIN_Y = -130;
  Ref<Image> m_elem;
  Ref<Text> m_sp, m_power, m_range;
};

// A passive.
class UI_SituationPsv final : public UI_SituationRow {
 public:
  void Setup(int id, bool same_skip);

 private:
  static constexpr float LINE_MIN_Y = -108;
};

// The window that lists the skills of a combatant, as far as the tables let them be seen.
class UI_Situation final : public Component {
 public:
  enum class eProc { Psv, Skl };

  void fields(Fields& f) override;
  void SetEnable(bool enable) { object().setActive(enable); }
  void Setup(eProc proc, const Chr_Root& chr, bool only_mnstr, bool initialize);
  void ScrollReset();
  void ScrollHardKey();  // every frame
  void PushBtn();        // every frame: Triangle presses the button that changes the page

 private:
  void Initialize(eProc proc);
  UI_SituationRow* SetSkls(const Chr_Root& chr);  // the last row that is shown

  Ref<Object> m_btn;
  Ref<Graphic> m_btl_psv, m_btn_skl;  // the marks of the two pages
  Ref<Text> m_empty_text;
  std::vector<Ref<UI_SituationPsv>> m_psvs;
  std::vector<Ref<UI_SituationSkl>> m_skls;
  Ref<ScrollRectCustom> m_scroll;
  Ref<DirectionalLayoutGroupCustom> m_layout;
};
