/*
 * Describes bounties, story entries and tips. They share the use of flag numbers, which in ties to
 * the flag table column by column.
 */
#pragma once
#include "data/tables/table.h"

// Flags are conditions as StoryFlags::CheckFlg reads them.

// A bounty.
struct QuestRow {
  std::string name;
  int32_t gold;
  std::string size, map, desc;
  int16_t release_flg, clear_flg, reward_flg, condition, value;
  std::string effect;
  int16_t x, y, scale;
  std::string hint;
  int16_t item, lost_flg, warn;
  bool lost_enable;
  void fields(RowFields& f) {
    // map is text here and not a number in the map table, so no in stands before it.
    f("name", name).within(0)("gold", gold)("size", size)("map", map)("desc", desc);
    // in has to be repeated for the three flags, because it covers one column only.
    f.in("flag")("release_flg", release_flg).in("flag")("clear_flg", clear_flg);
    f.in("flag")("reward_flg", reward_flg);
    f("condition", condition)("value", value).in("battle figure").same("effect", effect);
    f("x", x)("y", y)("scale", scale, 100)("hint", hint).in("item")("item", item, -1);
    f.in("flag")("lost_flg", lost_flg).within(0, 4)("warn", warn);
    f("lost_enable", lost_enable);
  }
};
struct StoryRow {
  int16_t id, sort;
  std::string name, text;
  int16_t flg;
  void fields(RowFields& f) {
    f("id", id)("sort", sort)("name", name)("text", text).in("flag")("flg", flg);
  }
};
struct TipRow {
  int16_t flg, priority;  // priority: its weight among the others
  std::string text;
  void fields(RowFields& f) {
    // As a weight, priority has a lower limit of 0.
    f.in("flag")("flg", flg).within(0)("priority", priority, 1)("text", text);
  }
};
