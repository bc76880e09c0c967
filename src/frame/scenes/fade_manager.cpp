#include "frame/scenes/fade_manager.h"

#include "core/util_game.h"
#include "core/util_math.h"
#include "engine/base/clock.h"
#include "engine/draw/painter.h"
#include "engine/engine.h"

void FadeManager::onCreate() {
  if (!CheckInstance()) return;
  m_so = Util_Game::GetSettings<FadeManagerObject>();
  if (!m_so->FadeCanvas) return;
  Object& cover = m_so->FadeCanvas->copy();
  cover.surviveScenes();
  m_ctrl = cover.below<FadeSettingInterface>(true);
  SetRange(0);
}

void FadeManager::onDestroy() {
  m_func_after.clear();
}

void FadeManager::SetColor(Color color) {
  if (m_ctrl) m_ctrl->SetFadeColor(color);
}

void FadeManager::SetRange(float range) {
  m_range = range;
  if (m_ctrl) m_ctrl->SetRange(range);
}

void FadeManager::Request(bool out, float time, Action after, std::optional<Color> color,
                          float from, float to) {
  const bool joins = m_fading && m_out == out;
  if (!joins) m_func_after.clear();
  if (after) m_func_after.push_back(std::move(after));
  if (joins) return;
  if (color) SetColor(*color);
  m_fading = true;
  m_out = out;
  start(Fade_Async(++m_fade, time, from, to));
}

Routine FadeManager::Fade_Async(int fade, float time, float from, float to) {
  double end = Time::now() + time;
  while (time > 0) {
    const float rest = Util::RestRate(end, Time::now(), time), range = lerp(to, from, rest);
    // A fade never goes back: one that starts behind waits until it has caught up.
    if (m_out ? range >= m_range : range <= m_range) SetRange(range);
    if (rest <= 0) break;
    co_yield Wait::frame();
    if (fade != m_fade) co_return;
    // What is behind it must be there first.
    if (!m_out && m_range >= 1 && !Painter::isReadyToUncover()) end = Time::now() + time;
  }

  // An action may ask for more of the same way, or for the other one.
  const int done = m_done;
  while (fade == m_fade && !m_func_after.empty())
    for (const Action& action : std::exchange(m_func_after, {})) Engine::guarded("fade", action);
  if (done == m_done) SetRange(to);
  ++m_done;
  if (fade == m_fade) m_fading = false;
}
