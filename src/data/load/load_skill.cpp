/*
 * Interprets rows of the skill table: display texts, effect delays and the conditions for
 * penetrating or deriving into another skill. The conditions are stored as a flag and a value and
 * mostly judged by ePsv_Flg_Ext::IsFlg, the same kind of flags that passives use. Skl_IsDerive
 * names the follow-up skill, and Skl_DeriveAfter hands the derive flag on for its after-effects.
 */
#include "data/battle_enums.h"
#include "data/load_data_manager.h"
#include "data/psv_flg_ext.h"
#include "data/table_enums.h"

bool LoadDataManager::Skl_IsTgtDeadOnly(int id) const {
  return m_skl[id].type == Util_Game::eSkl_Type::Revival;
}

std::string LoadDataManager::Skl_GetSpText(int id) const {
  return m_skl[id].text_sp == "なし" ? "" : LineBreaks(m_skl[id].text_sp);
}

std::string LoadDataManager::Skl_GetViewText(int id) const {
  const SkillRow& row = m_skl[id];
  // A dmg text of -1 means there is no suffix, so the power stands alone.
  return std::to_string(row.view_power) + (row.dmg == "-1" ? "" : row.dmg);
}

std::string LoadDataManager::Skl_GetEvt(int id, int eff_p) const {
  int event = Skl_Eff_GetVal(id, eff_p, 0);
  return event == -1 ? "" : BtlEvt_GetEvt(event);
}

float LoadDataManager::Skl_Eff_GetDelay(int id, int eff_p) const {
  int delay = m_skl[id].view[eff_p].delay;
  // Positive delays are hundredths, so 250 becomes 2.5. Zero and negative values pass through
  // unscaled, which keeps a marker such as -1 intact.
  return delay > 0 ? delay / 100.0f : static_cast<float>(delay);
}

bool LoadDataManager::Skl_IsPent(int id, Chr_Root& user, Chr_Root& tgt, int psv_chr_p,
                                 int psv_slot_p, BattleScene& btl, bool user_aly,
                                 int user_p) const {
  const SkillRow& row = m_skl[id];
  int flg, val;
  switch (row.pent) {
    case eSkl_Penetrate::Enable:
      flg = row.pent_flg;
      val = row.pent_flg_val;
      break;
    case eSkl_Penetrate::Eff_1:
    case eSkl_Penetrate::Eff_2:
      // The condition is borrowed from effect slot 0 or 1, which needs Eff_1 and Eff_2 to be
      // adjacent in the enumeration. Who is tested still depends on pent_flg_tgt.
      flg = row.eff[row.pent - eSkl_Penetrate::Eff_1].flg;
      val = row.eff[row.pent - eSkl_Penetrate::Eff_1].flg_val;
      break;
    default:
      return false;
  }
  Chr_Root& tested = row.pent_flg_tgt == eSkl_PentTgt::Self ? user : tgt;
  return ePsv_Flg_Ext::IsFlg(flg, tested, val, psv_chr_p, psv_slot_p, btl, user_aly, user_p);
}

int LoadDataManager::Skl_IsDerive(int id, Chr_Root& chr, int psv_chr_p, int psv_slot_p,
                                  BattleScene& btl, bool user_aly, int user_p,
                                  int derive_cnt) const {
  const SkillRow& row = m_skl[id];
  if (row.derive_id < 0) return -1;
  // DeriveCnt is judged by the caller's counter instead of a battle flag: with a value of 2 the
  // skill derives at counts 0 and 1 and stops at 2. This is also why Skl_DeriveAfter leaves that
  // flag out.
  bool derives = row.derive_flg == ePsv_Flg::DeriveCnt
                     ? derive_cnt < row.derive_flg_val
                     : ePsv_Flg_Ext::IsFlg(row.derive_flg, chr, row.derive_flg_val, psv_chr_p,
                                           psv_slot_p, btl, user_aly, user_p);
  return derives ? row.derive_id : -1;
}

void LoadDataManager::Skl_DeriveAfter(int id, BattleScene& btl, Chr_Root& chr) const {
  if (m_skl[id].derive_flg != ePsv_Flg::DeriveCnt)
    ePsv_Flg_Ext::After(m_skl[id].derive_flg, btl, chr, m_skl[id].derive_flg_val);
}
