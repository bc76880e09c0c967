/*
 * Computes constants, experience needs and growth from the tuning tables. Levels and curve numbers
 * start at 1 there while rows start at 0, hence the repeated - 1. EXP_AddProc builds on
 * EXP_GetNextNeedVal, and Eny_GetSts multiplies the result of Grow_GetEny by the level.
 */
#include "data/load_data_manager.h"
#include "data/table_enums.h"

namespace {
constexpr int CHR_LV_MAX = 99;
}  // namespace

float LoadDataManager::Const_Get_Value(int type) const {
  const ConstantRow& row = m_const[type];
  if (row.divisor == 0) return 0;
  return static_cast<float>(row.value) / row.divisor * row.factor;
}

int LoadDataManager::EXP_GetNextNeedVal(int lv, int chr_id) const {
  int need = m_exp[lv - 1].need;
  if (chr_id < 0) return need;
  int rate = m_chr[chr_id].exp;
  // A rate of 100 skips the float detour, so the table value comes back exact.
  return rate == 100 ? need : TruncToInt(rate / 100.0f * static_cast<float>(need));
}

void LoadDataManager::EXP_AddProc(int now_lv, int& end_lv, int now_exp, int gain, int& end_exp,
                                  int chr_id) const {
  end_lv = now_lv;
  int total = now_exp + gain;
  // need is fixed before the level rises, so the cost of the level just left is subtracted. With
  // needs of 100 and 150, a total of 280 climbs two levels and leaves 30.
  for (int need; total >= (need = EXP_GetNextNeedVal(end_lv, chr_id)); total -= need) {
    if (++end_lv < CHR_LV_MAX) continue;
    end_lv = CHR_LV_MAX;
    break;
  }
  end_exp = total;
}

int LoadDataManager::EXP_GetRoguLikeEnyGuide(int lv) const {
  if (lv < 1 || lv > m_exp.len()) return 1;
  return m_exp[lv - 1].eny_cnt * m_exp[lv - 1].btl_cnt;
}

int LoadDataManager::Grow_Calc(int chr_id, int lv, int e) const {
  int up = lv * m_grow_up[m_chr[chr_id].grow[e] - 1].up[e];
  float gain = static_cast<float>(up);
  switch (e) {
    case eGrow_Sts::HP:
      return TruncToInt(Const_Get_Value(CONST_HP_RATE) * static_cast<float>(lv) / 100 * gain);
    case eGrow_Sts::AT:
      // At level 50 with an up of 3 the gain is 150 and the factor 200 / 100 + 1 = 3, which makes
      // 450.
      return TruncToInt((static_cast<float>(lv * 4) / 100 + 1) * gain);
    case eGrow_Sts::DF:
      return (lv / 100 + 1) * up;
    case eGrow_Sts::Inteli:
    case eGrow_Sts::Tec:
      return up;
    default:
      return 0;
  }
}

int LoadDataManager::Grow_GetEny(int id, int e) const {
  return m_grow_up_eny[m_eny[id].cor[e].curve - 1].up[e];
}
