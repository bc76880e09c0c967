#pragma once
#include "data/tables/table.h"

struct ConstantRow {
  int16_t value, divisor, factor;  // value / divisor * factor
  void fields(RowFields& f) { f("value", value)("divisor", divisor, 1)("factor", factor, 1); }
};

struct ExpRow {
  int32_t need;              // from this level to the next
  int16_t eny_cnt, btl_cnt;  // enemies that make up a level in the rogue-like mode
  void fields(RowFields& f) { f.within(1)("need", need)("eny_cnt", eny_cnt)("btl_cnt", btl_cnt); }
};

// What the stats gain per level on one growth curve.
struct GrowRow {
  Slots<int16_t, 4> up;  // eGrow_Sts
  void fields(RowFields& f) { f({"hp", "at", "df", "inteli"}, up); }
};
struct GrowEnemyRow {
  Slots<int16_t, 4> up;  // eGrow_Sts_Enemy
  void fields(RowFields& f) { f({"hp", "at", "df", "spd"}, up); }
};
