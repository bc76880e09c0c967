/*
 * Describes active skills and passives, both built from nested entries. A row passes its own
 * columns and hands over its Slots of effects, views or conditions, whose fields methods name the
 * columns inside an entry. Links to visual effects, icons and further skills are plain numbers,
 * and in names the table they count in.
 */
#pragma once
#include "data/tables/table.h"

struct SkillRow {
  struct Effect {
    int16_t type, tgt, flg, flg_val, flg_tgt, tgt_type, rate, turn;
    // These values are 32 bits wide, while the val of the skill itself has 16 bits and ends at
    // 32767.
    Slots<int32_t, 3> val;
    int16_t power_sts, power_sts_val;
    void fields(RowFields& f) {
      f("type", type)("tgt", tgt)("flg", flg, 1)("flg_val", flg_val)("flg_tgt", flg_tgt);
      f("tgt_type", tgt_type)("rate", rate, 100)("turn", turn)("val", val);
      f("power_sts", power_sts, -1)("power_sts_val", power_sts_val);
    }
  };
  struct View {
    int16_t id;
    bool once;
    int16_t delay;
    bool miss_shot;
    void fields(RowFields& f) {
      f.in("effect")("id", id, -1)("once", once)("delay", delay)("miss_shot", miss_shot);
    }
  };

  std::string name, text, text_sp, dmg;
  int16_t use_flg, use_flg_val, type, calc;
  Slots<int16_t, 3> val;
  int16_t power_sts, power_sts_val, hit, elem, hit_rate, range;
  int16_t pent, pent_flg, pent_flg_val, pent_flg_tgt, cr;
  bool dodge_disable;
  Slots<Effect, 2> eff;
  // A number in the effect table, as View::id is. The entries of eff are data nested in this row
  // and not such numbers.
  int16_t eff_id;
  bool eff_one_draw;
  Slots<View, 2> view;  // the visual effects of eff
  int16_t derive_id, derive_flg, derive_flg_val;
  bool derive_name_show;
  int16_t icon, derive_wait, view_power;
  bool add_eff_hit, derive_reset_tgt, aly_auto_use;
  // The columns have an order of their own: text and text_sp come after icon here, though they are
  // declared near the top. Go by this sequence, not by the members, when matching a row to its
  // columns.
  void fields(RowFields& f) {
    f("name", name)("use_flg", use_flg, 1)("use_flg_val", use_flg_val)("type", type)("calc", calc);
    f("val", val)("power_sts", power_sts, -1)("power_sts_val", power_sts_val)("hit", hit, 1);
    f("elem", elem)("hit_rate", hit_rate, 100)("range", range)("pent", pent, -1);
    f("pent_flg", pent_flg)("pent_flg_val", pent_flg_val)("pent_flg_tgt", pent_flg_tgt)("cr", cr);
    f("dodge_disable", dodge_disable)("eff", eff).in("effect")("eff_id", eff_id);
    f("eff_one_draw", eff_one_draw);
    // derive_id counts in the skill table itself, so one skill can lead to another. in covers just
    // the column after it, which leaves derive_flg a plain number.
    f("view", view).in("skill")("derive_id", derive_id, -1)("derive_flg", derive_flg);
    f("derive_flg_val", derive_flg_val)("derive_name_show", derive_name_show);
    f.in("icon")("icon", icon)("text", text)("text_sp", text_sp);
    f("derive_wait", derive_wait)("view_power", view_power);
    f("dmg", dmg)("add_eff_hit", add_eff_hit)("derive_reset_tgt", derive_reset_tgt);
    f("aly_auto_use", aly_auto_use);
  }
};

struct PassiveRow {
  struct Condition {
    int16_t tgt, tgt_type, kind, val;
    void fields(RowFields& f) { f("tgt", tgt)("tgt_type", tgt_type)("kind", kind)("val", val); }
  };
  struct Effect {
    int16_t type, tgt, rate, turn;
    Slots<int32_t, 3> val;
    int16_t pwr_sts, pwr_sts_val;
    bool dup, remove;
    int16_t eff_id;
    bool eff_once;
    int16_t delay;
    void fields(RowFields& f) {
      f("type", type)("tgt", tgt)("rate", rate, 100)("turn", turn)("val", val);
      f("pwr_sts", pwr_sts, -1)("pwr_sts_val", pwr_sts_val)("dup", dup)("remove", remove);
      f.in("effect")("eff_id", eff_id, -1)("eff_once", eff_once)("delay", delay);
    }
  };

  int16_t album;
  std::string name, text;
  int16_t tim, tim_val;
  // Two whole conditions of four numbers, unlike the flg of SkillRow::Effect, which is a single
  // number.
  Slots<Condition, 2> flg;
  int16_t flg_multiple, cnt, ct;
  Slots<Effect, 2> eff;
  int16_t icon;
  bool view_once, stop_proc, sitn_show;
  int16_t need_sp;
  Slots<int16_t, 3> sort;
  bool view_skip;
  // flg and eff are passed as whole groups, so a change to Condition or Effect alters the columns
  // of both their entries.
  void fields(RowFields& f) {
    f("album", album)("name", name)("tim", tim)("tim_val", tim_val)("flg", flg);
    f("flg_multiple", flg_multiple)("cnt", cnt)("ct", ct)("eff", eff)("text", text);
    f.in("icon")("icon", icon)("view_once", view_once)("stop_proc", stop_proc);
    f("sitn_show", sitn_show)("need_sp", need_sp)("sort", sort, -1)("view_skip", view_skip);
  }
};
