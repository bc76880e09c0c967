#pragma once
#include <array>
#include <vector>

#include "frame/locale/jpn_hyphenation.h"

class UI_EquipData_Delta;

// Shows one item or passive: its icon and name, and the sub-panel of its kind. A layout may leave
// out any of the parts. Items go by their row within their kind.
class UI_EquipData final : public Component {
 public:
  struct eEqp {
    enum Value : int { None = -1, Wpn, Armr, Ring, WpnG, Core, CPU, Idea, Matl, Psv, Max };
  };

  void fields(Fields& f) override;
  // With cnt_view_left the held count leaves out what somebody wears.
  void Setup(int e, int item_id, bool same_skip, bool need_wpn_sp_ext = false,
             bool eqp_unlock = true, bool cnt_view_left = false);
  Object* GetChrIcon(int p) const;
  bool IsEqpUnlock() const { return m_eqp_unclock; }
  Object* GetInfoSpace() const { return m_active_info_space; }
  int GetType() const { return m_type; }
  int GetItemID() const { return m_item_id; }

  Ref<Text> m_other_text;  // an extra line for the screen; emptied when the kind changes
  std::vector<Ref<Text>> m_tabs_name, m_tabs_val;  // for the screen to fill
  bool m_init_setup = false;                       // the next Setup empties the extra line

 private:
  static constexpr int TAB_RING = 1;

  void SetTabs(int e);
  void SetItem(int e, int item_id);
  void SetEmpty(bool locked);

  Ref<TextureImage> m_icon;
  Ref<Text> m_name;
  Ref<Object> m_tab_root;
  std::vector<Ref<Object>> m_tabs;
  Ref<JpnHyphenation> m_eqp_text;
  Ref<Object> m_active_info_space;
  std::array<Ref<UI_EquipData_Delta>, eEqp::Max> m_item_delta;
  int m_type = eEqp::None, m_item_id = -1;
  bool m_eqp_unclock = true;
};

// The details of an item of one kind. Each kind has a subclass that adds lines of its own.
class UI_EquipData_Delta : public Component {
 public:
  using eEqp = UI_EquipData::eEqp;

  void fields(Fields& f) override;
  void Setup(int e, int item_id, bool same_skip, bool cnt_view_left);
  Object* GetChrIcon(int p) const;  // the mark of a character who wears it
  Object* GetInfoSpace() const { return m_info_space; }

 protected:
  // Name, icon, kind and held count are filled already. Overrides call the base.
  virtual void Set_Unique_Delta(bool isEqp, int type, int id, bool cnt_view_left);
  virtual void Set_Unique_Delta_Empty();

  Ref<Text> m_item_type;
  Ref<TextureImage> m_icon;
  Ref<Text> m_name;
  Ref<Object> m_have_root;
  Ref<Text> m_have;
  Ref<JpnHyphenation> m_flavor;
  Ref<Object> m_info_space;
  std::vector<Ref<Object>> m_chr_icons;
  int m_eqp_type = eEqp::None, m_item_id = -1;

 private:
  void SetHave(int e, int row, bool cnt_view_left);
};
