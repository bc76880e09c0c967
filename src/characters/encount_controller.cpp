/*
 * Decides on which step an encounter comes. Register picks the enemy table, the switch-off flag
 * and the area, then clears the count. IsEncnt is meant to be called once for a step: it asks
 * IsEncNeed whether the step counts, draws a number through GetStepCnt when none is held, and
 * otherwise counts up to it. A hit clears the count, so the next counted step draws again.
 */
#include "characters/encount_controller.h"

#include "characters/character_manager.h"
#include "core/story_flags.h"
#include "data/load_data_manager.h"
#include "data/map_rules.h"
#include "engine/base/random.h"
#include "progress/save_data_manager.h"

void EncountController::onCreate() {
  if (auto* characters = CharacterManager::Instance()) characters->Encnt_Entry(*this);
}

void EncountController::onDestroy() {
  if (auto* characters = CharacterManager::Instance()) characters->Encnt_Remove(*this);
}

void EncountController::Register(int ctrl_p, bool new_entry, int umi) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  m_ctrl_p = ctrl_p;
  m_umi_tbl = ctrl_p == UMI_CHECKER;
  m_coll_all = true;
  if (new_entry) CharacterManager::Instance()->Encnt_Entry(*this);
  if (ctrl_p == ROGUE_CHECKER) {
    m_tbl_id = SaveDataManager::Instance()->Rogue_GetEnyTbl();
    m_disable_flg = 0;
  } else if (m_umi_tbl) {
    m_tbl_id = umi == 1 ? UMI_TBL2_ID : UMI_TBL_ID;
    // Both tables hang on one flag with opposite signs, so one counts while the other rests.
    m_disable_flg = umi == 1 ? -UMI_TBL_ID_FLG : UMI_TBL_ID_FLG;
  } else {
    m_coll_all = data.Encnt_List_IsAllCollision(ctrl_p);
    if (!m_coll_all) m_coll_rect = data.Encnt_List_GetRect(ctrl_p);
    m_tbl_id = data.Encnt_List_GetTblID(ctrl_p);
    m_disable_flg = data.Encnt_List_GetDisableFlg(ctrl_p);
  }
  m_step_type = 0;
  for (int row = 0; row < data.m_encnt_tbl.len(); ++row)
    if (data.Encnt_Tbl_GetCtrlID(row) == m_tbl_id) {
      m_step_type = data.Encnt_Tbl_GetRateType(row);
      break;
    }
  StepReset();
}

void EncountController::StepReset() {
  m_step = -1;
  m_step_cur = 0;
}

bool EncountController::IsEncNeed(Rect other, int rider) const {
  if (m_ctrl_p == -1) return false;
  if (m_disable_flg != 0 && StoryFlags::Current()->CheckFlg(m_disable_flg)) return false;
  // A Umi table takes part just with that rider, the others just without it.
  if (m_umi_tbl != (rider == eRider::Umi)) return false;
  return m_coll_all || m_coll_rect.overlaps(other);
}

bool EncountController::IsEncnt(Rect other_rect, int rider) {
  if (!IsEncNeed(other_rect, rider)) return false;
  // The step that draws is step 0: a draw of 5 fires on the sixth counted step, a draw of 0 at
  // once.
  if (m_step == -1) {
    m_step = GetStepCnt();
    m_step_cur = 0;
  } else {
    ++m_step_cur;
  }
  // Whole-number arithmetic rounds down: a draw of 5 becomes 65 / 10 = 6.
  const int target = rider == eRider::Riku ? m_step * 13 / 10 : m_step;
  if (!CharacterManager::Instance()->m_encnt_one_step_encnt && target > m_step_cur) return false;
  StepReset();
  return true;
}

int EncountController::GetStepCnt() const {
  if (m_step_type < 0 || m_step_type > 4) return 0;
  const LoadDataManager& data = *LoadDataManager::Instance();
  // The constants lie in pairs, lower bound first: type 3 reads the entries 6 and 7 places on.
  const int from = ConstantIndex::CONST_ENC_RATE_VERY_LOW_MIN + 2 * m_step_type;
  return Random::shared().range(data.Const_Get_Value_Int(from),
                                data.Const_Get_Value_Int(from + 1) + 1);
}
