/*
 * Looks up the effects, events and backgrounds of battles in the loaded tables. Rows are mostly
 * found by a linear search for their id, where the first match wins and -1 or an empty string
 * means none.
 */
#include "core/chara_layer_manager.h"
#include "core/story_flags.h"
#include "data/load_data_manager.h"
#include "frame/effects/effect_manager.h"

// The table holds percent, and 100 percent means a scale of 4: a value of 25 gives 1.
Vec2 LoadDataManager::Eff_GetScaleBtlVec(int p) const {
  float scale = m_eff[p].scale_btl / 100.0f * 4;
  return {scale, scale};
}

void LoadDataManager::Eff_SetLayer(int p, int ctrl_p, int eff_type) const {
  int layer = eLayerTypeExtension::GetSortingLayerID(m_eff[p].layer);
  EffectManager::Instance()->SetLayer(ctrl_p, eff_type, layer, m_eff[p].order);
}

std::string LoadDataManager::BtlEvt_GetEvt(int id) const {
  for (const BattleEventRow& row : m_btl_evt)
    if (row.id == id) return row.eventer;
  return {};
}

int LoadDataManager::BtlBg_GetArrP(int id) const {
  for (int p = 0; p < m_btl_bg.len(); ++p)
    if (m_btl_bg[p].id == id) return p;
  return -1;
}

int LoadDataManager::BtlBG_GetEff(int id) const {
  int p = BtlBg_GetArrP(id);
  // The test for -1 has to come first, as it keeps the row from being read when the id is unknown.
  return p != -1 && StoryFlags::Current()->CheckFlg(m_btl_bg[p].eff_flg) ? m_btl_bg[p].eff : -1;
}

Vec2 LoadDataManager::BtlBG_GetEffPos(int id) const {
  int p = BtlBg_GetArrP(id);
  int pos = m_btl_bg[p].eff_pos;
  if (p == -1 || pos < 0 || pos > 8) return {};
  // Rows of three from the upper left corner.
  return {static_cast<float>(pos % 3) / 2, 1 - static_cast<float>(pos / 3) / 2};
}

// cnt counts from 0 and goes down only on rows of this character, so 1 finds the second of them.
int LoadDataManager::ActChr_GetArrP_FromFirst(int id, int cnt) const {
  for (int p = 0; p < m_act_chr.len(); ++p)
    if (m_act_chr[p].chr_id == id && cnt-- == 0) return p;
  return -1;
}
