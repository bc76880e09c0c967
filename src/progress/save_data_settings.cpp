/*
 * Keeps the system settings in m_sys_i and passes the audio ones on to the AudioManager. The
 * volume and mute setters do both at once, while Sys_Initialize writes those four entries
 * directly, so the sound follows the defaults only after a call to Sys_Update. The two minimap
 * setters raise m_sys_minmap_changed on each call, even when the value stays the same.
 */
#include <algorithm>

#include "data/audio/audio_manager.h"
#include "data/constant_name.h"
#include "progress/save_data_manager.h"

// The system settings, shared by all games.

void SaveDataManager::Sys_Initialize() {
  m_sys_minmap_changed = false;
  Sys_SetMoveType(eSys_Move::Pad);
  Sys_SetPadType(eSys_Pad::Float);
  Sys_SetTouchType(eSys_Touch::Click);
  Sys_SetTalkSpd(1);
  Sys_SetMinimapSize(eSys_MinimapSize::Normal);
  Sys_SetMinmapAlpha(0);
  Sys_SetPadAlpha(0);
  Sys_SetPadSize(eSys_PadSize::Normal);
  m_sys_i[SYS_BGM_MUTE] = 0;
  m_sys_i[SYS_SE_MUTE] = 0;
  m_sys_i[SYS_BGM_VOLUME] = 70;
  m_sys_i[SYS_SE_VOLUME] = 70;
  Sys_SetBtlSpd(0);
  Sys_SetReviewUsed(false);
  Sys_SetLowMode(eSys_LowMode::OFF);
  Sys_SetTapEffect(0);
  Sys_SetSaveSlotP(1);
  Sys_SetRogueHighScore(0);
  Sys_SetLocale(0);
  Sys_SetLocaleInit(true);
  Sys_SetLocaleNextPlay(false, 0);
  Sys_SetOpeningSkip_OK(false);
}

void SaveDataManager::Sys_Update() {
  AudioManager* audio = AudioManager::Instance();
  if (!audio) return;
  audio->BGM_SetVolume(Sys_GetBgmVolume() / 100.0f);
  audio->SE_SetVolume(Sys_GetSeVolume() / 100.0f);
  audio->BGM_SetMute(m_sys_i[SYS_BGM_MUTE] == 1);
  audio->SE_SetMute(m_sys_i[SYS_SE_MUTE] == 1);
}

void SaveDataManager::Sys_SetBgmVolume(int val) {
  // std::exchange stores the new value and returns the old one, so an unchanged volume is not sent
  // again. Without an AudioManager the value is still kept, and Sys_Update can pass it on later. A
  // volume of 70 is sent as 0.7.
  if (std::exchange(m_sys_i[SYS_BGM_VOLUME], val) == val) return;
  if (AudioManager* audio = AudioManager::Instance()) audio->BGM_SetVolume(val / 100.0f);
}

void SaveDataManager::Sys_SetSeVolume(int val) {
  if (std::exchange(m_sys_i[SYS_SE_VOLUME], val) == val) return;
  if (AudioManager* audio = AudioManager::Instance()) audio->SE_SetVolume(val / 100.0f);
}

void SaveDataManager::Sys_SetBgmMute(bool enable) {
  if (std::exchange(m_sys_i[SYS_BGM_MUTE], enable) == enable) return;
  if (AudioManager* audio = AudioManager::Instance()) audio->BGM_SetMute(enable);
}

void SaveDataManager::Sys_SetSeMute(bool enable) {
  if (std::exchange(m_sys_i[SYS_SE_MUTE], enable) == enable) return;
  if (AudioManager* audio = AudioManager::Instance()) audio->SE_SetMute(enable);
}

void SaveDataManager::Sys_SetMinimapSize(int e) {
  m_sys_i[SYS_MINIMAP_SIZE] = e;
  m_sys_minmap_changed = true;
}

void SaveDataManager::Sys_NextMinimapSize() {
  // Steps through the sizes and wraps: Big, or anything above it, goes back to 0.
  Sys_SetMinimapSize(Sys_GetMinimapSize() >= eSys_MinimapSize::Big ? 0 : Sys_GetMinimapSize() + 1);
}

void SaveDataManager::Sys_SetMinmapAlpha(int alpha) {
  m_sys_i[SYS_MINIMAP_ALPHA] = alpha;
  m_sys_minmap_changed = true;
}

void SaveDataManager::Sys_SetRogueHighScore(int val) {
  // A lower score replaces a higher one, so a caller that wants to keep the record has to compare
  // first.
  m_sys_i[SYS_ROGUE_HIGHSCORE] = std::clamp(val, 0, ConstantName::ROGUE_SCORE_TOTAL_MAX);
}

void SaveDataManager::Sys_UseLocaleNextPlay() {
  // A negative entry means that no locale is waiting. The exchange leaves -1 behind, so a waiting
  // locale is applied once.
  if (m_sys_i[SYS_LOCALE_NEXT_PLAY_SET] < 0) return;
  Sys_SetLocale(std::exchange(m_sys_i[SYS_LOCALE_NEXT_PLAY_SET], -1));
}
