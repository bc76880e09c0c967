/*
 * Advances a routine to its next yield, stepping a nested routine first and passing its value and
 * wait up to the caller.
 */
#include "engine/base/routine.h"

bool Routine::step() {
  if (done()) return false;
  promise_type& promise = handle_.promise();
  while (true) {
    if (promise.inner) {
      if (promise.inner.step()) {
        promise.value = promise.inner.value();
        promise.wait = promise.inner.wait();
        return true;
      }
      // The inner routine has ended, so the outer one goes on within the same step.
      promise.inner = {};
    }
    handle_.resume();
    if (promise.error) std::rethrow_exception(std::exchange(promise.error, nullptr));
    if (handle_.done()) return false;
    if (!promise.inner) return true;
  }
}
