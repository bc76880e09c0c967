#pragma once
#include "data/tables/table.h"

struct ShopRow {
  int16_t id;             // an item
  Slots<bool, 16> shops;  // that sell it
  void fields(RowFields& f) { f.in("item")("item", id, -1)("shop", shops); }
};

// A prize in a box.
struct GachaRow {
  int16_t table, table_id;  // the box and the prize's number in it
  int16_t item_id, get_cnt, max, rank;
  void fields(RowFields& f) {
    f("table", table)("table_id", table_id).in("item")("item_id", item_id, -1);
    f.within(1)("get_cnt", get_cnt, 1).within(1)("max", max, 1).within(0)("rank", rank);
  }
};
struct GachaTableRow {
  int16_t id;
  bool re_appearance;  // offered again once all boxes were there
  int16_t flg;
  void fields(RowFields& f) {
    f("id", id)("re_appearance", re_appearance, 1).in("flag")("flg", flg);
  }
};

// A page of the monster book.
struct MonsterRow {
  int16_t id, album;  // album: its place, -1 not listed
  std::string name;
  Slots<int16_t, 2> drop;
  std::string place, flavor, effect;
  int32_t eff_y;
  void fields(RowFields& f) {
    f("id", id)("album", album, -1)("name", name)("drop", drop, -1)("place", place);
    f("flavor", flavor).in("battle figure").same("effect", effect)("eff_y", eff_y);
  }
};
