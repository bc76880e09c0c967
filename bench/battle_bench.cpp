/*
 * Times battles in three ways: the slowest frame of a fight that runs by itself, the frames while
 * the battle waits for a command, and two hundred fights in a row on one engine. The first two
 * start from the same crowd() and report the processor time of the game's thread; the last goes by
 * the library's own clock and puts counts of objects and effects beside it.
 */
#include <algorithm>

#include "engine/base/random.h"
#include "measure.h"
#include "support/fight_test.h"

namespace {

struct Battle : Bench<FightTest> {
  // Four against five, who all last a while.
  void crowd() {
    party({0, 1, 2, 3});
    for (int id : {0, 1}) ride(id, id);
    fight({{0}, {1}, {2, 1}, {3, 1}, {4, 2}});
    btl->ForAll([](Chr_Root& chr) { chr.m_hp = chr.m_hp_max = 200; });
  }

  // The same battle several times; a frame counts with its best time, which leaves out what else
  // the machine did meanwhile.
  void busiest(benchmark::State& state) {
    constexpr int RUNS = 5;
    std::vector<double> frames;
    for (int run = 0; run < RUNS; ++run) {
      // The same seed makes each run draw the same numbers, so frame n of one run can be compared
      // with frame n of another.
      Random::shared().seed(1);
      crowd();
      fightUntil([&] { return view->IsAutoON() && btl->m_act_order.m_chr_p != -1; });
      size_t frame = 0;
      double last = threadSeconds();
      // This condition never ends the fight; it only serves to take the time between its calls.
      fightUntil([&] {
        const double time = threadSeconds() - last;
        if (frame == frames.size()) frames.push_back(time);
        frames[frame] = std::min(frames[frame], time);
        ++frame;
        // Read anew, so that the bookkeeping above isn't part of the next frame.
        last = threadSeconds();
        return false;
      });
    }
    std::ranges::sort(frames);
    for (auto _ : state) state.SetIterationTime(frames.back());
    state.counters["median_us"] = frames[frames.size() / 2] * 1e6;
    state.counters["frames"] = static_cast<double>(frames.size());
  }

  void waiting(benchmark::State& state) {
    crowd();
    until(BattleScene::TURN_CMD);
    wait(2);
    measure(state, [&] { step(); });
  }

  static int objectsBelow(const Object& object) {
    int count = 1;
    for (const auto& child : object.allChildren()) count += objectsBelow(*child);
    return count;
  }

  void manyInARow(benchmark::State& state) {
    constexpr int BATTLES = 200;
    engine().setRehearsing(false);
    party({0, 1, 2, 3});
    save->Sys_SetBtlSpd(2);
    enter("D00_A_干潟");
    listen();
    for (auto _ : state)
      for (int battle = 1; battle <= BATTLES; ++battle) {
        fight({{0}});
        fightUntil();
        btl->TurnBtlEnd();
        stepUntil([&] { return !btl; });
        ready();
        for (int id : {0, 1, 2, 3}) save->Chr_Recovery(id, 100, false);
        // Only the first and the last battle are counted: if objects_200 is well above objects_1,
        // battles leave things behind.
        if (battle != 1 && battle != BATTLES) continue;
        int objects = 0;
        World::walkRoots([&](Object& root) { return objects += objectsBelow(root), false; });
        state.counters[fmt::format("objects_{}", battle)] = objects;
        state.counters[fmt::format("effects_{}", battle)] =
            static_cast<double>(World::all<EffectPlayer>(true).size());
      }
  }
};

void Battle_BusiestFrame(benchmark::State& state) {
  Battle().busiest(state);
}
void Battle_WaitingForACommand(benchmark::State& state) {
  Battle().waiting(state);
}
void Battle_ManyInARow(benchmark::State& state) {
  Battle().manyInARow(state);
}
BENCHMARK(Battle_BusiestFrame)->UseManualTime()->Iterations(1)->Unit(benchmark::kMicrosecond);
BENCHMARK(Battle_WaitingForACommand)
    ->UseManualTime()
    ->Iterations(600)
    ->Unit(benchmark::kMicrosecond);
BENCHMARK(Battle_ManyInARow)->Iterations(1)->Unit(benchmark::kSecond);

}  // namespace
