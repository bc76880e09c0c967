#pragma once
#include "battle_view/details/ui_equip_data.h"

// The lines that each kind of item adds to its panel (Prefabs/parts/item_panel).

// Lines of a title and a value, filled from the top.
class Lines_Delta : public UI_EquipData_Delta {
 public:
  void fields(Fields& f) override;

 protected:
  void SetLine(int p, const std::string& title, const std::string& value);
  void SetMainValue(int title_id, int type, int id);  // the first line: what it adds
  void SetEffects(int first_line, int type, int id);

 private:
  struct sLine {
    Ref<Text> m_title, m_value;
    void fields(Fields& f);
  };
  std::vector<sLine> m_lines;
};

// Weapons of humans: attack, element and two effects.
class Wpn_Delta : public Lines_Delta {
 public:
  void fields(Fields& f) override;

 protected:
  void Set_Unique_Delta(bool isEqp, int type, int id, bool cnt_view_left) override;
  void Set_Unique_Delta_Empty() override;
  virtual void SetLowerLines(int type, int id) { SetEffects(1, type, id); }

 private:
  Ref<Image> m_elem_icon;
  bool m_category_text_replace = false;
};

// Weapons of machines: a cool time in place of effects.
class Wpn_G_Delta final : public Wpn_Delta {
  void SetLowerLines(int type, int id) override;
};

// Armour: defense and two effects.
class Amr_Delta final : public Lines_Delta {
  void Set_Unique_Delta(bool isEqp, int type, int id, bool cnt_view_left) override;
};

// Rings: two effects.
class Ring_Delta final : public Lines_Delta {
  void Set_Unique_Delta(bool isEqp, int type, int id, bool cnt_view_left) override;
};

// Cores: how much Vuzo they hold.
class Core_Delta final : public Lines_Delta {
  void Set_Unique_Delta(bool isEqp, int type, int id, bool cnt_view_left) override;
};

// CPUs: their ranks in attack, defense and mobility.
class CPU_Delta final : public Lines_Delta {
  void Set_Unique_Delta(bool isEqp, int type, int id, bool cnt_view_left) override;
};

// Ideas: a cool time, and either skills or a passive.
class Idea_Delta final : public Lines_Delta {
 public:
  void fields(Fields& f) override;

 private:
  struct sSkill {
    Ref<TextureImage> m_icon;
    Ref<Text> m_name;
    Ref<Image> m_elem;
    void fields(Fields& f);
    void Setup(int skl_id);
  };
  void Set_Unique_Delta(bool isEqp, int type, int id, bool cnt_view_left) override;

  Ref<Object> m_skl_space, m_psv_space;
  std::vector<sSkill> m_skills;
  Ref<TextureImage> m_psv_icon;
  Ref<Text> m_psv_name;
  Ref<JpnHyphenation> m_psv_text;
};

// Materials: a button for those that can be used in the menu.
class Matl_Delta final : public UI_EquipData_Delta {
 public:
  static bool IsHealing(int row);
  static bool IsRebuilder(int row);  // it hands the robot's points out anew
  static bool CanUse(int row);
  void fields(Fields& f) override;

 private:
  void Set_Unique_Delta(bool isEqp, int type, int id, bool cnt_view_left) override;
  void Set_Unique_Delta_Empty() override;

  Ref<Object> m_use_btn;
  bool m_use_btn_use = false;
};
