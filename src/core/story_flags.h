#pragma once

// Story flags that code names. All others belong to the scripts and tables.
namespace ConstantName {
enum : int {
  FLG_OPENING = 1,  // scripts run faster while the screen or the confirm key is held
  FLG_LAST_BOSS_FAST_EVT = 299,
  FLG_SPIDER_APPEARANCE = 316,
  FLG_OPENING__430 = 430,
  FLG_RIDER_UMI_FIX = 447,
  FLG_GAME_CLEAR = 450,
  FLG_UNKNOWN_CHR_NAME = 460,
  FLG_BTL_HERO_OTHER_AUTO = 461,
  FLG_RIDER_RIKU = 462,
  FLG_RIDER_UMI = 463,
  FLG_RIDER_SORA = 464,
  FLG_RIDER_SORA_FIX = 573,
  FLG_SPIDER_CLEAR = 639,
  FLG_DARKSPIDER_CLEAR = 640,
  FLG_SUPPLY_ENABLE = 777,
  FLG_ADMOB_ADD = 793,
  FLG_ROGUE_EXIT = 1000,
  FLG_ROGUE_BOSS_ALIVE = 1001,
  FLG_ROGUE_BOSS_DEAD = 1002,
  FLG_BOUNTY_NEW_INFO = 1003,
  FLG_TUTO_BTL = 1020,
  FLG_TUTO_PSV = 1021,
  FLG_TUTO_STR = 1022,
  FLG_TUTO_ITEM = 1023,
  FLG_TUTO_WARP = 1024,
  FLG_TUTO_BTL_GOLD = 1026,
  FLG_TUTO_BTL_HYP = 1027,
  FLG_AUTOSAVE_CANCEL = 1030,
  FLG_ESC_CANCEL = 1031,
  FLG_WARP_CANCEL = 1032,
  FLG_EDIT_CANCEL = 1034,  // battles grant nothing, maps load without chests and overlays
  FLG_PARTY_EDIT_CANCEL = 1035,
  FLG_GAMEOVER_SKIP = 1038,  // a defeat leads back to the map
  FLG_ENCNT_DISABLE = 1039,
  FLG_BTL_HYP_AFTER = 1041,
  FLG_ROGUE_FIRST_CLEAR = 1042,
  FLG_ROGUE_CLEAR_LOG = 1043,
  // Cleared at the start of every battle; then the entry of each fighting character is set.
  FLG_BTL_START = 1100,
  FLG_BTL_ALY_ENTRY = 1100,
  FLG_BTL_END = 1200,
};
}  // namespace ConstantName
