/*
 * Describes a varnek with its stats, remodelling, first equipment and slots. Stats and remodel
 * entries have no names of their own in the row; the lists in VarnekRow::fields tie them to
 * columns by position.
 */
#pragma once
#include "data/tables/table.h"

struct VarnekRow {
  struct Remodel {
    int16_t add, stress, gold, gold_rate;  // per level; gold_rate: growth of gold in percent
    void fields(RowFields& f) {
      f("add", add)("stress", stress)("gold", gold)("gold_rate", gold_rate);
    }
  };
  // Serves both idea and psv, so id is not tied to one table here.
  struct Slot {
    int16_t id;
    bool open;
    void fields(RowFields& f) { f("id", id, -1)("open", open); }
  };

  std::string name, effect, parts, flavor;
  Slots<int16_t, 11> sts;     // eVnk_Sts from ATK to Remodel_max
  Slots<Remodel, 4> remodel;  // eVnk_Remodel_Type
  int16_t remodel_mag_limit, init_main, init_sub, init_core, init_cpu;
  Slots<Slot, 3> idea, psv;
  // Unsigned, so it reaches 65535, a factor of 655.35, where int16_t would end at 327.67.
  uint16_t scale;  // hundredths
  Slots<int16_t, 4> ai;
  Slots<int16_t, 3> sub;  // bonus to ATK, DEF and SPD
  void fields(RowFields& f) {
    f("name", name);
    // The eleven names must stay in the order of eVnk_Sts.
    f({"atk", "def", "spd", "cr", "cr_at", "resist", "dodge", "mag", "cost", "remodel_init",
       "remodel_limit"},
      sts);
    f({"atk_remodel", "def_remodel", "spd_remodel", "mag_remodel"}, remodel);
    f("remodel_mag_limit", remodel_mag_limit)("init_main", init_main, -1)("init_sub", init_sub, -1);
    f("init_core", init_core, -1)("init_cpu", init_cpu, -1)("idea", idea)("psv", psv);
    f.in("battle figure").same("effect", effect)("scale", scale, 100).same("parts", parts);
    f({"ai_def", "ai_heal", "ai_spt", "ai_jam"}, ai, 1)({"sub_atk", "sub_def", "sub_spd"}, sub);
    f("flavor", flavor);
  }
};
