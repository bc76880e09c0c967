/*
 * Holds the names of the game's content in tables and turns an index into a name, a file name or a
 * path. The constructor splits each list at its blanks, so a name's place in the list is its
 * index, counted from 0. GetDataName checks the range for the other two lookups, which build their
 * results from the name it returns. Inserting, removing or reordering a name shifts the index of
 * all that follow it in the table, so whoever uses those numbers has to change along with it.
 */
#include "data/asset_names.h"

#include <sstream>

// Music and sounds are loaded by the number in front of their description.

const AssetNameTable kBgmNames("", R"(
  bgm00_title bgm01_battle1 bgm02_battle1_end bgm03_battle2 bgm04_battle2_end bgm05_battle3
  bgm06_battle3_end bgm07_doukutu1 bgm08_doukutu2 bgm09_end bgm10_gameover bgm11_levelup bgm12_map
  bgm13_mati bgm14_sad bgm15_sora bgm16_umi bgm17_urusura bgm18_uta bgm19_uta2 bgm20_op)");

// Here the number in a name equals its index, from se000 at 0 to se116 at 116, and GetResPath
// relies on this for the indices it picks out. A new sound therefore belongs at the end, under the
// next number. The descriptions must not contain blanks, or they would fall apart into two
// entries; the brackets, as in se104_雨音(Loop), follow without one.
const AssetNameTable kSeNames("", R"(
  se000 se001 se002_決定 se003_購入 se004_強化 se005_獲得 se006_セーブ確定 se007_クエスト解放
  se008_レベルアップ se009_歩く se010_走る se011_エンカウント se012_味方フェーズ se013_敵フェーズ
  se014_打撃1 se015_打撃2 se016_打撃3 se017_打撃4 se018_打撃5 se019_素振り1 se020_素振り2
  se021_素振り3 se022_素振り4 se023_素振り5 se024_素振り6 se025_素振り7 se026_素振り8
  se027_素振り9 se028_メカニック1 se029_メカニック2 se030_メカニック3 se031_メカニック4
  se032_メカニック5 se033_斬撃1 se034_斬撃2 se035_真空波1 se036_真空波2 se037_真空波3
  se038_真空波4 se039_真空波5 se040_真空波6 se041_ジェット1 se042_ジェット2 se043_ジェット3
  se044_飛散1 se045_飛散2 se046_飛散3 se047_炎 se048_爆発1 se049_爆発2 se050_発砲1 se051_発砲2
  se052_地響き se053_落雷1 se054_落雷2 se055_溜める se056_光1 se057_光2 se058_光3 se059_呪い
  se060_ダッシュ se061_プラズマ1 se062_プラズマ2 se063_プラズマ3 se064_メカ打撃1 se065_メカ打撃2
  se066_メカ打撃3 se067_メカ打撃4 se068_ビット1 se069_ビット2 se070_闇1 se071_闇2 se072_闇3
  se073_闇4 se074_闇5 se075_アラート se076_風 se077_着水 se078_銃声1 se079_銃声2 se080_銃声3
  se081_銃声4 se082_銃声5 se083_装填 se084_鞭1 se085_鞭2 se086_羽ばたき se087_ジャングル
  se088_飛空艇 se089_刻印消失 se090_パッシブ発動 se091_回復 se092_バフ1 se093_バフ2 se094_デバフ
  se095_閃き se096_cursor se097_ラスボス変身 se098_クリティカル演出 se099_刻印付与 se100_大歓声
  se101_鳴き声(コウモリ) se102_鳴き声(獣1) se103_鳴き声(獣2) se104_雨音(Loop) se105_吹雪(Loop)
  se106_虫の音(Loop) se107_波の音(Loop) se108_笑い声 se109_落下 se110_ヴァルネク移動
  se111_設計図破壊 se112_水槽 se113_ラスボス咆哮 se114_エンディング山道 se115_ボンバー暴走 se116_霧笛)");

