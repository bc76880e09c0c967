/*
 * Gathers the master tables in one struct, each member pairing a row type with a description of
 * where and how its rows are read. The description holds a number, a name and a reading mode, and
 * for some tables also the name of the table whose script carries them. Declaration order is load
 * order, so moving a member changes more than the layout of the struct.
 */
#pragma once
#include "data/tables/rows_battle.h"
#include "data/tables/rows_character.h"
#include "data/tables/rows_encounter.h"
#include "data/tables/rows_enemy.h"
#include "data/tables/rows_item.h"
#include "data/tables/rows_map.h"
#include "data/tables/rows_shop.h"
#include "data/tables/rows_skill.h"
#include "data/tables/rows_story.h"
#include "data/tables/rows_tuning.h"
#include "data/tables/rows_varnek.h"

// Half of the game includes this file; the code of the tables is made once, in master_tables.cpp.
extern template class Table<ActionConditionRow>;
// These declarations keep each including file from instantiating the table's code itself. A new
// row type needs a line here and its explicit instantiation in master_tables.cpp; with only the
// line here, linking fails.
extern template class Table<ActionRuleRow>;
extern template class Table<BattleBackgroundRow>;
extern template class Table<BattleEventRow>;
extern template class Table<CharacterRow>;
extern template class Table<CharacterSkillRow>;
extern template class Table<ConstantRow>;
extern template class Table<EffectRow>;
extern template class Table<EncounterAreaRow>;
extern template class Table<EncounterRow>;
extern template class Table<EnemyRow>;
// One line per row type is enough, however many tables use it: this one serves all seven of m_eqp.
extern template class Table<EquipmentRow>;
extern template class Table<EscapeRow>;
extern template class Table<ExpRow>;
extern template class Table<GachaRow>;
extern template class Table<GachaTableRow>;
extern template class Table<GrowEnemyRow>;
extern template class Table<GrowRow>;
extern template class Table<LearningRow>;
extern template class Table<LightRow>;
extern template class Table<MapEffectListRow>;
extern template class Table<MapEffectRow>;
extern template class Table<MapIconRow>;
extern template class Table<MapRow>;
extern template class Table<MapTextRow>;
extern template class Table<MaterialRow>;
extern template class Table<MonsterRow>;
extern template class Table<OverlayRow>;
extern template class Table<PassiveRow>;
extern template class Table<PersonRow>;
extern template class Table<QuestRow>;
extern template class Table<RogueAreaRow>;
extern template class Table<RogueChestRow>;
extern template class Table<RogueExitRow>;
// Likewise shared by the seven tables of m_rogue_item.
extern template class Table<RogueItemRow>;
extern template class Table<RogueLevelRow>;
extern template class Table<RogueObjectRow>;
extern template class Table<RogueSizeRow>;
extern template class Table<ShopRow>;
extern template class Table<SkillRow>;
extern template class Table<StoryRow>;
extern template class Table<TileSetRow>;
extern template class Table<TipRow>;
extern template class Table<TreasureRow>;
extern template class Table<VarnekRow>;
extern template class Table<WarpRow>;
extern template class Table<WindRow>;

// All master tables, in the order in which their scripts load. Tables without a script of their own
// are carried by another one.
struct MasterTables {
  // Must stay the first member. Members are initialized in the order of declaration, and every
  // table below takes this list in its constructor.
  std::vector<TableBase*> all;

