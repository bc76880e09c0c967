#pragma once
#include <optional>

#include "frame/lists/id_scroll.h"
#include "menus/equip/equip_slot.h"

// The list of what may go into one slot: taking it off, what others wear, and free copies. Its
// entries are inventory rows; the group code of one that is worn tells by whom and where.
class EquStsScroll final : public IdScroll {
 public:
  void Register_Status(const EquipSlot& slot);
  std::optional<EquipSlot> GetEquiper(int group) const;  // none for a free copy
  void SetNodeUnique(int index, Object& node) override;

 private:
  static constexpr int GROUP_STEP = 100;

  void SetEquipedList();
  void SetList_Eqp();

  EquipSlot m_slot;
};
