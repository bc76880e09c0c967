/*
 * Replaces the global operator new and delete so that allocations in the whole program are
 * counted, and reads the calling thread's processor time.
 */
#include "measure.h"

#include <atomic>
#include <cstdlib>
#include <ctime>
#include <new>

namespace {
std::atomic<size_t> allocations;
}

[[gnu::noinline]] void* operator new(size_t size) {
  // Freeing takes nothing off again, so the count only grows.
  ++allocations;
  if (void* memory = std::malloc(size)) return memory;
  throw std::bad_alloc();
}
[[gnu::noinline]] void operator delete(void* memory) noexcept {
  std::free(memory);
}
[[gnu::noinline]] void operator delete(void* memory, size_t) noexcept {
  std::free(memory);
}

size_t allocationCount() {
  return allocations;
}

double threadSeconds() {
  timespec time;
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) * 1e-9;
}
