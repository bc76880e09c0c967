#pragma once
#include "engine/ui/graphic.h"
#include "frame/lists/btn_scroll.h"

// A row of a list of items (Prefabs/parts/item_row): icon and name, and at its right end a count,
// a price, or the face of who wears it.
class ItemRow : public Btn_Scroll {
 public:
  void fields(Fields& f) override;

  // `type` is an eItem_Type and p a row of its table; -1 reads "N/A" and 9999 "Unequip".
  // Empties the right end.
  void Show(int type, int p);
  void SetValue(const std::string& text) { m_value->setText(text); }
  void SetFace(Sprite* face);
  void SetGray(bool gray);

 private:
  Ref<TextureImage> m_icon;
  Ref<Text> m_name, m_value;
  Ref<Image> m_equiper;
};
