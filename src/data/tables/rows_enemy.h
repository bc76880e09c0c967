/*
 * Describes an enemy as one wide row with its growth, skills and actions nested inside.
 * EnemyRow::fields passes the nested types on in Slots, and their own fields methods name the
 * columns within an entry. arrange belongs after the rows are filled, since it sorts by the lv
 * that was read into the actions.
 */
#pragma once
#include <algorithm>

#include "data/tables/table.h"

struct EnemyRow {
  struct Growth {
    int16_t mul, curve;  // percent; row of the growth curve, counted from 1
    void fields(RowFields& f) { f("mul", mul, 100)("curve", curve, 1); }
  };
  struct Skill {
    int16_t id, ct, flg, flg_val, flg_unuse_id, motion;
    void fields(RowFields& f) {
      f.in("skill")("id", id, -1)("ct", ct)("flg", flg)("flg_val", flg_val, 100);
      f("flg_unuse_id", flg_unuse_id);
      f("motion", motion);
    }
  };
  struct Action {
    int16_t flg_id, skl, ct, tgt, lv;
    void fields(RowFields& f) {
      f.in("condition")("flg_id", flg_id, -1);
      f.in("skill")("skl", skl, -1)("ct", ct)("tgt", tgt)("lv", lv);
    }
  };

  int16_t mnstr_id, lv;
  std::string name, effect;
  Slots<Growth, 4> cor;   // eGrow_Sts_Enemy, for the rogue-like mode
  Slots<int32_t, 4> sts;  // eGrow_Sts_Enemy
  int16_t cr, cr_at, split, dodge;
  int16_t drop_id, drop_rate, drop_min, drop_max, drop_sub;
  bool drop_sub_enable;
  int16_t drop_psv, drop_psv_rate;  // an item as well
  int32_t exp, gold;
  Slots<int16_t, 5> rst_elem;  // eElem
  Slots<int16_t, 8> rst;       // eBuf from Stun to Bomb
  int16_t def_skl, def_motion;
  Slots<Skill, 4> skl;
  Slots<int16_t, 5> psv;
  int32_t x_cor_pos, y_cor_pos;  // hundredths
  int16_t scale;                 // hundredths
  Slots<int16_t, 4> ai;
  bool boss, quest;
  int16_t mnstr_release_id;
  Slots<Action, 3> act;  // the most urgent first
  void fields(RowFields& f) {
    f("mnstr_id", mnstr_id, -1).within(1)("lv", lv, 1)("name", name);
    // The names hp, at, df and spd serve twice, for the growth entries in cor and for the plain
    // numbers in sts. The numbers go one by one because hp has a lower limit of 1 and the others
    // 0. Their indexes must keep to the order of the names given for cor.
    f({"hp", "at", "df", "spd"}, cor).within(1)("hp", sts.all[0]).within(0)("at", sts.all[1]);
    f.within(0)("df", sts.all[2]).within(0)("spd", sts.all[3]);
    f("cr", cr)("cr_at", cr_at)("split", split)("dodge", dodge);
    f.in("item")("drop_id", drop_id, -1).within(0)("drop_rate", drop_rate);
    f.within(0)("drop_min", drop_min, 1)
        .within(0)("drop_max", drop_max, 1)("drop_sub", drop_sub)("drop_sub_enable",
                                                                  drop_sub_enable);
    f.in("item")("drop_psv", drop_psv, -1)("drop_psv_rate", drop_psv_rate);
    f.within(0)("exp", exp).within(0)("gold", gold);
    // Names and slots pair up by position, so swapping two names would store the resistances under
    // the wrong elements.
    f({"rst_normal", "rst_fever", "rst_water", "rst_iron", "rst_magnet"}, rst_elem);
    f({"rst_stun", "rst_elec", "rst_fire", "rst_freeze", "rst_oil", "rst_jamming", "rst_acid",
       "rst_bomb"},
      rst);
    f.in("skill")("def_skl", def_skl)("def_motion", def_motion)("skl", skl);
    f.in("passive")("psv", psv, -1).in("battle figure").same("effect", effect);
    f("x_cor_pos", x_cor_pos)("y_cor_pos", y_cor_pos).within(1)("scale", scale, 100);
    f({"ai_def", "ai_heal", "ai_spt", "ai_jam"}, ai, 1)("boss", boss)("quest", quest);
    f("mnstr_release_id", mnstr_release_id, -1)("act", act).reserved<int16_t>();
  }
  static void arrange(std::vector<EnemyRow>& rows) {
    // Sorts the three actions within an enemy and leaves the order of the enemies alone. With lv
    // 0, 5, 5 the second action comes first, then the third, then the first. An entry whose skl is
    // -1 takes part by its lv like the others.
    for (EnemyRow& row : rows)
      std::stable_sort(row.act.all.begin(), row.act.all.end(),
                       [](const Action& a, const Action& b) { return a.lv > b.lv; });
  }
};
