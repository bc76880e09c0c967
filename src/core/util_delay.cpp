/*
 * Coroutines that wait for some frames or seconds and then call a function. They take it by value,
 * so they hold their own copy during the wait.
 */
#include "core/util_delay.h"

namespace Util {

Routine DelayFunc_Frame(int frame, std::function<void()> func) {
  if (frame > 0) co_yield Wait::frames(frame);
  if (func) func();
}

Routine DelayFunc_Time(float time, bool is_real_time, std::function<void()> func) {
  if (time > 0) co_yield is_real_time ? Wait::realSeconds(time) : Wait::seconds(time);
  if (func) func();
}

}  // namespace Util
