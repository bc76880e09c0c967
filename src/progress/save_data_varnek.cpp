/*
 * Moves each Varnek between not owned, waiting on a map, ridden and stored in the garage, and
 * keeps its parts and remaining BP. A ride is recorded twice: the rider's Varnek slot holds the
 * id, and the machine's VNK_SH_SERVER holds the rider, so Vnk_Ride has to change both sides. The
 * server may outlast the ride and name the last rider. The BP maximum depends on the rider and the
 * parts, which is why changes to either end by capping the BP left.
 */
#include <algorithm>

#include "characters/character_manager.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "progress/save_data_manager.h"

// Owning, riding and equipping the Varnek, and what is left of their BP.

int SaveDataManager::Vnk_SetEntry(int id, int map, int x, int y) {
  // Returns -1 for an id out of range or a Varnek already owned, and the id itself on success.
  if (id < 0 || id >= VNK_LEN || m_vnk_sh(id, VNK_SH_ENTRY) != 0) return -1;
  LoadDataManager& data = Data();
  m_vnk_sh(id, VNK_SH_ENTRY) = 1;
  m_vnk_sh(id, VNK_SH_SERVER) = -1;
  m_vnk_sh(id, VNK_SH_BREAK) = 1;

  // A part kept from before stays.
  auto equip = [&](int column, int type, int item) {
    // Works on the column through a reference: only an empty one (-1) gets the initial part, which
    // is added to the items once and recorded by what Item_Add returns.
    int16_t& part = m_vnk_sh(id, column);
    if (part == -1 && item != -1) part = Item_Add(type, item, 1);
  };
  equip(VNK_SH_EQUIP_MAIN, eItem_Type::Wpn_G, data.Vnk_GetInitMainWpn(id));
  equip(VNK_SH_EQUIP_SUB, eItem_Type::Wpn_G, data.Vnk_GetInitSubWpn(id));
  equip(VNK_SH_EQUIP_CORE, eItem_Type::Core, data.Vnk_GetInitCore(id));
  equip(VNK_SH_EQUIP_CPU, eItem_Type::CPU, data.Vnk_GetInitCPU(id));
  for (int slot = 0; slot < VNK_SH_IDEA_LEN; ++slot) {
    // Slots opened earlier stay open. Only closed ones take the initial state from the data.
    if (!Vnk_IsIdea_Release(id, slot))
      m_vnk_sh(id, IdeaColumn(VNK_SH_IDEA_RELEASE, slot)) = data.Vnk_GetReleaseIdea(id, slot);
    equip(IdeaColumn(VNK_SH_IDEA_EQUIP, slot), eItem_Type::Idea, data.Vnk_GetInitIdea(id, slot));
    Vnk_SetIdea_CT(id, slot, 0);
  }
  for (int slot = 0; slot < VNK_SH_PSV_LEN; ++slot)
    if (!Vnk_IsReleasePsv(id, slot))
      m_vnk_sh(id, VNK_SH_PSV_RELEASE + slot) = data.Vnk_GetPsvInit(id, slot);
  if (Vnk_GetUsePassiveSlot(id) < 0) Vnk_SetUsePassiveSlot(id, 0);

  int32_t& limit = m_vnk_i(id, VNK_I_ENDURANCE_LIMIT_OVER);
  // Keeps a limit raised by remodelling: with 120 stored and 100 in the data it stays 120.
  limit = std::max(limit, data.Vnk_GetSts(id, eVnk_Sts::Remodel, false));
  Vnk_Place(id, map, x, y);
  return id;
}

void SaveDataManager::Vnk_Release(int id, bool remove_eqp, bool is_transfor) {
  // The parts have to be given back before the columns are emptied further down, because
  // Vnk_RemoveEqp reads from them which item to release.
  if (remove_eqp) {
    for (int column = VNK_SH_EQUIP_MAIN; column <= VNK_SH_EQUIP_CPU; ++column)
      Vnk_RemoveEqp(id, column, 0);
    for (int slot = 0; slot < VNK_SH_IDEA_LEN; ++slot)
      Vnk_RemoveEqp(id, VNK_SH_IDEA_EQUIP, VNK_SH_IDEA_SLOT * slot);
  }
  m_vnk_sh(id, VNK_SH_ENTRY) = 0;
  m_vnk_sh(id, VNK_SH_SERVER) = -1;
  m_vnk_sh(id, VNK_SH_BREAK) = 1;
  for (int slot = 0; slot < VNK_SH_IDEA_LEN; ++slot) Vnk_SetIdea_CT(id, slot, 0);
  Vnk_Place(id, -1, -1, -1);
  // For a transfer only ownership, place and cool times are reset. Idea slots, passives, remodel
  // levels and the endurance limit stay, and Vnk_SetEntry builds on them when the Varnek is
  // obtained again.
  if (is_transfor) return;

  for (int slot = 0; slot < VNK_SH_IDEA_LEN; ++slot) {
    m_vnk_sh(id, IdeaColumn(VNK_SH_IDEA_RELEASE, slot)) = 0;
    m_vnk_sh(id, IdeaColumn(VNK_SH_IDEA_EQUIP, slot)) = -1;
  }
  for (int slot = 0; slot < VNK_SH_PSV_LEN; ++slot) m_vnk_sh(id, VNK_SH_PSV_RELEASE + slot) = -1;
  Vnk_SetUsePassiveSlot(id, -1);
  m_vnk_i(id, VNK_I_ENDURANCE_LIMIT_OVER) = 0;
  for (int column = VNK_SH_REMODEL_ATK; column <= VNK_SH_REMODEL_MAG; ++column)
    m_vnk_sh(id, column) = 0;
}

