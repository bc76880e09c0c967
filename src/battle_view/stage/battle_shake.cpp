/*
 * Moves the targets along x by a curve from the settings, for a time that shrinks as the battle's
 * speed grows, and sets them back to 0 at the end. Both the routine and Shake_StopProc end with
 * the targets at rest.
 */
#include "battle_view/stage/battle_shake.h"

#include "battle_view/battle_view.h"
#include "core/util_extension.h"
#include "engine/base/clock.h"
#include "engine/scene/needed.h"

void BattleShake::fields(Fields& f) {
  needed(f)("view", m_view);
  f("targets", m_shake_targets);
}

void BattleShake::Shake_Proc(int level) {
  const BattleSceneObject& look = m_view->Look();
  // The shortest of the three lists sets the limit, as one level indexes them all.
  const auto levels = std::min({std::ssize(look.m_shakeTimes), std::ssize(look.m_shakeLevels),
                                std::ssize(look.m_shakeCurveRepeatScales)});
  if (Shake_ProcEndWait() || level < 0 || level >= levels) return;
  m_routine =
      start(Shake_ProcAsync(look.m_shakeTimes[level] / m_view->Battle().GetBtlSpd(),
                            look.m_shakeLevels[level], look.m_shakeCurveRepeatScales[level]));
}

Routine BattleShake::Shake_ProcAsync(float time, float amplitude, float repeat) {
  for (const double end = Time::now() + time; Time::now() < end;) {
    const float rate = 1 - Util::RestRate(end, Time::now(), time);
    Place(amplitude *
          Util_Extension::EvaluateRepeatCorrect(m_view->Look().m_shakeCurve, rate, repeat));
    co_yield Wait::frame();
  }
  // The last frame may have left the targets off their place.
  Place(0);
}

void BattleShake::Shake_StopProc() {
  // Stopping skips the routine's own return to 0, so it is done here.
  m_routine.stop();
  Place(0);
}

void BattleShake::Place(float x) {
  for (Object* target : m_shake_targets) target->setPosition({x, 0});
}
