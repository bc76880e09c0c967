/*
 * Slides a frame to a given position by a single routine, which a new request replaces or, without
 * force_stop, leaves alone.
 */
#include "battle_view/status/btl_status.h"

#include "core/util_math.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"

void Btl_Status::fields(Fields& f) {
  needed(f)("frame", m_frame);
}

void Btl_Status::StartMove(float proc_timer, Vec2 move, bool force_stop) {
  if (m_move.running() && !force_stop) return;
  m_move.stop();
  m_move = start(Move(proc_timer, move));
}

Routine Btl_Status::Move(float proc_timer, Vec2 move) {
  const Vec2 from = m_frame->position();
  const double end = Time::real() + proc_timer;
  // The loop ends once the remaining share is 0, before that value is drawn, so the target is set
  // after it.
  while (const float rest = Util::RestRate(end, Time::real(), proc_timer)) {
    m_frame->setPosition(lerp(move, from, rest));
    co_yield Wait::frame();
  }
  m_frame->setPosition(move);
}
