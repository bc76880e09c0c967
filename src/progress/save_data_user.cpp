/*
 * Keeps the player's progress values in m_user_i: play time and gold within their limits, the
 * leader's map, position and direction, and the state of the two vehicles. Vehicle positions go
 * through User_SetPos, which turns a Vec2 into two integer columns, and User_GetPos turns them
 * back. User_OverwriteClearData uses the same setters to move the leader and the vehicles when
 * m_user_clear_overwrite is set.
 */
#include <fmt/format.h>

#include <algorithm>

#include "core/util_game.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "progress/save_data_manager.h"

// Play time, gold, where the leader stands, and the vehicles.

void SaveDataManager::User_Initialize(bool is_transfor) {
  // With is_transfor set, play time and gold are carried over. The position and the vehicles are
  // reset either way.
  if (!is_transfor) {
    User_SetPlayTime(0);
    User_SetGold(0);
  }
  User_SetMapID(-1);
  User_SetPlayerPos({});
  m_user_i[USER_PLAYER_DIR] = 0;
  m_user_i[USER_RIDER_ENABLE] = 0;
  User_SetRiderSetup(-1);
  // Clears both vehicles in one sweep and relies on their columns being consecutive: a column put
  // between these two would be cleared as well.
  for (int i = USER_UMI_ENABLE; i <= USER_SORA_DIR; ++i) m_user_i[i] = 0;
}

void SaveDataManager::User_SetPlayTime(int seconds) {
  m_user_i[USER_PLAY_TIME] = std::clamp(seconds, 0, ConstantName::PLAY_TIME_MAX);
}

void SaveDataManager::User_AddPlayTime(int seconds) {
  m_user_i[USER_PLAY_TIME] = AddClamped(User_GetPlayTime(), seconds, ConstantName::PLAY_TIME_MAX);
}

// Fills the placeholders of a localised text: 3725 seconds give 1, 02 and 05. Hours are not padded
// and do not wrap after a day. A placeholder that the text lacks is skipped, and only its first
// occurrence is replaced.
std::string SaveDataManager::User_GetPlayTimeString(int seconds) {
  std::string text = LocaleTextNames::GetLocaleText(237);
  auto replace = [&](const std::string& place, const std::string& value) {
    size_t at = text.find(place);
    if (at != std::string::npos) text.replace(at, place.size(), value);
  };
  replace("【時】", std::to_string(seconds / 3600));
  replace("【分】", fmt::format("{:02}", seconds / 60 % 60));
  replace("【秒】", fmt::format("{:02}", seconds % 60));
  return text;
}

void SaveDataManager::User_SetGold(int value) {
  m_user_i[USER_GOLD] = std::clamp(value, 0, ConstantName::GOLD_MAX);
}

void SaveDataManager::User_AddGold(int value) {
  m_user_i[USER_GOLD] = AddClamped(User_GetGold(), value, ConstantName::GOLD_MAX);
  int32_t& total = m_user_i[USER_GOLD_TOTAL];
  // The total counts income only, so spending does not lower it. It takes the whole value even
  // when the gold itself stops at GOLD_MAX.
  if (value >= 0) total = AddClamped(total, value, ConstantName::GOLD_MAX);
}

void SaveDataManager::User_SetPlayerData(const std::string& map_name, Vec2 pos, int dir) {
  User_SetMapID(Data().Map_GetIDFromRes(map_name));
  User_SetPlayerPos(pos);
  m_user_i[USER_PLAYER_DIR] = dir;
}

void SaveDataManager::User_SetRiderEnable(bool enable, int type) {
  m_user_i[USER_RIDER_ENABLE] = enable;
  m_user_i[USER_RIDER_TYPE] = type;
}

int SaveDataManager::User_GetRiderSetup() const {
  // Limited on reading, so callers get -1 to 2 whatever the column holds.
  return std::clamp(m_user_i[USER_RIDER_SETUP], -1, 2);
}

// A position is two columns in a row: x, then y.
void SaveDataManager::User_SetPos(int column, Vec2 pos) {
  m_user_i[column] = PosToInt(pos.x);
  m_user_i[column + 1] = PosToInt(pos.y);
}

Vec2 SaveDataManager::User_GetPos(int column) const {
  return {IntToPos(m_user_i[column]), IntToPos(m_user_i[column + 1])};
}

void SaveDataManager::User_SetUmiData(bool enable, Vec2 pos, int dir) {
  User_SetUmiEnable(enable);
  User_SetPos(USER_UMI_POS_X, pos);
  m_user_i[USER_UMI_DIR] = dir;
}

void SaveDataManager::User_SetSoraData(bool enable, Vec2 pos, int dir) {
  User_SetSoraEnable(enable);
  User_SetPos(USER_SORA_POS_X, pos);
  m_user_i[USER_SORA_DIR] = dir;
}

// A game saved after the ending goes on at a fixed place, with the vehicles at the first warp
// point.
void SaveDataManager::User_OverwriteClearData() {
  if (!m_user_clear_overwrite) return;
  User_SetMapID(2);
  User_SetPlayerPos({3.12f, -8.16f});
  m_user_i[USER_PLAYER_DIR] = 4;  // up

  LoadDataManager& data = Data();
  auto sea = data.Warp_GetPos_Sea(0), sky = data.Warp_GetPos_Sky(0);
  int sea_dir = data.Warp_GetDir_Sea(0), sky_dir = data.Warp_GetDir_Sky(0);
  // A vehicle moves only if it is released and the warp point has a full position and direction,
  // -1 meaning none. Otherwise it keeps its saved place.
  if (User_IsUmiRelease() && sea.x != -1 && sea.y != -1 && sea_dir != -1)
    User_SetUmiData(true, Util_Game::ConvertGridToMapCoordinate(sea.x, sea.y, false), sea_dir);
  if (User_IsSoraRelease() && sky.x != -1 && sky.y != -1 && sky_dir != -1)
    User_SetSoraData(true, Util_Game::ConvertGridToMapCoordinate(sky.x, sky.y, false), sky_dir);
}
