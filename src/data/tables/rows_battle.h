/*
 * Describes the rows battles draw on, from visual effects to the rules of automatic battle. A
 * fields method hands the members of a row to a RowFields under their column names. Two types also
 * have an arrange step for a whole vector of filled rows: one rewrites names, the other reorders
 * the rows.
 */
#pragma once
#include <algorithm>

#include "data/tables/table.h"

// A visual effect. Speed and scales are hundredths.
struct EffectRow {
  std::string prefab;
  int16_t action, speed;
  bool loop;
  int16_t scale_map, scale_btl;
  bool view_pos_y;
  int16_t layer, order;
  bool aspect_correct, minimap;
  void fields(RowFields& f) {
    f.in("effect file").same("prefab", prefab)("action", action)("speed", speed, 100)("loop", loop);
    f("scale_map", scale_map, 10000)("scale_btl", scale_btl, 25)("view_pos_y", view_pos_y);
    f("layer", layer)("order", order)("aspect_correct", aspect_correct)("minimap", minimap);
  }
  // Assets go by flat names.
  static void arrange(std::vector<EffectRow>& rows) {
    // Replaces all slashes, not just the first, so a/b/c becomes a_b_c. Names that differ only by
    // slash and underscore end up equal.
    for (EffectRow& row : rows) std::replace(row.prefab.begin(), row.prefab.end(), '/', '_');
  }
};

struct BattleEventRow {
  int16_t id;
  std::string eventer;
  void fields(RowFields& f) { f("id", id).in("battle script").same("eventer", eventer); }
};

struct BattleBackgroundRow {
  int16_t id, img, eff, eff_pos, eff_flg;
  void fields(RowFields& f) {
    f("id", id).in("battle picture")("img", img).in("effect")("eff", eff, -1);
    f("eff_pos", eff_pos, 4).in("flag")("eff_flg", eff_flg);
  }
};

struct ActionConditionRow {
  int16_t tgt, flg, flg_val;
  void fields(RowFields& f) { f("tgt", tgt)("flg", flg)("flg_val", flg_val); }
};

// What a character does on automatic battle, the most urgent first.
struct ActionRuleRow {
  int16_t chr_id, flg_id, skl, lv, tgt;
  void fields(RowFields& f) {
    f.in("character")("chr_id", chr_id).in("condition")("flg_id", flg_id);
    f.in("skill")("skl", skl)("lv", lv)("tgt", tgt);
  }
  static void arrange(std::vector<ActionRuleRow>& rows) {
    // Sorts across all characters, so the rows of one chr_id need not lie together. Rows with
    // equal lv keep their order: lv 1, 3, 3 gives the second, third, then first row.
    std::stable_sort(rows.begin(), rows.end(),
                     [](const ActionRuleRow& a, const ActionRuleRow& b) { return a.lv > b.lv; });
  }
};
