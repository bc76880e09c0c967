/*
 * Plays the steps in order once a frame, and a step that lets its successor start does so within
 * the same pass.
 */
#include "battle_view/steps/view_queue.h"

#include <algorithm>

void ViewQueue::PermitHead() {
  if (!m_view_list.empty()) m_view_list.front().PermitPlay();
}

void ViewQueue::ViewDataProc() {
  bool next = false;
  // Steps that are queued meanwhile wait for the next frame.
  auto step = m_view_list.begin();
  for (size_t left = m_view_list.size(); left > 0; --left, ++step) {
    if (next) step->PermitPlay();
    next = step->Play();
  }
  // Removed only after the loop, which still needs its iterator.
  m_view_list.remove_if([](const cViewData& view) { return view.IsDestorySelf(); });
}

bool ViewQueue::IsTurnProcessBack() const {
  // True for an empty list as well.
  return std::ranges::all_of(m_view_list, &cViewData::IsTurnProcessBack);
}
