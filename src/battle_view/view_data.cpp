/*
 * Holds a step until it is permitted, then finishes it at once.
 */
#include "battle_view/view_data.h"

void cViewData::PermitPlay(BattleScene&) {
  m_permit = true;
}

bool cViewData::Play(BattleScene&) {
  if (!m_permit) return false;
  Finish();
  return true;
}