// The numbers in these names don't give the index: they have gaps, and several series follow each
// other. battle_gun04_Control is at 16 and battle_gun06_Control at 17, for example, because there
// is no battle_gun05_Control between them.
const AssetNameTable kEff_Names("Effects_", R"(
  __critical_Control 00battle_status_Control 00break_Control 00passive_Control
  battle_atk01_Control battle_atk02_Control battle_atk03_Control battle_atk04_Control
  battle_atk05_Control battle_buff01_Control battle_buff02_Control battle_dark01_Control
  battle_fire01_Control battle_gun01_Control battle_gun02_Control battle_gun03_Control
  battle_gun04_Control battle_gun06_Control battle_gun07_Control battle_heal01_Control
  battle_heal02_Control battle_heal03_Control battle_knuckle01_Control battle_knuckle02_Control
  battle_knuckle03_Control battle_knuckle04_Control battle_knuckle05_Control battle_liquid_Control
  battle_magic01_Control battle_magic02_Control battle_magic04_Control battle_magic05_Control
  battle_magic06_Control battle_magic07_Control battle_magic09_Control battle_magic11_Control
  battle_melt_Control battle_monster01_Control battle_monster02_Control battle_monster03_Control
  battle_monster04_Control battle_status01_Control battle_status02_Control battle_status03_Control
  battle_status04_Control battle_status05_Control battle_status06_Control battle_status07_Control
  battle_status08_Control battle_status09_Control battle_status10_Control battle_status11_Control
  battle_thunder01_Control battle_thunder02_Control battle_u_fire01_Control
  battle_u_fire02_Control battle_water01_Control battle_water02_Control battle_water04_Control
  battle_web_Control battle_wind01_Control battle_wind02_Control ef_spark_Control
  eff_D04_fog_Control eff_dark_Control eff_fog_Control eff_leaf_Control eff_leafshadow_Control
  eff_room_Control eff_shine_Control eff_sun_Control ev_10_firesmoke_Control ev_emote_Control
  ev_filter_Control ev_houdai_Control ev_rock_Control ev_shake_Control ev_siropan_explo_Control
  ev_thunder_Control ev_WR_right_Control event_hunakui_Control none_Control OP_ef_Control
  OP_ef_ss_Control sysUI_encount_Control warp_ef_Control weather_bird_Control weather_dust_Control
  weather_fog2_Control weather_lava_Control weather_overworld_Control weather_rainstorm_Control
  weather_sandstorm_Control weather_snowstorm_Control weather_sunlight_Control
  weather_wind_Control z_battle_temp_0_Control z_battle_temp_1_Control z_battle_temp_2_Control
  z_battle_temp_3_Control z_battle_temp_4_Control z_battle_temp_5_Control)");

// The chr_main series is split. Numbers 00 to 03 are at the indices 9 to 12, right after the nine
// chr_varnek names, but 04 to 15 come at the very end, behind the enemies. Adding 9 to the number
// thus works for the first four only: index 13 is enemy_alligator_01_Control. Moving the later
// ones up would shift every enemy.
const AssetNameTable kEffEnemy_Names("Effects_Enemy_", R"(
  chr_varnek_00_Control chr_varnek_01_Control chr_varnek_02_Control chr_varnek_03_Control
  chr_varnek_04_Control chr_varnek_05_Control chr_varnek_06_Control chr_varnek_07_Control
  chr_varnek_08_Control chr_main_00_Control chr_main_01_Control chr_main_02_Control
  chr_main_03_Control enemy_alligator_01_Control enemy_alligator_02_Control
  enemy_alligator_03_Control enemy_alligator_04_Control enemy_alligator_05_Control
  enemy_bigpan_01_Control enemy_bigpan_02_Control enemy_bigpan_03_Control enemy_bit_01_Control
  enemy_bit_02_Control enemy_bit_03_Control enemy_bit_04_Control enemy_bit_05_Control
  enemy_bit_06_Control enemy_boar_01_Control enemy_boar_02_Control enemy_boar_03_Control
  enemy_bug_01_Control enemy_bug_02_Control enemy_doll_01_Control enemy_doll_02_Control
  enemy_doll_03_Control enemy_dragonfly_01_Control enemy_dragonfly_02_Control
  enemy_velna_01_Control enemy_ghost_01_Control enemy_ghost_02_Control enemy_ghost_03_Control
  enemy_ghost_04_Control enemy_varnekA_01_Control enemy_varnekA_02_Control
  enemy_varnekA_03_Control enemy_varnekB_01_Control enemy_varnekB_02_Control
  enemy_varnekB_03_Control enemy_varnekC_01_Control enemy_varnekC_02_Control
  enemy_varnekC_03_Control enemy_varnekD_01_Control enemy_varnekD_02_Control
  enemy_varnekE_01_Control enemy_varnekE_02_Control enemy_varnekE_03_Control
  enemy_varnekE_04_Control enemy_humanA_01_Control enemy_humanA_02_Control enemy_humanA_03_Control
  enemy_humanA_04_Control enemy_humanB_01_Control enemy_humanB_02_Control enemy_humanC_01_Control
  enemy_humanC_02_Control enemy_humanC_03_Control enemy_hunakui_01_Control
  enemy_hunakui_02_Control enemy_insect_01_Control enemy_insect_02_Control enemy_kurage_01_Control
  enemy_kurage_leg_01_Control enemy_lastbossA_01_Control enemy_lastbossA_02_Control
  enemy_lastbossB_01_Control enemy_lastbossB_02_Control enemy_mechA_01_Control
  enemy_mechA_02_Control enemy_mechB_01_Control enemy_mechB_02_Control enemy_mechC_01_Control
  enemy_mechC_02_Control enemy_mountain_01_Control enemy_mountain_02_Control
  enemy_oogumo_01_Control enemy_oogumo_02_Control enemy_pantyo_01_Control enemy_pantyo_02_Control
  enemy_pantyo_03_Control enemy_pantyo_04_Control enemy_saboten_01_Control
  enemy_saboten_02_Control enemy_saboten_03_Control enemy_smog_01_Control enemy_smog_02_Control
  enemy_snails_01_Control enemy_snails_02_Control enemy_snails_03_Control enemy_snails_04_Control
  enemy_spider_01_Control enemy_spider_02_Control enemy_wolf_01_Control enemy_wolf_02_Control
  enemy_wolf_03_Control enemy_wolf_04_Control enemy_worm_01_Control enemy_worm_02_Control
  enemy_worm_03_Control enemy_worm_04_Control chr_main_04_Control chr_main_05_Control
  chr_main_06_Control chr_main_07_Control chr_main_08_Control chr_main_09_Control
  chr_main_10_Control chr_main_11_Control chr_main_12_Control chr_main_13_Control
  chr_main_14_Control chr_main_15_Control)");

