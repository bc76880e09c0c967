/*
 * Answers questions about rows of the enemy table: motions, action flags, level, stats and drops.
 * In the rogue-like mode the level comes from the save through Eny_GetLv, and Eny_GetSts computes
 * the growing stats from the lv it is given; outside that mode both read fixed columns.
 * Eny_GetDrop also changes state: once its roll succeeds it adds the item to the save and reports
 * materials to the battle scene.
 */
#include <algorithm>
#include <cmath>

#include "battle/battle_scene.h"
#include "data/load_data_manager.h"
#include "data/table_enums.h"
#include "engine/base/random.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

using eChr_Sts = PlayerState::eChr_Sts;
using eItem_Type = PlayerState::eItem_Type;

int LoadDataManager::Eny_GetSklMotion(int id, int skl) const {
  for (const EnemyRow::Skill& slot : m_eny[id].skl.all)
    if (slot.id == skl) return slot.motion;
  return -1;
}

int LoadDataManager::Eny_GetActFlgID(int id, int a) const {
  const EnemyRow::Action& act = m_eny[id].act[a];
  return act.skl <= 0 || act.flg_id <= 0 ? -1 : act.flg_id;
}

void LoadDataManager::Eny_ReleaseMonsterAlbum(int id) const {
  int entry = m_eny[id].mnstr_release_id;
  if (entry != -1) SaveDataManager::Instance()->Mnstr_SetRelease(entry);
}

int LoadDataManager::Eny_GetLv(int id, bool rogue) const {
  if (!rogue) return m_eny[id].lv;
  const SaveDataManager& save = *SaveDataManager::Instance();
  if (UserCacheManager::Instance()->m_encnt_rogue_boss) return save.Rogue_GetBossLv();
  int lv = save.Rogue_GetEnyLv();
  // The upper bound of range is exclusive, so a saved level of 30 gives 30 to 34, and the cap of
  // 100 keeps a rolled level at 99 or below.
  return Random::shared().range(lv, std::min(lv + 5, 100));
}

int LoadDataManager::Eny_GetSts(int id, int e, bool rogue, int lv) const {
  const EnemyRow& row = m_eny[id];
  int stat;
  float k;  // how steeply the stat grows in the rogue-like mode
  switch (e) {
    case eChr_Sts::HP:
      stat = eGrow_Sts_Enemy::HP;
      k = 0.7f;
      break;
    case eChr_Sts::AT:
      stat = eGrow_Sts_Enemy::AT;
      k = 0.8f;
      break;
    case eChr_Sts::DF:
      stat = eGrow_Sts_Enemy::DF;
      k = 0.1f;
      break;
    case eChr_Sts::Spd:
      stat = eGrow_Sts_Enemy::Spd;
      k = 0;
      break;
    case eChr_Sts::CR:
      return row.cr;
    case eChr_Sts::CR_AT:
      return row.cr_at;
    case eChr_Sts::Split:
      return row.split;
    case eChr_Sts::Dodge:
      return row.dodge;
    default:
      return 0;
  }
  if (!rogue) return row.sts[stat];
  // A growth of 2 at level 50 gives 100. For HP the factor is 1 + 50 * 0.7 / 10 = 4.5, which makes
  // 450, and a mul of 50 percent leaves 225. The fraction is cut before mul is applied and again
  // at the end.
  float grown = static_cast<float>(lv * Grow_GetEny(id, stat));
  if (k > 0) grown = std::trunc((1 + static_cast<float>(lv) * k / 10) * grown);
  return TruncToInt(row.cor[stat].mul / 100.0f * grown);
}

int LoadDataManager::Eny_GetDrop(int eny_id, int& item_id, int& item_cnt, bool is_psv, int bonus,
                                 bool rogue, SaveDataManager& save_m, BattleScene& btl) const {
  const EnemyRow& row = m_eny[eny_id];
  item_cnt = 0;
  item_id = !is_psv ? row.drop_id : rogue ? -1 : row.drop_psv;
  if (item_id == -1) return eEnemyDrop::NoData;

  if (is_psv) {
    item_cnt = 1;
  } else {
    int rate = row.drop_rate;
    // Each unit already held multiplies the rate by drop_sub percent once more: rate 40, drop_sub
    // 50 and 2 held give 10.
    if (Matl_IsID(item_id) && row.drop_sub_enable) {
      int held = save_m.Item_GetCnt(eItem_Type::Matl, Matl_GetArrP(item_id));
      if (held >= 1)
        rate = TruncToInt(static_cast<float>(rate) *
                          std::pow(row.drop_sub / 100.0f, static_cast<float>(held)));
    }
    if (rate < 1) return eEnemyDrop::RateOut;
    // A rate of 100 or more skips both the bonus and the roll. The bonus is a percentage of the
    // rate itself, so rate 10 with bonus 50 becomes 15, not 60.
    if (rate < 100) {
      if (bonus >= 1) rate += TruncToInt(static_cast<float>(rate * bonus) / 100);
      if (Random::shared().range(0, 100) >= rate) return eEnemyDrop::RateOut;
    }
    item_cnt = row.drop_min;
    if (row.drop_min < row.drop_max)
      item_cnt = Random::shared().range(row.drop_min, row.drop_max + 1);
    if (item_cnt <= 0) return eEnemyDrop::NoItemCnt;
  }

  int kind = save_m.Item_GetItemTypeAtID(item_id);
  bool matl = kind == eItem_Type::Matl;
  int p = matl ? Matl_GetArrP(item_id) : Eqp_GetArrP(kind, item_id);
  // Both outputs are filled by now, so on NoSpace the caller still learns which item and how many
  // did not fit.
  if (!save_m.Item_IsFreeSpace(kind, item_cnt, p)) return eEnemyDrop::NoSpace;
  save_m.Item_Add(kind, matl ? p : item_id, item_cnt);
  if (matl) btl.Matl_Add(p, item_cnt);
  return eEnemyDrop::Success;
}
