/*
 * Reads and changes one place of equipment directly in the save data, so a slot is a small value
 * that holds no item itself. Varnek() picks the table: -1 leads to the characters' parts, which
 * include the robot's, and any other number to the Varneks'. With and LeavesBP work out what a
 * change would bring without making it, while Set and SwapWith write it. None of the writing
 * methods asks Takes or LeavesBP about the new item of its own slot, so callers check first.
 */
#include "menus/equip/equip_slot.h"

#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "menus/common/menu_figure.h"
#include "progress/save_data_manager.h"

using namespace ConstantName;
using eItem = PlayerState::eItem_Type;

std::vector<EquipSlot> EquipSlot::Filled(int type) {
  std::vector<EquipSlot> slots;
  const auto add = [&](EquipSlot slot) {
    if (slot.Type() == type && slot.Get() != -1) slots.push_back(slot);
  };
  const auto add_machine = [&](int vnk_id) {
    // Runs over slots 0 to 6: the four parts, then the three ideas at IDEA + 0 to IDEA + 2.
    // PASSIVE, which is 7, stays out.
    for (int slot = MAIN; slot < PASSIVE; ++slot) add(OfMachine(vnk_id, slot));
  };
  if (type <= eItem::Ring) {
    for (int id = 0; id < PARTY_MAX_LEN; ++id)
      if (LoadDataManager::Instance()->Chr_IsHuman(id)) add(OfHuman(id, type));
  } else {
    add_machine(VNK_ROCK_ID);
    for (int id = 0; id < VNK_ROCK_ID; ++id) add_machine(id);
  }
  return slots;
}

bool EquipSlot::IsRock() const {
  return is_machine && wearer == VNK_ROCK_ID;
}

int EquipSlot::Type() const {
  return SaveDataManager::Chr_Eqp_ConvSaveToData(slot, is_machine);
}

int EquipSlot::Chr() const {
  if (!is_machine) return wearer;
  // The rider's number is raised to at least 0, so a negative answer from Vnk_GetServer makes
  // character 0 count as the rider.
  return IsRock() ? CHR_ROCK_ID : std::max(SaveDataManager::Instance()->Vnk_GetServer(wearer), 0);
}

const std::string& EquipSlot::WearerName() const {
  const LoadDataManager& data = *LoadDataManager::Instance();
  return Varnek() == -1 ? data.Chr_GetName(Chr()) : data.Vnk_GetName(wearer);
}

Sprite* EquipSlot::WearerFace() const {
  return is_machine ? MenuFigure::VarnekFace(wearer) : MenuFigure::ChrFace(wearer);
}

int EquipSlot::Get() const {
  const SaveDataManager& save = *SaveDataManager::Instance();
  return Varnek() == -1 ? save.Chr_Eqp_GetID(Chr(), slot) : save.Vnk_Eqp_GetID(wearer, slot);
}

void EquipSlot::Set(int row) const {
  SaveDataManager& save = *SaveDataManager::Instance();
  if (Varnek() == -1) return save.Chr_SetEqp(Chr(), slot, row);
  // Main and sub weapon share one item type, so a flag tells them apart. The last argument is the
  // idea's place: slot 5 gives 1, and the parts before IDEA give a negative number.
  save.Vnk_SetEqp(wearer, Type(), row, slot == MAIN, slot - IDEA);
}

bool EquipSlot::Takes(int row) const {
  const LoadDataManager& data = *LoadDataManager::Instance();
  switch (Type()) {
    case eItem::Wpn_G:
      // Both sides must agree: a cannon goes into the main slot and nowhere else, and other guns
      // are refused there.
      return (data.Eqp_GetCategory(eItem::Wpn_G, row) == eEqp_Category::Canon) == (slot == MAIN);
    case eItem::CPU:
      return row != ITEM_ROCKS_CPU;
    case eItem::Idea:
      return IsRock() || !data.Idea_IsRockOnly(row);
  }
  return true;
}

EquipSet EquipSlot::With(int row) const {
  EquipSet set{-1, -1, -1, -1};
  // A human fills three entries and the fourth stays -1. For an idea slot p never reaches slot, so
  // the set is simply what is worn now.
  for (int p = 0; p < (is_machine ? IDEA : eItem::Ring + 1); ++p)
    set[p] = p == slot ? row : EquipSlot{is_machine, wearer, p}.Get();
  return set;
}

bool EquipSlot::LeavesBP(int row) const {
  if (!is_machine || slot >= IDEA) return true;
  SaveDataManager& save = *SaveDataManager::Instance();
  constexpr int BP = PlayerState::eVnk_Sts::BP;
  const auto [main, sub, core, cpu] = With(row);
  const sVnkPreview set{.main = main, .sub = sub, .core = core, .cpu = cpu, .bp_limit = false};
  return (IsRock() ? save.Rock_Sts_GetVal(BP, set) : save.Vnk_Sts_GetVal(wearer, BP, Chr(), set)) >
         0;
}

void EquipSlot::SwapWith(const EquipSlot& other) const {
  // The old row is read before Set overwrites it. An idea that the other wearer may not have, such
  // as a robot's own going to a Varnek, is not handed over: the other slot is emptied with -1.
  const int old = Get();
  Set(other.Get());
  other.Set(Type() == eItem::Idea && !other.Takes(old) ? -1 : old);
}