// Index 0 is title_Control and index 1 title_en_Control.
const AssetNameTable kEffTitle_Names("Effects_Title_", R"(
  title_Control title_en_Control)");

// Two series of 32 pictures, then the title: btl_bg_e_00 starts at 0, btl_bg_p_00 at 32, and
// title_bg is at 64. The picture btl_bg_p_05 is thus found at 32 + 5 = 37.
const AssetNameTable kTexture_Names("Texture_", R"(
  btl_bg_e_00 btl_bg_e_01 btl_bg_e_02 btl_bg_e_03 btl_bg_e_04 btl_bg_e_05 btl_bg_e_06 btl_bg_e_07
  btl_bg_e_08 btl_bg_e_09 btl_bg_e_10 btl_bg_e_11 btl_bg_e_12 btl_bg_e_13 btl_bg_e_14 btl_bg_e_15
  btl_bg_e_16 btl_bg_e_17 btl_bg_e_18 btl_bg_e_19 btl_bg_e_20 btl_bg_e_21 btl_bg_e_22 btl_bg_e_23
  btl_bg_e_24 btl_bg_e_25 btl_bg_e_26 btl_bg_e_27 btl_bg_e_28 btl_bg_e_29 btl_bg_e_30 btl_bg_e_31
  btl_bg_p_00 btl_bg_p_01 btl_bg_p_02 btl_bg_p_03 btl_bg_p_04 btl_bg_p_05 btl_bg_p_06 btl_bg_p_07
  btl_bg_p_08 btl_bg_p_09 btl_bg_p_10 btl_bg_p_11 btl_bg_p_12 btl_bg_p_13 btl_bg_p_14 btl_bg_p_15
  btl_bg_p_16 btl_bg_p_17 btl_bg_p_18 btl_bg_p_19 btl_bg_p_20 btl_bg_p_21 btl_bg_p_22 btl_bg_p_23
  btl_bg_p_24 btl_bg_p_25 btl_bg_p_26 btl_bg_p_27 btl_bg_p_28 btl_bg_p_29 btl_bg_p_30 btl_bg_p_31
  title_bg)");

