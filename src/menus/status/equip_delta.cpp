/*
 * Fills one equipment column for a wearer: each entry shows the slot of its own index, except that
 * the passive entry is read from the save.
 */
#include "menus/status/equip_delta.h"

#include "engine/scene/fields.h"
#include "progress/save_data_manager.h"

void Equip_Delta::fields(Fields& f) {
  f("slots", m_equ)("machine", m_is_machine);
}

void Equip_Delta::Setup(int wearer) {
  if (wearer == -1) return;
  // GetSlot and IsOpen read m_id, so it is set before the loop.
  m_id = wearer;
  for (int p = 0; p < std::ssize(m_equ); ++p) {
    if (p == EquipSlot::PASSIVE)
      m_equ[p]->Setup(UI_EquipData::eEqp::Psv, SaveDataManager::Instance()->Vnk_GetPassive(wearer),
                      false);
    else
      m_equ[p]->Setup(GetSlot(p).Type(), GetSlot(p).Get(), false, false, IsOpen(p));
  }
}

bool Equip_Delta::IsOpen(int p) const {
  // Only the slots from IDEA up to the one before PASSIVE can be locked, and the save counts them
  // from 0.
  if (GetSlot(p).Varnek() == -1 || p < EquipSlot::IDEA || p >= EquipSlot::PASSIVE) return true;
  return SaveDataManager::Instance()->Vnk_IsIdea_Release(m_id, p - EquipSlot::IDEA);
}
