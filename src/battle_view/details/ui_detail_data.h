#pragma once
#include "frame/locale/jpn_hyphenation.h"

// What the panels of a skill and of a passive share: the parts of one entry, or a note in their
// place.
class UI_DetailData : public Component {
 public:
  void fields(Fields& f) override;

 protected:
  // False when there is nothing more to fill in. The icon is an ItemUIDataView::eItemType.
  bool SetEntry(int icon_type, int id);

  Ref<Text> m_type, m_name, m_sp;
  Ref<Image> m_elem;
  Ref<JpnHyphenation> m_text;
  int m_id = -1;

 private:
  Ref<Object> m_empty_text, m_ui_root;
  Ref<TextureImage> m_icon;
};
