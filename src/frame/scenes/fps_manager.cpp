#include "frame/scenes/fps_manager.h"

#include "core/util_game.h"
#include "engine/base/clock.h"
#include "engine/engine.h"
#include "frame/scenes/loading_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_scene_manager.h"

namespace {
// On the title, and while something loads, time passes that nobody plays.
bool IsPlayed() {
  const UserSceneManager* scenes = UserSceneManager::Instance();
  const int scene = scenes ? scenes->m_now_open_scene : eUserSceneKind::Logo;
  const auto* loading = Util_Game::GetSingletonObjectComponent<LoadingManager>();
  return (scene == eUserSceneKind::Map || scene == eUserSceneKind::Battle) &&
         !(loading && loading->IsNowLoading());
}
}  // namespace

void FPSManager::onCreate() {
  m_self = Util_Game::GetSettings<FPSManagerObject>();
}

void FPSManager::onStart() {
  m_sync_type = m_self->SyncTypeAndroid;
  UpdateSyncCnt();
  UpdateTargetFrameRate();
  UpdateTimeScale();
  m_next_time = Time::real() + 1;
}

void FPSManager::UpdateSyncCnt() {
  // A frame has its length on every display; only half the pace is another one.
  Screen::setFramesPerSecond(m_sync_type == eFpsSyncType::HalfSync ? 30 : 60);
}

void FPSManager::UpdateTargetFrameRate() {
  if (m_sync_type == eFpsSyncType::NonSync) Screen::setFramesPerSecond(m_self->TargetFrameRate);
}

void FPSManager::UpdateTimeScale() {
  Time::setScale(m_self->GameSpeed);
}

void FPSManager::onPause(bool paused) {
  if (!paused) m_resume = true;
}

void FPSManager::onFrame() {
  // The first frame after a pause is as long as the pause.
  m_duration_update = IsPlayed();
  if (!std::exchange(m_resume, false) && m_duration_update) m_duration += Time::unscaledDelta();
  if (m_duration >= 1) {
    const int seconds = TruncToInt(m_duration);
    if (SaveDataManager* save = SaveDataManager::Instance()) save->User_AddPlayTime(seconds);
    m_duration -= seconds;
  }

  ++m_frame_cnt;
  if (Time::real() >= m_next_time) {
    m_next_time += 1;
    m_prev_frame_cnt = std::exchange(m_frame_cnt, 0);
  }
  m_total_frame_cnt = m_total_frame_cnt < TOTAL_FRAME_MAX ? m_total_frame_cnt + 1 : 0;
}
