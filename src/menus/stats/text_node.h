#pragma once
#include "engine/ui/graphic.h"
#include "menus/equip/equip_slot.h"
#include "progress/player_state.h"

// One row of numbers of a human, a Varnek or the robot (Prefabs/parts/stat_row). It shows what is
// now, and after that may show what would be, coloured by the comparison. The attack row of a
// machine takes turns between the main and the sub weapon.
class TextNode final : public Component {
 public:
  using eChr_Sts = PlayerState::eChr_Sts;
  using eVnk_Sts = PlayerState::eVnk_Sts;

  struct sSubject {
    int chr_id = -1, vnk_id = -1;
    bool is_varnek = false;
  };
  // The kind of item that the screen is about; for a machine's weapon, which of the two.
  struct sFocus {
    int item_type = PlayerState::eItem_Type::Wpn;
    bool is_main = true;
  };

  static std::string GetStatusName(int sts, bool isVnkSts);
  static Color GetStatusColor(bool up, bool same, bool inverse, bool is_cost);
  static void SetStatusArrow(TextureImage& arrow, bool up, bool same, bool inverse, bool is_cost);

  void fields(Fields& f) override;
  void onFrame() override;

  // With view_default it shows the base value and beside it what equipment adds.
  void Initalize(const sSubject& subject, bool view_default, const sFocus& focus);
  void Sts_Update(const EquipSet& eqp, const sFocus& focus);
  void Sts_Update_Ride(int vnk_id);  // the same rider on another Varnek, or on none

 private:
  static constexpr float SWAP_TIME = 3;

  // A value and its bonus; or, as a pair, a maximum and what is left of it.
  struct sNumbers {
    int value = 0, second = 0;
    bool is_pair = false;
    std::string Text() const;
  };
  // Without `eqp`, with what is worn.
  sNumbers Read(const EquipSet* eqp) const;
  sNumbers ReadHuman(const EquipSet* eqp) const;
  sNumbers ReadVarnek(const EquipSet* eqp) const;
  sNumbers ReadRock(const EquipSet* eqp) const;

  bool IsMachineRow() const;
  bool IsAttack() const;
  bool IsCost() const { return IsMachineRow() && m_vnk_sts == eVnk_Sts::Cost; }
  void PrepareAttack(const sFocus& focus);
  void SetBonus(const sNumbers& numbers, Color color);
  Color BonusColor() const;
  void ShowTotal(const sNumbers& after);

  Ref<Text> m_name, m_value, m_add_val;
  Ref<TextureImage> m_up_down_icon;  // its picture: the up arrow, and to its right the down arrow
  int m_chr_sts = eChr_Sts::AT, m_vnk_sts = eVnk_Sts::None;
  bool m_swap_atk = true, m_up_down_inverse = false;
  bool m_base_color_change = true;  // taking turns rewrites the value, too

  sSubject m_subject;
  sNumbers m_default;
  bool m_def_st = false, m_isRock = false, m_is_started = false;
  double m_end = 0;  // of the weapon's turn
};
