/*
 * Translates a skill's range data into the flags by which a target is chosen, with a narrower form
 * for special attacks.
 */
#include "battle_view/commands/target_range.h"

#include "data/battle_rules.h"
#include "data/load_data_manager.h"

using namespace eSkl_Range_Ext;

TargetRange TargetRange::OfSkill(int skl_id) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const int range = data.Skl_GetRange(skl_id);
  return {.eny = IsTgtEny(range),
          .self_only = IsTgtSelf(range),
          .all = IsRangeAll(range),
          .rnd = GetRndCnt(range) > 0,
          .dead_only = data.Skl_IsTgtDeadOnly(skl_id),
          .group = IsRangeGroup(range),
          .platoon = IsRangePlatoon(range),
          .human = IsRangeHuman(range),
          .varnek = IsRangeVarnek(range)};
}

TargetRange TargetRange::OfSpecial(int skl_id) {
  const TargetRange skill = OfSkill(skl_id);
  // A random skill is passed on as all, not rnd, so TargetSelection::Confirm answers NO_SINGLE_TGT
  // instead of drawing a target.
  return {.eny = skill.eny, .self_only = skill.self_only, .all = skill.rnd};
}
