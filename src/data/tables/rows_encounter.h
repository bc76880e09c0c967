#pragma once
#include "data/tables/table.h"

// Where enemies wait. Flags are conditions as StoryFlags::CheckFlg reads them, 0 is none.
struct EncounterAreaRow {
  int16_t map, tbl;    // tbl: the group of formations
  int16_t x, y, w, h;  // cells; without a width or height the whole map
  int16_t btl_bg, disable_flg;
  struct Event {
    int16_t id, disable_flg;  // a battle event, -1 none
    void fields(RowFields& f) {
      f.in("battle event")("id", id, -1).in("flag")("disable_flg", disable_flg);
    }
  };
  Slots<Event, 2> evt;  // before and after the battle
  void fields(RowFields& f) {
    f.in("map")("map", map).in("formation group")("tbl", tbl)("x", x)("y", y)("w", w)("h", h);
    f.in("battle background")("btl_bg", btl_bg);
    f.in("flag")("disable_flg", disable_flg)({"start", "end"}, evt);
  }
};

// A formation: five groups of up to five enemies.
struct EncounterRow {
  struct Group {
    int16_t id, min, max, rate, plat;  // rate: percent; plat: its platoon
    void fields(RowFields& f) {
      f.in("enemy")("id", id, -1).within(0, 5)("min", min).within(0, 5)("max", max);
      f.within(0)("rate", rate, 100)("plat", plat);
    }
  };
  int16_t ctrl, id, rate, flg, skip_flg;  // ctrl: its group of formations; rate: its weight there
  Slots<Group, 5> eny;
  int16_t btl_bg, bgm, rate_type, esc_kind;
  int16_t exp_rate, gold_rate;  // tenths
  int16_t result_bgm;
  void fields(RowFields& f) {
    f("ctrl", ctrl)("id", id).within(0)("rate", rate, 100);
    f.in("flag")("flg", flg).in("flag")("skip_flg", skip_flg)("eny", eny);
    f.in("battle background")("btl_bg", btl_bg);
    f.in("music")("bgm", bgm).within(0, 4)("rate_type", rate_type)("esc_kind", esc_kind);
    f.within(0)("exp_rate", exp_rate, 10).within(0)("gold_rate", gold_rate, 10);
    f.in("music")("result_bgm", result_bgm);
  }
};

// --- the generated dungeon

struct RogueLevelRow {
  int16_t start, eny, boss;  // from this level on; what enemies and bosses add to it
  void fields(RowFields& f) { f("start", start)("eny", eny)("boss", boss); }
};
struct RogueAreaRow {
  int16_t boss, eny, tileset, map;  // boss, eny: groups of formations
  void fields(RowFields& f) {
    f.in("formation group")("boss", boss).in("formation group")("eny", eny);
    f("tileset", tileset).in("map")("map", map);
  }
};
// How many objects of a kind lie on a floor: below max.
struct RogueObjectRow {
  int16_t rate, max, min;
  void fields(RowFields& f) { f("rate", rate)("max", max)("min", min); }
};
struct RogueChestRow {
  int16_t rate;
  void fields(RowFields& f) { f("rate", rate); }
};
// What a floor may hold, by kind.
struct RogueItemRow {
  enum Kind { Wpn, Armr, Ring, Mat, Skl, Aly, Job };
  static RogueItemRow of(int kind) {
    RogueItemRow row{};
    row.kind = kind;
    return row;
  }
  int kind;
  int16_t id, rate;
  bool normal, rare;  // the chests it may come from
  int16_t min, max;   // weapons and armour: the levels it is found on
  int16_t trend;      // the others: more likely early, always, more likely late
  void fields(RowFields& f) {
    f("id", id, -1)("rate", rate, 1);
    if (kind <= Mat) f("normal", normal, 1)("rare", rare);
    if (kind <= Armr) {
      f("min", min)("max", max, 999);
    } else {
      f("trend", trend, 1);
    }
  }
};
struct RogueSizeRow {
  int16_t start, floor_min, floor_max, w, h;  // from this level on: rooms, and the floor's cells
  void fields(RowFields& f) {
    f("start", start)("floor_min", floor_min)("floor_max", floor_max)("w", w)("h", h);
  }
};
struct RogueExitRow {
  int16_t map, locat, encnt_limit;
  void fields(RowFields& f) {
    f.in("map")("map", map).in("location", map)("locat", locat)("encnt_limit", encnt_limit);
  }
};
