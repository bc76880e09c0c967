/*
 * Runs one zoom at a time on a RectPinchi. A request picks rate and time from the settings, sets
 * the centre and starts a routine that moves the zoom on each frame. The target of the last
 * request is remembered until a zoom out has run to its end.
 */
#include "battle_view/stage/battle_pinchi.h"

#include "battle_view/battle_view.h"
#include "core/util_math.h"
#include "engine/base/clock.h"
#include "engine/scene/needed.h"

void BattlePinchi::fields(Fields& f) {
  needed(f)("view", m_view)("pinchi", m_pinchi_ctrl);
}

void BattlePinchi::Pinchi_RequestProc(int level, int tgt, Vec2 pos) {
  const BattleSceneObject& look = m_view->Look();
  const bool off = tgt == ePinchi_Tgt::OFF;
  // A level needs both a value and a time: with 3 values and 2 times, only levels 0 and 1 are
  // accepted.
  const auto levels = std::min(std::ssize(look.m_zoomValues), std::ssize(look.m_zoomTimes));
  if (!off && (level < 0 || level >= levels)) return;

  // Two routines would both drive the same control.
  Pinchi_StopProc();
  // The way back keeps the centre of the way in.
  if (!off || m_pinchi_prev_tgt == ePinchi_Tgt::None) SetCenter(tgt, pos);
  m_pinchi_prev_tgt = tgt;
  const float time = off ? look.m_zoomOffTime : look.m_zoomTimes[level];
  m_routine = start(Pinchi_ProcAsync(off ? 1 : look.m_zoomValues[level],
                                     time / m_view->Battle().GetBtlSpd(), off));
}

void BattlePinchi::SetCenter(int tgt, Vec2 pos) {
  if (tgt == ePinchi_Tgt::Sel) return m_pinchi_ctrl->SetCenterPositoonAtWorld(pos);
  const float y = tgt == ePinchi_Tgt::Center_Top   ? 0.9f
                  : tgt == ePinchi_Tgt::Center_Btm ? 0.1f
                                                   : 0.5f;
  m_pinchi_ctrl->SetCenterPositoonAtView({0.5f, y});
}

Routine BattlePinchi::Pinchi_ProcAsync(float rate, float time, bool off) {
  m_pinchi_ctrl->StopZoom();
  m_pinchi_ctrl->SetZoomRate(rate);
  for (const double end = Time::now() + time; Time::now() < end;) {
    m_pinchi_ctrl->UpdatePinchi(1 - Util::RestRate(end, Time::now(), time));
    co_yield Wait::frame();
  }
  // The loop ends just short of the full way, or doesn't run at all when the time is 0; this lands
  // exactly on the rate.
  m_pinchi_ctrl->UpdatePinchi(1);
  if (!off) co_return;
  // Reached only if the zoom out wasn't cut short. Otherwise OFF stays remembered, and a further
  // OFF keeps the centre.
  m_pinchi_prev_tgt = ePinchi_Tgt::None;
  m_pinchi_ctrl->SetCenterPositoonAtView(m_view->Look().DefaultZoomCenterViewPort);
}
