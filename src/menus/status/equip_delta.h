#pragma once
#include "battle_view/details/ui_equip_data.h"
#include "menus/equip/equip_slot.h"

// The column of what one human or machine wears, an entry for each slot in their order.
class Equip_Delta final : public Component {
 public:
  void fields(Fields& f) override;
  void Setup(int wearer);  // as in EquipSlot
  EquipSlot GetSlot(int p) const { return {m_is_machine, m_id, p}; }
  bool IsOpen(int p) const;  // a Varnek's idea slots may be locked

 private:
  std::vector<Ref<UI_EquipData>> m_equ;
  bool m_is_machine = false;
  int m_id = -1;
};
