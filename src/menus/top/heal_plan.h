#pragma once
#include <vector>

// Works out how the party's healing materials can bring everybody to full health.
namespace HealPlan {
constexpr int EVERYBODY = -1;

struct sCureItem {
  int m_id = -1;         // the material's row
  int m_range = -1;      // an eSkl_Range
  int m_cure_value = 0;  // percent of the maximum for one use
  int m_cnt = 0, m_price = 0;
};
struct sTarget {
  int chr_id = -1;
  float percent = 100;
  static sTarget Of(int chr_id, int left, int max);  // without a maximum he is full
};
struct sUseItem {
  int m_item_id = -1, m_item_cnt = 0, m_cure = 0;
  int m_tgt_id = EVERYBODY;  // a character, also when it is his Varnek that is mended
  bool operator==(const sUseItem&) const = default;
};
using Plan = std::vector<sUseItem>;

// The cheapest items first, each over all who need it.
Plan CalcHealHuman(std::vector<sCureItem> items, std::vector<sTarget> targets);
// One machine after the other, with the weakest items first.
Plan CalcHealVarnek(std::vector<sCureItem> items, std::vector<sTarget> targets);

// For the party as it is, with what it owns.
Plan CalcHealHuman();
Plan CalcHealVarnek();
// These carry the plan out. False when there was nothing to do.
bool CureHuman();
bool CureVarnek();
}  // namespace HealPlan
