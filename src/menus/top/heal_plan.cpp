/*
 * Plans which healing materials to use on the party and carries the plan out. Owned and Targets
 * turn the save and the party into plain values, the CalcHeal functions work on their own copies
 * of these, and Apply is where health and stock really change. The Cure functions work the plan
 * out afresh before they apply it, so it fits the party at that moment.
 */
#include "menus/top/heal_plan.h"

#include <algorithm>

#include "data/battle_enums.h"
#include "data/battle_rules.h"
#include "data/load_data_manager.h"
#include "menus/common/party_walk.h"
#include "menus/stats/item_deltas.h"
#include "progress/save_data_manager.h"

namespace HealPlan {
namespace {
constexpr int MATL = PlayerState::eItem_Type::Matl;

// Gives him the item until he is full or `available` are used; returns how many it took.
int Treat(sTarget& target, const sCureItem& item, int available) {
  int uses = 0;
  // The last use may go past 100: from 70 percent, an item of 20 is used twice and ends at 110.
  // The cure value has to be above 0, as Owned ensures, or the whole stock would be spent for
  // nothing.
  for (; target.percent < 100 && uses < available; ++uses)
    target.percent += static_cast<float>(item.m_cure_value);
  return uses;
}

void PlanSingle(Plan& plan, sTarget& target, sCureItem& item) {
  const int uses = Treat(target, item, item.m_cnt);
  // The item is shared by the calls for all targets, so the next one can only use what is left.
  item.m_cnt -= uses;
  if (uses > 0) plan.push_back({item.m_id, uses, item.m_cure_value, target.chr_id});
}

void PlanAll(Plan& plan, std::vector<sTarget>& targets, const sCureItem& item) {
  int uses = 0;
  // One use reaches everybody, so the one who needs most sets the number. With an item of 30,
  // targets at 40 and 80 percent need two uses and one, and the plan takes two.
  for (sTarget& target : targets) uses = std::max(uses, Treat(target, item, item.m_cnt));
  if (uses > 0) plan.push_back({item.m_id, uses, item.m_cure_value, EVERYBODY});
}

std::vector<sCureItem> Owned() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  std::vector<sCureItem> items;
  for (int row = 0; row < data.m_matl.len(); ++row) {
    const int count = SaveDataManager::Instance()->Item_GetCnt(MATL, row);
    if (count <= 0 || !Matl_Delta::IsHealing(row)) continue;
    const int skill = data.Matl_GetSklID(row), percent = data.Skl_GetVal(skill, 0);
    if (percent > 0)
      items.push_back({row, data.Skl_GetRange(skill), percent, count, data.Matl_GetBuy(row)});
  }
  return items;
}

bool Apply(const Plan& plan, const std::vector<PartyWalk::sMember>& members, bool machines) {
  SaveDataManager& save = *SaveDataManager::Instance();
  for (const sUseItem& line : plan) {
    for (const PartyWalk::sMember& member : members)
      if (line.m_tgt_id == EVERYBODY || line.m_tgt_id == member.chr_id)
        PartyWalk::Recovery(member, machines, line.m_item_cnt * line.m_cure);
    // The stock goes down once for each line of the plan, outside the loop over the members,
    // because a line for everybody still uses its items only once.
    save.Item_Add(MATL, line.m_item_id, -line.m_item_cnt);
  }
  return !plan.empty();
}

std::vector<sTarget> Targets(const std::vector<PartyWalk::sMember>& members, bool machines) {
  std::vector<sTarget> targets;
  for (const PartyWalk::sMember& member : members) {
    const PartyWalk::sHealth health = PartyWalk::Health(member, machines);
    targets.push_back(sTarget::Of(member.chr_id, health.left, health.max));
  }
  return targets;
}
}  // namespace

sTarget sTarget::Of(int chr_id, int left, int max) {
  // Someone at 30 of 120 stands at 25 percent. Counting a missing maximum as full avoids a
  // division by zero and keeps items from being spent on him.
  return {chr_id, max <= 0 ? 100 : static_cast<float>(left) / static_cast<float>(max) * 100};
}

Plan CalcHealHuman(std::vector<sCureItem> items, std::vector<sTarget> targets) {
  std::erase_if(items,
                [](const sCureItem& item) { return !eSkl_Range_Ext::IsRangeHuman(item.m_range); });
  // The stable sort leaves items of equal price in the order given, which for Owned is the order
  // of their rows.
  std::ranges::stable_sort(items, {}, &sCureItem::m_price);
  Plan plan;
  for (sCureItem& item : items) {
    // An item of this range is given to one person at a time, and the remaining human ranges work
    // on everybody at once.
    if (item.m_range == Util_Game::eSkl_Range::Human)
      for (sTarget& target : targets) PlanSingle(plan, target, item);
    else
      PlanAll(plan, targets, item);
  }
  return plan;
}

Plan CalcHealVarnek(std::vector<sCureItem> items, std::vector<sTarget> targets) {
  std::erase_if(items,
                [](const sCureItem& item) { return !eSkl_Range_Ext::IsRangeVarnek(item.m_range); });
  std::ranges::stable_sort(items, {}, &sCureItem::m_cure_value);
  Plan plan;
  // The counts in `items` go down from one machine to the next, so the first may leave nothing for
  // the others. Here each item is planned for a single machine, whatever its range.
  for (sTarget& target : targets)
    for (sCureItem& item : items) PlanSingle(plan, target, item);
  return plan;
}

Plan CalcHealHuman() {
  return CalcHealHuman(Owned(), Targets(PartyWalk::Humans(), false));
}

Plan CalcHealVarnek() {
  return CalcHealVarnek(Owned(), Targets(PartyWalk::Machines(), true));
}

bool CureHuman() {
  return Apply(CalcHealHuman(), PartyWalk::Humans(), false);
}

bool CureVarnek() {
  return Apply(CalcHealVarnek(), PartyWalk::Machines(), true);
}
}  // namespace HealPlan