  // The numbers say nothing about the order: 548 loads first, and 503 comes before 502.
  Table<ConstantRow> m_const{all, {548, "CONSTANT", Keyed}};
  // The name is given twice because the last argument, 1, can only be reached by filling the one
  // before it.
  Table<ExpRow> m_exp{all, {503, "EXP", Keyed, "EXP", 1}};
  Table<GrowRow> m_grow_up{all, {502, "GROW", CountedPart}};
  // Carried by the script of GROW, with which it shares the number 502. A carrier is declared
  // ahead of the tables it carries, here and further down.
  Table<GrowEnemyRow> m_grow_up_eny{all, {502, "GROW_ENEMY", Counted, "GROW"}};
  Table<CharacterRow> m_chr{all, {501, "CHARA_STATUS", Keyed}};
  // Carried by CHARA_STATUS although its number, 534, differs from the carrier's 501; the name
  // decides, not the number.
  Table<CharacterSkillRow> m_chr_skl{all, {534, "CHARA_SKL", Listed, "CHARA_STATUS"}};
  Table<LearningRow> m_learn{all, {535, "LEARNING", Listed, "CHARA_STATUS"}};
  Table<VarnekRow> m_vnk{all, {543, "VARNEK", Keyed}};
  // The index is the item kind and must equal the argument of EquipmentRow::of. It is not an
  // eEqp_Category: cores are m_eqp[4] here, while eEqp_Category::Core is 6.
  Table<EquipmentRow> m_eqp[7]{
      // by item kind; the key is the item identifier
      {all, {504, "WEAPON", Keyed}, EquipmentRow::of(0)},
      {all, {505, "ARMOR", Keyed, "ARMOR", 100}, EquipmentRow::of(1)},
      {all, {506, "RING", Keyed, "RING", 200}, EquipmentRow::of(2)},
      {all, {544, "VARNEK_WEAPON", Keyed, "VARNEK_WEAPON", 300}, EquipmentRow::of(3)},
      {all, {545, "CORE", Keyed, "CORE", 400}, EquipmentRow::of(4)},
      {all, {546, "CPU", Keyed, "CPU", 500}, EquipmentRow::of(5)},
      {all, {547, "IDEA", Keyed, "IDEA", 600}, EquipmentRow::of(6)}};
  // Continues the steps of 100 that the equipment above begins, after 600 for IDEA, though it has
  // a row type of its own and is no part of m_eqp.
  Table<MaterialRow> m_matl{all, {507, "MATERIAL", Keyed, "MATERIAL", 700}};
  Table<SkillRow> m_skl{all, {510, "SKILL", Keyed}};
  Table<PassiveRow> m_psv{all, {511, "PASSIVE", Keyed}};
  Table<EnemyRow> m_eny{all, {509, "ENEMY", Keyed}};
  // Its script also carries all the ROGUE tables that follow, so it stays ahead of them.
  Table<EncounterAreaRow> m_encnt_list{all, {524, "ENC_LIST", Listed}};
  // From here to m_rogue_exit the tables share the number 525 and differ by name and reading mode,
  // so a wrong name can't be noticed from the number.
  Table<RogueLevelRow> m_rogue_level{all, {525, "ROGUE_LEVEL", ListedSection, "ENC_LIST"}};
  Table<RogueAreaRow> m_rogue_area{all, {525, "ROGUE_AREA", MarkedSection, "ENC_LIST"}};
  Table<RogueObjectRow> m_rogue_obj{all, {525, "ROGUE_OBJECT", MarkedSection, "ENC_LIST"}};
  Table<RogueChestRow> m_rogue_trsr{all, {525, "ROGUE_CHEST", MarkedSection, "ENC_LIST"}};
  // The index has its own meaning and must equal the argument of RogueItemRow::of. It matches the
  // item kinds of m_eqp only for 0 to 2: index 3 is material here and VARNEK_WEAPON there.
  Table<RogueItemRow> m_rogue_item[7]{
      {all, {525, "ROGUE_WEAPON", MarkedSection, "ENC_LIST"}, RogueItemRow::of(0)},
      {all, {525, "ROGUE_ARMOR", MarkedSection, "ENC_LIST"}, RogueItemRow::of(1)},
      {all, {525, "ROGUE_RING", MarkedSection, "ENC_LIST"}, RogueItemRow::of(2)},
      {all, {525, "ROGUE_MATERIAL", MarkedSection, "ENC_LIST"}, RogueItemRow::of(3)},
      {all, {525, "ROGUE_PASSIVE", MarkedSection, "ENC_LIST"}, RogueItemRow::of(4)},
      {all, {525, "ROGUE_ALLY", MarkedSection, "ENC_LIST"}, RogueItemRow::of(5)},
      {all, {525, "ROGUE_JOB", MarkedSection, "ENC_LIST"}, RogueItemRow::of(6)}};
  Table<RogueSizeRow> m_rogue_map_range{all, {525, "ROGUE_SIZE", ListedSection, "ENC_LIST"}};
  // The only table read as Single; its neighbours are sections of several rows.
  Table<RogueExitRow> m_rogue_exit{all, {525, "ROGUE_EXIT", Single, "ENC_LIST"}};
  // Has a script of its own, unlike the ROGUE tables above, and isn't carried by ENC_LIST.
  Table<EncounterRow> m_encnt_tbl{all, {513, "ENCOUNT", Listed}};
  Table<PersonRow> m_npc{all, {523, "NPC_RES", Counted}};
  // MapWinds looks up rows here by the eff value of a wind, where -1 stands for no effect.
  Table<EffectRow> m_eff{all, {514, "EFFECT", Keyed}};
  Table<ShopRow> m_shop{all, {508, "SHOP", Marked}};
  Table<TreasureRow> m_trsr{all, {517, "TREASURE", Keyed}};
  Table<EscapeRow> m_esc{all, {533, "ESC_WARN", Listed}};
  Table<WarpRow> m_warp{all, {521, "WARP", Keyed}};
  Table<QuestRow> m_qst{all, {512, "QUEST", Keyed}};
  Table<OverlayRow> m_img_eff{all, {527, "IMG_EFF", Listed}};
  Table<LightRow> m_light{all, {528, "LIGHT", Listed}};
  Table<StoryRow> m_story{all, {529, "STORY", Listed}};
  Table<MonsterRow> m_mnstr{all, {530, "MONSTER_ALBUM", Listed}};
  Table<MapRow> m_map{all, {516, "MAP_DATA", Listed}};
  // Carried by the script of MAP_DATA, so it must stay below m_map.
  Table<TileSetRow> m_am_tile{all, {532, "TILESET", Listed, "MAP_DATA"}};
  Table<MapTextRow> m_map_text{all, {515, "MAP_TEXT", Listed}};
  Table<MapEffectRow> m_map_eff{all, {520, "MAP_EFF", Keyed}};
  Table<MapIconRow> m_map_icon{all, {522, "MAP_ICON", Counted}};
  // Separate from m_map_eff: this one is Listed under 539, that one Keyed under 520.
  Table<MapEffectListRow> m_map_eff_list{all, {539, "MAP_EFF_LIST", Listed}};
  Table<ActionConditionRow> m_act_flg{all, {536, "ACT_FLG", Keyed}};
  Table<ActionRuleRow> m_act_chr{all, {537, "ACT_CHR", Listed}};
  // The id a script passes to Wind_Create selects the row. Its cycle ids are indices into
  // LoadDataSO::m_wind_curves, so reordering those curves changes the winds.
  Table<WindRow> m_wind{all, {538, "WIND", Keyed}};
  Table<BattleEventRow> m_btl_evt{all, {540, "BTL_EVT", Listed}};
  Table<BattleBackgroundRow> m_btl_bg{all, {541, "BTL_BG", Listed}};
  Table<TipRow> m_tips{all, {542, "TIPS", Counted}};
  Table<GachaRow> m_gacha{all, {549, "GACHA", Listed}};
  // Loads from its own script after m_gacha, as no carrier is named.
  Table<GachaTableRow> m_gacha_tbl{all, {550, "GACHA_TBL", Listed}};
};
