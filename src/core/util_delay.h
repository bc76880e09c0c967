#pragma once
#include <functional>
#include <vector>

#include "engine/base/routine.h"

namespace Util {
// Run them on a component with start(). Without a delay they call at once.
Routine DelayFunc_Frame(int frame, std::function<void()> func);
Routine DelayFunc_Time(float time, bool is_real_time, std::function<void()> func);

// A list that every screen may fill and read back within one call.
inline std::vector<int> m_util_list_i;
inline void UtilList_Reset() {
  m_util_list_i.clear();
}
}  // namespace Util
