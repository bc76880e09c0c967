#pragma once
#include <functional>
#include <string>

#include "engine/assets/settings.h"
#include "engine/scene/template.h"
#include "frame/scenes/loading_canvas.h"

class LoadingManagerObject final : public SettingsOf<LoadingManagerObject> {
 public:
  float FadeInTime = 0.1f, FadeOutTime = 0.1f;
  float LoadTextAnimetionSpeed = 0.25f;  // seconds for a dot
  void fields(Fields& f) override {
    f("FadeInTime", FadeInTime)("FadeOutTime", FadeOutTime);
    f("LoadTextAnimetionSpeed", LoadTextAnimetionSpeed);
  }
};

// The loading screen. It runs a routine, one step a frame, shows how far it is and keeps the
// player's hands off meanwhile:
//
//   loading->Run([] { return Load_Async(); }, STEPS);
//
// The routine yields how far its present step is, and calls AddProgress after each. It outlives the
// scene that wrote it.
class LoadingManager final : public Component {
 public:
  void fields(Fields& f) override { f("settings", m_so)("canvas", m_template); }

  void Run(std::function<Routine()> func, int load_cnt, bool gauge_enable = true,
           bool skip_after_hide = false);
  // Its parts. The screen may be kept up after the end, so that the next run goes on with it.
  void InitFunc(bool gauge_enable, bool skip_after_hide);
  void SetFunc(std::function<Routine()> func, int load_cnt);
  void PlayFunc(int now_cnt, int max_cnt);  // shows the counts beside the text; -1 for none
  void AddProgress();

  bool IsNowLoading() const { return m_now_loading; }
  bool IsCanvasExist() const { return m_cvs; }  // also while it is kept up

  void ResetCanvas(bool is_hide);
  static std::string TextCreateToCnt(int now, int max);
  float GetGaugeSize(float rate);  // the length for it; shows its number, too
  void SetGaugeText(int val);
  void Release();

 private:
  static constexpr int TEXT_MAX_CNT = 2, CHIP_RAW_CNT = 14;
  static constexpr float CHIP_RAW_W = 0.0703125f, CHIP_ANIM_TIME = 0.2f;

  Routine Run_Async();
  Routine Dots_Async();
  Routine Chip_Async();
  void SetGauge(float rate);

  Ref<LoadingManagerObject> m_so;
  Ref<Template> m_template;
  Ref<Object> m_cvs;
  Ref<LoadingCanvas> m_ctrl;
  bool m_now_loading = false, m_skip_hide = false, m_skip_after_hide = false;
  std::function<Routine()> m_func;
  int m_proc_cnt = 0, m_proc_cnt_max = 0;
  bool m_gauge_enable = true;
  RunningRoutine m_dots, m_chip;
  int m_text_cnt = 0;
  std::string m_text_base;
};
