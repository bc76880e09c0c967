/*
 * Finds out which skills characters have and can learn, from the tables and the saved game. Learnt
 * skills come from two tables but share one range of positions: those from CHR_SKL_LEARNING_P on
 * mean a row of m_learn, those below a row of m_chr_skl.
 */
#include "core/story_flags.h"
#include "data/load_data_manager.h"
#include "data/table_enums.h"
#include "progress/save_data_manager.h"

namespace {
// A type other than these three sets no condition, so the skill is learnt at once.
bool IsMet(const CharacterSkillRow& row, const SaveDataManager& save) {
  switch (row.type) {
    case eChrSkl_Learn::Flg:
      return StoryFlags::Current()->CheckFlg(row.type_val);
    case eChrSkl_Learn::Matl:
      return save.Item_IsHave(SaveDataManager::eItem_Type::Matl,
                              LoadDataManager::Matl_GetArrP(row.type_val));
    case eChrSkl_Learn::Lv:
      return save.Chr_GetLv(row.chr_id) >= row.type_val;
    default:
      return true;
  }
}
}  // namespace

// The skill of the weapon in slot 0 goes before the character's own attack; -1 at either step
// falls back to atk_df_id.
int LoadDataManager::Chr_GetAtkDefID(int id, bool) const {
  if (Chr_IsRock(id)) return -1;
  int weapon = SaveDataManager::Instance()->Chr_Eqp_GetID(id, 0);
  int skill = weapon == -1 ? -1 : Wpn_GetSkl(EquipmentRow::Wpn, weapon);
  return skill != -1 ? skill : m_chr[id].atk_df_id;
}

// Skills already learnt are passed over, so the result is true only if this call added one.
bool LoadDataManager::ChrSkl_UpdLearn() {
  SaveDataManager& save = *SaveDataManager::Instance();
  bool learned = false;
  for (const CharacterSkillRow& row : m_chr_skl) {
    if (row.chr_id == -1 || row.skl_id == -1 || !save.Chr_IsEnable(row.chr_id)) continue;
    if (save.ChrSkl_IsLearnd(row.id) || !IsMet(row, save)) continue;
    save.ChrSkl_SetLearn(row.id);
    learned = true;
  }
  return learned;
}

// Returns one learnt skill for each call and -1 at the end. The first call needs is_first to set
// both cursors back. They belong to the object, so two walks can't run side by side.
int LoadDataManager::ChrSkl_GetLearnedP(int chr_id, int, bool is_first) {
  if (is_first) m_chr_skl_check_p = m_learn_check_p = 0;
  const SaveDataManager& save = *SaveDataManager::Instance();
  while (m_chr_skl_check_p < m_chr_skl.len()) {
    int p = m_chr_skl_check_p++;
    const CharacterSkillRow& row = m_chr_skl[p];
    if (row.skl_id != -1 && row.chr_id == chr_id && save.ChrSkl_IsLearnd(row.id)) return p;
  }
  return Learn_GetLearnedP(chr_id);
}

int LoadDataManager::Learn_GetLearnedP(int chr_id) {
  const SaveDataManager& save = *SaveDataManager::Instance();
  while (m_learn_check_p < m_learn.len()) {
    int p = m_learn_check_p++;
    if (m_learn[p].skl_id != -1 && save.ChrSklLearn_IsLearnd(chr_id, m_learn[p].id))
      return p + CHR_SKL_LEARNING_P;
  }
  return -1;
}

// Takes a position that ChrSkl_GetLearnedP returned, but not its closing -1.
int LoadDataManager::ChrSkl_GetSklID(int p) const {
  return p < CHR_SKL_LEARNING_P ? m_chr_skl[p].skl_id : Learn_GetSklID(p - CHR_SKL_LEARNING_P);
}

int LoadDataManager::ChrSkl_GetSortID(int p) const {
  return p < CHR_SKL_LEARNING_P ? m_chr_skl[p].sort : Learn_GetSort(p - CHR_SKL_LEARNING_P);
}
