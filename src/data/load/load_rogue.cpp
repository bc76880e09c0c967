/*
 * Draws the random content of the generated dungeon from weighted tables. Level bands come from
 * bandOf, and areas, object counts and chest grades from single rolls. Items take two steps:
 * Rogue_AllocItemID fills the parallel lists ids and rates with their total, then Rogue_GetItemID
 * draws from them, so both calls need the same type and the lists must stay in step between them.
 */
#include <algorithm>

#include "data/load_data_manager.h"
#include "data/weighted.h"
#include "progress/save_data_manager.h"

// The generated dungeon: which area comes next, what lies on its floors.

namespace {
constexpr int LAST_AREA = 4, LAST_AREA_LEVEL = 45;  // beyond that level there is no other area
constexpr int RATE_ADD = 1000;                      // keeps small weights apart when divided
constexpr int PASSIVE_KIND = 9;

// The last band that begins at or before the level; the first when there is none.
template <class Row>
int bandOf(const Table<Row>& bands, int level) {
  // Bands must be sorted by rising start. With starts 1, 10 and 20, level 15 gives band 1.
  for (int p = bands.len() - 1; p > 0; --p)
    if (bands[p].start <= level) return p;
  return 0;
}
}  // namespace

int LoadDataManager::Rogue_GetLevelRange(int level) const {
  return bandOf(m_rogue_level, level);
}

int LoadDataManager::Rogue_GetMapRangeID(int level) const {
  return bandOf(m_rogue_map_range, level);
}

int LoadDataManager::Rogue_GetAreaID(int area, int level) const {
  if (level > LAST_AREA_LEVEL) return LAST_AREA;
  std::vector<int> others;
  // The current area and the last one are left out, so the same area does not follow itself and
  // the last is reached by level alone.
  for (int p = 0; p < m_rogue_area.len(); ++p)
    if (p != area && p != LAST_AREA) others.push_back(p);
  if (others.empty()) return -1;
  return others[Random::shared().range(0, static_cast<int>(others.size()))];
}

int LoadDataManager::Rogue_GetObjCreateLength(int kind, bool sure, int factor) const {
  const RogueObjectRow& row = m_rogue_obj[kind];
  int drawn = Random::shared().range(0, 100);
  // The rate is a percentage times factor: rate 20 with factor 2 succeeds on draws 0 to 39. With
  // sure the limit of 100 lies above every draw.
  if (drawn >= (sure ? 100 : factor * row.rate)) return 0;
  return Random::shared().range(row.min, row.max);
}

int LoadDataManager::Rogue_GetItemType() const {
  std::vector<int> weights;
  for (const RogueChestRow& row : m_rogue_trsr) weights.push_back(row.rate);
  int type = std::max(DrawWeighted(weights), 0);
  int drawn = Random::shared().range(0, 100), grade = 0;
  // Each threshold reached raises the grade by one, giving grades 0 to 5 with chances of 30, 24,
  // 18, 13, 9 and 6 percent. A draw of 60 in type 2 returns 22.
  for (int below : {30, 54, 72, 85, 94}) grade += drawn >= below;
  return type * 10 + grade;
}

void LoadDataManager::Rogue_AllocItemID(std::vector<int>& ids, std::vector<int>& rates, int& total,
                                        int level, int type, bool rare,
                                        const std::vector<int>&) const {
  const SaveDataManager& save = *SaveDataManager::Instance();
  ids.clear();
  rates.clear();
  total = 0;
  if (type < ROGUE_ITEM_TYPE_WPN || type > ROGUE_ITEM_TYPE_JOB) return;

  auto owned = [&](int id) {
    if (type <= ROGUE_ITEM_TYPE_RING) return save.Item_IsHave(type, Item_GetArrP(id));
    if (type == ROGUE_ITEM_TYPE_SKL) return save.Item_IsHave(PASSIVE_KIND, id);
    return type == ROGUE_ITEM_TYPE_ALY && save.Chr_IsEntry(id);
  };
  for (int i = 0; i < m_rogue_item[type].len(); ++i) {
    const RogueItemRow& row = m_rogue_item[type][i];
    if (row.id == -1) continue;
    if (type <= ROGUE_ITEM_TYPE_MAT && !(rare ? row.rare : row.normal)) continue;
    if (owned(row.id)) continue;
    // Scaling keeps the division below from wiping out small rates: rate 3 at level 10 gives 3000
    // / 10 = 300 instead of 0. The 64 bits leave room for the product with the level.
    int64_t weight = int64_t{row.rate} * RATE_ADD;
    if (type <= ROGUE_ITEM_TYPE_ARMR) {
      // Weapons and armour outside their level range stay in the lists with weight 0.
      if (level < row.min || level > row.max) weight = 0;
    } else if (row.trend == ROGUE_ITEM_TREND_LAST) {
      weight = weight * level / 50;
    } else if (row.trend == ROGUE_ITEM_TREND_FIRST) {
      weight /= std::max(level, 1);
    }
    // The list holds row indices, not item ids; Rogue_GetItemID translates them.
    ids.push_back(i);
    rates.push_back(static_cast<int>(weight));
    total += rates.back();
  }
}

int LoadDataManager::Rogue_GetItemID(std::vector<int>& ids, std::vector<int>& rates, int& total,
                                     int type, int, int tries) const {
  while (true) {
    int drawn = DrawWeighted(rates);
    if (drawn == -1) return -1;
    int id = m_rogue_item[type][ids[drawn]].id;
    // The drawn entry leaves both lists and the total together, so later draws from the same lists
    // cannot return it.
    if (type == ROGUE_ITEM_TYPE_SKL) {  // nobody learns the same thing twice
      total -= rates[drawn];
      ids.erase(ids.begin() + drawn);
      rates.erase(rates.begin() + drawn);
    }
    // Types up to RING are rolled again while the player owns the result, since the lists may be
    // older than the latest find. After tries repeats an owned item is accepted, which ends the
    // loop.
    if (type > ROGUE_ITEM_TYPE_RING || tries-- <= 0) return id;
    if (!SaveDataManager::Instance()->Item_IsHave(type, Item_GetArrP(id))) return id;
  }
}
