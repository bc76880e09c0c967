/*
 * Fixes limits, sizes, identifiers and names as constants, while the functions at the end pick a
 * cursor sound and build text colours. Some names share a value: 170 is both ENY_ID_DEAD_CANCEL
 * and ENY_ID_TOP_ORDER_CANCEL_0, and 3 is both CHR_LEARN_USER_ID and CHR_ROCK_ID, so a test for
 * one also catches the other. The additions for the battle order are far larger than the speed
 * limits of 9999 and so outweigh a difference in speed: 500000 + 0 still beats 9999. The reminders
 * come after 3, 7 and 31 days.
 */
#pragma once
#include <array>

#include "core/story_flags.h"
#include "engine/base/math.h"

// Numbers and names that code gives a fixed meaning.
namespace ConstantName {

// --- limits of the player state
constexpr int GOLD_MAX = 99999999, PLAY_TIME_MAX = 3599999, RECORD_ENEMY_KILL_MAX = 99999,
              ROGUE_SCORE_TOTAL_MAX = 9999999, ROGUE_SCORE_BOSS_MAX = 100000;

// --- sizes
constexpr int CHR_MAX_LEN = 16, PARTY_MAX_LEN = 12, BATTLE_MAX_LEN = 4, VNK_MAX_LEN = 10,
              PSV_LEN = 5, SKL_USE_LEN = 4, VNK_IDEA_SLOT = 3, VNK_IDEA_SKL_SLOT = 2;

// --- character limits
constexpr int CHR_LV_MAX = 99, CHR_HP_MAX = 99999, CHR_SP_MAX = 999, CHR_SP_LIMIT_MAX_DEFAULT = 100,
              CHR_PHYSICAL_MAX = 9999, CHR_AT_MAX = 9999, CHR_DF_MAX = 9999, CHR_SPD_MAX = 9999,
              CHR_INTELLI_MAX = 9999, CHR_TEC_MAX = 9999, CHR_SPLIT_MAX = 100, CHR_DODGE_MAX = 100,
              CHR_CR_MAX = 100, CHR_CR_AT_MAX = 999, CHR_STAMINA_MAX = 100, CHR_RST_MAX = 100;

// --- Varnek limits
constexpr int VNK_BP_MAX = 99999, VNK_ATK_MAX = 99999, VNK_DEF_MAX = 99999, VNK_SPD_MAX = 9999,
              VNK_SPILIT_MAX = 100, VNK_DODGE_MAX = 100, VNK_CR_MAX = 100, VNK_CR_AT_MAX = 999,
              VNK_RST_MAX = 100, VNK_MAG_MAX = 20;

// --- enemies
constexpr int ENY_HP_MAX = 99999, ENY_ID_DEAD_CANCEL = 170, ENY_ID_TOP_ORDER_CANCEL_0 = 170,
              ENY_ID_TOP_ORDER_CANCEL_1 = 171, ENY_ID_TOP_ORDER_CANCEL_2 = 172,
              ENY_ID_TOP_ORDER_CANCEL_3 = 173, ENC_TBL_LAST_BOSS = 193;
// The list is empty, so a loop over it does nothing; a new entry needs the array's size raised
// with it.
constexpr std::array<int, 0> ENY_ID_DEAD_SKIP{};

// --- identifiers
constexpr int CHR_LEARN_USER_ID = 3, CHR_VELNA_ID = 2, CHR_ROCK_ID = 3, VNK_ROCK_ID = 9,
              VNK_GARRAGE_ID = 999, MAP_WORLD_MAP_ID = 0, ITEM_GAME_START_ADD = 700,
              ITEM_ROCKS_CPU = 22, ITEM_REBUILDER = 766, ICON_GUARD = 99, ICON_QST = 50,
              BUFF_CURSE_VALUE = 75;

// --- special attacks
constexpr int SP_ROCKET_ID = 50, SP_ELEC_ID = 51, SP_FIRE_ID = 52, SP_FREEZE_ID = 53,
              SP_OIL_ID = 54, SP_JAMMING_ID = 55, SP_ACID_ID = 56, SP_BOMB_ID = 57;

// --- battle order: added to the speed of an action
constexpr int SPD_ADD_GUARD = 1000000, SPD_ADD_SKL_FIRST = 500000, SPD_ADD_SKL_LAST = -500000,
              SPD_ADD_END = -2000000, SPD_CHECK_MIN_DEF = -5000000, SPD_CHECK_END = -4500000;
// As with the speed pair above, the MIN_DEF value lies below the CHECK_END value, here -10000
// against -5000. The speeds leave ample room: even SPD_ADD_END and SPD_ADD_SKL_LAST together give
// -2500000, which is still above SPD_CHECK_END.
constexpr float TURN_PROC_COUNTER_MIN_DEF = -10000.0f, TURN_PROC_COUNTER_CHECK_END = -5000.0f;

// --- motions
constexpr int ALY_MOTION_DMG = 1, ALY_MOTION_DOWN = 2, ALY_MOTION_ITEM = 3, ALY_MOTION_ATK_MAIN = 4,
              ALY_MOTION_ATK_GUN = 5, ALY_MOTION_ATK_MACINEGUN = 6, ALY_MOTION_ATK_SP = 7,
              ENY_MOTION_DMG = 1, ENY_MOTION_DEAD = 1, ENY_MOTION_ATK = 2, ENY_MOTION_ATK_SUB = 3,
              ENY_MOTION_ATK_MISSILE = 4;

// --- rows of the effect table
constexpr int EFF_PSV_ACTIVE_ID = 1, EFF_VARNEK_BREAK_ID = 2, EFF_BUF_AUTO_RECOVERY = 107,
              EFF_CR_NORMAL = 133, EFF_CR_FEVER = 134, EFF_CR_WATER = 135, EFF_CR_IRON = 136,
              EFF_CR_MAGNET = 137, EFF_BUF_STUN = 140, EFF_BUF_JAMMING = 142, EFF_BUF_OIL = 143,
              EFF_BUF_ACID = 144, EFF_BUF_BOMB = 145, EFF_BUF_ELEC = 146, EFF_BUF_FIRE = 147,
              EFF_BUF_ICE = 148, EFF_LEARN = 150, EFF_LEARN_MOVE = 151, EFF_STACK_FIRE = 238,
              EFF_STACK_ICE = 241, EFF_STACK_LIGHT = 244, EFF_STACK_CURSE = 247, EFF_ENCNT = 290,
              EFF_LAST_BOSS_DEAD = 297, EFF_LAST_BOSS_DEAD_WAIT = 298,
              EFF_LAST_BOSS_STAGING_1 = 388, EFF_LAST_BOSS_STAGING_2 = 389,
              EFF_LAST_BOSS_STAGING_3 = 390, EFF_ENY_CHANGE = 391;

// --- numbers of BgmNames and SeNames
constexpr int BGM_LAST_BOSS = 9, BGM_SORA = 15, JINGLE_RESULT = 1000;
// Names with the same number mean the same sound, such as SE_CANCEL and SE_AUTO_OFF with 1 or
// SE_CURSOR_MOVE and SE_TALK with 96. To change just one of them, give that name another number.
constexpr int SE_CURSOR_CONFIRM = 0, SE_CANCEL = 1, SE_AUTO_OFF = 1, SE_CHANGE = 2, SE_AUTO_ON = 2,
              SE_BUY_SELL = 3, SE_STRENGTH = 4, SE_GET_REWARD = 5, SE_SAVE_COMPLETE = 6,
              SE_QUEST_NOTIFICATION = 7, SE_LEVEL_UP = 8, WALK_SE = 9, RUN_SE = 10, SE_ENCNT = 11,
              SE_BTL_ALY_ACT = 12, SE_BTL_ENY_ACT = 13, SE_ENY_DEAD = 47, VARNEK_RIDE_SE = 66,
              SE_SORA = 88, SE_CURE = 91, SE_SKL_LEARN = 94, SE_CURSOR_MOVE = 96, SE_TALK = 96,
              SE_LAST_BOSS = 97, SE_QUEST_ENY = 98, SE_RIKU = 110, VARNEK_WALK_SE = 110;
constexpr float WALK_SE_INTERVAL = 0.7f, RUN_SE_INTERVAL = 0.3f;

// --- seconds until the device reminds of the game
constexpr int NOTIFICATION_TIME_1 = 259200, NOTIFICATION_TIME_2 = 604800,
              NOTIFICATION_TIME_3 = 2678400;

// --- names
constexpr const char* MAP_FIRST_NAME = "E00_B_OP用";
// Part of this name is Japanese text, so the file's encoding has to be kept or the name changes.
constexpr const char* MAP_FIRST_NAME_OP_SKIP = "T00_A_オルナ";
constexpr const char* BTL_EV_NAME = "ev_battle";
// This name is also the beginning of the next one, so the two can be told apart only by comparing
// them whole.
constexpr const char* EV_LAST_BOSS_TALK = "EV_TALK_LAST_BOSS";
constexpr const char* EV_LAST_BOSS_BTL_END_TALK = "EV_TALK_LAST_BOSS_BTL_END";

constexpr int GetSE_Cursor(bool is_move) {
  return is_move ? SE_CURSOR_MOVE : SE_CURSOR_CONFIRM;
}
// Divides components of 0 to 255 by 255.0f to bring them to the range 0 to 1, so 246 becomes about
// 0.965. With a plain 255 the division would be one of integers and give 0.
constexpr Color GetTextColor_Default() {
  return {246 / 255.0f, 246 / 255.0f, 223 / 255.0f, 1};
}
constexpr Color GetTextColor_Gray() {
  return {150 / 255.0f, 150 / 255.0f, 150 / 255.0f, 1};
}

}  // namespace ConstantName