void SaveDataManager::Vnk_RemoveEqp(int id, int column, int offset) {
  int16_t& part = m_vnk_sh(id, column + offset);
  if (part == -1) return;
  // The item type follows from the base column, so the offset of an idea slot is passed
  // separately. The comparison needs both weapon columns to lie before the core.
  int type = column == VNK_SH_EQUIP_CORE  ? eItem_Type::Core
             : column == VNK_SH_EQUIP_CPU ? eItem_Type::CPU
             : column < VNK_SH_EQUIP_CORE ? eItem_Type::Wpn_G
                                          : eItem_Type::Idea;
  Item_Release(type, part, -1);
  part = -1;
}

void SaveDataManager::Vnk_Place(int id, int map, int x, int y) {
  m_vnk_sh(id, VNK_SH_MAP_ID) = map;
  m_vnk_sh(id, VNK_SH_MAP_X) = x;
  m_vnk_sh(id, VNK_SH_MAP_Y) = y;
}

int SaveDataManager::Vnk_Ride(int id, int chr_id, bool, bool is_store) {
  if (id == -1) return -1;
  Vnk_Place(id, -1, 0, 0);
  int16_t& server = m_vnk_sh(id, VNK_SH_SERVER);
  int16_t& ridden = m_chr_sh(chr_id, CHR_SH_EQUIP_SLOT_1 + CHR_SLOT_VARNEK);
  // Both old values must be copied before the references overwrite them; the cases below depend on
  // who rode what before.
  int old = server, before = ridden, left_over = -1;
  server = chr_id;
  ridden = id;

  if (old == -1) {
    // Nobody has ridden it since it was obtained.
    m_vnk_i(id, VNK_I_BP) = Vnk_Sts_GetVal(id, eVnk_Sts::BP, chr_id);
    // On a first ride the rider's former Varnek goes to the garage if is_store is set. Otherwise
    // its id is returned, and the caller has to decide where it goes.
    if (is_store && before != -1) {
      Vnk_Place(before, ConstantName::VNK_GARRAGE_ID, 0, 0);
    } else {
      left_over = before;
    }
  } else if (old != chr_id) {
    // The former rider still sits on it, so the two swap. If 1 rides Varnek 5 and 2 rides 7,
    // putting 2 on 5 gives 7 to rider 1. If the new rider had none, the former one is left
    // without.
    if (Chr_GetVarnekID(old) == id) {
      m_chr_sh(old, CHR_SH_EQUIP_SLOT_1 + CHR_SLOT_VARNEK) = before;
      if (before != -1) {
        m_vnk_sh(before, VNK_SH_SERVER) = old;
        Vnk_SetMapID(before, -1);
        Vnk_SetLeftBP(before, Vnk_GetLeftBP(before));
      }
    }
    Vnk_SetLeftBP(id, Vnk_GetLeftBP(id));
  }

  if (CharacterManager* characters = CharacterManager::Instance())
    characters->Player_AllAnimSetting(false, false, false);
  return left_over;
}

void SaveDataManager::Vnk_Store(int id, bool) {
  Vnk_Place(id, ConstantName::VNK_GARRAGE_ID, -1, -1);
  // Who rode it last may sit on another one by now.
  int server = Vnk_GetServer(id);
  if (Chr_GetVarnekID(server) == id) Chr_RideOff(server);
}

void SaveDataManager::Vnk_SetPos(int id, Vec2 pos) {
  m_vnk_i(id, VNK_I_X) = PosToInt(pos.x);
  m_vnk_i(id, VNK_I_Y) = PosToInt(pos.y);
}

Vec2 SaveDataManager::Vnk_GetPos(int id) const {
  return {IntToPos(m_vnk_i(id, VNK_I_X)), IntToPos(m_vnk_i(id, VNK_I_Y))};
}

// Ridden machines have map -1, so they do not count as waiting, and neither do those in the
// garage.
bool SaveDataManager::Vnk_IsMapWait() const {
  for (int id = 0; id < VNK_LEN; ++id) {
    int map = Vnk_GetMapID(id);
    if (Vnk_IsEntry(id) && map != -1 && map != ConstantName::VNK_GARRAGE_ID) return true;
  }
  return false;
}

