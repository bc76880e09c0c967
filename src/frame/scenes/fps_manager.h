#pragma once
#include "engine/assets/settings.h"
#include "engine/scene/component.h"

struct eFpsSyncType {
  enum Value : int { NonSync, Sync, HalfSync };  // refreshes of the display for one frame
};

class FPSManagerObject final : public SettingsOf<FPSManagerObject> {
 public:
  int SyncTypeAndroid = eFpsSyncType::Sync;
  int TargetFrameRate = 60;  // without synchronisation
  float GameSpeed = 1;
  void fields(Fields& f) override {
    f("SyncTypeAndroid", SyncTypeAndroid)("TargetFrameRate", TargetFrameRate);
    f("GameSpeed", GameSpeed);
  }
};

// The pace of the game, and the time played.
class FPSManager final : public Component {
 public:
  static constexpr int kStepOrder = -100;

  void onCreate() override;
  void onStart() override;
  void onFrame() override;
  void onPause(bool paused) override;

  int GetFPS() const { return m_prev_frame_cnt; }
  void UpdateSyncCnt();
  void UpdateTargetFrameRate();
  void UpdateTimeScale();

  // Frames since the start, from 0 to TOTAL_FRAME_MAX and again.
  static inline int m_total_frame_cnt = 0;
  static constexpr int TOTAL_FRAME_MAX = 9999999;

 private:
  Ref<FPSManagerObject> m_self;
  int m_sync_type = eFpsSyncType::Sync;
  int m_frame_cnt = 0, m_prev_frame_cnt = 0;
  double m_next_time = 0;
  bool m_duration_update = false;  // the time counts as played
  double m_duration = 0;           // played, but not yet added to the play time
  bool m_resume = false;
};
