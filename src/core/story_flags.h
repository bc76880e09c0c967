#pragma once
#include <array>
#include <cstdint>

// The 1,440 switches that tell how far the story has come. Scripts set them; tables, maps and saves
// read them.
class StoryFlags {
 public:
  static constexpr int EF_LENGTH = 45;  // words
  static constexpr int FLAG_COUNT = EF_LENGTH * 32;

  // Those of the running game, which the script interpreter holds. None before it exists.
  static StoryFlags* Current() { return s_current; }

  // 0 always passes, a positive number asks for the flag to be on, a negative one for it to be off.
  bool CheckFlg(int num) const;
  bool ms_EV_EF_ON(int num);
  bool ms_EV_EF_OFF(int num);
  bool ms_EV_EF_SET(int num, bool active);
  std::array<int32_t, EF_LENGTH> m_ef{};  // the save layer reads and writes the words as they are

 protected:
  ~StoryFlags();
  void BecomeCurrent() { s_current = this; }

 private:
  static inline StoryFlags* s_current = nullptr;
};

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
