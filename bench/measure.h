#pragma once
#include <benchmark/benchmark.h>

#include "support/game_test.h"

size_t allocationCount();  // of the whole program so far
double threadSeconds();    // processor time of the calling thread

// Times `work` on the game's thread and counts its allocations. The benchmark needs
// UseManualTime().
template <class Work>
void measure(benchmark::State& state, const Work& work) {
  size_t allocations = 0;
  for (auto _ : state) {
    const size_t before = allocationCount();
    const double begin = threadSeconds();
    work();
    const double seconds = threadSeconds() - begin;
    allocations += allocationCount() - before;
    state.SetIterationTime(seconds);
  }
  state.counters["allocations"] =
      benchmark::Counter(static_cast<double>(allocations), benchmark::Counter::kAvgIterations);
}

// Runs a fixture of the tests outside a test, with frames that do all but the graphics driver's
// work.
//
//   struct Town : Bench<FieldTest> { void run(benchmark::State& state) { ... } };
template <class Fixture>
struct Bench : Fixture {
  Bench() { this->engine().setRehearsing(true); }
  void TestBody() override {}
};
