#include <algorithm>
#include <chrono>
#include <thread>

#include "core/story_flags.h"
#include "engine/assets/font.h"
#include "measure.h"
#include "support/fight_test.h"

namespace {
// On the real clock, at the pace of a display: what is read beside the game's thread takes its time
// there. Each run begins with nothing loaded.
struct Loading : Bench<FightTest> {
  Loading() {
    EventManager::Instance()->ms_EV_EF_OFF(ConstantName::FLG_OPENING);
    party({0, 1, 2, 3});
    loadScene("unique/Scenes/Map");
    stepUntil([] { return MapScene::Live(); });
    Clock::instance().reset(false);
    Font::standard();  // read with the first text
  }

  struct Frames {
    double slowest = 0;  // by the clock: a frame that waits is late, too
    double seconds = 0;  // until the end
  };
  Frames framesUntil(const std::function<bool()>& end) {
    Frames frames;
    const double first = Time::real();
    for (double due = first; !end(); due = std::max(due + 1.0 / 60, Time::real())) {
      std::this_thread::sleep_for(std::chrono::duration<double>(due - Time::real()));
      const double begin = Time::real();
      engine().frame();
      frames.slowest = std::max(frames.slowest, Time::real() - begin);
      if (Time::real() - first > 60) throw std::runtime_error("it doesn't come to an end");
    }
    frames.seconds = Time::real() - first;
    return frames;
  }

  Frames arrive(const std::string& map) {
    MapScene& scene = *MapScene::Live();
    scene.Load_RequestMapChange({.map_name = map, .locat_number = 0});
    return framesUntil([&] {
      return !scene.Load_IsProc() && (scene.GetTurnState() == MapScene::TURN_MAIN ||
                                      EventManager::Instance()->IsInputStop());
    });
  }
  Frames firstCommand() {
    arrive("D00_A_干潟");
    listen();
    cache->SetEncntTbl(-1, 0, false, false, false, 0);
    MapScene::Live()->Btl_StartProc(false, false);
    return framesUntil([] {
      const BattleView* shown = BattleView::Live();
      return shown && shown->Battle().m_turn_state == BattleScene::TURN_CMD;
    });
  }
};

// The least of several runs leaves out what else the machine did meanwhile.
void report(benchmark::State& state, const std::function<Loading::Frames()>& run) {
  constexpr int RUNS = 3;
  Loading::Frames best{1e9, 1e9};
  for (int i = 0; i < RUNS; ++i) {
    const Loading::Frames frames = run();
    best = {std::min(best.slowest, frames.slowest), std::min(best.seconds, frames.seconds)};
  }
  for (auto _ : state) state.SetIterationTime(best.slowest);
  state.counters["seconds"] = best.seconds;
}

// The slowest frame from a step on the map to the battle's first command: under 8 ms.
void Loading_Battle(benchmark::State& state) {
  report(state, [] { return Loading().firstCommand(); });
}
// The slowest frame from the way out to the first step, by map: under 8 ms.
void Loading_Map(benchmark::State& state) {
  const std::string map = Assets::resourcesIn("MapData").at(static_cast<size_t>(state.range(0)));
  state.SetLabel(map);
  report(state, [&] { return Loading().arrive(map.substr(map.find('/') + 1)); });
}
BENCHMARK(Loading_Battle)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK(Loading_Map)
    ->DenseRange(0, 10)
    ->UseManualTime()
    ->Iterations(1)
    ->Unit(benchmark::kMillisecond);
}  // namespace
