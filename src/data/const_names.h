/*
 * Collects the fixed numbers that tune speech balloons, virtual pad, interface, battle, encounters
 * and map, one block for each. They are compile-time constants without any state, so a new value
 * takes effect only in code that is built again. Encounter steps come in pairs of minimum and
 * maximum, and the pairs fall as the rate rises, from 35 to 49 steps for the lowest rate down to
 * 10 to 17 for the highest.
 */
#pragma once

// Tuning of the screens: times in seconds, sizes in units of the screen that uses them.
namespace ConstNames {

// --- speech balloons
constexpr int HUKIDASHI_NAME_FONT_SIZE = 18, HUKIDASHI_MES_FONT_SIZE = 22,
              HUKIDASHI_WINDOW_SIZE = 320;
// The two heights are 100 units apart, from 90 down to -10.
constexpr float HUKIDASHI_WINDOW_POS_Y_TOP = 90.0f, HUKIDASHI_WINDOW_POS_Y_BOTTOM = -10.0f;

// --- virtual pad
constexpr float PAD_FADE_IN_TIME = 0.25f, PAD_FADE_OUT_TIME = 0.25f, PAD_ALPHA_START = 0.0f,
                PAD_ALPHA_MIN = 0.0f, PAD_ALPHA_MAX = 1.0f, PAD_TARGET_SIZE = 20.0f,
                PAD_VIEW_LIMIT_RATE = 1.5f, PAD_FIX_EDGE_DIS_W = 3.0f, PAD_FIX_EDGE_DIS_H = 0.5f,
                PAD_FIX_ANCHOR_X = 0.0f, PAD_FIX_ANCHOR_Y = 0.0f, PAD_LEVER_DIS_MIN = 0.1f,
                PAD_LEVER_DIS_MAX = 10.0f, PAD_LEVER_DASH_DIS = 0.5f;
constexpr bool PAD_FADE_IN = true, PAD_FADE_OUT = true, PAD_HIDE_CANCEL = false;

// --- interface
constexpr int UI_CURSOR_ANIM_TIME_RATE = 140;
// The shop's cursor has a distance of its own, a third of the general one: 10 against 30.
constexpr float UI_CURSOR_ANIM_DIS = 30.0f, UI_SHOP_CURSOR_ANIM_DIS = 10.0f,
                UI_SHOP_CURSOR_ANIM_TIME = 40.0f, UI_UTIL_FADE_TIME = 1.5f,
                UI_PARTY_XML_SPEED = 0.6f;

// --- battle
constexpr int BTL_FLASH_COLOR_0 = 1, BTL_FLASH_COLOR_1 = 1, BTL_FLASH_COLOR_2 = 7,
              BTL_FLASH_COLOR_3 = 7, BTL_FLASH_COLOR_4 = 7, BTL_FLASH_COLOR_5 = 3,
              BTL_FLASH_COLOR_6 = 3, BTL_FLASH_COLOR_7 = 4, BTL_FLASH_COLOR_8 = 4;
constexpr float BTL_ACTION_VIEW_TIME = 2.5f, BTL_PLAYER_ACTION_WAIT = 2.0f,
                BTL_NEXT_CHARACTER_WAIT = 0.4f, BTL_PSV_WAIT = 0.2f,
                BTL_RESULT_TOUCH_CANCEL_TIME = 0.05f, BTL_PLAYER_FLASH_WAIT = 0.875f,
                BTL_FLASH_MAX_PLAYER = 0.65f, BTL_FLASH_MAX_BG = 0.5f, BTL_PLAYER_SCALE = 0.98f;

// --- encounter
constexpr int ENC_STEP_VERY_LOW_MIN = 35, ENC_STEP_VERY_LOW_MAX = 49, ENC_STEP_LOW_MIN = 31,
              ENC_STEP_LOW_MAX = 45, ENC_STEP_DEF_MIN = 28, ENC_STEP_DEF_MAX = 42,
              ENC_STEP_HIGH_MIN = 14, ENC_STEP_HIGH_MAX = 24, ENC_STEP_VERY_HIGH_MIN = 10,
              ENC_STEP_VERY_HIGH_MAX = 17;
constexpr float ENC_FLASH_AFTER_WAIT = 0.15f, ENC_FLASH_SPEED = 0.15f, ENC_FLASH_MAX_LIMIT = 0.5f,
                ENC_POST_TIME = 1.25f, ENC_POST_NOIZE_MAX = 0.65f, ENC_POST_FADE_RATE = 1.0f;

// --- map
constexpr float MAP_PARTY_INTERVAL = 0.4f;

}  // namespace ConstNames
