/*
 * Times four pieces of the game on the map: a frame in a town, the movement of many people, a
 * search for a route and the making of a floor. Each benchmark function builds its own Field and
 * calls one method of it. They report processor time by hand, through measure() or, in people(),
 * by setting it directly so that a single call counts.
 */
#include "characters/a_star.h"
#include "characters/map_routes.h"
#include "core/story_flags.h"
#include "engine/base/random.h"
#include "field/rogue/auto_mapping_controller.h"
#include "measure.h"
#include "support/field_test.h"

namespace {
struct Field : Bench<FieldTest> {
  Field() { EventManager::Instance()->ms_EV_EF_OFF(ConstantName::FLG_OPENING); }

  // Under 0.5 ms, without an allocation.
  void townFrame(benchmark::State& state) {
    enter("T00_A_オルナ", 0);
    wait(10);
    measure(state, [&] { step(); });
  }

  // 200 of them, who never rest, on 40 by 30 cells: under 0.1 ms.
  void people(benchmark::State& state) {
    constexpr int WIDTH = 40, HEIGHT = 30;
    enter("T00_A_オルナ", 0);
    auto ground = std::make_unique<TileMapData>();
    ground->width = WIDTH;
    ground->height = HEIGHT;
    ground->steps.assign(WIDTH * HEIGHT, TileMap::kLevel);
    ground->layers.resize(3, {.tiles = std::vector(WIDTH * HEIGHT, TileMapData::kNone)});
    // Takes the place of the town's ground, so it must come after enter(); the tile set is still
    // the town's.
    TileMap::current()->load(resource("maps/open", std::move(ground)),
                             *cache->GetMapData().m_tile_set);
    characters->NPC_Clear();
    MapDataNPC record;
    record.m_coll_rect_w = record.m_coll_rect_h = 1;
    record.m_move_ctrl.m_enable = record.m_move_ctrl.m_map_all_move = true;
    record.m_move_ctrl.m_can_dis_max = 3;
    for (int i = 0; i < state.range(0); ++i) {
      record.m_self_id = i;
      // Twenty to a row, two cells apart, and rows three apart: number 47 stands at 14, 6, and the
      // last of 200 at 38, 27, still within the 40 by 30 cells.
      record.m_pos_x = i % 20 * 2;
      record.m_pos_y = i / 20 * 3;
      characters->NPC_Make(eNPC_AnimType::Xml, Object::create("people"))
          .Register(record, cache->PartyXmls_Get(0), nullptr, true, false, true, false);
    }
    step(60);
    for (auto _ : state) {
      step();  // on a clock that stands, everybody would rest for ever
      // The step before it stays untimed; only the movement of the people counts.
      const double begin = threadSeconds();
      characters->NPC_MoveUpdate();
      state.SetIterationTime(threadSeconds() - begin);
    }
  }

  // Over every cell of the largest floor, to a goal that can't be reached: under 4 ms.
  void longestRoute(benchmark::State& state) {
    constexpr int SIZE = 2 * 72;  // by quarters of cells
    AStar& astar = component<AStar>();
    std::vector<bool> blocked(SIZE * SIZE);
    // The last of the 144 * 144 cells is the goal 143, 143 itself, so the search has to run dry.
    blocked.back() = true;
    astar.CacheCreate({SIZE, SIZE}, blocked, {});
    measure(state, [&] { astar.RootSearch(0, 0, SIZE - 1, SIZE - 1, false, false); });
  }

  // Of the largest size: under 5 ms.
  void floor(benchmark::State& state) {
    constexpr int DEEP = 99;
    measure(state, [&] {
      // A new generator each time, so no floor builds on the one before.
      AutoMappingController generator;
      generator.Create(data->Rogue_GetMapRangeID(DEEP), 0).finish();
    });
  }
};

void TownFrame(benchmark::State& state) {
  Field().townFrame(state);
}
void People(benchmark::State& state) {
  Field().people(state);
}
void LongestRoute(benchmark::State& state) {
  Field().longestRoute(state);
}
void GeneratedFloor(benchmark::State& state) {
  Field().floor(state);
}
BENCHMARK(TownFrame)->UseManualTime()->Unit(benchmark::kMicrosecond)->Iterations(2000);
BENCHMARK(People)
    ->Arg(25)
    ->Arg(200)
    ->UseManualTime()
    ->Unit(benchmark::kMicrosecond)
    ->Iterations(2000);
BENCHMARK(LongestRoute)->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(100);
BENCHMARK(GeneratedFloor)->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(100);
}  // namespace
