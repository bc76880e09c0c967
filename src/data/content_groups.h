#pragma once

// The groups of content that are downloaded on the first start.
namespace AA_SizeList {

enum : int {
  NUM_AUDIO_BGM_V2,
  NUM_AUDIO_SE_V2,
  NUM_TEXTURE,
  NUM_EFFECTS,
  NUM_EFFECTS_ENEMY,
  NUM_EFFECTS_TITLE,
  NUM_XMLANIM_8,
  NUM_XMLANIM_4,
  NUM_XMLANIM_OTHER,
  DATA_LENGTH
};

constexpr const char* LABEL_LIST[DATA_LENGTH] = {"Audio_BGM", "Audio_SE",      "Texture",
                                                 "Effects",   "Effects_Enemy", "Effects_Title",
                                                 "XmlAnim_8", "XmlAnim_4",     "XmlAnim_Other"};

// How the names of a group's bundles in the cache begin; the version follows.
constexpr const char* CACHE_LIST[DATA_LENGTH] = {
    "audio_bgm_v2_assets_all_", "audio_se_v2_assets_all_",   "texture_assets_all_",
    "effects_assets_all_",      "effects_enemy_assets_all_", "effects_title_assets_all_",
    "xmlanim_8_assets_all_",    "xmlanim_4_assets_all_",     "xmlanim_other_assets_all_"};

// Megabytes, as the player is told before the download.
constexpr float SIZE_LIST[DATA_LENGTH] = {57.37915f, 10.99966f,  53.99801f,  6.216354f, 6.935549f,
                                          1.145838f, 0.5226002f, 0.8205805f, 0.1728716f};

// Bytes. A device cache that holds as much is cleared before the groups are checked.
constexpr int TOTAL_LIMIT_SIZE = 160632000;

}  // namespace AA_SizeList
