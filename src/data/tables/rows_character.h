#pragma once
#include "data/tables/table.h"

struct CharacterRow {
  std::string name;
  int16_t type, lv;        // type: 0 human, 1 robot, above: a guest who doesn't fight
  Slots<int16_t, 9> sts;   // eChr_Sts
  int16_t exp;             // percent of the experience table
  Slots<int16_t, 4> grow;  // growth curves by eGrow_Sts, counted from 1
  Slots<int16_t, 4> ai;    // eAI_Type
  Slots<int16_t, 7> equip;
  int16_t atk_df_id;
  std::string effect, effect_parts_exchange;
  int16_t scale;  // percent
  void fields(RowFields& f) {
    f("name", name)("type", type).within(1)("lv", lv, 1);
    f.within(0)({"hp", "at", "df", "inteli", "spd", "cr", "cr_at", "split", "dodge"}, sts);
    f.within(0)("exp", exp, 100)({"grow_hp", "grow_at", "grow_df", "grow_inteli"}, grow, 1);
    f({"ai_def", "ai_heal", "ai_spt", "ai_jam"}, ai, 1).in("item")("equip", equip, -1);
    f("atk_df_id", atk_df_id, -1)
        .in("battle figure")
        .same("effect", effect)
        .within(1)("scale", scale, 100);
    f.same("effect_parts_exchange", effect_parts_exchange);
  }
};

// What a character learns by level, by owning a material or by a story flag.
struct CharacterSkillRow {
  int16_t id, chr_id, skl_id, sort, type, type_val;  // type: eChrSkl_Learn
  bool fix;
  int16_t fix_flg;
  void fields(RowFields& f) {
    f("id", id).in("character")("chr_id", chr_id, -1).in("skill")("skl_id", skl_id, -1);
    f("sort", sort)("type", type)("type_val", type_val)("fix", fix).in("flag")("fix_flg", fix_flg);
  }
};

struct LearningRow {
  int16_t id, sort, skl_id;
  void fields(RowFields& f) { f("id", id)("sort", sort).in("skill")("skl_id", skl_id, -1); }
};
