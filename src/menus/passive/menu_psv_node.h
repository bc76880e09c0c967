/*
 * Declares the view of one passive slot, which also remembers why the slot cannot be chosen.
 */
#pragma once
#include "frame/locale/jpn_hyphenation.h"

// One of a Varnek's three passive slots (Prefabs/parts/passive_slot).
class MenuPsvNode final : public Component {
 public:
  struct ePsvNodeErr_Type {
    // None is 1 and the refusals are negative, so compare with None instead of testing for zero.
    enum Value : int { None = 1, No_Release = -1, No_Passive = -2 };
  };

  void fields(Fields& f) override;
  void Initalize(int vnk_id, int slot);
  bool CanSelect() const { return m_err_type == ePsvNodeErr_Type::None; }
  int GetErr_Type() const { return m_err_type; }

 private:
  Ref<Object> m_lock_icon;
  Ref<TextureImage> m_icon;
  Ref<Text> m_title, m_name;
  Ref<JpnHyphenation> m_description_text;
  int m_err_type = ePsvNodeErr_Type::None;
};
