#pragma once
#include <cstdint>
#include <string>

#include "progress/state_table.h"

// Everything the player has reached, as tables of numbers whose columns the constants name. The
// numbers of the columns and the widths of the cells are those of the save files.
struct PlayerState {
  // --- coded values
  struct eItem_Type {
    enum Value : int { None = -1, Wpn, Armr, Ring, Wpn_G, Core, CPU, Idea, Matl, Max, Psv };
  };
  struct eMatl_Get {
    enum Value : int { None, New, Old };
  };
  struct eChr_Sts {
    enum Value : int { HP, AT, DF, Inteli, Spd, CR, CR_AT, Split, Dodge, Cost };
  };
  struct eVnk_Sts {
    enum Value : int {
      BP,
      ATK,
      DEF,
      SPD,
      CR,
      CR_AT,
      Resist,
      Dodge,
      Magagine,
      Cost,
      Remodel,
      Remodel_max,
      Atk_Sub,
      None
    };
  };
  struct eSys_Move {
    enum Value : int { Pad, Touch };
  };
  struct eSys_Pad {
    enum Value : int { Fixed, Float };
  };
  struct eSys_Touch {
    enum Value : int { Click, Hold };
  };
  struct eSys_MinimapSize {
    enum Value : int { Small, Normal, Big };
  };
  struct eSys_PadSize {
    enum Value : int { Small, Normal, Big, Big_Ex };
  };
  struct eSys_LowMode {
    enum Value : int { ON, OFF };
  };

  // Given as an equipment row: an empty slot. Never stored.
  static constexpr int EQP_EMPTY = 9999;

  // --- characters and party
  enum : int {
    CHR_SH_LV,
    CHR_SH_ENTRY,
    CHR_SH_ACTIVE,
    CHR_SH_PARTY_LOCK,
    CHR_SH_EQUIP_SLOT_1,  // for a human: weapon, armour, ring, ridden Varnek
    CHR_SH_EQUIP_SLOT_7 = 10,
    CHR_SH_IDEA_CT_1,
    CHR_SH_IDEA_RELEASE_1 = 14,
    CHR_SH_ROCK_ATK = 17,
    CHR_SH_ROCK_DEF,
    CHR_SH_ROCK_SPD,
    CHR_SH_ROCK_MAG,
  };
  enum : int { CHR_I_EXP, CHR_I_HP };
  static constexpr int CHR_LEN = 16, PARTY_LEN = 12, CHR_EQUIP_LEN = 7, CHR_SLOT_VARNEK = 3;

  StateTable<int16_t, CHR_LEN, 40> m_chr_sh;
  StateTable<int32_t, CHR_LEN, 2> m_chr_i;
  StateTable<int16_t, PARTY_LEN> m_party_sh;
  StateTable<int32_t, 10> m_chr_skl_i;
  using LearnFlags = StateTable<int32_t, CHR_LEN, 10>;
  LearnFlags m_chr_skl_learn;  // not saved

  // --- inventory: by kind and row
  enum : int { ITEM_SH_CNT, ITEM_SH_NEW_FLG };
  static constexpr int E_ITEM_TYPE_LEN = 8, ITEM_SIZE = 100;

  StateTable<int16_t, E_ITEM_TYPE_LEN, ITEM_SIZE, 2> m_item_sh;

  // Totals of the effects of owned items: not saved, made when first asked for.
  bool m_item_eff_need_upd = true, m_item_eff_prev_rogue = false;
  StateTable<int32_t, 33> m_item_eff_vals;                // by eItemEff
  StateTable<int32_t, 10, 2> m_item_eff_matl_stack_vals;  // identifier and value
  StateTable<int32_t, 5> m_item_eff_elem_dmg_vals, m_item_eff_elem_rst_vals;
  StateTable<int32_t, 15, 2> m_item_eff_buf_rst_vals;  // identifier and value