// --- parts

int SaveDataManager::Vnk_Eqp_GetID(int id, int slot) const {
  // Slots 0 to 3 are the fixed parts, counted from the main weapon, and from 4 on come the ideas:
  // slot 5 is idea slot 1.
  if (id < 0 || id >= VNK_LEN || slot < 0 || slot >= CHR_EQUIP_LEN) return -1;
  return m_vnk_sh(id,
                  slot < 4 ? VNK_SH_EQUIP_MAIN + slot : IdeaColumn(VNK_SH_IDEA_EQUIP, slot - 4));
}

int SaveDataManager::Vnk_GetEQP(int id, int type, int idea_slot, bool is_main) const {
  switch (type) {
    case eItem_Type::Wpn_G:
      return is_main ? Vnk_GetMainWpn(id) : Vnk_GetSubWpn(id);
    case eItem_Type::Core:
      return Vnk_GetCore(id);
    case eItem_Type::CPU:
      return Vnk_GetCPU(id);
    case eItem_Type::Idea:
      return Vnk_GetIdea_Equip(id, idea_slot);
  }
  return -1;
}

void SaveDataManager::Vnk_SetEqp(int id, int type, int eqp_p, bool is_main, int idea_slot) {
  // Callers may pass EQP_EMPTY, but the columns know only -1 as empty. The item counts are not
  // touched here.
  if (eqp_p == EQP_EMPTY) eqp_p = -1;
  if (type == eItem_Type::Wpn_G)
    m_vnk_sh(id, is_main ? VNK_SH_EQUIP_MAIN : VNK_SH_EQUIP_SUB) = eqp_p;
  if (type == eItem_Type::Core) m_vnk_sh(id, VNK_SH_EQUIP_CORE) = eqp_p;
  if (type == eItem_Type::CPU) m_vnk_sh(id, VNK_SH_EQUIP_CPU) = eqp_p;
  if (type == eItem_Type::Idea) {
    m_vnk_sh(id, IdeaColumn(VNK_SH_IDEA_EQUIP, idea_slot)) = eqp_p;
    // An emptied slot has no idea whose cool time could be looked up.
    if (eqp_p == -1) return;
    Vnk_SetIdea_CT(id, idea_slot, Data().Idea_GetCoolTime(eqp_p));
  }
  // Core and weapon costs change the BP maximum, so the BP left has to fit the new one.
  Vnk_RecalcLeftBP(id);
}

void SaveDataManager::Vnk_SetIdeaSlot_Release(int id, int slot, bool open) {
  int16_t& release = m_vnk_sh(id, IdeaColumn(VNK_SH_IDEA_RELEASE, slot));
  if (open) {
    release = 1;
    return;
  }
  m_vnk_sh(id, IdeaColumn(VNK_SH_IDEA_EQUIP, slot)) = -1;
  Vnk_SetIdea_CT(id, slot, 0);
  // A slot that is open in the initial data stays open; closing it merely empties it.
  if (!Data().Vnk_GetReleaseIdea(id, slot)) release = 0;
}

void SaveDataManager::Vnk_SetPassive(int id, int slot, bool open) {
  // The passive in use is deselected first, so that Vnk_GetPassive does not return one that is
  // closed.
  if (!open && Vnk_GetUsePassiveSlot(id) == slot) Vnk_SetUsePassiveSlot(id, -1);
  m_vnk_sh(id, VNK_SH_PSV_RELEASE + slot) = open;
}

int SaveDataManager::Vnk_GetPassive(int id) const {
  int slot = Vnk_GetUsePassiveSlot(id);
  return slot == -1 ? -1 : Data().Vnk_GetPsvID(id, slot);
}

// --- BP

void SaveDataManager::Vnk_SetLeftBP(int id, int value) {
  // Caps only from above, while Vnk_RecalcLeftBP also lifts a negative value to 0.
  m_vnk_i(id, VNK_I_BP) = std::min(value, Vnk_Sts_GetVal(id, eVnk_Sts::BP));
}

void SaveDataManager::Vnk_RecalcLeftBP(int id) {
  m_vnk_i(id, VNK_I_BP) = std::clamp(Vnk_GetLeftBP(id), 0, Vnk_Sts_GetVal(id, eVnk_Sts::BP));
}

int SaveDataManager::Vnk_Recovery(int id, int rate, bool data_only) {
  int max = Vnk_Sts_GetVal(id, eVnk_Sts::BP);
  // The rate is a percentage of the maximum, not of what is left: 50 with a maximum of 250 and 100
  // left gives 225. With data_only the result is returned without being saved.
  int bp = std::min(TruncToInt(rate / 100.0f * max) + Vnk_GetLeftBP(id), max);
  if (!data_only) Vnk_SetLeftBP(id, bp);
  return bp;
}