// The 26 chara_mob names come first, so a chara_npc is found at 26 plus its number: chara_npc_10
// is at 36. The last entry, subchara_format, is at 62.
const AssetNameTable kXmlAnim_4_Names("XmlAnim_4_", R"(
  chara_mob_00 chara_mob_01 chara_mob_02 chara_mob_03 chara_mob_04 chara_mob_05 chara_mob_06
  chara_mob_07 chara_mob_08 chara_mob_09 chara_mob_10 chara_mob_11 chara_mob_12 chara_mob_13
  chara_mob_14 chara_mob_15 chara_mob_16 chara_mob_17 chara_mob_18 chara_mob_19 chara_mob_20
  chara_mob_21 chara_mob_22 chara_mob_23 chara_mob_24 chara_mob_25 chara_npc_00 chara_npc_01
  chara_npc_02 chara_npc_03 chara_npc_04 chara_npc_05 chara_npc_06 chara_npc_07 chara_npc_08
  chara_npc_09 chara_npc_10 chara_npc_11 chara_npc_12 chara_npc_13 chara_npc_14 chara_npc_15
  chara_npc_16 chara_npc_17 chara_npc_18 chara_npc_19 chara_npc_20 chara_npc_21 chara_npc_22
  chara_npc_23 chara_npc_24 chara_npc_25 chara_npc_26 chara_npc_27 chara_npc_28 chara_npc_29
  chara_npc_30 chara_npc_31 chara_npc_32 chara_npc_33 chara_npc_34 chara_npc_35 subchara_format)");

// Nine chara_varnek names, then nine chara_main names, so chara_main_03 is at 9 + 3 = 12;
// mainchara_format closes the list at 18.
const AssetNameTable kXmlAnim_8_Names("XmlAnim_8_", R"(
  chara_varnek_00 chara_varnek_01 chara_varnek_02 chara_varnek_03 chara_varnek_04 chara_varnek_05
  chara_varnek_06 chara_varnek_07 chara_varnek_08 chara_main_00 chara_main_01 chara_main_02
  chara_main_03 chara_main_04 chara_main_05 chara_main_06 chara_main_07 chara_main_08
  mainchara_format)");

// The five obj names push other_chara back by 5: other_chara_07 is at 12. The three single names
// follow at 20 to 22.
const AssetNameTable kXmlAnim_Other_Names("XmlAnim_Other_", R"(
  obj_00 obj_01 obj_02 obj_03 obj_04 other_chara_00 other_chara_01 other_chara_02 other_chara_03
  other_chara_04 other_chara_05 other_chara_06 other_chara_07 other_chara_08 other_chara_09
  other_chara_10 other_chara_11 other_chara_12 other_chara_13 other_chara_14 other_format
  other_roguelike party_chara)");

// The tables above are built while the program starts, so static objects of other source files
// must not depend on them in their own constructors. The prefix is kept as a pointer and has to
// outlive the table, as a string literal does.
AssetNameTable::AssetNameTable(const char* prefix, const char* list) : prefix_(prefix) {
  std::istringstream words(list);
  // Reading by words skips line breaks and indentation, so the lists may be wrapped freely.
  // Duplicates are kept and take up an index each.
  for (std::string name; words >> name;) names_.push_back(name);
}

// An index outside the table gives an empty name instead of an error, so callers can pass one on
// unchecked and test the result.
std::string AssetNameTable::GetDataName(int index) const {
  return index >= 0 && index < GetLength() ? names_[index] : "";
}

std::string AssetNameTable::GetFileName(int index) const {
  std::string name = GetDataName(index);
  // Without this an index outside the table would come back as the bare prefix, which looks like a
  // real file name.
  if (name.empty()) return name;
  // With a prefix the whole name is appended: index 64 of the textures gives Texture_title_bg.
  // With an empty one, only the part before the first underscore counts, so bgm07_doukutu1 becomes
  // bgm07. A name without an underscore, such as se000, stays whole, since substr takes everything
  // when find has no match.
  return *prefix_ ? prefix_ + name : name.substr(0, name.find('_'));
}

// Compares addresses, so only the table kSeNames itself qualifies; a copy of it would get no path.
std::string AssetNameTable::GetResPath(int index) const {
  // The sounds of buttons are there before any content is.
  bool builtIn = this == &kSeNames && (index == 0 || index == 1 || index == 96);
  // Unlike GetFileName, this keeps the description: index 96 gives SE/se096_cursor. An empty
  // result tells the caller that there is no built-in path for this entry.
  return builtIn ? "SE/" + GetDataName(index) : "";
}
