#pragma once
#include <list>

#include "battle_view/steps/view_data.h"

// The steps that are still to be seen. Only the battle's states let the first one start; each of
// the others is let start by the one before it.
class ViewQueue {
 public:
  void Add(cViewData step) { m_view_list.push_back(std::move(step)); }
  void PermitHead();
  void ViewDataProc();             // one frame
  bool IsTurnProcessBack() const;  // no step holds the battle's state
  const std::list<cViewData>& List() const { return m_view_list; }

 private:
  std::list<cViewData> m_view_list;
};