  // --- Varnek
  enum : int {
    VNK_SH_ENTRY,
    VNK_SH_SERVER,  // who rides it or rode it last
    VNK_SH_EQUIP_MAIN,
    VNK_SH_EQUIP_SUB,
    VNK_SH_EQUIP_CORE,
    VNK_SH_EQUIP_CPU,
    VNK_SH_IDEA_RELEASE,  // these three repeat for each idea slot
    VNK_SH_IDEA_EQUIP,
    VNK_SH_IDEA_CT,
    VNK_SH_PSV_RELEASE = 20,
    VNK_SH_PSV_USE_SLOT = 25,
    VNK_SH_REMODEL_ATK = 30,
    VNK_SH_REMODEL_DEF,
    VNK_SH_REMODEL_SPD,
    VNK_SH_REMODEL_MAG,
    VNK_SH_MAP_ID,  // -1 while ridden, 999 when stored away
    VNK_SH_MAP_X,
    VNK_SH_MAP_Y,
    VNK_SH_BREAK,  // 1 is intact
  };
  enum : int { VNK_I_BP, VNK_I_ENDURANCE_LIMIT_OVER, VNK_I_X, VNK_I_Y };
  static constexpr int VNK_LEN = 10, VNK_SH_IDEA_SLOT = 3, VNK_SH_IDEA_LEN = 3, VNK_SH_PSV_LEN = 3;

  StateTable<int16_t, VNK_LEN, 40> m_vnk_sh;
  StateTable<int32_t, VNK_LEN, 10> m_vnk_i;

  // --- the game as a whole. Positions are world coordinates times 100,000.
  enum : int {
    USER_FIRST_PLAY,
    USER_PLAY_TIME = 4,
    USER_GOLD,
    USER_MAP_ID,
    USER_PLAYER_POS_X,
    USER_PLAYER_POS_Y,
    USER_PLAYER_DIR,
    USER_RIDER_ENABLE,
    USER_RIDER_TYPE,
    USER_RIDER_SETUP,
    USER_GOLD_TOTAL,
    USER_UMI_ENABLE,
    USER_UMI_POS_X,
    USER_UMI_POS_Y,
    USER_UMI_DIR,
    USER_SORA_ENABLE,
    USER_SORA_POS_X,
    USER_SORA_POS_Y,
    USER_SORA_DIR,
  };

  StateTable<int32_t, 30> m_user_i;
  // The next manual save restarts the cleared game at its fixed place. Not saved.
  bool m_user_clear_overwrite = false;

  // --- quests and story entries; the rows new to the map's tags are not saved
  enum : int { QST_BY_RELEASE, QST_BY_CLEAR, QST_BY_REWARD, QST_BY_NEW, QST_BY_STROY_NEW };
  static constexpr int QST_LENGTH = 100;

  StateTable<uint8_t, QST_LENGTH, 5> m_qst_by;
  int m_qst_new_release_p = -1, m_qet_new_clear_p = -1, m_story_new_release_p = -1;

  // --- chests, achievements, bestiary, box prizes
  enum : int { ACHV_KIND_I_ENY_KILL, ACHV_KIND_I_MAX_DMG };
  enum : int { ACHV_KIND_BIT_GET_PSV, ACHV_KIND_BIT_BUY_ITEM, ACHV_KIND_BIT_STRENGTH };
  enum : int { ACHV_KIND_ENY_ID, ACHV_KIND_ENY_KILL };
  enum : int { ACHV_KIND_SKL_ID, ACHV_KIND_SKL_USE_CNT };
  enum : int { SAVE_GACHA_I_INDEX, SAVE_GACHA_I_NUM };
  using Counters = StateTable<int16_t, 30, 2>;  // identifier and count

  StateTable<int32_t, 20> m_trsr_i;
  StateTable<int32_t, 2> m_achv_i;
  StateTable<int32_t, 3, 15> m_achv_bit;
  Counters m_achv_eny, m_achv_skl;
  StateTable<int32_t, 10> m_mnstr_i;
  StateTable<int16_t, 15, 2> m_Gacha_sh;
  int32_t m_Gacha_type = 0;
  bool m_Gacha_initflag = false;

