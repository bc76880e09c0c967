/*
 * Describes equipment, seven kinds in one type, and materials. For equipment, kind must be set
 * before fields runs, because it decides which columns are passed and is not a column itself; of
 * does that. Neither fields method passes id, so it has to be filled in separately.
 */
#pragma once
#include "data/tables/table.h"

// One row type for the seven kinds of equipment, which share most of their columns.
struct EquipmentRow {
  // The order matters: fields tests kind <= Wpn_G to pick Wpn, Armr, Ring and Wpn_G. A new kind
  // placed before Wpn_G would be given the eff columns too.
  enum Kind { Wpn, Armr, Ring, Wpn_G, Core, CPU, Idea };
  static EquipmentRow of(int kind) {
    // The empty braces zero the numbers, so members whose columns a kind skips hold a known value.
    // The skl of an Armr stays 0, for instance, not -1.
    EquipmentRow row{};
    row.kind = kind;
    return row;
  }

  struct Effect {
    int16_t type, val1, val2;  // eItemEff, its sub-type, the value
    void fields(RowFields& f) { f("type", type, -1)("val1", val1)("val2", val2); }
  };
  struct Influence {
    int16_t val;
    std::string rank;
    void fields(RowFields& f) { f("val", val).same("rank", rank); }
  };
  struct Skill {
    int16_t id, wpn, sp;  // wpn: eEqp_Idea_Wpn
    void fields(RowFields& f) { f.in("skill")("id", id, -1)("wpn", wpn)("sp", sp); }
  };

  int kind;
  int16_t id, album;
  std::string name, type;
  int16_t val, category;
  int32_t buy, sell;
  int16_t limit;
  Slots<Effect, 2> eff;
  Slots<Influence, 3> influence;  // eEqp_CPU_Sts
  std::string text, trs_text;
  int16_t icon;
  Slots<int16_t, 2> sort;  // eEqp_Sort
  std::string text_sp, text_change;
  int16_t skl, skl_chase, skl_chase_rate, skl_chase_dmg, tec_coefficient, skl_chase_max;
  int16_t attenuation, ct, cost, cellmap_id, cell_id;
  uint8_t lock_only;
  int16_t cool_time;
  Slots<Skill, 3> skills;
  int16_t psv_id;

  void fields(RowFields& f) {
    f("album", album)("name", name)("type", type)("val", val)("category", category);
    f.within(-1)("buy", buy)("sell", sell).reserved<int32_t>().within(0)("limit", limit, 99);
    if (kind <= Wpn_G) {
      f("eff", eff);
    } else {
      // Core, CPU and Idea have no eff columns, and the zeros from of would read as type 0. Both
      // entries get -1 instead, the value Effect::fields passes along with type.
      for (Effect& effect : eff.all) effect.type = -1;
    }
    if (kind == CPU) f({"atk", "def", "spd"}, influence);
    f("text", text)("trs_text", trs_text).in("icon")("icon", icon)("sort", sort);
    if (kind == Wpn || kind == Wpn_G) {
      f("text_sp", text_sp).in("skill")("skl", skl, -1).in("skill")("skl_chase", skl_chase, -1);
      f("skl_chase_rate", skl_chase_rate)("skl_chase_dmg", skl_chase_dmg);
      f("tec_coefficient", tec_coefficient)("skl_chase_max", skl_chase_max);
      f("attenuation", attenuation)("text_change", text_change);
    }
    // Wpn_G goes through the weapon block above as well, so it has both sets of columns.
    if (kind == Wpn_G) f("ct", ct)("cost", cost)("cellmap_id", cellmap_id)("cell_id", cell_id);
    if (kind == Idea) {
      // The column skl is a list of three entries here but a single number for weapons. No kind
      // reaches both branches, so the name stays unique within a row.
      f("lock_only", lock_only)("cool_time", cool_time)("skl", skills);
      f.in("passive")("psv_id", psv_id, -1);
    }
  }
};

struct MaterialRow {
  int16_t id, album, category;
  std::string name, text, short_text, type;
  int32_t buy, sell;  // sell: for special ammunition the flag that puts it on sale
  int16_t limit, skl_id, val, icon, sort;
  int32_t rogue_like;
  void fields(RowFields& f) {
    f("album", album, -1)("category", category)("name", name).within(-1)("buy", buy)("sell", sell);
    f.within(0)("limit", limit, 99)
        .in("skill")("skl_id", skl_id, -1)("val", val)
        .in("icon")("icon", icon);
    f("text", text)("short", short_text)("sort", sort)("type", type)("rogue_like", rogue_like);
  }
};
