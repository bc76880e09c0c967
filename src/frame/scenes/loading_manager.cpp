/*
 * Runs a loading routine behind a canvas that is copied from the template when there is none yet.
 * InitFunc and SetFunc prepare the run; PlayFunc sets up the canvas and starts Run_Async, which
 * fades in, steps the routine, moves the gauge, fades out and releases the canvas. The event
 * system is off during all of that. A run may leave its canvas up, and then the next one skips the
 * fade-in and uses the same canvas and animations.
 */
#include "frame/scenes/loading_manager.h"

#include <algorithm>

#include "core/util_math.h"
#include "data/locale_text_names.h"
#include "engine/base/clock.h"
#include "engine/draw/painter.h"
#include "engine/engine.h"
#include "frame/windows/ui_manager.h"

using LocaleTextNames::GetLocaleText;

void LoadingManager::Run(std::function<Routine()> func, int load_cnt, bool gauge_enable,
                         bool skip_after_hide) {
  InitFunc(gauge_enable, skip_after_hide);
  SetFunc(std::move(func), load_cnt);
  PlayFunc(-1, -1);
}

void LoadingManager::InitFunc(bool gauge_enable, bool skip_after_hide) {
  // SetFunc has to come after this, as a function set earlier is dropped here.
  m_func = {};
  m_proc_cnt = 0;
  m_gauge_enable = gauge_enable;
  m_skip_after_hide = skip_after_hide;
}

void LoadingManager::SetFunc(std::function<Routine()> func, int load_cnt) {
  m_func = std::move(func);
  m_proc_cnt_max = load_cnt;
}

void LoadingManager::AddProgress() {
  m_proc_cnt = std::min(m_proc_cnt + 1, m_proc_cnt_max);
}

void LoadingManager::PlayFunc(int now_cnt, int max_cnt) {
  if (!m_cvs) {
    m_cvs = &m_template->copy(&object());
    m_ctrl = m_cvs->below<LoadingCanvas>(true);
    ResetCanvas(true);
  }
  m_text_base = now_cnt == -1 || max_cnt == -1 ? GetLocaleText(LocaleTextNames::LOAD_NOW_LOADING_ID)
                                               : TextCreateToCnt(now_cnt, max_cnt);
  m_ctrl->LoadText->setText(m_text_base);
  m_text_cnt = 0;
  // On a canvas that was kept up, both animations still run from before.
  if (!m_skip_hide) {
    m_dots = start(Dots_Async());
    m_chip = start(Chip_Async());
  }
  start(Run_Async());
}

Routine LoadingManager::Run_Async() {
  UIManager* ui = UIManager::Instance();
  if (ui) ui->SetEventSystemEnable(false);
  m_now_loading = true;
  if (!m_skip_hide) ResetCanvas(true);
  m_ctrl->GaugeSpace->setActive(m_gauge_enable);
  // The kept canvas still shows the full gauge of the last run, so the gauge goes back to its
  // start while the screen stays visible.
  if (m_skip_hide && m_gauge_enable) ResetCanvas(false);

  float& opacity = m_ctrl->SelfCanvasGroup->opacity;
  if (!m_skip_hide) {
    const double end = Time::real() + m_so->FadeInTime;
    while (float rest = Util::RestRate(end, Time::real(), m_so->FadeInTime)) {
      opacity = 1 - rest;
      co_yield Wait::frame();
    }
  }
  opacity = 1;

  if (m_func) {
    Routine func = m_func();
    int prev_cnt = m_proc_cnt;
    // An error ends the run, but not with the screen up and the input locked.
    auto step = [&func] {
      bool more = false;
      Engine::guarded("loading", [&] { more = func.step(); });
      return more;
    };
    while (step()) {
      const float rate = std::max(func.value(), 0.0f);
      // The finished steps and the part of the present one make the rate: with 4 steps, one of
      // them done and 0.5 yielded, it is (0.5 + 1) / 4 = 0.375, shown as 37. A yield of 0 without
      // a newly finished step leaves the gauge alone.
      if (rate > 0 || m_proc_cnt != prev_cnt)
        SetGauge((rate + static_cast<float>(m_proc_cnt)) / static_cast<float>(m_proc_cnt_max));
      prev_cnt = m_proc_cnt;
      co_yield Wait::frame();
    }
    while (!Painter::isReadyToUncover()) co_yield Wait::frame();
  }
  SetGauge(1);

  // Until here m_skip_hide told how the run before had ended. It changes only now, for this run's
  // own end and the start of the next.
  m_skip_hide = m_skip_after_hide;
  if (!m_skip_hide) {
    const double end = Time::real() + m_so->FadeOutTime;
    while (float rest = Util::RestRate(end, Time::real(), m_so->FadeOutTime)) {
      opacity = rest;
      co_yield Wait::frame();
    }
    Release();
  }
  m_now_loading = false;
  if (ui) ui->SetEventSystemEnable(true);
}