  // --- the rogue-like run
  enum : int {
    ROUGE_ENABLE,
    ROUGE_STAGE_LEVEL,
    ROUGE_AREA_ID,
    ROUGE_TILE_ID,
    ROUGE_ESC_POS_X,  // the seed of the floor's layout, 0 none
    ROUGE_ESC_POS_Y,
    ROUGE_BOSS_ALIVE,
    ROUGE_START_POS_X,
    ROUGE_START_POS_Y,
    ROUGE_NEXT_POS_X,
    ROUGE_NEXT_POS_Y,
    ROUGE_ENCNT_CNT,
    ROGUE_BOSS_TBL,
    ROGUE_BOSS_ID_1,
    ROGUE_BOSS_ID_5 = 17,
    ROGUE_SCORE_ENY,
    ROGUE_SCORE_BOSS,
    ROGUE_ESCAPE,
  };
  enum : int {
    ROUGE_OBJ_TYPE,
    ROUGE_OBJ_ITEM_TYPE,
    ROUGE_OBJ_POS_X,
    ROUGE_OBJ_POS_Y,
    ROUGE_OBJ_ALIVE,
    ROUGE_OBJ_ID
  };
  enum : int {
    ROGUE_OBJ_TYPE_ITEM,
    ROGUE_OBJ_TYPE_RARE_ITEM,
    ROGUE_OBJ_TYPE_SKL,
    ROGUE_OBJ_TYPE_ALY,
    ROGUE_OBJ_TYPE_JOB,
    ROGUE_OBJ_TYPE_CHANGE_JOB,
    ROGUE_OBJ_TYPE_LENGTH
  };
  static constexpr int ROUGE_OBJ_LIMIT = 30;

  StateTable<int32_t, 21> m_rouge_i;
  StateTable<int32_t, ROUGE_OBJ_LIMIT, 6> m_rouge_obj;

  // --- system settings and slot summaries, shared by all games
  enum : int {
    SYS_FIRST_PLAY,
    SYS_MOVE_TYPE,
    SYS_PAD_TYPE,
    SYS_TOUCH_HOLD,
    SYS_LOCALE,
    SYS_BGM_MUTE = 6,
    SYS_SE_MUTE,
    SYS_BGM_VOLUME,
    SYS_SE_VOLUME,
    SYS_BTL_SPD,
    SYS_TALK_SPD,
    SYS_MINIMAP_SIZE,
    SYS_MINIMAP_ALPHA,
    SYS_PAD_ALPHA,
    SYS_PAD_SIZE,
    SYS_LOW_MODE,
    SYS_REVIEW_USED = 25,
    SYS_TAP_EFFECT,
    SYS_SAVE_SLOT_P,
    SYS_ROGUE_HIGHSCORE = 29,
    SYS_LOCALE_INIT,  // 0 while the language is still to be chosen
    SYS_LOCALE_NEXT_PLAY_SET,
    SYS_OP_SKIP_OK,
    SYS_GUIDE_SHOW = 37,
    SYS_RECORD_ENY_KILL,
  };
  enum : int {
    SLOT_I_ACTIVE,
    SLOT_I_MAP_ID,
    SLOT_I_GOLD,
    SLOT_I_ROGUE_LV,
    SLOT_I_TIME,
    SLOT_I_CLEAR
  };
  enum : int { SLOT_CHR_ID, SLOT_CHR_LEVEL, SLOT_CHR_VNK_ID };
  static constexpr int SLOT_LENGTH = 4, SLOT_CHR_LENGTH = 4;

  StateTable<int32_t, 50> m_sys_i;
  bool m_sys_minmap_changed = false, m_is_ride_off = false;  // notices, not saved
  StateTable<int32_t, SLOT_LENGTH, 6> m_slot_i;
  StateTable<int16_t, SLOT_LENGTH, SLOT_CHR_LENGTH, 3> m_slot_chr;
  StateTable<std::string, SLOT_LENGTH, SLOT_CHR_LENGTH> m_slot_chr_name;

  // --- what the files carry besides: their version, the table of their section sizes and a field
  // that travels along
  int32_t m_share_ver = 0, m_priv_ver = 0, m_share_reserved = 0;
  StateTable<int32_t, 20> m_share_size_temp;
  StateTable<int32_t, 70> m_priv_size;

  bool operator==(const PlayerState&) const = default;
};
