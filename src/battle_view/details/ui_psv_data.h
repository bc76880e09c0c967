#pragma once
#include "frame/locale/jpn_hyphenation.h"

// Shows one passive, or that a slot has none.
class UI_PsvData final : public Component {
 public:
  void fields(Fields& f) override;
  void Setup(int id, bool same_skip);
  int GetID() const { return m_id; }

 private:
  Ref<Object> m_empty_text;
  Ref<TextureImage> m_icon;
  Ref<Text> m_type, m_name;
  Ref<Image> m_elem;  // these two are for layouts that skills use as well
  Ref<Text> m_sp;
  Ref<Object> m_ui_root;
  Ref<JpnHyphenation> m_text;
  int m_id = -1;
};