Routine LoadingManager::Dots_Async() {
  double next = Time::real() + m_so->LoadTextAnimetionSpeed;
  for (;; co_yield Wait::frame()) {
    if (Time::real() <= next) continue;
    next = Time::real() + m_so->LoadTextAnimetionSpeed;
    m_text_cnt = m_text_cnt < TEXT_MAX_CNT ? m_text_cnt + 1 : 0;
    std::string text = m_text_base;
    // One period more than the count is added, so the text shows two, three, then one, and again.
    // It is built from m_text_base each time, which lets a following run change the words under
    // the running animation.
    for (int i = 0; i <= m_text_cnt; ++i)
      text += GetLocaleText(LocaleTextNames::LOAD_NOW_LOADING_PERIOD_ID);
    m_ctrl->LoadText->setText(text);
  }
}

Routine LoadingManager::Chip_Async() {
  int cell = -1;
  for (double next = 0;; co_yield Wait::frame()) {
    // The first cell is drawn at once; only later ones wait for their time.
    if (cell >= 0 && Time::real() <= next) continue;
    next = Time::real() + CHIP_ANIM_TIME;
    cell = (cell + 1) % CHIP_RAW_CNT;
    TextureImage& chip = *m_ctrl->m_chip_anim;
    chip.setPicture(chip.picture, {static_cast<float>(cell) * CHIP_RAW_W, 0, CHIP_RAW_W, 1});
  }
}

void LoadingManager::ResetCanvas(bool is_hide) {
  if (is_hide) m_ctrl->SelfCanvasGroup->opacity = 0;
  m_ctrl->GaugeFront->setSize({GetGaugeSize(0), m_ctrl->GaugeFront->size().y});
}

void LoadingManager::SetGauge(float rate) {
  if (m_gauge_enable)
    m_ctrl->GaugeFront->setSize({GetGaugeSize(rate), m_ctrl->GaugeFront->size().y});
}

std::string LoadingManager::TextCreateToCnt(int now, int max) {
  return fmt::format("{} {}/{}", GetLocaleText(LocaleTextNames::LOAD_NOW_LOADING_ID), now, max);
}

float LoadingManager::GetGaugeSize(float rate) {
  // Even an empty gauge keeps a hundredth of its length: with a mask 300 wide, a rate of 0 gives
  // 3.
  rate = std::clamp(rate, 0.01f, 1.0f);
  SetGaugeText(std::clamp(TruncToInt(rate * 100), 0, 100));
  return rate * m_ctrl->GaugeMask->size().x;
}

void LoadingManager::SetGaugeText(int val) {
  m_ctrl->GaugeText->setText(std::to_string(val));
}

void LoadingManager::Release() {
  // The animations write to the canvas, so they stop before it goes.
  m_dots.stop();
  m_chip.stop();
  if (m_cvs) m_cvs->destroy();
  m_cvs = nullptr;
  m_func = {};
}
