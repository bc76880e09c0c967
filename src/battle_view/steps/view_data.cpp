/*
 * Starts a step's proc once when it is permitted, then calls it every frame until it reports the
 * end.
 */
#include "battle_view/steps/view_data.h"

#include <utility>

void cViewData::PermitPlay() {
  if (!std::exchange(m_permit, true) && m_proc(true)) Finish();
}

bool cViewData::Play() {
  if (m_finish) return true;
  if (!m_permit) return false;
  m_playing = true;
  if (m_proc(false)) Finish();
  return m_next_play || m_finish;
}
