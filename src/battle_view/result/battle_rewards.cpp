/*
 * Works out what a victory brings and books it in two steps. Grant counts the kills, sums gold,
 * experience and drops over the dead enemies and then applies the bonuses to the sums. The
 * experience stays in m_exp, from which LevelAfter foretells levels, until WriteBack stores it.
 * Both start from the stored level and experience, so a second WriteBack would add the same gain
 * again.
 */
#include "battle_view/result/battle_rewards.h"

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "events/commands/script_families.h"
#include "progress/user_cache_manager.h"
#include "script/event_manager.h"

using namespace BattleTools;
using Util_Game::eItemEff;
using Util_Game::eItemEff_Ex;

namespace {
bool IsRogueBoss() {
  return Save().Rogue_IsEnable() && UserCacheManager::Instance()->m_encnt_rogue_boss;
}
// The share is cut to a whole number before it is added. A percent of zero or less changes
// nothing.
int Raised(int value, int percent) {
  return percent > 0 ? value + TruncToInt(PercentOf(value, percent)) : value;
}
int Scaled(int value, float rate) {
  return TruncToInt(rate * static_cast<float>(value));
}

void CountKill(int eny_id) {
  Save().Achv_UpdEnyKill(1);
  if (Data().Eny_IsQuest(eny_id)) Save().Achv_UpdEny(eny_id, 1);
  // In a boss battle no enemy scores here; Grant adds the boss score once for the whole battle.
  if (Save().Rogue_IsEnable() && !IsRogueBoss()) Save().Rogue_AddScoreEny();
}

// In the generated dungeon an enemy is worth a share of the way to the next level.
int RogueExp(int lv) {
  constexpr int BOSS_RATE = 3;
  const int guide = Data().EXP_GetRoguLikeEnyGuide(lv);
  // A guide of 0 gives no experience instead of a division by zero. The division drops the
  // remainder before the boss rate applies: a need of 100 with a guide of 30 gives 3, and 9 for a
  // boss, not 10.
  const int exp = guide == 0 ? 0 : Data().EXP_GetNextNeedVal(lv, -1) / guide;
  return IsRogueBoss() ? exp * BOSS_RATE : exp;
}
}  // namespace

// The exp it returns is what lies within the new level, not a lifetime total; the result screen
// divides it by that level's need.
sLevel sLevel::After(int chr_id, int gain) {
  sLevel after;
  Data().EXP_AddProc(Save().Chr_GetLv(chr_id), after.lv,
                     Save().m_chr_i(chr_id, SaveDataManager::CHR_I_EXP), gain, after.exp, chr_id);
  return after;
}

int BattleRewards::LevelAfter(int chr_id) const {
  return sLevel::After(chr_id, m_exp).lv;
}

void BattleRewards::Grant(BattleScene& btl) {
  btl.Matl_SaveAll();  // what was used makes room for what is found
  EventManager& events = *EventManager::Instance();
  // A victory may set this flag, for what comes after it.
  const bool grants = !events.CheckFlg(ConstantName::FLG_EDIT_CANCEL);
  ScriptFamilies::Of(events).fight.Btl_UseWinEf(events);
  if (IsRogueBoss()) Save().Rogue_AddScoreBoss();
  for (int p = 0; p < btl.GetDeadEnyLength(); ++p) {
    // Kills count even when the flag withholds gold, experience and drops.
    CountKill(btl.GetDeadEnyID(p));
    if (grants) EnemyProc(btl, p);
  }
  GoldProc(btl);
  ExpProc();
}

void BattleRewards::EnemyProc(BattleScene& btl, int p) {
  const int id = btl.GetDeadEnyID(p);
  m_gold += Data().Eny_GetGold(id);
  // More may have fallen than there are slots, when some got up again.
  m_exp += Save().Rogue_IsEnable()
               ? RogueExp(btl.GetEny(std::min(p, btl.m_eny_cnt - 1)).Sts_GetLevel())
               : Data().Eny_GetExp(id);
  DropProc(btl, id);
}

void BattleRewards::DropProc(BattleScene& btl, int eny_id) {
  using eEnemyDrop = LoadDataManager::eEnemyDrop;
  const int bonus = Save().ItemEff_GetValue(eItemEff::Drop, -1);
  for (bool is_psv : {false, true}) {
    sDrop drop{};
    const int result = Data().Eny_GetDrop(eny_id, drop.id, drop.cnt, is_psv, bonus,
                                          Save().Rogue_IsEnable(), Save(), btl);
    // A drop without space is still listed; it only raises the flag for the message.
    if (result != eEnemyDrop::Success && result != eEnemyDrop::NoSpace) continue;
    m_no_space |= result == eEnemyDrop::NoSpace;
    // One row for each item: 2 of an item and later 1 more become a single entry of 3.
    if (auto same = std::ranges::find(m_drops, drop.id, &sDrop::id); same != m_drops.end()) {
      same->cnt += drop.cnt;
    } else {
      m_drops.push_back(drop);
    }
  }
}

void BattleRewards::GoldProc(const BattleScene& btl) {
  int worn = Save().ItemEff_GetValue(eItemEff::Gold, -1);
  for (const auto& aly : btl.m_alys) worn += aly->Sts_GetItemVal(eItemEff::Gold);
  // The second raise works on the sum that the first has already raised, so the two multiply.
  m_gold = Raised(Raised(m_gold, worn), Save().Matl_GetItemEff(eItemEff_Ex::GOLD, false));
  const int row = UserCacheManager::Instance()->m_encnt_tbl_p;
  m_gold = Save().Rogue_IsEnable() ? 0 : Scaled(m_gold, Data().Encnt_Tbl_GetGoldRate(row));
  Save().User_AddGold(m_gold);
}

void BattleRewards::ExpProc() {
  constexpr float ROGUE_RATE = 0.7f;
  int worn = Save().ItemEff_GetValue(eItemEff::Exp, -1);
  // Gear counts for every enabled character, in this battle or not, while the gold bonus asks only
  // the battle's allies.
  for (int id = 0; id < ConstantName::CHR_MAX_LEN; ++id)
    if (Save().Chr_IsEnable(id)) worn += Save().ItemEff_GetEqpVal(id, eItemEff::Exp);
  // What is worn counts in both raises.
  m_exp = Raised(Raised(m_exp, worn), worn + Save().Matl_GetItemEff(eItemEff_Ex::EXP, false));
  if (Save().Rogue_IsEnable()) m_exp = Scaled(m_exp, ROGUE_RATE);
  m_exp = Scaled(m_exp, Data().Encnt_Tbl_GetExpRate(UserCacheManager::Instance()->m_encnt_tbl_p));
}

void BattleRewards::WriteBack(BattleScene& btl) const {
  SaveDataManager& save = Save();
  for (const auto& aly : btl.m_alys) {
    const int id = aly->GetID();
    const sLevel after = sLevel::After(id, m_exp);
    // This has to be compared before the new level is stored below; afterwards both would be equal
    // and a new level would no longer count.
    const bool heal =
        after.lv != save.Chr_GetLv(id) || btl.m_encnt_id == ConstantName::ENC_TBL_LAST_BOSS;
    save.m_chr_i(id, SaveDataManager::CHR_I_EXP) = after.exp;
    save.m_chr_sh(id, SaveDataManager::CHR_SH_LV) = static_cast<int16_t>(after.lv);
    btl.Save_StatusData(*aly, heal);
  }
  btl.m_save_finished = true;
  // By now the new levels are in the save.
  Data().ChrSkl_UpdLearn();
}
