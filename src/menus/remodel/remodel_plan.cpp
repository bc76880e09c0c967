/*
 * Works out what a planned remodelling allows, gives and costs, and writes it to the saved data. A
 * plan copies the saved levels and slots when it is built and keeps its changes beside them;
 * ceiling, endurance and values are asked afresh each time. Apply and the ceiling's Raise are the
 * only writers. Neither tests gold or materials, so the caller has to do that first.
 */
#include "menus/remodel/remodel_plan.h"

#include "menus/common/ware.h"
#include "progress/shortcuts.h"

using namespace Shortcuts;

namespace {
using Sts = SaveDataManager::eVnk_Sts;
// Indexed by KAIZOU_ST_ATK to KAIZOU_ST_MAG, so the order has to follow that enum.
constexpr int sts_type[] = {Sts::ATK, Sts::DEF, Sts::SPD, Sts::Magagine};
constexpr int FLOOR_TENTHS = 3;

void UseUp(int item_id) {
  Save().Matl_Add(Data().Matl_GetArrP(item_id), -1);
}
int GetVarnek_KyoukaNum(int now, int max) {
  const int step = RemodelCeiling::Step();
  // Counts whole steps only: from 100 to 250 in steps of 40 makes 3.
  return max > now && step > 0 ? (max - now) / step : 0;
}
}  // namespace

// --- slots

bool RemodelSlots::Toggle(int slot) {
  // True, because false is read as missing material. An open slot can't be closed again.
  if (slot < 0 || slot >= m_length || m_act[slot]) return true;
  // Only a new opening needs stock: with one material and one slot planned a second is refused,
  // but taking the first back still works.
  if (!m_act_change[slot] && NewCount() >= Owned()) return false;
  m_act_change[slot] = !m_act_change[slot];
  return true;
}

int RemodelSlots::Owned() const {
  return Ware(m_item_id).Owned();
}

int RemodelSlots::OpenCount() const {
  return static_cast<int>(std::ranges::count(m_act, true));
}

int RemodelSlots::NewCount() const {
  // The plan starts as a copy of the open slots and Toggle never clears those, so the difference
  // is what will be opened.
  return static_cast<int>(std::ranges::count(m_act_change, true)) - OpenCount();
}

// --- levels

RemodelPlan::RemodelPlan(int vnk_id) : m_vnk_id(vnk_id) {
  for (int kind = 0; kind < KAIZOU_ST_4_LEN; ++kind)
    m_lv[kind] = Save().Vnk_GetRemodelLevel(vnk_id, kind);
  RemodelSlots::Flags ideas{}, passives{};
  // Two ideas fill an array of three. The last flag stays false in both copies, so Apply's loop
  // over MAX_LEN never opens it.
  for (int slot = 0; slot < IDEA_LEN; ++slot) ideas[slot] = Save().Vnk_IsIdea_Release(vnk_id, slot);
  for (int slot = 0; slot < PSV_LEN; ++slot) passives[slot] = Save().Vnk_IsReleasePsv(vnk_id, slot);
  Slots(KAIZOU_ST_IDEA) = {IDEA_LEN, ITEM_IDEA_SLOT, ideas};
  Slots(KAIZOU_ST_PSV) = {PSV_LEN, ITEM_PSV_SLOT, passives};
}

RemodelPlan::Levels RemodelPlan::Planned() const {
  Levels levels = m_lv;
  for (int kind = 0; kind < KAIZOU_ST_4_LEN; ++kind) levels[kind] += m_lv_add[kind];
  return levels;
}

int RemodelPlan::Stress(int kind) const {
  return Data().Vnk_GetRemodelStress(m_vnk_id, kind);
}

// How many levels of one kind that much endurance bears.
int RemodelPlan::LevelsWithin(int kind, int endurance) const {
  // A kind without stress gets no levels, which also avoids a division by zero.
  const int levels = Stress(kind) == 0 ? 0 : (endurance - Floor()) / Stress(kind);
  if (kind != KAIZOU_ST_MAG) return levels;
  const int base = Data().Vnk_GetSts(m_vnk_id, Sts::Magagine, false);
  // Magazines have a second bound: a base of 3 and a limit of 5 leave 2 levels, however much
  // endurance there is.
  return std::min(levels, Data().Vnk_GetMagazineLimit(m_vnk_id) - base);
}

int RemodelPlan::LevelMax(int kind) const {
  return LevelsWithin(kind, Ceiling());
}

int RemodelPlan::LevelStop(int kind) const {
  // Gives back what this kind's planned levels take, then counts from zero. With endurance 70,
  // floor 30, stress 10 and 2 levels planned: (70 + 20 - 30) / 10 = 6.
  return LevelsWithin(kind, Endurance() + Stress(kind) * Planned()[kind]);
}

void RemodelPlan::Raise(int kind) {
  if (Planned()[kind] < LevelStop(kind)) ++m_lv_add[kind];
}

void RemodelPlan::Lower(int kind) {
  // The bound is level 0, not the saved level, so the change may go negative: down to -3 from a
  // saved 3.
  if (Planned()[kind] > 0) --m_lv_add[kind];
}

int RemodelPlan::Stat(int sts, const Levels& levels) const {
  const auto [atk, def, spd, mag] = levels;
  return Save().Vnk_Sts_GetBaseVal(m_vnk_id, sts, -1,
                                   {.atk = atk, .def = def, .spd = spd, .mag = mag});
}

int RemodelPlan::Value(int kind, const Levels& levels) const {
  return Stat(sts_type[kind], levels);
}

int RemodelPlan::MaxBP(const Levels& levels) const {
  return Stat(Sts::BP, levels);
}

// --- endurance

int RemodelPlan::Ceiling() const {
  return Save().Vnk_GetRemodelMaxEndurance(m_vnk_id);
}

int RemodelPlan::Floor() const {
  // Divides first, which drops the units: a ceiling of 105 keeps 30, the same as 100.
  return Ceiling() / 10 * FLOOR_TENTHS;
}

int RemodelPlan::Endurance() const {
  const auto [atk, def, spd, mag] = Planned();
  return Save().Vnk_GetRemodelEndurance(m_vnk_id, {.atk = atk, .def = def, .spd = spd, .mag = mag});
}

float RemodelPlan::EnduranceShare() const {
  // Drops the units as Floor does, so the floor lies at a share of 0.3. A ceiling below 10 gives
  // 0.
  const int whole_tenths = Ceiling() / 10 * 10;
  return whole_tenths > 0 ? static_cast<float>(Endurance()) / static_cast<float>(whole_tenths) : 0;
}

bool RemodelPlan::Check_taikyuu_Up_OK() const {
  for (int kind = 0; kind < KAIZOU_ST_4_LEN; ++kind)
    if (Planned()[kind] > LevelMax(kind) || !IsWornOut(kind)) return true;
  return false;
}

bool RemodelPlan::IsWornOut(int kind) const {
  // Landing on the floor is still allowed: with floor 30 and stress 10, endurance 40 bears one
  // more level and 39 does not.
  return Endurance() - Stress(kind) < Floor();
}

bool RemodelPlan::IsAtLimit(int kind) const {
  if (IsWornOut(kind)) return true;
  return kind == KAIZOU_ST_MAG && Value(kind, Planned()) >= Data().Vnk_GetMagazineLimit(m_vnk_id);
}

// --- carrying it out

int RemodelPlan::Cost() const {
  int gold = 0;
  for (int kind = 0; kind < KAIZOU_ST_4_LEN; ++kind)
    gold += Data().Vnk_GetRemodelGold(m_vnk_id, kind, m_lv[kind], Planned()[kind]);
  return gold;
}

bool RemodelPlan::NotOverMoney_Check() const {
  return Save().User_GetGold() >= Cost();
}

bool RemodelPlan::HasChange() const {
  return m_lv_add != Levels{} || Slots(KAIZOU_ST_IDEA).NewCount() > 0 ||
         Slots(KAIZOU_ST_PSV).NewCount() > 0;
}

void RemodelPlan::Apply() {
  for (int kind = 0; kind < KAIZOU_ST_4_LEN; ++kind)
    if (m_lv_add[kind] != 0) Save().Vnk_SaveRemodelLevel(m_vnk_id, kind, Planned()[kind]);
  for (int slot = 0; slot < RemodelSlots::MAX_LEN; ++slot) {
    if (Slots(KAIZOU_ST_IDEA).Opens(slot)) {
      UseUp(ITEM_IDEA_SLOT);
      Save().Vnk_SetIdeaSlot_Release(m_vnk_id, slot, true);
    }
    if (Slots(KAIZOU_ST_PSV).Opens(slot)) {
      UseUp(ITEM_PSV_SLOT);
      Save().Vnk_SetPassive(m_vnk_id, slot, true);
    }
  }
  // Comes after the levels and slots are saved, so that it counts with the new ones.
  Save().Vnk_RecalcLeftBP(m_vnk_id);
  // Cost still prices the change, as m_lv holds the old levels until the plan is rebuilt below.
  // Rebuilding first would lose the change to be paid for.
  Save().User_AddGold(-Cost());
  *this = RemodelPlan(m_vnk_id);
}

// --- the ceiling

int RemodelCeiling::Step() {
  return Data().Const_Get_Value_Int(ConstantIndex::CONST_ENDURANCE_LIMIT_UP);
}

// Asked while there is room, so a last raise that the maximum cuts short still counts.
int RemodelCeiling::RaisesLeft(int vnk_id) {
  const int base = Data().Vnk_GetSts(vnk_id, Sts::Remodel, false);
  const int all = GetVarnek_KyoukaNum(base, Data().Vnk_GetSts(vnk_id, Sts::Remodel_max, false));
  // With base 100, maximum 250 and step 40 there are 3 whole raises. At a ceiling of 220 all 3 are
  // used, and the lower bound of 1 stands for the short one.
  return std::max(all - GetVarnek_KyoukaNum(base, Save().Vnk_GetRemodelMaxEndurance(vnk_id)), 1);
}

void RemodelCeiling::Raise(int vnk_id) {
  UseUp(RemodelPlan::ITEM_PURASU_KAIZOU);
  Save().Vnk_AddRemodelMaxEndurance(vnk_id, Step());
  Save().Vnk_RecalcLeftBP(vnk_id);
}
